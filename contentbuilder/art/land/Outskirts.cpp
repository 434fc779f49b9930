// The town beyond the streets that players visit.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <tuple>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/PaintedShade.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::land {
namespace {

// Streets of the outer town, and how far they run. Neighbours sets its rows by hand 15 or 16 to
// either side of these, at 92 and 122 around 107 and at 136 and 168 around 152, so they have to
// change together.
constexpr float kOuterStreetX = 152, kOuterStreetZ = 107, kEnd = 200, kBackLane = 77;

// Behind means toward negative z. Homes, streets and lanes ask the same question here, so they
// agree on it.
bool IsBuiltBehind(const Land& land) {
  return !land.HasWater();
}

// Slices, as of a cake, of which a picture shows only some.
int SliceAt(float x, float z) {
  // The angle becomes a share from 0 to 1 and then a slice; a place straight along positive x has
  // the share 0.5. As 6.2832 is slightly more than a full turn, the share stays within its bounds,
  // and the remainder guards the upper one.
  return int((std::atan2(z, x) / 6.2832f + 0.5f) * kOutskirts) % kOutskirts;
}

// A garden with its drive.
void AddGarden(Shape& ground, const Neighbour& at, const Land& land) {
  // Half of the house. Its front is toward positive z, so the drive begins there, at 4.4, and goes
  // 1.2 beyond the lawn toward the street.
  constexpr Vector3 half{6.4f, 0, 4.4f};
  // A colour that can't be read becomes the default one and stops nothing.
  Color lawn = Color::Parse(land.ground).value_or(Color{});
  if (lawn.g > lawn.r)  // sand is the same everywhere
    lawn = lawn * (at.kind % 2 ? Color{0.96f, 0.97f, 0.94f, 1} : Color{0.99f, 1, 0.98f, 1});
  Shape garden;
  garden.Of(lawn);
  FaceToward(garden,
             {{-12.4f, 0.03f, -10.4f}, {-12.4f, 0.03f, 10.4f}, {12.4f, 0.03f, 10.4f}, {12.4f, 0.03f, -10.4f}},
             Vector3::Up());
  Plate(garden, {half.x * 0.2f, half.z, half.x * 0.2f + 2.8f, 11.6f}, 0.05f, "#CFCBC3");
  ground.Add(garden, {at.x, 0, at.z}, at.turn);
}

// Streets lead on out of the town. They stop where the water begins, or cross the river.
std::vector<Area> Streets(const Land& land) {
  // Where streets end behind the town: at -170 across a river, at -82 before other water, and at
  // -200 on dry land.
  float back = land.feature == "river" ? -170.f : land.HasWater() ? -82.f : -kEnd;
  std::vector<Area> streets;
  // A street is an Area without width, only its middle line. AddOuterStreets and Woods widen it as
  // they need. The stretch between the two inner streets is left out.
  for (float z : {-kStreetZ, kStreetZ}) {
    streets.push_back({-kEnd, z, -kStreetX, z});
    streets.push_back({kStreetX, z, kEnd, z});
  }
  for (float x : {-kOuterStreetX, -kStreetX, kStreetX, kOuterStreetX}) {
    bool outer = std::abs(x) > kStreetX;
    // Outer streets start at 0, so their two halves make one line; inner ones leave the town
    // between -kStreetZ and kStreetZ free.
    streets.push_back({x, outer ? 0 : kStreetZ, x, kEnd});
    streets.push_back({x, back, x, outer ? 0 : -kStreetZ});
  }
  streets.push_back({-kEnd, kOuterStreetZ, kEnd, kOuterStreetZ});
  if (IsBuiltBehind(land)) streets.push_back({-kEnd, -kOuterStreetZ, kEnd, -kOuterStreetZ});
  return streets;
}

// Of homes, whose fronts stay bright, and of the trees around them.
std::vector<PaintedShade> DrawShades(const Land& land) {
  std::vector<PaintedShade> shades;
  Shape home;
  // One plain box stands for a home of whatever kind, which is near enough for its shade.
  home.Box({-6, 0, -4}, {6, 6.5f, 4});
  for (const Neighbour& at : Neighbours(land))
    shades.push_back(ShadeOf(home.Moved({at.x, 0, at.z}, at.turn)));
  // The trunk's place is passed along, so that ShadeOf draws a thin stem down to the foot. The
  // order of this list matters: PaintShade makes a later shade give way to earlier ones.
  for (const auto& [kind, shape, at, turn, size] : Woods(land))
    shades.push_back(
        ShadeOf(Tree(kind, SeedInTown(size_t(shape)), 6).Moved(at, turn, size), Vector2{at.x, at.z}));
  return shades;
}

const std::vector<PaintedShade>& Shades(const Land& land) {
  // Worked out once for all lands, because DrawOutskirts asks again for each slice. The keys are
  // views, so the names have to outlive the map; a land that isn't in Lands() makes at() throw.
  static const std::map<std::string_view, std::vector<PaintedShade>> shades = [] {
    std::map<std::string_view, std::vector<PaintedShade>> all;
    for (const Land& one : Lands()) all[one.name] = DrawShades(one);
    return all;
  }();
  return shades.at(land.name);
}

}  // namespace

