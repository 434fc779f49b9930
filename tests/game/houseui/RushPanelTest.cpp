/*
 * Opens the panel that hurries a running job and tries what closes it: hearts, an advert, the
 * screen's Cancel and the end of the job's time. The fixture begins a job and travels to the house
 * with the panel open for it. The tests click the panel's buttons, then read the job's deadline,
 * the balance and whether the panel is still active, waiting for it to close.
 */
#include "core/GameClock.h"
#include "core/The.h"
#include "data/City.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "houseui/HouseScreen.h"
#include "houseui/rush/RenovationRushUIScript.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/TitleTables.h"
#include "renovation/Jobs.h"
#include "renovation/RenovationManager.h"
#include "store/AdvertisementManager.h"
#include "tests/game/renovation/OwnHouse.h"
#include "ui/DialogManager.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

using enum RenovationChecklist::Section;

// A job of a day, and its open panel.
class RushPanelTest : public OwnHouseTest {
 protected:
  void SetUp() override {
    OwnHouseTest::SetUp();
    Choice choice = FirstTask(ProblemAreas);
    // The time is changed before Begin, and a day is long enough that the job does not end by
    // itself during a test.
    choice.seconds = 86'400;
    ASSERT_TRUE(Begin(choice));
    Hud::HouseRushToRoom(0);
    ASSERT_TRUE(Until([&] { return IsOpen(); }, 20));
  }
  RenovationRushUIScript& Panel() { return *HouseScreen::S()->renoRushUI; }
  // Until asks this while the house is still loading, so the screen is tested first; Panel
  // dereferences it unchecked.
  bool IsOpen() { return HouseScreen::S() && Panel().rushAnimUIObject->Owner()->IsActiveSelf(); }
  bool Closes() {
    return Until([&] { return !IsOpen(); });
  }
};

TEST_F(RushPanelTest, HeartsFinishTheJobAndItsTimerCollectsIt) {
  EXPECT_FALSE(Panel().jobText->GetText().empty());
  // With no hearts the click must open a menu and leave job and panel as they are. Replace returns
  // the former balance, which pays for the second click.
  const int64_t hearts = Replace(Currency::Hearts, 0);
  Panel().heartsButton->Click();
  EXPECT_TRUE(Until([] { return MenuUIScript::OpenMenuExists(); })) << "the player is told";
  EXPECT_TRUE(IsOpen());
  EXPECT_FALSE(Jobs().IsFinished(0));

  Replace(Currency::Hearts, hearts);
  const int price = std::stoi(Panel().heartsCostText->GetText());
  Panel().heartsButton->Click();
  EXPECT_EQ(Balances::Hearts(), hearts - price);
  EXPECT_TRUE(Jobs().IsFinished(0));
  EXPECT_TRUE(Closes());
  // Hearts finish the job but leave it in its place; the tap on the timer removes it and counts
  // the renovation.
  HouseScene::S()->timers->timerRow->GetInChildren<TimeHoverUIScript>()->OnTapped();
  EXPECT_FALSE(FindJob(0));
  EXPECT_EQ(House()->renosDone, 1);
}

TEST_F(RushPanelTest, EachAdvertSavesTimeUntilTheJobHasHadItsShare) {
  const JobPtr job = Job(0);
  // Read once before the loop, so each advert has to take the same span off the deadline.
  const uint64_t saved = Jobs().TimeSavedByAdvert(PlayerProgress::HouseLvl());
  The<TitleTables>().instantAds = false;
  for (int watched = 1; watched <= AdvertisementManager::MAX_NUM_AD_PER_RENOVATION; ++watched) {
    const uint64_t before = job->deadline;
    Panel().videoButton->Click();
    EXPECT_TRUE(Closes());
    ASSERT_TRUE(Until([&] { return job->numRenoAdsWatched == watched; }, 10));
    EXPECT_EQ(job->deadline, before - saved);
    ASSERT_TRUE(Until([&] { return !The<AdvertisementManager>().IsWatchingAd; }));
    // An advert closes the panel, so it is opened again for the next round, and after the last one
    // to show the button disabled.
    HouseScreen::S()->ShowRenovationRush(0);
    ASSERT_TRUE(IsOpen());
  }
  EXPECT_FALSE(Panel().videoButton->IsInteractable());
}

TEST_F(RushPanelTest, ClosesWithTheHousesMenusAndWhenTheTimeIsOver) {
  HouseScreen::S()->Cancel();
  EXPECT_TRUE(Closes());
  HouseScreen::S()->ShowRenovationRush(0);
  EXPECT_TRUE(IsOpen());
  Job(0)->deadline = GameClock::Now();
  EXPECT_TRUE(Closes());
}

}  // namespace
}  // namespace casmora
