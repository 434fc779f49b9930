/*
 * Draws single glyphs with FreeType: DrawGlyph turns an outline into a coverage bitmap,
 * DrawPicture copies a colour glyph into an Image. An outline is shifted first and then filled;
 * where it has to be thicker, its edge is stroked, filled as well and merged in by Grow. Both set
 * the size on the font's face before they load, as the face keeps whatever size was set last. A
 * glyph that can't be loaded in the expected format comes back empty.
 */
#include "engine/text/GlyphBitmap.h"

#include <ft2build.h>

#include <algorithm>
#include <cmath>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

namespace engine {
namespace {

struct FreeGlyph {
  void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using GlyphPtr = std::unique_ptr<FT_GlyphRec_, FreeGlyph>;

// FreeType counts in 64ths of a pixel: 1.5 becomes 96.
FT_Pos Fixed(float pixels) {
  return static_cast<FT_Pos>(std::lround(pixels * 64));
}

GlyphBitmap Rendered(const FT_GlyphRec_* outline) {
  FT_Glyph copy = nullptr;
  // Drawing replaces a glyph by its bitmap, and DrawGlyph still needs the outline for the stroke.
  if (FT_Glyph_Copy(const_cast<FT_Glyph>(outline), &copy)) return {};
  // Success frees the copied outline and leaves the bitmap in its place; after a failure the copy
  // is still ours to free.
  if (FT_Glyph_To_Bitmap(&copy, FT_RENDER_MODE_NORMAL, nullptr, true)) {
    FT_Done_Glyph(copy);
    return {};
  }
  GlyphPtr owner(copy);
  auto* drawn = reinterpret_cast<FT_BitmapGlyph>(copy);
  GlyphBitmap bitmap{drawn->left,
                     drawn->top,
                     static_cast<int>(drawn->bitmap.width),
                     static_cast<int>(drawn->bitmap.rows),
                     {}};
  bitmap.coverage.reserve(static_cast<size_t>(bitmap.width) * static_cast<size_t>(bitmap.height));
  for (int y = 0; y < bitmap.height; ++y) {
    // Rows lie pitch bytes apart, which can be more than the width; coverage holds them without
    // gaps.
    const uint8_t* row = drawn->bitmap.buffer + y * drawn->bitmap.pitch;
    bitmap.coverage.insert(bitmap.coverage.end(), row, row + bitmap.width);
  }
  return bitmap;
}

// The line along the glyph's edge, as wide on both sides as the glyph is thickened.
GlyphPtr Stroked(const GlyphPtr& glyph, float thickness) {
  FT_Stroker stroker = nullptr;
  if (FT_Stroker_New(glyph->library, &stroker)) return nullptr;
  FT_Stroker_Set(stroker, Fixed(thickness), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  FT_Glyph edge = glyph.get();
  // With false the original glyph survives, still owned by the caller, and edge receives a new
  // one.
  bool failed = FT_Glyph_Stroke(&edge, stroker, false);
  FT_Stroker_Done(stroker);
  return failed ? nullptr : GlyphPtr(edge);
}

}  // namespace

void GlyphBitmap::Grow(const GlyphBitmap& other) {
  // An empty bitmap would pull the common box towards its own left and top, though it shows
  // nothing.
  if (other.coverage.empty()) return;
  if (coverage.empty()) {
    *this = other;
    return;
  }
  // Heights count upwards, so the box takes the larger top and the smaller bottom. Left 1, top 10,
  // 5 x 10 and left 0, top 11, 7 x 12 give left 0, top 11, 7 x 12; the first part then starts at
  // row 1, column 1.
  int newLeft = std::min(left, other.left), newTop = std::max(top, other.top);
  int right = std::max(left + width, other.left + other.width);
  int bottom = std::min(top - height, other.top - other.height);
  GlyphBitmap both{newLeft, newTop, right - newLeft, newTop - bottom, {}};
  both.coverage.resize(static_cast<size_t>(both.width) * static_cast<size_t>(both.height));
  for (const GlyphBitmap* part : {static_cast<const GlyphBitmap*>(this), &other}) {
    for (int y = 0; y < part->height; ++y) {
      const uint8_t* from = &part->coverage[static_cast<size_t>(y) * static_cast<size_t>(part->width)];
      uint8_t* to =
          &both.coverage[static_cast<size_t>(newTop - part->top + y) * static_cast<size_t>(both.width) +
                         static_cast<size_t>(part->left - newLeft)];
      // The stroke overlaps the filled glyph; a sum would overflow there.
      for (int x = 0; x < part->width; ++x) to[x] = std::max(to[x], from[x]);
    }
  }
  *this = std::move(both);
}

GlyphBitmap DrawGlyph(const Font& font, unsigned glyph, const GlyphDrawing& drawing) {
  FT_Face face = font.Face();
  // At 72 dots per inch a point is a pixel, so the size can be given in pixels.
  if (FT_Set_Char_Size(face, 0, Fixed(drawing.size), 72, 72) ||
      FT_Load_Glyph(face, glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) ||
      face->glyph->format != FT_GLYPH_FORMAT_OUTLINE) {
    return {};
  }
  // Has to come before FT_Get_Glyph, which copies the outline: fill and stroke then share the same
  // shift.
  FT_Outline_Translate(&face->glyph->outline, Fixed(drawing.shiftX + font.Indent() * drawing.size),
                       Fixed(drawing.shiftY));
  FT_Glyph loaded = nullptr;
  if (FT_Get_Glyph(face->glyph, &loaded)) return {};
  GlyphPtr outline(loaded);
  GlyphBitmap bitmap = Rendered(outline.get());
  float thickness = drawing.thickness + font.Thickness() * drawing.size;
  if (thickness > 0) {
    if (GlyphPtr edge = Stroked(outline, thickness)) bitmap.Grow(Rendered(edge.get()));
  }
  return bitmap;
}

Image DrawPicture(const Font& font, unsigned glyph, int& left, int& top) {
  FT_Face face = font.Face();
  if (FT_Select_Size(face, 0) || FT_Load_Glyph(face, glyph, FT_LOAD_COLOR) ||
      face->glyph->bitmap.pixel_mode != FT_PIXEL_MODE_BGRA) {
    return {};
  }
  const FT_Bitmap& bitmap = face->glyph->bitmap;
  left = face->glyph->bitmap_left;
  top = face->glyph->bitmap_top;
  Image image(static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows));
  for (int y = 0; y < image.height; ++y) {
    const uint8_t* from = bitmap.buffer + y * bitmap.pitch;
    uint8_t* to = image.At(0, y);
    for (int x = 0; x < image.width; ++x, from += 4, to += 4) {
      unsigned alpha = from[3];
      // Rounded division: 64 at alpha 128 gives (16320 + 64) / 128 = 128.
      auto plain = [alpha](unsigned value) {  // the font's colours are darkened by their alpha
        return static_cast<uint8_t>(alpha == 0 ? 0 : std::min((value * 255 + alpha / 2) / alpha, 255u));
      };
      to[0] = plain(from[2]);
      to[1] = plain(from[1]);
      to[2] = plain(from[0]);
      to[3] = from[3];
    }
  }
  return image;
}

}  // namespace engine
