/*
 * Builds the meshes, pictures and materials of a shop's interior from code: arched wall bays, a
 * gallery above them, plinths, lamps, a counter, shelves, wares and two people. Small helpers
 * append to a Shape; the functions that return a finished piece are entered by name in Drawings().
 * AddPartnerShop turns those names into recipes, which draw a piece through DrawShopPiece when
 * they run and write it as a mesh, beside recipes for the materials and the two people. Pieces
 * meet only through shared measures, so a height or width changed in one often has a partner
 * elsewhere. Walls stand at z = 0 and face +z, which puts +x at the viewer's left.
 */
#include "contentbuilder/art/landmarks/PartnerShop.h"

#include <fmt/format.h>

#include <array>
#include <cmath>
#include <functional>
#include <map>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/paint/Textures.h"
#include "contentbuilder/art/people/ShopPeople.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Prefab.h"

namespace content::landmarks {
namespace {

// Wall pieces are kBay wide and centred on x = 0, so they join when set 4 apart. The lower room
// ends at kLower, the slab of the gallery fills 4.4 to 4.7, and kUpper is where the gallery's wall
// ends. kGallery is a depth along z, not a height.
constexpr float kBay = 4, kHalf = kBay / 2, kLower = 4.4f, kFloor = 4.7f, kUpper = 11.6f, kGallery = 7.2f;
// Of() takes either a color or the path of a material, so both kinds stand here side by side. The
// choice holds for the shapes that follow until the next Of().
constexpr std::string_view kWallPaint = "#52A59B", kWhite = "#FFFDF6", kWarmLight = "art/shop_lamp",
                           kView = "art/shop_view", kPlanks = "art/shop_planks", kGlow = "art/shop_glow",
                           kSoftShadow = "art/soft_shadow";

// From the floor over the top and down again.
std::vector<Vector2> Arch(float half) {
  // The number of steps does not depend on half, so two arches of different size have the same 35
  // points and can be joined index by index. ArchRim and Niche rely on that.
  constexpr int steps = 32;
  // The line runs from +half to -half: up one leg from 0.2, around a half circle centred at height
  // 2.1, and down the other leg. With half = 1.44 its top is at 3.54.
  std::vector<Vector2> line{{half, 0.2f}};
  for (int i = 0; i <= steps; ++i) {
    const float angle = engine::Radians(180 * float(i) / steps);
    line.emplace_back(half * std::cos(angle), 2.1f + half * std::sin(angle));
  }
  line.emplace_back(-half, 0.2f);
  return line;
}

// A shadow that begins between the first two corners and ends between the others.
void Fade(Shape& shape, Vector3 a, Vector3 b, Vector3 c, Vector3 d, const Vector3& seenFrom,
          float dark = 0.16f) {
  // The cross product tells which way the quad would face. If that is away from seenFrom, both
  // pairs are swapped together: the winding turns round, while a and b remain the edge where the
  // shadow begins.
  if ((c - a).Cross(b - a).Dot(seenFrom) < 0) std::swap(a, b), std::swap(c, d);
  // Drawn in a Shape of its own, so that parts[0] is surely this quad and the loop below touches
  // no corners that the caller's shape already had.
  Shape shade;
  shade.Of(kSoftShadow).PictureQuad(a, b, c, d);
  // The whole quad reads the middle column of the shadow picture, between its edge at v = 0 and v
  // = dark. A larger dark reaches further into the picture, so it sets the strength without
  // another material.
  for (Vertex& corner : shade.parts[0].corners) corner.uv = {0.5f, corner.uv.y > 0 ? 0 : dark};
  shape.Add(shade);
}

void Vase(Shape& shape, std::string_view color, const Vector3& foot, float scale = 1) {
  Shape vase;
  // The pairs are radius and height, from the foot up. The vase is 0.45 high before scaling, so
  // one with a scale of 0.8 reaches 0.36.
  vase.Of(color).Lathe({},
                       std::array<Vector2, 7>{{{0.1f, 0},
                                               {0.155f, 0.07f},
                                               {0.17f, 0.16f},
                                               {0.145f, 0.26f},
                                               {0.08f, 0.35f},
                                               {0.06f, 0.39f},
                                               {0.09f, 0.45f}}},
                       16);
  shape.Add(vase, foot, 0, scale);
}

// A bush in a pot.
Shape Bush() {
  // Stands on y = 0 around the origin, so callers place it by its foot and choose the size with
  // the scale they give to Add.
  Shape bush;
  bush.Of("#C9764F").Lathe(
      {}, std::array<Vector2, 4>{{{0.17f, 0}, {0.25f, 0.34f}, {0.29f, 0.34f}, {0.28f, 0.44f}}}, 10);
  bush.Of("#5F9A4C").Ball({0, 0.68f, 0}, {0.34f, 0.34f, 0.32f}, 10);
  bush.Of("#79B25C").Ball({0.16f, 0.82f, 0.14f}, {0.22f, 0.22f, 0.22f}, 8);
  return bush;
}

void Books(Shape& shape, float left, float y, int count) {
  constexpr std::array<std::string_view, 5> backs = {furniture::kCoral, furniture::kTeal, furniture::kYellow,
                                                     furniture::kCream, "#8CC7D8"};
  for (int i = 0; i < count; ++i) {
    // The heights repeat after three books: i * 2 % 3 gives 0, 2, 1, so they are 0.3, 0.4 and 0.35
    // high. A step of 0.1 for books 0.09 wide leaves a thin gap between neighbours.
    const float x = left + 0.1f * float(i), high = 0.3f + 0.05f * float(i * 2 % 3);
    // The colors repeat after five, so count may be larger than the list. A count of 0 draws
    // nothing.
    shape.Of(backs[size_t(i) % backs.size()]).SoftBox({x, y, 0.12f}, {x + 0.09f, y + high, 0.34f}, 0.01f);
  }
}

void Picture(Shape& shape, const Vector3& foot, float half, std::string_view sky, std::string_view land) {
  // foot is the middle of the frame's lower edge, at its back. The height follows from half: 0.34
  // gives a picture 0.68 wide and 0.578 high.
  const float top = foot.y + 1.7f * half, front = foot.z + 0.05f;
  shape.Of(furniture::kBrass).SoftBox({foot.x - half, foot.y, foot.z}, {foot.x + half, top, front}, 0.02f);
  // Mount, sky and land start at the same plane and reach 0.006, 0.012 and 0.016 forward. Without
  // these steps their fronts would share one plane and flicker.
  shape.Of(kWhite).Box({foot.x - half + 0.05f, foot.y + 0.05f, front},
                       {foot.x + half - 0.05f, top - 0.05f, front + 0.006f});
  shape.Of(sky).Box({foot.x - half + 0.1f, foot.y + 0.1f, front},
                    {foot.x + half - 0.1f, top - 0.1f, front + 0.012f});
  // The land ends 0.8 * half above the foot and begins 0.1 above it, so half has to be more than
  // 0.125 for any land to show.
  shape.Of(land).Box({foot.x - half + 0.1f, foot.y + 0.1f, front},
                     {foot.x + half - 0.1f, foot.y + 0.8f * half, front + 0.016f});
}

// A picture as wide as a sofa's back, below the light of its own lamp.
void LargePicture(Shape& shape, std::string_view sky, std::string_view far, std::string_view near,
                  std::string_view sun) {
  // The heights are absolute and fit below the board of WallShelf, whose brackets end at 2.54; the
  // frame ends at 2.42.
  constexpr float half = 0.78f, low = 1.42f, high = 2.42f, front = 0.12f;
  shape.Of(furniture::kBrass).SoftBox({-half, low, 0.04f}, {half, high, front}, 0.03f);
  shape.Of(kWhite).Box({-half + 0.06f, low + 0.06f, front}, {half - 0.06f, high - 0.06f, front + 0.004f});
  const float side = half - 0.14f, foot = low + 0.14f;
  shape.Of(sky).Box({-side, foot, front}, {side, high - 0.14f, front + 0.008f});
  // The outline goes along the foot from one end to the other, then back over a sine curve, so it
  // closes without a doubled edge. At both ends the hill is still 0.04 high, in the middle 0.04 +
  // top.
  auto Hill = [&](std::string_view color, float from, float to, float top, float ahead) {
    std::vector<Vector2> edge{{from, foot}, {to, foot}};
    for (int i = 0; i <= 12; ++i) {
      const float share = float(i) / 12;
      edge.emplace_back(to + (from - to) * share,
                        foot + 0.04f + top * std::sin(engine::Radians(180 * share)));
    }
    shape.Of(color).Prism(edge, front, front + ahead);
  };
  // Sun, far hill and near hill reach 0.012, 0.016 and 0.02 forward. That order in depth, not the
  // order of drawing, lets the hills cover the sun and the near hill cover the far one.
  std::vector<Vector2> disc;
  for (int i = 0; i < 20; ++i) {
    const float angle = engine::Radians(18 * float(i));
    disc.push_back(Vector2{0.2f, foot + 0.42f} + Vector2{std::cos(angle), std::sin(angle)} * 0.15f);
  }
  shape.Of(sun).Prism(disc, front, front + 0.012f);
  Hill(far, -side, 0.4f, 0.34f, 0.016f);
  Hill(near, -0.2f, side, 0.24f, 0.02f);
}

// High in the arch, above the price of the piece before it. No two neighbours have the same things on it.
Shape WallShelf(int kind) {
  // Top of the board, on which the things stand. Niche draws the shadow of this shelf at fixed
  // numbers, 2.7 high and 0.95 to either side, so a board that moves needs its shadow moved there
  // too.
  constexpr float top = 2.78f;
  Shape shelf;
  shelf.Of(furniture::kOak).SoftBox({-0.95f, top - 0.08f, 0.05f}, {0.95f, top, 0.4f}, 0.02f);
  for (float x : {-0.7f, 0.7f}) shelf.Box({x - 0.03f, top - 0.24f, 0.05f}, {x + 0.03f, top - 0.08f, 0.3f});
  // Any kind but 0 and 1 gets the third set, so a wrong number still gives a full shelf.
  if (kind == 0) {
    shelf.Add(Bush(), {-0.7f, top, 0.22f}, 0, 0.42f);
    Books(shelf, -0.36f, top, 5);
    Vase(shelf, furniture::kCoral, {0.62f, top, 0.22f});
    LargePicture(shelf, "#FFD9A0", "#F2937A", "#C9566A", "#FFF3C8");
  } else if (kind == 1) {
    Vase(shelf, furniture::kYellow, {-0.66f, top, 0.22f}, 0.8f);
    Picture(shelf, {0, top, 0.1f}, 0.34f, "#8CC7D8", "#74BE4C");
    Vase(shelf, furniture::kTeal, {0.58f, top, 0.22f}, 0.62f);
    Vase(shelf, furniture::kCream, {0.78f, top, 0.24f}, 0.45f);
    LargePicture(shelf, "#A8DDF0", "#5FB0A6", "#3D8C7A", "#FFE07A");
  } else {
    Books(shelf, -0.82f, top, 3);
    shelf.Add(Bush(), {0.04f, top, 0.22f}, 0, 0.5f);
    Picture(shelf, {0.56f, top, 0.1f}, 0.25f, "#F6C9A8", furniture::kCoral);
    LargePicture(shelf, "#F7C6C0", "#B98AC4", "#7F62A8", "#FFF3C8");
  }
  return furniture::Smooth(shelf);
}

void ArchRim(Shape& shape, float half, float wide, float front) {
  // Both arches have equally many points, so inner[i] and outer[i] lie at the same angle and make
  // one slice of the rim.
  const std::vector<Vector2> inner = Arch(half), outer = Arch(half + wide);
  shape.Of(kWhite);
  for (size_t i = 1; i < inner.size(); ++i) {
    const Vector3 a{inner[i - 1], front}, b{inner[i], front}, c{outer[i], front}, d{outer[i - 1], front};
    // out points from the opening to the outside at this slice. It turns the inner side towards
    // the opening and the outer side away from it, along the legs as well as around the curve.
    const Vector3 back{0, 0, front}, out = c - b;
    FaceToward(shape, {a, b, c, d}, Vector3::Forward());
    // Taking back away sets z to 0, so the sides of the rim reach the wall. The rim has no faces
    // at its back or under its two feet.
    FaceToward(shape, {a, b, b - back, a - back}, -out);
    FaceToward(shape, {d, c, c - back, d - back}, out);
  }
}

// A papered niche for the piece in front of it. Its rim and the shelf throw shadows on the paper.
Shape Niche(std::string_view paint, std::string_view stripes) {
  // Four depths, one before the other: paper at 0.03, stripes at 0.036, shadows at 0.045 and the
  // rim's front at 0.12. Shadows that lay behind the stripes would be cut into bands.
  constexpr float half = 1.44f, paper = 0.03f, rim = 0.12f, shade = 0.045f;
  const std::vector<Vector2> inner = Arch(half), faded = Arch(half - 0.3f);
  Shape niche;
  niche.Of(paint).Prism(inner, 0, paper);
  niche.Of(stripes);
  for (int i = -3; i <= 3; ++i) {
    // edge is the side of the stripe that is farther from the middle, where the arch is lowest.
    // Measuring there keeps the upper corners inside the arch. For x = 1.2 it is 1.29, and the
    // stripe ends at 2.08 + 0.64 = 2.72; the middle one ends near 3.52. An edge beyond half would
    // take the root of a negative number.
    const float x = 0.4f * float(i), wide = 0.09f, edge = std::abs(x) + wide;
    niche.Box({x - wide, 0.2f, paper},
              {x + wide, 2.08f + std::sqrt(half * half - edge * edge), paper + 0.006f});
  }
  ArchRim(niche, half, 0.12f, rim);
  // A band of small quads follows the rim, dark at the arch itself and faded out at an arch 0.3
  // smaller.
  for (size_t i = 1; i < inner.size(); ++i)
    Fade(niche, {inner[i - 1], shade}, {inner[i], shade}, {faded[i], shade}, {faded[i - 1], shade},
         Vector3::Forward());
  niche = furniture::Smooth(niche);
  // The shadow under the board of WallShelf: it begins at that board's underside and full width,
  // and narrows a little on its way down.
  Fade(niche, {-0.95f, 2.7f, shade}, {0.95f, 2.7f, shade}, {0.9f, 2.3f, shade}, {-0.9f, 2.3f, shade},
       Vector3::Forward());
  return niche;
}

// Below a wall's moulding, and on the floor before it.
void WallShades(Shape& wall, float half, float foot, float top) {
  // The wall's shadow lies 0.015 before the plaster. foot has to be slightly above the floor for
  // the same reason, so callers add 0.02 or 0.03 to the floor's height.
  constexpr float front = 0.015f;
  Fade(wall, {-half, top, front}, {half, top, front}, {half, top - 0.6f, front}, {-half, top - 0.6f, front},
       Vector3::Forward());
  // The strip on the floor lies flat, so it is turned to be seen from above, and it is darker than
  // the one on the wall.
  Fade(wall, {-half, foot, 0}, {half, foot, 0}, {half, foot, 0.65f}, {-half, foot, 0.65f}, Vector3::Up(),
       0.25f);
}

// Tall and arched. The garden outside lies in the evening sun.
Shape SunnyWindow(float sill) {
  // Top of the opening: Arch sets its half circle on a height of 2.1. The window is built as if it
  // stood on the floor and is lifted by sill at the very end.
  constexpr float half = 1.3f, top = 2.1f + half;
  Shape window;
  window.Of(kWhite);
  window.SoftBox({-0.05f, 0.2f, 0}, {0.05f, top, 0.1f}, 0.02f);
  for (float y : {1.15f, 2.1f}) window.SoftBox({-half, y - 0.04f, 0}, {half, y + 0.04f, 0.1f}, 0.02f);
  window.SoftBox({-half - 0.3f, 0.06f, 0}, {half + 0.3f, 0.2f, 0.36f}, 0.03f);
  ArchRim(window, half, 0.16f, 0.16f);
  window = furniture::Smooth(window);
  const std::vector<Vector2> edge = Arch(half);
  window.Of(kView);
  auto Corner = [](const Vector2& at) { return Vector3{at, 0.01f}; };
  // A fan of triangles from the first point fills the opening. That works because the outline is
  // convex; an outline with a dent would be covered wrongly.
  for (size_t i = 1; i + 1 < edge.size(); ++i)
    FaceToward(window, {Corner(edge[0]), Corner(edge[i]), Corner(edge[i + 1])}, Vector3::Forward());
  // The panes are the last part because nothing was added after their material was chosen. u runs
  // from 0 at x = half to 1 at x = -half, as the viewer sees +x at the left. v is the height as a
  // share of top, so this has to happen before the window is moved.
  for (Vertex& corner : window.parts.back().corners)
    corner.uv = {0.5f - corner.position.x / (2 * half), corner.position.y / top};
  return window.Moved({0, sill, 0});
}

// Glows so far around the window, whose panes lie on the floor, the first so far away from the wall.
Shape Sunlight(float glow, float away) {
  // Per unit of distance from the wall the light drifts 0.75 towards -x, as from a low sun at the
  // side.
  constexpr float half = 1.1f, aside = 0.75f, pane = 1.8f;
  Shape light;
  // The glow is a square around height 2.1, where the arch of the window begins, and hangs 0.42
  // before the wall.
  light.Of(kGlow).PictureQuad({-glow, 2.1f + glow, 0.42f}, {glow, 2.1f + glow, 0.42f},
                              {glow, 2.1f - glow, 0.42f}, {-glow, 2.1f - glow, 0.42f});
  light.Of("art/sunlight");
  // Two panes with a gap of 0.1, like the bar of a window. With away = 0.35 the first lies from
  // 0.35 to 2.15 and is moved aside by 0.26 at its near end and 1.61 at its far end; the second
  // lies from 2.25 to 4.05.
  for (const float from : {away, away + pane + 0.1f}) {
    const float to = from + pane;
    light.PictureQuad({half - aside * to, 0.03f, to}, {-half - aside * to, 0.03f, to},
                      {-half - aside * from, 0.03f, from}, {half - aside * from, 0.03f, from});
  }
  return light;
}

Shape Parcel(const Vector3& size, std::string_view paper, std::string_view ribbon) {
  Shape parcel;
  // Centred on x and z but standing on y = 0, so that another parcel can be set on it by adding
  // its height.
  const Vector3 half{size.x / 2, 0, size.z / 2};
  parcel.Of(paper).SoftBox({-half.x, 0, -half.z}, {half.x, size.y, half.z}, 0.02f);
  // The ribbons stand out a little from the paper, and the second ends 0.002 higher than the
  // first, so their tops do not share a plane where they cross.
  parcel.Of(ribbon).Box({-0.04f, -0.002f, -half.z - 0.006f}, {0.04f, size.y + 0.006f, half.z + 0.006f});
  parcel.Box({-half.x - 0.006f, -0.002f, -0.04f}, {half.x + 0.006f, size.y + 0.008f, 0.04f});
  for (float side : {-1.f, 1.f}) parcel.Ball({side * 0.07f, size.y + 0.04f, 0}, {0.07f, 0.05f, 0.045f}, 8);
  return parcel;
}

// What waits below the lamp between two arches: a cupboard with parcels, and a plant on it.
Shape Goods() {
  // The cupboard stands across the seam at x = -2, exactly below the lamp that Bay hangs there,
  // and so half of it is before the neighbouring bay.
  constexpr float x = -kHalf, top = 0.9f;
  Shape goods;
  goods.Of(furniture::kOak).SoftBox({x - 0.42f, 0.06f, 0.04f}, {x + 0.42f, top, 0.5f}, 0.03f);
  for (float side : {-1.f, 1.f}) {
    const float middle = x + side * 0.2f;
    goods.Of(furniture::kCream)
        .SoftBox({middle - 0.17f, 0.14f, 0.48f}, {middle + 0.17f, top - 0.1f, 0.53f}, 0.02f);
    goods.Of(furniture::kBrass).Ball({x + side * 0.07f, 0.5f, 0.55f}, {0.03f, 0.03f, 0.03f}, 8);
  }
  goods.Add(Parcel({0.42f, 0.26f, 0.32f}, "#F4DDB8", furniture::kCoral), {x - 0.14f, top, 0.27f}, 6);
  // This parcel rests on the one before it: 0.26 is that one's height and has to change with it.
  goods.Add(Parcel({0.3f, 0.2f, 0.26f}, furniture::kYellow, furniture::kTeal),
            {x - 0.16f, top + 0.26f, 0.27f}, -10);
  goods.Add(Bush(), {x + 0.24f, top, 0.27f}, 0, 0.6f);
  return furniture::Smooth(goods);
}

// A niche or a window, and a lamp between this one and the next.
Shape Bay(const Shape& arch) {
  Shape bay;
  // The wall is a box behind z = 0, so that anything on it counts its depth from 0 forwards.
  bay.Of(kWallPaint).Box({-kHalf, 0, -0.2f}, {kHalf, kLower, 0});
  bay.Add(arch);
  bay.Of(kWhite).Box({-kHalf, 0, 0}, {kHalf, 0.24f, 0.08f});
  bay.Box({-kHalf, kLower - 0.16f, 0}, {kHalf, kLower, 0.16f});
  // A bay has a lamp at its -x end alone; the other end is lit by the neighbour's. A lamp at both
  // ends would be doubled wherever two bays meet.
  bay.Of(furniture::kBrass).Beam({-kHalf, 2.55f, 0}, {-kHalf, 2.55f, 0.24f}, 0.05f, 0.05f);
  bay.Lathe({-kHalf, 2.5f, 0.26f}, std::array<Vector2, 3>{{{0, 0}, {0.1f, 0.02f}, {0.1f, 0.07f}}}, 10);
  // The shadow starts at the lower edge of the moulding drawn above, kLower - 0.16.
  WallShades(bay, kHalf, 0.02f, kLower - 0.16f);
  bay.Of(kWarmLight).Ball({-kHalf, 2.72f, 0.26f}, {0.16f, 0.17f, 0.16f}, 12);
  // The glow is 1.2 wide around the lamp, so half of it lies on the neighbour's wall.
  bay.Of(kGlow).PictureQuad({-kHalf + 0.6f, 2.1f, 0.02f}, {-kHalf - 0.6f, 2.1f, 0.02f},
                            {-kHalf - 0.6f, 3.3f, 0.02f}, {-kHalf + 0.6f, 3.3f, 0.02f});
  return bay;
}

// Where the floor above ends: a valance with lamps, and turned balusters under a rail.
Shape Balustrade() {
  // Height 0 is the floor one walks on, with the valance hanging below it. apart is kBay / 6 and
  // wide is kBay / 8, so balusters and scallops fill the width without a remainder.
  constexpr float rail = 0.72f, wide = 0.5f, apart = 2 / 3.f;
  constexpr std::array<Vector2, 8> baluster{{{0.05f, 0.08f},
                                             {0.05f, 0.17f},
                                             {0.028f, 0.2f},
                                             {0.055f, 0.37f},
                                             {0.036f, 0.46f},
                                             {0.026f, 0.54f},
                                             {0.045f, 0.6f},
                                             {0.045f, 0.66f}}};
  // The long pieces reach 0.04 past the bay at both ends, so that no gap opens between neighbours.
  constexpr float left = -kHalf - 0.04f, right = kHalf + 0.04f;
  Shape edge;
  edge.Of(furniture::kOak).SoftBox({left, -0.07f, -0.3f}, {right, 0.03f, 0.1f}, 0.03f);
  edge.SoftBox({left, rail - 0.08f, -0.17f}, {right, rail, 0.01f}, 0.03f);
  // One post at the -x end; the next piece brings the post for the other end.
  edge.SoftBox({-kHalf - 0.07f, 0.02f, -0.15f}, {-kHalf + 0.07f, rail + 0.06f, -0.01f}, 0.02f);
  edge.Of(kWhite).SoftBox({left, -0.24f, -0.1f}, {right, -0.07f, 0.05f}, 0.03f);
  edge.Box({-kHalf, 0.03f, -0.13f}, {kHalf, 0.08f, -0.03f});
  edge.Of(furniture::kBrass).Box({-kHalf, -0.18f, 0}, {kHalf, -0.14f, 0.06f});
  // The first baluster is half a step from the end, at -1.67, and the last at 1.67, so the
  // distance stays 2/3 across the seam as well.
  for (int i = 0; i < 6; ++i)
    edge.Of(kWhite).Lathe({-kHalf + apart * (float(i) + 0.5f), 0, -0.08f}, baluster, 8);
  for (int i = 0; i < 8; ++i) {
    const float x = -kHalf + wide / 2 + wide * float(i);
    // Two upper corners, then half an ellipse from the right side through its lowest point at
    // -0.54 to the left one.
    std::vector<Vector3> scallop{{x - wide / 2, -0.22f, 0.02f}, {x + wide / 2, -0.22f, 0.02f}};
    for (int step = 0; step <= 12; ++step) {
      const float angle = engine::Radians(15 * float(step));
      scallop.emplace_back(x + wide / 2 * std::cos(angle), -0.34f - 0.2f * std::sin(angle), 0.02f);
    }
    // Eight is even: the last scallop is cream and the first one of the next piece is teal, so the
    // colors go on changing across the seam.
    edge.Of(i % 2 ? furniture::kCream : furniture::kTeal);
    FaceToward(edge, scallop, Vector3::Forward());
  }
  edge = furniture::Smooth(edge);
  edge.Of(furniture::kYellow).Ball({-kHalf, rail + 0.12f, -0.08f}, {0.08f, 0.08f, 0.08f}, 16);
  Fade(edge, {-kHalf, -0.24f, 0.03f}, {kHalf, -0.24f, 0.03f}, {kHalf, -0.5f, 0.03f}, {-kHalf, -0.5f, 0.03f},
       Vector3::Forward());
  // Lamps at -2, -1, 0 and 1, where every second pair of scallops meets. The one at 2 is left to
  // the neighbour.
  for (int i = 0; i < 4; ++i)
    edge.Of(kWarmLight).Ball({-kHalf + 2 * wide * float(i), -0.42f, 0.04f}, {0.05f, 0.06f, 0.05f}, 14);
  return edge;
}

// The floor above, so deep that whoever stands there sees nothing of the one below, and windows below the
// roof.
Shape Gallery() {
  Shape gallery;
  // The slab between the two rooms: its underside is the ceiling of the lower one. Shade hides
  // inside these heights, so a thinner slab would let it show.
  gallery.Of("#F3E2C6").Box({-kHalf, kLower, 0}, {kHalf, kFloor, kGallery});
  gallery.Of(furniture::kOak).Box({-kHalf, kFloor, 0}, {kHalf, kFloor + 0.005f, kGallery});
  for (float x : {-1.f, 1.f})
    gallery.SoftBox({x - 0.12f, kLower - 0.14f, 0.1f}, {x + 0.12f, kLower, kGallery});
  gallery.Of("#E0C3AC").Box({-kHalf, kFloor, -0.2f}, {kHalf, kUpper, 0});
  gallery.Of(kWhite).Box({-kHalf, kFloor, 0}, {kHalf, kFloor + 0.24f, 0.08f});
  gallery.Box({-kHalf, 8.9f, 0}, {kHalf, 9.08f, 0.14f});
  // A white board with two panes before it. The panes reach 0.02 further forward, so the board
  // shows as the frame and as the bar between them.
  gallery.Box({-1.6f, 9.3f, 0}, {1.6f, 11.2f, 0.06f});
  gallery.Of("#A9CBDA").Box({-1.48f, 9.42f, 0}, {-0.05f, 11.08f, 0.08f});
  gallery.Box({0.05f, 9.42f, 0}, {1.48f, 11.08f, 0.08f});
  // The shadow on the floor lies 0.03 up, above the thin oak floor of 0.005.
  WallShades(gallery, kHalf, kFloor + 0.03f, 8.9f);
  return gallery;
}

// Hidden in the floor above, whose own shadow would lie on what stands below, and not on the wall alone.
Shape Shade() {
  Shape shade;
  // Keeps 0.1 away from the slab's underside and top, and ends at z = 3.9, well before the slab's
  // 7.2.
  shade.Of(kWhite).Box({-kHalf, kLower + 0.1f, 0}, {kHalf, kFloor - 0.1f, 3.9f});
  return shade;
}

// What one sees of it before a wall; it goes along with that.
Shape Floor() {
  Shape floor;
  floor.Of(kPlanks).Quad({-kHalf, 0, 0}, {kHalf, 0, 0}, {kHalf, 0, 6.5f}, {-kHalf, 0, 6.5f});
  return floor;
}

// The radius of a plinth at its foot. The top and the pool of light from Lamp are measured by it
// too.
constexpr float kPlinth = 1.85f;

// Comes without its top, so that the wooden one and the lawn go with either color of rim.
Shape Plinth(std::string_view rim) {
  Shape plinth;
  plinth.Of(furniture::kOak)
      .Lathe({}, std::array<Vector2, 3>{{{kPlinth, 0}, {kPlinth, 0.1f}, {kPlinth - 0.06f, 0.12f}}}, 48);
  plinth.Of(kWhite).Lathe({},
                          std::array<Vector2, 4>{{{kPlinth - 0.06f, 0.1f},
                                                  {kPlinth - 0.06f, 0.3f},
                                                  {kPlinth - 0.1f, 0.34f},
                                                  {kPlinth - 0.2f, 0.34f}}},
                          48);
  plinth.Of(rim).Lathe({},
                       std::array<Vector2, 4>{{{kPlinth - 0.04f, 0.2f},
                                               {kPlinth - 0.02f, 0.21f},
                                               {kPlinth - 0.02f, 0.25f},
                                               {kPlinth - 0.04f, 0.26f}}},
                       48);
  return plinth;
}

Shape PlinthTop(std::string_view color) {
  Shape top;
  // Only 0.001 above the ring where the white part ends, and 0.04 wider than that ring's inner
  // edge, so no slit shows between them. The profile runs inwards to radius 0, which closes the
  // disc.
  top.Of(color).Lathe({}, std::array<Vector2, 2>{{{kPlinth - 0.16f, 0.341f}, {0, 0.341f}}}, 48);
  return top;
}

// Where something hangs from the ceiling.
void CeilingRose(Shape& shape, const Vector3& top) {
  // Takes the material that the caller chose last. top is the point on the ceiling, and the rose
  // hangs 0.08 below it.
  shape.Lathe(top - Vector3{0, 0.08f, 0},
              std::array<Vector2, 4>{{{0, 0}, {0.1f, 0.01f}, {0.17f, 0.05f}, {0.17f, 0.08f}}}, 20);
}

// Falls from a lamp, and is gone above what stands there.
void LightCone(Shape& shape) {
  // top and narrow are the height and radius of the lampshade's lower edge in Lamp, so the light
  // starts right at the shade.
  constexpr float top = 3.62f, foot = 1.5f, narrow = 0.34f, wide = 1.5f;
  constexpr int steps = 12;
  Shape cone;
  // Half the cone's width and the height, for a share of the way down.
  auto At = [](float share) { return Vector2{narrow + (wide - narrow) * share, top + (foot - top) * share}; };
  // Cut into twelve strips, as a single quad this much wider below than above would show a bend in
  // its picture along the diagonal.
  for (int i = 0; i < steps; ++i) {
    const Vector2 upper = At(float(i) / steps), lower = At(float(i + 1) / steps);
    cone.Of(kGlow).PictureQuad({upper, 0}, {-upper.x, upper.y, 0}, {-lower.x, lower.y, 0}, {lower, 0});
  }
  // v goes from 0.5 at the lamp, the bright middle of the glow, to 1 at the foot, its clear edge.
  // Halfway down it is 0.75, where the glow has about a quarter of its strength. The loop has to
  // come before the wall's quad, which shares this part and needs the whole picture.
  for (Vertex& corner : cone.parts[0].corners)
    corner.uv.y = 0.5f + 0.5f * (top - corner.position.y) / (top - foot);
  constexpr float half = 1.5f, wall = 2.235f;  // whose paper it brightens
  cone.PictureQuad({half, 3.4f, wall}, {-half, 3.4f, wall}, {-half, 0.4f, wall}, {half, 0.4f, wall});
  shape.Add(cone);
}

// Hangs from the gallery, or from the roof, and shines on what stands below.
Shape Lamp(float cord) {
  Shape lamp;
  // The cord begins at 3.95 and ends at the ceiling, so cord has to be the ceiling's height less
  // 3.95: 0.45 reaches kLower.
  lamp.Of(furniture::kGunmetal).Cylinder({0, 3.95f, 0}, 0.025f, cord, 6);
  CeilingRose(lamp.Of(furniture::kYellow), {0, 3.95f + cord, 0});
  lamp.Lathe({0, 3.62f, 0}, std::array<Vector2, 4>{{{0.34f, 0}, {0.3f, 0.12f}, {0.1f, 0.3f}, {0.03f, 0.36f}}},
             20);
  lamp.Of(kWarmLight)
      .Lathe({0, 3.6f, 0}, std::array<Vector2, 3>{{{0, 0}, {0.2f, 0.01f}, {0.32f, 0.04f}}}, 16);
  // The pool of light lies above PlinthTop, which is at 0.341. Lower than that it would vanish in
  // the plinth.
  constexpr float pool = 0.352f;
  lamp.Of(kGlow).PictureQuad({-kPlinth, pool, -kPlinth}, {kPlinth, pool, -kPlinth}, {kPlinth, pool, kPlinth},
                             {-kPlinth, pool, kPlinth});
  LightCone(lamp);
  return lamp;
}

// The piece that one has chosen has twice the light.
Shape Beam() {
  Shape beam;
  // The same cone at the same place as in Lamp: shown together, the two add up.
  LightCone(beam);
  return beam;
}

// ---- What people take home besides: pictures of things, as fine as those of people, which stand upright

struct Ware {
  std::string_view thing;
  // Both are shares of the picture's size, not lengths, so they hold for a ware of any size.
  float foot, wide;  // of its picture: what is free below it, and how wide it is
};
constexpr Ware kBasket{"basket", 0.027f, 0.9f}, kBooks{"books", 0.1f, 0.96f}, kClock{"clock", 0.027f, 0.7f},
    kGift{"gift", 0.074f, 0.91f}, kBlueGift{"gift_2", 0.074f, 0.91f}, kTealGift{"gift_4", 0.074f, 0.91f},
    kGlobe{"globe", 0.023f, 0.74f}, kGnome{"gnome", 0.027f, 0.68f}, kJar{"hearts_jar", 0.023f, 0.64f},
    kTableLamp{"lamp", 0.023f, 0.69f}, kPaint{"paint", 0.027f, 0.82f}, kParcel{"parcel", 0.066f, 0.95f},
    kPotted{"pottedplant", 0.035f, 0.67f}, kPottery{"pottery", 0.023f, 0.71f},
    kTeapot{"teapot", 0.16f, 0.94f}, kTeddy{"teddy", 0.027f, 0.79f}, kToolbox{"toolbox", 0.1f, 0.95f};
// Materials() writes a material for the wares listed here. A ware that is put somewhere but not
// listed would name a material that is not written.
constexpr std::array kWares = {kBasket, kBooks,   kClock,  kGift,      kBlueGift, kTealGift,
                               kGlobe,  kGnome,   kJar,    kTableLamp, kPaint,    kParcel,
                               kPotted, kPottery, kTeapot, kTeddy,     kToolbox};

// Put and Materials() both take the name from here, so that the mesh and the file agree.
std::string MaterialOf(const Ware& ware) {
  return fmt::format("art/ware_{}", ware.thing);
}

void Put(Shape& shape, const Ware& ware, const Vector3& foot, float size) {
  // The picture is a square with some free space below the thing. It is sunk by that much, so the
  // thing itself touches the board: a teapot of 0.56 goes down by 0.16 * 0.56 = 0.09.
  const float half = size / 2, low = foot.y - ware.foot * size;
  shape.Of(MaterialOf(ware))
      .PictureQuad({foot.x + half, low, foot.z}, {foot.x - half, low, foot.z},
                   {foot.x - half, low + size, foot.z}, {foot.x + half, low + size, foot.z});
}

// Side by side, from the viewer's left.
void Line(Shape& shape, Vector3 from, std::initializer_list<std::pair<Ware, float>> wares) {
  for (const auto& [ware, size] : wares) {
    // Room is given by what one sees of the thing, not by its whole picture, so clear borders may
    // overlap. A table lamp of 0.68 starting at -2.53 is 0.469 wide, has its middle at -2.765, and
    // the next ware starts at -3.029.
    const float wide = ware.wide * size;
    Put(shape, ware, from - Vector3{wide / 2, 0, 0}, size);
    from = from - Vector3{wide + 0.03f, 0, 0};
  }
}

// Width and depth of the bookcase, and the thickness of its boards. The tops in kBoards carry the
// wares, so WallWares follows when a board is moved.
constexpr float kCase = 4.5f, kCaseDeep = 0.56f, kBoard = 0.12f;
constexpr std::array kBoards = {1.62f, 2.52f, 3.36f};  // their tops

// A bookcase as wide as the wall beside the counter, with cupboards below.
Shape Shelves() {
  constexpr float half = kCase / 2, high = 4.14f;
  Shape shelves;
  shelves.Of("#FFEBC4").Box({-half, 0, 0.01f}, {half, high, 0.05f});
  shelves.Of(furniture::kOak);
  // Four uprights make three equal compartments, 1.5 from middle to middle.
  for (int i = 0; i <= 3; ++i) {
    const float x = -half + kCase / 3 * float(i);
    shelves.SoftBox({x - 0.06f, 0, 0.02f}, {x + 0.06f, high, kCaseDeep}, 0.02f);
  }
  for (const float top : kBoards)
    shelves.SoftBox({-half, top - kBoard, 0.02f}, {half, top, kCaseDeep + 0.03f}, 0.03f);
  shelves.SoftBox({-half - 0.12f, high - 0.04f, 0.02f}, {half + 0.12f, high + 0.12f, kCaseDeep + 0.1f},
                  0.04f);
  shelves.Box({-half, 0, 0.02f}, {half, 0.16f, kCaseDeep - 0.04f});
  for (int i = 0; i < 6; ++i) {
    // Two doors for each compartment. The knob changes sides from door to door, so those of a pair
    // are next to each other: at -1.635 and -1.365 for the first two.
    const float x = -half + kCase / 6 * (float(i) + 0.5f), side = i % 2 ? -1.f : 1.f;
    shelves.Of(furniture::kCream)
        .SoftBox({x - 0.32f, 0.2f, 0.3f}, {x + 0.32f, kBoards[0] - kBoard - 0.03f, 0.5f}, 0.03f);
    shelves.Of(furniture::kBrass).Ball({x + side * 0.24f, 0.9f, 0.53f}, Vector3::One() * 0.045f, 10);
  }
  shelves = furniture::Smooth(shelves);
  // Shadows on the back panel, below the two upper boards and the top. Below the lowest board the
  // doors hide the panel, so it needs none.
  for (const float top : {kBoards[1] - kBoard, kBoards[2] - kBoard, high})
    Fade(shelves, {-half, top, 0.06f}, {half, top, 0.06f}, {half, top - 0.4f, 0.06f},
         {-half, top - 0.4f, 0.06f}, Vector3::Forward(), 0.3f);
  return shelves;
}

constexpr float kWallShelf = 2.2f;  // behind the counter

// On the wall: in the bookcase, which stands so far aside, and behind whoever sells. Its scene lists their
// materials in the order in which they first come here; so it does for those on the counter.
Shape WallWares() {
  // left is the end of the bookcase at the viewer's left, in the room's measures and not in those
  // of Shelves. Steps of 1.5 are its compartments. The wares stand at z = 0.42, before the panel
  // and within the depth of the boards.
  constexpr float left = -2.53f, z = 0.42f;
  Shape wares;
  // A ware that comes again adds no new material, so moving a first appearance changes the list
  // the scene has to match, while moving a later one does not. It begins with lamp, globe, books.
  Line(wares, {left, kBoards[2], z}, {{kTableLamp, 0.68f}, {kGlobe, 0.66f}, {kBooks, 0.5f}});
  Line(wares, {left - 1.5f, kBoards[2], z}, {{kTealGift, 0.62f}, {kTeddy, 0.68f}, {kClock, 0.34f}});
  Line(wares, {left - 3, kBoards[2], z}, {{kPotted, 0.7f}, {kTeapot, 0.56f}, {kGnome, 0.64f}});
  Line(wares, {left, kBoards[1], z}, {{kBasket, 0.68f}, {kPaint, 0.6f}});
  Line(wares, {left - 1.5f, kBoards[1], z}, {{kPottery, 0.7f}, {kGift, 0.66f}});
  Line(wares, {left - 3, kBoards[1], z}, {{kToolbox, 0.66f}, {kJar, 0.66f}});
  Line(wares, {left, kBoards[0], z}, {{kPottery, 0.7f}, {kParcel, 0.66f}});
  Line(wares, {left - 3, kBoards[0], z}, {{kBasket, 0.68f}, {kGlobe, 0.68f}});
  // The four take 2.33 with their gaps and end at -2.45, just inside the board of WallShelfBoard,
  // which ends at -2.5.
  Line(wares, {-0.12f, kWallShelf, z},
       {{kPotted, 0.78f}, {kTeapot, 0.6f}, {kTableLamp, 0.82f}, {kBlueGift, 0.64f}});
  return wares;
}

// At both ends of the counter.
Shape CounterWares() {
  // The top of the counter's board, 1.22 in Counter as well.
  constexpr float top = 1.22f;
  Shape wares;
  Put(wares, kParcel, {1.74f, top, 0.1f}, 0.72f);
  // Stands on the parcel, and 0.02 before it so that the two pictures do not share a plane.
  Put(wares, kTealGift, {1.76f, top + 0.5f, 0.12f}, 0.5f);
  Put(wares, kJar, {-2.22f, top, 0.16f}, 0.5f);
  return wares;
}

Shape Counter() {
  Shape counter;
  counter.Of("#FFDCA6").SoftBox({-2.3f, 0.08f, -0.4f}, {2.3f, 1.1f, 0.4f}, 0.06f);
  counter.Of(furniture::kOak).Box({-2.22f, 0, -0.34f}, {2.22f, 0.1f, 0.34f});
  counter.Of(furniture::kCream);
  // 21 slats from -2 to 2, each 0.16 wide with 0.04 between them.
  for (int i = 0; i < 21; ++i) {
    const float x = -2 + 0.2f * float(i);
    counter.SoftBox({x - 0.08f, 0.2f, 0.36f}, {x + 0.08f, 1, 0.44f}, 0.03f);
  }
  // The shop's mark: a house on a round plate.
  auto Plate = [&counter](float radius, float depth) {
    // A disc of 24 corners around height 0.6. Its back is the same each time and depth is where
    // its front lies, so the smaller coral plate at 0.49 covers the white one at 0.47 and leaves a
    // rim.
    std::vector<Vector2> edge;
    for (int i = 0; i < 24; ++i) {
      const float angle = engine::Radians(15 * float(i));
      edge.push_back(Vector2{0, 0.6f} + Vector2{std::cos(angle), std::sin(angle)} * radius);
    }
    counter.Prism(edge, 0.4f, depth);
  };
  counter.Of(kWhite);
  Plate(0.44f, 0.47f);
  counter.Of(furniture::kCoral);
  Plate(0.38f, 0.49f);
  counter.Of(kWhite).Prism(std::array<Vector2, 3>{{{0.26f, 0.58f}, {0, 0.84f}, {-0.26f, 0.58f}}}, 0.49f,
                           0.53f);
  counter.SoftBox({-0.17f, 0.38f, 0.48f}, {0.17f, 0.6f, 0.53f}, 0.01f);
  counter.Of(furniture::kOak).SoftBox({-2.45f, 1.1f, -0.52f}, {2.45f, 1.22f, 0.54f}, 0.04f);
  // The bell for those who wait.
  counter.Of(furniture::kYellow)
      .Lathe({0.55f, 1.22f, 0.25f},
             std::array<Vector2, 4>{{{0.15f, 0}, {0.14f, 0.05f}, {0.08f, 0.12f}, {0, 0.14f}}}, 16);
  counter.Ball({0.55f, 1.38f, 0.25f}, {0.03f, 0.03f, 0.03f}, 6);
  counter = furniture::Smooth(counter);
  FootShade(counter, {}, 5, 1.1f);
  // Shadows for the parcel and the jar that CounterWares puts at the same x. They belong to the
  // counter's mesh, so they stay if the wares are moved.
  FootShade(counter, {1.74f, 1.2f, 0.06f}, 0.66f, 0.3f);
  FootShade(counter, {-2.22f, 1.2f, 0.12f}, 0.3f, 0.2f);
  return counter;
}

Shape Book(bool isOpen) {
  Shape book;
  if (isOpen) {
    for (float side : {-1.f, 1.f}) {
      // The halves lean against each other by turning the opposite way, 4 degrees for the covers
      // and 5 for the pages. The lines of writing turn by the same 5, or they would sink into the
      // paper at one end.
      furniture::Lay(book, furniture::kCoral, {0.5f, 0.025f, 0.64f}, {side * 0.25f, 0.03f, 0},
                     {0, 0, side * 4}, 0.01f);
      furniture::Lay(book, kWhite, {0.46f, 0.04f, 0.58f}, {side * 0.24f, 0.062f, 0}, {0, 0, side * 5},
                     0.015f);
      for (int line = 0; line < 5; ++line)
        furniture::Lay(book, "#C9B8A0", {0.34f, 0.004f, 0.018f},
                       {side * 0.24f, 0.086f, -0.2f + 0.09f * float(line)}, {0, 0, side * 5}, 0.001f);
    }
    furniture::Lay(book, furniture::kYellow, {0.42f, 0.03f, 0.035f}, {0.28f, 0.115f, 0.16f}, {0, 38, 5},
                   0.01f);  // the pen
  } else {
    furniture::Lay(book, furniture::kCoral, {0.52f, 0.1f, 0.66f}, {0, 0.05f, 0}, {}, 0.02f);
    // Thinner than the cover, but moved 0.02 aside, so that the pages look out 0.01 at one side
    // and the back stays closed.
    furniture::Lay(book, kWhite, {0.5f, 0.07f, 0.62f}, {0.02f, 0.05f, 0.01f}, {}, 0.01f);
    furniture::Lay(book, furniture::kYellow, {0.24f, 0.01f, 0.2f}, {0, 0.1f, 0}, {}, 0.004f);
  }
  return furniture::Smooth(book);
}

// Hangs from the ceiling, with a place for the shop's name.
void Sign(Shape& wall) {
  // The board hangs 0.5 before the wall, and the rods meet the ceiling at kLower: a rod is as long
  // as what is left above 4.
  constexpr float front = 0.5f;
  for (float x : {-1.7f, 1.7f}) {
    wall.Of(furniture::kGunmetal).Cylinder({x, 4, front - 0.06f}, 0.03f, kLower - 4, 8);
    wall.Of(furniture::kBrass).Ball({x, 4.08f, front - 0.06f}, {0.08f, 0.08f, 0.08f}, 12);
    CeilingRose(wall, {x, kLower, front - 0.06f});
  }
  wall.Of(furniture::kOak).SoftBox({-2.2f, 3.06f, front - 0.14f}, {2.2f, 4.06f, front}, 0.06f);
  wall.Of(furniture::kCoral).SoftBox({-2.08f, 3.18f, front - 0.1f}, {2.08f, 3.94f, front + 0.04f}, 0.04f);
}

// The wall behind the counter: calm, so that one looks at the people.
Shape LobbyWall() {
  // As wide as six bays, but one piece.
  constexpr float half = 3 * kBay;
  Shape wall;
  wall.Of(kWallPaint).Box({-half, 0, -0.2f}, {half, kLower, 0});
  wall.Of(kWhite).Box({-half, 0, 0}, {half, 0.3f, 0.08f});
  wall.Box({-half, kLower - 0.16f, 0}, {half, kLower, 0.16f});
  WallShades(wall, half, 0.02f, kLower - 0.16f);
  wall.Add(SunnyWindow(0.55f), {4.4f, 0, 0});
  // The light takes the same place as its window; move both together. It starts 1.5 from the wall,
  // further than before a bay.
  wall.Add(Sunlight(kBay, 1.5f), {4.4f, 0, 0});
  Sign(wall);
  return wall;
}

// Behind the counter, beside whoever sells.
Shape WallShelfBoard() {
  // The board's top is kWallShelf, where WallWares sets its row. The brackets hang from low, and
  // so does the shadow.
  constexpr float left = -2.5f, right = -0.08f, low = kWallShelf - 0.15f;
  Shape shelf;
  shelf.Of(furniture::kOak).SoftBox({left, low, 0.02f}, {right, kWallShelf, 0.6f}, 0.03f);
  for (float x : {-2.1f, -0.5f})
    shelf.Of(furniture::kBrass).SoftBox({x - 0.04f, low - 0.25f, 0.02f}, {x + 0.04f, low, 0.42f}, 0.02f);
  shelf = furniture::Smooth(shelf);
  Fade(shelf, {left, low, 0.015f}, {right, low, 0.015f}, {right - 0.06f, low - 0.5f, 0.015f},
       {left + 0.06f, low - 0.5f, 0.015f}, Vector3::Forward());
  return shelf;
}

// Before the counter: rolled rugs in a crate.
Shape FloorGoods() {
  Shape goods;
  goods.Of(furniture::kOak);
  // Two rows of slats, one above the other, with a gap of 0.04 between them.
  for (float up : {0.04f, 0.27f}) {
    for (float z : {-0.36f, 0.3f}) goods.SoftBox({-0.5f, up, z}, {0.5f, up + 0.19f, z + 0.06f}, 0.02f);
    for (float x : {-0.5f, 0.44f}) goods.SoftBox({x, up, -0.36f}, {x + 0.06f, up + 0.19f, 0.36f}, 0.02f);
  }
  constexpr std::array<std::string_view, 5> rolls = {furniture::kTeal, furniture::kCoral, "#FFC873",
                                                     "#F3A9B4", "#7FB8D8"};
  for (int i = 0; i < 5; ++i) {
    // i * 3 % 4 gives 0, 3, 2, 1, 0, so the rolls are 1.02, 1.38, 1.26, 1.14 and 1.02 high and
    // neighbours differ.
    const float x = -0.34f + 0.17f * float(i), high = 1.02f + 0.12f * float(i * 3 % 4);
    Shape roll;
    roll.Of(rolls[size_t(i)]).Cylinder({}, 0.125f, high, 16);
    // Discs of falling radius and rising height on the end of the roll look like its layers.
    roll.Of(furniture::kCream).Cylinder({0, high, 0}, 0.085f, 0.012f, 16);
    roll.Of(rolls[size_t(i)]).Cylinder({0, high, 0}, 0.045f, 0.02f, 12);
    roll.Of(furniture::kCream).Cylinder({0, high - 0.2f, 0}, 0.13f, 0.05f, 16);
    // Rolls are 0.25 thick but only 0.17 apart along x. Setting every other one back by 0.24 makes
    // the distance between neighbours 0.29, so they do not cut into each other.
    goods.Add(roll, {x, 0.06f, i % 2 ? 0.12f : -0.12f});
  }
  goods = furniture::Smooth(goods);
  FootShade(goods, {}, 1.4f, 1.1f);
  return goods;
}

Shape Plant(std::string_view pot) {
  return furniture::Smooth(Painted(furniture::LeafyPlant(1.8f, pot), pot));
}

// Somewhere to sit for those who came along.
Shape Corner() {
  const Craft craft{.legs = Craft::Legs::Splayed};
  // Both seats are gathered first and then painted once. Painted changes just the parts in the
  // tint material, so their other parts keep their own look.
  Shape seats;
  seats.Add(furniture::Seat(1.1f, 1, craft), {-0.9f, 0, 0.1f}, 30, 1.2f);
  seats.Add(furniture::Seat(1.1f, 1, craft), {1, 0, 0.2f}, -34, 1.2f);
  Shape corner;
  corner.Add(Painted(furniture::Rug(3.4f, 2.6f, Craft::Rug::Rings), furniture::kPaleCoral), {0, 0.01f, 0});
  corner.Add(Painted(seats, "#EDB950"));
  corner.Add(Painted(furniture::CoffeeTable({.modern = true, .legs = Craft::Legs::Splayed}), furniture::kOak),
             {0.05f, 0, 1.15f}, 0, 0.8f);
  corner.Add(Plant(furniture::kCream), {-2.1f, 0, -0.6f});
  return corner;
}

Shape DoorRug() {
  Shape rug;
  constexpr std::array<std::string_view, 3> colors = {"#D9806C", "#EBC3A4", "#E3A48C"};
  for (int i = 0; i < 3; ++i) {
    // Three boxes, each 0.14 smaller on its sides and 0.004 higher than the one below, so that the
    // lower ones show as borders. The diamonds lie at 0.022, over the highest at 0.02.
    const float in = 0.14f * float(i), x = 2.2f - in, z = 0.85f - in, top = 0.012f + 0.004f * float(i);
    rug.Of(colors[size_t(i)]).Box({-x, 0, -z}, {x, top, z});
  }
  constexpr float top = 0.022f, half = 0.3f;
  for (int i = -2; i <= 2; ++i) {
    const float x = 0.72f * float(i);
    // For negative i the remainder is -1, which counts as true too, so the colors are the same on
    // both sides of the middle.
    rug.Of(i % 2 ? "#F7E0C4" : "#D9806C");
    FaceToward(rug, {{x - half, top, 0}, {x, top, half}, {x + half, top, 0}, {x, top, -half}}, Vector3::Up());
  }
  rug.Of("#F7E0C4");
  for (int i = 0; i < 24; ++i) {  // fringes
    // Twelve fringes at each end: i % 2 picks the end and i / 2 the row, from -0.78 to 0.78.
    const float side = i % 2 ? 1.f : -1.f, z = -0.78f + 0.142f * float(i / 2), wide = 0.045f;
    FaceToward(rug,
               {{side * 2.2f, 0.01f, z - wide},
                {side * 2.34f, 0.01f, z - wide},
                {side * 2.34f, 0.01f, z + wide},
                {side * 2.2f, 0.01f, z + wide}},
               Vector3::Up());
  }
  return rug;
}

Shape Ground() {
  constexpr float half = 40;
  Shape ground;
  ground.Of(kPlanks).Quad({-half, 0, -half}, {half, 0, -half}, {half, 0, half}, {-half, 0, half});
  return ground;
}

using Drawing = std::function<Shape()>;

const std::map<std::string, Drawing>& Drawings() {
  // Built at the first call and kept, so it is ready even if a global asks for it while the
  // program starts. The key is also the name of the mesh file. A new entry gets its recipe without
  // further code, but a name entered twice keeps just one drawing.
  static const std::map<std::string, Drawing> drawings = {
      {"shop_bay", [] { return Bay(Niche("#F0BE66", "#F5CA7C")); }},
      {"shop_bay_window", [] { return Bay(SunnyWindow(0.18f)); }},
      {"shop_bay_own", [] { return Bay(Niche("#E8B75A", "#EDC36E")); }},
      {"shop_goods", Goods},
      {"shop_gallery", Gallery},
      {"shop_niche", [] { return Niche("#DBB2A1", "#DFBCAD"); }},
      {"shop_balustrade", Balustrade},
      {"shop_shade", Shade},
      {"shop_sunlight", [] { return Sunlight(kHalf, 0.35f); }},
      {"shop_shelf_0", [] { return WallShelf(0); }},
      {"shop_shelf_1", [] { return WallShelf(1); }},
      {"shop_shelf_2", [] { return WallShelf(2); }},
      {"shop_floor", Floor},
      {"shop_ground", Ground},
      {"shop_plinth", [] { return Plinth(furniture::kTeal); }},
      {"shop_plinth_wood", [] { return PlinthTop("#C58A54"); }},
      {"shop_plinth_lawn", [] { return PlinthTop("#9CC56B"); }},
      {"shop_plinth_first", [] { return Plinth(furniture::kYellow); }},
      {"shop_lamp", [] { return Lamp(0.45f); }},
      {"shop_lamp_high", [] { return Lamp(4); }},
      {"shop_beam", Beam},
      {"shop_counter", Counter},
      {"shop_book_open", [] { return Book(true); }},
      {"shop_book_closed", [] { return Book(false); }},
      {"shop_lobby", LobbyWall},
      {"shop_shelves", Shelves},
      {"shop_corner", Corner},
      {"shop_rug", DoorRug},
      {"shop_wall_goods", WallShelfBoard},
      {"shop_wall_wares", WallWares},
      {"shop_counter_wares", CounterWares},
      {"shop_floor_goods", FloorGoods},
      {"shop_plant", [] { return Plant(furniture::kTeal); }}};
  return drawings;
}

// A garden in the evening sun, out of focus.
constexpr const char* kGarden =
    R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><linearGradient id="sky" x2="0" y2="1">
<stop stop-color="#A8DDF2"/><stop offset=".6" stop-color="#FFEBB0"/></linearGradient>
<filter id="soft"><feGaussianBlur stdDeviation="2.2"/></filter>
<rect width="64" height="64" fill="url(#sky)"/><g filter="url(#soft)"><circle cx="20" cy="26" r="9" fill="#FFFBE4"/>
<ellipse cx="12" cy="58" rx="34" ry="20" fill="#C9DA86"/><ellipse cx="54" cy="60" rx="28" ry="24" fill="#B2CF74"/>
<circle cx="54" cy="34" r="9" fill="#8FBE62"/><rect x="-9" y="52" width="82" height="22" fill="#7DB255"/></g></svg>)-";

// The boards, and light that one sees.
MadeFiles Materials() {
  const Surface planks{.pattern = "tiles",
                       .size = 512,
                       .columns = 2,
                       .rows = 8,
                       .shift = 0.4f,
                       .gap = 0.005f,
                       .gapLight = 0.7f,
                       .vary = 0.1f,
                       .grain = 0.04f};
  constexpr int size = 64;
  engine::Image glow(size, size);
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      // Distance from the middle of the picture to the middle of the pixel, where 1 is the edge.
      // The corners are at about 1.39, so light is held at 0; squared, a negative value would
      // shine again.
      const float away = std::hypot(float(x) + 0.5f - size / 2, float(y) + 0.5f - size / 2) / (size / 2),
                  light = std::max(0.f, 1 - away);
      // White everywhere, even where nothing shows, so that blending between pixels brings no dark
      // seam. The shape of the glow is in the alpha alone, and its color comes from the material.
      std::fill_n(glow.At(x, y), 3, uint8_t(255));
      // The square makes it fall softly towards the edge. The factor of 190 keeps the value within
      // a byte; at the middle it comes to 181.
      glow.At(x, y)[3] = uint8_t(190 * light * light);
    }
  MadeFiles files{
      {"resources/art/shop_glow.png", engine::EncodePng(glow)},
      {"resources/art/shop_glow.mat", Json{{"shader", "Unlit"},
                                           {"_MainTex", "art/shop_glow"},
                                           {"_Color", "#FFEDBE"},
                                           {"keywords", {"_BLENDED"}}}
                                          .dump()},
      {"resources/art/shop_view.png", engine::EncodePng(DrawSvg(kGarden, 128, 128))},
      {"resources/art/shop_view.mat", Json{{"shader", "Unlit"}, {"_MainTex", "art/shop_view"}}.dump()},
      {"resources/art/shop_planks.png", engine::EncodePng(DrawSurface(planks))},
      {"resources/art/shop_planks.mat",
       Json{{"shader", "Lit"}, {"_MainTex", "art/shop_planks"}, {"_Color", "#CF9C68"}, {"_Gloss", 0.2}}
           .dump()},
      {"resources/art/shop_lamp.mat", Json{{"shader", "Unlit"}, {"_Color", "#FFF4D2"}}.dump()}};
  // The wares' pictures are named, not drawn, here. They are blended because what surrounds the
  // thing is clear.
  for (const Ware& ware : kWares)
    files.emplace_back(fmt::format("resources/{}.mat", MaterialOf(ware)),
                       Json{{"shader", "Unlit"},
                            {"_MainTex", fmt::format("ui/sprites/things/{}", ware.thing)},
                            {"keywords", {"_BLENDED"}}}
                           .dump());
  return files;
}

