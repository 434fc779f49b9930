// Homes that stand alone in their gardens, below large roofs.
#include <array>
#include <tuple>

#include "contentbuilder/art/homes/Homes.h"
#include "contentbuilder/art/homes/Parts.h"

namespace content::homes {
namespace {

// One row of the table in Looks. half and deep are measured from the middle, so the walls are
// twice as wide and deep, while rise counts from the eave upwards: the verandas reach 3.4 + 3.3 =
// 6.7.
struct Cottage {
  float half, deep, eave, rise;
  bool alongX = false;
  std::string_view wall;
  Colors walls, roofs, doors;
  std::string_view tiles = kHomeShingles, frame = kCream, trim = kCream;
  float overhang = 0.8f;
  bool hasPorch = false, hasBalcony = false, isBarn = false, hasSilo = false, hasDormers = false,
       hasHearth = false;
  bool isTent = false;  // its roof comes down to the ground
};

class House {
 public:
  // The remainder of number by 3 widens the house by 0, 0.35 or 0.7 on either side. Log cabins
  // thus get a half_ of 4.6, 4.95 or 5.3, and just the last passes 5 and has four windows across
  // instead of three.
  House(Shape& home, const Cottage& look, int number, bool isFar)
      : home_(home),
        look_(look),
        isFar_(isFar),
        roofKind_(number % 3),
        half_(look.half + 0.35f * float(number % 3)),
        deep_(look.deep),
        across_(half_ > 5 ? 4 : 3),
        wall_(Pick(look.walls, number)),
        tiles_(Pick(look.roofs, number)),
        door_(Pick(look.doors, number)),
        flowers_(Pick({"#FF6F7A", "#FFCB3D", "#FF9F5C"}, number)) {}

  void Add() {
    Walls(home_, look_.wall, wall_, {-half_, 0, -deep_}, {half_, look_.eave, deep_});
    if (look_.isTent) {
      AddDeck();
      AddSkylights();
    } else {
      AddFrame();
      AddWindows();
    }
    // A tent skips AddWindows, so its door can stand in the middle; the others put it where the
    // second front window would be.
    const float entry = look_.isTent ? 0 : WindowAt(kDoorPlace);
    Door(home_, {entry, 0.4f, deep_}, door_, isFar_, look_.frame);
    if (!isFar_) Box(home_, kStone, {entry - 1, 0, deep_}, {entry + 1, 0.4f, deep_ + 1});
    look_.isBarn ? AddBentRoof() : AddStraightRoof();
    // With the ridge along z the gables face front and back and take windows; with alongX the
    // slopes face there instead.
    if (!look_.alongX) AddGableWindows();
    if (look_.hasPorch) AddPorch();
    if (look_.hasBalcony) AddBalcony();
    if (look_.hasDormers) AddDormers();
    // The order decides here: a silo rules out hearth and flue, and a hearth rules out the flue. A
    // tent gets no flue because AddSkylights gives it a chimney.
    if (look_.hasSilo)
      AddSilo();
    else if (look_.hasHearth)
      AddHearth();
    else if (!look_.isTent)
      Flue(home_, {0.5f * half_, look_.eave + 0.3f * look_.rise, -0.4f * deep_}, 0.7f * look_.rise + 1.2f,
           isFar_);
  }

 private:
  static constexpr int kDoorPlace = 1;  // that of the second window
  static constexpr std::string_view kBoards = "#D9A873";

  // The middle of one of across_ equal parts of the front. With half_ 5.2 and four parts, place 1
  // lies at 5.2 * (3 / 4 - 1) = -1.3; with three parts it lies at 0. Door and flowers both ask
  // here, so they keep in step.
  float WindowAt(int place) const { return half_ * ((2 * float(place) + 1) / float(across_) - 1); }
  Cover Tiles() const { return {look_.tiles, tiles_, look_.wall, wall_}; }

  void AddFrame() {
    constexpr float foot = 0.5f, out = 0.12f, post = 0.22f;
    Box(home_, kStone, {-half_ - out, 0, -deep_ - out}, {half_ + out, foot, deep_ + out});
    // Corner posts belong to boards alone, so log walls end here with just the stone foot.
    if (look_.wall != kHomeBoards) return;
    for (const float x : {-half_, half_})
      for (const float z : {-deep_, deep_})
        Box(home_, look_.trim, {x - post, foot, z - post}, {x + post, look_.eave - post, z + post});
  }

