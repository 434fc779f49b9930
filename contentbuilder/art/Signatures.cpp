/*
 * Draws what gives a room its style: window dressing, wall art, things for the mantel, a corner, a
 * pot, a nook and a pet. DrawSignature looks the style up in one table of drawing functions, picks
 * a function by the position of the kind in kSignatures, runs it and then finishes the shape. The
 * small helpers near the top append to a Shape they are handed, while the named pieces further
 * down start from an empty Shape and return it. Upright pieces stand on y = 0, and +z looks into
 * the room. The style table is the one piece of state kept between calls, and it never changes
 * once built.
 */
#include "contentbuilder/art/Signatures.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <map>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/RoomPets.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

// These are views of string literals, so they stay valid for the whole run, and the tables below
// may keep them without owning any text.
constexpr std::string_view kPaper = "#FFFDF6", kInk = "#3F3A3C", kGold = "#E8BE58", kClay = "#C9714B",
                           kMarble = "#F4F1EC", kLeaf = "#5F9F52", kFreshLeaf = "#83BC62", kStraw = "#DCC992",
                           kGlow = "#FFEFC2", kLemon = "#FFD84A", kSteel = "#8E979C";

using Profile = std::vector<Vector2>;

// The profile holds pairs of radius and height above foot, and a last point with radius 0 closes
// the top. The piece is built in a Shape of its own so that SmoothNormals rounds this piece alone
// and leaves what the caller has already drawn as it was.
void Turn(Shape& shape, std::string_view color, const Vector3& foot, const Profile& profile, int sides = 14) {
  Shape turned;
  turned.Of(color).Lathe(foot, profile, sides);
  SmoothNormals(turned, 50);
  shape.Add(turned);
}

