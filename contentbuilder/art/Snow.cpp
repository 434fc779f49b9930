/*
 * Builds the snow on a building's roofs as a shape of its own. Triangles that face upward are
 * gathered by plane and their outer sides joined to outlines; narrow strips and the lowest bands
 * of bent roofs then drop out. The remaining slopes go to one object, which notes shared sides and
 * what meets at each corner before it draws a top and a rounded lip per slope. Slopes find their
 * neighbours by rounded corners and by the shared side running the opposite way, so the winding of
 * the triangles must agree.
 */
#include "contentbuilder/art/Snow.h"

#include <algorithm>
#include <array>
#include <cfloat>
#include <climits>
#include <cmath>
#include <functional>
#include <map>
#include <set>
#include <vector>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Meadows.h"

namespace content {
namespace {

// A triangle with even one corner lower than this gets no snow.
constexpr float kLowest = 1.7f;
// All that lies on top has one tone, in more or less light: between two tones a palette has others.
constexpr Color kWarm{1, 0.99f, 0.955f, 1}, kFresh{0.97f, 0.985f, 1, 1}, kHollow{0.62f, 0.76f, 0.94f, 1},
    kUnder{0.42f, 0.62f, 0.86f, 1}, kFoot{0.42f, 0.58f, 0.86f, 1};

Color Lit(const Color& color, float light) {
  return color * Color{light, light, light, 1};
}

using Place = std::array<int, 3>;  // corners that lie as close as this are one

// Rounds to a grid of 1/47, about 0.021: 1.00 and 1.01 both become 47, while 1.02 becomes 48. Two
// corners a hair apart can still fall on either side of a step and count as different.
Place PlaceOf(const Vector3& at) {
  constexpr float fine = 47;
  return {int(std::lround(at.x * fine)), int(std::lround(at.y * fine)), int(std::lround(at.z * fine))};
}

// What lies between two lines across an axis.
std::vector<Vector3> Between(std::vector<Vector3> outline, float Vector3::*axis, float low, float high) {
  // Cuts twice, first at low, then at high; side turns the sign so that inside is positive both
  // times.
  for (const auto& [line, side] : {std::pair{low, 1.f}, {high, -1.f}}) {
    std::vector<Vector3> kept;
    for (size_t i = 0; i < outline.size(); ++i) {
      const Vector3 &here = outline[i], &next = outline[(i + 1) % outline.size()];
      const float in = side * (here.*axis - line), then = side * (next.*axis - line);
      if (in >= 0) kept.push_back(here);
      // The signs differ here, so the divisor can't be 0: with in = 1 and then = -3 the cut lies
      // 1/4 of the way along.
      if ((in >= 0) != (then >= 0)) kept.push_back(engine::Lerp(here, next, in / (in - then)));
    }
    outline = std::move(kept);
  }
  return outline;
}

// One even side of a roof.
struct Slope {
  // Runs the same way round as the triangles it came from; EndOf and the sign of the area rely on
  // that.
  std::vector<Vector3> outline;
  // The middle is the mean of the corners, not the centre of the area.
  Vector3 up, middle;
  float width = 0;

  const Vector3& After(size_t corner) const { return outline[(corner + 1) % outline.size()]; }