  void AddWindows() {
    constexpr float sill = 1.25f;
    const Sash sash{1.25f, 1.55f, look_.frame};
    GlazeRow(home_, {0, sill, deep_}, 0, 2 * half_, across_, sash, isFar_, kDoorPlace);
    // The back has three windows whatever the width, and they are drawn as if from afar even on a
    // near house.
    GlazeRow(home_, {0, sill, -deep_}, 180, 2 * half_, 3, sash, true);
    for (const float side : {-1.f, 1.f})
      GlazeRow(home_, {side * half_, sill, 0}, side * 90, 2 * deep_, 2, sash, isFar_);
    // A porch fills the space before the front windows, so flower boxes are for near houses
    // without one.
    if (isFar_ || look_.hasPorch) return;
    for (int place = 0; place < across_; ++place)
      if (place != kDoorPlace) AddFlowers(WindowAt(place), 0.8f, 0.75f, deep_);
  }

  void AddFlowers(float x, float half, float low, float back) {
    Box(home_, kGreen, {x - half, low, back}, {x + half, low + 0.35f, back + 0.45f});
    Box(home_, flowers_, {x - half + 0.1f, low + 0.35f, back + 0.05f},
        {x + half - 0.1f, low + 0.53f, back + 0.4f});
  }

  void AddStraightRoof() {
    // Hips go with the one wide dormer that AddDormers builds for roofKind_ 2, so both tests must
    // change together. A tent keeps its overhang at the gables but has just 0.05 at the eaves.
    AddRoof(home_, Tiles(),
            {.area = {-half_, -deep_, half_, deep_},
             .eave = look_.eave,
             .rise = look_.rise,
             .alongX = look_.alongX,
             .overhang = look_.isTent ? 0.05f : look_.overhang,
             .gableOverhang = look_.overhang,
             .trim = look_.trim,
             .isHipped = look_.hasDormers && roofKind_ == 2});
  }

  // Steep below and flat above.
  void AddBentRoof() {
    // For a barn roof with half_ 4.4, eave 3.4 and rise 5, the knee is at x 2.73 and height 6.8,
    // and the top at 8.4. The lower part climbs about 1.8 for each unit inwards, the upper one
    // about 0.6.
    const float knee = 0.62f * half_, bend = look_.eave + 0.68f * look_.rise, top = look_.eave + look_.rise,
                end = deep_ + 0.6f;
    // From the eave to the ridge; the first point lies outside and below the top of the wall, so
    // that the roof covers its edge.
    const std::array<Vector2, 3> line = {{{half_ + 0.35f, look_.eave - 0.25f}, {knee, bend}, {0, top}}};
    // One loop serves two ends: side is the sign of x for the two slabs of a slope, and the sign
    // of z for the gable wall.
    for (const float side : {-1.f, 1.f}) {
      for (size_t i = 1; i < line.size(); ++i) {
        const Vector3 from{side * line[i - 1].x, line[i - 1].y, end}, to{side * line[i].x, line[i].y, end},
            back{0, 0, -2 * end};
        Colored(home_, look_.tiles, tiles_, [&](Shape& s) {
          Slab(s, {from, to, to + back, from + back}, 0.3f, look_.tiles, look_.trim);
        });
      }
      Colored(home_, look_.wall, wall_, [&](Shape& s) {
        const float z = side * deep_;
        // The gable follows the same knee and top, but 0.2 lower, to stay beneath the slabs. If
        // the line above changes, these corners have to follow.
        FaceToward(s,
                   {{-half_, look_.eave, z},
                    {half_, look_.eave, z},
                    {knee, bend - 0.2f, z},
                    {0, top - 0.2f, z},
                    {-knee, bend - 0.2f, z}},
                   {0, 0, side});
      });
    }
  }