// Turned about the line that looks at the room.
void TurnAhead(Shape& shape, std::string_view color, const Vector3& middle, const Profile& profile,
               int sides = 24) {
  // Lathed around the upright axis at the origin first, then tipped by 90 degrees, so a height in
  // the profile becomes a distance towards the room. A profile from 0 to 0.09 ends up between
  // middle.z and middle.z + 0.09. The placement has to come last, because Lathe knows only the
  // upright axis.
  Shape turned;
  turned.Of(color).Lathe({}, profile, sides);
  SmoothNormals(turned, 50);
  shape.Add(turned, engine::Placement(middle, engine::Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
}

// A profile without height, run from the rim to the middle as the tops of the turned things are,
// which leaves one flat face towards the room.
void Disc(Shape& shape, std::string_view color, const Vector3& middle, float radius, int sides = 24) {
  TurnAhead(shape, color, middle, {{radius, 0}, {0, 0}}, sides);
}

// Gives a single face without thickness, seen from the room. Pictures are made of many of these,
// and their z values step by about 0.002 so that the layer meant to be in front wins; two at the
// same z would flicker.
void Flat(Shape& shape, std::string_view color, const std::vector<Vector2>& outline, float z) {
  std::vector<Vector3> corners;
  for (const Vector2& at : outline) corners.emplace_back(at.x, at.y, z);
  shape.Of(color);
  FaceToward(shape, corners, {0, 0, 1});
}

// Takes edges instead of a middle and a size, so left must be below right, low below high and back
// below front. Callers that mirror a piece have to sort the edges themselves.
void Board(Shape& shape, std::string_view color, float left, float right, float low, float high, float back,
           float front, float round = 0.02f) {
  shape.Of(color).SoftBox({left, low, back}, {right, high, front}, round);
}

// A line of rods through some points.
void Rod(Shape& shape, std::string_view color, const std::vector<Vector3>& way, float thick) {
  // One beam for each pair of neighbouring points, joined by smoothing them together. Counting
  // from 1 means that an empty or single-point way draws nothing, where size() - 1 would wrap
  // round on an empty one.
  Shape rod;
  rod.Of(color);
  for (size_t i = 1; i < way.size(); ++i) rod.Beam(way[i - 1], way[i], thick, thick);
  SmoothNormals(rod, 100);
  shape.Add(rod);
}

// Builds a crown from five overlapping balls: a large one in the middle, slightly raised, and four
// smaller ones around it, slightly lowered. The seed is added to the angle in radians, so it turns
// the crown without changing its form.
void Leaves(Shape& shape, std::string_view color, const Vector3& middle, float size, unsigned seed = 1) {
  Shape crown;
  for (unsigned i = 0; i < 5; ++i) {
    // 1.257 is a fifth of a full turn. With size 0.42 the outer balls sit 0.19 from the middle
    // with a radius of 0.28, while the first has no offset and a radius of 0.36, so they overlap
    // and leave no hole.
    const float angle = 1.257f * float(i) + float(seed), away = i ? 0.45f * size : 0,
                part = size * (i ? 0.66f : 0.85f);
    crown.Of(i % 2 ? kFreshLeaf : color)
        .Ball(middle + Vector3{away * std::cos(angle), (i ? -0.1f : 0.2f) * size, away * std::sin(angle)},
              {part, part * 0.85f, part}, 10);
  }
  // Smoothed once all five are in, so the balls are treated as one crown.
  SmoothNormals(crown, 80);
  shape.Add(crown);
}

// ---- windows

constexpr float kHalf = kSignatureWindow / 2, kBeside = 0.34f, kFoot = -2.3f, kSill = -1.72f;

// Describes a pair of curtains. The table fills it with designated initialisers, which C++ accepts
// only in the order of declaration, so moving a field here breaks those entries. Heights are
// measured from the top of the window at 0, downwards as negative numbers.
struct Cloth {
  std::string_view color, other;  // of every second fold
  // Measured from the outer edge towards the middle of the window, before a tie narrows it. With
  // 0.5 a curtain starts 0.34 outside the window and ends 0.16 inside it.
  float wide = 0.5f;              // of each side
  bool isTied = false;            // back to the wall
  // The rows in HangCloth are shares of this, so a shorter curtain keeps its proportions, its tie
  // included.
  float foot = kFoot;
  // Left empty, the lowest row keeps the colours of its folds.
  std::string_view hem = {};
};

void HangCloth(Shape& shape, const Cloth& cloth) {
  constexpr int folds = 5;
  constexpr float near = 0.11f, deep = 0.09f;
  // A tied curtain shrinks to about a third of its width between 0.6 and 0.68 of its length and
  // opens again below. An untied one hangs straight and spreads by 4 percent at the foot.
  const std::array<Vector2, 5> rows = {// height, and how much of its width is left
                                       {{0, 1},
                                        {0.3f, cloth.isTied ? 0.92f : 1},
                                        {0.6f, cloth.isTied ? 0.36f : 1},
                                        {0.68f, cloth.isTied ? 0.34f : 1},
                                        {1, cloth.isTied ? 0.62f : 1.04f}}};
  // Both sides come from the same numbers, with x multiplied by -1 for the left one.
  for (float side : {-1.f, 1.f}) {
    Shape panel;
    // Gives one corner of the grid. The outer edge stays where it is and the rest is pulled
    // towards it, so a tie gathers the cloth against the wall. Untied and 0.5 wide, step 5 lies
    // 0.25 from the outer edge; at the 0.36 row of a tied one it lies 0.09 from it.
    auto At = [&](int step, const Vector2& row) {
      const float outer = kHalf + kBeside, share = float(step) / (2 * folds);
      return Vector3{side * (outer - cloth.wide * row.y * share), cloth.foot * row.x,
                     near + (step % 2 ? deep : 0)};
    };
    for (int step = 0; step < 2 * folds; ++step)
      for (size_t i = 1; i < rows.size(); ++i) {
        // The hem is the whole last row, from 0.68 to 1 of the length, or about 0.74 of a curtain
        // 2.3 long.
        const bool isHem = !cloth.hem.empty() && i + 1 == rows.size();
        // step / 2 is the number of the fold, so steps 0 and 1 take the first colour, 2 and 3 the
        // other, and the pattern ends as it began, on the first.
        panel.Of(isHem ? cloth.hem : step / 2 % 2 ? cloth.other : cloth.color);
        // Mirroring reverses the order of the corners, so the direction to face is given
        // explicitly and holds for both sides.
        FaceToward(
            panel,
            {At(step, rows[i]), At(step + 1, rows[i]), At(step + 1, rows[i - 1]), At(step, rows[i - 1])},
            {0, 0, 1});
      }
    // Bends the light and not the form: a stronger x makes the pleats stand out, and the fixed 0.5
    // tilts the cloth towards light from above. It has to happen while the panel is still
    // separate, or it would also change the normals of the rail and anything else in shape.
    for (Part& part : panel.parts)
      for (Vertex& corner : part.corners)
        corner.normal = Vector3(1.4f * corner.normal.x, 0.5f, corner.normal.z).Normalized();
    shape.Add(panel);
    // The band sits between 0.61 and 0.66 of the length, where the cloth is at its narrowest, and
    // reaches 0.05 further out than the pleats. On the left side the multiplied edges swap places,
    // hence min and max for Board.
    if (cloth.isTied)
      Board(shape, kGold, std::min(side * (kHalf + kBeside + 0.02f), side * (kHalf + kBeside - 0.2f)),
            std::max(side * (kHalf + kBeside + 0.02f), side * (kHalf + kBeside - 0.2f)), 0.66f * cloth.foot,
            0.61f * cloth.foot, near, near + deep + 0.05f);
  }
}

// Reaches 0.08 past the outer edge of the cloth on either side. Its z of 0.16 lies about halfway
// through the pleats, which run from 0.11 to 0.2, so the cloth seems to wind around it.
void Rail(Shape& shape, std::string_view color, std::string_view ends, float thick = 0.055f) {
  constexpr float end = kHalf + kBeside + 0.08f;
  shape.Of(color).Beam({-end, 0.03f, 0.16f}, {end, 0.03f, 0.16f}, thick, thick);
  for (float side : {-end, end}) shape.Of(ends).Ball({side, 0.03f, 0.16f}, {0.07f, 0.07f, 0.07f}, 8);
}

// Cloth in bows over the window.
void Swags(Shape& shape, std::string_view color, std::string_view rim, int count, float deep, float half) {
  // Splits the width from -half to half into equal bows. With three bows and a half of 1.5 they
  // start at -1.5, -0.5 and 0.5, each 1 wide. A count of 0 draws nothing.
  for (int i = 0; i < count; ++i) {
    const float left = half * (2 * float(i) / float(count) - 1), wide = 2 * half / float(count);
    constexpr int steps = 8;
    // Follows a parabola along the lower edge of one bow: x runs from -1 to 1, so 1 - x * x is 0
    // at both ends and 1 in the middle. With deep at 0.3 the edge falls from -0.04 to -0.34 and
    // returns. The share named more makes the middle hang lower still.
    auto Low = [&](int step, float more) {
      const float x = float(step) / steps * 2 - 1;
      return Vector3{left + wide * float(step) / steps, 0.06f - 0.1f - (deep + more) * (1 - x * x), 0.26f};
    };
    for (int step = 0; step < steps; ++step) {
      // Neighbouring steps share their corners, so the bow has no gaps. The cloth leans out from z
      // 0.23 at the top to 0.26 below, in front of any pleats behind it.
      const Vector3 a = Low(step, 0), b = Low(step + 1, 0);
      shape.Of(color);
      FaceToward(shape, {a, b, {b.x, 0.08f, 0.23f}, {a.x, 0.08f, 0.23f}}, {0, 0, 1});
      // The rim hangs under the same edge, 0.02 high at the ends of a bow and 0.08 in its middle,
      // because the extra depth of 0.06 fades with the curve.
      shape.Of(rim);
      FaceToward(shape,
                 {Low(step, 0.06f) - Vector3{0, 0.02f, 0}, Low(step + 1, 0.06f) - Vector3{0, 0.02f, 0}, b, a},
                 {0, 0.2f, 1});
    }
  }
}

// Wood and paper, as high as the window or down to the floor.
void Screens(Shape& shape, std::string_view wood, float foot) {
  // Each screen is 0.56 wide and covers the inner 0.22 on the window itself, the rest on the wall
  // beside it. The foot is a negative height, since the top is at 0.
  constexpr float wide = 0.56f, rim = 0.05f;
  for (float side : {-1.f, 1.f}) {
    const float middle = side * (kHalf + 0.06f), left = middle - wide / 2, right = middle + wide / 2;
    // Paper first, as a thin sheet whose front at 0.13 stays behind the wood, so the bars stand
    // out from it.
    Board(shape, kPaper, left, right, foot, 0, 0.1f, 0.13f, 0.005f);
    for (float x : {left, (left + right) / 2 - rim / 2, right - rim})
      Board(shape, wood, x, x + rim, foot, 0, 0.11f, 0.17f, 0.008f);
    // Aims at fields of about 0.42 but keeps at least two. For a foot of -2.3, 2.3 / 0.42 is cut
    // down to 5, and the fields become 0.46 high.
    const int rows = std::max(2, int(-foot / 0.42f));
    // Runs up to and including rows, since five fields need six bars.
    for (int row = 0; row <= rows; ++row) {
      const float y = foot * float(row) / float(rows);
      // A bar hangs below its y, and the last one would reach past the foot; max lifts it to lie
      // on the foot instead. The front at 0.165 stays just behind the uprights at 0.17, so the
      // faces don't share a plane where they cross.
      Board(shape, wood, left, right, std::max(y - rim, foot), std::max(y - rim, foot) + rim, 0.11f, 0.165f,
            0.008f);
    }
  }
  // One rail over both screens, starting at 0 where they end, ties the two sides together.
  Board(shape, wood, -kHalf - 0.5f, kHalf + 0.5f, 0, 0.1f, 0, 0.2f);
}

// Open shutters on the wall, beginning 0.1 beside the window, so they never cover it. A backing
// panel carries the slats, which stand 0.03 in front of it.
void Louvres(Shape& shape, std::string_view color, std::string_view rim) {
  constexpr float wide = 0.44f, top = -0.2f;
  for (float side : {-1.f, 1.f}) {
    const float middle = side * (kHalf + wide / 2 + 0.1f), left = middle - wide / 2,
                right = middle + wide / 2;
    Board(shape, rim, left, right, kSill, top, 0.02f, 0.07f);
    // Slats of 0.085 every 0.125 leave gaps of 0.04. The loop stops 0.1 below the top, so even the
    // last slat ends on the panel: here there are eleven, the highest from -0.41 to -0.325.
    for (float low = kSill + 0.06f; low < top - 0.1f; low += 0.125f)
      Board(shape, color, left + 0.05f, right - 0.05f, low, low + 0.085f, 0.04f, 0.1f, 0.012f);
  }
}

// Lowers a blind by deep, given as a positive number. Slats of 0.07 follow every 0.09 from the
// top, and the last is drawn whole: with 0.5 there are six, the lowest ending at -0.52.
void Slats(Shape& shape, std::string_view color, float deep, float half = kHalf + 0.05f) {
  for (float y = 0; y > -deep; y -= 0.09f)
    Board(shape, color, -half, half, y - 0.07f, y, 0.12f, 0.17f, 0.01f);
}

// A short pleated curtain of fourteen flat pieces across the top of the window, with a rim along
// its lower edge and a rod over it.
void Valance(Shape& shape, std::string_view color, std::string_view other, std::string_view rim) {
  constexpr float half = kHalf + 0.05f, deep = 0.5f;
  constexpr int folds = 14;
  for (int i = 0; i < folds; ++i) {
    // Here near and far are the depths at the left and right edge. They swap from piece to piece,
    // 0.15 to 0.2 and then 0.2 to 0.15, so neighbours meet at the same depth and the cloth stays
    // closed.
    const float left = half * (2 * float(i) / folds - 1), right = half * (2 * float(i + 1) / folds - 1),
                near = i % 2 ? 0.2f : 0.15f, far = i % 2 ? 0.15f : 0.2f;
    shape.Of(i % 2 ? other : color);
    FaceToward(shape, {{left, -deep, near}, {right, -deep, far}, {right, 0, far}, {left, 0, near}},
               {0, 0, 1});
    // The rim reuses the same depths for its corners, so it follows each pleat and joins the cloth
    // above without a step.
    shape.Of(rim);
    FaceToward(
        shape,
        {{left, -deep - 0.07f, near}, {right, -deep - 0.07f, far}, {right, -deep, far}, {left, -deep, near}},
        {0, 0, 1});
  }
  shape.Of(kOak).Beam({-half - 0.05f, 0.02f, 0.17f}, {half + 0.05f, 0.02f, 0.17f}, 0.05f, 0.05f);
}

// ---- shared by several

void AddFrame(Shape& art, std::string_view rim, float half, float high, float wide = 0.08f) {
  // half and high run from the middle to the edge, so the picture is twice as large and hangs by
  // its middle at the origin.
  Board(art, rim, -half, half, -high, high, 0, 0.05f);
  // The paper lies 0.002 in front of the board. What is painted on it has to start further out
  // still, which is why the pictures begin at 0.054 or later.
  Flat(art, kPaper,
       {{-half + wide, -high + wide},
        {half - wide, -high + wide},
        {half - wide, high - wide},
        {-half + wide, high - wide}},
       0.052f);
}

// The rug is 0.014 thick and its ring floats at 0.018, between 0.1 and 0.2 from the edge, so the
// radius must be larger than 0.2. Furniture in the nooks therefore often stands at a height of
// 0.018.
void AddRugDisc(Shape& rug, std::string_view color, std::string_view ring, float radius = kNookReach) {
  rug.Of(color).Lathe({}, Profile{{radius, 0}, {radius, 0.014f}, {0, 0.014f}}, 48);
  rug.Of(ring).Lathe({}, Profile{{radius - 0.1f, 0.018f}, {radius - 0.2f, 0.018f}}, 48);
}

// The given point is on the floor below the middle of the seat, and high is roughly the height of
// the seat, whose cushion bulges 0.08 above it.
void AddStool(Shape& shape, const Vector3& at, std::string_view seat, std::string_view legs,
              float high = 0.42f, float wide = 0.24f) {
  // The two lowest bits of leg choose the signs of x and z, which gives the four corners: 0 is
  // left and back, 1 right and back, 2 left and front, 3 right and front.
  for (int leg = 0; leg < 4; ++leg) {
    const float x = leg & 1 ? 0.7f : -0.7f, z = leg & 2 ? 0.7f : -0.7f;
    // Legs draw in by a fifth on their way up. They end 0.06 below high while the seat begins 0.1
    // below it, so their tops are hidden inside.
    shape.Of(legs).Beam(at + Vector3{x * wide, 0, z * wide},
                        at + Vector3{x * wide * 0.8f, high - 0.06f, z * wide * 0.8f}, 0.055f, 0.055f);
  }
  Turn(shape, seat, at + Vector3{0, high - 0.1f, 0},
       {{wide * 0.9f, 0}, {wide * 1.05f, 0.05f}, {wide, 0.13f}, {wide * 0.7f, 0.17f}, {0, 0.18f}}, 18);
  FootShade(shape, at, wide * 2.4f, wide * 2.4f);
}

// The profile climbs the outside, steps over the rim and falls back to the axis at a lower height.
// That last slope is the hollow: for size 0.06 the rim is at 0.09 and the bottom of the hollow at
// 0.06.
void AddCup(Shape& shape, const Vector3& foot, std::string_view color, float size = 0.06f) {
  Turn(shape, color, foot,
       {{size * 0.6f, 0}, {size, size * 0.8f}, {size, size * 1.5f}, {size * 0.8f, size * 1.5f}, {0, size}},
       12);
}

// Every measure is a multiple of size, so the spout, handle and knob stay attached at any size.
// The spout points to +x and the handle to -x.
void AddTeapot(Shape& shape, const Vector3& foot, std::string_view color, float size = 0.13f) {
  Turn(shape, color, foot,
       {{size * 0.6f, 0},
        {size, size * 0.5f},
        {size * 0.95f, size * 0.9f},
        {size * 0.5f, size * 1.3f},
        {0, size * 1.35f}},
       16);
  shape.Of(color).Beam(foot + Vector3{size * 0.8f, size * 0.5f, 0},
                       foot + Vector3{size * 1.6f, size * 1.2f, 0}, size * 0.3f, size * 0.3f);
  // The handle starts and ends inside the belly, so no open ends show.
  Rod(shape, color,
      {foot + Vector3{-size * 0.8f, size * 1.1f, 0}, foot + Vector3{-size * 1.5f, size, 0},
       foot + Vector3{-size * 0.9f, size * 0.4f, 0}},
      size * 0.22f);
  shape.Of(kGold).Ball(foot + Vector3{0, size * 1.45f, 0}, {size * 0.2f, size * 0.2f, size * 0.2f}, 8);
}

void AddCandle(Shape& shape, const Vector3& foot, float high, float thick = 0.035f) {
  // The wax is a plain tube without a top. The flame begins on the axis right above it and is as
  // thick as the tube at its widest, which closes the opening.
  shape.Of(kPaper).Lathe(foot, Profile{{thick, 0}, {thick, high}}, 8);
  shape.Of(kGlow).Lathe(foot + Vector3{0, high, 0},
                        Profile{{0, 0}, {thick, 0.035f}, {thick * 0.6f, 0.08f}, {0, 0.13f}}, 8);
}

// A flat cushion to sit on.
void AddMat(Shape& shape, const Vector3& at, std::string_view color, float turn = 0, float size = 0.46f) {
  // The point is on the floor; the cushion's middle lies 0.065 above it, so with a height of 0.1
  // its top comes to 0.115, where the button is half sunk in.
  Lay(shape, color, {size, 0.1f, size}, at + Vector3{0, 0.065f, 0}, {0, turn, 0}, 0.045f);
  shape.Of(kCream).Ball(at + Vector3{0, 0.115f, 0}, {0.03f, 0.014f, 0.03f}, 8);
}

void AddBook(Shape& shape, std::string_view color, const Vector3& at, float turn) {
  Lay(shape, color, {0.26f, 0.05f, 0.19f}, at, {0, turn, 0}, 0.01f);
}

// ---- on the walls

// A mirror in a golden frame, its top round.
Shape GiltMirror(float half, float high) {
  // Hangs by its middle, from -high to high, with the frame, a darker inner edge, the glass and a
  // gleam stacked towards the room.
  Shape mirror;
  // Gives the outline drawn in by inset: two lower corners, then thirteen points of a half ellipse
  // from right to left. Going round in one direction keeps the outline from crossing itself. The
  // inset must stay below 0.6 * half, or the ellipse would turn over.
  auto Arch = [&](float inset) {
    std::vector<Vector2> outline{{-half + inset, -high + inset}, {half - inset, -high + inset}};
    for (int i = 0; i <= 12; ++i) {
      const float angle = 3.1416f * float(i) / 12;
      // The ellipse is centred 0.6 * half below the top, so its highest point is at high - inset
      // whatever the width, and the inner outlines keep the same distance there.
      outline.emplace_back((half - inset) * std::cos(angle),
                           high - half * 0.6f + (half * 0.6f - inset) * std::sin(angle));
    }
    return outline;
  };
  mirror.Of(kGold).Prism(Arch(0), 0, 0.07f);
  // Both inner outlines come from the same function as the frame, so a change in its form reaches
  // all three.
  Flat(mirror, "#B8893A", Arch(0.07f), 0.072f);
  Flat(mirror, "#CFE6EE", Arch(0.1f), 0.074f);
  Flat(mirror, "#F4FBFD",
       {{-half * 0.5f, -high * 0.3f},
        {-half * 0.2f, -high * 0.3f},
        {half * 0.35f, high * 0.55f},
        {half * 0.05f, high * 0.55f}},
       0.076f);
  // Five golden knobs along the top. They sink as they move away from the middle: at x = 0.3 by
  // 0.09 * half, roughly along the curve of the frame.
  for (float x : {-0.3f, -0.15f, 0.f, 0.15f, 0.3f})
    mirror.Of(kGold).Ball({x * half * 1.6f, high + 0.05f - 0.6f * std::abs(x) * half * 0.5f, 0.05f},
                          {0.09f, 0.1f, 0.05f}, 8);
  return mirror;
}

// Like a round window with the garden behind it.
Shape MoonWindow() {
  // The frame is an open ring, from 0.62 outside to 0.52 inside, without a back or a middle.
  Shape moon;
  TurnAhead(moon, kOak, {}, {{0.62f, 0}, {0.62f, 0.09f}, {0.52f, 0.09f}, {0.52f, 0.04f}}, 32);
  // A little wider than the opening of 0.52 and placed behind the inner edge of the ring, so no
  // gap shows between them.
  Disc(moon, "#FFF3D2", {0, 0, 0.03f}, 0.54f, 32);
  // The first entry spells out its type, and the bare braces after it take the same one. Later
  // loops of this kind rely on that too.
  for (const auto& [x, lean, color] :
       {std::tuple{-0.2f, 0.06f, kLeaf}, {-0.02f, 0.02f, kFreshLeaf}, {0.18f, -0.05f, kLeaf}}) {
    // Ends the cane on a circle of radius 0.5, inside the frame: at x = -0.2 it runs from -0.46 to
    // 0.46. The lean always points to the middle, so the top stays within the circle as well.
    const float reach = std::sqrt(0.5f * 0.5f - x * x);
    moon.Of(color).Beam({x, -reach, 0.05f}, {x + lean, reach, 0.05f}, 0.05f, 0.02f);
    for (float y : {-0.22f, 0.04f, 0.27f})
      Flat(moon, color,
           {{x + 0.02f, y}, {x + 0.14f, y + 0.03f}, {x + 0.24f, y + 0.12f}, {x + 0.1f, y + 0.1f}}, 0.064f);
  }
  return moon;
}

// Hangs from a point inside it and not from its top: it reaches from about -0.66 to 0.54, and
// whoever places it has to add its height.
Shape Scroll() {
  Shape scroll;
  Board(scroll, kPaper, -0.22f, 0.22f, -0.62f, 0.5f, 0, 0.02f, 0.004f);
  Flat(scroll, kPaleCoral, {{-0.22f, 0.3f}, {0.22f, 0.3f}, {0.22f, 0.5f}, {-0.22f, 0.5f}}, 0.022f);
  Flat(scroll, kPaleCoral, {{-0.22f, -0.62f}, {0.22f, -0.62f}, {0.22f, -0.46f}, {-0.22f, -0.46f}}, 0.022f);
  for (float y : {-0.64f, 0.52f}) scroll.Of(kInk).Beam({-0.28f, y, 0.03f}, {0.28f, y, 0.03f}, 0.05f, 0.05f);
  Disc(scroll, "#D8493F", {0.02f, 0.06f, 0.024f}, 0.11f);
  // A single five-cornered outline makes both peaks, placed in front of the paper and the sun.
  Flat(scroll, "#6F7C82",
       {{-0.17f, -0.36f}, {0.17f, -0.36f}, {0.08f, -0.14f}, {-0.02f, -0.22f}, {-0.08f, -0.1f}}, 0.025f);
  return scroll;
}

// Cypresses on warm hills, in a niche of terracotta.
Shape HillsInArch() {
  // The arch begins to round at spring; below that the sides are straight down to the foot.
  constexpr float half = 0.78f, foot = -0.6f, spring = 0.1f;
  Shape art;
  // Same way round as in the mirror, two corners and then the curve from right to left, but with
  // the height of the curve fixed at 0.66 instead of following the width.
  auto Arch = [&](float inset) {
    std::vector<Vector2> outline{{-half + inset, foot + inset}, {half - inset, foot + inset}};
    for (int i = 0; i <= 12; ++i) {
      const float angle = 3.1416f * float(i) / 12;
      outline.emplace_back((half - inset) * std::cos(angle), spring + (0.66f - inset) * std::sin(angle));
    }
    return outline;
  };
  art.Of(kClay).Prism(Arch(0), 0, 0.08f);
  // An inset of 0.12 puts the inner edges at -0.66 and 0.66 and the lower one at -0.48. The hills
  // repeat these numbers, so they must change together.
  Flat(art, "#FBD9A0", Arch(0.12f), 0.082f);
  Disc(art, "#FFF1C4", {0.22f, 0.32f, 0.084f}, 0.14f);
  Flat(art, "#D9A55C",
       {{-0.66f, -0.48f}, {0.66f, -0.48f}, {0.66f, 0.1f}, {0.3f, 0.16f}, {-0.2f, -0.02f}, {-0.66f, 0.12f}},
       0.086f);
  Flat(art, "#93A552", {{-0.66f, -0.48f}, {0.66f, -0.48f}, {0.66f, -0.2f}, {0.1f, -0.08f}, {-0.66f, -0.26f}},
       0.088f);
  // Each cypress is one outline: narrow at the foot, widest 0.14 above it, pointed at high.
  for (const auto& [x, low, high] :
       {std::tuple{-0.42f, -0.2f, 0.36f}, {-0.27f, -0.18f, 0.22f}, {0.36f, -0.16f, 0.2f}})
    Flat(
        art, "#3F6B45",
        {{x - 0.03f, low}, {x + 0.03f, low}, {x + 0.065f, low + 0.14f}, {x, high}, {x - 0.065f, low + 0.14f}},
        0.09f);
  // A ledge reaching 0.2 into the room covers the foot of the niche.
  Board(art, kClay, -half - 0.08f, half + 0.08f, foot - 0.07f, foot + 0.02f, 0, 0.2f);
  return art;
}

Shape SailingPicture() {
  Shape art;
  AddFrame(art, kPaper, 0.84f, 0.54f, 0.07f);
  // Fills the picture from its lower edge up to a wavy top. The two lower corners come first, so
  // the waves are counted down from right to left; counted upwards the outline would cross itself.
  // Eight steps of 0.19 span the width of 1.52, and the odd points are 0.035 higher.
  auto Sea = [&](std::string_view color, float top, float z) {
    std::vector<Vector2> water{{-0.76f, -0.46f}, {0.76f, -0.46f}};
    for (int i = 8; i >= 0; --i) water.emplace_back(-0.76f + 0.19f * float(i), top + (i % 2 ? 0.035f : 0));
    Flat(art, color, water, z);
  };
  Flat(art, "#BFE7F7", {{-0.76f, -0.46f}, {0.76f, -0.46f}, {0.76f, 0.46f}, {-0.76f, 0.46f}}, 0.054f);
  Disc(art, kLemon, {0.48f, 0.24f, 0.056f}, 0.12f);
  // The layers tell the distance: far water, then sails, hull and at last the near water, each a
  // little further forward than the one before.
  Sea("#4FA6D8", -0.08f, 0.058f);
  Flat(art, kPaper, {{-0.26f, -0.06f}, {-0.02f, -0.06f}, {-0.02f, 0.4f}}, 0.06f);
  Flat(art, "#F2836B", {{0.02f, -0.06f}, {0.28f, -0.06f}, {0.02f, 0.3f}}, 0.06f);
  Flat(art, "#2F5D8A", {{-0.2f, -0.2f}, {0.22f, -0.2f}, {0.34f, -0.09f}, {-0.32f, -0.09f}}, 0.062f);
  Sea("#2F7FB8", -0.24f, 0.064f);
  return art;
}

// Knots and tassels below a branch.
Shape WovenSun() {
  // Twenty strips of thread hang from the branch, each in four bands of colour, and their lengths
  // together draw the curve.
  Shape art;
  Rod(art, kOak, {{-0.8f, 0.44f, 0.05f}, {0.8f, 0.5f, 0.05f}}, 0.06f);
  constexpr std::array<std::string_view, 4> threads = {kCream, kCoral, kYellow, kTeal};
  constexpr int count = 20;
  for (int i = 0; i < count; ++i) {
    // The lower end follows a parabola: about -0.5 in the middle and 0.05 at the outermost strips,
    // where x is 0.665.
    const float x = -0.7f + 1.4f * (float(i) + 0.5f) / count, half = 0.7f / count,
                low = -0.5f + 0.62f * std::abs(x) * std::abs(x) / 0.5f;
    for (int band = 0; band < 4; ++band) {
      // The bands are shares of a strip's own length, about 0.24 high in the middle and 0.1 at the
      // sides. That is why the colours form arcs instead of straight stripes.
      const float top = engine::Lerp(0.46f, low, float(band) / 4),
                  foot = engine::Lerp(0.46f, low, float(band + 1) / 4);
      // A strip covers a little less than its place, which leaves thin gaps, and every second one
      // lies 0.01 further forward.
      Flat(art, threads[size_t(band) % 4],
           {{x - half, foot}, {x + half * 0.7f, foot}, {x + half * 0.7f, top}, {x - half, top}},
           0.05f + 0.01f * float(i % 2));
    }
    art.Of(kCream).Ball({x, low - 0.03f, 0.06f}, {0.03f, 0.06f, 0.03f}, 6);
  }
  return art;
}

// A tree of green tiles.
Shape TilePicture() {
  constexpr float half = 0.8f, high = 0.5f, rim = 0.08f;
  constexpr int columns = 8, rows = 5;
  constexpr float wide = 2 * (half - rim) / columns, tall = 2 * (high - rim) / rows;
  // One letter for each tile, the top row first. There must be as many strings as rows and as many
  // letters as columns, since the loops below read by those counts. A letter without a colour of
  // its own becomes a light background tile.
  constexpr std::array<const char*, 5> tree = {"..gggg..", ".gyggyg.", ".gggggg.", "...bb...", "ooobbooo"};
  Shape art;
  Board(art, kOak, -half, half, -high, high, 0, 0.06f);
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const char kind = tree[size_t(row)][column];
      // Rows count downwards while y grows upwards, so the first row starts at 0.5 - 0.08 - 0.168
      // = 0.252 and the last at the lower rim.
      const float x = -half + rim + wide * float(column), y = high - rim - tall * float(row + 1);
      // Tiles keep 0.008 free on each side for the joints, where the oak behind shows through. The
      // leaves alternate between two greens like a chessboard.
      Board(art,
            kind == 'g'   ? ((row + column) % 2 ? "#3F8F6A" : "#57A67C")
            : kind == 'y' ? "#E8B84A"
            : kind == 'b' ? "#8A5A38"
            : kind == 'o' ? "#C8743C"
                          : "#F1E2BC",
            x + 0.008f, x + wide - 0.008f, y + 0.008f, y + tall - 0.008f, 0.05f, 0.085f, 0.012f);
    }
  return art;
}

Shape Landscape(std::string_view rim,
                const std::array<std::string_view, 4>& colors) {  // sky, sun, hills, meadow
  Shape art;
  AddFrame(art, rim, 0.84f, 0.54f);
  // The sky ends 0.02 inside the paper of the frame, which leaves a thin margin around the
  // picture.
  Flat(art, colors[0], {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, 0.44f}, {-0.74f, 0.44f}}, 0.054f);
  // The sun lies behind the hills and the meadow, so the hills may cut off its lower part and it
  // seems to rise or set.
  Disc(art, colors[1], {0.26f, 0.12f, 0.056f}, 0.2f);
  Flat(art, colors[2],
       {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, 0}, {0.36f, -0.08f}, {-0.22f, 0.2f}, {-0.74f, -0.06f}},
       0.058f);
  Flat(art, colors[3],
       {{-0.74f, -0.44f}, {0.74f, -0.44f}, {0.74f, -0.2f}, {0.3f, -0.08f}, {-0.3f, -0.26f}, {-0.74f, -0.2f}},
       0.06f);
  return art;
}

