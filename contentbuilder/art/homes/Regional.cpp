// Homes that only one land builds.
#include <algorithm>
#include <array>
#include <cmath>
#include <tuple>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/homes/Parts.h"

namespace content::homes {
namespace {

// Every other home is mirrored.
float FlipOf(int number) {
  // Odd numbers give -1 and even ones 1. Multiplied into x, this mirrors a home about x = 0 and
  // leaves depth and height as they are.
  return number % 2 ? -1.f : 1.f;
}

// Negates both ends and swaps them, so that left stays below right: -7 and 6.4 become -6.4 and 7.
// Box and Walls depend on that order for faces that look outwards.
void Flip(float& left, float& right, float flip) {
  if (flip < 0) std::swap(left = -left, right = -right);
}

// Blocks of clay with round edges, flat roofs and beams that reach through their walls.
class ClayHouse {
 public:
  ClayHouse(int number, bool isFar) : number_(number), isFar_(isFar), flip_(FlipOf(number)) {}

  // The layout follows number % 3 and the mirroring number % 2, so the pair repeats after six
  // homes. Call it once per object, as the finished shape is moved out of home_.
  Shape Draw() {
    switch (number_ % 3) {
      case 0:
        AddSteppedBlocks();
        break;
      case 1:
        AddTowerAndArcade();
        break;
      default:
        AddTiledHall();
    }
    AddCactus(-8.6f, 1);
    AddCactus(8.2f, 0.75f);
    return std::move(home_);
  }

 private:
  // The offset moves along the list, so that blocks of one home can differ: for home 0, Wall() is
  // the first colour and Wall(3) the fourth.
  std::string_view Wall(int more = 0) const {
    static const Colors walls = {"#F2C08A", "#FFE6BC", "#EDB38A", "#F8D596", "#E8AC84", "#FFEAC8"};
    return Pick(walls, number_ + more);
  }
  // Divides by 3 because the layout already depends on number % 3. Homes 1, 4 and 7 share a layout
  // and get tiles 0, 1 and 2; with the plain number all three would get the same.
  std::string_view Tiles() const { return Pick({"#C97B56", "#D0925C", "#BD7458"}, number_ / 3); }
  Sash Windows() const { return {1.2f, 1.3f, Pick({"#3F959A", "#4F88A8", "#3F959A"}, number_)}; }

  // Takes its ends as they are before mirroring and flips them itself, so callers must not
  // multiply by flip_. From afar a plain box stands in for the rounded one.
  void Clay(float left, float low, float back, float right, float high, float front, std::string_view color,
            std::string_view floor = "#DDA87A") {
    Flip(left, right, flip_);
    if (isFar_)
      Box(home_, color, {left, low, back}, {right, high, front});
    else
      home_.Of(color).SoftBox({left, low, back}, {right, high, front}, 0.45f);
    // The floor rises 0.02 above the block, since two faces at one height would flicker. Its inset
    // of 0.55 is more than the 0.45 given for the rounding, which leaves a rim of clay around it.
    Box(home_, floor, {left + 0.55f, high - 0.2f, back + 0.55f},
        {right - 0.55f, high + 0.02f, front - 0.55f});
  }

  // Steps from one end in strides of 1.35 and stops before the other: 1.6 to 6.4 gives beams at
  // 1.6, 2.95, 4.3 and 5.65. The centre is mirrored and the width added afterwards, so low and
  // high keep their order. Beams start 0.1 inside the wall and leave no gap.
  void AddBeams(float from, float to, float high, float front) {
    for (float x = from; x < to; x += 1.35f)
      Box(home_, "#94583A", {flip_ * x - 0.2f, high - 0.4f, front - 0.1f},
          {flip_ * x + 0.2f, high, front + 0.85f});
  }

  // Here side is where the wall ends up, not where it was before mirroring. In a mirrored home the
  // wall at +x is the old left one, so -7 becomes 7 and still gets a turn of 90, which looks
  // outwards.
  void GlazeSides(float left, float right) {
    for (const float side : {-1.f, 1.f})
      GlazeRow(home_, {flip_ * (side * flip_ < 0 ? left : right), 1.1f, -0.5f}, side * 90, 7, 2, Windows(),
               isFar_);
  }

  // With a ladder to the roof.
  void AddSteppedBlocks() {
    // Blocks overlap in height: the second starts at 3 inside the first, which ends at 3.5, and
    // the third at 6 inside the second, which ends at 6.4. Starting at -0.4 sinks the lowest one
    // into the ground.
    Clay(-7, -0.4f, -4.6f, 6.4f, 3.5f, 4, Wall());
    Clay(-6.6f, 3, -4.4f, 1.6f, 6.4f, 1, Wall(3));
    Clay(-6, 6, -4.2f, -2, 8.8f, -0.6f, Wall());
    AddBeams(-6.2f, 2, 2.9f, 4);
    AddBeams(-5.8f, 1.2f, 5.8f, 1);
    for (const float x : {-5.f, 0.9f}) Glaze(home_, {flip_ * x, 1.1f, 4}, 0, Windows(), isFar_);
    for (const float x : {-4.6f, -0.6f}) Glaze(home_, {flip_ * x, 4.1f, 1}, 0, Windows(), isFar_);
    GlazeSides(-7, 6.4f);
    Door(home_, {flip_ * -2.1f, 0, 4}, Windows().frame, isFar_, "#FBE3BC");
    const float ladder = flip_ * 3.6f;
    for (const float x : {-0.5f, 0.5f})
      home_.Of("#A9683F").Beam({ladder + x, 0, 5.6f}, {ladder + x, 5.4f, 3.4f}, 0.2f, 0.2f);
    // Only the rungs follow, so the rails are still seen from afar. Whatever is added below this
    // line is missing there too.
    if (isFar_) return;
    for (const float share : {0.2f, 0.4f, 0.6f, 0.8f}) {
      // The rails climb 5.4 while they lean in by 2.2, so the same share of both puts a rung on
      // them: at 0.2 it is 1.08 up and 0.44 in.
      const float high = 5.4f * share, in = 2.2f * share;
      Box(home_, "#A9683F", {ladder - 0.5f, high - 0.08f, 5.55f - in},
          {ladder + 0.5f, high + 0.08f, 5.7f - in});
    }
  }

