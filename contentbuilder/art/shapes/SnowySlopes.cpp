/*
 * Finds the faces of a building's mesh that look up enough to hold snow. SlopesOf gathers the
 * triangles of one plane into outlines, and SnowySlopes passes these through Wide, RemovePanes and
 * WithoutEaves. Corners are compared as rounded SnowCorners, not as floats. Two slopes are
 * neighbours when one has a side that the other has in reverse, which works because outlines keep
 * the turning direction of their triangles.
 */
#include "contentbuilder/art/shapes/SnowySlopes.h"

#include <algorithm>
#include <cfloat>
#include <climits>
#include <cmath>
#include <functional>
#include <map>
#include <set>

namespace content {
namespace {

constexpr float kLowest = 1.7f;

// Goes around what is left of the triangles' sides once those that two of them share are gone.
class Outlines {
 public:
  // Triangles that turn the same way run along a shared side in opposite directions, so a side
  // that meets its reverse is erased.
  void Add(const Vector3& a, const Vector3& b, const Vector3& c) {
    for (const auto& [from, to] : {std::pair{a, b}, {b, c}, {c, a}})
      if (!sides_.erase({SnowCornerOf(to), SnowCornerOf(from)}))
        sides_[{SnowCornerOf(from), SnowCornerOf(to)}] = from;
  }

  // Empties sides_ on the way. Separate areas and holes in one plane come out as outlines of their
  // own.
  std::vector<std::vector<Vector3>> Each() && {
    std::vector<std::vector<Vector3>> outlines;
    while (!sides_.empty()) {
      std::vector<Vector3>& outline = outlines.emplace_back();
      for (auto side = sides_.begin(); side != sides_.end();) {
        outline.push_back(side->second);
        const SnowCorner end = side->first.second;
        sides_.erase(side);
        // Nothing sorts before the INT_MIN corner, so this finds the first side that starts at
        // end. If another start comes up, the way round is closed.
        side = sides_.lower_bound({end, SnowCorner{INT_MIN, INT_MIN, INT_MIN}});
        if (side != sides_.end() && side->first.first != end) break;
      }
      Straighten(outline);
    }
    return outlines;
  }

 private:
  // The length of the cross product is the sine of the turn: below 0.02, about 1.1 degrees, the
  // corner goes. The search then starts again, as its neighbours have new sides. Two corners may
  // be left, which SlopesOf drops.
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

  std::map<std::pair<SnowCorner, SnowCorner>, Vector3> sides_;
};

using Side = std::pair<SnowCorner, SnowCorner>;

Side SideBehind(const Slope& slope, size_t corner) {
  return {SnowCornerOf(slope.After(corner)), SnowCornerOf(slope.outline[corner])};
}

// Narrow ones are rims and caps, unless a wide one goes on in them, as bent roofs do.
std::vector<Slope> Wide(std::vector<Slope> slopes, float narrowest) {
  // As the cosine between two normals, this allows a bend of about 28 degrees.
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
  // Repeats until a pass finds nothing more. known is filled after the partition, so slopes join
  // through those of earlier passes: a wide one lets in its narrow neighbour, and that one the
  // next.
  for (size_t before = slopes.size() + 1; slopes.size() < before;) {
    before = slopes.size();
    const auto others = std::ranges::partition(slopes, std::not_fn(Belongs));
    for (Slope& slope : others) {
      for (size_t i = 0; i < slope.outline.size(); ++i)
        known[{SnowCornerOf(slope.outline[i]), SnowCornerOf(slope.After(i))}] = slope.up;
      wide.push_back(std::move(slope));
    }
    slopes.erase(others.begin(), others.end());
  }
  return wide;
}

// Skylights lie below it.
void RemovePanes(std::vector<Slope>& slopes) {
  constexpr float even = 0.999f, high = 0.6f;
  // A copy, because erase_if moves slopes about while the test still needs them as they were.
  const std::vector<Slope> all = slopes;
  std::erase_if(slopes, [&](const Slope& pane) {
    return std::ranges::any_of(all, [&](const Slope& roof) {
      // Measured along the roof's normal, so what lies in the roof's own plane has 0 and stays.
      const float above = (pane.middle - roof.middle).Dot(roof.up);
      return roof.width > pane.width && roof.up.Dot(pane.up) > even && above > 0 && above < high &&
             roof.Covers(pane.middle);
    });
  });
}

// It has slid off the lowest tiles of bent roofs.
std::vector<Slope> WithoutEaves(std::vector<Slope> slopes) {
  constexpr float bent = 0.88f;
  // These pointers lead into slopes, which must keep its size and order until the last loop.
  std::map<Side, const Slope*> known;
  std::set<SnowCorner> eaves;
  for (const Slope& slope : slopes)
    for (size_t i = 0; i < slope.outline.size(); ++i)
      known[{SnowCornerOf(slope.outline[i]), SnowCornerOf(slope.After(i))}] = &slope;
  for (const Slope& slope : slopes)
    for (size_t i = 0; i < slope.outline.size(); ++i)
      if (const Vector3& from = slope.outline[i], &to = slope.After(i);
          !known.contains(SideBehind(slope, i)) && (from.y + to.y) / 2 < slope.middle.y)
        eaves.insert({SnowCornerOf(from), SnowCornerOf(to)});
  std::set<const Slope*> higher;
  for (const Slope& slope : slopes)
    if (std::ranges::none_of(slope.outline,
                             [&](const Vector3& at) { return eaves.contains(SnowCornerOf(at)); }))
      higher.insert(&slope);
  std::set<const Slope*> bare;
  // A slope at the eaves goes bare if gentle bends lead from it to one that does not touch them. A
  // plain roof has no such slope above and keeps its snow.
  auto LeadsUp = [&](const Slope& slope) {
    for (size_t i = 0; i < slope.outline.size(); ++i)
      if (const auto beside = known.find(SideBehind(slope, i));
          beside != known.end() && beside->second->up.Dot(slope.up) > bent &&
          (higher.contains(beside->second) || bare.contains(beside->second)))
        return true;
    return false;
  };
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

std::vector<Slope> SlopesOf(const Shape& building, float steepest) {
  // Planes are told apart by their rounded normal and their distance from the origin in steps of
  // 1/23.
  std::map<std::array<int, 4>, std::pair<Vector3, Outlines>> planes;
  for (const Part& part : building.parts)
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vector3 &a = part.corners[i].position, &b = part.corners[i + 1].position,
                    &c = part.corners[i + 2].position, up = (c - a).Cross(b - a).Normalized();
      // steepest is the least upward part of the unit normal, so a larger value asks for flatter
      // roofs: 0.5 allows 60 degrees.
      if (up.y < steepest || std::min({a.y, b.y, c.y}) < kLowest) continue;
      const SnowCorner way = SnowCornerOf(up);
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
        area += (next - first).Cross(here - first) / 2;
        longest = std::max(longest, (next - here).Length());
      }
      // Area over longest side: 6 by 2 gives 12 / 6 = 2. The outline of a hole turns the other
      // way, gets a negative width and is dropped.
      slope.width = area.Dot(slope.up) / longest;
      if (slope.width > 0) slopes.push_back(std::move(slope));
    }
  return slopes;
}

}  // namespace

