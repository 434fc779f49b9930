#pragma once
#include <functional>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"
#include "partnershop/RavurerInteriorLocation.h"

namespace casmora {

// The player's eye in the partner's shop. It stands at one of five places and flies between them.
class RavurerLandmarkInteriorCameraScript : public Component {
 public:
  using Location = RavurerInteriorLocation;
  using Callback = std::function<void()>;

  void SetCameraPosition(Location location);
  void FlyTo(Location destination, Callback arrived);
  // The screen gets dark for a moment, in which the action runs.
  void FadeInAndOutWithActionInBackground(Callback action);

  Location CurrentLocation() const { return location_; }
  bool IsMoving() const { return flight_.IsRunning(); }
  bool IsBusy() const { return IsMoving() || fade_.IsRunning(); }

  // Narrow screens see more of the height, so that all see the same of the width. `wide` is for a screen of
  // 2.165 : 1, `narrow` for one of 1.33 : 1.
  static float FieldOfView(float wide, float narrow, float aspect);

  Ref<Transform> LobbyViewTransform, DecorViewTransform, OwnedPropsViewTransform, FuturePropsViewTransform,
      PhygitalPropsViewTransform;
  Ref<UIImage> TintCanvas;
  float baseViewAngle2 = 56;  // of the narrow screen

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  const Transform& ViewFrom(Location location) const;
  Task Fly(Location destination, Callback arrived);
  Task Fade(Callback action);

  Location location_ = Location::NONE;
  float wideView_ = 0;
  TaskHandle flight_, fade_;
};

}  // namespace casmora