  void AddTowerAndArcade() {
    constexpr float front = 2.2f, porch = 4.8f;
    Clay(-6.8f, -0.4f, -4.4f, 6.6f, 3.7f, front, Wall());
    const Vector3 tower{flip_ * 4.3f, 0, 1.4f};
    home_.Of(Wall()).Lathe(
        tower, std::array<Vector2, 4>{{{2.75f, 0}, {2.5f, 3}, {2.35f, 6.4f}, {2.1f, 6.6f}}}, isFar_ ? 8 : 12);
    using Line = std::array<Vector2, 4>;
    // The profile is a radius and a height per point, measured from 6.3, which is below the
    // tower's top at 6.6 and closes the joint. This layout has the numbers 1, 4, 7 and so on, so
    // the pointed roof goes to home 1 and later ones get the rounder one.
    home_.Of(Tiles()).Lathe(tower + Vector3{0, 6.3f, 0},
                            number_ < 3 ? Line{{{2.95f, 0}, {1.9f, 1}, {0.8f, 2.3f}, {0, 3.5f}}}
                                        : Line{{{2.5f, 0}, {2.3f, 1.1f}, {1.3f, 2.1f}, {0, 2.45f}}},
                            isFar_ ? 8 : 12);
    // Turns the place and the window by the same angle about the tower's axis. At 4.1 up the
    // wall's radius is about 2.45, so 2.5 sets the windows just before it. The angles are even on
    // both sides and need no flip.
    for (const float turn : {-40.f, 0.f, 40.f})
      Glaze(home_, tower + engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{0, 4.1f, 2.5f}, turn,
            {0.95f, 1.4f, Windows().frame}, isFar_);
    // Sorted after mirroring, as the pillars below are counted from the left end: the porch spans
    // -6.8 to 1.7, or -1.7 to 6.8 when flipped.
    const float left = std::min(flip_ * -6.8f, flip_ * 1.7f), right = std::max(flip_ * -6.8f, flip_ * 1.7f);
    Slab(home_, {{left, 2.9f, porch}, {right, 2.9f, porch}, {right, 3.9f, front}, {left, 3.9f, front}}, 0.3f,
         Tiles(), "#FFE3BC");
    for (int i = 0; i < 4; ++i) {
      // The outer pillars are centred 0.35 inside the ends, so their half width of 0.3 stays below
      // the roof. A span of 8.5 puts them 2.6 apart.
      const float x = left + 0.35f + (right - left - 0.7f) * float(i) / 3;
      Box(home_, "#FFF3DE", {x - 0.3f, 0, porch - 0.75f}, {x + 0.3f, 2.8f, porch - 0.2f});
    }
    Glaze(home_, {flip_ * -5, 1.1f, front}, 0, Windows(), isFar_);
    Door(home_, {flip_ * -2.4f, 0, front}, Windows().frame, isFar_, "#FBE3BC");
    GlazeSides(-6.8f, 6.6f);
  }

  // Two storeys below round tiles, and a lower wing with a striped sunshade.
  void AddTiledHall() {
    const float left = std::min(flip_ * -6.6f, flip_ * 0.8f), right = std::max(flip_ * -6.6f, flip_ * 0.8f);
    // Walls has no top, and here the hipped roof covers it. The roof's eave must match the wall's
    // height of 5.9.
    Walls(home_, kPlain, Wall(), {left, 0, -4.2f}, {right, 5.9f, 3.4f});
    AddRoof(
        home_, {kHomeTiles, Tiles(), kPlain, Wall()},
        {.area = {left, -4.2f, right, 3.4f}, .eave = 5.9f, .rise = 2.1f, .overhang = 0.8f, .isHipped = true});
    // The wing starts at 0.4 and the hall ends at 0.8, so they overlap and no gap opens between
    // them, mirrored or not.
    Clay(0.4f, -0.4f, -4, 6.8f, 3.4f, 2.6f, Wall(1), "#D8A078");
    AddBeams(1.6f, 6.4f, 2.9f, 2.6f);
    const float from = std::min(flip_ * 1.6f, flip_ * 6), to = std::max(flip_ * 1.6f, flip_ * 6);
    for (int i = 0; i < 4; ++i) {
      // Four stripes share the width of 4.4, each 1.1 wide. One ends exactly where the next
      // begins, so the cloth has no gaps.
      const float x = from + (to - from) * float(i) / 4, next = from + (to - from) * float(i + 1) / 4;
      Slab(home_, {{x, 5.2f, 1.4f}, {next, 5.2f, 1.4f}, {next, 5.7f, -2.8f}, {x, 5.7f, -2.8f}}, 0.16f,
           i % 2 ? "#FFF6E6" : Windows().frame, "#FFF6E6");
    }
    // The posts start at 3.3, just below the wing's top at 3.4, and end inside the slope of the
    // sunshade.
    for (const float x : {from + 0.2f, to - 0.2f})
      Box(home_, "#94583A", {x - 0.12f, 3.3f, 1}, {x + 0.12f, 5.3f, 1.24f});
    for (const float x : {-5.2f, -0.7f})
      for (const float y : {1.f, 3.7f}) Glaze(home_, {flip_ * x, y, 3.4f}, 0, Windows(), isFar_);
    Glaze(home_, {flip_ * -2.95f, 3.7f, 3.4f}, 0, Windows(), isFar_);
    Glaze(home_, {flip_ * 3.6f, 1, 2.6f}, 0, {1.8f, 1.3f, Windows().frame}, isFar_);
    Door(home_, {flip_ * -2.95f, 0, 3.4f}, Windows().frame, isFar_, "#FBE3BC");
    GlazeSides(-6.6f, 6.8f);
    // The upper side windows go to the hall's outer wall alone, as the wing on the other side is
    // too low for them. Both place and turn take the flip, so they still look outwards.
    for (const float z : {-2.2f, 1.4f})
      Glaze(home_, {flip_ * -6.6f, 3.7f, z}, flip_ * -90, Windows(), isFar_);
  }

