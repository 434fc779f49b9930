#pragma once
#include <array>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/Graphic.h"

namespace casmora {

using namespace engine;

// Cuts the picture beside it like a piece of a jigsaw puzzle: its knobs reach beyond the rectangle, and those
// of its neighbours into it.
class PieceShape : public Component, public IQuadModifier {
 public:
  enum class Side { Flat, Knob, Joint, Hole };  // a joint is a knob in the piece where it belongs
  using Sides = std::array<Side, 4>;            // right, top, left, bottom
  static constexpr float kKnob = 0.115f,
                         kNeck = 0.055f;  // its radius, and how far out its middle is; shares of a cell

  void Cut(const Sides& sides, float gap);  // that is left between two pieces

  void ModifyQuads(std::vector<Quad>& quads) override;

  float rim = 0;  // shows only its edge, so wide

 private:
  std::vector<Vector2> Outline(const Vector2& size) const;

  Sides sides_ = {};
  float gap_ = 0;
};

}  // namespace casmora
