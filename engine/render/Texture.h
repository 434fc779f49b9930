#pragma once
#include <memory>
#include <string>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace engine {

// A picture on the graphics card. Headless it is only its size.
class Texture {
 public:
  enum class Filter { Smooth, Sharp };

  explicit Texture(const Image& image, Filter filter = Filter::Smooth, bool repeats = false);
  Texture(int width, int height);  // for a camera to draw into; transparent at first
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  void Update(const Image& part, int x, int y);  // the upper left corner is 0, 0
  Image Read() const;

  int Width() const { return width_; }
  int Height() const { return height_; }
  unsigned Handle() const { return handle_; }

  std::string name;

 private:
  int width_, height_;
  unsigned handle_ = 0;
  unsigned depth_ = 0;
};

using TexturePtr = std::shared_ptr<Texture>;

// A part of a texture to be shown by itself.
struct Sprite {
  std::string name;
  TexturePtr texture;
  Rect area;                // in pixels of the texture, from its lower left corner
  Vector4 borders;          // left, bottom, right, top in pixels: what a nine-slice image does not stretch
  Vector2 pivot{0.5f, 0.5f};

  Vector2 Size() const { return area.Size(); }
};

using SpritePtr = std::shared_ptr<const Sprite>;

}  // namespace engine
