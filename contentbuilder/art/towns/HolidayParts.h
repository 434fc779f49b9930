// What holidays and seasons bring to towns: things to set up, and other colours for all that stands there.
#pragma once
#include <functional>
#include <map>
#include <string>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::towns {

// By name: "holiday_tree".
const std::map<std::string, std::function<Shape()>>& Decorations();

// Of everything that has plain colours. Windows and lamps may be lit.
engine::Image WinterPalette(bool areLit);
engine::Image EveningPalette(bool areLit);

}  // namespace content::towns
