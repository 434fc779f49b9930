/*
 * Packs small pictures into shared sheets and hands out sprites that point at their places. A
 * picture is first widened by a margin of its own edge pixels, then offered to the newest sheet;
 * if it does not fit, a new sheet is begun and earlier ones are not tried again. Large or empty
 * pictures get their own texture and no margin.
 */
#include "engine/render/SpriteAtlas.h"

#include <algorithm>
#include <cstring>

namespace engine {
namespace {

constexpr int kFirstSheet = 1024;  // many sets have but a few pictures
constexpr int kSheet = 2048;
constexpr int kMargin = 4;  // at least; the picture's edge goes on there

Image WithMargin(const Image& image) {
  Image wider(PictureSheet::OnGrid(image.width + 2 * kMargin),
              PictureSheet::OnGrid(image.height + 2 * kMargin));
  const int right = kMargin + image.width;
  for (int y = 0; y < wider.height; ++y) {
    // Rows outside of the picture take its nearest row. With the columns below this fills the
    // margin: for a picture 10 wide, columns 0 to 3 repeat its first pixel and those from 14 on
    // its last.
    const uint8_t* row = image.At(0, std::clamp(y - kMargin, 0, image.height - 1));
    const uint8_t* last = row + (image.width - 1) * 4;
    std::memcpy(wider.At(kMargin, y), row, static_cast<size_t>(image.width) * 4);
    for (int x = 0; x < kMargin; ++x) std::memcpy(wider.At(x, y), row, 4);
    for (int x = right; x < wider.width; ++x) std::memcpy(wider.At(x, y), last, 4);
  }
  return wider;
}

}  // namespace

SpritePtr SpriteAtlas::Add(const Image& image, std::string name, const Vector4& borders, Vector2 pivot) {
  auto sprite = std::make_shared<Sprite>();
  sprite->name = std::move(name);
  sprite->borders = borders;
  sprite->pivot = pivot;
  sprite->area = {0, 0, static_cast<float>(image.width), static_cast<float>(image.height)};
  if (image.width > kLargest || image.height > kLargest || image.pixels.empty()) {
    sprite->texture = std::make_shared<Texture>(image);
    return sprite;
  }
  Image cell = WithMargin(image);
  auto place = sheets_.empty() ? std::nullopt : sheets_.back().Add(cell);
  // The first sheet is the smaller one; emptiness is asked before the new sheet is in the list.
  if (!place) place = sheets_.emplace_back(sheets_.empty() ? kFirstSheet : kSheet).Add(cell);
  sprite->texture = sheets_.back().GetTexture();
  sprite->area.x = static_cast<float>(place->x + kMargin);
  // Places count from the top, sprite areas from the bottom. On a sheet 1024 high, a picture 32
  // high at place 0 gets 1024 - 0 - 4 - 32 = 988.
  sprite->area.y = static_cast<float>(sprite->texture->Height() - place->y - kMargin - image.height);
  return sprite;
}

bool SpriteAtlas::Holds(const Sprite& sprite) const {
  return std::ranges::any_of(sheets_,
                             [&](const PictureSheet& sheet) { return sheet.GetTexture() == sprite.texture; });
}

}  // namespace engine
