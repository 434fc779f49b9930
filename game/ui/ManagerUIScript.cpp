/*
 * Runs the HUD that outlives scene changes: it queues fanfares and actions, shows them one at a
 * time, and passes menu, store and map calls on to its parts. Each frame OnUpdate checks whether
 * the screen is free and, if so, lets TakeNext start one thing. What is started raises a flag,
 * showingFanfare or doingAction, and nothing further is taken until that flag falls. Loading is a
 * separate path: its starters reset the loaded flags, and a task then waits for them before the
 * game state becomes game again.
 */
#include "ui/ManagerUIScriptRunning.h"

#include "backend/operations/Account.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameUtility.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/input/Gestures.h"
#include "engine/render/Rehearsal.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "hub/LoadingSceneScript.h"
#include "hub/Place.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/NotificationManager.h"
#include "progression/GiftManager.h"
#include "renovation/RenovationChecklist.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/Dialogs.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/CityFanfare.h"
#include "ui/hud/FlyingIconUIScript.h"
#include "ui/hud/HudNews.h"
#include "ui/menus/AppRatingUIScript.h"
#include "ui/menus/CustomerSupportUIScript.h"

namespace casmora {

using FanfareData = HudQueues::FanfareData;

ManagerUIScript::ManagerUIScript() : running_(std::make_unique<Running>()) {}
// Defined here, where Running is a complete type, because the unique_ptr needs that to delete it.
ManagerUIScript::~ManagerUIScript() = default;

DESCRIBE(ManagerUIScript) {
  Field("menus", &ManagerUIScript::menus);
  Field("store", &ManagerUIScript::store);
  Field("badges", &ManagerUIScript::badges);
  Field("trips", &ManagerUIScript::trips);
  Field("checklist", &ManagerUIScript::checklist);
  Field("currencyUIScript", &ManagerUIScript::currencyUIScript);
  Field("fanfare", &ManagerUIScript::fanfare);
  Field("capitalFanfare", &ManagerUIScript::capitalFanfare);
  Field("leftButtons", &ManagerUIScript::leftButtons);
  Field("disconnectIcon", &ManagerUIScript::disconnectIcon);
  Action("Cancel", &ManagerUIScript::Cancel);
  Action("OnBackdropTapped", &ManagerUIScript::OnBackdropTapped);
  Action("ToggleOptionsMenu", &ManagerUIScript::ToggleOptionsMenu);
  Action("ToggleEventMenu", &ManagerUIScript::ToggleEventMenu);
  Action("ToggleInventoryMenu", &ManagerUIScript::ToggleInventoryMenu);
  Action("ToggleNewsMenu", &ManagerUIScript::ToggleNewsMenu);
  Action("ToggleGuildMenu", &ManagerUIScript::ToggleGuildMenu);
  Action("ToggleProgressionRoad", &ManagerUIScript::ToggleProgressionRoad);
  Action("ShowVotingSubmittedMenu", &ManagerUIScript::ShowVotingSubmittedMenu);
  Action("ToggleMissionList", &ManagerUIScript::ToggleMissionList);
  Action("ToggleTechTree", &ManagerUIScript::ToggleTechTree);
  Action("ToggleListHouseUI", &ManagerUIScript::ToggleListHouseUI);
  Action("TogglePrimeRewardsMenu", &ManagerUIScript::TogglePrimeRewardsMenu);
  Action("ToggleStore", &ManagerUIScript::ToggleStore);
  Action("OnGuildButtonTapped", &ManagerUIScript::OnGuildButtonTapped);
  Action("OnReputationCurrencyButtonTapped", &ManagerUIScript::OnReputationCurrencyButtonTapped);
  Action("ShowAvatarMenu", &ManagerUIScript::ShowAvatarMenu);
  Action("PlaySound_Select", &ManagerUIScript::PlaySound_Select);
}

// ---- Its life

void ManagerUIScript::OnCreate() {
  World::KeepAcrossScenes(Owner());
  SceneLoader::loaded.Add([this](const std::string& scene) { OnSceneLoaded(scene); }, this);
  // The bus may be absent. What is registered here must be taken off in OnDestroy with the same
  // event and method, or the bus would keep calling a HUD that is gone.
  if (auto* bus = GlobalEventSystem::Instance()) {
    bus->EventSystem.StartListening(Events::DynamicLinkReceived, this, &ManagerUIScript::ProcessDynamicLinks);
    bus->EventSystemWithParam.StartListening(Events::NewLimitedTimeOfferAdded, this,
                                             &ManagerUIScript::OnNewLimitedTimeOfferAdded);
  }
}

void ManagerUIScript::OnDestroy() {
  // OnUpdate switches touch input off during loading and is the one that switches it on again.
  // Without this line input would stay off once the HUD is gone.
  Fingers::SetEnabled(true);  // it may go while a scene loads
  HudNews::Forget();
  auto* bus = GlobalEventSystem::Instance();
  if (!bus) return;
  bus->EventSystem.StopListening(Events::DynamicLinkReceived, this, &ManagerUIScript::ProcessDynamicLinks);
  bus->EventSystemWithParam.StopListening(Events::NewLimitedTimeOfferAdded, this,
                                          &ManagerUIScript::OnNewLimitedTimeOfferAdded);
}

void ManagerUIScript::OnStart() {
  RehearseMenus();  // while the game still loads
  Loading::HideInGameLoadingScreen(true);
  // The HUD starts out invisible and without input, and stays so until something calls
  // HideUI(false).
  HideUI(true);
}

void ManagerUIScript::OnSceneLoaded(const std::string& scene) {
  // The game starts anew, with a new HUD.
  if (scene == Loading::startingScene) return Destroy(Owner());
  // Whatever the last scene left hidden or open is put right before the profile check, so it
  // happens even when no profile is loaded. Balances and badges need the profile and come after
  // it.
  HideHouseSelectionButton(false);
  HudNews::HoldBack();
  Cancel();
  if (!isProfileLoaded) return;
  currencyUIScript->Setup();
  badges->UpdatePartnerButton();
}

void ManagerUIScript::OnUpdate() {
  // Set before the GameRuns check, so that input follows the loading screen even while the game
  // isn't running.
  Fingers::SetEnabled(!LoadingScene());
  if (!GameRuns()) return;
  running_->timer += Clock::Delta();
  if (running_->timer >= 1) {
    // Set to zero instead of reduced by one, so a long frame isn't made up for: after 2.5 seconds
    // in one frame OnSecond runs once, not twice.
    running_->timer = 0;
    OnSecond();
  }
  constexpr float kFirstLook = 3, kNewCity = 5;
  // While a scene loads, the wait before the first fanfare is held at 3 seconds at least, or 5 on
  // the way to a new city. It counts down only after loading, and stands still while a fanfare
  // shows, so the player sees the place first.
  if (LoadingScene())
    running_->firstLook = std::max(running_->firstLook, CityFanfare::leadsToNewCity ? kNewCity : kFirstLook);
  else if (!running_->showingFanfare)
    running_->firstLook -= Clock::Delta();
  // Comes last, so that it works with the wait as just updated.
  if (IsScreenFree()) TakeNext();
}

void ManagerUIScript::OnSecond() {
  if (!isProfileLoaded) return;
  checklist->UpdateState();
  badges->UpdateVotingLandmark();
  // Once the end time has passed, this calls again each second until that time is moved on.
  if (GameClock::Now() > The<GiftManager>().dailyGiftEndTime) The<GiftManager>().GetDailyGifts();
  // Raised after the updates above, so listeners find the checklist and badges already renewed.
  secondPassed.Raise();
}

// ---- One thing at a time

bool ManagerUIScript::IsScreenFree() const {
  // One condition that fails is enough to hold everything back. The queues keep their content
  // meanwhile, so what arrives during a lesson, a dialog or a mini-game comes later.
  const std::string& scene = SceneLoader::ActiveScene();
  return isCityLoaded && !running_->showingFanfare && !doingAction && !processingNotificationClickedQueue &&
         !LoadingScene() && !InGameTutorialMainManager::IsInLesson() && !Dialogs::IsDialogActive() &&
         !GameUtility::IsMiniGameScene(scene) && !GameUtility::IsRavurerInteriorScene(scene);
}

// The order is the priority: a tapped notification, then fanfares, then queued actions. At most
// one of them starts per call.
void ManagerUIScript::TakeNext() {
  auto* notifications = NotificationManager::Instance();
  if (auto clicked = notifications ? notifications->GetLastNotificationClicked() : std::nullopt)
    return ProcessClickedNotification(*clicked);
  // A waiting fanfare ends the call even if its time hasn't come. With 2 seconds of firstLook
  // left, the actions behind it wait too and can't slip in ahead.
  if (running_->queues.HasFanfare()) return running_->firstLook > 0 ? void() : ShowNextFanfare();
  HudNews::Queue();
  // Passed to the queue because some actions may start over an open menu and others must wait
  // until it is closed.
  const bool menuIsOpen = MenuUIScript::OpenMenuExists() || menus->IsBackdropShown();
  if (Action action = running_->queues.TakeAction(menuIsOpen)) Run(action);
}

void ManagerUIScript::Run(const Action& action) {
  // Raised before the call, since an action may finish at once and lower it itself. Raised
  // afterwards, it would stay up and block the queue.
  doingAction = true;
  try {
    action();
  } catch (const std::exception& error) {
    // A failed action can't report its end any more, so the flag is lowered for it and the queue
    // goes on.
    doingAction = false;
    log::Error("Caught exception invoking queued action: {}", error.what());
  }
  // Still raised means that the action goes on beyond this call, for example with a menu it
  // opened. It must lower doingAction itself when it is done.
  if (doingAction) HudNews::HoldBack();
}

size_t ManagerUIScript::QueuedActionCount() const {
  return running_->queues.ActionCount();
}

bool ManagerUIScript::ShowingFanfare() const {
  return running_->showingFanfare;
}

// The second argument tells whether the action may start while a menu is open. An action queued
// here has to set doingAction to false at its end; EnqueueInstantAction does that for its caller.
void ManagerUIScript::EnqueueAction(Action action, bool dequeueWithActiveMenus) {
  running_->queues.EnqueueAction(std::move(action), dequeueWithActiveMenus);
}

void ManagerUIScript::EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus) {
  running_->queues.EnqueuePriorityAction(std::move(action), dequeueWithActiveMenus);
}

