/*
 * Packs pictures onto one texture by putting each on the lowest shelf that suits it, or on a new
 * shelf above the free rest; space is never given back.
 */
#include "engine/render/PictureSheet.h"

namespace engine {

PictureSheet::PictureSheet(int size) : texture_(Texture::Sheet(size, size)) {}

std::optional<PictureSheet::Place> PictureSheet::Add(const Image& picture) {
  auto place = Reserve(picture.width, picture.height);
  if (place) texture_->Update(picture, place->x, place->y);
  return place;
}

std::optional<PictureSheet::Place> PictureSheet::Reserve(int width, int height) {
  Shelf* best = nullptr;
  for (Shelf& shelf : shelves_) {
    // Shelves much too high are passed over to save room: a picture 40 high takes those from 40 to
    // 58.
    bool fits = shelf.height >= height && shelf.height <= height * 5 / 4 + kGrid &&
                shelf.used + width <= texture_->Width();
    if (fits && (!best || shelf.height < best->height)) best = &shelf;
  }
  if (!best) {
    if (width > texture_->Width() || used_ + height > texture_->Height()) return std::nullopt;
    best = &shelves_.emplace_back(Shelf{used_, height, 0});
    used_ += height;
  }
  Place place{best->used, best->y};
  best->used += width;
  return place;
}

}  // namespace engine
