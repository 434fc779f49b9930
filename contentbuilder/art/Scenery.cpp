/*
 * Draws the things that stand, drive and walk in a town, and finds them by name. SceneryNames
 * lists the names, and DrawScenery hands one to Draw, which picks a drawing function by the whole
 * name or its beginning and reads the number after the last underscore as an index into tables
 * such as kCars, kStances and kStories. One number ties together a townsman's looks, stance,
 * belongings and clothes, so the tables have to keep their order. Larger shapes are put together
 * from smaller ones, and unless a thing is seen at eye level, OpenBelow then drops low faces that
 * look down.
 */
#include "contentbuilder/art/Scenery.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <stdexcept>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Homes.h"
#include "contentbuilder/art/Landmarks.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Monuments.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Shore.h"
#include "contentbuilder/art/SideYards.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Townspeople.h"

namespace content {
namespace {

// These names go into "tree_oak_0" and the like, and Draw cuts them out again between the first
// and the last underscore to hand them to Tree. A name added here has to be one that Tree knows.
constexpr std::array kTrees = {"oak",    "maple",   "poplar",        "pine",  "snowPine", "cypress", "palm",
                               "acacia", "blossom", "japaneseMaple", "birch", "beech",    "cactus"};
// Shapes for each kind, numbered 0 to 3. Draw turns the number into the second argument of Tree by
// number * 7 + 1, which gives 1, 8, 15 and 22.
constexpr int kTreeShapes = 4;

struct Car {
  const char* paint;
  float length, height;  // of the body
  float back, front;     // of the cabin: shares of the length
  float roof;
  bool taxi = false;
};
// The place in this list is the number in "car_0" to "car_6". The number after the last one,
// "car_7", stands for the bus, so a car added here moves the bus on by one.
constexpr std::array<Car, 7> kCars = {{{"#EE5A4A", 3.7f, 1.05f, -0.3f, 0.22f, 1.72f},
                                       {"#FFC93A", 4, 1, -0.26f, 0.2f, 1.65f, true},
                                       {"#4FA9E6", 3.7f, 1.05f, -0.47f, 0.2f, 1.75f},
                                       {"#58BE93", 4.1f, 1, -0.28f, 0.2f, 1.65f},
                                       {"#FFF6E8", 4.1f, 1.2f, -0.47f, 0.2f, 2},
                                       {"#9B6BD6", 3.5f, 1.05f, -0.46f, 0.24f, 1.78f},
                                       {"#2FB3A6", 4.5f, 1.25f, -0.49f, 0.36f, 2.35f}}};

// Puts four wheels at plus and minus side and along. The height of the axle equals the radius, so
// the tyres touch the ground at zero whatever their size.
void AddWheels(Shape& car, float side, float along, float radius) {
  for (float x : {-side, side}) {
    for (float z : {-along, along}) {
      Shape wheel;
      // The wheel is turned around the upright axis, lying flat, with its outer face upwards. The
      // light cap reaches up to 0.19, beyond the tyre's 0.16, so it stays visible.
      wheel.Of("#3F3A3A").Lathe({},
                                std::array<Vector2, 5>{{{0, -0.13f},
                                                        {radius * 0.9f, -0.13f},
                                                        {radius, -0.08f},
                                                        {radius, 0.12f},
                                                        {radius * 0.6f, 0.16f}}},
                                18);
      wheel.Of("#F1ECE2").Lathe({}, std::array<Vector2, 2>{{{radius * 0.6f, 0.15f}, {0, 0.19f}}}, 12);
      // A turn of 90 degrees around z brings the upper side of the wheel to the left, and one of
      // 270 degrees brings it to the right. So the caps look outwards on both sides of the car.
      car.Add(wheel,
              engine::Placement({x, radius, z}, engine::Quaternion::FromEuler({0, 0, x < 0 ? 90.f : 270.f}),
                                Vector3::One()));
    }
  }
}

// A soft dark patch, since what moves throws no shadow.
void AddShadow(Shape& car, float half, float length) {
  // Both half and length are counted from the middle, so the patch is twice as long and wide as
  // the arguments say. It lies at 0.03, just above the level on which wheels and feet stand.
  car.Of("art/soft_shadow")
      .PictureQuad({-half, 0.03f, -length}, {half, 0.03f, -length}, {half, 0.03f, length},
                   {-half, 0.03f, length});
}

// A round rectangle, seen from above.
struct CarRing {
  // The two ends are given one by one instead of as a half length, because a cabin need not sit in
  // the middle of the car. The sides are symmetric around x = 0.
  float height, half, back, front;