  // The size scales the trunk's radii and heights alike, and x is given before mirroring.
  void AddCactus(float x, float size) {
    const Vector3 at{flip_ * x, 0, 3.4f};
    home_.Of("#2E8468").Lathe(
        at,
        std::array<Vector2, 4>{
            {{0.5f * size, 0}, {0.62f * size, 2.2f * size}, {0.42f * size, 3.6f * size}, {0, 3.9f * size}}},
        7);
    if (isFar_) return;
    // The arms name no colour and take the one chosen for the trunk, so they must be drawn right
    // after it. One starts lower than the other.
    for (const float side : {-1.f, 1.f})
      home_.Lathe(at + Vector3{side * 1.1f * size, (side > 0 ? 1.2f : 1.6f) * size, 0},
                  std::array<Vector2, 4>{
                      {{0.1f, 0}, {0.38f * size, 0.2f}, {0.32f * size, 1.3f * size}, {0, 1.6f * size}}},
                  6);
  }

  Shape home_;
  const int number_;
  const bool isFar_;
  const float flip_;
};

Shape DrawPueblo(int number, bool isFar) {
  return ClayHouse(number, isFar).Draw();
}

// White blocks with stairs outside, and a blue dome.
Shape DrawCubes(int number, bool isFar) {
  constexpr std::string_view white = "#FFF9EE", blue = "#3E8FD0";
  const float flip = FlipOf(number);
  const std::string_view door = Pick({blue, "#2FA6B8", blue}, number),
                         warm = Pick({white, "#FFF1D8", "#FFE3CF"}, number);
  Shape home;
  // Draws a block and a parapet on its flat top, 0.3 thick and 0.4 high. The ends are flipped
  // first, so callers pass them unmirrored.
  auto Cube = [&](float left, float low, float back, float right, float high, float front,
                  std::string_view color) {
    Flip(left, right, flip);
    Box(home, color, {left, low, back}, {right, high, front});
    for (const float x : {left, right - 0.3f})
      Box(home, color, {x, high, back}, {x + 0.3f, high + 0.4f, front});
    for (const float z : {back, front - 0.3f})
      Box(home, color, {left, high, z}, {right, high + 0.4f, z + 0.3f});
  };
  Cube(-6.4f, 0, -4.4f, 2, 5.8f, 3, white);
  Cube(2, 0, -4.4f, 6.6f, 3, 4.2f, warm);
  constexpr float out = 0.05f;  // walls in one plane would flicker
  // This block starts at 5.6, inside the one below that ends at 5.8. Homes with number % 3 == 1 go
  // without it, which leaves that roof free for the dome.
  if (number % 3 != 1) Cube(-6.4f - out, 5.6f, -4.4f - out, -2, 8.2f, 0, warm);
  const Sash sash{1.1f, 1.35f, white, door};
  for (const float x : {-4.8f, -0.2f}) {
    Glaze(home, {flip * x, 1, 3}, 0, sash, isFar);
    Glaze(home, {flip * x, 3.8f, 3}, 0, sash, isFar);
  }
  Glaze(home, {flip * 4.3f, 0.9f, 4.2f}, 0, sash, isFar);
  // Picks the wall by where it lies after mirroring, since the two ends are not equally far from
  // the middle.
  for (const float side : {-1.f, 1.f})
    GlazeRow(home, {side * flip < 0 ? -6.4f * flip : 6.6f * flip, 0.9f, -0.4f}, side * 90, 7, 2, sash, isFar);
  // The back windows take the simple form at any distance, whatever isFar says.
  GlazeRow(home, {0, 1, -4.4f}, 180, 11, 3, sash, true);
  Door(home, {flip * -2.5f, 0.1f, 3}, door, isFar, white);
  // Each step is a box from the ground up, 0.43 higher and 0.46 further in than the last. The
  // seventh reaches 3.01 and ends at z = 4.18, which meets the terrace at height 3 and its front
  // at 4.2.
  for (int i = 0; i < 7; ++i)  // up to the terrace
    Box(home, i % 2 ? white : "#F3E4CC", {std::min(flip * 2.1f, flip * 3.3f), 0, 7.4f - 0.46f * float(i + 1)},
        {std::max(flip * 2.1f, flip * 3.3f), 0.43f * float(i + 1), 7.4f - 0.46f * float(i)});
  if (number % 3 != 2) {
    // With number % 3 == 0 the dome stands on the low block, at height 3. With 1 it stands on the
    // high one, at 5.8, and with 2 there is none.
    const Vector3 dome{flip * (number % 3 ? -3.6f : 4.4f), number % 3 ? 5.8f : 3, -1.4f};
    home.Of(white).Cylinder(dome, 1.9f, 1.1f, 12);
    home.Of(blue).Lathe(
        dome + Vector3{0, 1, 0},
        std::array<Vector2, 5>{{{2.05f, 0}, {1.95f, 0.7f}, {1.4f, 1.5f}, {0.6f, 1.95f}, {0, 2.05f}}}, 12);
  }
  if (isFar) return home;
  // The first pair names its type and so fixes that of the list, which lets the others be bare
  // braces.
  for (const auto& [x, y] :
       {std::pair{-1.2f, 2.9f}, {0.2f, 3.3f}, {1.3f, 2.8f}, {1.5f, 1.6f}})  // flowers climb
    home.Of(y > 3 ? "#FF5F9A" : "#F2488A").Ball({flip * (x - 2), y, 3.1f}, {0.85f, 0.65f, 0.4f}, 6);
  return home;
}

// Round at one corner, with bands like a ship's, and a fin above the door.
Shape DrawDeco(int number, bool isFar) {
  static const Colors walls = {"#FFB3BE", "#8FE0D6", "#FFE39A", "#FFF6E8", "#B5CCF8", "#FFC7A0"},
                      bands = {"#FFFFFF", "#FFFFFF", "#FF8F7A", "#2FB5B0", "#FFFFFF", "#FFFFFF"},
                      fins = {"#2FB5B0", "#FF7A8A", "#2E9FD8", "#FF7A8A", "#FFCB3D", "#2FB5B0"};
  const std::string_view wall = Pick(walls, number), band = Pick(bands, number), fin = Pick(fins, number);
  // Two floors make the top 6.2, three make it 9.1. This home is not mirrored, so its round corner
  // stays at the right of the front.
  const int floors = number % 3 == 1 ? 3 : 2;
  constexpr float half = 6, deep = 4.2f, round = 2.6f;
  const float top = 0.4f + 2.9f * float(floors);
  // Its plan, and that of its bands, which stand out.
  auto Plan = [&](float out) {
    std::vector<Vector2> plan{{-half - out, -deep - out}, {-half - out, deep + out}};
    for (int i = 0; i <= 5; ++i) {
      const float angle = 1.5708f * (1 - float(i) / 5);
      plan.push_back(
          {half - round + (round + out) * std::cos(angle), deep - round + (round + out) * std::sin(angle)});
    }
    plan.push_back({half + out, -deep - out});
    return plan;
  };
  Shape home;
  // Raises the plan to a closed band, with the last corner joined to the first. The colour is
  // chosen once, before any face is drawn.
  auto Ring = [&](float out, float low, float high, std::string_view color, bool hasTop) {
    const std::vector<Vector2> plan = Plan(out);
    home.Of(color);
    std::vector<Vector3> lid;
    for (size_t i = 0; i < plan.size(); ++i) {
      const Vector2 &a = plan[i], &b = plan[(i + 1) % plan.size()];
      // The sum of an edge's ends points away from the middle of the house, and that tells which
      // way the face looks. It works because the plan surrounds the origin.
      FaceToward(home, {{a.x, low, a.y}, {b.x, low, b.y}, {b.x, high, b.y}, {a.x, high, a.y}},
                 {a.x + b.x, 0, (a.y + b.y) * 1.4f});
      lid.push_back({a.x, high, a.y});
    }
    if (hasTop) FaceToward(home, lid, Vector3::Up());
  };
  // The wall needs no lid, as the band above starts 0.1 below its top and closes it. The roof's
  // floor ends 0.02 above the band's lid and lies further in, so the band shows around it as a
  // rim.
  Ring(0, 0, top, wall, false);
  Ring(0.35f, top - 0.1f, top + 0.55f, band, true);
  Ring(-0.1f, top + 0.5f, top + 0.57f, "#F3DCC0", true);
  for (int floor = 0; floor < floors; ++floor) {
    const float low = 0.4f + 2.9f * float(floor);
    // The ground floor has no band below it. On the next one, low is 3.3 and the band runs from
    // 3.1 to 3.45.
    if (floor) Ring(0.3f, low - 0.2f, low + 0.15f, band, true);
    for (const float x : {-4.2f, 2.1f}) Glaze(home, {x, low + 0.8f, deep}, 0, {1.9f, 1.35f, band}, isFar);
    // The shift of -1.2 puts the windows at z = -3 and 0.2, on the straight part of the wall,
    // which ends at 1.6 where the bend begins.
    for (const float x : {-1.8f, 1.4f})
      Glaze(home, {half, low + 0.8f, x - 1.2f}, 90, {1.5f, 1.35f, band}, isFar);
    // On a circle the point at 45 degrees has a factor of about 0.707; 0.72 sets the window a
    // little before the wall.
    Glaze(home, {half - round + round * 0.72f, low + 0.8f, deep - round + round * 0.72f}, 45,
          {1.3f, 1.35f, band}, isFar);
    GlazeRow(home, {-half, low + 0.8f, 0}, 270, 2 * deep, 2, {1.4f, 1.35f, band}, isFar);
    GlazeRow(home, {0, low + 0.8f, -deep}, 180, 2 * half, 3, {1.4f, 1.35f, band}, true);
  }
  // The slab stands 0.5 before the wall, and the door below is set on its front for that reason.
  // The fin reaches out further than the slab, and the canopy further still. The canopy's
  // underside at 2.7 just clears the door frame, which ends at 2.68.
  Box(home, band, {-2, 0, deep}, {0.4f, top + 1.3f, deep + 0.5f});
  Box(home, fin, {-1.2f, 2.9f, deep}, {-0.4f, top + 2.6f, deep + 1});
  Door(home, {-0.8f, 0.2f, deep + 0.5f}, fin, isFar, "#FFFFFF");
  Box(home, fin, {-2.4f, 2.7f, deep}, {0.8f, 3, deep + 1.9f});
  if (!isFar) {  // a sunshade on the roof
    Box(home, "#FFFFFF", {2.4f, top + 0.5f, -2.6f}, {2.6f, top + 2.5f, -2.4f});
    home.Of(fin).Lathe({2.5f, top + 2.1f, -2.5f}, std::array<Vector2, 2>{{{1.7f, 0}, {0, 0.8f}}}, 8);
  }
  return home;
}

// Takes x already mirrored; the gable is the same on both sides and needs no flip of its own.
void AddBellGable(Shape& home, float x, std::string_view wall) {
  // One half of the outline, from the outer foot up to the tip in the middle. The loop draws it
  // once per side, and its first and last points must stay there for the halves to close.
  constexpr std::array<Vector2, 6> half = {
      {{2.7f, 3.2f}, {2.7f, 4}, {1.9f, 4.4f}, {1.5f, 5.4f}, {0.9f, 6.1f}, {0, 6.4f}}};
  constexpr float front = 3.9f;
  const Vector3 foot{x, half[0].y, front}, back{0, 0, -0.5f};
  for (const float side : {-1.f, 1.f})
    for (size_t i = 1; i < half.size(); ++i) {
      const Vector3 a{x + side * half[i - 1].x, half[i - 1].y, front},
          b{x + side * half[i].x, half[i].y, front};
      // Triangles fan out from the middle of the foot, so that point must see the whole outline.
      // The back face takes the wall's colour chosen here.
      FaceToward(home.Of(wall), {foot, a, b}, {0, 0, 1});
      FaceToward(home, {foot + back, a + back, b + back}, {0, 0, -1});
      // The rim closes the thickness of 0.5. Its direction leans sideways as well as up, because
      // the first piece of the outline is upright and a direction straight up would not tell its
      // two sides apart.
      FaceToward(home.Of("#F0B48A"), {a, b, b + back, a + back}, {side * 0.6f, 1, 0});
    }
  // The dark board lies 0.03 before the gable and the bell is centred at 0.05, so neither shares a
  // plane with the wall.
  Box(home, "#7A5A4A", {x - 0.5f, 4.2f, front}, {x + 0.5f, 5.4f, front + 0.03f});
  home.Of("#FFCB3D").Lathe({x, 4.4f, front + 0.05f},
                           std::array<Vector2, 3>{{{0.42f, 0}, {0.28f, 0.5f}, {0, 0.7f}}}, 7);
}

// White walls around an arcade, below red tiles, with a bell in the gable.
Shape DrawMission(int number, bool isFar) {
  static const Colors walls = {"#FFF6E6", "#FFE9C4", "#FFF6E6", "#FFDCC0", "#FFF1DA", "#FFE3B0"},
                      tiles = {"#F08A4C", "#DC7040", "#F29E52"}, doors = {"#2E8FB8", "#2FA08A", "#B5573E"};
  const std::string_view wall = Pick(walls, number), tile = Pick(tiles, number), door = Pick(doors, number);
  const float flip = FlipOf(number);
  Shape home;
  auto Wing = [&](float left, float back, float right, float front, float high, float rise) {
    Flip(left, right, flip);
    Walls(home, kPlain, wall, {left, 0, back}, {right, high, front});
    AddRoof(home, {kHomeTiles, tile, kPlain, wall},
            {.area = {left, back, right, front},
             .eave = high,
             .rise = rise,
             .alongX = right - left > front - back,
             .overhang = 0.7f,
             .isHipped = true});
  };
  Wing(-6.6f, -4.4f, 6.6f, 1.6f, 3.2f, 1.7f);
  Wing(-6.6f, -4.4f, -1.8f, 3.6f, number % 3 == 1 ? 5.8f : 3.4f, 1.9f);
  // The arcade
  Colored(home, kHomeTiles, tile, [&](Shape& s) {
    const float left = std::min(flip * -1.8f, flip * 6.9f), right = std::max(flip * -1.8f, flip * 6.9f);
    Slab(s, {{left, 2.7f, 4.4f}, {right, 2.7f, 4.4f}, {right, 3.4f, 1.6f}, {left, 3.4f, 1.6f}}, 0.3f,
         kHomeTiles, kCream);
  });
  for (const float x : {-1.4f, 1.3f, 4.f, 6.4f})
    Box(home, wall, {flip * x - 0.33f, 0, 3.5f}, {flip * x + 0.33f, 2.7f, 4.1f});
  // These are the middles between neighbouring pillars, for example -1.4 and 1.3 give -0.05, and
  // must move with them. Every half arch reaches 1.1 to the side, so its end is hidden by the
  // pillar, whose front stands 0.05 further out.
  for (const float x : {-0.05f, 2.65f, 5.2f}) {  // arches between its pillars
    home.Of(wall);
    for (const float side : {-1.f, 1.f})
      FaceToward(home,
                 {{flip * x + side * 1.1f, 2.7f, 4.05f},
                  {flip * x, 2.7f, 4.05f},
                  {flip * x + side * 0.55f, 2.35f, 4.05f},
                  {flip * x + side * 1.1f, 1.7f, 4.05f}},
                 {0, 0, 1});
  }
  if (number % 3 == 1) {  // a tower instead of the gable
    GlazeRow(home, {flip * -4.2f, 3.7f, 3.6f}, 0, 4, 2, {0.95f, 1.3f, wall}, isFar);
  } else {
    AddBellGable(home, flip * -4.2f, wall);
  }
  const Sash sash{1.2f, 1.5f, "#FFFFFF", door};
  Glaze(home, {flip * -4.2f, 1, 3.6f}, 0, {1.7f, 1.6f, "#FFFFFF", door}, isFar);
  for (const float x : {0.f, 4.8f}) Glaze(home, {flip * x, 0.9f, 1.6f}, 0, sash, true);
  Door(home, {flip * 2.5f, 0, 1.6f}, door, isFar);
  // The main wing reaches equally far to both sides, so these windows need no flip.
  for (const float side : {-1.f, 1.f}) GlazeRow(home, {side * 6.6f, 1, -1.4f}, side * 90, 6, 2, sash, isFar);
  GlazeRow(home, {0, 1, -4.4f}, 180, 12, 3, sash, true);
  return home;
}

// Balconies before a wall, one above the other.
class Galleries {
 public:
  static constexpr float kDeep = 1.6f, kFoot = 0.4f, kHigh = 3.1f;  // of a storey

