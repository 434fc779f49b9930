#pragma once
#include <memory>
#include <vector>

#include "engine/render/Texture.h"

namespace engine {

// Puts small pictures together on large textures, so that a screen full of icons is few calls.
class SpriteAtlas {
 public:
  static constexpr int kLargest = 320;  // wider or higher pictures get a texture of their own

  // Borders and pivot as of Sprite.
  SpritePtr Add(const Image& image, std::string name, const Vector4& borders = {},
                Vector2 pivot = {0.5f, 0.5f});

 private:
  struct Shelf {
    int y, height, used;
  };
  struct Page {
    TexturePtr texture;
    std::vector<Shelf> shelves;
    int used = 0;  // height taken by shelves
  };
  static bool Place(Page& page, int width, int height, int& x, int& y);

  std::vector<Page> pages_;
};

}  // namespace engine