// For actions that are over when they return. The wrapper lowers doingAction, also for an empty
// action, and the entry may run over open menus. If the action throws, Run lowers the flag
// instead.
void ManagerUIScript::EnqueueInstantAction(Action action) {
  EnqueueAction(
      [this, action = std::move(action)] {
        if (action) action();
        doingAction = false;
      },
      true);
}

void ManagerUIScript::ShowNextFanfare() {
  const FanfareData data = *running_->queues.TakeFanfare();
  if (data.type == FanfareData::FanfareType::VIDEO) return;  // there are no films
  // Raised before the panel is called, so that the next frame doesn't take another fanfare.
  running_->showingFanfare = true;
  HudNews::HoldBack();
  if (SceneScreen* scene = SceneScreen::S()) scene->MakeRoom();
  (data.type == FanfareData::FanfareType::CAPITAL ? capitalFanfare : fanfare)->ShowFanfare(data);
}

// Only queues. The fanfare appears in a later frame, when the screen is free and the first look is
// over.
void ManagerUIScript::ShowFanfare(SpritePtr icon, const std::string& bodyText, const std::string& titleText,
                                  bool showTavikAndOslen, UISoundType sound, Action callback,
                                  bool showGuildsButton) {
  running_->queues.EnqueueFanfare({.fanfareSprite = std::move(icon),
                                   .fanfareBodyText = bodyText,
                                   .fanfareTitleText = titleText,
                                   .fanfareShowTavikOslen = showTavikAndOslen,
                                   .fanfareShowClose = true,
                                   .fanfareShowGuildsButton = showGuildsButton,
                                   .fanfareCallback = std::move(callback),
                                   .fanfareSound = sound});
}

