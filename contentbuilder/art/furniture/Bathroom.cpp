/*
 * Builds what stands in a bathroom at each level, and the mirror that hangs there. One table,
 * kLevels, says which bath a level has, where its basin stands and how wide its cupboard is.
 * Plumbing sets the pieces along the wall by it, and BathroomMirror reads the same table, so a
 * basin that is moved takes its mirror along. Pieces are made around x = 0 with their backs near z
 * = 0, and are moved out to the face of the wall only at the end. Round ones are turned on a lathe
 * and then stretched to ovals.
 */
#include "contentbuilder/art/furniture/Bathroom.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/OldThings.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::furniture {
namespace {

constexpr std::string_view kEnamel = "#FFFBF2", kInside = "#F0EBE0", kWater = "#8FD6EA", kFoam = "#FFFFFF";
constexpr float kWallFace = 0.12f;

// Round things of any length: a profile as wide as 1, drawn out to both sides.
void AddOval(Shape& shape, std::string_view material, std::initializer_list<Vector2> profile,
             const Vector3& foot, float halfWidth, float halfDepth, int sides = 28) {
  // The profile's radii are shares of the half width and half depth, but its heights are true
  // ones, as the y axis is scaled by 1. It has to be turned in a shape of its own, or the
  // stretching would reach what is already in `shape`.
  Shape round;
  round.Of(material).Lathe({}, profile, sides);
  shape.Add(round, engine::Placement(foot, {}, {halfWidth, 1, halfDepth}));
}

}  // namespace

void AddTap(Shape& shape, const Vector3& foot, float height, float reach) {
  constexpr int bends = 5;
  // The neck is a half circle on top of a straight pipe. It starts at z = 0 and comes down at z =
  // `reach`, both at `height` - `half`. With a height of 0.24 and a reach of 0.2 the pipe is 0.14
  // long and the arc has a radius of 0.1.
  const float half = reach / 2;
  auto Neck = [&](int bend) {
    const float angle = 3.1416f * float(bend) / bends;
    return foot + Vector3{0, height - half + half * std::sin(angle), half * (1 - std::cos(angle))};
  };
  shape.Of(kBrass).Cylinder(foot, 0.024f, height - half, 8);
  shape.Cylinder(foot, 0.045f, 0.04f, 10);
  for (int bend = 0; bend < bends; ++bend) shape.Beam(Neck(bend), Neck(bend + 1), 0.044f, 0.044f);
  for (float side : {-0.08f, 0.08f}) shape.Ball(foot + Vector3{side, 0.06f, 0}, {0.034f, 0.034f, 0.034f}, 7);
}

