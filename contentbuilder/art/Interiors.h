#pragma once
#include <map>
#include <string>
#include <vector>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/Studio.h"

namespace content {

struct Decoration {
  int level = 1;  // of cabinets, lamps and the like; 0 is run down
  bool staged = true;
  std::string wall = "PAM02L1_c0", floor = "TIL01L4_c0";
};

// A room as the game would build it from the house's template, opened towards the camera.
std::vector<Actor> RoomActors(const Lists& lists, const Plan& plan, int room, const Decoration& decoration);
engine::Bounds RoomBounds(const Plan& plan, int room);

// The house from outside, with the garden of a level or as it was found.
std::vector<Actor> HouseActors(const Lists& lists, const Plan& plan, bool worn);

}  // namespace content
