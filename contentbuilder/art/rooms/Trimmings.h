#pragma once
#include <optional>

#include "contentbuilder/art/rooms/StagingLayout.h"
#include "contentbuilder/art/signatures/Signatures.h"

namespace content::rooms {

struct Decorated {
  Shape things;
  Shape hung, opposite;  // on the wall that one looks at, and across from that
  Shape light;
  Shape outerLight, seenLight, oppositeLight;  // on the walls, each in its wall's own frame
  Shape sunnyLight;                            // on a side wall
  std::vector<signatures::SignaturePlace> signatures;
  std::optional<Vector3> freePlace;  // where somebody could stand
};

// What a furnished room has beside its items: pictures, rugs, little things, and the sun on its
// floor. `items` is the kind that it is furnished as.
Decorated Trimmings(const furniture::RoomShell& shell, std::string_view items,
                    const std::vector<Placed>& placed, const Style& style);

// What former owners left behind, and what rain and time brought.
struct OldRoom {
  Shape walls, corner, hung, floor;
  Shape wallLight, cornerLight, light;  // and the gloom around it
  std::optional<Vector3> freePlace;
};
OldRoom Leftovers(const furniture::RoomShell& shell);

// What stands about while somebody works there, until the furniture comes.
Shape WorkInProgress(const furniture::RoomShell& shell);

}  // namespace content::rooms
