// Cars, as wood and tin would have them.
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <span>
#include <tuple>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Parts.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"

namespace content::scenery {
namespace {

// Builds cars from a table of measures, and a bus and a streetcar from fixed ones. DrawVehicle
// picks by number; for a car, DrawCar starts with the body and adds cabin, arches, bumpers, lamps,
// load, wheels and shadow to the same shape. The steps share no state but that shape and the Car
// they read, so they meet only because they derive their places from the same measures and
// constants. Lengths run along z with the nose at +z, y is up from the ground, and x = 0 is the
// middle.
enum class Load : std::uint8_t { None, TaxiSign, Cases, Surfboard, Present, Ladder, Plants };

struct Car {
  const char *paint, *second;  // of its roof, and below its trim
  float length, belt;          // so high below the windows
  float nose, tail;            // so high at both ends
  // Counted from the middle of the car, so back is negative. With a length of 3.7, -0.34 and 0.2
  // put the foot of the cabin between z = -1.258 and 0.74, while the car ends at -1.85 and 1.85.
  float back, front;           // of the cabin: shares of the length
  float roof;
  // A distance, not a share. AddCabin also goes by it to choose where the seats show in the side
  // windows.
  float rear;  // so far its rear window leans
  Load load;
};
// The place in this table is the number that DrawVehicle takes, so a new order gives the numbers
// other cars. Plants needs a cabin far to the front, as in the last row, since its bed fills the
// room behind.
constexpr std::array<Car, 7> kCars = {
    {{"#EE5A4A", "#FFF3DC", 3.7f, 1.12f, 0.86f, 0.94f, -0.34f, 0.2f, 1.76f, 0.45f, Load::Cases},
     {"#FFC93A", "#FFF3DC", 4, 1.08f, 0.88f, 0.92f, -0.28f, 0.19f, 1.7f, 0.5f, Load::TaxiSign},
     {"#4FA9E6", "#FFF8EA", 3.9f, 1.1f, 0.88f, 1.06f, -0.47f, 0.18f, 1.76f, 0.14f, Load::Ladder},
     {"#62CDB4", "#F4EFDC", 4.1f, 1.08f, 0.86f, 0.9f, -0.29f, 0.19f, 1.7f, 0.5f, Load::None},
     {"#2FB3A6", "#FFF3DC", 4.1f, 1.14f, 0.9f, 1.1f, -0.47f, 0.19f, 1.84f, 0.14f, Load::Surfboard},
     {"#9B6BD6", "#FFEFD6", 3.6f, 1.12f, 0.82f, 0.78f, -0.33f, 0.19f, 1.86f, 0.62f, Load::Present},
     {"#F08A4B", "#FFF3DC", 4.4f, 1.16f, 0.94f, 1.12f, -0.08f, 0.23f, 1.95f, 0.1f, Load::Plants}}};
// Half the width of the body, the height of its underside, and the radius of a wheel, which is
// also the height of the axle. Body, arches and wheels fit together through these.
constexpr float kHalf = 0.95f, kLow = 0.3f, kWheel = 0.42f;
constexpr std::string_view kShiny = "#E6EDF2", kShinyBelow = "#A9B8C6", kRubber = "#3F3A3A";

// Sets four wheels at x = -side and side, z = -along and along. The axle is as high as the radius,
// so the tyres just touch the ground.
void AddWheels(Shape& car, float side, float along, float radius) {
  for (float x : {-side, side}) {
    for (float z : {-along, along}) {
      Shape wheel;
      wheel.Of(kRubber).Lathe(
          {}, std::array<Vector2, 3>{{{radius, -0.13f}, {radius, 0.1f}, {radius * 0.72f, 0.16f}}}, 16);
      // Each disc begins a little outside the inner edge of the one before, here at 0.74 of the
      // radius where the tyre stops at 0.72, so no gap shows between them.
      wheel.Of("#FFF8EA").Lathe(
          {}, std::array<Vector2, 2>{{{radius * 0.74f, 0.155f}, {radius * 0.5f, 0.165f}}}, 14);
      wheel.Of(kShinyBelow)
          .Lathe({}, std::array<Vector2, 2>{{{radius * 0.52f, 0.16f}, {radius * 0.3f, 0.13f}}}, 10);
      wheel.Of(kShiny).Lathe({}, std::array<Vector2, 2>{{{radius * 0.34f, 0.14f}, {0, 0.21f}}}, 10);
      // A lathe turns around y. A quarter turn about z lays that axis along x, to the left for 90
      // and to the right for 270, so the hub looks outwards on both sides.
      car.Add(wheel,
              engine::Placement({x, radius, z}, engine::Quaternion::FromEuler({0, 0, x < 0 ? 90.f : 270.f}),
                                Vector3::One()));
    }
  }
}

// A round rectangle, seen from above.
struct CarRing {
  float height, half, back, front;

