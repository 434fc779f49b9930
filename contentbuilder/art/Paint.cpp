/*
 * Turns colours into hex text, and ages them by greying, darkening and yellowing.
 */
#include "contentbuilder/art/Paint.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/base/Math.h"

namespace content {
std::string HexOf(const engine::Color& color) {
  auto Byte = [](float value) { return int(std::lround(value * 255)); };
  return fmt::format("#{:02X}{:02X}{:02X}", Byte(color.r), Byte(color.g), Byte(color.b));
}

std::string Faded(std::string_view color, float by) {
  engine::Color c = engine::Color::Parse(color).value_or(engine::Color{});
  const float grey = (c.r + c.g + c.b) / 3;
  // Blue loses most and green a little, which yellows the result: by a third, #FFFFFF becomes
  // #F0E9D8.
  auto Weaker = [&](float value) { return engine::Lerp(value, grey, by) * (1 - 0.18f * by); };
  return HexOf({Weaker(c.r), Weaker(c.g) * (1 - 0.09f * by), Weaker(c.b) * (1 - 0.3f * by), 1});
}

}  // namespace content
