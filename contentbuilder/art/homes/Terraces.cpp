// Narrow houses in a row, as large cities have them.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/homes/Parts.h"

namespace content::homes {
namespace {

// Draws rows of narrow town houses, each row as one Shape. A table gives each kind of row its
// measures, colours and a Top, and Terraces() makes each entry a function of a number and a flag
// for the far view. That function runs one TownHouse for each unit, all adding to the same Shape.
// The constructor works out storeys, edges and colours from number and unit. Add() then draws
// walls, front, back and ends, and last the roof that Top names. Many small parts are left out in
// the far view.
enum class Top { Cornice, Gables, Eaves, Parapet, Mansard, Terrace };

// Looks() fills this by field name, and C++ wants those names in the order of declaration, so a
// new field has to keep the same place in both. Fields after doors may be left out: an entry then
// gets cream frames, no shutters, kHomeTiles and no extras.
struct Terrace {
  Top top;
  int units, floors;
  float width;
  std::string_view wall;  // its material
  Colors walls, roofs, doors;
  std::string_view frame = kCream, shutters = "", tiles = kHomeTiles;
  bool hasStoop = false, hasBay = false, hasBalconies = false, isUneven = false, hasTimber = false;
  Colors awnings = {};
};

// Stacked upward from foot: the tank reaches from 1.3 to 3.2, the hoop at 2.1 is 0.05 wider so
// that it shows, and the cone starts at 3.1, just below the rim, and ends in a point at 4.15.
void AddWaterTower(Shape& home, const Vector3& foot) {
  constexpr float legs = 1.3f, radius = 1.15f, high = 1.9f;
  for (const float x : {-0.75f, 0.75f})
    for (const float z : {-0.75f, 0.75f})
      Box(home, "#7C6A62", foot + Vector3{x - 0.13f, 0, z - 0.13f},
          foot + Vector3{x + 0.13f, legs, z + 0.13f});
  home.Of("#C98A55").Lathe(foot + Vector3{0, legs, 0}, std::array<Vector2, 2>{{{radius, 0}, {radius, high}}},
                           10);
  home.Of("#E8C48E").Lathe(foot + Vector3{0, legs + 0.8f, 0},
                           std::array<Vector2, 2>{{{radius + 0.05f, 0}, {radius + 0.05f, 0.22f}}}, 10);
  home.Of("#5C86AC").Lathe(foot + Vector3{0, legs + high - 0.1f, 0},
                           std::array<Vector2, 2>{{{radius + 0.25f, 0}, {0, 1.05f}}}, 10);
}

void AddStoop(Shape& home, const Vector3& door, float high, bool isFar) {
  constexpr float half = 0.95f, step = 0.42f;
  // About 0.4 of height for each step: the 1.2 of a house with a stoop gives 3 steps, with tops at
  // 1.2, 0.8 and 0.4. From far away one block of full height stands for them.
  const int steps = isFar ? 1 : int(std::lround(high / 0.4f));
  for (int i = 0; i < steps; ++i) {
    const float top = high * float(steps - i) / float(steps);
    // Each step is a block that starts on the ground and reaches 0.1 into the place of the next
    // one, so no gap opens between them.
    Box(home, "#E6CDAE", {door.x - half, 0, door.z + step * float(i)},
        {door.x + half, top, door.z + step * float(i + 1) + 0.1f});
  }
  if (isFar) return;
  for (const float side : {-1.f, 1.f}) {
    const float x = door.x + side * (half + 0.17f);
    Box(home, "#B98262", {x - 0.17f, 0, door.z}, {x + 0.17f, high + 0.55f, door.z + 0.6f});
    Box(home, "#B98262", {x - 0.17f, 0, door.z + 0.6f},
        {x + 0.17f, 0.5f * high + 0.35f, door.z + 0.4f + step * float(steps)});
  }
}

// The point at is the middle of the floor's back edge, on its upper face: the slab hangs 0.2 below
// it and comes forward by 1.
void AddBalcony(Shape& home, const Vector3& at, float half, std::string_view flowers, bool isFar) {
  Box(home, kCream, at + Vector3{-half, -0.2f, 0}, at + Vector3{half, 0, 1});
  if (isFar) return;
  home.Of("#4F6F86");
  for (const float high : {0.25f, 0.75f})
    FaceToward(home,
               {at + Vector3{-half, high, 1}, at + Vector3{half, high, 1},
                at + Vector3{half, high + 0.14f, 1}, at + Vector3{-half, high + 0.14f, 1}},
               {0, 0, 1});
  Box(home, kGreen, at + Vector3{-0.7f * half, 0.3f, 0.85f}, at + Vector3{0.7f * half, 0.72f, 1.2f});
  Box(home, flowers, at + Vector3{-0.62f * half, 0.72f, 0.9f}, at + Vector3{0.62f * half, 0.9f, 1.16f});
}

// Beams between light plaster.
void AddTimber(Shape& home, float left, float right, float low, float high, float front) {
  home.Of("#94543A");
  constexpr float thick = 0.13f;
  auto Post = [&](const Vector2& from, const Vector2& to) {
    // The side vector is at a right angle to the beam and as long as thick, which makes thick half
    // the width. The two ends must differ, as the direction is divided by their distance.
    const Vector2 along = (to - from) / (to - from).Length(), side{-along.y * thick, along.x * thick};
    FaceToward(home,
               {{from.x - side.x, from.y - side.y, front},
                {from.x + side.x, from.y + side.y, front},
                {to.x + side.x, to.y + side.y, front},
                {to.x - side.x, to.y - side.y, front}},
               {0, 0, 1});
  };
  // The outer posts stand in by half their width, so their edges end flush with the house and
  // don't run over the neighbour's wall.
  for (const float x : {left + thick, (left + right) / 2, right - thick}) Post({x, low}, {x, high});
  for (float y = low; y < high + 0.1f; y += kStorey) Post({left, y}, {right, y});
  Post({left, low + kStorey}, {left + 0.9f, low});
  Post({right, low + kStorey}, {right - 0.9f, low});
}

// One of them. Doors are on one side, with windows beside and above.
class TownHouse {
 public:
  // Later members are worked out from earlier ones, such as eave_ from foot_ and floors_. C++
  // initialises them in the order in which the class declares them, not in that of this list, so
  // moving a field can make another read it before it is set.
  TownHouse(Shape& home, const Terrace& row, int number, int unit, bool isFar)
      : home_(home),
        row_(row),
        isFar_(isFar),
        isFirst_(unit == 0),
        isLast_(unit == row.units - 1),
        unit_(unit),
        turn_(number + unit),
        look_(number * 2 + unit * 3 + number / 3),
        floors_(row.floors - (row.isUneven ? turn_ % 2 : row.top == Top::Cornice && number % 3 == 1)),
        left_(row.width * (float(unit) - float(row.units) / 2)),
        right_(left_ + row.width),
        middle_((left_ + right_) / 2),
        foot_(row.hasStoop ? 1.2f : 0.3f),
        eave_(foot_ + kStorey * float(floors_) + 0.2f),
        wall_(Pick(row.walls, look_)),
        roof_(Pick(row.roofs, row.isUneven ? turn_ : number)) {}

