/*
 * Reduces a list of changed rectangles to a few that are cheap to redraw. Rectangles are joined
 * greedily while that costs no extra area, then the cheapest pairs are joined until few enough
 * remain. If there are too many, or they cover too much, the whole picture is returned instead.
 */
#include "engine/render/gl/Parts.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>

namespace engine::gl {
namespace {

constexpr size_t kMostParts = 12;  // each is drawn by itself
constexpr size_t kTooMany = 60;    // to look for neighbours among them
constexpr float kMostOfAll = 0.5f;

float Area(const Rect& part) {
  return part.width * part.height;
}

// What would be drawn for nothing if the two were one; less than nothing, when they share much.
float Waste(const Rect& a, const Rect& b) {
  return Area(Around(a, b)) - Area(a) - Area(b);
}

void Add(std::vector<Rect>& merged, Rect part) {
  for (size_t i = 0; i < merged.size();) {
    // Two squares of 10 x 10 side by side waste 200 - 200 = 0 and are joined; with a gap of 5 it
    // is 250 - 200 = 50, and they stay apart.
    if (Waste(merged[i], part) > 0) {
      ++i;
      continue;
    }
    part = Around(part, merged[i]);
    merged[i] = merged.back();
    merged.pop_back();
    // The grown part may now fit with some that were passed over, so the search starts again.
    i = 0;
  }
  merged.push_back(part);
}

// Needs at least two parts. Compares all pairs and joins the one with the least waste, even if
// that is above zero.
void JoinNeighbours(std::vector<Rect>& merged) {
  size_t first = 0, second = 1;
  float least = INFINITY;
  for (size_t i = 0; i < merged.size(); ++i) {
    for (size_t j = i + 1; j < merged.size(); ++j) {
      const float waste = Waste(merged[i], merged[j]);
      if (waste >= least) continue;
      least = waste;
      first = i;
      second = j;
    }
  }
  const Rect joined = Around(merged[first], merged[second]);
  // The later one goes first, since erasing the earlier one would shift it.
  merged.erase(merged.begin() + static_cast<long>(second));
  merged.erase(merged.begin() + static_cast<long>(first));
  // Two are taken out and at most one is added, so the caller's loop comes to an end.
  Add(merged, joined);
}

}  // namespace

Rect Around(const Rect& a, const Rect& b) {
  float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
  return {left, bottom, std::max(a.Right(), b.Right()) - left, std::max(a.Top(), b.Top()) - bottom};
}

// Rectangles that do not meet give a negative size: 0..10 and 20..30 yield a width of -10.
Rect Shared(const Rect& a, const Rect& b) {
  const float left = std::max(a.x, b.x), bottom = std::max(a.y, b.y);
  return {left, bottom, std::min(a.Right(), b.Right()) - left, std::min(a.Top(), b.Top()) - bottom};
}

std::vector<Rect> Merged(const std::vector<Rect>& parts, const Rect& all) {
  std::vector<Rect> merged;
  for (const Rect& part : parts) {
    if (part.Overlaps(all)) Add(merged, part);
    if (merged.size() > kTooMany) return {all};
  }
  while (merged.size() > kMostParts) JoinNeighbours(merged);
  float area = 0;
  // Overlaps count twice, as they are also drawn twice.
  for (const Rect& part : merged) area += Area(part);
  if (area > Area(all) * kMostOfAll) return {all};
  return merged;
}

void SetScissor(const Rect& part) {
  glScissor(static_cast<GLint>(part.x), static_cast<GLint>(part.y), static_cast<GLsizei>(part.width),
            static_cast<GLsizei>(part.height));
}

}  // namespace engine::gl
