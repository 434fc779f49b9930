/*
 * Keeps contractor slots in step with the player's worker count. A new count goes from HouseData
 * to each house it holds, and a new house asks GameQueries for the count itself.
 */
#include "data/HouseData.h"

#include "core/GameQueries.h"
#include "data/Record.h"

namespace casmora {

HousePtr HouseDataInstance::New() {
  auto house = std::make_shared<HouseDataInstance>();
  house->SyncNumberOfWorkers(GameQueries::Get().totalWorkersCount());
  return house;
}

void HouseDataInstance::SyncNumberOfWorkers(int numberOfWorkers) {
  // With 2 slots and a count of 5, three jobs are added; with 5 slots and a count of 2 the loop
  // does not run.
  while (static_cast<int>(workers.size()) < numberOfWorkers) {
    workers.push_back(std::make_shared<RenovationInProgress>());
  }
}

std::optional<HouseData> HouseData::Parse(const std::string& json) {
  auto object = JSONObject::TryParse(json);
  return object ? TryReadRecord<HouseData>(*object, "HouseDataInstance") : std::nullopt;
}

void HouseData::SetHouses(std::vector<HousePtr> houses) {
  houses_ = std::move(houses);
  // Comes after the move, so a listener that asks Houses() already gets the new list.
  onHousesReplaced(houses_);
}

void HouseData::SetNumberOfWorkers(int count) {
  numberOfWorkers_ = count;
  SyncNumberOfWorkers(count);
}

void HouseData::SyncNumberOfWorkers(int workers) {
  for (const HousePtr& house : houses_) house->SyncNumberOfWorkers(workers);
}

}  // namespace casmora
