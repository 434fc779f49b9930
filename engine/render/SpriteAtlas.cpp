#include "engine/render/SpriteAtlas.h"

#include <algorithm>
#include <cstring>

namespace engine {
namespace {

constexpr int kSheet = 2048;
constexpr int kMargin = 4;  // at least; the picture's edge goes on there

Image WithMargin(const Image& image) {
  Image wider(PictureSheet::OnGrid(image.width + 2 * kMargin),
              PictureSheet::OnGrid(image.height + 2 * kMargin));
  for (int y = 0; y < wider.height; ++y) {
    for (int x = 0; x < wider.width; ++x) {
      const uint8_t* from =
          image.At(std::clamp(x - kMargin, 0, image.width - 1), std::clamp(y - kMargin, 0, image.height - 1));
      std::memcpy(wider.At(x, y), from, 4);
    }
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
  if (!place) place = sheets_.emplace_back(kSheet).Add(cell);
  sprite->texture = sheets_.back().GetTexture();
  sprite->area.x = static_cast<float>(place->x + kMargin);
  sprite->area.y = static_cast<float>(kSheet - place->y - kMargin - image.height);
  return sprite;
}

bool SpriteAtlas::Holds(const Sprite& sprite) const {
  return std::ranges::any_of(sheets_,
                             [&](const PictureSheet& sheet) { return sheet.GetTexture() == sprite.texture; });
}

}  // namespace engine
