#pragma once
#include <array>
#include <functional>
#include <optional>
#include <vector>

#include "engine/base/Random.h"

namespace casmora {

enum class PlantType { Weed, Flower, FlowerSprout, TreeSprout, Tree, WiltedFlower, WiltedTree, WiltedSprout };

// What comes up in the garden by itself, and what becomes of it when it is watered, pulled or left alone.
class GardenPlot {
 public:
  static constexpr int kRows = 3, kColumns = 7, kSlots = kRows * kColumns;
  static constexpr int kLastLevel = 10;  // later ones are like it
  static constexpr int kMaxSize = 4;     // of weeds

  struct Level {
    int weeds, flowerSprouts, treeSprouts;  // seconds from one to the next
    int leastWeeds, mostWeeds;              // at a time
    int fruits, flowers;                    // that win it
    int seconds;
  };
  static const Level& LevelAt(int level);

  struct Plant {
    PlantType type;
    int size = 1;  // weeds and young trees grow
    bool hasFruit = false, isWatered = false, isWaterLogged = false;
    PlantType revivesInto = type;
  };
  enum class Change { Planted, Grown, Blossomed, Wilted, Watered, BoreFruit, Picked, Pulled };

  explicit GardenPlot(engine::Random& random) : random_(random) {}

  void Start(int level);
  void Advance(float seconds);
  // False when there is nothing to do.
  bool Tap(int slot);      // waters
  bool SwipeUp(int slot);  // pulls, picks or trims

  const std::optional<Plant>& At(int slot) const { return slots_[static_cast<size_t>(slot)].plant; }
  int Fruits() const { return fruits_; }
  int Flowers() const { return flowers_; }
  bool IsWon() const { return fruits_ >= level_->fruits && flowers_ >= level_->flowers; }

  std::function<void(int slot, Change change)> changed;  // called before a plant goes, else after

 private:
  struct Pending {
    float left;      // seconds
    bool overrides;  // all that is pending then is given up for it
    std::function<void()> action;
  };
  struct Slot {
    std::optional<Plant> plant;
    std::vector<Pending> pending;
    float rest = 0;  // seconds until the next touch counts
  };

  Slot& SlotAt(int slot) { return slots_[static_cast<size_t>(slot)]; }
  bool IsTouchable(int slot);
  void Tell(int slot, Change change) const;
  void After(int slot, float seconds, bool overrides, void (GardenPlot::*action)(int slot));
  void AdvanceSlot(int slot, float seconds);

  void Spawn();
  void SpawnPlant(PlantType type);
  std::vector<int> FreeSlots(bool forTrees) const;
  bool IsForTrees(int slot) const { return level_->fruits > 0 && slot / kColumns == 1; }
  void Set(int slot, PlantType type);

  void Blossom(int slot);
  void Wilt(int slot);
  void BearFruit(int slot);
  void WaterLog(int slot);
  void RemoveWaterLog(int slot);
  void HideWater(int slot) { SlotAt(slot).plant->isWatered = false; }
  void Grow(int slot);
  void PullPlant(int slot);
  void KillWeedNeighbors(int slot, bool includeDiagonal);
  void WeedAttack(int slot, int& occupyCount);

  engine::Random& random_;
  const Level* level_ = &LevelAt(1);
  std::array<Slot, kSlots> slots_;
  int fruits_ = 0, flowers_ = 0;
  float timer_ = 0, nextWeed_ = 0, nextSprout_ = 0, nextTreeSprout_ = 0;
};

}  // namespace casmora
