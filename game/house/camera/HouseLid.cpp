#include "house/camera/HouseLid.h"

#include <ranges>

#include "engine/base/Curve.h"
#include "engine/render/Camera.h"

namespace casmora {
namespace {

constexpr float kMoves = 0.7f;  // how long each part is on its way
constexpr float kGardenFades = 0.3f, kFadesIn = 0.35f;

// It comes loose before it leaps.
constexpr float kWaits = 0.25f;
float LeapAt(float share) {
  return Ease(Easing::In, std::max(share - kWaits, 0.0f) / (1 - kWaits));
}

float LiftedBy(float share) {
  constexpr float kRises = 38, kHops = 0.5f;
  const float hop = share < kWaits ? std::sin(Radians(180 * share / kWaits)) : 0;
  return kHops * hop + kRises * LeapAt(share);
}

// Degrees: it rocks, then swings.
float TurnedBy(float share) {
  constexpr float kRocks = 2, kSwings = 24;
  const float rock = share < kWaits ? std::sin(Radians(360 * share / kWaits)) : 0;
  return kRocks * rock - kSwings * LeapAt(share);
}

// Furniture gives way as the house comes loose, and settles.
const Curve& FurnitureBy() {
  static const Curve curve(
      {{0, 1}, {0.3f, 0.85f, Easing::Out}, {0.65f, 1.12f, Easing::InOut}, {1, 1, Easing::InOut}});
  return curve;
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house) {
  constexpr float kWallsFollow = 0.2f;
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  isUnderSnow_ = house.isUnderSnow;
  middle_ = {};
  for (const HouseRoom& room : house.rooms | std::views::drop(1))
    middle_ += room.center->GetTransform()->Position() / static_cast<float>(house.rooms.size() - 1);
  if (const Camera* camera = Camera::Main()) away_ = camera->GetTransform()->Forward() * Vector3(1, 0, 1);
  for (const HouseSet& set : house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    std::vector<const Object*> clinging;
    for (const char* life : {"Shade", "Neglect/OnHouse", "Care/OnHouse"}) {
      Object* part = set.piece->Child(life);
      if (!part) continue;
      Add(*part, kWallsFollow);
      clinging.push_back(part);
    }
    if (set.IsGarden())
      AddGarden(*set.piece, clinging);
    else
      Add(*set.piece, set.piece->tag == "Roof" ? 0 : kWallsFollow);
  }
  for (const HouseRoom& room : house.rooms | std::views::drop(1))
    for (const HouseSet& set : room.sets)
      if (set.piece && !set.IsDoor() && !set.IsFireplace()) furniture_.push_back(set.piece);
}

void HouseLid::Add(Object& part, float begins) {
  parts_.push_back(
      {&part, part.GetTransform()->LocalPosition(), part.GetTransform()->LocalRotation(), begins});
}

void HouseLid::AddGarden(const Object& piece, const std::vector<const Object*>& clinging) {
  for (Renderer* part : piece.GetAllInChildren<Renderer>()) {
    const bool isOnHouse = std::ranges::any_of(
        clinging, [&](const Object* one) { return part->Owner() == one || part->Owner()->IsBelow(*one); });
    if (isOnHouse || !part->IsEnabled()) continue;
    Thing& thing = garden_.emplace_back(Thing{part, part->GetOwnOfEach()});
    for (size_t i = 0; i < part->Materials().size(); ++i)
      thing.paints.push_back({part->GetColor("_Color", i), part->GetColor("_EmissionColor", i)});
  }
}

// Into the colour of the lawn, until it can go. Light adds up in squares.
void HouseLid::FadeGarden(float share) const {
  const Color lawn = isUnderSnow_ ? Color(0.84f, 0.9f, 0.98f) : Color(0.47f, 0.69f, 0.25f);
  const float own = std::sqrt(1 - share);
  auto under = [&](float glow, float over) {
    return std::sqrt(glow * glow * (1 - share) + over * over * share);
  };
  for (const Thing& thing : garden_) {
    if (!thing.part) continue;
    thing.part->SetEnabled(share < 1);
    thing.part->SetOwnOfEach(thing.own);
    for (size_t i = 0; share > 0 && i < thing.paints.size(); ++i) {
      const auto& [color, glow] = thing.paints[i];
      MaterialProperties& look = thing.part->Own(i);
      look.SetColor("_Color", {color.r * own, color.g * own, color.b * own, color.a});
      look.SetColor("_EmissionColor",
                    {under(glow.r, lawn.r), under(glow.g, lawn.g), under(glow.b, lawn.b), 1});
    }
  }
}

bool HouseLid::FadesGarden() const {
  return IsHeld() && share_ > kGardenFades;
}

void HouseLid::Lift(float share) {
  constexpr float kFar = 14;  // behind the rooms
  const bool isGone = share >= 1;
  share_ = share;
  FadeGarden(isGone ? 0 : std::clamp((share - kGardenFades) / kFadesIn, 0.0f, 1.0f));
  for (const Part& part : parts_) {
    if (!part.object) continue;
    const float way = isGone ? 0 : std::clamp((share - part.begins) / kMoves, 0.0f, 1.0f);
    Transform& place = *part.object->GetTransform();
    place.SetLocalPosition(part.place + Vector3(0, LiftedBy(way), 0));
    place.SetLocalRotation(part.turn);
    if (way == 0) continue;
    place.RotateAround(middle_, away_, TurnedBy(way));
    place.SetPosition(place.Position() + away_ * (kFar * LeapAt(way)));
  }
  for (const Ref<Object>& piece : furniture_)
    if (piece) piece->GetTransform()->SetLocalScale({1, isGone ? 1 : FurnitureBy().At(share), 1});
  if (!isGone || parts_.empty()) return;
  parts_.clear();
  garden_.clear();
  furniture_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
