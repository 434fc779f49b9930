/*
 * Builds solids as functions from a point to its signed distance, and combines them by wrapping
 * one function in another. Many carry a second function that gives a simpler solid for the
 * surroundings of a place; an empty Solid from it means that nothing could be left out, and
 * Solid::Near then returns the solid itself. Wrappers therefore compare with "==", which looks at
 * the shared form, and rebuild themselves only when something inside got simpler. A Model collects
 * the finished solids as parts, and its paints go to the part added last.
 */
#include "contentbuilder/art/clay/Clay.h"

#include <algorithm>
#include <cmath>

namespace content::clay {
namespace {

constexpr float kPi = 3.1415927f;

float Long(const Vector3& v) {
  return std::sqrt(v.Dot(v));
}
float Hypot(float x, float y) {  // the standard's is careful and slow
  return std::sqrt(x * x + y * y);
}

// From the ways along each axis that a point is outside, negative inside.
float Outside(const Vector3& q) {
  // Outside, only positive ways count, like the sides of a right angle: {3, 4, -1} gives 5.
  // Inside, the first term is 0 and the way to the nearest face remains: {-1, -2, -3} gives -1.
  return Long({std::max(q.x, 0.f), std::max(q.y, 0.f), std::max(q.z, 0.f)}) +
         std::min(std::max({q.x, q.y, q.z}), 0.f);
}

// A straight stretch between two points. way_ must stay declared before perWay_, which is computed
// from it; the floor of 1e-9 lets a stretch without length act as a point.
class Line {
 public:
  Line(Vector2 from, Vector2 to)
      : from_(from), way_(to - from), perWay_(1 / std::max(way_.x * way_.x + way_.y * way_.y, 1e-9f)) {}

  float SquaredAway(Vector2 point) const {
    const Vector2 to = point - from_;
    // Clamped, so that past either end the distance is taken to that end and not to the endless
    // line.
    const float share = std::clamp((to.x * way_.x + to.y * way_.y) * perWay_, 0.f, 1.f);
    const Vector2 away = to - way_ * share;
    return away.x * away.x + away.y * away.y;
  }

