/*
 * Builds the strips of garden or snow beside houses, seen from above, with y up and the long side
 * along z. DrawSideYard picks one function per kind; it starts an empty Shape, fills it and
 * returns it, while the Add helpers draw into a shape handed to them. A colour set with Of stays
 * until the next Of, so the order of calls matters where a part names none. Flat layers lie a few
 * hundredths above each other, because surfaces at the same height would flicker.
 */
#include "contentbuilder/art/scenery/SideYards.h"

#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::scenery {
namespace {

constexpr std::string_view kCoral = "#FF6F5E", kCream = "#FFF6E4", kGold = "#FFCB3D", kPink = "#FF8FB0";

// Two profile points at the same height make a flat disc without thickness.
void Disc(Shape& yard, const Vector3& at, float radius, std::string_view color, int sides = 14) {
  yard.Of(color).Lathe(at, std::array<Vector2, 2>{{{radius, 0}, {0, 0}}}, sides);
}

// A round bed, full of flowers of one colour.
void AddBed(Shape& yard, const Vector3& at, float radius, std::string_view flower,
            std::string_view leaves = "#6FA84C") {
  yard.Of(leaves).Lathe(at, std::array<Vector2, 3>{{{radius, 0}, {0.9f * radius, 0.3f}, {0, 0.45f}}}, 12);
  // Grows with the area, to keep beds equally dense: a radius of 1.5 gets 20 flowers, 0.9 gets 7.
  // Below a third there are none, and the loop with its division is skipped.
  const int flowers = int(9 * radius * radius);
  for (int i = 0; i < flowers; ++i) {
    // The root spreads the flowers evenly over the area instead of crowding them in the middle,
    // and turning by 2.4 radians each time keeps them out of visible rows.
    const float share = (float(i) + 0.5f) / float(flowers), away = 0.86f * radius * std::sqrt(share),
                angle = 2.4f * float(i);
    // Flowers sink from 0.42 in the middle towards 0.3 at the edge, along with the mound of
    // leaves.
    yard.Of(flower).Lathe(at + Vector3{away * std::cos(angle), 0.42f - 0.12f * share, away * std::sin(angle)},
                          std::array<Vector2, 2>{{{0.27f, 0}, {0, 0.2f}}}, 4);
  }
}

Shape Flowers() {
  Shape yard;
  for (const auto& [x, z, radius] : {std::tuple{0.9f, -1.6f, 1.5f}, {-0.9f, 0.9f, 1.2f}, {0.9f, 2.9f, 0.9f}})
    AddBed(yard, {x, 0, z}, radius, kPink);
  return yard;
}

void AddLounger(Shape& yard, const Vector3& at, std::string_view cloth) {
  yard.Of(kCream).Box(at + Vector3{-0.5f, 0, -1}, at + Vector3{0.5f, 0.3f, 1});
  yard.Of(cloth).Box(at + Vector3{-0.42f, 0.3f, -0.5f}, at + Vector3{0.42f, 0.4f, 1});
  // The raised head end, in the colour of the cloth below it.
  yard.Box(at + Vector3{-0.42f, 0.3f, -1}, at + Vector3{0.42f, 0.85f, -0.6f});
}

Shape Pool() {
  Shape yard;
  struct Ring {
    float edge, height;
    std::string_view color;
  };
  // Three overlapping circles at one height per ring read as a single pool. A circle of 1.6
  // becomes a rim of 2.1, a light edge of 1.6 and water of 1.2, each a little higher than the one
  // around it.
  for (const Ring& ring : {Ring{0.5f, 0.05f, "#F6E8CC"}, {0, 0.08f, "#A6E6EA"}, {-0.4f, 0.1f, land::kPool}})
    for (const auto& [x, z, radius] :
         {std::tuple{0.2f, -3.9f, 1.6f}, {-0.1f, -1.9f, 1.5f}, {0.3f, 0.1f, 1.7f}})
      Disc(yard, {x, ring.height, z}, radius + ring.edge, ring.color, 16);
  // It rests at the height of the water, and its profile never reaches the axis, so the middle
  // stays open.
  yard.Of(kCoral).Lathe({0.5f, 0.1f, -3.6f},
                        std::array<Vector2, 3>{{{0.3f, 0}, {0.5f, 0.12f}, {0.26f, 0.2f}}}, 9);
  AddLounger(yard, {-1.1f, 0, 3.8f}, kCoral);
  AddLounger(yard, {1.2f, 0, 3.8f}, "#1FB0A2");
  AddParasol(yard, {0, 0, 3.2f}, 2.5f, 1.5f, kGold);
  AddBed(yard, {-1.4f, 0, 6.2f}, 0.8f, kPink);
  AddBed(yard, {1.4f, 0, 6.2f}, 0.8f, kCream);
  return yard;
}

// In rows, before two small trees full of oranges.
Shape Lavender() {
  Shape yard;
  for (int row = 0; row < 3; ++row) {
    // Rows at -1.5, 0 and 1.5, each 1 wide, end at 2 on both sides and thus fit into half of
    // kSideYard, 2.4.
    const float x = 1.5f * float(row) - 1.5f;
    yard.Of("#7A9E62").Box({x - 0.5f, 0, -1.6f}, {x + 0.5f, 0.3f, 6.6f});
    for (int i = 0; i < 8; ++i)
      yard.Of("#A99AD8").Lathe({x, 0.25f, 1.02f * float(i) - 1.1f},
                               std::array<Vector2, 3>{{{0.56f, 0}, {0.44f, 0.38f}, {0, 0.55f}}}, 5);
  }
  for (const auto& [x, z] : {std::pair{-1.1f, -5.6f}, {1.2f, -3.6f}}) {
    yard.Of("#9A6A44").Cylinder({x, 0, z}, 0.14f, 0.9f, 6);
    yard.Of("#5FA04A").Ball({x, 1.6f, z}, {1, 0.95f, 1}, 9);
    for (int i = 0; i < 7; ++i) {
      // Takes 0.25, 0.5 and 0.75 in turn, so the fruit hangs on the upper half. With away from the
      // next line, each one is centred on the surface of the crown.
      const float angle = 0.9f * float(i), high = 0.25f + 0.5f * float(i % 3) / 2;
      const float away = std::sqrt(1 - high * high);
      yard.Of("#FF9A3C").Ball({x + away * std::cos(angle), 1.6f + 0.95f * high, z + away * std::sin(angle)},
                              {0.19f, 0.19f, 0.19f}, 5);
    }
  }
  return yard;
}

constexpr std::string_view kHeap = "#FFFCF4";

// A frozen pond between heaps of snow.
Shape Rink() {
  constexpr Vector3 middle{0, 0, -0.6f};
  constexpr Vector2 half{2, 4.6f};
  constexpr int heaps = 15;
  Shape yard;
  // A point on the pond's oval: out is 1 on its edge, less on the ice and more outside.
  auto At = [&](float angle, float out) {
    return middle + Vector3{half.x * out * std::cos(angle), 0, half.y * out * std::sin(angle)};
  };
  std::vector<Vector3> edge;
  for (int i = 0; i < heaps; ++i) edge.push_back(At(6.2832f * float(i) / heaps, 1) + Vector3{0, 0.1f, 0});
  FaceToward(yard.Of(land::kPool), edge, Vector3::Up());
  for (const float out : {0.4f, 0.72f})  // what skates leave
    for (int i = 0; i < heaps; ++i) {
      // Each step is about 0.42 radians and each mark covers 0.3 of it, which leaves gaps. They
      // lie 0.02 above the ice.
      const float from = 6.2832f * float(i) / heaps, to = from + 0.3f;
      const Vector3 lift{0, 0.12f, 0};
      FaceToward(yard.Of("#F4FBFF"),
                 {At(from, out) + lift, At(to, out) + lift, At(to, out + 0.05f) + lift,
                  At(from, out + 0.05f) + lift},
                 Vector3::Up());
    }
  // The heaps use the same angles as the corners of the ice and so cover them; two remainders vary
  // their width and height, and the pattern repeats after six.
  for (int i = 0; i < heaps; ++i)
    yard.Of(kHeap).Ball(At(6.2832f * float(i) / heaps, 1.08f),
                        {0.56f + 0.12f * float(i % 3), 0.4f + 0.12f * float(i % 2), 0.84f}, 6);
  AddFootprints(yard, {0.8f, 0.05f, 4.6f}, {0.4f, 0.05f, 7});
  return yard;
}

// Of blocks of snow, with a lamp inside.
void AddIgloo(Shape& yard, const Vector3& at) {
  constexpr float radius = 2;
  constexpr int rows = 4;
  for (int row = 0; row < rows; ++row) {
    // Rows are slices of a dome by angle, up to 1.5 radians, just short of upright. Each row of
    // blocks is trimmed by 0.06 at both ends, and through the seams one sees the bluish shell that
    // lies 0.08 deeper.
    const float low = 1.5f * float(row) / rows, high = 1.5f * float(row + 1) / rows, edge = 0.06f;
    auto Point = [&](float up, float out) { return Vector2{out * std::cos(up), out * std::sin(up)}; };
    yard.Of("#BCD2F0").Lathe(at, std::array{Point(low, radius - 0.08f), Point(high, radius - 0.08f)}, 12);
    yard.Of(row % 2 ? kHeap : "#F3F4F8")
        .Lathe(at, std::array{Point(low + edge, radius), Point(high - edge, radius)}, 12);
  }
  // Covers the hole that the top row leaves, about 0.26 in radius.
  yard.Of(kHeap).Ball(at + Vector3{0, radius - 0.1f, 0}, {0.5f, 0.2f, 0.5f}, 8);
  const Vector3 door = at + Vector3{0, 0, radius};
  yard.Of(kHeap).Ball(door, {1, 1.15f, 0.9f}, 10);
  // Two lower corners from left to right, then seven points of a half circle from right to left,
  // so that the outline never crosses itself. At 0.92 it lies just before the porch, which is 0.9
  // deep.
  std::vector<Vector3> arch{door + Vector3{-0.6f, 0, 0.92f}, door + Vector3{0.6f, 0, 0.92f}};
  for (int i = 0; i <= 6; ++i) {
    const float angle = 0.5236f * float(i);
    arch.push_back(door + Vector3{0.6f * std::cos(angle), 0.35f + 0.5f * std::sin(angle), 0.92f});
  }
  FaceToward(yard.Of(kLampGlass), arch, {0, 0, 1});
}

Shape Igloo() {
  Shape yard;
  AddIgloo(yard, {0, 0, -2.6f});
  AddFootprints(yard, {0.1f, 0.05f, 1}, {-0.8f, 0.05f, 6.8f});
  for (const auto& [x, z] : {std::pair{-1.5f, 3.4f}, {-1.1f, 3.9f}, {-1.7f, 4.2f}})  // for a battle
    yard.Of(kHeap).Ball({x, 0.25f, z}, {0.36f, 0.34f, 0.36f}, 7);
  return yard;
}

// Of those who built the snowmen there.
Shape Tracks() {
  Shape yard;
  // Only footprints are drawn here, not the snowmen themselves.
  AddFootprints(yard, {0.9f, 0.05f, 2.4f}, {0.2f, 0.05f, 7});
  AddFootprints(yard, {-1.8f, 0.05f, -6.6f}, {1.2f, 0.05f, -2.4f});
  return yard;
}

}  // namespace