// Sixteen rays, long and short in turn, around a clock face. Even rays reach 0.58 and odd ones
// 0.44, and each ends in a ball.
Shape Sunburst(std::string_view rays, std::string_view other, std::string_view face) {
  Shape art;
  constexpr int count = 16;
  for (int i = 0; i < count; ++i) {
    const float angle = 6.2832f * float(i) / count, far = i % 2 ? 0.44f : 0.58f;
    // The rays start at 0.2, under the disc of radius 0.27 that is laid over them, so their inner
    // ends are hidden.
    art.Of(i % 2 ? other : rays)
        .Beam({0.2f * std::cos(angle), 0.2f * std::sin(angle), 0.04f},
              {far * std::cos(angle), far * std::sin(angle), 0.04f}, 0.055f, 0.04f);
    art.Of(rays).Ball({far * std::cos(angle), far * std::sin(angle), 0.04f}, {0.05f, 0.05f, 0.03f}, 8);
  }
  Disc(art, rays, {0, 0, 0.066f}, 0.27f);
  Disc(art, face, {0, 0, 0.07f}, 0.22f);
  art.Of(kInk).Beam({0, 0, 0.08f}, {0, 0.16f, 0.08f}, 0.03f, 0.01f);
  // Needs no colour of its own, as the one set for the first hand still holds.
  art.Beam({0, 0, 0.08f}, {0.11f, 0.04f, 0.08f}, 0.03f, 0.01f);
  return art;
}

Shape Abstract() {
  Shape art;
  AddFrame(art, kInk, 0.84f, 0.54f, 0.05f);
  // Later pieces lie further forward, so the bar drawn last crosses over the square, the disc and
  // the triangle.
  Flat(art, "#F0B23C", {{-0.6f, -0.36f}, {-0.06f, -0.36f}, {-0.06f, 0.3f}, {-0.6f, 0.3f}}, 0.056f);
  Disc(art, "#2F6F92", {0.12f, 0.04f, 0.058f}, 0.3f);
  Flat(art, "#E8604F", {{0.3f, -0.38f}, {0.62f, -0.38f}, {0.62f, 0.36f}}, 0.06f);
  Flat(art, kInk, {{-0.66f, -0.12f}, {0.66f, -0.2f}, {0.66f, -0.16f}, {-0.66f, -0.08f}}, 0.062f);
  return art;
}

// One stroke of the brush.
Shape InkCircle() {
  // The ring is made of 26 flat pieces whose ends meet, and both its gap and its thinning come
  // from a single share that runs from 0 to 1.
  Shape art;
  AddFrame(art, kOak, 0.64f, 0.54f, 0.05f);
  constexpr int parts = 26;
  for (int i = 0; i < parts; ++i) {
    auto At = [&](int step, float side) {
      // The stroke covers 5.7 of the 6.28 radians of a circle, so it stays open by about 33
      // degrees. Its half width falls from 0.066 at the start to 0.011 at the end, like a brush
      // that runs dry.
      const float share = float(step) / parts, angle = 1.2f + 5.7f * share, thick = 0.055f * (1.2f - share);
      return Vector2{(0.29f + side * thick) * std::cos(angle), (0.29f + side * thick) * std::sin(angle)};
    };
    Flat(art, kInk, {At(i, -1), At(i + 1, -1), At(i + 1, 1), At(i, 1)}, 0.056f);
  }
  return art;
}

Shape Antlers() {
  Shape art;
  Turn(art, "#8A5A38", {}, {});
  TurnAhead(art, "#7A4E30", {0, -0.16f, 0}, {{0.26f, 0}, {0.24f, 0.06f}, {0, 0.06f}}, 8);
  for (float side : {-1.f, 1.f}) {
    // The main branch of each antler; the two shorter ones below start exactly at its second and
    // third point, so moving those points means moving the branches as well.
    Rod(art, kCream,
        {{side * 0.05f, -0.1f, 0.1f},
         {side * 0.3f, 0.06f, 0.2f},
         {side * 0.52f, 0.24f, 0.2f},
         {side * 0.5f, 0.52f, 0.16f}},
        0.06f);
    Rod(art, kCream, {{side * 0.3f, 0.06f, 0.2f}, {side * 0.26f, 0.34f, 0.2f}}, 0.05f);
    Rod(art, kCream, {{side * 0.52f, 0.24f, 0.2f}, {side * 0.74f, 0.4f, 0.18f}}, 0.05f);
  }
  return art;
}

// ---- tall things for corners

Shape Harp() {
  Shape harp;
  // The pillar stands at x = -0.3, and the neck and the base are placed to meet it.
  Turn(harp, kGold, {-0.3f, 0, 0},
       {{0.1f, 0},
        {0.08f, 0.08f},
        {0.05f, 0.14f},
        {0.045f, 1.6f},
        {0.09f, 1.68f},
        {0.06f, 1.78f},
        {0, 1.84f}});
  Board(harp, kGold, -0.42f, 0.42f, 0, 0.09f, -0.16f, 0.16f, 0.04f);
  Rod(harp, kGold,
      {{-0.3f, 1.66f, 0}, {-0.14f, 1.46f, 0}, {0.04f, 1.42f, 0}, {0.2f, 1.52f, 0}, {0.36f, 1.46f, 0}}, 0.11f);
  Rod(harp, "#C98F5A", {{-0.2f, 0.12f, 0}, {0.1f, 0.74f, 0}, {0.36f, 1.42f, 0}}, 0.17f);
  // Six strings share one height at the top and end higher and higher below, from 0.3 to 1.35,
  // along the slanting body. So the longest hangs next to the pillar.
  for (int string = 0; string < 6; ++string) {
    const float x = -0.2f + 0.09f * float(string);
    harp.Of(kPaper).Beam({x, 1.46f, 0}, {x + 0.02f, 0.3f + 0.21f * float(string), 0}, 0.016f, 0.016f);
  }
  FootShade(harp, {}, 1, 0.5f);
  return harp;
}

Shape Bamboo() {
  Shape pot;
  Board(pot, kInk, -0.4f, 0.4f, 0, 0.34f, -0.18f, 0.18f, 0.03f);
  Board(pot, "#D9D2C4", -0.36f, 0.36f, 0.3f, 0.36f, -0.14f, 0.14f, 0.02f);
  // Five stalks in a row, set alternately a little forward and back so that they don't stand in
  // one plane.
  for (int stalk = 0; stalk < 5; ++stalk) {
    const float x = -0.28f + 0.14f * float(stalk), tall = 1.35f + 0.42f * Noise::Random(unsigned(stalk), 3),
                z = stalk % 2 ? 0.05f : -0.04f;
    pot.Of(stalk % 2 ? kFreshLeaf : "#74A94F").Cylinder({x, 0.3f, z}, 0.036f, tall, 8);
    // A ring at every 0.3, slightly thicker than the stalk so that it stands out from it. It stops
    // below tall, while the stalk itself starts at 0.3 and goes higher.
    for (float y = 0.55f; y < tall; y += 0.3f) pot.Of("#C6DD8E").Cylinder({x, y, z}, 0.043f, 0.03f, 8);
    for (int leaf = 0; leaf < 5; ++leaf) {
      // 2.4 radians is close to the golden angle, which keeps the leaves from lining up above each
      // other; adding the stalk turns the pattern for its neighbours. The heights climb from 0.55
      // to 0.99 of the stalk, so the last leaf sits just under the tip.
      const float angle = 2.4f * float(leaf + stalk), y = 0.3f + tall * (0.55f + 0.11f * float(leaf)),
                  reach = 0.26f;
      // side is at a right angle to out, which makes the leaf widest across its own direction.
      const Vector3 out{std::cos(angle), 0, 0.7f * std::sin(angle)}, from{x, y, z},
          side = Vector3{-out.z, 0, out.x} * 0.055f;
      const Vector3 middle = from + out * reach * 0.5f + Vector3{0, 0.05f, 0},
                    tip = from + out * reach - Vector3{0, 0.04f, 0};
      pot.Of(leaf % 2 ? kLeaf : kFreshLeaf);
      // Each leaf is a surface without thickness, so it is added once facing up and once facing
      // down.
      for (const Vector3& up : {Vector3::Up(), -Vector3::Up()})
        FaceToward(pot, {from, middle + side, tip, middle - side}, up);
    }
  }
  FootShade(pot, {}, 1, 0.6f);
  return pot;
}

// Waits for the next wave, with a ring for whoever can't swim yet.
Shape Surfboards() {
  Shape boards;
  // Draws a board upright around the origin and then leans it, so it turns about its lower end,
  // which rests at y = 0.
  auto Stand = [&](std::string_view color, std::string_view stripe, float x, float lean, float high) {
    Shape board;
    board.Of(color).Ball({0, high / 2, 0}, {0.21f, high / 2, 0.04f}, 18);
    // The stripe is a thinner ball inside the board, pushed forward by 0.012. Its front reaches
    // 0.048 and comes through the surface at 0.04, while its back ends at -0.024 and stays hidden.
    board.Of(stripe).Ball({0, high / 2, 0.012f}, {0.07f, high / 2 - 0.02f, 0.036f}, 14);
    SmoothNormals(board, 80);
    boards.Add(board, engine::Placement({x, 0, -0.2f}, engine::Quaternion::FromEuler({-5, 0, lean}),
                                        Vector3::One()));
  };
  Stand(kPaper, "#F2836B", -0.18f, 4, 1.95f);
  Stand("#4FB3D9", kPaper, 0.2f, -5, 1.7f);
  constexpr int parts = 16;
  Shape ring;
  // Sixteen short beams close the ring, because the end of one is the start of the next. Every
  // fourth is red, which makes four red marks evenly spaced.
  for (int i = 0; i < parts; ++i) {
    const float a = 6.2832f * float(i) / parts, b = 6.2832f * float(i + 1) / parts;
    ring.Of(i % 4 == 0 ? "#E8503F" : kPaper)
        .Beam({0.23f * std::cos(a), 0.23f * std::sin(a), 0}, {0.23f * std::cos(b), 0.23f * std::sin(b), 0},
              0.13f, 0.1f);
  }
  SmoothNormals(ring, 80);
  // The ring is placed at 0.29, close to its outer radius of 0.295, so that it rests on the floor
  // in front of the boards.
  boards.Add(ring, engine::Placement({0.06f, 0.29f, 0.2f}, engine::Quaternion::FromEuler({-16, 0, 20}),
                                     Vector3::One()));
  FootShade(boards, {}, 0.9f, 0.7f);
  return boards;
}