  // Each case of the switch returns from here, so parts that all kinds share have to be added
  // before it.
  void Add() {
    Walls(home_, row_.wall, wall_, {left_, 0, -kDeep}, {right_, eave_, kDeep});
    Box(home_, kStone, {left_, 0, -kDeep - 0.1f}, {right_ + (isLast_ ? 0.1f : 0), foot_, kDeep + 0.1f});
    AddFront();
    AddOtherSides();
    if (row_.hasBay) AddBay();
    switch (row_.top) {
      case Top::Cornice:
        return AddCornice();
      case Top::Gables:
        return AddGable();
      case Top::Eaves:
        return AddEaves();
      case Top::Parapet:
        return AddParapet();
      case Top::Mansard:
        return AddMansard();
      case Top::Terrace:
        return AddRoofTerrace();
    }
  }

 private:
  static constexpr float kDeep = 4.4f;

  float Sill(int floor) const { return foot_ + 0.75f + kStorey * float(floor); }
  Cover Tiles() const { return {row_.tiles, roof_, row_.wall, wall_}; }

  void AddFront() {
    // Without a bay the door changes sides, left of the middle in even units and right in odd
    // ones. With a bay it keeps to the right, since AddBay takes the left: at a width of 6.8 the
    // door is 1.84 right of the middle, and the bay ends at 0.34.
    const float door = middle_ + (row_.hasBay ? 0.27f : unit_ % 2 ? 0.25f : -0.25f) * row_.width;
    const Sash sash{std::min(1.2f, 0.26f * row_.width), 1.6f, row_.frame, row_.shutters};
    // Shutters need room beside each window. So a mansard house, 6.6 wide, gets three windows
    // across, and a shuttered one of 6.4 keeps two.
    const int across = row_.width > 5.6f && row_.shutters.empty() ? 3 : 2;
    for (int floor = 0; floor < floors_; ++floor) {
      if (row_.hasBay)
        Glaze(home_, {door, Sill(floor), kDeep}, 0, sash, isFar_);
      else if (floor > 0)
        GlazeRow(home_, {middle_, Sill(floor), kDeep}, 0, row_.width, across, sash, isFar_);
      else
        Glaze(home_, {2 * middle_ - door, Sill(floor), kDeep}, 0, {1.35f, 1.5f, row_.frame}, isFar_);
    }
    Door(home_, {door, foot_, kDeep}, Pick(row_.doors, look_), isFar_, row_.frame);
    if (row_.hasStoop) AddStoop(home_, {door, 0, kDeep}, foot_, isFar_);
    // In an uneven row of two storeys every other house has only one, and no upper window for a
    // balcony to stand before. Elsewhere its floor lies 0.3 below the height at which those
    // windows are placed.
    if (row_.hasBalconies && floors_ > 1)
      AddBalcony(home_, {middle_, foot_ + kStorey + 0.45f, kDeep}, 0.42f * row_.width,
                 Pick({"#FF7A8A", "#FFCB3D", "#FF8F5C"}, look_), isFar_);
    // The beams start above the ground floor. They lie 0.015 before the wall, as faces in one
    // plane would flicker.
    if (row_.hasTimber) AddTimber(home_, left_, right_, foot_ + kStorey, eave_, kDeep + 0.015f);
    if (row_.awnings.empty()) return;
    const float high = foot_ + 2.9f, from = left_ + 0.3f, to = right_ - 0.3f, front = kDeep + 1.5f;
    Slab(home_,
         {{from, high - 0.7f, front}, {to, high - 0.7f, front}, {to, high, kDeep}, {from, high, kDeep}},
         0.16f, Pick(row_.awnings, look_), kCream);
  }

