/*
 * Draws the ground around a city as flat plates, discs and turned shapes in one Shape, from a
 * table of lands that holds each one's colours, trees and square. DrawLand starts with toned
 * fields, then lays patches, lawns, water or hills, streets and the square on them. Each flat
 * layer gets its own small height, from 0 for the fields to 0.095 for the side lanes, and that
 * decides what covers what. Stones are enlarged and triangles reversed only when all is drawn. The
 * seed alone varies the scenery of a land.
 */
#include "contentbuilder/art/land/Lands.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>
#include <tuple>

#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/land/Shore.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

// Eighteen corners around the middle, each pushed in or out by its own random share, so that the
// edge looks natural. The same seed gives the same wobble, which lets blobs of different size lie
// inside each other with matching shores.
void Blob(Shape& shape, const Vector3& at, float width, float depth, std::string_view color, unsigned seed) {
  std::vector<Vector3> edge;
  for (int i = 0; i < 18; ++i) {
    float angle = float(i) / 18 * 6.283f, away = 0.86f + 0.28f * Noise::Random(seed, unsigned(i));
    edge.push_back(at + Vector3{std::cos(angle) * width * away, 0, std::sin(angle) * depth * away});
  }
  shape.Of(color);
  // A fan of triangles from the middle. The remainder joins the last corner to the first, and
  // facing each one up makes the order of its corners irrelevant.
  for (size_t i = 0; i < edge.size(); ++i)
    FaceToward(shape, {at, edge[i], edge[(i + 1) % edge.size()]}, Vector3::Up());
}

constexpr float kFar = 420;

// Where the wind touches the water.
void Ripples(Shape& shape, float back, float front, int count, unsigned seed) {
  // The offsets 200, 300 and 400 keep place and length independent: with fewer than 100 ripples no
  // random number serves twice.
  for (unsigned i = 0; i < unsigned(count); ++i) {
    float x = -200 + 400 * Noise::Random(seed, i + 200),
          z = back + (front - back) * Noise::Random(seed, i + 300),
          length = 3 + 5 * Noise::Random(seed, i + 400);
    Plate(shape, {x, z, x + length, z + 0.35f}, 0.08f, "#C8EEF2");
  }
}

// Eleven overlapping cones, 60 apart along x from about -300 to 300. Width follows height, so that
// low and high peaks are equally steep.
void Ridge(Shape& shape, float z, float height, std::string_view color, bool snow, unsigned seed) {
  for (int i = 0; i < 11; ++i) {
    float x = -300 + 60 * float(i) + 26 * Noise::Random(seed, unsigned(i)),
          tall = height * (0.6f + 0.6f * Noise::Random(seed, unsigned(i) + 30)), wide = tall * 1.35f;
    float back = z + 24 * Noise::Random(seed, unsigned(i) + 60);
    Vector3 foot{x, -1, back};
    shape.Of(color).Lathe(
        foot,
        std::array<Vector2, 3>{
            {{wide, 0}, {wide * 0.5f, tall * 0.55f}, {snow ? wide * 0.3f : 0, snow ? tall * 0.74f : tall}}},
        8);
    // The rock ends open at 0.74 of the height, and the cap closes it. It begins lower, at 0.7,
    // and just inside the rock, so that no gap shows between them.
    if (snow)
      shape.Of("#F7FAFB").Lathe(
          foot,
          std::array<Vector2, 3>{{{wide * 0.33f, tall * 0.7f}, {wide * 0.14f, tall * 0.92f}, {0, tall}}}, 8);
  }
}