  // Draws in its own space, with the wall at z = 0, the front at kDeep and x = 0 in the middle, so
  // one drawing serves any side of a house. Floor boards start with the second storey. Despite its
  // name, posts counts the spaces between them: 4 gives five posts, and it must be above 0.
  Galleries(float half, int posts, int floors, int number, std::string_view panel)
      : half_(half), posts_(posts), floors_(floors), first_(number), panel_(panel) {
    for (int floor = 1; floor < floors; ++floor) AddFloor(kFoot + kHigh * float(floor));
    AddBrackets(kFoot + kHigh * float(floors) - 0.1f);
    for (int i = 0; i <= posts; ++i)
      Box(shape_, kIron, {PostAt(i) - 0.13f, kFoot, kDeep - 0.26f},
          {PostAt(i) + 0.13f, kFoot + kHigh * float(floors), kDeep});
  }

  void AddPots() {
    for (int floor = 1; floor < floors_; ++floor) {
      const float low = kFoot + kHigh * float(floor) + 0.2f;
      // One box for two spaces, so 4 gives boxes at half of half_ on either side and 2 gives one
      // in the middle. An odd count would leave them off centre.
      for (int i = 0; i < posts_ / 2; ++i)
        AddFlowers(half_ * ((float(i) + 0.5f) * 4 / float(posts_) - 1), low + 0.45f, first_ + i + floor);
    }
  }