namespace {

// A soft heap on the water.
Shape Foam(float halfWidth, float halfDepth) {
  constexpr int bubbles = 14, enough = 1400;
  constexpr float size = 0.5f;
  clay::Solid heap = clay::Ball({}, 0.36f);
  for (int i = 1; i < bubbles; ++i) {
    // A step of 2.4 radians, close to the golden angle, with a distance that grows by the square
    // root spreads the bubbles evenly without rows. The last one lies about 0.61 of the half width
    // away. Distances are divided by `size` because the heap is modelled at twice its size and
    // shrunk at the end; the radii are not, so a ball of 0.36 ends up as 0.18.
    const float angle = float(i) * 2.4f, away = 0.17f * std::sqrt(float(i)) / size;
    heap = clay::Join(heap,
                      clay::Ball({away * std::cos(angle) * halfWidth, 0, away * std::sin(angle) * halfDepth},
                                 0.34f - 0.012f * float(i)),
                      0.07f);
  }
  clay::Model foam;
  foam.Add(kFoam, clay::Finish::Matte, heap);
  Shape shape = clay::Sculpture(foam, 40);
  Simplify(shape, enough);
  for (Vertex& corner : shape.parts[0].corners) {  // light goes through it
    corner.color = Color::Parse(kFoam).value();
    // Half of each normal is replaced by the upward one, so a side that faced level now shades as
    // if it leaned 45 degrees up, and the heap has no dark flanks.
    corner.normal = (corner.normal * 0.5f + Vector3::Up() * 0.5f).Normalized();
  }
  return shape.Moved({}, 0, size);
}

struct Tub {
  float length, depth, height;
  bool isFull = false;  // of warm water, and a duck
};

// In the player's colour outside, always white inside.
Shape Bathtub(const Tub& tub) {
  constexpr float feet = 0.09f;
  const float x = tub.length / 2, z = tub.depth / 2, top = tub.height;
  // The centre lies half a depth from the wall, so the widest ring, with a share of 1, just
  // touches z = 0 at the back.
  const Vector3 foot{0, 0, z};
  Shape shell;
  AddOval(shell, kTint,
          {{0, feet},
           {0.66f, feet},
           {0.76f, feet + 0.05f},
           {0.87f, top * 0.5f},
           {0.92f, top * 0.82f},
           {0.93f, top - 0.05f}},
          foot, x, z);
  AddOval(shell, kEnamel,
          {{0.92f, top - 0.07f},
           {1, top - 0.05f},
           {1, top + 0.01f},
           {0.95f, top + 0.03f},
           {0.88f, top + 0.01f},
           {0.85f, top - 0.05f}},
          foot, x, z);
  // In a full tub this is the surface of the water, 0.14 below the top, and nothing is built
  // beneath it. In an empty one it is the real bottom, at 0.2 whatever the height; OldTub lays its
  // stain by that number.
  const float floor = tub.isFull ? top - 0.14f : 0.2f;
  AddOval(shell, kInside, {{0.85f, top - 0.05f}, {tub.isFull ? 0.82f : 0.7f, floor}}, foot, x, z);
  AddOval(shell, tub.isFull ? kWater : kInside, {{0.83f, floor}, {0, floor}}, foot, x, z);
  // Only the ovals are smoothed. Feet, foam and duck come later and keep their own normals.
  shell = Smooth(shell);
  for (float end : {-0.5f, 0.5f})
    for (float side : {-0.42f, 0.42f})
      shell.Of(kBrass).Ball({end * x * 1.25f, 0.07f, z + side * z * 1.25f}, {0.085f, 0.08f, 0.085f}, 9);
  if (!tub.isFull) return shell;
  shell.Add(Foam(x, z), {-x * 0.22f, floor, z});
  shell.Add(RubberDuck(), {x * 0.5f, floor - 0.04f, z * 1.1f}, -30, 0.8f);
  return shell;
}

// The first one was set in tiles.
Shape BuiltInTub() {
  constexpr float x = 0.92f, deep = 0.86f, top = 0.62f, rim = 0.1f;
  Shape tub;
  // The panels end 0.06 below the top while the rim reaches down 0.08, so their upper edges are
  // hidden in it. There is no panel at the back, where the wall is.
  constexpr float wall = 0.05f, side = x - 0.03f, front = deep - 0.03f, high = top - 0.06f;
  tub.Of(kTint).SoftBox({-side, 0, front - wall}, {side, high, front}, 0.02f);
  for (float end : {-side, side - wall}) tub.SoftBox({end, 0, 0}, {end + wall, high, front}, 0.02f);
  for (float z : {0.f, deep - rim}) tub.Of(kEnamel).SoftBox({-x, top - 0.08f, z}, {x, top, z + rim}, 0.035f);
  for (float end : {-x, x - rim})
    tub.Of(kEnamel).SoftBox({end, top - 0.08f, 0}, {end + rim, top, deep}, 0.035f);
  // It slopes down to the drain.
  constexpr float floor = 0.16f, slope = 0.12f;
  const Vector3 middle{0, top, deep / 2};
  // Corners go around from the back left: 0 and 1 at the wall, 2 and 3 in front. `inset` counts
  // inwards from the inner edge of the rim. Corner 0 at the floor, with 0.12, comes to x = -0.7
  // and z = 0.22.
  auto At = [&](int corner, float inset, float height) {
    const float right = corner == 1 || corner == 2 ? 1.f : -1.f, ahead = corner >= 2 ? 1.f : -1.f;
    return Vector3{right * (x - rim - inset), height, deep / 2 + ahead * (deep / 2 - rim - inset)};
  };
  for (int corner = 0; corner < 4; ++corner) {
    const int next = (corner + 1) % 4;
    const Vector3 foot = At(corner, slope, floor), edge = At(next, 0, top - 0.05f);
    tub.Of(corner % 2 ? "#E6DED0" : kInside);
    // The direction runs from the middle of the side to the middle of the tub, so all four sides
    // are seen from within.
    FaceToward(tub, {At(corner, 0, top - 0.05f), edge, At(next, slope, floor), foot},
               middle - (foot + edge) / 2);
  }
  tub.Of("#DCD3C4");
  FaceToward(tub, {At(0, slope, floor), At(1, slope, floor), At(2, slope, floor), At(3, slope, floor)},
             Vector3::Up());
  tub.Of(kBrass).Lathe({-x + 0.45f, floor, deep / 2}, {{0.045f, 0.004f}, {0, 0.008f}}, 10);
  return Smooth(tub);
}

// Nobody has sat in it for years. Rust runs down from its rim, and half of the curtain has come off its
// rings.
Shape OldTub() {
  constexpr float half = 0.92f, deep = 0.9f, rail = 1.95f;
  Shape tub = Bathtub({2 * half, deep, 0.7f});
  for (const auto& [x, long_] : {std::pair{-0.5f, 0.2f}, {-0.34f, 0.32f}, {0.28f, 0.26f}, {0.4f, 0.14f}}) {
    // This follows the front of the oval: 0.93 is the share of the outer shell just below its rim.
    // At x = -0.5 it gives about 0.8. Each streak hangs from a height of 0.62, so a longer one
    // only reaches further down.
    const float z = deep / 2 + deep / 2 * std::sqrt(1 - x * x / half / half) * 0.93f;
    tub.Of("#A67B5C").Ball({x, 0.62f - long_ / 2, z - 0.02f}, {0.035f, long_ / 2, 0.03f}, 8);
  }
  tub.Of("#B08A6A").Lathe({0, 0.205f, deep / 2}, {{0.2f, 0}, {0, 0.004f}}, 12);
  for (float x : {-half, half}) tub.Of("#9C8F7E").Cylinder({x * 0.97f, 0, 0.06f}, 0.028f, rail, 8);
  tub.Of("#9C8F7E").Beam({-half, rail, 0.06f}, {half, rail, 0.06f}, 0.05f, 0.05f);
  constexpr int folds = 12;
  Shape curtain;
  for (int i = 0; i < folds; ++i) {
    auto At = [&](int fold, bool isTop) {
      // The curtain runs from the right post to a little left of the middle. `torn` stays 0 for
      // the first half and then grows to 0.5, which lets the upper edge sink from 1.91 to 1.16
      // while the lower one rises by only 0.06. Odd folds stand 0.07 further out, which makes the
      // zigzag.
      const float share = float(fold) / folds, x = half * (0.98f - 1.15f * share),
                  torn = std::max(share - 0.5f, 0.f);
      return Vector3{x, isTop ? rail - 0.04f - 1.5f * torn : 0.62f + 0.12f * torn,
                     0.09f + (fold % 2 ? 0.07f : 0)};
    };
    curtain.Of(i / 2 % 2 ? "#DCE5DC" : "#8FC0BE");
    // Every fold is drawn twice, once for each side, as a single face would vanish when seen from
    // behind.
    for (float side : {1.f, -1.f})
      FaceToward(curtain, {At(i, false), At(i + 1, false), At(i + 1, true), At(i, true)}, {0, 0, side});
  }
  tub.Add(curtain);
  return tub;
}

// Tiles at the wall, glass as high as the hips, and a curtain that is drawn aside.
Shape Shower() {
  constexpr float half = 0.72f, high = 2.3f, glass = 1.05f, deep = 1.3f;
  Shape shower, tiles;
  shower.Of(kEnamel).SoftBox({-half, 0, 0}, {half, 0.16f, deep}, 0.05f);
  tiles.Of("#A9DDE6").Box({-half, 0.16f, 0}, {half, high - 0.1f, 0.03f});
  tiles.Of(kEnamel).Box({-half, 1.4f, 0}, {half, 1.54f, 0.035f});
  // The tiles have a shape of their own so that only they lose their backs, which lie against the
  // wall.
  shower.Add(WithoutBack(tiles));
  for (float side : {-half + 0.03f, half - 0.03f}) {
    shower.Of("#CFE8EE").Box({side - 0.015f, 0.16f, 0}, {side + 0.015f, glass, deep - 0.05f});
    shower.Of(kTint).Box({side - 0.03f, glass, 0}, {side + 0.03f, glass + 0.05f, deep});
    shower.Cylinder({side, 0.12f, deep - 0.05f}, 0.032f, high - 0.12f, 8);
  }
  shower.Beam({-half, high, deep - 0.05f}, {half, high, deep - 0.05f}, 0.055f, 0.055f);
  shower.Of(kBrass).Cylinder({0, 1.05f, 0.1f}, 0.028f, 1.2f, 8);
  shower.Beam({0, 2.24f, 0.1f}, {0, 2.24f, 0.5f}, 0.05f, 0.05f);
  shower.Lathe({0, 2.14f, 0.5f}, {{0, 0}, {0.19f, 0}, {0.05f, 0.09f}}, 14);
  shower.Ball({0, 1.05f, 0.12f}, {0.09f, 0.09f, 0.06f}, 8);
  // Four folds of 0.1 cover only the left 0.4 of an opening 1.44 wide.
  for (int fold = 0; fold < 4; ++fold)
    shower.Of(fold % 2 ? kCream : kPaleCoral)
        .SoftBox({-half + 0.1f * float(fold), 0.24f, deep - 0.1f},
                 {-half + 0.1f * float(fold + 1), high - 0.03f, deep}, 0.035f);
  return shower;
}

void AddBowl(Shape& shape, const Vector3& foot, float size) {
  Shape bowl;
  AddOval(bowl, kEnamel, {{0.7f, 0}, {0.95f, 0.07f}, {1, 0.13f}, {0.93f, 0.15f}, {0.86f, 0.12f}}, foot, size,
          size * 0.82f, 20);
  AddOval(bowl, kInside, {{0.87f, 0.125f}, {0.5f, 0.03f}}, foot, size, size * 0.82f, 20);
  // At this height the inner wall has a share of about 0.6, so water with 0.62 reaches slightly
  // into it and leaves no gap.
  AddOval(bowl, kWater, {{0.62f, 0.055f}, {0, 0.055f}}, foot, size, size * 0.82f, 20);
  shape.Add(Smooth(bowl));
}

Shape Pedestal() {
  Shape basin;
  basin.Of(kEnamel).Lathe({0, 0, 0.34f},
                          {{0.19f, 0}, {0.17f, 0.05f}, {0.11f, 0.3f}, {0.12f, 0.6f}, {0.22f, 0.8f}}, 14);
  basin = Smooth(basin);
  AddBowl(basin, {0, 0.79f, 0.36f}, 0.38f);
  AddTap(basin, {0, 0.86f, 0.06f}, 0.24f, 0.2f);
  return basin;
}

Shape Vanity(float width, int basins) {
  constexpr float high = 0.78f, deep = 0.62f, board = 0.09f;
  Shape vanity;
  vanity.Add(DrawCupboard({width, high, deep, basins * 2, 1}, {}), {0, 0, deep / 2});
  vanity.Of(kEnamel).SoftBox({-width / 2 - 0.04f, high, 0}, {width / 2 + 0.04f, high + board, deep + 0.05f},
                             0.035f);
  for (int i = 0; i < basins; ++i) {
    // Basins stand in the middles of equal shares of the width: one at 0, two in a width of 1.7 at
    // -0.425 and 0.425.
    const float x = width * ((float(i) + 0.5f) / float(basins) - 0.5f);
    AddBowl(vanity, {x, high + board, 0.36f}, 0.27f);
    AddTap(vanity, {x, high + board, 0.08f}, 0.3f, 0.18f);
  }
  // Brushes in a mug, and soap.
  const float side = basins > 1 ? 0 : width / 2 - 0.1f;
  const Vector3 mug{side, high + board, 0.2f};
  vanity.Of(kCoral).Cylinder(mug, 0.055f, 0.12f, 10);
  vanity.Of(kTeal).Beam(mug + Vector3{-0.01f, 0.1f, 0}, mug + Vector3{-0.05f, 0.25f, 0.01f}, 0.025f, 0.025f);
  vanity.Of(kYellow).Beam(mug + Vector3{0.01f, 0.1f, 0}, mug + Vector3{0.05f, 0.24f, 0}, 0.025f, 0.025f);
  return vanity;
}

Shape Toilet() {
  Shape toilet;
  toilet.Of(kEnamel).SoftBox({-0.27f, 0.46f, 0}, {0.27f, 0.98f, 0.24f}, 0.06f);
  toilet.SoftBox({-0.3f, 0.96f, 0}, {0.3f, 1.04f, 0.27f}, 0.035f);
  toilet.Of(kEnamel).SoftBox({-0.16f, 0, 0.04f}, {0.16f, 0.47f, 0.4f}, 0.05f);
  AddOval(toilet, kEnamel, {{0.62f, 0}, {0.56f, 0.08f}, {0.7f, 0.24f}, {0.97f, 0.4f}, {0.97f, 0.47f}},
          {0, 0, 0.52f}, 0.29f, 0.35f, 20);
  AddOval(toilet, kTint, {{0.9f, 0}, {1.04f, 0.01f}, {1.04f, 0.05f}, {0.92f, 0.08f}, {0, 0.09f}},
          {0, 0.46f, 0.52f}, 0.29f, 0.35f, 20);
  toilet = Smooth(toilet);
  toilet.Of(kBrass).Cylinder({0, 1.03f, 0.13f}, 0.05f, 0.035f, 10);
  return toilet;
}

// Where somebody takes his time: a deck of wood with towels and a candle beside the bath.
Shape Spa() {
  Shape spa;
  spa.Of(kOak).SoftBox({-1.04f, 0, 0}, {1.04f, 0.12f, 1.02f}, 0.03f);
  // The tub is raised by less than the deck's 0.12, so its feet sink into the wood.
  spa.Add(Bathtub({1.92f, 0.92f, 0.68f, true}), {0, 0.08f, 0.05f});
  return spa;
}

struct Level {
  Shape (*bath)();
  float basin;     // how far along the wall it stands
  int basins = 0;  // in a cupboard, else it has a foot of its own
  float width = 0;
};
// The index is the level, from 0 to 5. A width only counts where there are basins in a cupboard.
constexpr std::array<Level, 6> kLevels = {{{OldTub, -0.1f},
                                           {BuiltInTub, -0.1f},
                                           {Shower, -0.4f},
                                           {[] {
                                              return Bathtub({1.8f, 0.86f, 0.68f});
                                            },
                                            -0.1f, 1, 0.9f},
                                           {[] {
                                              return Bathtub({1.9f, 0.94f, 0.7f, true});
                                            },
                                            0.05f, 1, 1.2f},
                                           {Spa, 0.3f, 2, 1.7f}}};

// The part of an outline that lies so far along a way, or less; the other side with a way turned around.
std::vector<Vector2> CutAlong(const std::vector<Vector2>& outline, const Vector2& way, float most) {
  // Walks around the outline and keeps corners whose distance along `way` is at most `most`. Where
  // an edge crosses the limit, the crossing is added: from -1 to 3 it lies a quarter of the way. A
  // corner exactly on the limit gives a product of 0, so it is kept once and not doubled. The
  // outline should be convex, since the result is a single ring.
  std::vector<Vector2> cut;
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector2 &from = outline[i], &to = outline[(i + 1) % outline.size()];
    const float start = from.x * way.x + from.y * way.y - most, end = to.x * way.x + to.y * way.y - most;
    if (start <= 0) cut.push_back(from);
    if (start * end < 0) cut.push_back(from + (to - from) * (start / (start - end)));
  }
  return cut;
}