Shape LemonTree() {
  Shape tree;
  // Goes up the outside, over the rim and back in; the last point on the axis is lower than the
  // rim and forms the earth in the pot.
  Turn(tree, kClay, {},
       {{0.22f, 0}, {0.3f, 0.36f}, {0.36f, 0.36f}, {0.36f, 0.48f}, {0.29f, 0.48f}, {0, 0.42f}}, 20);
  // A band about 0.012 wider than the pot at this height. A change to the slope of the pot needs
  // the same change here, or the band sinks into it.
  Turn(tree, "#E0906A", {0, 0.16f, 0}, {{0.268f, 0}, {0.288f, 0.06f}}, 20);
  Rod(tree, "#8A6244", {{0, 0.4f, 0}, {0.03f, 0.8f, 0}, {0, 1.15f, 0}}, 0.08f);
  Leaves(tree, "#4F8F47", {0, 1.4f, 0}, 0.42f);
  // Lemons wind around the crown by 2.4 radians at a time while they climb from 1.2 to 1.64. They
  // sit furthest out near 1.4, the middle of the crown, and closer in above and below.
  for (int i = 0; i < 9; ++i) {
    const float angle = 2.4f * float(i), up = 1.2f + 0.055f * float(i),
                out = 0.41f - 0.2f * std::abs(up - 1.4f);
    tree.Of(kLemon).Ball({out * std::cos(angle), up, out * std::sin(angle)}, {0.06f, 0.075f, 0.06f}, 9);
  }
  FootShade(tree, {}, 0.9f, 0.9f);
  return tree;
}

// A little tree in bloom.
Shape Blooming(std::string_view pot, std::string_view band, std::string_view petals) {
  Shape tree;
  Turn(tree, pot, {}, {{0.2f, 0}, {0.27f, 0.3f}, {0.31f, 0.32f}, {0.31f, 0.42f}, {0.26f, 0.42f}, {0, 0.37f}},
       18);
  Turn(tree, band, {0, 0.14f, 0}, {{0.242f, 0}, {0.26f, 0.08f}}, 18);
  tree.Of("#8A6244").Beam({0, 0.36f, 0}, {0, 1, 0}, 0.06f, 0.06f);
  Leaves(tree, kLeaf, {0, 1.16f, 0}, 0.32f, 2);
  // Spreads sixteen blossoms over a ball. up falls from 0.95 to -0.65 in even steps and stops
  // short of the underside, and the root gives the radius of the ball at that height.
  for (int i = 0; i < 16; ++i) {
    const float up = 1 - 1.7f * (float(i) + 0.5f) / 16, out = 0.36f * std::sqrt(std::max(1 - up * up, 0.f)),
                angle = 2.4f * float(i);
    tree.Of(petals).Ball({out * std::cos(angle), 1.18f + 0.3f * up, out * std::sin(angle)},
                         {0.065f, 0.06f, 0.065f}, 7);
  }
  FootShade(tree, {}, 0.8f, 0.8f);
  return tree;
}

// Somebody swings in it all day.
Shape HangingChair() {
  Shape chair, shell;
  // One colour and one ball, so the whole shell is in parts[0], where the loop below works on it.
  shell.Of("#D9A865").Ball({0, 0.95f, 0}, {0.42f, 0.52f, 0.38f}, 16);
  std::vector<Vertex> kept;
  // The corners come in groups of three, one triangle each. The bound i + 2 keeps the loop within
  // the list even when it is empty.
  for (size_t i = 0; i + 2 < shell.parts[0].corners.size(); i += 3) {
    const Vertex &a = shell.parts[0].corners[i], &b = shell.parts[0].corners[i + 1],
                 &c = shell.parts[0].corners[i + 2];
    const Vector3 middle = (a.position + b.position + c.position) / 3;
    // Leaves out the triangles in front and above 0.66 by their middle, which cuts the opening to
    // sit in.
    if (middle.z > 0.12f && middle.y > 0.66f) continue;
    kept.insert(kept.end(), {a, b, c});
    // Adds the same triangle again in reverse order with its normals turned round and a darker
    // colour, which gives the shell an inside. Copies are changed here, so the outer triangle
    // stays as it was.
    for (Vertex inner : {c, b, a}) {
      inner.normal = -inner.normal;
      inner.color = inner.color * Color{0.8f, 0.74f, 0.68f, 1};
      kept.push_back(inner);
    }
  }
  // The list is replaced only now, since the loop still reads from the old one.
  shell.parts[0].corners = std::move(kept);
  chair.Add(shell);
  Lay(chair, kTeal, {0.56f, 0.16f, 0.46f}, {0, 0.66f, 0.06f}, {}, 0.07f);
  Lay(chair, kCoral, {0.4f, 0.36f, 0.14f}, {0, 0.9f, -0.12f}, {-14, 0, 8}, 0.06f);
  Rod(chair, kOak,
      {{0, 0.05f, -0.42f}, {0, 1.2f, -0.46f}, {0, 1.75f, -0.34f}, {0, 1.9f, -0.1f}, {0, 1.84f, 0}}, 0.075f);
  // Hangs the shell from the bow: its lower end at 1.46 lies just inside the top of the ball at
  // 1.47, the upper one meets the end of the bow at 1.84.
  chair.Of(kOak).Beam({0, 1.46f, 0}, {0, 1.84f, 0}, 0.035f, 0.035f);
  Turn(chair, kOak, {0, 0, -0.1f}, {{0.4f, 0}, {0.4f, 0.05f}, {0, 0.06f}}, 20);
  FootShade(chair, {}, 1, 1);
  return chair;
}

// Glass of many colours over a foot of bronze.
void AddStainedShade(Shape& lamp, const Vector3& foot, float wide) {
  constexpr std::array<std::string_view, 4> glass = {"#4FA57A", "#FFCF5C", "#57A67C", "#F08A48"};
  constexpr int parts = 12;
  // Pairs of radius and height from the lower rim to the top, as multiples of wide, so the shade
  // keeps its form at any size.
  const Profile dome = {
      {wide, 0}, {wide * 0.93f, wide * 0.24f}, {wide * 0.62f, wide * 0.56f}, {wide * 0.16f, wide * 0.72f}};
  for (int i = 0; i < parts; ++i)
    for (size_t row = 1; row < dome.size(); ++row) {
      // Gives a corner of the shade on one of the rings of the dome; twelve steps make the full
      // turn.
      auto At = [&](int step, const Vector2& ring) {
        const float angle = 6.2832f * float(step) / parts;
        return foot + Vector3{ring.x * std::cos(angle), ring.y, ring.x * std::sin(angle)};
      };
      const Vector3 a = At(i, dome[row - 1]), c = At(i + 1, dome[row]);
      // The lowest row alternates between yellow and orange, glass 1 and 3, the middle one between
      // the two greens, 0 and 2, and the top is one pale colour.
      lamp.Of(row == 1 ? glass[size_t(i % 2) * 2 + 1] : row == 2 ? glass[size_t(i % 2) * 2] : "#FFE3A0");
      // The direction to face runs from the foot to the middle of the pane and a little upwards,
      // so it points outwards all the way round.
      FaceToward(lamp, {a, At(i + 1, dome[row - 1]), c, At(i, dome[row])},
                 (a + c) / 2 - foot + Vector3{0, 0.2f, 0});
    }
  lamp.Of(kInk).Ball(foot + Vector3{0, wide * 0.76f, 0}, {0.04f, 0.05f, 0.04f}, 8);
  // The metal rim uses the same twelve angles as the panes, so it follows their straight lower
  // edges exactly.
  for (int i = 0; i < parts; ++i) {
    const float a = 6.2832f * float(i) / parts, b = 6.2832f * float(i + 1) / parts;
    lamp.Of("#5A4434").Beam(foot + Vector3{wide * std::cos(a), 0, wide * std::sin(a)},
                            foot + Vector3{wide * std::cos(b), 0, wide * std::sin(b)}, 0.035f, 0.035f);
  }
}

Shape StainedLamp() {
  Shape lamp;
  Turn(
      lamp, "#5A4434", {},
      {{0.24f, 0}, {0.22f, 0.05f}, {0.06f, 0.1f}, {0.035f, 0.2f}, {0.035f, 1.3f}, {0.07f, 1.36f}, {0, 1.4f}});
  AddStainedShade(lamp, {0, 1.36f, 0}, 0.42f);
  FootShade(lamp, {}, 0.7f, 0.7f);
  return lamp;
}

Shape TallClock() {
  Shape clock;
  // The case is stacked from three boxes that overlap by 0.02, so no gap opens between them.
  Board(clock, kOak, -0.27f, 0.27f, 0, 0.4f, -0.17f, 0.17f, 0.03f);
  Board(clock, kOak, -0.21f, 0.21f, 0.38f, 1.35f, -0.14f, 0.13f, 0.03f);
  Board(clock, kOak, -0.29f, 0.29f, 1.33f, 1.9f, -0.17f, 0.17f, 0.03f);
  Board(clock, "#5B3D2A", -0.13f, 0.13f, 0.48f, 1.25f, 0.1f, 0.14f, 0.01f);
  // Pendulum, dial and hands are thin layers, each further forward than the wood or disc behind
  // it: the upper case ends at 0.17, the rim of the dial lies at 0.175, the dial at 0.18 and the
  // hands at 0.19.
  clock.Of(kGold).Beam({0, 1.22f, 0.15f}, {0.03f, 0.74f, 0.15f}, 0.025f, 0.02f);
  Disc(clock, kGold, {0.03f, 0.7f, 0.165f}, 0.085f);
  Disc(clock, kGold, {0, 1.62f, 0.175f}, 0.23f);
  Disc(clock, kPaper, {0, 1.62f, 0.18f}, 0.19f);
  clock.Of(kInk).Beam({0, 1.62f, 0.19f}, {0, 1.76f, 0.19f}, 0.025f, 0.01f);
  clock.Beam({0, 1.62f, 0.19f}, {-0.09f, 1.58f, 0.19f}, 0.025f, 0.01f);
  for (float side : {-0.24f, 0.f, 0.24f})
    clock.Of(kGold).Ball({side, side == 0 ? 2.03f : 1.96f, 0}, {0.06f, 0.08f, 0.06f}, 9);
  clock.Of(kOak).Prism(Profile{{-0.3f, 1.88f}, {0.3f, 1.88f}, {0, 2.02f}}, -0.15f, 0.15f);
  FootShade(clock, {}, 0.8f, 0.6f);
  return clock;
}

// Of white tiles, up to the shelf where the cat sleeps.
Shape TiledStove() {
  constexpr float wide = 0.36f;
  Shape stove;
  Turn(stove, kPaper, {},
       {{wide + 0.05f, 0},
        {wide + 0.05f, 0.12f},
        {wide, 0.15f},
        {wide, 1.7f},
        {wide + 0.06f, 1.76f},
        {wide + 0.06f, 1.86f},
        {wide * 0.7f, 1.98f},
        {0, 2.04f}},
       24);
  // Joints between the tiles are rings only 0.003 wider than the stove, 0.29 apart.
  for (int row = 0; row < 5; ++row) {
    Turn(stove, "#D5DEE2", {0, 0.42f + 0.29f * float(row), 0}, {{wide + 0.003f, 0}, {wide + 0.003f, 0.015f}},
         24);
    for (int i = 0; i < 12; ++i) {
      // Twelve spots, 30 degrees apart and shifted by half a step. They sit 0.15 above each joint,
      // in the middle of a row of tiles.
      const float angle = 0.5236f * (float(i) + 0.5f);
      stove.Of("#5F9CC0").Ball({wide * std::cos(angle), 0.57f + 0.29f * float(row), wide * std::sin(angle)},
                               {0.03f, 0.045f, 0.03f}, 6);
    }
  }
  // The door is flat and the stove is round, so the door starts 0.1 inside the wall; otherwise
  // gaps would show at its sides.
  Board(stove, kGold, -0.17f, 0.17f, 0.22f, 0.6f, wide - 0.1f, wide + 0.04f, 0.03f);
  Board(stove, "#F08A3C", -0.1f, 0.1f, 0.29f, 0.48f, wide, wide + 0.05f, 0.02f);
  FootShade(stove, {}, 1, 1);
  return stove;
}

Shape Searchlight() {
  Shape lamp;
  for (int leg = 0; leg < 3; ++leg) {
    // 2.094 is a third of a turn, so the three legs stand evenly and meet at one point below the
    // head.
    const float angle = 2.094f * float(leg) + 0.5f;
    lamp.Of(kOak).Beam({0.4f * std::cos(angle), 0, 0.4f * std::sin(angle)}, {0, 1.32f, 0}, 0.055f, 0.055f);
  }
  Shape head;
  // The head is built upright around the origin, opening upwards, and tipped towards the room as a
  // whole afterwards. That keeps the glass in its place inside the rim.
  Turn(head, kSteel, {},
       {{0, -0.3f}, {0.18f, -0.26f}, {0.27f, 0.05f}, {0.31f, 0.08f}, {0.31f, 0.14f}, {0.26f, 0.14f}}, 20);
  head.Of(kGlow).Lathe({}, Profile{{0.27f, 0.1f}, {0, 0.16f}}, 20);
  lamp.Add(head,
           engine::Placement({0, 1.52f, 0}, engine::Quaternion::FromEuler({68, 24, 0}), Vector3::One()));
  // Covers the point where the legs and the head come together.
  lamp.Of(kInk).Ball({0, 1.33f, 0}, {0.08f, 0.08f, 0.08f}, 10);
  FootShade(lamp, {}, 0.9f, 0.9f);
  return lamp;
}

Shape Firewood() {
  Shape wood;
  for (float side : {-0.42f, 0.42f})
    Board(wood, kInk, side - 0.03f, side + 0.03f, 0, 1.5f, -0.16f, 0.16f, 0.01f);
  Board(wood, kInk, -0.42f, 0.42f, 0.04f, 0.1f, -0.16f, 0.16f, 0.01f);
  Board(wood, kInk, -0.45f, 0.45f, 1.46f, 1.52f, -0.16f, 0.16f, 0.01f);
  constexpr float thick = 0.095f;
  // Rows of four and three logs take turns, and the three lie in the hollows between the four.
  for (int row = 0; row < 7; ++row)
    for (int i = 0; i < 4 - row % 2; ++i) {
      // Logs are 0.195 apart and rows 0.172, so a log lies about 0.198 from those below it, just
      // over twice its radius of 0.095. Four of them reach 0.387 to either side, right up to the
      // posts at 0.39.
      const Vector3 middle{thick * 2.05f * (float(i) - (row % 2 ? 1 : 1.5f)), 0.2f + 0.172f * float(row),
                           -0.2f};
      TurnAhead(wood, "#8A5A38", middle, {{thick, 0}, {thick, 0.42f}}, 10);
      // The cut face lies at the front end of the log, and the darker core 0.004 before it.
      Disc(wood, "#EBC78C", middle + Vector3{0, 0, 0.42f}, thick, 10);
      Disc(wood, "#CF9F62", middle + Vector3{0, 0, 0.424f}, thick * 0.5f, 8);
    }
  Lay(wood, kCoral, {0.6f, 0.12f, 0.3f}, {0, 1.58f, 0}, {0, 4, 0}, 0.04f);
  FootShade(wood, {}, 1.1f, 0.7f);
  return wood;
}

