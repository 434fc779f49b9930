// Cars, as wood and tin would have them.
#include <algorithm>
#include <array>
#include <cmath>
#include <span>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Daylight.h"
#include "contentbuilder/art/SceneryParts.h"
#include "contentbuilder/art/Simplify.h"

namespace content::scenery {
namespace {

// The cabin's shares count from the middle of the car, so -0.5 and 0.5 are its ends. For a length
// of 3.7, a back of -0.3 puts the cabin's rear near z = -1.11. The roof is a height above the
// ground, not above the body.
struct Car {
  const char* paint;
  float length, height;  // of the body
  float back, front;     // of the cabin: shares of the length
  float roof;
  bool taxi = false;
};
// The place in this list is the number DrawVehicle takes, and a static_assert there ties the
// length to kVehicles. A back below -0.4 makes AddCabin draw a steep rear.
constexpr std::array<Car, 7> kCars = {{{"#EE5A4A", 3.7f, 1.05f, -0.3f, 0.22f, 1.72f},
                                       {"#FFC93A", 4, 1, -0.26f, 0.2f, 1.65f, true},
                                       {"#4FA9E6", 3.7f, 1.05f, -0.47f, 0.2f, 1.75f},
                                       {"#58BE93", 4.1f, 1, -0.28f, 0.2f, 1.65f},
                                       {"#FFF6E8", 4.1f, 1.2f, -0.47f, 0.2f, 2},
                                       {"#9B6BD6", 3.5f, 1.05f, -0.46f, 0.24f, 1.78f},
                                       {"#2FB3A6", 4.5f, 1.25f, -0.49f, 0.36f, 2.35f}}};

// Side and along are half the distances between the wheels. A wheel is turned on the lathe around
// an upright axis, then tipped a quarter turn one way or the other, so that its pale cap looks
// outward on both sides. Its centre lies as high as its radius, which lets the tyre touch the
// ground at 0.
void AddWheels(Shape& car, float side, float along, float radius) {
  for (float x : {-side, side}) {
    for (float z : {-along, along}) {
      Shape wheel;
      wheel.Of("#3F3A3A").Lathe({},
                                std::array<Vector2, 5>{{{0, -0.13f},
                                                        {radius * 0.9f, -0.13f},
                                                        {radius, -0.08f},
                                                        {radius, 0.12f},
                                                        {radius * 0.6f, 0.16f}}},
                                18);
      wheel.Of("#F1ECE2").Lathe({}, std::array<Vector2, 2>{{{radius * 0.6f, 0.15f}, {0, 0.19f}}}, 12);
      car.Add(wheel,
              engine::Placement({x, radius, z}, engine::Quaternion::FromEuler({0, 0, x < 0 ? 90.f : 270.f}),
                                Vector3::One()));
    }
  }
}

// A round rectangle, seen from above.
struct CarRing {
  float height, half, back, front;