// It mirrors a bright room, deeper towards the floor, and a window as two slanting stripes.
void AddGlass(Shape& mirror, std::string_view material, const std::vector<Vector2>& outline, float high,
              float ahead) {
  constexpr Color low{0.56f, 0.77f, 0.86f, 1}, top{0.86f, 0.96f, 1, 1}, light{1, 1, 0.98f, 1};
  constexpr Vector2 way{0.82f, -0.57f};
  // The outer two lie far beyond any outline used here, so the first and last strip take all that
  // is left. Of the five strips the second and fourth are the light ones, 0.54 and 0.16 of `high`
  // wide.
  constexpr std::array<float, 6> edges = {-9, -0.42f, 0.12f, 0.26f, 0.42f, 9};  // shares of its height
  for (size_t i = 1; i < edges.size(); ++i) {
    // The second cut turns both the way and the limit around, which keeps what lies beyond the
    // previous edge. Neighbours share that edge exactly, so there is no gap between them.
    const std::vector<Vector2> strip =
        CutAlong(CutAlong(outline, way, edges[i] * high), way * -1.f, -edges[i - 1] * high);
    if (strip.size() < 3) continue;
    std::vector<Vector3> corners;
    for (const Vector2& at : strip) corners.emplace_back(at.x, at.y, ahead);
    Shape face;
    FaceToward(face.Of(material), corners, Vector3::Forward());
    // Height from -`high` to `high` becomes a share from 0 to 1, so the outline has to be centred
    // on y = 0. Strips with an even number are then drawn 0.72 of the way to the light.
    for (Vertex& corner : face.parts[0].corners)
      corner.color =
          engine::Lerp(engine::Lerp(low, top, (corner.position.y / high + 1) / 2), light, i % 2 ? 0 : 0.72f);
    mirror.Add(face);
  }
}

}  // namespace

