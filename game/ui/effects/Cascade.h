#pragma once
#include "core/Engine.h"

namespace casmora {

// Whenever its object appears, the parts of it follow one after the other.
class Cascade : public Component {
 public:
  void PopUp();  // each out of nothing, with time to look at it

  bool movesInside = false;  // what is in the parts, since they are as large as the screen

 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Show(float age);

  float age_ = 0;  // seconds
  bool isPopping_ = false;
};

}  // namespace casmora
