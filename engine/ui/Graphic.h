#pragma once
#include <vector>

#include "engine/render/Quads.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// What a graphic shows, in the space of its rectangle: quads in drawing order, each with its texture.
class QuadList {
 public:
  struct Run {
    TexturePtr texture;  // null: plain colour
    std::vector<Quad> quads;
  };

  void Use(const TexturePtr& texture);  // for the quads that follow
  void Add(const Quad& quad);
  void Add(const Rect& place, const Rect& uv, const Color& color);

  // Neighbours with one texture are one run.
  std::vector<Run>& Runs() { return runs_; }
  void Clear();

 private:
  std::vector<Run> runs_;
};

// Something on a canvas that can be seen. The rectangle takes input also where it is transparent.
class Graphic : public Component {
 public:
  const Color& GetColor() const { return color_; }
  void SetColor(const Color& color);
  void SetAlpha(float alpha) { SetColor(color_.WithAlpha(alpha)); }
  const MaterialPtr& GetMaterial() const { return material_; }  // null: the standard look
  void SetMaterial(MaterialPtr material);

  bool raycastTarget = true;  // takes input; off: whatever is behind it does

  // The state of a button or toggle shows as a tint on top of the colour.
  void SetTint(const Color& tint);

  RectTransform* GetRectTransform() const { return RectTransform::Of(*this); }
  Canvas* GetCanvas() const { return GetRectTransform()->GetCanvas(); }

  // To be called after any change of what BuildQuads or a modifier gives.
  void Redraw();

 protected:
  // Called when it has changed or its rectangle has another size. Colours include GetColor().
  virtual void BuildQuads(QuadList& quads) = 0;

  // Who overrides these calls them too.
  void OnEnable() override;
  void OnDisable() override { Redraw(); }

 private:
  friend class CanvasContent;

  Color color_, tint_;
  MaterialPtr material_;

  // As last built.
  QuadList quads_;
  MaterialPtr shownMaterial_;
  Vector2 builtSize_{-1, -1};
  bool old_ = true;
};

// A component beside a graphic that replaces its material. Null is the standard look.
class IMaterialModifier {
 public:
  virtual ~IMaterialModifier() = default;
  virtual MaterialPtr ModifiedMaterial(const MaterialPtr& material) = 0;
};

// A component beside a graphic that edits its quads after they are built, once for each texture. Of several
// ones each edits what the one before it left.
class IQuadModifier {
 public:
  virtual ~IQuadModifier() = default;
  virtual void ModifyQuads(std::vector<Quad>& quads) = 0;
};

}  // namespace engine
