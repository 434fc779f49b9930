#include "core/GameConstants.h"
#include "core/LocalPrefsUtil.h"
#include "engine/crypto/WebToken.h"
#include "engine/platform/Device.h"
#include "tests/game/backend/Dialogs.h"
#include "tests/game/backend/Session.h"
#include "tests/server/Program.h"

namespace casmora {
namespace {

using namespace CloudStorageDataManager;
using DialogType = DialogUIScript::DialogType;

// The same story with the backend in the game's own process, and with the server program.
class SignInTest : public Session, public testing::WithParamInterface<const char*> {
 protected:
  bool IsOverNetwork() const { return std::string_view(GetParam()) == "network"; }

  void SetUp() override {
    Session::SetUp();
    if (!IsOverNetwork()) return;
    if (!server::Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
    program_.emplace(folder_ / "server");
    wasDebugBuild_ =
        std::exchange(Device::Facts().isDebugBuild, true);  // only such a build chooses its server
    LocalPrefsUtil::SetString(LocalPrefsType::SERVER_TYPE, "LOCAL");
    LocalPrefsUtil::SetString(LocalPrefsType::LOCAL_SERVER, program_->address);
  }
  void TearDown() override {
    if (wasDebugBuild_) Device::Facts().isDebugBuild = *wasDebugBuild_;
    CMServerClient::currentServerType = ServerType::PRODUCTION3;
    program_.reset();
    Session::TearDown();
  }

  // A server program answers in its own time.
  bool Until(const std::function<bool()>& condition, float seconds = 10) override {
    auto latest = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (IsOverNetwork() && !condition() && std::chrono::steady_clock::now() < latest) RunFrame(0.001f);
    return Session::Until(condition, IsOverNetwork() ? 0 : seconds);
  }

  void SignInAgain() {
    World::Clear();
    SignIn();
  }
  static std::string PlayerId() { return LoginManager::S()->PlayerID(); }

  void LoseConnection() {
    backend_.reset();
    program_.reset();
  }

  // The same player at another device.
  void SignInElsewhere() {
    const std::string key = GameConstants::Setting("SIGNING_KEY");
    JSONObject login = {
        {"playerId", PlayerId()}, {"accountToken", LoginManager::S()->AccountToken()}, {"udid", "another"}};
    JSONObject body = {{"token", WebToken::Sign(login.ToText(), key)}};
    HttpCall call = Http::Send({CMServerClient::GetBaseUrl() + "api/login", "POST", {}, body.ToText()});
    ASSERT_TRUE(Until([&] { return call.IsDone(); }));
    ASSERT_TRUE(call.Answer().IsSuccess());
  }

 private:
  std::optional<server::Program> program_;
  std::optional<bool> wasDebugBuild_;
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
  KeyChainBinding::Set({"0123456789abcdef", "token"});
  SignIn();
  EXPECT_TRUE(LoginManager::S()->accountInfo.isNewPlayer);
  EXPECT_EQ(KeyChainBinding::Get().playerId, PlayerId());
}

TEST_P(SignInTest, SecondDeviceTakesOver) {
  SignIn();
  std::string id = PlayerId();
  Dialogs dialogs;
  SignInElsewhere();
  Ask(CM_GetDailyGifts);
  EXPECT_EQ(dialogs.Shown(), DialogType::MultipleDevices);

  SignInAgain();
  EXPECT_EQ(PlayerId(), id);
  EXPECT_TRUE(Ask(CM_GetDailyGifts)) << "the player has come back to this device";
}

TEST_P(SignInTest, LostConnectionEndsInItsDialog) {
  SignIn();
  Dialogs dialogs;
  LoseConnection();
  EXPECT_FALSE(Ask(CM_GetDailyGifts));
  EXPECT_EQ(dialogs.Shown(), DialogType::Disconnect);
}

INSTANTIATE_TEST_SUITE_P(, SignInTest, testing::Values("process", "network"),
                         [](const auto& where) { return std::string(where.param); });

}  // namespace
}  // namespace casmora
