// Looks of a label or image, each a component beside it that can be switched, coloured and added at any time.
#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

class Text;

class GraphicEffect : public Component, public IQuadModifier {
 public:
  const Color& GetColor() const { return color_; }
  void SetColor(const Color& color);
  const Vector2& Offset() const { return offset_; }
  void SetOffset(const Vector2& offset);

  void ModifyQuads(std::vector<Quad>& quads) override;  // for all graphics but labels

 protected:
  friend class Text;
  GraphicEffect(const Color& color, const Vector2& offset) : color_(color), offset_(offset) {}
  void OnEnable() override { Redraw(); }
  void OnDisable() override { Redraw(); }
  void Redraw();

  virtual float Thickness() const = 0;  // on all sides, in units
  virtual float Softness() const { return 0; }
  virtual Vector2 Shift() const { return {}; }

 private:
  Color color_;
  Vector2 offset_;
};

// As thick on all sides as its offset is long along one axis; the sign does not matter.
class Outline : public GraphicEffect {
 public:
  Outline() : GraphicEffect({0, 0, 0, 0.5f}, {2, -2}) {}

 protected:
  explicit Outline(const Vector2& offset) : GraphicEffect({0, 0, 0, 0.5f}, offset) {}
  float Thickness() const override;
};

class ThickOutline : public Outline {
 public:
  ThickOutline() : Outline(Vector2{-3, -3}) {}
};

// Lies behind the outlines too.
class Shadow : public GraphicEffect {
 public:
  Shadow() : GraphicEffect({0, 0, 0, 0.35f}, {0, -4}) {}

  float softness = 3;  // width of its edge

 protected:
  float Thickness() const override { return 0; }
  float Softness() const override { return softness; }
  Vector2 Shift() const override { return Offset(); }
};

}  // namespace engine