  // Corners are 15 degrees apart: 0 is the right side, 6 the front, 12 the left side and 18 the
  // back. The number goes straight into an angle, so one beyond 24 goes round again, and 26 lies
  // where 2 does.
  Vector3 At(int corner) const {
    // An exponent below one pushes the points outwards from an ellipse towards a rectangle. At 45
    // degrees the cosine of 0.707 becomes about 0.86, so the corner bulges while the middles of
    // the sides stay where they are. The power is taken of the absolute value, since a negative
    // base has no real result here, and copysign gives the sign back.
    constexpr float square = 0.42f;
    const float angle = 6.2832f * float(corner) / kCorners, x = std::cos(angle), z = std::sin(angle);
    return {std::copysign(half * std::pow(std::abs(x), square), x), height,
            (back + front) / 2 + std::copysign((front - back) / 2 * std::pow(std::abs(z), square), z)};
  }
  // Hull uses this for walls and top alike. DrawCar names corners by number for glints and
  // pillars, and those numbers rest on 24; with another count they would point at other places of
  // the car.
  static constexpr int kCorners = 24;
};

// From ring to ring, and closed above the last one.
Shape Hull(std::span<const CarRing> rings, std::string_view color) {
  // Joins neighbouring rings by a belt of four-cornered faces, so the rings have to come in order
  // from the lowest to the highest. At least one is needed, because the top is made from the last.
  // Nothing closes the first ring, so a hull is open below.
  Shape hull;
  hull.Of(color);
  for (size_t i = 1; i < rings.size(); ++i)
    for (int k = 0; k < CarRing::kCorners; ++k) {
      const Vector3 a = rings[i - 1].At(k), b = rings[i - 1].At(k + 1);
      // Twice the way from the middle of the lower ring to the middle of this edge, with 0.2 added
      // upwards. The y of a and b is the same and cancels out. The direction tells FaceToward
      // which side is outside; without taking off the middle, a cabin that lies behind z = 0 could
      // have its front faces turned inwards.
      const float middle = (rings[i - 1].back + rings[i - 1].front) / 2;
      FaceToward(hull, {a, b, rings[i].At(k + 1), rings[i].At(k)},
                 a + b - Vector3{0, 2 * a.y - 0.2f, 2 * middle});
    }
  std::vector<Vector3> top;
  for (int k = 0; k < CarRing::kCorners; ++k) top.push_back(rings.back().At(k));
  FaceToward(hull, top, Vector3::Up());
  SmoothNormals(hull, 70);
  return hull;
}

// As wood and tin would have it: a round body, a cabin with glass on all sides, large wheels.
Shape DrawCar(const Car& car) {
  // Builds the car from the body up: body, glass, roof, pillars, then lamps and wheels. The front
  // looks towards positive z, and half is half of the width.
  constexpr float half = 0.95f, low = 0.3f, narrow = 0.17f;
  // For the first car these come out as end 1.85, back -1.11, front 0.814, sill 1.0, top 1.59,
  // rear -0.61 and nose 0.314. The roof begins 0.5 ahead of the cabin's foot at the back, so the
  // window slopes; for a back below -0.4 it is 0.14, as for a van. The sill lies 0.05 below the
  // top of the body, so no gap shows between them.
  const float end = car.length / 2, back = car.length * car.back, front = car.length * car.front,
              sill = car.height - 0.05f, top = car.roof - 0.13f,
              rear = back + (car.back < -0.4f ? 0.14f : 0.5f), nose = front - 0.5f;
  // A ring of the body, drawn in by inset at the sides and the back and by 1.4 times as much in
  // front, so the nose is rounder than the tail.
  auto Body = [&](float height, float inset) {
    return CarRing{height, half - inset, inset - end, end - 1.4f * inset};
  };
  // The body is widest at 0.42 below its top and drawn in above and below. That ring has to lie
  // above the second one at 0.42, so a body must be higher than 0.84; the lowest in kCars is 1,
  // which puts it at 0.58.
  Shape shape = Hull(
      std::array{Body(low, 0.1f), Body(low + 0.12f, 0.02f), Body(car.height - 0.42f, 0),
                 Body(car.height - 0.2f, 0.03f), Body(car.height - 0.07f, 0.1f), Body(car.height, 0.24f)},
      car.paint);
  // The cabin narrows towards its roof. Its glass mirrors the sky.
  const CarRing foot{sill, half - 0.09f, back + 0.06f, front}, rim{top, half - 0.09f - narrow, rear, nose};
  Shape glass = Hull(std::array{foot, rim}, "#3F6678");
  // Hull draws in one colour, so the glass is a single part. Its corners lie either at the sill or
  // at the top; the upper ones are made light while the lower ones stay dark, and the colour runs
  // from one to the other across the pane.
  for (Vertex& corner : glass.parts[0].corners)
    if (corner.position.y > sill + 0.1f) corner.color = *Color::Parse("#A9DBEC");
  shape.Add(glass);
  // Draws a slanting stripe of light on the glass between two corners of the rings. Start and wide
  // are shares of the way from one corner to the other.
  auto Glint = [&](int from, int to, float start, float wide) {  // between two of its corners
    // The two corners minus twice the middle of the foot give the way outwards, level because the
    // sill cancels out. At a length of 0.035 it lifts the stripe off the glass, which would
    // otherwise lie in the same plane.
    const Vector3 out =
        (foot.At(from) + foot.At(to) - Vector3{0, 2 * sill, back + front}).Normalized() * 0.035f;
    // Goes along the foot and along the rim by the same share, and then from the one to the other
    // by up. So a point stays on the leaning pane, however much narrower the rim is.
    auto At = [&](float along, float up) {
      return engine::Lerp(engine::Lerp(foot.At(from), foot.At(to), along),
                          engine::Lerp(rim.At(from), rim.At(to), along), up) +
             out;
    };
    // The upper end is shifted by 0.16 along the pane, which makes the stripe slant. It runs from
    // 0.12 to 0.9 of the height and so keeps clear of the sill and the roof.
    FaceToward(
        shape.Of("#D9F1F8"),
        {At(start, 0.12f), At(start + wide, 0.12f), At(start + wide + 0.16f, 0.9f), At(start + 0.16f, 0.9f)},
        out);
  };
  // Corners 4 to 8 lie around 6, the middle of the front, so these two are on the windscreen: a
  // broad stripe and a thin one beside it.
  Glint(4, 8, 0.2f, 0.16f);
  Glint(4, 8, 0.44f, 0.06f);
  // The left window lies around corner 12 and the right one around 24, which is 0 again. Its end,
  // 26, is beyond the count and still right, because At makes an angle of it.
  for (int side : {10, 22}) Glint(side, side + 4, 0.16f, 0.1f);
  // The roof starts 0.03 below the upper edge of the glass and a little outside it, so it covers
  // the edge. Then it widens to a brim and draws in twice towards the top. Hull closes the last
  // ring, which is why the highest one is the smallest.
  shape.Add(Hull(std::array{CarRing{top - 0.03f, rim.half + 0.01f, rear - 0.03f, nose + 0.04f},
                            CarRing{top + 0.03f, rim.half + 0.03f, rear - 0.05f, nose + 0.07f},
                            CarRing{car.roof - 0.03f, rim.half - 0.06f, rear + 0.04f, nose - 0.03f},
                            CarRing{car.roof, rim.half - 0.2f, rear + 0.2f, nose - 0.18f}},
                 car.paint));
  shape.Of(car.paint);
  // Corners 3, 9, 15 and 21 are the four corners of the cabin, at 45 degrees between the sides and
  // the ends. The pillars run from foot to rim and so lean as the glass does.
  for (int corner : {3, 9, 15, 21}) shape.Beam(foot.At(corner), rim.At(corner), 0.12f, 0.12f);
  // The pillars in the middle of both sides are half as thick, and part the front window from the
  // rear one.
  for (int corner : {0, 12}) shape.Beam(foot.At(corner), rim.At(corner), 0.06f, 0.12f);
  for (float way : {-1.f, 1.f}) {
    const float bumper = way * end;
    shape.Of("#F1ECE2").SoftBox({-half + 0.14f, low + 0.02f, std::min(bumper, bumper - way * 0.2f)},
                                {half - 0.14f, low + 0.24f, std::max(bumper, bumper + way * 0.09f)}, 0.08f);
    // Here way picks the left or right side. The places along the car, 0.62 of the half length,
    // and the height of 0.42 are the same as in the call of AddWheels below; arches and wheels
    // have to be moved together.
    for (float z : {-end * 0.62f, end * 0.62f}) {  // arches over the wheels
      Shape arch;
      arch.Of("#3A3436").Lathe({}, std::array<Vector2, 2>{{{0.52f, 0}, {0, 0.01f}}}, 16);
      // The disc lies 0.004 outside the widest ring of the body, otherwise the paint would cover
      // it. Its radius of 0.52 against the wheel's 0.42 leaves a dark edge of 0.1 around the tyre.
      shape.Add(arch, engine::Placement({way * (half + 0.004f), 0.42f, z},
                                        engine::Quaternion::FromEuler({0, 0, way < 0 ? 90.f : 270.f}),
                                        Vector3::One()));
    }
  }
  shape.Of("#4A4448").SoftBox({-0.36f, car.height - 0.46f, end - 0.1f},
                              {0.36f, car.height - 0.3f, end + 0.02f}, 0.04f);
  // The white and yellow lamps sit at the positive end, the front, and the red ones at the other
  // end. The yellow ball is smaller but lies 0.06 further ahead, so it shows in the middle of the
  // white one.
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

// Half and length are both counted from the middle, so the bus is 2.4 wide and 8.6 long.
Shape DrawBus() {
  Shape bus;
  constexpr float half = 1.2f, length = 4.3f;
  bus.Of("#FFC93A").SoftBox({-half, 0.4f, -length}, {half, 2.95f, length}, 0.24f);
  bus.Of("#F4EFE6").Box({-half - 0.01f, 0.95f, -length + 0.3f}, {half + 0.01f, 1.15f, length - 0.3f});
  bus.Of("#6F9DB3");
  for (int i = 0; i < 6; ++i) {
    // A box goes through the whole bus and stands 0.015 out of both sides, so one box makes a
    // window on the left and one on the right. They are 1.02 long at steps of 1.28: the first
    // starts at -3.85 and the sixth ends at 3.57.
    float z = -length + 0.45f + 1.28f * float(i);
    bus.Box({-half - 0.015f, 1.45f, z}, {half + 0.015f, 2.4f, z + 1.02f});
  }
  // The same done lengthwise: one box makes the windscreen and the rear window.
  bus.Box({-half + 0.25f, 1.3f, -length - 0.015f}, {half - 0.25f, 2.5f, length + 0.015f});
  AddWheels(bus, half - 0.06f, length - 1.3f, 0.5f);
  AddShadow(bus, half + 0.6f, length + 0.6f);
  return bus;
}

// Stacks dark frame, red body, cream upper part and roof. Each layer begins a little below the end
// of the one under it, so no slit is left between them. It has a shadow but no wheels.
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
    // Windows reach to 0.03 inside the half width, the cream wall to 0.06, so the glass stands
    // 0.03 out of the wall on both sides. Should the wall become wider, the windows have to follow
    // or they vanish in it.
    car.Box({-half + 0.03f, sill + 0.05f, z}, {half - 0.03f, top - 0.2f, z + 1});
  }
  car.Box({-half + 0.35f, sill + 0.05f, -length + 0.2f}, {half - 0.35f, top - 0.2f, length - 0.2f});
  car.Of(paint).SoftBox({-half - 0.12f, top - 0.05f, -length - 0.1f},
                        {half + 0.12f, top + 0.3f, length + 0.1f}, 0.15f);
  car.Of(cream).SoftBox({-half + 0.5f, top + 0.2f, -length + 0.9f}, {half - 0.5f, top + 0.65f, length - 0.9f},
                        0.15f);
  // One golden lamp at both ends, which makes the car look alike whichever way it goes.
  for (const float end : {-length, length}) car.Of(gold).Ball({0, 1.05f, end}, {0.28f, 0.28f, 0.12f}, 8);
  AddShadow(car, half + 0.6f, length + 0.6f);
  return car;
}

// The dog is modelled on its own with its paws at zero and its nose towards positive z, then
// placed and turned as a whole. Legs, head and tail have no Of before them and take the coat's
// colour.
void AddDog(Shape& shape, const Vector3& at, float turn, std::string_view coat = "#C98B52") {
  Shape dog;
  dog.Of(coat).SoftBox({-0.14f, 0.18f, -0.34f}, {0.14f, 0.46f, 0.24f}, 0.08f);
  for (float x : {-0.09f, 0.09f})
    for (float z : {-0.26f, 0.16f}) dog.Box({x - 0.045f, 0, z - 0.045f}, {x + 0.045f, 0.22f, z + 0.045f});
  dog.Ball({0, 0.58f, 0.3f}, {0.19f, 0.18f, 0.2f}, 7);
  dog.Beam({0, 0.42f, -0.32f}, {0, 0.66f, -0.46f}, 0.06f, 0.06f);
  dog.Of("#FFF6E8").Ball({0, 0.52f, 0.46f}, {0.1f, 0.09f, 0.1f}, 6);
  dog.Of("#6B4128");
  for (float x : {-0.18f, 0.18f}) dog.Ball({x, 0.58f, 0.26f}, {0.05f, 0.14f, 0.09f}, 5);
  dog.Of("#33231E").Ball({0, 0.55f, 0.56f}, {0.04f, 0.035f, 0.03f}, 5);
  shape.Add(dog, at, turn);
}

// Looks up at whoever sees the town, unless there is something else to look at.
constexpr float kTaller = 1.14f;

// With a face for who sees the town.
Stance TurnedToViewer(Stance stance, float turn) {
  // A turn or nod of zero means that nothing was asked for. The head then turns towards 50 degrees
  // as seen from the town, less the turn of the body, but by no more than 50 to either side. A
  // body at 30 gives 20; at -25 it gives 75, cut to 50; at 270 the difference of -220 becomes 140
  // the short way round, and again 50. Whoever should look straight ahead therefore needs a small
  // turn other than zero.
  constexpr float viewer = 50, farthest = 50;
  if (stance.turn == 0) stance.turn = std::clamp(std::remainder(viewer - turn, 360.f), -farthest, farthest);
  if (stance.nod == 0) stance.nod = -10;
  return stance;
}

// Places a person of a scene, enlarged by kTaller. The same turn goes into the stance and into the
// place, since the head is set relative to the body. Things for the hands are drawn outside of
// this and have to allow for the enlargement.
void AddPerson(Shape& shape, Seen seen, Who who, const Vector3& at, float turn, const Stance& stance = {}) {
  shape.Add(DrawPerson(who, TurnedToViewer(stance, turn), seen), at, turn, kTaller);
}

constexpr float kContractor = 0.86f;  // fits through doors
// Where his right hand goes, in the measure of the man before he is shrunk by kContractor.
constexpr Vector3 kNailing{0.24f, 0.72f, 0.5f};

// Below the trestle, and a few on the board.
void AddShavings(Shape& shape) {
  // The first five shavings lie on the board at 0.72, just above its upper side of 0.7, and the
  // other thirteen on the ground. The which in Random gives angle, distance and the rest numbers
  // of their own; with the same one they would depend on each other.
  for (unsigned i = 0; i < 18; ++i) {
    auto Random = [&](float low, float high, int which) {
      return low + (high - low) * Noise::Random(i + 500, which);
    };
    const bool isOnBoard = i < 5;
    // The square root spreads the shavings evenly over the disc. Without it they would crowd in
    // the middle, as a small ring has less room than a large one. The depth is pressed to 0.7 of
    // the width, so the patch reaches 0.65 to the sides and 0.455 to front and back.
    const float angle = Random(0, 6.28f, 1), away = 0.65f * std::sqrt(Random(0, 1, 2));
    const Vector3 at = isOnBoard
                           ? Vector3{Random(-0.6f, 0.3f, 3), 0.72f, Random(0.5f, 0.62f, 4)}
                           : Vector3{std::cos(angle) * away, 0.02f, 0.62f + std::sin(angle) * away * 0.7f},
                  along = Vector3{std::cos(3 * angle), 0.25f, std::sin(3 * angle)} * Random(0.035f, 0.06f, 5);
    shape.Of(i % 3 ? "#D9B27A" : "#EBCB98").Beam(at - along, at + along, 0.045f, 0.02f);
  }
}

// At his trestle, with all but the arm that swings the hammer.
Shape DrawContractor() {
  // Moved shrinks what has been drawn so far, which is the man. Trestle, shavings and box are
  // added afterwards and keep the measures written here; drawn before it, they would shrink with
  // him.
  Shape man = DrawPerson(Who::Contractor,
                         {.left = {}, .right = kNailing, .turn = -16, .nod = -9, .tilt = 6, .lean = 5},
                         Seen::FromNear)
                  .Moved({}, 0, kContractor);
  man.Of("#D99F62").SoftBox({-0.6f, 0.58f, 0.38f}, {0.6f, 0.65f, 0.74f}, 0.02f);
  // The legs stand at 1.1 times the x at which they meet the top, so they spread a little towards
  // the ground.
  for (float x : {-0.45f, 0.45f})
    for (float z : {0.44f, 0.68f}) man.Of("#B07A49").Beam({x * 1.1f, 0, z}, {x, 0.6f, z}, 0.07f, 0.07f);
  man.Of("#E6C189").SoftBox({-0.75f, 0.65f, 0.48f}, {0.7f, 0.7f, 0.64f}, 0.01f);
  AddShavings(man);
  man.Of("#EE5A4A").SoftBox({-0.95f, 0, 0.05f}, {-0.55f, 0.2f, 0.3f}, 0.03f);  // his box
  man.Of("#D2DCE4").Beam({-0.9f, 0.28f, 0.175f}, {-0.6f, 0.28f, 0.175f}, 0.04f, 0.04f);
  return man;
}

// From the shoulder on.
Shape DrawContractorArm() {
  // The arm has its shoulder at the origin, so it can be turned around that point to swing. The
  // hammer is added to the same shape and moves along with it, but after Moved, so it is not
  // shrunk.
  Shape arm = DrawArm(Who::Contractor, {0, -0.06f, 0.46f}, Seen::FromNear).Moved({}, 0, kContractor);
  arm.Of("#D99F62").Beam({0, -0.12f, 0.44f}, {0, 0.18f, 0.5f}, 0.05f, 0.05f);
  arm.Of("#9AA9B5").SoftBox({-0.06f, 0.14f, 0.38f}, {0.06f, 0.26f, 0.64f}, 0.02f);
  return arm;
}

void AddPram(Shape& shape, const Vector3& at, Seen seen) {
  // Balls of the pram get twice as many sides when seen close up. The wheels keep their eight in
  // both cases.
  const int sides = seen == Seen::CloseUp ? 20 : 10;
  Shape pram;
  pram.Of("#1FB0A2").SoftBox({-0.28f, 0.34f, -0.4f}, {0.28f, 0.66f, 0.42f}, 0.13f);
  pram.Of("#FFF1DA").Ball({0, 0.66f, 0.24f}, {0.3f, 0.36f, 0.26f}, sides);
  pram.Of("#F6C8A0").Ball({0, 0.78f, -0.04f}, {0.16f, 0.15f, 0.14f}, sides);
  pram.Of("#FFCB3D").SoftBox({-0.24f, 0.6f, -0.38f}, {0.24f, 0.71f, -0.1f}, 0.05f);
  pram.Of("#D2DCE4").Beam({0, 0.62f, -0.36f}, {0, 0.84f, -0.62f}, 0.5f, 0.05f);
  // Two bars on each side cross each other like an X, from the lower frame to the body. They take
  // the grey of the handle drawn before.
  for (float x : {-0.26f, 0.26f}) {
    pram.Beam({x, 0.16f, -0.28f}, {x, 0.42f, 0.2f}, 0.05f, 0.05f);
    pram.Beam({x, 0.16f, 0.3f}, {x, 0.42f, -0.18f}, 0.05f, 0.05f);
  }
  for (float z : {-0.28f, 0.3f})
    for (float x : {-0.3f, 0.3f}) pram.Of("#4A3728").Ball({x, 0.17f, z}, {0.05f, 0.17f, 0.17f}, 8);
  shape.Add(pram, at);
}

constexpr Vector3 kGreeting{0.34f, 0.28f, 0.16f};  // from her shoulder

// The stance of the person in the wheelchair uses this as the height of the seat, and
// AddWheelchair draws a cushion from 0.42 to 0.54 around it. If one changes, the other has to, or
// the person floats or sinks in.
constexpr float kSeat = 0.5f;  // of a wheelchair

// The large wheels have their axle at 0.44, which is their radius, and the small ones at 0.12, so
// all four stand on the ground. The chair is drawn around the sitting person and has no place of
// its own.
void AddWheelchair(Shape& shape) {
  for (float side : {-1.f, 1.f}) {
    Shape wheel;
    wheel.Of("#4A3728").Lathe(
        {}, std::array<Vector2, 4>{{{0.36f, -0.03f}, {0.44f, -0.03f}, {0.44f, 0.04f}, {0.36f, 0.04f}}}, 16);
    wheel.Of("#FFCB3D").Lathe({}, std::array<Vector2, 2>{{{0.37f, 0.02f}, {0, 0.05f}}}, 12);
    // Turning by -90 times side lets the yellow disc look outwards on the left as well as on the
    // right.
    shape.Add(wheel, engine::Placement({side * 0.44f, 0.44f, -0.06f},
                                       engine::Quaternion::FromEuler({0, 0, -90 * side}), Vector3::One()));
    shape.Of("#4A3728").Ball({side * 0.3f, 0.12f, 0.56f}, {0.05f, 0.12f, 0.12f}, 8);
    shape.Of("#EE3B37").Beam({side * 0.36f, 0.5f, -0.3f}, {side * 0.36f, 1.12f, -0.42f}, 0.07f, 0.07f);
    shape.Beam({side * 0.36f, 0.5f, -0.3f}, {side * 0.3f, 0.16f, 0.56f}, 0.07f, 0.07f);
  }
  // Seat and back have no Of and go on in the red of the bars, as the beam before them was the
  // last thing drawn. A new colour in the loop above would change them too.
  shape.SoftBox({-0.38f, 0.42f, -0.34f}, {0.38f, 0.54f, 0.3f}, 0.04f);
  shape.SoftBox({-0.38f, 0.54f, -0.44f}, {0.38f, 1, -0.32f}, 0.04f);
}

// Everybody has something to do.
const std::array<Stance, kTownspeople.size() + kChildren> kStances = {
    {{.right = Vector3{0.44f, 0.74f, 0.3f}, .turn = 12, .nod = -10, .tilt = 8, .walks = true},
     {.left = Vector3{-0.68f, 0.64f, 0.08f},
      .right = Vector3{0.68f, 0.64f, 0.08f},
      .turn = 62,
      .nod = -8,
      .tilt = -7,
      .walks = true},
     {.left = Vector3{-0.22f, 0.84f, 0.44f},
      .right = Vector3{0.22f, 0.84f, 0.44f},
      .turn = 14,
      .nod = -14,
      .tilt = 9,
      .lean = 5,
      .walks = true},
     {.right = Vector3{0.42f, 0.66f, 0.34f}, .turn = -14, .nod = -16, .lean = 24, .sway = -5},
     {.right = Vector3{0.5f, 1.08f, 0.22f}, .turn = 58, .nod = -8, .walks = true},
     {.right = Vector3{0.34f, 0.76f, 0.42f}, .turn = 14, .nod = -8, .tilt = 8, .lean = 9},
     {.left = Vector3{-0.08f, 0.66f, 0.5f},
      .right = Vector3{0.6f, 0.9f, 0.34f},
      .turn = 16,
      .nod = -12,
      .tilt = 13,
      .sway = 7},
     {.right = {}, .turn = 8, .nod = -12, .tilt = 10, .sway = 3},
     {.left = Vector3{-0.3f, 1.04f, 0.5f},
      .right = Vector3{0.36f, 0.84f, -0.1f},
      .turn = 20,
      .nod = -8,
      .lean = 14,
      .walks = true},
     {.right = Vector3{0.32f, 0.84f, 0.42f}, .turn = 24, .nod = -10, .tilt = 8, .walks = true},
     {.left = Vector3{-0.3f, 0.84f, 0.44f},
      .right = Vector3{0.3f, 0.84f, 0.44f},
      .nod = -4,
      .tilt = 6,
      .sits = true,
      .seat = kSeat},
     {.left = Vector3{-0.17f, 0.92f, 0.46f},
      .right = Vector3{0.17f, 0.92f, 0.46f},
      .turn = -10,
      .nod = -12,
      .tilt = -8},
     {.left = Vector3{-0.28f, 0.74f, 0.4f}, .right = Vector3{0.44f, 0.94f, 0.3f}, .turn = 10, .nod = -12},
     {.right = Vector3{0.4f, 0.9f, 0.12f}, .turn = 10, .nod = -12, .tilt = 6},
     {.left = Vector3{-0.42f, 0.78f, 0.1f},
      .right = Vector3{0.42f, 0.62f, -0.06f},
      .nod = -10,
      .tilt = 8,
      .lean = 8,
      .stride = 0.42f}}};

// Adds what a person carries or has nearby, by the same number that picks the person and the
// stance. The places are chosen to meet the hands in kStances: the leash of 0 begins at 0.44,
// 0.74, where that stance has its right hand. Numbers without a case, such as 7 and 8, get
// nothing.
void AddBelongings(Shape& s, unsigned number, Seen seen) {
  switch (number) {
    case 0:
      s.Of("#D8372F").Beam({0.44f, 0.74f, 0.34f}, {0.64f, 0.62f, 1.2f}, 0.03f, 0.03f);
      AddDog(s, {0.66f, 0, 1.15f}, 8);
      break;
    case 1:  // has been shopping
      for (float side : {-1.f, 1.f}) {
        const float x = side * 0.74f;
        s.Of(side < 0 ? "#FF6F5E" : "#FFCB3D")
            .SoftBox({x - 0.15f, 0.08f, -0.12f}, {x + 0.15f, 0.52f, 0.3f}, 0.04f);
        s.Of("#FFF1DA").SoftBox({x - 0.11f, 0.44f, -0.08f}, {x + 0.11f, 0.56f, 0.26f}, 0.03f);
      }
      break;
    case 2:  // takes the baby out
      // At this distance the handle of the pram, at z = -0.62 and 0.84 high, comes to z = 0.46.
      // The hands of this stance are at 0.84 and 0.44, so they hold it.
      AddPram(s, {0, 0, 1.08f}, seen);
      break;
    case 3:  // has time
      s.Of("#8A5A3A").Beam({0.42f, 0, 0.4f}, {0.42f, 0.7f, 0.38f}, 0.055f, 0.055f);
      s.Beam({0.42f, 0.7f, 0.28f}, {0.42f, 0.7f, 0.48f}, 0.06f, 0.06f);
      break;
    case 4:  // on the way to a roof
      for (float y : {1.02f, 1.3f}) s.Of("#D99F62").Beam({0.6f, y, -1.4f}, {0.6f, y, 1.4f}, 0.065f, 0.065f);
      // Six rungs from -1.2 to 1.2 in steps of 0.48; the limit of 1.3 leaves room for rounding, so
      // the last one is not lost.
      for (float z = -1.2f; z < 1.3f; z += 0.48f) s.Box({0.57f, 1.02f, z}, {0.63f, 1.3f, z + 0.065f});
      break;
    case 5:  // waters the flowers
      s.Of("#2E9FF0").Cylinder({0.36f, 0.48f, 0.58f}, 0.17f, 0.28f, 9);
      s.Beam({0.38f, 0.54f, 0.7f}, {0.42f, 0.86f, 1.02f}, 0.06f, 0.06f);
      s.Of("#C9764F").Lathe({0.46f, 0, 1.2f}, std::array<Vector2, 3>{{{0.16f, 0}, {0.25f, 0.3f}, {0, 0.3f}}},
                            8);
      s.Of("#69B04C").Ball({0.46f, 0.42f, 1.2f}, {0.28f, 0.2f, 0.28f}, 7);
      s.Of("#FF6F5E").Ball({0.38f, 0.62f, 1.26f}, {0.12f, 0.1f, 0.12f}, 6);
      s.Of("#FFCB3D").Ball({0.58f, 0.58f, 1.14f}, {0.1f, 0.09f, 0.1f}, 6);
      break;
    case 6:  // plays a song
      s.Of("#D98A45").Ball({-0.14f, 0.62f, 0.38f}, {0.27f, 0.25f, 0.09f}, 10);
      s.Ball({0.12f, 0.72f, 0.38f}, {0.2f, 0.19f, 0.085f}, 9);
      s.Of("#6B4128").Beam({0.1f, 0.7f, 0.44f}, {0.76f, 0.98f, 0.4f}, 0.08f, 0.05f);
      s.Ball({-0.04f, 0.66f, 0.44f}, {0.08f, 0.08f, 0.05f}, 7);
      break;
    case 9:  // has bought flowers
      s.Of("#FFF6E8").Lathe({0.32f, 0.7f, 0.5f}, std::array<Vector2, 2>{{{0.03f, 0}, {0.2f, 0.42f}}}, 8);
      s.Of("#69B04C").Ball({0.32f, 1.12f, 0.5f}, {0.23f, 0.1f, 0.23f}, 8);
      for (const auto& [x, z, color] :
           {std::tuple{-0.1f, 0.08f, "#FFCB3D"}, {0.1f, 0.08f, "#FF9DB6"}, {0, -0.1f, "#EE3B37"}})
        s.Of(color).Ball({0.32f + x, 1.2f, 0.5f + z}, {0.1f, 0.09f, 0.1f}, 7);
      break;
    case 10:  // reads the news
      AddWheelchair(s);
      // The paper has two halves that meet at z = 0.56 and come back to 0.46 at the outer edges,
      // as if folded in the middle. The grey lines follow the same slope a little in front.
      for (float side : {-1.f, 1.f}) {
        s.Of("#FFF6E8").Beam({0, 1.12f, 0.56f}, {side * 0.36f, 1.12f, 0.46f}, 0.025f, 0.46f);
        s.Of("#8A949C").Beam({side * 0.08f, 1.2f, 0.58f}, {side * 0.3f, 1.2f, 0.52f}, 0.02f, 0.08f);
      }
      break;
    case 11:  // collects sights
      s.Of("#3F4A52").SoftBox({-0.17f, 0.86f, 0.42f}, {0.17f, 1.08f, 0.58f}, 0.04f);
      s.Of("#D2DCE4").Ball({0, 0.97f, 0.6f}, {0.09f, 0.09f, 0.07f}, 9);
      s.Of("#33231E").Ball({0, 0.97f, 0.64f}, {0.06f, 0.06f, 0.05f}, 8);
      break;
    case 12:  // brings fresh bread
      s.Of("#D99F62").SoftBox({-0.42f, 0.5f, 0.34f}, {-0.06f, 0.86f, 0.6f}, 0.05f);
      for (float x : {-0.34f, -0.24f, -0.14f})
        s.Of("#E9A650").Beam({x, 0.7f, 0.47f}, {x * 1.3f, 1.16f, 0.5f}, 0.1f, 0.1f);
      break;
  }
}

// Without the limbs that move.
Shape DrawTownsman(unsigned number, Seen seen) {
  // The at throws when there is no such person, before the number is used for the stance. That
  // matters because children's stances follow in the same array, and a number too large would find
  // one of those.
  Shape townsman = DrawPerson(kTownspeople.at(number), kStances[number], seen);
  AddBelongings(townsman, number, seen);
  // Those who walk move, so they bring their own dark patch with them. The stance's walks decides
  // this, and has to fit the walkers whose legs are drawn apart as "leg_" shapes.
  if (kStances[number].walks) AddShadow(townsman, 0.6f, 0.6f);
  return townsman;
}

Shape DrawChild(unsigned number, Seen seen) {
  // The stances of the children come after those of the townspeople, so child 0 has the first one
  // behind the last grown-up. A townsman added without a stance at the same place would shift them
  // all.
  const Stance& stance = kStances[kTownspeople.size() + number];
  Shape child = DrawPerson(kChildrenInTown.at(number), stance, seen);
  if (number == 1) {  // after the ball
    child.Of("#FFF6E8").Ball({0.16f, 0.2f, 0.62f}, {0.2f, 0.2f, 0.2f}, 10);
    // The band is 0.203 wide against the ball's 0.2, just enough to show as a stripe around it.
    child.Of("#EE3B37").Ball({0.16f, 0.24f, 0.62f}, {0.203f, 0.07f, 0.203f}, 10);
    return child;
  }
  // The string starts at the right hand, which this stance must have set, as the value is taken
  // without asking. It ends at 1.9, inside the balloon, whose lower end is at 1.86.
  child.Of("#FBF7EF").Beam(*stance.right, {0.54f, 1.9f, 0.1f}, 0.022f, 0.022f);
  child.Of("#1FB0A2").Ball({0.56f, 2.2f, 0.1f}, {0.28f, 0.34f, 0.28f}, 10);
  return child;
}

// ---- Friends who have met on the square

struct Friend {
  // Somebody with a place in a scene. Place and turn belong to the scene, while the hands and the
  // turn of the head in the stance are relative to the person.
  Who who;
  Vector3 at;
  float turn;
  Stance stance;
};

// One sits on his father's shoulders and holds a balloon; an ice cream changes hands.
const std::array<std::array<Friend, 2>, kGroups> kFriends = {
    {{{{Who::Father,
        {},
        0,
        {.left = Vector3{-0.26f, 1.3f, 0.34f}, .right = Vector3{0.26f, 1.3f, 0.34f}, .nod = -6}},
       {Who::Toddler,
        {0, 1.94f, -0.24f},
        0,
        {.left = Vector3{-0.42f, 0.72f, 0.1f},
         .right = Vector3{0.42f, 0.74f, 0.1f},
         .nod = -6,
         .tilt = 8,
         .sits = true}}}},
     {{{Who::Grandmother,
        {-0.62f, 0, 0},
        70,
        {.right = Vector3{0.12f, 0.78f, 0.52f}, .turn = -34, .nod = -2, .tilt = 6, .lean = 9}},
       {Who::Boy,
        {0.42f, 0, 0.16f},
        -66,
        {.left = Vector3{-0.1f, 0.74f, 0.3f},
         .right = Vector3{0.1f, 0.74f, 0.3f},
         .turn = 34,
         .nod = -10}}}}}};

// The figures of a group keep their own size and the stances as written, without kTaller and
// without the turn towards the viewer, since they look at each other. The balloon and the ice
// cream are set to those sizes by hand. A number beyond the groups throws.
Shape DrawGroup(size_t number) {
  Shape s;
  for (const Friend& one : kFriends.at(number))
    s.Add(DrawPerson(one.who, one.stance, Seen::InGroup), one.at, one.turn);
  if (number == 0) {
    s.Of("#FBF7EF").Beam({0.42f, 2.46f, -0.16f}, {0.6f, 3.1f, -0.16f}, 0.022f, 0.022f);
    s.Of("#EE3B37").Ball({0.62f, 3.4f, -0.16f}, {0.28f, 0.34f, 0.28f}, 12);
    AddDog(s, {0.34f, 0, 0.95f}, -20);
  } else {
    s.Of("#E5A95C").Lathe({0.02f, 0.74f, 0.2f}, std::array<Vector2, 2>{{{0, 0}, {0.09f, 0.24f}}}, 8);
    s.Of("#FF9DB6").Ball({0.02f, 1.02f, 0.2f}, {0.13f, 0.12f, 0.13f}, 9);
    s.Of("#FFF6E8").Ball({0.02f, 1.15f, 0.2f}, {0.1f, 0.09f, 0.1f}, 8);
  }
  return s;
}

// OpenStage takes its floor from kStage, but BrassBand has the 0.22 written into its profile.
// Whoever changes kBandstand has to change it there as well, or the band floats or sinks in.
constexpr float kBandstand = 0.22f, kStage = 0.24f;  // how high they are

// BrassBand reads the places by order: first the trumpet, then the tuba, then the drum. The turn
// of 1 in all three stances is not zero, so TurnedToViewer leaves it and the players look ahead at
// their instruments.
const std::array<Friend, 3> kBand = {
    {{Who::IceCreamMan,
      {-1.35f, kBandstand, 0.6f},
      0,
      {.left = Vector3{-0.1f, 1.02f, 0.56f},
       .right = Vector3{0.12f, 1.02f, 0.5f},
       .turn = 1,
       .nod = -14,
       .lean = -6}},
     {Who::Mover,
      {0, kBandstand, -0.5f},
      0,
      {.left = Vector3{-0.3f, 0.8f, 0.4f}, .right = Vector3{0.3f, 0.9f, 0.4f}, .turn = 1}},
     {Who::Painter,
      {1.35f, kBandstand, 0.6f},
      0,
      {.left = Vector3{-0.34f, 0.94f, 0.5f}, .right = Vector3{0.36f, 1.06f, 0.5f}, .turn = 1, .sway = 5}}}};

// No turn or nod is given for either, so both look towards the viewer. The lady, turned by 30,
// gets a head turn of 20, and the baker, turned by -25, gets the most there is, 50.
const std::array<Friend, 2> kDancers = {
    {{Who::Lady,
      {-1.05f, kStage, -0.4f},
      30,
      {.left = Vector3{-0.5f, 1.5f, 0.1f}, .right = Vector3{0.54f, 1.1f, 0.16f}, .tilt = 8, .sway = 9}},
     {Who::Baker,
      {1.05f, kStage, -0.3f},
      -25,
      {.left = Vector3{-0.72f, 1.1f, 0.16f},
       .right = Vector3{0.66f, 1.24f, 0.08f},
       .tilt = -8,
       .sway = -8,
       .stride = 0.3f}}}};
// One number for three things: the person, the stance and the guitar in AddBelongings. DrawClothes
// uses it too, so the costume fits the same singer.
constexpr unsigned kSinger = 6;
constexpr Vector3 kSingersPlace{0, kStage, 0.75f};

using Outfit = Shape (*)(Who who, const Stance& stance);

// Clothes are shapes of their own that lie over people drawn elsewhere. So this has to repeat what
// AddPerson does, with the same turned stance, place and size; a difference in any of them would
// let the body show through.
Shape DrawClothesOfMusicians(std::span<const Friend> musicians, Outfit outfit) {
  Shape s;
  for (const Friend& one : musicians)
    s.Add(outfit(one.who, TurnedToViewer(one.stance, one.turn)), one.at, one.turn, kTaller);
  return s;
}

// The counterpart of DrawGroup: stance as written and no enlargement, because the group is drawn
// like that.
Shape DrawClothesOfGroup(size_t number, Outfit outfit) {
  Shape s;
  for (const Friend& one : kFriends.at(number)) s.Add(outfit(one.who, one.stance), one.at, one.turn);
  return s;
}

// Of "person_3" or "child_0" or "group_1" or "band".
Shape DrawClothes(std::string_view whose, size_t number, Outfit outfit) {
  // The beginning of the name has already been cut off, and number is what stood behind the last
  // underscore. For "band" and "stage" there is none, and number is not used. Whatever is neither
  // of these, nor a group nor a child, is taken for a person.
  if (whose == "band") return DrawClothesOfMusicians(kBand, outfit);
  if (whose == "stage") {
    Shape s = DrawClothesOfMusicians(kDancers, outfit);
    // OpenStage adds the singer without kTaller and with the stance as it is, unlike the dancers.
    // The costume does the same.
    s.Add(outfit(kTownspeople[kSinger], kStances[kSinger]), kSingersPlace);
    return s;
  }
  if (whose.starts_with("group_")) return DrawClothesOfGroup(number, outfit);
  return whose.starts_with("child_")
             ? outfit(kChildrenInTown.at(number), kStances[kTownspeople.size() + number])
             : outfit(kTownspeople.at(number), kStances[number]);
}

// ---- What one finds at the corners, and tells at home

void AddTable(Shape& shape, const Area& top, float height, std::string_view cloth) {
  // The cloth hangs down to 0.35 of the height and the legs go up to 0.4, so they end hidden
  // behind it. For a height of 1.1 that is 0.385 and 0.44. Area is given as left, back, right,
  // front.
  shape.Of(cloth).SoftBox({top.left, height * 0.35f, top.back}, {top.right, height, top.front}, 0.05f);
  for (float x : {top.left + 0.12f, top.right - 0.12f})
    for (float z : {top.back + 0.12f, top.front - 0.12f})
      shape.Of("#B98152").Box({x - 0.06f, 0, z - 0.06f}, {x + 0.06f, height * 0.4f, z + 0.06f});
}

Shape LemonadeStand(Seen seen) {
  Shape s;
  // The counter stands in the middle, the children behind it on negative z and 0.25 above the
  // ground, so they look over it. The customer stands in front, turned by 180 towards them.
  AddTable(s, {-1.3f, -0.5f, 1.3f, 0.5f}, 1.1f, "#FFCB3D");
  s.Of("#FFFDF6").Box({-1.31f, 0.42f, 0.5f}, {1.31f, 0.62f, 0.53f});
  for (float x : {-1.25f, 1.25f}) s.Of("#D99F62").Box({x - 0.06f, 0, -1.9f}, {x + 0.06f, 2.6f, -1.78f});
  s.Of("#FF6F5E").SoftBox({-1.5f, 2.2f, -1.96f}, {1.5f, 2.85f, -1.74f}, 0.06f);
  s.Of("#FFE04A");
  for (float x : {-0.8f, 0.f, 0.8f}) s.Ball({x, 2.52f, -1.72f}, {0.2f, 0.16f, 0.06f}, 8);
  s.Of("#CDEBF5").Cylinder({-0.7f, 1.1f, 0}, 0.17f, 0.44f, 9);
  // The lemonade is a little wider than the jug, 0.175 against 0.17, so it shows through as a
  // yellow part. It reaches from 1.12 to 1.4, while the jug ends at 1.54.
  s.Of("#FFE04A").Cylinder({-0.7f, 1.12f, 0}, 0.175f, 0.28f, 9);
  for (float x : {-0.1f, 0.2f, 0.5f}) s.Of("#FFE04A").Cylinder({x, 1.1f, 0.1f}, 0.08f, 0.18f, 7);
  AddPerson(s, seen, Who::Girl, {-0.5f, 0.25f, -1}, 0, {.right = Vector3{0.42f, 1.05f, 0.16f}, .tilt = 8});
  AddPerson(s, seen, Who::Boy, {0.6f, 0.25f, -1}, 0, {.turn = -14});
  AddPerson(s, seen, Who::Lady, {0.3f, 0, 1.7f}, 180, {.right = Vector3{0.2f, 0.86f, 0.5f}, .nod = 6});
  return s;
}

// The new owners carry their sofa in.
Shape MovingDay(Seen seen) {
  Shape s;
  s.Of("#FF6F5E").SoftBox({-1.3f, 0.5f, -0.5f}, {1.3f, 0.95f, 0.5f}, 0.12f);
  s.SoftBox({-1.3f, 0.8f, -0.5f}, {1.3f, 1.5f, -0.2f}, 0.12f);
  for (float x : {-1.3f, 1.02f}) s.SoftBox({x, 0.6f, -0.5f}, {x + 0.28f, 1.2f, 0.5f}, 0.1f);
  // Shared by both carriers, who stand at the ends of the sofa and are turned by 90 and 270, so
  // they face each other. Leaning back and a wide stride show that it is heavy.
  const Stance lifting{.left = Vector3{-0.3f, 0.66f, 0.44f},
                       .right = Vector3{0.3f, 0.66f, 0.44f},
                       .lean = -6,
                       .stride = 0.24f};
  AddPerson(s, seen, Who::Mover, {-1.8f, 0, 0}, 90, lifting);
  AddPerson(s, seen, Who::Neighbour, {1.8f, 0, 0}, 270, lifting);
  constexpr std::array cards = {"#DDA668", "#CF9656", "#E5B47A"};
  for (int i = 0; i < 5; ++i) {
    // The fifth box stands on the second. For i = 4 the remainders give x = -2.25 and z = 1.1, the
    // same as for i = 1, and it is lifted by 0.8 over a box that is 0.75 high.
    const Vector3 at{-3.2f + 0.95f * float(i % 3 % 2), i == 4 ? 0.8f : 0, 1.1f + 0.9f * float(i / 2 % 2)};
    s.Of(cards[size_t(i) % 3]).SoftBox(at, at + Vector3{0.8f, 0.75f, 0.75f}, 0.04f);
    s.Of("#FFF1DA").Box(at + Vector3{0.32f, 0.76f, 0}, at + Vector3{0.48f, 0.77f, 0.75f});
  }
  s.Of("#C9764F").Lathe({2.6f, 0, 1.4f}, std::array<Vector2, 3>{{{0.24f, 0}, {0.36f, 0.5f}, {0, 0.5f}}}, 9);
  s.Of("#69B04C").Ball({2.6f, 0.98f, 1.4f}, {0.5f, 0.6f, 0.5f}, 9);
  return s;
}

Shape IceCreamCart(Seen seen) {
  Shape s;
  s.Of("#FFF6E8").SoftBox({-0.95f, 0.45f, -0.55f}, {0.95f, 1.35f, 0.55f}, 0.12f);
  s.Of("#FF9DB6").Box({-0.97f, 0.85f, -0.57f}, {0.97f, 1.05f, 0.57f});
  for (float x : {-0.6f, 0.6f})
    for (float z : {-0.58f, 0.58f}) s.Of("#4A3728").Ball({x, 0.36f, z}, {0.36f, 0.36f, 0.08f}, 10);
  // The pole starts at 1.3, just below the top of the cart at 1.35, so it seems to be stuck into
  // it.
  AddParasol(s, {-0.8f, 1.3f, -0.4f}, 2.1f, 1.3f, "#FF6F5E");
  s.Of("#E5A95C").Lathe({-0.65f, 1.35f, 0.1f}, std::array<Vector2, 2>{{{0, 0}, {0.2f, 0.5f}}}, 8);
  s.Of("#FF9DB6").Ball({-0.65f, 1.98f, 0.1f}, {0.25f, 0.24f, 0.25f}, 9);
  s.Of("#FFF6E8").Ball({-0.65f, 2.22f, 0.1f}, {0.19f, 0.18f, 0.19f}, 8);
  AddPerson(s, seen, Who::IceCreamMan, {0.3f, 0, -1.1f}, 0,
            {.left = Vector3{-0.3f, 1.16f, 0.36f}, .tilt = 8});
  // With a turn of 170 the child faces the cart. No turn of the head is given, so it looks back
  // over the shoulder as far as TurnedToViewer allows, by -50.
  AddPerson(s, seen, Who::Toddler, {-0.5f, 0, 1.5f}, 170, {.right = Vector3{0.32f, 0.92f, 0.3f}, .nod = -14});
  AddPerson(s, seen, Who::Grandmother, {0.5f, 0, 2}, 190, {.lean = 8});
  AddDog(s, {1.3f, 0, 2.1f}, 215, "#F1E4CE");
  return s;
}

// Trumpet, sousaphone and drum, on a low stage.
Shape BrassBand(Seen seen) {
  constexpr std::string_view brass = "#F7B52C", inside = "#A9661C", rim = "#FFE39A";
  Shape s;
  s.Of("#7E4FB8").Lathe({}, std::array<Vector2, 3>{{{2.7f, 0}, {2.7f, 0.22f}, {0, 0.22f}}}, 20);
  s.Of("#FFC93A").Lathe({0, 0.1f, 0}, std::array<Vector2, 3>{{{2.74f, 0}, {2.78f, 0.06f}, {2.74f, 0.12f}}},
                        20);
  // The instruments are placed relative to their players, so moving someone in kBand takes the
  // instrument along. The heights added here already allow for players enlarged by kTaller.
  const Vector3 trumpet = kBand[0].at, tuba = kBand[1].at, drum = kBand[2].at;
  for (const Friend& one : kBand) AddPerson(s, seen, one.who, one.at, one.turn, one.stance);
  s.Of(brass).Beam(trumpet + Vector3{0, 1.2f, 0.5f}, trumpet + Vector3{0, 1.34f, 1.2f}, 0.1f, 0.1f);
  Shape bell;
  // One bell serves twice, as it is for the trumpet and 1.9 times as large for the tuba. It opens
  // upwards and is tipped forwards when placed, by 78 degrees for the trumpet and by 48 for the
  // tuba.
  bell.Of(brass).Lathe(
      {}, std::array<Vector2, 4>{{{0.05f, 0}, {0.08f, 0.26f}, {0.17f, 0.42f}, {0.35f, 0.5f}}}, 14);
  bell.Of(rim).Lathe({}, std::array<Vector2, 3>{{{0.35f, 0.5f}, {0.37f, 0.53f}, {0.31f, 0.53f}}}, 14);
  // This profile runs from the rim back down to the middle, which gives the bell a dark inner
  // side. Without it one would look through the funnel.
  bell.Of(inside).Lathe({}, std::array<Vector2, 3>{{{0.31f, 0.53f}, {0.13f, 0.4f}, {0, 0.2f}}}, 14);
  s.Add(bell, engine::Placement(trumpet + Vector3{0, 1.32f, 1.1f}, engine::Quaternion::FromEuler({78, 0, 0}),
                                Vector3::One()));
  std::array<Vector2, 7> pipe;
  for (size_t i = 0; i < pipe.size(); ++i) {
    // Six steps round a full circle: the seventh point comes back to the first and closes the
    // pipe. The circle has a radius of 0.11 and lies 0.74 off the axis, so turning it gives a ring
    // of that size.
    const float angle = 6.2832f * float(i) / float(pipe.size() - 1);
    pipe[i] = {0.74f + 0.11f * std::cos(angle), 0.11f * std::sin(angle)};
  }
  Shape ring;
  ring.Of(brass).Lathe({}, pipe, 18);
  // The ring is set upright by the 90 degrees and turned a little aside by the -24, and narrowed
  // to 0.84 in one direction.
  s.Add(ring, engine::Placement(tuba + Vector3{0, 0.95f, 0.1f},  // around its player
                                engine::Quaternion::FromEuler({90, -24, 0}), {1, 1, 0.84f}));
  s.Of(brass).Beam(tuba + Vector3{0.72f, 1.2f, -0.1f}, tuba + Vector3{0.62f, 2.5f, -0.2f}, 0.22f, 0.22f);
  s.Add(bell, engine::Placement(tuba + Vector3{0.62f, 2.4f, -0.3f}, engine::Quaternion::FromEuler({48, 0, 0}),
                                Vector3::One() * 1.9f));
  Shape barrel;
  barrel.Of("#2FA56A").Cylinder({}, 0.46f, 0.5f, 14);
  barrel.Of("#FFF6E8").Cylinder({0, 0.5f, 0}, 0.48f, 0.07f, 14);
  s.Add(barrel, drum + Vector3{0, 0.36f, 0.66f});
  return s;
}

// A song on the guitar below pennants, and two who dance to it.
Shape OpenStage(Seen seen) {
  // The floor is kStage, on which singer and dancers are placed as well, so the stage can be made
  // higher in one place. The two discs above it lie 0.01 and 0.03 higher, so the smaller one shows
  // on the larger.
  constexpr float radius = 2.1f, floor = kStage, high = 2.7f, wide = 1.75f;
  constexpr std::array pennants = {"#FF6F5E", "#FFCB3D", "#1FB0A2", "#FFFDF6", "#2E9FF0"};
  Shape s;
  s.Of("#FF6F5E").Lathe({}, std::array<Vector2, 3>{{{radius, 0}, {radius, floor}, {0, floor}}}, 20);
  s.Of("#FFE9C4").Lathe({0, floor, 0}, std::array<Vector2, 2>{{{0.88f * radius, 0.01f}, {0, 0.015f}}}, 20);
  s.Of("#FFC93A").Lathe({0, floor, 0}, std::array<Vector2, 2>{{{0.42f * radius, 0.03f}, {0, 0.035f}}}, 12);
  for (float side : {-1.f, 1.f}) s.Of("#FFFDF6").Cylinder({side * wide, 0, -0.9f}, 0.07f, high, 6);
  constexpr int flags = 9;
  for (int i = 0; i < flags; ++i) {
    // The cord hangs between the poles as a parabola. Along runs from 0 at the left pole to 9 at
    // the right one; at both x * x equals wide * wide and the height is 2.7, in the middle it is
    // 2.25.
    auto At = [&](float along) {
      const float x = wide * (2 * along / flags - 1);
      return Vector3{x, high - 0.45f * (1 - x * x / wide / wide), -0.9f};
    };
    // A pennant takes 0.9 of its step, which leaves a gap of a tenth before the next. The tip
    // hangs 0.5 below the middle of its upper edge.
    const Vector3 left = At(float(i)), right = At(float(i) + 0.9f),
                  tip = (left + right) / 2 - Vector3{0, 0.5f, 0};
    // A flat face is seen from one side, so the pennant is drawn once for the front and once for
    // the back.
    for (float side : {-1.f, 1.f})
      FaceToward(s.Of(pennants[size_t(i) % pennants.size()]), {left, right, tip}, {0, 0, side});
  }
  // The singer is not drawn by AddPerson, as that would enlarge the person but not the guitar.
  // Both are put into one shape in the same measure and then placed together.
  Shape music = DrawPerson(kTownspeople[kSinger], kStances[kSinger], seen);
  AddBelongings(music, kSinger, seen);
  s.Add(music, kSingersPlace);
  for (const Friend& one : kDancers) AddPerson(s, seen, one.who, one.at, one.turn, one.stance);
  return s;
}

// A family on a cloth, who all look at whoever sees the town.
Shape FamilyOnCloth(Seen seen) {
  // The part that Picnic and ChristmasPicnic share. The upper side of the cloth is at 0.07, and
  // that is the height at which people sit and at which both scenes put their things.
  Shape s;
  for (int i = 0; i < 16; ++i) {
    const float x = -1.6f + 0.8f * float(i % 4), z = -1.6f + 0.8f * float(i / 4);
    // Adding the row i / 4 shifts the colours by one from row to row. With i alone, four squares
    // in a row would give stripes instead of a chessboard.
    s.Of((i + i / 4) % 2 ? "#FF6F5E" : "#FFFDF6").Box({x, 0.02f, z}, {x + 0.8f, 0.07f, z + 0.8f});
  }
  AddPerson(s, seen, Who::Florist, {-1.25f, 0.07f, 0.5f}, 80,
            {.right = Vector3{0.28f, 0.62f, 0.42f}, .tilt = 8, .sits = true});
  AddPerson(s, seen, Who::Mover, {-0.5f, 0.07f, -1.3f}, 35,
            {.left = Vector3{-0.44f, 0.2f, -0.2f}, .lean = -8, .sits = true});
  AddPerson(s, seen, Who::LittleSister, {0.9f, 0.07f, -1}, 0,
            {.right = Vector3{0.36f, 0.6f, 0.2f}, .sits = true});
  return s;
}

Shape Picnic(Seen seen) {
  Shape s = FamilyOnCloth(seen);
  // The handle of the basket is made of two beams that meet at 0.86 above its middle.
  s.Of("#C98B52").SoftBox({-0.4f, 0.07f, -0.3f}, {0.4f, 0.5f, 0.3f}, 0.06f);
  s.Of("#D99F62").Beam({-0.4f, 0.5f, 0}, {0, 0.86f, 0}, 0.07f, 0.07f);
  s.Beam({0, 0.86f, 0}, {0.4f, 0.5f, 0}, 0.07f, 0.07f);
  s.Of("#6BBF4F").Ball({0.9f, 0.24f, 0.6f}, {0.4f, 0.2f, 0.2f}, 8);
  AddParasol(s, {-1.7f, 0, -1.7f}, 3.1f, 1.6f, "#1FB0A2");
  return s;
}

// Where Christmas is warm, its presents are opened outside.
Shape ChristmasPicnic(Seen seen) {
  Shape s = FamilyOnCloth(seen);
  // The tree is shrunk first and measured then, so top is its real height. Balls and star are
  // added after that and keep their size; done the other way round, they would shrink as well.
  Shape fir = Tree("pine", 3, 6).Moved({}, 0, 0.6f);
  const float top = fir.Extent().max.y;
  constexpr std::array balls = {"#FF4A3C", "#FFCB3D", "#4FB4FF", "#FFFDF6"};
  for (int i = 0; i < 22; ++i) {
    // The balls climb in a spiral from 0.26 of the height to 0.89. A step of 2.4 radians, about
    // 137 degrees, keeps them from lining up above each other. Their distance from the trunk
    // shrinks with the height as a cone does: 0.27 of the height for the first, less for those
    // above.
    const float up = 0.26f + 0.66f * float(i) / 22, angle = 2.4f * float(i), away = 0.36f * top * (1 - up);
    fir.Of(balls[size_t(i) % balls.size()])
        .Ball({away * std::cos(angle), up * top, away * std::sin(angle)}, {0.15f, 0.15f, 0.15f}, 5);
  }
  fir.Of("#FFD94A").Ball({0, top + 0.1f, 0}, {0.24f, 0.24f, 0.24f}, 6);
  s.Add(fir, {-1.8f, 0, -1.7f});
  for (const auto& [x, z, size, paper, ribbon] :
       {std::tuple{0.f, 0.f, 0.42f, "#1FB0A2", "#FFFDF6"}, {0.95f, 0.7f, 0.32f, "#FFCB3D", "#E9453C"}}) {
    // Size is half of the width, so the larger present is 0.84 wide and 0.63 high. The ribbon
    // stands 0.02 out at front and back and 0.03 above, otherwise the paper would hide it.
    s.Of(paper).SoftBox({x - size, 0.07f, z - size}, {x + size, 0.07f + 1.5f * size, z + size}, 0.04f);
    s.Of(ribbon).Box({x - 0.07f, 0.07f, z - size - 0.02f}, {x + 0.07f, 0.1f + 1.5f * size, z + size + 0.02f});
  }
  return s;
}

// A ladder, a helper, and somebody who does not want to be helped.
Shape CatInTree(Seen seen) {
  Shape s = Tree("oak", 4, 7).Moved({}, 0, 0.9f);
  Shape cat;
  cat.Of("#F4812F").Ball({0, 0.2f, 0}, {0.26f, 0.24f, 0.36f}, 8);
  cat.Ball({0, 0.5f, 0.26f}, {0.24f, 0.22f, 0.2f}, 8);
  for (float x : {-0.14f, 0.14f})
    cat.Lathe({x, 0.62f, 0.26f}, std::array<Vector2, 2>{{{0.09f, 0}, {0, 0.2f}}}, 4);
  cat.Beam({0, 0.2f, -0.34f}, {0.1f, 0.7f, -0.5f}, 0.09f, 0.09f);
  cat.Of("#33231E");
  for (float x : {-0.09f, 0.09f}) cat.Ball({x, 0.53f, 0.44f}, {0.03f, 0.045f, 0.02f}, 5);
  // The cat is modelled with its feet at zero and set into the crown at 5.3. Another shape of the
  // tree, or another size, would need a new place for it.
  s.Add(cat, {0.2f, 5.3f, 0.5f}, 10, 1.3f);
  for (float x : {-0.35f, 0.35f}) s.Of("#D99F62").Beam({x, 0, 3}, {x, 4.2f, 1.4f}, 0.1f, 0.1f);
  // The rungs follow the rails from z = 3 on the ground to 1.4 at a height of 4.2. Step is the
  // share of that way; nine rungs come out, from 0.1 to 0.98.
  for (float step = 0.1f; step < 1; step += 0.11f)
    s.Beam({-0.35f, 4.2f * step, 3 - 1.6f * step}, {0.35f, 4.2f * step, 3 - 1.6f * step}, 0.07f, 0.07f);
  AddPerson(s, seen, Who::Fireman, {0, 1.8f, 2.72f}, 180,
            {.left = Vector3{-0.32f, 1.2f, 0.42f},
             .right = Vector3{0.32f, 1.4f, 0.5f},
             .nod = -18,
             .stride = 0.2f});
  AddPerson(s, seen, Who::Lady, {1.5f, 0, 2.3f}, 215,
            {.left = Vector3{-0.2f, 0.92f, 0.4f}, .right = Vector3{0.2f, 0.92f, 0.4f}, .nod = -20});
  return s;
}

// Somebody paints the house across the street, roof first.
Shape Painter(Seen seen) {
  Shape s;
  // Three legs that meet in one point make the easel.
  for (const Vector3& foot : {Vector3{-0.6f, 0, 0.4f}, {0.6f, 0, 0.4f}, {0, 0, -0.7f}})
    s.Of("#D99F62").Beam(foot, {0, 2.3f, 0}, 0.08f, 0.08f);
  // Canvas, sky and meadow, house and roof lie one before the other, at 0.38, 0.4, 0.42 and 0.43.
  // These small steps keep a later layer visible over the one behind it.
  s.Of("#FFFDF6").Box({-0.8f, 0.9f, 0.3f}, {0.8f, 2, 0.38f});
  s.Of("#BFE3F2").Box({-0.74f, 1.3f, 0.38f}, {0.74f, 1.94f, 0.4f});
  s.Of("#8FD66B").Box({-0.74f, 0.96f, 0.38f}, {0.74f, 1.3f, 0.4f});
  s.Of("#FF6F5E").Box({-0.3f, 1.2f, 0.4f}, {0.3f, 1.5f, 0.42f});
  s.Of("#1FB0A2");
  FaceToward(s, {{-0.42f, 1.5f, 0.43f}, {0.42f, 1.5f, 0.43f}, {0, 1.82f, 0.43f}}, {0, 0, 1});
  AddPerson(s, seen, Who::Painter, {0.9f, 0, 1.3f}, 205, {.right = Vector3{0.3f, 1, 0.5f}, .tilt = 10});
  constexpr std::array paints = {"#FF6F5E", "#FFCB3D", "#1FB0A2"};
  for (int i = 0; i < 3; ++i) {
    s.Of("#D2DCE4").Cylinder({-1.2f + 0.45f * float(i), 0, 1.2f}, 0.18f, 0.3f, 8);
    s.Of(paints[size_t(i)]).Cylinder({-1.2f + 0.45f * float(i), 0.28f, 1.2f}, 0.15f, 0.04f, 8);
  }
  return s;
}

// Two friends, a wall of snow between them, and a snowman without a head yet.
Shape SnowFight(Seen seen) {
  Shape s;
  constexpr std::string_view snow = "#FBFDFE";
  // The blocks are 0.62 wide at steps of 0.64, and the odd ones are higher, 0.95 against 0.65,
  // which gives the wall its battlements.
  for (int i = 0; i < 5; ++i)
    s.Of(snow).SoftBox({-1.6f + 0.64f * float(i), 0, -0.25f},
                       {-0.98f + 0.64f * float(i), i % 2 ? 0.95f : 0.65f, 0.25f}, 0.12f);
  const Stance throwing{.right = Vector3{0.42f, 1.1f, 0.1f}, .lean = -7, .stride = 0.3f};
  AddPerson(s, seen, Who::SnowGirl, {-0.6f, 0, 1.8f}, 180, throwing);
  AddPerson(s, seen, Who::SnowBoy, {0.5f, 0, -1.7f}, 0, throwing);
  // One ball is in the girl's hand, one in the air and one in the boy's hand. The boy's hand shows
  // how the place is found: 0.42 and 1.1 times kTaller are 0.48 and 1.25, and from his place at
  // 0.5 that leads to about 0.98 and 1.25, beside the ball at 0.92 and 1.26.
  for (const Vector3& ball : {Vector3{-1.02f, 1.26f, 1.66f}, {0.1f, 1.9f, -0.2f}, {0.92f, 1.26f, -1.56f}})
    s.Of(snow).Ball(ball, {0.16f, 0.16f, 0.16f}, 6);
  // These two go on in the colour of the snowballs, as the loop above was the last to call Of.
  s.Ball({2.8f, 0.55f, 0.6f}, {0.7f, 0.62f, 0.7f}, 9);
  s.Ball({2.8f, 1.4f, 0.6f}, {0.5f, 0.46f, 0.5f}, 9);
  AddPerson(s, seen, Who::SnowFather, {4, 0, 1.1f}, 250,
            {.left = Vector3{-0.3f, 0.86f, 0.44f}, .right = Vector3{0.3f, 0.86f, 0.44f}});
  return s.Moved({-1.4f, 0, 0});
}

// The place in this list is the number in "story_0" to "story_7". SceneryNames counts them by the
// size of the list, so a new scene belongs at its end if the others are to keep their names.
constexpr std::array<Shape (*)(Seen), 8> kStories = {LemonadeStand, MovingDay, IceCreamCart, Picnic,
                                                     CatInTree,     Painter,   SnowFight,    ChristmasPicnic};

// ---- On roofs, where their ridge is

Shape DrawRoofGuest(int kind) {
  // Kinds 0 to 2 are the cat, the birds and the weathercock; whatever else is asked for becomes
  // the stork. The origin is where the guest touches the ridge, and the shapes are made to sit or
  // stand on it.
  Shape s;
  if (kind == 0) {  // a cat in the sun
    s.Of("#F4812F").Ball({0, 0.24f, 0}, {0.5f, 0.26f, 0.28f}, 8);
    s.Ball({0.5f, 0.46f, 0.04f}, {0.25f, 0.23f, 0.23f}, 8);
    for (float z : {-0.1f, 0.18f})
      s.Lathe({0.5f, 0.6f, z}, std::array<Vector2, 2>{{{0.09f, 0}, {0, 0.2f}}}, 4);
    s.Beam({-0.45f, 0.24f, 0}, {-0.95f, 0.1f, 0.2f}, 0.12f, 0.12f);
  } else if (kind == 1) {  // birds that talk
    constexpr std::array coats = {"#559FCB", "#FFCB3D", "#FF6F5E"};
    for (int i = 0; i < 3; ++i) {
      // The bird in the middle looks the other way, towards its neighbour on the left. Side moves
      // the beak to one end of the body and the tail to the opposite one.
      const float x = 0.7f * float(i) - 0.7f, side = i == 1 ? -1.f : 1.f;
      s.Of(coats[size_t(i)]).Ball({x, 0.28f, 0}, {0.24f, 0.27f, 0.24f}, 8);
      s.Ball({x - side * 0.26f, 0.24f, 0}, {0.16f, 0.08f, 0.1f}, 6);
      s.Of("#F08A3C").Ball({x + side * 0.25f, 0.36f, 0}, {0.09f, 0.05f, 0.06f}, 5);
    }
  } else if (kind == 2) {  // a cock that knows the wind
    s.Of("#4B5A5E").Cylinder({}, 0.06f, 1.5f, 5);
    s.Beam({-0.5f, 0.9f, 0}, {0.5f, 0.9f, 0}, 0.07f, 0.07f);
    s.Of("#FFCB3D").SoftBox({-0.45f, 1.5f, -0.07f}, {0.35f, 1.9f, 0.07f}, 0.06f);
    s.SoftBox({0.2f, 1.7f, -0.07f}, {0.5f, 2.2f, 0.07f}, 0.06f);
    s.SoftBox({-0.7f, 1.7f, -0.07f}, {-0.35f, 2.25f, 0.07f}, 0.06f);
    s.Of("#EE3B37").SoftBox({0.24f, 2.15f, -0.07f}, {0.46f, 2.35f, 0.07f}, 0.05f);
  } else {  // a stork and its nest
    s.Of("#A9794F").Lathe({}, std::array<Vector2, 4>{{{0.5f, 0}, {0.85f, 0.4f}, {0.6f, 0.45f}, {0, 0.3f}}},
                          9);
    s.Of("#E9644F").Beam({0, 0.3f, 0}, {0, 1.1f, 0}, 0.07f, 0.07f);
    s.Of("#FFFDF6").Ball({0, 1.3f, 0}, {0.5f, 0.3f, 0.28f}, 8);
    s.Beam({0.35f, 1.4f, 0}, {0.5f, 2, 0}, 0.14f, 0.14f);
    s.Ball({0.52f, 2.05f, 0}, {0.18f, 0.17f, 0.16f}, 7);
    s.Of("#33231E").Ball({-0.5f, 1.25f, 0}, {0.3f, 0.16f, 0.2f}, 6);
    s.Of("#E9644F").Beam({0.6f, 2.05f, 0}, {1.15f, 1.9f, 0}, 0.08f, 0.08f);
  }
  return s;
}

// Where roofs are flat, one lives on them.
Shape DrawRoofTerrace() {
  Shape s;
  // Six strips, 0.6 wide, lie side by side from -1.8 to 1.8 and make a striped carpet.
  for (int stripe = 0; stripe < 6; ++stripe)
    Plate(s, {0.6f * float(stripe) - 1.8f, -1.3f, 0.6f * float(stripe) - 1.2f, 1.3f}, 0.05f,
          stripe % 2 ? "#FFF6E4" : "#2FB3A6");
  AddParasol(s, {0, 0, -0.5f}, 2.4f, 1.7f, "#FF6F5E");
  for (float x : {-1.1f, 1.1f}) {
    s.Of("#FFCB3D").SoftBox({x - 0.4f, 0.2f, -0.6f}, {x + 0.4f, 0.45f, 1.2f}, 0.06f);
    s.SoftBox({x - 0.4f, 0.3f, -0.9f}, {x + 0.4f, 1.1f, -0.6f}, 0.06f);
  }
  for (const auto& [x, z] : {std::pair{-2.4f, -1.2f}, {2.4f, -1.2f}, {2.4f, 1.1f}}) {
    s.Of("#E9795F").Lathe({x, 0, z}, std::array<Vector2, 3>{{{0.26f, 0}, {0.36f, 0.5f}, {0, 0.5f}}}, 9);
    s.Of("#6FA27A").Ball({x, 0.95f, z}, {0.32f, 0.55f, 0.32f}, 8);
    s.Of("#FF7FA0").Ball({x, 1.5f, z}, {0.14f, 0.1f, 0.14f}, 6);
  }
  return s;
}

Shape DrawLampPost() {
  Shape lamp;
  // Five sides are enough for a pole this thin. The glass begins at 3.1, where the pole ends, and
  // the cap at 3.46 comes down over the top of the glass.
  lamp.Of("#4B5A5E").Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.14f, 0.3f}, {0.06f, 0.4f}, {0.05f, 3.1f}}}, 5);
  lamp.Of(kLampGlass).Lathe({0, 3.1f, 0}, std::array<Vector2, 3>{{{0.12f, 0}, {0.2f, 0.36f}, {0, 0.38f}}}, 5);
  lamp.Of("#4B5A5E").Lathe({0, 3.46f, 0}, std::array<Vector2, 2>{{{0.25f, 0}, {0, 0.2f}}}, 5);
  return lamp;
}

