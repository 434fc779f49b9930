#include "houseui/GameUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GamePhase.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "house/GameManagerScript.h"
#include "houseui/PlayerInterfaceScript.h"
#include "houseui/RoomSkills.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "showcase/VotingManager.h"
#include "store/AnchoredPropSystem.h"
#include "ui/BackButtonManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudStore.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(GameUIScript) {
  Field("controls", &GameUIScript::controls);
  Field("viewport", &GameUIScript::viewport);
  Field("sale", &GameUIScript::sale);
  Field("fanfares", &GameUIScript::fanfares);
  Field("gameSelectionUIScript", &GameUIScript::gameSelectionUIScript);
  Field("waitingChoice", &GameUIScript::waitingChoice);
  Field("renoRushUI", &GameUIScript::renoRushUI);
  Field("stagingDetails", &GameUIScript::stagingDetails);
  Field("fader", &GameUIScript::fader);
  Field("setRenovationButton", &GameUIScript::setRenovationButton);
  Field("setStagingButton", &GameUIScript::setStagingButton);
  Field("setPropButton", &GameUIScript::setPropButton);
  Field("detailsButton", &GameUIScript::detailsButton);
  Field("renovationNotification", &GameUIScript::renovationNotification);
  Field("propNotification", &GameUIScript::propNotification);
  Field("stagingNotification", &GameUIScript::stagingNotification);
  Field("reminder", &GameUIScript::reminder);
  Field("holdRing", &GameUIScript::holdRing);
  Action("Cancel", &GameUIScript::Cancel);
  Action("ShowRoomTech", &GameUIScript::ShowRoomTech);
}

namespace {

constexpr const char* kBackKey = "GameUIScript_Cancel";

GameManagerScript& Scene() {
  return *GameManagerScript::S();
}

const RoomData* RoomNumber(int room) {
  const auto* scene = GameManagerScript::S();
  bool exists = scene && scene->currentTemplate && room >= 0 &&
                static_cast<size_t>(room) < scene->currentTemplate->rooms.size();
  return exists ? &scene->currentTemplate->rooms[static_cast<size_t>(room)] : nullptr;
}

}  // namespace

// ---- Life

void GameUIScript::OnEnable() {
  if (auto* back = BackButtonManager::S())
    back->AddBackButton(
        kBackKey, [this] { Cancel(); }, this);
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StartListening(Events::NewSkillColorsUpdated, this, &GameUIScript::ShowNewColors);
}

void GameUIScript::OnDisable() {
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StopListening(Events::NewSkillColorsUpdated, this, &GameUIScript::ShowNewColors);
}

void GameUIScript::OnStart() {
  HideReminder();
  if (!GameRuns()) return;  // designers look at the screen alone
  Scene().flights->changed.Add([this] { OnViewChanged(); }, this);
  Scene().flights->arrived.Add([this] { ShowButtons(); }, this);
  sale->SetupHouseData(The<Place>().VisitedHouse(), true);
  if (Scene().IsDoneLoading()) Scene().timers->ResetRenovationIcons(true);
  OfferFreeSwatchReset();
}

void GameUIScript::OnUpdate() {
  choosingTech_ = std::max(0.0f, choosingTech_ - Clock::Delta());
}

// ---- Where the player is

int GameUIScript::CurrentRoom() const {
  const auto* scene = GameManagerScript::S();
  return scene ? scene->flights->Room() : -1;
}

void GameUIScript::OnViewChanged() {
  const int room = CurrentRoom();
  if (room != std::exchange(lastRoom_, room))
    ManagerUIScript::S()->store->ForgetWayBack();  // to a menu of it
  if (room < 0) waitingChoice->Forget();           // the player looks elsewhere
  ShowButtons();
}

std::string GameUIScript::GetCurrentRoomName() const {
  if (CurrentRoom() == 0) return "EX";
  return RoomNumber(CurrentRoom())
             ? Scene().currentTemplate->roomTypes.at(static_cast<size_t>(CurrentRoom()) - 1).roomName
             : "";
}