  // Refers to the shape inside this object, so it must be added to a home while the object lives,
  // and after AddPots if pots are wanted.
  const Shape& Drawn() const { return shape_; }

 private:
  static constexpr std::string_view kIron = "#FFF3DC";

  // Keeps the outer posts 0.15 inside the ends, more than their half width of 0.13: half_ 7.6 with
  // 4 spaces gives -7.45, -3.725, 0, 3.725 and 7.45.
  float PostAt(int i) const { return (half_ - 0.15f) * (2 * float(i) / float(posts_) - 1); }

  // The level is the top of the boards. The panel is thinner than the rail above it and lies
  // within its depth.
  void AddFloor(float level) {
    Box(shape_, kIron, {-half_, level - 0.28f, 0}, {half_, level, kDeep});
    Box(shape_, panel_, {-half_, level, kDeep - 0.12f}, {half_, level + 0.85f, kDeep - 0.04f});
    Box(shape_, kIron, {-half_, level + 0.85f, kDeep - 0.2f}, {half_, level + 1.05f, kDeep});
  }

  // Only below the roof, so that the front stays calm.
  void AddBrackets(float high) {
    constexpr float front = kDeep - 0.02f, wide = 1.3f, deep = 0.9f;
    shape_.Of(kIron);
    for (int i = 0; i <= posts_; ++i)
      for (const float side : {-1.f, 1.f})
        if (const float x = PostAt(i); std::abs(x + side * wide) < half_)
          FaceToward(shape_,
                     {{x, high, front},
                      {x + side * wide, high, front},
                      {x + side * 0.38f * wide, high - 0.32f * deep, front},
                      {x, high - deep, front}},
                     {0, 0, 1});
  }