// Of paper, below a small roof.
Shape DrawPaperLantern() {
  constexpr std::string_view wood = "#4A3530";
  Shape lamp;
  lamp.Of("#B9B2A4").Box({-0.3f, 0, -0.3f}, {0.3f, 0.3f, 0.3f});
  lamp.Of(wood).Box({-0.1f, 0.3f, -0.1f}, {0.1f, 3.7f, 0.1f});
  lamp.Box({-0.1f, 3.5f, -0.1f}, {1.1f, 3.68f, 0.1f});
  Shape paper;
  paper.Of("#FF6A3C").Ball({0.75f, 2.75f, 0}, {0.5f, 0.62f, 0.5f}, 10);
  for (Vertex& corner : paper.parts[0].corners) {
    // The paper is brightest around its middle at 2.75. Up to 0.25 above or below it the value
    // stays at one; at the ends of the ball, 0.62 away, it is 0.63, and the colour is nearer to
    // red.
    const float light = std::clamp(1.25f - std::abs(corner.position.y - 2.75f), 0.f, 1.f);
    corner.color = engine::Lerp(*Color::Parse("#E5402A"), *Color::Parse("#FFB050"), light);
    // With one normal for all corners the light falls evenly on the ball and leaves no dark side.
    corner.normal = Vector3::Up();  // it shines
  }
  lamp.Add(paper);
  for (const float y : {2.14f, 3.3f}) lamp.Of(wood).Cylinder({0.75f, y, 0}, 0.26f, 0.12f, 8);
  return lamp;
}