// Soft hills close the view wherever no sea does.
void Hills(Shape& shape, const Land& land, unsigned seed) {
  // Two rings in turn: odd hills stand at 235, even ones at 320 and a little wider, so that the
  // far ones fill the gaps between the near ones.
  for (unsigned i = 0; i < 30; ++i) {
    float angle = float(i) / 30 * 6.283f + Noise::Random(seed, i) * 0.1f, away = i % 2 ? 235.f : 320.f,
          tall = 14 + 18 * Noise::Random(seed, i + 40), wide = 46 + away * 0.06f;
    // Water lies towards negative z, where the sine is negative. A sea clears all hills on that
    // side, but a river or lake only the near, odd ones, and the far ring still closes the view
    // behind it.
    if (land.HasWater() && std::sin(angle) < -0.15f && (land.feature == "sea" || i % 2)) continue;
    shape.Of(HillColor(land, i % 2 == 0));
    shape.Lathe({std::cos(angle) * away, -1, std::sin(angle) * away},
                std::array<Vector2, 4>{
                    {{wide, 0}, {wide * 0.74f, tall * 0.5f}, {wide * 0.4f, tall * 0.87f}, {0, tall}}},
                9);
  }
}

// The names are compared one by one, and whatever matches none of them gets fields, so a misspelt
// feature shows up as fields too.
void Feature(Shape& shape, const Land& land, unsigned seed) {
  constexpr std::string_view water = "#7CC3DB", shallow = "#A8DCE6";
  if (land.feature == "river") {
    AddRiver(shape, seed);
    Ripples(shape, -108, -98, 50, seed);
  } else if (land.feature == "sea") {
    AddSea(shape, land, seed);
  } else if (land.feature == "lake") {
    // Sand, shallows and deep water share one seed and shrink from 150 to 145 to 139 in width,
    // each 0.02 above the last, which leaves a beach and a pale rim in view.
    Blob(shape, {-20, 0.01f, -150}, 150, 62, kSand, seed);
    Blob(shape, {-20, 0.03f, -150}, 145, 58, shallow, seed);
    Blob(shape, {-20, 0.05f, -150}, 139, 53, water, seed);
    Ripples(shape, -175, -115, 40, seed);
  } else if (land.feature == "mountains") {
    Ridge(shape, -240, 44, kMountains, true, seed);
    Ridge(shape, 250, 40, kMountains, true, seed + 3);
  } else if (land.feature == "mesas") {
    // Nine rocks from x = -200 to 200, in turn behind the city and before it. Each has a sloping
    // foot up to half its height and a steeper, paler block on top.
    for (unsigned i = 0; i < 9; ++i) {
      float x = -200 + 50 * float(i), tall = 12 + 14 * Noise::Random(seed, i),
            wide = 15 + 13 * Noise::Random(seed, i + 9), z = i % 2 ? 150.f : -160.f;
      shape.Of("#C2683F").Lathe({x, -1, z}, std::array<Vector2, 2>{{{wide * 1.35f, 0}, {wide, tall * 0.5f}}},
                                9);
      shape.Of("#DB8A5A").Lathe(
          {x, -1, z}, std::array<Vector2, 3>{{{wide * 0.92f, tall * 0.5f}, {wide * 0.86f, tall}, {0, tall}}},
          9);
    }
  } else {
    const std::array<std::string_view, 4> colors = {land.patch, "#B9D07A", "#E3CF7A", land.ground};
    // Two rows of eight. Seven steps in four colours move on by three, so neighbours in a row
    // differ: with seed 0 the indices run 0, 3, 2, 1. The second row repeats the first, as 8 * 7
    // is a multiple of 4.
    for (int i = 0; i < 16; ++i) {
      float x = -190 + 50 * float(i % 8), z = i < 8 ? -196.f : -246.f;
      Plate(shape, {x, z, x + 45, z + 48}, 0.02f, colors[size_t(i * 7 + int(seed)) % 4]);
    }
  }
}

// In squares that are small enough for soft tones around the houses.
Shape Fields(std::string_view color) {
  // Even steps from -town to town, and three wide ones beyond on each side. The lines must ascend,
  // so town has to stay below 140.
  auto Lines = [](float town, int count) {
    std::vector<float> lines{-kFar, -200, -140};
    for (int i = 0; i <= count; ++i) lines.push_back(town * (2 * float(i) / float(count) - 1));
    lines.insert(lines.end(), {140, 200, kFar});
    return lines;
  };
  // Squares of about 8.7 by 8.4 in the town. PaintTones colours only corners, so larger squares
  // there would lose the soft changes between them.
  const std::vector<float> x = Lines(104, 24), z = Lines(84, 20);
  Shape fields;
  for (size_t i = 1; i < x.size(); ++i)
    for (size_t k = 1; k < z.size(); ++k) Plate(fields, {x[i - 1], z[k - 1], x[i], z[k]}, 0, color);
  PaintTones(fields);
  return fields;
}

