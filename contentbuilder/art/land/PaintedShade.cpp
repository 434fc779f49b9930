/*
 * Turns shapes into soft shades that lie on the ground as flat, partly transparent faces. ShadeOf
 * slants a shape's edges down along kShadow, keeps the farthest place in each direction as an
 * outline around a middle, and adds a stem for a trunk. PaintShade then draws one shade of a list,
 * full within and fading over kSoft at its edge. It asks At how dark the earlier shades are
 * already, so that overlaps don't darken twice; the list therefore has to be the same, in the same
 * order, for each shade drawn from it.
 */
#include "contentbuilder/art/land/PaintedShade.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/land/Lands.h"

namespace content::land {
namespace {

constexpr float kSoft = 0.4f;  // how wide its edge is

float Dot(const Vector2& a, const Vector2& b) {
  return a.x * b.x + a.y * b.y;
}

float TurnTo(const Vector2& way) {
  return std::atan2(way.y, way.x);
}

// Where the sun paints all of its edges; not those of the trunk, which is too thin.
std::vector<Vector2> OnGround(const Shape& thing, const std::optional<Vector2>& trunk) {
  constexpr float thickest = 0.42f, apart = 0.3f;
  std::vector<Vector2> places;
  for (const Part& part : thing.parts)
    for (size_t i = 0; i < part.corners.size(); ++i) {
      // Corners come in threes, one triangle each, so the third goes back to the first: corner 5
      // leads to 3.
      const Vector3 &from = part.corners[i].position, &to = part.corners[i % 3 == 2 ? i - 2 : i + 1].position;
      for (float length = (to - from).Length(), along = 0; along < length; along += apart) {
        const Vector3 at = engine::Lerp(from, to, along / length);
        const Vector2 foot{at.x, at.z};
        // Leaves out what is within 0.42 of the trunk's middle at whatever height; AddTrunk puts a
        // stem in its place.
        if (!trunk || (foot - *trunk).Length() > thickest) places.push_back(foot + kShadow * at.y);
      }
    }
  return places;
}

// The farthest place in each direction.
std::vector<Vector2> Around(const Vector2& middle, const std::vector<Vector2>& places) {
  constexpr size_t sides = 24;
  // Sectors that no place falls into stay zero and are dropped below. The rest are in order of
  // their angle, which AddTrunk and Ring rely on.
  std::array<Vector2, sides> farthest{};
  for (const Vector2& place : places) {
    const Vector2 way = place - middle;
    Vector2& other = farthest[size_t((TurnTo(way) / 6.2832f + 0.5f) * sides) % sides];
    if (way.Length() > other.Length()) other = way;
  }
  std::vector<Vector2> outline(farthest.begin(), farthest.end());
  std::erase(outline, Vector2());
  return outline;
}

// From the crown to its foot.
void AddTrunk(std::vector<Vector2>& crown, const Vector2& foot) {
  constexpr float half = 0.2f, near = 0.8f;
  // The foot is measured from the shade's middle and mustn't lie on it, as its length divides
  // here.
  const Vector2 along = foot / foot.Length(), aside = Vector2{-along.y, along.x} * half;
  float reach = 0;
  std::erase_if(crown, [&](const Vector2& place) {
    const float away = std::abs(Dot(place, aside)) / half, ahead = Dot(place, along);
    // Notes how far the crown reaches toward the foot before its corners in the stem's way are
    // taken out.
    if (ahead > 0 && away < near) reach = std::max(reach, ahead);
    return ahead > 0 && away < 1.5f * half;
  });
  const Vector2 from = along * std::min(0.9f * reach, foot.Length() - half);
  // Going in at the foot's angle, from one side of the stem to the other, keeps the outline in
  // order.
  const auto next = std::ranges::upper_bound(crown, TurnTo(foot), {}, TurnTo);
  crown.insert(next, {from - aside, foot - aside, foot + aside, from + aside});
}

// The outline, so far outside of itself. No corner passes the next one: there it would be dark twice.
std::vector<Vector2> Ring(const PaintedShade& shade, float out) {
  const size_t count = shade.outline.size();
  std::vector<Vector2> ring;
  for (size_t i = 0; i < count; ++i) {
    // The line between both neighbours, turned a quarter, points outward because angles grow along
    // the outline. A negative distance gives a ring inside.
    const Vector2 way = shade.outline[(i + 1) % count] - shade.outline[(i + count - 1) % count];
    ring.push_back(shade.outline[i] + Vector2{way.y, -way.x} * (out / way.Length()));
  }
  for (size_t i = 0; i < 3 * count; ++i) {
    Vector2 &from = ring[i % count], &to = ring[(i + 1) % count];
    // Corners that no longer advance around the middle are merged. Three rounds let a merge work
    // on to the next ones.
    if (from.x * to.y <= from.y * to.x) from = to = (from + to) / 2;
  }
  return ring;
}

}  // namespace

float PaintedShade::At(const Vector2& place) const {
  float away = kSoft;
  bool isInside = false;
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector2 &from = outline[i], edge = outline[(i + 1) % outline.size()] - from,
                  way = place - middle - from;
    away = std::min(away, (way - edge * std::clamp(Dot(way, edge) / Dot(edge, edge), 0.f, 1.f)).Length());
    // Counts the edges to the right of the place; an odd number means inside. A level edge fails
    // the first test, so nothing is divided by zero.
    if ((way.y < 0) != (way.y < edge.y) && way.x < edge.x * way.y / edge.y) isInside = !isInside;
  }
  // Gives 0.5 on the outline, 1 from 0.2 inside and 0 from 0.2 outside; 0.1 inside gives 0.75.
  return std::clamp(0.5f + (isInside ? away : -away) / kSoft, 0.f, 1.f);
}

