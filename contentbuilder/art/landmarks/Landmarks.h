// Buildings that each city is known for, and those that every city has. A landmark stands on the ground
// around 0, some 20 wide, and looks towards +z.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/art/shapes/Shape.h"

namespace content::landmarks {

Shape DrawLandmark(std::string_view name);
std::vector<std::string> LandmarkNames();

// What the other cities are known for. Nobody can visit it.
Shape DrawSight(std::string_view city);
Shape SnowOnSight(std::string_view city);  // where roofs lie above each other

Shape Market(std::string_view style);  // where elbow grease is collected, built as one does there
Shape HeartsHouse();
Shape VotingOffice();
Shape ClubHouse(int look);  // 0 to 3: grows with the squad
Vector3 ClubHouseSign(int look);
Shape Park(int kind);  // for places on the square that nothing else takes

}  // namespace content::landmarks
