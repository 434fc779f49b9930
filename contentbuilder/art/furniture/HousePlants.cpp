/*
 * Builds potted plants, and vases of cut flowers, to suit a Craft. Potted does most of it: AddPot
 * draws a pot for the crest and returns its Rim, AddEarth fills it, Grow sets the plant into it,
 * and the whole is measured and scaled to fit. The Rim is what connects these steps, so that
 * nearly all plants can go into any pot. CutFlowers uses AddPot too, but squeezes the pot into a
 * vase. HousePlant and SecondPlant differ only in how they choose the kind.
 */
#include "contentbuilder/art/furniture/HousePlants.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Crests.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/land/Foliage.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {
namespace {

using Plant = Craft::Plant;
using Crest = Craft::Crest;

constexpr std::string_view kGreen = "#68BC55", kLight = "#97D963", kDeep = "#4DA050", kEarth = "#6B4C39",
                           kBark = "#94663F";

// The string must be one that parses, as its value is taken without a check.
Color ColorOf(std::string_view color) {
  return Color::Parse(color).value();
}

Vector3 Around(float angle) {
  return {std::cos(angle), 0, std::sin(angle)};
}

// Where a plant can start: the height of the pot's opening and the distance from its middle to its
// edge. For square pots AddEarth takes the radius as half a side.
struct Rim {
  float top, radius;
};

// In the player's colour, with something of the style below or around it.
Rim AddPot(Shape& plant, Crest style) {
  Shape pot;
  auto Turn = [&](std::string_view color, const Vector3& foot, const std::vector<Vector2>& profile,
                  int sides = 20) { pot.Of(color).Lathe(foot, profile, sides); };
  // This fits the default pot, whose profile ends at a radius of 0.25 and a height of 0.42. The
  // other cases set their own, or earth and plant would be at the wrong height.
  Rim rim{0.42f, 0.25f};
  switch (style) {
    case Crest::Flat:  // a cube
      pot.Of(kTint).SoftBox({-0.25f, 0, -0.25f}, {0.25f, 0.46f, 0.25f}, 0.03f);
      rim = {0.46f, 0.2f};
      break;
    case Crest::Wings:  // a bowl on a stand
    case Crest::Round:
      Legs(pot, Craft::Legs::Pegs, 0.17f, 0.17f, 0.26f, 0.08f);
      Turn(kTint, {0, 0.2f, 0}, {{0, 0}, {0.18f, 0.02f}, {0.27f, 0.12f}, {0.28f, 0.24f}, {0.25f, 0.32f}});
      rim = {0.52f, 0.25f};
      break;
    case Crest::Swan:  // an urn
      Turn(kCream, {}, {{0.2f, 0}, {0.2f, 0.05f}, {0.09f, 0.1f}, {0.08f, 0.16f}});
      Turn(kTint, {0, 0.14f, 0}, {{0.08f, 0}, {0.2f, 0.06f}, {0.25f, 0.18f}, {0.21f, 0.28f}, {0.29f, 0.36f}});
      Turn(kBrass, {0, 0.46f, 0}, {{0.26f, 0}, {0.3f, 0.02f}, {0.3f, 0.06f}, {0.25f, 0.06f}});
      rim = {0.52f, 0.25f};
      break;
    case Crest::Shell:  // a basket with its rope
    case Crest::Fan:
      Turn(kTint, {}, {{0.2f, 0}, {0.29f, 0.12f}, {0.3f, 0.26f}, {0.25f, 0.42f}});
      Turn(kCream, {0, 0.15f, 0}, {{0.3f, 0}, {0.315f, 0.05f}, {0.3f, 0.1f}});
      Turn(kOak, {0, 0.4f, 0}, {{0.25f, 0}, {0.29f, 0.03f}, {0.25f, 0.06f}});
      rim = {0.44f, 0.25f};
      break;
    case Crest::Pipes:  // a tin
    case Crest::Gable:
      Turn(kTint, {}, {{0.21f, 0}, {0.26f, 0.42f}});
      // The tin widens by 0.05 over a height of 0.42, about 0.12 for each unit, and the bands
      // follow it. At y = 0.24 the tin has a radius of 0.239, and the band bulges from 0.241 to
      // 0.264.
      for (const float y : {0.1f, 0.24f, 0.38f})
        Turn(kCream, {0, y, 0},
             {{0.212f + 0.12f * y, 0}, {0.235f + 0.12f * y, 0.025f}, {0.212f + 0.12f * y, 0.05f}});
      rim = {0.42f, 0.255f};
      break;
    case Crest::Logs:  // a barrel
      Turn(kTint, {}, {{0.22f, 0}, {0.28f, 0.16f}, {0.28f, 0.3f}, {0.23f, 0.46f}});
      for (const float y : {0.08f, 0.34f}) Turn(kGunmetal, {0, y, 0}, {{0.265f, 0}, {0.275f, 0.05f}});
      rim = {0.46f, 0.23f};
      break;
    case Crest::Slats: {  // a box between four posts
      pot.Of(kTint).SoftBox({-0.22f, 0.06f, -0.22f}, {0.22f, 0.42f, 0.22f}, 0.02f);
      for (const float x : {-0.23f, 0.23f})
        for (const float z : {-0.23f, 0.23f})
          pot.Of(kOak).SoftBox({x - 0.045f, 0, z - 0.045f}, {x + 0.045f, 0.49f, z + 0.045f}, 0.012f);
      rim = {0.42f, 0.2f};
      break;
    }
    case Crest::Torii:  // a tray on feet
      pot.Of(kTint).SoftBox({-0.4f, 0.06f, -0.25f}, {0.4f, 0.26f, 0.25f}, 0.04f);
      pot.SoftBox({-0.43f, 0.22f, -0.28f}, {0.43f, 0.29f, 0.28f}, 0.02f);
      for (const float x : {-0.3f, 0.3f}) pot.Of(kOak).Box({x - 0.06f, 0, -0.2f}, {x + 0.06f, 0.07f, 0.2f});
      rim = {0.29f, 0.2f};
      break;
    case Crest::Wave:  // a jar
      Turn(kTint, {},
           {{0.17f, 0}, {0.29f, 0.14f}, {0.3f, 0.28f}, {0.2f, 0.44f}, {0.17f, 0.48f}, {0.2f, 0.52f}});
      Turn(kCream, {0, 0.3f, 0}, {{0.296f, 0}, {0.262f, 0.06f}});
      rim = {0.5f, 0.17f};
      break;
    default:
      Turn(kTint, {}, {{0.17f, 0}, {0.23f, 0.32f}, {0.28f, 0.32f}, {0.28f, 0.42f}, {0.25f, 0.42f}});
  }
  plant.Add(Smooth(pot));
  return rim;
}

// Square pots are drawn as whole boxes, so their earth rises 0.006 over the top to be seen. For
// the others it is a low cone, from 0.03 below the rim at its edge up to the rim's height in the
// middle.
void AddEarth(Shape& plant, const Rim& rim, Crest style) {
  if (style == Crest::Flat || style == Crest::Slats)
    plant.Of(kEarth).Box({-rim.radius, 0.2f, -rim.radius}, {rim.radius, rim.top + 0.006f, rim.radius});
  else
    plant.Of(kEarth).Lathe({0, rim.top - 0.03f, 0}, std::array<Vector2, 2>{{{rim.radius, 0}, {0, 0.03f}}},
                           16);
}

// It rises, hangs over at its end, and is widest in between.
struct Leaf {
  // The angle goes around the foot in radians, and out is the reach along the floor. Droop grows
  // with the square of the way, so the tip ends at up - droop above the foot. The last is half the
  // width at the widest place.
  float angle, out, up, droop, half;
  bool isFolded = false;  // as those of palms
};
void AddLeaf(Shape& plant, const Vector3& foot, const Leaf& leaf, std::string_view color) {
  land::Blade blade;
  const int parts = leaf.isFolded ? 5 : 6;
  for (int i = 0; i <= parts; ++i) {
    // The leaf is widest at about t = 0.37, where the power is 0.5. Starting from 0.08 instead of
    // 0 gives its foot 0.4 of the full width.
    const float t = float(i) / float(parts), wide = std::sin(3.1416f * std::pow(0.08f + 0.92f * t, 0.8f));
    // An up of 0.5 with a droop of 0.78 climbs to 0.08 at t = 0.32 and ends 0.28 below the foot,
    // as on a palm.
    blade.spine.push_back(foot + Around(leaf.angle) * (leaf.out * std::pow(t, 1.3f)) +
                          Vector3{0, leaf.up * t - leaf.droop * t * t, 0});
    blade.half.push_back(i == parts ? 0 : leaf.half * std::max(wide, 0.12f));
  }
  (leaf.isFolded ? land::AddFrond : land::AddBlade)(plant, blade, ColorOf(color));
}

// Flat and round, on a stalk. What is cut into it makes it another kind.
void AddPad(Shape& plant, const Vector3& from, const Vector3& at, float size, std::string_view color,
            float cut = 0) {
  // The two points must differ in x or z, or away has no direction; the innermost pads still keep
  // 0.14 and 0.09. The pad faces 0.6 outwards and 0.8 up, and side and down span its plane.
  const Vector3 away = (Vector3{at.x - from.x, 0, at.z - from.z}).Normalized(),
                facing = (away * 0.75f + Vector3::Up()).Normalized(),
                side = Vector3::Up().Cross(away).Normalized(), down = side.Cross(facing).Normalized();
  plant.Of(kLight).Beam(from, at - facing * 0.05f, 0.035f, 0.035f);
  // An even number, as odd corners are drawn in by the cut and even ones aren't: the last corner
  // has to meet the first as its opposite. A cut of 0.3 brings 0.25 down to 0.175.
  constexpr int corners = 14;
  auto At = [&](int i) {
    const float angle = 6.2832f * float(i) / corners, r = size * (i % 2 ? 1 - cut : 1);
    return at + side * (r * std::sin(angle)) + down * (r * std::cos(angle)) - facing * (0.16f * size);
  };
  Shape leaf;
  // The triangles are drawn facing both ways, so that the pad can be seen from below too.
  for (const float way : {1.f, -1.f})
    for (int i = 0; i < corners; ++i) FaceToward(leaf.Of(color), {at, At(i), At(i + 1)}, facing * way);
  // Normals spread from the middle to the edge, which makes the pad look round. Both sides get the
  // same ones, so the underside is lit like the top. The pad is a shape of its own until then, so
  // that no other corners are changed.
  for (Vertex& corner : leaf.parts[0].corners)
    corner.normal = (facing + (corner.position - at) * (0.8f / size)).Normalized();
  plant.Add(leaf);
}

// The flower is drawn with a radius of 1, facing +z, and only then tilted, scaled and put in its
// place.
void AddSunflower(Shape& plant, const Vector3& at, float size) {
  Shape flower;
  const int petals = size > 0.15f ? 12 : 8, round = size > 0.15f ? 12 : 8;
  for (int i = 0; i < petals; ++i) {
    const float turn = 6.2832f * float(i) / float(petals);
    // The factor keeps petals touching whatever their number: where they are widest, 12 are 0.75 *
    // 6.28 / 12 = 0.39 apart and 0.4 wide, and 8 are 0.59 apart and 0.6 wide.
    const Vector2 out{std::cos(turn), std::sin(turn)}, side = Vector2{-out.y, out.x} * (2.4f / float(petals));
    std::vector<Vector3> corners;
    // Every second petal lies 0.05 further forward, so that neighbours that overlap don't share a
    // plane.
    for (const Vector2& p : {out * 0.4f, out * 0.75f + side, out, out * 0.75f - side})
      corners.emplace_back(p.x, p.y, i % 2 ? 0.f : 0.05f);
    for (const float way : {1.f, -1.f})
      FaceToward(flower.Of(i % 2 ? "#FFC62E" : "#FFDB4F"), corners, {0, 0, way});
  }
  flower.Of("#7A4A2A").Ball({}, {0.46f, 0.46f, 0.2f}, round);
  plant.Add(flower,
            engine::Placement(at, engine::Quaternion::FromEuler({-18, 12 * at.x, 0}), Vector3::One() * size));
}

// A crown that is trimmed round, of several clumps.
void AddCloud(Shape& plant, const Vector3& at, float size) {
  constexpr int around = 4;
  std::vector<land::Lump> lumps{{at + Vector3{0, 0.16f * size, 0}, Vector3{0.72f, 0.56f, 0.66f} * size}};
  for (int i = 0; i < around; ++i) {
    const float angle = 6.2832f * (float(i) + 0.2f) / around;
    lumps.push_back({at + Vector3{0.62f * std::cos(angle), 0, 0.55f * std::sin(angle)} * size,
                     Vector3{0.52f, 0.4f, 0.5f} * size});
  }
  land::AddFoliage(plant, lumps, ColorOf(kGreen), 12, false);
}

// It must be at least radius / 0.7 high, or the third point of the profile would lie below the
// second.
void AddCactus(Shape& plant, const Vector3& foot, float radius, float high) {
  constexpr int ribs = 7;
  Shape cactus;
  std::vector<Vector2> profile{{radius * 0.8f, 0}, {radius, high * 0.3f}, {radius, high - radius}};
  for (const float angle : {0.5f, 1.0f, 1.5708f})
    profile.emplace_back(radius * std::cos(angle), high - radius + radius * std::sin(angle));
  // Two sides for each rib: the cosine below changes its sign from one corner to the next, so that
  // every other one becomes a groove.
  cactus.Of(kGreen).Lathe({}, profile, 2 * ribs);
  for (Vertex& corner : cactus.parts[0].corners) {  // deep and dark between its ribs
    const float angle = std::atan2(corner.position.z, corner.position.x), rib = std::cos(ribs * angle);
    if (rib > 0) continue;
    // This draws corners towards the axis because the cactus is built around x = z = 0 and goes to
    // its foot afterwards.
    corner.position = corner.position * Vector3{0.8f, 1, 0.8f};
    corner.color = ColorOf(kDeep);
  }
  plant.Add(cactus, foot);
}

void Grow(Shape& plant, Plant kind, const Rim& rim) {
  // Stems start 0.02 below the rim, so that they come out of the earth and don't stand on it.
  const Vector3 foot{0, rim.top - 0.02f, 0};
  constexpr std::array<std::string_view, 3> greens = {kDeep, kGreen, kLight};
  auto GreenOf = [&](int i) { return greens[size_t(i) % 3]; };
  switch (kind) {
    case Plant::Spears:
      // The first five stand near the middle and are taller, from 1.15 down to 0.95; the rest make
      // a lower ring. With no droop they are straight.
      for (int i = 0; i < 11; ++i) {
        const float angle = 2.4f * float(i), near = i < 5 ? 0.06f : 0.14f;
        AddLeaf(plant, foot + Around(angle) * near,
                {angle, 0.06f + 0.3f * near, i < 5 ? 1.15f - 0.05f * float(i) : 0.8f - 0.04f * float(i % 4),
                 0, 0.085f},
                GreenOf(i));
      }
      break;
    case Plant::Monstera:
      // Pads climb and move inwards, from 0.5 out and 0.32 up to 0.14 out and 1.08 up, so that the
      // upper ones leave the lower ones in sight.
      for (int i = 0; i < 9; ++i) {
        const float angle = 2.4f * float(i), out = 0.5f - 0.045f * float(i), up = 0.32f + 0.095f * float(i);
        AddPad(plant, foot, foot + Around(angle) * out + Vector3{0, up, 0}, 0.25f, GreenOf(i + 1), 0.3f);
      }
      break;
    case Plant::Coins:
      for (int i = 0; i < 15; ++i) {
        const float angle = 2.4f * float(i), out = 0.44f - 0.025f * float(i), up = 0.2f + 0.05f * float(i);
        AddPad(plant, foot, foot + Around(angle) * out + Vector3{0, up, 0}, 0.14f, GreenOf(i + 1));
      }
      break;
    case Plant::Topiary:
      // The trunk ends inside the top ball, whose underside is at 1 - 0.14 * 0.92 = 0.87.
      plant.Of(kBark).Cylinder(foot, 0.035f, 0.9f, 6);
      for (const auto& [up, size] : {std::pair{0.26f, 0.27f}, {0.68f, 0.21f}, {1, 0.14f}})
        land::AddFoliage(plant, {{foot + Vector3{0, up, 0}, {size, size * 0.92f, size}}}, ColorOf(kGreen), 12,
                         false);
      break;
    case Plant::Palm: {
      const Vector3 top = foot + Vector3{0.07f, 0.72f, 0};
      plant.Of(kBark).Beam(foot, foot + Vector3{0.05f, 0.36f, 0}, 0.11f, 0.11f);
      plant.Beam(foot + Vector3{0.05f, 0.34f, 0}, top, 0.085f, 0.085f);
      for (int i = 0; i < 10; ++i)
        AddLeaf(plant, top,
                {0.63f * float(i), i % 2 ? 0.62f : 0.46f, i % 2 ? 0.5f : 0.85f, i % 2 ? 0.78f : 0.7f, 0.12f,
                 true},
                GreenOf(i + 1));
      break;
    }
    case Plant::Cactus:
      AddCactus(plant, foot, 0.17f, 0.98f);
      for (const auto& [side, low, high] : {std::tuple{-1.f, 0.3f, 0.42f}, {1.f, 0.46f, 0.36f}}) {
        plant.Of(kDeep).Beam(foot + Vector3{0, low + 0.06f, 0}, foot + Vector3{side * 0.33f, low + 0.06f, 0},
                             0.13f, 0.13f);
        AddCactus(plant, foot + Vector3{side * 0.34f, low, 0}, 0.1f, high);
      }
      // The blossoms sit 0.01 above the tops of the trunk, at 0.98, and of the right arm, at 0.46
      // + 0.36 = 0.82.
      for (const Vector3& at : {Vector3{0, 0.99f, 0}, {0.34f, 0.83f, 0}})
        land::AddBlossom(plant, foot + at, Vector3::Up(), 0.1f, ColorOf("#F0609A"));
      break;
    case Plant::Fir:
      plant.Of(kBark).Cylinder(foot, 0.05f, 0.3f, 6);
      for (int i = 0; i < 4; ++i) {
        const float wide = 0.46f - 0.09f * float(i), low = 0.16f + 0.25f * float(i);
        Shape skirt;
        skirt.Of(i % 2 ? kGreen : kDeep)
            .Lathe(foot + Vector3{0, low, 0},
                   std::array<Vector2, 4>{{{0, 0.08f}, {wide, 0}, {wide * 0.55f, 0.2f}, {0, 0.42f}}}, 14);
        for (Vertex& corner : skirt.parts[0].corners) {
          const float angle = std::atan2(corner.position.z, corner.position.x);
          // Only the lowest ring is changed: every other one of its 14 corners is drawn in and
          // lifted, which cuts seven teeth into the hem. Angles and scaling are taken from the
          // origin, which works because foot has x = z = 0.
          if (corner.position.y < foot.y + low + 0.01f && std::cos(7 * angle) < 0)
            corner.position = corner.position * Vector3{0.78f, 1, 0.78f} + Vector3{0, 0.03f, 0};
        }
        plant.Add(skirt);
      }
      break;
    case Plant::Sunflowers:
      for (int i = 0; i < 8; ++i)
        AddLeaf(plant, foot, {0.8f * float(i), 0.36f, 0.5f, 0.3f, 0.11f}, GreenOf(i + 1));
      for (const auto& [at, size] : {std::pair{Vector3{0, 1.02f, 0.05f}, 0.25f},
                                     {{-0.27f, 0.72f, 0.12f}, 0.2f},
                                     {{0.28f, 0.62f, 0.14f}, 0.19f}}) {
        plant.Of(kDeep).Beam(foot, foot + at, 0.045f, 0.045f);
        AddSunflower(plant, foot + at, size);
      }
      break;
    case Plant::Fern:
      // The leaves go from the outside in. The first ends just 0.75 - 0.74 = 0.01 above the foot,
      // and later ones reach less far, rise higher and droop less.
      for (int i = 0; i < 18; ++i) {
        const float inner = float(i) / 18;
        AddLeaf(plant, foot,
                {2.4f * float(i), 0.6f - 0.36f * inner, 0.75f + 0.45f * inner, 0.74f - 0.4f * inner, 0.12f},
                GreenOf(i));
      }
      break;
    case Plant::Banana:
      for (int i = 0; i < 9; ++i) {
        const float inner = float(i) / 9;
        AddLeaf(plant, foot,
                {2.4f * float(i), 0.56f - 0.36f * inner, 1 + 0.5f * inner, 0.42f - 0.2f * inner, 0.19f},
                GreenOf(i));
      }
      break;
    case Plant::Olive: {
      Rods(plant, kBark, {foot, foot + Vector3{0.05f, 0.3f, 0}, foot + Vector3{-0.02f, 0.62f, 0}}, 0.09f);
      const Vector3 crown = foot + Vector3{0, 0.9f, 0};
      Leaves(plant, "#8FBE68", crown, 0.4f, 3);
      for (int i = 0; i < 9; ++i)
        plant.Of("#6A4A78").Ball(
            crown + Around(2.4f * float(i)) * 0.35f + Vector3{0, 0.05f * float(i % 4) - 0.16f, 0},
            {0.035f, 0.045f, 0.035f}, 6);
      break;
    }
    case Plant::Bonsai:
      Rods(plant, kBark,
           {foot + Vector3{-0.08f, 0, 0}, foot + Vector3{-0.16f, 0.22f, 0}, foot + Vector3{0.06f, 0.46f, 0},
            foot + Vector3{0, 0.7f, 0}},
           0.1f);
      plant.Of(kBark).Beam(foot + Vector3{-0.14f, 0.24f, 0}, foot + Vector3{-0.36f, 0.42f, 0}, 0.06f, 0.06f);
      plant.Beam(foot + Vector3{0.04f, 0.44f, 0}, foot + Vector3{0.34f, 0.56f, 0}, 0.06f, 0.06f);
      for (const auto& [x, y, size] :
           {std::tuple{-0.37f, 0.5f, 0.25f}, {0.36f, 0.62f, 0.23f}, {0.f, 0.88f, 0.32f}})
        AddCloud(plant, foot + Vector3{x, y, 0}, size);
      break;
    case Plant::Orchid:
      for (int i = 0; i < 5; ++i)
        AddLeaf(plant, foot, {1.257f * float(i) + 0.4f, 0.4f, 0.36f, 0.34f, 0.1f}, GreenOf(i + 1));
      for (const float side : {-1.f, 1.f}) {
        const std::vector<Vector3> way = {
            foot, foot + Vector3{side * 0.05f, 0.5f, 0}, foot + Vector3{side * 0.18f, 0.84f, 0.03f},
            foot + Vector3{side * 0.4f, 0.9f, 0.06f}, foot + Vector3{side * 0.56f, 0.76f, 0.08f}};
        Rods(plant, kDeep, way, 0.035f);
        // The stalk is bare up to its second point. Each of the three pieces after it has blossoms
        // halfway and at its end, to the front and to the back, which makes 3 * 2 * 2 = 12.
        for (size_t i = 1; i + 1 < way.size(); ++i)
          for (const float part : {0.5f, 1.f})
            for (const float ahead : {-1.f, 1.f})
              land::AddBlossom(plant, engine::Lerp(way[i], way[i + 1], part) + Vector3{0, 0, 0.04f * ahead},
                               Vector3{side * 0.2f, 0.25f, ahead}.Normalized(), 0.1f,
                               ColorOf(part < 1 ? "#F6A8CB" : "#FFE3EE"));
      }
      break;
    // Leafy doesn't get here, as Potted returns before it.
    default:
      break;
  }
}

Shape Potted(Plant kind, Crest style, float width) {
  if (kind == Plant::Leafy) return LeafyPlant(1.6f, kTint);
  Shape plant;
  const Rim rim = AddPot(plant, style);
  AddEarth(plant, rim, style);
  Grow(plant, kind, rim);
  const Vector3 size = plant.Extent().Size();
  Shape fitting;
  constexpr float tall = 1.7f;
  // The smaller limit wins, and one scale for all directions keeps the proportions. A plant 2 high
  // and 1 across, with a width of 1.1, gets min(0.85, 1.1) = 0.85.
  const float scale = std::min(tall / size.y, width / std::max(size.x, size.z));
  fitting.Add(plant, engine::Placement({}, {}, Vector3::One() * scale));
  return fitting;
}

}  // namespace

