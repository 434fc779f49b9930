/*
 * Keeps and answers where the player is. All state sits in one Whereabouts component, which the
 * functions of Place read and write. A journey runs through TravelTo, which sets the city and
 * clears the lot, then ArriveIn, which adds the names, then EnterHouse. Whereabouts also listens
 * for loaded scenes and for replaced house lists, so that the visited house is dropped or renewed
 * in time.
 */
#include "hub/Place.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Atlas.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/Whereabouts.h"

namespace casmora {

DESCRIBE(Whereabouts) {}

void Whereabouts::OnCreate() {
  SceneLoader::loaded.Add(
      [](const std::string& scene) {
        // A visited house stays the same on trips to its mini-games.
        if (scene != "House" && !GameUtility::IsMiniGameScene(scene)) Place::ForgetHouse();
      },
      this);
  HouseData::onHousesReplaced = [self = Ref(this)](const std::vector<HousePtr>& houses) {
    if (self) self->KeepVisiting(houses);
  };
}

// A replaced list brings new records, and the old pointer would show outdated data. The visited
// house is matched by its unique id; without a match, as for a house that isn't in the list, the
// old record stays.
void Whereabouts::KeepVisiting(const std::vector<HousePtr>& houses) {
  if (!visitedHouse || visitedHouse->houseUniqueId.empty()) return;
  for (const HousePtr& house : houses) {
    if (house->houseUniqueId == visitedHouse->houseUniqueId) visitedHouse = house;
  }
}

int Place::CityID() {
  return The<Whereabouts>().cityID;
}
// In city 5 with a clamped house level of 3 this gives 3; the -1 from before the first journey
// becomes 0.
int Place::OpenCity() {
  return std::max(std::min(CityID(), PlayerProgress::HouseLvlClamped()), 0);
}
int Place::NeighborhoodID() {
  return The<Whereabouts>().neighborhoodID;
}
int Place::HouseID() {
  return The<Whereabouts>().houseID;
}
const std::string& Place::CityName() {
  return The<Whereabouts>().cityName;
}
const std::string& Place::NeighborhoodName() {
  return The<Whereabouts>().neighborhoodName;
}
const std::string& Place::TemplateName() {
  return The<Whereabouts>().templateName;
}
const HousePtr& Place::VisitedHouse() {
  return The<Whereabouts>().visitedHouse;
}

bool Place::IsInSharedHouse() {
  return SceneLoader::ActiveScene() == "House" && The<Whereabouts>().visitedHouse &&
         The<Whereabouts>().visitedHouse->isSharedHouse;
}

void Place::TravelTo(int cityID, const Neighborhood& neighborhood) {
  The<Whereabouts>().cityID = cityID;
  The<Whereabouts>().cityName = neighborhood.neighborhoodCityName;
  // The lot belonged to the former city. The neighbourhood's name isn't set here and stays the old
  // one until ArriveIn.
  The<Whereabouts>().houseID = -1;
  SetNeighborhoodID(neighborhood.neighborhoodID);
}

void Place::ArriveIn(const Neighborhood& neighborhood) {
  The<Whereabouts>().neighborhoodName = neighborhood.neighborhoodName;
  The<Whereabouts>().cityName = neighborhood.neighborhoodCityName;
}

void Place::SetNeighborhoodID(int id) {
  The<Whereabouts>().neighborhoodID = id;
}

void Place::EnterHouse(const HousePtr& house, std::optional<int> lot) {
  // In houseOwned, x is the neighbourhood and y the lot. A given lot overrides y alone; the
  // neighbourhood below still comes from the record.
  The<Whereabouts>().houseID = lot.value_or(static_cast<int>(house->houseOwned.y));
  The<Whereabouts>().visitedHouse = house;
  The<Whereabouts>().templateName = house->houseTemplate;
  SetNeighborhoodID(static_cast<int>(house->houseOwned.x));
}

void Place::SetTemplateName(const std::string& name) {
  The<Whereabouts>().templateName = name;
}

// Leaves the lot as it is, unlike LeaveHouse, which clears both.
void Place::ForgetHouse() {
  The<Whereabouts>().visitedHouse = nullptr;
}

void Place::LeaveHouse() {
  ForgetHouse();
  The<Whereabouts>().houseID = -1;
}

// ---- Houses

HousePtr Place::CurrentCityHouse() {
  if (CityID() < 0) return nullptr;
  auto houses = PlayerHouses().Houses();
  size_t city = static_cast<size_t>(CityID());
  // The index in the list is the city. With two houses and city 4, empty records are added for 2,
  // 3 and 4.
  if (city >= houses.size()) {
    while (city >= houses.size()) houses.push_back(std::make_shared<HouseDataInstance>());
    // The list here is a copy, so the added records must be handed back or they would be lost.
    PlayerHouses().SetHouses(houses);
  }
  return houses[city];
}

HousePtr Place::PresentHouse() {
  return VisitedHouse() ? VisitedHouse() : CurrentCityHouse();
}

int Place::GetCityId(const HouseDataInstance& house) {
  auto neighborhood = Atlas::Neighborhoods().find(static_cast<int>(house.houseOwned.x));
  // Levels count from 1 and cities from 0, so level 3 is city 2.
  return neighborhood == Atlas::Neighborhoods().end() ? -1 : neighborhood->second.level - 1;
}

bool Place::CurrentCityReaches(int city) {
  return OpenCity() >= city;
}

}  // namespace casmora
