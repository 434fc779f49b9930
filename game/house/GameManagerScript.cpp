/*
 * Brings a house into the scene and keeps it in step with its record. Build does the main work: it
 * loads the template, has HouseBuilder take down the old house and put up the new one, then Dress
 * lays the record's renovations over it. LoadTemplate and LoadTemplateForVoting both go through
 * Build, while UpdateHouseData and LoadRenovationsForVoting dress the standing house again without
 * rebuilding it. The builder holds isQuickLoad by reference, so that flag decides at each step
 * whether a task waits for the next frame. doneLoading_ tells LoadTemplate whether Build got to
 * its end.
 */
#include "house/GameManagerScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "engine/render/Camera.h"
#include "house/HouseBuilder.h"
#include "house/HouseHighlight.h"
#include "house/HouseTaps.h"
#include "house/HouseVisibility.h"
#include "house/JobTimers.h"
#include "house/ProblemAreas.h"
#include "house/RenovationLooks.h"
#include "house/Weather.h"
#include "house/camera/HouseFlights.h"
#include "houseui/GameUIScript.h"
#include "houseui/HouseFanfares.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "renovation/RenovationChecklist.h"
#include "selling/ui/ListHouseUIScript.h"
#include "showcase/Showcase.h"
#include "squads/SharedHouseManager.h"
#include "squads/Squad.h"
#include "store/AnchorProperties.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/CameraManagerScript.h"

