#include "engine/ui/TextEffects.h"

#include <cmath>

#include "engine/scene/Describe.h"
#include "engine/ui/Text.h"

namespace engine {

DESCRIBE(GraphicEffect) {
  Field("color", &GraphicEffect::GetColor, &GraphicEffect::SetColor);
  Field("offset", &GraphicEffect::Offset, &GraphicEffect::SetOffset);
}

DESCRIBE(Outline) {}

DESCRIBE(ThickOutline) {}

DESCRIBE(Shadow) {
  Field("softness", &Shadow::Softness, &Shadow::SetSoftness);
}

void GraphicEffect::SetColor(const Color& color) {
  if (color_ == color) return;
  color_ = color;
  Redraw();
}

void GraphicEffect::SetOffset(const Vector2& offset) {
  if (offset_ == offset) return;
  offset_ = offset;
  Redraw();
}

void Shadow::SetSoftness(float softness) {
  if (softness_ == softness) return;
  softness_ = softness;
  Redraw();
}

void GraphicEffect::Redraw() {
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

float GraphicEffect::Thickness() const {
  return std::max(std::abs(offset_.x), std::abs(offset_.y));
}

// Copies in the effect's colour, behind the graphic: around it, or shifted.
void GraphicEffect::ModifyQuads(std::vector<Quad>& quads) {
  if (Get<Text>()) return;
  std::vector<Vector2> places = {Shift()};
  float thickness = Thickness();
  if (thickness > 0) {
    places.clear();
    constexpr int kCopies = 12;
    for (int i = 0; i < kCopies; ++i) {
      float angle = Radians(360.0f * static_cast<float>(i) / kCopies);
      places.push_back({std::cos(angle) * thickness, std::sin(angle) * thickness});
    }
  }
  std::vector<Quad> all;
  all.reserve(quads.size() * (places.size() + 1));
  for (const Vector2& place : places) {
    for (Quad quad : quads) {
      for (QuadCorner& corner : quad.corners) {
        corner.position += Vector3(place);
        corner.color = color_.WithAlpha(color_.a * corner.color.a);
      }
      all.push_back(quad);
    }
  }
  all.insert(all.end(), quads.begin(), quads.end());
  quads = std::move(all);
}

void GraphicEffect::AddTextShape(QuadList& quads, const TextLayout& layout, int version, int characters,
                                 SilhouetteLook look, float alpha) {
  look.thickness += Thickness();
  look.softness = Softness();
  if (version != shapeVersion_ || characters != shapeCharacters_ || look != shapeLook_) {
    shapeVersion_ = version;
    shapeCharacters_ = characters;
    shapeLook_ = look;
    Silhouette drawn = DrawSilhouette(layout, characters, look);
    shapeArea_ = drawn.area;
    if (drawn.image.width == 0) {
      shape_ = nullptr;
    } else if (shape_ && shape_->Width() == drawn.image.width && shape_->Height() == drawn.image.height) {
      shape_->Update(drawn.image, 0, 0);
    } else {
      shape_ = std::make_shared<Texture>(drawn.image);
    }
  }
  if (!shape_) return;
  Rect place = shapeArea_;
  place.x += Shift().x;
  place.y += Shift().y;
  quads.Use(shape_);
  quads.Add(place, {0, 0, 1, 1}, color_.WithAlpha(color_.a * alpha));
}

}  // namespace engine