Shape QuiltLadder() {
  Shape ladder;
  // How far the top leans back compared with the foot, over a height of 1.9.
  const Vector3 lean{0, 0, -0.3f};
  for (float side : {-0.3f, 0.3f})
    ladder.Of(kOak).Beam({side, 0, 0.14f}, Vector3{side, 1.9f, 0.14f} + lean, 0.07f, 0.07f);
  constexpr std::array<std::string_view, 3> cloths = {kCoral, kCream, kTeal};
  for (int rung = 0; rung < 4; ++rung) {
    // Follows the same slope as the side beams, so the rung lies between them: at 0.4 its z is
    // 0.077. The 0.3 and 1.9 repeat the lean and the height of the ladder.
    const float up = 0.4f + 0.44f * float(rung), z = 0.14f - 0.3f * up / 1.9f;
    ladder.Of(kOak).Beam({-0.3f, up, z}, {0.3f, up, z}, 0.05f, 0.05f);
    // The lowest rung stays bare, and the other three take the three cloths in order. Another rung
    // would need another cloth, since the index is the rung less one.
    if (rung == 0) continue;
    Board(ladder, cloths[size_t(rung - 1)], -0.23f, 0.23f, up - 0.34f, up + 0.04f, z - 0.05f, z + 0.06f,
          0.04f);
    // The stripes come 0.008 further forward than the cloth they belong to.
    for (float x : {-0.12f, 0.06f})
      Board(ladder, kPaper, x, x + 0.07f, up - 0.33f, up + 0.03f, z + 0.03f, z + 0.068f, 0.01f);
  }
  Turn(ladder, kSteel, {0.16f, 0, 0.3f}, {{0.15f, 0}, {0.16f, 0.26f}, {0.08f, 0.36f}, {0.11f, 0.42f}});
  for (int flower = 0; flower < 4; ++flower) {
    // Quarter turns around the jar. The odd flowers stand 0.08 higher, and each stem runs from the
    // mouth of the jar to its own flower.
    const float angle = 1.571f * float(flower) + 0.4f;
    const Vector3 head{0.16f + 0.13f * std::cos(angle), 0.74f + 0.08f * float(flower % 2),
                       0.3f + 0.1f * std::sin(angle)};
    ladder.Of(kLeaf).Beam({0.16f, 0.38f, 0.3f}, head, 0.03f, 0.03f);
    TurnAhead(ladder, kLemon, head, {{0.13f, 0}, {0.05f, 0.03f}}, 12);
    Disc(ladder, "#6B4630", head + Vector3{0, 0, 0.035f}, 0.06f, 10);
  }
  FootShade(ladder, {}, 0.9f, 0.8f);
  return ladder;
}

// Everybody wanted one after the first satellite.
Shape StarLamp() {
  Shape lamp;
  Turn(lamp, kGold, {}, {{0.22f, 0}, {0.2f, 0.04f}, {0.025f, 0.07f}, {0.025f, 1.4f}});
  const Vector3 middle{0, 1.5f, 0};
  lamp.Of(kGold).Ball(middle, {0.11f, 0.11f, 0.11f}, 12);
  // Fourteen arms spread evenly over a ball: up moves in equal steps from 0.93 to -0.93 and the
  // angle by 2.4 radians at a time.
  for (int i = 0; i < 14; ++i) {
    const float up = 1 - 2 * (float(i) + 0.5f) / 14, out = std::sqrt(1 - up * up), angle = 2.4f * float(i);
    // out was chosen so that way has length 1, which makes each arm exactly 0.38 long.
    const Vector3 way{out * std::cos(angle), up, out * std::sin(angle)}, end = middle + way * 0.38f;
    lamp.Of(kGold).Beam(middle, end, 0.025f, 0.025f);
    lamp.Of(i % 3 ? kGlow : kCoral).Ball(end, {0.06f, 0.06f, 0.06f}, 8);
  }
  FootShade(lamp, {}, 0.7f, 0.7f);
  return lamp;
}

Shape Sculptures() {
  Shape art;
  Board(art, kPaper, -0.3f, 0.3f, 0, 0.62f, -0.3f, 0.3f, 0.02f);
  // The pieces are stacked by their numbers: the cube's middle at 0.79 puts it on the plinth at
  // 0.62, the ball at 1.18 rests on the cube at 0.96, and the cone sinks 0.04 into the ball, whose
  // top is at 1.4. A change to one means moving those above it.
  Lay(art, "#2F6F92", {0.34f, 0.34f, 0.34f}, {0, 0.79f, 0}, {0, 24, 0}, 0.03f);
  art.Of(kYellow).Ball({0.02f, 1.18f, 0}, {0.22f, 0.22f, 0.22f}, 18);
  Turn(art, "#E8604F", {0, 1.36f, 0}, {{0.2f, 0}, {0, 0.4f}}, 18);
  FootShade(art, {}, 0.9f, 0.9f);
  return art;
}

Shape BlossomBranch() {
  Shape jar;
  Turn(jar, "#8F7A66", {},
       {{0.2f, 0},
        {0.34f, 0.26f},
        {0.33f, 0.46f},
        {0.14f, 0.66f},
        {0.13f, 0.74f},
        {0.17f, 0.78f},
        {0.12f, 0.78f}},
       20);
  Turn(jar, "#D8C6AC", {0, 0.4f, 0}, {{0.346f, 0}, {0.338f, 0.08f}}, 20);
  // The second and third branch begin at points of the first, which is what joins them to it.
  const std::array<std::vector<Vector3>, 3> branches = {
      {{{0, 0.7f, 0}, {-0.06f, 1.1f, 0}, {-0.26f, 1.5f, 0.04f}, {-0.3f, 1.9f, 0}},
       {{-0.06f, 1.1f, 0}, {0.2f, 1.4f, 0.06f}, {0.4f, 1.5f, 0.1f}},
       {{-0.26f, 1.5f, 0.04f}, {-0.02f, 1.74f, 0}, {0.06f, 1.96f, 0}}}};
  for (const auto& branch : branches) {
    Rod(jar, "#6B4F3E", branch, 0.045f);
    for (size_t i = 1; i < branch.size(); ++i)
      for (float part : {0.35f, 0.7f, 1.f})
        jar.Of(part > 0.5f ? "#FFE6E2" : "#F4B9B4")
            .Ball(engine::Lerp(branch[i - 1], branch[i], part) + Vector3{0.03f, 0.02f, 0.04f},
                  {0.065f, 0.055f, 0.065f}, 7);
  }
  FootShade(jar, {}, 0.9f, 0.9f);
  return jar;
}

// ---- where people sit on the floor, or nearly