  // Seen from above.
  bool Covers(const Vector3& at) const {
    // Counts the sides that a ray toward larger x crosses: an odd number means inside. A side that
    // keeps to one z fails the first test, so the division is never by 0.
    bool isInside = false;
    for (size_t i = 0; i < outline.size(); ++i) {
      const Vector3 &from = outline[i], &to = After(i);
      if ((from.z > at.z) != (to.z > at.z) &&
          at.x < from.x + (to.x - from.x) * (at.z - from.z) / (to.z - from.z))
        isInside = !isInside;
    }
    return isInside;
  }
  // Seen from above too.
  float Away(const Vector3& at) const {
    if (Covers(at)) return 0;
    float nearest = FLT_MAX;
    for (size_t i = 0; i < outline.size(); ++i) {
      Vector3 way = After(i) - outline[i], to = at - outline[i];
      way.y = to.y = 0;
      // Held within the side, so that past its ends the distance is to the corner. The floor
      // covers sides that have no length from above.
      const float share = std::clamp(to.Dot(way) / std::max(way.Dot(way), 1e-6f), 0.f, 1.f);
      nearest = std::min(nearest, (to - way * share).Length());
    }
    return nearest;
  }
  // Solves the slope's plane for the height, also outside of the outline; up.y must not be 0. With
  // up = (0.6, 0.8, 0), a place 4 further along x lies 3 lower.
  Vector3 At(float x, float z) const {
    return {x, middle.y - (up.x * (x - middle.x) + up.z * (z - middle.z)) / up.y, z};
  }
};

// Goes around what is left of the triangles' sides once those that two of them share are gone.
class Outlines {
 public:
  // Neighbours run along a shared side in opposite ways, so the second to come wipes out the
  // first: triangles abc and acd lose ca and ac, and ab, bc, cd and da remain.
  void Add(const Vector3& a, const Vector3& b, const Vector3& c) {
    for (const auto& [from, to] : {std::pair{a, b}, {b, c}, {c, a}})
      if (!sides_.erase({PlaceOf(to), PlaceOf(from)})) sides_[{PlaceOf(from), PlaceOf(to)}] = from;
  }

  // Uses up the sides. A walk ends back at its start because the side that began there is already
  // erased; outlines that touch in a corner may come out as one.
  std::vector<std::vector<Vector3>> Each() && {
    std::vector<std::vector<Vector3>> outlines;
    while (!sides_.empty()) {
      std::vector<Vector3>& outline = outlines.emplace_back();
      for (auto side = sides_.begin(); side != sides_.end();) {
        outline.push_back(side->second);
        // Copied first, as the key is gone once its side is erased.
        const Place end = side->first.second;
        sides_.erase(side);
        // With the lowest possible second place this finds the first side that starts at this end,
        // wherever it leads.
        side = sides_.lower_bound({end, Place{INT_MIN, INT_MIN, INT_MIN}});
        if (side != sides_.end() && side->first.first != end) break;
      }
      Straighten(outline);
    }
    return outlines;
  }

 private:
  // Drops corners where the direction turns by a sine under 0.02, about 1.1 degrees. A removal
  // gives the neighbours new sides, so the search begins anew. It can end with two corners, which
  // SlopesOf then passes over.
  static void Straighten(std::vector<Vector3>& outline) {
    constexpr float bend = 0.02f;
    for (size_t i = 0; i < outline.size() && outline.size() > 2;) {
      const Vector3 &before = outline[(i + outline.size() - 1) % outline.size()], &here = outline[i],
                    &next = outline[(i + 1) % outline.size()];
      if ((here - before).Normalized().Cross((next - here).Normalized()).Length() < bend)
        outline.erase(outline.begin() + std::ptrdiff_t(i)), i = 0;
      else
        ++i;
    }
  }

