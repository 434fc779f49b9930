/*
 * Draws the garden around a house as separate shapes: a lawn or snow for the ground, borders for
 * summer or winter, and a piece of hedge. The public functions each fill a new Shape and return
 * it; they keep no state and don't call one another. What holds them together are the tables and
 * constants at the top and in between: a bed or tree that is moved there takes along its summer
 * plants, its shade on the lawn and its winter bushes or pine. Shade and lamplight are not
 * computed later but written into the colors of the corners.
 */
#include "contentbuilder/art/towns/RoomGarden.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/houses/Meadows.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::towns {
namespace {

constexpr float kMiddle = houseDepth / 2;              // of the house, along z
constexpr float kWide = 9, kDeep = 8;                  // from there to the flower beds
constexpr float kWiden = 2.6f;                         // at the right, where houses differ in width
constexpr float kLawn = 0.045f;                        // above the lane that runs behind other gardens
constexpr std::string_view kWateredGrass = "#82C25F";  // somebody waters it

constexpr Color kShady{0.9f, 0.95f, 0.9f, 1};

constexpr std::string_view kHeapedSnow = "#FFFBF2";

constexpr float kAside = kWide + 0.75f, kBehind = kDeep + 0.75f;  // the middle of the flower beds

// Here z counts from the middle of the house, and length is from end to end. The turn has to be 0
// or 90, because LightBetweenPlants treats whatever isn't 0 as lying along z.
struct Bed {
  float x, z, turn, length;
};
constexpr std::array<Bed, 8> kBeds = {{{-kAside, -3.4f, 90, 7.6f},
                                       {-kAside, 4.6f, 90, 5.4f},
                                       {kAside + kWiden, -3.8f, 90, 6.6f},
                                       {kAside + kWiden, 4.2f, 90, 6.2f},
                                       {-5.4f, -kBehind, 0, 8},
                                       {4.8f, -kBehind, 0, 9},
                                       {-5.6f, kBehind, 0, 7.4f},
                                       {5.2f, kBehind, 0, 8}}};

// As with beds, z counts from the middle of the house. The kind matters in summer only: winter
// puts a pine of 0.7 times the size in the same place.
struct SmallTree {
  const char* kind;
  float x, z, size;
};
constexpr std::array<SmallTree, 6> kOrchard = {{{"blossom", -7.2f, -12.6f, 0.58f},
                                                {"oak", 5.6f, -12.8f, 0.46f},
                                                {"oak", -5.8f, 12.8f, 0.42f},
                                                {"oak", 6.4f, 12.9f, 0.38f},
                                                {"oak", -13.4f, 1, 0.44f},
                                                {"blossom", 16, -0.6f, 0.52f}}};

// Unlike beds and trees, this already contains kMiddle, and the height of the lawn. Whoever
// compares it with a z that counts from the house has to add kMiddle to that first.
constexpr Vector3 kPondAt{-0.8f, kLawn, kMiddle - 13.4f};
constexpr float kPondRadius = 1.9f;

// Light above 1 brightens, but no channel passes 1: 0.9 lit by 1.2 stays at 1 instead of 1.08. The
// result is always opaque, whatever alpha came in.
Color Lit(const Color& color, float light) {
  return {std::min(color.r * light, 1.f), std::min(color.g * light, 1.f), std::min(color.b * light, 1.f), 1};
}

// What flowers and trees leave of the light beside them. Their shadows fall as all others do.
float LightBetweenPlants(const Vector3& at) {
  // The darkest single plant counts and shades aren't multiplied, so that places between two
  // plants don't turn black. While Rise goes from 0 to 1, light goes from 0.86 to 1.
  constexpr float reach = 1.9f, dark = 0.14f;
  float light = 1;
  auto Shade = [&](float away) { light = std::min(light, 1 - dark * (1 - Rise(0.5f, reach, away))); };
  // Looking up the plants from a shifted place moves their shade by half of the usual shadow, so
  // that it lies to the same side.
  const float x = at.x - 0.5f * land::kShadow.x, z = at.z - kMiddle - 0.5f * land::kShadow.y;
  for (const Bed& bed : kBeds) {
    // Distance to a line and not to a point: beside the bed only aside counts, and beyond an end
    // the rest of the way is added. For a bed 8 long, a point 5.4 along and 0 aside is 1.4 away.
    const float half = bed.length / 2, along = bed.turn == 0 ? x - bed.x : z - bed.z,
                aside = bed.turn == 0 ? z - bed.z : x - bed.x;
    Shade(std::hypot(std::max(std::abs(along) - half, 0.f), aside));
  }
  // The crown takes 0.6 off the distance, which may become negative right at the trunk.
  for (const SmallTree& tree : kOrchard) Shade(std::hypot(x - tree.x, z - tree.z) - 0.6f);
  return light;
}

// Flat and never quite round, from its rim to its middle.
void Patch(Shape& shape, const Vector3& middle, const Vector2& half, const Color& rim, const Color& inside,
           unsigned seed, int sides = 32) {
  // The waves repeat 2 and 5 times in a full circle, so the last side meets the first without a
  // gap. They change the radius by at most 0.08 of it. Patches with the same seed have the same
  // outline, only larger or smaller.
  auto At = [&](int side, float share) {
    const float angle = 6.2832f * float(side) / float(sides), first = 6 * Noise::Random(seed, 1),
                wave = 1 + 0.05f * std::sin(2 * angle + first) + 0.03f * std::sin(5 * angle + 2 * first);
    return middle +
           Vector3{share * wave * half.x * std::cos(angle), 0, share * wave * half.y * std::sin(angle)};
  };
  // Kept apart from the given shape until it is done, as the loop below recolors corners by
  // distance and should meet none but its own.
  Shape patch;
  for (int side = 0; side < sides; ++side) {
    FaceToward(patch.Of(rim), {At(side, 1), At(side + 1, 1), At(side + 1, 0.6f), At(side, 0.6f)},
               Vector3::Up());
    FaceToward(patch.Of(inside), {middle, At(side, 0.6f), At(side + 1, 0.6f)}, Vector3::Up());
  }
  // Corners of the inner ring lie at 0.6 * 1.08 = 0.65 of the radii at most, those of the rim at
  // 0.92 at least, so 0.8 separates them. The outer ring thereby fades from one color to the other
  // instead of ending in a hard line.
  for (Vertex& corner : patch.parts[0].corners) {
    const Vector3 away = corner.position - middle;
    if (std::hypot(away.x / half.x, away.z / half.y) < 0.8f) corner.color = inside;
  }
  shape.Add(patch);
}

// A hedge, with a few large groups of blue or white flowers before it: the rooms between them have all other
// colours.
Shape Border(unsigned seed, float length) {
  // Lies along x around the origin; whoever adds it turns and moves it into place.
  constexpr float wide = 1.05f, half = 0.62f, flowers = 3.1f;
  constexpr unsigned white = 2, blue = 1, blooms = 5;  // of the hydrangeas
  Shape bed;
  const Color ground = *Color::Parse("#5C9A4C");
  Patch(bed, {0, 0.03f, 0}, {0.5f * length + 0.45f, wide}, Lit(ground, 0.9f), ground, seed, 28);
  constexpr Vector3 middle{0, 0.35f, 0}, radii{half, 0.5f, half};
  // The round ends are taken off the half length, so the hedge isn't longer than its bed: for 8
  // that is 4 - 0.62 = 3.38, and 0.62 more for the end.
  land::AddFoliage(bed, {{middle, radii, length / 2 - half}}, Lit(*Color::Parse("#6CA552"), 0.92f), 12);
  const int blossoms = int(1.9f * length);
  // Blossoms are spread evenly along the hedge and swing from side to side. The factor 0.85 keeps
  // aside below 1, or else the root for up would fail. A bed of 8 gets 15 of them.
  for (int i = 0; i < blossoms; ++i) {
    const float along = ((float(i) + 0.5f) / float(blossoms) - 0.5f) * (length - 1.2f * half),
                aside = 0.85f * std::sin(2.4f * float(i)), up = std::sqrt(1 - aside * aside);
    land::AddBlossom(bed,
                     middle + Vector3{along, 1.04f * radii.y * std::pow(up, 0.75f), 1.08f * radii.z * aside},
                     Vector3{0, up, aside}, 0.12f, *Color::Parse("#FFFDF6"));
  }
  // About one group for every 3.1, and at least one: 8 gives 3, at -2.67, 0 and 2.67, and 5.4
  // gives 2. They alternate between both sides of the hedge.
  const auto groups = unsigned(std::max(1.f, std::round(length / flowers)));
  for (unsigned group = 0; group < groups; ++group) {
    const float x = ((float(group) + 0.5f) / float(groups) - 0.5f) * length;
    // Multiples of five change the plant but leave the remainder, so all groups of a border share
    // a color: seed 3 with group 1 gives 5 * 4 + 2 = 22, white, and even seeds give blue.
    land::AddHydrangea(bed, bed, {x, 0.04f, group % 2 ? -0.85f : 0.85f}, 1.05f,
                       blooms * (seed + group) + (seed % 2 ? white : blue));
  }
  return bed;
}

// Where these balls are light, snow lies on them, and every other one is full of berries.
Shape WinterBorder(unsigned seed, float length) {
  constexpr float apart = 1.5f;
  Shape bushes;
  // Rounded to the nearest: 7.6 gives 5 bushes and 5.4 gives 4. A length below 0.75 would give
  // none.
  const auto count = unsigned(std::lround(length / apart));
  for (unsigned i = 0; i < count; ++i) {
    const float size = 0.58f + 0.12f * Noise::Random(seed, i);
    const Vector3 foot{(float(i) + 0.5f) / float(count) * length - length / 2, 0, 0},
        middle = foot + Vector3{0, 0.78f * size, 0};
    bushes.Of(kHeapedSnow).Ball(foot, {1.5f * size, 0.16f, 1.4f * size}, 12);
    Shape green;
    land::AddFoliage(green, {{middle, {size, size, size}}}, *Color::Parse("#6CA552"), 14);
    bushes.Add(green);
    // The second condition doesn't change within the loop, so a bush has either all 11 berries or
    // none. Height and out together have length 1, which after scaling by size puts each berry on
    // the surface of the ball.
    for (unsigned berry = 0; berry < 11 && (i + seed) % 2; ++berry) {
      const float angle = 2.4f * float(berry), up = 0.5f * Noise::Random(i, berry) - 0.2f,
                  out = std::sqrt(1 - up * up);
      bushes.Of("#EE3B37").Ball(middle + Vector3{out * std::cos(angle), up, out * std::sin(angle)} * size,
                                {0.075f, 0.075f, 0.075f}, 6);
    }
  }
  return bushes;
}

// Deeper in its middle, with stones, lilies and reeds at the far side.
void AddPond(Shape& garden) {
  // The muddy bank is drawn 0.025 below the water and a fifth wider, with the same seed, so that
  // their outlines run alongside each other and the two never lie in one plane.
  const Color water = *Color::Parse(land::kPond);
  Patch(garden, kPondAt + Vector3{0, 0.015f, 0}, {1.2f * kPondRadius, 1.16f * kPondRadius},
        *Color::Parse("#8C8163"), *Color::Parse("#8C8163"), 3);
  Patch(garden, kPondAt + Vector3{0, 0.04f, 0}, {kPondRadius, 0.96f * kPondRadius}, Lit(water, 1.12f),
        Lit(water, 0.78f), 3);
  // Each stone strays by less than its share of the circle, so they keep their order around the
  // rim. At 1.07 of the radius they cover the line between water and bank.
  for (unsigned i = 0; i < 15; ++i) {
    const float angle = 6.2832f * (float(i) + 0.5f * Noise::Random(i, 71)) / 15,
                size = 0.16f + 0.16f * Noise::Random(i, 72);
    garden.Of(i % 3 ? "#CFC5B0" : "#B3AA98")
        .Ball(kPondAt + Vector3{1.07f * kPondRadius * std::cos(angle), 0.04f,
                                1.05f * kPondRadius * std::sin(angle)},
              {1.3f * size, 0.6f * size, size}, 6);
  }
  // Angles from 3.6 to 5.5 have a negative sine, which keeps the reeds at the side away from the
  // gate.
  for (unsigned i = 0; i < 16; ++i) {
    const float angle = 3.6f + 1.9f * Noise::Random(i, 73),
                away = kPondRadius * (0.82f + 0.2f * Noise::Random(i, 74)),
                high = 0.6f + 0.5f * Noise::Random(i, 75);
    const Vector3 foot = kPondAt + Vector3{away * std::cos(angle), 0.03f, away * std::sin(angle)};
    garden.Of(i % 2 ? "#7DB84C" : "#6CA552")
        .Lathe(foot, std::array<Vector2, 3>{{{0.05f, 0}, {0.07f, 0.4f * high}, {0, high}}}, 4);
    if (i % 4 == 0)
      garden.Of("#8A5A3C").Lathe(foot + Vector3{0.08f, 0.7f * high, 0},
                                 std::array<Vector2, 3>{{{0.05f, 0}, {0.07f, 0.2f}, {0, 0.32f}}}, 5);
  }
  for (const auto& [x, z] : {std::pair{0.9f, 0.5f}, {1.1f, -0.3f}, {0.4f, 0.9f}}) {
    garden.Of("#6FB04F").Lathe(kPondAt + Vector3{x, 0.06f, z},
                               std::array<Vector2, 2>{{{0.3f, 0}, {0, 0.02f}}}, 14);
    land::AddBlossom(garden, kPondAt + Vector3{x, 0.14f, z}, Vector3::Up(), 0.14f, *Color::Parse("#FF9DB6"));
  }
}

// Small trees, each in a ring of flowers: so low that one looks over them into the rooms.
void AddOrchard(Shape& garden) {
  for (unsigned seed = 40; const SmallTree& tree : kOrchard) {
    const Vector3 foot{tree.x, kLawn, kMiddle + tree.z};
    garden.Of("#5C9A4C").Lathe(foot, std::array<Vector2, 3>{{{1.05f, 0}, {0.95f, 0.08f}, {0, 0.1f}}}, 24);
    garden.Add(land::Tree(tree.kind, ++seed, 10), foot, 0, tree.size);
    // Two colors alternate in each ring, and the seed picks the first: 41 starts with the third
    // color and alternates with the first, while the tree after it starts with the first.
    constexpr std::array<std::string_view, 3> petals = {"#FFFDF6", "#FFD95A", "#FF9C8E"};
    constexpr int flowers = 12;
    for (int i = 0; i < flowers; ++i) {
      const float angle = 6.2832f * float(i) / flowers;
      land::AddBlossom(garden, foot + Vector3{0.82f * std::cos(angle), 0.2f, 0.82f * std::sin(angle)},
                       Vector3::Up(), 0.17f, *Color::Parse(petals[(seed + unsigned(i) % 2) % petals.size()]));
    }
  }
}

constexpr Area kWay{-11.4f, -10.4f, 13.95f, 10.4f};  // around the house and its flower beds
// This is the middle of the gap between the two beds at the gate's side: one ends at -5.6 + 3.7 =
// -1.9, the other begins at 5.2 - 4 = 1.2. Whoever moves or lengthens them has to change it too.
constexpr float kToGate = -0.35f;                    // and from there between them
constexpr Vector3 kTerrace{-14, kLawn, kMiddle - 5.6f};

// From the door to the gate: large slabs with grass between them.
void SlabWay(Shape& garden, const Vector3& from, const Vector3& to) {
  constexpr float half = 0.72f, slab = 1.05f, joint = 0.05f;
  // Only whole slabs are laid, and what remains before the end stays grass: 5 units take 4 slabs,
  // or 4.2. The way runs straight along z at the x and height of its start; of its end only z is
  // used.
  const int count = int((to.z - from.z) / slab);
  for (int i = 0; i < count; ++i) {
    const float back = from.z + slab * float(i) + joint, front = from.z + slab * float(i + 1) - joint;
    for (float side : {-1.f, 1.f}) {
      // The seam jumps by 0.16 to either side from row to row, as in a wall. In the first row the
      // left slab reaches from -0.72 to -0.21 and the right one from -0.11 to 0.72.
      const float middle = (i % 2 ? 0.16f : -0.16f) + side * joint, x = side * half;
      FaceToward(garden.Of((i + (side > 0)) % 3 ? "#EADBBB" : "#DFCBA5"),
                 {{from.x + middle, from.y, back},
                  {from.x + x, from.y, back},
                  {from.x + x, from.y, front},
                  {from.x + middle, from.y, front}},
                 Vector3::Up());
    }
  }
}

// Coral and cream, with a hem that hangs down.
void Parasol(Shape& garden, const Vector3& foot) {
  constexpr int panels = 12;
  // Radius and height, from the tip down to the hem, which drops by 0.18 almost straight.
  constexpr std::array<Vector2, 4> cloth = {{{0, 2.62f}, {0.75f, 2.36f}, {1.55f, 1.94f}, {1.57f, 1.76f}}};
  auto At = [&](int panel, const Vector2& place) {
    const float angle = 6.2832f * float(panel) / panels;
    return foot + Vector3{place.x * std::cos(angle), place.y, place.x * std::sin(angle)};
  };
  garden.Of("#FFFDF6").Cylinder(foot, 0.05f, 2.5f, 6);
  Shape parasol;
  for (int i = 0; i < panels; ++i)
    for (size_t row = 1; row < cloth.size(); ++row) {
      // At the tip the radius is 0 and both upper corners would coincide, so the first row is made
      // of triangles and only the others get a fourth corner.
      std::vector<Vector3> face{At(i, cloth[row - 1]), At(i, cloth[row]), At(i + 1, cloth[row])};
      if (row > 1) face.push_back(At(i + 1, cloth[row - 1]));
      // Twice the way from the pole to the lower edge, with its height replaced by 1: that points
      // outwards and up for each panel, which is the side to be seen.
      const Vector3 out = face[1] + face[2] - foot * 2;
      FaceToward(parasol.Of(i % 2 ? "#FFF6E6" : "#FF6F5E"), face, {out.x, 1, out.z});
    }
  // Smoothed before it joins the garden, so that nothing else there loses its edges.
  SmoothNormals(parasol, 50);
  garden.Add(parasol);
  garden.Of("#FFCB3D").Ball(foot + Vector3{0, 2.66f, 0}, {0.09f, 0.09f, 0.09f}, 8);
}

// Stones in the grass, and a table for two below a parasol.
void AddTerrace(Shape& garden) {
  garden.Of("#F6ECD6").Lathe(kTerrace, std::array<Vector2, 2>{{{1.95f, 0.02f}, {0, 0.02f}}}, 24);
  garden.Of("#E2D0AC").Lathe(kTerrace, std::array<Vector2, 2>{{{1.78f, 0.03f}, {0, 0.03f}}}, 24);
  garden.Of("#FFF6E6").Cylinder(kTerrace, 0.08f, 0.75f, 6);
  garden.Lathe(kTerrace + Vector3{0, 0.75f, 0},
               std::array<Vector2, 3>{{{0.62f, 0}, {0.62f, 0.07f}, {0, 0.07f}}}, 16);
  for (float side : {-1.f, 1.f}) {
    // Side also moves the back of the chair outwards, so both chairs face the table.
    const Vector3 seat = kTerrace + Vector3{0, 0, side * 1.1f};
    garden.Of("#1FB0A2").SoftBox(seat + Vector3{-0.3f, 0.38f, -0.3f}, seat + Vector3{0.3f, 0.5f, 0.3f},
                                 0.04f);
    const Vector3 back = seat + Vector3{0, 0, side * 0.28f};
    garden.SoftBox(back + Vector3{-0.3f, 0.5f, -0.05f}, back + Vector3{0.3f, 1, 0.05f}, 0.04f);
    for (float x : {-0.24f, 0.24f})
      garden.Beam(seat + Vector3{x, 0, 0}, seat + Vector3{x, 0.4f, 0}, 0.07f, 0.4f);
  }
  Parasol(garden, kTerrace);
}

// Clover with daisies, far from where somebody walks.
void AddDaisies(Shape& garden) {
  // Groups that fall on a way, the terrace or the pond are dropped and not replaced, so 24 is the
  // most there can be. Leaves reach 0.82 + 0.32 = 1.14 from the middle of a group, which is why
  // 1.4 is kept free before the hedge.
  constexpr unsigned groups = 24, leaves = 11;
  for (unsigned group = 0; group < groups; ++group) {
    const float x = (2 * Noise::Random(group, 91) - 1) * (kToHedge - 1.4f),
                z = (2 * Noise::Random(group, 92) - 1) * (kToHedge - 1.4f);
    const Area within = kWay.Grown(1.2f);
    const bool isOnWay = (x > within.left && x < within.right && z > within.back && z < within.front) ||
                         (z > 0 && std::abs(x - kToGate) < 1.4f),
               isOnTerrace = std::hypot(x - kTerrace.x, z + kMiddle - kTerrace.z) < 2.4f;
    if (isOnWay || isOnTerrace || std::hypot(x - kPondAt.x, z + kMiddle - kPondAt.z) < kPondRadius + 1)
      continue;
    for (unsigned i = 0; i < leaves; ++i) {
      // The root spaces the leaves evenly over a disc; without it they would crowd in the middle.
      const float angle = 2.4f * float(i) + float(group), away = 0.26f * std::sqrt(float(i)),
                  size = 0.24f + 0.08f * Noise::Random(i, group);
      const Vector3 at{x + away * std::cos(angle), kLawn + 0.02f, kMiddle + z + away * std::sin(angle)};
      garden.Of(i % 3 ? "#5FA648" : "#73B654").Lathe(at, std::array<Vector2, 2>{{{size, 0}, {0, 0.05f}}}, 6);
      if (i % 2)
        land::AddBlossom(garden, at + Vector3{0.1f, 0.07f, 0}, Vector3::Up(), 0.11f,
                         *Color::Parse("#FFFDF6"));
    }
  }
}

// Where somebody went through the snow: from the gate to the door, around the house and to the pond.
struct Way {
  Vector3 from, to;
};
constexpr std::array<Way, 5> kTrodden = {{{{0.3f, 0, kMiddle + 6.6f}, {2.6f, 0, kMiddle + 15.6f}},
                                          {{-11.4f, 0, kMiddle - 9.6f}, {-11, 0, kMiddle + 10}},
                                          {{-11, 0, kMiddle + 10}, {1.2f, 0, kMiddle + 10.6f}},
                                          {{-11.4f, 0, kMiddle - 9.6f}, {13.6f, 0, kMiddle - 9.8f}},
                                          {{13.6f, 0, kMiddle - 9.8f}, {14.1f, 0, kMiddle + 7}}}};

// Distance on the ground to the nearest way, at most 100. The share is clamped so that a way ends
// at its ends. Ways have no height, so that of the given place doesn't matter, but one with equal
// ends would divide by zero.
float ToTrodden(const Vector3& at) {
  float least = 100;
  for (const auto& [from, to] : kTrodden) {
    const Vector3 way = to - from;
    const float share = std::clamp((at - from).Dot(way) / way.Dot(way), 0.f, 1.f);
    least = std::min(least, std::hypot(at.x - from.x - share * way.x, at.z - from.z - share * way.z));
  }
  return least;
}

// Zero anywhere inside the rectangle from -6.4 to 10.4 along x. A place 2 beyond its right side
// and 1.5 beyond its front is 2.5 away.
float ToHouse(const Vector3& at) {
  constexpr float half = 6.4f, widest = half + 4;  // houses grow to the right
  return std::hypot(std::max({-half - at.x, at.x - widest, 0.f}),
                    std::max(std::abs(at.z - kMiddle) - half, 0.f));
}

// All of the garden, in so many of them each way.
void AddSquares(Shape& ground, int cells) {
  auto At = [&](int column, int row) {
    const float cell = 2 * kToHedge / float(cells);
    return Vector3{cell * float(column) - kToHedge, kLawn, kMiddle + cell * float(row) - kToHedge};
  };
  for (int column = 0; column < cells; ++column)
    for (int row = 0; row < cells; ++row)
      FaceToward(ground, {At(column, row), At(column + 1, row), At(column + 1, row + 1), At(column, row + 1)},
                 Vector3::Up());
}

}  // namespace

