// What people in town do, and have with them.
#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/scenery/Parts.h"

namespace content::scenery {
namespace {

// Only the round parts of hood, head and the like get more sides from close up; the wheels keep 8.
void AddPram(Shape& shape, const Vector3& at, people::Seen seen) {
  const int sides = seen == people::Seen::CloseUp ? 20 : 10;
  Shape pram;
  pram.Of("#1FB0A2").SoftBox({-0.28f, 0.34f, -0.4f}, {0.28f, 0.66f, 0.42f}, 0.13f);
  pram.Of("#FFF1DA").Ball({0, 0.66f, 0.24f}, {0.3f, 0.36f, 0.26f}, sides);
  pram.Of("#F6C8A0").Ball({0, 0.78f, -0.04f}, {0.16f, 0.15f, 0.14f}, sides);
  pram.Of("#FFCB3D").SoftBox({-0.24f, 0.6f, -0.38f}, {0.24f, 0.71f, -0.1f}, 0.05f);
  // Ends at 0.84 and z -0.62. PushPram sets the pram 1.08 ahead, so the handle comes to 0.46,
  // where the stance has its hands at 0.84 and 0.44.
  pram.Of("#D2DCE4").Beam({0, 0.62f, -0.36f}, {0, 0.84f, -0.62f}, 0.5f, 0.05f);
  for (float x : {-0.26f, 0.26f}) {
    pram.Beam({x, 0.16f, -0.28f}, {x, 0.42f, 0.2f}, 0.05f, 0.05f);
    pram.Beam({x, 0.16f, 0.3f}, {x, 0.42f, -0.18f}, 0.05f, 0.05f);
  }
  for (float z : {-0.28f, 0.3f})
    for (float x : {-0.3f, 0.3f}) pram.Of("#4A3728").Ball({x, 0.17f, z}, {0.05f, 0.17f, 0.17f}, 8);
  shape.Add(pram, at);
}

// Used for the stance of who sits in it. The cushion in AddWheelchair is written out as 0.42 to
// 0.54, so both have to be moved together.
constexpr float kSeat = 0.5f;  // of a wheelchair

void AddWheelchair(Shape& shape) {
  for (float side : {-1.f, 1.f}) {
    Shape wheel;
    wheel.Of("#4A3728").Lathe(
        {}, std::array<Vector2, 4>{{{0.36f, -0.03f}, {0.44f, -0.03f}, {0.44f, 0.04f}, {0.36f, 0.04f}}}, 16);
    wheel.Of("#FFCB3D").Lathe({}, std::array<Vector2, 2>{{{0.37f, 0.02f}, {0, 0.05f}}}, 12);
    // A wheel is turned around y, then tipped by 90 degrees to the left or right, so that its
    // yellow cone points outwards on both sides. Its middle is as high as its radius of 0.44, so
    // it touches the ground.
    shape.Add(wheel, engine::Placement({side * 0.44f, 0.44f, -0.06f},
                                       engine::Quaternion::FromEuler({0, 0, -90 * side}), Vector3::One()));
    shape.Of("#4A3728").Ball({side * 0.3f, 0.12f, 0.56f}, {0.05f, 0.12f, 0.12f}, 8);
    shape.Of("#EE3B37").Beam({side * 0.36f, 0.5f, -0.3f}, {side * 0.36f, 1.12f, -0.42f}, 0.07f, 0.07f);
    shape.Beam({side * 0.36f, 0.5f, -0.3f}, {side * 0.3f, 0.16f, 0.56f}, 0.07f, 0.07f);
  }
  // Seat and back take the red that the loop set last, so a new colour at the end of the loop
  // would change them too.
  shape.SoftBox({-0.38f, 0.42f, -0.34f}, {0.38f, 0.54f, 0.3f}, 0.04f);
  shape.SoftBox({-0.38f, 0.54f, -0.44f}, {0.38f, 1, -0.32f}, 0.04f);
}

// The leash begins at the right hand of the stance, 0.44 and 0.74, and ends above the dog's
// shoulders. Townsmen are not made taller, so hands and things share one measure.
void WalkDog(Shape& s, people::Seen) {
  s.Of("#D8372F").Beam({0.44f, 0.74f, 0.34f}, {0.64f, 0.62f, 1.2f}, 0.03f, 0.03f);
  AddDog(s, {0.66f, 0, 1.15f}, 8);
}

// The bags hang just outside the hands at 0.68. What is in them goes up to 0.56, past the edge of
// the bag at 0.52, so that it shows.
void CarryShopping(Shape& s, people::Seen) {
  for (float side : {-1.f, 1.f}) {
    const float x = side * 0.74f;
    s.Of(side < 0 ? "#FF6F5E" : "#FFCB3D")
        .SoftBox({x - 0.15f, 0.08f, -0.12f}, {x + 0.15f, 0.52f, 0.3f}, 0.04f);
    s.Of("#FFF1DA").SoftBox({x - 0.11f, 0.44f, -0.08f}, {x + 0.11f, 0.56f, 0.26f}, 0.03f);
  }
}

void PushPram(Shape& s, people::Seen seen) {
  AddPram(s, {0, 0, 1.08f}, seen);
}

// The grip lies across the top of the stick, close to the right hand at 0.42, 0.66 and 0.34.
void LeanOnStick(Shape& s, people::Seen) {
  s.Of("#8A5A3A").Beam({0.42f, 0, 0.4f}, {0.42f, 0.7f, 0.38f}, 0.055f, 0.055f);
  s.Beam({0.42f, 0.7f, 0.28f}, {0.42f, 0.7f, 0.48f}, 0.06f, 0.06f);
}

// On the way to a roof.
void CarryLadder(Shape& s, people::Seen) {
  for (float y : {1.02f, 1.3f}) s.Of("#D99F62").Beam({0.6f, y, -1.4f}, {0.6f, y, 1.4f}, 0.065f, 0.065f);
  // Six rungs from -1.2 to 1.2. The limit of 1.3 leaves room for rounding, as the sum of steps may
  // end slightly above 1.2, while a seventh would be at 1.68.
  for (float z = -1.2f; z < 1.3f; z += 0.48f) s.Box({0.57f, 1.02f, z}, {0.63f, 1.3f, z + 0.065f});
}

void WaterFlowers(Shape& s, people::Seen) {
  s.Of("#2E9FF0").Cylinder({0.36f, 0.48f, 0.58f}, 0.17f, 0.28f, 9);
  s.Beam({0.38f, 0.54f, 0.7f}, {0.42f, 0.86f, 1.02f}, 0.06f, 0.06f);
  // The last point is on the axis, which closes the pot with a flat top at 0.3.
  s.Of("#C9764F").Lathe({0.46f, 0, 1.2f}, std::array<Vector2, 3>{{{0.16f, 0}, {0.25f, 0.3f}, {0, 0.3f}}}, 8);
  s.Of("#69B04C").Ball({0.46f, 0.42f, 1.2f}, {0.28f, 0.2f, 0.28f}, 7);
  s.Of("#FF6F5E").Ball({0.38f, 0.62f, 1.26f}, {0.12f, 0.1f, 0.12f}, 6);
  s.Of("#FFCB3D").Ball({0.58f, 0.58f, 1.14f}, {0.1f, 0.09f, 0.1f}, 6);
}

void PlayGuitar(Shape& s, people::Seen) {
  s.Of("#D98A45").Ball({-0.14f, 0.62f, 0.38f}, {0.27f, 0.25f, 0.09f}, 10);
  s.Ball({0.12f, 0.72f, 0.38f}, {0.2f, 0.19f, 0.085f}, 9);
  // The neck passes the right hand of the stance: at x 0.6 it is about 0.91 high, and the hand is
  // at 0.9.
  s.Of("#6B4128").Beam({0.1f, 0.7f, 0.44f}, {0.76f, 0.98f, 0.4f}, 0.08f, 0.05f);
  s.Ball({-0.04f, 0.66f, 0.44f}, {0.08f, 0.08f, 0.05f}, 7);
}

void CarryBouquet(Shape& s, people::Seen) {
  s.Of("#FFF6E8").Lathe({0.32f, 0.7f, 0.5f}, std::array<Vector2, 2>{{{0.03f, 0}, {0.2f, 0.42f}}}, 8);
  s.Of("#69B04C").Ball({0.32f, 1.12f, 0.5f}, {0.23f, 0.1f, 0.23f}, 8);
  for (const auto& [x, z, color] :
       {std::tuple{-0.1f, 0.08f, "#FFCB3D"}, {0.1f, 0.08f, "#FF9DB6"}, {0, -0.1f, "#EE3B37"}})
    s.Of(color).Ball({0.32f + x, 1.2f, 0.5f + z}, {0.1f, 0.09f, 0.1f}, 7);
}

void ReadPaper(Shape& s, people::Seen) {
  AddWheelchair(s);
  for (float side : {-1.f, 1.f}) {
    // The two halves meet in a fold at z 0.56, and their outer edges come back to 0.46, towards
    // the reader. The grey bars lie in front of them, on the side that others see.
    s.Of("#FFF6E8").Beam({0, 1.12f, 0.56f}, {side * 0.36f, 1.12f, 0.46f}, 0.025f, 0.46f);
    s.Of("#8A949C").Beam({side * 0.08f, 1.2f, 0.58f}, {side * 0.3f, 1.2f, 0.52f}, 0.02f, 0.08f);
  }
}

void TakePhotos(Shape& s, people::Seen) {
  s.Of("#3F4A52").SoftBox({-0.17f, 0.86f, 0.42f}, {0.17f, 1.08f, 0.58f}, 0.04f);
  s.Of("#D2DCE4").Ball({0, 0.97f, 0.6f}, {0.09f, 0.09f, 0.07f}, 9);
  // The dark glass reaches z 0.69, beyond the 0.67 of the ring around it, or it would be hidden
  // inside.
  s.Of("#33231E").Ball({0, 0.97f, 0.64f}, {0.06f, 0.06f, 0.05f}, 8);
}

void CarryBread(Shape& s, people::Seen) {
  s.Of("#D99F62").SoftBox({-0.42f, 0.5f, 0.34f}, {-0.06f, 0.86f, 0.6f}, 0.05f);
  // The loaves fan out because their tops are at 1.3 times x: the one at -0.34 ends at -0.44, the
  // one at -0.14 at -0.18.
  for (float x : {-0.34f, -0.24f, -0.14f})
    s.Of("#E9A650").Beam({x, 0.7f, 0.47f}, {x * 1.3f, 1.16f, 0.5f}, 0.1f, 0.1f);
}

// Everybody has something to do.
struct Doing {
  // What draw adds is placed by numbers of its own that match the hands given here, so a hand that
  // moves must take its thing along.
  people::Stance stance;
  void (*draw)(Shape& s, people::Seen seen) = nullptr;  // what it takes
};
// Entries go by the order of kTownspeople, as DrawTownsman uses one number for both. If that list
// grows, people without an entry here get a default stance and nothing to carry.
constexpr std::array<Doing, kTownspeople.size()> kDoings = {
    {{{.right = Vector3{0.44f, 0.74f, 0.3f}, .turn = 12, .nod = -10, .tilt = 8, .walks = true}, WalkDog},
     {{.left = Vector3{-0.68f, 0.64f, 0.08f},
       .right = Vector3{0.68f, 0.64f, 0.08f},
       .turn = 62,
       .nod = -8,
       .tilt = -7,
       .walks = true},
      CarryShopping},
     {{.left = Vector3{-0.22f, 0.84f, 0.44f},
       .right = Vector3{0.22f, 0.84f, 0.44f},
       .turn = 14,
       .nod = -14,
       .tilt = 9,
       .lean = 5,
       .walks = true},
      PushPram},
     {{.right = Vector3{0.42f, 0.66f, 0.34f}, .turn = -14, .nod = -16, .lean = 24, .sway = -5}, LeanOnStick},
     {{.right = Vector3{0.5f, 1.08f, 0.22f}, .turn = 58, .nod = -8, .walks = true}, CarryLadder},
     {{.right = Vector3{0.34f, 0.76f, 0.42f}, .turn = 14, .nod = -8, .tilt = 8, .lean = 9}, WaterFlowers},
     {{.left = Vector3{-0.08f, 0.66f, 0.5f},
       .right = Vector3{0.6f, 0.9f, 0.34f},
       .turn = 16,
       .nod = -12,
       .tilt = 13,
       .sway = 7},
      PlayGuitar},
     {{.right = {}, .turn = 8, .nod = -12, .tilt = 10, .sway = 3}},
     {{.left = Vector3{-0.3f, 1.04f, 0.5f},
       .right = Vector3{0.36f, 0.84f, -0.1f},
       .turn = 20,
       .nod = -8,
       .lean = 14,
       .walks = true}},
     {{.right = Vector3{0.32f, 0.84f, 0.42f}, .turn = 24, .nod = -10, .tilt = 8, .walks = true},
      CarryBouquet},
     {{.left = Vector3{-0.3f, 0.84f, 0.44f},
       .right = Vector3{0.3f, 0.84f, 0.44f},
       .nod = -4,
       .tilt = 6,
       .sits = true,
       .seat = kSeat},
      ReadPaper},
     {{.left = Vector3{-0.17f, 0.92f, 0.46f},
       .right = Vector3{0.17f, 0.92f, 0.46f},
       .turn = -10,
       .nod = -12,
       .tilt = -8},
      TakePhotos},
     {{.left = Vector3{-0.28f, 0.74f, 0.4f}, .right = Vector3{0.44f, 0.94f, 0.3f}, .turn = 10, .nod = -12},
      CarryBread}}};

// The first child needs a right hand, because DrawChild ties the string of the balloon to it.
constexpr std::array<people::Stance, kChildren> kChildrensStances = {
    {{.right = Vector3{0.4f, 0.9f, 0.12f}, .turn = 10, .nod = -12, .tilt = 6},
     {.left = Vector3{-0.42f, 0.78f, 0.1f},
      .right = Vector3{0.42f, 0.62f, -0.06f},
      .nod = -10,
      .tilt = 8,
      .lean = 8,
      .stride = 0.42f}}};

}  // namespace

// The dog is built around the origin, looking along z, and then turned and moved. So at is the
// spot on the ground below its body.
void AddDog(Shape& shape, const Vector3& at, float turn, std::string_view coat) {
  Shape dog;
  dog.Of(coat).SoftBox({-0.14f, 0.18f, -0.34f}, {0.14f, 0.46f, 0.24f}, 0.08f);
  for (float x : {-0.09f, 0.09f})
    for (float z : {-0.26f, 0.16f}) dog.Box({x - 0.045f, 0, z - 0.045f}, {x + 0.045f, 0.22f, z + 0.045f});
  dog.Ball({0, 0.58f, 0.3f}, {0.19f, 0.18f, 0.2f}, 7);
  dog.Beam({0, 0.42f, -0.32f}, {0, 0.66f, -0.46f}, 0.06f, 0.06f);
  dog.Of("#FFF6E8").Ball({0, 0.52f, 0.46f}, {0.1f, 0.09f, 0.1f}, 6);
  // Sets the colour for both ears in the loop below.
  dog.Of("#6B4128");
  for (float x : {-0.18f, 0.18f}) dog.Ball({x, 0.58f, 0.26f}, {0.05f, 0.14f, 0.09f}, 5);
  dog.Of("#33231E").Ball({0, 0.55f, 0.56f}, {0.04f, 0.035f, 0.03f}, 5);
  shape.Add(dog, at, turn);
}

// With a face for who sees the town.
people::Stance TurnedToViewer(people::Stance stance, float turn) {
  constexpr float viewer = 50, farthest = 50;
  // A turn of 0 counts as not given. The head turns relative to the body, so the body's turn is
  // taken off, and the remainder picks the shorter way round: a body at 12 gives 38, one at 300
  // gives -250, which becomes 110 and is cut to 50.
  if (stance.turn == 0) stance.turn = std::clamp(std::remainder(viewer - turn, 360.f), -farthest, farthest);
  // As 0 is replaced here too, a head that should be level needs a small number instead.
  if (stance.nod == 0) stance.nod = -10;
  return stance;
}

// Head and body turn separately: the stance gets the head's turn first, then the whole person is
// turned and made taller around the feet.
void AddPerson(Shape& shape, people::Seen seen, people::Who who, const Vector3& at, float turn,
               const people::Stance& stance) {
  shape.Add(people::DrawPerson(who, TurnedToViewer(stance, turn), seen), at, turn, kTaller);
}

// Lets clothes be drawn in the same pose as the person. The reference stays valid, as the table
// lasts as long as the program; a number out of range throws.
const people::Stance& StanceOf(size_t townsman) {
  return kDoings.at(townsman).stance;
}

const people::Stance& StanceOfChild(size_t number) {
  return kChildrensStances.at(number);
}

Shape DrawTownsman(size_t number, people::Seen seen) {
  // This checks the number, and since both tables have the same size, the unchecked index into
  // kTownspeople below is in range as well.
  const auto& [stance, draw] = kDoings.at(number);
  Shape townsman = people::DrawPerson(kTownspeople[number], stance, seen);
  // Not everybody carries something, and calling an empty pointer would crash.
  if (draw) draw(townsman, seen);
  if (stance.walks) AddShadow(townsman, 0.6f, 0.6f);
  return townsman;
}

Shape DrawChild(size_t number, people::Seen seen) {
  const people::Stance& stance = StanceOfChild(number);
  Shape child = people::DrawPerson(kChildrenInTown.at(number), stance, seen);
  if (number == 1) {  // after the ball
    child.Of("#FFF6E8").Ball({0.16f, 0.2f, 0.62f}, {0.2f, 0.2f, 0.2f}, 10);
    // The red band is wider than the ball by 0.003, just enough to lie over the white.
    child.Of("#EE3B37").Ball({0.16f, 0.24f, 0.62f}, {0.203f, 0.07f, 0.203f}, 10);
  } else {  // with a balloon
    // The string starts in the hand itself, so it follows when the stance changes. Its upper end
    // at 1.9 is inside the balloon, which begins at 1.86.
    child.Of("#FBF7EF").Beam(*stance.right, {0.54f, 1.9f, 0.1f}, 0.022f, 0.022f);
    child.Of("#1FB0A2").Ball({0.56f, 2.2f, 0.1f}, {0.28f, 0.34f, 0.28f}, 10);
  }
  return child;
}

Shape DrawWavingArm(people::Seen seen) {
  constexpr Vector3 greeting{0.34f, 0.28f, 0.16f};  // from her shoulder
  return people::DrawArm(people::Who::Neighbour, greeting, seen, true);
}

}  // namespace content::scenery
