#pragma once
#include <optional>

#include "core/Engine.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "house/camera/HouseOrbits.h"

namespace casmora {

// The camera at a house: where it stands in each view, and how fingers move it within one.
class HouseCamera : public Component {
 public:
  void InitCamera();                              // the house stands; begins outside, over its corner
  void FitRoom(const Bounds& ground, int floor);  // before a room is entered
  void FitInto(float share);                      // of the screen's width: a menu covers the rest
  CameraOrbit OrbitOf(UIState view, int floor) const { return orbits_.Get(view, floor, Bearing()); }
  // From now on fingers move it in this view. Returns where it belongs there.
  Vector3 Enter(UIState view, const CameraOrbit& orbit, float bearing);

  // As fingers move, in pixels.
  void RotateCamera(float degrees);
  void PanCamera(Vector2 startPosition, Vector2 movement);
  void BeginPinch() { beyondLimit_ = 0; }
  // True when the player pinches out of the view: beyond its outer limit, with a pinch that began there.
  bool ZoomCamera(float pinch);

  // ---- In the photo mode
  void Pan(float share);                    // sideways, by a part of what one sees
  void SetFraming(float lift, float tilt);  // from where the eye usually is, in units and degrees upwards
  struct Stand {
    UIState view = UIState::Exterior;
    CameraOrbit orbit;
    float bearing = 0, lift = 0, tilt = 0, fieldOfView = 0;
  };
  Stand WhereItStands() const;
  void GoBackTo(const Stand& stand);  // within the same view

  // Outside: at 1 from lower down, with the whole house below the middle of the sky; at 0 as usual.
  void Admire(float share);
  float Admires() const { return admires_; }
  // In a room: for a moment it comes closer to something new. A touch ends that.
  void Behold(const Vector3& thing);
  void Shake();  // something heavy has landed there

  // On the house or the player's room, from where the camera is now.
  void Focus(UIState view, float seconds = INFINITY) const;
  // Turns to the house and sees less around it, unless the picture shows only a part of it anyway.
  void FillPicture(float aspect) const;
  void TakePhoto();  // of what one sees
  SpritePtr photo;   // the last one: the house from outside, wherever one is now
  SpritePtr TakeGardenView();

  float Distance() const { return orbit_.Distance(TraitsOf(view_).pitch) * (1 + framing_.farther); }
  float Bearing() const { return BearingOf(GetTransform()->Rotation()); }

 protected:
  void OnUpdate() override;

 private:
  using Portrait = std::function<SpritePtr(Camera& camera, const Bounds& house, float bearing)>;
  SpritePtr TakeFromStreet(const Portrait& take);
  void FitScreen();
  Vector3 PlaceOnOrbit() const;
  void ComeCloser(float seconds);
  Vector3 StepToBeheld(const Vector3& position, const Quaternion& look) const;
  void Place();
  void Slide(const Vector3& move);
  // Before whatever stands between the middle of the room and the position.
  Vector3 CalculateCameraPositionToAvoidBlocking(const Vector3& position) const;

  HouseOrbits orbits_;
  HouseBoxes boxes_;
  Bounds ground_;  // of the room that the player was in last
  int groundFloor_ = 0;
  float aspect_ = 0;  // of the screen that all was fitted to
  UIState view_ = UIState::Exterior;
  CameraOrbit orbit_;
  Framing framing_;
  float bearing_ = 0;
  float lift_ = 0, tilt_ = 0;
  float admires_ = 0;
  Vector3 beheld_;
  float beholds_ = 0, closer_ = 0;    // seconds left, and the share of the way that it has come
  float shakes_ = 0;                  // seconds left
  std::optional<float> beyondLimit_;  // how far the pinch went; nothing once it has moved the camera
};

}  // namespace casmora
