/*
 * Follows the game through its starts: a new beginning after a lost session, a failure during the
 * splash screen, and a backend folder that is already in use. The first two load the real starting
 * scene on a `Screen` and let it create the login itself, so they wait for its objects instead of
 * calling `SignIn`. The last needs no scene and works with two backends on one folder.
 */
#include <chrono>
#include <future>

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
  // Goes empty when the login it refers to is destroyed, which is how the restart is noticed
  // below.
  Ref<LoginManager> first = LoginManager::S();
  std::string player = first->PlayerID();

  CallDebugFunction("failNext", {{"path", "freeGifts/getDailyGifts"}});
  CM_GetDailyGifts();
  ASSERT_TRUE(Until([] { return Dialogs::IsDialogActive(); }));
  bool isAnswered = false;
  GetCurrentServerTime([&](uint64_t) { isAnswered = true; });
  EXPECT_FALSE(Until([&] { return isAnswered; }, 1)) << "nothing is sent any more";

  DialogManager::S()->GetInChildren<DialogUIScript>()->RestartGame();
  // `isSignedIn` alone would hold at once, as the old login is done too. The old one must be gone
  // first.
  ASSERT_TRUE(Until([&] { return !first && isSignedIn(); }));
  EXPECT_EQ(LoginManager::S()->PlayerID(), player);
  // Looked at before the next call, which sets the same flag.
  EXPECT_FALSE(isAnswered) << "what waited is forgotten";
  GetCurrentServerTime([&](uint64_t) { isAnswered = true; });
  EXPECT_TRUE(Until([&] { return isAnswered; }));
}

TEST_F(RestartTest, AnEarlyFailureStaysInSight) {
  Screen screen;
  SceneLoader::Load(Loading::startingScene);
  ASSERT_TRUE(Until([] { return DialogManager::S() != nullptr; }));
  Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode::E2);
  // Set by hand, so that the splash screen could move on if the dialog didn't hold it. The wait
  // below has to run out.
  CloudStorageDataManager::serverLoggedIn = true;
  EXPECT_FALSE(Until([] { return SceneLoader::ActiveScene() != Loading::startingScene; }));
}

// There is no game yet that could say it.
TEST_F(RestartTest, SaysWhyItCantOpenInThePlayersLanguage) {
  // The facts are shared by the tests, so the old language is kept and put back at the end.
  std::string language = std::exchange(Device::Facts().language, "German");
  auto open = [this] { return LocalBackend(folder_ / "backend", [](const std::string&) {}); };
  LocalBackend first = open();
  // Opening runs on a thread of its own while this one goes on stepping frames until it has ended.
  auto second = std::async(std::launch::async, [&]() -> std::string {
    try {
      open();
    } catch (const CantOpen& reason) {
      return reason.what();
    }
    // Reached only if the second opening succeeds; the comparison below then fails with this text.
    return "two copies write to the same accounts";
  });
  while (second.wait_for(std::chrono::milliseconds(10)) == std::future_status::timeout) RunFrame(0.01f);
  EXPECT_EQ(second.get(), "Casmora ist schon offen.");
  Device::Facts().language = language;
}

}  // namespace
}  // namespace casmora
