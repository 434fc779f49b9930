#pragma once
#include <cstdint>
#include <random>
#include <vector>

namespace server {

// All draws of the backend. Ids and tokens don't come from here: nobody may foresee them.
class Random {
 public:
  void Seed(uint64_t seed) { generator_.seed(seed); }
  int64_t Between(int64_t lowest, int64_t highest) {  // both included
    if (highest <= lowest) return lowest;
    return lowest + static_cast<int64_t>(generator_() % static_cast<uint64_t>(highest - lowest + 1));
  }
  double Share() { return static_cast<double>(generator_() >> 11) * 0x1p-53; }  // in [0, 1)
  template <typename T>
  const T& Pick(const std::vector<T>& list) {
    return list[static_cast<size_t>(Between(0, static_cast<int64_t>(list.size()) - 1))];
  }

 private:
  std::mt19937_64 generator_{std::random_device()()};
};

}  // namespace server
