/*
 * Ties the house scene, the renovation menu, the sale and the rush panel to one screen state.
 * Camera flights report a change of view, and the buttons are then worked out again from room,
 * owner and menu. OpenSelection readies the renovation menu before a page is picked, and Cancel
 * brings everything back to idle. Closing takes time: the menu counts as active until its
 * animation ends, so several methods check IsAnimating as well.
 */
#include "houseui/GameUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/LocalPrefsUtil.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/JobTimers.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseFlights.h"
#include "houseui/HouseViewControls.h"
#include "houseui/PlayerInterfaceScript.h"
#include "houseui/RoomSkills.h"
#include "houseui/ShownHouse.h"
#include "houseui/ViewportShift.h"
#include "houseui/menu/WaitingChoice.h"
#include "houseui/rush/RenovationRushUIScript.h"
#include "houseui/staging/StagingDetailsUIScript.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "showcase/Showcase.h"
#include "store/AnchoredPropSystem.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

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

HouseScene& Scene() {
  return *HouseScene::S();
}

// Null covers a missing scene or template, the -1 of CurrentRoom and an index past the end. The
// pointer leads into the template's own list, so use it at once and don't keep it.
const RoomData* RoomNumber(int room) {
  const auto* scene = HouseScene::S();
  bool exists = scene && scene->currentTemplate && room >= 0 &&
                static_cast<size_t>(room) < scene->currentTemplate->rooms.size();
  return exists ? &scene->currentTemplate->rooms[static_cast<size_t>(room)] : nullptr;
}

}  // namespace

// ---- Life