Shape DrawBench() {
  Shape bench;
  for (float z : {-0.2f, 0.f, 0.2f})
    bench.Of("#B98152").Box({-0.8f, 0.42f, z - 0.08f}, {0.8f, 0.47f, z + 0.08f});
  for (float y : {0.62f, 0.82f}) bench.Box({-0.8f, y, -0.32f}, {0.8f, y + 0.13f, -0.28f});
  // The comma joins both boxes into one statement, so the tall upright and the lower one in front
  // of it both belong to the loop although it has no braces.
  for (float x : {-0.7f, 0.65f})
    bench.Of("#4B5A5E").Box({x, 0, -0.3f}, {x + 0.06f, 0.95f, -0.24f}),
        bench.Box({x, 0, -0.3f}, {x + 0.06f, 0.42f, 0.26f});
  return bench;
}

// The number of the café that is a fire instead of a table, so "cafe_2". DrawCafe has to ask for
// it before it looks for a cloth, as there are two of those.
constexpr int kWarmCafe = 2;

// Each name is put behind "planter_" and comes back to DrawPlanter without it. A name that is
// spelled differently there would not fail but give the plain round tree, which is what "tree"
// gets.
constexpr std::array<std::string_view, 9> kPlanted = {"tree", "poinsettia", "sunflowers", "cactus", "palm",
                                                      "fir",  "maple",      "lemons",     "blossom"};