  void AddGableWindows() {
    // Heights count from the eave, so a tent with eave 2 has its upper windows at 5.4. Its second,
    // lower row stands in for those of AddWindows, which a tent never gets.
    const float high = look_.eave + (look_.isTent ? 3.4f : 0.35f), wide = look_.isTent ? 3.2f : 0.9f * half_;
    for (const auto& [z, turn] : {std::pair{deep_, 0.f}, {-deep_, 180.f}}) {
      GlazeRow(home_, {0, high, z}, turn, wide, 2, {1.1f, 1.5f, look_.frame}, isFar_);
      if (look_.isTent) GlazeRow(home_, {0, 0.9f, z}, turn, 7.6f, 2, {1.5f, 1.9f, look_.frame}, isFar_);
    }
  }

  void AddPorch() {
    constexpr float deep = 2.3f, high = 2.75f, post = 0.2f;
    // The posts stand on line, 0.3 behind the front edge of the floor, while the roof reaches 0.5
    // beyond that edge.
    const float half = half_ - 0.1f, edge = half + 0.4f, front = deep_ + deep, line = front - 0.3f;
    Box(home_, kBoards, {-half, 0, deep_}, {half, 0.45f, front});
    Colored(home_, look_.tiles, tiles_, [&](Shape& s) {
      Slab(s,
           {{-edge, high, front + 0.5f},
            {edge, high, front + 0.5f},
            {edge, high + 1, deep_},
            {-edge, high + 1, deep_}},
           0.28f, look_.tiles, look_.trim);
    });
    for (int i = 0; i < 4; ++i) {
      // Spreads four posts evenly from end to end, at -1, -1/3, 1/3 and 1 of the reach. With half
      // 5.1 they stand at -4.8, -1.6, 1.6 and 4.8.
      const float x = (half - 0.3f) * (2 * float(i) / 3 - 1);
      Box(home_, look_.trim, {x - post, 0.4f, line - post}, {x + post, high, line + post});
    }
    AddRails(half, 0.34f * half, 1.05f, line);
  }

  // With a gap before the door.
  void AddRails(float outer, float inner, float low, float z) {
    for (const auto& [from, to] : {std::pair{-outer, -inner}, {inner, outer}})
      Box(home_, look_.trim, {from, low, z - 0.08f}, {to, low + 0.23f, z + 0.08f});
  }

  void AddBalcony() {
    constexpr std::string_view wood = "#B97A4C";
    // The floor lies just above the eave, below the gable windows that start from eave + 0.35.
    // Rail and flowers are stacked from floor, so they move with it.
    const float floor = look_.eave + 0.1f, half = 0.8f * half_, front = deep_ + 1.25f;
    Box(home_, wood, {-half, floor - 0.25f, deep_}, {half, floor, front});
    Box(home_, wood, {-half, floor + 0.3f, front - 0.2f}, {half, floor + 0.85f, front});
    Box(home_, "#F0574A", {-0.9f * half, floor + 0.85f, front - 0.25f},
        {0.9f * half, floor + 1.15f, front + 0.1f});
  }

  // Two small ones, a broad gable above the porch, or one wide dormer below hips.
  void AddDormers() {
    // The foot lies below the eave and the front stands 0.15 before the wall, which makes
    // AddDormer treat this one as a gable.
    if (roofKind_ == 1) return AddDormer(-0.38f * half_, 2.5f, deep_ + 0.15f, look_.eave - 0.6f, 2.7f);
    if (roofKind_ == 2) return AddDormer(0, 2.1f, 0.72f * deep_, look_.eave + 0.75f, 1.3f);
    for (const float x : {-0.45f, 0.45f})
      AddDormer(x * half_, 1.1f, 0.62f * deep_, look_.eave + 0.3f * look_.rise, 1);
  }

