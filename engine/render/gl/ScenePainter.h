#pragma once
#include <functional>

#include "engine/render/View.h"

namespace engine {
class Camera;
class Texture;
}  // namespace engine

namespace engine::gl {

// Draws what a camera sees.
class ScenePainter {
 public:
  // The first one on a picture clears all of it, later ones only their part.
  // A view may reach beyond the picture, which shows a part of it then.
  static void Paint(const Camera& camera, const View& view, const Texture& target, bool first);
  static void PaintShadows(const View& view);  // ahead, so that the picture takes less time

  using Painter = std::function<void(const Camera&, const Matrix& worldToClip)>;
  static void AddPainter(Painter painter);
};

}  // namespace engine::gl
