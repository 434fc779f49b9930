/*
 * Lays a mesh of snow over the slopes that SnowySlopes finds on a building. Pillows first records
 * which sides two slopes share and what meets at each corner, then draws each slope as a fan of
 * triangles around a raised middle, with a rounded lip along the sides that no other slope
 * continues. Corners are moved by what their joint says and not by the slope being drawn, so
 * neighbouring pillows meet along ridges and valleys.
 */
#include "contentbuilder/art/shapes/Snow.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <set>
#include <vector>

#include "contentbuilder/art/shapes/SnowySlopes.h"

namespace content {
namespace {

// All that lies on top has one tone, in more or less light: between two tones a palette has others.
constexpr Color kWarm{1, 0.99f, 0.955f, 1}, kFoot{0.68f, 0.79f, 0.95f, 1};

Color Lit(const Color& color, float light) {
  return color * Color{light, light, light, 1};
}

// A thick pillow on each slope. They meet at ridges, and are round wherever a roof ends.
class Pillows {
 public:
  Pillows(std::vector<Slope> slopes, const SnowDepth& depth) : slopes_(std::move(slopes)), depth_(depth) {
    // All sides must be known before the second loop, since IsFree looks for the same side among
    // those of every slope.
    for (const Slope& slope : slopes_)
      for (size_t i = 0; i < slope.outline.size(); ++i)
        sides_.emplace(SnowCornerOf(slope.outline[i]), SnowCornerOf(slope.After(i)));
    for (const Slope& slope : slopes_)
      for (size_t i = 0; i < slope.outline.size(); ++i) {
        const Vector3 &from = slope.outline[i], &to = slope.After(i);
        Joint &start = joints_[SnowCornerOf(from)], &end = joints_[SnowCornerOf(to)];
        // Sums the directions of all slopes at this corner; PointAt normalizes it, so the light
        // runs smoothly over a ridge.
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
  }

 private:
  // A free side of a slope: the direction from it into the slope, and how far the snow stays back
  // from it.
  struct End {
    Vector3 in;
    float bare;
  };
  // What meets at one corner, gathered from all slopes that have it.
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
    // Neighbours with the same winding run along their common side in opposite directions, so a
    // side is free if nobody has it reversed.
    return !sides_.contains({SnowCornerOf(to), SnowCornerOf(from)});
  }

  // It slides off at eaves, and lies almost to the end of gables.
  End EndOf(const Slope& slope, const Vector3& from, const Vector3& to) const {
    constexpr float flat = 0.98f, level = 0.1f;
    const Vector3 along = (to - from).Normalized(), in = along.Cross(slope.up).Normalized();
    const bool isGable = std::abs(along.y) > level, isTop = (from.y + to.y) / 2 > slope.middle.y + level;
    // With bare at 0.9, a sloping side keeps 0.36 free, an upper one 0.225, a nearly flat roof
    // 0.63 and eaves the full 0.9.
    const float share = isGable ? 0.4f : isTop ? 0.25f : slope.up.y > flat ? 0.7f : 1;
    float deep = 0;
    for (const Vector3& corner : slope.outline) deep = std::max(deep, (corner - from).Dot(in));
    // On a slope only 2 deep, most = 0.3 limits this to 0.6, so that snow is left on small roofs.
    return {in, std::min(share * depth_.bare, depth_.most * deep)};
  }

  // Where two ends of a roof meet, or along the ridge that ends there.
  static Vector3 Inward(const Joint& joint, float awayA, float awayB) {
    constexpr float straight = 0.05f, longest = 0.8f;
    const End &a = joint.free[0], &b = joint.free[1];
    if (!joint.ways.empty()) {
      const Vector3 in = (a.in + b.in).Normalized(),
                    way = *std::ranges::max_element(
                        joint.ways, {}, [&](const Vector3&to) { return to.Normalized().Dot(in); });
      // Follows the ridge or valley that points inwards best, so the slopes on both sides keep a
      // common corner. To be 0.9 away at a cosine of 0.6 takes 1.5 along it, but no more than 0.8
      // of its length; the floor of 0.3 keeps flat angles from giving huge steps.
      const float across = std::max(way.Normalized().Dot(a.in), 0.3f);
      return way.Normalized() * std::min(std::max(awayA, awayB) / across, longest * way.Length());
    }
    // Solves for the point with both distances. At a right angle share is 0 and the result is
    // simply a.in * awayA + b.in * awayB. For nearly parallel sides the divisor goes to zero, so
    // the mean of both is taken instead.
    const float share = a.in.Dot(b.in), both = 1 - share * share;
    if (both < straight) return (a.in * awayA + b.in * awayB) * 0.5f;
    return a.in * ((awayA - share * awayB) / both) + b.in * ((awayB - share * awayA) / both);
  }

  Point PointAt(const Vector3& corner) const {
    const Joint& joint = joints_.at(SnowCornerOf(corner));
    const Vector3 up = joint.up.Normalized();
    // With fewer than two free ends the corner stays in place, and the zero direction keeps Corner
    // from shifting it outwards or inwards.
    if (joint.free.size() < 2) return {corner, {}, up};
    // The second call, with distances of 1, gives the shift for one unit, which Corner multiplies
    // by its out.
    return {corner + Inward(joint, joint.free[0].bare, joint.free[1].bare), Inward(joint, 1, 1), up};
  }