void AddSunflowers(Shape& planter, float foot) {
  for (const auto& [x, z, high] :
       {std::tuple{0.f, -0.25f, 2.3f}, {-0.45f, 0.05f, 1.75f}, {0.45f, 0.1f, 1.9f}, {0.02f, 0.4f, 1.3f}}) {
    // The stems lean outwards, as the top has 1.5 and 1.4 times the x and z of the foot. Flowers
    // at the sides are turned by 60 * x, which is 27 degrees for 0.45, so they look away from the
    // middle.
    const Vector3 top{1.5f * x, foot + high, 1.4f * z};
    planter.Of("#5E9A45").Beam({x, foot, z}, top, 0.1f, 0.1f);
    Shape flower;
    flower.Of("#FFC62E").Lathe({}, std::array<Vector2, 3>{{{0.5f, 0.02f}, {0.44f, 0.1f}, {0, 0.12f}}}, 11);
    flower.Of("#7A4A2A").Ball({0, 0.1f, 0}, {0.24f, 0.12f, 0.24f}, 9);
    planter.Add(flower,
                engine::Placement(top, engine::Quaternion::FromEuler({48, 60 * x, 0}), Vector3::One()));
  }
}

// What grows in this land, in a tub.
Shape DrawPlanter(std::string_view kind) {
  // Height of the soil, a little below the rim at 0.92. Everything that grows here starts from it,
  // so a deeper tub needs one change.
  constexpr float earth = 0.84f;
  const bool isWooden = kind == "sunflowers" || kind == "fir", isGlazed = kind == "maple" || kind == "palm";
  Shape planter;
  // Wood for sunflowers and fir, blue glaze for maple and palm, and clay for the others. The
  // profile goes up the outside, over a thick rim and a short way inwards, where the soil meets
  // it.
  planter.Of(isWooden   ? "#B77B4B"
             : isGlazed ? "#3F86B4"
                        : "#E9795F")
      .Lathe({},
             std::array<Vector2, 5>{{{0.62f, 0}, {0.78f, 0.7f}, {0.9f, 0.7f}, {0.9f, 0.92f}, {0.74f, 0.92f}}},
             12);
  planter.Of("#7C5A43").Lathe({0, earth, 0}, std::array<Vector2, 2>{{{0.76f, 0}, {0, 0}}}, 10);
  if (kind == "sunflowers") {
    AddSunflowers(planter, earth);
  } else if (kind == "cactus") {
    planter.Add(Tree("cactus", 4), {0.1f, earth, -0.15f}, 0, 0.62f);
    planter.Of("#7BA86A").Ball({-0.3f, earth + 0.2f, 0.35f}, {0.32f, 0.32f, 0.32f}, 9);
    planter.Of("#FF7FA0").Ball({-0.3f, earth + 0.52f, 0.38f}, {0.14f, 0.09f, 0.14f}, 7);
  } else if (kind == "poinsettia") {
    planter.Of("#2F7A45").Ball({0, earth + 0.35f, 0}, {0.85f, 0.6f, 0.85f}, 7);
    AddPoinsettia(planter, {0, earth + 1, 0}, 0.78f, 0);
    for (int i = 0; i < 6; ++i) {
      // Six flowers at 60 degrees around the one in the middle, which sits higher. The angle is
      // also passed on, so they are not all turned alike.
      const float angle = 1.047f * float(i) + 0.3f;
      AddPoinsettia(planter, {0.74f * std::cos(angle), earth + 0.62f, 0.74f * std::sin(angle)}, 0.6f, angle);
    }
  } else if (kind == "palm" || kind == "fir") {
    // The trunk starts 0.1 below the soil, so its foot is hidden. The factors bring a tree of the
    // town down to the size of a tub.
    planter.Add(Tree(kind == "fir" ? "pine" : "palm", 3, 6), {0, earth - 0.1f, 0}, 0,
                kind == "fir" ? 0.52f : 0.6f);
  } else if (kind == "maple") {  // cut for a hundred years
    // The trunk goes to the right and back to the left, and the three cushions of leaves are
    // placed relative to the bend and the top. So they follow when the trunk is bent otherwise.
    constexpr Vector3 bend{0.4f, earth + 0.7f, 0}, top{-0.25f, earth + 1.5f, 0};
    planter.Of("#6F5244").Beam({0, earth, 0}, bend, 0.22f, 0.22f);
    planter.Beam(bend, top, 0.17f, 0.17f);
    AddFoliage(planter,
               {{bend + Vector3{0.5f, 0.25f, 0.1f}, {0.62f, 0.3f, 0.55f}},
                {top + Vector3{-0.4f, -0.15f, 0.1f}, {0.66f, 0.32f, 0.58f}},
                {top + Vector3{0.15f, 0.4f, 0}, {0.6f, 0.34f, 0.55f}}},
               *Color::Parse("#E0573F"), 10, false);
  } else {
    planter.Of("#A9794F").Cylinder({0, 0.8f, 0}, 0.11f, 1, 6);
    AddFoliage(planter, {{{0, 2.35f, 0}, {0.95f, 0.92f, 0.95f}}}, *Color::Parse("#7DB84C"), 14, false);
    const bool blooms = kind == "blossom";
    // The condition on the kind is part of the loop, so a plain tree goes through it zero times.
    for (int i = 0; (blooms || kind == "lemons") && i < 15; ++i) {
      // The fruits or blossoms wind down around the crown from 0.85 to -0.69 of its height. The
      // root gives the radius of the ball at that height, which puts them on its surface; up has
      // to stay between -1 and 1 for it, so more than 17 of them would need a smaller step.
      const float angle = 2.4f * float(i), up = 0.85f - 0.11f * float(i),
                  out = 0.92f * std::sqrt(1 - up * up);
      planter.Of(!blooms ? "#FFD23C"
                 : i % 3 ? "#FF6FA8"
                         : "#FFD0E2")
          .Ball({out * std::cos(angle), 2.35f + 0.9f * up, out * std::sin(angle)},
                blooms ? Vector3{0.27f, 0.2f, 0.27f} : Vector3{0.15f, 0.18f, 0.15f}, 7);
    }
  }
  return planter;
}

