#pragma once
#include <map>

namespace casmora {

// Boards on top of each other. Each is cut to what lies on the one below, so a careless hand soon has little
// left to build on. A won level brings a wider one.
class BoardStack {
 public:
  static constexpr int StartingBoardsCount = 4;   // that stand there already
  static constexpr int kRecurringMilestone = 20;  // boards of each level after the last one

  struct Board {
    float center = 0, width = 0;

    float Left() const { return center - width / 2; }
    float Right() const { return center + width / 2; }
  };
  enum class Landing { Missed, Cut, Perfect };

  // How the levels get harder.
  struct Levels {
    std::map<int, int> thresholds;         // boards that win a level
    std::map<int, float> speeds;           // of the crane
    std::map<int, float> milestoneSpeeds;  // while it brings a wider board
    static const Levels& BuiltIn();

    int Goal(int level) const;
    float Speed(int level) const;
    float MilestoneSpeed(int level) const;
  };

  explicit BoardStack(float width) : base_(width), top_{0, width} {}

  const Board& Top() const { return top_; }
  int Count() const { return count_; }
  float Overlap(float center) const;  // the share of the top that a board as wide would cover there

  // A board as wide as the top one comes down; what is left of it is the new top.
  Landing Drop(float center);

  // A wider one is laid on top. Should the level after it be lost, the stack goes back to the one below.
  void AddMilestone();
  void RestoreMilestone();

 private:
  struct State {
    Board top;
    int count = StartingBoardsCount;
  };

  float base_;
  Board top_;
  int count_ = StartingBoardsCount;
  State milestone_{top_};
};

}  // namespace casmora