SnowCorner SnowCornerOf(const Vector3& at) {
  // Steps of 1/47: 1 and 1.005 both become 47.
  constexpr float fine = 47;
  return {int(std::lround(at.x * fine)), int(std::lround(at.y * fine)), int(std::lround(at.z * fine))};
}

bool Slope::HasSide(const Vector3& from, const Vector3& to) const {
  for (size_t i = 0; i < outline.size(); ++i)
    if (SnowCornerOf(outline[i]) == SnowCornerOf(from) && SnowCornerOf(After(i)) == SnowCornerOf(to))
      return true;
  return false;
}

// Counts the sides crossed on the way towards larger x; an odd number means inside. The first test
// also keeps the division from meeting a side with equal z.
bool Slope::Covers(const Vector3& at) const {
  bool isInside = false;
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector3 &from = outline[i], &to = After(i);
    if ((from.z > at.z) != (to.z > at.z) &&
        at.x < from.x + (to.x - from.x) * (at.z - from.z) / (to.z - from.z))
      isInside = !isInside;
  }
  return isInside;
}

float Slope::Away(const Vector3& at) const {
  if (Covers(at)) return 0;
  float nearest = FLT_MAX;
  for (size_t i = 0; i < outline.size(); ++i) {
    Vector3 way = After(i) - outline[i], to = at - outline[i];
    way.y = to.y = 0;
    // The nearest point is kept between the ends of the side. The 1e-6 stands in for the length of
    // a side that is upright and so has none from above.
    const float share = std::clamp(to.Dot(way) / std::max(way.Dot(way), 1e-6f), 0.f, 1.f);
    nearest = std::min(nearest, (to - way * share).Length());
  }
  return nearest;
}

// Solves the plane through middle for y, so up.y must not be 0. With up at {0.6, 0.8, 0}, one step
// along x goes down by 0.75.
Vector3 Slope::At(float x, float z) const {
  return {x, middle.y - (up.x * (x - middle.x) + up.z * (z - middle.z)) / up.y, z};
}

std::vector<Slope> SnowySlopes(const Shape& building, float steepest, float narrowest) {
  std::vector<Slope> slopes = Wide(SlopesOf(building, steepest), narrowest);
  // Before the eaves are looked for, as the free lower sides of a pane would count as such.
  RemovePanes(slopes);
  return WithoutEaves(std::move(slopes));
}

}  // namespace content
