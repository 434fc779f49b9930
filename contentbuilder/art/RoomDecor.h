#pragma once
#include "contentbuilder/art/StagingLayout.h"

namespace content {

// What a furnished room has beside its items: curtains, pictures, rugs, little things. `items` is the kind
// that it is furnished as.
Shape Trimmings(const RoomShell& shell, std::string_view items, const std::vector<Placed>& placed,
                const Style& style);

// What former owners left behind, and what rain and time brought.
struct OldRoom {
  Shape walls, floor;  // each goes when the player has worked on these
};
OldRoom Leftovers(const RoomShell& shell);

// What stands about while somebody works there, until the furniture comes.
Shape WorkInProgress(const RoomShell& shell);

}  // namespace content
