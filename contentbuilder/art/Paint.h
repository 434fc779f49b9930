#pragma once
#include <string>
#include <string_view>

namespace content {

// What has lost its shine, and yellowed.
std::string Faded(std::string_view color, float by = 1 / 3.f);

}  // namespace content
