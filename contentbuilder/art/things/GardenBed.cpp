// Where plants of the landscapers grow.
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Garden.h"
#include "contentbuilder/art/clay/Stage.h"
#include "engine/base/Random.h"

namespace content::things {

using namespace clay;

namespace {

// Three terraces that rise to the back, bowed towards the viewer: grass that hangs over warm stones, with a
// small round bed for each of their seven plants. The game knows where these lie.
void GardenBed(Model& m, Pose& pose) {
  // Builds three pictures for a garden: the terraces, a heap of soil and a butterfly. The terraces
  // are put together in a model of their own, row by row from the back, which is moved into the
  // result at the end. They share one bow, by which z recedes by bow * x * x, so whatever stands
  // on them has to follow the same formula.
  constexpr float step = 0.389f, deep = 0.513f, high = 0.162f, bow = 0.0767f, pitch = 28;
  Model bed;
  // The fixed seed gives the same picture each time. Soil, stones, grass and shrubs draw from it
  // in turn, so one more draw changes all that follow.
  engine::Random random(7);
  const auto Bowed = [](Solid solid) {
    // Bent maps the point that is asked about, not the shape, so adding to z moves the shape back:
    // at x = 1.36 by 0.0767 * 1.85 = 0.14.
    return Bent(std::move(solid), [](const Vector3& p) { return Vector3{p.x, p.y, p.z + bow * p.x * p.x}; });
  };
  constexpr const char* leaves[] = {"#2A7C48", "#36904C", "#46A04E"};
  auto AddShrub = [&](const Vector3& at, float size, int which) {
    const Vector3 foot{at.x, at.y, at.z - bow * at.x * at.x};
    std::vector<Solid> tufts{Egg(foot, {size, size * 0.8f, size * 0.8f})}, roses;
    for (int i = 0; i < 16; ++i) {
      // 2.4 radians is about the golden angle, which spreads the tufts evenly over the upper half
      // of a ball without lining them up.
      const float turn = 2.4f * float(i + which), up = 1 - (float(i) + 0.5f) / 16,
                  out = std::sqrt(1 - up * up);
      const Vector3 way{std::sin(turn) * out, up * 0.8f, std::cos(turn) * out * 0.8f};
      if (way.z < -0.3f) continue;
      tufts.push_back(Ball(foot + way * size, random.Float(0.27f, 0.33f) * size));
      if (i % 2) roses.push_back(Ball(foot + (way + Vector3{-0.05f, 0.13f, 0.25f}) * size, 0.12f * size));
    }
    bed.Add(leaves[which % 3], Matte, All(tufts, 0.02f * size));
    bed.Add(which % 3 ? "#FFFFFF" : "#FF9DBB", Matte, All(roses));
  };
  std::vector<Solid> clods{Egg({}, {0.125f, 0.055f, 0.1f})};
  for (int i = 0; i < 7; ++i) {
    const float turn = 2.4f * float(i), away = 0.03f * std::sqrt(float(i));
    clods.push_back(Ball({std::sin(turn) * away, 0.045f - 2.5f * away * away, std::cos(turn) * away * 0.8f},
                         random.Float(0.016f, 0.026f)));
  }
  const Solid earth = All(clods, 0.012f);
  std::vector<Solid> petals, hearts;
  for (int row = 0; row < 3; ++row) {
    // Row 0 is at the back: highest (0.486), narrowest, with its middle at z = -0.513. Row 2 has
    // 0.162 and 0.513.
    const float wide = step * (0.9375f + 0.0625f * float(row)), half = 3.5f * wide,
                top = high * float(3 - row), middle = deep * float(row - 1), front = middle + deep / 2;
    // Round stones, and the grass hangs over them.
    std::array<std::vector<Solid>, 2> stones;
    for (float x = -half; x < half;) {
      // The last stone takes whatever is left below 0.35. Before that, at least 0.35 - 0.25 = 0.1
      // remains after each stone, so the row doesn't end in a sliver.
      const float left = half - x, size = left < 0.35f ? left : random.Float(0.16f, 0.25f);
      // The comparison serves as an index: equal counts give 0, otherwise 1, so neighbours
      // alternate in colour.
      stones[stones[0].size() > stones[1].size()].push_back(
          Box({x + size / 2, top - 0.125f, front}, {size / 2 - 0.004f, 0.062f, 0.06f}, 0.05f));
      x += size;
    }
    bed.Add("#F4CE9C", Matte, Bowed(All(stones[0])));
    bed.Add("#E6B47E", Matte, Bowed(All(stones[1])));
    std::vector<Solid> turf{Box({0, top - 0.1f, middle}, {half, 0.1f, deep / 2 - 0.02f}, 0.04f),
                            Box({0, top - 0.035f, middle}, {half + 0.02f, 0.037f, deep / 2 + 0.06f}, 0.037f)};
    for (float x = -half + 0.04f; x < half; x += random.Float(0.075f, 0.11f)) {
      const float z = front + 0.035f, low = top - random.Float(0.06f, 0.085f);
      turf.push_back(
          Rod({x, top - 0.04f, z}, {x + random.Float(-0.015f, 0.015f), low, z + 0.012f}, 0.046f, 0.03f));
    }
    bed.Add("#3F9A48", Matte, Bowed(All(turf, 0.012f)));
    bed.Draw(
        "#2B7F45", [=](const Vector3& p) { return p.z + bow * p.x * p.x - middle + 0.17f; }, 0.16f);
    bed.Draw(
        "#86CE4E", [=](const Vector3& p) { return front - 0.02f - p.z - bow * p.x * p.x; }, 0.14f);
    const auto Places = [=](const Solid& place) {
      std::vector<Solid> places;
      for (int i = -3; i <= 3; ++i) {
        const float x = wide * float(i);
        // Moved along the bow instead of bent by it, so that each bed keeps its shape.
        places.push_back(Moved(place, {x, top, middle + 0.02f - bow * x * x}));
      }
      return All(places);
    };
    const auto Patch = [](float wide) {
      return Solid([=](const Vector3& p) { return std::hypot(0.85f * p.x, p.z) - wide; });
    };
    // Paints the turf, so it must come before the earth is added; the lighter patch after that
    // goes onto the earth.
    bed.Draw("#2B7F45", Places(Patch(0.14f)), 0.07f);
    bed.Add("#BC7E48", Matte, Places(earth));
    bed.Draw("#EBBB7E", Places(Moved(Patch(0.09f), {-0.02f, 0, -0.02f})), 0.1f);
    bed.Add("#EDEBE0", Matte,
            Places(Scaled(Around(Egg({0, 0.006f, 0.132f}, {0.041f, 0.03f, 0.028f}), 10), {1, 1, 0.84f})));
    for (int i = -3; i < 3; ++i) {
      // Leaves out every third gap, shifted by one from row to row: row 0 skips i = -1 and 2.
      // Adding 9 keeps the sum positive, as % of a negative number would never give 2.
      if ((i + row + 9) % 3 == 2) continue;
      for (int n = 0; n < 2; ++n) {
        const float x = wide * (float(i) + 0.5f) + (n ? 0.05f : -0.035f);
        const Vector3 at{x, top + 0.03f, front - bow * x * x + (n ? -0.01f : 0.02f)};
        petals.push_back(
            Moved(Turned(Around(Egg({0, 0, 0.026f}, {0.016f, 0.01f, 0.02f}), 6), {40, 0, 0}), at));
        hearts.push_back(Ball(at + Vector3{0, 0.008f, 0.008f}, 0.016f));
      }
    }
    for (float side : {-1.f, 1.f})
      AddShrub({side * (half + 0.09f - 0.035f * float(row)), top - 0.06f, middle + 0.02f},
               0.14f - 0.025f * float(row), row + int(side) + 1);
  }
  bed.Add("#FFFFFF", Matte, All(petals));
  bed.Add("#FFC93A", Matte, All(hearts));
  for (int i = 0; i < 9; ++i)
    AddShrub({-1.2f + 0.3f * float(i), 3 * high, -1.58f * deep}, 0.18f + 0.015f * float(i * 5 % 3), i);
  // Towards the viewer, which doesn't show: only what lies in front of the middle can be drawn on.
  Put(m, std::move(bed),
      {.at = Vector3{0, std::sin(engine::Radians(pitch)), std::cos(engine::Radians(pitch))} * 0.78f});
  // 3.2 / 1232 equals 1.5195 / 585, so pixels stay square; change size and view together.
  pose = {.width = 1232,
          .height = 585,
          .turn = 0,
          .pitch = pitch,
          .view = {-1.6f, -0.44f, 3.2f, 1.5195f},
          .light = {.sun = {0.86f, 0.77f, 0.62f}}};
}

// Lies over the foot of each plant, so that it grows out of the bed.
void Soil(Model& m, Pose& pose) {
  m.Add("#C98A50", Matte, Egg({}, {1, 0.46f, 0.72f}));
  m.Draw("#E2AE72", Circle({-0.15f, 0.45f}, 0.5f), 0.5f);
  pose = {.width = 160, .height = 96, .turn = 0, .pitch = 28, .view = {-1.1f, -0.7f, 2.2f, 1.32f}};
}

void Butterfly(Model& m, Pose& pose) {
  // Both eggs turn about the origin, where the body is, so the roots of the wings stay with it.
  const Solid wings = Join(Turned(Egg({0.6f, 0.36f, 0}, {0.6f, 0.46f, 0.07f}), {0, 0, 14}),
                           Turned(Egg({0.44f, -0.34f, 0}, {0.44f, 0.4f, 0.07f}), {0, 0, -16}), 0.05f);
  m.Add("#FF9A3C", Enamel, Mirrored(wings));
  m.Draw("#FFE08A", Mirrored(Join(Circle({0.56f, 0.48f}, 0.2f), Circle({0.48f, -0.44f}, 0.14f))), 0.06f);
  m.Add("#6A3A24", Enamel,
        Join(Rod({0, -0.34f, 0.08f}, {0, 0.3f, 0.08f}, 0.09f, 0.12f), Ball({0, 0.44f, 0.1f}, 0.15f)));
  m.Add("#6A3A24", Enamel, Mirrored(Rod({0.05f, 0.5f, 0.1f}, {0.24f, 0.88f, 0.1f}, 0.035f, 0.05f)));
  pose = {.width = 128, .height = 128, .turn = 0};
}

const Things table{{{"gardenbed", GardenBed}, {"soil", Soil}, {"butterfly", Butterfly}}};

}  // namespace
}  // namespace content::things
