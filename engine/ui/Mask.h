#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Cuts what is below it, drawing and input, to its rectangle, or the drawing to the shape of the image beside
// it.
class Mask : public Component {
 public:
  enum class Shape { Rectangle, Image };

  Shape GetShape() const { return shape_; }
  void SetShape(Shape shape);
  bool ShowsImage() const { return showsImage_; }  // the image is also drawn itself
  void SetShowsImage(bool shows);

  // How far from each edge the drawing fades away, in units of its rectangle.
  struct Fade {
    float left = 0, right = 0, bottom = 0, top = 0;

    bool operator==(const Fade&) const = default;
  };
  Fade fade;

 private:
  void Changed();

  Shape shape_ = Shape::Rectangle;
  bool showsImage_ = true;
};

}  // namespace engine
