#pragma once
#include "core/Engine.h"

namespace casmora {

// Beside a panel that pops up: it leaves into the button that it came from, which gives a start as it takes
// the panel in. When that button is out of sight the panel drops.
class WayHome : public Component {
 public:
  static WayHome& Of(Object& panel);  // made at its first use

  void Come();  // from whatever was pressed last
  void Go();

  Ref<Object> button;  // the only way there, whoever opened the panel

 protected:
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  Object* Home() const;
  void Stop();

  Ref<Object> pressed_;
  Vector2 way_, start_;
  bool isLeaving_ = false;
};

}  // namespace casmora