std::vector<Neighbour> Neighbours(const Land& land) {
  std::vector<Neighbour> houses;
  // Turn 0 faces positive z. The homes at 92 and 122 thus look at each other across the street at
  // 107, and those behind do the same across -107.
  for (float x : {-136.f, -110.f, -70.f, -42.f, -14.f, 14.f, 42.f, 70.f, 110.f, 136.f}) {
    houses.push_back({x, 92, 0});
    houses.push_back({x, 122, 180});
    if (IsBuiltBehind(land)) houses.push_back({x, -92, 180}), houses.push_back({x, -122, 0});
    if (land.feature == "river") houses.push_back({x, -138, 0});
    // Only the columns at 110 and 136 go on beside the town, where 32 and 62 face each other, as
    // do -32 and -62.
    if (std::abs(x) < 100) continue;
    for (float z : {32.f, -32.f, 62.f, -62.f}) houses.push_back({x, z, z == -32 || z == 62 ? 180.f : 0.f});
  }
  for (float side : {-1.f, 1.f}) {
    // Turned toward the town: -90 on the right side, 90 on the left.
    houses.push_back({side * 106, 0, side * -90});
    for (float z : {-62.f, -34.f, -6.f, 22.f, 50.f}) houses.push_back({side * 168, z, side * -90});
  }
  // Gives 0, 1, 3, 5, 6, 8 and so on before the remainder, so the kinds don't simply count up.
  // Kinds and garden trees depend on the place in this list, so a home put in the middle changes
  // those after it.
  for (size_t i = 0; i < houses.size(); ++i) houses[i].kind = int(i * 5 / 3) % homes::kFarHomes;
  return houses;
}

// Just outside the lawn, which ends at 12.4 and 10.4.
constexpr float kGardenSide = 12.9f, kGardenBack = -11;

// Short ones, so that streets far from the square stay calm.
Shape DrawGardenHedges() {
  Shape s;
  for (const float x : {-7.5f, 7.5f}) s.Add(TrimmedHedge(6, 1.2f), {x, 0, kGardenBack});
  for (const auto& [x, z, size, color] : {std::tuple{-8.3f, 4.f, 1.f, "#6CA552"},
                                          {-8.8f, 1.6f, 0.85f, "#7DB84C"},
                                          {8.6f, -2.4f, 0.9f, "#6CA552"},
                                          {8.9f, 3.f, 1.f, "#6CA552"}}) {
    std::vector<Lump> bush{{{x, 0.6f * size, z}, Vector3{1.1f, 1, 1} * size}};
    // Only bushes of full size get a second, lower lump. The comparison is exact, as the sizes are
    // written out above.
    if (size == 1) bush.push_back({{x + 0.9f, 0.35f, z + 0.6f}, {0.8f, 0.7f, 0.8f}});
    AddFoliage(s, bush, *Color::Parse(color), 10);
  }
  return s;
}

Shape RedRock(unsigned seed, float height) {
  // One colour for each band between two points of the outline, so there has to be one fewer of
  // these than of points.
  constexpr std::array layers = {"#B4532F", "#D9743F", "#C2603A", "#EDA06B"};
  // Radius and height, as shares of the rock's size. The step out from 0.74 to 0.8 makes a ledge.
  constexpr std::array<Vector2, 5> outline = {
      {{1, 0}, {0.74f, 0.36f}, {0.8f, 0.42f}, {0.62f, 0.8f}, {0.5f, 1}}};
  constexpr int sides = 7;
  // The remainder makes side 7 the same as side 0, so the rock closes without a gap. A side keeps
  // its random width at all heights: with 0.5 and a height of 10, its foot is 10 * (0.62 + 0.2) =
  // 8.2 away.
  auto At = [&](int side, const Vector2& p) {
    const float angle = 6.2832f * float(side % sides) / sides,
                away = p.x * height * (0.62f + 0.4f * Noise::Random(seed, unsigned(side % sides)));
    return Vector3{away * std::cos(angle), p.y * height, away * std::sin(angle)};
  };
  Shape rock;
  for (int side = 0; side < sides; ++side) {
    for (size_t i = 1; i < outline.size(); ++i) {
      const Vector3 a = At(side, outline[i - 1]), b = At(side + 1, outline[i - 1]);
      // Both lower corners are equally high, so taking away twice that height leaves a level
      // direction outward.
      FaceToward(rock.Of(layers[i - 1]), {a, b, At(side + 1, outline[i]), At(side, outline[i])},
                 a + b - Vector3{0, 2 * a.y, 0});
    }
    FaceToward(rock, {{0, height, 0}, At(side, outline.back()), At(side + 1, outline.back())}, Vector3::Up());
  }
  return rock;
}

