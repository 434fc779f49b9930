#pragma once
#include <cstdint>
#include <span>
#include <utility>

namespace engine {

// Random numbers that are the same on every machine: a house's seed gives its price, so the first draws
// count.
class Random {
 public:
  // Houses come from the game generator alone. The others keep looks, buyers and card decks from disturbing
  // it.
  static Random& Game();
  static Random& Effects();
  static Random& Offers();
  static Random& Shuffles();
  static void SeedAll(uint64_t seed);  // the four; without it they start with the time

  Random();  // seeded with the time
  explicit Random(uint64_t seed) : state_(seed) {}

  void Seed(uint64_t seed) { state_ = seed; }
  int Int(int from, int before);      // `from` when there is nothing in between
  float Float(float from, float to);  // both ends included
  float Float() { return Float(0, 1); }

  template <typename List>
  void Shuffle(List& list) {
    for (int i = static_cast<int>(std::size(list)) - 1; i > 0; --i) {
      std::swap(list[static_cast<size_t>(i)], list[static_cast<size_t>(Int(0, i + 1))]);
    }
  }

 private:
  uint32_t Next();
  uint64_t state_;
};

}  // namespace engine
