#pragma once
#include <string>

namespace engine {

// For what must be said while the game has no window: in one of the system's, or on the terminal where there
// is no display. Returns when it has been read.
void ShowMessage(const std::string& title, const std::string& text);

}  // namespace engine
