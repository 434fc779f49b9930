#pragma once
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "houseui/HouseFanfares.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseViewControls.h"
#include "houseui/LongTapIndicatorUIScript.h"
#include "houseui/ViewportShift.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "houseui/menu/WaitingChoice.h"
#include "houseui/rush/RenovationRushUIScript.h"
#include "houseui/staging/StagingDetailsUIScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/SceneScreen.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// The screen over a house. It knows where in the house the player is, opens the renovation menu beside it,
// and brings everything back to idle. Its parts look after the camera's buttons, the sale and the fanfares.
class GameUIScript : public Singleton<GameUIScript>, public SceneScreen {
 public:
  using Singleton::S;
  using ConstructionState = GameSelectionUIScript::ConstructionState;

  // ---- Where the player is. Room −1: none, 0: outside, from 1 on the template's rooms.
  int CurrentRoom() const;
  std::string GetCurrentRoomName() const;  // "EX" outside
  bool CurrentRoomHasStaging() const;
  // The first five letters of the abilities that work on this room, if they contain the filter.
  std::vector<std::string> GetCurrentRoomConstructionSkills(const std::string& filterSkill = "") const;
  int currentSetType = 0;       // furniture set in the room
  std::string currentRoomType;  // that the player has picked for the room instead of its own
  std::string currentProp;      // decor that is being placed
  HousePtr currentSaveState;    // the house on the screen

  // ---- The renovation menu, for the current room and set
  void ShowRoomTech(ConstructionState state, const std::string& filterSkill = "");
  void ShowFurnitureSelection() { ShowChoices(RenovatedElement::Furniture); }
  void ShowWallCollectionSelection() { ShowChoices(RenovatedElement::Walls); }
  void ShowFloorCollectionSelection() { ShowChoices(RenovatedElement::Floors); }
  void CloseSelection();
  void PreviewJobs(bool show);  // what contractors work on in this room as it will be, or as it is again
  bool GameSelectionUIActive() const { return gameSelectionUIScript->Owner()->IsActiveSelf(); }
  // For a moment after a tap on an ability the cards that appear below the finger ignore it.
  void LatchChoosingTech() { choosingTech_ = kChoosingTechTime; }
  bool ChoosingTech() const { return choosingTech_ > 0; }

  // ---- Idle
  void Cancel() override;
  Event<> cancelled;          // panels over the house close: there is one at a time
  bool IsScreenFree() const;  // fingers may move the camera; the renovation menu doesn't hinder them
  void ShowButtons();         // view, room, house or menu have changed

  // ---- A line over the house: jobs are previewed, or decor waits for its place.
  void ShowReminder(const std::string& text);
  void HideReminder();

  // ---- For the HUD
  void HideUI(bool hide) override;
  bool HasOpenMenu() const override { return GameSelectionUIActive() || sale->IsBuying(); }
  void CoverWithMap(bool covered) override;
  void MakeRoom() override;
  std::function<void()> WayBack() override;
  bool IsReady() const override;
  void GoToRoom(int room, int set) override;
  void ShowRenovationChoice(int type, bool isStaging) override;  // as soon as the camera has arrived
  void ShowOffers() override { sale->ShowOfferUI(); }
  void ShowListing() override { sale->ShowListHouseUI(); }
  void ShowRenovationRush(int slot) override;
  void RushByVideo(int slot) override { renoRushUI->WatchVideo(slot); }

  Ref<HouseViewControls> controls;
  Ref<ViewportShift> viewport;
  Ref<HouseSale> sale;
  Ref<HouseFanfares> fanfares;
  Ref<GameSelectionUIScript> gameSelectionUIScript;
  Ref<WaitingChoice> waitingChoice;
  Ref<RenovationRushUIScript> renoRushUI;
  Ref<StagingDetailsUIScript> stagingDetails;
  Ref<CanvasGroup> fader;
  Ref<Button> setRenovationButton, setStagingButton, setPropButton;
  Ref<Object> detailsButton;  // what the player's house has cost
  Ref<UINotification> renovationNotification, stagingNotification, propNotification;
  Ref<LongTapIndicatorUIScript> holdRing;
  Ref<CMTextUIHelper> reminder;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  static constexpr float kChoosingTechTime = 0.5f;

  void ShowNewColors() { gameSelectionUIScript->UpdateSkillNotifications(); }
  void OnViewChanged();
  void OpenSelection();
  void ShowChoices(RenovatedElement element);
  Task OpenAfterGoto(int type, bool isStaging);
  void OfferFreeSwatchReset() const;

  int lastRoom_ = 0;
  float choosingTech_ = 0;  // seconds left
  TaskHandle opening_;
};

}  // namespace casmora
