/*
 * Outlines, shadows and a curve for graphics, made by adding or changing quads. Outlines and
 * shadows take one of two ways: for a label, AddTextShape puts one textured quad with the
 * silhouette of the whole text behind the glyphs; for other graphics, ModifyQuads puts coloured
 * copies of the quads behind the originals. The curve works on labels alone and bends the quads it
 * is given after cutting them into strips. Setters ask the graphic beside the effect for a redraw,
 * since that is when its quads are made again.
 */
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

DESCRIBE(CurvedText) {
  Field("rise", &CurvedText::Rise, &CurvedText::SetRise);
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
  // Half of the copies lie on each other at any point; together they shall be as clear as the colour.
  float clearness = std::pow(1 - color_.a, 2 / std::max(static_cast<float>(places.size()), 2.0f));
  std::vector<Quad> all;
  all.reserve(quads.size() * (places.size() + 1));
  for (const Vector2& place : places) {
    for (Quad quad : quads) {
      for (QuadCorner& corner : quad.corners) {
        corner.position += Vector3(place);
        corner.color = color_.WithAlpha((1 - clearness) * corner.color.a);
      }
      all.push_back(quad);
    }
  }
  // The originals go last, so they are drawn over their copies.
  all.insert(all.end(), quads.begin(), quads.end());
  quads = std::move(all);
}

void GraphicEffect::AddTextShape(QuadList& quads, const TextLayout& layout, int version, int characters,
                                 SilhouetteLook look, float alpha) {
  look.thickness += Thickness();
  look.softness = Softness();
  // Drawing the silhouette is the costly part, so it is kept until the layout, the number of
  // characters or the look changes. Colour, alpha and shift only touch the quad below. Layout
  // versions start at 1 and shapeVersion_ at 0, so the first call draws.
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

static QuadCorner Between(const QuadCorner& a, const QuadCorner& b, float t) {
  return {Lerp(a.position, b.position, t), a.uv + (b.uv - a.uv) * t, Lerp(a.color, b.color, t)};
}

// Outlines and shadows are one wide quad: only narrow ones can bend.
static void AddStrips(std::vector<Quad>& strips, const Quad& quad) {
  constexpr float kWidest = 24;
  const auto& [lowerLeft, upperLeft, upperRight, lowerRight] = quad.corners;
  // A quad 60 wide becomes ceil(60 / 24) = 3 strips of 20. Neighbours compute their common edge
  // from the same share, so no gap opens between them.
  int count =
      std::max(1, static_cast<int>(std::ceil((lowerRight.position.x - lowerLeft.position.x) / kWidest)));
  for (int i = 0; i < count; ++i) {
    float from = static_cast<float>(i) / static_cast<float>(count);
    float to = static_cast<float>(i + 1) / static_cast<float>(count);
    strips.push_back({{Between(lowerLeft, lowerRight, from), Between(upperLeft, upperRight, from),
                       Between(upperLeft, upperRight, to), Between(lowerLeft, lowerRight, to)}});
  }
}

void CurvedText::SetRise(float rise) {
  if (rise_ == rise) return;
  rise_ = rise;
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

void CurvedText::OnEnable() {
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

void CurvedText::OnDisable() {
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

void CurvedText::ModifyQuads(std::vector<Quad>& quads) {
  auto* text = Get<Text>();
  // A rise near 0 would make the radius huge, and at 0 it would divide by 0; such text stays
  // straight.
  if (!text || std::abs(rise_) < 0.1f) return;
  Rect bounds = text->Layout().Bounds();
  Vector2 middle = bounds.Center();
  float half = bounds.width / 2;
  // Radius of the circle through both ends and the raised middle: half 100 and rise 20 give 10400
  // / 40 = 260. A negative rise makes the radius negative, which turns the curve over in the same
  // formulas.
  float radius = (half * half + rise_ * rise_) / (2 * rise_);
  std::vector<Quad> strips;
  for (const Quad& quad : quads) AddStrips(strips, quad);
  for (Quad& quad : strips) {
    for (auto& [position, uv, color] : quad.corners) {
      // The distance from the middle is laid along the arc, so letters keep their spacing at the
      // height of the middle; those above it spread when the rise is positive.
      float angle = (position.x - middle.x) / radius, reach = radius + position.y - middle.y;
      position.x = middle.x + reach * std::sin(angle);
      position.y = middle.y + reach * std::cos(angle) - radius;
    }
  }
  quads = std::move(strips);
}

}  // namespace engine
