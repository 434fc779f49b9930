#include "houseui/HouseDetailsUIScript.h"

#include "houseui/GameUIScript.h"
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
  GameUIScript::S()->cancelled.Add(
      [this] {
        if (!IsLeaving()) ShowHide(false);
      },
      this);
}

void HouseDetailsUIScript::ShowHide(bool show, Callback animAction) {
  const HousePtr& house = GameUIScript::S()->currentSaveState;
  if (show && house) {
    ShowIcon(*houseTypeImage, HouseIcon(house->style));
    houseTypeText->SetText(GameTextManager::GetTextStatic(ToLower(Replace(house->style, " ", "")), house->style));
    houseCostText->SetText(FormatNumber(house->originalPrice, "N0"));
    renovationsCostText->SetText(FormatNumber(house->investment - house->originalPrice, "N0"));
  }
  MenuUIScript::ShowHide(show, std::move(animAction));
}

}  // namespace casmora
