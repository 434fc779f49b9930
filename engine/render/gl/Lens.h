#pragma once
#include <vector>

#include "engine/base/Math.h"

namespace engine {
class Camera;
class Texture;
struct View;
}  // namespace engine

namespace engine::gl {

// What a camera adds to a finished picture: soft shade where things meet, and a soft picture of all that is
// out of focus. Bright things glow, and colours are richer.
class Lens {
 public:
  Lens(const Camera& camera, const View& view, float share);  // 0..1: how much of both

  bool ChangesAnything() const;
  // Into the frame that is bound, around these parts. The rest must be there from the last time, through an
  // equal lens. The depth must not belong to that frame.
  void Paint(const Texture& picture, unsigned depth, const std::vector<Rect>& parts) const;

  struct Look {
    float share = 0, creases = 0, focus = 0, sharp = 0;
    friend bool operator==(const Look&, const Look&) = default;
  };
  Look GetLook() const;

 private:
  const Camera& camera_;
  const View& view_;
  float share_;
};

}  // namespace engine::gl
