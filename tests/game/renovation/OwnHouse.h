// The game in the player's first house, with jobs for its contractors.
#pragma once
#include "core/GameUtility.h"
#include "core/ServerTime.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "renovation/RenovationChecklist.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SkillProgress.h"
#include "tests/game/world/City.h"

namespace casmora {

class AppraiseManager;
class RenovationManager;

class OwnHouseTest : public CityTest {
 protected:
  void SetUp() override;

  void BuyHouse();
  void Enter();

  RenovationManager& Jobs();
  AppraiseManager& Prices();
  HousePtr House() { return Place::PresentHouse(); }
  int64_t Replace(Currency currency, int64_t balance) {  // gives what was there
    int64_t before = Balances::Of(currency);
    Balances::Set(currency, balance);
    return before;
  }
  JobPtr Job(int slot) { return House()->workers.at(static_cast<size_t>(slot)); }
  void Pass(uint64_t milliseconds) { The<ServerTime>().currentTime += milliseconds; }

  struct Choice {
    IRenovation look;
    std::string ability;
    int cost, softCost, seconds;
  };
  // A look that a skill of the player can give to the place, with what the menu would say of it.
  std::optional<Choice> ChooseLook(const IRenovation& place);
  bool Begin(const Choice& choice, int slot = -1);
  // Work for the first card of the checklist that is still to do.
  Choice FirstTask(RenovationChecklist::Section section);
};

}  // namespace casmora
