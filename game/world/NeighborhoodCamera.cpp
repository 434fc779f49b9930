/*
 * Holds the camera on a circle around origin_, and works out its place and direction from origin_,
 * height_ and angle_ alone. Turning, zooming, panning and jumping change these values within the
 * limits min_ and max_, and then call Place. InitCamera has to run first, since it finds the
 * camera and the city's bounds. A flight sets the values to its goal at once and leaves the way
 * there to CameraManagerScript, while a drift goes the other way: the body moves the camera, and
 * origin_ is brought after it.
 */
#include "world/NeighborhoodCamera.h"

#include "engine/base/Curve.h"
#include "engine/physics/Physics.h"
#include "engine/render/Graphics.h"
#include "ui/hud/Trips.h"
#include "world/CameraManagerScript.h"

namespace casmora {

DESCRIBE(NeighborhoodCamera) {
  Field("cameraDefaultHeight", &NeighborhoodCamera::cameraDefaultHeight);
  Field("cameraAngle", &NeighborhoodCamera::cameraAngle);
  Field("maxOffset", &NeighborhoodCamera::maxOffset);
  Field("minOffset", &NeighborhoodCamera::minOffset);
  Field("offsetYMax", &NeighborhoodCamera::offsetYMax);
  Field("offsetYMin", &NeighborhoodCamera::offsetYMin);
}

namespace {

constexpr float kGround = 1;
constexpr float kLow = -9, kAside = -34;         // degrees, of who sees a new city for the first time
constexpr float kFocus = 0.95f, kSharp = 0.28f;  // a little before the middle of the screen
constexpr float kFirstTurn = 16, kFirstRise = -8;

// fmod keeps the sign, so -30 stays -30 and becomes 330 here, while 370 gives 10.
float Wrapped(float degree) {
  degree = std::fmod(degree, 360.0f);
  return degree < 0 ? degree + 360 : degree;
}

}  // namespace

float NeighborhoodCamera::Tangent() const {
  return std::tan(Radians(cameraAngle));
}

void NeighborhoodCamera::InitCamera(const Transform* firstSight) {
  camera_ = Camera::Main();
  if (!camera_) return;
  camera_->fieldOfView = MAIN_CAMERA_FOV;
  camera_->nearPlane = 1;
  camera_->farPlane = 1000;
  if (!FindCity()) log::Error("The city's map has no Neighbourhood_Anchor with a box.");

  height_ = cameraDefaultHeight;
  Vector3 center = city_.Center();
  // The point that it looks at is level with the top of the city's box. For this to stay so,
  // origin_.y and height_ have to change by the same amount.
  origin_ = {center.x, city_.max.y + height_, center.z};
  max_.y = origin_.y + offsetYMax;
  min_.y = origin_.y - offsetYMin;
  Vector3 size = city_.Size();
  // Begins along the diagonal of the box: a square city gives 45 degrees, which the first turn
  // makes 61.
  angle_ = Wrapped(Degrees(std::atan2(size.z, size.x)));
  // The borders and the limits of y must be known before the first zoom, which does nothing while
  // origin_.y lies outside them.
  GetBorder();
  RotateCamera_Neighborhood(kFirstTurn);
  ZoomCamera_Neighborhood(kFirstRise);
  if (firstSight) TeleportToHouse(firstSight->Position());
}

// Its box must not catch the taps on the city.
bool NeighborhoodCamera::FindCity() {
  const Object* anchor = World::FindObject("Neighbourhood_Anchor");
  auto* box = anchor ? anchor->GetInParents<BoxCollider>() : nullptr;
  if (!box) return false;
  city_ = box->WorldBounds();
  box->SetEnabled(false);
  return true;
}

// From higher up more is seen beyond the edge, so the camera stays further inside.
void NeighborhoodCamera::GetBorder() {
  // With the default values, risen is 0 at a height of 35 and 50 at 85, so the margin grows from
  // 15 to 35; at 60 it is 25.
  float risen = height_ - (cameraDefaultHeight - offsetYMin);
  float margin = minOffset + risen * (maxOffset - minOffset) / (offsetYMin + offsetYMax);
  Vector3 center = city_.Center();
  // In a city narrower than two margins both limits fall on its centre. So the lower one never
  // exceeds the upper one, which std::clamp demands.
  min_.x = std::min(city_.min.x + margin, center.x);
  max_.x = std::max(city_.max.x - margin, center.x);
  min_.z = std::min(city_.min.z + margin, center.z);
  max_.z = std::max(city_.max.z - margin, center.z);
}

Vector3 NeighborhoodCamera::PlaceOnCircle() const {
  // The radius grows with the height, which keeps the view equally steep: 60 up at 26 degrees is
  // about 123 out.
  float radius = height_ / Tangent(), angle = Radians(angle_);
  return origin_ + Vector3(radius * std::cos(angle), 0, radius * std::sin(angle));
}

void NeighborhoodCamera::Place() {
  CameraPlace().SetPosition(PlaceOnCircle());
  CameraPlace().LookAt(origin_ - Vector3(0, height_, 0));
  // The distance along the line of sight, a little shortened: 60 / sin 26° is about 137, and 0.95
  // of that 130.
  camera_->focus = height_ / std::sin(Radians(cameraAngle)) * kFocus;
  camera_->sharp = camera_->focus * kSharp;
}

void NeighborhoodCamera::RotateCamera_Neighborhood(float degree) {
  if (!camera_) return;
  angle_ = Wrapped(angle_ + degree);
  Place();
}

void NeighborhoodCamera::ZoomCamera_Neighborhood(float deltaY) {
  if (!camera_ || origin_.y < min_.y || origin_.y > max_.y) return;
  float height = std::clamp(origin_.y + deltaY, min_.y, max_.y);
  // Takes only as much as the limits let through: from 80 with a limit of 85, a deltaY of 10 adds
  // 5.
  height_ += height - origin_.y;
  // The borders depend on the new height, so they come before x and z are clamped.
  GetBorder();
  origin_ = {std::clamp(origin_.x, min_.x, max_.x), height, std::clamp(origin_.z, min_.z, max_.z)};
  Place();
}

// ---- Panning

std::optional<Vector3> NeighborhoodCamera::GroundMove(Vector2 from, Vector2 delta) const {
  auto first = OnLevel(camera_->ScreenToRay(from), kGround);
  auto second = OnLevel(camera_->ScreenToRay(from + delta), kGround);
  return first && second ? std::optional(*second - *first) : std::nullopt;
}

// Gives the part of the move that is allowed, not the new place: from x 90 with a limit of 100, a
// move of 25 becomes 10. If the centre is already outside, even a move of 0 leads it back.
Vector3 NeighborhoodCamera::Limited(const Vector3& move) const {
  return {std::clamp(origin_.x + move.x, min_.x, max_.x) - origin_.x,
          std::clamp(origin_.y + move.y, min_.y, max_.y) - origin_.y,
          std::clamp(origin_.z + move.z, min_.z, max_.z) - origin_.z};
}

// Shifts the centre by the stretch of ground between the two points of the screen, so that what
// was seen at startPosition + deltaPosition comes to startPosition, as far as the limits allow.
void NeighborhoodCamera::PanCamera_Neighborhood(Vector2 startPosition, Vector2 deltaPosition,
                                                float deltaTime) {
  if (deltaTime == 0 || !camera_) return;
  auto move = GroundMove(startPosition, deltaPosition);
  if (!move) return;
  origin_ += Limited(*move);
  Place();
  lastDeltaTime_ = deltaTime;
  lastDeltaPosition_ = deltaPosition;
}

// Turns the last step of the pan into a speed: 2 units in 0.02 seconds drift on at 100 a second.
// The time then goes back to 0, so that a second end without a new pan gives no push.
void NeighborhoodCamera::PanCameraEnd_Neighborhood(Vector2 startPosition) {
  auto* body = camera_ ? camera_->Get<Body>() : nullptr;
  if (!body || lastDeltaTime_ == 0) return;
  if (auto move = GroundMove(startPosition, lastDeltaPosition_)) body->velocity = *move / lastDeltaTime_;
  lastDeltaTime_ = 0;
}

void NeighborhoodCamera::UpdateAndCheckCameraPositionAndOrigin() {
  if (comesFrom_) return Come();
  auto* body = camera_ ? camera_->Get<Body>() : nullptr;
  // In a flight origin_ already holds the goal, and the camera is rightly away from its circle;
  // this must not be taken for a drift.
  if (!body || body->velocity == Vector3() || CameraManagerScript::S()->IsAutoMove()) return;
  // The body has carried the camera off since the last Place. That difference is the drift, and
  // origin_ takes over what the limits allow of it.
  Vector3 move = CameraPlace().Position() - PlaceOnCircle(), allowed = Limited(move);
  if (!(allowed == move)) body->velocity = {};
  origin_ += allowed;
  Place();
}

// ---- To a place

Vector3 NeighborhoodCamera::GetMoveToHouseVector(const Vector3& housePosition) const {
  // Measured from the camera as it stands, so Place must have run. The line of sight meets the
  // ground at another spot than the one straight below origin_ if the city's box is higher than
  // the ground.
  auto seen = OnLevel({CameraPlace().Position(), CameraPlace().Forward()}, kGround);
  if (!seen) return {};
  return Limited({housePosition.x - seen->x, 0, housePosition.z - seen->z});
}

void NeighborhoodCamera::TeleportToHouse(const Vector3& housePosition) {
  if (!camera_) return;
  origin_ += GetMoveToHouseVector(housePosition);
  Place();
}

Bounds NeighborhoodCamera::Seen(const std::vector<Vector3>& places) const {
  std::optional<Bounds> seen;
  for (const Vector3& place : places) {
    const Vector2 point = camera_->WorldToViewport(place).point;
    // Starts with the first point, as empty bounds at 0, 0 would stretch the result to the
    // screen's corner. The list must therefore hold at least one place.
    if (!seen) seen = Bounds{{point.x, point.y, 0}, {point.x, point.y, 0}};
    seen->Include({point.x, point.y, 0});
  }
  return *seen;
}

void NeighborhoodCamera::ShowWithOneOf(const std::vector<Vector3>& places, const std::vector<Vector3>& others,
                                       const Rect& part) {
  constexpr float kRise = 4, kHighest = 20, kCostOfRise = 0.2f, kCostOfMissing = 7, kTolerance = 0.01f,
                  kApart = 0.24f, kCostOfHiding = 3, kCostInFront = 0.2f, kTurn = 13, kCostOfTurn = 0.5f;
  // Of the last of these places, the city's landmark.
  constexpr float kCostAside = 3, kCostOfSign = 1, kCostAbove = 12, kHighestTip = 0.84f;
  constexpr Rect kMiddle{0.42f, -5, 0.16f, 10}, kBesideMenu{0.2f, -5, 0.6f, 10};  // as low or high as it is
  // A sign this near to it, from a little above its tip down to its foot, hides it; the house that calls has
  // a large one.
  constexpr float kSign = 0.11f, kLargeSign = 0.15f, kAboveTip = 0.04f, kDownToFoot = 0.3f;
  if (!camera_ || places.empty() || others.empty()) return;
  const Vector3 start = origin_;
  const float ahead = angle_;
  Vector3 best = origin_;
  float bestAngle = angle_;
  float lowest = std::numeric_limits<float>::max();
  // Tries each turn with six rises and each of the others, 18 views for one of them. The camera
  // really moves to each view, which is then rated by what Seen finds there; the cheapest wins,
  // and of equal ones the first.
  for (const float turn : {0.0f, -kTurn, kTurn}) {
    angle_ = Wrapped(ahead + turn);
    for (float rise = 0; rise <= kHighest; rise += kRise) {
      for (const Vector3& other : others) {
        std::vector<Vector3> all = places;
        all.push_back(other);
        // Each try sets out from the same start, not from where the last one ended.
        Stand(start + Vector3{0, rise, 0});
        // Each of these calls may undo part of the one before, so their order is their priority.
        Bring(all, {part.Center().x, part.Center().y});
        Bring({places.back()}, kMiddle);
        for (const Vector3& place : places) Bring({place}, kBesideMenu);
        Bring({other}, part);  // where not all find room, it comes first
        const Bounds seen = Seen(all);
        const Vector3 hero = Seen({places.back()}).min, house = Seen({other}).min;
        const bool isBehindSign = std::ranges::any_of(others, [&](const Vector3& one) {
          const Vector3 sign = Seen({one}).min - hero;
          return std::abs(sign.x) < (one == other ? kLargeSign : kSign) && sign.y < kAboveTip &&
                 sign.y > -kDownToFoot;
        });
        // Closer than kApart sideways costs more the closer they are: 0.1 apart leaves 0.14
        // hidden, which adds 0.42.
        const float hidden = std::max(kApart - std::abs(house.x - hero.x), 0.0f),
                    inFront = house.y < hero.y ? kCostInFront : 0;
        // How far the picture sticks out of the part on its worst side, negative if all of it
        // fits. Being 0.1 beyond costs 0.63, slightly more than three steps of rise at 0.6.
        const float beyond = std::max({part.x - seen.min.x, seen.max.x - part.Right(), part.y - seen.min.y,
                                       seen.max.y - part.Top()}),
                    cost = kCostAside * std::abs(hero.x - 0.5f) + inFront + kCostOfHiding * hidden +
                           kCostOfRise * rise / kRise + kCostOfMissing * std::max(beyond - kTolerance, 0.0f) +
                           (turn != 0 ? kCostOfTurn : 0) + (isBehindSign ? kCostOfSign : 0) +
                           kCostAbove * std::max(hero.y - kHighestTip, 0.0f);
        if (cost < lowest) lowest = cost, best = origin_, bestAngle = angle_;
      }
    }
  }
  // The camera still stands where the last try left it. The angle comes first, because Stand
  // places the camera with it.
  angle_ = bestAngle;
  Stand(best);
}

void NeighborhoodCamera::Bring(const std::vector<Vector3>& places, const Rect& part) {
  for (int step = 0; step < 3; ++step) {  // they are higher than the ground
    const Vector3 seen = Seen(places).Center();
    // If the middle is already within the part, away is 0 and nothing moves. Seen at x 0.9 with a
    // part that ends at 0.58, it has 0.32 to go. What remains after a move, since it is reckoned
    // on the ground, is left to the next step.
    const Vector2 wanted{std::clamp(seen.x, part.x, part.Right()), std::clamp(seen.y, part.y, part.Top())},
        away = Vector2{seen.x, seen.y} - wanted;
    if (const auto move = GroundMove(wanted * Graphics::Size(), away * Graphics::Size()))
      Stand(origin_ + Limited(*move));
  }
}

void NeighborhoodCamera::Stand(const Vector3& origin) {
  // Needs the old origin_.y, so it comes before origin_ is replaced.
  height_ += origin.y - origin_.y;
  origin_ = origin;
  GetBorder();
  Place();
}

void NeighborhoodCamera::FlyTo(const Vector3& lookAt, float height, float turn) {
  Hud::ToggleOverworld(false);
  auto* flights = CameraManagerScript::S();
  // Leaves before any of the values change, as a refused flight would otherwise put origin_ out of
  // step with the flight under way.
  if (!camera_ || !flights || flights->IsAutoMove()) return;
  flights->TouchStop();
  origin_.y += height - height_;
  height_ = height;
  GetBorder();
  origin_ = {std::clamp(lookAt.x, min_.x, max_.x), origin_.y, std::clamp(lookAt.z, min_.z, max_.z)};
  angle_ = Wrapped(angle_ + turn);
  flights->CameraAutoFlyToPoint(PlaceOnCircle(), -turn, 0, 0);
}

void NeighborhoodCamera::ComeFrom(const Vector3& sight) {
  constexpr float kFarther = 1.3f, kSeconds = 1.7f, kBelowRoof = 0.55f;
  auto* flights = CameraManagerScript::S();
  if (!camera_ || !flights || flights->IsAutoMove()) return;
  const float distance = (origin_ - Vector3(0, height_, 0) - PlaceOnCircle()).Length();
  comesFrom_ = {sight.x, kBelowRoof * sight.y, sight.z};
  comesFromDistance_ = kFarther * distance;
  // All flights share this time, so the usual one is put aside until Come gives it back at the
  // end.
  flightTime_ = std::exchange(flights->autoMoveTime, kSeconds);
  // This flight serves as the clock: Come takes its progress and sets the camera's place itself.
  flights->CameraAutoFlyToPoint(PlaceOnCircle(), 0, 0, 0);
  Come();
}

void NeighborhoodCamera::Come() {
  auto* flights = CameraManagerScript::S();
  // Goes a little too far, to 1.06 at 0.8 of the time, and settles back to 1.
  static const Curve comesToRest({{0, 0}, {0.8f, 1.06f, Easing::InOut}, {1, 1, Easing::InOut}});
  const float way = flights->IsAutoMove() ? comesToRest.At(flights->Progress()) : 1;
  // Puts the camera at its goal first, to read the final direction and distance from there; the
  // lines below then lead it away again by what is left of the way.
  Place();
  const Vector3 there = origin_ - Vector3(0, height_, 0), turn = CameraPlace().Euler();
  // For a goal 100 away it begins at 130 and is at 115 when way is 0.5.
  const float distance = comesFromDistance_ + ((there - PlaceOnCircle()).Length() - comesFromDistance_) * way;
  CameraPlace().SetEuler(turn + Vector3(kLow, kAside, 0) * (1 - way));
  // Steps back from the point looked at along the line of sight, so the rotation has to be set
  // before.
  CameraPlace().SetPosition(*comesFrom_ + (there - *comesFrom_) * way - CameraPlace().Forward() * distance);
  if (flights->IsAutoMove()) return;
  comesFrom_.reset();
  flights->autoMoveTime = flightTime_;
}

void NeighborhoodCamera::FlyToHousePosition(const Vector3& housePosition) {
  FlyTo(origin_ + GetMoveToHouseVector(housePosition), height_);
}

void NeighborhoodCamera::FlyToTargetPoint(const Vector3& targetLookAtPoint) {
  FlyTo(targetLookAtPoint, height_);
}

void NeighborhoodCamera::FlyCloseTo(const Vector3& position, const Vector3& side) {
  // The shorter way round, between -180 and 180: from 350 to 10 degrees it is 20, not -340.
  float turn = std::remainder(Degrees(std::atan2(side.z, side.x)) - angle_, 360.0f);
  FlyTo(position, cameraDefaultHeight - offsetYMin, turn);
}

}  // namespace casmora
