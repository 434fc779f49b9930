// Where landmarks and other sights are drawn.
#pragma once
#include <map>
#include <string_view>

#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {

using Drawings = std::map<std::string_view, Shape (*)()>;
const Drawings& Bridges();
const Drawings& WesternLandmarks();
const Drawings& EasternLandmarks();
const Drawings& EuropeanLandmarks();

Shape StaveChurch();
Shape PagodaInGarden();
Shape SnowOnPagoda();

inline constexpr std::string_view kPanes =
    GlassTones{}.low;  // the sky lies on them, and in the evening light

}  // namespace content::landmarks
