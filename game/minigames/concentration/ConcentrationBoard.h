#pragma once
#include <string>
#include <vector>

#include "engine/base/Random.h"

namespace casmora {

// Pairs of covered cards, two of which are turned at a time. The wild card goes with any other one, and
// finds that one's twin as well.
class ConcentrationBoard {
 public:
  static constexpr const char* WILD_CARD = "wildcard";
  static constexpr int kLastLevel = 10;  // later ones are like it
  struct Layout {
    int columns, rows;
    int similar;  // pictures of which there is a second pair in another colour
  };
  static const Layout& LayoutOf(int level);

  // A picture is an icon's name and its look: "saw_1".
  void Deal(int level, std::vector<std::string> iconNames, engine::Random& random);
  const std::vector<std::string>& Cards() const { return cards_; }

  bool Turn(int card);         // false when it may not be turned now
  bool IsChosen() const;       // there is something to compare
  std::vector<int> Compare();  // the cards that are found now; none: both are covered again
  const std::vector<int>& Turned() const { return turned_; }
  bool IsFound(int card) const { return isFound_[static_cast<size_t>(card)]; }
  bool IsCleared() const { return left_ == 0; }

 private:
  bool IsWild(int card) const { return cards_[static_cast<size_t>(card)] == WILD_CARD; }

  std::vector<std::string> cards_;
  std::vector<bool> isFound_;
  int left_ = 0;
  std::vector<int> turned_;
};

}  // namespace casmora
