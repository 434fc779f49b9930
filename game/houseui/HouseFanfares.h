#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"
#include "houseui/SaleResult.h"

namespace casmora {

enum class HouseFanfare {
  HouseBought,
  HouseListed,
  BiddingWarStarted,
  HouseSoldWithBiddingWar,
  HouseSoldWithoutBiddingWar,
};

// Celebrates what happens to the house. It goes by itself; buttons and HUD make room meanwhile.
class HouseFanfares : public Component {
 public:
  void Show(HouseFanfare fanfare);
  void ShowSale(const SoldHouse& sale);
  Event<HouseFanfare> ended;

  void Finish();  // called by the clip

  Ref<CMTextUIHelper> titleText, bodyText;
  Ref<UIImage> roof, icon;
  Ref<Object> photoFrame;
  std::vector<Ref<Object>> cheers;  // not after a loss
  Ref<SaleResult> sale;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnBackKey();

  HouseFanfare shown_ = HouseFanfare::HouseBought;
};

}  // namespace casmora