// Sweet things on three floors.
Shape TeaTable() {
  // The marble top ends at 0.56 + 0.07 = 0.63, and the pot and the cup stand at that height.
  Shape nook;
  AddRugDisc(nook, kPaleCoral, kGold);
  Turn(nook, kGold, {}, {{0.24f, 0.018f}, {0.2f, 0.06f}, {0.05f, 0.12f}, {0.04f, 0.5f}, {0.12f, 0.56f}});
  Turn(nook, kMarble, {0, 0.56f, 0}, {{0, 0}, {0.44f, 0}, {0.47f, 0.03f}, {0.44f, 0.07f}, {0, 0.07f}}, 28);
  constexpr std::array<std::string_view, 4> sweets = {"#F2A6B4", "#B9D98F", "#FFDF8E", "#C9B3E6"};
  // Each floor is 0.17 higher and 0.055 narrower than the one below and holds two sweets fewer:
  // six, four and two.
  for (int floor = 0; floor < 3; ++floor) {
    const float wide = 0.21f - 0.055f * float(floor), high = 0.68f + 0.17f * float(floor);
    Turn(nook, kGold, {-0.08f, high - 0.02f, 0}, {{0, 0}, {wide, 0.01f}, {wide, 0.03f}, {0, 0.02f}}, 18);
    for (int i = 0; i < 6 - 2 * floor; ++i) {
      const float angle = 6.2832f * float(i) / float(6 - 2 * floor);
      // Adding the floor shifts the order of colours, so the floors don't begin alike.
      nook.Of(sweets[size_t(i + floor) % 4])
          .Ball({(wide - 0.06f) * std::cos(angle) - 0.08f, high + 0.05f, (wide - 0.06f) * std::sin(angle)},
                {0.055f, 0.045f, 0.055f}, 9);
    }
  }
  nook.Of(kGold).Cylinder({-0.08f, 0.62f, 0}, 0.016f, 0.56f, 6);
  AddTeapot(nook, {0.24f, 0.63f, -0.1f}, kPaper, 0.1f);
  AddCup(nook, {0.22f, 0.63f, 0.2f}, kPaper, 0.055f);
  AddStool(nook, {-0.64f, 0.018f, 0.22f}, kCoral, kGold, 0.46f);
  AddStool(nook, {0.64f, 0.018f, -0.14f}, kCoral, kGold, 0.46f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

void AddBonsai(Shape& shape, const Vector3& foot, float size) {
  // Built at its natural size around the origin and scaled when it is added, so the tray, trunk
  // and crowns grow together and foot stays the point it stands on.
  Shape tree;
  Board(tree, "#3E7C8C", -0.2f, 0.2f, 0, 0.12f, -0.13f, 0.13f, 0.025f);
  Rod(tree, "#7A5238", {{-0.02f, 0.1f, 0}, {0.08f, 0.24f, 0}, {-0.02f, 0.38f, 0.02f}, {0.06f, 0.5f, 0}},
      0.065f);
  Rod(tree, "#7A5238", {{-0.02f, 0.36f, 0.02f}, {-0.2f, 0.42f, 0}}, 0.045f);
  for (const auto& [x, y, wide] :
       {std::tuple{-0.23f, 0.45f, 0.16f}, {0.2f, 0.4f, 0.15f}, {0.05f, 0.58f, 0.21f}}) {
    Shape crown;
    // Two balls for each cushion of leaves: the lighter one is smaller and sits higher, so it
    // shows on top while the darker one remains as an edge below.
    crown.Of("#4E8F4E").Ball({x, y, 0}, {wide, 0.08f, wide * 0.9f}, 12);
    crown.Of("#7DB565").Ball({x, y + 0.035f, 0}, {wide * 0.8f, 0.07f, wide * 0.72f}, 12);
    tree.Add(crown);
  }
  shape.Add(tree, foot, 0, size);
}

Shape TeaOnMats() {
  constexpr float x = 0.82f, z = 0.52f;
  Shape nook;
  for (float side : {-1.f, 1.f}) {
    const float left = side < 0 ? -x : 0.01f, right = side < 0 ? -0.01f : x;
    nook.Of("#3F6B52").Box({left, 0, -z}, {right, 0.03f, z});
    // The straw is 0.05 shorter than its border at the left and right, where the green shows, and
    // 0.005 higher. The extra 0.001 at the front and back keeps the two ends from sharing a plane.
    nook.Of(kStraw).Box({left + 0.05f, 0, -z - 0.001f}, {right - 0.05f, 0.035f, z + 0.001f});
  }
  Board(nook, kOak, -0.5f, 0.5f, 0.24f, 0.31f, -0.28f, 0.28f, 0.025f);
  for (float side : {-0.4f, 0.4f})
    Board(nook, kOak, side - 0.04f, side + 0.04f, 0.03f, 0.25f, -0.24f, 0.24f, 0.01f);
  AddBonsai(nook, {-0.18f, 0.31f, -0.04f}, 1.05f);
  AddTeapot(nook, {0.22f, 0.31f, -0.06f}, kInk, 0.1f);
  AddCup(nook, {0.36f, 0.31f, 0.14f}, kTeal, 0.05f);
  AddCup(nook, {0.12f, 0.31f, 0.16f}, kTeal, 0.05f);
  AddMat(nook, {0.02f, 0.03f, 0.5f}, kCoral, 8, 0.5f);
  AddMat(nook, {-0.72f, 0.03f, 0.1f}, kCoral, -10, 0.42f);
  FootShade(nook, {}, 1.1f, 0.7f);
  return nook;
}

// Too old for the sea, just right for an afternoon with a book.
Shape BoatBed() {
  constexpr int ribs = 10;
  constexpr float half = 0.92f;
  Shape boat, hull;
  // Gives a point on the hull: rib counts from end to end, side chooses left or right, row climbs
  // from the keel to the rim. Everything that follows the hull takes its points from here.
  auto At = [&](int rib, float side, int row) {
    // way runs from -1 to 1. full is 1 in the middle, stays wide for long and falls to 0 at both
    // ends, so the two sides meet there in a point. max guards the root against a tiny negative
    // number from rounding.
    const float way = 2 * float(rib) / ribs - 1,
                full = std::sqrt(std::max(1 - way * way * std::abs(way), 0.f));
    const std::array<Vector2, 4> rows = {{{0.55f, 0.05f}, {0.86f, 0.2f}, {0.98f, 0.33f}, {1.02f, 0.42f}}};
    const Vector2& at = rows[size_t(row)];
    // The higher rows also rise towards the ends: the rim is at 0.42 in the middle and at 0.52 at
    // bow and stern.
    return Vector3{half * way, at.y + 0.1f * way * way * float(row) / 3, side * 0.4f * full * at.x};
  };
  for (int rib = 0; rib < ribs; ++rib)
    for (float side : {-1.f, 1.f})
      for (int row = 1; row < 4; ++row) {
        // The same four corners are used twice, painted and facing out, then as bare wood facing
        // in, so the boat can be looked into. The top row outside is the blue band.
        hull.Of(row == 3 ? "#2F6FA5" : kPaper);
        FaceToward(
            hull,
            {At(rib, side, row - 1), At(rib + 1, side, row - 1), At(rib + 1, side, row), At(rib, side, row)},
            {0, -0.1f, side});
        hull.Of("#D9B27A");
        FaceToward(
            hull,
            {At(rib, side, row - 1), At(rib + 1, side, row - 1), At(rib + 1, side, row), At(rib, side, row)},
            {0, 0.1f, -side});
      }
  boat.Add(hull);
  for (float side : {-1.f, 1.f}) {
    std::vector<Vector3> rim;
    // Includes the last rib, as ten stretches need eleven points; without it the rim would end
    // short of the stern.
    for (int rib = 0; rib <= ribs; ++rib) rim.push_back(At(rib, side, 3));
    Rod(boat, "#B98150", rim, 0.055f);
  }
  Lay(boat, kPaper, {1.24f, 0.16f, 0.58f}, {0, 0.32f, 0}, {}, 0.07f);
  // The stripes are 0.005 larger than the mattress and so lie just outside it.
  for (float x : {-0.1f, 0.16f, 0.42f})
    Lay(boat, "#4FA6D8", {0.12f, 0.165f, 0.585f}, {x, 0.323f, 0}, {}, 0.05f);
  Lay(boat, "#F2836B", {0.16f, 0.36f, 0.42f}, {-0.56f, 0.5f, 0.02f}, {0, 0, 24}, 0.06f);
  Lay(boat, kPaper, {0.14f, 0.3f, 0.34f}, {-0.42f, 0.48f, 0.04f}, {0, 12, 30}, 0.06f);
  AddBook(boat, kLemon, {0.2f, 0.43f, 0.1f}, 24);
  Rod(boat, "#B98150", {{-0.62f, 0.08f, 0.62f}, {0.42f, 0.06f, 0.56f}}, 0.05f);
  Lay(boat, "#F2836B", {0.36f, 0.03f, 0.14f}, {0.58f, 0.06f, 0.55f}, {0, 3, 0}, 0.01f);
  FootShade(boat, {}, 2, 0.9f);
  return boat;
}

Shape WineBarrel() {
  Shape nook;
  AddRugDisc(nook, kClay, kCream, 0.92f);
  // Widest at 0.36 and narrower at both ends; the last point closes the lid at 0.7.
  const Profile staves = {{0.27f, 0.018f}, {0.33f, 0.2f}, {0.35f, 0.36f},
                          {0.33f, 0.52f},  {0.27f, 0.7f}, {0, 0.7f}};
  Turn(nook, "#A9713F", {}, staves, 20);
  // Height and radius of the hoops. The radii follow the bulge of the staves and lie just outside
  // it, so they depend on the profile above.
  for (const auto& [y, wide] : {std::pair{0.12f, 0.316f}, {0.26f, 0.348f}, {0.46f, 0.348f}, {0.6f, 0.316f}})
    Turn(nook, kInk, {0, y, 0}, {{wide, 0}, {wide, 0.045f}}, 20);
  // A round board on the barrel brings the top to 0.75, where the bottle, the glasses and the
  // cheese stand.
  Turn(nook, "#C98F55", {0, 0.7f, 0}, {{0, 0}, {0.44f, 0}, {0.44f, 0.05f}, {0, 0.05f}}, 24);
  Turn(nook, "#3F6B45", {-0.14f, 0.75f, -0.08f},
       {{0.065f, 0}, {0.065f, 0.2f}, {0.025f, 0.28f}, {0.025f, 0.38f}, {0, 0.38f}}, 12);
  nook.Of(kPaper).Cylinder({-0.14f, 0.81f, -0.08f}, 0.068f, 0.1f, 12);
  for (const auto& [x, z] : {std::pair{0.08f, 0.2f}, {0.26f, 0.06f}})
    Turn(nook, "#B8324A", {x, 0.75f, z},
         {{0.04f, 0}, {0.012f, 0.02f}, {0.012f, 0.1f}, {0.055f, 0.15f}, {0.05f, 0.22f}, {0, 0.2f}}, 10);
  // Two full rows of three grapes and a third one raised by 0.04, since i / 6 is 1 only from the
  // seventh on.
  for (int i = 0; i < 9; ++i)
    nook.Of("#7E4A8C").Ball(
        {0.1f + 0.06f * float(i % 3), 0.79f + 0.04f * float(i / 6), -0.2f + 0.055f * float(i / 3)},
        {0.038f, 0.038f, 0.038f}, 7);
  Turn(nook, kLemon, {-0.2f, 0.75f, 0.18f}, {{0.11f, 0}, {0.11f, 0.08f}, {0, 0.08f}}, 14);
  AddStool(nook, {-0.62f, 0.018f, 0.24f}, kStraw, "#8A5A38", 0.5f);
  AddStool(nook, {0.62f, 0.018f, -0.2f}, kStraw, "#8A5A38", 0.5f);
  FootShade(nook, {}, 0.9f, 0.9f);
  return nook;
}

// Around a tray of brass, everybody on a cushion of his own.
Shape FloorCushions() {
  Shape nook;
  AddRugDisc(nook, kCoral, kCream);
  for (int i = 0; i < 16; ++i) {
    // A sixteenth of a turn for each dot. They lie at 0.021, above both the rug and its ring.
    const float angle = 0.3927f * float(i);
    nook.Of(i % 2 ? kTeal : kCream)
        .Lathe({0.62f * std::cos(angle), 0, 0.62f * std::sin(angle)}, Profile{{0.06f, 0.021f}, {0, 0.021f}},
               8);
  }
  for (int leg = 0; leg < 4; ++leg) {
    const float angle = 1.571f * float(leg) + 0.785f;
    // The top of each leg is turned 0.8 radians further than its foot, so the legs cross over like
    // those of a folding stand.
    nook.Of("#8A5A38").Beam({0.22f * std::cos(angle), 0.02f, 0.22f * std::sin(angle)},
                            {0.12f * std::cos(angle + 0.8f), 0.3f, 0.12f * std::sin(angle + 0.8f)}, 0.045f,
                            0.045f);
  }
  Turn(nook, kGold, {0, 0.3f, 0}, {{0, 0}, {0.36f, 0}, {0.4f, 0.04f}, {0.36f, 0.03f}, {0, 0.025f}}, 28);
  AddTeapot(nook, {-0.04f, 0.325f, -0.04f}, "#4A6FA5", 0.12f);
  for (const auto& [x, z] : {std::pair{0.2f, 0.08f}, {-0.1f, 0.22f}, {0.14f, -0.2f}})
    AddCup(nook, {x, 0.325f, z}, kTeal, 0.045f);
  constexpr std::array<std::string_view, 4> colors = {kTeal, kYellow, "#7B5EA7", "#E8604F"};
  for (int i = 0; i < 4; ++i) {
    // Quarter turns, shifted by 0.5 so that no cushion stands exactly in front of the tray.
    const float angle = 1.571f * float(i) + 0.5f;
    const Vector3 at{0.66f * std::cos(angle), 0.02f, 0.66f * std::sin(angle)};
    Turn(nook, colors[size_t(i)], at, {{0.2f, 0}, {0.27f, 0.07f}, {0.26f, 0.15f}, {0.16f, 0.2f}, {0, 0.19f}},
         18);
    Turn(nook, kCream, at + Vector3{0, 0.197f, 0}, {{0.1f, 0}, {0.06f, 0.004f}}, 14);
  }
  FootShade(nook, {}, 0.9f, 0.9f);
  return nook;
}

Shape ReadingTable() {  // with a lamp of stained glass
  Shape nook;
  AddRugDisc(nook, "#4E7D62", kCream);
  Board(nook, kOak, -0.36f, 0.36f, 0.5f, 0.57f, -0.36f, 0.36f, 0.02f);
  for (float x : {-0.28f, 0.28f})
    for (float z : {-0.28f, 0.28f})
      Board(nook, kOak, x - 0.04f, x + 0.04f, 0.018f, 0.51f, z - 0.04f, z + 0.04f, 0.01f);
  // Nine tiles of 0.2 with joints of 0.016, from -0.3 to 0.3. i % 3 is the column and i / 3 the
  // row. Their tops at 0.585 are what the lamp and the books stand on.
  for (int i = 0; i < 9; ++i)
    Board(nook, i % 2 ? "#57A67C" : "#3F8F6A", -0.3f + 0.2f * float(i % 3) + 0.008f,
          -0.1f + 0.2f * float(i % 3) - 0.008f, 0.55f, 0.585f, -0.3f + 0.2f * float(i / 3) + 0.008f,
          -0.1f + 0.2f * float(i / 3) - 0.008f, 0.01f);
  Turn(nook, "#5A4434", {-0.06f, 0.585f, -0.06f}, {{0.12f, 0}, {0.04f, 0.05f}, {0.03f, 0.34f}, {0, 0.36f}});
  // The shade hangs over the upper part of the stem, which ends inside it.
  AddStainedShade(nook, {-0.06f, 0.88f, -0.06f}, 0.29f);
  AddBook(nook, kCoral, {0.18f, 0.61f, 0.2f}, 20);
  AddBook(nook, kCream, {0.18f, 0.66f, 0.2f}, -6);
  AddStool(nook, {-0.66f, 0.018f, 0.2f}, "#A9552F", kOak, 0.42f, 0.26f);
  AddStool(nook, {0.66f, 0.018f, -0.1f}, "#A9552F", kOak, 0.42f, 0.26f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

Shape Telescope() {
  Shape nook;
  AddRugDisc(nook, "#2F4F66", kYellow);
  for (int leg = 0; leg < 3; ++leg) {
    const float angle = 2.094f * float(leg) + 0.4f;
    nook.Of(kPaper).Beam({0.36f * std::cos(angle), 0.018f, 0.36f * std::sin(angle)}, {0, 0.86f, 0}, 0.05f,
                         0.05f);
  }
  // Made upright around its own middle and tilted as a whole, so the ring and the lens stay in
  // line with the tube.
  Shape tube;
  Turn(tube, kPaper, {},
       {{0.07f, -0.5f},
        {0.07f, -0.36f},
        {0.1f, -0.34f},
        {0.1f, 0.34f},
        {0.13f, 0.36f},
        {0.13f, 0.5f},
        {0.1f, 0.5f}},
       18);
  Turn(tube, kYellow, {0, -0.12f, 0}, {{0.108f, 0}, {0.108f, 0.1f}}, 18);
  // Lies just inside the end of the tube, which reaches to 0.5.
  tube.Of("#8FD0E8").Lathe({0, 0.47f, 0}, Profile{{0.11f, 0}, {0, 0.02f}}, 18);
  nook.Add(tube,
           engine::Placement({0, 0.95f, 0}, engine::Quaternion::FromEuler({-10, 0, 56}), Vector3::One()));
  AddStool(nook, {0.58f, 0.018f, 0.3f}, kYellow, kInk, 0.4f);
  Lay(nook, kPaper, {0.4f, 0.012f, 0.3f}, {-0.42f, 0.026f, 0.44f}, {0, 20, 0}, 0.003f);
  AddBook(nook, "#E8604F", {-0.56f, 0.045f, 0.3f}, 50);
  FootShade(nook, {}, 0.8f, 0.8f);
  return nook;
}

Shape RecordPlayer() {
  Shape nook;
  AddRugDisc(nook, kCoral, kYellow);
  Board(nook, kOak, -0.46f, 0.46f, 0.32f, 0.58f, -0.28f, 0.28f, 0.03f);
  for (float x : {-0.36f, 0.36f})
    for (float z : {-0.2f, 0.2f})
      nook.Of(kInk).Beam({x * 1.15f, 0.018f, z * 1.15f}, {x, 0.34f, z}, 0.045f, 0.045f);
  // The record ends at 0.61, and its label lies 0.002 above that.
  Turn(nook, kInk, {-0.14f, 0.58f, 0}, {{0.23f, 0}, {0.23f, 0.03f}, {0, 0.03f}}, 28);
  Turn(nook, kCoral, {-0.14f, 0.612f, 0}, {{0.09f, 0}, {0, 0.002f}}, 16);
  Rod(nook, kSteel, {{0.18f, 0.64f, -0.16f}, {0.14f, 0.65f, 0.08f}, {0.02f, 0.63f, 0.1f}}, 0.028f);
  constexpr std::array<std::string_view, 5> sleeves = {kTeal, kYellow, kPaper, kCoral, "#7B5EA7"};
  // Five sleeves leaning one behind the other beside the player, 0.07 apart.
  for (int i = 0; i < 5; ++i)
    Lay(nook, sleeves[size_t(i)], {0.36f, 0.36f, 0.025f}, {0.56f, 0.2f, 0.1f + 0.07f * float(i)},
        {-14, 12, 0}, 0.006f);
  Turn(nook, kTeal, {-0.5f, 0.018f, 0.5f},
       {{0.22f, 0}, {0.28f, 0.1f}, {0.27f, 0.24f}, {0.18f, 0.32f}, {0, 0.32f}}, 18);
  FootShade(nook, {}, 1.1f, 0.8f);
  return nook;
}

// Under repair since last spring.
Shape Bicycle() {
  // The bicycle is put together in its own space, along x, and turned by 14 degrees as a whole
  // when it is added to the rug.
  Shape nook;
  AddRugDisc(nook, "#4F5C63", kYellow);
  Shape bike;
  // Draws a tyre of twenty beams around (x, 0.34) and a spoke at every fourth, so five spokes. The
  // tyre is kept apart until it has been smoothed, while the spokes go straight into the bike and
  // keep their edges.
  auto Wheel = [&](float x) {
    constexpr int parts = 20;
    constexpr float wide = 0.31f;
    Shape tyre;
    for (int i = 0; i < parts; ++i) {
      const float a = 6.2832f * float(i) / parts, b = 6.2832f * float(i + 1) / parts;
      tyre.Of(kInk).Beam({x + wide * std::cos(a), 0.34f + wide * std::sin(a), 0},
                         {x + wide * std::cos(b), 0.34f + wide * std::sin(b), 0}, 0.055f, 0.055f);
      if (i % 4 == 0)
        bike.Of(kSteel).Beam({x, 0.34f, 0}, {x + wide * std::cos(a), 0.34f + wide * std::sin(a), 0}, 0.016f,
                             0.016f);
    }
    SmoothNormals(tyre, 80);
    bike.Add(tyre);
  };
  Wheel(-0.5f), Wheel(0.5f);
  // The joints of the frame by name, so beams that meet share the same point. back and front are
  // also the middles of the wheels and must agree with the positions given to Wheel.
  const Vector3 back{-0.5f, 0.34f, 0}, pedal{-0.08f, 0.32f, 0}, seat{-0.2f, 0.76f, 0}, fork{0.36f, 0.78f, 0},
      front{0.5f, 0.34f, 0};
  for (const auto& [from, to] : {std::pair{back, pedal},
                                 {pedal, seat},
                                 {seat, back},
                                 {pedal, fork},
                                 {seat + Vector3{0.02f, -0.06f, 0}, fork},
                                 {fork, front}})
    bike.Of("#E8604F").Beam(from, to, 0.05f, 0.05f);
  Board(bike, "#8A5A38", -0.34f, -0.08f, 0.8f, 0.87f, -0.07f, 0.07f, 0.03f);
  // The handlebar consists of two rods, one to each side from the same point, and the first also
  // carries the post up from the fork.
  Rod(bike, kSteel, {fork, {0.34f, 0.95f, 0}, {0.3f, 0.96f, -0.2f}}, 0.035f);
  Rod(bike, kSteel, {{0.34f, 0.95f, 0}, {0.3f, 0.96f, 0.2f}}, 0.035f);
  nook.Add(bike, Vector3(), 14);
  Lay(nook, kYellow, {0.4f, 0.2f, 0.22f}, {0.32f, 0.12f, 0.6f}, {0, 20, 0}, 0.03f);
  Rod(nook, kInk, {{0.2f, 0.22f, 0.64f}, {0.22f, 0.32f, 0.63f}, {0.42f, 0.32f, 0.56f}, {0.44f, 0.22f, 0.55f}},
      0.035f);
  FootShade(nook, {}, 1.5f, 0.6f);
  return nook;
}

// On a slice of the tree that the storm threw over.
Shape CocoaOnStumps() {
  Shape nook;
  AddRugDisc(nook, "#8F3F34", kCream);
  // Used for the table and both seats, with foot on the rug, so all three get the same bark and
  // rings.
  auto Stump = [&](const Vector3& foot, float wide, float high) {
    Turn(nook, "#7A5238", foot, {{wide * 1.1f, 0}, {wide, 0.08f}, {wide, high}}, 12);
    // The rings are discs laid over each other. The smaller a disc, the higher it lies, by up to
    // 0.004, so it shows on top of the larger ones.
    for (const auto& [color, share] :
         {std::pair{"#F0CE96", 1.f}, {"#D2A468", 0.72f}, {"#F0CE96", 0.6f}, {"#D2A468", 0.3f}})
      Turn(nook, color, foot + Vector3{0, high + 0.004f * (1 - share), 0}, {{wide * share, 0}, {0, 0.001f}},
           14);
  };
  Stump({0, 0.018f, 0}, 0.36f, 0.44f);
  Stump({-0.66f, 0.018f, 0.22f}, 0.2f, 0.34f);
  Stump({0.64f, 0.018f, -0.16f}, 0.2f, 0.34f);
  // The table ends at 0.018 + 0.44 = 0.458, so cups and candle stand just above it.
  AddCup(nook, {-0.14f, 0.46f, 0.12f}, "#E8503F", 0.07f);
  AddCup(nook, {0.16f, 0.46f, 0.08f}, "#E8503F", 0.07f);
  AddCandle(nook, {0, 0.46f, -0.14f}, 0.16f, 0.05f);
  FootShade(nook, {}, 1, 1);
  return nook;
}

Shape PieOnCrate() {
  Shape nook;
  AddRugDisc(nook, kPaleCoral, kCream);
  // Planks of 0.13 every 0.16 leave gaps of 0.03 to see through.
  for (float y : {0.03f, 0.19f, 0.35f})
    Board(nook, "#D9B27A", -0.42f, 0.42f, y, y + 0.13f, -0.3f, 0.3f, 0.015f);
  Board(nook, "#C79A60", -0.46f, 0.46f, 0.48f, 0.54f, -0.34f, 0.34f, 0.02f);
  // The eight stripes touch and form one cloth. It is a little longer than the lid and higher than
  // its top at 0.54, so it lies over the edges.
  for (int i = 0; i < 8; ++i)
    Board(nook, i % 2 ? kPaper : kCoral, -0.24f + 0.06f * float(i), -0.18f + 0.06f * float(i), 0.53f, 0.552f,
          -0.345f, 0.345f, 0.005f);
  Turn(nook, kPaper, {-0.06f, 0.55f, 0}, {{0.17f, 0}, {0.23f, 0.07f}, {0, 0.07f}}, 20);
  Turn(nook, "#DE9A4E", {-0.06f, 0.61f, 0}, {{0.225f, 0}, {0.2f, 0.05f}, {0, 0.07f}}, 20);
  for (float at : {-0.1f, 0.f, 0.1f}) {
    // The strips in one direction lie 0.008 higher than those across them, which makes the crust
    // look woven.
    Lay(nook, "#F3C988", {0.34f, 0.02f, 0.04f}, {-0.06f, 0.682f, at}, {}, 0.008f);
    Lay(nook, "#F3C988", {0.04f, 0.02f, 0.34f}, {-0.06f + at, 0.69f, 0}, {}, 0.008f);
  }
  for (const auto& [x, z] : {std::pair{0.3f, 0.14f}, {0.34f, -0.06f}, {0.27f, -0.2f}})
    nook.Of("#E8503F").Ball({x, 0.61f, z}, {0.07f, 0.065f, 0.07f}, 10);
  AddStool(nook, {-0.68f, 0.018f, 0.2f}, kTeal, kPaper);
  AddStool(nook, {0.68f, 0.018f, -0.1f}, kTeal, kPaper);
  FootShade(nook, {}, 1.1f, 0.9f);
  return nook;
}

// Painted red, as every child up there has one.
Shape RedHorse() {
  Shape nook;
  nook.Of(kPaper).Lathe({}, Profile{{0.9f, 0}, {0.94f, 0.03f}, {0.86f, 0.05f}, {0, 0.05f}}, 14);  // sheepskin
  constexpr std::string_view red = "#D9483B";
  Shape horse;
  horse.Of(red).Ball({0, 0.52f, 0}, {0.36f, 0.2f, 0.17f}, 16);
  for (float x : {-0.22f, 0.22f})
    for (float z : {-0.09f, 0.09f})
      Turn(horse, red, {x, 0.1f, z}, {{0.07f, 0}, {0.06f, 0.2f}, {0.08f, 0.4f}}, 10);
  Rod(horse, red, {{0.24f, 0.56f, 0}, {0.36f, 0.82f, 0}, {0.4f, 0.92f, 0}}, 0.19f);
  Rod(horse, red, {{0.36f, 0.94f, 0}, {0.56f, 0.82f, 0}}, 0.15f);
  for (float z : {-0.05f, 0.05f}) horse.Of(red).Lathe({0.34f, 1, z}, Profile{{0.035f, 0}, {0, 0.1f}}, 6);
  for (float z : {-0.078f, 0.078f}) horse.Of(kPaper).Ball({0.44f, 0.93f, z}, {0.025f, 0.025f, 0.012f}, 7);
  // Runs along the back of the neck, shifted so that it is partly sunk into it.
  Rod(horse, kLemon, {{0.18f, 0.66f, 0}, {0.26f, 0.86f, 0}, {0.31f, 1.01f, 0}}, 0.12f);
  Board(horse, "#3F7FA5", -0.15f, 0.14f, 0.5f, 0.74f, -0.185f, 0.185f, 0.07f);
  for (float x : {-0.08f, 0.06f}) horse.Of(kLemon).Ball({x, 0.6f, 0.18f}, {0.035f, 0.035f, 0.02f}, 7);
  for (float z : {-0.15f, 0.15f})
    Rod(horse, kOak,
        {{-0.56f, 0.2f, z}, {-0.3f, 0.09f, z}, {0, 0.07f, z}, {0.3f, 0.09f, z}, {0.56f, 0.2f, z}}, 0.055f);
  nook.Add(horse, {0, 0.03f, 0}, 18);
  nook.Of("#7FB3CC").Ball({-0.5f, 0.14f, 0.44f}, {0.1f, 0.1f, 0.1f}, 12);
  FootShade(nook, {}, 1.1f, 0.6f);
  return nook;
}

// A fire in the floor, with a kettle over it.
Shape SunkenHearth() {
  Shape nook;
  nook.Of("#B9A684").Box({-0.74f, 0, -0.62f}, {0.74f, 0.02f, 0.62f});
  // Nothing here goes below the floor. The hearth looks sunken because its wooden edge rises to
  // 0.16 while the ash inside ends at 0.09.
  for (float z : {-0.42f, 0.42f}) Board(nook, kOak, -0.5f, 0.5f, 0.02f, 0.16f, z - 0.07f, z + 0.07f, 0.02f);
  for (float x : {-0.43f, 0.43f}) Board(nook, kOak, x - 0.07f, x + 0.07f, 0.02f, 0.16f, -0.42f, 0.42f, 0.02f);
  nook.Of("#DAD3C8").Box({-0.4f, 0.02f, -0.38f}, {0.4f, 0.09f, 0.38f});
  for (int i = 0; i < 8; ++i) {
    // A spiral of 2.4 radians at a time, with the distance growing by the square root, which
    // spreads the embers evenly instead of crowding them in the middle. The first lies exactly at
    // the centre.
    const float angle = 2.4f * float(i), out = 0.05f * std::sqrt(float(i));
    nook.Of(i % 3 == 0   ? "#FFB13D"
            : i % 3 == 1 ? "#F2673A"
                         : "#4A3B36")
        .Ball({out * std::cos(angle), 0.11f, out * std::sin(angle)}, {0.055f, 0.045f, 0.055f}, 7);
  }
  for (int leg = 0; leg < 3; ++leg) {
    const float angle = 2.094f * float(leg) + 0.5f;
    nook.Of(kInk).Beam({0.3f * std::cos(angle), 0.09f, 0.3f * std::sin(angle)}, {0, 0.92f, 0}, 0.035f,
                       0.035f);
  }
  // Hangs from the top of the three legs and ends at the knob of the kettle, whose place and size
  // it therefore depends on.
  nook.Of(kInk).Beam({0, 0.5f, 0}, {0, 0.9f, 0}, 0.02f, 0.02f);
  AddTeapot(nook, {0, 0.24f, 0}, kInk, 0.17f);
  AddMat(nook, {0.02f, 0.02f, 0.76f}, kCoral, 5, 0.42f);
  AddMat(nook, {-0.72f, 0.02f, 0}, kCoral, -5, 0.42f);
  FootShade(nook, {}, 1.2f, 1.1f);
  return nook;
}

void AddPouf(Shape& shape, const Vector3& foot, std::string_view color) {
  Shape pouf;
  pouf.Of(color).Lathe(
      foot, std::array<Vector2, 5>{{{0.24f, 0}, {0.3f, 0.1f}, {0.3f, 0.26f}, {0.22f, 0.36f}, {0, 0.38f}}},
      16);
  // Smooth returns a new shape, so the reference to the corners is taken only afterwards; taken
  // earlier it would point into a list that has been replaced.
  pouf = Smooth(pouf);
  // Sewn from eight pieces, with a button in the middle.
  auto& corners = pouf.parts[0].corners;
  // Colours whole triangles, three corners at a time, so a seam between two pieces stays sharp.
  for (size_t i = 0; i + 2 < corners.size(); i += 3) {
    // Taken relative to foot, or a pouf away from the origin would have its pieces counted around
    // the wrong middle.
    const Vector3 middle =
        (corners[i].position + corners[i + 1].position + corners[i + 2].position) / 3 - foot;
    // Adding a half turn brings the angle to 0 and above, and 0.7854 is an eighth of a turn. An
    // angle of 0.4 gives piece 4, which stays light, and 1.2 gives piece 5, which is darkened.
    const bool isDarker = int((std::atan2(middle.z, middle.x) + 3.1416f) / 0.7854f) % 2 != 0;
    for (size_t k = i; isDarker && k < i + 3; ++k)
      corners[k].color = corners[k].color * Color{0.86f, 0.86f, 0.86f, 1};
  }
  shape.Add(pouf);
  shape.Of(kCream).Ball(foot + Vector3{0, 0.375f, 0}, {0.05f, 0.02f, 0.05f}, 10);
  FootShade(shape, foot, 0.7f, 0.7f);
}

// In large rooms: a game of draughts that goes on when the guests come back.
Shape GameOnRug() {
  Shape game = Shape();
  AddRugDisc(game, kPaleYellow, kCream);
  game.Of(kOak).Cylinder({}, 0.1f, 0.36f, 10);
  // Keeps the oak set for the leg. The table ends at 0.41, and the board is drawn 0.005 above it.
  game.Lathe({0, 0.34f, 0}, std::array<Vector2, 3>{{{0.4f, 0}, {0.4f, 0.07f}, {0, 0.07f}}}, 18);
  constexpr int squares = 4;
  constexpr float size = 0.12f, top = 0.415f;
  for (int i = 0; i < squares * squares; ++i) {
    const float x = size * (float(i % squares) - 2), z = size * (float(i / squares) - 2);
    // Adding the row shifts the pattern by one in each row; i alone would give stripes, as there
    // are four squares in a row.
    const bool isDark = (i + i / squares) % 2 != 0;
    game.Of(isDark ? kTeal : kCream);
    FaceToward(game, {{x, top, z}, {x + size, top, z}, {x + size, top, z + size}, {x, top, z + size}},
               Vector3::Up());
    // Of the eight dark squares, those with numbers that 3 divides stay empty. That leaves 1 and 4
    // for one player and 11 and 14 for the other.
    if (isDark && i % 3 != 0)
      game.Of(i < 8 ? kCoral : kYellow).Cylinder({x + size / 2, top, z + size / 2}, 0.045f, 0.04f, 8);
  }
  AddPouf(game, {-0.66f, 0, 0.12f}, kCoral);
  AddPouf(game, {0.62f, 0, -0.18f}, kTeal);
  return game;
}

// Raked every morning.
Shape SandGarden() {
  Shape garden;
  constexpr float x = 0.62f, z = 0.46f;
  Board(garden, kOak, -x, x, 0, 0.09f, -z, z, 0.02f);
  // The sand ends at 0.095, slightly above the frame, and everything raked into it has to be
  // higher than that.
  garden.Of("#F4EBD6").Box({-x + 0.06f, 0.05f, -z + 0.06f}, {x - 0.06f, 0.095f, z - 0.06f});
  // Straight lines first, up to 0.0975. They run through under the stones and are covered there by
  // what follows.
  for (int line = 0; line < 6; ++line) {
    const float at = -z + 0.13f + 0.13f * float(line);
    garden.Of("#D8C9A8").Box({-x + 0.08f, 0.09f, at}, {x - 0.08f, 0.0975f, at + 0.03f});
  }
  for (const auto& [left, ahead, size] :
       {std::tuple{-0.24f, -0.06f, 0.17f}, {0.24f, 0.12f, 0.1f}, {-0.02f, 0.2f, 0.07f}}) {
    // A disc of plain sand at 0.098 hides the straight lines around the stone, and a ring above it
    // shows how the rake went round. The order of heights does the work, so 0.0975, 0.098 and 0.1
    // must stay in that order.
    garden.Of("#F4EBD6").Lathe({left, 0.098f, ahead}, Profile{{size + 0.1f, 0}, {0, 0.001f}}, 16);
    garden.Of("#D8C9A8").Lathe({left, 0.1f, ahead}, Profile{{size + 0.07f, 0}, {size + 0.04f, 0.001f}}, 16);
    Shape stone;
    stone.Of("#7C8580").Ball({left, 0.11f, ahead}, {size, size * 0.9f, size * 0.8f}, 10);
    // Moss is a flatter ball, pushed up by half the size of the stone, so it comes out only at the
    // top.
    stone.Of("#8FB36A").Ball({left - 0.02f, 0.11f + size * 0.5f, ahead - 0.02f},
                             {size * 0.72f, size * 0.5f, size * 0.6f}, 9);
    garden.Add(stone);
  }
  Rod(garden, "#B98150", {{0.3f, 0.12f, -0.3f}, {0.52f, 0.14f, 0.3f}}, 0.03f);
  FootShade(garden, {}, 1.3f, 1);
  return garden;
}

// On a rug of his own, with his ball.
Shape OnRug(const Shape& pet, std::string_view rug) {
  Shape place;
  AddRugDisc(place, rug, kCream, kFriendReach);
  // Lifted by 0.015, just over the rug, which is 0.014 thick.
  place.Add(pet, {0, 0.015f, 0});
  return place;
}

Shape Poodle() {
  constexpr std::string_view curls = "#FFF8F0";
  Shape dog = Dog({curls, "#F3E3DA", curls});
  // The curls are placed by numbers that fit the pose Dog draws, so a change to that pose means
  // placing them again.
  for (const auto& [x, y, z, size] : {std::tuple{-0.22f, 0.58f, 0.06f, 0.13f},
                                      {-0.02f, 0.3f, -0.1f, 0.19f},
                                      {0.24f, 0.26f, -0.08f, 0.17f},
                                      {0.5f, 0.3f, 0.14f, 0.09f}})
    dog.Of(curls).Ball({x, y, z}, {size, size * 0.85f, size}, 10);
  dog.Of(kPaleCoral).Ball({-0.34f, 0.62f, 0.12f}, {0.07f, 0.05f, 0.05f}, 8);
  return dog;
}

// ---- on the shelf over a fire

// Between two candles.
Shape OnMantel(const Shape& middle, std::string_view holders) {
  constexpr float away = 0.72f, high = 0.18f;
  constexpr int sides = 8;
  // Starts from a copy, so the shape handed in stays as it is. It should keep clear of the holders
  // at 0.72 to either side.
  Shape things = middle;
  for (float x : {-away, away}) {
    Turn(things, holders, {x, 0, 0.12f}, {{0.075f, 0}, {0.03f, 0.05f}, {0.025f, high}, {0.06f, high + 0.03f}},
         sides);
    // Stands on the upper end of the holder, which is why the 0.03 appears in both.
    AddCandle(things, {x, high + 0.03f, 0.12f}, 0.2f, 0.04f);
  }
  return things;
}

Shape Vases(const std::array<std::string_view, 3>& colors) {
  Shape vases;
  // Used here as a place along the shelf and a height, not as a point. The profile scales with the
  // height, while the widths stay the same for all three.
  const std::array<Vector2, 3> sizes = {{{-0.24f, 0.42f}, {0.04f, 0.58f}, {0.28f, 0.34f}}};
  for (size_t i = 0; i < 3; ++i) {
    const float high = sizes[i].y;
    Turn(vases, colors[i], {sizes[i].x, 0, 0.13f},
         {{0.07f, 0}, {0.125f, high * 0.36f}, {0.05f, high * 0.8f}, {0.075f, high}, {0, high * 0.94f}}, 16);
  }
  return vases;
}

Shape Plates(const std::array<std::string_view, 3>& colors) {
  Shape plates;
  for (int i = 0; i < 3; ++i) {
    // The middle plate is larger and raised by 0.05, so its lower edge comes to 0 and those of its
    // neighbours to 0.01: all of them stand on the shelf.
    const Vector3 middle{-0.42f + 0.42f * float(i), 0.22f + (i == 1 ? 0.05f : 0), 0.05f};
    const float wide = i == 1 ? 0.27f : 0.21f;
    Disc(plates, colors[size_t(i)], middle, wide);
    Disc(plates, kPaper, middle + Vector3{0, 0, 0.008f}, wide * 0.72f);
    // The inner spot has eight corners and takes the colour of the next plate, the last one that
    // of the first.
    Disc(plates, colors[size_t(i + 1) % 3], middle + Vector3{0, 0, 0.014f}, wide * 0.42f, 8);
  }
  return plates;
}

Shape ShipModel() {
  Shape ship;
  ship.Of("#2F5D8A").Prism(Profile{{-0.3f, 0.06f}, {0.26f, 0.06f}, {0.42f, 0.2f}, {-0.38f, 0.2f}}, 0.06f,
                           0.2f);
  Board(ship, kOak, -0.2f, 0.2f, 0, 0.07f, 0.07f, 0.19f, 0.01f);
  ship.Of(kOak).Beam({0, 0.18f, 0.13f}, {0, 0.86f, 0.13f}, 0.03f, 0.03f);
  // Both sails keep 0.03 away from the middle of the mast, so they don't cut through it.
  Flat(ship, kPaper, {{-0.34f, 0.26f}, {-0.03f, 0.26f}, {-0.03f, 0.8f}}, 0.14f);
  Flat(ship, "#F2836B", {{0.03f, 0.26f}, {0.36f, 0.26f}, {0.03f, 0.7f}}, 0.14f);
  return ship;
}

// ---- the styles

struct Signs {
  // One function for each kind of thing, called anew whenever it is drawn. The table fills them by
  // position, without names, and DrawSignature lists them in the same order, so a change of order
  // has to be made in all three places. Two of them may be the same function.
  std::function<Shape()> drapes, blind, art, mantel, corner, pot, nook, pet;
};

// Hangs cloth on a rail. Like the next four, it turns a helper that appends into a function that
// returns a Shape, as the table needs.
Shape Curtain(const Cloth& cloth, std::string_view rail = kOak, std::string_view ends = kYellow) {
  Shape curtain;
  Rail(curtain, rail, ends);
  HangCloth(curtain, cloth);
  return curtain;
}

Shape ShortCurtain(std::string_view color, std::string_view other, std::string_view rim) {
  Shape blind;
  Valance(blind, color, other, rim);
  return blind;
}

// Three bows that reach 0.08 past the window on either side.
Shape Bows(std::string_view color, std::string_view rim) {
  Shape bows;
  Swags(bows, color, rim, 3, 0.3f, kHalf + 0.08f);
  return bows;
}

Shape Blinds(std::string_view color, float deep) {
  Shape blind;
  Slats(blind, color, deep);
  return blind;
}

// Serves one style for long and short windows alike, since its shutters don't depend on the height
// of a curtain.
Shape OfShutters(std::string_view color, std::string_view rim) {
  Shape shutters;
  Louvres(shutters, color, rim);
  return shutters;
}

// Builds the table on the first call and returns the same one from then on; C++ makes sure that
// this happens once even with several threads. Nothing is drawn while it is built. Drawings
// without arguments are named directly, the others are wrapped in a lambda that holds their
// colours.
const std::map<std::string_view, Signs>& SignsOfStyles() {
  static const std::map<std::string_view, Signs> signs = {
      {"SCL01",  // traditional
       {[] { return Curtain({.color = kPaleYellow, .other = kPaleYellow, .isTied = true, .hem = kTeal}); },
        [] { return ShortCurtain(kPaleYellow, kCream, kTeal); },
        [] {
          // The colours go to sky, sun, hills and meadow in that order, so swapping two of them
          // still compiles but paints another landscape.
          return Landscape(kOak, {kPaleCoral, kYellow, kCoral, kTeal});
        },
        [] {
          return OnMantel(Vases({kTeal, kCream, kCoral}), kBrass);
        },
        TallClock, [] { return Blooming(kCream, kTeal, kCoral); }, GameOnRug,
        [] { return OnRug(Dog(), kPaleYellow); }}},
      {"SCO01",  // modern
       {[] { return Curtain({.color = kPaper, .other = "#E3E8EA", .wide = 0.6f}, kInk, kInk); },
        [] { return Blinds(kPaper, 0.5f); }, Abstract,
        [] {
          return Vases({kYellow, kPaper, kTeal});
        },
        Sculptures, [] { return Blooming(kPaper, kInk, kYellow); }, Telescope,
        [] {
          return OnRug(Dog({"#5F6670", "#454B54", "#FFFDF8"}), kYellow);
        }}},
      {"SCO03",  // midcentury
       {[] { return Curtain({.color = kYellow, .other = kCoral}); },
        [] { return ShortCurtain(kYellow, kCoral, kTeal); }, [] { return Sunburst(kBrass, kCoral, kCream); },
        [] {
          return Vases({kCoral, kYellow, kTeal});
        },
        StarLamp, [] { return Blooming(kTeal, kCream, kCoral); }, RecordPlayer,
        [] {
          return OnRug(Dog({"#8A5A38", "#5F3A24"}), kYellow);
        }}},
      {"SCL03",  // French country
       {[] {
          Shape drapes =
              Curtain({.color = kPaleCoral, .other = kPaleCoral, .wide = 0.62f, .isTied = true, .hem = kGold},
                      kGold, kGold);
          // Added after the cloth, though its depth of 0.23 and more is what puts it in front of
          // the pleats, which end at 0.2. It is wider than the window by 0.3 on each side and so
          // covers most of the gathered cloth.
          Swags(drapes, kCoral, kGold, 3, 0.34f, kHalf + 0.3f);
          return drapes;
        },
        [] { return Bows(kPaleCoral, kGold); }, [] { return GiltMirror(0.6f, 0.56f); },
        [] {
          // The mirror is drawn around its middle and reaches 0.56 down, so it has to be raised by
          // 0.58 to stand on the shelf.
          return OnMantel(GiltMirror(0.46f, 0.56f).Moved({0, 0.58f, 0}), kGold);
        },
        Harp, [] { return Blooming(kMarble, kGold, "#F48FA6"); }, TeaTable,
        [] { return OnRug(Poodle(), kPaleCoral); }}},
      {"SCL04",  // coastal
       {[] { return Curtain({.color = kPaper, .other = "#5FB0DE"}, "#D9B27A", kPaper); },
        [] { return ShortCurtain(kPaper, "#5FB0DE", "#2F6FA5"); }, SailingPicture, ShipModel, Surfboards,
        Surfboards, BoatBed,
        [] {
          return OnRug(Dog({"#F6EFE2", "#D9A86A"}), "#5FB0DE");
        }}},
      {"SCO04",  // industrial
       {[] { return Curtain({.color = "#5F7C8A", .other = "#4F6874"}, kInk, kSteel); },
        [] { return Blinds("#4F5C63", 0.5f); }, [] { return Sunburst(kInk, kSteel, kCream); },
        [] {
          return Vases({kInk, kYellow, kSteel});
        },
        Searchlight, [] { return Blooming(kSteel, kInk, kYellow); }, Bicycle,
        [] { return OnRug(SleepingCat(), kYellow); }}},
      {"SAV01",  // rustic
       {[] { return Curtain({.color = "#B0483A", .other = kCream, .hem = "#8F3F34"}); },
        [] { return ShortCurtain("#B0483A", kCream, "#8F3F34"); }, Antlers,
        [] {
          return OnMantel(Vases({"#B0483A", kCream, kTeal}), kInk);
        },
        Firewood, [] { return Blooming("#8A5A38", kInk, "#E8503F"); }, CocoaOnStumps,
        [] {
          return OnRug(Dog({"#6B4A34", "#4A3226"}), "#B0483A");
        }}},
      {"SAV03",  // farmhouse
       {[] { return Curtain({.color = kPaper, .other = kPaper, .isTied = true, .hem = kCoral}); },
        [] { return ShortCurtain(kPaper, kPaleCoral, kCoral); },
        [] {
          return Landscape(kPaper, {"#BFE3F2", kLemon, "#E3C06A", "#8DBF5E"});
        },
        [] {
          return Plates({kCoral, kTeal, kYellow});
        },
        QuiltLadder, [] { return Blooming(kPaper, kCoral, kLemon); }, PieOnCrate,
        [] { return OnRug(SleepingCat("#E39B52", "#C4742F"), kPaleCoral); }}},
      {"SAV02",  // craftsman
       {[] { return Curtain({.color = "#4E7D62", .other = "#5F9273", .hem = "#E0B04A"}); },
        [] { return ShortCurtain("#4E7D62", "#5F9273", "#E0B04A"); }, TilePicture,
        [] {
          return OnMantel(Vases({"#3F8F6A", "#E0B04A", "#C8743C"}), "#5A4434");
        },
        StainedLamp, [] { return Blooming("#3F8F6A", "#E0B04A", "#F08A48"); }, ReadingTable,
        [] { return OnRug(Dog(), "#4E7D62"); }}},
      {"SNE02",  // boho
       {[] {
          Shape drapes = Curtain({.color = kCoral, .other = kYellow, .isTied = true, .hem = kTeal});
          // Five shallow bows instead of three deep ones, which gives more of a fringe over the
          // same width.
          Swags(drapes, kTeal, kCream, 5, 0.12f, kHalf + 0.3f);
          return drapes;
        },
        [] { return ShortCurtain(kCoral, kYellow, kTeal); }, WovenSun,
        [] {
          return Vases({kTeal, kCoral, "#7B5EA7"});
        },
        HangingChair, [] { return Blooming(kYellow, kTeal, "#E86FA0"); }, FloorCushions,
        [] { return OnRug(SleepingCat("#F3E7D8", "#D9A86A"), kTeal); }}},
      {"SNE03",  // Tuscan
       {[] { return OfShutters("#7FA05A", "#5F8245"); }, [] { return OfShutters("#7FA05A", "#5F8245"); },
        HillsInArch,
        [] {
          return Plates({"#2F6FA5", kLemon, kClay});
        },
        LemonTree, LemonTree, WineBarrel, [] { return OnRug(SleepingCat("#E39B52", "#C4742F"), kClay); }}},
      {"SNE01",  // Scandinavian
       {[] { return Curtain({.color = kPaper, .other = "#F1F3F2", .wide = 0.4f}, "#E6CDA0", "#E6CDA0"); },
        [] { return ShortCurtain(kPaper, kPaper, "#7FB3CC"); },
        [] {
          return Landscape("#E6CDA0", {"#DCEBF0", "#F6D98A", "#9FC3CF", "#6F9FB0"});
        },
        [] {
          return OnMantel(Vases({"#7FB3CC", kPaper, "#F0A08C"}), kPaper);
        },
        TiledStove, [] { return Blooming(kPaper, "#7FB3CC", "#F7C6BE"); }, RedHorse,
        [] {
          return OnRug(Dog({"#8C98A3", "#5F6B77"}), "#7FB3CC");
        }}},
      {"SEA01",  // zen
       {[] {
          Shape screens;
          Screens(screens, kOak, kFoot);
          return screens;
        },
        [] { return Blinds("#C9A864", 0.48f); }, MoonWindow,
        [] {
          Shape things;
          // Raised by 0.86 so that its lower end, about 0.66 below its origin, hangs clear of the
          // shelf, with the little tree standing to the other side.
          things.Add(Scroll(), {0.42f, 0.86f, 0});
          AddBonsai(things, {-0.3f, 0, 0.14f}, 1.5f);
          return things;
        },
        Bamboo, Bamboo, TeaOnMats, SandGarden}},
      {"SEA02",  // wabi-sabi
       {[] { return Curtain({.color = "#D8C9B0", .other = "#CDBCA0", .wide = 0.42f}, kOak, kOak); },
        [] { return Blinds("#A98E6C", 0.48f); }, InkCircle,
        [] {
          return Vases({"#8F7A66", "#D8C6AC", "#6B584A"});
        },
        BlossomBranch, BlossomBranch, SunkenHearth, [] { return OnRug(SleepingCat(), "#BFA988"); }}}};
  return signs;
}

}  // namespace

// Joins the kind and the suffix of the style, so one kind gets a separate object name for each
// suffix.
std::string SignaturePlace::ObjectName(const Style& style) const {
  return fmt::format("Signature{}{}", kind, style.Suffix());
}

// The same beginning with a fixed ending, so for the kind Mantel it gives SignatureMantel_A_000,
// whatever the style.
std::string SignaturePlace::AnyName() const {
  return fmt::format("Signature{}_A_000", kind);
}

// Draws one kind of thing in one style. An unknown style throws std::out_of_range from the table,
// and so does an unknown kind, from at() further down. Each call builds a new shape.
Shape DrawSignature(std::string_view kind, std::string_view style) {
  const Signs& signs = SignsOfStyles().at(style);
  // Must follow the order of kSignatures, as only the position links the two. If kSignatures grew
  // without a new entry here, the last pointer would be null and calling through it would fail.
  const std::array<const std::function<Shape()>*, kSignatures.size()> drawings = {
      &signs.drapes, &signs.blind, &signs.art,  &signs.mantel,
      &signs.corner, &signs.pot,   &signs.nook, &signs.pet};
  // For a kind that isn't in the list, find returns the end, so number equals the size of the
  // array and at() throws instead of reading past it.
  const auto number = size_t(std::ranges::find(kSignatures, kind) - kSignatures.begin());
  Shape shape = (*drawings.at(number))();
  // Simplified when it is complete, so the rug counts towards the limit as well as the pet.
  if (kind == "Friend") {
    constexpr int enough = 760;
    Simplify(shape, enough);
  }
  constexpr float chimney = 0.42f;
  // Things for the mantel are drawn around z = 0 and moved forward here by the depth of the
  // chimney. They return early and so keep their backs.
  if (kind == "Mantel") return shape.Moved({0, 0, chimney});
  // The first three are drapes, blind and art, which are drawn against a wall and go through
  // WithoutBack. The things that stand in the room are returned whole.
  return number < 3 ? WithoutBack(shape) : shape;
}

}  // namespace content
