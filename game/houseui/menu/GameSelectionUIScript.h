#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"
#include "engine/input/Gestures.h"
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
  // The house screen has switched the menu on before.
  void DoSetupTechSelection(ConstructionState state, const std::string& filterSkill = "");
  void ShowPlace(const IRenovation& place);  // a wall, a floor or a furniture set, tapped in the house
  void Close(std::function<void()> closed);

  // ---- Buttons
  void ShowTab(ConstructionState state);
  void Cancel();  // one step back, from the first one out of the menu
  void Exit();

  RenovationUILevel Level() const;
  std::function<void()> WayBack();  // to the present page, with all that the player has chosen there
  bool UpdateSkillNotifications();  // the room or the player's skills have changed; true when any is new
  bool IsAnimating() const { return closing_; }

  Ref<CMTextUIHelper> menuTitle;
  Ref<Object> backButton;
  Ref<Button> renovationButton, stagingButton, propButton;  // the tabs, with their news
  Ref<UINotification> renovationNotification, stagingNotification, propNotification;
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
  void SetupRenovation(const IRenovation& place, int style);  // −1: in all styles
  void ShowStyles();
  void ShowMaterials(int style);
  void ShowCards(std::vector<RenovationChoice> choices, RenovationUILevel level);
  void ChooseCard(size_t card);
  void OpenCard(size_t card, int color = -1);  // −1: the first that the player has
  void ShowColors(SelectionButtonScript& card, int color);
  void CloseCard();
  RenovationChoices ChoicesHere() const;
  void ShowDecor();
  void HighlightPlace() const;
  void StepBackFromStaging();
  void Swipe(const Gesture& gesture);
  void ExplainLock(const RenovationChoice& choice);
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