 private:
  Vector2 from_, way_;
  float perWay_;
};

// Compares squares and takes one root at the end. The result is at most 9, also for an empty list.
float FromNearest(const std::vector<Line>& lines, Vector2 point) {
  constexpr float farthest = 9;
  float nearest = farthest * farthest;
  for (const Line& line : lines) nearest = std::min(nearest, line.SquaredAway(point));
  return std::sqrt(nearest);
}

// Those that can be the nearest to a point within reach.
std::vector<Line> Nearest(const std::vector<Line>& lines, Vector2 at, float reach) {
  // Within reach of here, the distance to the nearest line grows by at most the reach, and that to
  // another line shrinks by at most as much, hence twice. With the nearest at 1 and a reach of
  // 0.5, lines beyond 2 are dropped.
  const float farthest = FromNearest(lines, at) + 2 * reach;
  std::vector<Line> nearest;
  for (const Line& line : lines)
    if (line.SquaredAway(at) <= farthest * farthest) nearest.push_back(line);
  return nearest;
}

std::vector<Line> Lines(const std::vector<Vector2>& points, bool closed) {
  std::vector<Line> lines;
  if (closed) lines.emplace_back(points.front(), points.back());
  for (size_t i = 1; i < points.size(); ++i) lines.emplace_back(points[i - 1], points[i]);
  return lines;
}

Solid Along(std::vector<Line> all, float half) {
  // Both functions below share this one list instead of each holding a copy.
  const auto lines = std::make_shared<const std::vector<Line>>(std::move(all));
  return {[=](const Vector3& p) { return FromNearest(*lines, p.XY()) - half; },
          [=](const Vector3& at, float reach) {
            std::vector<Line> near = Nearest(*lines, at.XY(), reach);
            return near.size() == lines->size() ? Solid() : Along(std::move(near), half);
          }};
}

using Edge = std::pair<Vector2, Vector2>;

// Their edges tell whether a point lies inside: it does when an odd number of them is on its right.
Solid Within(std::vector<Line> allLines, std::vector<Edge> allEdges, float round) {
  const auto lines = std::make_shared<const std::vector<Line>>(std::move(allLines));
  const auto edges = std::make_shared<const std::vector<Edge>>(std::move(allEdges));
  // Comparing both ends with ">" skips level edges, so the division has no zero below it, and a
  // corner at the point's own height counts once where the outline passes through it.
  auto Away = [=](const Vector3& p) {
    bool inside = false;
    for (const auto& [a, b] : *edges)
      if ((a.y > p.y) != (b.y > p.y) && p.x < a.x + (b.x - a.x) * (p.y - a.y) / (b.y - a.y)) inside = !inside;
    const float nearest = FromNearest(*lines, p.XY());
    return (inside ? -nearest : nearest) - round;
  };
  return {Away, [=](const Vector3& at, float reach) {
            // Edges are chosen by height alone, because even a distant one to the right changes
            // the count; lines are chosen by distance. The two lists can thus shrink differently.
            std::vector<Edge> beside;
            for (const auto& [a, b] : *edges)
              if (std::min(a.y, b.y) <= at.y + reach && std::max(a.y, b.y) >= at.y - reach)
                beside.emplace_back(a, b);
            std::vector<Line> near = Nearest(*lines, at.XY(), reach);
            if (near.size() == lines->size() && beside.size() == edges->size()) return Solid();
            return Within(std::move(near), std::move(beside), round);
          }};
}

Solid Inverted(Solid solid) {
  return {[=](const Vector3& p) { return -solid(p); },
          [=](const Vector3& at, float reach) {
            const Solid near = solid.Near(at, reach);
            return near == solid ? Solid() : Inverted(near);
          }};
}

}  // namespace

// ---- Solids

Solid Ball(Vector3 at, float radius) {
  return [=](const Vector3& p) { return Long(p - at) - radius; };
}

// An estimate of the distance that is exact when the radii are equal: "away" is then d / r and
// "slope" d / r², which gives d - r. At the centre the slope is 0, and the smallest radius,
// negated, stands in. No radius may be 0.
Solid Egg(Vector3 at, Vector3 radii) {
  const Vector3 share{1 / radii.x, 1 / radii.y, 1 / radii.z};
  return [=](const Vector3& p) {
    Vector3 near = (p - at) * share;
    float away = Long(near), slope = Long(near * share);
    return slope > 1e-5f ? away * (away - 1) / slope : -1 / std::max({share.x, share.y, share.z});
  };
}

Solid Box(Vector3 at, Vector3 half, float round) {
  // The rounding is taken off the inner box and added again as distance, so the outer size stays
  // "half". More than the smallest half would turn the inner box inside out.
  round = std::min({round, half.x, half.y, half.z});
  return [=, inner = half - Vector3{round, round, round}](const Vector3& p) {
    Vector3 q = p - at;
    return Outside({std::abs(q.x) - inner.x, std::abs(q.y) - inner.y, std::abs(q.z) - inner.z}) - round;
  };
}

Solid Rod(Vector3 from, Vector3 to, float thick, float thickAtEnd) {
  if (thickAtEnd < 0) thickAtEnd = thick;
  // Slope and lean are the sine and cosine of the flank's tilt: from 0.42 to 0.14 over a length of
  // 0.9 they are about 0.31 and 0.95. The floors keep out a division by zero and the root of a
  // negative number.
  const float length = std::max(Long(to - from), 1e-4f), slope = (thick - thickAtEnd) / length,
              lean = std::sqrt(std::max(1 - slope * slope, 0.f));
  return [=, along = (to - from) / length](const Vector3& p) {
    Vector3 q = p - from;
    // y runs along the axis, x away from it, and k along the flank. Below 0 the starting ball is
    // nearest, beyond lean * length the end ball, and between them the flank that touches both.
    float y = q.Dot(along), x = std::sqrt(std::max(q.Dot(q) - y * y, 0.f)), k = lean * y - slope * x;
    if (k < 0) return Hypot(x, y) - thick;
    if (k > lean * length) return Hypot(x, y - length) - thickAtEnd;
    return x * lean + y * slope - thick;
  };
}

Solid Disc(Vector3 at, float radius, float half, float round) {
  return Plate(Circle(at.XY(), radius), half, round, at.z);
}

Solid Ring(Vector3 at, float radius, float thick) {
  return [=](const Vector3& p) {
    Vector3 q = p - at;
    return Hypot(Hypot(q.x, q.y) - radius, q.z) - thick;
  };
}

Solid Circle(Vector2 at, float radius) {
  return [=](const Vector3& p) { return Hypot(p.x - at.x, p.y - at.y) - radius; };
}

// The -9 stands for an axis on which the point is deep inside, so z has no say. Rounding stays
// within "half".
Solid Field(Vector2 at, Vector2 half, float round) {
  return [=](const Vector3& p) {
    return Outside({std::abs(p.x - at.x) - half.x + round, std::abs(p.y - at.y) - half.y + round, -9}) -
           round;
  };
}

// Unlike in Box and Field, rounding here grows the figure beyond its corners.
Solid Outline(std::vector<Vector2> corners, float round) {
  std::vector<Edge> edges;
  for (size_t i = 0; i < corners.size(); ++i)
    edges.emplace_back(corners[i], corners[i ? i - 1 : corners.size() - 1]);
  return Within(Lines(corners, true), std::move(edges), round);
}

Solid Stroke(std::vector<Vector2> points, float half) {
  return Along(Lines(points, false), half);
}

Solid Star(int points, float outer, float inner, float round) {
  std::vector<Vector2> corners;
  // Outer and inner corners alternate from the top: five points make ten corners, 36 degrees
  // apart.
  for (int i = 0; i < 2 * points; ++i) {
    float angle = kPi * float(i) / float(points), away = i % 2 ? inner : outer;
    corners.push_back(Vector2{std::sin(angle), std::cos(angle)} * away);
  }
  return Outline(std::move(corners), round);
}

// The figure is drawn in by "round" and the distance then let out again, so rounding the rims
// changes neither its outline nor the thickness.
Solid Plate(Solid figure, float half, float round, float z) {
  return {[=](const Vector3& p) {
            return Outside({figure(p) + round, std::abs(p.z - z) - half + round, -9}) - round;
          },
          [=](const Vector3& at, float reach) {
            const Solid near = figure.Near(at, reach);
            return near == figure ? Solid() : Plate(near, half, round, z);
          }};
}

Solid Lathe(Solid figure, Vector3 at) {
  // The distance from the axis is not negative, so only the figure's right half is used.
  return Bent(std::move(figure), [=](const Vector3& p) {
    return Vector3{Hypot(p.x - at.x, p.z - at.z), p.y - at.y, 0};
  });
}

// ---- Changed and put together

Solid Join(Solid a, Solid b, float soft) {
  // Where the distances differ by less than "soft", the seam is filled, at most by soft / 4 where
  // they are equal: 0.03 for 0.12. With soft at 0, "near" is 0 too and the plain minimum remains.
  return {[=, perSoft = 1 / std::max(4 * soft, 1e-6f)](const Vector3& p) {
            float x = a(p), y = b(p), near = std::max(soft - std::abs(x - y), 0.f);
            return std::min(x, y) - near * near * perSoft;
          },
          [=](const Vector3& at, float reach) {
            const Solid x = a.Near(at, reach), y = b.Near(at, reach);
            // Each distance can change by up to the reach on the way to a nearby point, so their
            // difference changes by up to twice that. If the gap is wider still, the farther solid
            // affects neither minimum nor seam there.
            const float apart = y(at) - x(at);
            if (std::abs(apart) > soft + 2 * reach) return apart > 0 ? x : y;
            return x == a && y == b ? Solid() : Join(x, y, soft);
          }};
}

// The counterpart of Join: the larger distance wins, so the part that is kept nearby is the one
// with the larger value.
Solid Meet(Solid a, Solid b, float soft) {
  return {[=, perSoft = 1 / std::max(4 * soft, 1e-6f)](const Vector3& p) {
            float x = a(p), y = b(p), near = std::max(soft - std::abs(x - y), 0.f);
            return std::max(x, y) + near * near * perSoft;
          },
          [=](const Vector3& at, float reach) {
            const Solid x = a.Near(at, reach), y = b.Near(at, reach);
            const float apart = y(at) - x(at);
            if (std::abs(apart) > soft + 2 * reach) return apart > 0 ? y : x;
            return x == a && y == b ? Solid() : Meet(x, y, soft);
          }};
}

Solid Cut(Solid from, Solid what, float soft) {
  return Meet(std::move(from), Inverted(std::move(what)), soft);
}

Solid Grown(Solid solid, float by) {
  return {[=](const Vector3& p) { return solid(p) - by; },
          [=](const Vector3& at, float reach) {
            const Solid near = solid.Near(at, reach);
            return near == solid ? Solid() : Grown(near, by);
          }};
}

Solid Moved(Solid solid, Vector3 by) {
  return Bent(std::move(solid), [=](const Vector3& p) { return p - by; });
}

// Turns the point back instead of the solid. The three axes are turned once here, so each lookup
// needs only sums and products.
Solid Turned(Solid solid, Vector3 degrees, Vector3 about) {
  const engine::Quaternion back = engine::Quaternion::FromEuler(degrees).Inverse();
  const Vector3 x = back * Vector3(1, 0, 0), y = back * Vector3(0, 1, 0), z = back * Vector3(0, 0, 1);
  return Bent(std::move(solid), [=](const Vector3& p) {
    const Vector3 q = p - about;
    return about + x * q.x + y * q.y + z * q.z;
  });
}

// Distances are multiplied by the smallest factor, so uneven scaling understates them rather than
// overstating them: {1, 1, 0.75} uses 0.75. The factors must be above 0.
Solid Scaled(Solid solid, Vector3 by) {
  return Bent(
      std::move(solid),
      [=](const Vector3& p) {
        return Vector3{p.x / by.x, p.y / by.y, p.z / by.z};
      },
      std::min({by.x, by.y, by.z}));
}

Solid Mirrored(Solid solid) {
  return Bent(std::move(solid), [](const Vector3& p) { return Vector3{std::abs(p.x), p.y, p.z}; });
}

Solid Around(Solid solid, int count) {
  const float step = 2 * kPi / float(count);
  // Folds a point into the sector around +z: with six copies, 70 degrees becomes 10. Only what the
  // solid has in that sector is seen.
  auto InFirst = [=](const Vector3& p) {
    float angle = std::atan2(p.x, p.z), away = Hypot(p.x, p.z);
    angle -= step * std::round(angle / step);
    return Vector3{away * std::sin(angle), p.y, away * std::cos(angle)};
  };
  return {[=](const Vector3& p) { return solid(InFirst(p)); },
          [=](const Vector3& at, float reach) {
            const Vector3 p = InFirst(at);
            // The distance to the sector's border. If the reach crosses it, points nearby may fold
            // to the other side, so the solid is left whole.
            const float toNext = p.z * std::sin(step / 2) - std::abs(p.x) * std::cos(step / 2);
            return toNext > reach ? Bent(solid.Near(p, reach), InFirst) : Solid();
          }};
}

void Model::Add(std::string_view color, Finish finish, Solid solid) {
  parts.push_back({std::move(solid), Color::Parse(color).value(), finish});
}

// Needs an earlier Add, since it paints the last part.
void Model::Draw(std::string_view color, Solid figure, float soft) {
  parts.back().paints.push_back({std::move(figure), Color::Parse(color).value(), std::max(soft, 1e-4f)});
}

void Model::LayBelow() {
  for (Part& part : parts) {
    // Parts laid below before are skipped, or a second call would shrink them again and wipe what
    // was drawn on them since.
    if (part.below) continue;
    part.below = true;
    part.paints.clear();
    part.solid = Grown(part.solid, -0.01f);  // so that nothing shines through where the pictures meet
  }
}

}  // namespace content::clay