void GameUIScript::OnEnable() {
  BackKey::Add(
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
  sale->SetupHouseData(Place::VisitedHouse(), true);
  if (Scene().IsDoneLoading()) Scene().timers->ResetRenovationIcons(true);
  OfferFreeSwatchReset();
}

void GameUIScript::OnUpdate() {
  choosingTech_ = std::max(0.0f, choosingTech_ - Clock::Delta());
}

// ---- Where the player is

HouseScreen* HouseScreen::S() {
  return GameUIScript::S();
}

int HouseScreen::CurrentRoom() const {
  const auto* scene = HouseScene::S();
  return scene ? scene->flights->Room() : -1;
}

HousePtr ShownHouse() {
  const auto* screen = HouseScreen::S();
  return screen ? screen->currentSaveState : nullptr;
}

int ShownRoom() {
  const auto* screen = HouseScreen::S();
  return screen ? screen->CurrentRoom() : -1;
}

// A picked room type wins over the template's, unless the catalogue doesn't know it. Room 0, the
// outside, and -1 return early, which also keeps the index room - 1 from going below 0.
std::string ShownRoomKind() {
  if (ShownRoom() <= 0) return "";
  const std::string& picked = HouseScreen::S()->currentRoomType;
  const MetaDataRoomRow* other = picked.empty() ? nullptr : Catalogue::GetMetaDataRoom(picked);
  return other ? other->roomType
               : Scene().currentTemplate->roomTypes.at(static_cast<size_t>(ShownRoom()) - 1).roomType;
}

bool IsChoosingRenovation() {
  const auto* screen = HouseScreen::S();
  return screen && screen->GameSelectionUIActive();
}

bool IsEndingJobEarly() {
  const auto* screen = HouseScreen::S();
  return screen && screen->renoRushUI->Slot() >= 0;
}

void GameUIScript::OnViewChanged() {
  const int room = CurrentRoom();
  // The exchange stores the new room and hands back the old one: a change of view within room 3
  // keeps the way back, a move from room 2 to 3 drops it.
  if (room != std::exchange(lastRoom_, room)) Hud::Store()->ForgetWayBack();  // to a menu of it
  if (room < 0) waitingChoice->Forget();                                      // the player looks elsewhere
  ShowButtons();
}

std::string HouseScreen::GetCurrentRoomName() const {
  if (CurrentRoom() == 0) return "EX";
  return RoomNumber(CurrentRoom())
             ? Scene().currentTemplate->roomTypes.at(static_cast<size_t>(CurrentRoom()) - 1).roomName
             : "";
}

bool HouseScreen::CurrentRoomHasStaging() const {
  const RoomData* room = RoomNumber(CurrentRoom());
  return room && RoomSkills::HasStaging(*room);
}

// Keeps the skills that contain the filter anywhere in their text. An empty filter is found at
// position 0 of each, so nothing is dropped.
std::vector<std::string> HouseScreen::GetCurrentRoomConstructionSkills(const std::string& filterSkill) const {
  const RoomData* room = RoomNumber(CurrentRoom());
  if (!room) return {};
  std::vector<std::string> skills = RoomSkills::Construction(*room);
  std::erase_if(skills,
                [&](const std::string& skill) { return skill.find(filterSkill) == std::string::npos; });
  return skills;
}

// ---- The renovation menu

bool HouseScreen::GameSelectionUIActive() const {
  // Stays true while the menu animates shut, because CloseSelection turns the object off only in
  // its callback.
  return gameSelectionUIScript->Owner()->IsActiveSelf();
}

// Picks no page; callers do that right afterwards. ShowButtons comes last because it hides the
// renovation buttons by the menu's active flag, which has to be set by then.
void GameUIScript::OpenSelection() {
  cancelled.Raise();
  if (gameSelectionUIScript->IsAnimating()) gameSelectionUIScript->SetActive(false);  // it was closing
  waitingChoice->Forget();
  viewport->StartShiftCamera();
  gameSelectionUIScript->SetActive(true);
  The<OnScreen>().inMenu = true;
  Hud::HideHouseSelectionButton(true);
  Scene().timers->HideRenovationRushUI();
  PreviewJobs(true);
  BackKey::Queue(kBackKey);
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

// Stops an earlier request first, so that of two quick taps only the last opens a menu.
void GameUIScript::ShowRenovationChoice(int type, bool isStaging) {
  StopTask(opening_);
  opening_ = StartTask(OpenAfterGoto(type, isStaging));
}

Task GameUIScript::OpenAfterGoto(int type, bool isStaging) {
  // Both are noted before the wait and compared after it: if the player went from room 2 to room 4
  // meanwhile, the menu meant for room 2 must not open there.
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
  // The previews end at once, the rest waits for the animation. Cancel calls ShowButtons while the
  // menu may still count as active, so it takes the call in the callback to bring the renovation
  // buttons back.
  PreviewJobs(false);
  gameSelectionUIScript->Close([this] {
    gameSelectionUIScript->SetActive(false);
    Hud::HideHouseSelectionButton(false);
    ShowButtons();
  });
}

void GameUIScript::PreviewJobs(bool show) {
  // Cleared first, so that the line appears again only if a job in this room is previewed.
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

std::function<void()> GameUIScript::KeepPage() {
  // A function that does nothing, rather than an empty one, lets the caller run the result without
  // a check.
  if (!GameSelectionUIActive() || gameSelectionUIScript->IsAnimating()) return [] {};
  // The way back is taken now, while the page still has the player's choice. The body runs after
  // the house has changed, and previews the jobs anew before the page returns.
  return [this, goBack = gameSelectionUIScript->WayBack()] {
    gameSelectionUIScript->confirmStyleUIScript->Cancel();
    PreviewJobs(true);
    goBack();
  };
}

// ---- Idle

void GameUIScript::Cancel() {
  // Comes first, or a menu that waits for the camera could still open after everything else was
  // put back.
  StopTask(opening_);
  viewport->ResetCamera();
  Scene().highlight->HideHighlighted();
  Scene().timers->HideRenovationRushUI();
  CloseSelection();
  sale->Close();
  cancelled.Raise();
  currentRoomType = currentProp = "";
  The<OnScreen>().inMenu = false;
  BackKey::Dequeue(kBackKey);
  ShowButtons();
}

// The renovation menu sets inMenu too, so it is let through here, but only as long as no other
// menu is open with it.
bool GameUIScript::IsScreenFree() const {
  return !The<OnScreen>().inMenu || (GameSelectionUIActive() && !MenuUIScript::OpenMenuExists());
}

void GameUIScript::ShowButtons() {
  controls->Refresh();
  const RoomData* room = RoomNumber(CurrentRoom());
  bool isOwn = currentSaveState && IsInOwnHouse();
  // A null room ends this chain at once, which guards the uses of *room below: they are reached
  // only if mayRenovate holds.
  bool mayRenovate =
      room && isOwn && !currentSaveState->isSelling && !IsSubmittingHouse() && !GameSelectionUIActive();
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
  // Alpha alone would leave invisible buttons that still take taps.
  fader->interactable = fader->blocksInput = !hide;
}

void GameUIScript::CoverWithMap(bool covered) {
  PlayerInterfaceScript::S()->Get<GestureListener>()->SetEnabled(!covered);
}

void GameUIScript::MakeRoom() {
  // Has to happen before Cancel closes the menu. One that is already closing was left by the
  // player, so its choice isn't kept.
  if (GameSelectionUIActive() && !gameSelectionUIScript->IsAnimating()) waitingChoice->KeepForMenu();
  if (HasOpenMenu()) Cancel();
}

// What to reopen is settled now, as a slot or a page, because the screen may show something else
// when the result is called. An empty function means that there is nothing to return to.
std::function<void()> GameUIScript::WayBack() {
  if (gameSelectionUIScript->IsAnimating()) return {};  // the player has left it
  if (int slot = renoRushUI->Slot(); slot >= 0)
    return WhileAlive(this, [this, slot] { ShowRenovationRush(slot); });
  if (Hud::IsShowing<HouseOnSale>()) return WhileAlive(this, [this] { ShowOffers(); });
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
  // A set of -1 is stored as 0, so currentSetType doesn't turn negative here.
  currentSetType = std::max(set, 0);
  Scene().flights->EnterRoom(room);
}

void GameUIScript::ShowRenovationRush(int slot) {
  // Cancel hides the rush panel as well, so the other order would close what was just opened.
  Cancel();
  Scene().timers->ShowRenovationRushUI(slot);
}

// Once a season, while colours can be replaced for nothing.
void GameUIScript::OfferFreeSwatchReset() const {
  constexpr auto kShown = LocalPrefsType::STATE_FREE_SWATCH_RESET_POPUP_TIME;
  uint64_t now = GameClock::Now(), end = ThisPlayer().swatchSeasonFreeResetEndTime;
  // The stored time is the end of the season in which the dialog was last queued. If that is 1000,
  // a start at 950 stays silent; a start at 1500, in a season that ends at 2000, shows it again.
  if (PlayerProgress::HouseLvl() < 2 || now >= end || now < LocalPrefsUtil::GetULong(kShown)) return;
  Hud::EnqueueAction([] {
    Dialogs::CreateGenericDialog(GameText("swatch_freeReset_header"), GameText("swatch_freeReset_body"),
                                 GameText("gotItButton"), {},
                                 Assets::FindSprite("UI/Sprites/Misc/icon_swatch_freeReset"));
  });
  LocalPrefsUtil::SetULong(kShown, end);
}

}  // namespace casmora
