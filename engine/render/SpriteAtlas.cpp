#include "engine/render/SpriteAtlas.h"

#include <algorithm>
#include <cstring>

namespace engine {
namespace {

constexpr int kPage = 2048;
constexpr int kStep = 8;  // places begin there, so that smaller versions of the texture don't mix neighbours
constexpr int kMargin = 4;  // the picture's edge goes on around it

int RoundedUp(int value) {
  return (value + kStep - 1) / kStep * kStep;
}

Image WithMargin(const Image& image) {
  Image wider(image.width + 2 * kMargin, image.height + 2 * kMargin);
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
  int width = RoundedUp(image.width + 2 * kMargin), height = RoundedUp(image.height + 2 * kMargin);
  int x = 0, y = 0;
  if (pages_.empty() || !Place(pages_.back(), width, height, x, y)) {
    pages_.push_back({.texture = std::make_shared<Texture>(Image(kPage, kPage))});
    Place(pages_.back(), width, height, x, y);
  }
  const Page& page = pages_.back();
  page.texture->Update(WithMargin(image), x, y);
  sprite->texture = page.texture;
  sprite->area.x = static_cast<float>(x + kMargin);
  sprite->area.y = static_cast<float>(kPage - y - kMargin - image.height);
  return sprite;
}

// Pictures of about one height stand beside each other.
bool SpriteAtlas::Place(Page& page, int width, int height, int& x, int& y) {
  for (Shelf& shelf : page.shelves) {
    if (height > shelf.height || height * 4 < shelf.height * 3 || shelf.used + width > kPage) continue;
    x = shelf.used;
    y = shelf.y;
    shelf.used += width;
    return true;
  }
  if (page.used + height > kPage) return false;
  page.shelves.push_back({page.used, height, width});
  x = 0;
  y = page.used;
  page.used += height;
  return true;
}

}  // namespace engine
