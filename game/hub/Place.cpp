#include "hub/Place.h"

#include "core/GameUtility.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "engine/scene/SceneLoader.h"

namespace casmora {

DESCRIBE(Place) {}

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
  return SceneLoader::ActiveScene() == "House" && visitedHouse_ && visitedHouse_->isSharedHouse;
}

void Place::TravelTo(int cityID, const Neighborhood& neighborhood) {
  cityID_ = cityID;
  cityName_ = neighborhood.neighborhoodCityName;
  houseID_ = -1;
  SetNeighborhoodID(neighborhood.neighborhoodID);
}

void Place::ArriveIn(const Neighborhood& neighborhood) {
  neighborhoodName_ = neighborhood.neighborhoodName;
  cityName_ = neighborhood.neighborhoodCityName;
}

void Place::EnterHouse(const HousePtr& house, std::optional<int> lot) {
  houseID_ = lot.value_or(static_cast<int>(house->houseOwned.y));
  visitedHouse_ = house;
  templateName_ = house->houseTemplate;
  SetNeighborhoodID(static_cast<int>(house->houseOwned.x));
}

void Place::LeaveHouse() {
  ForgetHouse();
  houseID_ = -1;
}

void Place::KeepVisiting(const std::vector<HousePtr>& houses) {
  if (!visitedHouse_ || visitedHouse_->houseUniqueId.empty()) return;
  for (const HousePtr& house : houses) {
    if (house->houseUniqueId == visitedHouse_->houseUniqueId) visitedHouse_ = house;
  }
}

}  // namespace casmora