  std::map<std::pair<Place, Place>, Vector3> sides_;
};

using Side = std::pair<Place, Place>;

Side SideBehind(const Slope& slope, size_t corner) {
  return {PlaceOf(slope.After(corner)), PlaceOf(slope.outline[corner])};
}

// Narrow ones are rims and caps, unless a wide one goes on in them, as bent roofs do.
std::vector<Slope> Wide(std::vector<Slope> slopes, float narrowest) {
  // A cosine: normals up to about 28 degrees apart still count as one bent roof.
  constexpr float bent = 0.88f;
  std::vector<Slope> wide;
  std::map<Side, Vector3> known;
  auto Belongs = [&](const Slope& slope) {
    if (slope.width > narrowest) return true;
    for (size_t i = 0; i < slope.outline.size(); ++i)
      if (const auto beside = known.find(SideBehind(slope, i));
          beside != known.end() && beside->second.Dot(slope.up) > bent)
        return true;
    return false;
  };
  // The known sides change only after a round has sorted the slopes, so each round reaches one
  // neighbour further. It ends when a round finds none.
  for (size_t before = slopes.size() + 1; slopes.size() < before;) {
    before = slopes.size();
    // Those that belong are moved to the back, and that back range is what comes out.
    const auto others = std::ranges::partition(slopes, std::not_fn(Belongs));
    for (Slope& slope : others) {
      for (size_t i = 0; i < slope.outline.size(); ++i)
        known[{PlaceOf(slope.outline[i]), PlaceOf(slope.After(i))}] = slope.up;
      wide.push_back(std::move(slope));
    }
    slopes.erase(others.begin(), others.end());
  }
  return wide;
}

// Skylights lie below it.
void RemovePanes(std::vector<Slope>& slopes) {
  constexpr float even = 0.999f, high = 0.6f;
  // A copy, since erase_if moves slopes about while the test still looks at them.
  const std::vector<Slope> all = slopes;
  std::erase_if(slopes, [&](const Slope& pane) {
    return std::ranges::any_of(all, [&](const Slope& roof) {
      // Measured along the roof's normal: a pane 0.2 above a wider roof goes, one 0.7 above stays.
      // The width test also keeps a slope from counting as its own roof.
      const float above = (pane.middle - roof.middle).Dot(roof.up);
      return roof.width > pane.width && roof.up.Dot(pane.up) > even && above > 0 && above < high &&
             roof.Covers(pane.middle);
    });
  });
}

// It has slid off the lowest tiles of bent roofs.
std::vector<Slope> WithoutEaves(std::vector<Slope> slopes) {
  // A slope at the eaves loses its snow if it bends gently into one that touches no eaves, or into
  // one already bare. On a plain gable roof both sides reach the eaves, so neither is higher and
  // both keep theirs.
  constexpr float bent = 0.88f;
  // These point into the vector, so it must not grow, shrink or be sorted from here on.
  std::map<Side, const Slope*> known;
  std::set<Place> eaves;
  for (const Slope& slope : slopes)
    for (size_t i = 0; i < slope.outline.size(); ++i)
      known[{PlaceOf(slope.outline[i]), PlaceOf(slope.After(i))}] = &slope;
  for (const Slope& slope : slopes)
    for (size_t i = 0; i < slope.outline.size(); ++i)
      if (const Vector3& from = slope.outline[i], &to = slope.After(i);
          !known.contains(SideBehind(slope, i)) && (from.y + to.y) / 2 < slope.middle.y)
        eaves.insert({PlaceOf(from), PlaceOf(to)});
  std::set<const Slope*> higher;
  for (const Slope& slope : slopes)
    if (std::ranges::none_of(slope.outline, [&](const Vector3& at) { return eaves.contains(PlaceOf(at)); }))
      higher.insert(&slope);
  std::set<const Slope*> bare;
  auto LeadsUp = [&](const Slope& slope) {
    for (size_t i = 0; i < slope.outline.size(); ++i)
      if (const auto beside = known.find(SideBehind(slope, i));
          beside != known.end() && beside->second->up.Dot(slope.up) > bent &&
          (higher.contains(beside->second) || bare.contains(beside->second)))
        return true;
    return false;
  };
  // Bareness spreads from neighbour to neighbour until a pass adds none; SIZE_MAX just lets the
  // first pass begin.
  for (size_t before = SIZE_MAX; bare.size() != before;) {
    before = bare.size();
    for (const Slope& slope : slopes)
      if (!higher.contains(&slope) && LeadsUp(slope)) bare.insert(&slope);
  }
  std::vector<Slope> left;
  for (Slope& slope : slopes)
    if (!bare.contains(&slope)) left.push_back(std::move(slope));
  return left;
}

// Triangles share a plane if their rounded normals agree and their distances along them do, in
// steps of 1/23: 3.00 and 3.01 both give 69, 3.05 gives 70. Separate roofs in one plane still get
// an outline each.
std::vector<Slope> SlopesOf(const Shape& building, float steepest) {
  std::map<std::array<int, 4>, std::pair<Vector3, Outlines>> planes;
  for (const Part& part : building.parts)
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vector3 &a = part.corners[i].position, &b = part.corners[i + 1].position,
                    &c = part.corners[i + 2].position, up = (c - a).Cross(b - a).Normalized();
      if (up.y < steepest || std::min({a.y, b.y, c.y}) < kLowest) continue;
      const Place way = PlaceOf(up);
      auto& [normal, outlines] = planes[{way[0], way[1], way[2], int(std::lround(up.Dot(a) * 23))}];
      normal = up;
      outlines.Add(a, b, c);
    }
  std::vector<Slope> slopes;
  for (auto& [plane, found] : planes)
    for (std::vector<Vector3>& outline : std::move(found.second).Each()) {
      if (outline.size() < 3) continue;
      Slope slope{.outline = std::move(outline), .up = found.first};
      Vector3 area;
      float longest = 0;
      for (size_t i = 0; i < slope.outline.size(); ++i) {
        const Vector3 &first = slope.outline[0], &here = slope.outline[i], &next = slope.After(i);
        slope.middle += here / float(slope.outline.size());
        // Triangles fanned from the first corner, with signs, so that outlines with inward corners
        // add up right too.
        area += (next - first).Cross(here - first) / 2;
        longest = std::max(longest, (next - here).Length());
      }
      // A roof of 8 by 5 has a width of 40 / 8 = 5. A hole runs the other way round, so its width
      // is negative and it is left out below.
      slope.width = area.Dot(slope.up) / longest;
      if (slope.width > 0) slopes.push_back(std::move(slope));
    }
  return slopes;
}

// A thick pillow on each slope. They meet at ridges, and are round wherever a roof ends.
class Pillows {
 public:
  // Takes two passes, since IsFree must know the sides of all slopes before it can tell which are
  // free.
  Pillows(std::vector<Slope> slopes, const SnowDepth& depth) : slopes_(std::move(slopes)), depth_(depth) {
    for (const Slope& slope : slopes_)
      for (size_t i = 0; i < slope.outline.size(); ++i)
        sides_.emplace(PlaceOf(slope.outline[i]), PlaceOf(slope.After(i)));
    for (const Slope& slope : slopes_)
      for (size_t i = 0; i < slope.outline.size(); ++i) {
        const Vector3 &from = slope.outline[i], &to = slope.After(i);
        Joint &start = joints_[PlaceOf(from)], &end = joints_[PlaceOf(to)];
        // The normals add up, so that slopes on both sides of a ridge use the same one there and
        // look round.
        start.up += slope.up;
        if (IsFree(from, to)) {
          start.free.push_back(EndOf(slope, from, to));
          end.free.push_back(start.free.back());
        } else {
          start.ways.push_back(to - from), end.ways.push_back(from - to);
        }
      }
  }

