#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

namespace engine {

// A text without its tags, and what they said about each character.
struct MarkedText {
  struct Style {
    float size = 0;  // 0: that of the label
    std::optional<Color> color;
    bool bold = false;
    int link = -1;
  };

  std::u32string characters;
  std::vector<uint16_t> styleOf;  // by character
  std::vector<Style> styles;      // the first one is plain
  std::vector<std::string> links;

  const Style& StyleOf(int character) const { return styles[styleOf[static_cast<size_t>(character)]]; }
};

// Reads <size=N>, <color=#RRGGBB>, <color=#RRGGBBAA>, <b> and <link=NAME> with their ends, nested at will.
// All that does not parse, or has no counterpart, stays as text: names of players pass through labels.
MarkedText ParseMarkup(std::string_view text);
MarkedText WithoutMarkup(std::string_view text);

}  // namespace engine
