/*
 * Keeps two large server documents, the progression road and the game texts, in one file each,
 * together with a version. Reading uses the file if its version matches and its content can be
 * applied; otherwise the document is fetched. A fetched document goes through the writing path,
 * which fills the variable first and the file second, so a failed write costs only another fetch
 * later.
 */
#include "backend/StoreFileLocally.h"

#include "backend/CallFailed.h"
#include "backend/LoginManager.h"
#include "backend/operations/UserData.h"
#include "core/ErrorCode.h"
#include "core/GameTextManager.h"
#include "data/Record.h"
#include "engine/storage/Files.h"

namespace casmora {
namespace {

// The enumerator's name is the file name, so renaming one orphans the files already on devices.
std::filesystem::path PathOf(StoreFileLocally::InfoType type) {
  return Files::DataFolder() / EnumName(type);
}

// Another program may be reading the file.
void WritePatiently(const std::filesystem::path& file, const std::string& text) {
  constexpr int kAttempts = 3;
  // Tries again at once, without a pause. After the third failure it only logs, as the data is
  // already in memory.
  for (int attempt = 0; attempt < kAttempts; ++attempt) {
    try {
      return Files::Write(file, text);
    } catch (const std::exception& error) {
      log::Debug("{}", error.what());
    }
  }
  log::Error("Cannot write or delete latest data from local");
}

}  // namespace

bool StoreFileLocally::Apply(const JSONObject& content, InfoType type) {
  if (type == InfoType::GameText) return GameTextManager::Instance()->ParseTextFromResponse(content);
  auto& road = LoginManager::S()->houseProgressionRoadGeneralInfo;
  // Old tiers never mix with new ones. Unreadable tiers are left out, and one good tier is enough
  // for success.
  road.clear();
  for (const std::string& name : content.Names()) {
    auto tier = TryReadRecord<HouseProgressionRoadGeneralTierInfo>(content.Object(name), name);
    if (tier) road[name] = std::move(*tier);
  }
  return !road.empty();
}

void StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(InfoType type, const std::string& latestVersion) {
  std::string problem = "Read failed";
  try {
    auto text = Files::Read(PathOf(type));
    JSONObject document = JSONObject::Parse(text.value_or(""));
    bool isLatest = document.Text("versionNumber") == latestVersion;
    if (isLatest && Apply(document.Object("content"), type)) return;
    problem = isLatest ? "Invalid content" : "Out of date";
  } catch (const std::exception& error) {
    log::Debug("[{}] {}", EnumName(type), error.what());
  }
  log::Info("[{}] {}, getting {} from server...", EnumName(type), problem, latestVersion);
  Fetch(type, latestVersion);
}

void StoreFileLocally::WriteInfoToLocalAndStoreInVariable(const JSONObject& content, InfoType type,
                                                          const std::string& version) {
  // Unusable texts are not written, so they cannot replace the file on the device.
  if (!Apply(content, type) && type == InfoType::GameText) {
    // Nothing goes on without texts, but a new start may get them.
    callFailed.Raise({GameConstants::ErrorCode::E1});
    return;
  }
  JSONObject document = {{"versionNumber", version}, {"content", content}};
  WritePatiently(PathOf(type), document.ToText());
}

void StoreFileLocally::Fetch(InfoType type, const std::string& latestVersion) {
  // The answer goes to the writing path and not back to reading, so bad content cannot cause an
  // endless round of fetches.
  CloudStorageDataManager::CM_GetLocalStoreInfo(
      std::string(EnumName(type)), latestVersion, GameTextManager::Instance()->language,
      [type, latestVersion](const JSONObject& answer) {
        WriteInfoToLocalAndStoreInVariable(answer.Object("latestVersion"), type, latestVersion);
      },
      [](const std::string&) { log::Error("Cannot get latest data from server"); });
}

void StoreFileLocally::DeleteLocalInfo(InfoType type) {
  Files::Delete(PathOf(type));
}

}  // namespace casmora
