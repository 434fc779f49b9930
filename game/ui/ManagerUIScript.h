#pragma once
#include <functional>
#include <memory>
#include <string>

#include "core/Singleton.h"
#include "engine/ui/CanvasGroup.h"
#include "ui/UIDialog.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/CurrencyUIScript.h"
#include "ui/hud/FanfareUIScript.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/HudQueues.h"
#include "ui/hud/HudStore.h"
#include "ui/hud/HudTrips.h"

namespace casmora {

// The HUD: the one overlay that stays over all scenes of the game. Whatever wants to take over the screen
// waits here for its turn, all menus open from here, and every trip of the player begins here. Its parts do
// the work.
class ManagerUIScript : public Singleton<ManagerUIScript> {
 public:
  using Action = HudQueues::Action;
  using FanfareData = HudQueues::FanfareData;
  using UISoundType = AudioManager::UISoundType;

  ManagerUIScript();
  ~ManagerUIScript() override;
  using IconType = UINotification::IconType;

  // ---- One thing at a time. A step waits until nothing else is on the screen, and no other one begins until
  // it is over: when a menu that it has opened is closed, or when somebody clears doingAction.
  void EnqueueAction(Action action, bool dequeueWithActiveMenus = false);
  void EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus = false);
  void EnqueueInstantAction(Action action);  // over as soon as it returns
  size_t QueuedActionCount() const;
  bool doingAction = false;
  bool processingNotificationClickedQueue = false;  // the pop-up of a tapped reminder is open

  void ShowFanfare(SpritePtr icon, const std::string& bodyText, const std::string& titleText,
                   bool showTavikAndOslen = false, UISoundType sound = UISoundType::FANFARE_GENERIC_01,
                   Action callback = {}, bool showGuildsButton = false);
  void ShowVideoFanFare(SpritePtr icon, Action continueCallback, const std::string& bodyText,
                        const std::string& titleText);
  // Ranks count from 0, with what earned them.
  void ShowCapitalProgressionFanfare(int currentRank, int updatedRank, int64_t lastValue,
                                     int64_t updatedValue, const std::string& text);
  void HideFanfare();
  bool ShowingFanfare() const;
  void SetShowingFanfare(bool showing);  // for the fanfares of scenes: the HUD makes room for them

  // ---- Loading
  void StartInitalLoading();
  void StartPauseLoading();
  bool LoadingScene() const;
  bool isProfileLoaded = false, isTimeLoaded = false, isCityLoaded = false;

