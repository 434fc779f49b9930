/*
 * Groups the quads of a graphic into runs of one texture and marks the graphic as old when its
 * look changes. The setters compare first, so setting the same value again asks for no rebuild. A
 * real change ends in Redraw, which raises old_ and builds nothing itself.
 */
#include "engine/ui/Graphic.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(Graphic) {
  Field("color", &Graphic::GetColor, &Graphic::SetColor);
  Field("material", &Graphic::GetMaterial, &Graphic::SetMaterial);
  Field("raycastTarget", &Graphic::raycastTarget);
}

void QuadList::Use(const TexturePtr& texture) {
  // A last run without quads is reused and merely gets the new texture, so calling Use twice in a
  // row leaves no empty run behind. Textures A, B, A with quads after each give three runs, which
  // keeps the drawing order.
  if (runs_.empty() || (runs_.back().texture != texture && !runs_.back().quads.empty())) runs_.emplace_back();
  runs_.back().texture = texture;
}

void QuadList::Add(const Quad& quad) {
  if (runs_.empty()) runs_.emplace_back();
  runs_.back().quads.push_back(quad);
}

void QuadList::Add(const Rect& place, const Rect& uv, const Color& color) {
  Add({{{{place.x, place.y}, {uv.x, uv.y}, color},
        {{place.x, place.Top()}, {uv.x, uv.Top()}, color},
        {{place.Right(), place.Top()}, {uv.Right(), uv.Top()}, color},
        {{place.Right(), place.y}, {uv.Right(), uv.y}, color}}});
}

void QuadList::Clear() {
  if (runs_.size() > 1) runs_.resize(1);
  if (runs_.empty()) return;
  runs_[0].quads.clear();  // keeps the memory for the next time
  runs_[0].texture = nullptr;
}

void Graphic::SetColor(const Color& color) {
  if (color_ == color) return;
  color_ = color;
  Redraw();
}

void Graphic::SetMaterial(MaterialPtr material) {
  if (material_ == material) return;
  material_ = std::move(material);
  Redraw();
}

void Graphic::SetTint(const Color& tint) {
  if (tint_ == tint) return;
  tint_ = tint;
  Redraw();
}

void Graphic::OnEnable() {
  GetRectTransform();  // there is one from now on
  Redraw();
}

void Graphic::Redraw() {
  old_ = true;
}

}  // namespace engine
