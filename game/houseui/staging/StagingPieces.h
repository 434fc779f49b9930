// Furniture of staged rooms: what it is called, and what could stand in its place.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora::StagingPieces {

std::string NameOf(std::string_view piece);       // "Nightstand"
std::string SetNameOf(std::string_view piece);    // with what stands on it: "Nightstand Set"
std::string StyleNameOf(std::string_view piece);  // "Modern"
std::string NameOfStyle(int style);
SpritePtr PictureOf(const std::string& piece, int color = 0);

// All of its kind that the player has, then what else fits there.
std::vector<std::string> FindAlternatives(std::string_view piece);

}  // namespace casmora::StagingPieces
