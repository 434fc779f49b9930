/*
 * Stores what a player chooses about himself: name, avatar, location and the wish to be deleted.
 * Each handler reads the request, writes to the account's document and answers with plain success;
 * kRows ties the handlers to their paths.
 */
#include "server/core/PlayerText.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongestName = 20;

JSONObject SetPlayerUsername(Call& call) {
  call.account.document.Set("username", NameFrom(call, "username", 1, kLongestName));
  return Success();
}

JSONObject SetAvatarImage(Call& call) {
  call.account.document.Object("accountInfo").Set("avatarName", WordFrom(call, "avatarImage"));
  return Success();
}

JSONObject SetAvatarParts(Call& call) {
  call.account.document.Object("accountInfo").Set("avatarParts", call.Record("avatarImageCustomize"));
  return Success();
}

JSONObject UnlockAvatarParts(Call& call) {
  // This has to be the document's own object, not a copy, for nothing is written back after the
  // loop. New parts join the earlier ones here, while SetAvatarParts replaces the whole record.
  JSONObject unlocked = call.account.document.Object("accountInfo").Object("avatarPartsUnlocked");
  JSONObject parts = call.Record("avatarImageCustomize");
  for (const std::string& part : parts.Names()) AddOnce(unlocked, part, parts.Text(part));
  return Success();
}

JSONObject SubmitDeletionRequest(Call& call) {
  // Only a mark: nothing is deleted here.
  call.account.document.Object("accountInfo").Set("deletionRequestSubmitted", true);
  return Success();
}

JSONObject UpdateLocation(Call& call) {
  // All other fields of the request become the location. The clone leaves the request itself
  // whole.
  JSONObject location = call.request.Clone();
  location.Remove("playerId");
  location.Remove("udid");
  call.account.document.Object("accountInfo").Set("location", location);
  return Success();
}

constexpr Operation kRows[] = {
    {"accountInfo/setPlayerUsername", Panel::None, SetPlayerUsername},
    {"accountInfo/setAvatarImage", Panel::Disconnect, SetAvatarImage},
    {"accountInfo/setAvatarImageCustomize", Panel::Disconnect, SetAvatarParts},
    {"accountInfo/setAvatarPartsUnlocked", Panel::Disconnect, UnlockAvatarParts},
    {"accountInfo/submitAccountDeletionRequest", Panel::None, SubmitDeletionRequest},
    {"accountInfo/updateLocation", Panel::None, UpdateLocation},
};

}  // namespace

const Area kAccountInfo(kRows);

}  // namespace server
