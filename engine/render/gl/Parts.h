#pragma once
#include <vector>

#include "engine/base/Math.h"

namespace engine::gl {

// Parts of a picture that have to be drawn again. Neighbours become one, as long as little is drawn for
// nothing; when little would be left out, it is all of the picture. Parts may overlap.
std::vector<Rect> Merged(const std::vector<Rect>& parts, const Rect& all);

Rect Around(const Rect& a, const Rect& b);
Rect Shared(const Rect& a, const Rect& b);
void SetScissor(const Rect& part);

}  // namespace engine::gl