Shape Plumbing(int level) {
  Shape all;
  auto Put = [&](const Shape& piece, float along) {
    const Vector3 at{along, 0, kWallFace}, size = piece.Extent().Size();
    all.Add(piece, at);
    // The shade belongs on the floor beneath the piece's middle, so the height of its centre is
    // dropped. The middle need not be at `along`, nor at the wall.
    FootShade(all, at + piece.Extent().Center() * Vector3{1, 0, 1}, size.x, size.z);
  };
  // A level outside the table throws here; a negative one turns into a huge index and does too.
  const auto& [bath, basin, basins, width] = kLevels.at(size_t(level));
  // The shower is narrower than a tub, so it stands further left to begin at nearly the same
  // place: -2.77 against -2.75.
  Put(bath(), level == 2 ? -2.05f : -1.83f);
  Put(basins ? Vanity(width, basins) : Pedestal(), basin);
  // The wide cupboard of level 5 reaches to 1.19, so the toilet has a place of its own there, with
  // its left side at 1.55.
  Put(Toilet(), level == 5 ? 1.85f : basin + 1.25f);
  if (level == 2) return all;
  Shape tap;
  AddTap(tap, {}, 0.98f, 0.28f);
  // The tap stands on the floor at the right end of the bath and is turned to reach left over the
  // rim: from -0.8 by 0.28 to -1.08, where the tub ends at about -0.91. The shower returned
  // earlier, as it brings its own pipe.
  all.Add(tap, {level == 5 ? -0.74f : -0.8f, 0, kWallFace + 0.42f}, -90);
  return all;
}

