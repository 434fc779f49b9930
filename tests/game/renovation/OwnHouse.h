// The game in the player's first house, with jobs for its contractors.
#pragma once
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "renovation/SkillProgress.h"
#include "selling/AppraiseManager.h"
#include "tests/game/world/City.h"

namespace casmora {

class OwnHouseTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    BuyHouse();
  }

  void BuyHouse() {
    constexpr int kLot = 15;
    int neighborhood =
        The<AssetManager>().cities.at("Waco").houses.at(static_cast<size_t>(kLot)).neighborhoodID;
    The<Place>().EnterHouse(Market().SetupStartingHouseRenovations(neighborhood, kLot));
    bool isOver = false;
    const int listener = Market().purchaseEnded.Add([&](const HousePurchase&) { isOver = true; });
    ASSERT_TRUE(Market().Buy(kLot));
    ASSERT_TRUE(Until([&] { return isOver; }));
    Market().purchaseEnded.Remove(listener);
    Enter();
  }
  void Enter() {
    HousePtr house = The<ManagerScript>().CurrentCityHouse();
    The<Place>().EnterHouse(house);
    Jobs().checklist.Setup(house);
  }

  RenovationManager& Jobs() { return The<RenovationManager>(); }
  AppraiseManager& Prices() { return The<AppraiseManager>(); }
  HousePtr House() { return The<ManagerScript>().PresentHouse(); }
  int64_t Replace(Currency currency, int64_t balance) {  // gives what was there
    int64_t before = The<Balances>().Of(currency);
    The<Balances>().Set(currency, balance);
    return before;
  }
  JobPtr Job(int slot) { return House()->workers.at(static_cast<size_t>(slot)); }
  void Pass(uint64_t milliseconds) { The<ManagerScript>().currentTime += milliseconds; }

  struct Choice {
    IRenovation look;
    std::string ability;
    int cost, softCost, seconds;
  };
  // A look that a skill of the player can give to the place, with what the menu would say of it.
  std::optional<Choice> ChooseLook(const IRenovation& place) {
    auto layout = The<ManagerScript>().Load(House()->houseTemplate);
    for (int collection : {0, 1, 2}) {
      for (int material : {0, 1}) {
        Choice choice;
        static_cast<IRenovation&>(choice.look) = place;
        choice.look.overwrites.clear();
        choice.look.collection = collection * 10000 + material * 100;
        auto info = GameUtility::RetrieveCollectionInfo(choice.look, *layout);
        if (!info || static_cast<size_t>(material) >= info->metaDataType->materialTypes.size() ||
            SkillProgress::Of(info->abilityID).level < 1)
          continue;
        choice.ability = info->abilityID;
        bool isStaging = info->metadata->isStaging;
        const std::string& kind = info->metaDataType->materialTypes.at(static_cast<size_t>(material));
        choice.cost = Prices().GetRenoPrice(
            {info->abilityID, info->metadata->size, info->metadata->renovationCapability, kind}, choice.look,
            *layout);
        choice.softCost =
            Prices().GetRenoSoftPrice(info->metadata->size, info->abilityID, isStaging, *layout);
        choice.seconds = Prices().GetRenoTime(The<ManagerScript>().NeighborhoodLvl(), info->metadata->size,
                                              info->abilityID, *layout);
        if (choice.cost > 0) return choice;
      }
    }
    return std::nullopt;
  }
  bool Begin(const Choice& choice, int slot = -1) {
    RenovationAnalytics analytics;
    analytics.skillId = choice.ability;
    return Jobs().SetRenovation(choice.look, choice.cost, choice.softCost, choice.seconds, slot, analytics);
  }
  // Work for the first card of the checklist that is still to do.
  Choice FirstTask(RenovationChecklist::Section section) {
    for (const ChecklistCard& card : Jobs().checklist.sections[section].cards) {
      auto choice = card.complete || card.slot >= 0 ? std::nullopt : ChooseLook(card);
      if (choice) return *choice;
    }
    throw std::logic_error("nothing is left to do");
  }
};

}  // namespace casmora
