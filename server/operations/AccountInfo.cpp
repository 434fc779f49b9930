#include "engine/base/Strings.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongestName = 20;

// Letters of every language, digits and blanks; of the signs only the apostrophe.
bool IsPlain(std::string_view name) {
  for (char c : name) {
    bool isSign = static_cast<unsigned char>(c) < 0x80 && !std::isalnum(static_cast<unsigned char>(c));
    if (isSign && c != ' ' && c != '\'') return false;
  }
  return true;
}

JSONObject SetPlayerUsername(Call& call) {
  std::string name = call.request.Text("username");
  std::string_view trimmed = engine::Trim(name);
  Require(!trimmed.empty() && engine::CharacterCount(trimmed) <= kLongestName,
          "a name has 1 to 20 characters");
  Require(IsPlain(trimmed), "a name has no special characters");
  call.account.document.Set("username", trimmed);
  return Success();
}

JSONObject SetAvatarImage(Call& call) {
  call.account.document.Object("accountInfo").Set("avatarName", call.request.Text("avatarImage"));
  return Success();
}

JSONObject SetAvatarParts(Call& call) {
  call.account.document.Object("accountInfo").Set("avatarParts", call.Record("avatarImageCustomize"));
  return Success();
}

JSONObject UnlockAvatarParts(Call& call) {
  JSONObject unlocked = call.account.document.Object("accountInfo").Object("avatarPartsUnlocked");
  JSONObject parts = call.Record("avatarImageCustomize");
  for (const std::string& part : parts.Names()) AddOnce(unlocked, part, parts.Text(part));
  return Success();
}

JSONObject SubmitDeletionRequest(Call& call) {
  call.account.document.Object("accountInfo").Set("deletionRequestSubmitted", true);
  return Success();
}

JSONObject UpdateLocation(Call& call) {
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
