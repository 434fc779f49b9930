/*
 * Fills a panel with the style, the purchase price and the renovation costs of the house on the
 * screen, afresh at each showing. It hides when the screen raises cancelled, unless it is already
 * leaving. The screen's currentSaveState must be set by the time it shows.
 */
#include "houseui/HouseDetailsUIScript.h"

#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "houseui/GameUIScript.h"
#include "houseui/ViewportShift.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

DESCRIBE(HouseDetailsUIScript) {
  Field("houseTypeImage", &HouseDetailsUIScript::houseTypeImage);
  Field("houseTypeText", &HouseDetailsUIScript::houseTypeText);
  Field("houseCostText", &HouseDetailsUIScript::houseCostText);
  Field("renovationsCostText", &HouseDetailsUIScript::renovationsCostText);
}

void HouseDetailsUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  auto close = [this] {
    if (!IsLeaving()) ShowHide(false);
  };
  if (auto* screen = GameUIScript::S()) screen->cancelled.Add(close, this);
}

void HouseDetailsUIScript::OnShow() {
  GameUIScript& screen = *GameUIScript::S();
  screen.CloseSelection();
  screen.viewport->ResetCamera();
  HouseScene::S()->timers->HideRenovationRushUI();
  const HouseDataInstance& house = *screen.currentSaveState;
  ShowIcon(*houseTypeImage, HouseIcon(house.style));
  houseTypeText->SetText(GameTexts::GetTextStatic(ToLower(house.style), house.style));
  houseCostText->SetText(FormatNumber(house.originalPrice, "N0"));
  // The price is part of the investment, so it is taken off: 120,000 invested in a house bought
  // for 100,000 shows 20,000.
  renovationsCostText->SetText(FormatNumber(house.investment - house.originalPrice, "N0"));
}

}  // namespace casmora
