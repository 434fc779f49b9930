#pragma once
#include "core/Engine.h"

namespace casmora {

// Whenever its object appears, the parts of it follow one after the other.
class Cascade : public Component {
 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Show(float age);

  float age_ = 0;  // seconds
};

}  // namespace casmora
