#pragma once
#include "engine/render/Drawable.h"

namespace engine {

// A picture in the world, facing its object's -z. Its draw size is apart from the object's scale.
class SpriteRenderer : public QuadDrawable {
 public:
  enum class Fit { Stretch, Repeat, Sliced };

  SpritePtr sprite;
  Color color;
  Vector2 size;  // in units; 0 takes the natural one
  Fit fit = Fit::Stretch;
  float pixelsPerUnit = 100;
  MaterialPtr material;          // null: the standard look of pictures
  Ref<SpriteRenderer> hiddenBy;  // not drawn where that picture covers it; that one may itself be disabled

  Vector2 NaturalSize() const;
  Vector2 DrawSize() const;

  Bounds LocalBounds() const override;
  void AddQuads(const Camera& camera, std::vector<QuadBatch>& batches) const override;

 private:
  std::vector<Quad> WorldQuads() const;
};

}  // namespace engine
