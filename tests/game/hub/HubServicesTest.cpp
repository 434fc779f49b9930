// What the hub does for tools, support and whoever changes money directly.
#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/The.h"
#include "data/Profile.h"
#include "data/Record.h"
#include "hub/Balances.h"
#include "hub/FriendAvatars.h"
#include "hub/NetworkWatchdog.h"
#include "hub/PlayerBackup.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

// Signs a player in with a hub of its own and fetches his balances, so a test starts from the
// server's figures.
class HubServicesTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    hub_ = Object::Create("Hub")->Add<ManagerScript>();
    SignIn();
    Refresh();
  }
  // Turns the callback of Balances::Refresh into a wait, so the lines after it can read the new
  // balances.
  void Refresh() {
    bool isDone = false;
    Balances::Refresh([&] { isDone = true; });
    ASSERT_TRUE(Until([&] { return isDone; }));
  }

  ManagerScript* hub_ = nullptr;
};

TEST_F(HubServicesTest, BalancesMoveOnTheServer) {
  using enum Currency;
  Balances::SetOnServer(Sweat, 700);
  Balances::SetOnServer(Hearts, 12);
  Balances::SetOnServer(Capital, 5);
  ASSERT_TRUE(Until(
      [&] { return Balances::Capital() == 5 && Balances::Hearts() == 12 && Balances::Sweat() == 700; }));

  // The server refuses this as a whole: 12 stays 12 and the next change makes it 15. Had it
  // stopped at zero, the result would be 3.
  Balances::ChangeOnServer(Hearts, -13);  // more than the player has
  Balances::ChangeOnServer(Hearts, 3);
  ASSERT_TRUE(Until([&] { return Balances::Hearts() == 15; }));
  // The local balances are wiped first, so the figures after Refresh can only have come from the
  // server.
  for (Currency currency : {Capital, Sweat, Hearts}) Balances::Set(currency, 0);
  Refresh();
  EXPECT_EQ(Balances::Hearts(), 15);
  EXPECT_EQ(Balances::Sweat(), 700);
}

TEST_F(HubServicesTest, BackupIsReadOnlyByItsPlayer) {
  Profile played;
  played.lastLogin = played.timePlayed = 5;
  PlayerBackup::WriteBackup({.profileJSON = WriteRecord(played).ToText(), .saveStateJSON = "{}"});
  Files::Path file = PlayerBackup::PathOf(LoginManager::S()->PlayerID());
  auto backup = PlayerBackup::RetrieveBackup(file);
  ASSERT_TRUE(backup);
  EXPECT_EQ(backup->saveStateJSON, "{}");

  // The file is unchanged and was readable a moment ago; the other player ID alone makes it
  // unreadable.
  LoginManager::S()->SetPlayerID("another");
  EXPECT_FALSE(PlayerBackup::RetrieveBackup(file));
  Files::Write(file, "{\"backup\": 7");
  EXPECT_FALSE(PlayerBackup::RetrieveBackup(file));
  // The dots and slashes of an ID must not lead out of the data folder.
  EXPECT_EQ(PlayerBackup::PathOf("/../../x").parent_path(), Files::DataFolder());
}

TEST_F(HubServicesTest, WatchdogBarksOnlyWhileItWaits) {
  DialogScreen dialogs;
  // With a limit of 5 seconds, 4 pass in silence. After the stop another 6 stay silent too, and a
  // new start barks within 6.
  CMServerClient::Instance()->networkTimeout = 5;
  auto* watchdog = Object::Create("Watchdog")->Add<NetworkWatchdog>();
  auto barks = [&] { return dialogs.Shown() == DialogType::Disconnect; };
  watchdog->StartNetworkTimeout();
  EXPECT_FALSE(Until(barks, 4));
  watchdog->StopNetworkTimeout();
  EXPECT_FALSE(Until(barks, 6));
  watchdog->StartNetworkTimeout();
  EXPECT_TRUE(Until(barks, 6));
}

TEST_F(HubServicesTest, FacesOfFriendsAreFetchedOnce) {
  Files::Write(folder_ / "face.png", EncodePng(Image(4, 4)));
  std::string address = "file://" + (folder_ / "face.png").string();
  FriendAvatars& avatars = The<FriendAvatars>();
  Ref<UIImage> image = Object::Create("Face")->Add<UIImage>();
  // This address leads to no file. The call returns null like the next one, whose picture is still
  // on its way, but nothing is kept for this friend, as the last line shows.
  EXPECT_EQ(avatars.GetFriendAvatar("none", image, address + "x"), nullptr);
  EXPECT_EQ(avatars.GetFriendAvatar("ann", image, address), nullptr);
  ASSERT_TRUE(Until([&] { return image->GetSprite() != nullptr; }));
  // With the file gone, and neither image nor address given below, the sprite can only come from
  // what the first fetch left behind.
  Files::Delete(folder_ / "face.png");
  EXPECT_EQ(avatars.GetFriendAvatar("ann"), image->GetSprite());
  EXPECT_EQ(avatars.GetFriendAvatar("none"), nullptr);
}

}  // namespace
}  // namespace casmora
