// What cities put up for holidays and seasons: one group for each, set up on the square that all cities
// share.
#include <fmt/format.h>

#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <set>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/Scenery.h"
#include "contentbuilder/art/Square.h"

namespace content {
namespace {

constexpr std::string_view kArt = "resources/art";
// ChristmasTree takes one for each of its five presents without wrapping round, so at least five
// must stay.
constexpr std::array kBright = {"#E9453C", "#F5B83D", "#3E9BD6", "#7CC25B", "#F4EFE6", "#D86BB0"};
constexpr float kLawn = 0.05f, kFences = 20;  // those behind the first homes

// A bulb on a line or a ball on a tree; there are hundreds of them.
void Bulb(Shape& shape, const Vector3& at, float size) {
  // Three profile points and four sides give a small double pyramid, which keeps the mesh light.
  shape.Lathe(at, std::array<Vector2, 3>{{{0, -size}, {size, 0}, {0, size}}}, 4);
}

// ---- Winter

Shape ChristmasTree(std::string_view kind) {
  const bool isPine = kind == "pine";
  Shape tree = isPine ? Tree(kind, 3, 7) : Tree(kind, 3, 7).Moved({}, 0, 1.5f);
  // Measured before anything is hung on the tree, since the star would raise it.
  float height = tree.Extent().max.y;
  for (int i = 0; i < 54; ++i) {
    // A turn of 2.4 for each bulb winds them up the tree without forming columns. On a pine the
    // distance shrinks towards the top as its branches do; a cactus is a column, so it stays the
    // same.
    float up = 0.24f + 0.7f * float(i) / 54, angle = float(i) * 2.4f,
          away = isPine ? (1 - up) * height * 0.31f + 0.06f : height * 0.09f;
    tree.Of(kBright[size_t(i) % kBright.size()]);
    Bulb(tree, {std::cos(angle) * away, up * height, std::sin(angle) * away}, 0.19f);
  }
  for (int i = 0; i < 5; ++i) {  // the star
    // Steps of a fifth of a turn, begun at a quarter turn, so that one ray points straight up.
    float angle = float(i) * 1.2566f + 1.5708f;
    tree.Of("#FFD24A").Beam({0, height + 0.25f, 0},
                            {std::cos(angle) * 0.55f, height + 0.25f + std::sin(angle) * 0.55f, 0}, 0.2f,
                            0.2f);
  }
  for (int i = 0; i < 5; ++i) {  // presents
    float angle = float(i) * 1.25f, x = std::cos(angle) * 1.9f, z = std::sin(angle) * 1.9f,
          size = 0.3f + 0.16f * Noise::Random(unsigned(i), 1);
    tree.Of(kBright[size_t(i)]).SoftBox({x - size, 0, z - size}, {x + size, size * 1.5f, z + size}, 0.04f);
    // The ribbon goes right through the box and stands out by 0.01 to 0.02, or its faces would
    // fall together with those of the present.
    tree.Of("#FFFDF6").Box({x - 0.06f, 0, z - size - 0.01f},
                           {x + 0.06f, size * 1.5f + 0.02f, z + size + 0.01f});
  }
  return tree;
}

// Somebody has pulled a sledge across the snow, and left it there.
Shape SledgeTracks() {
  constexpr int steps = 26;
  constexpr float stride = 0.8f, high = 0.02f, runner = 0.42f;
  // The path swings to both sides while z goes on evenly, from -10 to 10.8 at the last step.
  auto At = [](int step, float side) {
    return Vector3{3.6f * std::sin(0.26f * float(step)) + side, high, stride * float(step) - 10};
  };
  Shape tracks;
  tracks.Of("#BFD2E8");
  // A flat strip facing up. It has no thickness, so it relies on high to stay just above the
  // ground.
  auto Print = [&](const Vector3& from, const Vector3& to, float half) {
    const Vector3 side{half, 0, 0};
    FaceToward(tracks, {from - side, from + side, to + side, to - side}, Vector3::Up());
  };
  for (int step = 0; step < steps; ++step) {
    // Each strip ends where the next begins, so the runners leave unbroken lines, while the
    // footprints between them change from left to right.
    for (float side : {-runner, runner}) Print(At(step, side), At(step + 1, side), 0.06f);
    const Vector3 foot = At(step, step % 2 ? 0.17f : -0.17f);
    Print(foot, foot + Vector3{0, 0, 0.4f}, 0.12f);
  }
  // The sledge stands where the tracks stop; move it only through At, or the two come apart.
  const Vector3 end = At(steps, 0);
  for (float side : {-runner, runner}) {
    tracks.Of("#D99F62").Beam(end + Vector3{side, 0.1f, -1}, end + Vector3{side, 0.1f, 1}, 0.09f, 0.14f);
    tracks.Beam(end + Vector3{side, 0.1f, 1}, end + Vector3{side, 0.6f, 1.35f}, 0.09f, 0.12f);
  }
  tracks.Of("#E9453C").SoftBox(end + Vector3{-0.55f, 0.4f, -1}, end + Vector3{0.55f, 0.55f, 0.9f}, 0.05f);
  return tracks;
}

// What is green and red in the beds while their flowers sleep.
Shape Holly() {
  Shape bed;
  bed.Of("#4F9468").Box({-2, 0, -0.62f}, {2, 0.5f, 0.62f});
  // Every fourth tuft is white and the others red. They start at 0.48, just under the top of the
  // hedge at 0.5, so that none floats.
  for (unsigned i = 0; i < 14; ++i)
    bed.Of(i % 4 ? "#EE4B40" : "#F7FBFF")
        .Lathe({-1.75f + 0.27f * float(i), 0.48f, 0.8f * (Noise::Random(i, 5) - 0.5f)},
               std::array<Vector2, 2>{{{0.24f, 0}, {0, 0.28f}}}, 4);
  return bed;
}

// Lights on a line along a fence, where they cross nobody.
Shape Garland() {
  constexpr float length = 9.5f, high = 1.3f, sag = 0.4f;
  // A parabola: 1.3 high at both ends and 0.9 in the middle. Christmas sets garlands 9.5 apart,
  // the same as length, so that their ends meet.
  auto At = [](float share) {
    float middle = 2 * share - 1;
    return Vector3{share * length, high - sag * (1 - middle * middle), 0};
  };
  Shape line;
  for (int i = 0; i < 4; ++i) line.Of("#7F9A88").Beam(At(float(i) / 4), At(float(i + 1) / 4), 0.07f, 0.07f);
  // Begins at 1 because the bulb at the start is the last one of the garland before it.
  for (int i = 1; i <= 8; ++i) {
    line.Of(kBright[size_t(i) % kBright.size()]);
    Bulb(line, At(float(i) / 8) - Vector3{0, 0.16f, 0}, 0.19f);
  }
  return line;
}

// ---- The other seasons

Shape Pumpkin() {
  Shape pumpkin;
  pumpkin.Of("#EF8632");
  // Seven balls a seventh of a turn apart overlap, and the dents between them make the ribs. They
  // reach 0.72 from the middle, which is why the face below begins inside, at 0.6, and the mouth
  // ends at 0.74.
  for (int i = 0; i < 7; ++i) {
    float angle = float(i) * 0.8976f;
    pumpkin.Ball({std::cos(angle) * 0.3f, 0.5f, std::sin(angle) * 0.3f}, {0.42f, 0.5f, 0.42f}, 8);
  }
  pumpkin.Of("#5E8A3C").Beam({0, 0.9f, 0}, {0.12f, 1.25f, 0}, 0.13f, 0.13f);
  pumpkin.Of("#3B2415");
  for (float x : {-0.24f, 0.24f}) {
    std::array<Vector2, 3> eye{{{x - 0.13f, 0.58f}, {x + 0.13f, 0.58f}, {x, 0.82f}}};
    pumpkin.Prism(eye, 0.6f, 0.72f);
  }
  std::array<Vector2, 4> mouth{{{-0.16f, 0.24f}, {0.16f, 0.24f}, {0.32f, 0.42f}, {-0.32f, 0.42f}}};
  pumpkin.Prism(mouth, 0.6f, 0.74f);
  return pumpkin;
}

Shape Ghost() {
  Shape ghost;
  // The body starts 0.7 above the ground, so the ghost hovers. The eyes are half sunk into it, so
  // changes to this outline must move them too.
  ghost.Of("#F7F8FA").Lathe(
      {0, 0.7f, 0},
      std::array<Vector2, 6>{
          {{0.75f, 0}, {0.6f, 0.35f}, {0.55f, 1.2f}, {0.46f, 1.65f}, {0.24f, 1.95f}, {0, 2.02f}}},
      14);
  ghost.Of("#2E2622");
  for (float x : {-0.17f, 0.17f}) ghost.Ball({x, 2.16f, 0.46f}, {0.08f, 0.13f, 0.06f}, 6);
  ghost.Ball({0, 1.84f, 0.5f}, {0.1f, 0.12f, 0.06f}, 6);
  return ghost;
}

Shape LeafHeap() {
  constexpr std::array colors = {"#D9772F", "#E8A53A", "#B9502C", "#C98A3C"};
  Shape heap;
  for (unsigned i = 0; i < 26; ++i) {
    // The square root spreads the leaves evenly over the round; without it they would crowd in the
    // middle. Height falls from about 0.55 there to zero at the rim.
    float away = 1.3f * std::sqrt(Noise::Random(i, 1)), angle = 6.283f * Noise::Random(i, 2);
    heap.Of(colors[i % colors.size()])
        .Ball({std::cos(angle) * away, 0.42f * (1.3f - away), std::sin(angle) * away}, {0.34f, 0.2f, 0.34f},
              5);
  }
  return heap;
}

Shape FlowerBed() {
  return Flowers(5, 5, 2.2f);
}

// The one list of things drawn here. AddHolidays makes a mesh for each entry under its name, and
// AddRow looks up the same name to learn the size. A name not found here is taken for common
// scenery, so spelling must agree with the groups below.
const std::map<std::string, std::function<Shape()>>& Decorations() {
  static const std::map<std::string, std::function<Shape()>> all = {
      {"holiday_tree", [] { return ChristmasTree("pine"); }},
      {"holiday_cactus", [] { return ChristmasTree("cactus"); }},
      {"holiday_snowman", Snowman},
      {"holiday_sledge", SledgeTracks},
      {"holiday_holly", Holly},
      {"holiday_garland", Garland},
      {"holiday_pumpkin", Pumpkin},
      {"holiday_ghost", Ghost},
      {"holiday_leaves", LeafHeap},
      {"holiday_flowers", FlowerBed}};
  return all;
}

// ---- The groups. Each thing finds the free place nearest to where it should stand.

void AddRow(Prefab& group, Square& square, const std::string& thing, std::span<const Vector2> places,
            float scale = 1) {
  // Draws the thing once just to measure it; the prefab itself only refers to it by name.
  const auto drawn = Decorations().find(thing);
  const Bounds extent = (drawn == Decorations().end() ? DrawScenery(thing) : drawn->second()).Extent();
  for (const Vector2& wish : places) {
    // Size and turn come from the wished place, not from the order, so adding a place leaves the
    // others as they were. The sign is dropped because a negative float must not be turned into an
    // unsigned number; places that mirror each other thus get equal values.
    const float other = Noise::Random(unsigned(std::abs(wish.x) * 10), unsigned(std::abs(wish.y) * 10)),
                size = scale * (0.9f + 0.25f * other);
    // The side farthest from the origin counts, as the thing is set down and turned about its
    // origin, which need not be its middle.
    const float radius = std::max({-extent.min.x, extent.max.x, -extent.min.z, extent.max.z}) * size;
    // If the square has no room left, the thing is left out and the rest go on.
    if (const std::optional<Vector2> at = square.Take(wish, radius))
      group.Add(Thing(thing, {at->x, kLawn, at->y}, 50 * other - 25, size));
  }
}

// The order matters: groups take the first four or the second to fourth.
constexpr std::array<Vector2, 6> kCorners = {
    {{-14, 10}, {14, 10}, {-33, -10}, {33, 10}, {-52, 10}, {52, -10}}};
constexpr std::array<Vector2, 8> kAlongPaths = {
    {{-6, 11.5f}, {7, 11.2f}, {-24, 11.4f}, {24, -11.2f}, {-43, 11}, {43, 11.3f}, {-12, -11.3f}, {62, 11}}};
constexpr std::array<Vector2, 14> kAnywhere = {{{-5, 8},
                                                {5, -9},
                                                {-16, -7},
                                                {16, 6},
                                                {-25, 7},
                                                {25, 9},
                                                {-35, 6},
                                                {36, -8},
                                                {-44, -9},
                                                {45, 7},
                                                {-60, 8},
                                                {62, -7},
                                                {-72, 9},
                                                {73, 8}}};

void Christmas(Prefab& group, Square& square) {
  AddRow(group, square, "holiday_tree", std::span(kCorners).first(4));
  for (int i = 0; i < 17; ++i) {
    for (float z : {-kFences, kFences}) {
      // Seventeen garlands reach from -81 to 80.5 along both fences. They hang at fixed places and
      // take no room on the square.
      group.Add(Thing("holiday_garland", {-81 + 9.5f * float(i), kLawn, z}));
      group.children.back().castsShadow = false;
    }
  }
}

void Winter(Prefab& group, Square& square) {
  // These are also places that Christmas asks for. When both fill one square, Christmas comes
  // first and these move to the nearest free spot.
  AddRow(group, square, fmt::format("story_{}", kSnowStory), std::span(kCorners).subspan(1, 3));
  AddRow(group, square, "holiday_snowman", std::array<Vector2, 4>{{{-16, -7}, {16, 6}, {70, 8}, {-72, 8}}},
         1.1f);
  for (const Vector2& bed : FlowerBeds()) group.Add(Thing("holiday_holly", {bed.x, kLawn, bed.y}));
  group.Add(Thing("holiday_sledge", {kGoldenHouse.x, kLawn, 0}));  // which an event's house may cover
  // Speaks of the thing added last, so it must follow its Add directly.
  group.children.back().castsShadow = false;
}

void Halloween(Prefab& group, Square& square) {
  AddRow(group, square, "holiday_pumpkin", kAlongPaths, 1.3f);
  AddRow(group, square, "holiday_ghost", std::span(kCorners).first(4), 1.2f);
}

void Autumn(Prefab& group, Square& square) {
  AddRow(group, square, "holiday_leaves", kAnywhere);
}

void Spring(Prefab& group, Square& square) {
  AddRow(group, square, "holiday_flowers", kAlongPaths);
}

// The name becomes part of the prefab's name; fill sets things into the group and takes their room
// from the square.
struct Group {
  const char* name;
  void (*fill)(Prefab& group, Square& square);
};
// Those of one row may be up at the same time.
const std::vector<std::vector<Group>> kGroups = {{{"Christmas", Christmas}, {"Winter", Winter}},
                                                 {{"Halloween", Halloween}, {"Autumn", Autumn}},
                                                 {{"Spring", Spring}}};

// Where no firs grow, others wear the lights.
void TakeWhatGrows(Prefab& group, const City& city) {
  // Works on the finished group and swaps only the mesh. Name, place and size stay those found for
  // the pine.
  for (Prefab& thing : group.children)
    if (thing.name == "holiday_tree" && city.land == "desert") thing.mesh = "art/holiday_cactus";
}

float Brightest(const Color& color) {
  return std::max({color.r, color.g, color.b});
}

// How much of a colour lies under snow: all of lawns and fields, of hedges what is light.
float SnowOnFields(const Color& c) {
  // Hedges are greens with little red. Their snow grows with the light: none less than 0.12, half
  // at a green of 0.6, and full from 0.7.
  const bool isGreen = c.g > c.r && c.b <= 0.82f * c.g, isHedge = c.r < 0.7f * c.g;
  if (isGreen) return isHedge ? std::clamp((c.g - 0.5f) / 0.2f, 0.12f, 1.f) : 1;
  // Fields are golden, with blue between 0.44 and 0.63 of red. (0.9, 0.8, 0.5) counts as one;
  // paler or stronger yellows get no snow.
  const bool isGolden = c.g > 0.86f * c.r && c.r >= c.g, isPale = c.b >= 0.63f * c.r;
  return isGolden && !isPale && c.b > 0.44f * c.r ? 1 : 0;
}

// In winter. Green leaves turn to those of firs, red ones stay as berries do, and fences are seen before it.
engine::Image WinterPalette() {
  engine::Image palette = DrawPalette();
  // A colour is known by its column in the palette, and its lighter and darker shades share it.
  // The sets below hold columns, so colours that fall into one column are treated alike. The text
  // must be a valid colour, as the result of Parse is used unchecked.
  auto ColumnOf = [&](std::string_view color) {
    return int(PaletteUV(*Color::Parse(color)).x * float(palette.width));
  };
  std::map<int, float> leaves;  // and how light they are
  for (std::string_view leaf : LeafColors()) {
    float& light = leaves[ColumnOf(leaf)];
    // Several leaf colours may share a column; the lightest of them becomes the measure for its
    // snow.
    light = std::max(light, Brightest(*Color::Parse(leaf)));
  }
  std::set<int> covered{ColumnOf(LandNamed("snowland").patch), ColumnOf(kSand)};  // lavender, and beaches
  for (std::string_view flower : kMeadowFlowers) covered.insert(ColumnOf(flower));
  std::set<int> thawed;
  for (const Land& land : Lands())
    for (const std::string& lawn : {land.ground, land.lawn})
      thawed.insert(int(PaletteUV(ThickGrass(*Color::Parse(lawn))).x * float(palette.width)));
  // A second pass over all lands, since the thick grass of one may share its column with the plain
  // lawn of another, and then the lawn wins.
  for (const Land& land : Lands())
    for (const std::string& lawn : {land.ground, land.patch, land.lawn, land.mown})
      thawed.erase(ColumnOf(lawn));
  for (const Land& land : Lands()) {
    const int shade = int(PaletteUV(PaintedShade(land)).x * float(palette.width));
    // Leaf columns are left alone because they have their own rule below.
    if (land.style != "adobe" && !leaves.contains(shade)) covered.insert(shade), thawed.erase(shade);
  }
  const int pickets = ColumnOf(kPickets);
  const Glass panes;  // lamps are lit behind them
  const std::map<int, Color> lit{{ColumnOf(panes.low), {1, 0.6f, 0.26f, 1}},
                                 {ColumnOf(panes.high), {1, 0.92f, 0.6f, 1}}};
  const std::set<int> frozen{ColumnOf(kPool), ColumnOf(kPond)};
  // Later rules overrule earlier ones: leaves replace the cover found first, thawed grass replaces
  // that, and water, lamps and pickets replace the whole colour. Keep this order when adding a
  // rule.
  for (int y = 0; y < palette.height; ++y) {
    for (int x = 0; x < palette.width; ++x) {
      uint8_t* pixel = palette.At(x, y);
      const Color color{pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, 1};
      // Even dark shades turn fairly light, and from a light of about 0.74 white is full. A light
      // of 0.2 gives white 0.58 and a snow of about (0.59, 0.61, 0.76).
      const float light = Brightest(color), white = std::min(1.f, 0.42f + 0.78f * light);
      // The less light, the bluer.
      Color snow{0.97f * std::pow(white, 0.9f), 0.975f * std::pow(white, 0.85f), std::pow(white, 0.5f), 1};
      float cover = covered.contains(x) ? 1 : SnowOnFields(color);
      Color below = color;
      if (const auto leaf = leaves.find(x); leaf != leaves.end()) {
        const bool isGreen = color.g >= color.r;
        // Only shades lighter than the leaf itself catch snow: none up to 1.08 times its light,
        // half at 1.105, all from 1.13. The lit upper sides turn white and the rest keeps its
        // colour.
        cover = std::clamp((light / leaf->second - 1.08f) / 0.05f, 0.f, 1.f);
        snow = {0.97f, 0.98f, 1, 1};
        if (isGreen) below = Color{0.26f, 0.86f, 0.6f, 1} * Color{light, light, light, 1};
      }
      if (thawed.contains(x)) cover = 0.93f;
      Color shown = engine::Lerp(below, snow, cover);
      if (frozen.contains(x)) shown = {0.8f * light, 0.91f * light, 0.97f * light, 1};
      // The shades run from black to the full colour of the lamp, which is reached at a light of
      // 0.625.
      if (const auto lamp = lit.find(x); lamp != lit.end())
        shown = engine::Lerp(Color{0, 0, 0, 1}, lamp->second, std::min(1.6f * light, 1.f));
      if (x == pickets) shown = {0.78f * light, 0.64f * light, 0.49f * light, 1};
      // Writes the first three channels only and moves the pointer along, so pixel no longer
      // points to the start afterwards.
      for (float channel : {shown.r, shown.g, shown.b}) *pixel++ = uint8_t(std::lround(channel * 255));
    }
  }
  return palette;
}

void AddHolidays(const Lists& lists, Recipes& recipes) {
  recipes.push_back(
      {.name = fmt::format("{}/palette_winter", kArt), .version = "winter 42", .make = [](const Made&) {
         // The material names the picture by its path without the ending, so both names have to
         // change together.
         return MadeFiles{
             {fmt::format("{}/palette_winter_picture.png", kArt), engine::EncodePng(WinterPalette())},
             {fmt::format("{}/palette_winter.mat", kArt),
              Json{{"shader", "Lit"}, {"_MainTex", "art/palette_winter_picture"}, {"keywords", {"_PALETTE"}}}
                  .dump()}};
       }});
  for (const auto& [name, draw] : Decorations()) {
    recipes.push_back({.name = fmt::format("{}/{}", kArt, name),
                       .version = "holiday 26",
                       .make = [name = name, draw = draw](const Made&) {
                         return MadeFiles{WriteMesh(draw(), kArt, name)};
                       }});
  }
  // Holds the lists by reference, so they must still exist when the recipe is made.
  recipes.push_back({.name = "furniture/holidays", .version = "groups 32", .make = [&lists](const Made&) {
                       MadeFiles files;
                       for (const City& city : lists.cities) {
                         std::string key = city.key;
                         // Underscores separate the parts of the prefab's name, so they are taken
                         // out of the key: "a_b" gives "ab_Winter_Props".
                         std::erase(key, '_');
                         // Built once for each city and then only copied.
                         const Square empty(city);
                         for (const auto& season : kGroups) {
                           // A fresh copy for each row, as its groups are not up together with
                           // those of other rows and may use the same places. Within the row the
                           // square is shared, so that groups shown at the same time do not stand
                           // in each other.
                           Square square = empty;
                           for (const auto& [name, fill] : season) {
                             Prefab group{.name = fmt::format("{}_{}_Props", key, name)};
                             fill(group, square);
                             TakeWhatGrows(group, city);
                             for (auto& file : WritePrefab(group, "furniture"))
                               files.push_back(std::move(file));
                           }
                         }
                       }
                       return files;
                     }});
}

// Hands AddHolidays over; nothing else here calls it.
const RecipeBook holidays{AddHolidays};

}  // namespace
}  // namespace content
