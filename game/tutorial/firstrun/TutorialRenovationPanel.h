#pragma once
#include "houseui/ViewportShift.h"
#include "renovation/ui/SwatchColorButtonScript.h"
#include "tutorial/firstrun/TutorialGameManager.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/Rows.h"

namespace casmora {

// The menu beside the first house: what it is made of, then in which colour, then go.
class TutorialRenovationPanel : public Component {
 public:
  using Work = TutorialGameManager::Work;

  void Show(Work work);
  void ShowMaterial();
  void ShowColors();
  void Choose(size_t color);
  bool HasChosen() const { return hasChosen_; }
  void Hide();

  Ref<CMTextUIHelper> menuTitle, elbowGrease, time, materialName, price;
  Ref<UIImage> materialIcon;
  Ref<Object> tin;     // below its paint
  Ref<Object> note;    // while there is nothing to choose
  Ref<Object> levels;  // of the style, while none is chosen
  Ref<CMTextUIHelper> startLevel, endLevel, lockText;
  Ref<RectTransform> material;
  Ref<Object> cost, palette, confirmButton, stagingTab;
  Rows<SwatchColorButtonScript> color;
  Ref<ViewportShift> viewport;

 private:
  void ShowLevels();

  Work work_ = Work::Paint;
  bool hasChosen_ = false;
};

}  // namespace casmora
