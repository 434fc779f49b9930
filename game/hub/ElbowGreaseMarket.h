#pragma once
#include <cstdint>

#include "core/Engine.h"

namespace casmora {

// Elbow grease grows on its market until it is collected.
class ElbowGreaseMarket : public Component {
 public:
  static constexpr int REFRESH_COLLECTION_TIME_10S = 1;
  static constexpr uint64_t kGrowthStep = REFRESH_COLLECTION_TIME_10S * 10'000;

  float Rate() const;       // grown since the last collection
  int64_t Waiting() const;  // what a collection gives now, with what multiplies it
  float RatePerHour() const { return collectionRate * 3600; }
  void CollectSoftCurrency();
  void Grow();  // when it is time
  // After a clock that ran ahead, what has been may lie before us.
  void CorrectTo(uint64_t time);

  float currentCollection = 0;
  float collectionRate = 0;  // a second
  int collectionCap = 0;
  int currencySoftCap = 0;  // the most that one collection gives
  uint64_t refreshCollection = 0, lastCollection = 0, lastCollectionSurplus = 0;
  Event<> collectionChanged;  // it has grown, or was emptied

 private:
  static float Multiplier();
  void TakeCollected(int64_t total, int64_t expected);
};

}  // namespace casmora
