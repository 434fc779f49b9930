// What people have on their flat roofs.
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"

namespace content::houses {
namespace {

constexpr std::string_view kIron = "#4B5054";

// Stands on the origin, so callers move it into place. Eight sectors of 0.7854, or 45 degrees,
// close the circle.
Shape Parasol() {
  constexpr float radius = 1.7f, high = 2.5f, rim = 1.9f;
  Shape parasol;
  parasol.Of(kTrim).Cylinder({}, 0.06f, 2.2f, 6);
  for (int i = 0; i < 8; ++i) {
    const float from = 0.7854f * float(i), to = from + 0.7854f;
    parasol.Of(i % 2 ? kTrim : "#FF6F5E");
    // Draws the same triangle facing up and down, so the cloth shows from below as well.
    for (float way : {1.f, -1.f}) {
      FaceToward(parasol,
                 {{0, high, 0},
                  {radius * std::cos(from), rim, radius * std::sin(from)},
                  {radius * std::cos(to), rim, radius * std::sin(to)}},
                 {0, way, 0});
    }
  }
  return parasol;
}

// A fire in a bowl, and two logs to sit on.
Shape Brazier() {
  Shape fire;
  for (float turn : {0.f, 2.1f, 4.2f})
    fire.Of(kIron).Beam({0.55f * std::cos(turn), 0, 0.55f * std::sin(turn)},
                        {0.3f * std::cos(turn), 0.5f, 0.3f * std::sin(turn)}, 0.08f, 0.08f);
  // The profile climbs the outside to a rim of 0.7 and comes back to the middle a little lower,
  // which gives the bowl a shallow top for the logs.
  fire.Lathe({0, 0.4f, 0}, Profile{{0, 0}, {0.45f, 0.1f}, {0.7f, 0.4f}, {0, 0.34f}}, 14);
  // The second end has the opposite z, so the two logs cross.
  for (float side : {-0.2f, 0.2f})
    fire.Of("#8A5A3C").Beam({-0.42f, 0.82f, side}, {0.42f, 0.82f, -side}, 0.16f, 0.16f);
  constexpr std::array<Vector2, 4> flame = {{{0.2f, 0}, {0.27f, 0.22f}, {0.13f, 0.55f}, {0, 0.85f}}};
  fire.Of("#FF8A3C").Lathe({0, 0.8f, 0}, flame, 10);
  for (const Vector3& at : {Vector3{0.24f, 0.78f, 0.14f}, {-0.22f, 0.78f, 0.16f}, {0.02f, 0.78f, -0.26f}})
    fire.Of("#FFC845").Lathe(at, Profile{{0.14f, 0}, {0.16f, 0.16f}, {0, 0.5f}}, 8);
  for (float x : {-1.5f, 1.5f}) {
    fire.Of("#A9744A").Cylinder({x, 0, 0.3f}, 0.36f, 0.5f, 12);
    fire.Of("#E0503F").Cylinder({x, 0.5f, 0.3f}, 0.38f, 0.1f, 12);
  }
  return fire;
}

constexpr float kDeck = 3.85f;  // of the harbour's old store

// For all that grows up there.
void AddWaterTank(House& house, const Vector3& foot) {
  const int sides = house.isFar ? 8 : 16;
  Shape& r = house.out.pillars;
  // The legs lean inwards, from 0.75 to 0.6, and end 0.05 above the bottom of the tank, so that no
  // gap opens.
  for (float x : {-0.75f, 0.75f})
    for (float z : {-0.75f, 0.75f})
      r.Of(kIron).Beam(foot + Vector3{x, 0, z}, foot + Vector3{x * 0.8f, 1.3f, z * 0.8f}, 0.14f, 0.14f);
  r.Of("#C08B5C").Lathe(foot + Vector3{0, 1.25f, 0}, Profile{{0, 0}, {1.25f, 0}, {1.15f, 1.7f}}, sides);
  r.Of(house.style.accent)
      .Lathe(foot + Vector3{0, 2.9f, 0}, Profile{{1.1f, 0}, {1.4f, 0}, {0, 0.95f}}, sides);
  if (house.isFar) return;
  for (float y : {1.5f, 2.05f, 2.6f}) {
    // Hoops get smaller with height as the barrel does: 1.265 at 1.5 and 1.247 at 2.6, where the
    // barrel measures about 1.235 and 1.17. Change the barrel's profile and this line together.
    const float ring = 1.29f - 0.05f * y / 3;
    r.Of("#7E5A40").Lathe(foot + Vector3{0, y, 0},
                          Profile{{1.2f, 0}, {ring, 0.02f}, {ring, 0.1f}, {1.18f, 0.12f}}, sides);
  }
}

// Where one comes up.
void AddStairHut(House& house) {
  constexpr float eave = 6.2f;
  const Area hut{house.width - 4.2f, 1.4f, house.width - 0.9f, 5.2f};
  house.out.walls.Of(kWall).Box({hut.left, kDeck - 0.05f, hut.back}, {hut.right, eave, hut.front});
  HipRoof(house.out.roofing, {.area = hut,
                              .eave = eave,
                              .rise = 1.3f,
                              .alongX = false,
                              .overhang = 0.4f,
                              .isHipped = true,
                              .isThick = !house.isFar});
  // The opening ends at 3.85 + 0.05 + 1.9 = 5.8, below the eaves at 6.2.
  AddWindow(house, {1.9f, 1.9f, 0.05f, 2}, {hut.MiddleX(), kDeck, hut.front});
}

}  // namespace

// On flat roofs, which one looks upon in towns: boards with a pergola, at home in each season.
Shape TerraceFromAfar(float wide, float deep) {
  // Both wide and deep are half sizes: the boards reach from -wide to wide.
  Shape terrace;
  Plate(terrace, {-wide, -deep, wide, deep}, 0.04f, "#D9A066");
  Plate(terrace, {-0.6f * wide, -0.75f * deep, 0.9f * wide, 0.75f * deep}, 0.07f, "#FFF1DA");
  terrace.Of("#2FA69B").Box({0.35f * wide, 0.1f, -0.9f}, {0.35f * wide + 0.9f, 0.45f, 0.9f});
  const float middle = -0.3f * wide, half = 0.38f * wide;
  for (int i = 0; i < 5; ++i) {
    // The factor runs -1, -0.5, 0, 0.5, 1, so the slats spread evenly from one end of the beams to
    // the other. For wide = 3 that is from -2.04 to 0.24, clear of the bench at 1.05.
    const float x = middle + half * (0.5f * float(i) - 1);
    terrace.Of(kTrim).Box({x - 0.11f, 1.7f, -1.4f}, {x + 0.11f, 1.86f, 1.4f});
  }
  for (const float z : {-1.1f, 1.1f}) {
    terrace.Of("#B9794A").Box({middle - half, 1.5f, z - 0.1f}, {middle + half, 1.7f, z + 0.1f});
    // Posts end at 1.6, inside the beams, which reach from 1.5 to 1.7 and carry the slats. They
    // keep the beams' colour, as no other is chosen in between.
    for (const float x : {middle - half, middle + half})
      terrace.Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 1.6f, z + 0.1f});
  }
  return terrace;
}

