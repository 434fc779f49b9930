#pragma once
#include "core/Engine.h"
#include "engine/ui/Text.h"

namespace casmora {

// Frame time and place, along the top of the screen. Only developers' builds show it.
class FPSDisplay : public Component {
 public:
  Ref<Text> label;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  static std::string AdditionalInfo();

  static inline Ref<FPSDisplay> instance_;
  float deltaTime_ = 0;  // smoothed
};

}  // namespace casmora
