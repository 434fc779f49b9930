// Which work a room, or the outside of a house, has for the player's skills.
#pragma once
#include <string>
#include <vector>

#include "data/Template.h"

namespace casmora::RoomSkills {

bool HasConstruction(const RoomData& room);
bool HasStaging(const RoomData& room);
// The first five letters of the abilities that its surfaces and sets need, as often as they do.
std::vector<std::string> Construction(const RoomData& room);

}  // namespace casmora::RoomSkills
