// The ground of towns in the desert: what the wind draws into sand, and gardens that are watered.
#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

// Lines side by side, thin at both ends, and light above dark.
void AddSandRipples(Shape& ground, const Area& area, float height, const Color& sand, unsigned seed) {
  constexpr int groups = 5, lines = 3, pieces = 5;
  for (unsigned group = 0; group < groups; ++group) {
    const float x = engine::Lerp(area.left, area.right, Noise::Random(seed, group)),
                z = engine::Lerp(area.back, area.front, Noise::Random(seed, group + 10)),
                length = 3.5f + 3 * Noise::Random(seed, group + 20);
    // Lines come in pairs that share a row: 2 is the light one and 3 the dark one of row 1, and
    // the dark one lies 0.24 further to the front.
    for (int line = 0; line < 2 * lines; ++line) {
      const float light = line % 2 ? 0.88f : 1.08f, row = float(line / 2);
      ground.Of(Color{std::min(sand.r * light, 1.f), sand.g * light, sand.b * light, 1});
      auto At = [&](int piece, float side) {
        // along runs from -1 to 1, so half is 0 at both tips and 0.17 in the middle, while the
        // sine bends the line.
        const float along = float(piece) / pieces * 2 - 1, half = 0.17f * (1 - along * along),
                    away = 0.95f * row + 0.24f * float(line % 2) + 0.35f * std::sin(along * 3);
        return Vector3{x + along * length / 2 + 0.5f * row, height, z + away + side * half};
      };
      for (int i = 0; i < pieces; ++i)
        FaceToward(ground, {At(i, -1), At(i + 1, -1), At(i + 1, 1), At(i, 1)}, Vector3::Up());
    }
  }
}

// The wind heaps sand up: light on one side of a bent ridge, dark on the other, and lost in the flat around
// it.
void AddDune(Shape& ground, const Vector3& at, float length, float turn, const Color& sand) {
  // Nothing here rises: y is 0 throughout and only colour makes the heap. With a length of 10 the
  // tips lie 2 further along z than the middle, where each side is 1.7 wide.
  constexpr int pieces = 7;
  const Color lit = engine::Lerp(sand, {1, 0.93f, 0.76f, 1}, 0.6f),
              shaded = sand * Color{0.8f, 0.66f, 0.6f, 1};
  Shape dune;
  for (const auto& [side, crest] : {std::pair{-1.f, lit}, {1.f, shaded}}) {
    auto At = [&](int piece, float away) {
      const float along = float(piece) / pieces * 2 - 1, thick = 1 - along * along;
      return Vector3{along * length / 2, 0,
                     0.2f * length * along * along + side * away * thick * length * 0.17f};
    };
    for (int i = 0; i < pieces; ++i) {
      dune.Of(sand);
      FaceToward(dune, {At(i, 0), At(i + 1, 0), At(i + 1, 1), At(i, 1)}, Vector3::Up());
      // The last six corners are the two triangles of the quad just added. Those on the ridge,
      // where away is 0, take the crest colour and the others stay sand, which gives the fade. The
      // pointers are taken anew for each quad, because corners may move in memory when more are
      // added.
      for (Vertex* corner = &dune.parts[0].corners.back() - 5; corner <= &dune.parts[0].corners.back();
           ++corner)
        for (const int end : {i, i + 1})
          if ((corner->position - At(end, 0)).Length() < 0.01f) corner->color = crest;
    }
  }
  // Only now is it moved and turned: the comparison with At above needs corners in the dune's own
  // coordinates.
  ground.Add(dune, at, turn);
}

}  // namespace

