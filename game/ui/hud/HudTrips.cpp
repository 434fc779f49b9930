/*
 * Takes the player to neighbourhoods, houses and the partner shop, and lays the map of cities over
 * the scene. A trip checks CanLeave, tells Place and HouseManager where the player will be, and
 * then calls ChangeScene. What should happen on arrival goes to WhenInHouse afterwards, because
 * ChangeScene stops the steps that still wait. Links from outside are checked here and queued as
 * an action of the HUD, which leads to a menu or an announcement.
 */
#include "ui/hud/HudTrips.h"

#include "backend/HostedServicesManager.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GetProfileCurrency.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Account.h"
#include "hub/AssetBundleLoader.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "partnershop/RavurerManager.h"
#include "partnerui/RavurerLandmarkInteriorUIScript.h"
#include "showcase/VotingManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/BackButtonManager.h"
#include "ui/BackKey.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/ChecklistButton.h"
#include "ui/hud/HudMenus.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(HudTrips) {
  Field("mapRoot", &HudTrips::mapRoot);
  Field("landmarkPicker", &HudTrips::landmarkPicker).Optional();
  Action("CitySelect", &HudTrips::CitySelect);
  Action("MultiFunctionButtonClicked", &HudTrips::MultiFunctionButtonClicked);
}

namespace {

constexpr const char* kNeighborhood = "Neighborhood";
constexpr const char* kHouse = "House";
constexpr const char* kPartnerShop = "RavurerLandmarkInterior";
constexpr const char* kMap = "UI/Overworld";
constexpr const char* kMapBackKey = "OverworldManagerScript_GoBack";
constexpr double kBetweenTaps = 0.25;

using LinkType = HostedServicesManager::DynamicLinkType;

ManagerUIScript& Ui() {
  return *ManagerUIScript::S();
}

bool IsIn(std::string_view scene) {
  return SceneLoader::ActiveScene() == scene;
}

void ClearBackButtons() {
  BackKey::Clear();
}

const Neighborhood* FindNeighborhood(int id) {
  const auto& all = Atlas::Neighborhoods();
  auto found = all.find(id);
  return found == all.end() ? nullptr : &found->second;
}

const Neighborhood* FirstNeighborhoodOf(int cityIndex) {
  // The index must lie within the list of names, as at throws otherwise; GotoNeighborhood clamps
  // it before the call.
  auto city = Atlas::Cities().find(Atlas::CityNames().at(static_cast<size_t>(cityIndex)));
  if (city == Atlas::Cities().end()) return nullptr;
  const auto& keys = city->second.neighborhoods;
  // The first match in the order of the Atlas wins, not the first key in the city's own list.
  for (const auto& [id, neighborhood] : Atlas::Neighborhoods()) {
    if (std::ranges::find(keys, neighborhood.neighborhoodKey) != keys.end()) return &neighborhood;
  }
  return nullptr;
}

// As nobody has touched it yet.
HousePtr NewHouse(int neighborhoodId, int houseId, const std::string& houseTemplate = "") {
  Place::ForgetHouse();  // the market would answer for the house that is being visited
  return The<HouseManager>().SetupStartingHouseRenovations(neighborhoodId, houseId, false, houseTemplate);
}

bool OwnsHouseHere() {
  HousePtr house = Place::CurrentCityHouse();
  return house && !house->IsEmptySlot();
}

template <typename Panel>
void CloseAll(const Object& root) {
  for (Panel* panel : root.GetAllInChildren<Panel>())
    if (!panel->IsLeaving()) panel->ShowHide(false);
}

// They hang in the HUD, but can't do anything without the house; nor can questions.
void CloseHousePanels() {
  CloseAll<MenuUIScript>(*Ui().menus->popupRoot);
  CloseAll<UIDialog>(*DialogManager::S()->Owner());
}

void FollowLink(LinkType link) {
  ManagerUIScript& hud = Ui();
  if (SceneScreen* scene = SceneScreen::S()) scene->Cancel();
  hud.Cancel();
  Hud::Toggle(HudMenu::Inventory, false);
  Hud::Toggle(HudMenu::ProgressionRoad, false);
  // Only a guild event opens its menu directly. Any link other than this and HouseProgressionRoad
  // ends at deepLinkSeason, and so would a newly added type.
  if (link == LinkType::GuildEvent) return Hud::Toggle(HudMenu::Guild, true);
  Hud::Show(link == LinkType::HouseProgressionRoad ? Announcement::Type::deepLinkHPR
                                                   : Announcement::Type::deepLinkSeason);
}

}  // namespace

