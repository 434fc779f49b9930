#pragma once
#include <string>

#include "core/Singleton.h"
#include "data/Offer.h"
#include "engine/ui/ScrollView.h"
#include "store/Popout.h"
#include "store/StoreEndcapUIScript.h"
#include "store/TransactionManager.h"
#include "ui/Rows.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// The store's window: a shelf with what suits the player, and behind it the whole store, shelf by shelf. It
// turns a tap on a card into a bill, and a confirmed bill into a purchase. The HUD opens and closes it.
class StoreUIScript_NoneDev : public Singleton<StoreUIScript_NoneDev>, public HudPopup<StoreShelf> {
 public:
  void Setup(const StoreShelf& shelf) override;
  void RefreshStoreUI();  // all prices and offers, and no bill

  // Shows its bill. Whoever has too few hearts is asked whether he wants those.
  void Offer(const StoreItem& item);
  void OfferHearts(int64_t missing, const std::string& wanted);
  void ConfirmPurchasing();  // bound in the template, like the next three
  void ExplainCrate();
  void ViewMore();
  void OpenUrlPrivacyPolicy();

  Ref<Object> fullStore, workerShelf, heartsShelf, elbowGreaseShelf, stagingShelf, crateShelf, swatchCrate;
  Ref<Object> elbowGreaseGoods, fullStorage;  // on its shelf, one at a time
  Ref<StoreEndcapUIScript> storeEndcap;
  Ref<ScrollView> storeScrollRect;
  Rows<LimitedTimeOfferUI> limitedTimeOffers;
  Ref<Popout> popout;

 protected:
  void OnCreate() override;

 private:
  using PurchaseSource = TransactionManager::PurchaseSource;

  void ToggleEndcap(bool showEndcap);
  void RefreshLimitedTimeOffers();
  void RefreshElbowGrease();
  void BuyForMoney(const StoreItem& item);
  void OnPurchaseEnded();
  void OnBillClosed() const;
  PurchaseSource GetCurrentPurchaseSource() const;

  std::string wanted_;  // for which the player is buying hearts
};

}  // namespace casmora
