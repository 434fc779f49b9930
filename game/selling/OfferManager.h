#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/GameEvents.h"
#include "data/HouseData.h"
#include "selling/BiddingWar.h"
#include "selling/SoldHouse.h"

namespace casmora {

// Buyers' offers for the houses on the market: when they come, what they are worth, and the sale.
class OfferManager : public Component {
 public:
  static constexpr size_t BIDDING_WAR_MAX_TOTAL_OFFERS = 7;  // for one house; a new one pushes out the lowest

  void SetupTitleData(const JSONObject& offerData);
  // Once a second, and right after the listing: makes the offers that are due, also those of the time while
  // the game was closed, and ends a listing whose time is over.
  void UpdateOffers(int cityId, HouseDataInstance& house);
  void SaveHouseOfferData(int houseIndex, HouseDataInstance& house);  // -1: by the house's own city
  void TellOfEndedListing(const HouseDataInstance& house);
  // What a good sale brings at least.
  int GetTargetPrice(const HouseDataInstance& house) const;
  static uint64_t GetOfferBaseTime(int cityId);  // from one offer to the next, in milliseconds

  // ---- Wars between buyers. The player is told of one, and led to it.
  BiddingWar war;
  void EnterBiddingWar(HouseDataInstance& house);  // he is there to watch it

  // ---- The next offer at once. The house is the one that the player is in.
  static int HeartsRushCost(const HouseDataInstance& house);
  void BuyOfferInstantly();
  void WatchVideoForOffer();
  bool IsRushing() const { return isRushing_; }

  // ---- The sale of that house, to whoever offers most
  void AcceptOffer();
  bool IsSelling() const { return isSelling_; }  // the server hasn't answered yet
  Event<const SoldHouse&> houseSold;
  Event<> saleFailed;  // also because the offers have just expired

 protected:
  void OnStart() override;
  void OnApplicationFocus(bool focused) override;
  void OnApplicationPause(bool paused) override { isInBackground_ = paused; }

 private:
  static bool IsListingOver(const HouseDataInstance& house);
  void ReleaseOffers(int cityId, HouseDataInstance& house);
  void AddOffers(int cityId, HouseDataInstance& house, const std::vector<uint64_t>& startTimes);
  void InviteToWar(int cityId, HouseDataInstance& house);  // as many buyers as one takes
  int CountInitialOffers(int cityId) const;
  void AddOfferNow(HouseDataInstance& house);
  void OnAdRewarded(const CMEventSystem::EventParam& param);
  void OnAdReset(const CMEventSystem::EventParam& param);

  void ShowEndedListings();
  static HousePtr FindListed(const std::string& houseUniqueId);
  void QueueUpHouseInstanceWithBiddingWar(const HouseDataInstance& house);  // once for each war
  void ShowBiddingWarAnnouncement(const std::string& houseUniqueId);
  static void GotoOfferPanelWithBiddingWar(const std::string& houseUniqueId);
  void ScheduleNotificationOnApplicationWillEnterBackground();

  Task SellWhenReady();
  void CompleteSale(SoldHouse sale, const JSONObject& answer);

  // How many buyers are there at once, by city. The odds are those of the fewest and the most, in percent.
  struct InitialOffers {
    std::vector<int> fewest{2}, most{2, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 4};
    std::vector<int> fewestOdds{50, 75, 75, 75, 75, 75, 75, 60, 60, 60, 60, 50};
    std::vector<int> mostOdds{50, 25, 25, 25, 25, 25, 25, 40, 40, 40, 40, 20};
  } initialOffers_;
  std::vector<float> targetPrices_;                // by neighbourhood, as a share of what the house has cost
  std::map<std::string, uint64_t> announcedWars_;  // by house: when the last one broke out
  std::set<std::string> citiesOfEnded_;            // listings that the player hasn't heard of yet
  bool isRushing_ = false, isSelling_ = false, isInBackground_ = false;
};

}  // namespace casmora
