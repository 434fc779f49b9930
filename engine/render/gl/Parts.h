#pragma once
#include <vector>

#include "engine/base/Math.h"

namespace engine::gl {

// Parts of a picture that have to be drawn again. Those that overlap become one; when little would be left
// out, it is all of the picture.
std::vector<Rect> Merged(const std::vector<Rect>& parts, const Rect& all);

Rect Around(const Rect& a, const Rect& b);
void SetScissor(const Rect& part);

}  // namespace engine::gl
