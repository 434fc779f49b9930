#pragma once
#include <string>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

// One entry of content/recipes/models.json: {"model": "bsb/chest", "tint": ["wood"]}, {"drawn": "towels"}, or
// {"crafted": "bed"}, which each style builds in its own way; Furnishings.cpp has both. Materials named in
// "tint" take the player's colour, "*" is all of them; "size", "turn" and "triangles" as wanted. The second
// entry of an item is for modern styles.
Shape DrawPiece(const Json& recipe, const Craft& craft = {});

// An item of staging sets as a style has it. Drawn once, whoever asks.
const Shape& ItemShape(const Item& item, const Style& style);
std::string ShapeName(const Item& item, const Style& style);  // the same for styles that share it

}  // namespace content::furniture