bool HudTrips::CanLeave() {
  return !Loading::IsLoading();
}

void HudTrips::ChangeScene(const std::string& scene) {
  // Steps that still wait belong to the former trip and would otherwise run in the next house.
  StopTask(arrival_);
  Ui().checklist->ForgetHouse();
  if (IsIn(kHouse)) CloseHousePanels();
  Loading::ChangeScene(scene);
}

void HudTrips::GotoNeighborhood(int cityIndex, bool clearUI) {
  if (!CanLeave()) return;
  // An index out of range leads to the nearest city instead of failing: −3 becomes 0.
  cityIndex = std::clamp(cityIndex, 0, Cities::HIGHEST_AVAILABLE_CITY_ID);
  const Neighborhood* neighborhood = FirstNeighborhoodOf(cityIndex);
  if (!neighborhood) return log::Error("City {} has no neighbourhood.", cityIndex);
  if (clearUI) Ui().Cancel();
  Place::TravelTo(cityIndex, *neighborhood);
  The<HouseManager>().debugHouse = false;
  ChangeScene(kNeighborhood);
}

void HudTrips::GotoOwnedHouseInCity(int cityIndex) {
  const auto& houses = The<HouseManager>().houseData.Houses();
  // The list of houses is indexed by city. An index outside it and an empty slot both count as
  // owning nothing there.
  bool isKnown = cityIndex >= 0 && static_cast<size_t>(cityIndex) < houses.size();
  if (!isKnown || houses[static_cast<size_t>(cityIndex)]->IsEmptySlot())
    return GotoNeighborhood(cityIndex, false);
  // A lot is stored as a vector, with the neighbourhood's id in x and the house's id in y: (12, 3)
  // becomes QuickGoto(12, 3, cityIndex).
  Vector2 place = houses[static_cast<size_t>(cityIndex)]->houseOwned;
  QuickGoto(static_cast<int>(place.x), static_cast<int>(place.y), cityIndex);
}

void HudTrips::QuickGoto(int neighborhoodId, int houseId, int cityIndex) {
  const Neighborhood* neighborhood = FindNeighborhood(neighborhoodId);
  if (!CanLeave() || !neighborhood) return;
  // Without a given city the level supplies it, so level 3 means city index 2. Place has to know
  // the city before EnterHouse asks it for the player's house there.
  Place::TravelTo(cityIndex >= 0 ? cityIndex : neighborhood->level - 1, *neighborhood);
  bool isOwn = EnterHouse(neighborhoodId, houseId);
  The<HouseManager>().owned = isOwn;
  if (!isOwn) CountVisit({static_cast<float>(neighborhoodId), static_cast<float>(houseId)});
  ClearBackButtons();
  ChangeScene(kHouse);
}

bool HudTrips::EnterHouse(int neighborhoodId, int houseId) {
  HousePtr own = Place::CurrentCityHouse();
  Vector2 lot(static_cast<float>(neighborhoodId), static_cast<float>(houseId));
  // Comparing floats exactly works because both sides stand for whole ids, which a float holds
  // exactly up to 16,777,216.
  bool isOwn = own && own->houseOwned == lot;
  // The player's own house is entered with its present state, any other lot with a newly set up
  // one.
  Place::EnterHouse(isOwn ? own : NewHouse(neighborhoodId, houseId));
  return isOwn;
}