  // Walks the outline in its own order and adds points between the corners of free sides only. A
  // shared side stays a straight line between its two ends, as the neighbour draws it too.
  std::vector<Point> Around(const Slope& slope) const {
    constexpr float round = 0.6f;
    std::vector<Point> points;
    const size_t count = slope.outline.size();
    for (size_t i = 0; i < count; ++i) {
      const Vector3 &before = slope.outline[(i + count - 1) % count], &here = slope.outline[i];
      const Point start = PointAt(here), end = PointAt(slope.After(i));
      const Vector3 way = end.at - start.at, back = PointAt(before).at - start.at;
      const float length = way.Length(), rim = std::min(round, length / 3);
      points.push_back(start);
      points.back().isFree = IsFree(here, slope.After(i));
      if (!points.back().isFree) continue;
      if (IsFree(before, here)) {  // cut off, so that it is round
        // Pulls the corner towards both neighbours; the points at rim from the corner stay on
        // their sides, which leaves a blunt curve.
        points.back().at +=
            (way.Normalized() + back.Normalized()) * (0.25f * std::min(rim, back.Length() / 3));
        points.back().in = start.in.Normalized();
      }
      // At least 3 pieces, or the division by pieces - 2 below would fail. A side of 4 with step
      // 0.9 gets 4 pieces, with points at 0.6, 2 and 3.4; the first and last do not swing, so the
      // corners keep their shape.
      const int pieces = std::max(3, int(length / depth_.step));
      for (int k = 1; k < pieces; ++k) {
        const float away = engine::Lerp(rim, length - rim, float(k - 1) / float(pieces - 2)),
                    out =
                        k == 1 || k == pieces - 1 ? 0 : depth_.wave * std::sin(2.1f * away + here.x + here.z);
        const Vector3 in = engine::Lerp(start.in, end.in, away / length);
        points.push_back({start.at + way * (away / length) + in * out, in, slope.up, true});
      }
    }
    return points;
  }

  // So far outside of its edge, and so high above the roof.
  Vertex Corner(const Point& point, float out, float high, const Color& color) const {
    return {point.at - point.in * out + Vector3{0, high * depth_.thick, 0},
            (point.up - point.in * (1.6f * (1 - high))).Normalized(),
            {},
            color};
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
    const Color crest = Lit(kWarm, light), side = Lit(kWarm, less);
    // The profile of the lip from the top inwards of the edge, over the bulge, to the foot. With
    // thick at 0.36 it bulges about 0.09 beyond the edge, and the foot ends about 0.02 below the
    // roof's surface, so no gap shows under it.
    const std::array<Ring, 4> lip = {{{-0.9f * thick, 1, side},
                                      {-0.1f * thick, 0.86f, crest},
                                      {0.24f * thick, 0.45f, side},
                                      {0.08f * thick, -0.05f, kFoot}}};
    auto Inner = [&](const Point& point) {
      return Corner(point, lip[0].out, 1, point.in == Vector3() ? crest : side);
    };
    // A width of 2 or less gives 0, 3 gives 0.5, 4 or more gives 1. Without it each strip of a
    // bent roof would have a hump and a shade of its own.
    const float plump = std::clamp((slope.width - 2) / 2, 0.f, 1.f);  // small ones are parts of a bent roof
    std::vector<Vertex> edge;
    for (const Point& point : around) edge.push_back(Inner(point));
    // The middle of the fan, as the mean of all edge points; its sums start at zero, hence the
    // black colour.
    Vertex top{{}, {}, {}, {0, 0, 0, 1}};
    for (const auto& [at, normal, uv, color] : edge) {
      const float part = 1 / float(edge.size());
      top.position += at * part, top.normal += normal * part;
      top.color = {top.color.r + color.r * part, top.color.g + color.g * part, top.color.b + color.b * part,
                   1};
    }
    top.position.y += 0.1f * thick * plump;
    top.normal = engine::Lerp(top.normal, slope.up, plump).Normalized();
    top.color = engine::Lerp(top.color, side, plump);
    std::vector<Vertex>& faces = snow.parts[0].corners;
    for (size_t i = 0; i < around.size(); ++i) {
      const Point &here = around[i], &next = around[(i + 1) % around.size()];
      faces.insert(faces.end(), {top, edge[i], edge[(i + 1) % edge.size()]});
      // Only free sides get the lip; at a shared side the neighbour's fan goes on from the same
      // two points.
      for (size_t ring = 1; ring < lip.size() && here.isFree; ++ring) {
        const Ring &above = lip[ring - 1], &below = lip[ring];
        // Gives the lowest band the foot's colour at its upper rim too, so it is one even tone and
        // does not blend into the side.
        const Color upper = below.color.r == kFoot.r ? kFoot : above.color;  // in blue shade
        const Vertex a = Corner(here, above.out, above.high, upper),
                     b = Corner(here, below.out, below.high, below.color),
                     c = Corner(next, below.out, below.high, below.color),
                     d = Corner(next, above.out, above.high, upper);
        faces.insert(faces.end(), {a, b, c, a, c, d});
      }
    }
  }

  const std::vector<Slope> slopes_;
  const SnowDepth depth_;
  std::set<std::pair<SnowCorner, SnowCorner>> sides_;
  std::map<SnowCorner, Joint> joints_;
};

}  // namespace

Shape SnowOn(const Shape& building, const SnowDepth& depth) {
  Shape snow;
  std::vector<Slope> slopes = SnowySlopes(building, depth.steepest, depth.narrowest);
  if (slopes.empty()) return snow;
  // Draw writes to parts[0], so the part must exist before it. Without slopes the shape is
  // returned with no parts at all.
  snow.parts.push_back({std::string(kPlain), {}});
  Pillows(std::move(slopes), depth).Draw(snow);
  return snow;
}

}  // namespace content