  void Draw(Shape& snow) const {
    for (const Slope& slope : slopes_) Draw(snow, slope);
    if (!depth_.isNear) return;
    constexpr float wide = 3, front = 0.3f;
    for (const Slope& slope : slopes_)
      if (slope.width > wide && slope.up.z > front) AddPaws(snow, slope);
  }

 private:
  struct End {
    Vector3 in;
    // How far the snow stays back from this end.
    float bare;
  };
  struct Joint {
    std::vector<End> free;
    std::vector<Vector3> ways;  // along ridges and valleys
    Vector3 up;
  };
  struct Point {
    Vector3 at, in, up;   // in from the roof's end, if it is near one
    bool isFree = false;  // on the way to the next one
  };

  bool IsFree(const Vector3& from, const Vector3& to) const {
    return !sides_.contains({PlaceOf(to), PlaceOf(from)}) &&
           !(depth_.isNear && IsBuried(from) && IsBuried(to));
  }

  // As the back end of a smaller roof is below a larger one: their snow lies against each other there.
  bool IsBuried(const Vector3& at) const {
    // A slope's own corners lie about 0 from its plane, so this margin keeps them from being
    // buried in it.
    constexpr float deep = 0.05f;
    return std::ranges::any_of(slopes_, [&](const Slope& slope) {
      return slope.Covers(at) && (at - slope.middle).Dot(slope.up) < -deep;
    });
  }

  // It slides off at eaves, and lies almost to the end of gables.
  End EndOf(const Slope& slope, const Vector3& from, const Vector3& to) const {
    // A side that rises counts as a gable; otherwise its height tells top from eaves. The second
    // limit spares small slopes: with bare = 1 and most = 0.3, the eaves of a slope 2 deep stay
    // free for 0.6 rather than 1.
    constexpr float flat = 0.98f, level = 0.1f;
    const Vector3 along = (to - from).Normalized(), in = along.Cross(slope.up).Normalized();
    const bool isGable = std::abs(along.y) > level, isTop = (from.y + to.y) / 2 > slope.middle.y + level;
    const float share = isGable ? 0.4f : isTop ? 0.25f : slope.up.y > flat ? 0.7f : 1;
    float deep = 0;
    for (const Vector3& corner : slope.outline) deep = std::max(deep, (corner - from).Dot(in));
    return {in, std::min(share * depth_.bare, depth_.most * deep)};
  }

