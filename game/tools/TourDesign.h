#pragma once
#include <string>

namespace casmora {

// Builds the content with what a tour has saved in the designers' tools, and plays another tour with it.
// Returns what went wrong.
std::string PlayDesign(const std::string& tour);

}  // namespace casmora