// Where no hedge grows: stones, and a few things that live among them.
Shape DrawDesertGarden() {
  Shape s;
  // Nine stones from -12.9 to 12.7, every other one set 0.5 forward.
  for (int i = 0; i < 9; ++i)
    s.Of(i % 2 ? "#C97F57" : "#DB9A70")
        .Ball({-kGardenSide + 3.2f * float(i), 0.3f, kGardenBack + 0.5f * float(i % 2)}, {0.9f, 0.65f, 0.75f},
              6);
  for (const auto& [x, z] : {std::pair{-9.f, 3.f}, {9.2f, -1.f}, {-10.f, -6.f}})
    s.Of("#6FA27A").Lathe({x, 0, z}, std::array<Vector2, 4>{{{0.4f, 0}, {0.5f, 1.4f}, {0.35f, 2}, {0, 2.2f}}},
                          7);
  return s;
}

// What people have behind their house.
Shape DrawGarden(int kind) {
  // The middle of what is laid out behind the house, which ends at -4.4, and before the hedge at
  // -11.
  constexpr float patio = -8.3f;
  constexpr std::string_view wood = "#D9A873", cream = "#FFF6E4";
  Shape s;
  switch (kind) {
    case 0:  // a table in the shade
      Plate(s, {-4, patio - 1.9f, 3, patio + 1.9f}, 0.06f, "#E6D6BC");
      AddParasol(s, {-0.8f, 0, patio}, 2.6f, 1.8f, "#FF6F5E");
      s.Of(wood).Cylinder({-0.8f, 0, patio}, 0.9f, 0.8f, 8);
      for (float x : {-2.4f, 0.8f})
        s.Of(cream).Box({x - 0.35f, 0, patio - 0.35f}, {x + 0.35f, 0.55f, patio + 0.35f});
      break;
    case 1:  // vegetables, and a shed
      for (int row = 0; row < 3; ++row) {
        // Beds begin at -9.8, -8.4 and -7 and are 0.9 deep, which leaves a path of 0.5 between
        // them.
        const float z = patio - 1.5f + 1.4f * float(row);
        Plate(s, {-7, z, 1, z + 0.9f}, 0.07f, "#8A6244");
        s.Of(row == 1 ? "#E8843C" : "#5FA04A").Box({-6.8f, 0, z + 0.25f}, {0.8f, 0.4f, z + 0.65f});
      }
      s.Of("#B5664A").Box({5.5f, 0, patio - 1.2f}, {8.5f, 2, patio + 1.2f});
      // The two halves of the roof meet above the middle of the shed, at 2.9.
      for (float way : {-1.f, 1.f})
        Slab(s,
             {{5.2f, 1.8f, patio + way * 1.6f},
              {8.8f, 1.8f, patio + way * 1.6f},
              {8.8f, 2.9f, patio},
              {5.2f, 2.9f, patio}},
             0.12f, "#7A5A48", cream);
      break;
    case 2:  // a pool
      Plate(s, {-5, patio - 2, 4.6f, patio + 2.2f}, 0.06f, "#F0E4CE");
      // Higher than the terrace by 0.015, so that the water isn't lost in it.
      Plate(s, {-4.3f, patio - 1.4f, 1.7f, patio + 1.5f}, 0.075f, kPool);
      for (float z : {patio - 1.f, patio + 0.6f}) {
        s.Of(cream).Box({2.3f, 0, z}, {4.1f, 0.35f, z + 0.8f});
        s.Of("#1FB0A2").Box({2.2f, 0.3f, z}, {2.7f, 0.8f, z + 0.8f});
      }
      break;
    default:  // washing in the wind
      for (float x : {-5.f, 3.f})
        s.Of(cream).Box({x - 0.08f, 0, patio - 0.08f}, {x + 0.08f, 2.2f, patio + 0.08f});
      s.Box({-5, 2.1f, patio - 0.03f}, {3, 2.16f, patio + 0.03f});
      for (int i = 0; i < 5; ++i) {
        constexpr std::array cloths = {"#FF6F5E", "#FFFDF6", "#4FA8E8", "#FFCB3D", "#FFFDF6"};
        // The last one ends at 1.4 + 1.1 = 2.5, short of the post at 3. The loop and the list of
        // colours have to keep the same length.
        const float x = -4.6f + 1.5f * float(i);
        s.Of(cloths[size_t(i)]).Box({x, 0.9f, patio - 0.04f}, {x + 1.1f, 2.1f, patio + 0.04f});
      }
  }
  return s;
}