  void AddOtherSides() {
    for (int floor = 0; floor < floors_; ++floor) {
      // The back always has the simple windows of the far view, and from far away only storeys 0,
      // 2 and so on have them.
      if (floor % 2 == 0 || !isFar_)
        GlazeRow(home_, {middle_, Sill(floor), -kDeep}, 180, row_.width, 2, {1.1f, 1.4f, row_.frame}, true);
      const Sash sash{1.2f, 1.6f, row_.frame};
      // Only the two ends of a row have free side walls. Turns are in degrees: 0 looks to the
      // front, 90 to the right, 180 to the back and 270 to the left.
      if (isFirst_) GlazeRow(home_, {left_, Sill(floor), 0}, 270, 2 * kDeep, 2, sash, isFar_);
      if (isLast_) GlazeRow(home_, {right_, Sill(floor), 0}, 90, 2 * kDeep, 2, sash, isFar_);
    }
  }

  // Half a tower.
  void AddBay() {
    const float middle = middle_ - 0.2f * row_.width, half = 0.25f * row_.width, out = 1.25f;
    // Corners seen from above, as x along the wall and y outward. They go from left to right,
    // because the loop below joins each corner to the one before it: left slant, front, right
    // slant.
    const std::array<Vector2, 4> plan = {{{-half, 0}, {-0.55f * half, out}, {0.55f * half, out}, {half, 0}}};
    std::vector<Vector3> cap;
    for (const Vector2& p : plan) cap.push_back({middle + 1.12f * p.x, eave_ + 0.3f, kDeep + 1.15f * p.y});
    Slab(home_, cap, 0.45f, kCream, kCream);
    for (size_t i = 1; i < plan.size(); ++i) {
      const Vector3 from{middle + plan[i - 1].x, 0, kDeep + plan[i - 1].y},
          to{middle + plan[i].x, 0, kDeep + plan[i].y}, up{0, eave_ + 0.25f, 0}, ahead{float(i) - 2, 0, 1},
          along = to - from;
      Colored(home_, row_.wall, wall_, [&](Shape& s) {
        FaceToward(s, {from, to, to + up, from + up}, ahead);
      });
      // The window turns with its face. At a width of 6.8 the left slant runs 0.765 across and
      // 1.25 out, which gives about -58.5 degrees; the front gives 0. A window takes 62 percent of
      // its face, but at most 1.3.
      const float turn = engine::Degrees(std::atan2(-along.z, along.x)),
                  wide = std::min(0.62f * along.Length(), 1.3f);
      for (int floor = 0; floor < floors_; ++floor)
        Glaze(home_, (from + to) / 2 + Vector3{0, Sill(floor), 0}, turn, {wide, 1.6f, row_.frame},
              isFar_ || i != 2);
    }
  }

