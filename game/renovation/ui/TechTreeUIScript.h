#pragma once
#include "engine/ui/ScrollView.h"
#include "renovation/ui/ElbowGreaseView.h"
#include "renovation/ui/TechTreeIconScript.h"
#include "renovation/ui/TechTreeSwatchMenuUIScript.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/widgets/UIHeaderTab.h"

namespace casmora {

// The renovation station: the player's elbow grease, and behind it his skills in two tabs.
class TechTreeUIScript : public HudMenuScript {
 public:
  enum class TechTreeTabType { CONSTRUCTION, STAGING };

  TechTreeUIScript() : HudMenuScript(FLAG_UI_TECHTREE) {}

  void ShowHide(bool show, Callback animAction) override;
  void ShowTechTree(bool show);
  void SelectTab(TechTreeTabType tab);
  void ScrollToSkill(const std::string& skillId, bool openSwatchMenu);

  Ref<ElbowGreaseView> stats;
  Ref<Object> techTree;
  Ref<ScrollView> techTreeScrollRect;
  Ref<UIHeaderTab> ConstructionTab, StagingTab;
  Ref<TechTreeSwatchMenuUIScript> swatchMenuUIScript;
  Ref<TechTreeIconScript> hero;  // what the player learns next
  Rows<TechTreeIconScript> icons;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  static std::vector<std::string> SkillsOf(TechTreeTabType tab);
  void ShowIcon(TechTreeIconScript& icon, const std::string& skill);
  void OnIconTapped(const TechTreeIconScript& tapped);
  void ShowSwatches(const std::string& skill);

  TechTreeTabType selected_ = TechTreeTabType::CONSTRUCTION;
  std::string wanted_;  // the skill for which the player is in the store
};

}  // namespace casmora
