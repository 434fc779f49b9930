#pragma once
#include <array>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "renovation/ui/ChecklistCategoryUIScript.h"
#include "ui/hud/HudMenuScript.h"

namespace casmora {

// Shows the checklist of the house: what is left to do, what is under way, its stars, and what the work so
// far should bring. What was finished since the last look is told first.
class ChecklistCardsMenuUIScript : public HudMenuScript {
 public:
  ChecklistCardsMenuUIScript() : HudMenuScript(FLAG_UI_CHECKLIST) {}

  void CollapseUncollapse(int section);  // its head was tapped
  void OnAnimationBlockerTapped() { skippingAnimation_ = true; }

  Ref<CMTextUIHelper> checklistTitle, checklistPredictedGainText;
  Ref<RectTransform> checklistPredictedGainRect;
  Ref<ScrollView> checklistScrollRect;
  Ref<ChecklistCategoryUIScript> problemAreasCategory, needsImprovementCategory, stagingCategory,
      extraJobsCategory;
  std::vector<Ref<Object>> filledStars, nextStars;  // the next one to earn glows
  Ref<UIImage> sellButton;
  Ref<CMTextUIHelper> sellText;
  Ref<Object> animationBlocker;

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  using Section = RenovationChecklist::Section;

  void Refresh();
  void ShowTitle();
  void SetPredictedGain(float gain);
  void Fold();
  Task ScrollToWork();
  Task AnimateChecklist(float gain);
  Task AnimateChecklistCategory(Section section);
  Task AnimateChecklistCard(Section section, size_t renovation);
  Task CountGain(float from, float to);
  float Duration(float seconds) const;

  std::array<Ref<ChecklistCategoryUIScript>, RenovationChecklist::kSections> Categories() const;

  float shownGain_ = 0;
  bool skippingAnimation_ = false;
  bool isOpening_ = true;
};

}  // namespace casmora