Shape DrawRoomLawn(const land::Land& land) {
  // Where the ground has more red than green, as sand does, nothing of it is mixed in, since that
  // would make the grass brown. Elsewhere 15 percent of it remains.
  const Color field = Color::Parse(land.ground).value_or(Color{}), fresh = *Color::Parse(kWateredGrass),
              lawn = engine::Lerp(field, fresh, field.r > field.g ? 1 : 0.85f);
  Shape ground;
  constexpr int kCells = 32;
  AddSquares(ground.Of(lawn), kCells);
  std::vector<Vertex>& corners = ground.parts[0].corners;
  // A stripe is as wide as a cell, so each triangle lies within one. Its middle decides, because
  // its corners lie on the borders between stripes and would be counted to either. Corners come in
  // threes: i = 7 belongs to the face that starts at 6.
  constexpr float stripe = 2 * kToHedge / kCells;
  for (size_t i = 0; i < corners.size(); ++i) {
    const Vertex* face = &corners[i / 3 * 3];
    const float middle = (face[0].position.x + face[1].position.x + face[2].position.x) / 3;
    Vertex& corner = corners[i];
    const float away = std::hypot(corner.position.x, corner.position.z - kMiddle) / kToHedge;
    const bool isOther = int((middle + kToHedge) / stripe) % 2;
    corner.color = Lit(houses::Mown(lawn, isOther), (isOther ? 1.015f : 0.985f) *
                                                        engine::Lerp(0.96f, 0.68f, Rise(0.35f, 1, away)) *
                                                        LightBetweenPlants(corner.position));
  }
  // Only after the loop, which would otherwise recolor them as lawn and which holds a reference
  // into the ground's parts.
  AddDaisies(ground);
  return ground;
}