Shape CutFlowers(const Craft& craft) {
  constexpr std::array colors = {kCoral, kYellow, std::string_view("#FFF3F0"), kCoral, kYellow};
  constexpr int stems = 8;
  Shape bunch, vase;
  const Rim rim = AddPot(vase, craft.crest);
  // Whatever the style, the opening ends up 0.25 high with a radius of 0.085, so that the fixed
  // places of the stems suit it. A rim at 0.52 gives a factor of 0.48 for the height.
  const float high = 0.25f / rim.top, wide = 0.085f / rim.radius;
  bunch.Add(vase, engine::Placement({}, {}, {wide, high, wide}));
  const Vector3 foot{0, 0.24f, 0};
  for (int i = 0; i < 6; ++i)
    AddLeaf(bunch, foot, {1.05f * float(i), 0.17f, 0.2f, 0.1f, 0.035f}, i % 2 ? kGreen : kLight);
  for (int i = 0; i < stems; ++i) {
    const float out = i ? 0.1f + 0.05f * float(i % 2) : 0;
    // The further out a flower is, the lower it stands, which rounds the bunch: the first, in the
    // middle, is 0.3 above the foot, the second 0.3 - 0.165 + 0.02 = 0.155.
    const Vector3 away = Around(2.4f * float(i)) * out,
                  at = foot + away + Vector3{0, 0.3f - 1.1f * out + 0.02f * float(i % 3), 0};
    const std::string_view color = colors[size_t(i) % colors.size()];
    bunch.Of(kDeep).Beam(foot + away * 0.2f, at, 0.014f, 0.014f);
    // The fixed part gives the middle flower a direction, as its away is zero.
    const Vector3 facing = (away * 4 + Vector3{0, 0.8f, 0.3f}).Normalized();
    switch (craft.plant) {
      case Plant::Sunflowers:
      case Plant::Cactus:
      case Plant::Olive:
        AddSunflower(bunch, at, 0.08f);
        break;
      case Plant::Spears:
      case Plant::Leafy:
      case Plant::Banana:  // tulips
        bunch.Of(color).Lathe(
            at - Vector3{0, 0.03f, 0},
            std::array<Vector2, 4>{{{0, 0}, {0.042f, 0.025f}, {0.044f, 0.06f}, {0.02f, 0.1f}}}, 8);
        break;
      case Plant::Fir:
      case Plant::Topiary:
      case Plant::Palm:  // like ears of wheat
        for (int part = 0; part < 4; ++part)
          bunch.Of(part % 2 ? color : std::string_view("#A98BD8"))
              .Ball(at + Vector3{0, 0.034f * float(part) - 0.03f, 0},
                    Vector3{1, 0.8f, 1} * (0.034f - 0.005f * float(part)), 6);
        break;
      case Plant::Fern:
      case Plant::Monstera:
      case Plant::Coins:  // round
        bunch.Of(color).Ball(at, {0.052f, 0.047f, 0.052f}, 8);
        break;
      default:
        land::AddBlossom(bunch, at, facing, 0.065f, ColorOf(color));
        bunch.Of(kYellow).Ball(at + facing * 0.03f, Vector3::One() * 0.018f, 6);
    }
  }
  return bunch;
}

