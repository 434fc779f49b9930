// Where plants of the landscapers grow.
#include <array>
#include <cmath>

#include "contentbuilder/art/Stage.h"
#include "contentbuilder/art/ToyGarden.h"

namespace content {
namespace {

// Three terraces that rise to the back, bowed towards the viewer: calm lawns in deep shade, with a bright
// round cushion for each of their seven plants. The game knows where these lie.
void GardenBed(Model& m, Pose& pose) {
  constexpr float step = 0.389f, deep = 0.513f, high = 0.162f, bow = 0.0767f, pitch = 28;
  Model bed;
  const auto Bowed = [](Solid solid) {
    return Bent(std::move(solid), [](const Vector3& p) { return Vector3{p.x, p.y, p.z + bow * p.x * p.x}; });
  };
  const Leaves leaves{"#1F6B44", "#2A7C48", "#36904C"};
  auto AddShrub = [&](const Vector3& at, float size, int which) {
    AddBush(bed, {at.x, at.y, at.z - bow * at.x * at.x}, size, leaves[size_t(which % 3)], "#4C9F4C",
            uint64_t(which));
  };
  constexpr std::array<std::array<float, 7>, 3> joints = {{{-3.5f, -2.3f, -1, 0.4f, 1.3f, 2.6f, 3.5f},
                                                           {-3.5f, -2.7f, -1.4f, -0.4f, 1.1f, 2.2f, 3.5f},
                                                           {-3.5f, -2.2f, -1.2f, 0.3f, 1.6f, 2.7f, 3.5f}}};
  for (int row = 0; row < 3; ++row) {
    const float wide = step * (0.9375f + 0.0625f * float(row)), half = 3.5f * wide,
                top = high * float(3 - row), middle = deep * float(row - 1), front = middle + deep / 2;
    // Low stones, and the lawn hangs over them.
    const auto& ends = joints[size_t(row)];
    for (size_t i = 1; i < ends.size(); ++i) {
      const float from = ends[i - 1] * wide, to = ends[i] * wide;
      bed.Add(i % 2 ? "#E8B885" : "#DDA874", Matte,
              Bowed(Box({(from + to) / 2, top - 0.125f, front}, {(to - from) / 2 - 0.004f, 0.06f, 0.05f},
                        0.045f)));
    }
    bed.Add("#1E7045", Matte,
            Bowed(Join(Box({0, top - 0.1f, middle}, {half, 0.1f, deep / 2 - 0.02f}, 0.04f),
                       Box({0, top - 0.035f, middle}, {half + 0.02f, 0.037f, deep / 2 + 0.06f}, 0.037f))));
    bed.Draw("#379A4B", Egg({0, top, middle}, {1.15f, 0.8f, 0.8f}), 0.8f);
    const auto Place = [=](const Vector3& p) {
      const float x = p.x - wide * std::clamp(std::round(p.x / wide), -3.f, 3.f);
      return std::hypot(0.85f * x, p.z + bow * p.x * p.x - middle - 0.02f) - 0.145f;
    };
    bed.Draw(
        "#14553A",
        [=](const Vector3& p) {
          return Place(p - Vector3{0, 0, 0.02f});
        },
        0.05f);
    bed.Draw(
        "#5DBD4B", [=](const Vector3& p) { return Place(p) + 0.026f; }, 0.012f);
    bed.Draw(
        "#A4E46A",
        [=](const Vector3& p) {
          return Place(p + Vector3{0, 0, 0.02f}) + 0.08f;
        },
        0.08f);
    for (float side : {-1.f, 1.f})
      AddShrub({side * (half + 0.05f - 0.03f * float(row)), top - 0.05f, middle + 0.05f},
               0.17f - 0.025f * float(row), row + int(side) + 1);
  }
  for (int i = 0; i < 12; ++i)
    AddShrub({-1.23f + 0.2236f * float(i), 3 * high + 0.02f, -1.5f * deep}, 0.15f + 0.015f * float(i * 5 % 3),
             i);
  // Towards the viewer, which doesn't show: only what lies in front of the middle can be drawn on.
  Put(m, std::move(bed),
      {.at = Vector3{0, std::sin(engine::Radians(pitch)), std::cos(engine::Radians(pitch))} * 0.78f});
  pose = {.width = 1232,
          .height = 585,
          .turn = 0,
          .pitch = pitch,
          .view = {-1.6f, -0.44f, 3.2f, 1.5195f},
          .light = {.sun = {0.86f, 0.77f, 0.62f}}};
}

const Things things{{{"gardenbed", GardenBed}}};

}  // namespace
}  // namespace content