  void AddCornice() {
    const std::string_view color = Pick(row_.roofs, look_);
    const float top = eave_ + 0.55f, front = kDeep + 0.75f;
    Box(home_, color, {left_, eave_ - 0.5f, kDeep}, {right_, top, front});
    Box(home_, kCream, {left_, eave_ - 0.85f, kDeep}, {right_, eave_ - 0.5f, kDeep + 0.35f});
    if (isLast_) Box(home_, color, {right_, eave_ - 0.1f, -kDeep}, {right_ + 0.3f, top, front});
    // The row is centred on 0, so -left_ of the first house is the right end of the row. One roof
    // fits only while all houses have the same eave_, so a Cornice row must not be uneven.
    if (isFirst_)  // one roof for all, on which snow lies
      Box(home_, "#F2D8B4", {left_, eave_ - 0.3f, -kDeep}, {-left_, eave_ + 0.12f, kDeep});
    Box(home_, wall_, {left_, eave_ - 0.3f, -kDeep}, {left_ + 0.25f, eave_ + 0.5f, kDeep});
    if (isFar_) return;
    // One house in each row has this remainder. It is asked for before the flue: with number 1 in
    // a row of three, turn_ is 1, 2 and 3, which gives a tower, a garden and a flue. In a row of
    // two the odd house has the tower, so there is no flue.
    if (turn_ % row_.units == 1) return AddWaterTower(home_, {middle_, eave_, -1.2f});
    if (turn_ % 2) return Flue(home_, {middle_, eave_, -2.2f}, 1.4f, isFar_);
    Box(home_, "#C9905E", {left_ + 0.7f, eave_, -2.6f}, {right_ - 0.7f, eave_ + 0.25f, 1.8f});  // a garden
    for (const float z : {-2.2f, 1.2f})
      home_.Of(kGreen).Ball({middle_ - 0.9f, eave_ + 0.7f, z}, {0.62f, 0.62f, 0.62f}, 7);
    Box(home_, "#FFCB3D", {middle_ + 0.1f, eave_ + 0.25f, -1.4f}, {middle_ + 1.2f, eave_ + 0.7f, 0.4f});
  }

  void AddGable() {
    // The gable looks to the front and the slopes fall towards the neighbours, so they may hang
    // over by only 0.1. At a width of 4.9 the roof rises 3.8 over 2.45, about 57 degrees.
    AddRoof(home_, Tiles(),
            {.area = {left_, -kDeep, right_, kDeep},
             .eave = eave_,
             .rise = 0.78f * row_.width,
             .alongX = false,
             .overhang = 0.1f,
             .gableOverhang = 0.55f});
    Glaze(home_, {middle_, eave_ + 0.6f, kDeep}, 0, {0.95f, 1.2f, row_.frame}, isFar_);
    if (unit_ % 2 == 0) Flue(home_, {right_, eave_ + 0.6f, -1.6f}, 3.1f, isFar_, kBrick, 3);
  }

