#pragma once
#include <functional>

#include "core/Engine.h"
#include "engine/input/Gestures.h"

namespace casmora {

// How fingers turn, move and zoom the house's camera within its view, from the gestures beside it. Where they
// lead out of it, others decide.
class HouseGestures : public Component {
 public:
  static inline bool turnsOnTheSpot = false;  // for developers: in a room, not around its middle

  bool MayMove(const Gesture& gesture) const;

  std::function<bool()> isFree = [] { return true; };   // nothing else wants the fingers
  std::function<bool()> mayPan = [] { return false; };  // with two fingers
  Event<> pinchedOut;                                   // beyond the view's outer limit

 protected:
  void OnCreate() override;

 private:
  void Turn(const Gesture& gesture) const;
  void Pan(const Gesture& gesture) const;
  void Zoom(const Gesture& gesture);
};

}  // namespace casmora
