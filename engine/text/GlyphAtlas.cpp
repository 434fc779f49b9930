#include "engine/text/GlyphAtlas.h"

#include <ft2build.h>

#include <algorithm>
#include <cmath>
#include FT_FREETYPE_H

#include "engine/assets/Assets.h"
#include "engine/base/Strings.h"
#include "engine/render/Graphics.h"
#include "engine/text/GlyphBitmap.h"

namespace engine {
namespace {

constexpr int kSheet = 1024;
constexpr size_t kMostSheets = 12;
constexpr int kMargin = 2;  // so that neighbours don't show at the edges, even when seen small

// Glyphs are drawn up to 1.4 times larger than they appear: wherever they stand between the pixels, their
// edges stay sharp.
constexpr float kSharpness = 1.4f;
constexpr float kStepFactor = 1.09f;
constexpr float kLargest = 400;

// Glyphs are drawn in steps of sizes, so that labels share them.
int Step(float pixels) {
  float size = std::clamp(pixels * kSharpness, 8.0f, kLargest);
  return static_cast<int>(std::floor(std::log(size) / std::log(kStepFactor)));
}

// The game's own emoji are sprites named "Emoji/🏠". They stand where those of the font would.
SpritePtr OwnPicture(const Font& font, unsigned glyph) {
  FT_UInt found = 0;
  FT_ULong character = FT_Get_First_Char(font.Face(), &found);
  while (found != 0 && found != glyph) character = FT_Get_Next_Char(font.Face(), character, &found);
  if (found == 0) return nullptr;  // a part, or made of several characters
  return Assets::FindSprite("Emoji/" + FromCharacters(std::u32string{static_cast<char32_t>(character)}));
}

}  // namespace

GlyphAtlas& GlyphAtlas::Instance() {
  static GlyphAtlas atlas;
  return atlas;
}

const GlyphAtlas::Entry& GlyphAtlas::Find(const Font& font, unsigned glyph, float pixels) {
  GlyphAtlas& atlas = Instance();
  if (!atlas.sheets_.empty() && Graphics::IsOpen() && !atlas.sheets_.back().GetTexture()->Handle()) {
    atlas.sheets_.clear();  // drawn before the screen was there
    atlas.entries_.clear();
  }
  int step = font.PictureSize() > 0 ? 0 : Step(pixels);
  uint64_t key = static_cast<uint64_t>(font.Id()) << 40 | static_cast<uint64_t>(glyph) << 16 |
                 static_cast<uint64_t>(step);
  auto found = atlas.entries_.find(key);
  if (found != atlas.entries_.end()) return found->second;
  Entry entry = atlas.Draw(font, glyph, std::pow(kStepFactor, static_cast<float>(step)));
  return atlas.entries_[key] = entry;
}

GlyphAtlas::Entry GlyphAtlas::Draw(const Font& font, unsigned glyph, float size) {
  if (font.PictureSize() > 0) {
    if (SpritePtr own = OwnPicture(font, glyph)) {
      constexpr Rect kPlace{0.02f, -0.27f, 1.23f, 1.23f};
      const auto width = static_cast<float>(own->texture->Width()),
                 height = static_cast<float>(own->texture->Height());
      return {own->texture,
              {own->area.x / width, own->area.y / height, own->area.width / width, own->area.height / height},
              kPlace};
    }
    int left = 0, top = 0;
    Image picture = DrawPicture(font, glyph, left, top);
    return Store(picture, left, top, font.PictureSize());
  }
  GlyphBitmap bitmap = DrawGlyph(font, glyph, {.size = size});
  Image image(bitmap.width, bitmap.height);
  for (size_t i = 0; i < bitmap.coverage.size(); ++i) {
    std::fill_n(&image.pixels[i * 4], 3, uint8_t{255});
    image.pixels[i * 4 + 3] = bitmap.coverage[i];
  }
  return Store(image, bitmap.left, bitmap.top, size);
}

GlyphAtlas::Entry GlyphAtlas::Store(const Image& image, int left, int top, float size) {
  if (image.width == 0 || image.height == 0) return {};
  Image cell(PictureSheet::OnGrid(image.width + 2 * kMargin),
             PictureSheet::OnGrid(image.height + 2 * kMargin));
  if (cell.width > kSheet || cell.height > kSheet) return {};
  for (int y = 0; y < image.height; ++y) {
    std::copy_n(image.At(0, y), static_cast<size_t>(image.width) * 4, cell.At(kMargin, y + kMargin));
  }
  auto [x, y] = Put(cell);

  // One pixel more on each side, for the edge that fades out.
  auto width = static_cast<float>(image.width + 2), height = static_cast<float>(image.height + 2);
  Rect pixels{static_cast<float>(x + kMargin - 1), static_cast<float>(kSheet - y - kMargin + 1) - height,
              width, height};
  return {sheets_.back().GetTexture(),
          {pixels.x / kSheet, pixels.y / kSheet, width / kSheet, height / kSheet},
          {static_cast<float>(left - 1) / size, (static_cast<float>(top + 1) - height) / size, width / size,
           height / size}};
}

PictureSheet::Place GlyphAtlas::Put(const Image& cell) {
  if (!sheets_.empty()) {
    if (auto place = sheets_.back().Add(cell)) return *place;
  }
  if (sheets_.size() >= kMostSheets) ForgetOldest();
  return *sheets_.emplace_back(kSheet).Add(cell);
}

void GlyphAtlas::ForgetOldest() {
  std::erase_if(entries_,
                [&](const auto& item) { return item.second.texture == sheets_.front().GetTexture(); });
  sheets_.pop_front();
}

}  // namespace engine