// The ends have to be at least one step of 0.55 apart, since places along the line are divided by
// count. A length of 2.5 gives count = 4 and five lumps, the first and last right on the ends.
void HangPlants(House& house, const Vector3& from, const Vector3& to) {
  constexpr float step = 0.55f;
  const int count = int((to - from).Length() / step);
  std::vector<land::Lump> lumps;
  for (int i = 0; i <= count; ++i) {
    // A sine varies the lumps without chance, so a rebuild looks the same; from.x shifts it, so
    // that runs starting elsewhere differ. Widths stay between 0.4 and 0.52.
    const float wave = 0.5f + 0.5f * std::sin(2.2f * float(i) + from.x), wide = 0.4f + 0.12f * wave;
    const Vector3 at = engine::Lerp(from, to, float(i) / float(count));
    lumps.push_back({at, {wide, 0.3f + 0.08f * wave, wide}});
    // Every other lump has a second one hanging below it, which makes the lower edge uneven.
    if (i % 2) lumps.push_back({at - Vector3{0, 0.3f + 0.15f * wave, 0}, {0.32f, 0.36f + 0.1f * wave, 0.3f}});
  }
  Shape leaves;
  land::AddFoliage(leaves, lumps, *Color::Parse("#7DB84C"), house.isFar ? 6 : 11, false);
  Shape& kept = house.isFar ? house.out.pillars : house.out.porch;  // by whoever lives there
  kept.Add(leaves);
  if (!house.isFar) land::AddBlossoms(kept, leaves, *Color::Parse("#FFB3C4"), 0.12f, 7);
}