  // A power below 1 pushes the circle out towards a rectangle: at corner 3, which is 45 degrees,
  // the cosine 0.71 becomes about 0.86 of the half width. It is taken of the absolute value, since
  // a negative base would give NaN, and copysign brings the sign back. Corner 0 is at +x, 6 in
  // front, 12 at -x, 18 behind.
  Vector3 At(int corner) const {
    constexpr float square = 0.42f;
    const float angle = 6.2832f * float(corner) / kCorners, x = std::cos(angle), z = std::sin(angle);
    return {std::copysign(half * std::pow(std::abs(x), square), x), height,
            (back + front) / 2 + std::copysign((front - back) / 2 * std::pow(std::abs(z), square), z)};
  }
  // kGlints and the posts in AddCabin name corners by number, so a change here moves them
  // elsewhere.
  static constexpr int kCorners = 24;
};

// From ring to ring, and closed above the last one.
Shape Hull(std::span<const CarRing> rings, std::string_view color) {
  // Rings must come from low to high, and at least one is needed for the lid. With one colour the
  // faces share the first part, which AddCabin counts on when it recolours the glass.
  Shape hull;
  hull.Of(color);
  for (size_t i = 1; i < rings.size(); ++i)
    for (int k = 0; k < CarRing::kCorners; ++k) {
      const Vector3 a = rings[i - 1].At(k), b = rings[i - 1].At(k + 1);
      const float middle = (rings[i - 1].back + rings[i - 1].front) / 2;
      // The sum of both corners less twice the ring's middle points away from the axis, tipped up
      // by 0.2.
      FaceToward(hull, {a, b, rings[i].At(k + 1), rings[i].At(k)},
                 a + b - Vector3{0, 2 * a.y - 0.2f, 2 * middle});
    }
  std::vector<Vector3> top;
  for (int k = 0; k < CarRing::kCorners; ++k) top.push_back(rings.back().At(k));
  FaceToward(hull, top, Vector3::Up());
  SmoothNormals(hull, 70);
  return hull;
}

// Between two corners of the cabin's windows: from its foot to its rim, so far along and so wide.
struct Glint {
  int from, to;
  float start, wide;
};
// Two streaks for the windscreen around corner 6, and one for each side around 12 and 24. Corner
// 26 wraps round to 2.
constexpr std::array<Glint, 4> kGlints = {
    {{4, 8, 0.2f, 0.16f}, {4, 8, 0.44f, 0.06f}, {10, 14, 0.16f, 0.1f}, {22, 26, 0.16f, 0.1f}}};

// It narrows towards its roof. Its glass mirrors the sky.
void AddCabin(Shape& shape, const Car& car, float half) {
  constexpr float narrow = 0.17f;
  // The sill sinks 0.05 into the body so that no gap opens between them. At the top the rear moves
  // in by only 0.14 for a cabin that reaches far back, and by 0.5 for the others, which slope.
  const float back = car.length * car.back, front = car.length * car.front, sill = car.height - 0.05f,
              top = car.roof - 0.13f, rear = back + (car.back < -0.4f ? 0.14f : 0.5f), nose = front - 0.5f;
  const CarRing foot{sill, half - 0.09f, back + 0.06f, front}, rim{top, half - 0.09f - narrow, rear, nose};
  Shape glass = Hull(std::array{foot, rim}, "#3F6678");
  // The glass has corners only at foot and rim, so this picks the upper ones, and the colour runs
  // from dark to light between them.
  for (Vertex& corner : glass.parts[0].corners)
    if (corner.position.y > sill + 0.1f) corner.color = *Color::Parse("#A9DBEC");
  shape.Add(glass);
  for (const auto& [from, to, start, wide] : kGlints) {
    // Lifts the streak 0.035 off the pane, or the two would fight for the same depth.
    const Vector3 out =
        (foot.At(from) + foot.At(to) - Vector3{0, 2 * sill, back + front}).Normalized() * 0.035f;
    auto At = [&, from = from, to = to](float along, float up) {
      return engine::Lerp(engine::Lerp(foot.At(from), foot.At(to), along),
                          engine::Lerp(rim.At(from), rim.At(to), along), up) +
             out;
    };
    FaceToward(
        shape.Of("#D9F1F8"),
        {At(start, 0.12f), At(start + wide, 0.12f), At(start + wide + 0.16f, 0.9f), At(start + 0.16f, 0.9f)},
        out);
  }
  shape.Add(Hull(std::array{CarRing{top - 0.03f, rim.half + 0.01f, rear - 0.03f, nose + 0.04f},
                            CarRing{top + 0.03f, rim.half + 0.03f, rear - 0.05f, nose + 0.07f},
                            CarRing{car.roof - 0.03f, rim.half - 0.06f, rear + 0.04f, nose - 0.03f},
                            CarRing{car.roof, rim.half - 0.2f, rear + 0.2f, nose - 0.18f}},
                 car.paint));
  shape.Of(car.paint);
  for (int corner : {3, 9, 15, 21}) shape.Beam(foot.At(corner), rim.At(corner), 0.12f, 0.12f);
  for (int corner : {0, 12}) shape.Beam(foot.At(corner), rim.At(corner), 0.06f, 0.12f);
}

// A round body, a cabin with glass on all sides, large wheels.
Shape DrawCar(const Car& car) {
  constexpr float half = 0.95f, low = 0.3f;
  const float end = car.length / 2;
  auto Body = [&](float height, float inset) {
    return CarRing{height, half - inset, inset - end, end - 1.4f * inset};
  };
  // The rings rise only while the body is higher than 0.84, since the second lies at 0.42 and the
  // third 0.42 below the top. The lowest car in the list has 1.
  Shape shape = Hull(
      std::array{Body(low, 0.1f), Body(low + 0.12f, 0.02f), Body(car.height - 0.42f, 0),
                 Body(car.height - 0.2f, 0.03f), Body(car.height - 0.07f, 0.1f), Body(car.height, 0.24f)},
      car.paint);
  AddCabin(shape, car, half);
  for (float way : {-1.f, 1.f}) {
    const float bumper = way * end;
    shape.Of("#F1ECE2").SoftBox({-half + 0.14f, low + 0.02f, std::min(bumper, bumper - way * 0.2f)},
                                {half - 0.14f, low + 0.24f, std::max(bumper, bumper + way * 0.09f)}, 0.08f);
    // Here way means the left or right side. The discs share the wheels' place and height, the
    // 0.62 and 0.42 that AddWheels gets below, so change them together.
    for (float z : {-end * 0.62f, end * 0.62f}) {  // arches over the wheels
      Shape arch;
      arch.Of("#3A3436").Lathe({}, std::array<Vector2, 2>{{{0.52f, 0}, {0, 0.01f}}}, 16);
      shape.Add(arch, engine::Placement({way * (half + 0.004f), 0.42f, z},
                                        engine::Quaternion::FromEuler({0, 0, way < 0 ? 90.f : 270.f}),
                                        Vector3::One()));
    }
  }
  shape.Of("#4A4448").SoftBox({-0.36f, car.height - 0.46f, end - 0.1f},
                              {0.36f, car.height - 0.3f, end + 0.02f}, 0.04f);
  for (float x : {-0.6f, 0.6f}) {
    shape.Of("#F4EFE6").Ball({x, car.height - 0.36f, end - 0.08f}, {0.2f, 0.2f, 0.1f}, 12);
    shape.Of("#FFE9A8").Ball({x, car.height - 0.36f, end - 0.02f}, {0.15f, 0.15f, 0.08f}, 12);
    shape.Of("#D8372F").Ball({x, car.height - 0.36f, 0.06f - end}, {0.17f, 0.11f, 0.08f}, 8);
  }
  if (car.taxi) shape.Of("#FFFDF6").SoftBox({-0.3f, car.roof, -0.3f}, {0.3f, car.roof + 0.22f, 0}, 0.05f);
  AddWheels(shape, half - 0.04f, end * 0.62f, 0.42f);
  AddShadow(shape, 1.45f, end + 0.55f);
  return shape;
}

Shape DrawBus() {
  Shape bus;
  constexpr float half = 1.2f, length = 4.3f;
  bus.Of("#FFC93A").SoftBox({-half, 0.4f, -length}, {half, 2.95f, length}, 0.24f);
  bus.Of("#F4EFE6").Box({-half - 0.01f, 0.95f, -length + 0.3f}, {half + 0.01f, 1.15f, length - 0.3f});
  bus.Of("#6F9DB3");
  for (int i = 0; i < 6; ++i) {
    float z = -length + 0.45f + 1.28f * float(i);
    // One box runs right through the bus and stands out 0.015 on both sides, which makes two
    // windows at once. Between neighbours remain 1.28 - 1.02 = 0.26.
    bus.Box({-half - 0.015f, 1.45f, z}, {half + 0.015f, 2.4f, z + 1.02f});
  }
  bus.Box({-half + 0.25f, 1.3f, -length - 0.015f}, {half - 0.25f, 2.5f, length + 0.015f});
  AddWheels(bus, half - 0.06f, length - 1.3f, 0.5f);
  AddShadow(bus, half + 0.6f, length + 0.6f);
  return bus;
}

}  // namespace

// Numbers 0 to 6 are the cars of the list and 7 is the bus; at() throws for a higher one.
Shape DrawVehicle(size_t number) {
  static_assert(kCars.size() + 1 == kVehicles);
  return number == kCars.size() ? DrawBus() : DrawCar(kCars.at(number));
}

Shape DrawStreetcar() {
  Shape car;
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
    // Narrower than the red body, but 0.03 wider on each side than the cream one it sits in, so it
    // shows as glass on both.
    car.Box({-half + 0.03f, sill + 0.05f, z}, {half - 0.03f, top - 0.2f, z + 1});
  }
  car.Box({-half + 0.35f, sill + 0.05f, -length + 0.2f}, {half - 0.35f, top - 0.2f, length - 0.2f});
  car.Of(paint).SoftBox({-half - 0.12f, top - 0.05f, -length - 0.1f},
                        {half + 0.12f, top + 0.3f, length + 0.1f}, 0.15f);
  car.Of(cream).SoftBox({-half + 0.5f, top + 0.2f, -length + 0.9f}, {half - 0.5f, top + 0.65f, length - 0.9f},
                        0.15f);
  for (const float end : {-length, length}) car.Of(gold).Ball({0, 1.05f, end}, {0.28f, 0.28f, 0.12f}, 8);
  AddShadow(car, half + 0.6f, length + 0.6f);
  return car;
}

// Lies 0.03 above the ground so that the two do not flicker. Both sizes are halves.
void AddShadow(Shape& shape, float halfWidth, float halfLength) {
  LayOnGround(shape, "art/soft_shadow", {0, 0.03f, 0}, halfWidth, halfLength);
}

}  // namespace content::scenery
