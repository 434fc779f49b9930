/*
 * Keeps the two settings of a mask. Either setter, even with an unchanged value, marks the
 * structure of the canvas it belongs to, if there is one.
 */
#include "engine/ui/Mask.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

namespace engine {

DESCRIBE(Mask) {
  Field("shape", &Mask::GetShape, &Mask::SetShape);
  Field("showsImage", &Mask::ShowsImage, &Mask::SetShowsImage);
}

void Mask::SetShape(Shape shape) {
  shape_ = shape;
  Changed();
}

void Mask::SetShowsImage(bool shows) {
  showsImage_ = shows;
  Changed();
}

void Mask::Changed() {
  if (Canvas* canvas = RectTransform::Of(*this)->GetCanvas()) canvas->MarkStructure();
}

}  // namespace engine
