/*
 * Runs a garden of 21 slots where plants come up by timer and then change by timer or by touch.
 * Advance first lets each slot run the actions it has pending and only then spawns, while Tap and
 * SwipeUp alter a plant and exchange its pending actions. An action knows its slot by number, as
 * Set and PullPlant replace the whole slot together with its timers. Changes go out through Tell.
 */
#include "minigames/landscaping/GardenPlot.h"

#include <algorithm>

namespace casmora {
namespace {

// Seconds.
constexpr float kWatering = 3, kWaterLogged = 6, kWilting = 10, kDying = 10, kFruitBearing = 4.5f,
                kWeedGrowing = 6;
constexpr float kFirstSprout = 2.5f, kFirstTreeSprout = 3.5f;
constexpr float kRest = 0.35f;  // a double tap is one

// A tree sprout of size 2 blossoms at its next watering, a weed strikes from size 3 on, and above
// size 2 it is trimmed instead of pulled.
constexpr int kGrownSprout = 2, kAttacks = 3, kPullable = 2;  // sizes

}  // namespace

const GardenPlot::Level& GardenPlot::LevelAt(int level) {
  static constexpr std::array<Level, kLastLevel> kLevels = {{{7, 4, 8, 1, 1, 0, 3, 60},
                                                             {6, 4, 8, 1, 1, 0, 4, 60},
                                                             {5, 4, 8, 1, 1, 0, 5, 60},
                                                             {5, 4, 8, 1, 1, 0, 6, 60},
                                                             {4, 4, 8, 1, 1, 6, 6, 75},
                                                             {4, 4, 8, 1, 1, 10, 6, 75},
                                                             {4, 4, 8, 2, 2, 10, 7, 75},
                                                             {4, 4, 8, 2, 2, 12, 7, 90},
                                                             {4, 4, 8, 2, 2, 14, 8, 90},
                                                             {4, 4, 8, 2, 3, 16, 10, 90}}};
  return kLevels[static_cast<size_t>(std::clamp(level, 1, kLastLevel) - 1)];
}

void GardenPlot::Start(int level) {
  level_ = &LevelAt(level);
  slots_ = {};
  fruits_ = flowers_ = 0;
  // Weeds are due at 0, so the first Advance brings some; the sprouts wait for their own first
  // times.
  timer_ = nextWeed_ = 0;
  nextSprout_ = kFirstSprout;
  nextTreeSprout_ = kFirstTreeSprout;
}

void GardenPlot::Advance(float seconds) {
  // Slots age before Spawn, so a plant spawned now keeps its full time until the next call.
  for (int slot = 0; slot < kSlots; ++slot) AdvanceSlot(slot, seconds);
  timer_ += seconds;
  Spawn();
}

// What is due runs in its order; it may put other things in place of the rest.
void GardenPlot::AdvanceSlot(int slot, float seconds) {
  Slot& at = SlotAt(slot);
  at.rest -= seconds;
  for (Pending& pending : at.pending) pending.left -= seconds;
  while (true) {
    // The most overdue goes first: a new tree with 4.5 and 10 seconds left stands at -6.5 and -1
    // after a step of 11, so it bears fruit and then wilts.
    auto next = std::ranges::min_element(at.pending, {}, &Pending::left);
    if (next == at.pending.end() || next->left > 0) return;
    // Taken out before it runs, since the action may replace the slot and this list with it.
    const Pending due = std::move(*next);
    at.pending.erase(next);
    if (due.overrides) at.pending.clear();
    due.action();
  }
}

void GardenPlot::After(int slot, float seconds, bool overrides, void (GardenPlot::*action)(int)) {
  SlotAt(slot).pending.push_back({seconds, overrides, [this, slot, action] { (this->*action)(slot); }});
}

void GardenPlot::Tell(int slot, Change change) const {
  if (changed) changed(slot, change);
}

// ---- What comes up

void GardenPlot::Spawn() {
  if (timer_ >= nextWeed_) {
    // Int leaves out its upper bound, hence the 1: level 10 gives two or three weeds.
    for (int i = random_.Int(level_->leastWeeds, level_->mostWeeds + 1); i > 0; --i)
      SpawnPlant(PlantType::Weed);
    // Counted from when it was due and not from now, so late frames don't shift the rhythm: 0, 7,
    // 14 at level 1.
    nextWeed_ += static_cast<float>(level_->weeds);
  }
  if (timer_ >= nextSprout_) {
    SpawnPlant(PlantType::FlowerSprout);
    nextSprout_ += static_cast<float>(level_->flowerSprouts);
  }
  if (timer_ >= nextTreeSprout_) {
    SpawnPlant(PlantType::TreeSprout);
    nextTreeSprout_ += static_cast<float>(level_->treeSprouts);
  }
}

// Trees have the middle row for themselves, but for the weeds.
void GardenPlot::SpawnPlant(PlantType type) {
  // Where a level wants no fruit, no slot is for trees, so a tree sprout finds none and nothing is
  // planted.
  std::vector<int> free = FreeSlots(type == PlantType::TreeSprout);
  if (type == PlantType::Weed) {
    const std::vector<int> amongTrees = FreeSlots(true);
    if (!amongTrees.empty() && (free.empty() || random_.Int(0, 2) == 0)) free = amongTrees;
  }
  if (!free.empty()) Set(free[static_cast<size_t>(random_.Int(0, static_cast<int>(free.size())))], type);
}

std::vector<int> GardenPlot::FreeSlots(bool forTrees) const {
  std::vector<int> free;
  for (int slot = 0; slot < kSlots; ++slot)
    if (!At(slot) && IsForTrees(slot) == forTrees) free.push_back(slot);
  return free;
}

void GardenPlot::Set(int slot, PlantType type) {
  SlotAt(slot) = {.plant = Plant{.type = type}};
  switch (type) {
    case PlantType::Weed:
      After(slot, kWeedGrowing, true, &GardenPlot::Grow);
      break;
    case PlantType::Tree:
      After(slot, kFruitBearing, false, &GardenPlot::BearFruit);
      [[fallthrough]];
    case PlantType::Flower:
    case PlantType::FlowerSprout:
    case PlantType::TreeSprout:
      After(slot, kWilting, true, &GardenPlot::Wilt);
      break;
    default:
      After(slot, kDying, true, &GardenPlot::PullPlant);
  }
  Tell(slot, Change::Planted);
}

// ---- The gardener

bool GardenPlot::IsTouchable(int slot) {
  Slot& at = SlotAt(slot);
  return at.plant && at.rest <= 0;
}

bool GardenPlot::Tap(int slot) {
  Slot& at = SlotAt(slot);
  if (!IsTouchable(slot) || at.plant->isWatered) return false;
  Plant& plant = *at.plant;
  at.rest = kRest;
  const bool isYoungTree = plant.type == PlantType::TreeSprout && plant.size < kGrownSprout;
  // A young tree's wilting timer runs on against the 3 seconds of watering: tapped 6 seconds after
  // it came up it grows at 9, tapped at 8 it wilts at 10.
  if (!isYoungTree) at.pending.clear();  // it may still wilt
  plant.isWatered = true;
  Tell(slot, Change::Watered);
  if (plant.type == PlantType::Weed) {
    // Not overriding, or it would cancel the next growth that Grow is about to schedule.
    After(slot, kWatering, false, &GardenPlot::HideWater);
    Grow(slot);
  } else if (plant.type == PlantType::Flower && plant.isWaterLogged) {
    After(slot, kWatering, true, &GardenPlot::PullPlant);  // drowned
  } else if (plant.type == PlantType::Flower || plant.type == PlantType::Tree) {
    // The tap has dropped a tree's fruit timer too. RemoveWaterLog starts it again, so a bare tree
    // left alone bears after 3 + 6 + 4.5 = 13.5 seconds.
    After(slot, kWatering, true, &GardenPlot::WaterLog);
  } else {
    After(slot, kWatering, true, isYoungTree ? &GardenPlot::Grow : &GardenPlot::Blossom);
  }
  return true;
}

bool GardenPlot::SwipeUp(int slot) {
  if (!IsTouchable(slot)) return false;
  Slot& at = SlotAt(slot);
  Plant& plant = *at.plant;
  at.rest = kRest;
  if (plant.hasFruit) {
    plant.hasFruit = false;
    ++fruits_;
    After(slot, kFruitBearing, false, &GardenPlot::BearFruit);
    Tell(slot, Change::Picked);
  } else if (plant.type == PlantType::Weed && plant.size > kPullable) {
    --plant.size;
    plant.isWatered = false;
    at.pending.clear();
    After(slot, kWeedGrowing, true, &GardenPlot::Grow);
    Tell(slot, Change::Grown);
  } else {
    PullPlant(slot);
  }
  return true;
}

// ---- What plants do

void GardenPlot::Blossom(int slot) {
  // A copy, since Set overwrites the slot it comes from.
  const Plant before = *At(slot);
  switch (before.type) {
    case PlantType::FlowerSprout:
      // Counted when a sprout blossoms; a wilted flower that revives was counted back then.
      ++flowers_;
      [[fallthrough]];
    case PlantType::WiltedFlower:
      Set(slot, PlantType::Flower);
      break;
    case PlantType::TreeSprout:
    case PlantType::WiltedTree:
      Set(slot, PlantType::Tree);
      break;
    default:
      Set(slot, before.revivesInto);
  }
  Tell(slot, Change::Blossomed);
}

void GardenPlot::Wilt(int slot) {
  const PlantType before = At(slot)->type;
  Set(slot, before == PlantType::Flower ? PlantType::WiltedFlower
            : before == PlantType::Tree ? PlantType::WiltedTree
                                        : PlantType::WiltedSprout);
  // Has to follow Set, which makes the new plant revive into its own wilted type.
  SlotAt(slot).plant->revivesInto = before;
  Tell(slot, Change::Wilted);
}

void GardenPlot::BearFruit(int slot) {
  SlotAt(slot).plant->hasFruit = true;
  Tell(slot, Change::BoreFruit);
}

void GardenPlot::WaterLog(int slot) {
  Plant& plant = *SlotAt(slot).plant;
  // Lets Tap accept another watering, which drowns a waterlogged flower.
  plant.isWatered = false;
  plant.isWaterLogged = true;
  After(slot, kWaterLogged, true, &GardenPlot::RemoveWaterLog);
}

// Watering keeps a plant from wilting for good. A tree goes on with its fruit.
void GardenPlot::RemoveWaterLog(int slot) {
  Plant& plant = *SlotAt(slot).plant;
  plant.isWaterLogged = false;
  if (plant.type == PlantType::Tree && !plant.hasFruit)
    After(slot, kFruitBearing, false, &GardenPlot::BearFruit);
}

void GardenPlot::Grow(int slot) {
  Plant& plant = *SlotAt(slot).plant;
  plant.size = std::min(plant.size + 1, kMaxSize);
  if (plant.type == PlantType::TreeSprout) {
    // Ready for the second watering. Grow came as an overriding action, so no timer is left and
    // the sprout waits without wilting.
    plant.isWatered = false;
    return Tell(slot, Change::Grown);
  }
  // Goes on at full size too, so a weed of size 4 that is left alone strikes again every 6
  // seconds.
  After(slot, kWeedGrowing, true, &GardenPlot::Grow);
  Tell(slot, Change::Grown);
  if (plant.size >= kAttacks) KillWeedNeighbors(slot, plant.size == kMaxSize);
}

void GardenPlot::PullPlant(int slot) {
  // Told while the plant is still there for the listener to look at.
  Tell(slot, Change::Pulled);
  if (At(slot)->type == PlantType::Flower) --flowers_;
  SlotAt(slot) = {};
}

// ---- Weeds among themselves and others

// Never around the edge to the other side.
void GardenPlot::KillWeedNeighbors(int slot, bool includeDiagonal) {
  constexpr std::array<std::array<int, 2>, 8> kAround = {
      {{1, 0}, {1, -1}, {1, 1}, {-1, 0}, {-1, -1}, {-1, 1}, {0, -1}, {0, 1}}};
  // Size 3 reaches the four slots beside it and takes no ground; size 4 reaches eight and may take
  // up to three empty ones, trying those below first.
  int occupyCount = includeDiagonal ? 3 : 0;
  for (const auto& [down, right] : kAround) {
    // Row and column are checked apart: slot 6 plus 1 would be 7, which is the first of the next
    // row and no neighbor.
    const int row = slot / kColumns + down, column = slot % kColumns + right;
    if (down != 0 && right != 0 && !includeDiagonal) continue;
    if (row >= 0 && row < kRows && column >= 0 && column < kColumns)
      WeedAttack(row * kColumns + column, occupyCount);
  }
}

void GardenPlot::WeedAttack(int slot, int& occupyCount) {
  if (!At(slot)) {
    if (occupyCount-- > 0) Set(slot, PlantType::Weed);
    return;
  }
  const PlantType type = At(slot)->type;
  if (type == PlantType::Flower || type == PlantType::Tree) {
    Wilt(slot);
  } else if (type != PlantType::Weed) {
    PullPlant(slot);
  }
}

}  // namespace casmora
