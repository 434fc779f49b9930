#pragma once
#include <string>

namespace casmora::Languages {

std::string Preferred();  // the player's choice, else the device's; English when the game doesn't speak that

}  // namespace casmora::Languages