// His picture stands upright, towards +z, above his shadow.
MadeFiles Stand(const people::Portrait& person, const std::string& name) {
  const float half = person.width / 2;
  const std::string file = "resources/art/" + name, material = "art/" + name;
  Shape shape;
  // +x comes first, so that the picture is not mirrored for someone who looks from +z.
  shape.Of(material).PictureQuad({half, person.bottom, 0}, {-half, person.bottom, 0}, {-half, person.top, 0},
                                 {half, person.top, 0});
  // A picture that reaches below the floor's height gets a shadow at its foot. One that begins at
  // 0 or higher gets none.
  if (person.bottom < 0) FootShade(shape, {}, 0.9f, 0.7f);
  // Mesh, picture and material share one name, and the mesh finds the material by it.
  return {
      WriteMesh(shape, "resources/art", name),
      {file + ".png", engine::EncodePng(person.picture)},
      {file + ".mat", Json{{"shader", "Unlit"}, {"_MainTex", material}, {"keywords", {"_BLENDED"}}}.dump()}};
}

void AddPartnerShop(Recipes& recipes) {
  constexpr std::pair<const char*, people::Portrait (*)()> people[] = {
      {"shop_seller", people::DrawSeller}, {"shop_customer", people::DrawCustomer}};
  // Name and function are copied into the recipe, because the array is gone when this function
  // returns and the recipe may run later.
  for (const auto& [name, draw] : people)
    recipes.push_back({.name = fmt::format("resources/art/{}", name),
                       .make = [=](const Made&) { return Stand(draw(), name); }});
  recipes.push_back(
      {.name = "resources/art/shop materials", .make = [](const Made&) { return Materials(); }});
  for (const std::string& name : ShopPieces()) {
    // name is captured as a copy: the list from ShopPieces() lives no longer than the loop. The
    // piece itself is not drawn until the recipe is made.
    recipes.push_back({.name = "resources/art/" + name, .make = [name](const Made&) {
                         return MadeFiles{WriteMesh(DrawShopPiece(name), "resources/art", name)};
                       }});
  }
}