bool GameUIScript::CurrentRoomHasStaging() const {
  const RoomData* room = RoomNumber(CurrentRoom());
  return room && RoomSkills::HasStaging(*room);
}

std::vector<std::string> GameUIScript::GetCurrentRoomConstructionSkills(
    const std::string& filterSkill) const {
  const RoomData* room = RoomNumber(CurrentRoom());
  if (!room) return {};
  std::vector<std::string> skills = RoomSkills::Construction(*room);
  std::erase_if(skills,
                [&](const std::string& skill) { return skill.find(filterSkill) == std::string::npos; });
  return skills;
}

// ---- The renovation menu

void GameUIScript::OpenSelection() {
  cancelled.Raise();
  if (gameSelectionUIScript->IsAnimating()) gameSelectionUIScript->SetActive(false);  // it was closing
  waitingChoice->Forget();
  viewport->StartShiftCamera();
  gameSelectionUIScript->SetActive(true);
  The<GamePhase>().inMenu = true;
  ManagerUIScript::S()->HideHouseSelectionButton(true);
  Scene().timers->HideRenovationRushUI();
  PreviewJobs(true);
  BackButtonManager::S()->QueueBackButton(kBackKey);
  ShowButtons();
}

void GameUIScript::ShowRoomTech(ConstructionState state, const std::string& filterSkill) {
  OpenSelection();
  gameSelectionUIScript->DoSetupTechSelection(state, filterSkill);
}

void GameUIScript::ShowChoices(RenovatedElement element) {
  OpenSelection();
  gameSelectionUIScript->ShowPlace({.room = CurrentRoom(),
                                    .type = static_cast<int>(element),
                                    .set = element == RenovatedElement::Furniture ? currentSetType : -1});
}

void GameUIScript::ShowRenovationChoice(int type, bool isStaging) {
  StopTask(opening_);
  opening_ = StartTask(OpenAfterGoto(type, isStaging));
}

Task GameUIScript::OpenAfterGoto(int type, bool isStaging) {
  const int room = CurrentRoom(), set = currentSetType;
  co_await Until([] { return !HouseFlights::IsFlying(); });
  if (CurrentRoom() != room || currentSetType != set) co_return;  // the player has tapped something else
  if (isStaging) {
    ShowRoomTech(ConstructionState::Staging);
  } else if (static_cast<RenovatedElement>(type) == RenovatedElement::Walls) {
    ShowRoomTech(ConstructionState::Construction, "PAM");
  } else {
    ShowChoices(static_cast<RenovatedElement>(type));
  }
}

void GameUIScript::CloseSelection() {
  if (!GameSelectionUIActive()) return;
  PreviewJobs(false);
  gameSelectionUIScript->Close([this] {
    gameSelectionUIScript->SetActive(false);
    ManagerUIScript::S()->HideHouseSelectionButton(false);
    ShowButtons();
  });
}

void GameUIScript::PreviewJobs(bool show) {
  HideReminder();
  if (!currentSaveState) return;
  for (const JobPtr& job : currentSaveState->workers) {
    if (job->deadline == 0 || job->room != CurrentRoom()) continue;
    if (show) {
      Scene().looks->LoadCollections(*job, true, false);
      ShowReminder(GameText("previewRenovation_reminder_text"));
    } else {
      Scene().looks->ResetCollection(job->room, job->type, job->set);
    }
  }
}

// ---- Idle

void GameUIScript::Cancel() {
  StopTask(opening_);
  viewport->ResetCamera();
  Scene().highlight->HideHighlighted();
  Scene().timers->HideRenovationRushUI();
  CloseSelection();
  sale->Close();
  cancelled.Raise();
  currentRoomType = currentProp = "";
  The<GamePhase>().inMenu = false;
  BackButtonManager::S()->DequeueBackButton(kBackKey);
  ShowButtons();
}

