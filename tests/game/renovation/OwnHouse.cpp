/*
 * Puts the player into a house bought in Waco and supplies jobs that can be started there. SetUp
 * buys the house and enters it, which also fills the checklist. From then on FirstTask takes an
 * open card, ChooseLook turns it into a look with its price and time, and Begin hands the result
 * to the renovation manager. The checklist shows the house as it was at the last update, so a test
 * that wants another card after Begin calls Setup again first.
 */
#include "tests/game/renovation/OwnHouse.h"

#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "world/HouseManager.h"

namespace casmora {

void OwnHouseTest::SetUp() {
  CityTest::SetUp();
  BuyHouse();
}

void OwnHouseTest::BuyHouse() {
  constexpr int kLot = 15;
  int neighborhood = Atlas::Cities().at("Waco").houses.at(static_cast<size_t>(kLot)).neighborhoodID;
  Place::EnterHouse(Market().SetupStartingHouseRenovations(neighborhood, kLot));
  bool isOver = false;
  const int listener = Market().purchaseEnded.Add([&](const HousePurchase&) { isOver = true; });
  ASSERT_TRUE(Market().Buy(kLot));
  // Buy returning true is not yet the end of the purchase, so the house is entered only after
  // purchaseEnded has fired.
  ASSERT_TRUE(Until([&] { return isOver; }));
  Market().purchaseEnded.Remove(listener);
  Enter();
}

void OwnHouseTest::Enter() {
  HousePtr house = Place::CurrentCityHouse();
  Place::EnterHouse(house);
  Jobs().checklist.Setup(house);
}

RenovationManager& OwnHouseTest::Jobs() {
  return The<RenovationManager>();
}

AppraiseManager& OwnHouseTest::Prices() {
  return The<AppraiseManager>();
}

std::optional<OwnHouseTest::Choice> OwnHouseTest::ChooseLook(const IRenovation& place) {
  auto layout = Catalogue::Load(House()->houseTemplate);
  for (int collection : {0, 1, 2}) {
    for (int material : {0, 1}) {
      Choice choice;
      static_cast<IRenovation&>(choice.look) = place;
      // The card brings the overwrites of its present look along with its place, and they must not
      // be carried into the new one.
      choice.look.overwrites.clear();
      // Both choices are packed into one number: collection 2 with material 1 becomes 20100.
      choice.look.collection = collection * 10000 + material * 100;
      auto info = GameUtility::RetrieveCollectionInfo(choice.look, *layout);
      // The null test has to come first because the other two read info, and the size test keeps
      // the at() below within range.
      if (!info || static_cast<size_t>(material) >= info->metaDataType->materialTypes.size() ||
          SkillProgress::Of(info->abilityID).level < 1)
        continue;
      choice.ability = info->abilityID;
      bool isStaging = info->metadata->isStaging;
      const auto size = AppraiseManager::SizeOf(choice.look, *info->metadata, *layout);
      const std::string& kind = info->metaDataType->materialTypes.at(static_cast<size_t>(material));
      choice.cost = Prices().GetRenoPrice({info->abilityID, size, info->metadata->renovationCapability, kind},
                                          choice.look, *layout);
      choice.softCost = Prices().GetRenoSoftPrice(size, info->abilityID, isStaging, *layout);
      choice.seconds =
          Prices().GetRenoTime(PlayerProgress::NeighborhoodLvl(), size, info->abilityID, *layout);
      if (choice.cost > 0) return choice;
    }
  }
  return std::nullopt;
}

bool OwnHouseTest::Begin(const Choice& choice, int slot) {
  RenovationAnalytics analytics;
  analytics.skillId = choice.ability;
  return Jobs().SetRenovation(choice.look, choice.cost, choice.softCost, choice.seconds, slot, analytics);
}

OwnHouseTest::Choice OwnHouseTest::FirstTask(RenovationChecklist::Section section) {
  for (const ChecklistCard& card : Jobs().checklist.sections[section].cards) {
    // A slot of zero or more means that a job already runs for the card, and a card for which
    // ChooseLook finds nothing is passed over.
    auto choice = card.complete || card.slot >= 0 ? std::nullopt : ChooseLook(card);
    if (choice) return *choice;
  }
  throw std::logic_error("nothing is left to do");
}

}  // namespace casmora
