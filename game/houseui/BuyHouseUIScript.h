#pragma once
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

// One thing that is broken in a house for sale; a tap leads there.
class ProblemAreasIconScript_BuyHouse : public Component {
 public:
  void Setup(int room, const std::string& skill, bool canRepair);

  Ref<CMTextUIHelper> roomText;
  Ref<UIImage> icon;
  Ref<Object> warningIcon;
};

// What the house on the screen costs, who would like to live there, and what is broken in it.
class BuyHouseUIScript : public MenuUIScript {
 public:
  void Refresh();
  void ToggleButtons(bool enabled);  // off while the purchase is under way

  void OnBuyTapped();  // bound in the template

  Ref<OpenHouseUIScript> card;
  Ref<Button> buyButton, elsewhereButton;
  Ref<CMTextUIHelper> BuyDisabledTooltipText, numProblemAreasText;
  Rows<ProblemAreasIconScript_BuyHouse> problemAreas;
  Ref<Object> problemAreasNotification;

 protected:
  void OnShow() override { Refresh(); }

 private:
  void ShowWhyNot();
  void ShowProblemAreas();
};

}  // namespace casmora
