#pragma once
#include "core/Engine.h"

namespace casmora {

// Turns the corner of a page: its front lies folded back about the line half way to it.
class CurlEf : public Component {
 public:
  Ref<Transform> _Front, _Mask, _GradOutter;

 protected:
  void OnLateUpdate() override;
};

}  // namespace casmora
