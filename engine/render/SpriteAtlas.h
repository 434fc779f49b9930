#pragma once
#include <string>
#include <vector>

#include "engine/render/PictureSheet.h"

namespace engine {

// Puts small pictures together on large textures, so that a screen full of icons is few calls.
class SpriteAtlas {
 public:
  static constexpr int kLargest = 320;  // wider or higher pictures get a texture of their own

  // Borders and pivot as of Sprite.
  SpritePtr Add(const Image& image, std::string name, const Vector4& borders = {},
                Vector2 pivot = {0.5f, 0.5f});

  bool Holds(const Sprite& sprite) const;  // its place is taken for as long as the atlas lives

 private:
  std::vector<PictureSheet> sheets_;
};

}  // namespace engine