// Around the homes: mown this way or that, and clover in between.
void AddLawns(Shape& shape, const Land& land) {
  constexpr Color mown{0.84f, 0.92f, 0.74f, 1}, clover{1.1f, 1.08f, 0.84f, 1};
  constexpr float half = 12.6f, stripe = 2.8f, high = 0.012f;
  // Back and front of each row in z. They keep just clear of the pavements, which reach from 42.6
  // to 51.4, and of the square's lawn, which ends at 20.
  constexpr std::array<Vector2, 4> rows = {
      {{-73.5f, -51.5f}, {-42.5f, -21.5f}, {21.5f, 42.5f}, {51.5f, 73.5f}}};
  const Color grass = Color::Parse(land.ground).value_or(Color{});
  if (grass.g < grass.r) return;  // on sand
  Shape lawns;
  for (size_t row = 0; row < rows.size(); ++row)
    for (int column = 0; column < 6; ++column) {
      // The middles run from -70 to 70 in steps of 28. A half width of 12.6 leaves 2.8 of plain
      // ground between two lawns.
      const float middle = 28 * float(column) - 70, left = middle - half, right = middle + half,
                  back = rows[row].x, front = rows[row].y;
      // The look moves on by one per column and by two per row, so no lawn has the look of the one
      // beside, before or behind it.
      const int look = (2 * int(row) + column) % 3;
      if (look == 0) {
        // A lawn is nine stripes wide, 25.2 by 2.8, and every second one is drawn, four in all.
        // The first and last stay plain as its edge.
        for (float x = left + stripe; x < right - stripe; x += 2 * stripe)
          Plate(lawns, {x, back, x + stripe, front}, high, grass * mown);
      } else if (look == 1) {
        for (float z = back + stripe; z < front - stripe; z += 2 * stripe)
          Plate(lawns, {left, z, right, z + stripe}, high, grass * mown);
      } else {
        // Here x is the distance from the middle, but z a share of the way from back to front, as
        // the rows differ in depth. Each flat disc stays within its lawn.
        for (const auto& [x, z, size] :
             {std::tuple{-8.6f, 0.3f, 3.6f}, {-5.4f, 0.14f, 2.6f}, {8.6f, 0.72f, 3.4f}, {5.6f, 0.88f, 2.3f}})
          lawns.Of(grass * clover)
              .Lathe({middle + x, high, engine::Lerp(back, front, z)}, {{size, 0}, {0, 0}}, 12);
      }
    }
  // Toned on their own before they are added. Painting the whole shape here would darken the
  // fields a second time.
  PaintTones(lawns);
  shape.Add(lawns);
}

// One sees them from afar.
void EnlargeStones(Shape& shape) {
  // Dividing the texture coordinates by four spreads one repeat over four times the length.
  // Running this twice on a shape would enlarge the stones again.
  constexpr float larger = 4;
  for (Part& part : shape.parts)
    if (part.material.starts_with(kStones))
      for (Vertex& corner : part.corners) corner.uv = corner.uv / larger;
}

}  // namespace

void TopFirst(Shape& shape) {
  for (Part& part : shape.parts) {
    std::vector<Vertex> sorted;
    // Takes whole triangles from the end but keeps the order of the three corners in each, so they
    // still face the same way: a b c d e f becomes d e f a b c. The count must be a multiple of
    // three. Parts keep their own order.
    for (size_t i = part.corners.size(); i >= 3; i -= 3)
      sorted.insert(sorted.end(), &part.corners[i - 3], &part.corners[i - 3] + 3);
    part.corners = std::move(sorted);
  }
}