  void AddEaves() {
    AddRoof(home_, Tiles(),
            {.area = {left_, -kDeep, right_, kDeep},
             .eave = eave_,
             .rise = 2.1f,
             .overhang = 0.75f,
             .gableOverhang = isFirst_ || isLast_ ? 0.35f : 0});
    if (turn_ % 2) Flue(home_, {middle_, eave_ + 0.8f, -1.8f}, 2, isFar_, kCream);
  }

  void AddParapet() {
    Box(home_, kCream, {left_, eave_ - 0.15f, kDeep - 0.1f}, {right_, eave_ + 0.3f, kDeep + 0.3f});
    // The roof ends 0.4 behind the front wall and hangs over nowhere, which keeps it behind the
    // parapet.
    AddRoof(home_, Tiles(),
            {.area = {left_, -kDeep, right_, kDeep - 0.4f},
             .eave = eave_,
             .rise = 1.6f,
             .overhang = 0,
             .gableOverhang = 0});
    Flue(home_, {right_ - 0.1f, eave_, 0}, 3, isFar_, wall_, 4);
  }

  // Steep below and flat above, with a dome over the corner.
  void AddMansard() {
    constexpr float rise = 2.5f, in = 1;
    // The sides lean in only at the free ends of the row. Between houses they stay upright, so
    // that the flat tops meet.
    const float top = eave_ + rise, from = left_ + (isFirst_ ? in : 0), to = right_ - (isLast_ ? in : 0);
    Box(home_, kCream, {left_, eave_ - 0.2f, -kDeep - 0.35f},
        {right_ + (isLast_ ? 0.35f : 0), eave_ + 0.15f, kDeep + 0.45f});
    const std::array<Vector3, 4> low = {{{left_, eave_, kDeep + 0.2f},
                                         {right_, eave_, kDeep + 0.2f},
                                         {right_, eave_, -kDeep},
                                         {left_, eave_, -kDeep}}},
                                 high = {{{from, top, kDeep - in},
                                          {to, top, kDeep - in},
                                          {to, top, in - kDeep},
                                          {from, top, in - kDeep}}};
    Colored(home_, row_.tiles, roof_, [&](Shape& s) {
      for (size_t i = 0; i < 4; ++i) {
        const size_t next = (i + 1) % 4;
        // The last argument points outward: the sum of two lower corners less twice the middle of
        // the house, with 1 left over in y. For the front this is 0, 1, 9.2, and for the right
        // side at a width of 6.6 it is 6.6, 1, 0.2.
        FaceToward(s, {low[i], low[next], high[next], high[i]},
                   low[i] + low[next] - Vector3{2 * middle_, 2 * eave_ - 1, 0});
      }
    });
    Slab(home_, {high.begin(), high.end()}, 0.2f, "#E8DCC4", kCream);
    for (const float x : {middle_ - 0.25f * row_.width, middle_ + 0.25f * row_.width}) {
      Box(home_, kCream, {x - 0.75f, eave_ + 0.2f, kDeep - 1.2f}, {x + 0.75f, eave_ + 2.1f, kDeep + 0.1f});
      Glaze(home_, {x, eave_ + 0.45f, kDeep + 0.1f}, 0, {0.85f, 1.25f, kCream}, true);
    }
    if (isLast_) {
      // The centre lies 0.6 inside the corner and the radius is 1.7, so the tower stands out by
      // 1.1 at the front and at the end.
      const Vector3 corner{right_ - 0.6f, 0, kDeep - 0.6f};
      constexpr std::array<Vector2, 5> dome = {
          {{2, 0}, {2.05f, 0.7f}, {1.5f, 1.9f}, {0.4f, 2.7f}, {0, 3.8f}}};
      home_.Of(wall_).Cylinder(corner, 1.7f, eave_ + 1.2f, 10);
      home_.Of(roof_).Lathe(corner + Vector3{0, eave_ + 1.1f, 0}, dome, 10);
    }
    if (isFar_) return;
    Flue(home_, {middle_, top, -1.6f}, 1.5f, isFar_);
    Box(home_, GlassTones().high, {middle_ - 0.9f, top, 1}, {middle_ + 0.9f, top + 0.3f, 2.2f});
  }