  // Where two ends of a roof meet, or along the ridge that ends there.
  static Vector3 Inward(const Joint& joint, float awayA, float awayB) {
    // Needs at least two free ends, and looks at the first two.
    constexpr float straight = 0.05f, longest = 0.8f;
    const End &a = joint.free[0], &b = joint.free[1];
    if (!joint.ways.empty()) {
      const Vector3 in = (a.in + b.in).Normalized(),
                    way = *std::ranges::max_element(
                        joint.ways, {}, [&](const Vector3&to) { return to.Normalized().Dot(in); });
      // Along a slanting ridge it takes a longer way to get as far from the end, hence the
      // division. The floor of 0.3 and the limit of 0.8 of the ridge keep the point from shooting
      // past its other end.
      const float across = std::max(way.Normalized().Dot(a.in), 0.3f);
      return way.Normalized() * std::min(std::max(awayA, awayB) / across, longest * way.Length());
    }
    // Finds the point awayA from one end and awayB from the other. With a share of 0.5 and 1 for
    // both, each weight is 0.5 / 0.75 = 0.67, and 0.67 + 0.5 * 0.67 is 1 again. Nearly parallel
    // ends would divide by almost 0, so they take a mean.
    const float share = a.in.Dot(b.in), both = 1 - share * share;
    if (both < straight) return (a.in * awayA + b.in * awayB) * 0.5f;
    return a.in * ((awayA - share * awayB) / both) + b.in * ((awayB - share * awayA) / both);
  }

  // Goes by the joint, so slopes that share a corner move it alike and their snow closes there.
  // The second value is the move for a distance of 1: about 1.41 long at a right angle, which
  // keeps the lip equally wide along both sides.
  Point PointAt(const Vector3& corner) const {
    const Joint& joint = joints_.at(PlaceOf(corner));
    const Vector3 up = joint.up.Normalized();
    if (joint.free.size() < 2) return {corner, {}, up};
    return {corner + Inward(joint, joint.free[0].bare, joint.free[1].bare), Inward(joint, 1, 1), up};
  }

  std::vector<Point> Around(const Slope& slope) const {
    constexpr float round = 0.6f, drop = 0.46f, level = 0.05f, least = 7;
    std::vector<Point> points;
    const size_t count = slope.outline.size();
    for (size_t i = 0; i < count; ++i) {
      const Vector3 &before = slope.outline[(i + count - 1) % count], &here = slope.outline[i];
      const Point start = PointAt(here), end = PointAt(slope.After(i));
      const Vector3 way = end.at - start.at, back = PointAt(before).at - start.at;
      const float length = way.Length(), rim = std::min(round, length / 3);
      points.push_back(start);
      points.back().isFree = IsFree(here, slope.After(i));
      // A side shared with another slope stays in one piece, so that both have the same points on
      // it.
      if (!points.back().isFree) continue;
      if (IsFree(before, here)) {  // cut off, so that it is round
        points.back().at +=
            (way.Normalized() + back.Normalized()) * (0.25f * std::min(rim, back.Length() / 3));
        points.back().in = start.in.Normalized();
      }
      // At least 3, so that pieces - 2 is never 0 below. A length of 6 with a step of 1 has a rim
      // of 0.6 and points at 0.6, 1.8, 3, 4.2 and 5.4.
      const int pieces = std::max(3, int(length / depth_.step));
      const bool isDripping = depth_.isNear && length > least && std::abs(way.Normalized().y) < level;
      for (int k = 1; k < pieces; ++k) {
        // A positive out goes inward. Dripping snow has sharp notches 0.37 inward, about 2.2
        // apart, and between them wide lobes up to 0.09 outward. The first and last points stay in
        // line with the corners.
        const float away = engine::Lerp(rim, length - rim, float(k - 1) / float(pieces - 2)),
                    out = k == 1 || k == pieces - 1 ? 0
                          : isDripping              ? drop * (0.8f - std::abs(std::sin(1.4f * away + here.x)))
                                                    : depth_.wave * std::sin(2.1f * away + here.x + here.z);
        const Vector3 in = engine::Lerp(start.in, end.in, away / length);
        points.push_back({start.at + way * (away / length) + in * out, in, slope.up, true});
      }
    }
    return points;
  }

