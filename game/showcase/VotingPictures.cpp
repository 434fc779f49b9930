/*
 * Photographs the houses of the coming pairs in the scene and keeps the pictures by house id.
 * Begin starts TakeAll, which asks Next for a house without pictures and has Photograph build it,
 * take its views and store them. Work is spread over frames until Hurry sets isUrgent_, which the
 * steps check anew each time. The houses come from VotingManager, whose index decides what is
 * needed and what ForgetOld drops.
 */
#include "showcase/VotingPictures.h"

#include "core/The.h"
#include "data/City.h"
#include "data/HousePtr.h"
#include "engine/render/Camera.h"
#include "house/GameManagerScript.h"
#include "house/Surroundings.h"
#include "house/camera/HouseCamera.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "showcase/HousePhotos.h"
#include "showcase/VotingManager.h"
#include "ui/hud/Trips.h"

namespace casmora {

DESCRIBE(VotingPictures) {}

namespace {

constexpr size_t kPairsAhead = 2;
// 640 rows make six strips: five of 112 and a last one of 80.
constexpr int kRowsInFrame = 112;  // of a picture

}  // namespace

void VotingPictures::ShowStreetOf(const HouseDataInstance& house) {
  const auto place = Atlas::Neighborhoods().find(static_cast<int>(house.houseOwned.x));
  auto* street = World::FindFirst<Surroundings>();
  if (!street || place == Atlas::Neighborhoods().end()) return;
  // Levels count from 1 and city names from 0, so level 3 is index 2; a level of 0 falls to the
  // first city.
  const auto city = static_cast<size_t>(std::max(place->second.level - 1, 0));
  if (city < Atlas::CityNames().size()) street->ShowCity(Atlas::CityNames()[city], Surroundings::Day::Fine);
}

void VotingPictures::Begin() {
  if (work_.IsRunning()) return;
  // The visited house already stands in the scene, so its plan can be reused.
  standing_ = Place::VisitedHouse();
  Camera::Main()->layers = 0;  // the screen lies over everything
  work_ = StartTask(TakeAll());
}

void VotingPictures::End() {
  StopTask(work_);
  pictures_.clear();
  standing_ = nullptr;
}

const VotingPictures::Views* VotingPictures::Of(const VotingHouse& house) {
  auto found = pictures_.find(house.houseData->houseUniqueId);
  return found == pictures_.end() ? nullptr : &found->second;
}

void VotingPictures::Hurry() {
  isUrgent_ = true;
  if (auto* scene = GameManagerScript::S()) scene->isQuickLoad = true;
}

// The pair on the screen comes first.
HousePtr VotingPictures::Next() const {
  const VotingManager& voting = The<VotingManager>();
  // With the index at 4, this looks at pairs 4, 5 and 6, as far as the set has them.
  for (size_t pair = voting.currentVotingHouseIndex;
       pair < std::min(voting.votingHouses.size(), voting.currentVotingHouseIndex + 1 + kPairsAhead);
       ++pair) {
    for (const VotingHouse& house : voting.votingHouses[pair])
      if (!pictures_.contains(house.houseData->houseUniqueId)) return house.houseData;
  }
  return nullptr;
}

// Runs until End stops it. Photograph leaves an entry even for a house that fails, or Next would
// return the same one forever. When nothing is to do, the wait for a frame keeps the loop from
// blocking the game.
Task VotingPictures::TakeAll() {
  while (true) {
    if (const HousePtr house = Next()) {
      co_await Photograph(house);
      // Urgency holds for one house; Hurry has to ask again for the next.
      isUrgent_ = false;
    } else {
      co_await NextFrame();
    }
  }
}

Task VotingPictures::Photograph(HousePtr house) {
  GameManagerScript& scene = *GameManagerScript::S();
  if (house != standing_) {
    // With the same template, loading the renovations is enough.
    const bool isSamePlan = standing_ && standing_->houseTemplate == house->houseTemplate;
    Hud::SetHouseState(house, false, false);
    if (isSamePlan)
      co_await scene.LoadRenovationsForVoting(house, isUrgent_);
    else
      co_await scene.LoadTemplateForVoting(house->houseTemplate, isUrgent_);
    standing_ = house;
  }
  // A house that this game doesn't know yet has no pictures.
  if (!scene.IsDoneLoading()) {
    // What stands there now is unknown, so the next house loads its template in full.
    standing_ = nullptr;
    pictures_[house->houseUniqueId] = {};
    co_return;
  }
  ShowStreetOf(*house);
  Views views;
  for (HouseCameraType view : kHouseViews) {  // in small steps, unless the player waits
    if (!isUrgent_) co_await NextFrame();
    const TexturePtr picture = Texture::Sheet(HousePhotos::kWidth, HousePhotos::kHeight);
    // Can be dereferenced because TakePairs admits just houses with all views.
    HousePhotos::Show(view, *HouseViews::Find(*house, view));
    if (view == HouseCameraType::Exterior)  // both houses are as large
      scene.houseCamera->FillPicture(static_cast<float>(HousePhotos::kWidth) / HousePhotos::kHeight);
    if (!isUrgent_) co_await NextFrame();
    if (!isUrgent_) HousePhotos::PrepareShadows();
    for (int top = 0, rows = 0; top < HousePhotos::kHeight; top += rows) {
      if (!isUrgent_) co_await NextFrame();
      // If Hurry comes after 224 rows, the remaining 416 are taken in one go.
      rows = std::min(isUrgent_ ? HousePhotos::kHeight : kRowsInFrame, HousePhotos::kHeight - top);
      picture->Update(HousePhotos::Take(top, rows), 0, top);
    }
    views[static_cast<size_t>(view)] = picture;
  }
  // Runs before the new entry is added, so these pictures stay at least until another house is
  // done or End clears them.
  ForgetOld();
  pictures_[house->houseUniqueId] = std::move(views);
}

// Of pairs that the player has voted on; the one that he still looks at is on the screen.
void VotingPictures::ForgetOld() {
  const VotingManager& voting = The<VotingManager>();
  const size_t first = voting.currentVotingHouseIndex;
  std::erase_if(pictures_, [&](const auto& entry) {
    for (size_t pair = first; pair < voting.votingHouses.size(); ++pair)
      for (const VotingHouse& house : voting.votingHouses[pair])
        if (house.houseData->houseUniqueId == entry.first) return false;
    return true;
  });
}

}  // namespace casmora
