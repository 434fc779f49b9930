#pragma once
#include "core/Engine.h"

namespace casmora {

// All houses that stand in for those of players, as voters see them, on one picture: a row for each house.
// They are built in the scene of a house, one after the other.
Task DrawShowcases(std::string file, int first, int count);

}  // namespace casmora