  void AddFlowers(float x, float low, int number) {
    Box(shape_, kGreen, {x - 0.85f, low, kDeep - 0.15f}, {x + 0.85f, low + 0.5f, kDeep + 0.3f});
    Box(shape_, Pick({"#FF5F8A", "#FFCB3D", "#FF8F5C", "#B57AF0"}, number),
        {x - 0.7f, low + 0.5f, kDeep - 0.1f}, {x + 0.7f, low + 0.75f, kDeep + 0.25f});
  }

  float half_;
  int posts_, floors_, first_;
  std::string_view panel_;
  Shape shape_;
};

void AddDormer(Shape& home, const Vector3& sill, const Cover& cover, bool isFar) {
  constexpr float half = 1, high = 1.6f, deep = 2.8f;
  Walls(home, kPlain, cover.wallColor, sill - Vector3{half, 0.5f, deep}, sill + Vector3{half, high, 0});
  AddRoof(home, cover,
          {.area = {sill.x - half, sill.z - deep, sill.x + half, sill.z},
           .eave = sill.y + high,
           .rise = 1,
           .alongX = false,
           .overhang = 0.3f,
           .gableOverhang = 0.35f});
  Glaze(home, sill, 0, {1.05f, 1.3f, kCream}, isFar);
}

// Round, at a corner of the house.
void AddTurret(Shape& home, const Vector3& foot, float high, std::string_view wall, std::string_view roof,
               bool isFar) {
  constexpr float radius = 2.2f;
  const int sides = isFar ? 8 : 12;
  home.Of(wall).Lathe(foot, std::array<Vector2, 2>{{{radius, 0}, {radius, high}}}, sides);
  // The rings have an outer side and a top but no underside. Their sides must match the wall's in
  // number, or the corners would not line up.
  for (const float y : {0.45f * high, high - 0.3f})
    home.Of(kCream).Lathe(foot + Vector3{0, y, 0},
                          std::array<Vector2, 3>{{{radius + 0.2f, 0}, {radius + 0.2f, 0.3f}, {radius, 0.3f}}},
                          sides);
  // The eave hangs 0.1 below the wall's top and 0.6 beyond it, which hides the open end of the
  // wall. The ball sits on the tip, at the same 4.4.
  home.Of(roof).Lathe(foot + Vector3{0, high, 0},
                      std::array<Vector2, 4>{{{radius + 0.6f, -0.1f}, {1.6f, 1.2f}, {0.6f, 3}, {0, 4.4f}}},
                      sides);
  home.Of("#FFCB3D").Ball(foot + Vector3{0, high + 4.4f, 0}, {0.24f, 0.3f, 0.24f}, 6);
  for (const float turn : {-50.f, 0.f, 50.f})
    for (const float y : {0.16f * high, high - 2.5f})
      Glaze(home, foot + engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{0, y, radius + 0.03f}, turn,
            {0.95f, 1.7f, kCream}, isFar);
}

Shape DrawGalleries(int number, bool isFar) {
  static const Colors walls = {"#FF8A70", "#FFCB5C", "#6FCBC8", "#FFA6BC", "#B9A8F0", "#8FD59A"},
                      panels = {"#FFB8A4", "#FFE09A", "#A6DEDC", "#FFC8D6", "#D3C8F6", "#B8E4C0"},
                      roofs = {"#3FA48E", "#DE6E50", "#EC9C4E"},
                      shutters = {"#2F7F6A", "#3E6FB0", "#FFF6E4", "#2F7F6A", "#FFF6E4", "#C24F6A"},
                      doors = {"#C24F6A", "#2F7F6A", "#3E6FB0"};
  constexpr float half = 6, deep = 4, out = Galleries::kDeep, foot = Galleries::kFoot;
  const std::string_view wall = Pick(walls, number), shutter = Pick(shutters, number);
  // The number's remainder by 3 chooses the shape: 0 has three floors and dormers, 1 three floors
  // and a gable to the street, 2 two floors and a turret.
  const int floors = number % 3 == 2 ? 2 : 3;
  const float eave = foot + Galleries::kHigh * float(floors);
  Shape home;
  Walls(home, kPlain, wall, {-half, 0, -deep}, {half, eave, deep});
  Box(home, kStone, {-half - out, 0, -deep}, {half + out, foot, deep + out});
  // Adding number / 3 keeps the roof's colour from following its shape: homes 0, 3 and 6 get
  // colours 0, 1 and 2.
  const Cover cover{kHomeShingles, Pick(roofs, number + number / 3), kPlain, wall};
  const bool hasGable = number % 3 == 1;  // to the street
  AddRoof(home, cover,
          {.area = {-half - out, -deep, half + out, deep + out},
           .eave = eave,
           .rise = hasGable ? 3.9f : 2.9f,
           .alongX = !hasGable,
           .overhang = 0.7f,
           .isHipped = !hasGable});
  if (hasGable) {
    // The roof covers the galleries too, so its gable stands above their front and not above the
    // wall, and the windows go there.
    GlazeRow(home, {0, eave + 0.5f, deep + out}, 0, 6.6f, 3, {1.1f, 1.5f, kCream, shutter}, isFar);
  } else if (floors == 2) {
    // The corner changes with every third number: home 2 has the turret on the right, home 5 on
    // the left.
    AddTurret(home, {FlipOf(number / 3) * (half - 0.6f), 0, deep - 0.2f}, eave + 2.6f, wall, cover.color,
              isFar);
  } else {
    for (const float x : {-3.f, 3.f}) AddDormer(home, {x, eave + 0.5f, deep - 0.3f}, cover, isFar);
  }
  for (const float x : {-3.f, 3.f}) Flue(home, {x, eave + 0.8f, -1.6f}, 2.3f, isFar);
  for (const auto& [middle, turn] :
       {std::pair{Vector3{0, 0, deep}, 0.f}, {{half, 0, 0}, 90}, {{-half, 0, 0}, 270}}) {
    const bool isFront = turn == 0;
    // The front gallery is 7.6 to each side and so takes in both corners. The side ones are as
    // long as the house is deep and end where it begins, so they don't overlap.
    Galleries galleries(isFront ? half + out : deep, isFront ? 4 : 2, floors, number, Pick(panels, number));
    if (!isFar) galleries.AddPots();
    home.Add(galleries.Drawn(), middle, turn);
  }
  for (int floor = 0; floor < floors; ++floor) {
    const float low = foot + Galleries::kHigh * float(floor);
    const Sash tall{1.1f, 1.95f, kCream, shutter};
    // Four windows along 12 stand at -4.5, -1.5, 1.5 and 4.5. On the ground floor the second is
    // left out, as the door stands at -1.5; change both together.
    GlazeRow(home, {0, low + 0.35f, deep}, 0, 2 * half, 4, tall, isFar, floor ? -1 : 1);
    for (const float side : {-1.f, 1.f})
      GlazeRow(home, {side * half, low + 0.35f, 0}, side * 90, 2 * deep, 2, tall, isFar);
    GlazeRow(home, {0, low + 0.8f, -deep}, 180, 2 * half, 3, {1.1f, 1.5f, kCream, shutter}, true);
  }
  Door(home, {-0.25f * half, foot, deep}, Pick(doors, number), isFar);
  return home;
}

// Posts and rails before paper; at the front they leave room for a door.
Shape Lattice(float half, float high, int fields, bool isFront, std::string_view wood) {
  constexpr int door = 2;
  Shape side;
  for (int i = 0; i <= fields; ++i) {
    const float x = -half + 2 * half * float(i) / float(fields);
    Box(side, wood, {x - 0.16f, 0.3f, 0}, {x + 0.16f, high, 0.14f});
  }
  side.Of(wood);
  for (const float y : {0.3f, 1.05f, 2.55f})
    FaceToward(side, {{-half, y, 0.1f}, {half, y, 0.1f}, {half, y + 0.22f, 0.1f}, {-half, y + 0.22f, 0.1f}},
               {0, 0, 1});
  for (int i = 0; i < fields; ++i) {
    // With five fields the door's field is the middle one, and panes are left in the first and the
    // last. From afar there is a single field, which keeps its pane even at the front.
    if (isFront && (i == door || i % 2)) continue;
    // Half the gap between two posts: half 6.2 and five fields give 1.24 less the post's 0.16, so
    // 1.08. The pane lies behind the rails, at 0.05 against 0.1.
    const float x = -half + 2 * half * (float(i) + 0.5f) / float(fields), open = half / float(fields) - 0.16f;
    Pane(side, {x - open, 1.2f}, {x + open, 2.6f}, 0.05f);
  }
  return side;
}

// Steep and thick, with two floors of paper windows in its gables.
void AddThatch(Shape& home, float half, float deep, float eave, const Sash& paper, bool isFar) {
  constexpr std::string_view straw = "#CFA26A", cut = "#A87C52", plaster = "#FFEFD0";
  constexpr float rise = 6.4f;
  // The straw is a colour used as the material as well, so that Paint finds the roof by it.
  AddRoof(home, {straw, straw, kPlain, plaster},
          {.area = {-half, -deep, half, deep},
           .eave = eave,
           .rise = rise,
           .overhang = 0.8f,
           .gableOverhang = 0.9f,
           .trim = cut});
  home.Of(cut).Beam({-half - 1.1f, eave + rise + 0.15f, 0}, {half + 1.1f, eave + rise + 0.15f, 0}, 0.8f,
                    0.5f);
  // The added 0.1 keeps the last beam, which rounding in the sum could lose. With half 6.7 they
  // stand at -6.7, -3.35, 0, 3.35 and 6.7.
  for (float x = -half; x < half + 0.1f; x += half / 2)
    Box(home, "#8F5840", {x - 0.16f, eave + rise - 0.6f, -1}, {x + 0.16f, eave + rise + 0.55f, 1});
  for (const float side : {-1.f, 1.f}) {
    GlazeRow(home, {side * half, eave + 0.4f, 0}, side * 90, 4.6f, 2, paper, isFar);
    Glaze(home, {side * half, eave + 2.8f, 0}, side * 90, {1.5f, 1.3f, paper.frame}, isFar);
  }
}

// Lattices below deep tiled eaves, the upper storey set back, and a curtain in the door.
Shape DrawMachiya(int number, bool isFar) {
  static const Colors woods = {"#A9694A", "#8F5840", "#BA7A52"}, tiles = {"#6C90CC", "#62A49C", "#9C8CC0"},
                      plasters = {"#FFF6E4", "#FFC98A", "#FFE3B0", "#F7B49A"},
                      cloths = {"#D8402E", "#3A62A8", "#E8913C", "#7A5AA8"};
  constexpr std::string_view trim = "#F1DDB8";
  const std::string_view wood = Pick(woods, number), tile = Pick(tiles, number + number / 3),
                         cloth = Pick(cloths, number), plaster = Pick(plasters, number);
  const float half = 6.2f + 0.5f * float(number % 2), deep = 4.2f, low = 3;
  Shape home;
  auto Curve = [&](const Area& area, float eave, float rise, float overhang) {
    AddCurvedRoof(home, tile, trim, area, eave, rise, overhang);
  };
  Box(home, kStone, {-half - 0.5f, 0, -deep - 0.5f}, {half + 0.5f, 0.35f, deep + 0.5f});
  Walls(home, kPlain, plaster, {-half, 0.3f, -deep}, {half, low, deep});
  // Remainder 1 gives a thatched roof and 0 an upper storey; 2 has one tiled roof, which rises 3.2
  // instead of 2.1.
  const bool isThatched = number % 3 == 1, isHigh = number % 3 == 0;
  const Sash paper{1.7f, 1.35f, wood};
  if (isThatched)
    AddThatch(home, half, deep, low, paper, isFar);
  else
    Curve({-half, -deep, half, deep}, low, isHigh ? 2.1f : 3.2f, 1.7f);
  if (isHigh) {
    const float in = 1.7f;
    // The upper storey is 1.7 further in on all sides. Its roof starts at low + 3.7, 0.2 below the
    // top of these walls, which closes the joint.
    Walls(home, kPlain, plaster, {in - half, low + 0.6f, in - deep}, {half - in, low + 3.9f, deep - in});
    Curve({in - half, in - deep, half - in, deep - in}, low + 3.7f, 2.2f, 1.6f);
    GlazeRow(home, {0, low + 1.95f, deep - in}, 0, 2 * (half - in), 3, paper, isFar);
    for (const float side : {-1.f, 1.f})
      Glaze(home, {side * (half - in), low + 1.95f, 0}, side * 90, paper, isFar);
    GlazeRow(home, {0, low + 1.95f, in - deep}, 180, 2 * (half - in), 2, paper, true);
  }
  // A lattice is drawn looking along +z, so its distance from the middle is turned by the same
  // angle as the lattice itself. The ends are as wide as the house is deep, and the sides that
  // look front and back use half.
  for (const float turn : {0.f, 90.f, 180.f, 270.f}) {
    const bool isEnd = turn == 90 || turn == 270;
    const Vector3 out{0, 0, isEnd ? half : deep};
    home.Add(Lattice(isEnd ? deep : half, low,
                     isFar   ? 1
                     : isEnd ? 3
                             : 5,
                     turn == 0, wood),
             engine::Quaternion::FromEuler({0, turn, 0}) * out, turn);
  }
  Box(home, "#6E4636", {-1, 0.35f, deep}, {1, 2.5f, deep + 0.08f});
  if (isFar) return home;
  // Three cloths of 0.66 hang 0.7 apart, which leaves slits of 0.04 between them. They hang before
  // the door board and the lattice.
  for (const float x : {-1.05f, -0.35f, 0.35f})
    Box(home, cloth, {x, 1.5f, deep + 0.2f}, {x + 0.66f, 2.7f, deep + 0.3f});
  for (const float x : {-1.7f, 1.7f}) home.Of("#FF8A4A").Ball({x, 2, deep + 0.9f}, {0.38f, 0.5f, 0.38f}, 7);
  return home;
}

}  // namespace

// The functions above are local to this file, so a home is reached through its name here. The
// names must differ, since a map keeps one entry for each.
Kinds LocalHomes() {
  return {{"pueblos", DrawPueblo},   {"cubes", DrawCubes},         {"deco", DrawDeco},
          {"missions", DrawMission}, {"galleries", DrawGalleries}, {"machiya", DrawMachiya}};
}

}  // namespace content::homes