  void AddDormer(float x, float half, float front, float foot, float rise) {
    const float top = foot + 1.5f;
    // The walls start at the eave and run back to z 0, below the ridge, so that no gap opens where
    // they enter the main roof. foot therefore moves just the top and the windows, not the lower
    // edge.
    Walls(home_, look_.wall, wall_, {x - half, look_.eave, 0}, {x + half, top, front});
    AddRoof(home_, Tiles(),
            {.area = {x - half, 0, x + half, front},
             .eave = top,
             .rise = rise,
             .alongX = false,
             .overhang = 0.35f,
             .gableOverhang = 0.4f});
    // A gable rises from the wall itself, so its windows are measured from the eave; those of a
    // true dormer are measured from its foot, which sits up on the slope.
    const bool isGable = foot < look_.eave;
    GlazeRow(home_, {x, isGable ? look_.eave + 0.8f : foot + 0.15f, front}, 0, 2 * half - 0.4f,
             half > 2 ? 2 : 1, {1.15f, isGable ? 1.4f : 1.1f, look_.frame}, isFar_);
  }

  void AddDeck() {
    const float half = half_ - 0.6f, front = deep_ + 2.2f;
    Box(home_, kBoards, {-half, 0, deep_}, {half, 0.4f, front});
    AddRails(half, 1.2f, 0.9f, front - 0.1f);
  }

  void AddSkylights() {
    // Halfway up the slope, where both height and distance from the ridge are half of the whole:
    // 5.7 and 2.7 for a tent with eave 2, rise 7.4 and half_ 5.4.
    const float middle = look_.eave + 0.5f * look_.rise, x = 0.5f * half_;
    for (const float side : {-1.f, 1.f}) {
      // up stands square on the slope and rise runs along it, since their product is -half_ +
      // half_ = 0. rise gains 1 in height per unit, so high is a vertical measure and the pane is
      // longer along the roof.
      const Vector3 up = Vector3{side * look_.rise, half_, 0}.Normalized(),
                    rise{-side * half_ / look_.rise, 1, 0};
      for (const float z : {-2.f, 1.6f})
        for (const auto& [wide, high, lift, color] :
             {std::tuple{1.05f, 1.25f, 0.3f, look_.frame}, {0.85f, 1.05f, 0.34f, GlassTones().high}}) {
          // wide and high are half sizes. The glass is smaller and lifted 0.04 further than the
          // frame, so it shows in front with a rim around it.
          const Vector3 at = Vector3{side * x, middle, z} + up * lift, along{0, 0, wide}, above = rise * high;
          FaceToward(home_.Of(color),
                     {at - along - above, at + along - above, at + along + above, at - along + above}, up);
        }
    }
    Box(home_, "#DDC8A8", {-x - 0.7f, middle - 1, -3}, {0.7f - x, look_.rise + 1, -1.8f});  // a chimney
  }

  // A broad chimney along the wall.
  void AddHearth() {
    constexpr std::string_view stone = "#CDBBA2";
    // For a log cabin 3.8 + 4.6 + 0.9 = 9.3, above the ridge. The broad foot ends at half of this
    // and the shaft begins at 0.4 of it, so the two overlap without a gap.
    const float top = look_.eave + look_.rise + 0.9f;
    Box(home_, stone, {half_ - 0.1f, 0, -1.3f}, {half_ + 1, 0.5f * top, 1.3f});
    Box(home_, stone, {half_ - 0.6f, 0.4f * top, -0.8f}, {half_ + 0.5f, top, 0.8f});
    Box(home_, "#E9DCC6", {half_ - 0.75f, top, -0.95f}, {half_ + 0.65f, top + 0.3f, 0.95f});
  }

  void AddSilo() {
    constexpr float radius = 1.6f;
    constexpr std::array<Vector2, 2> ring = {{{radius + 0.06f, 0}, {radius + 0.06f, 0.3f}}};
    constexpr std::array<Vector2, 4> dome = {{{1.9f, 0}, {1.5f, 0.8f}, {0.7f, 1.4f}, {0, 1.6f}}};
    // With radius 1.6 the silo stands 0.3 clear of the wall. Rings and dome are wider than the
    // cylinder so that they stand out from it, and the dome closes at radius 0.
    const Vector3 foot{half_ + 1.9f, 0, -1.6f};
    const float high = look_.eave + 0.75f * look_.rise;
    home_.Of("#E0846A").Cylinder(foot, radius, high, 12);
    for (const float share : {0.35f, 0.7f})
      home_.Of(kCream).Lathe(foot + Vector3{0, share * high, 0}, ring, 12);
    home_.Of(tiles_).Lathe(foot + Vector3{0, high, 0}, dome, 12);
  }