void ManagerUIScript::ShowVideoFanFare(SpritePtr icon, Action continueCallback, const std::string& bodyText,
                                       const std::string& titleText) {
  running_->queues.EnqueueFanfare({.type = FanfareData::FanfareType::VIDEO,
                                   .fanfareSprite = std::move(icon),
                                   .fanfareBodyText = bodyText,
                                   .fanfareTitleText = titleText,
                                   .fanfareShowTavikOslen = true,
                                   .fanfareShowClose = true,
                                   .fanfareCallback = std::move(continueCallback)});
}

void ManagerUIScript::ShowCapitalProgressionFanfare(int currentRank, int updatedRank, int64_t lastValue,
                                                    int64_t updatedValue, const std::string& text) {
  // Both rank icons are looked up now, when queueing, and not when the panel appears. The CAPITAL
  // type sends the entry to capitalFanfare.
  running_->queues.EnqueueFanfare({.type = FanfareData::FanfareType::CAPITAL,
                                   .fanfareSprite = currencyUIScript->RankIcon(currentRank),
                                   .fanfareSprite2 = currencyUIScript->RankIcon(updatedRank),
                                   .fanfareBodyText = text,
                                   .fanfareTitleText = GameText("congratulationsExclamation"),
                                   .value = lastValue,
                                   .value2 = updatedValue,
                                   .fanfareSound = UISoundType::FANFARE_BUY_HOUSE});
}