void HudTrips::CountVisit(Vector2 house) {
  auto& visited = PlayerProfile().visitedHouses;
  // A house seen before ends here, so the profile, the account and the backend hear of it just
  // once.
  if (std::ranges::find(visited, house) != visited.end()) return;
  visited.push_back(house);
  The<Account>().VisitOpenHouse();
  CloudStorageDataManager::VisitHouse();
}

bool HudTrips::EnterForRoom(int neighborhoodId, int houseId) {
  // Inside a house there is no trip and the ids aren't looked at. True tells the caller that its
  // steps may be handed to WhenInHouse; false means that no trip has begun.
  if (IsIn(kHouse)) return true;
  if (!CanLeave() || !FindNeighborhood(neighborhoodId)) return false;
  Ui().Cancel();
  EnterHouse(neighborhoodId, houseId);
  ChangeScene(kHouse);
  return true;
}

void HudTrips::QuickGotoRoom(int neighborhoodId, int houseId, int room, int set) {
  if (EnterForRoom(neighborhoodId, houseId))
    WhenInHouse({[room, set] { SceneScreen::S()->GoToRoom(room, set); }});
}

void HudTrips::GoToJob(int slot, std::function<void()> whenThere) {
  // The job is fetched before the trip, since the present house may be another one after it. The
  // slot must exist, as at throws otherwise.
  JobPtr job = Place::PresentHouse()->workers.at(static_cast<size_t>(slot));
  if (!EnterForRoom(job->neighborhood, job->house)) return;
  The<HouseManager>().owned = true;
  // These are two steps because WhenInHouse waits for a ready scene before each of them. The
  // second one thus comes after the move to the room.
  WhenInHouse({[job] { SceneScreen::S()->GoToRoom(job->room, -1); }, std::move(whenThere)});
}

void HudTrips::HouseRushToRoom(int slot) {
  GoToJob(slot, [slot] { SceneScreen::S()->ShowRenovationRush(slot); });
}

void HudTrips::RushByVideo(int slot) {
  GoToJob(slot, [slot] { SceneScreen::S()->RushByVideo(slot); });
}

void HudTrips::SetHouseState(const HousePtr& house, bool owned, bool updateCurrentCity) {
  const Neighborhood* neighborhood = FindNeighborhood(static_cast<int>(house->houseOwned.x));
  // An unknown neighbourhood leaves the current city as it is, but the house is entered all the
  // same.
  if (updateCurrentCity && neighborhood) Place::TravelTo(neighborhood->level - 1, *neighborhood);
  Place::EnterHouse(house);
  The<HouseManager>().owned = owned;
}

void HudTrips::GoToHouseData(const HousePtr& house, bool owned, int room) {
  if (!CanLeave()) return;
  SetHouseState(house, owned, true);
  ChangeScene(kHouse);
  // Room 0 stands for no particular room, so the camera is left alone.
  if (room != 0) WhenInHouse({[room] { SceneScreen::S()->GoToRoom(room, -1); }});
}

void HudTrips::GoToGuildEventHouse(const std::string& houseTemplate, int neighborhoodId, int houseId) {
  if (!AssetBundleLoader::S()->IsContentDownloaded(AssetBundleLoader::ContentType::Tier2)) {
    return Dialogs::ShowDialog(DialogType::DownloadAssets);
  }
  // Checked before NewHouse, which makes Place forget the present house; that must not happen when
  // no trip follows.
  if (!CanLeave()) return;
  HousePtr house = NewHouse(neighborhoodId, houseId, houseTemplate);
  house->isSharedHouse = true;
  ClearBackButtons();
  GoToHouseData(house, false);
}

bool Hud::PartnerShopExists() {
  // The scene alone isn't enough: the shop counts as existing only once there are props for it.
  return SceneLoader::Exists(kPartnerShop) && !The<RavurerManager>().props.empty();
}

void HudTrips::GoToRavurerInterior(RavurerInteriorLocation location) {
  if (!CanLeave() || !Hud::PartnerShopExists()) return;
  // The next scene finds its entry in this static member, so it is set before the change.
  RavurerLandmarkInteriorUIScript::defaultEntryLocation = location;
  ChangeScene(kPartnerShop);
}

