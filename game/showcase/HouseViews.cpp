/*
 * Turns a house's stored camera poses into checked values and back, and links each picture to the
 * UI state it is taken from. Poses lie in houseVotingCameraData under the view's name; Keep writes
 * them there, and Find reads them back and bounds them. AreComplete runs the same Find, so a pose
 * that passes it can be found again while the record stays unchanged.
 */
#include "showcase/HouseViews.h"

#include <algorithm>
#include <cmath>

#include "core/GameText.h"
#include "data/Record.h"

namespace casmora::HouseViews {

namespace {

constexpr float kFarthest = 1000;
constexpr float kNarrowest = 3, kWidest = 100;  // degrees

struct Kind {
  UIState state;
  const char* text;
};
// Indexed by the value of HouseCameraType, so the order here must follow the enum.
constexpr Kind kKinds[] = {{UIState::Exterior, "exterior"},
                           {UIState::Interior_TopDown, "floorplan"},
                           {UIState::Room_Inner, "interior"}};

const Kind& KindOf(HouseCameraType view) {
  return kKinds[static_cast<size_t>(view)];
}

// Clamps each axis; NaN or infinity becomes 0, as std::clamp can't tame a NaN.
Vector3 Bounded(const Vector3& v, float limit) {
  auto bounded = [limit](float value) { return std::isfinite(value) ? std::clamp(value, -limit, limit) : 0; };
  return {bounded(v.x), bounded(v.y), bounded(v.z)};
}

}  // namespace

std::optional<HouseCameraData> Find(const HouseDataInstance& house, HouseCameraType view) {
  // Keep writes the key in lower case, but any spelling of it is found.
  auto found = std::ranges::find_if(house.houseVotingCameraData, [view](const auto& entry) {
    return EqualIgnoringCase(entry.first, EnumName(view));
  });
  if (found == house.houseVotingCameraData.end()) return {};
  auto pose = TryReadRecord<HouseCameraData>(found->second, "HouseCameraData");
  if (!pose) return {};
  pose->position = Bounded(pose->position, kFarthest);
  pose->rotation = Bounded(pose->rotation, 360);
  const float usual = TraitsOf(StateFor(view)).fieldOfView;
  // A lens of 170 becomes 100 and one of 1 becomes 3; 0, a negative number or NaN gives the usual
  // lens of that state.
  pose->fieldOfView = pose->fieldOfView > 0 ? std::clamp(pose->fieldOfView, kNarrowest, kWidest) : usual;
  return pose;
}

void Keep(HouseDataInstance& house, HouseCameraType view, const HouseCameraData& pose) {
  house.houseVotingCameraData[ToLower(EnumName(view))] = WriteRecord(pose);
}

bool AreComplete(const HouseDataInstance& house) {
  return std::ranges::all_of(kHouseViews,
                             [&house](HouseCameraType view) { return Find(house, view).has_value(); });
}

// Wider than the inverse of StateFor: Interior and Room count too, and any other state means the
// exterior.
HouseCameraType OfState(UIState state) {
  if (state == UIState::Interior || state == UIState::Interior_TopDown) return HouseCameraType::FloorPlan;
  if (state == UIState::Room || state == UIState::Room_Inner) return HouseCameraType::Room;
  return HouseCameraType::Exterior;
}

UIState StateFor(HouseCameraType view) {
  return KindOf(view).state;
}

std::string NameOf(HouseCameraType view) {
  return GameText(KindOf(view).text);
}

}  // namespace casmora::HouseViews