void ManagerUIScript::HideFanfare() {
  bool isShown = false;
  for (const auto& panel : {fanfare, capitalFanfare}) {
    if (!panel->fanfare->IsActiveSelf()) continue;
    panel->HideFanfare();
    isShown = true;
  }
  // With no panel active there is nothing to hide, but the flag could still be up and hold the
  // queues, so it is lowered directly. Otherwise the panel's own HideFanfare is left to deal with
  // it.
  if (!isShown) SetShowingFanfare(false);
}

void ManagerUIScript::SetShowingFanfare(bool showing) {
  running_->showingFanfare = showing;
  HideUI(showing);
  SceneScreen* scene = SceneScreen::S();
  if (scene && showing) scene->MakeRoom();
  // The end of a fanfare doesn't bring back the scene's buttons while the store is open over them.
  if (scene) scene->HideUI(showing || StoreUIOpen());
}

// ---- Loading

bool ManagerUIScript::LoadingScene() const {
  // Counts both a scene change and the loading screen shown within the game. Without a
  // LoadingSceneScript nothing counts as loading.
  const auto* loading = LoadingSceneScript::S();
  return loading && (loading->IsLoading() ||
                     (loading->inGameLoadingScreen && loading->inGameLoadingScreen->IsActiveInHierarchy()));
}

void ManagerUIScript::StartInitalLoading() {
  // Lowered before the task starts, or values left from an earlier load would end the wait at
  // once.
  isProfileLoaded = isTimeLoaded = false;
  StartTask(WatchLoading(
      [this] { return isProfileLoaded && isTimeLoaded && CloudStorageDataManager::serverLoggedIn; }));
}

void ManagerUIScript::StartPauseLoading() {
  // A load already under way has its own watcher. A second one that waits for the time alone could
  // set the state to game before the profile is there.
  if (The<GamePhase>().gameState == GamePhase::GameState::loading) return;
  isTimeLoaded = false;
  StartTask(WatchLoading([this] { return isTimeLoaded; }));
}

Task ManagerUIScript::WatchLoading(std::function<bool()> isLoaded) {
  The<GamePhase>().gameState = GamePhase::GameState::loading;
  Wait wait = Until(std::move(isLoaded));
  co_await wait;
  // Checked again after the wait, as things may have changed while the task was suspended.
  if (GameRuns()) The<GamePhase>().gameState = GamePhase::GameState::game;
}