Shape HousePlant(const Craft& craft, float width) {
  return Potted(craft.plant, craft.crest, width);
}

Shape SecondPlant(const Craft& craft, float width) {
  // The value of Craft::Plant is the index, so this needs one entry for each kind, in the order of
  // that enum. A value past the end makes at() throw std::out_of_range.
  constexpr std::array others = {Plant::Fern,     Plant::Coins,  Plant::Spears,  Plant::Orchid,
                                 Plant::Banana,   Plant::Spears, Plant::Fern,    Plant::Olive,
                                 Plant::Monstera, Plant::Palm,   Plant::Topiary, Plant::Monstera,
                                 Plant::Fern,     Plant::Bonsai};
  return Potted(others.at(size_t(craft.plant)), craft.crest, width);
}

// A large ball, raised in the middle, has four smaller ones around it, a fifth of a turn apart.
// The seed is added to their angles as radians, so it turns the ring.
void Leaves(Shape& shape, std::string_view color, const Vector3& middle, float size, unsigned seed) {
  Shape crown;
  for (unsigned i = 0; i < 5; ++i) {
    const float angle = 1.257f * float(i) + float(seed), away = i ? 0.45f * size : 0,
                part = size * (i ? 0.66f : 0.85f);
    crown.Of(i % 2 ? "#83BC62" : color)
        .Ball(middle + Vector3{away * std::cos(angle), (i ? -0.1f : 0.2f) * size, away * std::sin(angle)},
              {part, part * 0.85f, part}, 10);
  }
  // The crown is smoothed before it is added, so that what the shape already holds keeps its
  // normals.
  SmoothNormals(crown, 80);
  shape.Add(crown);
}

}  // namespace content::furniture
