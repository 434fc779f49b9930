// The groups of things that cities put up for holidays and seasons, on the square that all of them share.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <tuple>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/towns/Daylight.h"
#include "contentbuilder/art/towns/HolidayParts.h"
#include "contentbuilder/art/towns/Square.h"

namespace content::towns {
namespace {

constexpr std::string_view kArt = "resources/art";
constexpr float kLawn = 0.05f;
// Where the gardens on both sides of the square end.
constexpr std::array kFences = {-32 - houseDepth / 2 + houses::kLotFront,
                                32 - houseDepth / 2 + houses::kLotBack};
// In degrees. AddRow varies the turn around it.
constexpr float kTowardsCamera = 35;

// Each thing finds the free place nearest to where it should stand.
void AddRow(Prefab& group, Square& square, const std::string& thing, std::span<const Vector2> places,
            float scale = 1, float turn = 0) {
  // Decorations go first; a name that is not among them, such as a story, is drawn as scenery. The
  // shape is needed for its extent and materials.
  const auto drawn = Decorations().find(thing);
  const Shape shape = drawn == Decorations().end() ? scenery::DrawScenery(thing) : drawn->second();
  const Bounds extent = shape.Extent(kLawn);
  for (const Vector2& wish : places) {
    // Drawn from the wished place in tenths, without its sign, because a negative float cannot be
    // turned into an unsigned number. With other = 0.4 and scale = 1.1 the size is 1.1 * 1.0 =
    // 1.1, and the turn changes by 50 * 0.4 - 25 = -5 degrees.
    const float other = Noise::Random(unsigned(std::abs(wish.x) * 10), unsigned(std::abs(wish.y) * 10)),
                size = scale * (0.9f + 0.25f * other);
    // The longest reach from the origin to one of the four sides. A thing from -1 to 3 counts with
    // 3, not with half its width.
    const float radius = std::max({-extent.min.x, extent.max.x, -extent.min.z, extent.max.z}) * size;
    // Where the square has no room left, the thing is dropped without a word, so a row may come
    // out shorter than its list of places.
    if (const std::optional<Vector2> at = square.Take(wish, radius))
      group.Add(Thing(thing, {at->x, kLawn, at->y}, turn + 50 * other - 25, size)).materials =
          MaterialsOf(shape);
  }
}

constexpr std::array<Vector2, 6> kCorners = {
    {{-14, 10}, {14, 10}, {-33, -10}, {33, 10}, {-52, 10}, {52, -10}}};
// Wishes, not fixed places: AddRow may shift or drop them. Pumpkins and spring flowers both start
// from these, in separate seasons.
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

// Seventeen along each of the two fences, at x from -81 to 71. They stand at fixed places and do
// not ask the square for room.
void AddGarlands(Prefab& group) {
  for (int i = 0; i < 17; ++i) {
    for (float z : kFences) {
      Prefab& garland = group.Add(Thing("holiday_garland", {-81 + 9.5f * float(i), kLawn, z}));
      garland.materials.emplace_back("art/glow");
      garland.castsShadow = false;
    }
  }
}

// Snow brings its own evening light; without it the light of the city stays, and poinsettias fill
// the flower beds instead.
void Christmas(Prefab& group, Square& square, const City& city) {
  if (city.snow)
    group.Add(SnowyChristmasLight());
  else  // the sun shines
    for (const Vector2& bed : FlowerBeds(city))
      group.Add(Thing("holiday_poinsettias", {bed.x, kLawn, bed.y})).castsShadow = false;
  // Both are x coordinates: the landmark, and a point one and a half path distances beyond it.
  // Places given from them move along when a land has its landmark elsewhere.
  const float sight = land::LandNamed(city.land).LandmarkPlace(), market = sight + 1.5f * land::kBetweenPaths;
  AddRow(group, square, "holiday_tree",
         std::array<Vector2, 5>{
             {{market + 11, 9}, {sight - 22, 9}, {market + 11, -9}, {sight - 22, -9}, {market + 27, 9}}},
         1.1f, kTowardsCamera);
  AddGarlands(group);
}

void Winter(Prefab& group, Square& square, const City& city) {
  // Takes the second to the fourth corner. The story comes before the snowmen, so it has the first
  // choice of places.
  AddRow(group, square, fmt::format("story_{}", scenery::kSnowStory), std::span(kCorners).subspan(1, 3));
  AddRow(group, square, "holiday_snowman", std::array<Vector2, 4>{{{-16, -7}, {16, 6}, {70, 8}, {-72, 8}}},
         1.1f);
  for (const Vector2& bed : FlowerBeds(city)) group.Add(Thing("holiday_holly", {bed.x, kLawn, bed.y}));
  // Put down without asking the square, in the middle of its depth.
  group.Add(Thing("holiday_sledge", {kGoldenHouse.x, kLawn, 0}));  // which an event's house may cover
  group.children.back().castsShadow = false;
}

// They hover over the roofs behind the square, and look at whoever sees the town.
void AddBats(Prefab& group, float middle) {
  // middle is the x of the landmark, which the bats spread around.
  constexpr int bats = 4, points = 8;
  const std::array<Vector3, bats> places = {
      {{middle + 3, 12, -30}, {middle + 33, 12, -23}, {middle - 26, 13, -24}, {middle + 10, 13, -42}}};
  constexpr std::array<float, bats> sizes = {0.95f, 0.7f, 0.8f, 0.6f}, turns = {-30, 35, 15, -10};
  for (int i = 0; i < bats; ++i) {
    const std::string name = fmt::format("Flight{}", i);
    std::vector<Vector3> circle;
    for (int point = 0; point < points; ++point) {
      // A round of eight points with a radius of 4, which rises and falls twice: point 1 lies 1
      // above the middle, point 3 lies 1 below it, and the even points are level with it.
      const float angle = 6.283f * float(point) / points;
      circle.push_back(places[size_t(i)] +
                       Vector3{4 * std::cos(angle), std::sin(2 * angle), 4 * std::sin(angle)});
    }
    // The bat finds its path by this name, so it has to be the one given as PathToFollow, and
    // different for each bat.
    group.Add(Path(name, circle));
    // Starts on point 0, which is why the script below is sent to point 1 first.
    Prefab& flying = group.Add({.name = "Bat",
                                .at = circle[0],
                                .turn = kTowardsCamera + turns[size_t(i)],
                                .tilt = -25,
                                .scale = Vector3::One() * sizes[size_t(i)]});
    // A rotationSpeed of 0 goes with the fixed turn above, so that the bat faces the viewer all
    // the way round. Speeds from 1.6 to 2.2 on circles of one size let the bats drift out of step.
    flying.components = {{{"type", "MoveOnPathScript"},
                          {"PathToFollow", name},
                          {"CurrentWayPointID", 1},
                          {"speed", 1.6f + 0.2f * float(i)},
                          {"rotationSpeed", 0},
                          {"reachDistance", 0.3f}},
                         {{"type", "Animator"}, {"controller", "UI/World/Flap"}}};
    flying.Add(Thing("holiday_bat", {})).materials.emplace_back("art/glow");
    for (float side : {-1.f, 1.f}) {
      // One drawing serves for both wings: a scale of -1 in x mirrors the left one. The names tell
      // them apart.
      Prefab& wing = flying.Add(Thing("holiday_batwing", {side * 0.3f, -0.1f, -0.1f}));
      wing.name = side < 0 ? "Left" : "Right";
      wing.scale.x = side;
    }
    // Has to come after the body and both wings are added, as it reaches just the children that
    // are there by then.
    for (Prefab& part : flying.children) part.castsShadow = false;
  }
}

void Halloween(Prefab& group, Square& square, const City& city) {
  group.Add(HalloweenLight());
  const float sight = land::LandNamed(city.land).LandmarkPlace(), market = sight + 1.5f * land::kBetweenPaths;
  // What all pumpkins together throw on the stones around the landmark.
  group.Add(LightOnGround("Pumpkin_light", {sight + 6, 0.17f, 0}, 30, 19, {0.8f, 1, 0.2f, 0.9f}));
  // The two big pumpkins go first, then the ghosts, then the small pumpkins, so what needs most
  // room chooses while the square is still empty.
  AddRow(group, square, "holiday_pumpkin", std::array<Vector2, 2>{{{market - 6, 10.5f}, {sight - 22, 9}}}, 2,
         kTowardsCamera);
  AddRow(group, square, "holiday_ghost",
         std::array<Vector2, 4>{{{market - 1, -10}, {market - 11, 8}, {sight - 21, 10}, {market + 24, -10}}},
         1.3f, kTowardsCamera);
  AddRow(group, square, "holiday_pumpkin", kAlongPaths, 1.2f, kTowardsCamera);
  // Taken from the last pumpkin of the row above, which must have placed at least one. A copy,
  // because the loop adds more children to the same group.
  const std::vector<std::string> materials = group.children.back().materials;
  // Sixteen on each side, at x from -74.2 to 68.3, at fixed places without asking the square.
  for (int i = 0; i < 16; ++i)  // between the trees before the gardens
    for (float z : {-19.f, 19.f}) {
      group.Add(Thing("holiday_pumpkin", {-74.2f + 9.5f * float(i), kLawn, z}, kTowardsCamera, 0.95f));
      group.children.back().materials = materials;
    }
  AddGarlands(group);
  AddBats(group, sight);
}

// The city plays no part here, but the parameter has to stay for the function to fit Group::fill.
void Autumn(Prefab& group, Square& square, const City&) {
  AddRow(group, square, "holiday_leaves", kAnywhere);
}

void Spring(Prefab& group, Square& square, const City&) {
  AddRow(group, square, "holiday_flowers", kAlongPaths);
}

// The name becomes part of the prefab's name through GroupOf, so a new one here gives the files a
// new name too.
struct Group {
  const char* name;
  void (*fill)(Prefab& group, Square& square, const City& city);
};
// Those of one row may be up at the same time.
const std::vector<std::vector<Group>> kGroups = {{{"Christmas", Christmas}, {"Winter", Winter}},
                                                 {{"Halloween", Halloween}, {"Autumn", Autumn}},
                                                 {{"Spring", Spring}}};

// Where no firs grow, others wear the lights.
void TakeWhatGrows(Prefab& group, const City& city) {
  // Goes by the style of the land, not by StyleIn, so New Orleans is treated like the rest of its
  // land.
  const std::string& style = land::LandNamed(city.land).style;
  static const std::map<std::string, const char*, std::less<>> others = {{"adobe", "art/holiday_cactus"},
                                                                         {"pastel", "art/holiday_palm"},
                                                                         {"riviera", "art/holiday_palm"},
                                                                         {"japan", "art/holiday_lanterns"}};
  const auto other = others.find(style);
  if (other == others.end()) return;
  // Changes the mesh alone: place, size and turn stay as AddRow chose them for the fir. Groups
  // without a holiday_tree pass through unchanged.
  for (Prefab& thing : group.children)
    if (thing.name == "holiday_tree") thing.mesh = other->second;
}

// new_york and Winter give newyork_Winter_Props: underscores are left to part the city from the
// season.
std::string GroupOf(const City& city, std::string_view season) {
  std::string key = city.key;
  std::erase(key, '_');
  return fmt::format("{}_{}_Props", key, season);
}

MadeFiles MakeGroups(const Lists& lists) {
  MadeFiles files;
  for (const City& city : lists.cities) {
    const Square empty(city);
    for (const auto& season : kGroups) {
      // A fresh copy for each row of kGroups. Christmas and Winter fill the same one and so keep
      // out of each other's way, while Halloween may use those places again. Within a row, the
      // first group has the first choice.
      Square square = empty;
      for (const auto& [name, fill] : season) {
        Prefab group{.name = GroupOf(city, name)};
        fill(group, square, city);
        // Must follow fill, since it looks through the children that fill has added.
        TakeWhatGrows(group, city);
        for (auto& file : WritePrefab(group, "furniture")) files.push_back(std::move(file));
      }
    }
  }
  return files;
}

// Makes a picture and a material that points to it. The material names the picture without
// resources/ and .png: palette_winter.mat refers to art/palette_winter_picture.
MadeFiles MakePalette(std::string_view name, const engine::Image& palette) {
  const std::string picture = fmt::format("art/{}_picture", name);
  return {{fmt::format("resources/{}.png", picture), engine::EncodePng(palette)},
          {fmt::format("{}/{}.mat", kArt, name),
           Json{{"shader", "Lit"}, {"_MainTex", picture}, {"keywords", {"_PALETTE"}}}.dump()}};
}

// Draws nothing yet: the recipes hold functions that run later. Both palettes are made twice from
// one function, which is told whether they are lit.
void AddHolidays(const Lists& lists, Recipes& recipes) {
  for (const auto& [name, draw, areLit] : {std::tuple{"palette_winter", &WinterPalette, true},
                                           {"palette_winter_unlit", &WinterPalette, false},
                                           {"palette_evening", &EveningPalette, true},
                                           {"palette_evening_unlit", &EveningPalette, false}})
    recipes.push_back({.name = fmt::format("{}/{}", kArt, name),
                       .make = [=](const Made&) { return MakePalette(name, draw(areLit)); }});
  // Name and drawing function are copied into the recipe, as the loop's own variables are gone
  // when it runs.
  for (const auto& [name, draw] : Decorations())
    recipes.push_back(
        {.name = fmt::format("{}/{}", kArt, name), .make = [name = name, draw = draw](const Made&) {
           return MadeFiles{WriteMesh(draw(), kArt, name)};
         }});
  // Holds the lists by reference, so they have to live until the recipes have run.
  recipes.push_back(
      {.name = "furniture/holidays", .make = [&lists](const Made&) { return MakeGroups(lists); }});
}

// No other code here mentions it: constructing it at program start is what hands AddHolidays over.
const RecipeBook book{AddHolidays};

}  // namespace
}  // namespace content::towns
