#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"
#include "engine/ui/ScrollView.h"
#include "houseui/NeighborhoodStatsUIScript.h"
#include "houseui/menu/ConfirmRow.h"
#include "houseui/menu/ConfirmStyleUIScript.h"
#include "houseui/menu/MutualCostPanel.h"
#include "houseui/menu/PropSelection.h"
#include "houseui/menu/SelectionButtonScript.h"
#include "houseui/menu/SelectionTabScript.h"
#include "houseui/staging/StagingMenu.h"

namespace casmora {

// The menu beside a house, in which the player chooses what to do with the room: a skill, then a style and a
// material, then a colour. A step with only one way to go is left out.
class GameSelectionUIScript : public Component {
 public:
  enum class RenovationUILevel { Tech, Renovation, Material, Color };
  enum class ConstructionState { Current, Construction, Staging, Prop };
  // What to open at once; −1: the player chooses.
  struct Direct {
    int collection = -1;
    int card = -1;
  };

  // The house screen has switched the menu on before.
  void DoSetupTechSelection(ConstructionState state, const std::string& filterSkill = "");
  void SetupRenovation(int room, const Direct& direct, int type);  // 1 furniture, 2 walls, 3 floors
  void Close(std::function<void()> closed);
  void Cancel();  // one step back, from the first one out of the menu

  RenovationUILevel Level() const;
  Direct Page() const;                                     // opens again what the player sees now
  const std::string& Category() const { return filter_; }  // of the abilities that are shown; empty: all
  bool UpdateSkillNotifications();  // the room or the player's skills have changed; true when any is new
  bool IsAnimating() const { return closing_; }

  Ref<CMTextUIHelper> menuTitle;
  Ref<Object> backButton;
  Ref<ScrollView> techSelectionScrollPanel, renoSelectionScrollPanel;
  Ref<PropSelection> propSelection;
  Rows<SelectionTabScript> techButtons;
  Rows<SelectionButtonScript> renoButtons;
  Ref<MutualCostPanel> mutualCostPanel;
  Ref<ConfirmRow> confirmRow;
  Ref<ConfirmStyleUIScript> confirmStyleUIScript;
  Ref<StagingMenu> stagingMenu;
  Ref<NeighborhoodStatsUIScript> neighborhoodInfo;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowAbilities(const std::string& filterSkill);
  void ChooseAbility(const RoomAbility& ability);
  void ShowStyles();
  void ShowMaterials(int style);
  void ShowCards(std::vector<RenovationChoice> choices, RenovationUILevel level);
  void ChooseCard(size_t card);
  void CloseCard();
  RenovationChoices ChoicesHere() const;
  void ShowDecor();
  void StepBackFromStaging();
  void ShowPanel(const Component* panel);  // none for staging, which has its own
  void KeepBackKey() const;

  RenovationUILevel level_ = RenovationUILevel::Tech;
  std::string filter_;
  IRenovation place_;  // that the cards are about
  std::vector<RenovationChoice> choices_;
  int chosen_ = -1;  // the card with the colours
  bool hasStyles_ = false, closing_ = false;
};

}  // namespace casmora