// Where people warm themselves in winter: logs that burn between stones, and stumps with cushions.
Shape DrawFireplace() {
  Shape fire;
  for (int i = 0; i < 8; ++i) {
    // Eight stones at 45 degrees, in two greys by turns.
    const float angle = 0.785f * float(i);
    fire.Of(i % 2 ? "#A79E98" : "#C2B8AE")
        .Lathe({0.72f * std::cos(angle), 0, 0.72f * std::sin(angle)},
               std::array<Vector2, 3>{{{0.3f, 0}, {0.24f, 0.26f}, {0, 0.36f}}}, 5);
  }
  fire.Of("#7A4A2E").Beam({-0.5f, 0.2f, -0.2f}, {0.5f, 0.3f, 0.2f}, 0.2f, 0.2f);
  fire.Beam({-0.3f, 0.3f, 0.42f}, {0.3f, 0.22f, -0.42f}, 0.2f, 0.2f);
  for (const auto& [color, x, high] :
       {std::tuple{"#FF7A26", 0.f, 1.3f}, {"#FFA02E", -0.3f, 0.85f}, {"#FFC53A", 0.28f, 0.75f}})
    fire.Of(color).Lathe(
        {x, 0.2f, 0.6f * x},
        std::array<Vector2, 4>{{{0.22f, 0}, {0.34f, 0.2f * high}, {0.18f, 0.56f * high}, {0, high}}}, 6);
  for (int i = 0; i < 4; ++i) {
    // Four stumps at 90 degrees; the added 0.6 keeps them off the axes. The cushion is wider than
    // the stump and lies on top of it at 0.42.
    const float angle = 1.571f * float(i) + 0.6f;
    const Vector3 foot{1.5f * std::cos(angle), 0, 1.5f * std::sin(angle)};
    fire.Of("#A9794F").Cylinder(foot, 0.33f, 0.42f, 7);
    fire.Of("#FFDFA6").Cylinder(foot + Vector3{0, 0.42f, 0}, 0.36f, 0.14f, 7);
  }
  return fire.Moved({}, 0, 1.3f);
}