  // Corner 0 lies on the +x side, 6 at the front, 12 on the -x side and 18 at the back. The power
  // below 1 pushes the circle out towards a rectangle: at corner 3 the cosine 0.71 becomes 0.86.
  // It is taken of the absolute value, as a negative base would give NaN, and copysign brings the
  // sign back.
  Vector3 At(int corner) const {
    const float angle = 6.2832f * float(corner) / kCorners, x = std::cos(angle), z = std::sin(angle);
    return {std::copysign(half * std::pow(std::abs(x), kSquare), x), height,
            (back + front) / 2 + std::copysign((front - back) / 2 * std::pow(std::abs(z), kSquare), z)};
  }
  // On its front or one of its sides, at a share of that from -1 to 1.
  Vector3 OnFront(float share) const {
    return {half * share, height, (back + front) / 2 + (front - back) / 2 * Beside(share)};
  }
  Vector3 OnSide(float side, float share) const {
    return {side * half * Beside(share), height, (back + front) / 2 + (front - back) / 2 * share};
  }
  static constexpr int kCorners = 24;

 private:
  static constexpr float kSquare = 0.42f;
  // Solves the same curve as At for the other axis, so points from OnFront and OnSide lie on the
  // ring. At a share of 0.5 it gives about 0.99, still almost flat, and at 1 it gives 0. Beyond 1
  // the base turns negative and the result is NaN.
  static float Beside(float share) {
    return std::pow(1 - std::pow(std::abs(share), 2 / kSquare), kSquare / 2);
  }
};

// From ring to ring, and closed above the last one.
Shape Hull(std::span<const CarRing> rings, std::string_view color) {
  Shape hull;
  hull.Of(color);
  for (size_t i = 1; i < rings.size(); ++i)
    for (int k = 0; k < CarRing::kCorners; ++k) {
      const Vector3 a = rings[i - 1].At(k), b = rings[i - 1].At(k + 1);
      const float middle = (rings[i - 1].back + rings[i - 1].front) / 2;
      // The direction is twice the way from the ring's axis to the middle of the edge, with its
      // height replaced by 0.2. So each wall faces outwards and slightly up, whatever the order of
      // its corners.
      FaceToward(hull, {a, b, rings[i].At(k + 1), rings[i].At(k)},
                 a + b - Vector3{0, 2 * a.y - 0.2f, 2 * middle});
    }
  std::vector<Vector3> top;
  for (int k = 0; k < CarRing::kCorners; ++k) top.push_back(rings.back().At(k));
  FaceToward(hull, top, Vector3::Up());
  SmoothNormals(hull, 70);
  // After the smoothing, or it would be undone. The exact comparison works because At passes the
  // height on unchanged. It also catches the upper corners of the last walls, so their shading
  // runs softly into the lid.
  for (Vertex& corner : hull.parts[0].corners)
    if (corner.position.y == rings.back().height) corner.normal = Vector3::Up();
  return hull;
}

// Windows on all sides, in which one sees seats, a wheel and the sky. The roof has its own colour.
void AddCabin(Shape& shape, const Car& car) {
  constexpr float narrow = 0.15f, wide = kHalf - 0.1f;
  // The sill lies 0.05 under the belt, so the glass begins inside the body. The windows lean: for
  // the first car the back goes from -1.258 at the foot to -0.808 at the rim, and the front from
  // 0.74 to 0.28.
  const float back = car.length * car.back, front = car.length * car.front, sill = car.belt - 0.05f,
              top = car.roof - 0.15f, rear = back + car.rear, nose = front - 0.46f;
  const CarRing foot{sill, wide, back + 0.06f, front}, rim{top, wide - narrow, rear, nose};
  Shape glass = Hull(std::array{foot, rim}, "#3F6678");
  // There are just two rings, so this lightens the upper one alone, and the colour runs from dark
  // at the sill to sky at the rim.
  for (Vertex& corner : glass.parts[0].corners)
    if (corner.position.y > sill + 0.1f) corner.color = *Color::Parse("#A9DBEC");
  shape.Add(glass);

  // Lies on a window; corners are shares of its width and height.
  auto Lay = [&](std::string_view color, int side, std::initializer_list<Vector2> corners, float off) {
    const Vector3 out = side ? Vector3{float(side), 0.25f, 0} : Vector3{0, 0.5f, 1};
    std::vector<Vector3> outline;
    for (const Vector2& at : corners)
      outline.push_back(
          (side ? engine::Lerp(foot.OnSide(float(side), at.x), rim.OnSide(float(side), at.x), at.y)
                : engine::Lerp(foot.OnFront(at.x), rim.OnFront(at.x), at.y)) +
          out * off);
    FaceToward(shape.Of(color), outline, out);
  };
  constexpr std::string_view seat = "#C9805A", bright = "#D9F1F8", dark = "#2C3A44";
  for (float x : {-0.42f, 0.42f}) {
    Lay(seat, 0,
        {{x - 0.2f, 0.08f},
         {x + 0.2f, 0.08f},
         {x + 0.2f, 0.42f},
         {x + 0.13f, 0.52f},
         {x - 0.13f, 0.52f},
         {x - 0.2f, 0.42f}},
        0.02f);
    Lay(seat, 0, {{x - 0.1f, 0.56f}, {x + 0.1f, 0.56f}, {x + 0.1f, 0.72f}, {x - 0.1f, 0.72f}}, 0.02f);
  }
  for (int i = 0; i < 6; ++i) {  // of the steering wheel one sees the upper half
    // Six steps of 0.5236 make half a turn. The centre is that of the seat at 0.42, level with its
    // lower edge at 0.08, and the offset of 0.03 puts the wheel before the seats at 0.02.
    auto Rim = [](int corner, float radius) {
      const float angle = 0.5236f * float(corner);
      return Vector2{0.42f + 0.23f * radius * std::cos(angle), 0.08f + 0.34f * radius * std::sin(angle)};
    };
    Lay(dark, 0, {Rim(i, 1), Rim(i + 1, 1), Rim(i + 1, 0.76f), Rim(i, 0.76f)}, 0.03f);
  }
  for (int side : {-1, 1}) {
    // A rear window that leans more than 0.3 moves both seats towards the back. They are shares of
    // the side window, not lengths.
    for (float z : car.rear > 0.3f ? std::array{-0.42f, 0.12f} : std::array{-0.2f, 0.28f})
      Lay(seat, side, {{z - 0.1f, 0.08f}, {z + 0.08f, 0.08f}, {z, 0.66f}, {z - 0.12f, 0.66f}}, 0.02f);
    Lay(bright, side, {{0.4f, 0.1f}, {0.5f, 0.1f}, {0.62f, 0.9f}, {0.52f, 0.9f}}, 0.03f);
  }
  // Two slanting gleams, the foremost layer on the windscreen, so they cross the seats and the
  // wheel.
  Lay(bright, 0, {{-0.2f, 0.1f}, {-0.06f, 0.1f}, {0.14f, 0.92f}, {0, 0.92f}}, 0.035f);
  Lay(bright, 0, {{0, 0.1f}, {0.05f, 0.1f}, {0.25f, 0.92f}, {0.2f, 0.92f}}, 0.035f);

  // The roof starts 0.03 below the rim of the glass, so no slit is left, and reaches 0.04 beyond
  // its sides before it draws in. Its lid lies 0.03 above car.roof.
  shape.Add(Hull(std::array{CarRing{top - 0.03f, rim.half + 0.01f, rear - 0.03f, nose + 0.04f},
                            CarRing{top + 0.03f, rim.half + 0.04f, rear - 0.05f, nose + 0.08f},
                            CarRing{car.roof - 0.05f, rim.half - 0.04f, rear + 0.03f, nose - 0.01f},
                            CarRing{car.roof, rim.half - 0.2f, rear + 0.2f, nose - 0.18f},
                            CarRing{car.roof + 0.03f, rim.half - 0.45f, rear + 0.45f, nose - 0.42f}},
                 car.second));
  shape.Of(car.second);
  // Corners 3, 9, 15 and 21 are the diagonals of a ring of 24, where the main pillars stand. 0 and
  // 12 are the middles of the two sides, with thinner ones.
  for (int corner : {3, 9, 15, 21}) shape.Beam(foot.At(corner), rim.At(corner), 0.11f, 0.11f);
  for (int corner : {0, 12}) shape.Beam(foot.At(corner), rim.At(corner), 0.05f, 0.1f);
}

// Its bonnet falls towards the nose, and all of it is round at both ends.
Shape Body(const Car& car) {
  struct Rail {
    float out, up;  // shares of its width and height
  };
  constexpr std::array<Rail, 8> rails = {{{0.9f, 0},
                                          {1, 0.42f},
                                          {1, 0.5f},
                                          {0.975f, 0.74f},
                                          {0.87f, 0.91f},
                                          {0.6f, 1},
                                          {0.035f, 1.05f},
                                          {0, 1.05f}}};
  // Shares of half the length, from tail to nose. They crowd together at the ends, where the
  // outline bends fastest.
  constexpr std::array stations = {-1.f,  -0.985f, -0.93f, -0.8f, -0.6f, -0.3f,  0.f,
                                   0.25f, 0.42f,   0.6f,   0.8f,  0.93f, 0.985f, 1.f};
  auto At = [&](size_t station, int rail) {
    // end stays near 1 along most of the car and drops to 0 at the tips: 0.95 at a way of 0.8,
    // 0.48 at 0.985. There the section still keeps 0.66 of its width and 0.62 of its height.
    const float way = stations[station], end = std::pow(1 - std::pow(std::abs(way), 9.f), 0.36f),
                start = 2 * (way > 0 ? car.front : -car.back) - 0.12f,
                fall = Rise(0, 1, (std::abs(way) - start) / (1.02f - start)),
                top = engine::Lerp(car.belt, way > 0 ? car.nose : car.tail, fall) - kLow,
                middle = 0.42f * top;
    const Rail& own = rails[size_t(std::abs(rail))];
    const float round = engine::Lerp(0.62f, 1.f, end);
    // Where round is 1, a rail simply stands at kLow + up * top. With a belt of 1.12, top is 0.82,
    // so the rail of 1 lies at the belt and the last one, of 1.05, at 1.161.
    return Vector3{std::copysign(own.out * kHalf * engine::Lerp(0.66f, 1.f, end), float(rail)),
                   kLow + middle + (own.up * top - middle) * round, way * car.length / 2};
  };
  constexpr int last = int(rails.size()) - 1;
  Shape body;
  for (size_t i = 1; i < stations.size(); ++i)
    for (int side : {-1, 1})
      for (int rail = 0; rail < last; ++rail) {
        // Rail 0 has no sign to tell left from right, so the side is set here. Both halves come
        // from the same numbers and meet at the last rail, where x is 0.
        auto Corner = [&](size_t station, int up) {
          Vector3 at = At(station, up);
          at.x = std::abs(at.x) * float(side);
          return at;
        };
        const std::array corners = {Corner(i - 1, rail), Corner(i, rail), Corner(i, rail + 1),
                                    Corner(i - 1, rail + 1)};
        const Vector3 middle = (corners[0] + corners[2]) * 0.5f;
        // The strip between rails 1 and 2 runs along both sides. The other is the narrow one at
        // the middle of the top, from station 0 to 0.8, so it stops before the nose curves down.
        const bool isTrim = rail == 1 || (rail == last - 1 && stations[i] > 0 && i + 3 < stations.size());
        body.Of(isTrim ? kShiny : std::string_view(car.paint));
        // Mirrored corners run the other way round, so the direction tells which side is outside:
        // away from the middle, up above 0.7 and down below it. The upper rails leave out z.
        FaceToward(body, {corners.begin(), corners.end()},
                   {middle.x, 1.5f * (middle.y - 0.7f), rail > 3 ? 0 : 0.2f * middle.z});
      }
  for (size_t end : {size_t(0), stations.size() - 1}) {
    std::vector<Vector3> face;
    for (int side : {-1, 1})
      for (int i = 0; i <= last; ++i) {
        // Goes up the left half and down the right. The last rail is in the middle and belongs to
        // both halves, so the right one skips it, which leaves 15 corners for the face.
        Vector3 at = At(end, side < 0 ? i : last - i);
        at.x = std::abs(at.x) * float(side);
        if (side < 0 || i > 0) face.push_back(at);
      }
    FaceToward(body.Of(car.paint), face, {0, 0, stations[end]});
  }
  SmoothNormals(body, 60);
  return body;
}

// Over each wheel the body stands out around a dark arch.
void AddArches(Shape& shape, const Car& car, float along) {
  constexpr int pieces = 8;
  // The section of the lip: how far from the axle, and how far out from the side of the body. The
  // negative ones lie within the body, so no seam shows.
  constexpr std::array<Vector2, 6> lip = {
      {{0.36f, -0.38f}, {0.56f, -0.2f}, {0.61f, -0.04f}, {0.58f, 0.06f}, {0.51f, 0.08f}, {0.48f, -0.02f}}};
  // A shape of its own, so that the smoothing below does not touch the body and cabin already in
  // the other.
  Shape arches;
  for (float side : {-1.f, 1.f})
    for (float z : {-along, along}) {
      auto At = [&](int piece, const Vector2& edge) {
        // A little more than half a circle, from -10.8 to 190.8 degrees. The outer edge of 0.61
        // thus ends at 0.42 - 0.114 = 0.306, just above the underside at 0.3.
        const float angle = 3.1416f * (float(piece) / pieces * 1.12f - 0.06f);
        return Vector3{side * (kHalf + edge.y), kWheel + edge.x * std::sin(angle),
                       z + edge.x * std::cos(angle)};
      };
      std::vector<Vector3> dark;
      // Lies 0.012 outside the body, which has no hole for the wheel; this dark face stands in for
      // one.
      for (int piece = 0; piece <= pieces; ++piece) dark.push_back(At(piece, {0.5f, 0.012f}));
      FaceToward(shape.Of("#3A3436"), dark, {side, 0, 0});
      arches.Of(car.paint);
      for (int piece = 0; piece < pieces; ++piece)
        for (size_t i = 1; i < lip.size(); ++i) {
          const Vector3 a = At(piece, lip[i - 1]), c = At(piece + 1, lip[i]);
          const Vector3 up{0, (a.y + c.y) / 2 - kWheel, (a.z + c.z) / 2 - z};
          // up points from the axle to the piece. The first strips face out and away from the
          // axle, the fourth straight out, and the last one, inside the lip, back towards the
          // wheel.
          FaceToward(arches, {a, At(piece + 1, lip[i - 1]), c, At(piece, lip[i])},
                     i < 4    ? Vector3{side * 0.3f, 0, 0} + up
                     : i == 4 ? Vector3{side, 0, 0}
                              : -up);
        }
    }
  SmoothNormals(arches, 70);
  shape.Add(arches);
}

void AddLoad(Shape& shape, const Car& car) {
  // About the middle of the roof: the cabin's middle, moved by half the lean of the rear window
  // and back again for that of the windscreen. top is the upper side of the rack, 0.02 above the
  // lid of the roof.
  const float middle = car.length * (car.back + car.front) / 2 + car.rear / 2 - 0.2f, top = car.roof + 0.05f;
  auto Rack = [&] {
    for (float z : {middle - 0.42f, middle + 0.42f}) {
      shape.Of(kShiny).Box({-0.62f, top - 0.05f, z - 0.035f}, {0.62f, top, z + 0.035f});
      for (float x : {-0.6f, 0.52f}) shape.Box({x, top - 0.16f, z - 0.035f}, {x + 0.08f, top, z + 0.035f});
    }
  };
  switch (car.load) {
    case Load::None:
      return;
    case Load::TaxiSign:
      shape.Of("#FFFDF6").SoftBox({-0.3f, car.roof, middle - 0.14f}, {0.3f, car.roof + 0.26f, middle + 0.14f},
                                  0.06f);
      return;
    case Load::Cases:
      Rack();
      shape.Of("#C98A4B").SoftBox({-0.55f, top, middle - 0.5f}, {0.5f, top + 0.26f, middle + 0.14f}, 0.06f);
      shape.Of("#8A5530");
      for (float x : {-0.36f, 0.22f})
        shape.Box({x, top, middle - 0.51f}, {x + 0.09f, top + 0.272f, middle + 0.152f});
      shape.Of("#2FA79B").SoftBox({-0.4f, top, middle + 0.16f}, {0.45f, top + 0.2f, middle + 0.56f}, 0.06f);
      shape.Of("#FFC53A").SoftBox({-0.3f, top + 0.25f, middle - 0.42f}, {0.3f, top + 0.42f, middle + 0.04f},
                                  0.05f);
      return;
    case Load::Surfboard: {
      Rack();
      for (const auto& [from, to, color] : {std::tuple{-1.f, -0.45f, "#FF7A5C"},
                                            {-0.45f, -0.3f, "#FFFDF4"},
                                            {-0.3f, 0.5f, "#FFD04A"},
                                            {0.5f, 1.f, "#FF7A5C"}}) {
        constexpr int pieces = 5;
        for (int i = 0; i < pieces; ++i) {
          const float a = engine::Lerp(from, to, float(i) / pieces),
                      b = engine::Lerp(from, to, float(i + 1) / pieces);
          // along goes from -1 at the tail to 1 at the tip. Half the width is 0.42 in the middle,
          // 0.37 at 0.5 and 0 at both ends; max keeps rounding from giving pow a negative base.
          // Only the front half bends up, by 0.025 at 0.5 and 0.2 at the tip.
          auto Edge = [&](float along, float side, float up) {
            return Vector3{
                0.05f + side * 0.42f * std::pow(std::max(0.f, 1 - std::pow(std::abs(along), 2.4f)), 0.6f),
                top + up + 0.2f * along * along * along * (along > 0 ? 1.f : 0.f),
                middle + 0.15f + 1.5f * along};
          };
          shape.Of(color);
          FaceToward(shape, {Edge(a, -1, 0.1f), Edge(a, 1, 0.1f), Edge(b, 1, 0.1f), Edge(b, -1, 0.1f)},
                     Vector3::Up());
          shape.Of("#FFFDF4");
          for (float side : {-1.f, 1.f})
            FaceToward(shape, {Edge(a, side, 0), Edge(a, side, 0.1f), Edge(b, side, 0.1f), Edge(b, side, 0)},
                       {side, 0, 0});
        }
      }
      return;
    }
    case Load::Present:
      Rack();
      shape.Of("#FF6F5E").SoftBox({-0.42f, top, middle - 0.38f}, {0.42f, top + 0.46f, middle + 0.38f}, 0.04f);
      shape.Of("#FFD04A").Box({-0.08f, top, middle - 0.39f}, {0.08f, top + 0.472f, middle + 0.39f});
      shape.Box({-0.43f, top, middle - 0.08f}, {0.43f, top + 0.472f, middle + 0.08f});
      for (float side : {-1.f, 1.f}) shape.Ball({0.15f * side, top + 0.54f, middle}, {0.16f, 0.1f, 0.08f}, 8);
      return;
    case Load::Ladder:
      Rack();
      shape.Of("#E3A75C");
      for (float x : {-0.5f, -0.14f})
        shape.Box({x, top, middle - 1.2f}, {x + 0.07f, top + 0.08f, middle + 1.1f});
      // Six rungs from middle - 1.05 to middle + 0.95, within the rails, and with ends that reach
      // into them.
      for (int i = 0; i < 6; ++i) {
        const float z = middle - 1.05f + 0.4f * float(i);
        shape.Box({-0.45f, top + 0.02f, z}, {-0.1f, top + 0.06f, z + 0.06f});
      }
      for (const auto& [x, up, color] : {std::tuple{0.17f, 0.13f, "#FF7A5C"}, {0.42f, 0.13f, "#FFD04A"}}) {
        Shape roll;
        roll.Of(color).Lathe({}, std::array<Vector2, 4>{{{0, 0}, {0.13f, 0}, {0.13f, 1.7f}, {0, 1.7f}}}, 10);
        // Laid down by a quarter turn, so its height of 1.7 runs along z from middle - 0.85 and is
        // centred. Lifted by its radius of 0.13, it rests on the rack.
        shape.Add(roll, {x, top + up, middle - 0.85f}, {90, 0, 0});
      }
      return;
    case Load::Plants: {  // on its bed
      // Measured from the tail, not from the roof: a length of 4.4 and a back of -0.08 give a bed
      // from -2.0 to -0.392, just behind the cabin.
      const float from = 0.2f - car.length / 2, to = car.length * car.back - 0.04f, bed = car.belt + 0.02f;
      shape.Of("#B97B48").Box({-0.72f, bed - 0.1f, from}, {0.72f, bed + 0.03f, to});
      shape.Of(car.paint);
      for (float x : {-0.82f, 0.7f})
        shape.SoftBox({x, bed - 0.12f, from - 0.06f}, {x + 0.12f, bed + 0.26f, to}, 0.04f);
      shape.SoftBox({-0.8f, bed - 0.12f, from - 0.08f}, {0.8f, bed + 0.26f, from + 0.04f}, 0.04f);
      for (const auto& [x, z, size, color] : {std::tuple{-0.35f, 0.4f, 0.36f, "#5FB04A"},
                                              {0.35f, 0.36f, 0.3f, "#7CC454"},
                                              {-0.3f, 1.1f, 0.3f, "#7CC454"},
                                              {0.32f, 1.05f, 0.38f, "#5FB04A"}}) {
        shape.Of("#E0784E").Lathe({x, bed, from + z}, std::array<Vector2, 2>{{{0.16f, 0}, {0.22f, 0.3f}}},
                                  10);
        // The centre is only 0.7 of the radius above the rim, so the plant sits in its pot.
        shape.Of(color).Ball({x, bed + 0.3f + size * 0.7f, from + z}, {size, size, size}, 9);
      }
      return;
    }
  }
}

Shape DrawCar(const Car& car) {
  // Arches and wheels both get this same distance, which keeps each wheel under its arch.
  const float end = car.length / 2, along = end * 0.62f;
  Shape shape = Body(car);
  AddCabin(shape, car);
  AddArches(shape, car, along);
  for (float way : {-1.f, 1.f}) {  // bumpers
    auto Box = [&](std::string_view color, float half, float low, float high, float in, float out) {
      // At the rear, way turns the order of the two ends around; min and max put the smaller z
      // first again.
      shape.Of(color).SoftBox({-half, low, std::min(way * (end - in), way * (end + out))},
                              {half, high, std::max(way * (end - in), way * (end + out))}, 0.05f);
    };
    Box(kShiny, 0.84f, kLow + 0.05f, kLow + 0.22f, 0.16f, 0.14f);
    for (float x : {-0.42f, 0.42f})
      shape.Of(kShiny).SoftBox({x - 0.05f, kLow, way * (end + 0.1f) - 0.07f},
                               {x + 0.05f, kLow + 0.3f, way * (end + 0.1f) + 0.07f}, 0.03f);
    shape.Of("#FFFDF6").Box({-0.2f, kLow + 0.07f, way * (end + 0.1f) - 0.06f},
                            {0.2f, kLow + 0.2f, way * (end + 0.1f) + 0.06f});
  }
  // Shares of the height between the underside and each end, so the lamps follow a low or high
  // nose: 0.86 gives about 0.67.
  const float lamp = engine::Lerp(kLow, car.nose, 0.66f), tail = engine::Lerp(kLow, car.tail, 0.62f);
  shape.Of(kShiny).SoftBox({-0.33f, lamp - 0.1f, end - 0.12f}, {0.33f, lamp + 0.08f, end + 0.03f}, 0.05f);
  shape.Of("#4A4448");
  for (float y : {lamp - 0.065f, lamp - 0.005f})
    shape.Box({-0.28f, y, end}, {0.28f, y + 0.035f, end + 0.04f});
  for (float x : {-0.6f, 0.6f}) {
    Shape light;
    light.Of(kShiny).Lathe({}, std::array<Vector2, 3>{{{0.19f, -0.06f}, {0.19f, 0.02f}, {0.14f, 0.05f}}}, 12);
    light.Of("#FFF1B8").Lathe({}, std::array<Vector2, 3>{{{0.145f, 0.04f}, {0.1f, 0.08f}, {0, 0.1f}}}, 12);
    // The quarter turn about x points the lathe's axis, and so the glass, to the front.
    shape.Add(light, {x, lamp, end - 0.06f}, {90, 0, 0});
    shape.Of("#D8372F").Ball({x, tail, 0.08f - end}, {0.1f, 0.15f, 0.08f}, 8);
    const float side = x < 0 ? -1.f : 1.f, mirror = car.length * car.front - 0.34f;
    shape.Of(kShiny).Ball({side * (kHalf + 0.01f), car.belt + 0.1f, mirror}, {0.12f, 0.085f, 0.06f}, 7);
    shape.Box({side * 0.93f - 0.03f, car.belt - 0.19f, -0.3f},
              {side * 0.93f + 0.03f, car.belt - 0.15f, -0.08f});
  }
  AddLoad(shape, car);
  // The tyre's outer face comes to 0.88 + 0.16 = 1.04, well before the dark face of the arch at
  // 0.962.
  AddWheels(shape, kHalf - 0.07f, along, kWheel);
  AddShadow(shape, 1.45f, end + 0.55f);
  return shape;
}

Shape DrawBus() {
  Shape bus;
  // length is half of it here, as half is of the width: the bus goes from -4.3 to 4.3.
  constexpr float half = 1.2f, length = 4.3f;
  bus.Of("#FFC93A").SoftBox({-half, 0.4f, -length}, {half, 2.95f, length}, 0.24f);
  bus.Of("#F4EFE6").Box({-half - 0.01f, 0.95f, -length + 0.3f}, {half + 0.01f, 1.15f, length - 0.3f});
  bus.Of("#6F9DB3");
  for (int i = 0; i < 6; ++i) {
    float z = -length + 0.45f + 1.28f * float(i);
    // One box through the whole bus makes a window on both sides, as it stands out by 0.015 on
    // each.
    bus.Box({-half - 0.015f, 1.45f, z}, {half + 0.015f, 2.4f, z + 1.02f});
  }
  bus.Box({-half + 0.25f, 1.3f, -length - 0.015f}, {half - 0.25f, 2.5f, length + 0.015f});
  AddWheels(bus, half - 0.06f, length - 1.3f, 0.5f);
  AddShadow(bus, half + 0.6f, length + 0.6f);
  return bus;
}

}  // namespace

// 0 to 6 are the cars of the table and 7 is the bus. at throws for a larger number, and the
// assertion stops the build if kVehicles no longer fits the table.
Shape DrawVehicle(size_t number) {
  static_assert(kCars.size() + 1 == kVehicles);
  return number == kCars.size() ? DrawBus() : DrawCar(kCars.at(number));
}

Shape DrawStreetcar() {
  Shape car;
  // As with the bus, length is half the real one. The body ends at sill, and the cream walls begin
  // 0.1 lower, inside it, so that no gap opens.
  constexpr float half = 1.35f, length = 4.6f, sill = 1.75f, top = 2.95f;
  constexpr std::string_view paint = "#D93A32", cream = "#FFF3D6", gold = "#FFC53A";
  car.Of("#4A3D3F").Box({-half + 0.25f, 0.1f, -length + 1}, {half - 0.25f, 0.5f, length - 1});
  car.Of(paint).SoftBox({-half, 0.45f, -length}, {half, sill, length}, 0.3f);
  car.Of(gold).Box({-half - 0.02f, 1.45f, -length + 0.3f}, {half + 0.02f, 1.62f, length - 0.3f});
  car.Of(cream).SoftBox({-half + 0.06f, sill - 0.1f, -length + 0.25f}, {half - 0.06f, top, length - 0.25f},
                        0.1f);
  car.Of("#5E8CA3");
  for (int i = 0; i < 6; ++i) {
    const float z = -length + 0.6f + 1.36f * float(i);
    car.Box({-half + 0.03f, sill + 0.05f, z}, {half - 0.03f, top - 0.2f, z + 1});
  }
  car.Box({-half + 0.35f, sill + 0.05f, -length + 0.2f}, {half - 0.35f, top - 0.2f, length - 0.2f});
  car.Of(paint).SoftBox({-half - 0.12f, top - 0.05f, -length - 0.1f},
                        {half + 0.12f, top + 0.3f, length + 0.1f}, 0.15f);
  car.Of(cream).SoftBox({-half + 0.5f, top + 0.2f, -length + 0.9f}, {half - 0.5f, top + 0.65f, length - 0.9f},
                        0.15f);
  // The same lamp at both ends, as the car is alike in front and behind.
  for (const float end : {-length, length}) car.Of(gold).Ball({0, 1.05f, end}, {0.28f, 0.28f, 0.12f}, 8);
  AddShadow(car, half + 0.6f, length + 0.6f);
  return car;
}

void AddShadow(Shape& shape, float halfWidth, float halfLength) {
  // Raised by 0.03, so that it does not lie in the same plane as the ground and flicker.
  LayOnGround(shape, "art/soft_shadow", {0, 0.03f, 0}, halfWidth, halfLength);
}

}  // namespace content::scenery
