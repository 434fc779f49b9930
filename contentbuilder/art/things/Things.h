// The things on the game's icons: heart, money bag, hard hat … all of one kind. The game has each as the
// sprite "UI/Sprites/Things/<name>".
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace content::things {

inline constexpr int kThingSize = 256;  // pixels of most

std::vector<std::string> ThingNames();

// Throws when there is no thing of that name.
engine::Image DrawThing(const std::string& name);
// So that many in a row are one family: teal, and what is lighter than this in honey and cream.
engine::Image DrawInTeal(const std::string& name, float half, int size);
const std::string& ThingPicture(const std::string& name);  // a PNG, drawn once for all who ask

// The code of recipes that show only what is modelled from clay: things, people, and scenes with both.
inline const std::vector<std::string> kCode{"art/clay/",     "art/paint/",  "art/people/",
                                            "art/pictures/", "art/shapes/", "art/things/"};

}  // namespace content::things
