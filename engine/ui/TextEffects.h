// Looks of a label or image, each a component beside it that can be switched, coloured and added at any time.
#pragma once
#include "engine/text/Silhouette.h"
#include "engine/ui/Graphic.h"

namespace engine {

class GraphicEffect : public Component, public IQuadModifier {
 public:
  const Color& GetColor() const { return color_; }
  void SetColor(const Color& color);
  const Vector2& Offset() const { return offset_; }
  void SetOffset(const Vector2& offset);

  void ModifyQuads(std::vector<Quad>& quads) override;  // for all graphics but labels

  // For labels: the shape of the whole text. `version` tells one layout from another.
  void AddTextShape(QuadList& quads, const TextLayout& layout, int version, int characters,
                    SilhouetteLook look, float alpha);

  virtual float Thickness() const;  // on all sides, in units
  virtual float Softness() const { return 0; }
  virtual Vector2 Shift() const = 0;

 protected:
  GraphicEffect(const Color& color, const Vector2& offset) : color_(color), offset_(offset) {}
  void OnEnable() override { Redraw(); }
  void OnDisable() override { Redraw(); }
  void Redraw();

 private:
  Color color_;
  Vector2 offset_;

  // The text's shape as last drawn, and for what.
  TexturePtr shape_;
  Rect shapeArea_;
  int shapeVersion_ = 0, shapeCharacters_ = 0;
  SilhouetteLook shapeLook_;
};

// As thick on all sides as its offset is long along one axis; the sign does not matter.
class Outline final : public GraphicEffect {
 public:
  Outline() : GraphicEffect({0, 0, 0, 0.5f}, {2, -2}) {}
  Vector2 Shift() const override { return {}; }
};

// A second one, for labels that have both.
class ThickOutline final : public GraphicEffect {
 public:
  ThickOutline() : GraphicEffect({0, 0, 0, 0.5f}, {-3, -3}) {}
  Vector2 Shift() const override { return {}; }
};

// Falls from the outlines too.
class Shadow final : public GraphicEffect {
 public:
  Shadow() : GraphicEffect({0, 0, 0, 0.35f}, {0, -4}) {}

  float Softness() const override { return softness_; }  // width of its edge
  void SetSoftness(float softness);
  float Thickness() const override { return 0; }
  Vector2 Shift() const override { return Offset(); }

 private:
  float softness_ = 3;
};

// Lays a label on a curve, with all that its other effects have added before.
class CurvedText final : public Component, public IQuadModifier {
 public:
  float Rise() const { return rise_; }  // how much higher the middle stands than the ends; below 0: lower
  void SetRise(float rise);
  void ModifyQuads(std::vector<Quad>& quads) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  float rise_ = 20;
};

}  // namespace engine
