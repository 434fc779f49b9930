// The maps of the world on which players travel, and the welcome that each city gives.
#include <fmt/format.h>

#include <array>
#include <cmath>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Icons.h"
#include "contentbuilder/art/Lands.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/Svg.h"
#include "contentbuilder/art/Things.h"
#include "engine/base/Math.h"

namespace content {
namespace {

using engine::Vector2;

// The ratio is 16 to 9, which Distance and Growth repeat as plain numbers. Objects are placed in
// these units, while everything painted uses the halved ones that OnPicture gives.
constexpr int kWidth = 3200, kHeight = 1800;  // of a map on its canvas; its picture has half as many pixels
const std::string kBundle = "worldmaps";

using Coast = std::vector<Vector2>;  // share of the map's width and height from the lower left

const std::map<std::string, std::vector<Coast>>& Coasts() {
  static const std::map<std::string, std::vector<Coast>> lands = {
      {"worldmap", {{{.03f, .95f}, {.18f, .97f},  {.36f, .95f},  {.54f, .93f}, {.61f, .85f}, {.67f, .80f},
                     {.72f, .84f}, {.78f, .80f},  {.86f, .85f},  {.95f, .91f}, {.97f, .81f}, {.92f, .71f},
                     {.91f, .62f}, {.87f, .55f},  {.88f, .46f},  {.82f, .36f}, {.79f, .27f}, {.81f, .16f},
                     {.80f, .05f}, {.755f, .05f}, {.735f, .16f}, {.69f, .21f}, {.62f, .17f}, {.56f, .20f},
                     {.52f, .13f}, {.48f, .06f},  {.44f, .12f},  {.40f, .20f}, {.34f, .23f}, {.29f, .26f},
                     {.20f, .27f}, {.115f, .28f}, {.085f, .42f}, {.04f, .58f}, {.025f, .76f}}}},
      {"europemap",
       {{{.075f, .61f}, {.065f, .70f}, {.10f, .77f}, {.155f, .74f}, {.15f, .63f}, {.11f, .59f}},
        {{.20f, .55f},
         {.215f, .62f},
         {.19f, .66f},
         {.225f, .73f},
         {.20f, .80f},
         {.215f, .91f},
         {.265f, .90f},
         {.255f, .80f},
         {.295f, .71f},
         {.325f, .62f},
         {.30f, .565f}},
        {{.02f, .09f},  {.02f, .33f},  {.12f, .36f},  {.235f, .36f}, {.255f, .46f}, {.20f, .50f},
         {.30f, .54f},  {.385f, .59f}, {.43f, .67f},  {.46f, .73f},  {.455f, .81f}, {.50f, .80f},
         {.52f, .73f},  {.62f, .71f},  {.74f, .75f},  {.80f, .84f},  {.985f, .86f}, {.985f, .30f},
         {.92f, .27f},  {.935f, .16f}, {.90f, .04f},  {.845f, .05f}, {.80f, .17f},  {.745f, .28f},
         {.675f, .38f}, {.615f, .42f}, {.61f, .36f},  {.665f, .26f}, {.715f, .17f}, {.69f, .08f},
         {.655f, .10f}, {.62f, .17f},  {.565f, .28f}, {.515f, .36f}, {.46f, .31f},  {.39f, .28f},
         {.325f, .29f}, {.295f, .22f}, {.28f, .12f},  {.20f, .06f},  {.08f, .05f}},
        {{.44f, .85f},
         {.43f, .93f},
         {.49f, .985f},
         {.72f, .985f},
         {.71f, .89f},
         {.645f, .79f},
         {.585f, .78f},
         {.56f, .87f},
         {.50f, .84f}}}},
      {"asiamap",
       {{{.10f, .19f},
         {.18f, .29f},
         {.30f, .36f},
         {.38f, .44f},
         {.47f, .46f},
         {.54f, .55f},
         {.57f, .64f},
         {.625f, .61f},
         {.60f, .46f},
         {.565f, .35f},
         {.46f, .28f},
         {.41f, .23f},
         {.34f, .25f},
         {.20f, .16f}},
        {{.53f, .67f},
         {.545f, .79f},
         {.63f, .91f},
         {.69f, .84f},
         {.78f, .82f},
         {.72f, .70f},
         {.63f, .64f},
         {.58f, .70f}},
        {{.045f, .03f}, {.04f, .15f}, {.11f, .16f}, {.145f, .06f}, {.10f, .02f}},
        {{.20f, .07f}, {.215f, .15f}, {.32f, .18f}, {.31f, .10f}},
        {{-.05f, .45f},
         {.06f, .50f},
         {.13f, .60f},
         {.10f, .74f},
         {.17f, .84f},
         {.26f, .92f},
         {.27f, 1.05f},
         {-.05f, 1.05f}}}}};
  return lands;
}

// Shares count upwards from the bottom but pixels downwards from the top, hence 1 - y. The place
// {0.5, 0.25} becomes pixel 800, 675.
Vector2 OnPicture(Vector2 place) {
  return {place.x * kWidth / 2, (1 - place.y) * kHeight / 2};
}

// A soft line through all points.
std::string Outline(const Coast& coast) {
  // Wraps round, so that the curve passes the first point as softly as the others. The coast must
  // not be empty.
  auto Point = [&](size_t i) { return OnPicture(coast[(i + coast.size()) % coast.size()]); };
  std::string path = fmt::format("M{:.0f} {:.0f}", Point(0).x, Point(0).y);
  for (size_t i = 0; i < coast.size(); ++i) {
    Vector2 a = Point(i), b = Point(i + 1), before = Point(i + coast.size() - 1), after = Point(i + 2);
    // Turns a Catmull-Rom spline into Bezier pieces: each handle is a sixth of the line between
    // the two neighbours of its point. With before at 0,0, a at 60,0 and b at 120,60 the first
    // handle is 80,10. Neighbouring pieces share that direction, so no corner shows where they
    // meet.
    Vector2 first = a + (b - before) / 6, second = b - (after - a) / 6;
    path += fmt::format(" C{:.0f} {:.0f} {:.0f} {:.0f} {:.0f} {:.0f}", first.x, first.y, second.x, second.y,
                        b.x, b.y);
  }
  return path + "Z";
}

// Counts how many edges a ray to the right of p crosses; an odd count means inside. It tests the
// straight lines between the points, not the rounded ones of Outline, so close to the shore the
// two can differ a little.
bool Inside(const Coast& coast, Vector2 p) {
  bool inside = false;
  for (size_t i = 0, last = coast.size() - 1; i < coast.size(); last = i++) {
    const Vector2 &a = coast[i], &b = coast[last];
    // The first test demands that the edge's ends lie on different sides of p's height. That also
    // rules out level edges, for which the division would be by zero.
    if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}

// Keeps the order of the list, which is the order in which the road joins the cities. The pointers
// lead into lists.cities, so that must stay where it is while they are in use.
std::vector<const City*> CitiesOn(const Lists& lists, const std::string& map) {
  std::vector<const City*> cities;
  for (const City& city : lists.cities) {
    if (city.map == map) cities.push_back(&city);
  }
  return cities;
}

// Takes shares and weighs them by the shape of the map, so that a length counts the same in both
// directions. One unit is 100 pixels of the picture: 0.1 across gives 1.6, and 0.1 upwards gives
// 0.9.
float Distance(Vector2 a, Vector2 b) {
  return std::hypot((a.x - b.x) * 16, (a.y - b.y) * 9);
}

// Three probes must lie inside the same coast: the place itself, one 19 pixels to its right, and
// one 19 to its left and 18 lower. This keeps things a little away from the water. A map without
// coasts makes at() throw.
bool IsOnLand(const std::string& map, Vector2 at) {
  return std::ranges::any_of(Coasts().at(map), [&](const Coast& coast) {
    return Inside(coast, at) && Inside(coast, at + Vector2{0.012f, 0}) &&
           Inside(coast, at - Vector2{0.012f, 0.02f});
  });
}

// The best known one of a city stands at its right, or where there is land.
Vector2 SightOf(const City& city) {
  // About 93 pixels to the side and 11 higher than the city.
  const Vector2 place{city.x, city.y}, right{0.058f, 0.012f}, left{-0.058f, 0.012f};
  // Left is taken only if it has land and the right has none; with water on both sides it stays at
  // the right. OpenLand and MapObject both ask here, so the room kept free is where the sight
  // really stands.
  return place + (IsOnLand(city.map, place + right) || !IsOnLand(city.map, place + left) ? right : left);
}

// Around each city lies the ground of its land, which fades into that of the next one.
std::string Ground(const std::vector<const City*>& cities) {
  // The key of a city serves as the id of its gradient and so must be unique within the picture.
  // Full colour reaches 50 of the 250 pixels, then fades. Circles spill over the sea until DrawMap
  // clips them to the land.
  std::string ground;
  for (const City* city : cities) {
    const Vector2 place = OnPicture({city->x, city->y});
    ground += fmt::format(
        R"-(<radialGradient id="{0}"><stop offset="0.2" stop-color="{1}"/><stop offset="1" stop-color="{1}" stop-opacity="0"/></radialGradient><circle cx="{2:.0f}" cy="{3:.0f}" r="250" fill="url(#{0})"/>)-",
        city->key, LandNamed(city->land).ground, place.x, place.y);
  }
  return ground;
}

// The way from each city to the next one bends a little to the left.
Vector2 Bend(Vector2 from, Vector2 to) {
  // Gives the handle of a quadratic curve, set off by 16% of the way's length; the curve itself
  // strays half as far. From 0,0 to 100,0 the handle is 50,-16, and the road passes through 50,-8.
  return (from + to) / 2 + Vector2{(to.y - from.y) * 0.16f, (from.x - to.x) * 0.16f};
}

std::vector<Vector2> PointsOfRoads(const std::vector<const City*>& cities) {
  // Both ends are included, which makes 31 points a road. On a road of 300 pixels they lie about
  // 10 apart, close enough for the circles of radius 13 in OpenLand to overlap.
  constexpr int kSteps = 30;
  std::vector<Vector2> points;
  for (size_t i = 1; i < cities.size(); ++i) {
    const Vector2 a = OnPicture({cities[i - 1]->x, cities[i - 1]->y}),
                  b = OnPicture({cities[i]->x, cities[i]->y}), bend = Bend(a, b);
    for (int step = 0; step <= kSteps; ++step) {
      const float way = float(step) / kSteps;
      // The same quadratic curve that DrawMap writes as Q. Change one and the other must follow,
      // or things will stand on the road.
      points.push_back(a * ((1 - way) * (1 - way)) + bend * (2 * way * (1 - way)) + b * (way * way));
    }
  }
  return points;
}

// Keeps things on the map from standing on each other; all sizes are pixels of the picture.
class OpenLand {
 public:
  // Cities, sights and roads claim their room before anything else is placed. A sight is 210
  // canvas units wide, which is 105 pixels, so a radius of 60 leaves some air around it.
  OpenLand(const std::string& map, const std::vector<const City*>& cities) : map_(map) {
    for (const City* city : cities) {
      taken_.push_back({OnPicture({city->x, city->y}), 62});
      taken_.push_back({OnPicture(SightOf(*city)), 60});
    }
    for (const Vector2& point : PointsOfRoads(cities)) taken_.push_back({point, 13});
  }

  // Demands land at four edge points, nearer above and below than at the sides, and no overlap
  // with circles already taken; circles that just touch are allowed. It reserves nothing: whoever
  // wants the room kept must call Take.
  bool IsFree(Vector2 at, float radius) const {
    for (const Vector2& side : {Vector2{-1, 0}, {1, 0}, {0, -0.7f}, {0, 0.7f}}) {
      const Vector2 edge = at + side * radius;
      // Undoes OnPicture, as IsOnLand expects shares counted from the bottom.
      if (!IsOnLand(map_, {edge.x * 2 / kWidth, 1 - edge.y * 2 / kHeight})) return false;
    }
    return std::ranges::none_of(
        taken_, [&](const Taken& other) { return (other.at - at).Length() < other.radius + radius; });
  }
  void Take(Vector2 at, float radius) { taken_.push_back({at, radius}); }

 private:
  struct Taken {
    Vector2 at;
    float radius;
  };
  std::string map_;
  std::vector<Taken> taken_;
};

// Four fields, each with its furrows, as seen from above at a slant.
std::string Farm(Vector2 at, unsigned seed) {
  constexpr std::array<const char*, 6> crops = {"#EBCB66", "#C3D66B", "#8DBE5B",
                                                "#F2DF92", "#C99C68", "#A7CC62"};
  constexpr float size = 38, gap = 3;
  // SVG applies these from right to left: the fields are turned first, then flattened, then moved.
  // Flattening before turning would tilt the whole farm instead of laying it on the ground.
  std::string farm = fmt::format(R"-(<g transform="translate({:.0f} {:.0f}) scale(1 0.62) rotate({:.0f})">)-",
                                 at.x, at.y, 20 + 50 * Noise::Random(seed, 41));
  for (unsigned i = 0; i < 4; ++i) {
    // Places the fields around the origin, from -41 to -3 and from 3 to 41, which leaves a path of
    // 6 between them.
    const float x = i % 2 ? gap : -size - gap, y = i < 2 ? -size - gap : gap;
    // An even seed takes neighbouring crops and an odd one each second: seed 4 gives 4, 5, 0, 1,
    // and seed 5 gives 5, 1, 3, 5.
    farm += fmt::format(R"-(<rect x="{}" y="{}" width="{}" height="{}" rx="7" fill="{}"/>)-", x, y, size,
                        size, crops[(seed + i * (1 + seed % 2)) % crops.size()]);
    // Four furrows fit, at 7, 15, 23 and 31. Their direction changes between left and right
    // fields. The class furrow comes from the style that Countryside writes.
    for (float row = 7; row < size; row += 8)
      farm += (i + seed) % 2
                  ? fmt::format(R"-(<path d="M{} {} h{}" class="furrow"/>)-", x + 4, y + row, size - 8)
                  : fmt::format(R"-(<path d="M{} {} v{}" class="furrow"/>)-", x + row, y + 4, size - 8);
  }
  return farm + "</g>";
}

std::string Lake(Vector2 at, unsigned seed) {
  std::string lake;
  const float turn = 40 * Noise::Random(seed, 42) - 20;
  // Painted from large to small, so that each smaller shape leaves a rim of the one below: the
  // first ellipse is 36, then 32, then 26 wide from its middle.
  for (const auto& [grown, color] : {std::pair{7.f, "#F3E4B4"}, {3.f, "#A9DDE8"}, {-3.f, "#86CBE0"}})
    lake += fmt::format(
        R"-(<g transform="translate({:.0f} {:.0f}) rotate({:.0f})" fill="{}"><ellipse cx="-13" rx="{}" ry="{}"/><ellipse cx="17" cy="5" rx="{}" ry="{}"/></g>)-",
        at.x, at.y, turn, color, 29 + grown, 18 + grown, 25 + grown, 13 + grown);
  return lake +
         fmt::format(
             R"-(<path d="M{:.0f} {:.0f} q6 -5 12 0 q6 5 12 0" fill="none" stroke="#FFFFFF" stroke-opacity="0.6" stroke-width="3" stroke-linecap="round"/>)-",
             at.x - 18, at.y - 3);
}

// Farms where the land is green, and lakes wherever there is room.
std::string Countryside(OpenLand& open, const std::vector<const City*>& cities) {
  std::string drawn =
      "<style>.furrow{stroke:#6B4A26;stroke-opacity:.2;stroke-width:2.4;stroke-linecap:round}</style>";
  int farms = 0, lakes = 0;
  // Each try draws its place from i alone. The limit ends the search on maps where little room is
  // left.
  for (unsigned i = 0; i < 1500; ++i) {
    const Vector2 share{Noise::Random(i, 43), Noise::Random(i, 44)}, at = OnPicture(share);
    const City* nearest = *std::ranges::min_element(cities, {}, [&](const City* city) {
      return Distance({city->x, city->y}, share);
    });
    // Keeps one lake to three farms. It starts with a lake, since 0 > 0 is false, and after three
    // farms 3 > 3 is false again.
    const bool isFarm = lakes * 3 > farms;
    // The place is given up rather than turned into a lake; it remains a farm's turn for the next
    // try.
    if (isFarm && (nearest->land == "desert" || nearest->land == "mountains" || nearest->land == "fjord"))
      continue;
    // Asks for 6 or 4 pixels more than it then takes, so farms and lakes keep their distance while
    // plants may come closer.
    if (!open.IsFree(at, isFarm ? 50 : 46)) continue;
    drawn += isFarm ? Farm(at, i) : Lake(at, i);
    open.Take(at, isFarm ? 44 : 42);
    ++(isFarm ? farms : lakes);
    // When there is room for 34, these are 9 lakes and 25 farms.
    if (farms + lakes == 34) break;
  }
  return drawn;
}

// The place is the foot of the plant; Draw sets the icon above it.
struct Plant {
  Vector2 at;  // on the picture
  const char* icon;
  float size;
};

// Groves, cacti and mountains as they grow around the nearest city.
std::vector<Plant> Growth(const OpenLand& open, const std::vector<const City*>& cities) {
  // A repeated name is a weight: in a forest two of three are pines. Lands not listed here get
  // trees. Each icon must also be among the ThingSources in AddWorld.
  static const std::map<std::string, std::vector<const char*>> kinds = {
      {"desert", {"cactus"}},
      {"mountains", {"mountain", "pine"}},
      {"forest", {"pine", "pine", "mountain"}},
      {"palms", {"palm"}},
      {"coast", {"tree", "palm"}},
      {"riviera", {"tree", "palm"}},
      {"fjord", {"pine", "pine", "mountain"}},
      {"plains", {"tree"}}};
  std::vector<Plant> growth;
  std::vector<Vector2> groves;
  for (unsigned i = 0; i < 900 && groves.size() < 110; ++i) {
    const Vector2 middle{Noise::Random(i, 11), Noise::Random(i, 12)};
    // Keeps the middles of groves at least 88 pixels apart. A grove counts towards the 110 even if
    // none of its plants finds room later.
    if (std::ranges::any_of(groves, [&](Vector2 other) { return Distance(other, middle) < 0.88f; })) continue;
    groves.push_back(middle);
    const City* nearest = *std::ranges::min_element(cities, {}, [&](const City* city) {
      return Distance({city->x, city->y}, middle);
    });
    const auto kind = kinds.find(nearest->land);
    const unsigned count = 2 + unsigned(4 * Noise::Random(i, 14));
    for (unsigned plant = 0; plant < count; ++plant) {
      // Lays plants out like the seeds of a sunflower: 2.4 radians is close to the golden angle,
      // and the root keeps their density even. The first stands in the middle, the third about 30
      // pixels away. Dividing by 16 and 9 undoes the weights of Distance.
      const float turn = 2.4f * float(plant) + 6 * Noise::Random(i, 15),
                  away = 0.21f * std::sqrt(float(plant));
      const Vector2 at = middle + Vector2{away * std::cos(turn) / 16, away * std::sin(turn) / 9};
      const char* icon = kind == kinds.end() ? "tree" : kind->second[(i + plant) % kind->second.size()];
      // Foot and crown are both tested, because a tree standing on free ground could still cover
      // what lies behind it.
      const Vector2 foot = OnPicture(at), crown = foot - Vector2{0, 26};
      if (open.IsFree(foot, 9) && open.IsFree(crown, 14))
        growth.push_back({foot, icon, 34 + 16 * Noise::Random(i + plant, 13)});
    }
  }
  // Lower on the picture means nearer, so those are drawn last and cover the ones behind.
  std::ranges::sort(growth, {}, [](const Plant& plant) { return plant.at.y; });
  return growth;
}

std::string Draw(const std::vector<Plant>& growth) {
  std::string drawn;
  // The shadow comes before its own icon. At size 40 its middle lies 3.2 to the right of the foot
  // and 2 above it.
  for (const auto& [at, icon, size] : growth)
    drawn += fmt::format(R"(<ellipse cx="{}" cy="{}" rx="{}" ry="{}" fill="#3A2A1E" fill-opacity="0.2"/>)",
                         at.x + size * 0.08f, at.y - size * 0.05f, size * 0.3f, size * 0.1f) +
             ThingElement(icon, at.x - size / 2, at.y - size, size);
  return drawn;
}

engine::Image DrawMap(const std::string& map, const std::vector<const City*>& cities) {
  std::string land, halo, shade, shore;
  for (const Coast& coast : Coasts().at(map)) {
    std::string path = Outline(coast);
    halo += fmt::format(
        R"(<path d="{}" fill="none" stroke="#A9DDE8" stroke-width="46" stroke-linejoin="round"/>)", path);
    // The same shape 9 pixels lower; what the land leaves uncovered looks like the edge of a
    // raised plate.
    shade += fmt::format(R"-(<path d="{}" fill="#D9C48F" transform="translate(0 9)"/>)-", path);
    land += fmt::format(R"(<path d="{}" fill="#A9CF76"/>)", path);
    shore += fmt::format(R"(<path d="{}" fill="none" stroke="#F3E4B4" stroke-width="5"/>)", path);
  }
  std::string waves;
  for (unsigned i = 0; i < 60; ++i) {
    waves += fmt::format(
        R"-(<path d="M{:.0f} {:.0f} q9 -8 18 0 q9 8 18 0" fill="none" stroke="#FFFFFF" stroke-opacity="0.4" stroke-width="4" stroke-linecap="round"/>)-",
        Noise::Random(i, 21) * kWidth / 2, Noise::Random(i, 22) * kHeight / 2);
  }
  std::string road;
  for (size_t i = 1; i < cities.size(); ++i) {
    Vector2 a = OnPicture({cities[i - 1]->x, cities[i - 1]->y}), b = OnPicture({cities[i]->x, cities[i]->y});
    const Vector2 bend = Bend(a, b);
    road += fmt::format(
        R"(<path d="M{:.0f} {:.0f} Q{:.0f} {:.0f} {:.0f} {:.0f}" fill="none" stroke="#FFFDF6" stroke-width="9" stroke-dasharray="3 19" stroke-linecap="round"/>)",
        a.x, a.y, bend.x, bend.y, b.x, b.y);
  }
  OpenLand open(map, cities);
  // Must be finished before Growth asks for free places, since it takes room in open. It stands in
  // a statement of its own because C++ does not fix the order in which arguments of one call are
  // evaluated.
  const std::string countryside = Countryside(open, cities);
  // Later layers cover earlier ones: the land hides waves and the inner half of the halo, and the
  // road lies over everything. The coasts appear twice, once painted and once as the clip for the
  // ground colours.
  std::string all = fmt::format(
      R"-(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {} {}"><rect width="100%" height="100%" fill="#86CBE0"/>{}{}{}{}<clipPath id="land">{}</clipPath><g clip-path="url(#land)">{}</g>{}{}{}{}</svg>)-",
      kWidth / 2, kHeight / 2, waves, halo, shade, land, land, Ground(cities), shore, countryside,
      Draw(Growth(open, cities)), road);
  return DrawSvg(all, kWidth / 2, kHeight / 2);
}

// The outline is painted before the fill, so its 11 pixels don't eat into the letters. The size
// equals that of the Name picture in CityButton.
engine::Image DrawName(const std::string& name) {
  return DrawSvg(
      fmt::format(
          R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 80"><text x="180" y="56" text-anchor="middle" font-family="Quicksand" font-weight="700" font-size="48" )"
          R"(fill="#FFFDF6" stroke="#4A3728" stroke-width="11" stroke-linejoin="round" paint-order="stroke">{}</text></svg>)",
          name),
      360, 80);
}

// With raycastTarget off, the picture doesn't catch taps meant for a button it covers.
Json Picture(const std::string& name, const std::string& sprite, std::array<float, 2> at,
             std::array<float, 2> size) {
  return {{"name", name},
          {"rect", {{"at", at}, {"size", size}}},
          {"components", {{{"type", "Image"}, {"sprite", sprite}, {"raycastTarget", false}}}}};
}

// What drives or flies on to the next city. It lies between the two, turned so that the way leads from its
// lower left to its upper right corner.
Json Travel(const City& city, const City* next) {
  // True for the last city, before a change of map and from index 10 on. CityButton tests the
  // exact opposite to pick the name of the animation, so change both together.
  bool water = !next || next->map != city.map || (city.index >= 10);
  // Without a next city on this map the way leads 520 to the right and 160 up.
  float x = next && next->map == city.map ? (next->x - city.x) * kWidth : 520,
        y = next && next->map == city.map ? (next->y - city.y) * kHeight : 160;
  // The holder has a size without sign and is mirrored instead, so one animation from lower left
  // to upper right serves each direction. A way of -320, 180 gives a holder of 320 by 180 at -160,
  // 90, mirrored sideways.
  int right = x < 0 ? -1 : 1, up = y < 0 ? -1 : 1;
  Json vehicle =
      Picture("Vehicle", water ? "UI/Sprites/World/plane" : "UI/Sprites/World/truck", {0, 0}, {120, 120});
  vehicle["rect"]["anchor"] = "bottomLeft";
  // The second flip cancels that of the holder, so the vehicle never stands on its head. Sideways
  // the two multiply: it looks right when the way leads right, and left otherwise.
  vehicle["scale"] = {-1, up, 1};  // they are drawn looking left
  Json holder{{"name", water ? "TravelAnimation" : "TruckAnimation"},
              {"active", false},
              {"rect", {{"at", {x * 0.5f, y * 0.5f}}, {"size", {std::abs(x), std::abs(y)}}}},
              {"scale", {right, up, 1}},
              {"components", {{{"type", "Animator"}, {"controller", "UI/World/Travel"}, {"unscaled", true}}}},
              {"children", {vehicle}}};
  return holder;
}

Json CityButton(const Lists& lists, const City& city) {
  // Relies on city.index being the city's position in the list. The next city may be on another
  // map.
  const City* next =
      size_t(city.index) + 1 < lists.cities.size() ? &lists.cities[size_t(city.index) + 1] : nullptr;
  Json locked = Picture("Locked", "UI/Sprites/UI/round_grey", {0, 0}, {132, 132});
  locked["children"] = {Picture("Sign", "UI/Sprites/HUD/lock", {0, 6}, {70, 70})};
  Json bar{{"name", "Progress"}, {"use", "UI/World/MapProgress"}, {"at", {0, -150}}};
  // The values of the script such as Locked/Sign are paths to the children below, and "." is the
  // button itself. Renaming a child means changing its path too.
  return {
      {"name", std::to_string(city.index)},
      {"rect", {{"anchor", "bottomLeft"}, {"at", {city.x * kWidth, city.y * kHeight}}, {"size", {150, 150}}}},
      {"components",
       {{{"type", "Image"}, {"sprite", "UI/Sprites/World/city"}},
        "Button",
        {{"type", "WorldMapCityUIScript"},
         {"cityIndex", city.index},
         {"cityButton", "."},
         {"cityName", "Name"},
         {"progress", "Progress"},
         {"locked", "Locked"},
         {"sign", "Locked/Sign"},
         {"truckAnimation",
          next && next->map == city.map && city.index < 10 ? "TruckAnimation" : "TravelAnimation"},
         {"houseCardAnchor", "HouseCardAnchor"},
         {"blimpAnchor", "BlimpAnchor"}}}},
      {"children",
       {locked,
        Picture("Name", "name_" + city.key, {0, -92}, {360, 80}),
        bar,
        Travel(city, next),
        {{"name", "HouseCardAnchor"}, {"rect", {{"at", {0, 110}}, {"size", {10, 10}}}}},
        {{"name", "BlimpAnchor"}, {"rect", {{"at", {-260, 110}}, {"size", {10, 10}}}}}}}};
}

// The way into a new part of the world can be watched again.
Json FanfareButton(const City& city) {
  return {{"name", city.name},
          {"use", "UI/World/CityFanfareButton"},
          {"rect", {{"anchor", "bottomLeft"}, {"at", {city.x * kWidth + 230, city.y * kHeight}}}},
          {"cityFanfareName", city.name}};
}

Json MapObject(const Lists& lists, const std::string& map) {
  Json children = Json::array();
  const std::vector<const City*> cities = CitiesOn(lists, map);
  // The sights go in before the buttons, because later children are drawn on top.
  for (const City* city : cities) {
    const Vector2 at = SightOf(*city);
    Json sight = Picture("Sight", "sight_" + city->key, {at.x * kWidth, at.y * kHeight}, {210, 210});
    sight["rect"]["anchor"] = "bottomLeft";
    children.push_back(sight);
  }
  for (const City* city : cities) children.push_back(CityButton(lists, *city));
  // Belongs to the first city of that map in the order of the list.
  if (map == "asiamap") children.push_back(FanfareButton(*cities.front()));
  return {{"name", map},
          {"rect", {{"size", {kWidth, kHeight}}}},
          {"components",
           {{{"type", "Image"}, {"sprite", map + "_picture"}},
            {{"type", "BoxCollider"}, {"size", {kWidth, kHeight, 1}}}}},
          {"children", children}};
}

Json Fanfare(const City& city) {
  return {{"name", city.name},
          {"use", "UI/World/CityFanfare"},
          {"postcard", city.name},
          {"city", city.name},
          {"cityKey", city.key}};
}

void AddWorld(const Lists& lists, Recipes& recipes) {
  for (const auto& [map, coasts] : Coasts()) {
    std::vector<const City*> cities = CitiesOn(lists, map);
    // The settings spell out what the picture takes from each city: key, place and land, as in
    // "key 0.5 0.25 coast;".
    std::string places;
    for (const City* city : cities)
      places += fmt::format("{} {} {} {};", city->key, city->x, city->y, city->land);
    // The function runs later, so map and cities are copied into it. The lists are held by
    // reference, and the pointers in cities lead there too, so they must outlive the recipes.
    recipes.push_back({.name = kBundle + "/" + map,
                       .version = "world map 10",
                       .settings = places,
                       .sources = ThingSources({"cactus", "mountain", "palm", "pine", "tree"}),
                       .make = [&lists, map = map, cities](const Made&) {
                         MadeFiles files{{fmt::format("{}/{}_picture.png", kBundle, map),
                                          engine::EncodePng(DrawMap(map, cities))}};
                         for (const City* city : cities)
                           files.emplace_back(fmt::format("{}/name_{}.png", kBundle, city->key),
                                              engine::EncodePng(DrawName(city->name)));
                         files.emplace_back(fmt::format("{}/{}.tpl", kBundle, map),
                                            MapObject(lists, map).dump());
                         return files;
                       }});
  }
  // A reference, so that the function below holds the city in the list and not a copy that ends
  // with the loop.
  for (const City& city : lists.cities) {
    recipes.push_back({.name = "cfanfares/" + city.name,
                       .version = "fanfare 1",
                       .settings = city.key,
                       .make = [&city](const Made&) {
                         return MadeFiles{{"cfanfares/" + city.name + ".tpl", Fanfare(city).dump()}};
                       }});
  }
}

const RecipeBook world{AddWorld};

}  // namespace
}  // namespace content