  // With washing, or an awning.
  void AddRoofTerrace() {
    const float floor = eave_ + 0.5f;
    Box(home_, wall_, {left_, eave_, -kDeep}, {right_, floor, kDeep});
    // The deck leaves a rim of 0.35 in the colour of the wall. Its top is 0.02 above the wall
    // block, which would hide it otherwise.
    Box(home_, "#E89A6C", {left_ + 0.35f, eave_ + 0.1f, 0.35f - kDeep},
        {right_ - 0.35f, floor + 0.02f, kDeep - 0.35f});
    if (isFar_) return;
    auto Post = [&](float x, float z) {
      Box(home_, kCream, {x - 0.09f, floor, z - 0.09f}, {x + 0.09f, floor + 2, z + 0.09f});
    };
    if (turn_ % 2) {
      for (const float side : {-1.6f, 1.6f}) Post(middle_ + side, 0);
      for (int i = 0; i < 3; ++i) {
        // The cloths are 0.8 wide and start at -1.4, -0.4 and 0.6 from the middle, so they hang
        // evenly between the posts at 1.6 on either side.
        const float x = middle_ - 1.4f + float(i);
        Box(home_, Pick({"#FFFDF6", "#FF8F7A", "#6FB8E8"}, i + look_), {x, floor + 0.6f, -0.05f},
            {x + 0.8f, floor + 1.7f, 0.05f});
      }
      return;
    }
    const float from = middle_ - 1.6f, to = middle_ + 1.6f, low = floor + 1.9f, high = floor + 2.3f;
    Slab(home_, {{from, low, 1.5f}, {to, low, 1.5f}, {to, high, -1.8f}, {from, high, -1.8f}}, 0.14f,
         "#FFCB6A", kCream);
    for (const float side : {-1.5f, 1.5f})
      for (const float z : {-1.6f, 1.3f}) Post(middle_ + side, z);
  }