// In the desert only gardens are watered.
void AddOases(Shape& ground, const City& city) {
  // The height is just above the 0.03 of the ripples and the 0.032 of the dunes in AddSand, so the
  // lawn covers sand that reaches into a garden.
  constexpr float round = 2.6f, height = 0.034f, half = 13, back = 10.4f, front = 10.2f;
  constexpr std::string_view lawn = "#7DAA5C";
  for (int i = 0; i < int(city.houses.size()); ++i) {
    const LotPlace at = PlaceOfLot(i);
    const Area garden{at.x - half, at.z - (at.turned ? front : back), at.x + half,
                      at.z + (at.turned ? back : front)};
    Plate(ground, {garden.left + round, garden.back, garden.right - round, garden.front}, height, lawn);
    for (const float x : {garden.left, garden.right - round})
      Plate(ground, {x, garden.back + round, x + round, garden.front - round}, height, lawn);
    // The plates leave out a square of 2.6 at each corner. A flat disc around its inner corner
    // rounds it off, and where it overlaps the plates it has their height and colour.
    for (const float x : {garden.left + round, garden.right - round})
      for (const float z : {garden.back + round, garden.front - round})
        ground.Of(lawn).Lathe({x, height, z}, std::array<Vector2, 2>{{{round, 0}, {0, 0}}}, 20);
  }
}

// Ripples and dunes around the houses.
void AddSand(Shape& ground, const City& city) {
  const Color sand = *Color::Parse(land::LandNamed(city.land).ground);
  for (int i = 0; i < int(city.houses.size()); ++i) {
    const LotPlace at = PlaceOfLot(i);
    AddSandRipples(ground, {at.x - 10, at.z - 15, at.x + 10, at.z + 15}, 0.03f, sand, unsigned(i));
    // Adding 20 keeps x positive for the conversion to unsigned and gives each of the three its
    // own number to draw the turn with: 11, 29 and 22. Their length is the same within a lot.
    for (const auto& [x, z] : {std::pair{-9.f, 10.5f}, {9.5f, -1.f}, {2.f, -11.f}})
      AddDune(ground, {at.x + x, 0.032f, at.z + z * (at.turned ? -1.f : 1.f)},
              9 + 3 * Noise::Random(unsigned(i), 93), 20 + 25 * Noise::Random(unsigned(i), unsigned(x + 20)),
              sand);
  }
}

// Tufts and stones, where nobody mows.
void AddDesertGarden(Shape& ground, const Area& area, unsigned seed) {
  constexpr std::array tufts = {"#A9B573", "#BDBB7C", "#93A86B"}, stones = {"#D9C7A6", "#C4AF90", "#CDBBA0"};
  for (unsigned i = 0; i < 16; ++i) {
    const bool isStone = i % 3 == 0;
    const float size = (isStone ? 0.22f : 0.4f) + 0.3f * Noise::Random(seed, i + 60);
    const Vector3 at{engine::Lerp(area.left, area.right, Noise::Random(seed, i)), 0,
                     engine::Lerp(area.back, area.front, Noise::Random(seed, i + 30))};
    // For stones i is 0, 3, 6 and so on, and i % 9 / 3 turns these into 0, 1, 2 and then 0 again.
    ground.Of(isStone ? stones[i % 9 / 3] : tufts[i % 3])
        .Lathe(at, std::array<Vector2, 3>{{{size, 0}, {0.8f * size, 0.4f * size}, {0, 0.62f * size}}}, 9);
  }
}

// Around the house that one visits, where nothing else lies.
Shape DrawDunes(std::string_view color) {
  const Color sand = *Color::Parse(color);
  Shape dunes;
  // Dunes lie at 0.008 and the ripples further down at 0.01, so here, unlike in AddSand, ripples
  // pass over dunes.
  for (unsigned seed = 0; const auto& [x, z, length] : {std::tuple{21.f, -3.f, 8.f},
                                                        {25.f, 13.f, 9.f},
                                                        {20.f, 15.f, 6.f},
                                                        {-10.f, -21.f, 12.f},
                                                        {5.f, -18.f, 10.f},
                                                        {16.f, -24.f, 13.f},
                                                        {28.f, -17.f, 11.f},
                                                        {30.f, -28.f, 14.f}})
    AddDune(dunes, {x, 0.008f, z}, length, 20 + 30 * Noise::Random(++seed, 95), sand);
  // The 50 keeps the seeds positive although one left side is at -14: they are 68, 36 and 60.
  for (const Area& area : {Area{18, -8, 32, 16}, {-14, -34, 10, -15}, {10, -34, 36, -15}})
    AddSandRipples(dunes, area, 0.01f, sand, unsigned(area.left + 50));
  return dunes;
}

}  // namespace content::towns