// Built once at the first call and kept until the program ends, so references into it stay valid.
// Every square needs an L and a C, because LandmarkPlace and ClubPlace search for these letters.
const std::vector<Land>& Lands() {
  // clang-format off
  static const std::vector<Land> lands = {
      {"prairie", "#A3C274", "#BDC180", "#FBE3BE", "#9EC46F", "#93BB65",
       {"oak", "oak", "poplar", "maple"}, 72, "river", "wood", "ppVLLMCH", false, "river"},
      {"plains", "#A0BD77", "#D9C877", "#FFE6BE", "#9EC46F", "#93BB65",
       {"oak", "pine", "maple"}, 64, "fields", "wood", "VpHLLMCp"},
      {"desert", "#FFE0A8", "#EFC890", "#F6DFB8", "#B4C878", "#ABBE72",
       {"cactus", "acacia", "cactus"}, 48, "mesas", "adobe", "VpHLLMCp"},
      {"mountains", "#95B479", "#85A56F", "#F8E4C0", "#93BD70", "#88B467",
       {"pine", "pine", "birch"}, 96, "mountains", "logs", "VpHLLMCp"},
      {"gardens", "#9AB676", "#8BAA6C", "#B58A74", "#DCC39B", "#D2BA94",
       {"japaneseMaple", "blossom", "pine"}, 72, "mountains", "japan", "HpVLLMCp", true},
      {"coast", "#97C86C", "#E9D9A8", "#FFE8C0", "#A2CC70", "#96C266",
       {"cypress", "oak", "palm"}, 48, "sea", "pastel", "HVpLLMCp", false, "beach"},
      {"forest", "#8CAF71", "#7CA065", "#F4E2C0", "#8FBB6D", "#84B163",
       {"pine", "pine", "oak"}, 128, "mountains", "logs", "VHpLLMCp"},
      {"lake", "#9ABC77", "#8EB370", "#FAE4BE", "#9EC46F", "#93BB65",
       {"oak", "pine", "maple"}, 51, "lake", "bricks", "VHpLLMCp"},
      {"river", "#9ABC77", "#8EB370", "#FCE0B4", "#9EC46F", "#93BB65",
       {"oak", "maple", "poplar"}, 51, "river", "bricks", "HVpLLMCp"},
      {"palms", "#98C76C", "#F0DFAE", "#FFE4C0", "#A8CE7A", "#9CC570",
       {"palm", "palm", "cypress"}, 48, "sea", "pastel", "pHVLLMCp"},
      {"british", "#8EB470", "#82A866", "#F8DCAC", "#8DBE68", "#7EB25C",
       {"beech", "pine", "oak"}, 56, "river", "british", "VHpLLMCp", true},
      {"riviera", "#A9C974", "#D9C98A", "#FFEAC4", "#A6C874", "#9ABE6A",
       {"cypress", "palm", "cypress"}, 51, "sea", "riviera", "VpHLLMCp"},
      {"danube", "#9ABB75", "#8EB06E", "#F6DFB6", "#9EC46F", "#93BB65",
       {"oak", "birch", "poplar"}, 64, "river", "hansa", "HVpLLMCp"},
      {"fjord", "#85A971", "#779C65", "#F4E4C6", "#8CB86B", "#81AD62",
       {"pine", "birch", "pine"}, 112, "sea", "nordic", "VpHLLMCp"},
      {"snowland", "#A4BF83", "#B79BD6", "#F8EACE", "#A4C87C", "#98BE72",
       {"birch", "pine", "poplar"}, 64, "fields", "snow", "HpVLLMCp", true}};
  // clang-format on
  return lands;
}

// An unknown name throws instead of falling back to some land. The reference points into the
// table, so callers need no copy.
const Land& LandNamed(const std::string& name) {
  auto land = std::ranges::find(Lands(), name, &Land::name);
  if (land == Lands().end()) throw std::runtime_error("no land " + name);
  return *land;
}

// Mixes the ground with the sky as haze does: half sky for the far ring, 0.22 for the near one.
Color HillColor(const Land& land, bool isFar) {
  constexpr Color sky{0.75f, 0.89f, 0.95f, 1};
  return engine::Lerp(Color::Parse(land.ground).value_or(Color{}), sky, isFar ? 0.5f : 0.22f);
}

