/*
 * Moves the main camera by timed flights, by fingers and by the designers' mouse and keys. A
 * flight fixes its speeds at the start, and UpdateCamera applies them each frame; meanwhile the
 * Touch methods do nothing. Finger moves are measured on a level plane: two screen points become
 * rays, and the distance between their hits becomes the camera's step. When the finger lifts, the
 * last step becomes the velocity of the camera's Body, which its drag slows down.
 */
#include "world/CameraManagerScript.h"

#include "core/GameEvents.h"
#include "engine/input/Keys.h"
#include "engine/render/Graphics.h"
#include "world/SplineFollower.h"

namespace casmora {

DESCRIBE(CameraManagerScript) {
  Field("cam", &CameraManagerScript::cam).Optional();
  Field("min", &CameraManagerScript::min);
  Field("max", &CameraManagerScript::max);
  Field("xRotationMin", &CameraManagerScript::xRotationMin);
  Field("xRotationMax", &CameraManagerScript::xRotationMax);
  Field("moveResistanceFactor", &CameraManagerScript::moveResistanceFactor);
  Field("zoomSpeedFactor", &CameraManagerScript::zoomSpeedFactor);
  Field("rotateSpeedFactor", &CameraManagerScript::rotateSpeedFactor);
  Field("touchEndThreshold", &CameraManagerScript::touchEndThreshold);
  Field("autoMoveTime", &CameraManagerScript::autoMoveTime);
}

namespace {

constexpr float kGround = 1;                  // the level on which fingers move
constexpr float kLowest = 20, kHighest = 80;  // degrees above the focus
constexpr float kMouseSpeed = 0.05f;          // units for each pixel
constexpr float kStep = 0.1f;
constexpr float kFlightSpeed = 2;  // units a second

Ref<CameraManagerScript> instance;

// The angle of the camera over the horizontal, seen from the focus: 10 up and 10 away gives 45
// degrees, straight overhead gives 90.
float Elevation(const Vector3& camera, const Vector3& focus) {
  Vector3 away = camera - focus;
  return Degrees(std::atan2(away.y, std::hypot(away.x, away.z)));
}

}  // namespace

std::optional<Vector3> OnLevel(const Ray& ray, float y) {
  Vector3 direction = ray.direction.Normalized();
  // A ray this level would meet the plane extremely far away or not at all, and the division below
  // would fail at 0.
  if (std::abs(direction.y) < 1e-5f) return std::nullopt;
  float distance = (y - ray.origin.y) / direction.y;
  // From height 21 with a direction y of -0.5, level 1 is (1 - 21) / -0.5 = 40 units away. A
  // negative distance means the level lies behind the ray.
  return distance > 0 ? std::optional(ray.origin + direction * distance) : std::nullopt;
}

CameraManagerScript* CameraManagerScript::S() {
  return instance.Get();
}

void CameraManagerScript::OnCreate() {
  instance = this;
}

void CameraManagerScript::ResetCamera() {
  cam = Camera::Main();
}

void CameraManagerScript::UpdateCamera() {
  if (!cam) ResetCamera();
  if (!cam) return;
  // Set every frame, so it also reaches the Body of a camera that was taken later.
  if (Body* body = GetBody()) body->drag = moveResistanceFactor;
  if (!isAutoMove_) return;
  // Tested before the next step, so the event comes one update after the last piece of the flight.
  // The flag is cleared first, which lets a listener start another flight at once.
  if (autoMoveCounter_ >= autoMoveTime) {
    isAutoMove_ = false;
    return Raise(Events::CameraAutoMoveComplete);
  }
  float seconds = std::min(Clock::Delta(), autoMoveTime - autoMoveCounter_);
  // The last step is cut to the time left so the flight ends on its target: 0.5 seconds in frames
  // of 0.2 go as 0.2, 0.2, 0.1. The counter is then set to the full time itself, as a sum of
  // floats might stay just below it.
  autoMoveCounter_ = seconds < Clock::Delta() ? autoMoveTime : autoMoveCounter_ + seconds;
  Fly(seconds);
}

// ---- Flights

void CameraManagerScript::Fly(float seconds) {
  Transform& place = *cam->GetTransform();
  place.Translate(autoMoveSpeed_ * seconds, Space::World);
  // Both turns are around the camera's own position, so they change where it looks without bending
  // its path.
  place.RotateAround(place.Position(), Vector3::Up(), autoMoveAngle_ * seconds);
  place.RotateAround(place.Position(), place.Right(), autoMoveAngleVerticle_ * seconds);
  cam->fieldOfView += autoMoveFOV_ * seconds;
}

void CameraManagerScript::StartFlight(const Vector3& targetPosition) {
  isAutoMove_ = true;
  autoMoveCounter_ = 0;
  // The speed is a world distance for each second, so autoMoveTime must be above 0.
  autoMoveSpeed_ = (targetPosition - cam->GetTransform()->Position()) / autoMoveTime;
  Raise(Events::CameraAutoMoveStarted);
}

void CameraManagerScript::CameraAutoFlyToPoint(const Vector3& targetPosition, float RotatingAngle,
                                               float RotatingAngleVerticle, float fov) {
  if (!cam) ResetCamera();
  // A flight under way is never redirected; a second request is dropped.
  if (isAutoMove_ || !cam) return;
  autoMoveAngle_ = RotatingAngle / autoMoveTime;
  autoMoveAngleVerticle_ = RotatingAngleVerticle / autoMoveTime;
  autoMoveFOV_ = fov / autoMoveTime;
  StartFlight(targetPosition);
}

void CameraManagerScript::CameraAutoFlyTo(const Vector3& LookAtPoint, float Y) {
  if (!cam) ResetCamera();
  if (isAutoMove_ || !cam) return;
  // Goes back from the point along the line of sight until height Y, so the camera keeps its
  // direction and ends with the point in the middle. Looking down at 45 degrees on a point at
  // height 0, a Y of 10 puts it 10 above and 10 behind. If that line doesn't reach Y, no flight
  // starts.
  Vector3 back = -cam->GetTransform()->Forward();
  if (auto target = OnLevel({LookAtPoint, back}, Y)) CameraAutoFlyToPoint(*target, 0, 0, 0);
}

// ---- Fingers

std::optional<Vector3> CameraManagerScript::GroundAt(Vector2 screenPoint) const {
  // Uses cam without a check, so callers test it first.
  return OnLevel(cam->ScreenToRay(screenPoint), kGround);
}

std::optional<Vector3> CameraManagerScript::Focus() const {
  return GroundAt(Graphics::Size() * 0.5f);
}

bool CameraManagerScript::IsInside(const Vector3& position) const {
  return position.x >= min.x && position.x <= max.x && position.y >= min.y && position.y <= max.y &&
         position.z >= min.z && position.z <= max.z;
}

void CameraManagerScript::TouchStop() {
  Body* body = GetBody();
  if (!isAutoMove_ && body) body->velocity = {};
}

void CameraManagerScript::TouchMove(Vector2 startPosition, Vector2 deltaPosition, float deltaTime) {
  if (deltaTime == 0 || isAutoMove_ || !cam) return;
  auto from = GroundAt(startPosition), to = GroundAt(startPosition + deltaPosition);
  if (!from || !to) return;
  Vector3 move = *to - *from, position = cam->GetTransform()->Position();
  // Each axis is judged alone, and a step over the limit is dropped, not shortened: at 99 with a
  // limit of 100, a step of 2 becomes 0. The other axes still move, so the camera slides along the
  // edge.
  auto keep = [](float at, float by, float least, float most) {
    return at + by < least || at + by > most ? 0 : by;
  };
  SimpleMove({keep(position.x, move.x, min.x, max.x), keep(position.y, move.y, min.y, max.y),
              keep(position.z, move.z, min.z, max.z)});
  // Remembered for TouchMoveEnd, which makes the drift out of it.
  lastDeltaPosition_ = deltaPosition;
  lastDeltaTime_ = deltaTime;
}

void CameraManagerScript::TouchMoveEnd(Vector2 startPosition) {
  if (lastDeltaTime_ == 0 || isAutoMove_ || !cam || lastDeltaPosition_.Length() < touchEndThreshold) return;
  auto from = GroundAt(startPosition), to = GroundAt(startPosition + lastDeltaPosition_);
  // Ground distance by time: 2 units in 0.1 seconds give a drift of 20 units a second.
  if (from && to) SimpleMoveEnd((*to - *from) / lastDeltaTime_);
}

void CameraManagerScript::TouchTwist(float degree) {
  if (isAutoMove_ || !cam) return;
  auto focus = Focus();
  if (!focus) return;
  cam->GetTransform()->RotateAround(*focus, Vector3::Up(), rotateSpeedFactor * degree);
  // Keeps the focus in the middle after the turn.
  cam->GetTransform()->LookAt(*focus);
}

void CameraManagerScript::TouchRotateVertical(float degree) {
  if (isAutoMove_ || !cam) return;
  auto focus = Focus();
  Transform& place = *cam->GetTransform();
  if (!focus) return;
  float elevation = Elevation(place.Position(), *focus) + degree;
  // A turn past the limit is refused as a whole: 75 degrees plus 10 does nothing. This also keeps
  // the camera from going straight overhead, where LookAt has no clear upward direction.
  if (elevation < kLowest || elevation > kHighest) return;
  place.RotateAround(*focus, place.Right(), degree);
  place.LookAt(*focus);
}

void CameraManagerScript::TouchPinch(float moveSpeed) {
  if (isAutoMove_ || !cam) return;
  Vector3 step = cam->GetTransform()->Forward() * (moveSpeed * zoomSpeedFactor);
  // All or nothing, unlike TouchMove: dropping a single axis would push the camera off its line of
  // sight.
  if (IsInside(cam->GetTransform()->Position() + step)) SimpleMove(step);
}

void CameraManagerScript::TouchPinchEnd(float moveSpeed) {
  if (isAutoMove_ || !cam || Clock::Delta() == 0) return;
  // moveSpeed is the way of one frame here, so dividing by the frame's time gives units a second.
  SimpleMoveEnd(cam->GetTransform()->Forward() * (moveSpeed / Clock::Delta()));
}

void CameraManagerScript::SimpleMove(const Vector3& distance) {
  if (cam) cam->GetTransform()->Translate(distance, Space::World);
}

void CameraManagerScript::SimpleMoveEnd(const Vector3& speed) {
  if (Body* body = GetBody()) body->velocity = speed;
}

void CameraManagerScript::CameraMoveTo(const Vector3& position) {
  if (!cam) return;
  const Transform& place = *cam->GetTransform();
  Vector3 away = position - place.Position(), forward = place.Forward();
  // Takes out the part of the way along the line of sight, so the camera slides sideways and keeps
  // its depth. Looking along z, a way of (3, 0, 10) becomes (3, 0, 0).
  SimpleMove(away - forward * away.Dot(forward));
}

// ---- Bounds

void CameraManagerScript::CheckBounds() {
  if (!cam) return;
  Vector3 at = cam->GetTransform()->Position();
  // Pulls a camera outside the box to the nearest point in it, where the finger moves refuse the
  // step instead.
  cam->GetTransform()->SetPosition(
      {std::clamp(at.x, min.x, max.x), std::clamp(at.y, min.y, max.y), std::clamp(at.z, min.z, max.z)});
}

void CameraManagerScript::FixInvalidPosition() {
  if (!cam) return;
  CheckBounds();
  Vector3 turn = cam->GetTransform()->Euler();
  turn.x = std::clamp(turn.x, xRotationMin, xRotationMax);
  cam->GetTransform()->SetEuler(turn);
}

// A little inside of the limits, so that the next step isn't stopped by them.
void CameraManagerScript::CheckBoundsRotation() {
  if (!cam) return;
  Vector3 turn = cam->GetTransform()->Euler();
  if (turn.x >= kLowest && turn.x <= kHighest) return;
  // 15 degrees become 21, and 85 become 79.
  turn.x = turn.x < kLowest ? kLowest + 1 : kHighest - 1;
  cam->GetTransform()->SetEuler(turn);
}

bool CameraManagerScript::CheckBoundsRotation(const Vector3& cameraPosition, const Vector3& focusPosition,
                                              float degree) {
  float elevation = Elevation(cameraPosition, focusPosition);
  // Within the limits nothing is moved, only answered: 70 degrees with a turn of 15 would be 85,
  // so true.
  if (elevation >= kLowest && elevation <= kHighest)
    return elevation + degree < kLowest || elevation + degree > kHighest;
  if (!cam) return true;
  Vector3 turn = cam->GetTransform()->Euler();
  turn.x = std::clamp(elevation, kLowest, kHighest);
  cam->GetTransform()->SetEuler(turn);
  // True here as well, so that a caller who heeds it adds no turn to the corrected one.
  return true;
}

// ---- Designers

void CameraManagerScript::CameraMove(bool vertical, float moveSpeed) {
  if (!cam) return;
  const Transform& place = *cam->GetTransform();
  Vector3 upwards = Keys::IsDown(MouseButton::Right) ? place.Forward() : place.Up();
  SimpleMove((vertical ? upwards : place.Right()) * moveSpeed);
  CheckBounds();
}

void CameraManagerScript::CameraMoveWorldSpace(bool vertical, float moveSpeed) {
  if (!cam) return;
  const Transform& place = *cam->GetTransform();
  Vector3 direction = (vertical ? place.Forward() : place.Right()) * moveSpeed;
  direction.y = 0;
  // Only the sign of moveSpeed counts, since the direction is normalized: 5 and 0.5 both move 0.1
  // units. The length test keeps a zero vector from being normalized.
  if (direction.Length() > 1e-5f) SimpleMove(direction.Normalized() * kStep);
}

void CameraManagerScript::CameraZoom(float zoomSpeed) {
  if (!cam) return;
  SimpleMove(cam->GetTransform()->Forward() * zoomSpeed);
  // Moving forward alone wouldn't enlarge an orthographic view, so its size shrinks along with it.
  cam->orthographicSize -= kStep * zoomSpeed;
  CheckBounds();
}

void CameraManagerScript::CameraTilt(float yawSpeed, float pitchSpeed) {
  if (!cam) return;
  Vector2 mouse = Keys::PointerMovement() * kMouseSpeed;
  Vector3 turn = cam->GetTransform()->Euler();
  // yawSpeed scales the turn around x and pitchSpeed the one around y. With a yawSpeed of 2, 20
  // pixels upward or downward make 20 * 0.05 * 2 = 2 degrees.
  cam->GetTransform()->SetEuler({turn.x + mouse.y * yawSpeed, turn.y - mouse.x * pitchSpeed, turn.z});
}

void CameraManagerScript::CameraPan() {
  if (!cam) return;
  Vector2 mouse = Keys::PointerMovement() * kMouseSpeed;
  const Transform& place = *cam->GetTransform();
  // Goes against the mouse, so the scene seems to be dragged along with it.
  SimpleMove(-(place.Right() * mouse.x + place.Up() * mouse.y));
}

void CameraManagerScript::FlyThrough(const std::vector<Vector3>& points,
                                     const std::vector<Quaternion>& turns) {
  if (!cam) ResetCamera();
  auto* follower = cam ? cam->Get<SplineFollower>() : nullptr;
  if (!follower || points.empty()) return;
  cam->fieldOfView = 60;
  cam->nearPlane = 0.3f;
  float length = 0;
  // Adds up the straight lines between the points to get a time for the whole way: 30 units take
  // 15 seconds.
  for (size_t i = 1; i < points.size(); ++i) length += (points[i] - points[i - 1]).Length();
  follower->Follow(points, turns, length / kFlightSpeed);
}

}  // namespace casmora
