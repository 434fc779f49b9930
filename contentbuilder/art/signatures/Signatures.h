// What one knows a style by from the door, beside its furniture: how it dresses windows, what hangs on its
// walls, what it keeps in corners. Nobody counts or colours these things.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::signatures {

// "Drapes" and the shorter "Blind" hang from their rail around a window of kSignatureWindow. "Art" hangs
// around its middle, kSignatureArt wide; "Mantel" stands on the shelf over a fire. "Corner", "Pot", "Nook"
// and "Friend" stand on the floor, the first two within kCornerReach, the others within kNookReach and
// kFriendReach. Pots don't mind steam. "Bay" is a part of the wall beside drapes, which reach kSignatureFrame
// beyond their window; it hangs as high as they do. "Below" stands in the alcove of the stairs.
inline constexpr std::array<std::string_view, 10> kSignatures = {
    "Drapes", "Blind", "Art", "Mantel", "Corner", "Pot", "Nook", "Friend", "Bay", "Below"};
inline constexpr float kSignatureWindow = 1.7f, kSignatureArt = 1.7f, kSignatureFrame = 0.1f,
                       kSignatureBay = 0.78f;
inline constexpr float kCornerReach = 0.45f, kNookReach = 0.98f, kFriendReach = 0.7f;

// Beside the stairs stand some of a style's items, which nobody counts or colours there.
struct HallPiece {
  std::string_view kind, item, on = {};  // with what on it
  float size = 1;
};
inline constexpr std::array<HallPiece, 3> kHallPieces = {
    {{"Seat", "LR_Armchair"}, {"Runner", "HW_Runner"}, {"Stand", "BDR_Nightstand", "DR_Flowers", 1.02f}}};

Shape DrawSignature(std::string_view kind, std::string_view style);  // "SEA01"

// Where a room has one, whatever its style.
struct SignaturePlace {
  std::string_view kind;
  Vector3 at;
  float turn = 0;
  Vector3 scale = Vector3::One();

  std::string ObjectName(const Style& style) const;  // "SignatureNook_M_013"
  std::string AnyName() const;                       // that the game puts a style's own in the place of
};

}  // namespace content::signatures
