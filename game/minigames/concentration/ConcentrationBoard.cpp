/*
 * Deals the cards of a level and decides which turned ones belong together. Deal fills cards_ and
 * resets the rest of the state. After that, Turn collects card indexes in turned_ until IsChosen
 * holds, and Compare empties turned_ and marks what was found. left_ counts the cards not yet
 * found.
 */
#include "minigames/concentration/ConcentrationBoard.h"

#include <algorithm>
#include <array>

namespace casmora {

// Levels outside 1 to 10 are clamped, so level 14 gets the 6 by 5 layout.
const ConcentrationBoard::Layout& ConcentrationBoard::LayoutOf(int level) {
  static constexpr std::array<Layout, kLastLevel> kLayouts = {{{3, 2, 0},
                                                               {4, 2, 0},
                                                               {3, 3, 0},
                                                               {4, 3, 0},
                                                               {5, 3, 3},
                                                               {4, 4, 4},
                                                               {5, 4, 5},
                                                               {5, 5, 5},
                                                               {5, 5, 6},
                                                               {6, 5, 7}}};
  return kLayouts[static_cast<size_t>(std::clamp(level, 1, kLastLevel) - 1)];
}

void ConcentrationBoard::Deal(int level, std::vector<std::string> iconNames, engine::Random& random) {
  const Layout& layout = LayoutOf(level);
  // Level 5 has 5 x 3 = 15 cards: 7 pairs less the 3 similar ones leave 4 icons, and the odd card
  // is wild. iconNames must hold at least that many names, or at() throws.
  const int cards = layout.columns * layout.rows, icons = cards / 2 - layout.similar;
  random.Shuffle(iconNames);
  cards_.clear();
  for (int i = 0; i < icons; ++i) {
    const std::string& icon = iconNames.at(static_cast<size_t>(i));
    cards_.insert(cards_.end(), 2, icon + "_1");
    if (i < layout.similar) cards_.insert(cards_.end(), 2, icon + "_" + std::to_string(random.Int(2, 5)));
  }
  if (cards % 2 == 1) cards_.push_back(WILD_CARD);
  random.Shuffle(cards_);
  isFound_.assign(cards_.size(), false);
  left_ = cards;
  turned_.clear();
}

bool ConcentrationBoard::Turn(int card) {
  if (IsChosen() || IsFound(card) || std::ranges::count(turned_, card)) return false;
  turned_.push_back(card);
  return true;
}

bool ConcentrationBoard::IsChosen() const {
  // In an odd deal the wild card can be the last one left, and then a single turned card is
  // enough.
  return turned_.size() == 2 || (turned_.size() == 1 && left_ == 1);
}

std::vector<int> ConcentrationBoard::Compare() {
  std::vector<int> found = std::exchange(turned_, {});
  if (found.size() == 2) {
    const int wild = IsWild(found[0]) ? 0 : IsWild(found[1]) ? 1 : -1;
    const std::string& picture = cards_[static_cast<size_t>(found[wild == 0 ? 1 : 0])];
    // The twin is still covered, so it is looked up by its picture: the wild card with saw_1 finds
    // the other saw_1 but no saw_3, and left_ drops by three.
    if (wild >= 0) {
      for (int card = 0; card < static_cast<int>(cards_.size()); ++card)
        if (cards_[static_cast<size_t>(card)] == picture && !std::ranges::count(found, card))
          found.push_back(card);
    } else if (cards_[static_cast<size_t>(found[1])] != picture) {
      return {};
    }
  }
  for (int card : found) isFound_[static_cast<size_t>(card)] = true;
  left_ -= static_cast<int>(found.size());
  return found;
}

}  // namespace casmora
