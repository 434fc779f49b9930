/*
 * Animates things as they appear in a room. Begin and Greet describe each thing at rest and put it
 * into things_ with an age that is negative while it waits; CheerTogether may then move the moment
 * at which the things hop. Update adds the passed time to all ages, and Show works out scale and
 * place from the curves and the stored rest values, so errors don't add up from frame to frame. A
 * thing leaves the list once its cheer is over. End has to be called before a room's things are
 * changed, so that they stand at rest by then.
 */
#include "house/Growth.h"

#include "data/RenovationType.h"
#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "engine/render/Renderer.h"
#include "house/HouseScene.h"
#include "house/camera/CameraOrbit.h"
#include "house/camera/HouseCamera.h"
#include "world/LotAppearance.h"

namespace casmora {
namespace {

constexpr float kBetween = 0.18f, kAllHaveBegun = 1.05f, kBeforeLast = 0.12f;  // seconds
constexpr float kFalls = 0.22f, kFrom = 3, kGreetsFrom = 1;  // seconds, and units above its place
constexpr float kHeavy = 0.25f;                              // cubic units: it raises dust
constexpr float kShakesRoom = 2;                             // cubic units
constexpr float kLight = 0.15f;                              // of the pause before heavy things
constexpr float kFlat = 0.15f;                               // units: a rug stays where it lies

// For what grows instead of falling: it overshoots to 1.06 and settles at 1.
const Curve& SizeByAge() {
  static const Curve curve(
      {{0, 0.01f}, {0.01f, 0.4f}, {0.2f, 1.06f, Easing::Out}, {0.35f, 1, Easing::InOut}});
  return curve;
}

// A share of Thing::above: a new thing starts 3 units up and is down after 0.22 seconds.
const Curve& HeightByAge() {
  static const Curve curve({{0, 1}, {kFalls, 0, Easing::In}});
  return curve;
}

// Squeezed as it lands; what it loses in height it gains in width.
const Curve& SquashByAge() {
  // Its keys are tied to kFalls, so that the squeeze to 0.6 follows the landing. Its duration,
  // 0.52 seconds, also serves as the time by which a thing stands still.
  static const Curve curve({{0, 0.01f},
                            {0.01f, 0.6f},
                            {0.1f, 1, Easing::Out},
                            {kFalls, 1.08f},
                            {0.28f, 0.6f, Easing::Out},
                            {0.4f, 1.14f, Easing::InOut},
                            {0.52f, 1, Easing::InOut}});
  return curve;
}

// As it comes to rest. More would make it pale.
const Curve& ShineByAge() {
  static const Curve curve({{0, 0}, {kFalls, 0}, {0.3f, 0.2f, Easing::Out}, {0.52f, 0, Easing::InOut}});
  return curve;
}

// Once all are there, joy runs through the room, from the largest on.
constexpr float kReachesFarther = 0.045f;  // seconds for each unit
// Starts and ends at 1, so it can be multiplied with SquashByAge without a jump.
const Curve& CheerByAge() {
  static const Curve curve({{0, 1},
                            {0.07f, 0.9f, Easing::Out},
                            {0.2f, 1.1f, Easing::InOut},
                            {0.32f, 0.97f, Easing::InOut},
                            {0.4f, 1, Easing::InOut}});
  return curve;
}

constexpr float kFromAfar = 1.2f;  // times as high in a house that one sees as a whole
// Leaves the floor after the crouch in CheerByAge and lands at 0.31, before that curve ends at
// 0.4. EndOf relies on this, as it counts the cheer alone.
const Curve& HopByAge() {
  static const Curve curve({{0, 0}, {0.07f, 0}, {0.19f, 0.4f, Easing::Out}, {0.31f, 0, Easing::In}});
  return curve;
}

// Nothing when the thing has no renderer at all.
std::optional<Bounds> BoundsOf(const Object& thing) {
  std::optional<Bounds> all;
  for (const Renderer* part : thing.GetAllInChildren<Renderer>()) {
    if (!all) all = part->WorldBounds();
    all->Include(part->WorldBounds());
  }
  return all;
}

// Cabinets are built in.
bool IsMoved(const Object& thing) {
  // The parent is the set's piece, because ThingsIn lists the direct children of pieces.
  return thing.Parent() && thing.Parent()->name.find("Staging") != std::string::npos;
}

// All around its foot.
void RaiseDust(const Bounds& thing) {
  const Object* dust = Assets::FindTemplate("VFX/FX_Dust");
  if (!dust) return;
  const Vector3 middle = thing.Center(), size = thing.Size();
  Transform& cloud = *Instantiate(*dust)->GetTransform();
  cloud.SetPosition({middle.x, thing.min.y, middle.z});
  // The mean of width and depth, but at least 1: a sofa of 3 by 1 gets a cloud of 2, a stool of
  // 0.5 by 0.5 one of 1.
  cloud.SetLocalScale(Vector3::One() * std::max((size.x + size.z) / 2, 1.0f));
}

// A door fills its wall, and the shell its house.
bool MayGrow(const HouseRoom& room, const HouseSet& set) {
  // Outside, where a room has no type, a piece must be piecemeal to count.
  const auto* kind = set.piece ? set.piece->Get<RenovationType>() : nullptr;
  return kind && !set.IsDoor() && (room.type || kind->piecemeal);
}

}  // namespace

// A caller takes this list before it changes the room and hands it to Begin, which leaves out what
// is on it.
std::vector<Ref<Object>> Growth::ThingsIn(const HouseRoom& room) {
  std::vector<Ref<Object>> things;
  for (const HouseSet& set : room.sets) {
    if (!MayGrow(room, set)) continue;
    for (Object* thing : set.piece->Children())
      if (thing->IsActiveInHierarchy()) things.emplace_back(thing);
  }
  return things;
}

// Scale and position are taken as those at rest, so the thing must not be in motion when it is
// described.
Growth::Thing Growth::Describe(Object& thing, int floor) {
  constexpr float kHangs = 1;
  const Transform& place = *thing.GetTransform();
  const Bounds bounds = BoundsOf(thing).value_or(Bounds());
  const Vector3 size = bounds.Size(), middle = bounds.Center();
  const bool isLight = thing.name.ends_with("Light");
  // A thing falls when its underside is less than 1 unit above its own floor; what hangs higher
  // grows in its place.
  return {
      .object = &thing,
      .size = place.LocalScale(),
      .place = place.LocalPosition(),
      .foot = {middle.x, bounds.min.y, middle.z},
      .bounds = bounds,
      .volume = size.x * size.y * size.z,
      .hops = size.y > kFlat,
      .falls = !isLight && IsMoved(thing) && bounds.min.y < kFloorHeight * static_cast<float>(floor) + kHangs,
      .isLight = isLight,
      .above = kFrom};
}

std::optional<Growth::Pride> Growth::Begin(const HouseRoom& room, const std::vector<Ref<Object>>& before) {
  std::vector<Ref<Object>> things = ThingsIn(room);
  std::erase_if(things,
                [&](const Ref<Object>& thing) { return std::ranges::find(before, thing) != before.end(); });
  std::vector<Thing> added;
  for (const Ref<Object>& thing : things) added.push_back(Describe(*thing, room.floor));
  // What belongs to the room's corners comes before the pieces that the player has chosen.
  std::ranges::stable_sort(added, {}, [](const Thing& thing) {
    // False sorts before true, then small before large. The last one is thus the largest of the
    // chosen pieces, if there are any.
    return std::pair(thing.object->Get<RenovationType>() != nullptr, thing.volume);
  });
  auto pauseBefore = [](const Thing& thing) { return thing.falls && thing.volume > kHeavy ? 1 : kLight; };
  // Starting at 1 keeps the division below valid for an empty list.
  float pauses = 1;
  for (const Thing& thing : added) pauses += pauseBefore(thing);
  // Ten heavy pieces make 11 pauses, so 1.05 / 11 gives about 0.095 seconds between them instead
  // of 0.18. The last then begins after 0.95 + 0.12, about 1.07 seconds.
  const float between = std::min(kBetween, kAllHaveBegun / pauses);
  float age = 0;
  for (Thing& thing : added) {
    if (added.size() > 1 && &thing == &added.back()) age -= kBeforeLast;
    age -= between * pauseBefore(thing);
    thing.age = age;
  }
  if (added.empty()) return std::nullopt;
  // Seconds from now until the last one has settled.
  const float allStand = SquashByAge().Duration() - age;
  for (Thing& thing : added) {
    thing.isNew = true;
    // Counted in the thing's own age. If the last starts at -1, all stand after 1.52 seconds; a
    // thing that starts at -0.2 and lies 2 units away cheers at -0.2 + 1.52 + 0.09 = 1.41.
    thing.cheers = thing.age + allStand + kReachesFarther * (thing.foot - added.back().foot).Length();
    // At once, or it would be seen in full size until the next Update.
    Show(thing);
    things_.push_back(thing);
  }
  return Pride{added.back().object->name, added.back().bounds};
}

void Growth::Greet(const HouseRoom& room, float pause) {
  constexpr float kNext = 0.012f;  // seconds
  // Things still in motion would otherwise be described in a half-grown state and keep it as their
  // rest.
  End(*room.object);
  std::vector<Thing> things;
  for (const Ref<Object>& object : ThingsIn(room)) things.push_back(Describe(*object, room.floor));
  std::erase_if(things, [](const Thing& thing) { return !thing.falls; });
  std::ranges::stable_sort(things, std::greater(), &Thing::volume);
  for (Thing& thing : things) {
    thing.above = kGreetsFrom;
    // The exchange yields the old pause and stores the longer one: with a pause of 0.5 the ages
    // are -0.5, -0.512, -0.524.
    thing.age = -std::exchange(pause, pause + kNext);
    thing.cheers = SquashByAge().Duration();
    Show(thing);
    things_.push_back(thing);
  }
}

void Growth::CheerTogether() {
  constexpr float kRunsThroughHouse = 0.025f, kBefore = 0.2f;  // seconds for each unit, and before all rest
  if (things_.empty()) return;
  const Vector3 last = things_.back().foot;
  float wait = 0;
  for (const Thing& thing : things_) wait = std::max(wait, SquashByAge().Duration() - thing.age);
  // The wave starts from the last thing in the list, but none cheers before it has settled. With
  // ages 0.5 and -0.3 the wait is 0.82: the first cheers at 1.12 plus its distance, the second
  // would at 0.32 and is held back to 0.52.
  for (Thing& thing : things_)
    thing.cheers = std::max(thing.age + wait - kBefore + kRunsThroughHouse * (thing.foot - last).Length(),
                            SquashByAge().Duration());
}

void Growth::Update(float seconds) {
  for (Thing& thing : things_) {
    // Comparing the age before and after the step catches the landing exactly once, whatever the
    // length of the frame.
    const bool wasFalling = thing.age < kFalls;
    thing.age += seconds;
    Show(thing);
    if (thing.object && thing.isNew && thing.falls && thing.hops && thing.volume > kHeavy && wasFalling &&
        thing.age >= kFalls) {
      RaiseDust(thing.bounds);
      if (thing.volume > kShakesRoom && HouseScene::S()) HouseScene::S()->houseCamera->Shake();
    }
  }
  std::erase_if(things_, [](const Thing& thing) { return thing.age >= EndOf(thing); });
}

float Growth::EndOf(const Thing& thing) {
  return thing.cheers + CheerByAge().Duration();
}

void Growth::End(const Object& room) {
  // At this age all curves are back at rest, so Update(0) shows the final state and drops the
  // things. It raises no dust, since they no longer count as falling.
  for (Thing& thing : things_)
    if (thing.object && thing.object->IsBelow(room)) thing.age = EndOf(thing);
  Update(0);
}

// What is built in has no middle of its own: it rises from the floor.
void Growth::Show(const Thing& thing) {
  if (!thing.object) return;
  const float cheer = thing.age - thing.cheers;
  if (thing.isNew && !thing.isLight) SetRim(*thing.object, Color(1, 0.8f, 0.4f, ShineByAge().At(thing.age)));
  Transform& place = *thing.object->GetTransform();
  // While it waits, even a built-in thing is shrunk on all sides; at full width it would lie on
  // the floor as a thin slab.
  const bool hasMiddle = thing.object->Get<RenovationType>() || thing.age <= 0;
  if (thing.falls) {
    // In the air width follows height, so the thing grows evenly. After landing the two add up to
    // 2: a height of 0.6 gives a width of 1.4.
    const float high = SquashByAge().At(thing.age) * CheerByAge().At(cheer), wide = !hasMiddle ? 1
                                                                                    : thing.age < kFalls
                                                                                        ? high
                                                                                        : 2 - high;
    place.SetLocalScale({thing.size.x * wide, thing.size.y * high, thing.size.z * wide});
    const float hop = thing.isNew ? 1 : kFromAfar, above = thing.above * HeightByAge().At(thing.age) +
                                                           (thing.hops ? hop * HopByAge().At(cheer) : 0);
    return place.SetLocalPosition(thing.place + Vector3(0, above, 0));
  }
  // A light stops at full size, without the overshoot to 1.06.
  const float share = thing.isLight ? std::min(SizeByAge().At(thing.age), 1.0f) : SizeByAge().At(thing.age);
  const float width = hasMiddle ? share : 1;
  place.SetLocalScale({thing.size.x * width, thing.size.y * share, thing.size.z * width});
}

}  // namespace casmora
