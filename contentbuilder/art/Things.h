// The things on the game's icons: heart, money bag, hard hat … all of one kind, see docs/look.md.
#pragma once
#include <string>
#include <vector>

#include "engine/render/Image.h"

namespace content {

inline constexpr int kThingSize = 256;  // pixels

std::vector<std::string> ThingNames();

// Throws when there is no thing of that name.
engine::Image DrawThing(const std::string& name, int size);

}  // namespace content
