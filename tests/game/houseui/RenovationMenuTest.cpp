/*
 * Checks the lists from which a player picks work for a room, using the house of OwnHouseTest and
 * the layout loaded from its template. FindRoomAbilities and FindStagingStyles give the skills of
 * a room, each with the place it works on. That place goes into RenovationChoices, which answers
 * with styles, materials or staging and their costs and locks. The tests change the house's own
 * records between two calls and ask again, so the answers have to follow the present state of the
 * house.
 */
#include <set>

#include "core/Engine.h"
#include "core/The.h"
#include "house/StagingSet.h"
#include "houseui/menu/RenovationChoices.h"
#include "houseui/menu/RoomAbilities.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Abilities.h"
#include "hub/AssetManager.h"
#include "hub/Catalogue.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "selling/Prices.h"
#include "tests/game/renovation/OwnHouse.h"

namespace casmora {
namespace {

constexpr int kKitchen = 1;

class RenovationMenuTest : public OwnHouseTest {
 protected:
  void SetUp() override {
    OwnHouseTest::SetUp();
    layout_ = Catalogue::Load(House()->houseTemplate);
    // Both lists move skills forward in the order, so they are emptied to give each test the same
    // neutral list to start from.
    House()->problemAreas.clear();
    House()->needsImprovements.clear();
  }

  // The filter decides how deep the list goes: without one, PAM00000 is a single entry, while
  // "PAM" opens it into its three skills.
  std::vector<RoomAbility> Abilities(const std::string& filter = "") {
    return FindRoomAbilities(*House(), *layout_, kKitchen, filter);
  }
  std::string Names(const std::string& filter = "") {
    std::string all;
    for (const RoomAbility& one : Abilities(filter)) all += one.ability->id + " ";
    return all;
  }
  // The ability has to be in the unfiltered list, since the result of the search is dereferenced
  // at once.
  IRenovation PlaceOf(const std::string& ability) {
    auto all = Abilities();
    return std::ranges::find(all, ability, [](const RoomAbility& one) { return one.ability->id; })->place;
  }
  // Gives a place in the form in which the house keeps its problem areas and wanted improvements:
  // room, set and type in this order, then 0.
  static Vector4 Area(const IRenovation& place) {
    return {static_cast<float>(place.room), static_cast<float>(place.set), static_cast<float>(place.type), 0};
  }
  RenovationChoices Floor() { return {PlaceOf("TIL01000"), *House(), *layout_}; }

