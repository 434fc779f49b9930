#pragma once
#include <memory>
#include <string>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace engine {

// A picture on the graphics card. Headless it is only its size. Its colours are multiplied by their alpha
// there, so that soft edges stay clean at any size.
class Texture {
 public:
  enum class Filter { Smooth, Sharp };

  explicit Texture(const Image& image, Filter filter = Filter::Smooth, bool repeats = false);
  Texture(int width, int height);  // for a camera to draw into; transparent at first
  static std::shared_ptr<Texture> Sheet(int width, int height);  // for parts that come by and by
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  void Update(const Image& part, int x, int y);  // the upper left corner is 0, 0
  Image Read() const;                            // blank when headless

  int Width() const { return width_; }
  int Height() const { return height_; }
  unsigned Handle() const;  // 0 when headless
  unsigned Frame() const;   // to draw into

  std::string name;

 private:
  Texture(int width, int height, Filter filter, bool repeats);  // without its pixels
  void Upload(Image part, int x, int y);

  int width_, height_;
  int session_;     // of the graphics, that it belongs to
  int levels_ = 0;  // smaller versions of itself
  unsigned handle_ = 0;
  mutable unsigned frame_ = 0;
  unsigned depth_ = 0;
};

using TexturePtr = std::shared_ptr<Texture>;

// A part of a texture to be shown by itself.
struct Sprite {
  std::string name;
  TexturePtr texture;
  Rect area;        // in pixels of the texture, from its lower left corner
  Vector4 borders;  // left, bottom, right, top in pixels: what a nine-slice image does not stretch
  Vector2 pivot{0.5f, 0.5f};

  Vector2 Size() const { return area.Size(); }
};

using SpritePtr = std::shared_ptr<const Sprite>;

}  // namespace engine
