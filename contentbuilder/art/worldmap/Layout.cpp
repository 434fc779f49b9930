/*
 * Decides where everything on a map stands: coasts, rivers, roads, homes, trees, heights, lakes
 * and boats. The surveyor first turns the rough outlines into coasts and rivers, then places one
 * kind of thing after another. What is placed leaves a circle in a shared list, and later things
 * have to keep clear of these circles, so the order of the calls decides who gets the room. A
 * running seed gives a new place for each try. Roads and the places of cities are worked out by
 * free functions, which the painting uses as well.
 */
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/worldmap/Parts.h"

namespace content::worldmap {
namespace {

using Line = std::vector<Vector2>;

struct Continent {
  std::vector<Line> coasts, rivers;  // as shares of the map's width and height, from the lower left
};

// The keys are the names of the maps, which cities refer to. A river's first point is its spring
// and its last the mouth. Shares below 0 or above 1 let a coast run off the paper, as in the west
// of asiamap.
const std::map<std::string, Continent>& Continents() {
  static const std::map<std::string, Continent> continents = {
      {"worldmap",
       {{{{.04f, .90f},   {.10f, .955f},  {.19f, .96f},   {.27f, .94f},  {.35f, .965f}, {.45f, .955f},
          {.53f, .93f},   {.585f, .87f},  {.63f, .80f},   {.69f, .785f}, {.74f, .83f},  {.765f, .90f},
          {.82f, .95f},   {.90f, .955f},  {.96f, .91f},   {.98f, .83f},  {.965f, .75f}, {.975f, .67f},
          {.955f, .60f},  {.90f, .555f},  {.885f, .49f},  {.905f, .42f}, {.91f, .33f},  {.905f, .22f},
          {.89f, .12f},   {.845f, .05f},  {.785f, .05f},  {.745f, .11f}, {.73f, .185f}, {.69f, .215f},
          {.645f, .175f}, {.60f, .165f},  {.565f, .21f},  {.53f, .19f},  {.515f, .12f}, {.475f, .075f},
          {.43f, .095f},  {.41f, .165f},  {.37f, .215f},  {.32f, .19f},  {.27f, .195f}, {.245f, .235f},
          {.235f, .285f}, {.207f, .315f}, {.178f, .285f}, {.17f, .23f},  {.14f, .19f},  {.09f, .195f},
          {.05f, .26f},   {.035f, .35f},  {.05f, .44f},   {.03f, .53f},  {.045f, .62f}, {.025f, .71f},
          {.02f, .81f}},
         {{.935f, .08f}, {.94f, .125f}, {.97f, .135f}, {.985f, .09f}, {.96f, .06f}},
         {{.60f, .05f}, {.605f, .09f}, {.645f, .10f}, {.665f, .06f}, {.635f, .025f}},
         {{.27f, .06f}, {.265f, .10f}, {.30f, .125f}, {.335f, .10f}, {.325f, .055f}}},
        {{{.585f, .90f},
          {.575f, .80f},
          {.58f, .70f},
          {.565f, .58f},
          {.575f, .46f},
          {.555f, .33f},
          {.57f, .19f}},
         {{.402f, .755f},
          {.38f, .70f},
          {.39f, .62f},
          {.37f, .55f},
          {.29f, .535f},
          {.215f, .53f},
          {.195f, .43f},
          {.205f, .30f}},
         {{.76f, .545f}, {.69f, .53f}, {.63f, .555f}, {.573f, .50f}}}}},
      {"europemap",
       {{{{.03f, .60f}, {.03f, .74f}, {.09f, .80f}, {.17f, .79f}, {.20f, .70f}, {.185f, .61f}, {.11f, .56f}},
         {{.225f, .555f},
          {.235f, .62f},
          {.215f, .68f},
          {.24f, .74f},
          {.215f, .82f},
          {.235f, .94f},
          {.30f, .93f},
          {.295f, .83f},
          {.345f, .76f},
          {.39f, .67f},
          {.385f, .58f},
          {.31f, .535f}},
         {{.005f, .07f}, {.005f, .36f}, {.12f, .40f},  {.23f, .39f},  {.26f, .45f},  {.36f, .48f},
          {.44f, .54f},  {.47f, .62f},  {.465f, .70f}, {.47f, .765f}, {.505f, .77f}, {.53f, .745f},
          {.62f, .735f}, {.74f, .76f},  {.80f, .84f},  {.985f, .86f}, {.985f, .32f}, {.97f, .16f},
          {.92f, .04f},  {.83f, .04f},  {.785f, .14f}, {.78f, .26f},  {.755f, .35f}, {.71f, .43f},
          {.665f, .45f}, {.655f, .37f}, {.70f, .27f},  {.735f, .16f}, {.70f, .05f},  {.625f, .05f},
          {.555f, .14f}, {.535f, .26f}, {.50f, .32f},  {.455f, .30f}, {.39f, .27f},  {.345f, .27f},
          {.335f, .19f}, {.315f, .09f}, {.21f, .04f},  {.08f, .035f}},
         {{.455f, .86f},
          {.45f, .94f},
          {.50f, .995f},
          {.74f, 1},
          {.75f, .90f},
          {.69f, .82f},
          {.60f, .795f},
          {.52f, .805f}}},
        {{{.57f, .47f}, {.50f, .53f}, {.47f, .58f}, {.43f, .56f}},
         {{.62f, .55f}, {.645f, .61f}, {.63f, .68f}, {.65f, .76f}},
         {{.62f, .55f}, {.67f, .53f}, {.72f, .56f}, {.80f, .55f}, {.86f, .48f}, {.93f, .47f}, {1, .42f}},
         {{.16f, .28f}, {.165f, .34f}, {.15f, .42f}}}}},
      {"asiamap",
       {{{{.08f, .19f},
          {.16f, .33f},
          {.29f, .44f},
          {.38f, .52f},
          {.46f, .53f},
          {.53f, .60f},
          {.56f, .665f},
          {.635f, .62f},
          {.625f, .46f},
          {.575f, .33f},
          {.47f, .24f},
          {.40f, .19f},
          {.32f, .21f},
          {.19f, .13f}},
         {{.50f, .71f},
          {.51f, .82f},
          {.60f, .95f},
          {.70f, .90f},
          {.80f, .86f},
          {.78f, .75f},
          {.69f, .675f},
          {.61f, .675f},
          {.56f, .71f}},
         {{.045f, .03f}, {.04f, .14f}, {.11f, .14f}, {.145f, .05f}, {.10f, .01f}},
         {{.20f, .01f}, {.21f, .09f}, {.31f, .13f}, {.32f, .05f}},
         {{-.2f, .42f},
          {.06f, .50f},
          {.13f, .60f},
          {.10f, .74f},
          {.17f, .84f},
          {.26f, .92f},
          {.27f, 1.15f},
          {-.2f, 1.15f}}},
        {{{.52f, .50f}, {.55f, .42f}, {.60f, .38f}}, {{-.02f, .66f}, {.05f, .68f}, {.12f, .66f}}}}}};
  return continents;
}

Vector2 AtShare(Vector2 share) {
  // Shares count upwards and paper downwards: a y of 0.25 lies at 0.75 of the height.
  return {share.x * kPaperWidth, (1 - share.y) * kPaperHeight};
}

// Takes a copy, so the table stays as it is. Inside this unnamed namespace the name hides the
// OnPaper for cities, which is therefore called worldmap::OnPaper in the class below.
std::vector<Line> OnPaper(std::vector<Line> lines) {
  for (Line& line : lines) std::ranges::transform(line, line.begin(), AtShare);
  return lines;
}

// Bends to both sides in turn, and ends where it did.
Line Winding(const Line& river) {
  // Neighbouring points of the river must differ, as their distance divides below.
  constexpr float bend = 15, apart = 26;
  Line winding;
  float along = 0;
  for (size_t i = 1; i < river.size(); ++i) {
    const Vector2 from = river[i - 1], way = river[i] - from;
    const int pieces = std::max(1, int(way.Length() / apart));
    for (int piece = 0; piece < pieces; ++piece) {
      // The bends grow over the first 60 of the way, so that the mouth stays where ReachSea has
      // put it: after 30 they reach 7.5 to each side, from 60 on the full 15.
      const float share = float(piece) / float(pieces), swing = std::min(along / 60, 1.f) * bend;
      const Vector2 aside{-way.y / way.Length(), way.x / way.Length()};
      // The inner sine makes the bends uneven, now longer and now shorter.
      winding.push_back(from + way * share +
                        aside * (swing * std::sin(along * 0.055f + 1.7f * std::sin(along * 0.011f))));
      along += way.Length() / float(pieces);
    }
  }
  // The loop leaves out the end of each stretch, so the spring is added here, without a shift.
  winding.push_back(river.back());
  return winding;
}

// Round through its points, with wide coves between them.
Line Rounded(const Line& coast) {
  constexpr float apart = 13, deep = 11;
  const size_t count = coast.size();
  Line round;
  for (size_t i = 0; i < count; ++i) {
    // The curve from one point to the next also looks at the point before and the one after, round
    // the closed coast.
    const Vector2 before = coast[(i + count - 1) % count], from = coast[i], to = coast[(i + 1) % count],
                  after = coast[(i + 2) % count];
    const int pieces = std::max(1, int((to - from).Length() / apart));
    for (int piece = 0; piece < pieces; ++piece) {
      const float t = float(piece) / float(pieces);
      // A Catmull-Rom curve: it gives from at t = 0 and nears to at t = 1. For points at 0, 10, 20
      // and 30 the middle is (20 + 20 * 0.5) / 2 = 15.
      const Vector2 at = (from * 2 + (to - before) * t + (before * 2 - from * 5 + to * 4 - after) * (t * t) +
                          (from * 3 - before - to * 3 + after) * (t * t * t)) /
                         2;
      round.push_back(
          at + Vector2{std::sin(at.y / 26 + std::sin(at.x / 61)), std::sin(at.x / 29 + std::sin(at.y / 73))} *
                   deep);
    }
  }
  // Each pass draws a point towards its two neighbours, which takes the sharp edges off: 0, 8, 0
  // turns the middle into 4. The copy is needed, or a point would be mixed with a neighbour that
  // is already smoothed.
  for (int pass = 0; pass < 3; ++pass) {
    const Line rough = round;
    for (size_t i = 0; i < rough.size(); ++i)
      round[i] =
          (rough[(i + rough.size() - 1) % rough.size()] + rough[i] * 2 + rough[(i + 1) % rough.size()]) / 4;
  }
  return round;
}

bool Inside(const Line& coast, Vector2 p) {
  // Counts the edges to the right of the point; an odd count means inside. In a square from 0 to
  // 10 the point (5, 5) has one, at x = 10. Level edges fail the first test, so the division is
  // never by zero.
  bool inside = false;
  for (size_t i = 0, last = coast.size() - 1; i < coast.size(); last = i++) {
    const Vector2 &a = coast[i], &b = coast[last];
    if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}

// Works once: the constructor lays what is fixed by the map and its cities, and Find fills the
// rest and gives the layout away. It keeps a reference to the cities, which must outlive it.
class Surveyor {
 public:
  Surveyor(const std::string& map, const std::vector<const City*>& cities) : cities_(cities) {
    const Continent& continent = Continents().at(map);
    // The coasts come first, because each question whether a place is land goes to them.
    for (const Line& coast : OnPaper(continent.coasts)) found_.coasts.push_back(Rounded(coast));
    found_.rivers = OnPaper(continent.rivers);
    // Both ends are extended to the sea where it is near. The one reversal in between leaves the
    // river running from mouth to spring, as Winding here and Rivers in the painting expect.
    for (Line& river : found_.rivers) {
      ReachSea(river);
      std::ranges::reverse(river);
      ReachSea(river);
      river = Winding(river);
    }
    // Towns go before roads and rivers take their circles. Homes keep away from both through
    // Beside instead; the roads that lead into a town would otherwise block its places.
    for (const City* city : cities) AddTown(*city);
    for (const Line& road : Roads(cities)) Take(road, 17);
    for (const Line& river : found_.rivers) {
      Take(river, 15);
      const Vector2 spring = river.back();
      auto IsNear = [&](const Spot& lake) { return (lake.at - spring).Length() < 84; };
      // A spring becomes a lake if there is land all around and no other lake within 84, twice a
      // lake's radius.
      if (!AllAround(spring, 42, true) || std::ranges::any_of(found_.lakes, IsNear)) continue;
      found_.lakes.push_back(SpotAt(spring, unsigned(spring.x)));
      Take(spring, 42);
    }
  }

  // Moves the layout out, so it can be called just on a surveyor that is given up.
  Layout Find() && {
    auto IsHigh = [](const land::Land& land) { return land.feature == "mountains" || land.name == "fjord"; };
    auto IsRocky = [](const land::Land& land) { return land.feature == "mesas"; };
    auto IsHilly = [](const land::Land& land) { return land.feature != "mesas"; };
    auto IsFertile = [](const land::Land& land) {
      return land.feature != "mountains" && land.feature != "mesas" && land.name != "fjord";
    };
    for (const City* city : cities_)  // its progress, on which nothing tall may look like standing
      for (float side : {-40.f, 40.f}) Take(worldmap::OnPaper(*city) + Vector2{side, 136}, 46);
    // The largest come first, while there is still room for them. most counts the whole list and
    // not one pass, so there are at most 18 peaks of all sizes together.
    for (const float radius : {40.f, 30.f, 23.f})
      Place(found_.peaks, {.tries = 1200, .most = 18, .radius = radius}, IsHigh);
    Place(found_.rocks, {.tries = 2500, .most = 9, .radius = 17}, IsRocky);
    for (const float radius : {48.f, 38.f})
      Place(found_.hills, {.tries = 1500, .most = 10, .radius = radius}, IsHilly);
    // The lakes at the springs count towards these five.
    Place(found_.lakes, {.tries = 400, .most = 5, .radius = 42}, IsFertile);
    // The list may already hold 10 hills from the passes above, so at least 4 small ones can
    // follow.
    Place(found_.hills, {.tries = 1500, .most = 14, .radius = 30}, IsHilly);
    AddWoods();
    AddBoats();
    return std::move(found_);
  }

 private:
  struct Wanted {
    unsigned tries, most;
    float radius;
  };
  struct Taken {
    Vector2 at;
    float radius;
  };

  void Take(Vector2 at, float radius) { taken_.push_back({at, radius}); }
  void Take(const Line& line, float radius) {
    // Ten circles for each stretch, which must overlap to close the line: on a stretch of 80 they
    // lie 8 apart.
    for (size_t i = 1; i < line.size(); ++i)
      for (float way = 0; way < 1; way += 0.1f) Take(line[i - 1] + (line[i] - line[i - 1]) * way, radius);
  }

  bool IsLand(Vector2 at) const {
    return std::ranges::any_of(found_.coasts, [&](const Line& coast) { return Inside(coast, at); });
  }
  bool AllAround(Vector2 at, float radius, bool isLand) const {
    // Tests the middle and eight places around it, on an oval a little flatter than a circle. With
    // isLand false it asks for open water instead.
    return std::ranges::all_of(std::array<Vector2, 9>{{{-1, 0},
                                                       {1, 0},
                                                       {0, -0.8f},
                                                       {0, 0.8f},
                                                       {0, 0},
                                                       {-0.7f, -0.6f},
                                                       {0.7f, -0.6f},
                                                       {-0.7f, 0.6f},
                                                       {0.7f, 0.6f}}},
                               [&](Vector2 side) { return IsLand(at + side * radius) == isLand; });
  }
  bool IsFree(Vector2 at, float radius) const {
    return std::ranges::none_of(
        taken_, [&](const Taken& other) { return (other.at - at).Length() < other.radius + radius; });
  }

  // Its last stretch ends just outside of the beach, if a coast is near.
  void ReachSea(Line& river) const {
    constexpr float near = 60, outside = 13;
    // Needs two points at least, the last two of them different.
    const Vector2 from = river[river.size() - 2], along = river.back() - from, way = along / along.Length();
    // Walks from the last point but one, in steps of 2, to 60 beyond the end. With a stretch of
    // 100 and the first water at 120 the river ends at 133. It can also become shorter, if it
    // meets the water earlier. Without water nearby it stays as it is, such as a river that flows
    // into another.
    for (float far = 0; far < along.Length() + near; far += 2) {
      if (IsLand(from + way * far)) continue;
      river.back() = from + way * (far + outside);
      return;
    }
  }

  // As near to this place as a house can stand by rivers and roads.
  Vector2 Beside(Vector2 at, float apart = 30) const {
    for (const auto& lines : {Roads(cities_), found_.rivers})
      for (const Line& line : lines)
        for (size_t i = 1; i < line.size(); ++i)
          for (float way = 0; way < 1; way += 0.05f) {
            const Vector2 away = at - (line[i - 1] + (line[i] - line[i - 1]) * way);
            // Pushes the place straight away from the line until it is apart from it: at a
            // distance of 20 it moves by 10 to reach 30. Exactly on the line there is no
            // direction, and far > 0 avoids the division by zero. Later lines push the place from
            // where it has come to, so callers must check how far it went.
            if (const float far = away.Length(); far < apart && far > 0) at += away * ((apart - far) / far);
          }
    return at;
  }

  Spot SpotAt(Vector2 at, unsigned seed) const {
    // There must be at least one city, or the end of the list would be read.
    const City* nearest = *std::ranges::min_element(
        cities_, {}, [&](const City* city) { return (worldmap::OnPaper(*city) - at).Length(); });
    return {at, seed, nearest};
  }
  Vector2 Random(unsigned seed) const {
    return {Noise::Random(seed, 81) * kPaperWidth, Noise::Random(seed, 82) * kPaperHeight};
  }

  // Around the park, with trees between them. Below it hangs the city's sign.
  void AddTown(const City& city) {
    // In degrees, two on the right and two on the left, all above the middle, since the sign needs
    // the space below.
    constexpr std::array<float, 4> turns = {12, 44, 136, 168};
    const Vector2 at = worldmap::OnPaper(city);
    auto On = [&](float turn, float away) {
      const float angle = engine::Radians(turn);
      // A distance of 1 is the edge of the park. The sine is subtracted because paper counts
      // downwards, so 90 degrees lies above the city.
      return at + Vector2{std::cos(angle) * kPark.x, -std::sin(angle) * kPark.y} * away;
    };
    for (unsigned i = 0; i < turns.size(); ++i) {
      constexpr float farthest = 14;  // that it may be pushed
      const Vector2 wanted = On(turns[i], 1.28f), place = Beside(wanted);
      // A home is left out if the roads push it too far from the park, or if it would stand near
      // water or in something already placed.
      if ((place - wanted).Length() > farthest || !AllAround(place, 22, true) || !IsFree(place, 13)) continue;
      found_.homes.push_back({place, i + unsigned(city.index), &city});
      Take(place, 15);
    }
    for (int i = 0; i < 15; ++i) {
      const Vector2 tree = On(-20 + 220 * float(i) / 14, 1.2f + 0.36f * Noise::Random(unsigned(i), 88));
      // Trees are not pushed aside like homes: one that is less than 17 from a road or river is
      // dropped.
      if (!AllAround(tree, 16, true) || !IsFree(tree, 7) || Beside(tree, 17) != tree) continue;
      found_.trees.push_back({tree, unsigned(i + city.index), &city});
      Take(tree, 9);
    }
    // The ground of the whole town is taken last. If it were taken first, the town's own homes and
    // trees would find no free place.
    for (const float side : {-54.f, 54.f}) Take(at + Vector2{side, -6}, 72);
    Take(at + Vector2{0, 84}, 56);
  }

  template <typename Fits>
  void Place(std::vector<Spot>& spots, const Wanted& wanted, const Fits& fits) {
    // Ends after the given tries even if fewer are found, so a crowded map gets less instead of
    // looping on.
    for (unsigned i = 0; i < wanted.tries && spots.size() < wanted.most; ++i) {
      // Counts up for failed tries too, and goes on from one call to the next, so that no two
      // tries ask for the same place.
      ++seed_;
      const Vector2 at = Random(seed_);
      if (fits(land::LandNamed(SpotAt(at, seed_).nearest->land))) AddIfFree(spots, at, wanted.radius);
    }
  }

  bool AddIfFree(std::vector<Spot>& spots, Vector2 at, float radius) {
    // Keeps 8 more from the coast than the radius, so that nothing hangs over the beach.
    if (!AllAround(at, radius + 8, true) || !IsFree(at, radius)) return false;
    spots.push_back(SpotAt(at, seed_ + unsigned(spots.size())));
    spots.back().radius = radius;
    Take(at, radius);
    return true;
  }

  // Dense groves of six to fourteen trees, with open land between them.
  void AddWoods() {
    for (unsigned i = 0; i < 2600; ++i) {
      const Vector2 middle = Random(++seed_);
      if (!AllAround(middle, 16, true) || !IsFree(middle, 12)) continue;
      const unsigned count = 6 + unsigned(9 * Noise::Random(seed_, 83));
      std::vector<Vector2> grove;
      for (unsigned tree = 0; tree < count; ++tree) {
        // A spiral: each tree turns by 2.4 radians, and the root keeps the spacing even. Tree 4
        // stands 28 from the middle and the farthest, tree 13, about 50.
        const float turn = 2.4f * float(tree) + 6 * Noise::Random(seed_, 84),
                    away = 14 * std::sqrt(float(tree));
        const Vector2 at = middle + Vector2{away * std::cos(turn), away * 0.75f * std::sin(turn)};
        // Trees near the shore or on taken ground are left out, so a grove can end up smaller.
        // They take no circles of their own, as these would keep the grove from being dense.
        if (AllAround(at, 12, true) && IsFree(at, 9)) grove.push_back(at);
      }
      for (const Vector2& at : grove) found_.trees.push_back(SpotAt(at, i + unsigned(at.x)));
      // At least 62, more than the farthest tree, and up to 92; this is what leaves the open land
      // between groves.
      Take(middle, 62 + 30 * Noise::Random(seed_, 85));
    }
  }

  void AddBoats() {
    for (unsigned i = 0; i < 500 && found_.boats.size() < 14; ++i) {
      const Vector2 at = Random(++seed_);
      // Open water for 66 around, so boats stay off the beaches. With the 80 taken below, the next
      // boat is at least 110 away.
      if (!AllAround(at, 66, false) || !IsFree(at, 30)) continue;
      found_.boats.push_back(SpotAt(at, i));
      Take(at, 80);
    }
  }

  const std::vector<const City*>& cities_;
  Layout found_;
  std::vector<Taken> taken_;
  unsigned seed_ = 0;
};

}  // namespace

std::vector<std::string> Names() {
  std::vector<std::string> names;
  for (const auto& [name, continent] : Continents()) names.push_back(name);
  return names;
}

// Points into lists.cities, so the result is valid while that vector stays unchanged. The order of
// the list is kept, because Roads joins neighbours in it.
std::vector<const City*> CitiesOn(const Lists& lists, const std::string& map) {
  std::vector<const City*> cities;
  for (const City& city : lists.cities) {
    if (city.map == map) cities.push_back(&city);
  }
  return cities;
}

Vector2 OnPaper(const City& city) {
  return AtShare({city.x, city.y});
}

// The way from each city to the next one bends a little to the left.
std::vector<std::vector<Vector2>> Roads(const std::vector<const City*>& cities) {
  std::vector<Line> roads;
  for (size_t i = 1; i < cities.size(); ++i) {
    // A control point, moved aside by 0.16 of the distance; the road itself bends half as far.
    // From (0, 0) to (100, 0) it is (50, -16), and the middle of the road lies at y = -8.
    const Vector2 a = OnPaper(*cities[i - 1]), b = OnPaper(*cities[i]),
                  bend = (a + b) / 2 + Vector2{(b.y - a.y) * 0.16f, (a.x - b.x) * 0.16f};
    Line& road = roads.emplace_back();
    // Nine points with both ends included, so each road starts and ends exactly at its cities. A
    // single city has no road.
    for (int step = 0; step <= 8; ++step) {
      const float way = float(step) / 8;
      road.push_back(a * ((1 - way) * (1 - way)) + bend * (2 * way * (1 - way)) + b * (way * way));
    }
  }
  return roads;
}

Layout LayOut(const std::string& map, const std::vector<const City*>& cities) {
  return Surveyor(map, cities).Find();
}

}  // namespace content::worldmap
