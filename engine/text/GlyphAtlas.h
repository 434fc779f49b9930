#pragma once
#include <cstdint>
#include <deque>
#include <unordered_map>

#include "engine/render/Texture.h"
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
  struct Shelf {
    int y, height, used;
  };
  struct Page {
    TexturePtr texture;
    std::vector<Shelf> shelves;
    int used = 0;
  };

  static GlyphAtlas& Instance();
  Entry Draw(const Font& font, unsigned glyph, float size);
  Entry Store(const Image& image, int left, int top, float size);
  Vector2 Reserve(int width, int height);  // a place on the last page
  void OpenPage();

  // The oldest page is forgotten when there are too many. Texts that show it keep its texture.
  std::deque<Page> pages_;
  std::unordered_map<uint64_t, Entry> entries_;
};

}  // namespace engine