Shape DrawRoomSnow() {
  constexpr Color white{0.965f, 0.985f, 1, 1};
  constexpr float step = 0.4f, high = 0.75f, shade = 0.92f, dusk = 0.96f, trodden = 0.95f;
  const Vector3 toSun{0.28f, 0.74f, 0.61f};
  Shape ground;
  AddSquares(ground.Of(white), 36);
  for (Vertex& corner : ground.parts[0].corners) {
    Vector3& at = corner.position;
    // All of this has to be read before at.y changes below, as at is the corner itself and not a
    // copy.
    const float drift = houses::Drift(at), away = ToHouse(at), toWay = ToTrodden(at),
                untouched = Rise(0.4f, 1.7f, toWay);
    // Below floors it is flat, and only looks as if it weren't.
    corner.normal = Vector3{untouched * high * (drift - houses::Drift(at + Vector3{step, 0, 0})) / step, 1,
                            untouched * high * (drift - houses::Drift(at + Vector3{0, 0, step})) / step}
                        .Normalized();
    const float light = engine::Lerp(shade, 1.f, Rise(0.25f, 0.7f, drift)) *
                        engine::Lerp(1, dusk, Rise(3, 14, away)) *
                        engine::Lerp(trodden, 1.f, Rise(0.3f, 1, toWay)) *
                        (0.75f + 0.3f * std::max(corner.normal.Dot(toSun), 0.f));
    corner.color = Lit(white, engine::Lerp(1, light, Rise(0, 4.6f, away)));  // lamps shine near the house
    // Drifts begin only 2 away from the house, so that no snow comes up through its floors, and
    // ways stay at 0.02 above the lawn.
    at.y += 0.02f + high * drift * untouched * Rise(2, 4.4f, away);
  }
  // Added after the loop, so they are neither lifted nor shaded with the snow. At 0.045 they lie
  // just above the trodden 0.02.
  for (const auto& [from, to] : kTrodden)
    houses::Footprints(ground, from + Vector3{0, kLawn + 0.045f, 0}, to + Vector3{0, kLawn + 0.045f, 0});
  return ground;
}

