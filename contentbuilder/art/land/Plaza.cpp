// What lies around the first landmark: warm stones, the banks of a river, or a beach.
#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <span>
#include <vector>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

// Draws the ground around the landmark as flat coloured layers, where a slightly greater height
// decides what covers what. AddPlaza picks the look by the land's plaza name and hands on the
// rectangles from WaterOnSquare; IsInWater tests points against the same rectangles. River and
// beach both lay the bands of AddShallows over the rim of a deeper plate, and each gives it a
// function that turns a place along the shore into a point. All positions count from
// LandmarkPlace, the middle of the square.
constexpr float kHalf = kBetweenPaths - 1.2f, kDeep = 13.1f;
constexpr float kWaterEnd = 20.4f;                    // at the gardens; promenades lead over it
constexpr float kBottom = 0.033f, kSurface = 0.037f;  // below all paths
constexpr std::string_view kDeepWater = "#4FAECB";

// They lead the eye to the landmark, and are swept in winter.
void AddStones(Shape& shape, const Area& area) {
  constexpr std::array<std::string_view, 4> rings = {"#D99B74", "#FFE9C8", "#EDBE94", kPlazaStones};
  // Each plate is smaller and 0.006 higher than the one before, from 0.06 up to 0.078. What stays
  // visible are rims 0.4, 1.1 and 0.4 wide around the last colour. There must be one inset for
  // each ring.
  constexpr std::array insets = {0.f, 0.4f, 1.5f, 1.9f};
  for (size_t ring = 0; ring < rings.size(); ++ring)
    Plate(shape, area.Grown(-insets[ring]), 0.06f + 0.006f * float(ring), rings[ring]);
}

// Along a shore: sand, foam, and water that grows deeper. The shore runs from 0 to 1, and this far from it
// lies the point.
void AddShallows(Shape& shape, const std::function<Vector2(float along, float away)>& shore, int pieces,
                 float wide) {
  struct Line {
    std::string_view color;  // up to the next one
    float away;
  };
  // Distances must grow from line to line; negative ones lie on land.
  constexpr std::array<Line, 8> lines = {{{"#F6E3B2", -1.5f},
                                          {"#DCC58F", -0.5f},
                                          {"#FBFFFC", 0},
                                          {"#BDEEE4", 0.3f},
                                          {"#93DEDC", 0.9f},
                                          {"#74CDD6", 1.7f},
                                          {"#5FBDD0", 2.5f},
                                          {kDeepWater, 3.2f}}};
  // Gaps before this line keep one flat colour, so sand and foam have hard edges. The four gaps
  // after it are split in three, which makes 3 + 12 = 15 bands in all.
  constexpr size_t firstWater = 3;
  for (size_t line = 0; line + 1 < lines.size(); ++line) {
    const int steps = line < firstWater ? 1 : 3;  // so many tones lead to the next one
    const Color from = *Color::Parse(lines[line].color), to = *Color::Parse(lines[line + 1].color);
    for (int step = 0; step < steps; ++step) {
      const float start = float(step) / float(steps), end = float(step + 1) / float(steps);
      // A band takes the tone at its start, so a split gap shows shares 0, 1/3 and 2/3, and the
      // next line's own colour opens the next gap. The last colour is never drawn here: the plate
      // below has to supply it.
      shape.Of(engine::Lerp(from, to, start));
      for (int i = 0; i < pieces; ++i) {
        // The piece runs up to pieces, so shore is also asked for along = 1. Neighbouring faces
        // compute their common corners from the same numbers and therefore meet without cracks.
        auto At = [&](int piece, float share) {
          const float away = engine::Lerp(lines[line].away, lines[line + 1].away, share);
          const Vector2 at = shore(float(piece) / float(pieces), away * wide);
          return Vector3{at.x, kSurface, at.y};
        };
        FaceToward(shape, {At(i, start), At(i + 1, start), At(i + 1, end), At(i, end)}, Vector3::Up());
      }
    }
  }
}

