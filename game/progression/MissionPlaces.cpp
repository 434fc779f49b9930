/*
 * Chooses for a mission the function that takes the player to it, which the caller keeps and runs
 * later. Whether a landmark or the showcase is open is decided when WayTo is asked, so an empty
 * result can become a way after something is unlocked and has to be asked for again. The scene the
 * player is in is looked at only when the function runs. An empty function must not be called.
 */
#include "progression/MissionPlaces.h"

#include "core/The.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "progression/MissionManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_PersistentDailyMission.h"
#include "tutorial/ingame/IG_MS_Submission.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/Landmarks.h"

namespace casmora {
namespace {

// To what the player's house needs, or to the houses for sale.
void GoToHouse() {
  Hud::Cancel();
  bool isInOthers = SceneLoader::ActiveScene() == "House" && !IsInOwnHouse();
  if (isInOthers) return Hud::GotoOwnedHouseInCity(Place::OpenCity());
  Hud::MultiFunctionButtonClicked();
}

void GoToMap() {
  Hud::Cancel();
  Hud::ToggleOverworld(true);
}

void GoToCity() {
  // Already in the city, closing what is open is enough.
  if (SceneLoader::ActiveScene() == "Neighborhood") return Hud::Cancel();
  Hud::GotoNeighborhood(Place::OpenCity(), true);
}

void GoToBuilding(LandmarkType building) {
  GoToCity();
  // The scene is asked for again because GoToCity may only have started a trip. The flight is made
  // just when the city is the active scene by now.
  if (SceneLoader::ActiveScene() == "Neighborhood") SceneScreen::S()->FlyToLandmark(building);
}

WayThere WayTo(LandmarkType landmark) {
  if (!Landmarks::IsLandmarkUnlocked(landmark)) return {};
  // Holds the landmark by value, since the function outlives this call.
  return [landmark] { Landmarks::GoToLandmark(landmark); };
}

template <typename Lesson>
void Learn() {
  if (auto* lessons = InGameTutorialMainManager::S()) lessons->RunInGameTutorialMilestone<Lesson>(true);
}

WayThere WayToLesson(const std::string& mission) {
  if (mission == "TUT00003") return Learn<IG_MS_PersistentDailyMission>;
  // Every other id is led to the voting landmark, and gets no way while that is locked.
  if (mission != "TUT00002") return WayTo(LandmarkType::votingLandmark);
  return PlayerProgress::IsShowcaseFeatureUnlocked() ? Learn<IG_MS_Submission> : WayThere();
}

}  // namespace

WayThere WayTo(const Mission& mission) {
  switch (mission.kind) {
    case Mission::Kind::MultipleHouses:
      return Hud::MapExists() ? GoToMap : WayThere();
    case Mission::Kind::Tutorial:
      return WayToLesson(mission.row.id);
    case Mission::Kind::Voting:
    case Mission::Kind::Showcase:
      return WayTo(LandmarkType::votingLandmark);
    default:
      return GoToHouse;
  }
}

WayThere WayTo(const MissionDaily& mission) {
  const std::string& id = mission.row.id;
  // Has to come before the city is looked at: a visit leads to the city that is open, whatever
  // citySelect says.
  if (mission.IsVisit()) return GoToCity;
  if (id.starts_with("VOT") || id.starts_with("SUB")) return WayTo(LandmarkType::votingLandmark);
  const bool asksForCity = id.starts_with("FLP");
  if (!asksForCity && mission.state.citySelect < 0) return GoToHouse;
  // The number in the id counts cities from 1 and the index from 0: FLP00003 gives 2. A number
  // that cannot be read gives the first city.
  int city = asksForCity ? ParseNumber<int>(std::string_view(id).substr(3)).value_or(1) - 1
                         : mission.state.citySelect;
  return [city] {
    Hud::Cancel();
    Hud::GotoOwnedHouseInCity(city);
  };
}

WayThere WayTo(PersistentDailyMission::ID id) {
  using ID = PersistentDailyMission::ID;
  switch (id) {
    case ID::DLY00001:
      return [] { GoToBuilding(LandmarkType::renovationStation); };  // where elbow grease grows
    case ID::DLY00004:
    case ID::DLY00005:
      return WayTo(LandmarkType::votingLandmark);
    case ID::DLY00006:
    case ID::DLY00010:
    case ID::DLY00011:
      return WayTo(LandmarkType::heartsLandmark);
    case ID::DLY00008:
      return [] { GoToBuilding(LandmarkType::none); };  // to a sight
    case ID::DLY99999:
      return {};
    default:
      return GoToHouse;
  }
}

bool HasPlaceFor(PersistentDailyMission::ID id) {
  using ID = PersistentDailyMission::ID;
  // Asks for the menu only, not whether the landmark is unlocked. So this can be true while WayTo
  // still returns an empty function.
  if (id == ID::DLY00004 || id == ID::DLY00005) return Hud::Exists(HudMenu::VotingSubmitted);
  return id != ID::DLY00010 || SceneLoader::Exists("HouseRush");
}

}  // namespace casmora
