/*
 * Shows which accounts can still be connected and handles connecting and logging out. The buttons
 * follow LoginManager's state each time the component is enabled, or when SetupSignInButtons is
 * called from outside. Logging out asks first, then runs as a task that blocks the screen, waits
 * for the services to let go, forgets the identity and restarts the game.
 */
#include "ui/menus/SignInButtons.h"

#include "backend/LoginManager.h"
#include "core/GameText.h"
#include "core/LocalPrefsUtil.h"
#include "core/WhileAlive.h"
#include "engine/platform/Outside.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(SignInButtons) {
  Field("facebookButton", &SignInButtons::facebookButton);
  Field("googlePlayGamesButton", &SignInButtons::googlePlayGamesButton);
  Field("logoutButton", &SignInButtons::logoutButton);
  Field("logoutFacebookIcon", &SignInButtons::logoutFacebookIcon);
  Field("logoutAppleIcon", &SignInButtons::logoutAppleIcon);
  Action("FacebookLoginButtonPressed", &SignInButtons::FacebookLoginButtonPressed);
  Action("GoogleLoginButtonPressed", &SignInButtons::GoogleLoginButtonPressed);
  Action("LogOutButtonPressed", &SignInButtons::LogOutButtonPressed);
}

namespace {

// In seconds of unscaled time.
constexpr float kLongestSignOut = 5;
constexpr int kLessonIsSettled = -1;

}  // namespace

void SignInButtons::OnEnable() {
  // The manager may not exist yet at this point. The buttons then stay as they are until
  // SetupSignInButtons is called.
  if (LoginManager::S()) SetupSignInButtons();
}

void SignInButtons::SetupSignInButtons() {
  const LoginManager& login = *LoginManager::S();
  const bool hasFacebook = login.IsConnectedToFacebook(), hasApple = login.IsConnectedToApple();
  facebookButton->SetActive(!hasFacebook);
  googlePlayGamesButton->SetActive(!login.IsConnectedToGoogle());
  // Google doesn't count here: a player connected to Google alone sees neither its button nor the
  // one for logging out.
  logoutButton->SetActive(hasFacebook || hasApple);
  logoutFacebookIcon->SetActive(hasFacebook);
  logoutAppleIcon->SetActive(hasApple);
}

void SignInButtons::FacebookLoginButtonPressed() {
  // The lesson about it has nothing more to tell.
  const bool isLessonDue = LocalPrefsUtil::HasKey(LocalPrefsType::TUTORIAL_FACEBOOK) &&
                           LocalPrefsUtil::GetInt(LocalPrefsType::TUTORIAL_FACEBOOK) == 0;
  // Only a stored 0 is turned into -1. A missing key or another value is left alone.
  if (isLessonDue) LocalPrefsUtil::SetInt(LocalPrefsType::TUTORIAL_FACEBOOK, kLessonIsSettled);
  Dialogs::ShowDialog(DialogType::Facebook);
}

void SignInButtons::GoogleLoginButtonPressed() {
  LoginManager::S()->SignInGooglePlayGames(true);
}

void SignInButtons::LogOutButtonPressed() {
  // The answer may come after this component is gone, hence WhileAlive around the start of the
  // task.
  Dialogs::CreateGenericDialog(GameText("logOut_header"), GameText("logOut_body"), GameText("logOut_button"),
                               WhileAlive(this, [this] { StartTask(LogOut()); }));
}

Task SignInButtons::LogOut() {
  // Keeps the player from tapping elsewhere while the task waits. It isn't lifted here, since the
  // task ends in a restart.
  Hud::ToggleBlocker(true, true, true);
  JSONObject account{{"account", "social"}};
  Outside::Ask(Service::SignOut, account);
  const double end = Clock::UnscaledSeconds() + kLongestSignOut;
  Wait wait = Until([account, end] {
    // Goes on when no account is listed as signed in, or when time is up: asked at second 100, it
    // gives up just after 105. A service that never answers therefore can't hold up the logout.
    return Outside::Read(Service::SignedIn, account).Count() == 0 || Clock::UnscaledSeconds() > end;
  });
  co_await wait;
  // Must come before the restart, or the game would start again with the old identity still known.
  LoginManager::S()->ForgetIdentity();
  LoginManager::S()->RestartGame();
}

}  // namespace casmora
