#include "house/camera/HouseLid.h"

#include "engine/base/Curve.h"

namespace casmora {
namespace {

// It comes loose before it leaps.
float HeightAt(float share) {
  constexpr float kRises = 18, kWaits = 0.25f, kHops = 0.35f;
  if (share < kWaits) return kHops * std::sin(Radians(180 * share / kWaits));
  return kRises * Ease(Easing::In, (share - kWaits) / (1 - kWaits));
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house) {
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  for (const HouseSet& set : house.rooms[0].sets)
    if (set.piece && !set.IsDoor()) parts_.push_back({set.piece, set.piece->GetTransform()->LocalPosition()});
}

void HouseLid::Lift(float share) {
  const bool isGone = share >= 1;
  const Vector3 up(0, isGone ? 0 : HeightAt(share), 0);
  for (const Part& part : parts_)
    if (part.object) part.object->GetTransform()->SetLocalPosition(part.place + up);
  if (!isGone || parts_.empty()) return;
  parts_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