// More red than green counts as gravel and stays as it is. Grass loses blue and gains green, then
// goes through AsGrass: #86BE74 has red 134 and green 190, which become 129 and 196, and red is
// then raised to at least 141.
Color Sunny(const std::string& lawn) {
  const Color color = Color::Parse(lawn).value_or(Color{});
  const bool isGravel = color.r > color.g;
  return isGravel ? color : AsGrass({color.r * 0.96f, color.g * 1.03f, color.b * 0.78f, 1});
}

std::string_view LaneOf(const Land& land) {
  return land.name == "desert" ? "#FFE2BE" : kLane;  // lighter than the sand
}

Color ThickGrass(const Color& lawn) {
  return lawn * Color{0.9f, 0.97f, 0.85f, 1};
}

// Sand comes back unchanged. For grass only red is raised, first to 0.72 of green, then in steps
// of 0.02 until its x in the palette differs from that of every leaf colour. Green and blue stay.
Color AsGrass(Color color) {
  constexpr float step = 0.02f, hedge = 0.72f;
  if (color.g <= color.r) return color;
  static const std::vector<std::string_view> leaves = LeafColors();
  // Holds the colour by reference, so each round of the loop tests the red that was just raised.
  auto IsLeaf = [&] {
    return std::ranges::any_of(leaves, [&](std::string_view leaf) {
      return PaletteUV(*Color::Parse(leaf)).x == PaletteUV(color).x;
    });
  };
  color.r = std::max(color.r, hedge * color.g);
  while (IsLeaf()) color.r += step;
  return color;
}

// Multiplies the colour of each corner by a tone that depends on its place alone. Shapes must
// already stand where they belong, and each may be painted only once.
void PaintTones(Shape& ground) {
  // Fixed seeds, shared by all calls: lawns painted apart from the fields get the same light and
  // shade as the ground under them.
  static const Noise wide(51), fine(52);
  constexpr Color quiet{0.79f, 0.96f, 0.57f, 1}, quietSand{1, 0.9f, 0.8f, 1}, sunny{1.05f, 1.03f, 0.95f, 1},
      cool{0.9f, 0.92f, 0.91f, 1};
  constexpr float square = 21, edge = 12;
  for (Part& part : ground.parts) {
    for (Vertex& corner : part.corners) {
      // Moves the land, which reaches from -420 to 420, to positive coordinates for the noise.
      const Vector2 place{corner.position.x + 500, corner.position.z + 500};
      // The distance from the square counts in z only: 0 up to 21, half at 27, and 1 from 33 on.
      const float light = 0.7f * wide.At(place / 27, 64) + 0.3f * fine.At(place / 11, 128),
                  away = std::clamp((std::abs(corner.position.z) - square) / edge, 0.f, 1.f);
      // Noise is stretched to twice its contrast around the middle, so 0.25 is already fully cool
      // and 0.75 fully sunny. Away from the square grass and sand are dulled differently, told
      // apart by whether green exceeds red.
      const Color tone =
                      engine::Lerp(cool, sunny, std::clamp(0.5f + 2 * (light - 0.5f), 0.f, 1.f)) *
                      engine::Lerp(Color::White(), corner.color.g > corner.color.r ? quiet : quietSand, away),
                  color = corner.color * tone;
      // The sunny tone can pass 1, hence the limit. AsGrass comes last because toning may have
      // turned the grass into a leaf colour.
      corner.color = AsGrass({std::min(color.r, 1.f), std::min(color.g, 1.f), std::min(color.b, 1.f), 1});
    }
  }
}

