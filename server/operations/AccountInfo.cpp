#include <hb.h>

#include <algorithm>

#include "engine/base/Strings.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr size_t kLongestName = 20;

// Letters of every language, digits, pictures and blanks; of ASCII's signs only the apostrophe. Nothing that
// turns the writing around or breaks the line.
bool IsPlain(char32_t c) {
  constexpr char32_t kJoiners[] = {0x200C, 0x200D};  // between letters of some scripts, and within pictures
  if (c < 0x80) return std::isalnum(static_cast<int>(c)) || c == ' ' || c == '\'';
  switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) {
    case HB_UNICODE_GENERAL_CATEGORY_CONTROL:
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_LINE_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_PARAGRAPH_SEPARATOR:
      return std::ranges::count(kJoiners, c) > 0;
    default:
      return true;
  }
}

bool IsVisible(char32_t c) {
  constexpr char32_t kBlankLetters[] = {0x115F, 0x1160, 0x2800, 0x3164, 0xFFA0};
  switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), c)) {
    case HB_UNICODE_GENERAL_CATEGORY_FORMAT:
    case HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR:
    case HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK:
    case HB_UNICODE_GENERAL_CATEGORY_UNASSIGNED:
      return false;
    default:
      return std::ranges::count(kBlankLetters, c) == 0;
  }
}

JSONObject SetPlayerUsername(Call& call) {
  std::string name = call.request.Text("username");
  std::string_view trimmed = engine::Trim(name);
  std::u32string characters = engine::ToCharacters(trimmed);
  Require(std::ranges::any_of(characters, IsVisible) && characters.size() <= kLongestName,
          "a name has 1 to 20 characters");
  Require(std::ranges::all_of(characters, IsPlain), "a name has no special characters");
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
