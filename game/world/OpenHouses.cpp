/*
 * Picks the lots of a city that are for sale, all within the constructor. A beginner without a
 * house gets a fixed set; others keep what the profile still lists, and blocks without a house are
 * then drawn from. New picks are written to the profile, so that the next object built finds them
 * again. The result is sorted, and IsNew tells whether the list has changed.
 */
#include "world/OpenHouses.h"

#include "core/Engine.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/base/Random.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"

namespace casmora {
namespace {

constexpr int kFirst = 9;  // those before it belong to friends
// The blocks are lots 9 to 13, 14 to 18 and 19 to 23.
constexpr int kBlocks = 3, kBlockSize = 5;
// One from each block.
constexpr int kFirstHouses[] = {13, 15, 23};  // what a new player can buy

}  // namespace

// Both arguments are held by reference and have to outlive this object.
OpenHouses::OpenHouses(const City& city, const std::vector<int>& neighborhoodIDs)
    : city_(city), neighborhoodIDs_(neighborhoodIDs) {
  HousePtr own = Place::CurrentCityHouse();
  // Lot -1 matches none, so without a house nothing is left out on its account.
  own_ = own ? own->houseOwned : Vector2{-1, -1};
  if (PlayerProfile().numHousesFlipped <= 1 && own_ == Vector2{-1, -1}) {
    OfferFirstHouses();
  } else {
    KeepEarlier();
    DrawMissing();
  }
  std::ranges::sort(chosen_);
}

bool OpenHouses::IsHere(float neighborhood) const {
  return std::ranges::find(neighborhoodIDs_, static_cast<int>(neighborhood)) != neighborhoodIDs_.end();
}

void OpenHouses::OfferFirstHouses() {
  auto& available = PlayerProfile().availableHouses;
  const auto before = std::exchange(available, {});
  for (int house : kFirstHouses) {
    // A smaller city simply offers fewer.
    if (static_cast<size_t>(house) >= city_.houses.size()) continue;
    auto neighborhood = static_cast<float>(city_.houses[static_cast<size_t>(house)].neighborhoodID);
    available.push_back({neighborhood, static_cast<float>(house)});
    chosen_.push_back(house);
  }
  // Building the same list again isn't news.
  isNew_ = available != before;
}

void OpenHouses::KeepEarlier() {
  for (int neighborhood : neighborhoodIDs_) {
    for (Vector2 house : PlayerProfile().availableHouses) {
      // The player may have bought one of those listed, which then drops out.
      bool isKept = static_cast<int>(house.x) == neighborhood && house.y >= kFirst && house.y != own_.y;
      if (isKept && chosen_.size() < kBlocks) chosen_.push_back(static_cast<int>(house.y));
    }
  }
}

void OpenHouses::DrawMissing() {
  std::vector<int> blocks = {0, 1, 2};
  // Lot 17 belongs to block 1, as (17 - 9) / 5 is 1 in whole numbers.
  for (int house : chosen_) std::erase(blocks, (house - kFirst) / kBlockSize);
  if (chosen_.size() < kBlocks) Random::Game().Seed(static_cast<uint64_t>(Random::Effects().Int(0, 1 << 30)));
  for (int block : blocks) {
    if (chosen_.size() >= kBlocks) return;
    int house = Draw(block);
    // A block with nothing to sell is passed over, so there may be fewer than three.
    if (house < 0) continue;
    chosen_.push_back(house);
    auto neighborhood = static_cast<float>(city_.houses[static_cast<size_t>(house)].neighborhoodID);
    PlayerProfile().availableHouses.push_back({neighborhood, static_cast<float>(house)});
    isNew_ = true;
  }
}

// A house that the player has sold comes back only while he has sold few, or when nothing else is left.
int OpenHouses::Draw(int block) const {
  std::vector<int> houses, unsold;
  std::vector<int> sold = SoldHere();
  int needed = PlayerProgress::GetTotalWorkersCount() - static_cast<int>(chosen_.size());
  // With 4 workers and 1 house chosen, 3 are needed, so sold ones are avoided once 3 have been
  // sold here.
  bool avoidsSold = !sold.empty() && static_cast<int>(sold.size()) >= needed;
  for (int house = kFirst + block * kBlockSize; house < kFirst + (block + 1) * kBlockSize; ++house) {
    auto lot = static_cast<size_t>(house);
    if (lot >= city_.houses.size() || Contains(house) || static_cast<float>(house) == own_.y) continue;
    // No template means that no house stands on this lot.
    if (city_.houses[lot].houseTemplateFileName.empty()) continue;
    houses.push_back(house);
    if (std::ranges::find(sold, house) == sold.end()) unsold.push_back(house);
  }
  const auto& choice = avoidsSold && !unsold.empty() ? unsold : houses;
  if (choice.empty()) return -1;
  return choice[static_cast<size_t>(Random::Game().Int(0, static_cast<int>(choice.size())))];
}

// In older cities everything can be sold again.
std::vector<int> OpenHouses::SoldHere() const {
  std::vector<int> sold;
  // An empty list makes Draw treat every house alike.
  if (PlayerProgress::NeighborhoodLvl() != city_.level) return sold;
  for (Vector2 house : SoldHouses()) {
    if (IsHere(house.x)) sold.push_back(static_cast<int>(house.y));
  }
  return sold;
}

}  // namespace casmora
