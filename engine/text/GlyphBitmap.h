#pragma once
#include <cstdint>
#include <vector>

#include "engine/render/Image.h"
#include "engine/text/Font.h"

namespace engine {

// A drawn glyph. Its upper left corner lies `left` pixels right of the origin and `top` pixels above it.
struct GlyphBitmap {
  int left = 0, top = 0, width = 0, height = 0;
  std::vector<uint8_t> coverage;  // upper row first

  void Grow(const GlyphBitmap& other);  // to what at least one of both covers
};

// How a glyph is drawn: its font size in pixels, how much it is thickened on all sides, and how far right of
// and above the origin it starts, as a part of a pixel.
struct GlyphDrawing {
  float size;
  float thickness = 0;
  float shiftX = 0, shiftY = 0;
};

GlyphBitmap DrawGlyph(const Font& font, unsigned glyph, const GlyphDrawing& drawing);

// A glyph of a font that has pictures, in the size that the font has.
Image DrawPicture(const Font& font, unsigned glyph, int& left, int& top);

}  // namespace engine
