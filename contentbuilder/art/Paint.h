#pragma once
#include <string>
#include <string_view>

#include "engine/base/Math.h"

namespace content {

std::string HexOf(const engine::Color& color);  // "#1FB0A2"

// What has lost its shine, and yellowed.
std::string Faded(std::string_view color, float by = 1 / 3.f);

}  // namespace content