  Shape& home_;
  const Terrace& row_;
  const bool isFar_, isFirst_, isLast_;
  // From house to house turn_ goes up by 1 and serves what alternates, while look_ goes up by 3
  // and picks colours: with number 1 it is 2, 5 and 8. Uneven rows take a storey off where turn_
  // is odd; Cornice rows take one off the whole row where number divided by 3 leaves 1.
  const int unit_, turn_, look_, floors_;
  // Three houses of width 5 have left_ at -7.5, -2.5 and 2.5. The ground floor lies at foot_,
  // which is 1.2 with a stoop and 0.3 without, and eave_ is 0.2 above the top storey.
  const float left_, right_, middle_, foot_, eave_;
  // In an even row roof_ goes by number, so all its houses share it; in an uneven one it goes by
  // turn_.
  const std::string_view wall_, roof_;
};

// Built at the first call and kept until the program ends, which Terraces() relies on.
const std::map<std::string, Terrace>& Looks() {
  static const Colors bright = {"#2F7FB8", "#E8513E", "#FFC23C", "#2FA08A"},
                      slates = {"#7F9FCC", "#8CAAD2", "#7593C2"}, tiles = {"#E27A4E", "#DA6C44", "#EA8C5C"};
  static const std::map<std::string, Terrace> looks = {
      {"brownstones",
       {.top = Top::Cornice,
        .units = 3,
        .floors = 3,
        .width = 5,
        .wall = kHomeBricks,
        .walls = {"#C96E52", "#E3A27A", "#B85F4A", "#DDB98E", "#D0805C"},
        .roofs = {"#E8A878", "#FFE9C8", "#86B8A8", "#FFE9C8"},
        .doors = bright,
        .hasStoop = true}},
      {"greystones",
       {.top = Top::Cornice,
        .units = 2,
        .floors = 3,
        .width = 6.8f,
        .wall = kHomeBricks,
        .walls = {"#EBDCC0", "#C96F56", "#D9C2A0", "#E09A74"},
        .roofs = {"#7FA8B8", "#FFF0D2", "#8FB8A0"},
        .doors = bright,
        .hasStoop = true,
        .hasBay = true}},
      {"gabled_terraces",
       {.top = Top::Gables,
        .units = 3,
        .floors = 2,
        .width = 4.9f,
        .wall = kHomeBricks,
        .walls = {"#CF6A52", "#D98462", "#C25E48"},
        .roofs = slates,
        .doors = {"#2B5C9E", "#D93A36", "#2F7F5A"},
        .tiles = kHomeShingles,
        .hasBay = true}},
      {"georgian",
       {.top = Top::Parapet,
        .units = 3,
        .floors = 3,
        .width = 4.8f,
        .wall = kHomeBricks,
        .walls = {"#C9725A", "#E6C398", "#D08A68"},
        .roofs = slates,
        .doors = {"#FFC23C", "#E8413C", "#2E8FD8", "#3FA86A", "#F07AA8"},
        .tiles = kHomeShingles,
        .hasStoop = true}},
      {"tiled_fronts",
       {.top = Top::Eaves,
        .units = 3,
        .floors = 3,
        .width = 4.7f,
        .wall = kPlain,
        .walls = {"#8CC4EE", "#FFF3DC", "#FFD36A", "#FFB0A0", "#9EDCC8"},
        .roofs = tiles,
        .doors = {"#2F7F6A", "#B5573E", "#2E6FB0"},
        .frame = "#FFFFFF",
        .hasBalconies = true,
        .isUneven = true}},
      {"awnings",
       {.top = Top::Terrace,
        .units = 3,
        .floors = 2,
        .width = 5.2f,
        .wall = kPlain,
        .walls = {"#FFF3DC", "#FFD98A", "#FFE9C4", "#FFBE8A"},
        .roofs = tiles,
        .doors = {"#2E8FB8", "#3F9A6A"},
        .hasBalconies = true,
        .isUneven = true,
        .awnings = {"#3FA88A", "#FF8F3C", "#2E9FD0"}}},
      {"shuttered",
       {.top = Top::Eaves,
        .units = 2,
        .floors = 3,
        .width = 6.4f,
        .wall = kPlain,
        .walls = {"#FFD9A0", "#FFC08A", "#FFEBC4", "#F9AE94"},
        .roofs = tiles,
        .doors = {"#3E86C4", "#5FA8C8"},
        .shutters = "#5F9FD0"}},
      {"harbour_fronts",
       {.top = Top::Terrace,
        .units = 4,
        .floors = 3,
        .width = 4.1f,
        .wall = kPlain,
        .walls = {"#FF9E80", "#FFD56A", "#FFB8C0", "#9EDCC0", "#FFF0D0", "#F28468"},
        .roofs = tiles,
        .doors = {"#2F7F6A", "#2E6FB0", "#A84F3E"},
        .hasBalconies = true,
        .isUneven = true}},
      {"timbered",
       {.top = Top::Gables,
        .units = 3,
        .floors = 3,
        .width = 4.6f,
        .wall = kPlain,
        .walls = {"#FFF1D8", "#FFDDA0", "#FFE6CC", "#F6C9A4"},
        .roofs = {"#D9694A", "#C95C42", "#E07C58"},
        .doors = {"#2F8F78", "#3E6FB0", "#C2483A"},
        .frame = "#FFFFFF",
        .isUneven = true,
        .hasTimber = true}},
      {"mansards",
       {.top = Top::Mansard,
        .units = 2,
        .floors = 2,
        .width = 6.6f,
        .wall = kPlain,
        .walls = {"#FFDC8A", "#FFC9A4", "#F6E8C8", "#BFE0C8"},
        .roofs = {"#5FA890", "#D97A58", "#7A98C4"},
        .doors = {"#8A5A42", "#2F7F6A"},
        .tiles = kHomeShingles}}};
  return looks;
}

}  // namespace

Kinds Terraces() {
  Kinds kinds;
  // The functions outlive this call and hold row by reference. That works because it lies in the
  // static table; a local copy of the table would leave them dangling.
  for (const auto& [name, row] : Looks())
    kinds[name] = [&row](int number, bool isFar) {
      Shape home;
      for (int unit = 0; unit < row.units; ++unit) TownHouse(home, row, number, unit, isFar).Add();
      return home;
    };
  return kinds;
}

}  // namespace content::homes