void AddFootprints(Shape& ground, const Vector3& from, const Vector3& to) {
  constexpr float stride = 0.85f, tall = 0.3f, wide = 0.17f;
  // A quarter turn of along within the ground; both places should be equally high, or aside gets
  // shorter than 1.
  const Vector3 along = (to - from).Normalized(), aside{-along.z, 0, along.x};
  ground.Of("#A3BFE6");
  // The first print is at from, and the last falls before to: a way of 2.43 gets three, at 0, 0.85
  // and 1.7. If both places are the same, there are none.
  for (int i = 0; stride * float(i) < (to - from).Length(); ++i) {
    const float away = stride * float(i);
    // Left and right feet alternate by 0.24, and a slow sine bends the way, so long tracks do not
    // end exactly at to.
    const Vector3 at =
        from + along * away + aside * ((i % 2 ? 0.24f : -0.24f) + 0.6f * std::sin(0.35f * away));
    FaceToward(ground,
               {at + along * tall, at + aside * wide, at - along * tall + aside * (0.6f * wide),
                at - along * tall - aside * (0.6f * wide), at - aside * wide},
               Vector3::Up());
  }
}

Shape DrawSideYard(SideYard kind) {
  switch (kind) {
    case SideYard::Pool:
      return Pool();
    case SideYard::Lavender:
      return Lavender();
    case SideYard::Rink:
      return Rink();
    case SideYard::Igloo:
      return Igloo();
    case SideYard::Snowmen:
      return Tracks();
    // Flowers has no case of its own and comes from here, like any value not listed above.
    default:
      return Flowers();
  }
}

}  // namespace content::scenery
