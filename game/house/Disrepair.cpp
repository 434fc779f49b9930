#include "house/Disrepair.h"

#include "engine/base/Curve.h"
#include "engine/render/Light.h"
#include "house/GameManagerScript.h"

namespace casmora {

DESCRIBE(Disrepair) {}

namespace {

constexpr Color kOvercast{0.71f, 0.79f, 0.85f, 1};
constexpr Color kDusty{0.8f, 0.76f, 0.69f, 1};  // what is left of white
constexpr std::string_view kBoards = "art/palette";
constexpr float kClearsIn = 1.6f;  // seconds

// As it straightens up it goes a little too far.
const Curve& LeansAfter() {
  static const Curve curve(
      {{0, 1}, {0.45f, -0.3f, Easing::InOut}, {0.75f, 0.12f, Easing::InOut}, {1, 0, Easing::InOut}});
  return curve;
}

}  // namespace

const Disrepair::Weather Disrepair::kMist{.sun = {1, 0.9f, 0.72f, 1},
                                          .strength = 1.45f,
                                          .sky = {0.5f, 0.61f, 0.74f, 1},
                                          .ground = {0.5f, 0.52f, 0.6f, 1},
                                          .haze = {0.78f, 0.84f, 0.88f, 1},
                                          .clear = 46,
                                          .hidden = 125};

void Disrepair::Show(bool isNeglected) {
  const HouseScene& scene = *HouseScene::S();
  const bool isMendedNow = isNeglected_ && !isNeglected && scene.IsDoneLoading() &&
                           scene.house.rooms[0].object->IsActiveInHierarchy();
  Bend(0);
  Cloud(0);
  parts_.clear();
  isNeglected_ = isNeglected;
  mended_ = kClearsIn;
  if (!isNeglected && !isMendedNow) return;
  mended_ = 0;
  Gather();
  Bend(1);
  Cloud(1);
}

Color Disrepair::SkyInstead(const Color& fair) const {
  return Lerp(fair, kOvercast, mist_);
}

void Disrepair::OnLateUpdate() {
  if (isNeglected_ || mended_ >= kClearsIn) return;
  const float before = mended_;
  mended_ = std::min(mended_ + Clock::Delta(), kClearsIn);
  if (before < LeansAfter().Duration()) Bend(LeansAfter().At(mended_));
  Cloud(1 - Ease(Easing::InOut, mended_ / kClearsIn));
}

// All that is a part of the house or clings to it, and leaves with it when one looks into its rooms.
void Disrepair::Gather() {
  house_ = {};
  for (const HouseSet& set : HouseScene::S()->house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    std::vector<Object*> things{set.piece.Get()};
    if (set.IsGarden())
      things = {set.piece->Child("Shade"), set.piece->Child("Lamps"), set.piece->Child("Neglect/OnHouse"),
                set.piece->Child("Care/OnHouse")};
    for (const Object* thing : things) {
      if (!thing) continue;
      for (Renderer* part : thing->GetAllInChildren<Renderer>(true)) {
        if (!part->GetMesh()) continue;
        parts_.push_back({part, part->GetMesh()});
        if (!set.IsGarden()) house_.Include(part->GetMesh()->GetBounds());
      }
    }
  }
}

// Chimneys lean the most, and the ridge sinks in its middle. Walls lean evenly, or lights would sink into
// their windows, and hardly where the front door stands, which is seen from inside too.
void Disrepair::Bend(float strength) {
  constexpr float kDoor = 1, kWallsLean = 0.085f, kChimneys = 1.6f, kChimneysLean = 0.24f, kSinks = 1.2f;
  const Vector3 middle = house_.Center(), half = house_.Size() * 0.5f;
  const float top = house_.max.y, eaves = top - kChimneys;
  auto bend = [&](const Vector3& at) {
    const float up = std::clamp(at.y / top, 0.0f, 1.0f), x = (at.x - middle.x) / half.x,
                z = (at.z - middle.z) / half.z, inner = std::max((1 - x * x) * (1 - z * z), 0.0f),
                leans = kWallsLean * (at.y - kDoor) + kChimneysLean * std::max(at.y - eaves, 0.0f);
    return at + Vector3{leans, -kSinks * inner * up * up * up, 0} * strength;
  };
  for (const Part& part : parts_)
    if (part.renderer) part.renderer->SetMesh(strength == 0 ? part.straight : part.straight->Bent(bend));
}

void Disrepair::Cloud(float share) {
  mist_ = share;
  for (const Part& part : parts_)
    for (size_t i = 0; part.renderer && i < part.renderer->Materials().size(); ++i)
      if (const MaterialPtr material = part.renderer->GetMaterial(i); material && material->name == kBoards)
        part.renderer->Own(i).SetColor("_Color", Lerp(Color::White(), kDusty, share));
  GameManagerScript& scene = *GameManagerScript::S();
  auto* sun = scene.exteriorLights->GetInChildren<DirectionalLight>(true);
  auto* air = scene.exteriorLights->GetInChildren<Ambience>(true);
  if (!fair_)
    fair_ = {sun->color, sun->intensity, air->sky, air->ground, air->fogColor, air->fogStart, air->fogEnd};
  sun->color = Lerp(fair_->sun, kMist.sun, share);
  sun->intensity = Lerp(fair_->strength, kMist.strength, share);
  air->sky = Lerp(fair_->sky, kMist.sky, share);
  air->ground = Lerp(fair_->ground, kMist.ground, share);
  air->fogColor = Lerp(fair_->haze, kMist.haze, share);
  air->fogStart = Lerp(fair_->clear, kMist.clear, share);
  air->fogEnd = Lerp(fair_->hidden, kMist.hidden, share);
  scene.UpdateBackground();
}

}  // namespace casmora
