#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HousePtr.h"
#include "data/Offer.h"
#include "data/Renovation.h"

namespace casmora {

// One house that the player owns, or an empty slot of a city.
struct HouseDataInstance {
  enum class HouseBiddingWarStatus { PreWar, WillEnterWar, ForceEnterWar, AtWar, WarEnd };

  std::string houseUniqueId;
  std::string houseName;
  std::string houseTemplate;
  std::string style;
  bool renovated = false;
  Vector2 houseOwned{-1, -1};  // neighbourhood and lot; (-1, -1): no house in this city
  int originalSeed = -1;
  int originalPrice = 0;
  int investedSoft = 0;
  int maxSoft = 0;
  std::vector<Vector4> problemAreas;
  std::vector<Vector4> needsImprovements;
  int investment = 0;
  int predictedGain = 0;
  int renosDone = 0;
  int totalRenoHearts = 0;
  float averageBudget = 0;
  std::string stagingStyle;
  int familyStyle = 0;
  std::vector<RenovationPtr> renovations;  // whoever works on one works on the house
  std::vector<JobPtr> workers;             // a slot for each contractor
  std::vector<OfferPtr> offers;
  bool isSelling = false;
  uint64_t listExpiration = 0;
  uint64_t sharedHouseExpiration = 0;
  std::string lastOfferGenerateTimeString = "0";
  int listedTimes = 0;
  int numOfferAdsWatched = 0;
  uint64_t nextPartnerNotificationTime = 0;
  OfferSchedule offerSchedule;
  std::map<std::string, JSONObject> houseVotingCameraData;  // camera view by its type's name in lower case
  std::map<std::string, std::string> anchoredProps;         // decor by anchor
  bool isSubmitted = false;
  bool isSharedHouse = false;
  int biddingWarCurrentBidCount = 0;
  uint64_t biddingWarTime = 0;
  uint64_t lastUpdateOfferTimestamp = 0;
  HouseBiddingWarStatus biddingWarCurrentStatus = HouseBiddingWarStatus::PreWar;
  int biddingWar__AtWarLastOfferIndexProcessed = -1;
  bool needSaveOffersRealTime = false;

  // With an empty slot for each contractor that the player has.
  static std::shared_ptr<HouseDataInstance> New();

  bool IsEmptySlot() const { return houseOwned == Vector2{-1, -1}; }
  void SyncNumberOfWorkers(int numberOfWorkers);  // adds slots, never takes one away
  void ResetBiddingWarStatus() { biddingWarCurrentStatus = HouseBiddingWarStatus::PreWar; }

  template <typename Members>
  void List(Members& members) {
    if constexpr (!Members::reads) {
      if (IsEmptySlot()) return members("houseOwned", houseOwned);
    }
    members("houseUniqueId", houseUniqueId);
    members("houseName", houseName);
    members("template", houseTemplate);
    members("style", style);
    members("renovated", renovated);
    members("houseOwned", houseOwned);
    members("originalSeed", originalSeed);
    members("originalPrice", originalPrice);
    members("investedSoft", investedSoft);
    members("maxSoft", maxSoft);
    members("problemAreas", problemAreas);
    members("needImprovements", needsImprovements);
    members("investment", investment);
    members("budget", averageBudget);
    members("staging", stagingStyle);
    members("family", familyStyle);
    members("predictedGain", predictedGain);
    members("renovations", renovations);
    members("workers", workers);
    members("offers", offers);
    members("isSelling", isSelling);
    members("listExpiration", listExpiration);
    members("sharedHouseExpiration", sharedHouseExpiration);
    members("lastOfferGenerateTimeString", lastOfferGenerateTimeString);
    members("jobs", renosDone);
    members("blood", totalRenoHearts);
    members("listedTimes", listedTimes);
    members("numOfferAdsWatched", numOfferAdsWatched);
    members("nextPartnerNotificationTime", nextPartnerNotificationTime);
    members("offerSchedule", offerSchedule);
    members("votingCamera", houseVotingCameraData);
    members("anchoredProps", anchoredProps);
    members("isSubmitted", isSubmitted);
    members("isSharedHouse", isSharedHouse);
    ListWar(members);
  }

 private:
  template <typename Members>
  void ListWar(Members& members) {
    bool known = true;
    if constexpr (Members::reads) known = members.object.Has("biddingWarStatus");
    if (known) members("biddingWarStatus", biddingWarCurrentStatus);
    members("biddingWarBidCount", biddingWarCurrentBidCount);
    if (known) members("biddingWarTime", biddingWarTime);
    if (known) members("lastUpdateOfferTimestamp", lastUpdateOfferTimestamp);
  }
};

// The player's houses by city, and how many contractors work on them.
class HouseData {
 public:
  // Nothing when any part of it can't be read: half a save must not replace a whole one.
  static std::optional<HouseData> Parse(const std::string& json);

  const std::vector<HousePtr>& Houses() const { return houses_; }
  void SetHouses(std::vector<HousePtr> houses);
  int NumberOfWorkers() const { return numberOfWorkers_; }
  void SetNumberOfWorkers(int count);
  void SyncNumberOfWorkers(int workers);

  // Told of every new list, so that a house being visited goes on as the same house.
  static inline std::function<void(const std::vector<HousePtr>&)> onHousesReplaced = [](const auto&) {};

  template <typename Members>
  void List(Members& members) {
    auto houses = houses_;
    members("houses", houses);
    members.AsText("numberOfWorkers", numberOfWorkers_);
    if constexpr (Members::reads) {
      SetHouses(std::move(houses));
      SyncNumberOfWorkers(numberOfWorkers_);
    }
  }

 private:
  std::vector<HousePtr> houses_;
  int numberOfWorkers_ = 0;
};

}  // namespace casmora
