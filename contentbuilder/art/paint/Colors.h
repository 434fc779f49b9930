#pragma once
#include <string>
#include <string_view>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace content {

std::string HexOf(const engine::Color& color);  // "#1FB0A2"

// What has lost its shine, and yellowed.
std::string Faded(std::string_view color, float by = 1 / 3.f);

// What is left of a picture behind a menu. Each pixel is the mean of what lies within reach of a cell of the
// sharp one: it is small, since it is drawn large again.
engine::Image Blurred(const engine::Image& sharp, int cell, int reach);

}  // namespace content
