#pragma once
#include <vector>

namespace casmora {

// How many buyers of each kind look for a house in a neighbourhood, by Offer's characteristics.
struct BuyerWeights {
  std::vector<int> familySize, job, lifestyle, aesthetics;

  static BuyerWeights Of(int neighborhoodId);
  static std::vector<float> Shares(const std::vector<int>& weights);  // of 1
};

}  // namespace casmora