// Draw from the lowest layer to the highest, since TopFirst relies on that order at the end.
Shape DrawLand(const Land& land, unsigned seed) {
  Shape shape = Fields(land.ground);
  for (unsigned i = 0; i < 26; ++i) {
    // Even patches lie towards negative z, where the sea is.
    if (land.feature == "sea" && i % 2 == 0) continue;
    float x = -200 + 400 * Noise::Random(seed, i),
          z = (i % 2 ? 1 : -1) * (92 + 90 * Noise::Random(seed, i + 50));
    Blob(shape, {x, 0.006f, z}, 12 + 14 * Noise::Random(seed, i + 90), 8 + 9 * Noise::Random(seed, i + 70),
         land.patch, seed + i);
  }
  AddLawns(shape, land);
  Feature(shape, land, seed);
  Hills(shape, land, seed);

  AddOuterStreets(shape, land);

  // Two lanes of light stone lead to the houses, joined at their ends.
  float edge = kStreetHalf + kPavement, outer = kStreetX + edge;
  for (float z : {-kStreetZ, kStreetZ}) {
    Plate(shape, {-outer, z - edge, outer, z + edge}, 0.07f, kKerb);
    Plate(shape, {-outer + kPavement, z - kStreetHalf, outer - kPavement, z + kStreetHalf}, 0.09f,
          LaneOf(land));
  }
  // The side kerbs stop at the inner edge of the long lanes. The side lanes run on to their middle
  // at 0.095, above the kerbs at 0.07, which opens the corners.
  for (float x : {-kStreetX, kStreetX}) {
    Plate(shape, {x - edge, -kStreetZ + kStreetHalf, x + edge, kStreetZ - kStreetHalf}, 0.08f, kKerb);
    Plate(shape, {x - kStreetHalf, -kStreetZ, x + kStreetHalf, kStreetZ}, 0.095f, LaneOf(land));
  }
  // The square: a promenade on both sides, and freshly mown lawns between the paths that join them.
  constexpr std::string_view border = "#CDBE9E";
  const std::string paving = StonesOf(land);
  const bool isWatered = land.name == "desert";  // only here, and so fresher than all around
  const Color lawn = Sunny(isWatered ? "#86BE74" : land.lawn),
              mown = Sunny(isWatered ? "#79B168" : land.mown);
  Plate(shape, {-84, -20, 84, 20}, 0.02f, lawn);
  for (float z : {-15.f, 15.f}) {
    Plate(shape, {-85.6f, z - 1.9f, 85.6f, z + 1.9f}, 0.045f, border);
    Plate(shape, {-85.6f, z - 1.65f, 85.6f, z + 1.65f}, 0.06f, paving);
  }
  // Eight paths divide the lawn into nine fields. Round -1 has no path of its own and only draws
  // the field left of the first, from -84 to -67.7.
  for (int i = -1; i < 8; ++i) {
    float path = kFirstPath + kBetweenPaths * float(i);
    float left = std::max(path + 1.2f, -84.f), right = std::min(path + kBetweenPaths - 1.2f, 84.f);
    float stripe = (right - left) / 9;
    // A beach takes the two fields beside the landmark's middle: with that at -9.5, those between
    // -28.5 and 9.5 get no mown stripes.
    const bool isSand = land.plaza == "beach" && left < land.LandmarkPlace() + kBetweenPaths &&
                        right > land.LandmarkPlace() - kBetweenPaths;
    for (int k = 1; k < 9 && !isSand; k += 2)
      Plate(shape, {left + stripe * float(k), -13, left + stripe * float(k + 1), 13}, 0.03f, mown);
    // The middle path would run through the landmark, so it stays only on a plaza of stones.
    // Comparing floats exactly works here because all places are multiples of a half.
    if (i < 0 || (land.plaza != "stones" && path == land.LandmarkPlace())) continue;
    if (IsInWater(land, path + 1.2f, 0)) continue;
    // The border is wider than the paving but ends sooner. The paving reaches 13.4, across the
    // promenade's border and just under its stones, so the path opens into it.
    Plate(shape, {path - 1.2f, -13.2f, path + 1.2f, 13.2f}, 0.04f, border);
    Plate(shape, {path - 1, -13.4f, path + 1, 13.4f}, 0.055f, paving);
  }
  const float club = land.ClubPlace();
  Plate(shape, {club - 1, 2, club + 1, 13.4f}, 0.05f, paving);
  AddPlaza(shape, land);
  // Only after the plaza, so that its stones are enlarged too. TopFirst must stay last: whatever
  // is added after it would no longer come first, and a second call would undo it.
  EnlargeStones(shape);
  TopFirst(shape);
  return shape;
}

}  // namespace content::land