// ---- What can be seen

void ManagerUIScript::HideUI(bool hide) {
  auto* group = Get<CanvasGroup>();
  group->alpha = hide ? 0 : 1;
  group->interactable = group->blocksInput = !hide;
  // Showing also turns the canvas on, so it undoes an earlier HideHUD(true). Hiding leaves the
  // canvas enabled and works through the group alone.
  if (!hide) HideHUD(false);
}

void ManagerUIScript::HideHUD(bool hide) {
  Get<Canvas>()->SetEnabled(!hide);
}

Task ManagerUIScript::Pop(Ref<Transform> button) {
  constexpr float kLarger = 1.1f, kStep = 0.25f, kPause = 0.01f;
  Vector3 scale = button->LocalScale();
  // Eight steps: the share goes 0.25, 0.5, 0.75, 1 and back down to 0, so the scale peaks at 1.1
  // times and ends exactly where it began. The button is tested before each step because it may be
  // destroyed during a pause.
  for (float way = kStep; way <= 2 && button; way += kStep) {
    float share = way <= 1 ? way : 2 - way;
    button->SetLocalScale(scale * (1 + (kLarger - 1) * share));
    co_await Seconds(kPause);
  }
}

void ManagerUIScript::ButtonPop(Object* button) {
  // One pop at a time, whichever button it is for. A second pop on the same button would take the
  // enlarged scale as its starting size and leave the button too big.
  if (!running_->pop.IsRunning()) running_->pop = StartTask(Pop(button->GetTransform()));
}

// ---- Menus

void ManagerUIScript::Cancel() {
  // Also runs after each scene change, so an open inventory or progression road isn't closed by
  // arriving somewhere.
  store->ForgetWayBack();
  trips->ToggleOverworld(false);
  CloseMenus({HudMenu::Inventory, HudMenu::ProgressionRoad});
}

void ManagerUIScript::CloseMenus(std::initializer_list<HudMenu> except) {
  menus->CloseAll(except);
  // The gift popup and the store aren't among the menus that CloseAll handles, so they are closed
  // one by one. HideMenu comes last, when the others have been told to close.
  if (running_->giftPropPopup) running_->giftPropPopup->ShowHide(false);
  store->IsOpen() ? store->ToggleStore(-1) : store->HideStoreMenu(true);
  HideMenu(true, true);
}

void ManagerUIScript::ToggleChecklist(bool show, Action onComplete, bool autoSetupCurrentCity) {
  menus->Toggle(HudMenu::Checklist, show, std::move(onComplete));
  // Filled only when it opens, the caller wants it and there is a present house. Closing leaves
  // its content alone.
  HousePtr house = show && autoSetupCurrentCity ? Place::PresentHouse() : nullptr;
  if (house) Checklist().Setup(house);
}

void ManagerUIScript::ToggleListHouseUI() {
  // The listing is passed as the checklist's completion callback, so it follows the closing.
  // Without a scene screen the checklist stays as it is.
  if (SceneScreen* house = SceneScreen::S()) ToggleChecklist(false, [house] { house->ShowListing(); });
}

void ManagerUIScript::OnGuildButtonTapped() {
  // A further tap while the menu is open neither toggles it again nor restarts the flight to the
  // landmark.
  if (menus->IsOpen(HudMenu::Guild)) return;
  ToggleGuildMenu(true);
  if (SceneScreen* scene = SceneScreen::S()) scene->FlyToLandmark(LandmarkType::guildLandmark);
}

void ManagerUIScript::OnReputationCurrencyButtonTapped() {
  if (menus->IsOpen(HudMenu::VotingSubmitted)) return;
  menus->CloseAll({});
  ShowVotingSubmittedMenu(true);
  if (SceneScreen* scene = SceneScreen::S()) scene->FlyToLandmark(LandmarkType::votingLandmark);
}

