/*
 * Gives each test a data folder, preferences, clock, random numbers and backend of its own, and
 * removes them afterwards. The login is left to the test, which may start it alone or wait until
 * it is done.
 */
#include "tests/game/backend/Session.h"

#include "backend/CMServerClient.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/LoginManager.h"
#include "core/GetProfileCurrency.h"
#include "engine/app/Tour.h"
#include "engine/platform/Outside.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"

namespace casmora {

void Session::SetUp() {
  static int number = 0;  // whoever has read a file of the last game reads it anew
  // The process id keeps programs that run side by side apart, the counter the tests within one.
  folder_ = std::filesystem::temp_directory_path() / fmt::format("casmora-test-{}-{}", getpid(), ++number);
  std::filesystem::remove_all(folder_);
  Files::SetDataFolder(folder_);
  // Has to follow the change of folder, or the preferences would still be those of the last one.
  Preferences::Reload();
  Outside::Reset();
  KeyChainBinding::Delete();
  GetProfileCurrency::silenceTutorials = true;
  // A fixed time and seed make each run the same.
  Clock::SetUtc(engine::Tour::kBegin);
  Random::SeedAll(1);
  backend_ = std::make_unique<LocalBackend>("", 1);
}

void Session::TearDown() {
  // The game's objects go while the backend is still there.
  World::Clear();
  backend_.reset();
  std::filesystem::remove_all(folder_);
  Preferences::Reload();  // nothing is left to be saved
}

void Session::Start() {
  Object* login = Object::Create("Login");
  login->Add<LoginManager>();
  login->Add<CMServerClient>();
}

void Session::SignIn() {
  Start();
  // A failed ASSERT leaves this method only; the calling test goes on.
  ASSERT_TRUE(Until([] { return LoginManager::S()->LoginDone(); }));
}

}  // namespace casmora
