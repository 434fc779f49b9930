#pragma once
#include <map>
#include <string>
#include <vector>

#include "data/NewAddedTimeOffers.h"
#include "store/Offers.h"

namespace casmora {

// The shop's prices, its offers, and what the player has bought there.
class StoreOfferManager : public Component {
 public:
  void SetupStoreDataFromTitleData(const JSONObject& storeData);
  void SetupStoreData(const JSONObject& store);  // the player's section
  void UpdateTimeOffersFromServer();

  // Marks the shop's button, and shows the most important of them by themselves.
  void SetNewAddedTimeOffers(const NewAddedTimeOffers& offers);
  void ShowFirstTimeOffers();

  void AddLimitedTimeOffers(const std::vector<JSONObject>& offers);
  void AddPurchasedLimitedTimeOffer(const std::string& offerId);
  void AddSeenLimitedTimeOffer(const std::string& offerId);
  int GetLimitedTimeOfferPurchasesLeft(const LimitedTimeOffer& offer) const;
  void CheckLimitedTimeOfferExpiry();
  bool IsRunning(const LimitedTimeOffer& offer) const;  // and not sold out
  static bool IsRunning(const ShopOffer& offer);
  const LimitedTimeOffer* ExpiringLimitedTimeOffer() const;  // the one that ends next; null without any

  Event<> changed;  // what is on offer

  std::map<std::string, int> storePrices;     // hearts by item or prop
  std::map<std::string, int> purchasedItems;  // how many; "worker" among them
  std::vector<ShopOffer> shopOffers;
  std::vector<LimitedTimeOffer> limitedTimeOffers;
  std::vector<std::string> purchasedTimeOffers;  // an id for each purchase
  NewAddedTimeOffers newAddedTimeOffers;

  // For the styles that are on offer for some time.
  int stagingTimeOfferWorkersThreshold = -1;              // contractors that the player needs
  std::map<std::string, std::string> skillPrerequisites;  // skills that he needs, by that of the offer

 protected:
  void OnCreate() override;

 private:
  bool IsSeen(const std::string& offerId) const;
  bool MayInterrupt();
  void ShowDeal(const std::string& id) const;
  void UpdateLimitedTimeOffers();
  void ScheduleReminders() const;

  std::vector<std::string> seenLimitedTimeOffers_;
  uint64_t quietUntil_ = 0;
};

}  // namespace casmora