// A table in the shade, with chairs around it and cups on it.
Shape DrawCafe(int number) {
  constexpr std::array<std::string_view, 2> cloths = {"#1FB0A2", "#FFCB3D"};
  // The fire comes first because it has no cloth. For the others, at throws when the number is
  // neither 0 nor 1, and a negative one becomes very large and throws as well.
  if (number == kWarmCafe) return DrawFireplace();
  Shape cafe;
  AddParasol(cafe, {}, 2.7f, 1.5f, cloths.at(size_t(number)));
  cafe.Of("#FFFDF6").Lathe({0, 0.86f, 0}, std::array<Vector2, 3>{{{0.78f, 0}, {0.78f, 0.09f}, {0, 0.09f}}},
                           14);
  for (int i = 0; i < 3; ++i) {
    const float angle = 2.094f * float(i) + 0.5f;
    const Vector3 foot{1.3f * std::cos(angle), 0, 1.3f * std::sin(angle)};
    Shape chair;
    chair.Of("#FF6F5E").Box({-0.28f, 0.45f, -0.28f}, {0.28f, 0.55f, 0.28f});
    chair.Box({-0.28f, 0.5f, -0.3f}, {0.28f, 1.1f, -0.2f});
    chair.Of("#A9794F").Box({-0.2f, 0, -0.2f}, {0.2f, 0.45f, 0.2f});
    // A chair has its back at negative z and looks towards positive z. This turn points it at the
    // table: for an angle of 0 it stands on the right and is turned by -90, towards the left.
    cafe.Add(chair, foot, -90 - engine::Degrees(angle));
    cafe.Of("#FFCB3D").Cylinder({0.45f * std::cos(angle), 0.95f, 0.45f * std::sin(angle)}, 0.09f, 0.16f, 6);
  }
  return cafe.Moved({}, 0, 1.3f);  // as large as the people
}

// What people keep behind their houses.
Shape DrawBackyard(int kind) {
  // The kinds are those of "backyard_" names. The last branch takes number 4 and whatever has no
  // branch of its own.
  Shape yard;
  if (kind == 0) {  // a pool
    yard.Of("#E7D8C0").SoftBox({-3, 0, -1.7f}, {3, 0.12f, 1.7f}, 0.04f);
    // The water is a thin box whose upper side at 0.14 lies just above the paving at 0.12, so no
    // hole has to be cut.
    yard.Of(kPool).Box({-2.5f, 0.1f, -1.25f}, {2.5f, 0.14f, 1.25f});
    yard.Of("#F2786B").Lathe({0.9f, 0.14f, 0.3f},
                             std::array<Vector2, 4>{{{0.22f, 0}, {0.42f, 0}, {0.42f, 0.12f}, {0.22f, 0.12f}}},
                             8);
    yard.Of("#FFFDF6").SoftBox({-1.5f, 0.12f, -1.65f}, {-0.4f, 0.35f, -1.3f}, 0.05f);
  } else if (kind == 1) {  // vegetables
    for (int row = 0; row < 3; ++row) {
      float z = -1 + float(row);
      yard.Of("#7C5A43").SoftBox({-2.2f, 0, z - 0.35f}, {2.2f, 0.16f, z + 0.35f}, 0.05f);
      constexpr std::array greens = {"#6FA04A", "#8FBF4F", "#5F9148"};
      for (int i = 0; i < 8; ++i)
        yard.Of(greens[size_t(row)]).Ball({-1.9f + 0.54f * float(i), 0.24f, z}, {0.2f, 0.18f, 0.2f}, 5);
    }
  } else if (kind == 2) {  // a trampoline
    yard.Of("#2B5F8A").Lathe({0, 0.5f, 0}, std::array<Vector2, 3>{{{1.7f, 0}, {1.7f, 0.1f}, {1.35f, 0.1f}}},
                             14);
    yard.Of("#3A3F45").Lathe({0, 0.59f, 0}, std::array<Vector2, 2>{{{1.36f, 0}, {0, 0}}}, 14);
    for (int leg = 0; leg < 6; ++leg) {
      // Six legs at 60 degrees. They stand at 1.6, inside the ring's radius of 1.7, and end at
      // 0.5, where it begins.
      float x = std::cos(float(leg) * 1.047f) * 1.6f, z = std::sin(float(leg) * 1.047f) * 1.6f;
      yard.Of("#8E979C").Box({x - 0.04f, 0, z - 0.04f}, {x + 0.04f, 0.5f, z + 0.04f});
    }
  } else if (kind == 3) {  // a shed and firewood
    yard.Of("#C4694F").Box({-1.1f, 0, -0.9f}, {1.1f, 1.8f, 0.9f});
    yard.Of("#FFFDF6").Box({-0.4f, 0, 0.9f}, {0.4f, 1.5f, 0.94f});
    // Area and eave repeat the walls of the shed drawn before, so both have to be changed
    // together. The overhang is added by the roof.
    GableRoof(yard, yard,
              {.area = {-1.1f, -0.9f, 1.1f, 0.9f},
               .eave = 1.8f,
               .rise = 0.7f,
               .overhang = 0.2f,
               .gableOverhang = 0.2f,
               .gable = "#C4694F",
               .material = "#6C7A80"});
    for (int i = 0; i < 6; ++i)
      yard.Of(i % 2 ? "#A9794F" : "#C2925F")
          .Beam({1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), -0.5f},
                {1.5f + 0.28f * float(i % 3), 0.14f + 0.26f * float(i / 3), 0.5f}, 0.24f, 0.24f);
  } else if (kind == 5) {  // koi below a red bridge
    yard.Of("#B9B2A4").Lathe({}, std::array<Vector2, 3>{{{2.6f, 0}, {2.5f, 0.16f}, {2.2f, 0.16f}}}, 12);
    yard.Of(kPond).Lathe({0, 0.1f, 0}, std::array<Vector2, 2>{{{2.3f, 0}, {0, 0}}}, 12);
    constexpr std::array koi = {"#F4812F", "#FFFDF6", "#F4812F", "#EE3B37"};
    for (int i = 0; i < 4; ++i)
      yard.Of(koi[size_t(i)])
          .Ball({std::cos(float(i) * 1.7f) * 1.4f, 0.11f, std::sin(float(i) * 1.7f) * 1.3f},
                {0.34f, 0.07f, 0.14f}, 5);
    for (int i = 0; i < 6; ++i) {
      // The bridge is a parabola, 0.95 high in the middle and 0.14 at both ends. Next is the
      // height at the end of the plank and equals up of the following one, so the six planks join
      // without steps.
      const float x = float(i) - 3, up = 0.95f - x * x * 0.09f, next = 0.95f - (x + 1) * (x + 1) * 0.09f;
      yard.Of("#D9402F").Beam({x, up, 0}, {x + 1, next, 0}, 1, 0.12f);
      for (float z : {-0.5f, 0.5f}) yard.Beam({x, up + 0.5f, z}, {x + 1, next + 0.5f, z}, 0.1f, 0.1f);
    }
  } else {  // washing on the line
    for (float x : {-2.f, 2.f}) yard.Of("#B98152").Box({x - 0.05f, 0, -0.05f}, {x + 0.05f, 1.9f, 0.05f});
    yard.Of("#FFFDF6").Box({-2, 1.78f, -0.01f}, {2, 1.8f, 0.01f});
    constexpr std::array colors = {"#F2786B", "#FFFDF6", "#559FCB", "#F5B83D", "#FFFDF6"};
    // Five pieces hang from the line at 1.78. The odd ones reach down to 0.7 and the others to
    // 1.05, so that they differ in length.
    for (int i = 0; i < 5; ++i)
      yard.Of(colors[size_t(i)])
          .Box({-1.8f + 0.75f * float(i), i % 2 ? 0.7f : 1.05f, -0.02f},
               {-1.25f + 0.75f * float(i), 1.78f, 0.02f});
  }
  return yard;
}

// Behind each lot, as the land has it.
Shape DrawFence(std::string_view kind) {
  Shape fence;
  // Half the length of a fence, which runs along x and is 24.8 long. All kinds share it, so any of
  // them fits the same place.
  constexpr float half = 12.4f;
  if (kind == "wall") {
    fence.Of("#FFF6E6").Box({-half, 0, -0.16f}, {half, 0.95f, 0.16f});
    fence.Of("#CF7048").Box({-half, 0.95f, -0.24f}, {half, 1.08f, 0.24f});
    return fence;
  }
  if (kind == "railings") {
    fence.Of("#A4573F").Box({-half, 0, -0.14f}, {half, 0.45f, 0.14f});
    fence.Of("#3F4A52").Box({-half, 0.95f, -0.04f}, {half, 1.03f, 0.04f});
    for (float x = -half; x <= half; x += 1.55f)
      fence.Box({x - 0.05f, 0.45f, -0.05f}, {x + 0.05f, 1.2f, 0.05f});
    return fence;
  }
  if (kind == "plaster") {  // below a small roof
    // The roof is two slanting faces that meet at 1.65. They begin at 0.36 from the middle while
    // the wall ends at 0.2, so they hang over by 0.16.
    constexpr float high = 1.4f, top = 1.65f, deep = 0.36f;
    fence.Of("#FFF3DC").Box({-half, 0, -0.2f}, {half, high, 0.2f});
    fence.Of("#4C5A70");
    for (const float side : {-deep, deep})
      FaceToward(fence, {{-half, high, side}, {half, high, side}, {half, top, 0}, {-half, top, 0}},
                 {0, 1, side});
    return fence;
  }
  if (kind == "bamboo") {
    fence.Of("#CDB072").Box({-half, 0.1f, -0.05f}, {half, 1.15f, 0.05f});
    fence.Of("#7A5A3C");
    for (float y : {0.35f, 0.95f}) fence.Box({-half, y, -0.09f}, {half, y + 0.1f, 0.09f});
    for (float x = -half; x <= half; x += 3.1f) fence.Box({x - 0.09f, 0, -0.11f}, {x + 0.09f, 1.3f, 0.11f});
    return fence;
  }
  if (kind == "slats") {
    fence.Of("#B98152");
    for (float y : {0.16f, 0.38f, 0.6f, 0.82f}) fence.Box({-half, y, -0.03f}, {half, y + 0.15f, 0.05f});
    fence.Of("#3F4A52");
    for (float x = -half; x <= half; x += 2.067f)
      fence.Box({x - 0.06f, 0, -0.08f}, {x + 0.06f, 1.04f, 0.02f});
    return fence;
  }
  // Pickets are what remains, for "pickets" as for a kind not known here. Wide is half of a
  // picket, so one is 0.28 broad and leaves a gap of 0.44 to the next.
  constexpr float wide = 0.14f, apart = 0.72f, high = 0.84f, tip = 1.02f, light = 0.9f;
  const Color white = *Color::Parse(kPickets);
  // The rails are a tenth darker than the pickets. As all normals are made alike below, light
  // would not tell the two apart.
  fence.Of(white * Color{light, light, light, 1});
  for (float y : {0.25f, 0.6f}) fence.Box({-half, y, -0.04f}, {half, y + 0.11f, 0.04f});
  fence.Of(white);
  for (float x = -half; x <= half; x += apart)
    for (float side : {-1.f, 1.f})
      FaceToward(fence,
                 {{x - wide, 0, 0.07f},
                  {x + wide, 0, 0.07f},
                  {x + wide, high, 0.07f},
                  {x, tip, 0.07f},
                  {x - wide, high, 0.07f}},
                 {0, 0, side});
  // This comes after pickets and rails are drawn and reaches both. The other kinds have returned
  // by now and keep their normals.
  for (Part& part : fence.parts) {
    for (Vertex& corner : part.corners) corner.normal = Vector3::Up();  // white from all sides
  }
  return fence;
}

// What parts gardens where no hedge grows: red stones, and agaves between them.
Shape DrawStones() {
  Shape row = RedRock(5, 2.6f);
  row.Add(RedRock(8, 1.5f), {3.1f, 0, 0.5f});
  constexpr std::array stones = {"#C97F57", "#DB9A70", "#B96F4C"};
  for (unsigned i = 0; i < 11; ++i) {
    const float x = 1.4f * float(i) - 7, size = 0.45f + 0.3f * Noise::Random(i, 91);
    // Every third place, from i = 1 on, belongs to an agave and the others to a stone. The
    // continue keeps the leaves from being drawn into the stones.
    if (i % 3 != 1) {
      row.Of(stones[i % 3]).Ball({x, size * 0.4f, 0}, {size, size * 0.75f, size * 0.8f}, 6);
      continue;
    }
    for (int leaf = 0; leaf < 7; ++leaf) {
      const float angle = 0.9f * float(leaf);
      row.Of(leaf % 2 ? "#7FAE8E" : "#93BFA0")
          .Beam({x, 0, 0}, {x + std::cos(angle) * 0.7f, 0.75f, std::sin(angle) * 0.7f}, 0.2f, 0.08f);
    }
  }
  return row;
}

}  // namespace

// Removes triangles that look away from someone at positive z. The cross product in this order
// follows the winding of the shapes and gives the side a face looks to; z is 1 for one that faces
// the viewer and -1 for its opposite. Down to -0.35 a face stays, which is about 20 degrees beyond
// edge-on.
void DropBacks(Shape& shape) {
  constexpr float beside = -0.35f;  // one may stand a little aside
  for (Part& part : shape.parts) {
    std::vector<Vertex> seen;
    // Corners come three to a triangle and are not shared. The loop stops when it meets the end
    // exactly, so their number has to be a multiple of three.
    for (auto face = part.corners.begin(); face != part.corners.end(); face += 3) {
      const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position;
      if ((c - a).Cross(b - a).Normalized().z > beside) seen.insert(seen.end(), face, face + 3);
    }
    part.corners = std::move(seen);
  }
}

