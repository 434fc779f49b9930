#include "engine/render/gl/Parts.h"

#include <epoxy/gl.h>

#include <algorithm>

namespace engine::gl {
namespace {

constexpr size_t kMostParts = 12;
constexpr float kMostOfAll = 0.5f;

}  // namespace

Rect Around(const Rect& a, const Rect& b) {
  float left = std::min(a.x, b.x), bottom = std::min(a.y, b.y);
  return {left, bottom, std::max(a.Right(), b.Right()) - left, std::max(a.Top(), b.Top()) - bottom};
}

std::vector<Rect> Merged(const std::vector<Rect>& parts, const Rect& all) {
  std::vector<Rect> merged;
  for (Rect part : parts) {
    if (!part.Overlaps(all)) continue;
    for (size_t i = 0; i < merged.size();) {
      if (!merged[i].Overlaps(part)) {
        ++i;
        continue;
      }
      part = Around(part, merged[i]);
      merged[i] = merged.back();
      merged.pop_back();
      i = 0;
    }
    merged.push_back(part);
    if (merged.size() > kMostParts) return {all};
  }
  float area = 0;
  for (const Rect& part : merged) area += part.width * part.height;
  if (area > all.width * all.height * kMostOfAll) return {all};
  return merged;
}

void SetScissor(const Rect& part) {
  glScissor(static_cast<GLint>(part.x), static_cast<GLint>(part.y), static_cast<GLsizei>(part.width),
            static_cast<GLsizei>(part.height));
}

}  // namespace engine::gl
