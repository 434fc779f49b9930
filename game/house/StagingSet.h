// A staging set is furniture of many single pieces. The skill's level tells how many of them stand there, its
// style how they look, and the player may have chosen others for some.
#pragma once
#include <functional>
#include <string>

#include "house/BuiltHouse.h"
#include "house/RenovationMaterialRoot.h"

namespace casmora::StagingSet {

// All styles share one object; a room that became another kind of room has one of its own.
std::string PieceName(const std::string& furnitureIndex, const std::string& roomType);

// Takes away what may not stand in such a room.
void RemoveRestricted(RenovationMaterialRoot& root, const std::string& roomType);

// Puts the pieces of the look's style, or those that the player has chosen, in the place of what stands
// there.
using Replaced = std::function<void(Object* old, Object* piece)>;
void ReplacePieces(RenovationMaterialRoot& root, const Look& look, const Replaced& replaced);

// Curtains, a picture, a harp: what its style is known by, though nobody chooses it.
void ShowSignatures(Object& piece, const Look& look);

void ShowPieces(RenovationMaterialRoot& root, const Look& look);
void Paint(const RenovationMaterialRoot& root, const Look& look);

}  // namespace casmora::StagingSet
