/*
 * Lets the zoom, pitch and yaw speeds of the UserInterfaceScript above it be typed into three
 * fields. OnCreate passes edits on to it, and OnEnable fills the fields with its current speeds.
 */
#include "tools/CameraSettings.h"

#include "tools/ToolInput.h"

namespace casmora {

DESCRIBE(CameraSettingsScript) {
  Field("ZoomInputField", &CameraSettingsScript::ZoomInputField);
  Field("PitchInputField", &CameraSettingsScript::PitchInputField);
  Field("YawInputField", &CameraSettingsScript::YawInputField);
}

void CameraSettingsScript::OnCreate() {
  auto sets = [this](InputField& field, float UserInterfaceScript::*speed) {
    field.onChange.Add(
        [this, speed](const std::string& text) {
          // Text that is no number, such as a half-typed one, leaves the last speed in force.
          if (const auto number = ParseNumber<float>(text))
            GetInParents<UserInterfaceScript>()->*speed = *number;
        },
        this);
  };
  sets(*ZoomInputField, &UserInterfaceScript::ZoomSpeed);
  sets(*PitchInputField, &UserInterfaceScript::PitchSpeed);
  sets(*YawInputField, &UserInterfaceScript::YawSpeed);
}

void CameraSettingsScript::OnEnable() {
  const auto* input = GetInParents<UserInterfaceScript>();
  if (!input) return;  // drawn by itself
  // Set silently, so that showing a speed doesn't set off onChange and write it back.
  ZoomInputField->SetTextSilently(fmt::format("{}", input->ZoomSpeed));
  PitchInputField->SetTextSilently(fmt::format("{}", input->PitchSpeed));
  YawInputField->SetTextSilently(fmt::format("{}", input->YawSpeed));
}

}  // namespace casmora
