#pragma once
#include <optional>
#include <vector>

namespace casmora {

// How the cards lie. The device keeps them until the game is over, so that one that was left goes on later
// that day.
struct HouseRushTable {
  std::vector<int> items;     // pictures of the board, by place
  std::vector<int> tiles;     // of the deck's cards: where each belongs
  std::vector<size_t> picks;  // cards that were turned
  int previousWinRewardAmount = 0;
  bool isAdWatched = false;

  void Deal();  // a new game of the same visit
  void Keep() const;
  static void Forget();
  static std::optional<HouseRushTable> Waiting();
};

}  // namespace casmora