bool GameUIScript::IsScreenFree() const {
  return !The<GamePhase>().inMenu || (GameSelectionUIActive() && !MenuUIScript::OpenMenuExists());
}

void GameUIScript::ShowButtons() {
  controls->Refresh();
  const RoomData* room = RoomNumber(CurrentRoom());
  bool isOwn = currentSaveState && The<HouseManager>().owned;
  bool mayRenovate = room && isOwn && !currentSaveState->isSelling &&
                     !The<VotingManager>().inSubmissionState && !GameSelectionUIActive();
  detailsButton->SetActive(isOwn);
  setRenovationButton->SetActive(mayRenovate && RoomSkills::HasConstruction(*room));
  setStagingButton->SetActive(mayRenovate && RoomSkills::HasStaging(*room));
  setPropButton->SetActive(mayRenovate && CurrentRoom() == 0);
  gameSelectionUIScript->UpdateSkillNotifications();
}

// ---- The line over the house

void GameUIScript::ShowReminder(const std::string& text) {
  reminder->SetText(text);
  reminder->Owner()->Parent()->SetActive(true);
}

void GameUIScript::HideReminder() {
  reminder->Owner()->Parent()->SetActive(false);
}

// ---- For the HUD

void GameUIScript::HideUI(bool hide) {
  fader->alpha = hide ? 0 : 1;
  fader->interactable = fader->blocksInput = !hide;
}

void GameUIScript::CoverWithMap(bool covered) {
  PlayerInterfaceScript::S()->Get<GestureListener>()->SetEnabled(!covered);
}

void GameUIScript::MakeRoom() {
  if (GameSelectionUIActive() && !gameSelectionUIScript->IsAnimating()) waitingChoice->KeepForMenu();
  if (HasOpenMenu()) Cancel();
}

std::function<void()> GameUIScript::WayBack() {
  if (gameSelectionUIScript->IsAnimating()) return {};  // the player has left it
  if (int slot = renoRushUI->Slot(); slot >= 0)
    return WhileAlive(this, [this, slot] { ShowRenovationRush(slot); });
  if (ManagerUIScript::S()->menus->IsShowing<HouseOnSale>())
    return WhileAlive(this, [this] { ShowOffers(); });
  if (!GameSelectionUIActive()) return {};
  return WhileAlive(this, [this, goBack = gameSelectionUIScript->WayBack()] {
    OpenSelection();
    goBack();
  });
}

bool GameUIScript::IsReady() const {
  return Scene().IsDoneLoading() && !HouseFlights::IsFlying();
}

void GameUIScript::GoToRoom(int room, int set) {
  Scene().timers->HideRenovationRushUI();  // it is about a job in another room
  currentSetType = std::max(set, 0);
  Scene().flights->EnterRoom(room);
}

void GameUIScript::ShowRenovationRush(int slot) {
  cancelled.Raise();
  Scene().timers->ShowRenovationRushUI(slot);
}

// Once a season, while colours can be replaced for nothing.
void GameUIScript::OfferFreeSwatchReset() const {
  constexpr auto kShown = LocalPrefsType::STATE_FREE_SWATCH_RESET_POPUP_TIME;
  uint64_t now = The<GameClock>().currentTime, end = ThisPlayer().swatchSeasonFreeResetEndTime;
  if (The<PlayerProgress>().HouseLvl() < 2 || now >= end || now < LocalPrefsUtil::GetULong(kShown)) return;
  ManagerUIScript::S()->EnqueueAction([] {
    DialogManager::S()->CreateGenericDialog(GameText("swatch_freeReset_header"),
                                            GameText("swatch_freeReset_body"), GameText("gotItButton"), {},
                                            Assets::FindSprite("UI/Sprites/Misc/icon_swatch_freeReset"));
  });
  LocalPrefsUtil::SetULong(kShown, end);
}

}  // namespace casmora
