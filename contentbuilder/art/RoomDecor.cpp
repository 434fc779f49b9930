/*
 * Builds the shapes and marked places that dress a room: furnished in Trimmings, abandoned in
 * Leftovers, being renovated in WorkInProgress, and the hall beside a flight of stairs. Small
 * functions model one thing around its own origin with y up; what hangs on a wall looks towards
 * +z. Rooms are centred on the origin, shell.half and shell.deep being half their width and depth,
 * with the outer wall at z = -deep and shell.seen as the sign of x of the wall that one looks at.
 * Rest holds the shared state of placing, a growing list of occupied grounds, so earlier calls
 * have the better choice and reordering them rearranges the room. What Rest finds no room for is
 * left out.
 */
#include "contentbuilder/art/RoomDecor.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/Bathroom.h"
#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Items.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/OldThings.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/RoomPets.h"
#include "contentbuilder/art/SignatureParts.h"
#include "contentbuilder/art/Signatures.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Upholstery.h"

namespace content {
namespace {

struct Taste {
  std::string_view curtain, accent;
};
// The codes are those that Trimmings gets as `items`. It looks them up with at(), which throws
// std::out_of_range for a code that is missing here, so a new kind of room needs its entry first.
const std::map<std::string_view, Taste> kTastes = {
    {"BDR", {kPaleCoral, kCoral}}, {"LR", {kPaleYellow, kTeal}},  {"KT", {kPaleYellow, kYellow}},
    {"BTH", {kPaleTeal, kTeal}},   {"DR", {kPaleCoral, kCoral}},  {"HW", {kPaleYellow, kYellow}},
    {"LD", {kPaleTeal, kTeal}},    {"PR", {kPaleYellow, kYellow}}};

constexpr float kFlat = 0.05f;  // to have neither back nor sides
constexpr float kFront = 0.9f;  // nor edges, which would show from the side when their wall is cut

// On the wall that one looks at; `along` runs from the outer to the inner wall.
void Hang(Shape& shape, const Shape& thing, const RoomShell& shell, float along, float height) {
  // The thing lies along the wall by its width, so its ground is a thin strip before that wall.
  // With shell.half = 3 and shell.seen = -1 the strip runs from x = -2.95 to -2.85.
  const float half = thing.Extent().Size().x / 2, wall = shell.seen * (shell.half - 0.1f);
  const Ground place{wall - 0.05f, wall + 0.05f, along - half, along + half};
  if (std::ranges::any_of(shell.bright, [&](const Ground& window) { return place.Overlaps(window); })) return;
  // The turn comes to 270 at +x and to 90 at -x, which points the thing's front into the room. The
  // 0.02 keeps its back out of the wall's own plane.
  shape.Add(thing, {shell.seen * (shell.half - 0.02f), height, along}, 180 + 90 * shell.seen);
}

constexpr float kCanvas = 0.061f;  // how far ahead of their wall pictures are painted

// Positions are shares of half the canvas, from -1 to 1 both ways, so the same bouquet fits frames
// of other proportions. It is layered from back to front: a band at the bottom, the green, the
// vase, then the blossoms. Their radius depends on half.x alone, which keeps them round on a
// canvas that is not square.
void PaintBouquet(Shape& frame, const Vector2& half, std::string_view petals) {
  auto At = [&](float x, float y) { return Vector2{x * half.x, y * half.y}; };
  signature::Flat(frame, kPaleTeal, {At(-1, -1), At(1, -1), At(1, -0.55f), At(-1, -0.55f)}, kCanvas);
  signature::Flat(frame, "#5F9F52", {At(0, -0.2f), At(0.75f, 0.2f), At(0, 0.75f), At(-0.75f, 0.2f)},
                  kCanvas + 0.002f);
  signature::Flat(frame, kTeal, {At(-0.22f, -0.8f), At(0.22f, -0.8f), At(0.36f, -0.1f), At(-0.36f, -0.1f)},
                  kCanvas + 0.004f);
  for (const auto& [x, y, color] : {std::tuple{-0.42f, 0.14f, kCoral},
                                    {0.42f, 0.16f, std::string_view("#FFFDF6")},
                                    {-0.2f, 0.56f, std::string_view("#FFFDF6")},
                                    {0.24f, 0.58f, kCoral},
                                    {0.f, 0.3f, petals}})
    signature::Disc(frame, color, {x * half.x, y * half.y, kCanvas + 0.006f}, 0.3f * half.x, 12);
}

void PaintHills(Shape& frame, const Vector2& half, std::string_view sun) {
  constexpr int steps = 6;
  signature::Disc(frame, sun, {0.35f * half.x, 0.35f * half.y, kCanvas}, 0.3f * half.y, 16);
  for (const auto& [color, high, wave, ahead] :
       {std::tuple{kPaleTeal, 0.05f, 2.2f, 0.002f}, {kTeal, -0.4f, -2.6f, 0.004f}}) {
    // Upper edge of a hill at one of the seven borders between its six strips: step 0 is the left
    // end, step 3 the middle, step 6 the right end. Neighbouring strips ask for the same step and
    // therefore meet without a gap.
    auto Top = [&](int step) {
      const float x = 2 * float(step) / steps - 1;
      return Vector2{x * half.x, (high + 0.2f * std::sin(wave * x)) * half.y};
    };
    for (int i = 0; i < steps; ++i)
      signature::Flat(frame, color, {{Top(i).x, -half.y}, {Top(i + 1).x, -half.y}, Top(i + 1), Top(i)},
                      kCanvas + ahead);
  }
}

// Three boxes lie inside each other, each smaller and 0.005 further ahead than the last, so that a
// rim, a pale mount and the ground remain visible around the picture. Width and height have to
// exceed 0.2, or nothing is left for the canvas. Upright frames get the bouquet; wide ones and
// squares get the hills, as the comparison is strict.
Shape Frame(float width, float height, std::string_view rim, std::string_view ground, std::string_view mark) {
  Shape frame;
  const float x = width / 2, y = height / 2;
  frame.Of(rim).SoftBox({-x, -y, 0}, {x, y, 0.05f}, 0.015f);
  frame.Of("#FFFDF6").Box({-x + 0.05f, -y + 0.05f, 0}, {x - 0.05f, y - 0.05f, 0.055f});
  frame.Of(ground).Box({-x + 0.1f, -y + 0.1f, 0}, {x - 0.1f, y - 0.1f, 0.06f});
  const Vector2 half{x - 0.1f, y - 0.1f};
  if (y > x)
    PaintBouquet(frame, half, mark);
  else
    PaintHills(frame, half, mark);
  return WithoutBack(frame, kFlat);
}

// Pictures of those who live there, from several years.
Shape Gallery(const Taste& taste) {
  // The large frame covers x from -0.73 to -0.11 and the two small ones stand above each other to
  // its right, reaching 0.45. The group's middle is therefore at -0.14 and not at 0, which
  // HangOpposite evens out before it hangs the group.
  Shape gallery;
  gallery.Add(Frame(0.62f, 0.78f, kOak, taste.curtain, kYellow), {-0.42f, 0, 0});
  gallery.Add(Frame(0.46f, 0.46f, kCream, taste.accent, kCream), {0.22f, 0.17f, 0});
  gallery.Add(Frame(0.4f, 0.3f, kOak, "#8FD0E8", kCream), {0.2f, -0.28f, 0});
  return gallery;
}

// From the garden, in an old jug.
Shape Sunflowers() {
  using signature::Turn;
  Shape jug;
  Turn(jug, "#FFFDF6", {}, {{0.09f, 0}, {0.13f, 0.05f}, {0.13f, 0.14f}, {0.08f, 0.23f}, {0.1f, 0.27f}}, 18);
  Turn(jug, kCoral, {0, 0.06f, 0}, {{0.135f, 0}, {0.136f, 0.03f}}, 18);
  signature::Leaves(jug, "#5F9F52", {0, 0.33f, 0}, 0.15f, 2);
  // Six flowers stand in a ring 60 degrees apart (1.047 radians), alternately 0.41 and 0.46 high.
  // The seventh has no distance from the middle and stands above them at 0.54.
  for (int i = 0; i < 7; ++i) {
    const float angle = 1.047f * float(i), out = i < 6 ? 0.18f : 0;
    const Vector3 at{out * std::cos(angle), i < 6 ? 0.41f + 0.05f * float(i % 2) : 0.54f,
                     out * std::sin(angle)};
    Shape flower;
    for (int petal = 0; petal < 9; ++petal) {
      // Nine petals of 40 degrees (0.698 radians) close the circle.
      const float turn = 0.698f * float(petal);
      flower.Of(kYellow).Ball({0.068f * std::cos(turn), 0, 0.068f * std::sin(turn)}, {0.034f, 0.014f, 0.034f},
                              6);
    }
    flower.Of("#7A4A2C").Ball({0, 0.012f, 0}, {0.046f, 0.024f, 0.046f}, 10);
    const float lean = i < 6 ? 42.f : 12.f;
    // The rotation on the right acts first: the flower tips towards +x, then turns about the
    // upright axis to its own angle. Swapping the two would tip the whole ring to one side. The
    // factor 57.3 turns radians into degrees.
    jug.Add(flower, engine::Placement(at,
                                      engine::Quaternion::FromEuler({0, -angle * 57.3f, 0}) *
                                          engine::Quaternion::FromEuler({0, 0, -lean}),
                                      Vector3::One()));
  }
  return jug;
}

// It is always noon in kitchens.
Shape Clock() {
  // Lathe turns its profile about y, so the face is made lying down in a shape of its own and then
  // tipped by 90 degrees to look towards +z. The hands are added afterwards, upright from the
  // start, and end at 0.045, ahead of the face at 0.035.
  Shape disc, clock;
  for (const auto& [color, radius, lift] :
       {std::tuple{kTeal, 0.31f, 0.03f}, {std::string_view("#FFFDF6"), 0.25f, 0.035f}})
    disc.Of(color).Lathe({}, std::array<Vector2, 2>{{{radius, lift}, {0, lift}}}, 20);
  clock.Add(disc, engine::Placement({}, engine::Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
  clock.Of("#4A3728").Box({-0.02f, -0.02f, 0}, {0.02f, 0.18f, 0.045f});
  clock.Box({-0.02f, -0.02f, 0}, {0.12f, 0.02f, 0.045f});
  return WithoutBack(clock, kFlat);
}

// On the outer wall, between windows, doors and whatever is tall.
std::optional<SignaturePlace> PlaceForArt(const RoomShell& shell, const std::vector<Placed>& placed,
                                          const Style& style, const std::optional<Vector3>& corner,
                                          float least) {
  // `least` is the narrowest width that the caller still accepts. `curtain` widens each window by
  // what hangs beside it, and `besideCorner` keeps the picture clear of the thing that stands in
  // the corner.
  constexpr float curtain = 0.5f, step = 0.05f, eyes = 1.78f, besideCorner = kCornerReach + 0.3f;
  std::vector<std::pair<float, float>> hidden;
  for (const Opening& window : shell.windows)
    hidden.emplace_back(window.at - window.width / 2 - curtain, window.at + window.width / 2 + curtain);
  // Whatever begins within 0.3 of the outer wall counts as standing at it.
  auto AtWall = [&](const Ground& ground) { return ground.back < -shell.deep + 0.3f; };
  for (const Ground& ground : shell.taken)
    if (AtWall(ground)) hidden.emplace_back(ground.left, ground.right);
  for (const Placed& piece : placed) {
    const Ground ground = GroundBelow(piece, style);
    // Low furniture may stand beneath a picture; a piece counts as tall when its top, including
    // the height at which it is placed, is above 1.3.
    const bool isTall = ItemShape(*piece.item, style).Extent().Size().y + piece.at.y > 1.3f;
    if (isTall && AtWall(ground)) hidden.emplace_back(ground.left, ground.right);
  }
  // Further than 2 from the outer wall the thing in the corner covers nothing of it.
  if (corner && corner->z < -shell.deep + 2)
    hidden.emplace_back(corner->x - besideCorner, corner->x + besideCorner);
  float best = 0, free = 0;
  for (float x = -shell.half; x < shell.half; x += step) {
    // Distance from x to the nearest end of the wall, then to the nearest hidden stretch. The
    // larger of from - x and x - to is positive outside a stretch and negative within it, so
    // hidden places can't win against the initial 0.
    float room = std::min(shell.half - x, shell.half + x);
    for (const auto& [from, to] : hidden) room = std::min(room, std::max(from - x, x - to));
    if (room > free) free = room, best = x;
  }
  // The best x has `free` on both sides, less 0.1 at each as a margin. A gap from 0.5 to 2.1 gives
  // x = 1.3 and free = 0.8, hence a width of 1.4 unless kSignatureArt is less. A wall without room
  // leaves free at 0 and the width at -0.2, which fails the test below if `least` is positive.
  const float width = std::min(kSignatureArt, 2 * free - 0.2f);
  if (width < least) return std::nullopt;
  return SignaturePlace{.kind = "Art",
                        .at = {best, eyes, -shell.deep + 0.02f},
                        .scale = Vector3::One() * (width / kSignatureArt)};
}

constexpr float kAboveWindow = 0.26f;  // hang drapes

// The outer wall beside its windows and doors.
void AddBays(std::vector<SignaturePlace>& signatures, const RoomShell& shell) {
  std::vector<std::pair<float, float>> frames;
  for (const Opening& window : shell.windows) {
    // Half the opening and its frame at the scale of this window, because the drapes in Trimmings
    // are stretched by the same window.width / kSignatureWindow.
    const float half = (0.5f * kSignatureWindow + kSignatureFrame) * window.width / kSignatureWindow;
    frames.emplace_back(window.at - half, window.at + half);
  }
  const Ground wall{-shell.half, shell.half, -shell.deep, 0.1f - shell.deep};
  for (const Ground& door : shell.taken)
    if (door.Overlaps(wall)) frames.emplace_back(door.left, door.right);
  std::ranges::sort(frames);
  // An empty stretch at the end of the wall, so that the loop also fills what lies behind the last
  // window or door. It is added after sorting and has to stay last.
  frames.emplace_back(shell.half, shell.half);
  // Needs at least one window, which Trimmings checks before the call. The bays share the height
  // of the first one.
  const float rail = shell.windows[0].sill + shell.windows[0].height + kAboveWindow;
  float from = -shell.half;
  for (const auto& [left, right] : frames) {
    // The 0.3 favours one bay more: 1.1 bays of free wall give 1.4 and stay one, 1.3 give 1.6 and
    // become two slightly compressed ones. Where frames overlap, `free` is negative, the count is
    // not above 0 and the loop, with its division by count, is skipped. Starting at 0.5 gives the
    // middles of equal parts.
    const float free = left - from, count = std::round(free / kSignatureBay + 0.3f);
    for (float i = 0.5f; i < count; ++i)
      signatures.push_back({.kind = "Bay",
                            .at = {from + free * i / count, rail, -shell.deep},
                            .scale = {free / count / kSignatureBay, 1, 1}});
    // A frame may end before the one to its left does; stepping back there would cover that one
    // with bays.
    from = std::max(from, right);
  }
}

// The sun comes in from the left and lies on floor and rugs.
constexpr float kSunNear = 1.9f, kSunFar = 5, kSunAside = 0.42f;

// Where light that enters at x from the window's middle meets the floor `away` from the outer
// wall. It drifts towards -x with the distance. Sunlight and Sunbeams both ask here, which is what
// lets the beams end on the bright patch.
Vector3 SunlitPlace(const RoomShell& shell, const Opening& window, float x, float away) {
  constexpr float overRugs = 0.042f;
  // The drift is limited so that the patch's left edge just reaches the wall at kSunFar. With the
  // window's edge 1 from the wall it is 1 / 5 = 0.2 instead of 0.42, and at a distance of 5 the
  // edge has moved by exactly 1.
  const float toWall = window.at - window.width / 2 + shell.half,  // narrow rooms would cut a corner off it
      aside = std::clamp(toWall / kSunFar, 0.f, kSunAside);
  return {std::clamp(window.at + x - aside * away, -shell.half, shell.half), overRugs, away - shell.deep};
}

// Lays one patch per window on the floor. They are gathered in a shape of their own first, because
// the loop below overwrites the alpha of whatever parts it finds, and `all` may already hold
// furniture, as in WorkInProgress.
void Sunlight(Shape& all, const RoomShell& shell, float strength = 1) {
  Shape lit;
  for (const Opening& window : shell.windows) {
    const float wide = std::min(window.width, 1.8f) / 2;
    auto At = [&](float x, float away) { return SunlitPlace(shell, window, x, away); };
    lit.Of("art/sunlight")
        .PictureQuad(At(-wide, kSunNear), At(wide, kSunNear), At(wide, kSunFar), At(-wide, kSunFar));
  }
  for (Part& part : lit.parts)
    for (Vertex& corner : part.corners) corner.color.a = strength;
  all.Add(lit);
}

// The front door has a pane, whose light lies where one comes in.
void SunlightFromDoor(Shape& all, const RoomShell& shell) {
  constexpr float half = 0.42f, near = 1, far = 3.1f, atWall = 0.5f;
  for (const Ground& way : shell.ways) {
    // Ways count here if they begin within 0.5 of the outer wall; the others lead inside.
    if (way.back > atWall - shell.deep) continue;  // into another room
    // An opening made up for SunlitPlace, which takes from it the middle and the width alone. Sill
    // and height merely complete it.
    const Opening door{.width = 2 * half, .height = 1, .sill = 1, .at = (way.left + way.right) / 2};
    auto At = [&](float x, float away) { return SunlitPlace(shell, door, x, away); };
    Shape lit;
    lit.Of("art/sunlight").PictureQuad(At(-half, near), At(half, near), At(half, far), At(-half, far));
    all.Add(lit);
  }
}

// And on a side wall, which it meets higher up: the one at -x, but in narrow rooms the one that one looks at.
float SunnySide(const RoomShell& shell) {
  // Half a width, as shell.half is: rooms less than 4 wide are narrow.
  constexpr float narrow = 2;
  return shell.half < narrow ? shell.seen : -1;
}

void SunlightOnWall(Shape& all, const RoomShell& shell) {
  constexpr float ahead = 0.024f, low = 0.95f, high = 2.35f, sinks = 0.18f;  // for each unit along the wall
  constexpr float faint = 0.75f;
  const float side = SunnySide(shell), x = side * (shell.half - ahead);
  // Two stretches along z are tried in this order, and the light falls on the first that meets
  // nothing in shell.bright. If both do, the wall stays without it.
  for (const auto& [near, far] : {std::pair{-1.5f, 0.75f}, {1.3f, 2.7f}}) {
    const Ground place{x - 0.1f, x + 0.1f, near, far};
    if (std::ranges::any_of(shell.bright, [&](const Ground& window) { return place.Overlaps(window); }))
      continue;
    // The end at `far` lies lower in proportion to the length: 2.25 * 0.18 = 0.405 for the first
    // stretch, 0.252 for the second.
    const float sunk = sinks * (far - near);
    std::array<Vector3, 4> at = {
        {{x, high - sunk, far}, {x, high, near}, {x, low, near}, {x, low - sunk, far}}};
    // The corners are listed for the wall at -x. At +x the same order would make the quad look
    // into the wall, so its ends change places.
    if (side > 0) std::swap(at[0], at[1]), std::swap(at[2], at[3]);
    Shape lit;
    lit.Of("art/sunlight").PictureQuad(at[0], at[1], at[2], at[3]);
    // A fresh shape has just this one part, so index 0 is the light itself.
    for (Vertex& corner : lit.parts[0].corners) corner.color.a = faint;
    return all.Add(lit);
  }
}

// Stairs that come up there bring the light of the hall below.
void GlowAboveStairs(Shape& all, const RoomShell& shell) {
  constexpr float ahead = 0.022f, wide = 2.3f, high = 1.7f, middle = 0.25f;
  const float x = ahead - shell.half;
  Shape glow;
  glow.Of("art/lamplight")
      .PictureQuad({x, high, middle + wide}, {x, high, middle - wide}, {x, 0, middle - wide},
                   {x, 0, middle + wide});
  // Stretches the picture so that its middle row lies on the floor: v runs from 0.5 at y = 0 to 1
  // at y = 1.7, while u runs from 0 to 1 over the 4.6 along the wall. The other half of the glow
  // is left out.
  for (Vertex& corner : glow.parts[0].corners)
    corner.uv = {0.5f + (corner.position.z - middle) / (2 * wide), 0.5f + corner.position.y / (2 * high)};
  all.Add(glow);
}

// The light on its way from a window to where it lies on the floor, seen as long as there is dust in the air.
void Sunbeams(Shape& all, const RoomShell& shell) {
  constexpr int sheets = 3;
  constexpr float faint = 0.45f;
  for (const Opening& window : shell.windows) {
    const float wide = std::min(window.width, 1.8f) / 2;
    for (int sheet = 0; sheet < sheets; ++sheet) {
      // The sheets start at 1/6, 1/2 and 5/6 of the window's height and land at the same shares
      // between kSunNear and kSunFar, about 2.42, 3.45 and 4.48 from the outer wall. What enters
      // higher lands further in.
      const float share = (float(sheet) + 0.5f) / float(sheets), high = window.sill + window.height * share,
                  away = engine::Lerp(kSunNear, kSunFar, share);
      const Vector3 left = SunlitPlace(shell, window, -wide, away),
                    right = SunlitPlace(shell, window, wide, away);
      Shape beam;
      beam.Of("art/sunbeam")
          .PictureQuad({window.at + wide, high, 0.08f - shell.deep}, right, left,
                       {window.at - wide, high, 0.08f - shell.deep});
      // Tells the two ends of a sheet apart by height: the floor end is at the 0.042 of
      // SunlitPlace, the other at the window. Light fades from 1 to 0.45 on the way down.
      for (Vertex& corner : beam.parts[0].corners)
        corner.color = {1, 1, 1, corner.position.y > 0.1f ? 1 : faint};
      all.Add(beam);
    }
  }
}

constexpr float kFarCorner = 0.93f;  // how much of the daylight gets there

// Falls smoothly from 1 to kFarCorner, flat at both ends so that no edge shows on the wall.
// Halfway it gives 0.965. Distances below 0 are clamped and yield exactly 1, which WallShade
// relies on; `reach` must be above 0.
float DaylightAt(float away, float reach) {
  const float share = std::clamp(away / reach, 0.f, 1.f);
  return std::lerp(1.f, kFarCorner, share * share * (3 - 2 * share));
}

// Shade over a wall that looks towards +z, only where the daylight at that place along it fades. It is
// warm from what floor and furniture throw back.
template <class LightAt>
Shape WallShade(float half, LightAt lightAt) {
  // The shade is split into columns because colours are set at corners and blend in between.
  // Columns are at most 0.7 wide: a half of 2.5 becomes 2.6 here, 5.2 / 0.7 is 7.4, so there are 8
  // of 0.65.
  constexpr float ahead = 0.02f, column = 0.7f, thick = 0.1f;
  half += thick;  // to the middle of the next one
  const int count = int(2 * half / column) + 1;
  Shape wall;
  wall.Of("art/daylight");
  for (int i = 0; i < count; ++i) {
    const float left = half * (2 * float(i) / float(count) - 1), right = left + 2 * half / float(count);
    // An exact comparison works here, since full daylight is returned as exactly 1. Columns lit
    // fully at both edges need no shade and cost no quads.
    if (std::min(lightAt(left), lightAt(right)) == 1) continue;
    wall.PictureQuad({left, storeyHeight, ahead}, {right, storeyHeight, ahead}, {right, 0, ahead},
                     {left, 0, ahead});
  }
  for (Part& part : wall.parts)
    for (Vertex& corner : part.corners) {
      // Asked again by position, so that neighbouring columns get the same colour at their common
      // edge. Red falls slowest and blue fastest: a light of 0.93 gives about 0.48, 0.47 and
      // 0.465, where full light would be 0.5 in all three.
      const float light = lightAt(corner.position.x);
      corner.color = {std::pow(light, 0.5f) / 2, std::pow(light, 0.9f) / 2, light / 2, 1};
    }
  return wall;
}

// Light depends on the distance to the edge of the nearest window: full up to 0.5 from it, darkest
// from 2.9 on.
Shape OuterWallShade(const RoomShell& shell) {
  return WallShade(shell.half, [&](float x) {
    constexpr float lit = 0.5f, reach = 2.4f;
    // Starts at the distance where the shade is complete, so a wall without windows is evenly at
    // kFarCorner.
    float away = lit + reach;
    for (const Opening& window : shell.windows)
      away = std::min(away, std::abs(x - window.at) - window.width / 2);
    return DaylightAt(away - lit, reach);
  });
}

// Of the wall that one looks at, which the windows of the outer wall light from its end.
Shape SeenWallShade(const RoomShell& shell) {
  return WallShade(shell.deep, [&](float x) {
    constexpr float lit = 2;
    // WallShade counts x along the wall before it is turned into place; seen * x translates this
    // to z, and shell.deep + z is the distance from the outer wall. The first 2 are fully lit and
    // the inner end gets kFarCorner. With shell.deep = 3 a place 4 from the windows has half of
    // the fading behind it.
    return DaylightAt(shell.deep + shell.seen * x - lit, 2 * shell.deep - lit);
  });
}

Shape WallShelf(float width) {
  Shape shelf;
  shelf.Of(kOak).SoftBox({-width / 2, 0, 0}, {width / 2, 0.06f, 0.28f}, 0.015f);
  constexpr std::array<std::string_view, 4> colors = {kTeal, kCream, kCoral, kYellow};
  constexpr int jars = 4;
  for (int i = 0; i < jars; ++i) {
    // Jars stand in the middles of equal parts of the shelf. i * 2 % 3 runs 0, 2, 1, 0 and gives
    // heights of 0.13, 0.21, 0.17 and 0.13, so that neighbours differ. The lid below starts at
    // this height.
    const float x = -width / 2 + width * (float(i) + 0.5f) / jars, tall = 0.13f + 0.04f * float(i * 2 % 3);
    const Vector3 foot{x, 0.06f, 0.14f};
    shelf.Of(colors[size_t(i) % 4])
        .Lathe(foot, std::array<Vector2, 3>{{{0.075f, 0}, {0.075f, tall}, {0, tall}}}, 12);
    shelf.Of("#8A5A38").Lathe(foot + Vector3{0, tall, 0},
                              std::array<Vector2, 3>{{{0.085f, 0}, {0.085f, 0.035f}, {0, 0.035f}}}, 12);
  }
  return WithoutBack(shelf);
}

// What one eats from every day, and herbs.
Shape DishShelf(float width) {
  constexpr float top = 0.06f, middle = 0.14f;
  Shape shelf;
  shelf.Of(kOak).SoftBox({-width / 2, 0, 0}, {width / 2, top, 0.28f}, 0.015f);
  for (int plate = 0; plate < 5; ++plate)
    shelf.Of(plate % 2 ? kTeal : kCream)
        .Lathe({-width * 0.32f, top + 0.032f * float(plate), middle},
               std::array<Vector2, 3>{{{0.08f, 0}, {0.13f, 0.03f}, {0, 0.03f}}}, 14);
  for (float side : {-1.f, 1.f}) {
    constexpr float tall = 0.13f;
    shelf.Of(side < 0 ? kCoral : kYellow)
        .Lathe({0.02f + 0.09f * side, top, middle},
               std::array<Vector2, 4>{{{0.05f, 0}, {0.07f, 0.04f}, {0.07f, tall}, {0.055f, tall}}}, 12);
  }
  shelf.Add(PottedPlant(3, 0.9f), {width * 0.34f, top, middle}, 0, 0.38f);
  return WithoutBack(shelf);
}

// A toy: rings on a stick, the largest below.
Shape RingTower() {
  // From the lowest ring to the highest.
  constexpr std::array<std::string_view, 5> colors = {kTeal, kYellow, kCoral, kCream, kTeal};
  constexpr float thick = 0.115f;
  Shape tower;
  tower.Of(kOak).Cylinder({}, 0.3f, 0.05f, 18);
  for (size_t i = 0; i < colors.size(); ++i) {
    // Radii shrink from 0.28 to 0.14. Rings are stacked by their thickness from the top of the
    // foot at 0.05, so they end at 0.625, just beneath the ball.
    const float wide = 0.28f - 0.035f * float(i);
    tower.Of(colors[i]).Lathe({0, 0.05f + thick * float(i), 0},
                              std::array<Vector2, 6>{{{wide - 0.05f, 0},
                                                      {wide, thick * 0.25f},
                                                      {wide, thick * 0.75f},
                                                      {wide - 0.05f, thick},
                                                      {0.05f, thick},
                                                      {0, thick}}},
                              16);
  }
  tower.Of(kCoral).Ball({0, 0.72f, 0}, {0.085f, 0.085f, 0.085f}, 10);
  FootShade(tower, {}, 0.6f, 0.6f);
  return tower;
}

// Built of large blocks this morning, and not yet knocked over.
Shape Castle() {
  constexpr float size = 0.24f;
  Shape castle;
  // Positions count in blocks and not in units of the room. Lay wants the middle of a block, hence
  // the half: storey 0 is centred at 0.12 and storey 1 at 0.36.
  auto Put = [&](std::string_view color, float x, float z, int storey, float turn) {
    Lay(castle, color, {size, size, size}, {x * size, size * (float(storey) + 0.5f), z * size}, {0, turn, 0},
        0.02f);
  };
  Put(kTeal, -1.1f, 0, 0, 4), Put(kCoral, 0, -0.1f, 0, -3), Put(kYellow, 1.1f, 0, 0, 6);
  Put(kYellow, -1.1f, 0, 1, -8), Put(kCream, 1.1f, 0, 1, 3), Put(kCoral, 1.4f, 1.5f, 0, 30);
  // Roofs are lathed from their lower edge, so y is the number of blocks beneath: two for the
  // towers, one for the gate between them.
  for (const auto& [x, y, color] : {std::tuple{-1.1f, 2.f, kCoral}, {0.f, 1.f, kTeal}, {1.1f, 2.f, kTeal}})
    castle.Of(color).Lathe({x * size, y * size, 0},
                           std::array<Vector2, 3>{{{size * 0.56f, 0}, {size * 0.5f, 0.02f}, {0, size}}}, 16);
  FootShade(castle, {}, 0.9f, 0.4f);
  return castle;
}

// Low, with towels on it.
Shape TowelBench() {
  Shape bench;
  bench.Of(kOak).SoftBox({-0.5f, 0.4f, -0.2f}, {0.5f, 0.48f, 0.2f}, 0.02f);
  for (float side : {-0.42f, 0.42f}) bench.Box({side - 0.04f, 0, -0.16f}, {side + 0.04f, 0.4f, 0.16f});
  // The pile begins on the seat at 0.48: the first towel, 0.09 thick, has its middle at 0.525, and
  // each further one lies 0.09 higher and is turned by 6 degrees more.
  for (int i = 0; i < 3; ++i)
    Lay(bench, i % 2 ? kCream : kTeal, {0.36f, 0.09f, 0.28f}, {-0.24f, 0.525f + 0.09f * float(i), 0},
        {0, 6.f * float(i), 0}, 0.03f);
  bench.Of(kYellow).Cylinder({0.26f, 0.48f, 0}, 0.06f, 0.18f, 10);
  FootShade(bench, {}, 1, 0.4f);
  return bench;
}

// Six triangles of 60 degrees (1.0472 radians) around a tip at 1.7. The feet stand 0.7 from the
// middle, within the rug of 0.85.
Shape Tent() {
  Shape tent = RoundRug(0.85f, kPaleCoral, kCream);
  for (int side = 0; side < 6; ++side) {
    const float a = float(side) * 1.0472f, b = a + 1.0472f;
    // The sum of the two feet points outwards through the middle of the side; FaceToward gets it
    // as the direction in which the cloth has to look.
    const Vector3 top{0, 1.7f, 0}, left{0.7f * std::cos(a), 0.02f, 0.7f * std::sin(a)},
        right{0.7f * std::cos(b), 0.02f, 0.7f * std::sin(b)}, out = left + right;
    tent.Of(side % 2 ? kCream : kPaleTeal);
    // Replaces the colour chosen one line before: Of sets what the following faces are made of,
    // and the last call counts.
    if (side == 0) tent.Of("#6F5B4E");  // the way in
    FaceToward(tent, {left, right, top}, out);
    // Poles run past the tip to the opposite side, so their ends cross above the cloth.
    tent.Of(kOak).Beam(left, top + Vector3{-left.x * 0.2f, 0.3f, -left.z * 0.2f}, 0.045f, 0.045f);
  }
  return tent;
}

// Little flags on a string.
Shape Bunting(float width) {
  constexpr std::array<std::string_view, 4> colors = {kCoral, kYellow, kTeal, kCream};
  Shape flags;
  // As many whole flags as fit at 0.26 each: a width of 1.5 holds 5, which are then spread evenly
  // over the full width.
  const int count = int(width / 0.26f);
  for (int i = 0; i < count; ++i) {
    // x goes from -1 to 1 across the string and y follows its square, so the string hangs lowest
    // in the middle, at height 0, and rises to almost 0.3 at its ends.
    const float x = (float(i) + 0.5f) / float(count) * 2 - 1, y = 0.3f * x * x, at = x * width / 2;
    flags.Of(colors[size_t(i) % 4]);
    FaceToward(flags, {{at - 0.12f, y, 0.03f}, {at + 0.12f, y, 0.03f}, {at, y - 0.26f, 0.03f}}, {0, 0, 1});
  }
  return flags;
}

// Furniture that players don't colour.
Shape Painted(const Shape& shape, std::string_view color) {
  // Gives a fixed colour to the parts with a material other than kPlain and makes them plain.
  // Parts that are plain already keep their own colours. The loop copies each part, so the shape
  // passed in stays as it was.
  Shape painted;
  for (Part part : shape.parts) {
    if (part.material != kPlain)
      for (Vertex& corner : part.corners) corner.color = Color::Parse(color).value();
    part.material = kPlain;
    Shape alone;
    alone.parts.push_back(std::move(part));
    painted.Add(alone, Vector3());
  }
  return painted;
}

Shape FloorRug(float width, float depth, std::string_view color, Craft::Rug pattern = Craft::Rug::Diamonds) {
  return WithPile(Painted(Rug(width, depth, pattern), color));
}

// Keys, letters and flowers lie on it.
Shape Console() {
  constexpr float half = 0.56f, deep = 0.18f, high = 0.86f;
  Shape console, boxes;
  console.Of(kOak).SoftBox({-half, high - 0.08f, -deep}, {half, high, deep}, 0.025f);
  console.SoftBox({-half + 0.06f, 0.2f, -deep + 0.03f}, {half - 0.06f, 0.26f, deep - 0.03f}, 0.02f);
  for (float x : {-half + 0.08f, half - 0.08f})
    for (float z : {-deep + 0.06f, deep - 0.06f})
      console.Box({x - 0.035f, 0, z - 0.035f}, {x + 0.035f, high - 0.05f, z + 0.035f});
  for (const auto& [x, color] : {std::pair{-0.24f, kPaleCoral}, {0.14f, kPaleTeal}})
    Lay(boxes, color, {0.34f, 0.24f, 0.24f}, {x, 0.38f, 0}, {}, 0.04f);
  // Smoothed on their own, so that the wooden frame keeps its edges. They stand on the lower
  // board: 0.26 plus half their height of 0.24 makes the 0.38 above.
  console.Add(Smooth(boxes));
  console.Add(Sunflowers(), {-0.34f, high, 0}, 0, 1.1f);
  console.Of(kTeal).Lathe({0.08f, high, 0.02f},
                          std::array<Vector2, 4>{{{0.06f, 0}, {0.14f, 0.07f}, {0.12f, 0.07f}, {0, 0.03f}}},
                          14);
  console.Of(kYellow).Ball({0.08f, high + 0.06f, 0.02f}, {0.05f, 0.03f, 0.04f}, 6);
  console.Add(Painted(DrawFurnishing("table lamp", {}), kCream), {0.36f, high, 0}, 0, 0.8f);
  return console;
}

// Of the lamp that stands on it, on the wall behind.
Shape ConsoleGlow() {
  // The same x at which Console sets its lamp. The glow has to be hung with the console's turn and
  // place along the wall, or it would no longer be behind the lamp.
  constexpr float lamp = 0.36f, half = 0.85f;
  Shape glow;
  glow.Of("art/lamplight")
      .PictureQuad({lamp - half, half, 0.03f}, {lamp + half, half, 0.03f}, {lamp + half, -half, 0.03f},
                   {lamp - half, -half, 0.03f});
  return glow;
}

// Seen from the side, where one knows them.
Shape PairOfShoes(std::string_view color, float high = 0.12f) {
  // `high` is the top of the shaft: 0.12 makes shoes, the 0.27 in ShoeRack makes boots. Below 0.12
  // the outline would bend back under its instep point.
  constexpr float half = 0.048f, apart = 0.07f, sole = 0.035f;
  const std::array<Vector2, 8> upper = {{{-0.125f, sole},
                                         {0.125f, sole},
                                         {0.135f, 0.06f},
                                         {0.1f, 0.085f},
                                         {0.03f, 0.1f},
                                         {-0.012f, 0.12f},
                                         {-0.03f, high},
                                         {-0.13f, high}}};
  Shape pair;
  // Offset by 0.012 in opposite directions, so that seen from the side one shoe does not hide
  // behind the other.
  for (const auto& [x, z] : {std::pair{-0.012f, -apart}, {0.012f, apart}}) {
    Shape shoe;
    shoe.Of(color).Prism(upper, -half, half);
    shoe.Of(kCream).SoftBox({-0.138f, 0, -half - 0.008f}, {0.145f, sole + 0.005f, half + 0.008f}, 0.015f);
    shoe.Of("#5A4634").Box({-0.118f, high - 0.01f, 0.012f - half}, {-0.042f, high + 0.002f, half - 0.012f});
    pair.Add(shoe, {x, 0, z});
  }
  return pair;
}

// With a flap, a pocket and a buckle on both sides: nobody knows how it will lie.
Shape Satchel() {
  // Flap, pocket and buckle are boxes that go right through the bag, each a little deeper than the
  // one before: 0.118, 0.12 and 0.13 against 0.1. That way they show on both sides without being
  // made twice.
  constexpr float half = 0.19f, high = 0.34f, deep = 0.1f;
  Shape satchel;
  satchel.Of(kCoral).SoftBox({-half, 0, -deep}, {half, high, deep}, 0.05f);
  satchel.Of(kTeal).SoftBox({-half - 0.012f, 0.17f, -deep - 0.018f},
                            {half + 0.012f, high + 0.02f, deep + 0.018f}, 0.045f);
  satchel.Of(kCream).SoftBox({-0.12f, 0.03f, -deep - 0.02f}, {0.12f, 0.14f, deep + 0.02f}, 0.02f);
  satchel.Of(kYellow).SoftBox({-0.035f, 0.13f, -deep - 0.03f}, {0.035f, 0.2f, deep + 0.03f}, 0.012f);
  for (float x : {-0.07f, 0.07f})
    satchel.Of(kOak).SoftBox({x - 0.015f, high, -0.02f}, {x + 0.015f, high + 0.07f, 0.02f}, 0.01f);
  satchel.SoftBox({-0.085f, high + 0.055f, -0.022f}, {0.085f, high + 0.09f, 0.022f}, 0.012f);
  return Smooth(satchel);
}

// Rolled up, for whoever gets cold.
Shape BasketOfBlankets() {
  constexpr float rim = 0.42f, thick = 0.13f;
  Shape basket = Painted(DrawFurnishing("basket", {}), "#D9AE72");
  for (const auto& [x, z, high, color] : {std::tuple{-0.17f, 0.07f, 0.2f, kCoral},
                                          {0.13f, 0.12f, 0.13f, kYellow},
                                          {0.06f, -0.15f, 0.25f, kTeal}}) {
    // Height above the floor, whereas the profile below starts at 0.2 inside the basket and so
    // subtracts that again. For high = 0.2 the roll ends at 0.62, and its pale end is laid 0.002
    // above.
    const float top = rim + high;
    basket.Of(color).Lathe(
        {x, 0.2f, z},
        std::array<Vector2, 4>{
            {{thick, 0}, {thick, top - 0.23f}, {thick - 0.03f, top - 0.2f}, {0, top - 0.2f}}},
        16);
    basket.Of(kCream).Lathe({x, top + 0.002f, z}, std::array<Vector2, 2>{{{0.07f, 0}, {0.045f, 0.001f}}}, 14);
  }
  FootShade(basket, {}, 0.75f, 0.75f);
  return basket;
}

// Square, so low that nothing is hidden behind it.
Shape Pouf(std::string_view color) {
  constexpr float half = 0.32f, high = 0.33f;
  Shape pouf, base;
  base.Of(color).SoftBox({-half, 0, -half}, {half, 0.24f, half}, 0.06f);
  pouf.Add(Smooth(base));
  AddPad(pouf, color, kCream, {-half - 0.01f, 0.2f, -half - 0.01f}, {half + 0.01f, high, half + 0.01f});
  FootShade(pouf, {}, 2 * half, 2 * half);
  return pouf;
}

// Lower than the bed that it stands before, with a blanket for cold nights and a book for the others.
Shape Ottoman() {
  constexpr float half = 0.78f, deep = 0.29f, foot = 0.09f, high = 0.4f;
  Shape ottoman;
  for (float x : {-half + 0.1f, half - 0.1f})
    for (float z : {-deep + 0.08f, deep - 0.08f})
      ottoman.Of(kOak).Lathe({x, 0, z}, std::array<Vector2, 3>{{{0.04f, 0}, {0.06f, foot}, {0, foot}}}, 10);
  Shape seat;
  seat.Of(kCoral).SoftBox({-half, foot, -deep}, {half, 0.3f, deep}, 0.04f);
  ottoman.Add(Smooth(seat));
  // Two cushions centred at -0.39 and 0.39, each 0.01 short of its half on both sides, which
  // leaves a seam of 0.02 between them.
  for (float x : {-half / 2, half / 2})
    AddPad(ottoman, kCoral, kCream, {x - half / 2 + 0.01f, 0.27f, -deep}, {x + half / 2 - 0.01f, high, deep});
  // The folds lie on the cushions at 0.4, 0.055 apart, turned by -4, 0 and 4 degrees.
  for (int fold = 0; fold < 3; ++fold)
    Lay(ottoman, fold == 1 ? kCream : kYellow, {0.5f, 0.06f, 0.4f},
        {-0.36f, high + 0.04f + 0.055f * float(fold), 0}, {0, 4.f * float(fold) - 4, 0}, 0.025f);
  Lay(ottoman, kTeal, {0.3f, 0.05f, 0.22f}, {0.36f, high + 0.035f, 0.02f}, {0, 18, 0}, 0.012f);
  FootShade(ottoman, {}, 2 * half, 2 * deep);
  return ottoman;
}

// Somebody has just come home from school.
Shape ShoeRack() {
  constexpr float half = 0.5f, deep = 0.18f, high = 0.36f;
  Shape rack;
  for (float y : {0.08f, high}) rack.Of(kOak).SoftBox({-half, y, -deep}, {half, y + 0.045f, deep}, 0.015f);
  for (float x : {-half, half - 0.05f}) rack.SoftBox({x, 0, -deep}, {x + 0.05f, high, deep}, 0.015f);
  constexpr std::array<std::string_view, 3> colors = {kTeal, kCoral, kYellow};
  // The lower board begins at 0.08 and is 0.045 thick, so its shoes stand at 0.125. Boots and
  // satchel stand on the upper one at 0.36 + 0.045.
  for (size_t i = 0; i < colors.size(); ++i)
    rack.Add(PairOfShoes(colors[i]), {0.3f * (float(i) - 1), 0.125f, 0.02f});
  rack.Add(PairOfShoes(kYellow, 0.27f), {-0.3f, high + 0.045f, 0});
  rack.Add(Satchel(), {0.24f, high + 0.045f, 0}, 6);
  return rack;
}

// For long evenings by the fire: wool, needles and a jumper that grows.
Shape Knitting() {
  Shape corner;
  corner.Add(Painted(DrawFurnishing("basket", {}), "#D9AE72"), {-0.06f, 0, -0.08f}, 0, 0.9f);
  // Three balls look out of the basket; the last lies on the floor beside it, where its middle is
  // as high as its radius of 0.13.
  for (const auto& [x, y, z, color] : {std::tuple{-0.2f, 0.46f, -0.04f, kCoral},
                                       {0.07f, 0.46f, -0.18f, kTeal},
                                       {0, 0.47f, 0.08f, kYellow},
                                       {0.36f, 0.13f, 0.2f, kCoral}}) {
    Shape ball;
    ball.Of(color).Ball({}, {0.13f, 0.13f, 0.13f}, 14);
    corner.Add(ball, {x, y, z});
  }
  // Both needles start from one point in the wool and lean to different sides, with a knob just
  // above each end.
  for (const float lean : {-0.12f, 0.16f}) {
    corner.Of(kOak).Beam({0.02f, 0.44f, 0}, {0.02f + lean, 0.86f, -0.06f}, 0.035f, 0.035f);
    corner.Of(kCream).Ball({0.02f + lean, 0.88f, -0.06f}, {0.035f, 0.035f, 0.035f}, 8);
  }
  Lay(corner, kTeal, {0.4f, 0.05f, 0.28f}, {-0.18f, 0.045f, 0.36f}, {0, 24, 0}, 0.012f);
  Lay(corner, kYellow, {0.34f, 0.05f, 0.25f}, {-0.17f, 0.095f, 0.36f}, {0, 8, 0}, 0.012f);
  FootShade(corner, {-0.06f, 0.03f, -0.08f}, 0.7f, 0.7f);
  return corner;
}

Shape BreakfastTable() {
  Shape group = Painted(Table(1.05f, 1.05f, 0.82f, {.modern = true}), kOak);
  // One chair is built once and set at both sides, turned by 90 and 270 degrees so that they face
  // each other across the table.
  const Shape chair = Painted(Chair({.modern = true}), kCoral);
  group.Add(chair, {-0.72f, 0, 0}, 90);
  group.Add(chair, {0.72f, 0, 0}, 270);
  group.Add(PottedPlant(3, 1), {0, 0.82f, 0}, 0, 0.34f);
  FootShade(group, {}, 1.9f, 0.8f);
  return group;
}

// Just brought from the market.
Shape Groceries() {
  Shape crate;
  crate.Of("#7A6450").Box({-0.4f, 0.04f, -0.24f}, {0.4f, 0.26f, 0.24f});
  for (float y : {0.f, 0.15f})
    for (float z : {-0.27f, 0.27f}) crate.Of(kOak).Box({-0.44f, y, z - 0.02f}, {0.44f, y + 0.12f, z + 0.02f});
  for (float y : {0.f, 0.15f})
    for (float x : {-0.42f, 0.42f}) crate.Box({x - 0.02f, y, -0.27f}, {x + 0.02f, y + 0.12f, 0.27f});
  constexpr std::string_view leaves = "#6FA34A";
  for (int i = 0; i < 6; ++i) {  // tomatoes
    // Two columns by i % 2 and three rows by the whole-number division i / 2, at z of -0.15,
    // -0.005 and 0.14. The height changes with i % 3 so that they don't lie like tiles.
    const Vector3 at{-0.27f + 0.15f * float(i % 2), 0.29f + 0.015f * float(i % 3),
                     0.145f * float(i / 2) - 0.15f};
    crate.Of("#E4523C").Ball(at, {0.085f, 0.075f, 0.085f}, 10);
    crate.Of(leaves).Lathe(at + Vector3{0, 0.068f, 0}, std::array<Vector2, 2>{{{0.035f, 0}, {0, 0.018f}}}, 5);
  }
  // Three flattened balls, each smaller, paler and higher than the one before, so that the inner
  // leaves look out at the top.
  for (const auto& [size, color, up] : {std::tuple{0.155f, leaves, 0.f},
                                        {0.125f, std::string_view("#8DBF5E"), 0.05f},
                                        {0.08f, std::string_view("#B5D884"), 0.11f}})
    crate.Of(color).Ball({0.06f, 0.3f + up, 0.07f}, {size, size * 0.72f, size}, 9);  // a lettuce
  for (int i = 0; i < 3; ++i) {  // carrots, their green hanging over the rim
    Shape carrot;
    carrot.Of("#F08A3C").Lathe(
        {}, std::array<Vector2, 4>{{{0, -0.28f}, {0.035f, -0.12f}, {0.05f, 0}, {0, 0.02f}}}, 9);
    for (float lean : {-0.05f, 0.f, 0.05f})
      carrot.Of(leaves).Beam({0, 0, 0}, {lean, 0.19f, lean / 2}, 0.022f, 0.022f);
    // Carrots are modelled hanging, tip down and green up. Tipping them by 78 degrees lays them
    // almost flat in the crate.
    crate.Add(carrot, engine::Placement(
                          {0.3f - 0.035f * float(i), 0.31f + 0.02f * float(i % 2), 0.14f - 0.11f * float(i)},
                          engine::Quaternion::FromEuler({78, 0, 8.f * float(i) - 10}), Vector3::One()));
  }
  return crate;
}

// Its back leans towards -z.
Shape Stepladder() {
  Shape ladder;
  constexpr float high = 1.5f, wide = 0.3f, deep = 0.42f;
  // At the top the legs stand at 0.8 of their distance from the middle; the front pair leans back
  // from z = 0.42 to 0.04 and the other pair mirrors it.
  for (float side : {-wide, wide}) {
    ladder.Of(kCoral).Beam({side, 0, deep}, {side * 0.8f, high, 0.04f}, 0.07f, 0.07f);
    ladder.Of(kOak).Beam({side, 0, -deep}, {side * 0.8f, high, -0.04f}, 0.06f, 0.06f);
  }
  // Shares of the height. The steps follow the leaning front legs: deep * (1 - up) is 0.315, 0.21
  // and 0.105 for the three.
  for (float up : {0.25f, 0.5f, 0.75f})
    ladder.Of(kCream).SoftBox({-wide, up * high - 0.025f, deep * (1 - up) - 0.08f},
                              {wide, up * high + 0.025f, deep * (1 - up) + 0.12f}, 0.015f);
  ladder.Of(kOak).SoftBox({-wide, high, -0.17f}, {wide, high + 0.06f, 0.17f}, 0.02f);
  return ladder;
}

// The label is an open ring slightly wider than the pot, and the paint a disc at 0.27, beneath the
// rim at 0.3, so that it is seen inside.
void AddPaintPot(Shape& shape, const Vector3& foot, std::string_view color) {
  shape.Of("#D2DCE4").Lathe(foot, std::array<Vector2, 3>{{{0.15f, 0}, {0.16f, 0.3f}, {0.135f, 0.3f}}}, 14);
  shape.Of(kCream).Lathe(foot, std::array<Vector2, 2>{{{0.163f, 0.08f}, {0.165f, 0.22f}}}, 14);
  shape.Of(color).Lathe(foot + Vector3{0, 0.27f, 0}, std::array<Vector2, 2>{{{0.14f, 0}, {0, 0}}}, 14);
}

// Pots, a tray and a roller on the sheet that keeps the floor clean.
Shape PaintersCorner() {
  Shape corner;
  Lay(corner, "#F6EEDF", {1.7f, 0.02f, 1.3f}, {0, 0.01f, 0}, {0, 12, 0}, 0.005f);
  Lay(corner, "#E9DDC8", {0.5f, 0.03f, 1.2f}, {0.66f, 0.02f, -0.1f}, {0, 18, 0}, 0.01f);
  corner.Add(Stepladder(), {-0.3f, 0.02f, -0.16f}, 24);
  AddPaintPot(corner, {0.32f, 0.03f, -0.3f}, kTeal);
  AddPaintPot(corner, {0.62f, 0.03f, 0.02f}, kYellow);
  // On top of the ladder, which ends at 1.56 and stands 0.02 up on the sheet. Whoever changes the
  // height in Stepladder has to move this pot as well.
  AddPaintPot(corner, {-0.36f, 1.58f, -0.19f}, kCoral);
  Lay(corner, "#9FB3BF", {0.44f, 0.07f, 0.32f}, {0.22f, 0.06f, 0.36f}, {0, -14, 0}, 0.02f);
  Lay(corner, kTeal, {0.34f, 0.02f, 0.24f}, {0.22f, 0.1f, 0.36f}, {0, -14, 0}, 0.005f);
  corner.Of(kCream).Beam({0.06f, 0.17f, 0.32f}, {0.34f, 0.17f, 0.38f}, 0.11f, 0.11f);
  corner.Of(kCoral).Beam({0.2f, 0.17f, 0.4f}, {0.16f, 0.14f, 0.72f}, 0.05f, 0.05f);
  return corner;
}

// Boxes are 0.8 as high as wide. The mark is put on front and back, as the turn decides which of
// them one sees.
void AddMovingBox(Shape& shape, const Vector3& foot, float size, float turn, std::string_view mark) {
  Shape box;
  const float half = size / 2, high = size * 0.8f;
  box.Of("#D9AE78").SoftBox({-half, 0, -half}, {half, high, half}, 0.025f);
  box.Of("#F3E0BC").Box({-0.05f, high - 0.14f, -half - 0.004f}, {0.05f, high + 0.004f, half + 0.004f});
  for (float side : {-1.f, 1.f})
    box.Of(mark).Box({-0.11f, high * 0.25f, side > 0 ? half : -half - 0.006f},
                     {0.11f, high * 0.55f, side > 0 ? half + 0.006f : -half});
  shape.Add(box, foot, turn);
}

// Somebody can hardly wait to move in.
Shape MovingBoxes() {
  Shape pile;
  AddMovingBox(pile, {-0.22f, 0, -0.16f}, 0.66f, 8, kTeal);
  // Stands on the first box, whose height is 0.66 * 0.8 = 0.528. The plant is set at 0.42 for the
  // same reason, on the third box with its 0.416.
  AddMovingBox(pile, {-0.2f, 0.54f, -0.17f}, 0.5f, -14, kCoral);
  AddMovingBox(pile, {0.36f, 0, 0.22f}, 0.52f, 30, kYellow);
  pile.Add(PottedPlant(3, 1), {0.37f, 0.42f, 0.22f}, 0, 0.42f);
  return pile;
}

// A break between two coats of paint.
Shape LunchBreak() {
  Shape lunch;
  Lay(lunch, "#C99A63", {0.62f, 0.42f, 0.46f}, {0, 0.21f, 0}, {0, 8, 0}, 0.02f);
  for (float y : {0.14f, 0.28f}) Lay(lunch, "#A97A48", {0.64f, 0.03f, 0.48f}, {0, y, 0}, {0, 8, 0}, 0.005f);
  Lay(lunch, kCoral, {0.3f, 0.2f, 0.12f}, {-0.12f, 0.52f, -0.1f}, {0, 16, 0}, 0.03f);  // a radio
  lunch.Of(kCream).Ball({-0.17f, 0.52f, -0.03f}, {0.06f, 0.06f, 0.02f}, 10);
  lunch.Of("#4B5054").Beam({0, 0.6f, -0.1f}, {0.08f, 0.84f, -0.12f}, 0.014f, 0.014f);
  lunch.Of(kTeal).Cylinder({0.18f, 0.42f, -0.06f}, 0.055f, 0.24f, 10);  // a flask
  lunch.Of(kCream).Cylinder({0.18f, 0.66f, -0.06f}, 0.045f, 0.05f, 10);
  Lay(lunch, "#F6EEDF", {0.26f, 0.015f, 0.2f}, {0.06f, 0.43f, 0.13f}, {0, -12, 0}, 0.003f);
  Lay(lunch, "#E5B76B", {0.16f, 0.06f, 0.1f}, {0.06f, 0.46f, 0.13f}, {0, 20, 0}, 0.02f);
  // Two seats beside the crate, each with its own shade, since the one added for the crate further
  // down does not reach them.
  for (const auto& [x, z, color] : {std::tuple{-0.66f, 0.2f, kYellow}, {0.62f, 0.34f, kTeal}}) {
    lunch.Of(color).Lathe(
        {x, 0, z}, std::array<Vector2, 4>{{{0.21f, 0}, {0.17f, 0.36f}, {0.17f, 0.38f}, {0, 0.38f}}}, 14);
    FootShade(lunch, {x, 0, z}, 0.4f, 0.4f);
  }
  FootShade(lunch, {}, 0.62f, 0.46f);
  return lunch;
}

// What the shop has delivered already.
Shape RolledRug() {
  Shape rug;
  // A roll is made upright around its middle and tipped by 90 degrees, so `at` is the centre and
  // its height has to equal the radius of 0.14 for the roll to touch the floor. The yellow bands
  // sit 0.5 from the middle, so rolls must be longer than that on both sides.
  auto Roll = [&](std::string_view color, const Vector3& at, float turn, float length) {
    Shape roll;
    roll.Of(color).Cylinder({0, -length / 2, 0}, 0.14f, length, 14);
    roll.Of(kCream).Cylinder({0, -length / 2 - 0.004f, 0}, 0.1f, length + 0.008f, 12);
    for (float y : {-0.5f, 0.5f}) roll.Of(kYellow).Cylinder({0, y, 0}, 0.146f, 0.07f, 14);
    rug.Add(roll, engine::Placement(at, engine::Quaternion::FromEuler({0, turn, 90}), Vector3::One()));
  };
  Roll(kTeal, {0, 0.14f, 0}, 0, 1.7f);
  Roll(kCoral, {0.05f, 0.14f, 0.29f}, 3, 1.5f);
  FootShade(rug, {0, 0, 0.14f}, 1.7f, 0.6f);
  return rug;
}

// Finds room for what nobody needs and everybody likes.
class Rest {
 public:
  // Starts with what the shell itself occupies. The shell is kept by reference and must outlive
  // this object, whereas its grounds are copied and may be added to.
  explicit Rest(const RoomShell& shell) : shell_(shell), taken_(shell.taken) {}
  // For furnished rooms: pieces that belong to no other are sorted by how they lie. Grounds in
  // rugs_ hinder only what is placed through Open, those in hung_ only FarBack, and those in
  // taken_ hinder everything that asks for room.
  Rest(const RoomShell& shell, const std::vector<Placed>& placed, const Style& style) : Rest(shell) {
    for (const Placed& piece : placed) {
      const std::string& place = piece.item->place;
      if (piece.belongsTo < 0)
        (place == "below" ? rugs_ : place == "hung" ? hung_ : taken_).push_back(GroundBelow(piece, style));
      if (place == "beside" && shell.kind == "LR") taken_.back().front += 1;       // one sees the lamp
      if (place == "opposite" && shell.kind == "LR") taken_.back().front += 1.3f;  // and the television
      if (place == "side" && shell.kind == "BDR") taken_.back().front += 1.2f;     // and the wardrobe's doors
    }
    if (shell.kind != "KT") return;
    // The counter along the outer wall; -9 and 9 merely reach past both side walls, and past the
    // wall itself.
    taken_.push_back({-9, 9, -9, -shell.deep + kCounterDepth});
    taken_.push_back({-kIslandWidth / 2, kIslandWidth / 2, kIslandZ - 0.42f, kIslandZ + 0.48f});
  }

  // Where most of the floor is free, if the thing leaves a way around it. Others keep away from it.
  std::optional<Vector3> Open(float radius, float apart = 0, float onRugs = 0) {
    constexpr float way = 0.05f;
    const auto [best, widest] = Widest(onRugs);
    // Widest measures a circle around the place, but a square is taken below, widened by `apart`.
    // That distance therefore binds what comes later and plays no part in finding this place.
    if (widest < radius + way) return std::nullopt;
    const float reach = radius + apart;
    taken_.push_back({best.x - reach, best.x + reach, best.z - reach, best.z + reach});
    return best;
  }
  bool InTheOpen(Shape& all, const Shape& thing, float radius, float apart = 0) {
    const std::optional<Vector3> place = Open(radius, apart);
    if (place) all.Add(thing, *place);
    return place.has_value();
  }

  // Nothing stands before what the room is about.
  void KeepFreeBefore(const Placed& bed) {
    constexpr float wide = 0.95f;
    // A lane 1.9 wide from the middle of the piece to the inner wall. Things that are meant to
    // stand in it must be placed before this call.
    taken_.push_back({bed.at.x - wide, bed.at.x + wide, bed.at.z, shell_.deep});
  }

  // At a side wall, as far back as possible: whatever is tall hides nothing there.
  std::optional<Vector3> FarBack(float radius) {
    constexpr float step = 0.1f, nearest = 0.9f;
    // Steps away from the outer wall and tries the seen side first at each distance, so a place
    // further back on the other side wins over a nearer one on the seen side.
    for (float z = radius - shell_.deep; z <= shell_.deep - radius; z += step)
      for (float side : {shell_.seen, -shell_.seen}) {
        // Nearer than z = 0.9 the seen wall alone is tried, and that only in rooms without a fire.
        if ((side != shell_.seen || !shell_.fires.empty()) && z > nearest) continue;
        const float x = side * (shell_.half - radius);
        const Ground ground{x - radius, x + radius, z - radius, z + radius};
        auto Overlaps = [&](const Ground& other) { return other.Overlaps(ground); };
        // What stands here may be tall, so unlike the other searches this one also avoids bright
        // places and whatever hangs on the wall.
        if (IsTaken(ground) || std::ranges::any_of(shell_.bright, Overlaps) ||
            std::ranges::any_of(hung_, Overlaps))
          continue;
        taken_.push_back(ground);
        return Vector3{x, 0, z};
      }
    return std::nullopt;
  }

  // There, if nothing else is.
  bool Take(const Vector3& at, float radius) {
    // A square around the place. Walls are not tested, so the caller has to choose a place within
    // the room.
    const Ground ground{at.x - radius, at.x + radius, at.z - radius, at.z + radius};
    if (IsTaken(ground)) return false;
    taken_.push_back(ground);
    return true;
  }
  bool Exactly(Shape& all, const Shape& thing, const Vector3& at, float radius) {
    const bool isFree = Take(at, radius);
    if (isFree) all.Add(thing, at);
    return isFree;
  }

  // Who cooks walks between stove and island.
  void KeepKitchenClear() { taken_.push_back({-9, 9, -shell_.deep, kIslandZ}); }

  // Who stands in the room has buttons there.
  void KeepViewClear() { taken_.push_back({-1.2f, 1.2f, -0.6f, shell_.deep}); }

  // For somebody who stands there a while: as near as possible to those who look in, so that nothing hides
  // him, and beside whoever stands in the room.
  std::optional<Vector3> FreePlace() {
    constexpr float shoulders = 0.42f, step = 0.1f, middle = 0.75f;
    for (float z = shell_.deep - 2 * shoulders; z > -shell_.deep; z -= step)
      for (float x = shell_.half - 2 * shoulders; x >= std::min(middle, shell_.half - 2 * shoulders);
           x -= step)
        for (float side : {-shell_.seen, shell_.seen})
          if (const Ground ground{side * x - shoulders, side * x + shoulders, z - shoulders, z + shoulders};
              !IsTaken(ground)) {
            // The place is reserved although nothing is added to a shape; the caller gets the
            // point on the floor.
            taken_.push_back(ground);
            return Vector3{side * x, 0, z};
          }
    return std::nullopt;
  }

  // With its back to a side wall, as near as possible to who looks in. Returns how far along.
  std::optional<float> AtWall(Shape& all, const Shape& thing, float side) {
    constexpr float step = 0.1f;
    // The thing is turned by a quarter at the wall, so its depth counts across the room and its
    // width along it. That is why x uses half.z and z uses half.x below.
    const Vector3 half = thing.Extent().Size() * 0.5f;
    const float x = side * (shell_.half - half.z);
    for (float z = shell_.deep - half.x - step; z > half.x - shell_.deep; z -= step) {
      const Ground ground{x - half.z, x + half.z, z - half.x, z + half.x};
      if (IsTaken(ground)) continue;
      // The foot shade goes on a copy after measuring, so it doesn't widen the ground. It is
      // limited to 1 by 0.5 even for larger things.
      Shape shaded = thing;
      FootShade(shaded, {}, std::min(2 * half.x, 1.f), std::min(2 * half.z, 0.5f));
      all.Add(shaded, {x, 0, z}, 180 + 90 * side);
      taken_.push_back(ground);
      return z;
    }
    return std::nullopt;
  }

  // At the end of a bed, where a rug may lie already.
  void AtFoot(Shape& all, const Shape& thing, const Placed& bed, const Style& style) {
    constexpr float gap = 0.14f;
    const engine::Quaternion turned = engine::Quaternion::FromEuler({0, bed.turn, 0});
    // Turning the size swaps width and depth for a bed that stands sideways and may make them
    // negative, hence the absolute values below.
    const Vector3 size = thing.Extent().Size(), half = turned * size * 0.5f;
    const float away = (ItemShape(*bed.item, style).Extent().Size().z + size.z) / 2 + gap,
                x = std::abs(half.x), z = std::abs(half.z);
    const Vector3 at = bed.at + turned * Vector3{0, 0, away};
    const Ground ground{at.x - x, at.x + x, at.z - z, at.z + z};
    // Rugs are kept in rugs_ and so don't count here. If the thing would reach through a wall or
    // into something else, the bed simply goes without it.
    if (std::abs(at.x) + x > shell_.half || std::abs(at.z) + z > shell_.deep || IsTaken(ground)) return;
    all.Add(thing, at, bed.turn);
    taken_.push_back(ground);
  }

  // Corners at the outer wall come first, and of each pair the one on the seen side. The corner
  // found is taken at once, so repeated calls work through the remaining ones.
  std::optional<Vector3> Corner(float radius) {
    for (const auto& [x, z] :
         {std::pair{shell_.seen, -1.f}, {-shell_.seen, -1.f}, {shell_.seen, 1.f}, {-shell_.seen, 1.f}}) {
      const Vector3 at{x * (shell_.half - radius), 0, z * (shell_.deep - radius)};
      const Ground ground{at.x - radius, at.x + radius, at.z - radius, at.z + radius};
      if (IsTaken(ground)) continue;
      taken_.push_back(ground);
      return at;
    }
    return std::nullopt;
  }
  void InCorner(Shape& all, const Shape& thing, float radius) {
    if (const std::optional<Vector3> place = Corner(radius)) all.Add(thing, *place);
  }

 private:
  bool IsTaken(const Ground& ground) const {
    return std::ranges::any_of(taken_, [&](const Ground& other) { return ground.Overlaps(other); });
  }

  // Tries a grid of 0.1 over the floor and returns the point with the greatest distance to walls
  // and occupied grounds, together with that distance. Of equal points the first one stays. If
  // nothing is free the distance is 0, which Open rejects.
  std::pair<Vector3, float> Widest(float onRugs) const {
    std::vector<Ground> taken = taken_;
    // Rugs shrink by onRugs on each side, which lets a thing overlap their edge by that much; with
    // 0 they are as closed as furniture.
    for (const Ground& rug : rugs_)
      taken.push_back({rug.left + onRugs, rug.right - onRugs, rug.back + onRugs, rug.front - onRugs});
    Vector3 best;
    float widest = 0;
    for (float x = -shell_.half; x < shell_.half; x += 0.1f) {
      for (float z = -shell_.deep; z < shell_.deep; z += 0.1f) {
        float reach = std::min(shell_.half - std::abs(x), shell_.deep - std::abs(z));
        // The larger of the two differences is the distance beside the ground, and 0 lets a point
        // level with it count as no distance in that direction. Inside the ground both are 0, and
        // so is hypot.
        for (const Ground& other : taken)
          reach = std::min(reach, std::hypot(std::max({other.left - x, x - other.right, 0.f}),
                                             std::max({other.back - z, z - other.front, 0.f})));
        if (reach > widest) widest = reach, best = {x, 0, z};
      }
    }
    return {best, widest};
  }

  const RoomShell& shell_;
  std::vector<Ground> taken_, hung_, rugs_;  // what stands at a wall may stand on a rug
};

}  // namespace

// Adds to a furnished room what players didn't choose. Shapes are gathered by where they are hung
// or lie, while signatures are just named places with turn and scale. The order is one of
// priority: the pieces of `placed` are known to Rest first, then come the things that the room is
// about, then fillers, and last the place for a visitor. In bedrooms `placed` must not be empty,
// and its first piece is taken for the bed.
Decorated Trimmings(const RoomShell& shell, std::string_view items, const std::vector<Placed>& placed,
                    const Style& style) {
  const Taste& taste = kTastes.at(items);
  Shape all, hung, opposite, light;
  std::vector<SignaturePlace> signatures;
  Rest rest(shell, placed, style);
  const bool isWet = items == "KT" || items == "BTH" || items == "LD";
  const bool hasBlinds = isWet || items == "HW";
  const float rail = hasBlinds ? 0.12f : kAboveWindow;
  for (const Opening& window : shell.windows)
    signatures.push_back({.kind = hasBlinds ? "Blind" : "Drapes",
                          .at = {window.at, window.sill + window.height + rail, -shell.deep},
                          .scale = {window.width / kSignatureWindow, 1, 1}});
  if (!hasBlinds && !shell.windows.empty()) AddBays(signatures, shell);
  auto Stand = [&](std::string_view kind, const std::optional<Vector3>& place) {
    if (place) signatures.push_back({.kind = kind, .at = *place});
    return place.has_value();
  };
  // Mirrors and wardrobes have the wall for themselves.
  auto HangBeside = [&](const Shape& thing, float along, float height) {
    const Bounds size = thing.Extent();
    const float half = size.Size().x / 2, wall = shell.seen * shell.half;
    const Ground place{wall - 0.3f, wall + 0.3f, along - half, along + half};
    auto Hides = [&](const Placed& piece) {
      // Compares the piece's upper edge with the lower edge of what is to be hung. Lower furniture
      // may stand beneath it; Hang then still checks the bright places.
      return piece.at.y + ItemShape(*piece.item, style).Extent().max.y > height + size.min.y &&
             GroundBelow(piece, style).Overlaps(place);
    };
    if (std::ranges::none_of(placed, Hides)) Hang(hung, thing, shell, along, height);
  };
  // Across from there, as near as possible to the window.
  auto HangOpposite = [&](const Shape& thing, float height) {
    const float half = thing.Extent().Size().x / 2 + 0.1f, wall = -shell.seen * shell.half;
    // Keeps clear of the corner at the outer wall, in kitchens of the counter that runs along
    // there.
    const float corner = items == "KT" ? kCounterDepth + 0.2f : 0.5f;
    // Unlike HangBeside this has no fixed place but moves along in steps of 0.1 until one is free.
    // If none is, nothing is hung.
    for (float along = half - shell.deep + corner; along < shell.deep - half; along += 0.1f) {
      const Ground place{wall - 0.2f, wall + 0.2f, along - half, along + half};
      auto Overlaps = [&](const Ground& other) { return other.Overlaps(place); };
      auto Hides = [&](const Placed& piece) {
        return piece.at.y + ItemShape(*piece.item, style).Extent().max.y > height - 0.5f &&
               Overlaps(GroundBelow(piece, style));
      };
      if (std::ranges::any_of(shell.taken, Overlaps) || std::ranges::any_of(shell.bright, Overlaps) ||
          std::ranges::any_of(placed, Hides))
        continue;
      // Moved to its own middle first, because the pictures of Gallery lie unevenly around their
      // origin, and `along` was tested for a thing centred there.
      opposite.Add(thing.Moved({-thing.Extent().Center().x, 0, 0}),
                   {-shell.seen * (shell.half - 0.02f), height, along}, 180 - 90 * shell.seen);
      return;
    }
  };
  const bool isQuiet = items == "LR" || items == "BDR" || items == "DR";
  if (items == "BDR") {
    // Before KeepFreeBefore, whose lane starts at the middle of the bed and would refuse the
    // ottoman its place at the end.
    rest.AtFoot(all, Ottoman(), placed.front(), style);
    rest.KeepFreeBefore(placed.front());
  }
  // Chosen before the pictures, as PlaceForArt has to know which part of the outer wall this thing
  // hides.
  const std::optional<Vector3> corner = isQuiet ? rest.FarBack(kCornerReach) : std::nullopt;
  Stand("Corner", corner);
  HangOpposite(items == "KT" ? Clock() : Gallery(taste), 1.8f);
  if (isQuiet) {
    HangBeside(Frame(0.62f, 0.8f, kOak, taste.curtain, kYellow), 1.55f, 1.95f);
    HangBeside(Frame(0.5f, 0.5f, kCream, taste.accent, kCream), 2.3f, 2.15f);
    // Above a nightstand there is room for a small one; in dining rooms plants would hide it.
    if (const auto art = PlaceForArt(shell, placed, style, corner, items == "BDR" ? 0.75f : 1.15f))
      signatures.push_back(*art);
  }
  if (items == "LR" || items == "BDR") {
    constexpr float overlap = 0.5f, overRug = 0.02f;
    // The more floor is free, the larger they are.
    auto StandLargest = [&](std::string_view kind, float reach, std::initializer_list<float> sizes) {
      // Sizes have to be listed from the largest down, for the first that fits is taken. Up to
      // `overlap` of the edge of a rug may be covered, so the thing is raised slightly to lie
      // above it.
      for (const float size : sizes)
        if (Stand(kind, rest.Open(reach * size, 0, overlap))) {
          signatures.back().at.y = overRug;
          signatures.back().scale = {size, size, size};
          return;
        }
    };
    if (items == "LR" && !placed.empty()) {
      // The sign of x of the wall with the fire, or the wall across from the seen one if there is
      // none.
      const float fire = shell.fires.empty() ? -shell.seen : shell.fires[0];
      constexpr float warm = 1.1f;  // from the fire's middle, where one doesn't step over him
      if (const Vector3 at{fire * (shell.half - kFriendReach - 0.15f), 0, warm + kFriendReach};
          rest.Take(at, kFriendReach))
        signatures.push_back({.kind = "Friend", .at = at});
      constexpr float wide = 3.5f, pouf = 0.36f, apart = 0.85f, ahead = 2.75f;
      // They are tried before the lane in front of the sofa is closed below, which would refuse
      // them. Their middles are 0.85 apart and each takes 0.72, so the second fits beside the
      // first.
      if (shell.half > wide && placed.front().turn == 0)  // so low that one sees the sofa over them
        for (const auto& [side, color] : {std::pair{-1.f, kCoral}, {1.f, kTeal}}) {
          const Vector3 at = placed.front().at + Vector3{side * apart / 2 - 0.6f, 0, ahead + 0.1f * side};
          if (rest.Take(at, pouf)) all.Add(Pouf(color), at, 14 * side);
        }
      rest.KeepFreeBefore(placed.front());
    }
    if (items == "BDR") rest.InCorner(all, BasketOfBlankets(), 0.42f);
    StandLargest("Nook", kNookReach, {1.4f, 1.2f, 1, 0.85f});
    // In living rooms he may lie by the fire already. Otherwise he gets what the nook has left,
    // smaller if need be.
    if (std::ranges::find(signatures, "Friend", &SignaturePlace::kind) == signatures.end())
      StandLargest("Friend", kFriendReach, {1, 0.88f, 0.76f});
    constexpr float small = 0.62f;  // one sees the fire behind it
    if (items == "LR" && Stand("Pot", rest.Corner(kCornerReach)))
      signatures.back().scale = {small, small, small};
    constexpr float wide = 3.5f, reach = 0.62f, doors = 0.87f;
    if (items == "LR" && shell.half > wide && !shell.fires.empty())
      for (float away = 1.1f; away < 2 * wide; away += 0.1f)  // best on the fire's side
        if (rest.Exactly(all, Knitting(),
                         {shell.fires[0] * (shell.half - away), 0, shell.deep - reach - doors}, reach))
          break;
  }
  if (items == "DR") {
    // Added without asking Rest and not reported to it, so the table can stand on it and later
    // things are not kept away.
    all.Add(FloorRug(4.4f, 4, kTeal), {0, 0, 0.25f}, shell.arrangement == 1 ? 90.f : 0.f);
    HangBeside(Frame(0.9f, 0.7f, kOak, "#8FD0E8", kYellow), -1.9f, 1.95f);
    rest.InCorner(all, LeafyPlant(1.8f, kCream), 0.45f);
    Stand("Friend", rest.Open(kFriendReach));
  }
  if (items == "KT") {
    all.Add(FloorRug(2.4f, 0.9f, kPaleCoral), {-0.5f, 0, -1.35f});
    Hang(hung, DishShelf(0.95f), shell, 2.3f, 1.55f);
    Hang(hung, WallShelf(0.95f), shell, 2.3f, 2.1f);
    all.Add(Sunflowers(), {0.62f, kCounterHeight, kIslandZ});
    Lay(all, kOak, {0.5f, 0.04f, 0.32f}, {-0.4f, kCounterHeight + 0.02f, kIslandZ}, {0, 12, 0}, 0.01f);
    all.Of(kYellow).Ball({-0.45f, kCounterHeight + 0.09f, kIslandZ}, {0.07f, 0.06f, 0.06f}, 14);
    all.Of(kCoral).Ball({-0.28f, kCounterHeight + 0.1f, kIslandZ + 0.05f}, {0.065f, 0.065f, 0.065f}, 14);
    // The table comes with its rug and gets the widest free place, before the cat and the crate
    // ask for theirs.
    if (const std::optional<Vector3> table = rest.Open(0.95f)) {
      all.Add(RoundRug(1.15f, kPaleYellow, kCream), *table);
      all.Add(BreakfastTable(), *table);
      constexpr float apart = 0.9f;  // from the middle, so that the other rug has its own half
      if (std::abs(table->x) > apart)
        all.Add(FloorRug(2.2f, 1.3f, kTeal, Craft::Rug::Stripes),
                {std::copysign(shell.half - 1.5f, -table->x), 0, shell.deep - 1});
    } else {
      all.Add(FloorRug(3.1f, 1.7f, kTeal, Craft::Rug::Stripes), {0, 0, shell.deep - 1.3f});
    }
    rest.InTheOpen(all, SleepingCat(), 0.42f);
    rest.AtWall(all, Groceries(), -shell.seen);
  }
  if (items == "BTH") {
    constexpr float around = 0.95f;
    Shape island = RoundRug(around, kPaleCoral, kCream);
    island.Add(TowelBench(), Vector3());
    // As an island the bench needs a free circle of 0.95 and the margin around it. In smaller
    // bathrooms it goes to the wall, with a smaller rug laid before it whose edge stays 0.06 off
    // that wall.
    if (!rest.InTheOpen(all, island, around)) {
      constexpr float radius = 0.72f;
      if (const auto along = rest.AtWall(all, TowelBench(), -shell.seen))
        all.Add(RoundRug(radius, kTeal, kCream), {shell.seen * (radius + 0.06f - shell.half), 0, *along});
    }
    HangBeside(WallShelf(0.9f), -1.85f, 1.6f);
  }
  if (items == "HW") {
    if (const auto along = rest.AtWall(all, Console(), shell.seen)) {
      // Mirror and glow use the z that AtWall returned, so they hang wherever the console found
      // room. Without a console there is neither.
      const Vector3 wall{shell.seen * (shell.half - 0.02f), 0, *along};
      hung.Add(RoundMirror(0.36f, kReflection), wall + Vector3{0, 1.75f, 0.08f}, 180 + 90 * shell.seen);
      hung.Add(ConsoleGlow(), wall + Vector3{0, 1.25f, 0}, 180 + 90 * shell.seen);
    }
    rest.AtWall(all, ShoeRack(), -shell.seen);
  }
  if (shell.hasStair) {  // between the top of the stairs and the wall
    // A fixed place that is not reported to Rest.
    Stand("Pot", Vector3{shell.seen * (shell.half - kCornerReach), 0, shell.deep - kCornerReach});
  } else if (!isQuiet && items != "PR") {
    // Has to come before the search below, or the plant could stand between stove and island.
    if (items == "KT") rest.KeepKitchenClear();
    const bool isNarrow = shell.half < 2;  // one looks across such a room, over what stands in front
    const float size = isNarrow ? 0.6f : 0.78f;
    std::optional<Vector3> place;
    if (!isNarrow) place = rest.FarBack(kCornerReach * size);
    // Corner is called only if FarBack found nothing or was not tried. It reserves ground, so
    // calling it in advance would waste a corner.
    if (Stand("Pot", place ? place : rest.Corner(kCornerReach * size)))
      signatures.back().scale = {size, size, size};
  }
  if (items == "PR") {
    Hang(hung, Bunting(5.2f), shell, 0, 2.5f);
    Hang(hung, WallShelf(1.2f), shell, -1.95f, 1.3f);
    rest.InCorner(all, Tent(), 0.85f);
    rest.InTheOpen(all, RingTower(), 0.36f);
    rest.InCorner(all, Castle(), 0.55f);
  }
  if (items == "LD") {
    Hang(hung, WallShelf(1.2f), shell, 1.95f, 1.7f);
    all.Add(FloorRug(1.2f, 3, kTeal, Craft::Rug::Stripes), {0.25f * shell.seen, 0, 0.1f});
  }
  // Rooms with a stair get the glow from below further down instead of sun on the floor.
  if (!shell.hasStair) Sunlight(light, shell), SunlightFromDoor(light, shell);
  Shape sunny;
  SunlightOnWall(sunny, shell);
  if (shell.hasStair) GlowAboveStairs(sunny, shell);
  // FreePlace is asked at the very end, when all that stands in the room is known to Rest. An
  // earlier call would reserve the best ground near the viewer and push furniture aside.
  return {.things = all,
          .hung = hung,
          .opposite = opposite,
          .light = light,
          .outerLight = OuterWallShade(shell),
          .seenLight = SeenWallShade(shell),
          .sunnyLight = sunny,
          .signatures = signatures,
          .freePlace = rest.FreePlace()};
}

namespace {

// Lays a shade as large as the thing beneath its middle. The extent is measured first, since the
// shade itself becomes part of the shape.
Shape Shaded(Shape thing) {
  const Bounds extent = thing.Extent();
  const Vector3 middle = extent.Center(), size = extent.Size();
  FootShade(thing, {middle.x, 0, middle.z}, size.x, size.z);
  return thing;
}

}  // namespace

// The light that comes between the boards reaches neither the ceiling nor the ends of the room.
Shape Gloom(float width) {
  constexpr float ahead = 0.02f;
  Shape gloom;
  gloom.Of("art/shade")
      .PictureQuad({-width / 2, storeyHeight, ahead}, {width / 2, storeyHeight, ahead}, {width / 2, 0, ahead},
                   {-width / 2, 0, ahead});
  // Uses a band of the picture instead of its full height: v of 0 becomes 0.52 and 1 becomes 0.92.
  for (Vertex& corner : gloom.parts[0].corners) corner.uv.y = 0.52f + 0.4f * corner.uv.y;
  return gloom;
}

// Four quads form a ring from the walls to a rectangle of 0.3 the size of the room, which stays
// open in the middle. At 0.012 it lies beneath the sunlight, which SunlitPlace puts at 0.042.
Shape GloomOnFloor(const RoomShell& shell) {
  constexpr float y = 0.012f, lit = 0.3f;
  const float x = shell.half, z = shell.deep;
  const std::array<Vector3, 4> out = {{{-x, y, -z}, {x, y, -z}, {x, y, z}, {-x, y, z}}};
  Shape gloom;
  gloom.Of("art/shade");
  for (size_t i = 0; i < 4; ++i) {
    const Vector3 &from = out[i], &to = out[(i + 1) % 4];
    auto Inside = [&](const Vector3& at) { return Vector3{at.x * lit, y, at.z * lit}; };
    gloom.PictureQuad(from, to, Inside(to), Inside(from));
  }
  // Of was called once, so the four quads share the first part and this reaches all their corners.
  for (Vertex& corner : gloom.parts[0].corners) corner.uv.y = 0.3f + 0.5f * corner.uv.y;
  return gloom;
}

// On the outer wall, and on the one that one looks at but for its doors.
void AddBrokenTiles(Shape& outer, Shape& seen, const RoomShell& shell) {
  outer.Add(BrokenTiles(2 * shell.half, 1), {0, 0, -shell.deep});
  float from = -shell.deep, to = shell.deep;
  for (const Ground& way : shell.ways) {
    // Skips ways wholly beyond the side walls and those that lie in the middle or on the other
    // side.
    if (way.left > shell.half || way.right < -shell.half || (way.left + way.right) * shell.seen <= 0)
      continue;
    (way.back + way.front > 0 ? to : from) = way.back + way.front > 0 ? way.back : way.front;
  }
  seen.Add(BrokenTiles(to - from, 2), {shell.seen * shell.half, 0, (from + to) / 2}, 180 + 90 * shell.seen);
}

// Where the outer wall has the most room between windows, doors and whatever stands there.
std::optional<Vector2> WidestGap(const RoomShell& shell) {
  constexpr float frame = 0.22f, atWall = 0.4f;
  // Pairs of left and right ends. The empty stretch at the end of the wall makes the loop measure
  // the last gap too, and ensures that there is a result even on a bare wall.
  std::vector<Vector2> taken{{shell.half, shell.half}};
  for (const Opening& window : shell.windows)
    taken.emplace_back(window.at - window.width / 2 - frame, window.at + window.width / 2 + frame);
  for (const std::vector<Ground>* grounds : {&shell.taken, &shell.ways})
    for (const Ground& ground : *grounds)
      if (ground.back < atWall - shell.deep) taken.emplace_back(ground.left, ground.right);
  std::ranges::sort(taken, {}, &Vector2::x);
  std::optional<Vector2> widest;
  float from = -shell.half;
  for (const Vector2& place : taken) {
    if (!widest || place.x - from > widest->y - widest->x) widest = Vector2{from, place.x};
    // Stretches may overlap or contain each other; the furthest end so far counts.
    from = std::max(from, place.y);
  }
  return widest;
}

// Builds a room as it was found, following the kind in the shell. The bright spot under the window
// is placed first and big furniture next, then the visitor's place is reserved, and rubble fills
// what remains. Corners, too, are given out in the order of the calls.
OldRoom Leftovers(const RoomShell& shell) {
  Shape walls, corner, floor, boards, wallLight, cornerLight, light;
  for (const Opening& window : shell.windows) {
    const float wide = window.width + 0.7f, middle = window.sill + window.height / 2,
                wall = 0.15f - shell.deep;
    // Two boards across each window, 0.35 wider than it at either side and tilted in opposite
    // directions, so that light comes through between them.
    Lay(boards, kGreyWood[0], {wide, 0.22f, 0.05f}, {window.at, middle + 0.34f, wall}, {0, 0, 7}, 0.01f);
    Lay(boards, kGreyWood[1], {wide, 0.22f, 0.05f}, {window.at, middle - 0.3f, wall}, {0, 0, -11}, 0.01f);
  }
  walls.Add(WithoutBack(boards, kFront), Vector3());
  if (shell.kind == "BTH") AddBrokenTiles(walls, corner, shell);
  wallLight.Add(Gloom(2 * shell.half), {0, 0, -shell.deep});
  cornerLight.Add(Gloom(2 * shell.deep), {shell.seen * shell.half, 0, 0}, 180 + 90 * shell.seen);
  if (!shell.hasStair) light.Add(GloomOnFloor(shell));
  Sunbeams(wallLight, shell);
  constexpr float web = 0.62f;
  corner.Add(Cobweb(web),
             {shell.seen * (shell.half - web * 0.7f), storeyHeight - 0.32f, web * 0.7f - shell.deep},
             -45 * shell.seen);
  if (shell.kind == "LR" || shell.kind == "BDR" || shell.kind == "DR") {
    Shape crooked;
    crooked.Add(Frame(0.8f, 0.62f, "#A98662", "#BFC9B4", "#E3D3A4"),
                engine::Placement({}, engine::Quaternion::FromEuler({0, 0, 13}), Vector3::One()));
    Hang(corner, crooked, shell, 1.75f, 1.95f);
  }

  Rest rest(shell);
  bool isInLight = false;  // the only bright spot
  // Tried in full size and then at 0.7, in the middle of the light of the first window: halfway
  // between kSunNear and kSunFar, 3.45 from the outer wall. The hole in the floor joins the light
  // shapes only if the weeds found their place.
  for (float size : {1.f, 0.7f}) {
    if (shell.windows.empty() || isInLight) break;
    Shape flower = FloorWeeds();
    flower.Add(SplitPlanks().Moved({}, 0, size), Vector3());
    Vector3 place = SunlitPlace(shell, shell.windows[0], 0, (kSunNear + kSunFar) / 2);
    // SunlitPlace answers slightly above the rugs, but this grows from the floor itself.
    place.y = 0;
    isInLight = rest.Exactly(floor, flower, place, 0.85f * size);
    if (isInLight) light.Add(BrokenFloor(), place, 0, size);
  }
  const std::optional<Vector2> gap = WidestGap(shell);
  if (shell.kind != "BTH" && shell.kind != "KT" && shell.kind != "LD" && gap) {
    constexpr float wide = 1.85f, smallest = 0.68f, deep = 0.45f;
    // The cupboard is scaled to the gap, up to 1.08: a gap of 1.48 gives 0.8. At 0.68 or less it
    // is left out. Narrow rooms don't use the gap and get it at the seen wall in full size.
    const float size = std::min((gap->y - gap->x) / wide, 1.08f);
    if (shell.half < 2)  // one looks along its outer wall
      rest.AtWall(floor, LeaningCupboard(), shell.seen);
    else if (size > smallest)
      rest.Exactly(floor, Shaded(LeaningCupboard().Moved({}, 0, size)),
                   {(gap->x + gap->y) / 2, 0, deep * size - shell.deep}, wide / 2 * size);
  }
  if (shell.kind == "LR") rest.InCorner(floor, Shaded(SheetedArmchair()), 0.8f);
  if (shell.kind == "BDR") rest.InTheOpen(floor, Shaded(OldMattress()), 1.05f);
  if (shell.kind == "DR") rest.InTheOpen(floor, Shaded(SheetedTable()), 1);
  if (shell.kind == "BTH") floor.Add(Puddle(), Vector3());
  if (shell.kind == "LD") rest.InTheOpen(floor, ForgottenLaundry(), 0.55f);
  if (shell.kind == "HALLWAY") rest.InTheOpen(floor, UnreadLetters(), 0.6f);
  if (shell.kind == "KT") floor.Add(DirtyDishes(), {0, kCounterHeight, kIslandZ});
  if (shell.half < 1.5f && !shell.hasStair) {  // whatever stands there is at the wall
    rest.AtWall(floor, OldBox(), -shell.seen);
    rest.AtWall(floor, LooseBoards(), -shell.seen);
  }
  const bool isQuiet = shell.kind == "LR" || shell.kind == "BDR" || shell.kind == "DR";
  if (isQuiet) rest.InTheOpen(floor, FadedRug(), 1.2f);
  // Reserved before KeepViewClear, which takes the middle of the nearer half and in narrow rooms
  // would leave nobody a place to stand.
  const std::optional<Vector3> freePlace = rest.FreePlace();
  rest.KeepViewClear();
  constexpr float heap = 0.9f, low = 0.7f, apart = 0.5f;
  // If the full heap of 0.9 doesn't fit, one of 0.63 is tried. `apart` keeps later things 0.5 away
  // from it.
  if (isQuiet && !rest.InTheOpen(floor, FallenCeiling(), heap, apart))
    rest.InTheOpen(floor, FallenCeiling().Moved({}, 0, low), heap * low, apart);
  if (isQuiet && freePlace) floor.Add(TornPaperStrips(), *freePlace);  // so flat that one can stand on them
  // Some weeds even where the first attempt in the sunlight failed, now wherever the floor is
  // widest.
  if (!isInLight) rest.InTheOpen(floor, FloorWeeds(), 0.4f);
  if (shell.kind != "BTH") rest.InTheOpen(floor, Bucket(), 0.35f);
  // Each call takes the next free corner, so the boards get the best of them and the sweepings are
  // the first to be left out.
  rest.InCorner(floor, LooseBoards(), 0.8f);
  rest.InCorner(floor, Shaded(OldBox()), 0.45f);
  rest.InCorner(floor, Sweepings(), 0.6f);
  Sunlight(light, shell);
  // Filled by position, so this order must match that of the fields in OldRoom. Several of them
  // are shapes, and swapping two would go unnoticed by the compiler.
  return {walls, corner, floor, wallLight, cornerLight, light, freePlace};
}

namespace {

// With a warm light on the wall behind it.
Shape WallLamp() {
  constexpr float half = 0.6f;
  Shape lamp;
  lamp.Of(kBrass).SoftBox({-0.06f, -0.2f, 0}, {0.06f, 0.04f, 0.03f}, 0.012f);
  lamp.Beam({0, -0.12f, 0.02f}, {0, -0.12f, 0.19f}, 0.045f, 0.045f);
  lamp.Cylinder({0, -0.14f, 0.19f}, 0.03f, 0.14f, 10);
  lamp.Of(kYellow).Lathe({0, -0.04f, 0.19f}, std::array<Vector2, 2>{{{0.17f, 0}, {0.1f, 0.24f}}}, 18);
  // The shade is open at both ends, so one glowing disc closes it near the lower rim and another
  // at the top. The second Lathe has no Of and keeps the glowing material.
  lamp.Of(signature::kGlow)
      .Lathe({0, -0.04f, 0.19f}, std::array<Vector2, 2>{{{0, 0.02f}, {0.165f, 0.005f}}}, 18);
  lamp.Lathe({0, 0.19f, 0.19f}, std::array<Vector2, 2>{{{0.1f, 0}, {0, 0.01f}}}, 18);
  lamp.Of("art/lamplight")
      .PictureQuad({-half, half, 0.03f}, {half, half, 0.03f}, {half, -half, 0.03f}, {-half, -half, 0.03f});
  return lamp;
}

}  // namespace

// Read by everybody, and put back by nobody in particular.
Shape Books(float length, unsigned seed) {
  constexpr std::array<std::string_view, 6> colors = {kTeal, kCream, kCoral, kYellow, kPaleTeal, kCoral};
  Shape books;
  // One number per book, from which colour, thickness and height follow. Another seed gives
  // another row, which keeps shelves from looking alike.
  unsigned number = seed;
  // The row grows from 0 towards +x, so whoever places it gives its end and not its middle. No
  // book begins within the last 0.1; a length of 0.1 or less gives none.
  for (float x = 0; x < length - 0.1f; ++number) {
    const float thick = 0.075f + 0.03f * Noise::Random(number, 1),
                high = 0.27f + 0.07f * Noise::Random(number, 2);
    books.Of(colors[number % colors.size()]).Box({x, 0, -0.12f}, {x + thick, high, 0.12f});
    x += thick + 0.008f;
  }
  return books;
}

// On the shelves below the flight, from the lowest to the highest.
void FillShelvesBelowStairs(Shape& things) {
  // Things are turned by -90 degrees to look towards -x, so their own x runs along the shelf
  // towards +z. `inside` puts them at half the depth of the shelves.
  constexpr float inside = 0.13f + kShelfDepth / 2, towards = -90;
  auto Put = [&](const Shape& thing, int shelf, float along, float scale = 1) {
    things.Add(thing, {inside, kShelfFloor + 0.006f + kShelfApart * float(shelf), along}, towards, scale);
  };
  auto Box = [](std::string_view color) {
    Shape box;
    box.Of(color).SoftBox({-0.17f, 0, -0.15f}, {0.17f, 0.27f, 0.15f}, 0.03f);
    box.Of(kCream).SoftBox({-0.06f, 0.12f, 0.14f}, {0.06f, 0.18f, 0.165f}, 0.01f);
    return box;
  };
  for (const auto& [color, along] : {std::pair{kPaleCoral, -0.57f}, {kTeal, -0.16f}, {kYellow, 0.19f}})
    Put(Box(color), 0, along);
  Put(Books(0.3f, 2), 0, -1.03f);
  // Covers about -0.92 to -0.42 along the shelf, as rows of books grow from the place given; the
  // next row begins at -0.3.
  Put(Books(0.5f, 5), 1, -0.92f);
  Put(Books(0.66f, 9), 1, -0.3f);
  Put(Books(0.36f, 15), 2, -0.02f);
  Put(Sunflowers(), 2, -0.17f, 0.52f);
  Put(PottedPlant(3, 1), 3, 0.22f, 0.26f);
}

// What one needs on the way out stands where one sees it past the wall that is out of the way: below the
// flight, at its foot and below the window.
BesideStairs FurnishBesideStairs() {
  constexpr float outer = 1.38f, flight = 0.08f, atFoot = -2.42f, towards = -90;
  BesideStairs hall{.hook = {outer, storeyHeight / 2, atFoot}, .hookAbove = {outer, storeyHeight / 2, 0}};
  // Adds the thing with a shade of its own size. For a quarter turn width and depth of the shade
  // change places, as FootShade knows nothing of the turn. This suits multiples of 90 degrees.
  auto Stand = [&](const Shape& thing, const Vector3& at, float turn, float scale = 1) {
    const Vector3 size = thing.Extent().Size() * scale;
    const bool isAcross = int(turn) % 180 != 0;
    FootShade(hall.things, at, isAcross ? size.z : size.x, isAcross ? size.x : size.z);
    hall.things.Add(thing, at, turn, scale);
  };
  hall.things.Add(FloorRug(0.9f, 0.6f, kCoral, Craft::Rug::Stripes), {0.45f, 0, atFoot});

  // The middle between two of the shelf columns. Coats and shoe rack share it, so the shoes stand
  // beneath the coats.
  constexpr float coats = (kShelfColumns[2] + kShelfColumns[3]) / 2, inside = flight + kShelfDepth;
  FillShelvesBelowStairs(hall.shelved);
  hall.shelved.Add(Painted(DrawFurnishing("coats", {}), kTeal), {inside + 0.02f, 1.66f, coats + 0.05f},
                   towards, 0.72f);
  hall.shelved.Add(ShoeRack(), {inside - 0.17f, kShelfFloor, coats}, towards, 0.86f);
  Stand(Painted(DrawFurnishing("umbrellas", {}), kTeal), {flight - 0.14f, 0, -1.5f}, towards, 1.05f);

  // Mirror, glow and the stand in the list below share atFoot, so moving one of them means moving
  // the others.
  hall.hung.Add(RoundMirror(0.36f, kReflection), {outer, 1.72f, atFoot}, towards);
  hall.hung.Add(ConsoleGlow(), {outer, 1.1f, atFoot}, towards);

  hall.above.Add(WallLamp(), {outer, 2.34f, -0.55f}, towards);
  hall.signatures = {
      {.kind = "Runner", .at = {-0.68f, 0, 0.1f}},
      {.kind = "Seat", .at = {-0.62f, 0, 2.26f}, .turn = 212, .scale = Vector3::One() * 0.84f},
      {.kind = "Stand", .at = {outer - 0.37f, 0, atFoot}, .turn = 270},
      {.kind = "Art", .at = {outer, 2.02f, -1.38f}, .turn = 270, .scale = {0.6f, 0.6f, 1}},
      {.kind = "Corner", .at = {0.86f, 0, 2.34f}, .turn = 225, .scale = Vector3::One() * 0.86f}};
  return hall;
}

// Follows no kind of room, so Rest knows just the shell. Corners are filled before the view is
// kept clear, and the lunch gets the widest place that is left because it asks before the rolled
// rugs.
Shape WorkInProgress(const RoomShell& shell) {
  Shape things;
  Rest rest(shell);
  rest.InCorner(things, PaintersCorner(), 0.85f);
  rest.InCorner(things, MovingBoxes(), 0.65f);
  rest.KeepViewClear();
  rest.InTheOpen(things, LunchBreak(), 0.9f);
  rest.InTheOpen(things, RolledRug(), 0.85f);
  Sunlight(things, shell);
  return things;
}

}  // namespace content