// Hands AddPartnerShop over when this object is built; no other line here refers to it.
const RecipeBook partnerShop{AddPartnerShop};

}  // namespace

Shape Painted(const Shape& shape, std::string_view color) {
  // color has to be a text that Parse can read, as its value is taken without a fallback.
  const Color paint = Color::Parse(color).value();
  Shape painted;
  for (const Part& part : shape.parts) {
    // Parts are copied in their order, and those with another material stay as they are. The shape
    // that was given is not changed.
    Part& copy = painted.parts.emplace_back(part);
    if (part.material != kTint) continue;
    copy.material = std::string(kPlain);
    // Both the corner's color and its place in the palette are set, so the two say the same paint.
    for (Vertex& corner : copy.corners) corner.color = paint, corner.uv = PaletteUV(paint);
  }
  return painted;
}

void Awning(Shape& shape, float width, const Vector3& top, float drop, float deep) {
  // Setting the lowest bit makes the number odd, so both ends are teal, and at least 1, so the
  // division below is never by zero. A width of 3 gives 6, then 7 stripes of 0.43; a width of 2.5
  // gives 5 of 0.5.
  const int stripes = int(std::lround(width / 0.5f)) | 1;
  const float wide = width / float(stripes);
  for (int i = 0; i < stripes; ++i) {
    const float left = top.x - width / 2 + wide * float(i), right = left + wide;
    shape.Of(i % 2 ? furniture::kCream : furniture::kTeal);
    const Vector3 a{left, top.y, top.z}, b{right, top.y, top.z}, c{right, top.y - drop, top.z + deep},
        d{left, top.y - drop, top.z + deep};
    // The cloth has no thickness. It is drawn once for those above and once for those below, since
    // a face shows from one side.
    FaceToward(shape, {a, b, c, d}, {0, 1, 1});
    FaceToward(shape, {a, b, c, d}, {0, -1, -1});
    // The flap hangs straight down from the front edge: 0.1 of cloth, then half an ellipse 0.4 of
    // the stripe's width deep. A stripe of 0.5 ends 0.3 below the edge. It is seen from the front
    // alone.
    std::vector<Vector3> wave{d, c};
    for (int step = 0; step <= 6; ++step) {
      const float angle = engine::Radians(30 * float(step));
      wave.emplace_back((left + right) / 2 + wide / 2 * std::cos(angle),
                        c.y - 0.1f - wide * 0.4f * std::sin(angle), c.z);
    }
    FaceToward(shape, wave, {0, 0, 1});
  }
}

std::vector<std::string> ShopPieces() {
  std::vector<std::string> names;
  // The names come sorted, as the map keeps them, and not in the order in which they are written
  // there.
  for (const auto& [name, draw] : Drawings()) names.push_back(name);
  return names;
}

Shape DrawShopPiece(const std::string& name) {
  // at() throws std::out_of_range for a name that is not in the list. The piece is drawn anew at
  // each call and belongs to the caller.
  return Drawings().at(name)();
}

}  // namespace content::landmarks
