#pragma once
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Counts the money trees that the player has collected since the game began.
class QuillonTreeManager : public Component {
 public:
  static constexpr int quillonTreeCounter = 3;  // no more than these count

  void QuillonTreeCheck();  // once a second

  bool AreTreesCollected() const { return areTreesCollected_; }
  int Tracker = 0;  // a sold house takes one away

 private:
  bool areTreesCollected_ = false;
  std::vector<Vector4> seedChecker_;
};

}  // namespace casmora