  // Light comes through it from all sides: from near, hardly anything is left of folds between two slopes.
  Vector3 Softened(const Vector3& up) const {
    constexpr float soft = 0.35f;
    return depth_.isNear ? engine::Lerp(up, Vector3::Up(), soft).Normalized() : up;
  }

  // It fills valleys, so that hardly any shade lies there.
  Vertex Filled(Vertex snow, const Slope& slope) const {
    constexpr float deep = 2, above = 0.1f, steep = 0.5f, beside = 0.8f, bent = 0.7f;  // as a roof may be
    auto Way = [](const Slope& at) { return Vector3{at.up.x, 0, at.up.z}.Normalized(); };
    // In a valley each middle lies above the other's plane, at a ridge below it.
    auto IsValley = [&](const Slope& other) {
      return std::min(slope.up.y, other.up.y) > steep && Way(slope).Dot(Way(other)) < bent &&
             (other.middle - slope.middle).Dot(slope.up) > above &&
             (slope.middle - other.middle).Dot(other.up) > above;
    };
    float most = 0;
    Vector3 up;
    for (const Slope& other : slopes_) {
      if (&other == &slope || !IsValley(other)) continue;
      // This is how fast the gap between the two heights grows along x and z, so going back by
      // high / way.Dot(way) reaches the nearest place where both planes are level.
      const Vector3 &at = snow.position, rise = slope.up / -slope.up.y + other.up / other.up.y,
                    way{rise.x, 0, rise.z};
      const float high = slope.At(at.x, at.z).y - other.At(at.x, at.z).y;
      if (high < 0 || high > deep) continue;
      const Vector3 foot = at - way * (high / way.Dot(way));  // where they meet, if they reach so far
      const float away = std::max(slope.Away(foot), other.Away(foot)),
                  share = (1 - high / deep) * (1 - Smooth(0, beside, away));
      if (share > most) most = share, up = other.up;
    }
    if (most == 0) return snow;
    // A share of 0.75 lifts the snow by 0.5 * 0.5625 = 0.28, a share of 1 by 0.5.
    snow.position.y += deep / 4 * most * most;
    snow.normal = engine::Lerp(snow.normal, Softened(up), most / 2).Normalized();
    return snow;
  }

  // So far outside of its edge, and so high above the roof.
  Vertex Corner(const Point& point, float out, float high, const Color& color) const {
    // The lower a point is on the lip, the more its normal leans outward. Where in is 0, as on
    // ridges, it keeps the joint's own.
    return {point.at - point.in * out + Vector3{0, high * depth_.thick, 0},
            (Softened(point.up) - point.in * ((depth_.isNear ? 0.15f : 1.6f) * (1 - high))).Normalized(),
            {},
            color};
  }

  // As the wind has left it. It stays flat, so that nothing that stands there sinks in.
  static Vertex Drifted(Vertex snow) {
    // Takes the tilt of the waves from the drift a step further along x and z. The waves go by
    // position alone, so pieces that meet in a corner get the same ones there.
    constexpr float fine = 0.8f, step = 0.5f, high = 0.45f, dent = 0.93f;
    const Vector3 at = snow.position * fine;
    const float drift = Drift(at);
    snow.normal = (snow.normal + Vector3{Drift(at + Vector3{step, 0, 0}) - drift, 0,
                                         Drift(at + Vector3{0, 0, step}) - drift} *
                                     (-high / step))
                      .Normalized();
    const float light = engine::Lerp(dent, 1.f, Smooth(0.22f, 0.55f, drift));
    snow.color = Lit(snow.color, light);
    return snow;
  }

