/*
 * Writes the player's records to one file per player id and reads them back only if they are
 * whole. Writing stamps the present player's id, and reading compares it, so another player's
 * backup yields nothing.
 */
#include "hub/PlayerBackup.h"

#include "backend/SignedIn.h"
#include "data/Profile.h"
#include "data/Record.h"

namespace casmora::PlayerBackup {
namespace {

constexpr const char* kRecord = "backup";

bool IsWhole(const Backup& backup) {
  auto profile = Profile::Parse(backup.profileJSON);
  // A profile without a login or time played counts as blank.
  bool wasPlayed = profile && profile->lastLogin != 0 && profile->timePlayed != 0;
  return wasPlayed && !backup.playerId.empty() && backup.playerId == PlayerID();
}

}  // namespace

// An id of "/../x" gives "profile/../x.bak", of which only "x.bak" is kept.
Files::Path PathOf(const std::string& playerId) {
  // The id comes from outside and must not lead out of the folder.
  return Files::DataFolder() / Files::Path("profile" + playerId + ".bak").filename();
}

void WriteBackup(Backup backup) {
  backup.playerId = PlayerID();
  Files::Write(PathOf(backup.playerId), WriteDocument(kRecord, backup));
}

std::optional<Backup> RetrieveBackup(const Files::Path& path) {
  std::string text = Files::Read(path).value_or("");
  // A missing or empty file is no damage and logs no error.
  if (text.empty()) return std::nullopt;
  try {
    auto backup = ReadRecord<Backup>(JSONObject::Parse(text).Object(kRecord));
    if (IsWhole(backup)) return backup;
  } catch (const std::exception& error) {
    log::Debug("{}: {}", path.string(), error.what());
  }
  log::Error("Local backup corrupted! Pulling last saved data from server.");
  return std::nullopt;
}

}  // namespace casmora::PlayerBackup
