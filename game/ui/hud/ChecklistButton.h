#pragma once
#include <string>
#include <vector>

#include "core/GameEvents.h"
#include "engine/ui/Button.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// The HUD's main button leads to what comes next: a house to buy, its checklist, or the offers for it.
class ChecklistButton : public Component {
 public:
  enum class ChecklistState { BuyHouse, Checklist, Offers };

  void UpdateState();  // once a second
  ChecklistState State() const { return state_; }

  // It keeps its mark while an offer or a finished job waits.
  void SetCheckListButtonNotification(bool active);
  void SetOfferButtonNotification(bool active);
  void SetRenovationCompleteButtonNotification(bool active);

  // In the house of somebody else it can't be used; with force it is gone there.
  void HideCheckListButton(bool hide, bool force);
  void ForgetHouse() { setupChecklist_ = false; }  // the checklist is set up anew

  Ref<Button> checklistButton;
  Ref<Object> checklistButtonChecklistIcon, checklistButtonBuyHouseIcon, checklistButtonOffersIcon;
  Ref<UINotification> checklistNotification;
  Ref<Object> checklistSheen, buyHouseSheen;  // hints for a player who doesn't know how to go on
  std::vector<Ref<Object>> stars;             // each with a child "Checklist_Star_VFX"

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void SetChecklistState(ChecklistState state);
  void ShowStars();
  void OnIdleStateUpdated(const EventParam& param);

  ChecklistState state_ = ChecklistState::BuyHouse;
  bool setupChecklist_ = false;
  bool newOfferPending_ = false, renovationCompletePending_ = false;
};

}  // namespace casmora
