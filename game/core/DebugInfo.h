#pragma once
#include <string>
#include <string_view>

#include "core/Engine.h"

namespace casmora::DebugInfo {

// Colours that mark kinds of log lines.
inline constexpr Color Orange{1, 69 / 255.0f, 0};
inline constexpr Color Brown{205 / 255.0f, 133 / 255.0f, 63 / 255.0f};
inline constexpr Color BlueViolet{138 / 255.0f, 43 / 255.0f, 226 / 255.0f};
inline constexpr Color CornflowerBlue{100 / 255.0f, 149 / 255.0f, 237 / 255.0f};
inline constexpr Color Gold{1, 215 / 255.0f, 0};
inline constexpr Color Greenish{66 / 255.0f, 244 / 255.0f, 170 / 255.0f};

int ToByte(float share);
std::string ToRGBHex(const Color& color);
std::string ColorString(std::string_view message, const Color& color);  // "<color=#FFD700>...</color>"

}  // namespace casmora::DebugInfo
