/*
 * Signs a player in and checks, with the backends of kBothBackends, that the player stays the same
 * across restarts, and which dialog appears when another device, a lost connection or a failed
 * login gets in the way. A second sign-in clears the world first, so what carries over has to come
 * from outside it. Answers arrive over time, so the tests wait for them with Until or Ask.
 */
#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "core/LocalPrefsUtil.h"
#include "engine/crypto/WebToken.h"
#include "tests/game/backend/EitherBackend.h"
#include "tests/game/backend/Screen.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

using namespace CloudStorageDataManager;

class SignInTest : public EitherBackend {
 protected:
  void SignInAgain() {
    World::Clear();
    SignIn();
  }
  static std::string PlayerId() { return LoginManager::S()->PlayerID(); }

  // The same player at another device.
  void SignInElsewhere() {
    // The login goes out by hand and not through this device's LoginManager, which therefore hears
    // nothing of it. Id and account token are the player's own; only the udid makes it another
    // device.
    const std::string key = GameConstants::Setting("SIGNING_KEY");
    JSONObject login = {
        {"playerId", PlayerId()}, {"accountToken", LoginManager::S()->AccountToken()}, {"udid", "another"}};
    JSONObject body = {{"token", WebToken::Sign(login.ToText(), key)}};
    HttpCall call = Http::Send({CMServerClient::GetBaseUrl() + "api/login", "POST", {}, body.ToText()});
    ASSERT_TRUE(Until([&] { return call.IsDone(); }));
    ASSERT_TRUE(call.Answer().IsSuccess());
  }
};

TEST_P(SignInTest, PlayerIsTheSameAfterRestartAndReinstallation) {
  SignIn();
  std::string id = PlayerId();
  EXPECT_TRUE(LoginManager::S()->accountInfo.isNewPlayer);
  EXPECT_TRUE(LoginManager::S()->titleData.contains("ProgressionTable"));

  SignInAgain();
  EXPECT_EQ(PlayerId(), id);
  EXPECT_FALSE(LoginManager::S()->accountInfo.isNewPlayer);

  for (auto key : {LocalPrefsType::PLAYER_ID, LocalPrefsType::ACCOUNT_TOKEN}) LocalPrefsUtil::DeleteKey(key);
  SignInAgain();
  EXPECT_EQ(PlayerId(), id) << "the games account knows who the player is";
}

TEST_P(SignInTest, PlayerWhomTheServerHasForgottenStartsAnew) {
  // Has to come before SignIn, so that the login begins with an id that the server doesn't know.
  // The new id must then replace this one in the keychain.
  KeyChainBinding::Set({"0123456789abcdef", "token"});
  SignIn();
  EXPECT_TRUE(LoginManager::S()->accountInfo.isNewPlayer);
  EXPECT_EQ(KeyChainBinding::Get().playerId, PlayerId());
}

TEST_P(SignInTest, SecondDeviceTakesOver) {
  SignIn();
  std::string id = PlayerId();
  DialogScreen dialogs;
  SignInElsewhere();
  CM_GetDailyGifts();
  EXPECT_TRUE(Until([&] { return dialogs.Shown() == DialogType::MultipleDevices; }));

  SignInAgain();
  EXPECT_EQ(PlayerId(), id);
  EXPECT_TRUE(Ask(CM_GetDailyGifts)) << "the player has come back to this device";
}

TEST_P(SignInTest, LostConnectionEndsInItsDialog) {
  SignIn();
  DialogScreen dialogs;
  // Only after the sign-in, so that it is the later call that fails and not the login.
  LoseConnection();
  EXPECT_FALSE(Ask(CM_GetDailyGifts));
  EXPECT_EQ(dialogs.Shown(), DialogType::Disconnect);
}

TEST_P(SignInTest, ClosedProgrammeSaysSo) {
  SignIn();
  DialogScreen dialogs;
  LoginManager::S()->LoginWithAmazon();
  EXPECT_TRUE(Until([&] { return dialogs.Shown() == DialogType::Error; }));
}

INSTANTIATE_TEST_SUITE_P(, SignInTest, kBothBackends, NameOfBackend);

}  // namespace
}  // namespace casmora
