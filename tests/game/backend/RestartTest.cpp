#include "backend/LoginManager.h"
#include "backend/operations/Account.h"
#include "core/ErrorCode.h"
#include "core/StartText.h"
#include "engine/platform/Device.h"
#include "engine/scene/SceneLoader.h"
#include "hub/SceneChange.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/DialogManager.h"
#include "ui/DialogUIScript.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

using namespace CloudStorageDataManager;
using RestartTest = Session;

// From the real splash screen to the dialog's button and back.
TEST_F(RestartTest, BeginsAnewAfterADisconnect) {
  Screen screen;
  SceneLoader::Load(Loading::startingScene);
  auto isSignedIn = [] { return LoginManager::S() && LoginManager::S()->LoginDone(); };
  ASSERT_TRUE(Until(isSignedIn));
  Ref<LoginManager> first = LoginManager::S();
  std::string player = first->PlayerID();

  CallDebugFunction("failNext", {{"path", "freeGifts/getDailyGifts"}});
  CM_GetDailyGifts();
  ASSERT_TRUE(Until([] { return Dialogs::IsDialogActive(); }));
  bool isAnswered = false;
  GetCurrentServerTime([&](uint64_t) { isAnswered = true; });
  EXPECT_FALSE(Until([&] { return isAnswered; }, 1)) << "nothing is sent any more";

  DialogManager::S()->GetInChildren<DialogUIScript>()->RestartGame();
  ASSERT_TRUE(Until([&] { return !first && isSignedIn(); }));
  EXPECT_EQ(LoginManager::S()->PlayerID(), player);
  EXPECT_FALSE(isAnswered) << "what waited is forgotten";
  GetCurrentServerTime([&](uint64_t) { isAnswered = true; });
  EXPECT_TRUE(Until([&] { return isAnswered; }));
}

TEST_F(RestartTest, AnEarlyFailureStaysInSight) {
  Screen screen;
  SceneLoader::Load(Loading::startingScene);
  ASSERT_TRUE(Until([] { return DialogManager::S() != nullptr; }));
  Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E2);
  CloudStorageDataManager::serverLoggedIn = true;
  EXPECT_FALSE(Until([] { return SceneLoader::ActiveScene() != Loading::startingScene; }));
}

// There is no game yet that could say it.
TEST_F(RestartTest, SaysWhyItCantOpenInThePlayersLanguage) {
  std::string language = std::exchange(Device::Facts().language, "German");
  LocalBackend first(folder_ / "backend");
  try {
    LocalBackend second(folder_ / "backend");
    ADD_FAILURE() << "two copies write to the same accounts";
  } catch (const CantOpen& reason) {
    EXPECT_STREQ(reason.what(), "Casmora ist schon offen.");
  }
  Device::Facts().language = language;
}

}  // namespace
}  // namespace casmora
