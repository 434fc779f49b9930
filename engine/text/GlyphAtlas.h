#pragma once
#include <cstdint>
#include <deque>
#include <unordered_map>

#include "engine/render/PictureSheet.h"
#include "engine/text/Font.h"

namespace engine {

// Glyphs on shared textures, each drawn when it is first asked for.
class GlyphAtlas {
 public:
  struct Entry {
    TexturePtr texture;  // null: the glyph has no ink
    Rect uv;
    Rect area;  // around the origin, in shares of the font size
  };

  // For glyphs that appear in this font size on the screen. Until the next call.
  static const Entry& Find(const Font& font, unsigned glyph, float pixels);

 private:
  static GlyphAtlas& Instance();
  Entry Draw(const Font& font, unsigned glyph, float size);
  Entry Store(const Image& image, int left, int top, float size);
  PictureSheet::Place Put(const Image& cell);  // on the last sheet
  void ForgetOldest();

  // Texts that show a forgotten sheet keep its texture.
  std::deque<PictureSheet> sheets_;
  std::unordered_map<uint64_t, Entry> entries_;
};

}  // namespace engine