// Lists what DrawScenery can be asked for. Draw throws for a name it does not know, so a new kind
// needs an entry here and a branch there. Counts come from the same constants and tables that the
// drawing functions use.
std::vector<std::string> SceneryNames() {
  std::vector<std::string> names{"lamp",           "bench",         "band",          "stage",    "contractor",
                                 "contractor_arm", "arm_waving",    "hearts",        "voting",   "hedge",
                                 "hedge_desert",   "garden_hedges", "garden_desert", "fountain", "lamp_japan",
                                 "terrace",        "cafe_0",        "cafe_1",        "cafe_2",   "streetcar"};
  for (const std::string_view plant : kPlanted) names.push_back(fmt::format("planter_{}", plant));
  for (const std::string& thing : SeasideNames()) names.push_back(thing);
  for (const char* fence : {"pickets", "wall", "railings", "bamboo", "slats", "plaster"})
    names.push_back(fmt::format("fence_{}", fence));
  for (const std::string& style : StyleNames()) names.push_back("market_" + style);
  for (const std::string& kind : HomeKinds())
    for (const auto& [seen, count] : {std::pair{"home", kHomes}, {"neighbour", kFarHomes}})
      for (int i = 0; i < count; ++i) names.push_back(fmt::format("{}_{}_{}", seen, kind, i));
  for (const Land& land : Lands()) {
    // Not all lands have something for each place, and the one way to find out here is to draw it.
    // A name is added when the shape is not empty, so this list costs as much as drawing all
    // outskirts.
    for (int i = 0; i < kOutskirts; ++i)
      if (!DrawOutskirts(land, i).Empty()) names.push_back(fmt::format("outskirts_{}_{}", land.name, i));
  }
  for (int i = 0; i < kGardens; ++i) names.push_back(fmt::format("garden_{}", i));
  for (int i = 0; i < kBackyards; ++i) names.push_back(fmt::format("backyard_{}", i));
  for (int i = 0; i < int(SideYard::kCount); ++i) names.push_back(fmt::format("side_yard_{}", i));
  for (int i = 0; i < 4; ++i) {
    names.push_back(fmt::format("club_{}", i));
    names.push_back(fmt::format("park_{}", i));
    names.push_back(fmt::format("flowerbed_{}", i));
  }
  for (const char* tree : kTrees) {
    for (int i = 0; i < kTreeShapes; ++i) names.push_back(fmt::format("tree_{}_{}", tree, i));
  }
  for (size_t i = 0; i < kTownspeople.size(); ++i) names.push_back(fmt::format("person_{}", i));
  // Legs are named after the person they belong to and not counted through, as Draw looks the
  // number up in kTownspeople.
  for (int walker : kWalkers) names.push_back(fmt::format("leg_{}", walker));
  for (size_t i = 0; i < kChildren; ++i) names.push_back(fmt::format("child_{}", i));
  for (size_t i = 0; i < kGroups; ++i) names.push_back(fmt::format("group_{}", i));
  for (const char* musicians : {"costume_band", "costume_stage"}) names.emplace_back(musicians);
  // Gives "warm_person_0", "costume_group_1" and so on. The two on the square, band and stage,
  // have a costume but nothing warm, which is why they are listed apart above.
  for (const char* occasion : {"warm", "costume"})
    for (const auto& [who, count] :
         {std::pair{"person", kTownspeople.size()}, {"child", kChildren}, {"group", kGroups}})
      for (size_t i = 0; i < count; ++i) names.push_back(fmt::format("{}_{}_{}", occasion, who, i));
  for (int i = 0; i < kRoofGuests; ++i) names.push_back(fmt::format("roof_{}", i));
  for (size_t i = 0; i < kStories.size(); ++i) names.push_back(fmt::format("story_{}", i));
  // One more than there are cars, as the number after the last car is the bus.
  for (size_t i = 0; i <= kCars.size(); ++i) names.push_back(fmt::format("car_{}", i));
  // The loop counts down from the length the list has now. So names that are added on the way are
  // not visited again, and no close-up of a close-up is made. It has to stay behind all other
  // names to reach them.
  for (size_t i = names.size(); i-- > 0;)
    if (HasCloseUp(names[i])) names.push_back(std::string(kCloseUp) + names[i]);
  return names;
}

// Asks how the name begins, so numbered names are covered by one entry. Clothes and groups begin
// otherwise and have no close-up.
bool HasCloseUp(std::string_view name) {
  constexpr std::array people = {"person_", "child_", "leg_", "arm_waving", "story_", "band", "stage"};
  return std::ranges::any_of(people, [&](const char* start) { return name.starts_with(start); });
}

// Removes undersides near the ground, which are not seen from above. A triangle goes when all
// three corners are lower than 1 and their normals point down within 60 degrees of straight down.
// One corner that is higher or looks elsewhere keeps it, so eaves and other high undersides stay.
void OpenBelow(Shape& shape) {
  constexpr float knee = 1;
  for (Part& part : shape.parts) {
    std::vector<Vertex> seen;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* corner = &part.corners[i];
      auto IsHidden = [&](const Vertex& v) { return v.position.y < knee && v.normal.y < -0.5f; };
      if (!std::all_of(corner, corner + 3, IsHidden)) seen.insert(seen.end(), corner, corner + 3);
    }
    part.corners = std::move(seen);
  }
}

// Removes triangles that lie with all three corners below high. With withAllElse their colour does
// not matter; without it, all corners must have exactly the colour of kGrass, so tinted grass
// stays. A wall that begins on the ground but reaches above high is kept whole.
void TakeLawn(Shape& shape, bool withAllElse, float high) {
  const Color grass = *Color::Parse(kGrass);
  for (Part& part : shape.parts) {
    std::vector<Vertex> kept;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* corner = &part.corners[i];
      auto IsLawn = [&](const Vertex& v) { return v.position.y < high && (withAllElse || v.color == grass); };
      if (!std::all_of(corner, corner + 3, IsLawn)) kept.insert(kept.end(), corner, corner + 3);
    }
    part.corners = std::move(kept);
  }
}

namespace {

// Takes the building by value and changes its own copy. The true removes whatever lies flat near
// the ground, such as paths, along with the grass.
Shape WithoutLawn(Shape building) {
  TakeLawn(building, true);
  return building;
}

Shape Draw(const std::string& name, Seen seen) {
  // A close-up is the same thing drawn with more detail. The prefix is cut off and the rest goes
  // through all the branches again, so they need not know about it.
  if (name.starts_with(kCloseUp)) return Draw(name.substr(kCloseUp.size()), Seen::CloseUp);
  // The last underscore counts, so kinds and lands may have underscores in their names. What is
  // not a number gives 0, as in "lamp_japan", and so does a name without any underscore; such
  // names must not depend on the number.
  size_t last = name.rfind('_');
  int number = last == std::string::npos ? 0 : std::atoi(name.c_str() + last + 1);
  if (name == "streetcar") return DrawStreetcar();
  if (name == "lamp") return DrawLampPost();
  if (name == "bench") return DrawBench();
  if (name == "band") return BrassBand(seen);
  if (name == "stage") return OpenStage(seen);
  if (name == "terrace") return DrawRoofTerrace();
  if (name == "lamp_japan") return DrawPaperLantern();
  if (name.starts_with("planter_")) return DrawPlanter(name.substr(8));
  if (name.starts_with("cafe_")) return DrawCafe(number);
  if (name == "contractor") return DrawContractor();
  if (name == "contractor_arm") return DrawContractorArm();
  // These two have to be asked for before "garden_" in general. That branch would take them as
  // well and, as no number follows, draw garden 0.
  if (name == "garden_hedges") return DrawGardenHedges();
  if (name == "garden_desert") return DrawDesertGarden();
  if (name.starts_with("garden_")) return DrawGarden(number);
  if (name.starts_with("shore_")) return DrawSeaside(name);
  if (name.starts_with("fence_")) return DrawFence(name.substr(6));
  // The kind is what stands between the prefix and the last underscore: for "home_x_2" it starts
  // at 5, has length last - 5, and gives "x". The next two lines do the same with their own prefix
  // of ten letters.
  if (name.starts_with("home_")) return DrawHome(name.substr(5, last - 5), number);
  if (name.starts_with("neighbour_")) return DrawHome(name.substr(10, last - 10), number, true);
  if (name.starts_with("outskirts_")) return DrawOutskirts(LandNamed(name.substr(10, last - 10)), number);
  if (name == "hedge") {  // with a gap through which neighbours talk
    Shape hedge;
    hedge.Add(TrimmedHedge(5.2f, 1.1f), {-4.6f, 0, 0});
    hedge.Add(TrimmedHedge(4.2f, 1.1f), {4.4f, 0, 0});
    return hedge;
  }
  if (name == "hedge_desert") return DrawStones();
  if (name == "fountain") {
    Shape fountain;
    Fountain(fountain, {});
    return fountain;
  }
  if (name.starts_with("flowerbed_")) return FlowersFromAfar(unsigned(number), 4, 1.3f);
  if (name.starts_with("backyard_")) return DrawBackyard(number);
  if (name.starts_with("side_yard_")) return DrawSideYard(SideYard(number));
  if (name.starts_with("market_")) return Market(name.substr(7));
  if (name == "hearts") return WithoutLawn(HeartsHouse());
  if (name == "voting") return VotingOffice();
  if (name.starts_with("club_")) return WithoutLawn(ClubHouse(number));
  if (name.starts_with("park_")) return Park(number);
  if (name.starts_with("tree_"))
    return Tree(name.substr(5, last - 5), unsigned(number * 7 + 1),
                number == kRoundTree  ? 12
                : number == kNearTree ? 11
                                      : 6);
  if (name.starts_with("person_")) return DrawTownsman(unsigned(number), seen);
  // After the occasion is cut off, the rest is a name such as "person_3" or "band" for
  // DrawClothes. The number was read from the end of the full name and is still right.
  for (const auto& [occasion, outfit] : {std::pair{"warm_", &DrawWarmClothes}, {"costume_", &DrawCostume}})
    if (name.starts_with(occasion))
      return DrawClothes(std::string_view(name).substr(std::string_view(occasion).size()), size_t(number),
                         outfit);
  if (name.starts_with("group_")) return DrawGroup(size_t(number));
  if (name.starts_with("leg_")) return DrawLeg(kTownspeople.at(size_t(number)), seen);
  if (name == "arm_waving") return DrawArm(Who::Neighbour, kGreeting, seen, true);
  if (name.starts_with("child_")) return DrawChild(unsigned(number), seen);
  if (name.starts_with("roof_")) return DrawRoofGuest(number);
  if (name.starts_with("story_")) return kStories.at(size_t(number))(seen);
  if (name.starts_with("car_"))
    return size_t(number) == kCars.size() ? DrawBus() : DrawCar(kCars.at(size_t(number)));
  throw std::runtime_error("no scenery " + name);
}

}  // namespace

// The eight panels take 45 degrees each, by turns in the given colour and one that is three tenths
// nearer to white. Heights are relative to the foot: for 2.7 the tip is at 2.95 and the edge at
// 2.3, so the pole ends inside the cloth.
void AddParasol(Shape& shape, const Vector3& foot, float height, float wide, std::string_view color) {
  const Color cloth = *Color::Parse(color), lighter = engine::Lerp(cloth, Color::White(), 0.3f);
  shape.Of("#FFFDF6").Cylinder(foot, 0.06f, height, 6);
  for (int i = 0; i < 8; ++i) {
    const float a = float(i) * 0.7854f, b = a + 0.7854f;
    shape.Of(i % 2 ? lighter : cloth);
    const Vector3 top = foot + Vector3{0, height + 0.25f, 0},
                  out{std::cos(a + 0.39f), 1, std::sin(a + 0.39f)};
    const std::vector<Vector3> panel{top,
                                     foot + Vector3{std::cos(a) * wide, height - 0.4f, std::sin(a) * wide},
                                     foot + Vector3{std::cos(b) * wide, height - 0.4f, std::sin(b) * wide}};
    // Drawn once for each side, so the cloth is also there for those who look from below.
    FaceToward(shape, panel, out);
    FaceToward(shape, panel, -out);
  }
}

Shape Snowman() {
  Shape man;
  // The balls sink into each other, and the lowest goes 0.08 below the ground, so that it seems to
  // rest on the snow instead of touching it in one point.
  man.Of("#FBFDFE").Ball({0, 0.62f, 0}, {0.78f, 0.7f, 0.78f}, 12);
  man.Ball({0, 1.62f, 0}, {0.55f, 0.52f, 0.55f}, 11);
  man.Ball({0, 2.36f, 0}, {0.4f, 0.4f, 0.4f}, 10);
  man.Of("#F08A35").Beam({0, 2.34f, 0.36f}, {0, 2.3f, 0.86f}, 0.1f, 0.1f);
  man.Of("#2E2622");
  for (float x : {-0.14f, 0.14f}) man.Ball({x, 2.48f, 0.35f}, {0.05f, 0.05f, 0.04f}, 5);
  for (float y : {1.45f, 1.7f}) man.Ball({0, y, 0.54f}, {0.06f, 0.06f, 0.04f}, 5);
  // The hat goes on in the dark colour of eyes and buttons. Its brim is at 2.66 while the head
  // ends at 2.76, so it sits on the head without a gap.
  man.Lathe({0, 2.66f, 0},
            std::array<Vector2, 5>{{{0.52f, 0}, {0.52f, 0.06f}, {0.32f, 0.08f}, {0.3f, 0.55f}, {0, 0.56f}}},
            12);
  man.Of("#E9453C").Lathe({0, 1.98f, 0}, std::array<Vector2, 3>{{{0.44f, 0}, {0.5f, 0.1f}, {0.4f, 0.2f}}},
                          12);
  // The end of the scarf has the colour of the scarf, as no Of comes between them. It hangs in
  // front of the upper ball.
  man.SoftBox({0.2f, 1.4f, 0.42f}, {0.4f, 2.05f, 0.54f}, 0.04f);
  man.Of("#7C5A43");
  for (float side : {-1.f, 1.f}) man.Beam({side * 0.48f, 1.7f, 0}, {side * 1.15f, 2.15f, 0.1f}, 0.07f, 0.07f);
  return man;
}

Shape DrawScenery(const std::string& name) {
  // Draws as seen from afar, unless the name begins with kCloseUp, which Draw finds by itself.
  Shape shape = Draw(name, Seen::FromAfar);
  const bool isNear = name == "contractor" || name.starts_with("car_");  // seen at eye level
  // Cars and the contractor keep their lower sides, because from eye level one can see them. For
  // the others they would be triangles that nobody sees.
  if (!isNear) OpenBelow(shape);
  return shape;
}

}  // namespace content
