/*
 * Puts garden props on the anchors of the player's own house and compares what stands there with
 * the house record and with what the server keeps. The fixture enters the house and waits until
 * the scene and its screen are ready, because the anchors are looked up in the loaded scene. Place
 * finds an anchor by its id, On names the prop on it, and Kept reads the saved places back from
 * the server.
 */
#include "core/The.h"
#include "data/City.h"
#include "data/Record.h"
#include "engine/scene/SceneLoader.h"
#include "house/HouseScene.h"
#include "progression/RewardManager.h"
#include "store/AnchorProperties.h"
#include "store/AnchorUI.h"
#include "store/AnchoredPropSystem.h"
#include "tests/game/renovation/OwnHouse.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

class DecorTest : public OwnHouseTest {
 protected:
  void SetUp() override {
    OwnHouseTest::SetUp();
    Hud::GoToHouseData(House(), true);
    ASSERT_TRUE(Until([] { return HouseScene::S() && SceneScreen::S() && SceneScreen::S()->IsReady(); }, 20));
  }
  AnchoredPropSystem& Decor() { return The<AnchoredPropSystem>(); }
  AnchorProperties& Place(const std::string& id) {
    // Throws for an unknown id, as it returns a reference and has no null to give; a misspelt
    // place thus ends the test at once.
    for (AnchorProperties* anchor : PropAnchors::In(0))
      if (anchor->ID == id) return *anchor;
    throw std::logic_error("there is no place " + id);
  }
  std::string On(const std::string& id) {
    const PropProperties* prop = Place(id).ChildProp();
    return prop ? prop->ID : "";
  }
  // What the server would tell at the next start.
  std::map<std::string, std::string> Kept() {
    std::optional<std::map<std::string, std::string>> kept;
    CloudStorageDataManager::GetCombinedUserDataInfo([&](const auto& data) {
      // The houses are stored as JSON text inside the user data, so they are parsed once more.
      // Only the first house is looked at.
      JSONObject houses = JSONObject::Parse(data.UserData.at("HouseData"));
      kept = ReadRecord<HouseDataInstance>(houses.Objects("houses").at(0)).anchoredProps;
    });
    EXPECT_TRUE(Until([&] { return kept.has_value(); }));
    return kept.value_or(std::map<std::string, std::string>());
  }
};

TEST_F(DecorTest, StandsWhereThePlayerPutsIt) {
  using Places = std::map<std::string, std::string>;
  auto answer = Ask(CloudStorageDataManager::CM_BuyItemWithHearts, "gnome");
  ASSERT_TRUE(answer);
  // Buying returns a reward, and collecting it is what makes the prop the player's.
  RewardManager::CollectReward(answer->Object("returnReward"));
  // One item goes by three spellings: APS_Prop_Gnome when asking who owns it, Gnome among the new
  // props, and gnome at the anchors.
  EXPECT_TRUE(Decor().IsPropOwned("APS_Prop_Gnome"));
  EXPECT_TRUE(Decor().newProps.ContainsNewProp("Gnome"));

  Place("lawn1").Get<AnchorUI>()->SpawnProp("gnome");
  // Back1 gets the gnome while lawn1 still has it. Clearing lawn1 afterwards must not take it from
  // back1 as well.
  Place("back1").Get<AnchorUI>()->SpawnProp("gnome");
  Place("lawn1").Get<AnchorUI>()->RemoveProp();
  EXPECT_EQ(On("lawn1"), "");
  EXPECT_EQ(On("back1"), "gnome");
  EXPECT_EQ(Kept(), (Places{{"back1", "gnome"}}));

  // The fountain appears at once and is taken back later. The gnome it replaced returns, and the
  // house record must name the gnome again, too.
  Place("back1").Get<AnchorUI>()->SpawnProp("fountain");
  EXPECT_EQ(On("back1"), "fountain");
  EXPECT_TRUE(Until([&] { return On("back1") == "gnome"; })) << "the player has no fountain";
  EXPECT_EQ(House()->anchoredProps, (Places{{"back1", "gnome"}}));
}

TEST_F(DecorTest, HoversOverFreePlacesWhileThePlayerChooses) {
  // Gives the player a gnome directly, without the purchase and reward of the other test.
  Decor().AddNewOwnedProp("gnome");
  Place("lawn1").Get<AnchorUI>()->SpawnProp("gnome");
  auto hovers = [&](const char* id) { return Place(id).Preview->Owner()->IsActiveSelf(); };
  // A preview hovers where a prop could go: not over lawn1, which is taken, but over the free
  // back1.
  PropAnchors::Highlight(0, "gnome");
  EXPECT_FALSE(hovers("lawn1"));
  EXPECT_TRUE(hovers("back1"));
  // Selecting a taken place shows its preview all the same, and deselecting hides it again.
  Place("lawn1").SelectAnchor(true);
  EXPECT_TRUE(hovers("lawn1"));
  Place("lawn1").SelectAnchor(false);
  EXPECT_FALSE(hovers("lawn1"));
  PropAnchors::Highlight(0, "");
  EXPECT_FALSE(hovers("back1"));
  // The previews have come and gone without touching the gnome that was placed.
  EXPECT_EQ(On("lawn1"), "gnome");
}

}  // namespace
}  // namespace casmora
