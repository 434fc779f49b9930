/*
 * Makes two pictures while content is built, rooms as seen through windows and a round glow, and
 * lays them on quads. Each room is drawn as SVG, once by day and once in the evening, and all go
 * into one picture with a column per room and a row per hour. RoomBehind later picks a cell of
 * that picture by number and hour, so it depends on the same list of rooms, the same proportions
 * and the same order of rows. The glow is computed pixel by pixel, and both pools of light stretch
 * it over the ground or a wall.
 */
#include "contentbuilder/art/houses/Panes.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/things/Icons.h"
#include "contentbuilder/art/things/Things.h"

namespace content::houses {
namespace {

constexpr float kWide = 100, kHigh = 110;  // of a room's picture

std::filesystem::path PictureFile() {
  return RecipeFolder() / "pictures" / "rooms.svg";
}

// Measured in the units of a room's picture, as are lamps.
struct Furniture {
  std::string_view thing;
  float x, y, size;
};

struct Lamp {
  float x, y;  // of its shade's middle
  bool hangs = false;
};

struct Picture {
  std::string_view wall;
  std::array<Furniture, 2> furniture;
  Lamp lamp;
  std::string_view glass;  // what it mirrors by day
  Furniture sill;          // close behind it
};

// The position in this list is the column in the picture. A room put in between changes what
// windows show, while the width of the picture and the choice by number follow the size by
// themselves.
constexpr std::array<Picture, 6> kRooms = {
    {{.wall = "#F0B070",
      .furniture = {{{"sofa", 2, 46, 66}, {"picture", 14, 14, 26}}},
      .lamp = {76, 40},
      .glass = "cloud",
      .sill = {"cat", 50, 82, 26}},
     {.wall = "#E8A07A",
      .furniture = {{{"pottedplant", 56, 42, 56}, {"armchair", 0, 46, 58}}},
      .lamp = {48, 26, true},
      .glass = "bands",
      .sill = {"sunflower", 28, 75, 33}},
     {.wall = "#E2B06A",
      .furniture = {{{"cupboard", 36, 44, 62}, {"books", 54, 30, 24}}},
      .lamp = {24, 42},
      .glass = "tree",
      .sill = {"books", 50, 85, 23}},
     {.wall = "#D98C86",
      .furniture = {{{"fireplace", 18, 38, 66}, {"cat", 66, 68, 28}}},
      .lamp = {86, 24, true},
      .glass = "bands",
      .sill = {"teddy", 34, 80, 28}},
     {.wall = "#A9BC8C",
      .furniture = {{{"rockingchair", 40, 44, 58}, {"picture", 58, 12, 26}}},
      .lamp = {22, 28, true},
      .glass = "tree",
      .sill = {"pottedplant", 30, 76, 32}},
     {.wall = "#8FB4B8",
      .furniture = {{{"television", 6, 44, 58}, {"pottedplant", 64, 46, 48}}},
      .lamp = {60, 22, true},
      .glass = "cloud",
      .sill = {"cactus", 44, 79, 29}}}};

std::string Drawn(const Picture& room, PaneHour hour) {
  // Wall and floor reach 9 beyond the picture on every side, so that the soft filter finds colour
  // there and does not fade the room towards its edges.
  std::string drawn = fmt::format(
      R"(<path d="M-9-9H109V119H-9z" fill="{}"/><path d="M-9 94H109V119H-9z" fill="#9A6238"/>)", room.wall);
  for (const Furniture& piece : room.furniture)
    drawn += things::ThingElement(std::string(piece.thing), piece.x, piece.y, piece.size);
  // The dash in the raw string's delimiter is needed: the text itself contains a bracket followed
  // by a quote, which would end a plain one.
  drawn = fmt::format(R"-(<g filter="url(#soft)">{}</g>)-", drawn);
  const Furniture& sill = room.sill;
  // A hanging lamp's cord runs up to -9, out of the picture, and a standing one's pole down to its
  // foot. The shade spreads 8 above and below the lamp's middle, from 14 wide to 24.
  const Lamp& lamp = room.lamp;
  const bool isDay = hour == PaneHour::Day;
  drawn +=
      fmt::format(R"-(<use href="#{0}"/><circle cx="{1}" cy="{2}" r="{3}" fill="url(#light)"/>)-"
                  R"-(<g filter="url(#soft)"><path d="M{1} {2}V{4}" stroke="#7A4A2C" stroke-width="2.4"/>)-"
                  R"-(<path d="M{5} {6}h14l5 16h-24z" fill="#FFFBE8"/></g>)-",
                  isDay ? "day" : "evening", lamp.x, lamp.y, isDay ? 46 : 64, lamp.hangs ? -9 : kHigh,
                  lamp.x - 7, lamp.y - 8);
  // What stands on the sill and what the glass mirrors come last and outside the soft filter, so
  // they lie sharp over the room. Evenings go without both.
  if (!isDay) return drawn;
  return drawn + fmt::format(R"({}<use href="#{}"/><use href="#shine"/>)",
                             things::ThingElement(std::string(sill.thing), sill.x, sill.y, sill.size),
                             room.glass);
}

// By day above, in the evening below.
engine::Image DrawRooms() {
  // Six rooms are 600 units wide and two rows 220 high, so 840 by 308 pixels give 1.4 per unit
  // both ways. Change these together with the units, or rooms get stretched.
  constexpr int width = 140 * int(kRooms.size()), height = 308;
  std::string rooms;
  for (const PaneHour hour : {PaneHour::Day, PaneHour::Evening})
    for (size_t i = 0; i < kRooms.size(); ++i)
      rooms += fmt::format(R"(<svg x="{}" y="{}" width="{}" height="{}">{}</svg>)", kWide * float(i),
                           hour == PaneHour::Day ? 0 : kHigh, kWide, kHigh, Drawn(kRooms[i], hour));
  return DrawSvg(FillIn(ReadFile(PictureFile()),
                        {{"width", std::to_string(int(kWide) * int(kRooms.size()))}, {"rooms", rooms}}),
                 width, height);
}

engine::Image DrawPool() {
  constexpr int size = 64;
  constexpr std::array<uint8_t, 3> color = {255, 176, 92};
  engine::Image pool(size, size);
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      // Distance in radii from the middle, taken at the centres of pixels. Corners lie beyond 1
      // and are held at no light.
      const float away = std::hypot(float(x) + 0.5f - size / 2, float(y) + 0.5f - size / 2) / (size / 2),
                  light = std::max(0.f, 1 - away);
      // Even clear pixels get the colour, so that smoothing between them brings no dark rim. Only
      // alpha carries the shape: halfway out it is 190 * 0.5 = 95, and it levels off gently at
      // both ends.
      std::ranges::copy(color, pool.At(x, y));
      pool.At(x, y)[3] = uint8_t(190 * light * light * (3 - 2 * light));
    }
  return pool;
}

void AddPanes(Recipes& recipes) {
  recipes.push_back({.name = "resources/art/rooms", .make = [](const Made&) {
                       const Json look{{"shader", "Unlit"}, {"_MainTex", "art/rooms_picture"}};
                       return MadeFiles{{"resources/art/rooms_picture.png", engine::EncodePng(DrawRooms())},
                                        {"resources/art/rooms.mat", look.dump()}};
                     }});
  // The drawing is read from this file, so it is named as a source. This has to stay before the
  // next recipe is added, as back() means the latest one.
  recipes.back().sources.push_back(PictureFile());
  recipes.push_back(
      {.name = "resources/art/pool", .make = [](const Made&) {
         return MadeFiles{
             {"resources/art/pool_picture.png", engine::EncodePng(DrawPool())},
             {"resources/art/pool.mat",
              Json{{"shader", "Unlit"}, {"_MainTex", "art/pool_picture"}, {"keywords", {"_LIGHT"}}}.dump()}};
       }});
}

// AddPanes has no other caller, so without this object neither recipe would exist.
const RecipeBook panes{AddPanes};

}  // namespace

void RoomBehind(Shape& window, const Opening& o, unsigned number, PaneHour hour, float lift) {
  constexpr float rim = 0.01f;  // of the picture, beyond which the next room begins
  // Shape compares the opening's proportions with the picture's, 1 meaning equal. Day is drawn on
  // top but gets row 1, because v counts from below.
  const float half = o.width / 2, low = o.sill, high = low + o.height,
              shape = o.width / o.height / (kWide / kHigh), column = float(number % kRooms.size()),
              row = hour == PaneHour::Day ? 1 : 0;
  // As much of it as fits; of low windows one sees the lamp behind them, and by day what stands on the sill.
  const float across = std::min(shape, 1.f) / 2 - rim, up = std::min(1 / shape, 1.f),
              foot = hour == PaneHour::Day ? 0 : 0.9f * (1 - up);
  Shape pane;
  pane.Of("art/rooms")
      .PictureQuad({half, low, lift}, {-half, low, lift}, {-half, high, lift}, {half, high, lift});
  // The pane is a shape of its own, so its first part holds just these corners and nothing of the
  // window is touched.
  for (Vertex& corner : pane.parts[0].corners) {
    // An opening twice as wide as the picture's shape shows half its height: by day from 0 to 0.5,
    // in the evening from 0.45 to 0.95. Narrow ones lose their sides equally. The rim keeps
    // neighbouring rooms from bleeding in.
    const float x = corner.uv.x > 0.5f ? 0.5f + across : 0.5f - across,
                y = std::clamp(foot + up * corner.uv.y, rim, 1 - rim);
    corner.uv = {(column + x) / float(kRooms.size()), (row + y) / 2};
  }
  window.Add(pane);
}

// Lies flat at the height of its middle and adds no lift, so the caller has to keep it off the
// ground.
void PoolOnGround(Shape& light, const Vector3& middle, float x, float z) {
  Shape pool;
  pool.Of(kInEvening).PictureQuad({-x, 0, -z}, {x, 0, -z}, {x, 0, z}, {-x, 0, z});
  light.Add(pool, middle);
}

void PoolOnWall(Shape& light, const Vector3& middle, float x, float y, float strength) {
  Shape pool;
  pool.Of(kInEvening).PictureQuad({x, -y, 0}, {-x, -y, 0}, {-x, y, 0}, {x, y, 0});
  // Strength goes into the alpha of white corners, leaving the colour of the light to the picture.
  for (Vertex& corner : pool.parts[0].corners) corner.color = {1, 1, 1, strength};
  light.Add(pool, middle);
}

}  // namespace content::houses
