/*
 * Turns colours into hex codes and wraps log messages in colour tags; a colour's alpha is left
 * out.
 */
#include "core/DebugInfo.h"

#include <algorithm>

namespace casmora::DebugInfo {

// Shares outside 0 to 1 are clamped, and fractions are cut off: 0.5 gives 127.
int ToByte(float share) {
  return static_cast<int>(std::clamp(share, 0.0f, 1.0f) * 255);
}

std::string ToRGBHex(const Color& color) {
  return fmt::format("#{:02X}{:02X}{:02X}", ToByte(color.r), ToByte(color.g), ToByte(color.b));
}

std::string ColorString(std::string_view message, const Color& color) {
  return fmt::format("<color={}>{}</color>", ToRGBHex(color), message);
}

}  // namespace casmora::DebugInfo