  // In pieces small enough to show these waves.
  void AddDrifts(std::vector<Vertex>& faces, const std::vector<Vertex>& edge, const Vertex& top) const {
    // Strips along x are cut again along z, and each piece is fanned around its own middle. Cells
    // outside of the outline come out empty and add nothing.
    constexpr float size = 0.75f;
    std::vector<Vector3> outline;
    Bounds extent{top.position, top.position};
    for (const Vertex& corner : edge) {
      outline.push_back(corner.position);
      extent.Include(corner.position);
    }
    auto At = [&](const Vector3& at) { return Drifted({at, top.normal, {}, top.color}); };
    for (float x = extent.min.x; x < extent.max.x; x += size) {
      const std::vector<Vector3> strip = Between(outline, &Vector3::x, x, x + size);
      for (float z = extent.min.z; z < extent.max.z; z += size) {
        const std::vector<Vector3> piece = Between(strip, &Vector3::z, z, z + size);
        Vector3 middle;
        for (const Vector3& corner : piece) middle += corner / float(piece.size());
        for (size_t i = 0; i < piece.size(); ++i)
          faces.insert(faces.end(), {At(middle), At(piece[i]), At(piece[(i + 1) % piece.size()])});
      }
    }
  }

  // A cat walks along the eaves.
  void AddPaws(Shape& snow, const Slope& slope) const {
    constexpr float step = 0.85f, aside = 0.2f, pad = 0.15f, toe = 0.075f, inside = 1.15f, margin = 0.7f,
                    tall = 1.6f;  // seen from the street they are low
    Bounds extent{slope.middle, slope.middle};
    for (const Vector3& corner : slope.outline) extent.Include(corner);
    snow.Of("#8FAEDD");
    for (int i = 0; float(i) * step < extent.Size().x; ++i) {
      // Draw picks slopes that fall toward larger z, so the largest z is at the eaves. The prints
      // go from there toward smaller x, to either side in turn.
      const float x = extent.max.x - step * float(i), z = extent.max.z - inside + (i % 2 ? aside : -aside);
      const Vector3 at = slope.At(x, z);
      if (!slope.Covers(at + Vector3{margin, 0, 0}) || !slope.Covers(at - Vector3{margin, 0, 0}) ||
          IsBuried(at))
        continue;
      for (const auto& [ahead, across, radius] :
           {Vector3{0, 0, pad}, {0.2f, -0.16f, toe}, {0.28f, 0, toe}, {0.2f, 0.16f, toe}}) {
        std::vector<Vector3> rim;
        for (int corner = 0; corner < 7; ++corner) {
          // 0.8976 is a seventh of a full turn.
          const float angle = 0.8976f * float(corner);
          rim.push_back(
              slope.At(x - ahead + radius * std::cos(angle), z + tall * (across + radius * std::sin(angle))) +
              Vector3{0, depth_.thick + 0.05f, 0});
        }
        FaceToward(snow, rim, slope.up);
      }
    }
  }

