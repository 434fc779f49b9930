#pragma once
#include <optional>
#include <vector>

#include "engine/render/Texture.h"

namespace engine {

// Small pictures side by side on one large texture, in shelves of about one height.
class PictureSheet {
 public:
  // Sides of the pictures must be multiples of it, so that smaller versions of the texture don't mix
  // neighbours.
  static constexpr int kGrid = 8;
  static constexpr int OnGrid(int length) { return (length + kGrid - 1) / kGrid * kGrid; }

  explicit PictureSheet(int size);

  struct Place {
    int x, y;  // of the upper left corner
  };
  std::optional<Place> Add(const Image& picture);  // nothing when there is no room left

  const TexturePtr& GetTexture() const { return texture_; }

 private:
  struct Shelf {
    int y, height, used;
  };
  std::optional<Place> Reserve(int width, int height);

  TexturePtr texture_;
  std::vector<Shelf> shelves_;
  int used_ = 0;  // height taken by shelves
};

}  // namespace engine