Shape DrawBorders() {
  Shape beds;
  // The seed runs on through beds and pots. Neighbors in the table thus alternate between white
  // and blue, and inserting a bed changes all that follow.
  unsigned seed = 0;
  for (const Bed& bed : kBeds)
    beds.Add(Border(++seed, bed.length), {bed.x, kLawn, kMiddle + bed.z}, bed.turn);
  // Negative, so the pots stand outside of kWide and kDeep: at x -9.75 and 12.35 and z 8.75 to
  // either side, where the lines of the beds would meet.
  constexpr float corner = -0.75f;
  for (const auto& [x, z] : {std::pair{-1.f, -1.f}, {1.f, -1.f}, {-1.f, 1.f}, {1.f, 1.f}})
    beds.Add(land::PottedPlant(++seed, 1.3f),
             {x * (kWide - corner) + (x > 0 ? kWiden : 0), kLawn, kMiddle + z * (kDeep - corner)}, 0, 1.5f);
  SlabWay(beds, {kToGate, kLawn + 0.03f, kMiddle + 7.4f}, {kToGate, 0, kMiddle + kToHedge});
  AddTerrace(beds);
  AddPond(beds);
  AddOrchard(beds);
  // Goes over everything in the shape, so what should be darkened has to be added before.
  for (Part& part : beds.parts)  // the house shines between them
    for (Vertex& corner : part.corners) corner.color = corner.color * kShady;
  return beds;
}

Shape DrawRoomHedge() {
  constexpr float length = 15.4f, high = 1.4f, half = 0.8f;
  Shape hedge;
  // Half of 15.4 less the round end is 6.9, and with that end 7.7 again, so pieces set 15.4 apart
  // just meet.
  land::AddFoliage(hedge, {{{0, 0.45f * high, 0}, {half, 0.55f * high, half}, length / 2 - half}},
                   *Color::Parse("#6CA552"), 10);
  return hedge;
}

Shape DrawWinterBorders() {
  Shape garden;
  unsigned seed = 0;
  for (const Bed& bed : kBeds)
    garden.Add(WinterBorder(++seed, bed.length), {bed.x, kLawn, kMiddle + bed.z}, bed.turn);
  for (const SmallTree& tree : kOrchard)
    garden.Add(land::Tree("pine", ++seed, 8), {tree.x, kLawn, kMiddle + tree.z}, 0, 0.7f * tree.size);
  // Stands where the pond is in summer, as no water is drawn here.
  garden.Add(scenery::Snowman(), kPondAt, 20, 0.76f);
  return garden;
}

}  // namespace content::towns
