#include "renovation/RenovationInfo.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/Template.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

using RenovationInfoTest = CityTest;

TEST_F(RenovationInfoTest, TellsWhatStandsInAHouse) {
  HousePtr house = Market().SetupStartingHouseRenovations(The<Place>().NeighborhoodID(), 1);
  auto layout = The<ManagerScript>().Load(house->houseTemplate);
  int known = 0;
  for (const RenovationPtr& one : house->renovations) {
    auto info = GameUtility::RetrieveCollectionInfo(*one, *layout);
    if (!info) continue;
    ++known;
    if (info->abilityID.empty()) continue;  // run-down furniture
    EXPECT_FALSE(info->collectionName.empty()) << info->abilityID;
    EXPECT_TRUE(The<AssetManager>().abilities.contains(info->abilityID)) << info->abilityID;
  }
  EXPECT_GT(known, 10);
  EXPECT_FALSE(GameUtility::RetrieveCollectionInfo({.room = 99, .type = 1}, *layout));
}

TEST_F(RenovationInfoTest, PromisesARange) {
  Object* label = Object::Create("Gain");
  label->Add<Text>();
  auto* value = label->Add<CMTextUIHelper>();
  GameUtility::SetPredictedGainText(-1000, nullptr, value);
  EXPECT_EQ(value->GetText(), "600-1.4K");
  EXPECT_EQ(value->currentColorType, CMTextUIHelper::ColorType::RedText);
  GameUtility::SetPredictedGainText(0, nullptr, value);
  EXPECT_EQ(value->GetText(), "0");
}

}  // namespace
}  // namespace casmora
