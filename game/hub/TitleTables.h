#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/GameConstants.h"
#include "data/ProgressionTables.h"
#include "data/Record.h"

namespace casmora {

// The designers' tables, which the server hands out with the login. What is for sale stands in ShopTables.h;
// tables that one feature reads for itself come from TitleData.h.
class TitleTables : public Component {
 public:
  // Reads them all, also those of the managers. Throws when the game can't be played without a missing one.
  void Setup();
  std::map<std::string, std::string> titleData;

  // ---- The shop
  std::map<int, int> swatchSlotCosts;
  int resetSwatchSlotCost = 500, maxSwatchSlots = 8, maxRoomSwatchSlots = 7;
  std::vector<int> workerPrice = {0,    0,    500,  750,  1250,
                                  2000, 3250, 3500, 3750, 4000};  // of the next contractor
  bool workerPriceComplete = false;
  bool instantAds = false;

  // ---- Cities
  std::map<std::string, int> quillonTreeRewards;  // capital by city
  std::map<int, int> reqCMforNeighborhood;        // houses to sell by neighbourhood level
  std::vector<float> cityOfferIncreaseRateMap;
  NamedList<Dialog> cityUnlockDialogs;
  std::vector<Dialog> GetDialogs(std::string_view type) const;
  std::map<std::string, HouseProgressionRoadGeneralTierInfo> houseProgressionRoadGeneralInfo;
  std::map<std::string, CityUnlockProgressionGeneralTierInfo> cityUnlockProgressionGeneralInfo;

  // ---- Work and time
  float elbowGreaseCostModifier = 0, timeCostModifier = 0;  // of a three-star house
  int heartsCost = 0;
  float multipleHouseBoost = 25000;
  int workerValueChange = 7;
  uint64_t rolloverCoolDownInterval = 6 * GameConstants::HourMS;
};

}  // namespace casmora
