/*
 * Names the colours of log lines and declares the functions that put them into a message as a tag.
 */
#pragma once
#include <string>
#include <string_view>

#include "core/Engine.h"

namespace casmora::DebugInfo {

// Turns bytes into shares of 1, so 255 becomes 1.0 and 0 stays 0. Values outside 0 to 255 are not
// clamped here but later, in ToByte.
constexpr Color ConvertColor(int r, int g, int b) {
  constexpr float kMost = 255;
  return {static_cast<float>(r) / kMost, static_cast<float>(g) / kMost, static_cast<float>(b) / kMost};
}

// Colours that mark kinds of log lines.
inline constexpr Color Orange = ConvertColor(255, 69, 0);
inline constexpr Color Brown = ConvertColor(205, 133, 63);
inline constexpr Color BlueViolet = ConvertColor(138, 43, 226);
inline constexpr Color CornflowerBlue = ConvertColor(100, 149, 237);
inline constexpr Color Gold = ConvertColor(255, 215, 0);
inline constexpr Color Greenish = ConvertColor(66, 244, 170);

int ToByte(float share);
std::string ToRGBHex(const Color& color);
std::string ColorString(std::string_view message, const Color& color);  // "<color=#FFD700>...</color>"

}  // namespace casmora::DebugInfo
