#pragma once
#include <string_view>
#include <vector>

namespace content {

// What somebody utters without words. "FEMALE_2_SIGH_05": who, which of two voices, what, which take.
std::vector<float> Utter(std::string_view take, int rate);

}  // namespace content
