#include "engine/text/GlyphAtlas.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Graphics.h"
#include "engine/text/GlyphBitmap.h"

namespace engine {
namespace {

constexpr int kPageSize = 1024;
constexpr size_t kMostPages = 12;
constexpr int kMargin = 2;  // so that neighbours don't show at the edges, even when seen small
constexpr int kGrid = 4;    // keeps the smaller versions of the texture exact

// Glyphs are drawn up to 1.4 times larger than they appear: wherever they stand between the pixels, their
// edges stay sharp.
constexpr float kSharpness = 1.4f;
constexpr float kStepFactor = 1.09f;
constexpr float kLargest = 400;

int OnGrid(int value) {
  return (value + kGrid - 1) / kGrid * kGrid;
}

// Glyphs are drawn in steps of sizes, so that labels share them.
int Step(float pixels) {
  float size = std::clamp(pixels * kSharpness, 8.0f, kLargest);
  return static_cast<int>(std::floor(std::log(size) / std::log(kStepFactor)));
}

}  // namespace

GlyphAtlas& GlyphAtlas::Instance() {
  static GlyphAtlas atlas;
  return atlas;
}

const GlyphAtlas::Entry& GlyphAtlas::Find(const Font& font, unsigned glyph, float pixels) {
  GlyphAtlas& atlas = Instance();
  if (!atlas.pages_.empty() && Graphics::IsOpen() && !atlas.pages_.back().texture->Handle()) {
    atlas.pages_.clear();  // drawn before the screen was there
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
  Image cell(OnGrid(image.width + 2 * kMargin), OnGrid(image.height + 2 * kMargin));
  if (cell.width > kPageSize || cell.height > kPageSize) return {};
  for (int y = 0; y < image.height; ++y) {
    std::copy_n(image.At(0, y), static_cast<size_t>(image.width) * 4, cell.At(kMargin, y + kMargin));
  }
  Vector2 place = Reserve(cell.width, cell.height);
  const TexturePtr& texture = pages_.back().texture;
  texture->Update(cell, static_cast<int>(place.x), static_cast<int>(place.y));

  // One pixel more on each side, for the edge that fades out.
  auto width = static_cast<float>(image.width + 2), height = static_cast<float>(image.height + 2);
  Rect pixels{place.x + kMargin - 1, kPageSize - place.y - kMargin + 1 - height, width, height};
  return {texture,
          {pixels.x / kPageSize, pixels.y / kPageSize, width / kPageSize, height / kPageSize},
          {static_cast<float>(left - 1) / size, (static_cast<float>(top + 1) - height) / size, width / size,
           height / size}};
}

Vector2 GlyphAtlas::Reserve(int width, int height) {
  if (pages_.empty()) OpenPage();
  Page& page = pages_.back();
  Shelf* best = nullptr;
  for (Shelf& shelf : page.shelves) {
    bool fits =
        shelf.height >= height && shelf.height <= height * 5 / 4 + kGrid && shelf.used + width <= kPageSize;
    if (fits && (!best || shelf.height < best->height)) best = &shelf;
  }
  if (!best) {
    if (page.used + height > kPageSize) {
      OpenPage();
      return Reserve(width, height);
    }
    best = &page.shelves.emplace_back(Shelf{page.used, height, 0});
    page.used += height;
  }
  Vector2 place{static_cast<float>(best->used), static_cast<float>(best->y)};
  best->used += width;
  return place;
}

void GlyphAtlas::OpenPage() {
  if (pages_.size() >= kMostPages) {
    std::erase_if(entries_, [&](const auto& item) { return item.second.texture == pages_.front().texture; });
    pages_.pop_front();
  }
  pages_.push_back({std::make_shared<Texture>(Image(kPageSize, kPageSize)), {}, 0});
  pages_.back().texture->name = "glyphs";
}

}  // namespace engine
