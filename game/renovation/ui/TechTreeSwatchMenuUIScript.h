#pragma once
#include "engine/ui/ScrollView.h"
#include "renovation/ui/SkillMaterialCard.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The materials of a skill: one of them large, with its colours, and all levels in a row below it.
class TechTreeSwatchMenuUIScript : public MenuUIScript {
 public:
  void SetupMaterialCards(const std::string& skillName);

  Ref<CMTextUIHelper> titleText, freeResetTimerText;
  Ref<Object> freeResetInfoParent;
  Ref<SkillMaterialCard> card;
  Ref<ScrollView> levelList;
  Rows<SkillLevelButton> levels;

 protected:
  void OnUpdate() override;

 private:
  static std::vector<SkillMaterial> MaterialsOf(const std::string& skillName);
  void Select(size_t index);

  std::vector<SkillMaterial> materials_;
};

}  // namespace casmora
