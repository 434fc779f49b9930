#pragma once
#include "engine/ui/LayoutElement.h"
#include "engine/ui/ScrollView.h"
#include "renovation/ui/ChecklistCardScript.h"
#include "ui/Rows.h"
#include "ui/widgets/ImageToggle.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// A part of the checklist that folds: its cards in a row, how many are done, and the star for all of them.
class ChecklistCategoryUIScript : public Component {
 public:
  // What the player has not seen done yet still counts as open.
  void Show(const ChecklistCategory& category);
  void CollapseUncollapse(bool collapse);
  bool IsCollapsed() const { return isCollapsed_; }

  Task ShowProgress(const ChecklistCategory& category, float seconds);  // up to what is done
  ChecklistCardScript* FindCard(size_t renovation) const;

  Ref<LayoutElement> layoutElement;
  Ref<ScrollView> scrollRect;
  Rows<ChecklistCardScript> cards;
  Ref<UIProgressBar> progressBar;
  Ref<ImageToggle> collapseImageToggle;
  Ref<Object> starFilledImage;

 protected:
  void OnDisable() override;

 private:
  Task CollapseAnim(bool collapse);
  void SetComplete(bool complete);

  bool isCollapsed_ = false;
  TaskHandle folding_;
};

}  // namespace casmora