// Small soft waves, longer along the stream.
void AddRipples(Shape& shape, const Area& area, bool runsAlongZ, int count,
                std::string_view crest = "#93DEDC") {
  constexpr int corners = 10;
  for (unsigned i = 0; i < unsigned(count); ++i) {
    const float x = engine::Lerp(area.left, area.right, Noise::Random(i, 11)),
                z = engine::Lerp(area.back, area.front, Noise::Random(i, 12)),
                length = 0.35f + 0.4f * Noise::Random(i, 13), wide = 0.13f;
    const Vector3 at{x, kSurface + 0.002f, z};
    // Corner 10 makes a full turn and falls back on corner 0, which closes the fan.
    auto Edge = [&](int corner) {
      const float angle = 6.2832f * float(corner) / corners, along = length * std::cos(angle),
                  across = wide * std::sin(angle);
      return at + (runsAlongZ ? Vector3{across, 0, along} : Vector3{along, 0, across});
    };
    // Waves 0, 3, 6 and so on take the crest colour.
    shape.Of(i % 3 ? "#74CDD6" : crest);
    for (int corner = 0; corner < corners; ++corner)
      FaceToward(shape, {at, Edge(corner), Edge(corner + 1)}, Vector3::Up());
  }
}

// Built around the origin with its bill towards +z, then placed and turned as a whole. The pale
// disc lies 0.005 above the water, so it covers ripples, which lie at 0.002.
void AddDuck(Shape& shape, const Vector3& at, float turn) {
  Shape duck;
  duck.Of("#E2F8F6").Lathe({0, 0.005f, 0}, std::array<Vector2, 2>{{{0.85f, 0}, {0, 0}}}, 12);
  duck.Of("#FFFDF6").Ball({0, 0.24f, 0}, {0.38f, 0.32f, 0.58f}, 9);
  duck.Ball({0, 0.42f, -0.5f}, {0.16f, 0.14f, 0.24f}, 6);
  duck.Ball({0, 0.78f, 0.42f}, {0.25f, 0.25f, 0.25f}, 8);
  duck.Of("#F59A2E").Ball({0, 0.74f, 0.7f}, {0.13f, 0.06f, 0.16f}, 6);
  shape.Add(duck, at, turn);
}

// It comes out of the ground behind the square, and goes on below a terrace where people meet.
void AddRiver(Shape& shape, float middle, const Area& water) {
  constexpr float stones = 2.2f, high = 1.35f;
  constexpr int pieces = 22;
  const float half = water.Width() / 2;
  // It stops 2.5 short of each side, while the shallows reach at least 3.55 inwards (0.8 + 3.2 -
  // 0.45). They overlap by 1.05 or more, so no ground shows between them.
  Plate(shape, {middle - half + 2.5f, water.back, middle + half - 2.5f, water.front}, kBottom, kDeepWater);
  for (float side : {-1.f, 1.f}) {
    AddShallows(
        shape,
        [&](float along, float away) {
          const float z = engine::Lerp(water.back, water.front, along);
          // The sine depends on z but not on away, so all bands bend together and keep their
          // widths. Adding side inside it gives the two banks different bends.
          return Vector2{middle + side * (half - 0.8f + 0.45f * std::sin(0.5f * z + side) - away), z};
        },
        pieces, 1);
    const float bank = middle + side * (half + 0.9f), end = middle + side * kHalf;
    // On the left side the outer end is the smaller x, so min and max put the edges in order for
    // both sides.
    Plate(shape, {std::min(bank, end), -kDeep, std::max(bank, end), kDeep}, 0.06f, kPlazaStones);
  }
  const float bank = half + 0.9f;
  Plate(shape, {middle - bank, water.front, middle + bank, kDeep}, 0.06f, kPlazaStones);
  const float z = water.back - 0.2f;  // the wall through which it flows
  shape.Of("#E9CDA0").SoftBox({middle - half - 0.6f, 0, z - 0.35f}, {middle + half + 0.6f, high, z + 0.35f},
                              0.1f);
  shape.Of("#FFF0D2").SoftBox({middle - half - 0.9f, high, z - 0.55f},
                              {middle + half + 0.9f, high + 0.25f, z + 0.55f}, 0.1f);
  // With a half width of 11.6 the openings stand at -9.4, -5, -0.6, 3.8 and 8.2, each 3 wide with
  // 1.4 of wall between. They stick out 0.03 on both faces of the wall, or they would be hidden
  // inside it.
  for (float x = -half + stones; x < half; x += 2 * stones)
    shape.Of("#3C6F86").Box({middle + x - 1.5f, 0, z - 0.38f}, {middle + x + 1.5f, high - 0.35f, z + 0.38f});
  for (float rail : {-17.f, -kDeep, water.front})  // of the promenade and the terrace
    shape.Of("#FFF0D2").SoftBox({middle - half, 0.05f, rail - 0.14f}, {middle + half, 0.62f, rail + 0.14f},
                                0.06f);
  AddRipples(shape, water.Grown(-3), true, 46);
  for (const auto& [x, z, turn] :
       {std::tuple{6.4f, 5.f, 30.f}, {7.8f, 5.6f, 10.f}, {7.4f, -8.f, 200.f}, {8.6f, -9.2f, 170.f}})
    AddDuck(shape, {middle + x, kSurface, z}, turn);
  for (const auto& [x, z] : {std::pair{-8.4f, 5.4f}, {-7.2f, 6.3f}, {-8.4f, -6.f}}) {
    const Vector3 at{middle + x, kSurface + 0.01f, z};
    // The leaf is a very flat cone; the blossom widens to 0.28 and then folds back to its centre,
    // which makes a cup.
    shape.Of("#5FA65A").Lathe(at, std::array<Vector2, 2>{{{0.62f, 0}, {0, 0.03f}}}, 10);
    shape.Of("#FFB3D0").Lathe(at, std::array<Vector2, 3>{{{0.08f, 0.03f}, {0.28f, 0.26f}, {0, 0.1f}}}, 7);
  }
}

