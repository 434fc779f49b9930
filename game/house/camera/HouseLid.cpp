#include "house/camera/HouseLid.h"

#include <ranges>

#include "engine/base/Curve.h"

namespace casmora {
namespace {

constexpr float kMoves = 0.7f;  // how long each part is on its way

// It comes loose before it leaps.
float LiftedBy(float share) {
  constexpr float kRises = 18, kWaits = 0.3f, kHops = 0.35f;
  if (share < kWaits) return kHops * std::sin(Radians(180 * share / kWaits));
  return kRises * Ease(Easing::In, (share - kWaits) / (1 - kWaits));
}

// Trees are the highest of what goes into the ground.
float SunkBy(float share) {
  constexpr float kDeep = 5;
  return -kDeep * Ease(Easing::In, share);
}

// Furniture gives way as the house comes loose, and settles.
const Curve& FurnitureBy() {
  static const Curve curve(
      {{0, 1}, {0.3f, 0.85f, Easing::Out}, {0.65f, 1.12f, Easing::InOut}, {1, 1, Easing::InOut}});
  return curve;
}

bool IsGarden(const HouseSet& set) {
  constexpr std::string_view kGarden[] = {"_Ground_", "_Driveway_", "_YardProps", "_Tree"};
  return std::ranges::any_of(
      kGarden, [&](std::string_view name) { return set.piece->name.find(name) != std::string::npos; });
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house) {
  constexpr float kWallsFollow = 0.15f;
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  for (const HouseSet& set : house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    const bool isGarden = IsGarden(set), isRoof = set.piece->tag == "Roof";
    Add(*set.piece, isGarden ? 1 - kMoves : isRoof ? 0 : kWallsFollow, isGarden);
    for (const char* life : {"Shade", "Neglect/OnHouse", "Care/OnHouse"})
      if (Object* clinging = set.piece->Child(life)) Add(*clinging, kWallsFollow, false);
  }
  for (const HouseRoom& room : house.rooms | std::views::drop(1))
    for (const HouseSet& set : room.sets)
      if (set.piece && !set.IsDoor() && !set.IsFireplace()) furniture_.push_back(set.piece);
}

void HouseLid::Add(Object& part, float begins, bool sinks) {
  parts_.push_back({&part, part.GetTransform()->LocalPosition(), begins, sinks});
}

void HouseLid::Lift(float share) {
  const bool isGone = share >= 1;
  for (const Part& part : parts_) {
    if (!part.object) continue;
    const float way = isGone ? 0 : std::clamp((share - part.begins) / kMoves, 0.0f, 1.0f);
    part.object->GetTransform()->SetLocalPosition(part.place +
                                                  Vector3(0, part.sinks ? SunkBy(way) : LiftedBy(way), 0));
  }
  for (const Ref<Object>& piece : furniture_)
    if (piece) piece->GetTransform()->SetLocalScale({1, isGone ? 1 : FurnitureBy().At(share), 1});
  if (!isGone || parts_.empty()) return;
  parts_.clear();
  furniture_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