PaintedShade ShadeOf(const Shape& thing, const std::optional<Vector2>& trunk) {
  // The shape has to give at least one place, as minmax needs one.
  const std::vector<Vector2> places = OnGround(thing, trunk);
  const auto [left, right] = std::ranges::minmax(places, {}, &Vector2::x);
  const auto [back, front] = std::ranges::minmax(places, {}, &Vector2::y);
  const Vector2 middle{(left.x + right.x) / 2, (back.y + front.y) / 2};
  PaintedShade shade{middle, Around(middle, places)};
  if (trunk) AddTrunk(shade.outline, *trunk - middle);
  return shade;
}

void PaintShade(Shape& ground, const std::vector<PaintedShade>& all, size_t number) {
  constexpr float height = 0.11f, darkest = 0.3f;  // over streets too
  const PaintedShade& own = all[number];
  auto Corner = [&](const Vector2& way, float dark) {
    const Vector2 place = own.middle + way;
    float before = 0;
    for (size_t i = 0; i < number; ++i) before = std::max(before, all[i].At(place));
    // Adds only what is missing. A full shade counts as taking 0.3 of the light: over one of 0.5
    // the share is 0.5 / 0.85 = 0.59, and 0.85 * (1 - 0.3 * 0.59) leaves 0.7, as one full shade
    // would.
    const float share = std::max(dark - before, 0.f) / (1 - darkest * before);
    return Vertex{{place.x, height, place.y}, Vector3::Up(), {}, {1, 1, 1, share}};
  };
  std::vector<Vertex> inner, outer;
  for (const Vector2& way : Ring(own, -kSoft / 2)) inner.push_back(Corner(way, 1));
  for (const Vector2& way : Ring(own, kSoft / 2)) outer.push_back(Corner(way, 0));
  const Vertex heart = Corner({}, 1);
  Part part{std::string(kGroundShade), {}};
  for (size_t i = 0; i < inner.size(); ++i) {
    const size_t next = (i + 1) % inner.size();
    // One triangle from the heart to the inner ring, and two for the soft band. Both rings have
    // equally many corners, so the same index fits both.
    for (const Vertex& corner :
         {heart, inner[i], inner[next], inner[i], outer[next], inner[next], inner[i], outer[i], outer[next]})
      part.corners.push_back(corner);
  }
  Shape shade;
  shade.parts.push_back(std::move(part));
  ground.Add(shade);
}

}  // namespace content::land
