/*
 * Keeps the camera on an orbit around the house or a part of it, and lets fingers turn, slide and
 * zoom it there. InitCamera measures the house and fits the orbits to the screen first; FitRoom
 * does so for a room. Enter then takes over view, orbit and bearing, and returns the position for
 * the flight there without moving the camera. Finger moves change the orbit or the bearing, and
 * Place works out position and rotation from these afresh, so that errors don't add up. While
 * HouseFlights moves the camera, Place has to stay quiet.
 */
#include "house/camera/HouseCamera.h"

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Layers.h"
#include "engine/ui/Pointer.h"
#include "house/HouseScene.h"
#include "house/HouseVisibility.h"
#include "house/Surroundings.h"
#include "house/camera/HouseFlights.h"
#include "world/CameraManagerScript.h"
#include "world/HousePortrait.h"

namespace casmora {

DESCRIBE(HouseCamera) {}

namespace {

constexpr float kGround = 1;           // the level that follows the fingers
constexpr float kWithinReach = 0.99f;  // so that the next step isn't stopped by the limit
constexpr float kFromWall = 0.3f;      // nearer the camera would look through it
constexpr float kOverFurniture = 1.5f;
constexpr float kAboveGround = 0.5f;
constexpr float kShakesBy = 0.4f, kShakesFast = 45;  // units at a second before its end, and radians a second

float Aspect() {
  return Graphics::Size().x / Graphics::Size().y;
}

// Without boxes the result stays empty, so that callers can tell that from a real size and fall
// back on something else.
void AddBoxes(const std::vector<BoxCollider*>& colliders, std::optional<Bounds>& all) {
  for (const BoxCollider* collider : colliders) {
    if (!all) all = collider->WorldBounds();
    all->Include(collider->WorldBounds());
  }
}

// A part of the house is as large as the boxes on its anchor and above it, or else those around the anchor.
std::optional<Bounds> FindPart(const std::string& anchorName) {
  const Object* anchor = World::FindObject(anchorName);
  if (!anchor) {
    log::Error("Missing {}", anchorName);
    return {};
  }
  std::optional<Bounds> all;
  for (const Object* object = anchor; object; object = object->Parent())
    AddBoxes(object->GetAll<BoxCollider>(), all);
  if (!all && anchor->Parent()) AddBoxes(anchor->Parent()->GetAllInChildren<BoxCollider>(), all);
  return all;
}

Bounds SizeOfWalls(const BuiltHouse& house) {
  std::optional<Bounds> all;
  for (const Ref<Wall>& wall : house.walls) AddBoxes(wall->Owner()->GetAll<BoxCollider>(), all);
  return all.value_or(Bounds());
}

// Near the middle of a room one looks over its furniture.
float FreeWay(const Ray& ray, float length) {
  static const uint32_t kWalls = Layers::Mask({"Wall", "HiddenWall", "Roof"}),
                        kFurniture = Layers::Mask({"Furniture"});
  // The rays reach a little past the wanted place, so that a wall just behind it counts too: with
  // a length of 4 and a wall at 4.2, 3.9 are free.
  auto wall = Physics::Raycast(ray, length + kFromWall, kWalls);
  auto furniture = Physics::Raycast(ray, length + kFromWall, kFurniture);
  float free = wall ? wall->distance - kFromWall : length;
  return furniture ? std::min(free, std::max(furniture->distance - kFromWall, kOverFurniture)) : free;
}

}  // namespace

void HouseCamera::InitCamera() {
  const HouseScene& scene = *HouseScene::S();
  const Bounds walls = SizeOfWalls(scene.house), house = FindPart("House_Anchor").value_or(walls);
  boxes_ = {.house = house,
            .walls = walls,
            .roof = FindPart("Roof_Anchor").value_or(house),
            .foundation = FindPart("Foundation_Anchor").value_or(house),
            .isCondo = ToLower(scene.currentTemplate->style) == "condo"};
  // The orbit read below comes from this fitting, which in turn needs the boxes.
  FitScreen();
  auto& camera = *Get<Camera>();
  camera.fieldOfView = MAIN_CAMERA_FOV;
  camera.nearPlane = 1;
  camera.farPlane = 1000;
  CameraOrbit orbit = orbits_.Get(UIState::Exterior, 0, 0);
  Enter(UIState::Exterior, orbit, orbit.corner);
  Place();
  Focus(view_);
}

void HouseCamera::FitRoom(const Bounds& ground, int floor) {
  // Kept so that FitScreen can fit the same room again when the screen changes.
  ground_ = ground;
  groundFloor_ = floor;
  orbits_.FitRoom(ground, floor, aspect_);
}

void HouseCamera::FitScreen() {
  aspect_ = Aspect();
  orbits_.FitHouse(boxes_, aspect_);
  orbits_.FitRoom(ground_, groundFloor_, aspect_);
}

// It sees as much more as it would from farther away. The player's own distance stays.
void HouseCamera::FitInto(float share) {
  HouseOrbits narrow;
  narrow.FitHouse(boxes_, aspect_ * share);
  narrow.FitRoom(ground_, groundFloor_, aspect_ * share);
  const int floor = HouseScene::S()->visibility->CurrentFloor();
  auto distance = [&](const HouseOrbits& orbits, float aspect) {
    return orbits.Get(view_, floor, Bearing()).radius * (1 + orbits.Frame(view_, Bearing(), aspect).farther);
  };
  // The pitch is the same in both, so the radius can stand for the whole distance here.
  const float usual = distance(orbits_, aspect_), wanted = distance(narrow, aspect_ * share);
  const float more = usual > 0 ? std::max(wanted / usual, 1.0f) : 1;
  const float half = std::tan(Radians(TraitsOf(view_).fieldOfView / 2));
  // The tangent grows with what is seen, not the angle: 1.5 times as much as at 20 degrees takes
  // about 29.6. It doesn't get narrower than usual, since the ratio is at least 1.
  Get<Camera>()->fieldOfView = 2 * Degrees(std::atan(half * more));
}

// What one looks at is sharp, from wherever; what lies far behind it isn't. Strong shade beside furniture
// would look like dirt on the wallpaper.
void HouseCamera::Focus(UIState view, float seconds) const {
  constexpr float kChangesIn = 0.3f, kCreases = 0.6f, kCreasesInRooms = 0.4f;
  const HousePart part = TraitsOf(view).part;
  const Bounds& seen = part == HousePart::Room ? ground_ : boxes_.house;
  const Vector3 way = seen.Center() - GetTransform()->Position();
  Camera& camera = *Get<Camera>();
  // Depth is measured along the line of sight, not straight to the centre. Without a given time
  // the sharp range below changes at once.
  camera.focus = std::max(way.Dot(GetTransform()->Forward()), camera.nearPlane);
  camera.sharp = Lerp(camera.sharp, seen.Size().Length() / 2, std::min(seconds / kChangesIn, 1.0f));
  camera.creases = part == HousePart::Outside ? kCreases : kCreasesInRooms;
}

void HouseCamera::OnUpdate() {
  ComeCloser(Clock::Delta());
  if (aspect_ == 0) return;
  Focus(view_, Clock::Delta());
  // During a flight the new size has to wait. The old aspect is kept until then, so the difference
  // is still noticed after landing.
  if (aspect_ == Aspect() || HouseFlights::IsFlying()) return;
  FitScreen();  // the player has turned the device, or resized the window
  Enter(view_, OrbitOf(view_, HouseScene::S()->visibility->CurrentFloor()), bearing_);
  Place();
}

Vector3 HouseCamera::Enter(UIState view, const CameraOrbit& orbit, float bearing) {
  view_ = view;
  orbit_ = orbit;
  bearing_ = bearing;
  framing_ = orbits_.Frame(view, bearing, aspect_);
  // Offsets of the last view would shift this one, and a leftover glance or shake would make
  // ComeCloser call Place in the middle of the flight.
  lift_ = tilt_ = closer_ = beholds_ = shakes_ = 0;
  return PlaceOnOrbit();
}

Vector3 HouseCamera::PlaceOnOrbit() const {
  const ViewTraits& view = TraitsOf(view_);
  // The height of the picture at that distance turns the shares of the framing into units: 100
  // away with a field of 20 degrees it is about 35, so a share of 0.1 is 3.5. The camera moves the
  // opposite way, and back along its line of sight.
  const float usual = orbit_.Distance(view.pitch), farther = Distance() - usual,
              height = 2 * Distance() * std::tan(Radians(view.fieldOfView / 2));
  const Quaternion look = Quaternion::FromEuler({view.pitch, 270 - bearing_, 0});
  const Vector3 position =
      orbit_.At(bearing_) - look * Vector3(framing_.aside * height, framing_.lift * height, farther);
  return view_ == UIState::Room_Inner ? CalculateCameraPositionToAvoidBlocking(position) : position;
}

void HouseCamera::Place() {
  Vector3 position = PlaceOnOrbit();
  // Lowering stops at this height above the ground, or at the usual height if that is lower still:
  // from 3, a lift of −4 ends at 0.5.
  position.y = std::max(position.y + lift_, std::min(position.y, kAboveGround));
  const Vector3 look{TraitsOf(view_).pitch - tilt_, 270 - bearing_, 0};
  if (closer_ > 0) position += StepToBeheld(position, Quaternion::FromEuler(look)) * closer_;
  // The seconds left are also the strength, so the shaking fades out and ends without a jump. It
  // begins with at most 0.14 units.
  position.y += kShakesBy * shakes_ * std::sin(kShakesFast * shakes_);
  GetTransform()->SetPosition(position);
  GetTransform()->SetEuler(look);
}

// ---- Something new

void HouseCamera::Behold(const Vector3& thing) {
  constexpr float kBeholds = 1.4f;
  if (TraitsOf(view_).part != HousePart::Room || HouseFlights::IsFlying()) return;
  beheld_ = thing;
  beholds_ = kBeholds;
}

void HouseCamera::Shake() {
  constexpr float kShakes = 0.35f;
  if (TraitsOf(view_).part == HousePart::Room && !HouseFlights::IsFlying()) shakes_ = kShakes;
}

void HouseCamera::ComeCloser(float seconds) {
  constexpr float kSpeed = 6, kThere = 0.002f;
  if (PointerInput::Current().IsPressed()) beholds_ = 0;
  beholds_ = std::max(beholds_ - seconds, 0.0f);
  // At rest it must not call Place, which would write over what a flight or Admire has set.
  if (beholds_ == 0 && closer_ == 0 && shakes_ == 0) return;
  shakes_ = std::max(shakes_ - seconds, 0.0f);
  // It covers a share of the remaining way that fits the time passed, so the frame rate doesn't
  // matter: about a tenth in a sixtieth of a second.
  closer_ = Lerp(closer_, beholds_ > 0 ? 1.0f : 0.0f, 1 - std::exp(-kSpeed * seconds));
  // Such an approach gets ever slower near its end, so the rest is cut off; otherwise the camera
  // would go on being placed for a long time.
  if (beholds_ == 0 && closer_ < kThere) closer_ = 0;
  Place();
}

// It also moves so that the thing comes nearer to the middle.
Vector3 HouseCamera::StepToBeheld(const Vector3& position, const Quaternion& look) const {
  constexpr float kNearer = 0.22f, kAside = 0.35f;
  const Vector3 way = beheld_ - position, ahead = look * Vector3::Forward();
  // The part across the line of sight counts twice: of a thing 10 ahead and 2 aside, 7.8 and 0.86
  // are left.
  return way * kNearer + (way - ahead * way.Dot(ahead)) * kAside;
}

// ---- Photos

void HouseCamera::Pan(float share) {
  // Takes the camera's present field of view, which may differ from that of the view after FitInto
  // or GoBackTo.
  const float height = 2 * Distance() * std::tan(Radians(Get<Camera>()->fieldOfView / 2));
  Slide(GetTransform()->Right() * (share * height));
}

void HouseCamera::SetFraming(float lift, float tilt) {
  lift_ = lift;
  tilt_ = tilt;
  Place();
}

HouseCamera::Stand HouseCamera::WhereItStands() const {
  return {view_, orbit_, bearing_, lift_, tilt_, Get<Camera>()->fieldOfView};
}

void HouseCamera::GoBackTo(const Stand& stand) {
  // Orbit and bearing come first, because SetFraming places the camera by them.
  orbit_ = stand.orbit;
  bearing_ = stand.bearing;
  Get<Camera>()->fieldOfView = stand.fieldOfView;
  SetFraming(stand.lift, stand.tilt);
}

void HouseCamera::Admire(float share) {
  constexpr float kPitch = 6, kAround = 1.2f, kWide = 1.72f, kLift = -0.035f;  // of the picture's height
  admires_ = share;
  // Back to the usual place first, so that the share counts from there and not from where the last
  // call left the eye.
  Place();
  Transform& eye = *GetTransform();
  Bounds house = boxes_.house;
  house.Include(boxes_.roof);
  const float fieldOfView = Get<Camera>()->fieldOfView, yaw = eye.Euler().y;
  const Quaternion look = Quaternion::FromEuler({kPitch, yaw, 0});
  const float tall = std::max(kWide / aspect_, 1.0f);  // a sign stands over its roof
  const float distance = kAround * tall * DistanceTo(house, look, fieldOfView, aspect_),
              height = 2 * distance * std::tan(Radians(fieldOfView / 2));
  // The negative lift raises the eye, which puts the house below the middle of the picture.
  const Vector3 stand = house.Center() - look * Vector3(0, kLift * height, distance);
  eye.SetPosition(Lerp(eye.Position(), stand, share));
  eye.SetEuler({Lerp(TraitsOf(view_).pitch, kPitch, share), yaw, 0});
}

// ---- Fingers

SpritePtr HouseCamera::TakeFromStreet(const Portrait& take) {
  constexpr float kFromStreet = 208;  // a little to its side
  Bounds house = boxes_.house;        // its roof is narrower where it is high
  house.max.y = Lerp(house.max.y, boxes_.roof.max.y, 0.8f);
  auto* street = World::FindFirst<Surroundings>();
  auto settle = [street] {
    if (street) street->Settle();
  };
  SpritePtr picture;
  // The picture is returned right after this, and the function holds references to locals, so it
  // has to run before LookFromOutside returns.
  HouseScene::S()->visibility->LookFromOutside([&] {
    settle();
    picture = take(*Get<Camera>(), house, kFromStreet);
  });
  settle();
  return picture;
}

void HouseCamera::FillPicture(float aspect) const {
  constexpr float kRoom = 1.1f, kNear = 1;
  Camera& camera = *Get<Camera>();
  Transform& eye = *GetTransform();
  Bounds house = boxes_.house;
  house.Include(boxes_.roof);
  house.max.y = Lerp(boxes_.house.max.y, house.max.y, 0.8f);  // it is narrower where it is high
  Vector2 from, to;                                           // as seen from here, for each unit ahead
  auto measure = [&] {
    from = {1000, 1000}, to = {-1000, -1000};
    // The three bits of the number choose between the two ends of each axis: 5 is the least x, the
    // greatest y and the least z.
    for (int corner = 0; corner < 8; ++corner) {
      const Vector3 at{corner & 1 ? house.min.x : house.max.x, corner & 2 ? house.min.y : house.max.y,
                       corner & 4 ? house.min.z : house.max.z};
      const Vector3 seen = eye.Rotation().Inverse() * (at - eye.Position());
      // A corner beside or behind the eye has no usable place in the picture, so nothing is
      // changed then.
      if (seen.z < kNear) return false;
      const Vector2 place{seen.x / seen.z, seen.y / seen.z};
      from = {std::min(from.x, place.x), std::min(from.y, place.y)};
      to = {std::max(to.x, place.x), std::max(to.y, place.y)};
    }
    return true;
  };
  auto reach = [&] {
    // Widths are divided by the aspect to compare them with half the height: 0.4 to the side
    // counts as 0.2 when the aspect is 2.
    return std::max({std::abs(from.y), std::abs(to.y), std::abs(from.x) / aspect, std::abs(to.x) / aspect});
  };
  if (!measure() || reach() > std::tan(Radians(camera.fieldOfView / 2))) return;
  const Vector2 middle = (from + to) * 0.5f;
  eye.SetEuler(
      {eye.Euler().x - Degrees(std::atan(middle.y)), eye.Euler().y + Degrees(std::atan(middle.x)), 0});
  // Turning has changed where the corners appear, so the field of view needs new measures. A reach
  // of 0.1 gives about 12.6 degrees, unless it was narrower already.
  measure();
  camera.fieldOfView = std::min(camera.fieldOfView, 2 * Degrees(std::atan(kRoom * reach())));
}

void HouseCamera::TakePhoto() {
  photo = TakeFromStreet([](Camera& camera, const Bounds& house, float bearing) {
    return TakePortrait(camera, house, bearing, nullptr, HouseScene::S()->house.Exterior());
  });
}

SpritePtr HouseCamera::TakeGardenView() {
  return TakeFromStreet(casmora::TakeGardenView);
}

void HouseCamera::RotateCamera(float degrees) {
  bearing_ = Wrapped(bearing_ + degrees);
  Vector3 offset = orbit_.origin - orbit_.center;
  // Bearings run against the camera's yaw, hence the minus. The origin turns along, so that after
  // sliding the camera still goes around the centre of the part.
  orbit_.origin = orbit_.center + Quaternion::FromAxis(Vector3::Up(), -degrees) * offset;
  Place();
}

void HouseCamera::PanCamera(Vector2 position, Vector2 movement) {
  float pixels = TraitsOf(view_).panPixels;
  if (pixels != 0) {
    Vector3 move = GetTransform()->Right() * (movement.x / pixels);
    if (view_ == UIState::Room_Person) move += GetTransform()->Forward() * (movement.y / pixels);
    return Slide(move);
  }
  const auto& camera = *Get<Camera>();
  // Here the point under the finger stays under it: the camera moves by the way between both
  // points on the level, in the opposite direction. If a ray misses the level, nothing moves.
  auto from = OnLevel(camera.ScreenToRay(position - movement), kGround);
  auto to = OnLevel(camera.ScreenToRay(position), kGround);
  if (from && to) Slide(*from - *to);
}

void HouseCamera::Slide(const Vector3& move) {
  orbit_.origin += move;
  Vector3 offset = orbit_.origin - orbit_.center;
  float distance = std::hypot(offset.x, offset.z);
  if (orbit_.reach == 0) {
    const Bounds& area = orbit_.area;
    orbit_.origin.x = std::clamp(orbit_.origin.x, area.min.x, area.max.x);
    orbit_.origin.z = std::clamp(orbit_.origin.z, area.min.z, area.max.z);
  } else if (distance > orbit_.reach) {
    // With a reach of 10, an offset of 12 is cut to 9.9.
    float share = kWithinReach * orbit_.reach / distance;
    orbit_.origin.x = orbit_.center.x + offset.x * share;
    orbit_.origin.z = orbit_.center.z + offset.z * share;
  }
  Place();
}

// From above the camera moves along its line of sight, so that the house stays in the middle.
bool HouseCamera::ZoomCamera(float pinch) {
  constexpr float kLeavesAt = 1;
  const ViewTraits& view = TraitsOf(view_);
  if (view.zoomPixels == 0) return false;
  bool isAbove = view.pitch > 0;
  float& distance = isAbove ? orbit_.origin.y : orbit_.radius;
  float step = -pinch / view.zoomPixels, wanted = distance + step;
  // Back within the limit this pinch can't leave any more, until BeginPinch starts a new count. At
  // a limit of 20, two steps of 0.6 add up to 1.2 and leave.
  if (wanted <= orbit_.max) beyondLimit_.reset();
  if (beyondLimit_) *beyondLimit_ += wanted - orbit_.max;
  bool hasWayOut = view.part != HousePart::Outside && view_ != UIState::Room_Inner;
  bool leaves = hasWayOut && beyondLimit_ && *beyondLimit_ > kLeavesAt;
  if (leaves) beyondLimit_.reset();
  float before = std::exchange(distance, std::clamp(wanted, orbit_.min, orbit_.max));
  // Uses the way really gone after clamping, so that the angle stays right at the limits too: at a
  // pitch of 45 degrees one unit up is one unit out.
  if (isAbove) orbit_.radius += (distance - before) / std::tan(Radians(view.pitch));
  Place();
  return leaves;
}

// What stands a little to the side counts too, but less, so that the camera doesn't jump when it turns past a
// chimney.
Vector3 HouseCamera::CalculateCameraPositionToAvoidBlocking(const Vector3& position) const {
  constexpr float kSide = 24, kStep = 2, kGives = 0.04f;  // degrees, and units for each of them
  Vector3 middle(orbit_.center.x, position.y, orbit_.center.z), away = position - middle;
  float free = away.Length();
  for (float turn = -kSide; turn <= kSide; turn += kStep) {
    Vector3 direction = Quaternion::FromAxis(Vector3::Up(), turn) * away;
    // At 10 degrees to the side an obstacle that leaves 2 units free still allows 2.4. So its hold
    // grows gradually as the camera turns towards it.
    free = std::min(free, FreeWay({middle, direction}, away.Length()) + kGives * std::abs(turn));
  }
  // A wall very close to the middle leaves less than nothing free; the camera then stays in the
  // middle instead of going out on the other side.
  return middle + away.Normalized() * std::max(free, 0.0f);
}

}  // namespace casmora