void AddOuterStreets(Shape& shape, const Land& land) {
  for (float side : {-1.f, 1.f}) {  // lanes between the gardens
    if (side < 0 && !IsBuiltBehind(land)) continue;
    // The wider strip shows as an edge of 0.3 on either side of the paving, which lies 0.006
    // higher.
    for (const auto& [half, height, color] :
         {std::tuple{1.5f, 0.03f, std::string_view("#CDBE9E")}, {1.2f, 0.036f, land.paving}})
      Plate(shape, {-86, side * kBackLane - half, 86, side * kBackLane + half}, height, color);
  }
  for (const Area& street : Streets(land)) {
    // Tells the direction of a line without width, so that Strip widens it across and leaves its
    // ends where they are.
    bool alongX = street.Width() > street.Depth();
    auto Strip = [&](float half, float height, std::string_view color) {
      Plate(shape,
            {street.left - (alongX ? 0 : half), street.back - (alongX ? half : 0),
             street.right + (alongX ? 0 : half), street.front + (alongX ? half : 0)},
            height, color);
    };
    // Where streets cross, no two strips share a height, and both lanes lie above both kerbs, so
    // the crossing stays open. PaintShade relies on these staying below its 0.11.
    Strip(kStreetHalf + kPavement, alongX ? 0.06f : 0.065f, kKerb);
    Strip(kStreetHalf, alongX ? 0.082f : 0.086f, LaneOf(land));
  }
}

Shape DrawOutskirts(const Land& land, int slice) {
  Shape shape;
  for (const Neighbour& house : Neighbours(land)) {
    // A home belongs to one slice by its middle, so the slices together show it once.
    if (SliceAt(house.x, house.z) == slice) AddGarden(shape, house, land);
  }
  // Both run before the shades are added, so they work on the gardens alone and leave the shades'
  // transparent corners as PaintShade made them.
  PaintTones(shape);
  TopFirst(shape);
  const std::vector<PaintedShade>& shades = Shades(land);
  // Passes the whole list, not just this slice, because a shade may overlap one that belongs to
  // the next.
  for (size_t i = 0; i < shades.size(); ++i)
    if (SliceAt(shades[i].middle.x, shades[i].middle.y) == slice) PaintShade(shape, shades, i);
  return shape;
}

std::vector<Planted> Woods(const Land& land) {
  const std::vector<Neighbour> houses = Neighbours(land);
  const std::vector<Area> streets = Streets(land);
  const float back = land.feature == "sea"                               ? -80.f
                     : land.feature == "river" || land.feature == "lake" ? -84.f
                                                                         : -165.f;
  std::vector<Planted> woods;
  for (size_t i = 0; i < houses.size(); ++i) {  // one in each garden that is seen from the town
    const Neighbour& house = houses[i];
    // The row at 92 and the homes at 106, in front and behind. The numbers match those of
    // Neighbours exactly, and a change there has to be made here too.
    if (std::abs(house.z) != 92 && std::abs(house.x) != 106) continue;
    // A back corner of the garden, left and right by turns, turned with the house.
    const Vector3 corner =
        engine::Quaternion::FromEuler({0, house.turn, 0}) * Vector3{i % 2 ? 9.6f : -9.8f, 0, -7.5f};
    woods.push_back({land.trees[i % land.trees.size()], int(i % 2), Vector3{house.x, 0, house.z} + corner,
                     float(i) * 50, 0.9f});
  }
  // Stops at the land's density, which counts the garden trees too, or after 900 tries, so a
  // crowded land may end up with fewer.
  for (unsigned i = 0; i < 900 && int(woods.size()) < land.density; ++i) {
    // Depends only on the try and on what is asked, so each call of Woods gives the same trees.
    // DrawShades needs this, for its shades have to fall where the trees stand.
    auto Random = [&](unsigned what, float low, float high) {
      return low + (high - low) * Noise::Random(i + 7, what);
    };
    float x = Random(1, -170, 170), z = Random(2, back, 150);
    bool inTown = std::abs(x) < 97 && std::abs(z) < 79;
    bool built =
        std::ranges::any_of(houses, [&](const Neighbour& h) { return std::hypot(h.x - x, h.z - z) < 8.5f; });
    bool paved = std::ranges::any_of(streets, [&](const Area& s) {
      // Turns the middle line into a strip 12.4 wide.
      Area wide = s.Grown(6.2f);
      return x > wide.left && x < wide.right && z > wide.back && z < wide.front;
    });
    const bool isOnBoardwalk = land.feature == "sea" && z < -74;
    if (inTown || built || paved || isOnBoardwalk) continue;
    const std::string& kind = land.trees[i % land.trees.size()];
    woods.push_back({kind, int(i % 2), {x, 0, z}, Random(3, 0, 360), Random(4, 0.85f, 1.4f)});
  }
  return woods;
}

}  // namespace content::land