  std::shared_ptr<const Template> layout_;
};

TEST_F(RenovationMenuTest, WhatIsBrokenComesFirstAndUnknownSkillsLast) {
  EXPECT_EQ(Names(), "PAM00000 TIL01000 CAR02000 CAR01000 ELE01000 ELE02000 ");
  const Vector4 walls = Area(PlaceOf("PAM00000")), floor = Area(PlaceOf("TIL01000")),
                lamp = Area(PlaceOf("ELE01000")), appliances = Area(PlaceOf("ELE02000"));
  House()->needsImprovements = {lamp};
  House()->problemAreas = {walls, floor, appliances};
  // Problems lead, the improvement follows, and the rest keep their earlier order. The floor now
  // precedes the walls although problemAreas names the walls first, so the order within that list
  // does not decide. ELE02000 stays last even as a problem.
  EXPECT_EQ(Names(), "TIL01000 PAM00000 ELE01000 CAR02000 CAR01000 ELE02000 ");

  const IRenovation mended = PlaceOf("TIL01000");
  // The floor remains in problemAreas, but once its record is renovated that no longer counts: it
  // drops behind the improvement, back to its neutral rank between PAM00000 and CAR02000.
  for (const RenovationPtr& one : House()->renovations) one->renovated |= one->IsAt(mended);
  EXPECT_EQ(Names(), "PAM00000 ELE01000 TIL01000 CAR02000 CAR01000 ELE02000 ");
}

TEST_F(RenovationMenuTest, ACategoryOpensIntoItsSkills) {
  auto skills = Abilities("PAM");
  ASSERT_EQ(skills.size(), 3u);  // paint, wallpaper, paneling
  for (size_t i = 0; i < skills.size(); ++i) EXPECT_EQ(skills[i].style, static_cast<int>(i));
  EXPECT_TRUE(skills[0].isOwned);
  EXPECT_FALSE(skills[1].isOwned);
}

TEST_F(RenovationMenuTest, LevelsAndRunningJobsLockMaterials) {
  using Lock = RenovationChoice::Lock;
  auto locks = [this] {
    std::vector<Lock> all;
    for (const RenovationChoice& one : Floor().Materials(0)) all.push_back(one.lock);
    return all;
  };
  EXPECT_EQ(locks(), (std::vector{Lock::None, Lock::Level, Lock::Level, Lock::Level, Lock::Level}));

  const RenovationChoice vinyl = Floor().Materials(0).at(0);
  EXPECT_GT(vinyl.cost, 0);
  constexpr int kOak = 3;  // a colour
  IRenovation look = vinyl.look;
  // Adding the colour to the collection keeps the material and changes only its shade. The job
  // therefore still belongs to the first material, which stays unlocked, while the other four turn
  // from Level to Busy: a running job outranks the lock by level.
  look.collection += kOak;
  ASSERT_TRUE(Jobs().SetRenovation(look, vinyl.cost, vinyl.softCost, vinyl.seconds, -1, {}));
  EXPECT_EQ(locks(), (std::vector{Lock::None, Lock::Busy, Lock::Busy, Lock::Busy, Lock::Busy}));
  EXPECT_EQ(Floor().RunningSlot(), 0);
}

// The run-down look of a set is never for sale.
TEST_F(RenovationMenuTest, OffersOnlyWhatHasAPrice) {
  for (int room = 0; room < static_cast<int>(layout_->rooms.size()); ++room) {
    for (const RoomAbility& ability : FindRoomAbilities(*House(), *layout_, room)) {
      // A skill on the list has to lead to at least one style; with none, the loop below would
      // pass without checking a price.
      auto styles = RenovationChoices(ability.place, *House(), *layout_).Styles();
      EXPECT_FALSE(styles.empty()) << ability.ability->id;
      for (const RenovationChoice& style : styles) {
        EXPECT_GT(style.cost, 0) << style.abilityID;
        EXPECT_FALSE(style.Name().empty()) << style.abilityID;
      }
    }
  }
}

// ---- Furniture

class StagingChoiceTest : public RenovationMenuTest {
 protected:
  void SetUp() override {
    RenovationMenuTest::SetUp();
    styles_ = FindStagingStyles(*House(), *layout_, kKitchen);
    // Kitchen and Record both use the first style, and a failure here keeps the test body from
    // running without it.
    ASSERT_FALSE(styles_.empty());
  }
  RenovationChoices Kitchen() { return {styles_[0].place, *House(), *layout_}; }
  // The house's own record of the kitchen's staging, by reference, so that a test changes the
  // house and not a copy. It has to exist, as the search result is dereferenced unchecked.
  Renovation& Record() {
    return **std::ranges::find_if(House()->renovations,
                                  [this](const RenovationPtr& one) { return one->IsAt(styles_[0].place); });
  }

