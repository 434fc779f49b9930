/*
 * The menu in which a player sees the likely profit of a house and lists it. Setup fills it from
 * the popup's content, and the showcase part can change both the profit shown and which button is
 * there.
 */
#pragma once
#include "engine/ui/UIImage.h"
#include "selling/ui/ListHouseShowcase.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// What the player's house may bring, before he puts it on the market.
class ListHouseUIScript : public MenuUIScript, public HudPopup<HouseToList> {
 public:
  void Setup(const HouseToList& content) override;
  void OnListButtonTapped();

  Ref<CMTextUIHelper> housePriceText, profitMessage, CapitalLowText, CapitalHighText, unfinishedWork,
      ListDisabledTooltipText;
  Ref<Object> Stars, LoadingIcon, boostPlace;
  Ref<UIImage> adviser, face;
  Ref<Button> ListButton;
  Ref<ListHouseShowcase> showcase;

 protected:
  void OnCreate() override;

 private:
  void ShowStars(int stars);
  void ShowProfit(CMTextUIHelper& label, int profit);
  void ShowChoice();
  void Refresh();
  void List();

  HousePtr house_;
  // Without any wager. ShowChoice adds that to a copy, so switching back and forth doesn't pile it
  // up.
  PriceRange profit_;
};

}  // namespace casmora