namespace casmora {

DESCRIBE(GameManagerScript) {
  Field("visibility", &GameManagerScript::visibility);
  Field("looks", &GameManagerScript::looks);
  Field("problemAreas", &GameManagerScript::problemAreas).Optional();
  Field("highlight", &GameManagerScript::highlight);
  Field("taps", &GameManagerScript::taps).Optional();
  Field("timers", &GameManagerScript::timers).Optional();
  Field("houseCamera", &GameManagerScript::houseCamera);
  Field("flights", &GameManagerScript::flights);
  Field("interiorLights", &GameManagerScript::interiorLights);
  Field("exteriorLights", &GameManagerScript::exteriorLights);
  Field("backgroundOwned", &GameManagerScript::backgroundOwned);
  Field("backgroundNotOwned", &GameManagerScript::backgroundNotOwned);
  Field("backgroundList", &GameManagerScript::backgroundList);
}

void GameManagerScript::OnStart() {
  if (!GameRuns()) return;  // designers look at the scene alone
  CameraManagerScript::S()->ResetCamera();
  The<SharedHouseManager>().SharedHouseEventSystem.StartListening(
      SharedHouseManager::SharedHouseEvent::HouseUpdated, this, &GameManagerScript::OnSharedHouseUpdated);
  const bool isBuilt = LoadTemplate(Place::TemplateName());
  Loading::HideInGameLoadingScreen(true);
  if (!isBuilt && Hud::Exists()) StartTask(LeaveWithoutHouse());
  if (isBuilt) StartTask(CatchUpWithPartner());
}

Task GameManagerScript::LeaveWithoutHouse() {
  co_await Until([] { return !Loading::IsLoading(); });
  Hud::GotoNeighborhood(Place::OpenCity(), true);
  Dialogs::CreateGenericDialog(GameText("houseClosed_header"), GameText("houseClosed_body"));
}

// ---- Building

bool GameManagerScript::LoadTemplate(const std::string& filename) {
  // Must be set before the task starts: with a pause in Build, doneLoading_ would still be false
  // when it is returned here.
  isQuickLoad = true;
  StartTask(Build(filename));  // ends within the call
  return doneLoading_;
}

// The name comes by value because a task may go on after the caller's string is gone.
Task GameManagerScript::Build(std::string filename) {
  doneLoading_ = false;
  auto layout = Catalogue::Load(filename, true);
  const HousePtr record = Place::VisitedHouse() ? Place::VisitedHouse() : Place::CurrentCityHouse();
  // Leaves before anything is taken down, so the old house stays and doneLoading_ remains false.
  if (!layout || layout->rooms.empty() || !record) co_return;
  HouseBuilder builder(house, isQuickLoad);
  // The old rooms point into the old template, so they must go before currentTemplate is replaced.
  // The new rooms point into the new one, which is why the builder gets the member and not a
  // local.
  co_await builder.TakeDown();
  currentTemplate = std::move(layout);
  co_await builder.Build(*currentTemplate);
  co_await Dress(record);
  UpdateBackground();
  flights->BeginOutside();
  doneLoading_ = true;
}

Task GameManagerScript::Dress(HousePtr record) {
  for (const RenovationPtr& renovation : record->renovations) {
    looks->LoadRenovation(*renovation, *record);
    // Asked anew after each renovation: if the flag turns true halfway, the rest follows without a
    // pause.
    if (!isQuickLoad) co_await NextFrame();
  }
  if (problemAreas) problemAreas->UpdateProblemAreas(*record);
  PropAnchors::Load(*record);
}

// He goes on while the player is on his way here, or in a mini-game.
Task GameManagerScript::CatchUpWithPartner() {
  co_await Until([] { return !Loading::IsLoading(); });
  const HousePtr shared = PlayerSquad().GetSquadHouseDataInstance();
  // Compares the objects, not their ids: the same object means that nothing has changed on the
  // way.
  if (shared && shared != Place::VisitedHouse()) OnSharedHouseUpdated(shared->houseUniqueId);
}

// The partner may have bought the house that the player is looking at, or put it on the market.
void GameManagerScript::OnSharedHouseUpdated(const std::string& houseUniqueId) {
  const HousePtr record = The<SharedHouseManager>().sharedHouses.at(houseUniqueId);
  const HousePtr present = Place::VisitedHouse();
  // Ownership and sale state are both read before UpdateHouseData changes the house's state, since
  // the choice of fanfare depends on what was true before.
  const bool wasOwned = IsInOwnHouse();
  if (!present) return;
  // In an own house the ids must match. Otherwise the player must be looking at a shared house
  // that has no id yet: when the partner buys it, a record with an id arrives and is taken for
  // this house.
  const bool isPlayers = record->houseUniqueId == present->houseUniqueId,
             isLookedAt = present->isSharedHouse && present->houseUniqueId.empty();
  if (wasOwned ? !isPlayers : !isLookedAt) return;  // also what comes late of one that they have sold
  const bool wasSelling = present->isSelling;
  UpdateHouseData(record, false);
  Checklist().Setup(record);
  if (Hud::IsShowing<HouseToList>())
    Hud::GetPopup<ListHouseUIScript>(kPopupFor<HouseToList>)->Setup({record});
  HouseFanfares& fanfares = *HouseScreen::S()->fanfares;
  if (!wasOwned) return fanfares.Show(HouseFanfare::HouseBought);
  // Needs the change from unlisted to listed, so further updates of a listed house stay quiet.
  if (!wasSelling && record->isSelling) fanfares.Show(HouseFanfare::HouseListed);
}

void GameManagerScript::UpdateHouseData(const HousePtr& record, bool isFirstOpen) {
  // KeepPage hands back a callable that is called last, after the state and the icons have been
  // set anew.
  const auto showPage = GameUIScript::S()->KeepPage();
  timers->KeepRushFor(*record);
  Hud::SetHouseState(record, true, true);
  Hud::UpdateDisplayWorkers();
  HouseScreen::S()->sale->SetupHouseData(record, isFirstOpen);
  // Without pauses Dress is through before the background and the icons are renewed.
  isQuickLoad = true;
  StartTask(Dress(record));
  UpdateBackground();
  timers->ResetRenovationIcons(true);
  showPage();
}

// Also while the map lies over the house, and no camera is on.
void GameManagerScript::UpdateBackground() {
  const HousePtr& record = Place::VisitedHouse();
  const bool isOurs = IsInOwnHouse() || IsVotingOnHouses();
  // Ownership is asked first: a foreign house gets backgroundNotOwned even when it is for sale,
  // and during a vote every house counts as ours.
  const Color& color = !isOurs                       ? backgroundNotOwned
                       : record && record->isSelling ? backgroundList
                                                     : backgroundOwned;
  // The camera gets what Weather makes of the colour, the ghost gets the colour itself.
  CameraManagerScript::S()->cam->background = World::FindFirst<Weather>()->SkyInstead(color);
  visibility->CopyBackgroundColorToGhost(color);
}

// ---- Houses of other players

Task GameManagerScript::LoadTemplateForVoting(std::string filename, bool quick) {
  // Its destructor clears the flag however the task ends, also when Build gives up early.
  struct Loading {  // the menu that asks for it may outlive the scene
    Ref<GameManagerScript> scene;
    ~Loading() {
      if (scene) scene->isLoadingForVoting_ = false;
    }
  } loading{this};
  isLoadingForVoting_ = true;
  isQuickLoad = quick;
  co_await Build(std::move(filename));
}

Task GameManagerScript::LoadRenovationsForVoting(HousePtr record, bool quick) {
  isQuickLoad = quick;
  co_await Dress(std::move(record));
}

// Lets code that knows just the HouseScene interface, such as Growth, reach the manager.
HouseScene* HouseScene::S() {
  return GameManagerScript::S();
}

}  // namespace casmora
