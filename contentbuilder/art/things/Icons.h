#pragma once
#include <string>
#include <vector>

#include "contentbuilder/Files.h"
#include "engine/render/Image.h"

namespace content::things {

// One of our things (Things.h) for an SVG: as a link that holds its picture, or as an element in a square.
const std::string& ThingLink(const std::string& thing);
std::string ThingElement(const std::string& thing, float x, float y, float size);

// Draws one entry of content/recipes/icons.json. Its words, all but "icon" as wanted:
//   icon    a thing, or a list that is laid out side by side, the first in front
//   plate   colour of a round plate below
//   badge   a small second thing, lower right
//   text    a word or number, lower right
//   glow    colour of a soft light behind
//   size    pixels, 256 by default
//   whole   a thing as it is, also when it is wider than high
engine::Image DrawIcon(const Json& recipe);

}  // namespace content::things