void ManagerUIScript::ShowNewCityOnMap(bool openMap) {
  // The icon is switched on even if the map isn't to open, so the player can find the new city
  // later.
  ToggleNewCityNotificationIcon(true);
  if (!openMap) return;
  ToggleProgressionRoad(false);
  // With the map already open, CitySelect is left out.
  if (!trips->IsMapOpen()) CitySelect();
}

// ---- Pop-ups

void ManagerUIScript::ShowPlayerNameSubmitPanel() {
  menus->ShowPopup("UI/PlayerNameSubmitPanel");
}

void ManagerUIScript::ShowAvatarMenu() {
  menus->ShowPopup("UI/AvatarPicker");
}

void ManagerUIScript::ShowCustomerSupportGift() {
  menus->GetPopupBelowBalances("UI/CustomerSupportGift")->Get<CustomerSupportUIScript>()->ShowHide(true);
}

void ManagerUIScript::ShowFlyingIcon(const char* path, const Vector3& house) {
  // Each call makes a new icon under the popup root. The path must name an existing template,
  // since the result is dereferenced unchecked.
  Instantiate(*Assets::FindTemplate(path), menus->popupRoot.Get())
      ->Get<FlyingIconUIScript>()
      ->SetPosition(house);
}

void ManagerUIScript::ResetAppRatingPrompt() {
  AppRatingUIScript::ResetPrompt();
}

// ---- What its parts do

void ManagerUIScript::HideHouseSelectionButton(bool hide) {
  leftButtons->SetActive(!hide);
}

void ManagerUIScript::HideMenu(bool hide, bool checkIfAnyOpen) {
  menus->HideMenu(hide, checkIfAnyOpen);
}

void ManagerUIScript::ToggleOptionsMenu(bool show) {
  menus->Toggle(HudMenu::Options, show);
}

void ManagerUIScript::ToggleEventMenu(bool show) {
  menus->Toggle(HudMenu::Event, show);
}

void ManagerUIScript::ToggleInventoryMenu(bool show) {
  menus->Toggle(HudMenu::Inventory, show);
}

void ManagerUIScript::ToggleNewsMenu(bool show) {
  menus->Toggle(HudMenu::News, show);
}

void ManagerUIScript::ToggleGuildMenu(bool show) {
  menus->Toggle(HudMenu::Guild, show);
}

void ManagerUIScript::TogglePrimeRewardsMenu(bool show) {
  menus->Toggle(HudMenu::PrimeRewards, show);
}

void ManagerUIScript::ToggleProgressionRoad(bool show) {
  menus->Toggle(HudMenu::ProgressionRoad, show);
}

void ManagerUIScript::ShowVotingSubmittedMenu(bool show) {
  menus->Toggle(HudMenu::VotingSubmitted, show);
}

void ManagerUIScript::ToggleMissionList() {
  // Flip takes no wanted state, unlike Toggle, so this method needs no argument from the button
  // that calls it.
  menus->Flip(HudMenu::Mission);
}

void ManagerUIScript::ToggleTechTree() {
  menus->Flip(HudMenu::TechTree);
}

void ManagerUIScript::ToggleCheckList() {
  // Goes through ToggleChecklist instead of Flip, so that filling the list for the present house
  // stays in one place.
  ToggleChecklist(!menus->IsOpen(HudMenu::Checklist));
}

void ManagerUIScript::ToggleStore(int position, const std::string& defaultItemId) {
  store->ToggleStore(position, defaultItemId);
}

bool ManagerUIScript::StoreUIOpen() const {
  return store->IsOpen();
}

void ManagerUIScript::ToggleNewCityNotificationIcon(bool show) {
  badges->newCityNotification->ToggleNotificationIcon(show);
}

void ManagerUIScript::CitySelect() {
  trips->CitySelect();
}

void ManagerUIScript::ProcessDynamicLinks() {
  trips->ProcessDynamicLinks();
}

void ManagerUIScript::PlaySound_Select() const {
  PlayUISound(UISoundType::SELECT_ALT);
}

}  // namespace casmora
