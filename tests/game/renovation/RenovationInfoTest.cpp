/*
 * Checks two helpers that describe renovations to the player. One finds the collection and skill
 * behind an item, tried on each renovation of a starting house and on a room that does not exist.
 * The other writes a predicted gain as a range of amounts.
 */
#include "renovation/RenovationInfo.h"

#include "core/Engine.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "hub/Abilities.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "tests/game/world/City.h"
#include "ui/CMTextUIHelper.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

using RenovationInfoTest = CityTest;

TEST_F(RenovationInfoTest, TellsWhatStandsInAHouse) {
  HousePtr house = Market().SetupStartingHouseRenovations(Place::NeighborhoodID(), 1);
  auto layout = Catalogue::Load(house->houseTemplate);
  int known = 0;
  for (const RenovationPtr& one : house->renovations) {
    auto info = GameUtility::RetrieveCollectionInfo(*one, *layout);
    if (!info) continue;
    ++known;
    if (info->abilityID.empty()) continue;  // run-down furniture
    EXPECT_FALSE(info->collectionName.empty()) << info->abilityID;
    EXPECT_TRUE(Abilities().contains(info->abilityID)) << info->abilityID;
  }
  // Unknown items are skipped above, so without this count the loop would pass even if nothing
  // were recognised.
  EXPECT_GT(known, 10);
  EXPECT_FALSE(GameUtility::RetrieveCollectionInfo({.room = 99, .type = 1}, *layout));
}

TEST_F(RenovationInfoTest, PromisesARange) {
  Object* label = Object::Create("Gain");
  label->Add<Text>();
  auto* value = label->Add<CMTextUIHelper>();
  // The range runs from 60 to 140 percent: 1000 gives 600 and 1.4K. The minus sign is not written;
  // the red colour tells of the loss.
  GameUtility::SetPredictedGainText(-1000, nullptr, value);
  EXPECT_EQ(value->GetText(), "600-1.4K");
  EXPECT_EQ(value->currentColorType, CMTextUIHelper::ColorType::RedText);
  GameUtility::SetPredictedGainText(0, nullptr, value);
  EXPECT_EQ(value->GetText(), "0");
}

}  // namespace
}  // namespace casmora
