#pragma once
#include "core/Engine.h"
#include "hub/UISoundType.h"

namespace casmora {

// What animations of the interface call at their marks.
class AnimEvents : public Component {
 public:
  void PlayUISound(int soundType);
  void ScreenHidden();  // a loading screen covers everything
  void ScreenClear();   // it has gone

  // A flying icon has reached its counter.
  void CollectSoft();
  void CollectHearts();
  void CollectCapital();
  void CollectWorker();
};

}  // namespace casmora