// toWater has length 1, so a distance can be multiplied by it directly.
struct Bank {
  Vector2 at, toWater;
};

// Of a bay with round corners, whose banks are square to each other. The water lies to the left of whoever
// walks from one corner to the next.
std::vector<Bank> BanksOf(std::span<const Vector2> corners) {
  // Each side gives up 4.4 at both ends to the bends, so one no longer than 8.8 gets no straight
  // points. Corners that follow each other must differ, since Along divides by their distance.
  constexpr float round = 4.4f, step = 1.1f;
  constexpr int bends = 7;
  // The index wraps round, so the last corner leads back to the first and the outline is closed.
  auto Corner = [&](size_t i) { return corners[i % corners.size()]; };
  std::vector<Bank> banks;
  for (size_t i = 0; i < corners.size(); ++i) {
    auto Along = [&](size_t side) {
      const Vector2 way = Corner(side + 1) - Corner(side);
      return way / way.Length();
    };
    const Vector2 along = Along(i), next = Along(i + 1), toWater{-along.y, along.x},
                  toWaterNext{-next.y, next.x};
    const float length = (Corner(i + 1) - Corner(i)).Length() - round;
    // For the side of 12.2 at the beach this gives points at 4.4, 5.5, 6.6 and 7.7; the bend then
    // begins at 7.8.
    for (float way = round; way < length; way += step) banks.push_back({Corner(i) + along * way, toWater});
    // If the next side turns towards the water, the circle lies in the water, otherwise on land.
    // Of the six corners of the beach only the one where harbour and strip meet inside is of the
    // second kind.
    const float side =
        next.x * toWater.x + next.y * toWater.y > 0 ? 1.f : -1.f;  // of the corner on which its circle lies
    const Vector2 heart = Corner(i + 1) + (toWater + toWaterNext) * side * round;
    // The bend at the full quarter turn is left out, because the next side starts with that very
    // point.
    for (int bend = 0; bend < bends; ++bend) {
      const float angle = 1.5708f * float(bend) / bends;
      // Both directions have length 1 and are square to each other, so the mix has length 1 too
      // and swings evenly from one side to the next.
      const Vector2 in = toWater * std::cos(angle) + toWaterNext * std::sin(angle);
      banks.push_back({heart - in * side * round, in});
    }
  }
  return banks;
}

