/*
 * Takes the built exterior apart and moves its pieces by a single share, from 0 (standing) to 1
 * (gone). Hold collects walls, roof and garden, cuts the meshes where upper storeys and roof part
 * from the rest, and remembers how all of it was. Lift then sets each pose from those remembered
 * values rather than from the last pose, so the share may run forwards or backwards and skip
 * steps. At 1 it puts everything back, and LetGo joins the meshes, drops the lists and hides the
 * house.
 */
#include "house/camera/HouseLid.h"

#include <ranges>

#include "engine/base/Curve.h"
#include "engine/render/Camera.h"
#include "house/camera/CameraOrbit.h"

namespace casmora {
namespace {

// Shares of the whole.
constexpr float kMoves = 0.62f;  // how long each part is on its way
// Parts that begin at 0.28 end at 0.28 + 0.62 = 0.9, before the whole does. Raising a start or
// kMoves so that the sum exceeds 1 would make parts vanish on their way.
constexpr float kStoreysFollow = 0.27f, kWallsFollow = 0.28f;
constexpr float kGardenSinks = 0.3f, kSinksIn = 0.3f;

// It crouches, hops off, hangs there for a moment and leaps.
const Curve& HeightByWay() {
  static const Curve curve({{0, 0},
                            {0.12f, -0.25f, Easing::InOut},
                            {0.34f, 1.9f, Easing::Out},
                            {0.48f, 1.7f, Easing::InOut},
                            {1, 38, Easing::In}});
  return curve;
}

// Degrees: it rocks, then swings.
const Curve& TurnByWay() {
  static const Curve curve({{0, 0},
                            {0.12f, 1.5f, Easing::InOut},
                            {0.34f, -5, Easing::Out},
                            {0.48f, -3, Easing::InOut},
                            {1, -26, Easing::In}});
  return curve;
}

const Curve& FartherByWay() {
  static const Curve curve({{0, 0}, {0.48f, 0}, {1, 14, Easing::In}});  // behind the rooms
  return curve;
}

// Lift negates this: at 0.14 the walls have risen by 0.3, and only then do they go down.
const Curve& DepthByWay() {
  // The last boards don't lie about on the lawn.
  static const Curve curve({{0, 0}, {0.14f, -0.3f, Easing::Out}, {0.47f, 2.2f, Easing::In}, {0.53f, 6}});
  return curve;
}

}  // namespace

void HouseLid::Hold(BuiltHouse& house, int floor) {
  // Whatever is still held gets its places and meshes back first; otherwise the moved and cut
  // state would be remembered as the original one.
  Lift(1);
  house_ = house.Exterior();
  if (!house_) return;
  house_->SetActive(true);
  isUnderSnow_ = house.isUnderSnow;
  middle_ = {};
  // Room 0 is the outside and doesn't count. With no other room the loop is skipped, and so is the
  // division by zero.
  for (const HouseRoom& room : house.rooms | std::views::drop(1))
    middle_ += room.center->GetTransform()->Position() / static_cast<float>(house.rooms.size() - 1);
  // Flattened onto the ground, so that parts fly off level and tilt around a horizontal axis.
  if (const Camera* camera = Camera::Main()) away_ = camera->GetTransform()->Forward() * Vector3(1, 0, 1);
  for (const HouseSet& set : house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    std::vector<const Object*> clinging;
    for (const char* life : {"Shade", "Neglect/OnHouse", "Care/OnHouse"}) {
      Object* part = set.piece->Child(life);
      if (!part) continue;
      Add(*part, kWallsFollow, Way::Sinks);
      clinging.push_back(part);
    }
    if (set.IsGarden())
      AddGarden(*set.piece, clinging);
    else if (set.piece->tag != "Roof")
      Add(*set.piece, kWallsFollow, Way::Sinks);
  }
  // Filled before it becomes a part itself, as the loop runs over parts_ and Add would extend that
  // list. With floor 0 the cut is one storey up; roofs aren't in the list yet and get their own
  // cut below.
  upper_ = Object::Create("Above", house_.Get());
  for (const Part& part : parts_)
    if (part.way == Way::Sinks) CutOff(*part.object, kFloorHeight * static_cast<float>(floor + 1), *upper_);
  Add(*upper_, kStoreysFollow, Way::SwingsRight);
  roof_ = Object::Create("Roof", house_.Get());
  for (const HouseSet& set : house.rooms[0].sets)
    if (set.piece && set.piece->tag == "Roof") AddRoof(*set.piece, house.topFloor);
  Add(*roof_, 0, Way::SwingsLeft);
}

// The one of a porch can't rise through the storeys over it.
void HouseLid::AddRoof(Object& piece, int topFloor) {
  constexpr float kOverPorch = 0.6f;
  // A house of one storey has nothing over its porch, so its roof leaves whole. With topFloor 1
  // the cut is at 1.6 storeys: what is higher flies with roof_, the rest sinks with the walls.
  if (topFloor == 0) return Add(piece, 0, Way::SwingsLeft);
  CutOff(piece, kFloorHeight * (static_cast<float>(topFloor) + kOverPorch), *roof_);
  Add(piece, kWallsFollow, Way::Sinks);
}

void HouseLid::Add(Object& part, float begins, Way way) {
  const Transform& place = *part.GetTransform();
  parts_.push_back({&part, place.LocalPosition(), place.LocalRotation(), begins, way});
}

// What is above the height goes its own way.
void HouseLid::CutOff(const Object& part, float height, Object& upper) {
  for (Renderer* whole : part.GetAllInChildren<Renderer>()) {
    const MeshPtr mesh = whole->GetMesh();
    if (!mesh || !whole->IsActiveAndEnabled() || mesh->GetBounds().max.y <= height) continue;
    // The height is compared in the mesh's own coordinates, and the new object takes over no
    // transform, so both halves meet only if the mesh is laid out in those of the house.
    Object* above = Object::Create(whole->Owner()->name, &upper);
    above->layer = whole->Owner()->layer;
    auto* look = above->Add<Renderer>();
    look->SetMesh(mesh->CutAt(height, true));
    look->SetMaterials(whole->Materials());
    look->SetOwn(whole->GetOwn());
    look->SetOwnOfEach(whole->GetOwnOfEach());
    look->castsShadow = whole->castsShadow;
    whole->SetMesh(mesh->CutAt(height, false));
    cuts_.push_back({whole, mesh, whole->GetMesh()});
  }
}

void HouseLid::AddGarden(const Object& piece, const std::vector<const Object*>& clinging) {
  constexpr float kFlat = 0.5f;
  for (Renderer* part : piece.GetAllInChildren<Renderer>()) {
    Object& owner = *part->Owner();
    const bool isOnHouse = std::ranges::any_of(
        clinging, [&](const Object* one) { return &owner == one || owner.IsBelow(*one); });
    // What clings to the house is already a part of its own. Hidden renderers are left out because
    // FadeGround would switch them on.
    if (isOnHouse || !part->IsEnabled()) continue;
    const float height = part->WorldBounds().Size().y;
    if (height < kFlat)
      AddGround(*part);
    else
      plants_.push_back({&owner, owner.GetTransform()->LocalPosition(), height});
  }
}

void HouseLid::AddGround(Renderer& part) {
  // Colours are read once, before any fading, so that FadeGround doesn't fade what it has already
  // faded.
  Ground& ground = grounds_.emplace_back(Ground{&part, part.GetOwnOfEach()});
  for (size_t i = 0; i < part.Materials().size(); ++i)
    ground.paints.push_back({part.GetColor("_Color", i), part.GetColor("_EmissionColor", i)});
}

// Into the colour of the lawn, until it can go. Light adds up in squares.
void HouseLid::FadeGround(float share) const {
  const Color lawn = isUnderSnow_ ? Color(0.84f, 0.9f, 0.98f) : Color(0.47f, 0.69f, 0.25f);
  // At a share of 0.75 the paint keeps sqrt(0.25) = half of its colour, while the glow takes on
  // sqrt(0.75), about 0.87, of the lawn's.
  const float own = std::sqrt(1 - share);
  auto under = [&](float glow, float over) {
    return std::sqrt(glow * glow * (1 - share) + over * over * share);
  };
  for (const Ground& ground : grounds_) {
    if (!ground.part) continue;
    ground.part->SetEnabled(share < 1);
    // Drops the colours of the previous call; at share 0 nothing follows, and the ground has its
    // own look again.
    ground.part->SetOwnOfEach(ground.own);
    for (size_t i = 0; share > 0 && i < ground.paints.size(); ++i) {
      const auto& [color, glow] = ground.paints[i];
      MaterialProperties& look = ground.part->Own(i);
      look.SetColor("_Color", {color.r * own, color.g * own, color.b * own, color.a});
      look.SetColor("_EmissionColor",
                    {under(glow.r, lawn.r), under(glow.g, lawn.g), under(glow.b, lawn.b), 1});
    }
  }
}

// InBack starts by going below 0, so plants rise a little before they sink by their full height.
void HouseLid::SinkGarden(float share) const {
  for (const Plant& plant : plants_)
    if (plant.object)
      plant.object->GetTransform()->SetLocalPosition(
          plant.place - Vector3(0, plant.height * Ease(Easing::InBack, share), 0));
}

bool HouseLid::ClearsGarden() const {
  return IsHeld() && share_ > kGardenSinks;
}

void HouseLid::Lift(float share) {
  share_ = share;
  const bool isGone = share >= 1;
  // At 1 this and each way below are 0: everything returns to its place unseen, ready for LetGo.
  const float sunk = isGone ? 0 : std::clamp((share - kGardenSinks) / kSinksIn, 0.0f, 1.0f);
  FadeGround(sunk);
  SinkGarden(sunk);
  for (const Part& part : parts_) {
    if (!part.object) continue;
    // At a share of 0.5 the roof is 0.5 / 0.62 = 0.81 along its way, the walls are only 0.22 /
    // 0.62 = 0.35.
    const float way = isGone ? 0 : std::clamp((share - part.begins) / kMoves, 0.0f, 1.0f);
    Transform& place = *part.object->GetTransform();
    const float height = part.way == Way::Sinks ? -DepthByWay().At(way) : HeightByWay().At(way);
    place.SetLocalPosition(part.place + Vector3(0, height, 0));
    place.SetLocalRotation(part.turn);
    if (way == 0 || part.way == Way::Sinks) continue;
    // Turns in world space around the house's middle, which needs the local place and rotation to
    // be reset just before.
    place.RotateAround(middle_, away_, TurnByWay().At(way) * (part.way == Way::SwingsRight ? -1.0f : 1.0f));
    place.SetPosition(place.Position() + away_ * FartherByWay().At(way));
  }
  if (isGone) LetGo();
}

void HouseLid::LetGo() {
  // Empty parts_ means that nothing is held, so a repeated Lift(1) leaves the house as it is.
  if (parts_.empty()) return;
  for (const Cut& cut : cuts_)
    if (cut.part && cut.part->GetMesh() == cut.left) cut.part->SetMesh(cut.whole);  // else it was renewed
  for (const Ref<Object>& part : {upper_, roof_})
    if (part) Destroy(part.Get());
  parts_.clear();
  cuts_.clear();
  grounds_.clear();
  plants_.clear();
  if (house_) house_->SetActive(false);
}

}  // namespace casmora
