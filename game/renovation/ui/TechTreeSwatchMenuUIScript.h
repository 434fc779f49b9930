#pragma once
#include "engine/ui/ScrollView.h"
#include "renovation/ui/SkillMaterialCard.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The materials of a skill, level by level, with their colours.
class TechTreeSwatchMenuUIScript : public MenuUIScript {
 public:
  void SetupMaterialCards(const std::string& skillName);

  Ref<CMTextUIHelper> titleText, freeResetTimerText;
  Ref<Object> freeResetInfoParent;
  Ref<ScrollView> renoSelectionScrollPanel;
  Rows<SkillMaterialCard> cards;

 protected:
  void OnUpdate() override;

 private:
  static std::vector<SkillMaterialCard::Material> MaterialsOf(const std::string& skillName);
};

}  // namespace casmora
