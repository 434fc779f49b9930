#include "house/camera/HouseOrbits.h"

#include <array>

#include "engine/render/View.h"

namespace casmora {
namespace {

constexpr int kSteps = 500;
constexpr float kEyeMargin = 1 / 6.0f;
constexpr float kClearance = 6;      // the camera stays so far outside of the house
constexpr float kBeforeWall = 1.5f;  // nearer one sees nothing but wallpaper
constexpr float kIntoRoom = 2.25f;  // farther from its middle, stools would be cut by the screen's lower edge
constexpr float kBeforeFront = 60;  // bearing: the front door is seen first, and a little of the side
constexpr float kButtons = 0.71f;   // at both sides, of a screen as wide as high: wider ones have more room

using Points = std::vector<Vector3>;

void AddCorners(Points& points, const Bounds& box) {
  for (int i = 0; i < 8; ++i) {
    points.emplace_back(i & 1 ? box.max.x : box.min.x, i & 2 ? box.max.y : box.min.y,
                        i & 4 ? box.max.z : box.min.z);
  }
}

Points CornersOf(std::initializer_list<Bounds> boxes) {
  Points points;
  for (const Bounds& box : boxes) AddCorners(points, box);
  return points;
}

bool IsWithin(const View& view, const Points& points, float margin) {
  return std::ranges::all_of(points, [&](const Vector3& point) {
    Seen seen = view.ToViewport(point);
    return seen.IsInFront() && seen.point.x > margin && seen.point.x < 1 - margin && seen.point.y > margin &&
           seen.point.y < 1 - margin;
  });
}

// Steps back from the middle until the screen shows all points; a margin below 0 lets them stand out.
Vector3 StepBack(const Vector3& middle, const Vector3& away, const Points& points, float margin, float aspect,
                 float turn = 0) {
  View view{.fieldOfView = MAIN_CAMERA_FOV, .pixels = {0, 0, aspect, 1}};
  view.rotation = Quaternion::FromAxis(Vector3::Up(), turn) * Quaternion::LookAlong(-away);
  for (int step = 0; step < kSteps; ++step) {
    view.position = middle + away * static_cast<float>(step);
    if (IsWithin(view, points, margin)) break;
  }
  return view.position;
}

// From the middle of a box over its far corner.
Vector3 OverCorner(const Bounds& box, float pitch) {
  Vector3 half = box.Size() * 0.5f;
  return Vector3(half.x, std::hypot(half.x, half.z) * std::tan(Radians(pitch)), half.z).Normalized();
}

// Looks down at the middle of a box. How far it rises and sinks counts in its height over that.
CameraOrbit FromAbove(UIState view, const Bounds& box, const Points& points, float margin, float aspect,
                      float rise, float sink) {
  const Vector3 over = OverCorner(box, TraitsOf(view).pitch);
  Vector3 middle = box.Center(), camera = StepBack(middle, over, points, margin, aspect);
  Vector3 away = camera - middle, half = box.Size() * 0.5f;
  CameraOrbit orbit;
  orbit.center = middle;
  orbit.origin = {middle.x, camera.y, middle.z};
  orbit.radius = std::hypot(away.x, away.z);
  orbit.reach = std::hypot(half.x, half.z);
  orbit.max = camera.y + rise * away.y;
  orbit.min = camera.y - sink * away.y;
  orbit.corner = GetCameraAngle(away);
  return orbit;
}

CameraOrbit FromStreet(const Bounds& box, const Points& points, float aspect) {
  Vector3 middle = box.Center();
  float side = StepBack(middle, Vector3::Right(), points, kEyeMargin, aspect).x - middle.x;
  float front = StepBack(middle, Vector3::Forward(), points, kEyeMargin, aspect).z - middle.z;
  float radius = std::max(side, front);
  float gap = side >= front ? middle.x + side - box.max.x : middle.z + front - box.max.z;
  CameraOrbit orbit;
  orbit.center = orbit.origin = middle;
  orbit.radius = radius;
  orbit.reach = std::hypot(side, front) / 4;
  orbit.min = std::max((radius / 2 + 0.5f * gap) / 2.5f / 2,
                       std::hypot(middle.x - box.min.x, middle.z - box.min.z) + kClearance);
  orbit.max = (radius / 2 + 1.5f * gap) / 1.5f * 2;
  return orbit;
}

// One floor is seen at a time, and the camera rises with them.
Bounds LowestFloor(Bounds house) {
  house.max.y = std::min(house.max.y, house.min.y + kFloorHeight);
  return house;
}

// Where the house lies on the screen, as shares of its height: between buttons and balances.
struct Margins {
  float low, high, left, right;
};

Margins MarginsOf(UIState view, float aspect) {
  switch (view) {
    case UIState::Exterior:  // its garden is around it
      return {0.17f, 0.88f, 0.09f * aspect, 0.1f * aspect};
    case UIState::Interior_TopDown:
      return {0.13f, 0.91f, 0.18f, 0.15f};
    case UIState::Room:  // fills the screen
      return {0.07f, 0.98f, 0.12f, 0.12f};
    default:
      return {0.12f, 0.91f, 0.15f, 0.12f};
  }
}

}  // namespace

bool LooksAlong(const Vector3& eye, const Vector3& middleOfWall, const Vector3& itsFront) {
  constexpr float kAlong = 0.07f;  // sine of the angle between them
  return std::abs((eye - middleOfWall).Normalized().Dot(itsFront)) < kAlong;
}

void HouseOrbits::FitHouse(const HouseBoxes& boxes, float aspect) {
  Bounds all = boxes.house, eyeBox = boxes.house;
  all.Include(boxes.roof);
  all.Include(boxes.foundation);
  if (!boxes.isCondo) eyeBox.Include(boxes.roof);

  exterior_ = FromAbove(UIState::Exterior, all, CornersOf({boxes.roof, boxes.house, boxes.foundation}), -0.3f,
                        aspect, 0.5f, 0.8f);
  exterior_.corner = kBeforeFront;
  const float approach = exterior_.radius - exterior_.reach - kClearance,
              slope = std::tan(Radians(TraitsOf(UIState::Exterior).pitch));
  exterior_.min = std::max(exterior_.min, exterior_.origin.y - approach * slope);
  houseBox_ = {{boxes.roof.min.x, 0, boxes.roof.min.z}, boxes.roof.max};
  floorBox_ = LowestFloor(boxes.walls);
  const Bounds floor = LowestFloor(boxes.house);
  interior_ = FromAbove(UIState::Interior, floor, CornersOf({floor}), -0.25f, aspect - kButtons / aspect,
                        0.25f, 1 / 1.5f);
  exteriorEye_ = FromStreet(eyeBox, CornersOf({boxes.roof, boxes.house}), aspect);
  plan_ = FromAbove(UIState::Interior_TopDown, floorBox_, CornersOf({floorBox_}), 0, aspect, 0.7f, 0.6f);
  plan_.area = floorBox_;
}

void HouseOrbits::FitRoom(const Bounds& ground, int floor, float aspect) {
  float low = kFloorHeight * static_cast<float>(floor);
  roomBox_ = {{ground.min.x, low, ground.min.z}, {ground.max.x, low + kFloorHeight, ground.max.z}};
  Points corners = CornersOf({roomBox_});
  Vector3 middle = roomBox_.Center();
  room_ = FromAbove(UIState::Room, roomBox_, corners, 0, aspect, 0.125f, 1 / 1.5f);
  roomFront_ = StepBack(middle, Vector3::Forward(), corners, kEyeMargin, aspect).z - middle.z;
  roomSide_ = StepBack(middle, Vector3::Right(), corners, kEyeMargin, aspect).x - middle.x;
}

CameraOrbit HouseOrbits::Get(UIState view, int floor, float bearing) const {
  float height = kFloorHeight * static_cast<float>(floor);
  switch (view) {
    case UIState::Exterior:
      return exterior_;
    case UIState::Exterior_Eye:
      return exteriorEye_;
    case UIState::Room:
      return room_;
    case UIState::Room_Eye:
      return RoomEye(bearing);
    case UIState::Room_Inner:
      return RoomInner();
    case UIState::Room_Person:
      return RoomPerson();
    case UIState::Interior: {
      CameraOrbit orbit = interior_;
      orbit.origin.y += height - orbit.center.y;  // each floor lies above the buttons
      return orbit;
    }
    case UIState::Interior_TopDown: {
      CameraOrbit orbit = plan_;
      orbit.center.y = orbit.origin.y += height;
      return orbit;
    }
  }
  return {};
}

// What has to be on the screen: the house up to its eaves, and its ridge, which is somewhere around the
// middle. Walls before open rooms are out of the camera's way, so that their upper corners needn't fit. A
// single room reaches beyond the screen, and only what stands in it has to fit.
Points HouseOrbits::OutlineFrom(UIState view, const Vector3& eye) const {
  constexpr float kFoundation = 0.1f, kCornice = 0.05f, kAboveWindows = -0.2f, kFreeEdge = 0.38f;
  const bool isOutside = view == UIState::Exterior, isRoom = view == UIState::Room;
  const Bounds& box = isOutside ? houseBox_ : isRoom ? roomBox_ : floorBox_;
  const Vector3 middle = box.Center(), &low = box.min, &high = box.max;
  Points points;
  if (isOutside) points.emplace_back(middle.x, high.y, middle.z);
  for (float x : {low.x, high.x})
    for (float z : {low.z, high.z}) {
      const bool hasSide = (eye.x < x) == (x == high.x) &&
                           !LooksAlong(eye, {x, middle.y, middle.z}, Vector3::Right()),
                 hasFront = (eye.z < z) == (z == high.z) &&
                            !LooksAlong(eye, {middle.x, middle.y, z}, Vector3::Forward());
      const float edge = isRoom ? kFreeEdge : 0;  // of the floor, where nothing stands
      points.emplace_back(hasSide ? x : x + std::copysign(edge, middle.x - x), low.y - kFoundation,
                          hasFront ? z : z + std::copysign(edge, middle.z - z));
      if (isOutside) continue;
      if (isRoom ? hasSide && hasFront : hasSide || hasFront)
        points.emplace_back(x, high.y + (isRoom ? kAboveWindows : kCornice), z);
    }
  return points;
}

Framing HouseOrbits::Frame(UIState view, float bearing, float aspect) const {
  const ViewTraits& traits = TraitsOf(view);
  if (traits.pitch == 0) return {};
  const Margins margins = MarginsOf(view, aspect);
  const CameraOrbit orbit = Get(view, 0, bearing);
  const float usual = orbit.Distance(traits.pitch), free = aspect - margins.left - margins.right;
  View camera{.fieldOfView = traits.fieldOfView, .pixels = {0, 0, aspect, 1}};
  camera.rotation = Quaternion::FromEuler({traits.pitch, 270 - bearing, 0});
  // Comes nearer as long as all of it fits, and moves it to the middle again after each step.
  constexpr float kNearest = -0.85f, kFarthest = 1, kStep = 0.01f;
  constexpr float kSpareRoad = 0.1f;  // low houses have more sky above them, rather than more road below
  Framing next{.farther = kFarthest}, framing = next;
  for (; next.farther > kNearest; next.farther -= kStep) {
    const float height = 2 * usual * (1 + next.farther) * std::tan(Radians(traits.fieldOfView / 2));
    camera.position = orbit.At(bearing) - camera.rotation * Vector3(next.aside * height, next.lift * height,
                                                                    next.farther * usual);
    Vector2 from{1, 1}, to;
    for (const Vector3& point : OutlineFrom(view, camera.position)) {
      const Vector2 at = camera.ToViewport(point).point;
      from = {std::min(from.x, at.x), std::min(from.y, at.y)};
      to = {std::max(to.x, at.x), std::max(to.y, at.y)};
    }
    if (to.y - from.y > margins.high - margins.low || (to.x - from.x) * aspect > free) break;
    const float spare = margins.high - margins.low - (to.y - from.y);
    next.lift += margins.low - from.y + (view == UIState::Exterior ? kSpareRoad : 0.5f) * spare;
    if (view == UIState::Room || view == UIState::Exterior)
      next.aside += margins.left + (free - (from.x + to.x) * aspect) / 2;
    framing = next;
  }
  return framing;
}

// Looks straight at the wall that is nearest to the bearing.
CameraOrbit HouseOrbits::RoomEye(float bearing) const {
  Vector3 half = roomBox_.Size() * 0.5f;
  bool isSide = static_cast<int>(Wrapped(bearing + 45) / 90) % 2 == 0;
  CameraOrbit orbit;
  orbit.center = orbit.origin = roomBox_.Center();
  orbit.radius = isSide ? roomSide_ : roomFront_;
  orbit.reach = std::hypot(half.x, half.z);
  float wall = isSide ? half.x : half.z, gap = orbit.radius - wall;
  orbit.min = wall + 0.5f * gap;
  orbit.max = wall + 1.5f * gap;
  return orbit;
}

CameraOrbit HouseOrbits::RoomInner() const {
  Vector3 half = roomBox_.Size() * 0.5f;
  CameraOrbit orbit;
  orbit.center = orbit.origin = roomBox_.Center();
  orbit.radius = std::min({half.x, half.z, kIntoRoom});
  orbit.reach = std::min(half.x, half.z);
  orbit.max = std::max(half.x, half.z);
  orbit.min = std::min(kBeforeWall - orbit.max, 0.0f);  // beyond the middle
  return orbit;
}

// One walks in the middle half of the room.
CameraOrbit HouseOrbits::RoomPerson() const {
  CameraOrbit orbit;
  orbit.center = orbit.origin = roomBox_.Center();
  Vector3 quarter = roomBox_.Size() * 0.25f;
  orbit.area = {orbit.center - quarter, orbit.center + quarter};
  return orbit;
}

}  // namespace casmora
