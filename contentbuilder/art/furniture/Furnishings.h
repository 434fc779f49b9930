// Furniture that is drawn rather than taken from the packs: whatever must fit a room exactly, or takes the
// player's colours on most of its surface. It stands on the floor with its back to -z, or hangs from the
// ceiling at 0.
#pragma once
#include <string_view>

#include "contentbuilder/Craft.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::furniture {

// Parts in the player's colour are made of "tint", as those of models.

// By name from content/recipes/models.json: "rug", "bookcase", "picture" …
Shape DrawFurnishing(std::string_view name, const Craft& craft);

Shape Cabinets(int roomWidth, int level, bool isFramed);  // origin in the middle of the room
Shape WallCabinets(int roomWidth, int level, bool isFramed);
Shape ShadeBelowWorktops(int roomWidth, int level);  // on the fronts of cabinets
Shape Countertop(int roomWidth);
Shape CountertopEdges(int roomWidth);
Shape CountertopGlow(int roomWidth);  // over and around them, for who shall tap them
Shape KitchenAppliances(int level);
Shape Hood();  // as wide as the stove, and up to the ceiling
Shape LaundryAppliances(int level);
Shape Centrepiece(float width);  // of a laid table: fruit between two candles, on a runner
Shape CeilingLamp(int level);
Shape Fireplace(int level);  // without its fire
Shape Chimney(int level);    // over the mantelpiece
Shape Flames(int level);

inline constexpr float kMantelHeight = 1.32f;  // of the shelf over a fire
inline constexpr float kCounterHeight = 1.0f, kCounterDepth = 0.76f;
// In the middle of a kitchen; one sits at the front of its worktop.
inline constexpr float kIslandWidth = 2.2f, kIslandZ = 0.15f, kIslandBack = kIslandZ - 0.42f,
                       kIslandFront = kIslandZ + 0.48f;

}  // namespace content::furniture
