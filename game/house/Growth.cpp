#include "house/Growth.h"

#include "data/RenovationType.h"
#include "engine/base/Curve.h"

namespace casmora {
namespace {

constexpr float kBetween = 0.04f, kAllHaveBegun = 0.4f;  // seconds

const Curve& SizeByAge() {
  static const Curve curve(
      {{0, 0.01f}, {0.01f, 0.4f}, {0.2f, 1.06f, Easing::Out}, {0.35f, 1, Easing::InOut}});
  return curve;
}

// A door fills its wall, and the shell its house.
bool MayGrow(const HouseRoom& room, const HouseSet& set) {
  const auto* kind = set.piece ? set.piece->Get<RenovationType>() : nullptr;
  return kind && !set.IsDoor() && (room.type || kind->piecemeal);
}

}  // namespace

std::vector<Ref<Object>> Growth::ThingsIn(const HouseRoom& room) {
  std::vector<Ref<Object>> things;
  for (const HouseSet& set : room.sets) {
    if (!MayGrow(room, set)) continue;
    for (Object* thing : set.piece->Children())
      if (thing->IsActiveInHierarchy()) things.emplace_back(thing);
  }
  return things;
}

void Growth::Begin(const HouseRoom& room, const std::vector<Ref<Object>>& before) {
  std::vector<Ref<Object>> things = ThingsIn(room);
  std::erase_if(things,
                [&](const Ref<Object>& thing) { return std::ranges::find(before, thing) != before.end(); });
  const float between = std::min(kBetween, kAllHaveBegun / static_cast<float>(things.size() + 1));
  float age = 0;
  for (const Ref<Object>& thing : things) {
    things_.push_back({thing, thing->GetTransform()->LocalScale(), age});
    Show(things_.back());
    age -= between;
  }
}

void Growth::Update(float seconds) {
  for (Thing& thing : things_) {
    thing.age += seconds;
    Show(thing);
  }
  std::erase_if(things_, [](const Thing& thing) { return thing.age >= SizeByAge().Duration(); });
}

void Growth::End(const Object& room) {
  for (Thing& thing : things_)
    if (thing.object && thing.object->IsBelow(room)) thing.age = SizeByAge().Duration();
  Update(0);
}

// What is built in has no middle of its own: it rises from the floor.
void Growth::Show(const Thing& thing) {
  if (!thing.object) return;
  const float share = SizeByAge().At(thing.age);
  const float width = thing.object->Get<RenovationType>() ? share : 1;
  thing.object->GetTransform()->SetLocalScale(
      {thing.size.x * width, thing.size.y * share, thing.size.z * width});
}

}  // namespace casmora
