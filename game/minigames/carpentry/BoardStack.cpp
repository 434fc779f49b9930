/*
 * Holds the rules of the stacking game as plain numbers: how much of a dropped board stays, when a
 * stack goes back, and how goals and speeds grow with the level. Drop measures the overlap with
 * the top board and makes the remainder the new top. AddMilestone saves the stack before it widens
 * the top, and RestoreMilestone returns to that state.
 */
#include "minigames/carpentry/BoardStack.h"

#include <algorithm>
#include <cmath>

namespace casmora {
namespace {

constexpr float kLeastOverlap = 0.45f, kPerfectOverlap = 0.99f;
constexpr float kWider = 1.25f, kNarrowest = 0.2f;  // of the first board

// A table may be shorter than the game is long.
template <typename Value>
Value At(const std::map<int, Value>& table, int level, Value otherwise) {
  // Takes the entry of the highest level that isn't above the one asked for. Level 12 in a table
  // that ends at 10 gets the entry of 10; a level before the first entry gets the fallback.
  auto after = table.upper_bound(level);
  return after == table.begin() ? otherwise : std::prev(after)->second;
}

}  // namespace

const BoardStack::Levels& BoardStack::Levels::BuiltIn() {
  static const Levels levels{
      {{1, 10}, {2, 16}, {3, 22}, {4, 28}, {5, 36}, {6, 45}, {7, 55}, {8, 70}, {9, 90}, {10, 120}},
      {{1, 1.2f},
       {2, 1.2f},
       {3, 1.3f},
       {4, 1.4f},
       {5, 1.5f},
       {6, 1.6f},
       {7, 1.8f},
       {8, 2},
       {9, 2.2f},
       {10, 2.2f}},
      {{1, 3}}};
  return levels;
}

int BoardStack::Levels::Goal(int level) const {
  const int last = thresholds.empty() ? 0 : thresholds.rbegin()->first;
  // With the built-in table, level 12 needs 120 + 20 * 2 = 160 boards.
  return At(thresholds, level, StartingBoardsCount) + kRecurringMilestone * std::max(0, level - last);
}

// From the second level after the last one on it is a little faster.
float BoardStack::Levels::Speed(int level) const {
  const int last = speeds.empty() ? 0 : speeds.rbegin()->first;
  return At(speeds, level, 1.0f) + (level > last + 1 ? 0.25f : 0);
}

float BoardStack::Levels::MilestoneSpeed(int level) const {
  return At(milestoneSpeeds, level, 3.0f);
}

float BoardStack::Overlap(float center) const {
  // Holds for two boards of equal width: at width 200, a shift of 50 leaves 0.75.
  return std::max(0.0f, 1 - std::abs(center - top_.center) / top_.width);
}

BoardStack::Landing BoardStack::Drop(float center) {
  const float overlap = Overlap(center);
  // A miss leaves the stack untouched, so the caller can still measure against the same top.
  if (overlap < kLeastOverlap) return Landing::Missed;
  ++count_;
  if (overlap > kPerfectOverlap) return Landing::Perfect;
  const Board dropped{center, top_.width};
  // With a top of width 200 around 0 and a board dropped at 50, -50 to 100 is shared: the new top
  // has center 25 and width 150.
  const float left = std::max(top_.Left(), dropped.Left()), right = std::min(top_.Right(), dropped.Right());
  top_ = {(left + right) / 2, right - left};
  return Landing::Cut;
}

void BoardStack::AddMilestone() {
  // Saved before the widening and the count, so a restore also takes the milestone board away.
  milestone_ = {top_, count_};
  // The limits refer to the first width. With a base of 200, a top of 100 becomes 125, one of 10
  // becomes 40, and none gets wider than 250.
  top_.width = std::clamp(top_.width * kWider, base_ * kNarrowest, base_ * kWider);
  ++count_;
}

void BoardStack::RestoreMilestone() {
  top_ = milestone_.top;
  count_ = milestone_.count;
}

}  // namespace casmora
