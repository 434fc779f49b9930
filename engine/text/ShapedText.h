#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/FontStack.h"
#include "engine/text/Markup.h"

namespace engine {

// A text turned into glyphs, before it has a size or lines. Measures are shares of the font size.
struct ShapedText {
  struct Glyph {
    unsigned id;
    float advance, x, y;
  };
  // Characters that are drawn together: a letter with its accents, a ligature, an emoji of several parts.
  struct Cluster {
    int character, count;
    const Font* font;
    int firstGlyph, glyphCount;  // from left to right
    float advance;
    uint8_t level;  // odd: runs from right to left
    uint8_t paragraphLevel;
    bool isBlank, isNewLine;
    bool mayBreakBefore;
  };

  MarkedText text;
  FontStackPtr fonts;             // keeps the clusters' fonts open
  std::vector<Cluster> clusters;  // in reading order
  std::vector<Glyph> glyphs;

  // Texts that were asked for lately are still there.
  static std::shared_ptr<const ShapedText> Of(std::string_view text, const FontStackPtr& fonts, bool bold,
                                              bool markup, bool capitals = false);
};

}  // namespace engine