  void Draw(Shape& snow, const Slope& slope) const {
    const std::vector<Point> around = Around(slope);
    const float thick = depth_.thick;
    struct Ring {
      float out, high;
      Color color;
    };
    // Sides are darker than the front, so that one sees where they meet.
    const float light = 1 - 0.1f * std::abs(slope.up.x), less = light - 0.03f;
    const Color& white = depth_.isNear ? kFresh : kWarm;
    const Color crest = Lit(white, light), side = Lit(white, less);
    // Goes from the edge of the top outward and down: out counts from the snow's end, negative
    // further in, and high is a share of the thickness. The last ring lies a little below the
    // roof, so that no gap shows.
    std::vector<Ring> lip = {{-0.9f * thick, 1, side},
                             {-0.1f * thick, 0.86f, crest},
                             {0.24f * thick, 0.45f, side},
                             {0.08f * thick, -0.05f, kFoot}};
    // Leaves room for a top on narrow slopes: with a thickness of 0.5 and a width of 1 the lip
    // begins 0.3 inside rather than 0.55.
    const float wide = std::min(1.1f * thick, 0.3f * slope.width);
    if (depth_.isNear)
      lip = {{-wide, 1, side},
             {-0.32f * wide, 0.94f, crest},
             {0.1f * thick, 0.76f, crest},
             {0.29f * thick, 0.48f, crest},
             {0.31f * thick, 0.38f, kHollow},
             {0.24f * thick, 0.1f, kUnder},
             {0.04f * thick, -0.05f, kFoot}};  // its lower side lies in blue shade, as sharp as its edge
    auto Inner = [&](const Point& point) {
      return Corner(point, lip[0].out, 1, point.in == Vector3() ? crest : side);
    };
    // 0 up to a width of 2, 0.5 at 3 and 1 from 4 on. At 0 the top keeps the mean normal and
    // colour of its edge and doesn't bulge, so the bands of a bent roof run on into each other.
    const float plump = std::clamp((slope.width - 2) / 2, 0.f, 1.f);  // small ones are parts of a bent roof
    std::vector<Vertex> edge;
    for (const Point& point : around) edge.push_back(Inner(point));
    // Starts from black, as the colours are added up with weights that sum to 1.
    Vertex top{{}, {}, {}, {0, 0, 0, 1}};
    for (const auto& [at, normal, uv, color] : edge) {
      const float part = 1 / float(edge.size());
      top.position += at * part, top.normal += normal * part;
      top.color = {top.color.r + color.r * part, top.color.g + color.g * part, top.color.b + color.b * part,
                   1};
    }
    top.position.y += 0.1f * thick * plump;
    top.normal = engine::Lerp(top.normal, Softened(slope.up), plump).Normalized();
    top.color = engine::Lerp(top.color, side, plump);
    // SnowOn must have added this part before.
    std::vector<Vertex>& faces = snow.parts[0].corners;
    // An index, since the vector may move as it grows; the corners from here on belong to this
    // slope.
    const size_t first = faces.size();
    const bool isWindy = depth_.isNear && slope.width > 3;
    if (isWindy) AddDrifts(faces, edge, top);
    for (size_t i = 0; i < around.size(); ++i) {
      const Point &here = around[i], &next = around[(i + 1) % around.size()];
      if (!isWindy) faces.insert(faces.end(), {top, edge[i], edge[(i + 1) % edge.size()]});
      for (size_t ring = 1; ring < lip.size() && here.isFree; ++ring) {
        // The ring at full height touches the drifts, so it is shaded as they are.
        auto At = [&](const Point& point, const Ring& on) {
          const Vertex corner = Corner(point, on.out, on.high, on.color);
          return isWindy && on.high == 1 ? Drifted(corner) : corner;
        };
        Ring above = lip[ring - 1];
        // Both edges of such a band take the lower colour, so that the tone changes at once
        // instead of fading. The 0.01 lets kHollow itself pass.
        if (lip[ring].color.r < kHollow.r + 0.01f) above.color = lip[ring].color;  // in blue shade
        const Vertex a = At(here, above), b = At(here, lip[ring]), c = At(next, lip[ring]),
                     d = At(next, above);
        faces.insert(faces.end(), {a, b, c, a, c, d});
      }
    }
    // Comes last and treats top and lip alike, so that they stay joined where the snow is raised.
    if (depth_.isNear)
      for (size_t i = first; i < faces.size(); ++i) faces[i] = Filled(faces[i], slope);
  }

  // Filled tells a slope from the others by its address, so what is drawn must come from here, not
  // from a copy.
  const std::vector<Slope> slopes_;
  const SnowDepth depth_;
  std::set<Side> sides_;
  // Has an entry for each corner of the slopes above; PointAt counts on that, as at() throws
  // without one.
  std::map<Place, Joint> joints_;
};

}  // namespace

// Narrow slopes go before eaves are looked for, so that a rim isn't taken for the roof's lowest
// band. If no slope is left, the shape comes back without parts.
Shape SnowOn(const Shape& building, const SnowDepth& depth) {
  Shape snow;
  std::vector<Slope> slopes = Wide(SlopesOf(building, depth.steepest), depth.narrowest);
  if (!depth.isNear) RemovePanes(slopes);
  slopes = WithoutEaves(std::move(slopes));
  if (slopes.empty()) return snow;
  snow.parts.push_back({std::string(kPlain), {}});
  Pillows(std::move(slopes), depth).Draw(snow);
  return snow;
}

}  // namespace content
