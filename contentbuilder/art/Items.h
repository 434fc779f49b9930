#pragma once
#include <string_view>

#include "contentbuilder/Files.h"
#include "contentbuilder/art/Shape.h"

namespace content {

// One entry of content/recipes/models.json: {"model": "bsb/chest", "tint": ["wood"]} or {"drawn": "rug"}.
// Materials named in "tint" take the player's colour, "*" is all of them; "size", "turn" and "triangles" as
// wanted.
Shape DrawPiece(const Json& recipe);

// An item of staging sets in one of its two looks. Drawn once, whoever asks.
const Shape& ItemShape(std::string_view item, int look);

}  // namespace content
