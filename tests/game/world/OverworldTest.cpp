/*
 * Opens the world map for a prepared player and checks which city cards it holds, which are
 * locked, and what remains after a tap or an early close. The fixture sets the player's state
 * before it shows the map, and the tests then find cards by city index. Where an animation or a
 * removal takes time, Until waits for the outcome with a limit.
 */
#include "core/LocalPrefsUtil.h"
#include "data/City.h"
#include "hub/Place.h"
#include "tests/game/world/City.h"
#include "ui/UIDialog.h"
#include "ui/hud/CityFanfare.h"
#include "ui/hud/Hud.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "world/OverworldManagerScript.h"

namespace casmora {
namespace {

using MapType = OverworldManagerScript::WorldMapType;

class OverworldTest : public CityTest {
 protected:
  void Reach(int houseLevel, int presentCity) {
    PlayerProfile().houseLvl = houseLevel;
    Place::TravelTo(presentCity, {});
    Hud::ToggleOverworld(true);
  }
  OverworldManagerScript& Map() { return *OverworldManagerScript::S(); }
  // Null means that no card under the map's owner has this index, which is how the tests tell the
  // continents apart.
  WorldMapCityUIScript* Find(int index) {
    for (auto* city : Map().Owner()->GetAllInChildren<WorldMapCityUIScript>(true)) {
      if (city->cityIndex == index) return city;
    }
    return nullptr;
  }
};

TEST_F(OverworldTest, ShowsTheContinentOfThePresentCity) {
  // Level 12 itself is open and 13 is the first locked one.
  Reach(12, 11);
  ASSERT_TRUE(Find(11) && Find(13));
  EXPECT_FALSE(Find(12)->locked->IsActiveSelf());
  EXPECT_TRUE(Find(13)->locked->IsActiveSelf());
  // False turns one continent on and true one back: from the cards around 11 to those with 20, on
  // to those with 0, and back to 20.
  Map().Setup(MapType::None, false);
  EXPECT_TRUE(Find(20));
  Map().Setup(MapType::None, false);
  EXPECT_TRUE(Find(0));
  Map().Setup(MapType::None, true);
  EXPECT_TRUE(Find(20));
}

// From the last city of America the sequence goes on in Europe.
TEST_F(OverworldTest, NewCityIsUnlockedBeforeThePlayersEyes) {
  for (int city : {1, 10}) {
    // Has to be set before the map opens, because the opening starts the sequence; 1 stands for
    // still to be shown and becomes 2 afterwards.
    LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 1);
    Reach(city, city - 1);
    EXPECT_TRUE(Map().UnlockingCity());
    ASSERT_TRUE(Until([&] { return !Map().UnlockingCity(); }, 30)) << "city " << city;
    EXPECT_EQ(LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY), 2);
    EXPECT_FALSE(Find(city)->locked->IsActiveSelf());
    EXPECT_TRUE(Find(city)->Owner()->GetInChildren<HouseCardUIScript>());
    auto* fanfare = World::FindFirst<CityFanfare>();
    ASSERT_TRUE(fanfare);
    // The fanfare outlives the sequence, so it is cleared by hand; otherwise the second round
    // could find the first one's.
    Destroy(fanfare->Owner());
    Hud::SetShowingFanfare(false);
    Hud::ToggleOverworld(false);
  }
}

TEST_F(OverworldTest, LockedCityTellsWhatIsMissing) {
  Reach(1, 0);
  // City 2 comes right after level 1 and asks for sales, while 5 lies further on and is answered
  // with the next city.
  for (const auto& [city, missing] :
       {std::pair{2, "Sell more houses in Kansas City"}, {5, "Your next city is Phoenix."}}) {
    Find(city)->cityButton->onClick.Raise();
    auto* dialog = World::FindFirst<UIDialog>();
    ASSERT_TRUE(dialog);
    EXPECT_TRUE(dialog->MainText->GetText().starts_with(missing)) << dialog->MainText->GetText();
    Destroy(dialog->Owner());
    // Waits until the old dialog is gone, so that the next FindFirst can't return it.
    ASSERT_TRUE(Until([] { return !World::FindFirst<UIDialog>(); }, 1));
  }
  EXPECT_EQ(Place::CityID(), 0);
}

TEST_F(OverworldTest, ClosedInTheMiddleItGivesTheScreenBack) {
  LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, 1);
  Reach(1, 0);
  // The condition never holds, so this merely lets a second pass and stops amid the sequence.
  Until([] { return false; }, 1);
  Hud::ToggleOverworld(false);
  EXPECT_FALSE(Hud::ShowingFanfare());
  EXPECT_TRUE(Hud::Root()->Child("Left")->IsActiveSelf());
  EXPECT_EQ(LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY), 1) << "the next opening shows it";
}

}  // namespace
}  // namespace casmora
