#pragma once
#include "data/HouseData.h"
#include "houseui/BuyHouseUIScript.h"
#include "houseui/HouseFanfares.h"

namespace casmora {

struct HousePurchase;

// Buying the house on the screen, putting it on the market, and its sale. The listing dialog and the offers
// are pop-ups of the HUD for a HouseToList and a HouseOnSale.
class HouseSale : public Component {
 public:
  void SetupHouseData(const HousePtr& house, bool isFirstOpen);  // without one the player's own in this city

  // ---- Buying
  void ToggleBuyHouseUI();
  bool IsBuying() const { return buyHouseUIScript->Owner()->IsActiveSelf(); }
  void Buy();

  // ---- Listing
  void ShowListHouseUI();
  void ListHouse();
  bool MayList() const;  // it is the player's, nobody works on it, and it isn't listed

  // ---- Offers
  void ShowOfferUI();
  void Close();  // everything of this that is open

  Ref<BuyHouseUIScript> buyHouseUIScript;
  Ref<Object> previewButton;  // buys the house that one looks at

 protected:
  void OnCreate() override;

 private:
  bool IsOwn() const;
  bool IsOnSale() const;
  void ShowState();
  void CompletePurchasing(const HousePurchase& purchase);
  void CompleteSale(const SoldHouse& sale);
  void ConfirmHouseSold();
  void OnFanfareEnded(HouseFanfare fanfare);
};

}  // namespace casmora