Shape RoundMirror(float radius, std::string_view reflection) {
  constexpr float ahead = 0.04f;
  constexpr int sides = 32;
  Shape rim, mirror;
  rim.Of(kOak).Lathe({}, {{radius + 0.09f, 0}, {radius + 0.08f, 0.05f}, {radius, 0.06f}}, sides);
  // The rim is turned lying down and tipped to face the room. The glass has the same radius and
  // number of sides, so its corners meet the rim's inner edge.
  mirror.Add(rim, engine::Placement({}, engine::Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
  std::vector<Vector2> outline;
  for (int i = 0; i < sides; ++i) {
    const float angle = 6.2832f * float(i) / sides;
    outline.emplace_back(radius * std::cos(angle), radius * std::sin(angle));
  }
  AddGlass(mirror, reflection, outline, radius, ahead);
  return WithoutBack(mirror, 0.05f);
}

Shape BathroomMirror(int level) {
  // Taken from the basin's place in the table, so it hangs above the basin at every level.
  const Vector3 middle{kLevels.at(size_t(level)).basin, 1.66f, 0.1f};
  if (level == 2 || level == 3) return RoundMirror(0.36f, kReflection).Moved(middle);
  // The glass lies 0.01 behind the front of the frame, which is 0.07 thick, so the frame stands
  // out around it.
  constexpr float high = 0.39f, ahead = 0.06f;
  const float half = level == 1 ? 0.36f : level == 4 ? 0.55f : 0.8f;
  Shape mirror;
  AddGlass(mirror, kReflection, {{-half, -high}, {half, -high}, {half, high}, {-half, high}}, high, ahead);
  constexpr float rim = 0.08f, thick = 0.07f, soft = 0.025f;
  mirror.Of(kOak);
  for (float side : {-half - rim, half})
    mirror.SoftBox({side, -high - rim, 0}, {side + rim, high + rim, thick}, soft);
  for (float side : {-high - rim, high})
    mirror.SoftBox({-half - rim, side, 0}, {half + rim, side + rim, thick}, soft);
  return WithoutBack(mirror, 0.05f).Moved(middle);
}

}  // namespace content::furniture
