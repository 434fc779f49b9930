#include "hub/Place.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"
#include "hub/AssetManager.h"
#include "hub/PlayerProgress.h"
#include "world/HouseManager.h"

namespace casmora {

struct Place::Running {
  int cityID = -1, neighborhoodID = -1, houseID = -1;
  std::string cityName, neighborhoodName, templateName;
  HousePtr visitedHouse;
};

Place::Place() : running_(std::make_unique<Running>()) {}
Place::~Place() = default;

DESCRIBE(Place) {}

int Place::CityID() const {
  return running_->cityID;
}
int Place::NeighborhoodID() const {
  return running_->neighborhoodID;
}
int Place::HouseID() const {
  return running_->houseID;
}
const std::string& Place::CityName() const {
  return running_->cityName;
}
const std::string& Place::NeighborhoodName() const {
  return running_->neighborhoodName;
}
const std::string& Place::TemplateName() const {
  return running_->templateName;
}
const HousePtr& Place::VisitedHouse() const {
  return running_->visitedHouse;
}

void Place::OnCreate() {
  SceneLoader::loaded.Add(
      [this](const std::string& scene) {
        // A visited house stays the same on trips to its mini-games.
        if (scene != "House" && !GameUtility::IsMiniGameScene(scene)) ForgetHouse();
      },
      this);
  HouseData::onHousesReplaced = [self = Ref(this)](const std::vector<HousePtr>& houses) {
    if (self) self->KeepVisiting(houses);
  };
}

bool Place::IsInSharedHouse() const {
  return SceneLoader::ActiveScene() == "House" && running_->visitedHouse &&
         running_->visitedHouse->isSharedHouse;
}

void Place::TravelTo(int cityID, const Neighborhood& neighborhood) {
  running_->cityID = cityID;
  running_->cityName = neighborhood.neighborhoodCityName;
  running_->houseID = -1;
  SetNeighborhoodID(neighborhood.neighborhoodID);
}

void Place::ArriveIn(const Neighborhood& neighborhood) {
  running_->neighborhoodName = neighborhood.neighborhoodName;
  running_->cityName = neighborhood.neighborhoodCityName;
}

void Place::SetNeighborhoodID(int id) {
  running_->neighborhoodID = id;
}

void Place::EnterHouse(const HousePtr& house, std::optional<int> lot) {
  running_->houseID = lot.value_or(static_cast<int>(house->houseOwned.y));
  running_->visitedHouse = house;
  running_->templateName = house->houseTemplate;
  SetNeighborhoodID(static_cast<int>(house->houseOwned.x));
}

void Place::SetTemplateName(const std::string& name) {
  running_->templateName = name;
}

void Place::ForgetHouse() {
  running_->visitedHouse = nullptr;
}

void Place::LeaveHouse() {
  ForgetHouse();
  running_->houseID = -1;
}

void Place::KeepVisiting(const std::vector<HousePtr>& houses) {
  if (!running_->visitedHouse || running_->visitedHouse->houseUniqueId.empty()) return;
  for (const HousePtr& house : houses) {
    if (house->houseUniqueId == running_->visitedHouse->houseUniqueId) running_->visitedHouse = house;
  }
}

// ---- Houses

HousePtr Place::CurrentCityHouse() {
  if (CityID() < 0) return nullptr;
  auto houses = The<HouseManager>().houseData.Houses();
  size_t city = static_cast<size_t>(CityID());
  if (city >= houses.size()) {
    while (city >= houses.size()) houses.push_back(std::make_shared<HouseDataInstance>());
    The<HouseManager>().houseData.SetHouses(houses);
  }
  return houses[city];
}

HousePtr Place::PresentHouse() {
  return VisitedHouse() ? VisitedHouse() : CurrentCityHouse();
}

int Place::GetCityId(const HouseDataInstance& house) const {
  auto neighborhood = The<AssetManager>().neighborhoods.find(static_cast<int>(house.houseOwned.x));
  return neighborhood == The<AssetManager>().neighborhoods.end() ? -1 : neighborhood->second.level - 1;
}

bool Place::CurrentCityReaches(int city) const {
  return std::min(CityID(), The<PlayerProgress>().HouseLvlClamped()) >= city;
}

}  // namespace casmora
