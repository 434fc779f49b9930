/*
 * Signs the player in at the platform's games service and uses its one saved text as a note of who
 * he is. SignIn leads to ReadSave, which fills saveData_; KeyChainBinding then parses and rewrites
 * that text through GetSaveData and SetSaveData. Answers arrive through callbacks, so
 * KeyChainBinding reads a useful text only once ReadSave has been answered. Failures of either
 * step share one counter, and reaching maxAttempts sets gotResponse_ just as a success does.
 */
#include "backend/GamesServiceSignIn.h"

#include "core/LocalPrefsUtil.h"
#include "engine/platform/Outside.h"

namespace casmora {
namespace {

constexpr const char* kEntry = "CasmoraDevicePlayerId";  // "CasmoraDevicePlayerId|player#token"
const JSONObject kAccount = {{"account", "games"}};

}  // namespace

void GamesServiceSignIn::SignIn(bool forcePrompt) {
  if (forcePrompt) {
    numAttempts_ = 0;
    gotResponse_ = false;
  }
  // An account that is already signed in skips the prompt and goes straight to the saved text.
  if (Outside::Read(Service::SignedIn, kAccount).Count() > 0) return ReadSave();
  Outside::Ask(Service::SignIn, kAccount, [](const JSONObject& answer) {
    if (!answer.Has("error")) return ReadSave();
    if (answer.Text("error") == "cancelled") {  // not asked again at the next start
      // Fail adds one more, so 4 becomes 5, reaches maxAttempts and ends the waiting at once.
      numAttempts_ = maxAttempts - 1;
      Fail("cancelled");
      return LocalPrefsUtil::SetBool(LocalPrefsType::LOGGED_IN_GOOGLE, false);
    }
    Fail(answer.Text("error"));
    LocalPrefsUtil::DeleteKey(LocalPrefsType::LOGGED_IN_GOOGLE);
  });
}

void GamesServiceSignIn::SignOut() {
  Outside::Ask(Service::SignOut, kAccount);
  saveData_.clear();
  LocalPrefsUtil::SetBool(LocalPrefsType::LOGGED_IN_GOOGLE, false);
}

void GamesServiceSignIn::ReadSave() {
  Outside::Ask(Service::ReadSavedText, {}, [](const JSONObject& answer) {
    if (answer.Has("error")) return Fail(answer.Text("error"));
    saveData_ = answer.Text("text");
    gotResponse_ = true;
    LocalPrefsUtil::SetBool(LocalPrefsType::LOGGED_IN_GOOGLE, true);
  });
}

void GamesServiceSignIn::SetSaveData(const std::string& text) {
  // The local copy changes before the service answers, so a following Get already sees the new
  // entry.
  saveData_ = text;
  std::string moment = FormatDate(Clock::LocalTime(), "dddd M/d h:mm tt");
  Outside::Ask(Service::WriteSavedText, {{"text", text}, {"description", "Saved at " + moment}});
}

void GamesServiceSignIn::Fail(const std::string& reason) {
  ++numAttempts_;
  log::Warning("Games service: attempt {} failed: {}", numAttempts_, reason);
  if (numAttempts_ >= maxAttempts) gotResponse_ = true;
}

KeyChainBinding::Identity KeyChainBinding::Get() {
  std::vector<std::string> entry = Split(GamesServiceSignIn::GetSaveData(), "|");
  // A text without the separator, with another entry name or with nothing after it counts as no
  // identity.
  if (entry.size() < 2 || entry[0] != kEntry || entry[1].empty()) return {};
  std::vector<std::string> parts = Split(entry[1], "#");
  // "CasmoraDevicePlayerId|p7#t3" gives player p7 and token t3; without "#t3" the token stays
  // empty.
  return {parts[0], parts.size() > 1 ? parts[1] : ""};
}

void KeyChainBinding::Set(const Identity& identity) {
  GamesServiceSignIn::SetSaveData(fmt::format("{}|{}#{}", kEntry, identity.playerId, identity.accountToken));
}

void KeyChainBinding::AddAccountToken(const std::string& playerId, const std::string& accountToken) {
  if (!accountToken.empty() && Get().playerId == playerId) Set({playerId, accountToken});
}

}  // namespace casmora
