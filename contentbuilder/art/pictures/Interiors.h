#pragma once
#include <map>
#include <string>
#include <vector>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/shapes/Studio.h"

namespace content::pictures {

struct Decoration {
  int level = 1;            // of cabinets, lamps and the like; 0 is run down and not staged
  int style = 1;            // of the staging
  std::string wall, floor;  // materials; by default such as suit the room
  bool isSwapped = false;   // staged as the other kind of room that it can be
};

// A room as the game would build it from the house's template, opened towards the camera.
std::vector<Actor> RoomActors(const Lists& lists, const Plan& plan, int room, const Decoration& decoration);
engine::Bounds RoomBounds(const Plan& plan, int room);
float RoomYaw(const PlanRoom& room);  // from where it is best seen

// The house from outside, with the garden of a level or as it was found.
std::vector<Actor> HouseActors(const Lists& lists, const Plan& plan, bool worn);

}  // namespace content::pictures