  std::vector<RoomAbility> styles_;
};

TEST_F(StagingChoiceTest, AFurnishedRoomIsKeptAsItIs) {
  EXPECT_EQ(styles_[0].ability->id, "SCL01000");
  EXPECT_EQ(styles_[1].ability->id, "SCO01000");
  EXPECT_TRUE(styles_[1].isOwned);
  EXPECT_FALSE(styles_[2].isOwned);

  const auto modern = Kitchen().Staging(2);
  ASSERT_TRUE(modern);
  EXPECT_EQ(modern->look.collection, 20000);
  EXPECT_GT(modern->cost, 0);

  Renovation& record = Record();
  record.renovated = true;
  // Style 2 starts at collection 20000, so 20003 still belongs to it. Asking for style 2 again
  // must therefore return this collection with its overwrites, at a lower cost than furnishing
  // from scratch; style 1 gets neither.
  record.collection = 20003;
  record.overwrites = {{"22|0", "22001|1"}, {"24|0", ""}};  // a stool of another style, and no fruit
  const auto again = Kitchen().Staging(2);
  EXPECT_EQ(again->look.collection, 20003);
  EXPECT_EQ(again->look.overwrites, record.overwrites);
  EXPECT_LT(again->cost, modern->cost);
  EXPECT_TRUE(Kitchen().Staging(1)->look.overwrites.empty()) << "another style begins anew";
}

// In every house, with a price, a name and a picture for each piece in each style.
TEST_F(StagingChoiceTest, EveryRoomCanBeFurnishedInEveryStyle) {
  std::set<std::string> pieces;
  // The plans are named House01 to House07. The player's own house goes with each of them, so only
  // the layout varies.
  for (int plan = 1; plan <= 7; ++plan) {
    const auto layout = Catalogue::Load(fmt::format("House{:02}", plan));
    ASSERT_TRUE(layout) << plan;
    for (int room = 1; room < static_cast<int>(layout->rooms.size()); ++room) {
      for (const RoomAbility& style : FindStagingStyles(*House(), *layout, room)) {
        const auto choice = RenovationChoices(style.place, *House(), *layout).Staging(style.style);
        ASSERT_TRUE(choice) << plan << ", room " << room << ", " << style.ability->id;
        EXPECT_GT(choice->cost, 0) << plan << ", room " << room << ", " << style.ability->id;
        EXPECT_GT(choice->ColorCount(), 1) << plan << ", room " << room << ", " << style.ability->id;
        // A set is found by its piece name, and its root lists the base items with the decor upon
        // them. Their names are gathered in a std::set, so a piece that many rooms share is
        // checked once below.
        const Object* set =
            The<AssetManager>().GetFurnitures(StagingSet::PieceName(layout->PieceOf(choice->look), ""));
        ASSERT_TRUE(set);
        const auto* root = set->Get<RenovationMaterialRoot>();
        ASSERT_TRUE(root);
        for (const StagingItem& item : root->stagingItems) {
          pieces.insert(item.baseItem->name);
          for (const auto& decor : item.decorItems) pieces.insert(decor->name);
        }
      }
    }
  }
  // Without this the loop below could pass with hardly a piece to look at.
  EXPECT_GT(pieces.size(), 20u);
  for (const std::string& piece : pieces) {
    EXPECT_FALSE(StagingPieces::FindAlternatives(piece).empty()) << piece;
    const std::string kind = GameUtility::GetFurnitureBaseName(piece);
    // A piece needs a name of its own; getting the bare kind back does not count as one.
    EXPECT_NE(StagingPieces::NameOf(piece), kind) << piece;
    for (const std::string& one : Catalogue::GetMetaDataPropNamesByGroup(kind)) {
      EXPECT_TRUE(StagingPieces::PictureOf(one)) << one;
      EXPECT_GT(StagingItemPrice(one), 0) << one;
      EXPECT_FALSE(StagingPieces::StyleNameOf(one).empty()) << one;
    }
  }
}

TEST_F(StagingChoiceTest, OffersAllOfAKindThatThePlayerHas) {
  // The answer covers the kind, not the piece asked about: two coffee pieces at first, and three
  // once the prop is granted, though the second question names B instead of A.
  EXPECT_EQ(StagingPieces::FindAlternatives("KT_Coffee_A_001"),
            (std::vector<std::string>{"KT_Coffee_A_001", "KT_Coffee_B_002"}));
  The<ProfileManager>().SetStagingProp("23005", {});
  EXPECT_EQ(StagingPieces::FindAlternatives("KT_Coffee_B_002").size(), 3u) << "won by itself";
}

}  // namespace
}  // namespace casmora
