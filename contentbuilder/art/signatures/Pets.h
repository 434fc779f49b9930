// Who lives in furnished rooms.
#pragma once
#include <string_view>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::signatures {

struct Coat {
  std::string_view fur = "#D99A57", ears = "#8A5632", white = "#FFF6E8";
};
Shape Dog(const Coat& coat = {});
Shape Poodle();
Shape SleepingCat(std::string_view fur = "#77839A", std::string_view stripes = "#566178");  // in its basket

}  // namespace content::signatures
