#include "house/GameManagerScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "engine/render/Camera.h"
#include "house/HouseBuilder.h"
#include "houseui/GameUIScript.h"
#include "hub/Catalogue.h"
#include "hub/LoadingSceneScript.h"
#include "hub/Place.h"
#include "showcase/VotingManager.h"
#include "squads/SharedHouseManager.h"
#include "store/AnchorProperties.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudTrips.h"
#include "world/CameraManagerScript.h"
#include "world/HouseManager.h"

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
  const bool isBuilt = LoadTemplate(The<Place>().TemplateName());
  if (auto* loading = LoadingSceneScript::S()) loading->HideInGameLoadingScreen(true);
  if (!isBuilt && ManagerUIScript::S()) StartTask(LeaveWithoutHouse());
}

Task GameManagerScript::LeaveWithoutHouse() {
  co_await Until([] {
    const auto* loading = LoadingSceneScript::S();
    return !loading || !loading->IsLoading();
  });
  ManagerUIScript::S()->GotoNeighborhood(The<Place>().CityID(), true);
  DialogManager::S()->CreateGenericDialog(GameText("houseClosed_header"), GameText("houseClosed_body"));
}

// ---- Building

bool GameManagerScript::LoadTemplate(const std::string& filename) {
  isQuickLoad = true;
  StartTask(Build(filename));  // ends within the call
  return doneLoading_;
}

Task GameManagerScript::Build(std::string filename) {
  doneLoading_ = false;
  auto layout = Catalogue::Load(filename, true);
  const HousePtr record =
      The<Place>().VisitedHouse() ? The<Place>().VisitedHouse() : The<Place>().CurrentCityHouse();
  if (!layout || layout->rooms.empty() || !record) co_return;
  HouseBuilder builder(house, isQuickLoad);
  co_await builder.TakeDown();
  currentTemplate = std::move(layout);
  co_await builder.Build(*currentTemplate);
  co_await Dress(record);
  UpdateBackground();
  flights->BeginOutside();
  doneLoading_ = true;
}

Task GameManagerScript::Dress(HousePtr record) {
  if (problemAreas) problemAreas->UpdateProblemAreas(*record);
  for (const RenovationPtr& renovation : record->renovations) {
    looks->LoadRenovation(*renovation, *record);
    if (!isQuickLoad) co_await NextFrame();
  }
  PropAnchors::Load(*record);
}

// The partner may have bought the house that the player is looking at, or put it on the market.
void GameManagerScript::OnSharedHouseUpdated(const std::string& houseUniqueId) {
  const HousePtr record = The<SharedHouseManager>().sharedHouses.at(houseUniqueId);
  const HousePtr present = The<Place>().VisitedHouse();
  const bool wasOwned = The<HouseManager>().owned;
  if (!present) return;
  const bool isPlayers = record->houseUniqueId == present->houseUniqueId,
             isLookedAt = present->isSharedHouse && present->houseUniqueId.empty();
  if (wasOwned ? !isPlayers : !isLookedAt) return;  // also what comes late of one that they have sold
  const bool wasSelling = present->isSelling;
  UpdateHouseData(record, false);
  HouseFanfares& fanfares = *GameUIScript::S()->fanfares;
  if (!wasOwned) return fanfares.Show(HouseFanfare::HouseBought);
  if (!wasSelling && record->isSelling) fanfares.Show(HouseFanfare::HouseListed);
}

void GameManagerScript::UpdateHouseData(const HousePtr& record, bool isFirstOpen) {
  ManagerUIScript& hud = *ManagerUIScript::S();
  hud.trips->SetHouseState(record, true, true);
  hud.UpdateDisplayWorkers();
  GameUIScript::S()->sale->SetupHouseData(record, isFirstOpen);
  isQuickLoad = true;
  StartTask(Dress(record));
  UpdateBackground();
  timers->ResetRenovationIcons(true);
}

void GameManagerScript::UpdateBackground() {
  const HousePtr& record = The<Place>().VisitedHouse();
  const bool isOurs = The<HouseManager>().owned || The<VotingManager>().inVotingState;
  Camera::Main()->background = !isOurs                       ? backgroundNotOwned
                               : record && record->isSelling ? backgroundList
                                                             : backgroundOwned;
  visibility->CopyBackgroundColorToGhost();
}

// ---- Houses of other players

Task GameManagerScript::LoadTemplateForVoting(std::string filename, bool quick) {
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

}  // namespace casmora
