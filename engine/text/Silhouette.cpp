#include "engine/text/Silhouette.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/text/GlyphBitmap.h"

namespace engine {
namespace {

constexpr float kSharpness = 1.4f;  // as for the glyphs themselves
constexpr float kSoftSharpness = 0.7f;
constexpr float kLargest = 2000;  // pixels along one side
constexpr size_t kMostRemembered = 8 << 20;

// Counters change every frame, but show the same few digits.
const GlyphBitmap& Remembered(const Font& font, unsigned glyph, const GlyphDrawing& drawing) {
  static std::map<std::pair<uint64_t, uint64_t>, GlyphBitmap> bitmaps;
  static size_t size = 0;
  auto part = [](float value, float steps) { return static_cast<uint64_t>(std::lround(value * steps)); };
  std::pair<uint64_t, uint64_t> key = {static_cast<uint64_t>(font.Id()) << 32 | glyph,
                                       part(drawing.size, 16) << 40 | part(drawing.thickness, 16) << 16 |
                                           part(drawing.shiftX, 4) << 8 | part(drawing.shiftY, 4)};
  auto found = bitmaps.find(key);
  if (found != bitmaps.end()) return found->second;
  if (size > kMostRemembered) {
    bitmaps.clear();
    size = 0;
  }
  GlyphBitmap& bitmap = bitmaps[key] = DrawGlyph(font, glyph, drawing);
  size += bitmap.coverage.size() + sizeof bitmap;
  return bitmap;
}

struct Shape {
  int width, height;
  std::vector<uint8_t> coverage;
};

void Stamp(Shape& shape, const GlyphBitmap& glyph, int x, int y) {
  for (int row = 0; row < glyph.height; ++row) {
    const uint8_t* from = &glyph.coverage[static_cast<size_t>(row) * static_cast<size_t>(glyph.width)];
    uint8_t* to = &shape.coverage[static_cast<size_t>(y + row) * static_cast<size_t>(shape.width) +
                                  static_cast<size_t>(x)];
    for (int i = 0; i < glyph.width; ++i) to[i] = std::max(to[i], from[i]);
  }
}

// A running mean along rows or columns.
void Average(Shape& shape, int radius, bool alongRows) {
  int lines = alongRows ? shape.height : shape.width, length = alongRows ? shape.width : shape.height;
  int step = alongRows ? 1 : shape.width, nextLine = alongRows ? shape.width : 1;
  std::vector<uint8_t> line(static_cast<size_t>(length));
  int window = 2 * radius + 1;
  for (int i = 0; i < lines; ++i) {
    uint8_t* at = shape.coverage.data() + static_cast<ptrdiff_t>(i) * nextLine;
    for (int x = 0; x < length; ++x) line[static_cast<size_t>(x)] = at[static_cast<ptrdiff_t>(x) * step];
    auto value = [&](int x) { return x >= 0 && x < length ? int{line[static_cast<size_t>(x)]} : 0; };
    int sum = 0;
    for (int x = -radius; x < radius; ++x) sum += value(x);
    for (int x = 0; x < length; ++x) {
      sum += value(x + radius);
      at[static_cast<ptrdiff_t>(x) * step] = static_cast<uint8_t>((sum + window / 2) / window);
      sum -= value(x - radius);
    }
  }
}

Image White(const Shape& shape) {
  Image image(shape.width, shape.height);
  for (size_t i = 0; i < shape.coverage.size(); ++i) {
    std::fill_n(&image.pixels[i * 4], 3, uint8_t{255});
    image.pixels[i * 4 + 3] = shape.coverage[i];
  }
  return image;
}

}  // namespace

Silhouette DrawSilhouette(const TextLayout& layout, int characters, const SilhouetteLook& look) {
  Rect around = layout.Bounds();
  float scale = look.pixelsPerUnit * (look.softness > 0 ? kSoftSharpness : kSharpness);
  scale = std::min(scale, kLargest / std::max({around.width, around.height, 1.0f}));

  struct Stamped {
    const TextLayout::Glyph* glyph;
    GlyphBitmap bitmap;
    int x, y;  // of the origin, in whole pixels
  };
  std::vector<Stamped> stamps;
  int left = INT32_MAX, right = INT32_MIN, top = INT32_MIN, bottom = INT32_MAX;
  for (const auto& glyph : layout.Glyphs()) {
    if (glyph.character >= characters || glyph.font->PictureSize() > 0) continue;
    float x = std::round(glyph.origin.x * scale * 4) / 4, y = std::round(glyph.origin.y * scale * 4) / 4;
    GlyphDrawing drawing{glyph.size * scale, look.thickness * scale, x - std::floor(x), y - std::floor(y)};
    Stamped stamp{&glyph, Remembered(*glyph.font, glyph.id, drawing), static_cast<int>(std::floor(x)),
                  static_cast<int>(std::floor(y))};
    if (stamp.bitmap.coverage.empty()) continue;
    left = std::min(left, stamp.x + stamp.bitmap.left);
    right = std::max(right, stamp.x + stamp.bitmap.left + stamp.bitmap.width);
    top = std::max(top, stamp.y + stamp.bitmap.top);
    bottom = std::min(bottom, stamp.y + stamp.bitmap.top - stamp.bitmap.height);
    stamps.push_back(std::move(stamp));
  }
  if (stamps.empty()) return {};

  constexpr int kPasses = 2;
  // Rounded up, so that a text that changes a little can use its texture again.
  auto rounded = [](int size, int to) { return (size + to - 1) / to * to; };
  int blur = static_cast<int>(std::lround(look.softness * scale / kPasses));
  int margin = blur * kPasses + 1;
  Shape shape{rounded(right - left + 2 * margin, 64), rounded(top - bottom + 2 * margin, 16), {}};
  shape.coverage.resize(static_cast<size_t>(shape.width) * static_cast<size_t>(shape.height));
  for (const Stamped& stamp : stamps) {
    Stamp(shape, stamp.bitmap, stamp.x + stamp.bitmap.left - left + margin,
          top - stamp.y - stamp.bitmap.top + margin);
  }
  for (int pass = 0; blur > 0 && pass < kPasses; ++pass) {
    Average(shape, blur, true);
    Average(shape, blur, false);
  }
  Rect area{static_cast<float>(left - margin) / scale,
            static_cast<float>(top + margin - shape.height) / scale, static_cast<float>(shape.width) / scale,
            static_cast<float>(shape.height) / scale};
  return {White(shape), area};
}

}  // namespace engine
