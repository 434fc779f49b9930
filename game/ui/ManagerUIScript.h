#pragma once
#include <functional>
#include <memory>
#include <string>

#include "core/GameEvents.h"
#include "core/Singleton.h"
#include "data/Announcement.h"
#include "data/HousePtr.h"
#include "engine/render/Texture.h"
#include "hub/UISoundType.h"

namespace casmora {

class ChecklistButton;
class CurrencyUIScript;
class FanfareUIScript;
struct GiftPropOffer;
class HudBadges;
enum class HudMenu;
class HudMenus;
class HudStore;
class HudTrips;
class PropProperties;
class UIDialog;

// The HUD: the one overlay that stays over all scenes of the game. Whatever wants to take over the screen
// waits here for its turn, all menus open from here, and every trip of the player begins here. Its parts do
// the work. All others ask for that with the functions of Hud.h and its neighbours in ui/hud/.
class ManagerUIScript : public Singleton<ManagerUIScript> {
 public:
  using Action = std::function<void()>;

  ManagerUIScript();
  ~ManagerUIScript() override;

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
  void HideHouseSelectionButton(bool hide);

  // ---- Menus
  void Cancel();                               // closes all that a change of the scene would leave behind
  void OnBackdropTapped() { CloseMenus({}); }  // the map below them stays
  void HideMenu(bool hide, bool checkIfAnyOpen);
  void ToggleOptionsMenu(bool show);
  void ToggleEventMenu(bool show);
  void ToggleInventoryMenu(bool show);
  void ToggleNewsMenu(bool show);
  void ToggleGuildMenu(bool show);
  void TogglePrimeRewardsMenu(bool show);
  void ToggleListHouseUI();  // from the checklist to the sale
  void ToggleProgressionRoad(bool show);
  void ShowVotingSubmittedMenu(bool show);
  void ToggleMissionList();
  void ToggleTechTree();
  void ToggleChecklist(bool show, Action onComplete = {}, bool autoSetupCurrentCity = true);
  void ToggleCheckList();
  void ToggleStore(int position, const std::string& defaultItemId = "");
  bool StoreUIOpen() const;
  void ResetGiftUI() { giftsChanged.Raise(); }
  void OnGuildButtonTapped();
  void OnReputationCurrencyButtonTapped();

  // ---- Pop-ups
  void ShowPlayerNameSubmitPanel();
  void ShowAvatarMenu();
  void ShowCustomerSupportGift();
  void ResetAppRatingPrompt();
  UIDialog* ShowGiftPropPopup(const GiftPropOffer& offer);  // decor for nothing
  bool ShowLimitedTimeOfferPopup(const std::string& offerId);

  // Something comes from a house in sight and flies to its balance.
  void ShowGetSweatAnimation(const Vector3& house) { ShowFlyingIcon("UI/FlyingFriendOpenHouseIcon", house); }
  void ShowGetTearAnimation(const Vector3& house) { ShowFlyingIcon("UI/FlyingFriendRenovationIcon", house); }

  // ---- Marks on buttons
  void ToggleNewCityNotificationIcon(bool show);
  void ShowNewCityOnMap(bool openMap);

  // ---- Trips
  void CitySelect();
  void ProcessDynamicLinks();
  bool JustExitFromRavurerInterior = false;  // the next neighbourhood has no news then

  // ---- Sounds and moves of its buttons
  void PlaySound_Select() const;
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
  void ShowNextFanfare();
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
