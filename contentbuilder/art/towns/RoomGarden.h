// The garden around rooms that one looks into from above. All of it is low enough to hide nothing.
#pragma once
#include "contentbuilder/art/land/Lands.h"

namespace content::towns {

inline constexpr float kToHedge = 16.4f;  // from the middle of the house to all four sides

Shape DrawRoomLawn(const land::Land& land);  // light around the house, and darker towards the hedges
Shape DrawRoomSnow();                        // the same in winter, warm where light falls out of the house
Shape DrawBorders();                         // flowers along the lawn
Shape DrawWinterBorders();
Shape DrawRoomHedge();  // a third of one side

}  // namespace content::towns
