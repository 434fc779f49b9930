// Cabinets, worktops and appliances. Origin in the middle of the room, its outer wall at -z.
#include <algorithm>
#include <array>
#include <cmath>
#include <span>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"

namespace content::furniture {
namespace {

struct Stretch {
  float from, to;
  float Width() const { return to - from; }
};

// The worktop starts 0.01 ahead of the cabinets' back, so their rear faces don't coincide.
constexpr float kBehindCabinets = 0.1f - roomDepth / 2, kBehindWorktop = 0.11f - roomDepth / 2;
constexpr float kWorktop = 0.075f;  // how thick it is
constexpr float kTallCabinet = 0.56f;

// Of low cabinets: the best kitchens begin with a tall one, for brooms and supplies.
Stretch CabinetRow(int roomWidth, int level = 1) {
  // A room 4 wide has its row begin at -1.87, or at -1.31 on level 4, after the tall cabinet. At
  // the right one applianceWidth stays free.
  const float half = float(roomWidth) / 2, from = -half + 0.13f;
  return {level == 4 ? from + kTallCabinet : from, half - applianceWidth - 0.02f};
}

// Where nothing hangs before a window.
std::vector<Stretch> FreeWall(int roomWidth, const Stretch& row) {
  // Walks from left to right and keeps what lies between the windows, each widened by 0.32 at both
  // sides. It relies on WindowsIn giving them in that order. In a row from -1.87 to 1.4, a window
  // 1 wide at 0 leaves -1.87 to -0.82 and 0.82 to 1.4. Pieces of 0.45 or less are dropped, so the
  // result can be empty.
  std::vector<Stretch> free;
  float at = row.from;
  for (const Opening& window : WindowsIn(roomWidth)) {
    const float left = window.at - window.width / 2 - 0.32f, right = window.at + window.width / 2 + 0.32f;
    if (std::min(left, row.to) - at > 0.45f) free.push_back({at, std::min(left, row.to)});
    at = std::max(at, right);
  }
  if (row.to - at > 0.45f) free.push_back({at, row.to});
  return free;
}

// Doors and drawers, from their edge inwards: how far that is, and how far ahead they lie there.
constexpr std::array<Vector2, 5> kNarrowRim = {
    {{0, 0}, {0, 0.018f}, {0.01f, 0.03f}, {0.045f, 0.03f}, {0.06f, 0.016f}}};
// Two points at the same distance make an upright side. This one falls into a groove at 0.1 and
// rises again to the field in the middle, which lies at 0.028.
constexpr std::array<Vector2, 6> kRaisedPanel = {
    {{0, 0}, {0, 0.018f}, {0.014f, 0.032f}, {0.07f, 0.032f}, {0.1f, 0.004f}, {0.145f, 0.028f}}};

// Lays one ring of four faces between each two neighbouring points of the profile and fills what
// the last outline encloses with `middle`. The profile may not be empty. The front's depth is
// counted from `low.z`.
void Panel(Shape& shape, const Vector3& low, const Vector3& high, std::span<const Vector2> profile,
           std::string_view middle) {
  constexpr Color shade{0.97f, 0.91f, 0.84f, 1};
  auto Outline = [&](const Vector2& at) {
    // No inset exceeds 0.4 of the width or height, or the outlines of small drawers would cross
    // and turn inside out. At a height of 0.2 the insets of 0.1 and 0.145 both become 0.08, and a
    // field 0.04 high remains.
    const float x = std::min(at.x, (high.x - low.x) * 0.4f), y = std::min(at.x, (high.y - low.y) * 0.4f),
                z = low.z + at.y;
    return std::array<Vector3, 4>{{{low.x + x, low.y + y, z},
                                   {high.x - x, low.y + y, z},
                                   {high.x - x, high.y - y, z},
                                   {low.x + x, high.y - y, z}}};
  };
  for (size_t i = 1; i < profile.size(); ++i) {
    const auto outer = Outline(profile[i - 1]), inner = Outline(profile[i]);
    Shape ring;
    ring.Of(kTint);
    for (size_t a = 0; a < 4; ++a) {
      const size_t b = (a + 1) % 4;
      // Mostly forwards, with a slight pull away from the middle. The pull decides for the upright
      // outer sides, which stand at right angles to the forward direction and would otherwise have
      // no clear outside.
      FaceToward(ring, {outer[a], outer[b], inner[b], inner[a]},
                 (outer[a] + outer[b] - low - high) * 0.01f + Vector3{0, 0, 1});
    }
    // Where the profile sinks back, the slope gets a warm shade, so that the groove can be seen
    // even in flat light.
    if (profile[i].y < profile[i - 1].y)
      for (Vertex& corner : ring.parts[0].corners) corner.color = shade;
    shape.Add(ring);
  }
  const auto last = Outline(profile.back());
  FaceToward(shape.Of(middle), {last.begin(), last.end()}, {0, 0, 1});
}

enum class Front { Door, GlassDoor, Drawer };

void AddFront(Shape& shape, const Vector3& low, const Vector3& high, Front kind, bool isFramed) {
  constexpr float gap = 0.011f, face = 0.03f;
  // Neighbouring fronts are 0.022 apart, since each gives up 0.011. The dark face from
  // BehindFronts shows through there, so it has to be drawn for each row of fronts.
  const Vector3 a{low.x + gap, low.y + gap, low.z}, b{high.x - gap, high.y - gap, low.z};
  const bool isGlass = kind == Front::GlassDoor, isDrawer = kind == Front::Drawer;
  // Glass keeps the narrow rim even in framed kitchens, because its middle is the pane and a
  // raised panel would leave little of it.
  if (isFramed && !isGlass)
    Panel(shape, a, b, kRaisedPanel, kTint);
  else
    Panel(shape, a, b, kNarrowRim, isGlass ? "#BCDCE4" : kTint);
  shape.Of("#8A5A2E");  // old brass
  // Handles are where a hand reaches them: in the middle of a drawer, near the top of a low door,
  // near the bottom of one that starts above 1.2. A wall cabinet from 1.55 has its handle at about
  // 1.72.
  const float x = isDrawer ? (a.x + b.x) / 2 : b.x - 0.04f, z = low.z + face,
              y = isDrawer     ? (a.y + b.y) / 2
                  : a.y > 1.2f ? a.y + 0.16f
                               : b.y - 0.18f;
  if (isFramed) {
    shape.Ball({x, y, z + 0.025f}, {0.03f, 0.03f, 0.025f}, 10);
  } else {
    const Vector3 half = isDrawer ? Vector3{0.1f, 0.014f, 0} : Vector3{0.014f, 0.1f, 0};
    shape.SoftBox(Vector3{x, y, z} - half, Vector3{x, y, z + 0.045f} + half, 0.01f);
  }
}

// It is dark in the gaps between them.
void BehindFronts(Shape& shape, const Vector2& low, const Vector2& high, float z) {
  constexpr float ahead = 0.002f;
  FrontFace(shape.Of("#C4A383"), low, high, z + ahead);
}

// AddRow takes these apart by position, so a changed order of the fields would swap values of the
// same type without an error.
struct CabinetStyle {
  float low, high, depth;
  bool isFramed = false, hasGlass = false, hasDrawers = false;  // in every second or third one
};

void AddRow(Shape& shape, const Stretch& row, const CabinetStyle& style) {
  const auto& [low, high, depth, isFramed, hasGlass, hasDrawers] = style;
  // The fronts stand on this plane; their rims reach about 0.03 farther into the room.
  const float z = kBehindCabinets + depth;
  shape.Of(kTint).Box({row.from, low, kBehindCabinets}, {row.to, high, z});
  BehindFronts(shape, {row.from, low}, {row.to, high}, z);
  // As near to 0.56 each as whole cabinets allow: a row of 2.9 gets 5 of 0.58. Even the shortest
  // row has one.
  const int count = std::max(1, int(std::lround(row.Width() / 0.56f)));
  for (int i = 0; i < count; ++i) {
    const float left = row.from + row.Width() * float(i) / float(count),
                right = row.from + row.Width() * float(i + 1) / float(count);
    // The second cabinet, the fifth and so on have three equal drawers. Glass goes to the first,
    // third and fifth instead.
    if (hasDrawers && i % 3 == 1) {
      const float step = (high - low) / 3;
      for (int drawer = 0; drawer < 3; ++drawer)
        AddFront(shape, {left, low + step * float(drawer), z}, {right, low + step * float(drawer + 1), z},
                 Front::Drawer, isFramed);
    } else {
      AddFront(shape, {left, low, z}, {right, high, z},
               hasGlass && i % 2 == 0 ? Front::GlassDoor : Front::Door, isFramed);
    }
  }
}

// They mostly stand in the shade, and keep their paint there.
Shape Bright(Shape cabinets) {
  // Multiplied, so the shaded grooves of the panels keep their contrast. Parts of other materials,
  // such as handles, panes and the dark gaps, stay as they are.
  constexpr Color light{1.1f, 1.13f, 1.1f, 1};
  for (Part& part : cabinets.parts)
    for (Vertex& corner : part.corners)
      if (part.material == kTint) corner.color = corner.color * light;
  return cabinets;
}

}  // namespace

Shape Cabinets(int roomWidth, int level, bool isFramed) {
  const Stretch row = CabinetRow(roomWidth, level);
  Shape shape;
  // The tall cabinet fills what CabinetRow leaves free on this level. It is 0.55 wide, so AddRow
  // makes a single door of it, and it stands 0.1 farther ahead than the low row.
  if (level == 4)
    AddRow(shape, {CabinetRow(roomWidth).from, row.from - 0.01f},
           {.low = 0.1f, .high = 2.35f, .depth = kCounterDepth + 0.04f, .isFramed = isFramed});
  AddRow(shape, row,
         {.low = 0.1f,
          .high = kCounterHeight - 0.05f,
          .depth = kCounterDepth - 0.06f,
          .isFramed = isFramed,
          .hasDrawers = true});
  // The plinth stays 0.06 behind the cabinets' front, which leaves room for toes and lets the row
  // seem to float.
  shape.Of(kCoal).Box({row.from, 0, kBehindCabinets},
                      {row.to, 0.1f, kBehindCabinets + kCounterDepth - 0.12f});
  shape.Of(kTint).SoftBox({-kIslandWidth / 2 + 0.1f, 0, kIslandZ - 0.36f},
                          {kIslandWidth / 2 - 0.1f, kCounterHeight - 0.05f, kIslandZ + 0.16f}, 0.01f);
  constexpr float half = kIslandWidth / 2 - 0.12f, foot = 0.1f, top = kCounterHeight - 0.07f;
  constexpr int panels = 4;
  // Both sides of the island are built at z 0, facing +z, and then moved into place. The doors are
  // turned by 180 degrees to face the wall, where the cook stands.
  Shape doors, boards;
  for (Shape* side : {&doors, &boards}) BehindFronts(*side, {-half, foot}, {half, top}, 0);
  for (int i = 0; i < panels; ++i) {
    const float left = half * (2 * float(i) / panels - 1), right = left + 2 * half / panels;
    AddFront(doors, {left, foot, 0}, {right, top, 0}, Front::Door, isFramed);
    Panel(boards, {left + 0.008f, foot, 0}, {right - 0.008f, top, 0}, kNarrowRim, kTint);
  }
  shape.Add(doors, {0, 0, kIslandZ - 0.36f}, 180);
  shape.Add(boards, {0, 0, kIslandZ + 0.16f});  // where one sits
  return Bright(shape);
}

Shape ShadeBelowWorktops(int roomWidth, int level) {
  constexpr Color dark{0.42f, 0.39f, 0.37f, 1}, clear{0.5f, 0.5f, 0.5f, 1};
  constexpr float top = kCounterHeight - 0.05f, deep = 0.3f, ahead = 0.036f;
  const Stretch row = CabinetRow(roomWidth, level);
  Shape shade;
  shade.Of("art/daylight");
  // Both planes are those of the fronts: for the row 0.04 is the cabinets' 0.1 less the 0.06 by
  // which they are shallower than the counter. Another 0.036 brings the shade ahead of the panels,
  // which rise to 0.032.
  for (const auto& [left, right, z] : {std::tuple{row.from, row.to, 0.04f - roomDepth / 2 + kCounterDepth},
                                       {0.1f - kIslandWidth / 2, kIslandWidth / 2 - 0.1f, kIslandZ + 0.16f}})
    FrontFace(shade, {left, top - deep}, {right, top}, z + ahead);
  // An exact comparison works as long as FrontFace keeps the height it is given, because `top` is
  // the same constant in both places. Any move of the shade before this loop would leave all
  // corners clear.
  for (Vertex& corner : shade.parts[0].corners) corner.color = corner.position.y == top ? dark : clear;
  return shade;
}

Shape WallCabinets(int roomWidth, int level, bool isFramed) {
  const bool isFine = level >= 3;
  const float top = level == 1 ? 2.2f : 2.4f;
  Shape shape;
  // Each free stretch becomes a row of its own, starting at 1.55, where the tiles of Countertop
  // end. From level 3 on it gets glass doors and a cornice, which overhangs by 0.06 in front and
  // 0.02 at the ends.
  for (const Stretch& free : FreeWall(roomWidth, CabinetRow(roomWidth, level))) {
    AddRow(shape, free,
           {.low = 1.55f, .high = top, .depth = 0.38f, .isFramed = isFramed, .hasGlass = isFine});
    if (isFine)
      shape.Of(kTint).Box({free.from - 0.02f, top, kBehindCabinets},
                          {free.to + 0.02f, top + 0.07f, kBehindCabinets + 0.44f});
  }
  return Bright(shape);
}

namespace {

// Glazed tiles, above the worktop's own edge.
Shape Splashback(const Stretch& wall, float low, float high) {
  constexpr std::array<std::string_view, 3> glaze = {"#BFDFD6", "#D3EAE2", "#ABD2C8"};
  constexpr int rows = 4;
  constexpr float joint = 0.008f, thick = 0.016f;
  // The tiles stretch a little so that whole ones fill the wall: a width of 1.05 gets 5 columns of
  // 0.21.
  const int columns = std::max(1, int(std::lround(wall.Width() / 0.2f)));
  const float wide = wall.Width() / float(columns), tall = (high - low) / rows;
  Shape tiles;
  tiles.Of("#F7EEDD").Box({wall.from, low, 0}, {wall.to, high, thick});
  for (int row = 0; row < rows; ++row)
    for (int column = 0; column < columns; ++column) {
      const float left = wall.from + wide * float(column) + joint, right = left + wide - 2 * joint,
                  foot = low + tall * float(row) + joint, top = foot + tall - 2 * joint,
                  face = thick + 0.003f;
      // Two steps per column through three colours means that neighbours in a row differ. The
      // square of the row shifts the pattern by 0, 1, 1 and 0, so it doesn't run in plain
      // diagonals.
      tiles.Of(glaze[size_t(2 * column + row * row) % glaze.size()]);
      FrontFace(tiles, {left, foot}, {right, top}, face);
    }
  return tiles;
}

// Of white enamel, let into the worktop and a little ahead of it. Its back is at the wall.
Shape Sink() {
  // In its own measures y 0 is the worktop's surface and z 0 the worktop's back. The basin begins
  // at 0.17 to leave room for the tap behind it, and its front passes the worktop's edge by 0.025.
  constexpr float half = 0.31f, back = 0.17f, front = kCounterDepth + 0.025f, rim = 0.05f, high = 0.045f;
  Shape sink;
  // The worktop has no hole, so the basin's floor is a thin plate lying on it. The raised rim
  // around it and the apron in front make it look sunken.
  sink.Of("#8FB4C2").Box({-half + rim, 0, back + rim}, {half - rim, 0.004f, front - rim});
  sink.Of("#FFFBF2");
  for (const float x : {-half, half - rim}) sink.SoftBox({x, -0.02f, back}, {x + rim, high, front}, 0.016f);
  sink.SoftBox({-half, -0.02f, back}, {half, high, back + rim}, 0.016f);
  sink.SoftBox({-half, -0.13f, front - rim}, {half, high, front}, 0.016f);
  sink.Of(kCoal).Cylinder({0, 0.004f, (back + front) / 2}, 0.03f, 0.003f, 10);
  AddTap(sink, {0, 0, 0.1f}, 0.36f, 0.26f);
  return sink;
}

// What a worktop takes from the light of the fronts below it: most at its edge.
void ShadeFronts(Shape& shape, const Stretch& row, float z, float reach) {
  // The shade begins at the worktop's underside and ends `reach` below it. The picture is read
  // along one line, from its middle at the top to its edge at the bottom, so it fades downwards
  // but not sideways.
  constexpr float high = kCounterHeight - kWorktop;
  const float low = high - reach;
  Shape shade;
  FrontFace(shade.Of("art/soft_shadow"), {row.from, low}, {row.to, high}, z);
  for (Vertex& corner : shade.parts[0].corners) {
    corner.uv = {0.5f, corner.position.y > low ? 0.5f : 0.f};
    corner.color = {1, 0.6f, 0.4f, 0.4f};  // warm, and lighter than on a floor
  }
  shape.Add(shade);
}

}  // namespace

Shape Countertop(int roomWidth) {
  constexpr float y = kCounterHeight, wall = kBehindWorktop;
  Shape shape;
  // Taken without a level, so one worktop fits them all. On level 4 its left end disappears into
  // the tall cabinet, whose front is 0.03 farther ahead.
  Stretch row = CabinetRow(roomWidth);
  row.from += 0.01f;  // within the cabinets, which close it from behind too
  shape.Of(kTint).SoftBox({row.from, y - kWorktop, wall}, {row.to, y, wall + kCounterDepth}, 0.02f);
  shape.Box({row.from, y, wall}, {row.to, y + 0.1f, wall + 0.03f});
  // Tiles fill the wall between the worktop's upstand and the wall cabinets, and leave out the
  // same stretches around windows.
  for (const Stretch& free : FreeWall(roomWidth, row))
    shape.Add(Splashback(free, y + 0.1f, 1.55f), {0, 0, wall});
  shape.Of(kTint);
  shape.SoftBox({-kIslandWidth / 2, y - kWorktop, kIslandBack}, {kIslandWidth / 2, y, kIslandFront}, 0.02f);
  shape.Add(Sink(), {(row.from + row.to) / 2, y, wall});
  // Each shade has to lie between the fronts and the worktop's edge: 0.005 behind the edge here,
  // and at the island just ahead of the boards on the side where one sits.
  ShadeFronts(shape, row, wall + kCounterDepth - 0.005f, 0.2f);
  ShadeFronts(shape, {0.1f - kIslandWidth / 2, kIslandWidth / 2 - 0.1f}, kIslandZ + 0.2f, 0.55f);
  return shape;
}

Shape CountertopEdges(int roomWidth) {
  constexpr float thick = 0.022f, y = kCounterHeight, front = kBehindWorktop + kCounterDepth,
                  half = kIslandWidth / 2;
  // The same row as in Countertop, but without its shift of 0.01. Only the front edge of the
  // wall's worktop is traced, while the island, which is open all around, gets all four.
  const Stretch row = CabinetRow(roomWidth);
  Shape edges;
  edges.Of("art/glow");
  auto Along = [&](const Vector3& from, const Vector3& to) { edges.Beam(from, to, thick, thick); };
  Along({row.from, y, front}, {row.to, y, front});
  for (const float z : {kIslandBack, kIslandFront}) Along({-half, y, z}, {half, y, z});
  for (const float x : {-half, half}) Along({x, y, kIslandBack}, {x, y, kIslandFront});
  for (Vertex& corner : edges.parts[0].corners) corner.color = {1, 0.93f, 0.7f, 1};
  return edges;
}

// Surrounds each worktop with a flat frame 0.2 wide, slightly above its surface, and hangs a strip
// of the same width down its front.
Shape CountertopGlow(int roomWidth) {
  constexpr float reach = 0.2f, y = kCounterHeight + 0.012f, ahead = 0.03f;
  constexpr float edge = 0.1f, gone = 0.97f;  // as far from the middle of the painted glow
  Shape glow;
  glow.Of("art/pride");
  auto Surround = [&](const Area& worktop) {
    auto Corners = [](const Area& a) {
      return std::array<Vector3, 4>{
          {{a.left, y, a.front}, {a.right, y, a.front}, {a.right, y, a.back}, {a.left, y, a.back}}};
    };
    const auto inner = Corners(worktop), outer = Corners(worktop.Grown(reach));
    // Each quad joins one side of the worktop to the same side of the grown outline; the index
    // wraps so that the fourth closes the frame.
    for (size_t i = 0; i < 4; ++i) {
      const size_t next = (i + 1) % 4;
      glow.PictureQuad(inner[i], outer[i], outer[next], inner[next]);
    }
    // The strip lists its corners as the frame does, first at the worktop, then twice far from it,
    // then at the worktop again. The loop below depends on that order when it tells near corners
    // from far ones.
    const float near = worktop.front + ahead;  // on the fronts below
    glow.PictureQuad({worktop.left, y, near}, {worktop.left, y - reach, near},
                     {worktop.right, y - reach, near}, {worktop.right, y, near});
  };
  const Stretch row = CabinetRow(roomWidth);
  Surround({row.from, kBehindWorktop, row.to, kBehindWorktop + kCounterDepth});
  Surround({-kIslandWidth / 2, kIslandBack, kIslandWidth / 2, kIslandFront});
  for (Vertex& corner : glow.parts[0].corners) {
    // Replaces the quad's own picture coordinates: u becomes 0.55 at one side and 0.985 at the
    // other, always at half height. So the glow is read along a single ray from near its middle
    // almost to its rim, and fades evenly.
    corner.uv = {0.5f + 0.5f * (corner.uv.x > 0 ? gone : edge), 0.5f};
    corner.color = {1, 0.86f, 0.5f, 0.8f};
  }
  return glow;
}

}  // namespace content::furniture