bool HudTrips::LeavePartnerShop() {
  if (!IsIn(kPartnerShop)) return false;
  if (Hud::IsShowing<ProductView>()) Hud::GetPopup<MenuUIScript>(kPopupFor<ProductView>)->ShowHide(false);
  Ui().JustExitFromRavurerInterior = true;
  GotoNeighborhood(Place::OpenCity(), false);
  return true;
}

// ---- Showcases

void HudTrips::GoToVoteHouse(bool checkMaxSweat) {
  VotingManager& voting = The<VotingManager>();
  if (voting.doneGettingVotingData) GetProfileCurrency::IsImportedVotingHouseDataUIShowing = false;
  const auto* pair = voting.GetCurrentHousesToVote();
  if (!voting.doneGettingVotingData || !pair || !CanLeave() || !SceneLoader::Exists(kHouse)) return;
  // With 100 of 100 sweat the dialog takes the place of the trip. During a lesson, or with
  // checkMaxSweat false, the trip goes on.
  if (checkMaxSweat && Balances::Sweat() >= Balances::MaxSweat() && !InGameTutorialMainManager::IsInLesson())
    return Dialogs::ShowDialog(DialogType::VotingMaxSweat);
  Hud::Toggle(HudMenu::VotingSubmitted, false);
  // The last false keeps the current city, although the house to vote on may stand in another one.
  SetHouseState(pair->front().houseData, false, false);
  voting.inVotingState = true;
  // Must be read before ChangeScene, while the active scene is still the one that the player comes
  // from.
  voting.returnToHouseAfterVoting = IsIn(kHouse);
  ClearBackButtons();
  ChangeScene(kHouse);
  WhenInHouse({[] { Ui().menus->ShowPopup("UI/Voting"); }});
}

// ---- At the house

void HudTrips::WhenInHouse(std::vector<std::function<void()>> actions) {
  // One list of steps waits at a time; a new list replaces the former one, even when that was only
  // half done.
  StopTask(arrival_);
  arrival_ = StartTask(DoWhenInHouse(std::move(actions)));
}

Task HudTrips::DoWhenInHouse(std::vector<std::function<void()>> actions) {
  // The list is passed by value so that it lives in the coroutine across the waits. A reference to
  // the caller's vector would dangle after the first one.
  for (const auto& action : actions) {
    co_await Until([] {
      // Asked anew at each check, because the screen of the old scene may be gone by the time the
      // house is ready.
      const SceneScreen* scene = IsIn(kHouse) && CanLeave() ? SceneScreen::S() : nullptr;
      return scene && scene->IsReady();
    });
    action();
    // Gives a camera move begun by the action a frame to show in IsReady, before the next step is
    // tested.
    co_await NextFrame();
  }
}

void HudTrips::OpenWhatTheHouseNeeds() {
  HousePtr house = Place::PresentHouse();
  SceneScreen* scene = SceneScreen::S();
  // Offers are shown only for a house on sale with a scene present; in all other cases, also
  // without a house, the checklist opens.
  house && house->isSelling&& scene ? scene->ShowOffers() : Ui().ToggleChecklist(true);
}

// The first one has already set out.
bool HudTrips::IsSecondTap() {
  // A tap at 10.0 seconds sets the limit to 10.25, so one at 10.1 is dropped and one at 10.25
  // counts. A dropped tap doesn't extend the pause. The map button and the multi-function button
  // share this limit.
  if (Clock::UnscaledSeconds() < readyForTap_) return true;
  readyForTap_ = Clock::UnscaledSeconds() + kBetweenTaps;
  return false;
}

