#pragma once
#include <string_view>

namespace casmora::MiniGameRush {

// A mini-game that shortens a contractor's job. Each kind of work has its own; one whose scene doesn't exist
// is not offered.
bool IsOffered(std::string_view skill);
bool IsFree();                                // tickets are unlimited
bool Play(int slot, std::string_view skill);  // false without a ticket, which the player has been told

}  // namespace casmora::MiniGameRush
