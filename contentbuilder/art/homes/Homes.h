// The homes of those who live in a city, which are never for sale. Each city builds in a way of its own, the
// "homes" of lists/cities.json.
#pragma once
#include <string>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::homes {

inline constexpr int kHomes = 6, kFarHomes = 3;  // of each kind
std::vector<std::string> HomeKinds();

// Its middle is at 0, and it looks towards +z. From afar it lacks what nobody sees there.
Shape DrawHome(const std::string& kind, int number, bool isFar = false);

// Walls and roofs in many colours, which lie on the corners.
inline constexpr std::string_view kHomeBricks = "art/home_bricks", kHomeBoards = "art/home_boards",
                                  kHomeLogs = "art/home_logs", kHomeShingles = "art/home_shingles",
                                  kHomeTiles = "art/home_tiles", kHomeSheets = "art/home_sheets";

}  // namespace content::homes
