#pragma once
#include "core/Engine.h"
#include "engine/ui/InputField.h"

namespace casmora {

// How fast the camera of the tool beside it moves: the panel "Camera".
class CameraSettingsScript : public Component {
 public:
  Ref<InputField> ZoomInputField, PitchInputField, YawInputField;

 protected:
  void OnCreate() override;
  void OnEnable() override;
};

}  // namespace casmora