// The sea comes up to the promenade, which is a pier there, and around what lies at anchor beside the
// landmark. The evening sun glitters on it.
void AddBeach(Shape& shape, float middle, const Area& strip, const Area& harbour) {
  constexpr std::string_view sand = "#F6E3B2";
  Plate(shape, {middle - kHalf, -kDeep, middle + kHalf, strip.back + 2}, 0.031f, sand);
  for (const Area& water : {strip, harbour}) {
    Plate(shape, water.Grown(0.8f), 0.031f, sand);
    // The shallows end between 2.06 and 3.06 from the bank, depending on the wave, so this plate,
    // which starts at 1.8, always reaches under them.
    Plate(shape, water.Grown(-1.8f), kBottom, kDeepWater);
    AddRipples(shape, water.Grown(-2), false, 90, "#FFE9A6");
  }
  constexpr float plank = 1.1f, near = 13.3f, far = 16.9f;
  for (float x = strip.left + 1; x < strip.right - 1; x += plank) {
    // x starts 1 after the left end, so the quotients are about 0.91, 1.91, 2.91: far enough from
    // whole numbers that rounding cannot skip or repeat a plank number.
    const int number = int((x - strip.left) / plank);
    Plate(shape, {x, near, x + plank, far}, 0.063f, number % 2 ? "#E6BF8C" : "#DDB27C");
    // Posts stand at both edges of every fifth plank, 5.5 apart.
    if (number % 5) continue;
    for (float z : {near, far})
      shape.Of("#A9774B").Box({x - 0.14f, 0, z - 0.14f}, {x + 0.14f, 0.8f, z + 0.14f});
  }
  // The outline of both rectangles together, walked so that the water keeps to the side that
  // BanksOf expects. Another order could turn the shallows towards the land.
  const std::vector<Bank> banks = BanksOf(std::array<Vector2, 6>{{{strip.right, strip.front},
                                                                  {strip.left, strip.front},
                                                                  {harbour.left, harbour.back},
                                                                  {harbour.right, harbour.back},
                                                                  {harbour.right, strip.back},
                                                                  {strip.right, strip.back}}});
  AddShallows(
      shape,
      [&](float along, float away) {
        // Rounding finds the bank again after the division into shares, and the remainder takes
        // along = 1 back to bank 0, so the shore closes.
        const size_t number = size_t(std::lround(along * float(banks.size()))) % banks.size();
        const float wave = 0.3f * std::sin(0.9f * float(number)) + 0.2f * std::sin(0.37f * float(number));
        return banks[number].at + banks[number].toWater * (away - wave);
      },
      int(banks.size()), 0.8f);
}

}  // namespace

// AddPlaza relies on the order: the strip comes first, the harbour second. The two overlap in
// front, and any other plaza gives an empty list.
std::vector<Area> WaterOnSquare(const Land& land) {
  const float middle = land.LandmarkPlace(), end = kWaterEnd - 0.4f;
  if (land.plaza == "river") return {{middle - 11.6f, -kWaterEnd, middle + 11.6f, 7.4f}};
  if (land.plaza == "beach")
    return {{middle - 37, 7.8f, middle + 17, end}, {middle - 37, -kDeep, middle - kBetweenPaths, end}};
  return {};
}

// Points on an edge count as dry. The rectangles know nothing of the round corners or the waves of
// the shore, so the land cut off by a bend still counts as water.
bool IsInWater(const Land& land, float x, float z) {
  return std::ranges::any_of(WaterOnSquare(land), [&](const Area& water) {
    return x > water.left && x < water.right && z > water.back && z < water.front;
  });
}

// The names tested here must match those in WaterOnSquare, since the list is indexed without
// looking at its size.
void AddPlaza(Shape& shape, const Land& land) {
  const float middle = land.LandmarkPlace();
  const std::vector<Area> water = WaterOnSquare(land);
  if (land.plaza == "river")
    AddRiver(shape, middle, water[0]);
  else if (land.plaza == "beach")
    AddBeach(shape, middle, water[0], water[1]);
  else
    AddStones(shape, {middle - kHalf, -kDeep, middle + kHalf, kDeep});
}

}  // namespace content::land