// Over the parapet, at the front beside the gable.
void AddHangingGarden(House& house) {
  constexpr float top = 4.5f, out = 0.22f;
  const float right = house.area.right + out, front = house.area.front + out;
  // The front is left free between 2.7 and width - 2.7 for the gable, and the right side has two
  // runs with a gap.
  for (const auto& [from, to] : {std::pair{Vector3{0.2f, top, front}, Vector3{2.7f, top, front}},
                                 {{house.width - 2.7f, top, front}, {right, top, front}},
                                 {{right, top, front - 0.5f}, {right, top, front - 3.4f}},
                                 {{right, top, 1.6f}, {right, top, 4.6f}}})
    HangPlants(house, from, to);
}

// Only where somebody lives, a parasol is open, or a fire burns.
void AddRoofGarden(House& house) {
  AddWaterTank(house, {2.7f, kDeck, 3.4f});
  AddStairHut(house);
  Shape& r = house.out.pillars;
  if (house.isFar) {
    r.Add(DrawShrub(house, 1, 0.9f), {2.4f, kDeck, 10.9f});
    r.Add(TerraceFromAfar(3, 1.9f), {6.4f, kDeck, 7.6f});  // all of it lies under snow
    return;
  }
  for (float x : {0.9f, 2.4f, 10.1f}) r.Add(land::PottedPlant(unsigned(x), 1.4f), {x, kDeck, 10.9f});
  // The poles end at 3.85 + 2.4 = 6.25, just above the ends of the lights at 6.2.
  for (float x : {0.8f, 5.8f}) r.Of(kIron).Cylinder({x, kDeck, 7.6f}, 0.05f, 2.4f, 6);
  HangLights(r, {0.8f, 6.2f, 7.6f}, {5.8f, 6.2f, 7.6f}, 0.4f);
  // The parasol is moved first, so the lounger is added in coordinates of the house. Brazier and
  // parasol take nearly the same spot, which works because one is for summer and the other for
  // winter.
  Shape used = Parasol().Moved({8.6f, kDeck, 8.4f});
  used.Of("#F5C64A").SoftBox({7.9f, kDeck + 0.25f, 8.7f}, {8.5f, kDeck + 0.4f, 10.2f}, 0.05f);
  house.out.care.Add(Only(kInSummer, std::move(used)));
  house.out.care.Add(Only(kInWinter, Brazier()), {8.2f, kDeck + 0.3f, 8.8f});
}

// Up the ladder, where one sleeps in summer.
void AddRoofBed(House& house) {
  // The bed is modelled around the origin and moved here as a whole at the end.
  const Vector3 at{house.area.right - 2.9f, house.height + 0.3f, 7.2f};
  Shape all;
  // From here to the blanket, layers start 0.01 or more below the top of the one beneath, so that
  // no gaps or shared planes show.
  all.Of("#E9A15B").SoftBox({-1.9f, 0.02f, -2}, {1.9f, 0.05f, 2}, 0.01f);
  all.Of("#FFF1DA").SoftBox({-1.65f, 0.04f, -1.75f}, {1.65f, 0.07f, 1.75f}, 0.01f);
  all.Of("#C9975E").SoftBox({-1.3f, 0.06f, -1.2f}, {0.1f, 0.24f, 1.2f}, 0.04f);
  all.Of("#FFFBF0").SoftBox({-1.25f, 0.22f, -1.15f}, {0.05f, 0.48f, 1.15f}, 0.1f);
  // Slightly wider than the mattress, so it hangs over the sides. It starts at z = -0.4 and leaves
  // the head free for the pillow, which ends at -0.6.
  all.Of("#2FA69B").SoftBox({-1.29f, 0.24f, -0.4f}, {0.09f, 0.53f, 1.19f}, 0.1f);
  all.Of("#FFCB3D").SoftBox({-1.05f, 0.46f, -1.05f}, {-0.15f, 0.64f, -0.6f}, 0.08f);
  all.Add(Parasol(), {1.0f, 0, -0.7f});
  for (const auto& [x, z, high] : {std::tuple{-2.2f, -3.f, 1.5f}, {1.9f, 2.9f, 1.2f}, {1.6f, -4.f, 1.4f}})
    all.Add(land::PottedPlant(unsigned(high * 10), high), {x, 0, z});
  house.out.care.Add(Only(kInSummer, std::move(all)), at);
}

}  // namespace content::houses