  // ---- What of it can be seen
  void HideUI(bool hide);
  void HideHUD(bool hide);
  void HideHouseSelectionButton(bool hide) { leftButtons->SetActive(!hide); }
  void HideCheckListButton(bool hide, bool force) { checklist->HideCheckListButton(hide, force); }
  void HideCurrency(bool hide) { currencyUIScript->ToggleMainPanel(!hide); }
  void PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton) {
    store->PutCurrencyToFront(disableStoreButton, disableWorkersButton);
  }
  void ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette, Action buttonAction = {}) {
    menus->ToggleBlocker(show, showLoadingIcon, showVignette, std::move(buttonAction));
  }
  void ToggleDisconnectIcon(bool show) { disconnectIcon->SetActive(show); }
  void ToggleDownloadAssetBundleIndicator(bool show) { menus->ToggleDownloadAssetBundleIndicator(show); }

  // ---- Balances
  void UpdateDisplayWorkers() { currencyUIScript->workersDisplay->UpdateWorkers(); }
  void PlayNoWorkers() { currencyUIScript->workersDisplay->PlayNoWorkers(); }

  // ---- Menus
  void Cancel();                               // closes all that a change of the scene would leave behind
  void OnBackdropTapped() { CloseMenus({}); }  // the map below them stays
  void HideMenu(bool hide, bool checkIfAnyOpen) { menus->HideMenu(hide, checkIfAnyOpen); }
  void ToggleOptionsMenu(bool show) { menus->Toggle(HudMenu::Options, show); }
  void ToggleEventMenu(bool show) { menus->Toggle(HudMenu::Event, show); }
  void ToggleInventoryMenu(bool show) { menus->Toggle(HudMenu::Inventory, show); }
  void ToggleNewsMenu(bool show) { menus->Toggle(HudMenu::News, show); }
  void ToggleGuildMenu(bool show) { menus->Toggle(HudMenu::Guild, show); }
  void ToggleHeartsLandmarkMenu(bool show) { menus->Toggle(HudMenu::FreeGifts, show); }
  void TogglePrimeRewardsMenu(bool show) { menus->Toggle(HudMenu::PrimeRewards, show); }
  void ToggleListHouseUI();  // from the checklist to the sale
  void ToggleProgressionRoad(bool show) { menus->Toggle(HudMenu::ProgressionRoad, show); }
  void ShowVotingSubmittedMenu(bool show) { menus->Toggle(HudMenu::VotingSubmitted, show); }
  void ToggleMissionList() { menus->Flip(HudMenu::Mission); }
  void ToggleTechTree() { menus->Flip(HudMenu::TechTree); }
  void ToggleChecklist(bool show, Action onComplete = {}, bool autoSetupCurrentCity = true);
  void ToggleCheckList() { ToggleChecklist(!menus->IsOpen(HudMenu::Checklist)); }
  void ToggleStore(int position, const std::string& defaultItemId = "") {
    store->ToggleStore(position, defaultItemId);
  }
  bool StoreUIOpen() const { return store->IsOpen(); }
  void ResetGiftUI() { giftsChanged.Raise(); }
  void OnGuildButtonTapped();
  void OnReputationCurrencyButtonTapped();

  // ---- Pop-ups
  void ShowPlayerNameSubmitPanel();
  void ShowAvatarMenu();
  void ShowCustomerSupportGift();
  void ShowAnnouncement(Announcement::Type type);
  void ShowProgressionSeasonEndFanfare() { ShowAnnouncement(Announcement::Type::progressionRoadSeasonEnd); }
  void ResetAppRatingPrompt();
  void ShowMissionWorkerReminder(bool optIn, bool voting, bool persistentDailyMission);
  void ShowSeasonalColorPopup(const JSONObject& seasonalColor, bool guildEvent);
  UIDialog* ShowGiftPropPopup(const GiftPropOffer& offer);  // decor for nothing
  void ShowPrimeDropPopup(const GiftPropOffer& offer);      // decor for members of a partner's programme
  bool ShowLimitedTimeOfferPopup(const std::string& offerId);
  // Its product, when the partner sells one; the location is the screen from which the player came.
  void ShowPropDetails(const PropProperties& prop, const std::string& location);

  // Something comes from a house in sight and flies to its balance.
  void ShowGetSweatAnimation(const Vector3& house) { ShowFlyingIcon("UI/FlyingFriendOpenHouseIcon", house); }
  void ShowGetTearAnimation(const Vector3& house) { ShowFlyingIcon("UI/FlyingFriendRenovationIcon", house); }

  // ---- Marks on buttons
  void HideAchievementNotification(bool hide) { badges->HideAchievementNotification(hide); }
  void ToggleNewCityNotificationIcon(bool show) { badges->newCityNotification->ToggleNotificationIcon(show); }
  void ShowNewCityOnMap(bool openMap);

  // ---- Trips
  void GotoNeighborhood(int cityIndex, bool clearUI) { trips->GotoNeighborhood(cityIndex, clearUI); }
  void GotoOwnedHouseInCity(int cityIndex) { trips->GotoOwnedHouseInCity(cityIndex); }
  void QuickGoto(int neighborhoodId, int houseId, int cityIndex = -1) {
    trips->QuickGoto(neighborhoodId, houseId, cityIndex);
  }
  void QuickGotoRoom(int neighborhoodId, int houseId, int room, int set) {
    trips->QuickGotoRoom(neighborhoodId, houseId, room, set);
  }
  void GoToHouseData(HousePtr house, bool owned, int room = 0) {
    trips->GoToHouseData(std::move(house), owned, room);
  }
  void GoToVoteHouse(bool isFirstTime, bool checkMaxSweat = true) {
    trips->GoToVoteHouse(isFirstTime, checkMaxSweat);
  }
  void CitySelect() { trips->CitySelect(); }
  void ToggleOverworld(bool show) { trips->ToggleOverworld(show); }
  void ProcessDynamicLinks() { trips->ProcessDynamicLinks(); }
  bool JustExitFromRavurerInterior = false;  // the next neighbourhood has no news then

  // ---- Sounds and moves of its buttons
  void PlaySound_Select() const { AudioManager::Play(UISoundType::SELECT_ALT); }
  void PlaySound_Click() const { AudioManager::Play(UISoundType::CLICK_EXTRA_02); }
  void PlaySound_Click_Locked() const { AudioManager::Play(UISoundType::CLICK_LOCKED); }
  void PlaySound_Toggle() const { AudioManager::Play(UISoundType::OPTIONS_TOGGLE); }
  void PlaySound_Close() const { AudioManager::Play(UISoundType::CLOSE_BACK); }
  void ButtonPop(Object* button);

  Event<> secondPassed;  // menus refresh their times
  Event<> giftsChanged;

  Ref<HudMenus> menus;
  Ref<HudStore> store;
  Ref<HudBadges> badges;
  Ref<HudTrips> trips;
  Ref<ChecklistButton> checklist;
  Ref<CurrencyUIScript> currencyUIScript;
  Ref<FanfareUIScript> fanfare, capitalFanfare;
  Ref<Object> leftButtons, disconnectIcon;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void CloseMenus(std::initializer_list<HudMenu> except);
  void OnSceneLoaded(const std::string& scene);
  void OnSecond();
  void TakeNext();
  bool IsScreenFree() const;
  void ShowQueuedFanfare(const FanfareData& data);
  void ProcessClickedNotification(const JSONObject& userData);
  void OnNotificationPopupHidden() { processingNotificationClickedQueue = false; }
  void OnNewLimitedTimeOfferAdded(const EventParam& param);
  void ShowFlyingIcon(const char* path, const Vector3& house);
  void Run(const Action& action);
  Task WatchLoading(std::function<bool()> isLoaded);
  Task Pop(Ref<Transform> button);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
