/*
 * Makes a neglected house look bent, faded and lit by a low sun, and brings it back once it is
 * mended. Show() first undoes the old state, then gathers the renderers of the exterior and bends
 * them if needed. From then on each late update either moves the sun towards its place, while
 * neglected, or takes the mending a step further. Bending starts from the straight meshes kept in
 * parts_, and fading from the fresh paint, so repeated steps don't add up.
 */
#include "house/Disrepair.h"

#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "house/HouseScene.h"
#include "house/Weather.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(Disrepair) {}

namespace {

constexpr const char *kEnamel = "art/palette", *kOldEnamel = "art/palette_faded";
constexpr float kClearsIn = 1.6f;  // seconds

// Paint that the sun has bleached: no greyer, but paler.
Color Bleached(const Color& paint) {
  constexpr Color kCream{1, 0.9f, 0.73f, 1};
  constexpr float kLight = 0.92f, kWarm = 0.5f, kShare = 0.62f;
  // Brings the strongest channel to 0.92. The floor of 0.1 keeps black from dividing by zero and
  // the factor at 9.2 or less.
  const float light = kLight / std::max({paint.r, paint.g, paint.b, 0.1f});
  // Paint of 0.46, 0.23, 0.115 is doubled, mixed half with cream, and ends near 0.77, 0.51, 0.34.
  return Lerp(paint, Lerp(paint * Color{light, light, light, 1}, kCream, kWarm), kShare);
}

// What lies under "Neglect", at whatever depth, is bent with the house but keeps its own paint.
bool WasBuilt(const Object& thing) {
  for (const Object* one = &thing; one; one = one->Parent())
    if (one->name == "Neglect") return false;
  return true;
}

// As it straightens up it goes a little too far.
const Curve& LeansAfter() {
  // 1 is the full bend and 0 upright; -0.3 leans to the other side by three tenths of it.
  static const Curve curve(
      {{0, 1}, {0.45f, -0.3f, Easing::InOut}, {0.75f, 0.12f, Easing::InOut}, {1, 0, Easing::InOut}});
  return curve;
}

}  // namespace

void Disrepair::Show(bool isNeglected) {
  const HouseScene& scene = *HouseScene::S();
  // Mending is played only before an exterior that is loaded and visible; otherwise the house is
  // upright at once.
  const bool isMendedNow = isNeglected_ && !isNeglected && scene.IsDoneLoading() &&
                           scene.house.rooms[0].object->IsActiveInHierarchy();
  // Undo before clearing parts_, which holds the straight meshes. Otherwise Gather() would take
  // bent meshes for straight ones, and the next bend would come on top.
  Bend(0);
  SwapPaint(kOldEnamel, kEnamel);
  Fade(0);
  parts_.clear();
  const bool isBent = isNeglected || isMendedNow;
  // Still needs the old isNeglected_: a house that was neglected before keeps its present dawn, so
  // that the light changes gradually and doesn't jump.
  if (!isBent || !isNeglected_) Get<Weather>()->SetDawn(isBent ? DawnNow() : 0);
  isNeglected_ = isNeglected;
  mended_ = isBent ? 0 : kClearsIn;
  if (!isBent) return;
  Gather();
  Bend(1);
  if (isNeglected) SwapPaint(kEnamel, kOldEnamel);
  Fade(1);
}

MaterialPtr Disrepair::Faded(const MaterialPtr& paint) {
  // One copy for each paint, so whoever asks again shares it and follows later fading. A new copy
  // gets the present share at once.
  MaterialPtr& old = faded_[paint];
  if (!old) old = std::make_shared<Material>(*paint);
  Fade(fades_);
  return old;
}

void Disrepair::Settle() {
  // The full duration in one step ends the mending; a neglected house is left alone.
  if (!isNeglected_) StandUp(kClearsIn);
}

void Disrepair::OnLateUpdate() {
  isNeglected_ ? Brighten() : StandUp(Clock::Delta());
}

void Disrepair::StandUp(float seconds) {
  if (mended_ >= kClearsIn) return;
  mended_ = std::min(mended_ + seconds, kClearsIn);
  const float left = 1 - Ease(Easing::InOut, mended_ / kClearsIn);
  Bend(LeansAfter().At(mended_));
  Fade(left);
  Get<Weather>()->SetDawn(left * DawnNow());
}

float Disrepair::DawnNow() const {
  return isBought_ || IsInOwnHouse() ? Weather::kForenoon : 1;
}

void Disrepair::Brighten() {
  Weather& weather = *Get<Weather>();
  const float now = DawnNow();
  // A frame of 0.16 seconds lowers the dawn by 0.1, and max() stops it at its goal.
  if (weather.Dawn() != now) weather.SetDawn(std::max(weather.Dawn() - Clock::Delta() / kClearsIn, now));
}

// All that is a part of the house or clings to it, and leaves with it when one looks into its rooms.
void Disrepair::Gather() {
  house_ = {};
  for (const HouseSet& set : HouseScene::S()->house.rooms[0].sets) {
    if (!set.piece || set.IsDoor()) continue;
    std::vector<Object*> things{set.piece.Get()};
    // Of a garden piece only these children belong to the house; those it lacks come back null and
    // are skipped below.
    if (set.IsGarden())
      things = {set.piece->Child("Shade"), set.piece->Child("Lamps"), set.piece->Child("Neglect/OnHouse"),
                set.piece->Child("Care/OnHouse")};
    for (const Object* thing : things) {
      if (!thing) continue;
      for (Renderer* part : thing->GetAllInChildren<Renderer>(true)) {
        if (!part->GetMesh()) continue;
        parts_.push_back({part, part->GetMesh()});
        // Garden parts don't count towards the bounds, or they would shift the middle and the top
        // by which Bend() measures.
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
    // x and z run from -1 to 1 across the house, so inner is 1 in the middle and 0 at the outer
    // walls. The cube keeps the sinking near the top: in the middle the ridge drops by 1.2, half
    // its height only by 0.15.
    const float up = std::clamp(at.y / top, 0.0f, 1.0f), x = (at.x - middle.x) / half.x,
                z = (at.z - middle.z) / half.z, inner = std::max((1 - x * x) * (1 - z * z), 0.0f),
                leans = kWallsLean * (at.y - kDoor) + kChimneysLean * std::max(at.y - eaves, 0.0f);
    return at + Vector3{leans, -kSinks * inner * up * up * up, 0} * strength;
  };
  for (const Part& part : parts_)
    if (part.renderer) part.renderer->SetMesh(strength == 0 ? part.straight : part.straight->Bent(bend));
}

void Disrepair::Fade(float share) {
  fades_ = share;
  for (const auto& [paint, old] : faded_) {
    const Color fresh = paint->GetColor("_Color");
    old->SetColor("_Color", Lerp(fresh, Bleached(fresh), share));
  }
}

// Of shutters, doors and chimneys.
void Disrepair::SwapPaint(const char* from, const char* to) {
  const MaterialPtr before = Assets::FindMaterial(from), after = Assets::FindMaterial(to);
  for (const Part& part : parts_) {
    if (!part.renderer || !WasBuilt(*part.renderer->Owner())) continue;
    auto materials = part.renderer->Materials();
    // Materials are matched by pointer, so a copy of the same paint is not replaced.
    std::ranges::replace(materials, before, after);
    part.renderer->SetMaterials(std::move(materials));
  }
}

}  // namespace casmora
