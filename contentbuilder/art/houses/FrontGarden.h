// What stands before houses, and tells who lives there, or who did.
#pragma once
#include <string_view>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::houses {

// What the last people left on their driveway, too large to carry: up to 2.8 wide and 5.4 long.
Shape LeftBehind(std::string_view houseStyle);

Shape Sandpit(bool isForgotten = false);
Shape LetterBox();
Shape Bicycle();  // stands along z

// Died long ago; a crow sits on it.
Shape BareTree(float tall);

// Pale pickets along x; some sections lean, and others lie in the grass.
Shape OldPickets(float length);

}  // namespace content::houses
