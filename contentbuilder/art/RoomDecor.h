#pragma once
#include <array>
#include <optional>

#include "contentbuilder/art/Signatures.h"
#include "contentbuilder/art/StagingLayout.h"

namespace content {

struct Decorated {
  Shape things;
  Shape hung, opposite;  // on the wall that one looks at, and across from that
  Shape light;
  Shape outerLight, seenLight;  // on the walls, each in its wall's own frame
  Shape sunnyLight;             // on a side wall
  std::vector<SignaturePlace> signatures;
  std::optional<Vector3> freePlace;  // where somebody could stand
};

// What a furnished room has beside its items: pictures, rugs, little things, and the sun on its
// floor. `items` is the kind that it is furnished as.
Decorated Trimmings(const RoomShell& shell, std::string_view items, const std::vector<Placed>& placed,
                    const Style& style);

// What former owners left behind, and what rain and time brought.
struct OldRoom {
  Shape walls, corner, floor;
  Shape wallLight, cornerLight, light;  // and the gloom around it
  std::optional<Vector3> freePlace;
};
OldRoom Leftovers(const RoomShell& shell);

// Below the stairs: how deep and how far apart the shelves are, and where their columns meet, towards the
// top. Coats hang in the last one.
constexpr float kShelfDepth = 0.42f, kShelfFloor = 0.1f, kShelfApart = 0.44f;
constexpr std::array<float, 4> kShelfColumns = {-1.1f, -0.36f, 0.4f, 1.365f};

// Between the stairs and the wall across from them, in the frame of their floor tile. What hangs there is
// held by the wall beside the hook.
struct BesideStairs {
  Shape things, hung, above, shelved;  // above the steps, and below them
  Vector3 hook, hookAbove;
  std::vector<SignaturePlace> signatures;
};
BesideStairs FurnishBesideStairs();

// What stands about while somebody works there, until the furniture comes.
Shape WorkInProgress(const RoomShell& shell);

}  // namespace content
