#include "house/camera/HouseLid.h"

#include "engine/base/Curve.h"

namespace casmora {
namespace {

constexpr float kRises = 18, kSinks = -5;

bool IsShell(const HouseSet& set) {
  constexpr std::string_view kShell[] = {"_Wall_", "_Roofing_", "_Siding_", "_Pillars_", "_Windows_"};
  return std::ranges::any_of(
      kShell, [&](std::string_view name) { return set.pieceName.find(name) != std::string::npos; });
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house) {
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  for (const HouseSet& set : house.rooms[0].sets)
    if (set.piece && !set.IsDoor())
      parts_.push_back(
          {set.piece, set.piece->GetTransform()->LocalPosition(), IsShell(set) ? kRises : kSinks});
}

void HouseLid::Lift(float share) {
  const bool isGone = share >= 1;
  for (const Part& part : parts_) {
    const float way = isGone ? 0 : part.way * Ease(Easing::In, share);
    if (part.object) part.object->GetTransform()->SetLocalPosition(part.place + Vector3(0, way, 0));
  }
  if (!isGone || parts_.empty()) return;
  parts_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
