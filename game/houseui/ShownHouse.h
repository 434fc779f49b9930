#pragma once
#include <string>

#include "data/HousePtr.h"

namespace casmora {

// What the screen over a house shows, for those who only ask.
HousePtr ShownHouse();        // null outside of houses
int ShownRoom();              // as the screen counts them; −1 outside of houses
std::string ShownRoomKind();  // "bedroom", or what the player makes of it; empty outside of rooms
bool IsChoosingRenovation();  // or furniture
bool IsEndingJobEarly();      // he chooses how

}  // namespace casmora
