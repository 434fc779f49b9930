#pragma once
#include "engine/ui/UIImage.h"
#include "selling/BuyerKinds.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Beside the renovation menu: what buyers in this neighbourhood can pay, or what they like, or how much of
// the room is furnished. A tap tells more.
class NeighborhoodStatsUIScript : public Component {
 public:
  void ShowAvgIncome();
  void ShowArchitecture();
  void ShowItems(int numItems, int itemCap);

  void OnButtonTapped();
  void TogglePopupPanel();

  Ref<CMAnimUIObjectScript> buttonBase, popupBase;
  Ref<UIImage> buttonImage;
  Ref<CMTextUIHelper> captionText, buttonText, popupText;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  enum class STATE { HIDDEN, INCOME, ARCHITECTURE, ITEMS };

  bool Enter(STATE state);  // false when it shows that already
  void ShowBuyers(const BuyerKind& kind, const std::string& tooltip);

  STATE currentState_ = STATE::HIDDEN;
};

}  // namespace casmora
