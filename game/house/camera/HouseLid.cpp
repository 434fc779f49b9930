#include "house/camera/HouseLid.h"

#include "engine/base/Curve.h"

namespace casmora {
namespace {

constexpr float kRises = 18, kSinks = -6;

bool Has(const HouseSet& set, std::string_view name) {
  return set.pieceName.find(name) != std::string::npos;
}

bool IsShell(const HouseSet& set) {
  constexpr std::string_view kShell[] = {"_Wall_", "_Roofing_", "_Siding_", "_Pillars_", "_Windows_"};
  return std::ranges::any_of(kShell, [&](std::string_view name) { return Has(set, name); });
}

// The garden goes first. The house crouches before it leaps.
float PartOfWay(float way, float share) {
  constexpr float kGardenIsGone = 0.7f, kHouseWaits = 0.25f, kCrouches = 0.3f;
  const float withHouse = way > 0 ? kRises : 0;
  const float crouch =
      way > 0 && share < kHouseWaits ? kCrouches * std::sin(Radians(180 * share / kHouseWaits)) : 0;
  return withHouse * Ease(Easing::In, (share - kHouseWaits) / (1 - kHouseWaits)) - crouch +
         (way - withHouse) * Ease(Easing::In, share / kGardenIsGone);
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house) {
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  for (const HouseSet& set : house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    Add(set.piece, IsShell(set) ? kRises : kSinks);
    if (!Has(set, "_Ground_")) continue;
    // Ivy, boards and flowers cling to the house.
    for (const char* name : {"Neglect/OnHouse", "Care/OnHouse"})
      if (Object* things = set.piece->Child(name)) Add(things, kRises - kSinks);
  }
}

void HouseLid::Add(const Ref<Object>& object, float way) {
  parts_.push_back({object, object->GetTransform()->LocalPosition(), way});
}

void HouseLid::Lift(float share) {
  const bool isGone = share >= 1;
  for (const Part& part : parts_) {
    const float way = isGone ? 0 : PartOfWay(part.way, share);
    if (part.object) part.object->GetTransform()->SetLocalPosition(part.place + Vector3(0, way, 0));
  }
  if (!isGone || parts_.empty()) return;
  parts_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