  Shape& home_;
  const Cottage& look_;
  const bool isFar_;
  const int roofKind_;  // of those with dormers
  // half_ must stay declared before across_, which is computed from it; members are set in the
  // order of declaration.
  const float half_, deep_;
  const int across_;  // windows
  const std::string_view wall_, tiles_, door_, flowers_;
};

// Lives until the program ends, which the builders from Cottages rely on, as they keep references
// into it.
const std::map<std::string, Cottage>& Looks() {
  static const std::map<std::string, Cottage> looks = {
      {"verandas",
       {.half = 5.2f,
        .deep = 3.9f,
        .eave = 3.4f,
        .rise = 3.3f,
        .alongX = true,
        .wall = kHomeBoards,
        .walls = {"#FFE9A8", "#A9DEC5", "#FFC2A8", "#A9D6F4", "#FFF3DC", "#D6C4F2"},
        .roofs = {"#5FB0A6", "#E0846A", "#7FA8D8", "#F0B85E"},
        .doors = {"#FF6F5E", "#2F8FB0"},
        .hasPorch = true,
        .hasDormers = true}},
      {"barn_roofs",
       {.half = 4.4f,
        .deep = 4.4f,
        .eave = 3.4f,
        .rise = 5,
        .wall = kHomeBoards,
        .walls = {"#FFF3DC", "#E8705A", "#FFDF9A", "#A9CFE8"},
        .roofs = {"#7FA4D0", "#E0846A", "#86B498", "#F0B85E"},
        .doors = {"#2F8FB0", "#E8513E"},
        .hasPorch = true,
        .isBarn = true}},
      {"log_cabins",
       {.half = 4.6f,
        .deep = 4.2f,
        .eave = 3.8f,
        .rise = 4.6f,
        .wall = kHomeLogs,
        .walls = {"#E0A468", "#D0905A", "#EBBB80"},
        .roofs = {"#E07C58", "#6F9CC8", "#5FA890", "#F0B25C"},
        .doors = {"#E8513E", "#2F8F78"},
        .overhang = 1,
        .hasBalcony = true,
        .hasHearth = true}},
      {"pointed_cabins",
       {.half = 5.4f,
        .deep = 4.6f,
        .eave = 2,
        .rise = 7.4f,
        .wall = kHomeBoards,
        .walls = {"#E8B07A", "#F2CE9A", "#D99A68"},
        .roofs = {"#4F9C84", "#D9694E", "#5F8CB0", "#7FA85C"},
        .doors = {"#FFCB3D", "#E8513E"},
        .overhang = 0.9f,
        .isTent = true}},
      {"steep_gables",
       {.half = 4.3f,
        .deep = 4.4f,
        .eave = 4.1f,
        .rise = 5.6f,
        .wall = kHomeBoards,
        .walls = {"#E2472F", "#FFBE3C", "#FFF3DC", "#D63C2A", "#5FA8C8", "#F08A3C"},
        .roofs = {"#86B85C", "#6488B8", "#86B85C", "#D9694E"},
        .doors = {"#FFF3DC", "#2F6FA8"},
        .frame = "#FFFFFF",
        .trim = "#FFFFFF",
        .overhang = 0.7f}},
      {"dairies",
       {.half = 4.6f,
        .deep = 4.6f,
        .eave = 3.2f,
        .rise = 5.2f,
        .wall = kHomeBoards,
        .walls = {"#FFF6E8", "#FFE3B0", "#C4E0F2"},
        .roofs = {"#E2503E", "#3F9C78", "#E2503E", "#3E86C4"},
        .doors = {"#2F8F78", "#E8513E"},
        .tiles = kHomeSheets,
        .isBarn = true,
        .hasSilo = true}}};
  return looks;
}

}  // namespace

Kinds Cottages() {
  Kinds kinds;
  // look names the entry in the static table and not a copy in the loop, so the function may hold
  // it by reference after Cottages returns.
  for (const auto& [name, look] : Looks())
    kinds[name] = [&look](int number, bool isFar) {
      Shape home;
      House(home, look, number, isFar).Add();
      return home;
    };
  return kinds;
}

}  // namespace content::homes
