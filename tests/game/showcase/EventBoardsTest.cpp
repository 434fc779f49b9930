/*
 * Shows that a leaderboard of a thousand players makes do with a few rows and opens near the
 * player's own. The menu template comes from the real Resources archive, which the fixture mounts.
 * The board is put into the event manager and marked as fetched before the screen's Setup, so that
 * it is there to be shown.
 */
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/ui/Canvas.h"
#include "showcase/events/EventLeaderboards.h"
#include "start/ManagerScript.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class EventBoardsTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    Object::Create("Hub")->Add<ManagerScript>();
    Object* services = Object::Create("Services");
    services->Add<GameTextManager>();
    services->Add<LoginManager>()->SetEnabled(false);  // nobody signs in
  }
  void TearDown() override {
    Session::TearDown();
    // The resources are shared by the whole process, so the archive must not stay mounted for the
    // tests that follow.
    Assets::SetResources(Assets::NoFiles());
  }
};

TEST_F(EventBoardsTest, AThousandPlayersNeedAFewRows) {
  constexpr int kPlayers = 1000, kOwn = 600;
  GlobalLeaderboard board;
  for (int i = 0; i < kPlayers; ++i) {
    GlobalLeaderboardEntry entry;
    entry.playerId = entry.username = std::to_string(i);
    // Profits fall from 1000 to 1, so the order of the list is also the ranking; player 600 has
    // 400.
    entry.overallProfit = kPlayers - i;
    board.leaderboard.push_back(entry);
  }
  board.playerIndex = kOwn;
  The<EventManager>().globalLeaderboards[EventType::cloutLadderEvent] = board;
  The<EventManager>().doneGettingLeaderboard = true;

  Object* screen = Object::Create("Screen");
  screen->Add<Canvas>();
  const Object* menu = Assets::FindTemplate("UI/Menu/EventMenu");
  auto* leaderboard = Instantiate(*menu->GetInChildren<GlobalLeaderboardUIScript>(true)->Owner(), screen)
                          ->Get<GlobalLeaderboardUIScript>();
  leaderboard->SetActive(true);
  leaderboard->Setup(EventType::cloutLadderEvent);
  for (int i = 0; i < 4; ++i) RunFrame(0.1f);

  const auto* list = leaderboard->list->Owner()->GetInChildren<RecyclingList>();
  EXPECT_LT(list->ViewCount(), 12);
  const LeaderboardTabScript* own = leaderboard->leaderboardTabs[kOwn];
  ASSERT_TRUE(own);
  EXPECT_EQ(own->usernameText->GetText(), std::to_string(kOwn));
  // Players without a row have a null entry, so this one, four places above his own, must be out
  // of view.
  EXPECT_FALSE(leaderboard->leaderboardTabs[kOwn - 4]);  // he stands near the top
}

}  // namespace
}  // namespace casmora
