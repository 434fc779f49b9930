#pragma once
#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HouseData.h"
#include "data/PricingTables.h"
#include "world/HouseCharacteristics.h"

namespace casmora {

struct HousePurchase {
  int price = 0;
  bool gotAchievements = false;  // the first house of its style
  bool success = false;
  HousePtr house;
};

// The market: what the houses of a neighbourhood cost, how run-down they are, and who owns them. A seed alone
// makes a house for sale, so it is the same at every visit and on every machine.
class HouseManager : public Component {
 public:
  HouseManager();
  ~HouseManager() override;

  static constexpr uint64_t HOUSE_LIST_EXPIRATION_TIME = 14400000;  // 4 hours

  // ---- Houses for sale
  // As the player was shown it; a new one for a house that he has not seen yet.
  int RetrieveHouseSeed(int neighborhoodID, int houseID) const;
  int GetPrice(int neighborhoodID, int houseID) const;  // within 7 % of the neighbourhood's highest
  // As nobody has touched it yet. The exterior alone is enough for the city's lots.
  HousePtr SetupStartingHouseRenovations(int neighborhoodID, int houseID, bool exteriorOnly = false,
                                         const std::string& overrideTemplate = "") const;
  // Is there nothing to pick from its money tree? The map of cities has trees of its own.
  bool VisitedHouseCollected(int neighborhoodID, int houseID, bool inOverworld = false) const;
  void CallRefreshOpenHouses();  // the server chooses others
  // Neighbourhood, house, seed and 1, as the profile keeps it. A picked tree turns the first one's sign.
  static Vector4* FindVisitedSeed(int neighborhoodID, int houseID);
  bool isPickingTree = false;  // the server has not answered yet

  // ---- Owning and selling
  bool Buy(int houseID);                                  // the visited house; false without enough capital
  bool ListHouse(int houseIndex, int neighborhoodIndex);  // false when it is not the player's
  bool StopListingHouse(int cityId, HouseDataInstance& house);
  Event<const HousePurchase&> purchaseEnded;
  Event<> houseListed, listingStopped;  // the server has heard of it
  Event<> listingFailed;                // and everything is as before

  // ---- Who looks for a house in this neighbourhood
  HouseCharacteristics DetermineCharacteristics() const;
  int GetCurrentNeighborhoodJobCharacteristic() const;  // the most frequent budget, 0 to 4

  // Who would like this house: writes its budget, staging style and family.
  struct Taste {
    std::map<std::string, int> stagingStyleCounters;  // by the letters of a staging family
    std::array<float, 5> sizeScore{};                 // by family
  };
  Taste DetermineSaveStateCharacteristics(HouseDataInstance& house) const;

  // ---- Rooms, by names such as "3x4_KT1"
  RenovationType::Size GetRoomSize(const std::string& roomType) const;
  static std::string GetRoomTypeID(const std::string& roomType);  // "KT1"

  HouseData houseData;
  bool owned = false;                                              // the house being visited is the player's
  bool debugHouse = false;                                         // a designer's test house is being visited
  std::map<int, ProblemAreasScalingRow> tableProblemAreasScaling;  // by neighbourhood

 private:
  void CompletePurchase(HousePurchase purchase, const std::string& uniqueId);
  void AnnounceListing(const HouseDataInstance& house);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
