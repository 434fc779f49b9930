#pragma once
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "houseui/LongTapIndicatorUIScript.h"
#include "houseui/menu/GameSelectionUIScript.h"
#include "houseui/rush/RenovationRushUIScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// Opens the renovation menu beside the house, and brings everything back to idle.
class GameUIScript : public Singleton<GameUIScript>, public HouseScreen {
 public:
  using Singleton::S;
  using ConstructionState = GameSelectionUIScript::ConstructionState;

  // ---- The renovation menu, for the current room and set
  void ShowRoomTech(ConstructionState state, const std::string& filterSkill = "");
  void ShowFurnitureSelection() { ShowChoices(RenovatedElement::Furniture); }
  void ShowWallCollectionSelection() { ShowChoices(RenovatedElement::Walls); }
  void ShowFloorCollectionSelection() { ShowChoices(RenovatedElement::Floors); }
  void CloseSelection();
  void PreviewJobs(bool show);  // what contractors work on in this room as it will be, or as it is again
  // Somebody else is about to change the house. Afterwards the page shows that, with the player's choice.
  std::function<void()> KeepPage();
  // For a moment after a tap on an ability the cards that appear below the finger ignore it.
  void LatchChoosingTech() { choosingTech_ = kChoosingTechTime; }
  bool ChoosingTech() const { return choosingTech_ > 0; }

  // ---- Idle
  void Cancel() override;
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
