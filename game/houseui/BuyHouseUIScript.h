#pragma once
#include "ui/MenuUIScript.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

// What the house on the screen costs, who would like to live there, and what is broken in it.
class BuyHouseUIScript : public MenuUIScript {
 public:
  using MenuUIScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;
  void Refresh();
  void ToggleButtons(bool enabled);  // off while the purchase is under way

  void OnBuyTapped();                // bound in the template

  Ref<OpenHouseUIScript> card;
  Ref<Button> buyButton;
  Ref<Object> BuyDisabledTooltip;
  Ref<CMTextUIHelper> BuyDisabledTooltipText, numProblemAreasText;
  Ref<Object> problemAreas, problemAreasNotification;
  Ref<Object> problemAreaTemplate;

 private:
  void ShowProblemAreas();
};

// One thing that is broken; a tap leads there.
class ProblemAreasIconScript_BuyHouse : public Component {
 public:
  void Setup(int room, const std::string& skill, bool canRepair);
  void OnGotoTapped();  // bound in the template

  Ref<CMTextUIHelper> roomText;
  Ref<UIImage> icon;
  Ref<Object> warningIcon;

 private:
  int room_ = 0;
};

}  // namespace casmora