void HudTrips::MultiFunctionButtonClicked() {
  if (IsSecondTap()) return;
  if (IsIn(kHouse) && Place::VisitedHouse()) return WhenInHouse({OpenWhatTheHouseNeeds});
  if (OwnsHouseHere()) {
    Vector2 place = Place::CurrentCityHouse()->houseOwned;
    QuickGoto(static_cast<int>(place.x), static_cast<int>(place.y));
    // Relies on the old scene staying active while the house loads. The step has to come after
    // QuickGoto, whose ChangeScene would stop it.
    if (IsIn(kNeighborhood)) WhenInHouse({OpenWhatTheHouseNeeds});
  } else if (SceneScreen* scene = IsIn(kNeighborhood) ? SceneScreen::S() : nullptr) {
    scene->FlyToNextOpenHouse();
  }
}

// ---- The map of cities

bool Hud::MapExists() {
  return Hud::TemplateExists(kMap);
}

void HudTrips::CitySelect() {
  if (IsSecondTap()) return;
  PlayUISound(UISoundType::SELECT_CITY_BUTTON);
  bool show = !IsMapOpen();
  // Comes before the toggle, which queues the map's own key; in the reverse order that key would
  // be cleared too.
  ClearBackButtons();
  ToggleOverworld(show);
}

void HudTrips::ToggleOverworld(bool show) {
  // Only showing needs the template. Hiding always goes on, so that the scene's UI and the camera
  // come back.
  if (show && !Hud::MapExists()) return;
  if (SceneScreen* scene = SceneScreen::S()) {
    if (show) scene->Cancel();
    scene->HideUI(show);
    scene->CoverWithMap(show);
  }
  Ui().checklist->HideCheckListButton(show, show);  // the map has a card for each house
  if (landmarkPicker) landmarkPicker->SetActive(!show);

  // The map is made when first shown and afterwards only switched on and off.
  if (show && !overworld_) overworld_ = Instantiate(*Assets::FindTemplate(kMap), mapRoot.Get());
  if (overworld_) overworld_->SetActive(show);
  // Follows the switch of the map, because a request to turn the camera on is ignored while
  // IsMapOpen is true.
  ToggleMainCamera(!show);
  if (auto* back = BackButtonManager::S()) {
    // Removed first in both cases, so showing an open map again doesn't queue the key twice.
    std::erase(back->CurrentBackButtonQueue, kMapBackKey);
    if (show) back->QueueBackButton(kMapBackKey);
  }
}

void HudTrips::ToggleMainCamera(bool active) {
  // The last camera found is remembered, so it can be switched on again when Camera::Main returns
  // nothing.
  if (Camera* camera = Camera::Main()) mainCamera_ = camera;
  if (mainCamera_ && !(active && IsMapOpen())) mainCamera_->SetEnabled(active);
}

// ---- Links from outside

void HudTrips::ProcessDynamicLinks() {
  auto* services = HostedServicesManager::S();
  if (!services || services->DynamicLink == LinkType::None) return;
  log::Info("Processing Dynamic Link of type: {}", EnumName(services->DynamicLink));
  ManagerUIScript& hud = Ui();
  if (!hud.isCityLoaded) return log::Warning("Skipping Dynamic Link since game is not fully loaded.");
  // From here on the link is used up: in another scene, or during a fanfare or a lesson, it is
  // dropped. Before the city is loaded it stays for the next call.
  LinkType link = std::exchange(services->DynamicLink, LinkType::None);
  if (!IsIn(kHouse) && !IsIn(kNeighborhood)) {
    return log::Warning("Skipping Dynamic Link because active scene is {}", SceneLoader::ActiveScene());
  }
  bool isInLesson = InGameTutorialMainManager::IsInLesson();
  if (hud.ShowingFanfare() || hud.doingAction || isInLesson || hud.processingNotificationClickedQueue) {
    return log::Warning(
        "Skipping Dynamic Link because there are active actions running.\n showingFanfare: {}, doingAction: "
        "{}, "
        "isMilestoneRunning: {}, processingNotificationClickedQueue: {}",
        hud.ShowingFanfare(), hud.doingAction, isInLesson, hud.processingNotificationClickedQueue);
  }
  hud.EnqueueAction([link] { FollowLink(link); });
}

}  // namespace casmora
