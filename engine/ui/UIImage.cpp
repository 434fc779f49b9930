/*
 * Draws a sprite or a plain rectangle as one quad, nine parts or a pie. The shown sprite is chosen
 * among three, and its setters redraw or mark the layout only when that choice changes. BuildQuads
 * fits the area first, then builds the full picture and, for a straight fill, cuts off what lies
 * beyond the edge. Cutting at the end lets one routine serve both the plain quad and the nine
 * parts.
 */
#include "engine/ui/UIImage.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Describe.h"

namespace engine {

namespace described {

// Scene data calls it by the short name that pictures in memory have in code.
using Image = UIImage;

DESCRIBE(Image) {
  Field("sprite", &UIImage::GetSprite, &UIImage::SetSprite);
  Field("overrideSprite", &UIImage::OverrideSprite, &UIImage::SetOverrideSprite);
  Field("fill", &UIImage::GetFill, &UIImage::SetFill);
  Field("fillAmount", &UIImage::FillAmount, &UIImage::SetFillAmount);
  Field("fillsBackwards", &UIImage::FillsBackwards, &UIImage::SetFillsBackwards);
  Field("keepsAspect", &UIImage::KeepsAspect, &UIImage::SetKeepsAspect);
  Field("overflows", &UIImage::Overflows, &UIImage::SetOverflows);
  Field("borderScale", &UIImage::BorderScale, &UIImage::SetBorderScale);
}

}  // namespace described

namespace {

// One axis of a nine-slice: where its three parts begin and end, in units and in shares of the texture.
struct Cuts {
  float place[4], uv[4];
};

// The borders and `pixels` are in pixels of the sprite, and `scale` turns them into units. Two
// borders of 10 in a size of 10 halve a scale of 1, so the places are 0, 5, 5, 10 and the middle
// vanishes. The shares of the texture stay as they are.
Cuts Cut(float from, float size, float uvFrom, float uvSize, float lower, float upper, float pixels,
         float scale) {
  float borders = (lower + upper) * scale;
  if (borders > size && borders > 0) scale *= size / borders;  // too small for its borders: they shrink
  return {
      {from, from + lower * scale, from + size - upper * scale, from + size},
      {uvFrom, uvFrom + uvSize * lower / pixels, uvFrom + uvSize * (1 - upper / pixels), uvFrom + uvSize}};
}

QuadCorner Between(const QuadCorner& a, const QuadCorner& b, float share) {
  return {a.position + (b.position - a.position) * share, a.uv + (b.uv - a.uv) * share, a.color};
}

// Keeps what lies before an edge that runs across the quads.
void CutOff(std::vector<Quad>& quads, bool vertical, bool backwards, float edge) {
  // The lower and the upper end of the two sides that the edge crosses.
  const int sides[2][2] = {{0, vertical ? 1 : 3}, {vertical ? 3 : 1, 2}};
  auto along = [vertical](const QuadCorner& corner) {
    return vertical ? corner.position.y : corner.position.x;
  };
  std::erase_if(quads, [&](Quad& quad) {
    float from = along(quad.corners[0]), to = along(quad.corners[2]);
    if (backwards ? to <= edge : from >= edge) return true;
    if (backwards ? from >= edge : to <= edge) return false;
    // The edge lies strictly between both ends here, so this does not divide by 0. For a quad from
    // 20 to 40 and an edge at 25 it is 0.25; the texture is cut at the same share, so the picture
    // is not squeezed.
    float share = (edge - from) / (to - from);
    for (const auto& [lower, upper] : sides) {
      QuadCorner cut = Between(quad.corners[lower], quad.corners[upper], share);
      quad.corners[backwards ? lower : upper] = cut;
    }
    return false;
  });
}

// A pie that begins at the top.
void AddPie(QuadList& quads, const Rect& place, const Rect& uv, const Color& color, float amount,
            bool backwards) {
  auto at = [&](float x, float y) {  // from -1 to 1 over the rectangle
    // Place and texture share are mirrored together, so the pie turns the other way but the
    // picture does not.
    if (backwards) x = -x;
    Vector2 share = {(x + 1) / 2, (y + 1) / 2};
    return QuadCorner{place.Min() + place.Size() * share, uv.Min() + uv.Size() * share, color};
  };
  auto onEdge = [&](float degrees) {
    float x = std::sin(Radians(degrees)), y = std::cos(Radians(degrees));
    // Pushes the point from the circle out to the square: at 45 degrees both parts are 0.71, and
    // dividing by that gives the corner (1, 1).
    float reach = std::max(std::abs(x), std::abs(y));
    return at(x / reach, y / reach);
  };
  float end = amount * 360;
  for (float from = 0; from < end;) {
    // Corners lie at 45, 135, 225 and 315 degrees, and a piece across one would cut it off. An
    // amount of 0.5 ends at 180 and gives pieces to 45, 135 and 180.
    float to = std::min(end, from == 0 ? 45 : from + 90);  // up to the next corner
    QuadCorner last = onEdge(to);
    // A triangle from the centre, written as a quad whose last corner is repeated.
    quads.Add({{at(0, 0), onEdge(from), last, last}});
    from = to;
  }
}

}  // namespace

const SpritePtr& UIImage::ShownSprite() const {
  return state_ ? state_ : override_ ? override_ : sprite_;
}

// Callers pass a copy of the pointer taken before their change, as ShownSprite returns a reference
// to the member itself. A sprite hidden by a stronger one can thus change without a redraw, and
// one of equal size leaves the layout alone.
void UIImage::SpriteChanged(const SpritePtr& before) {
  const SpritePtr& now = ShownSprite();
  if (now == before) return;
  Redraw();
  if (!now || !before || !(now->Size() == before->Size())) GetRectTransform()->MarkLayout();
}

void UIImage::SetSprite(SpritePtr sprite) {
  SpritePtr before = ShownSprite();
  sprite_ = std::move(sprite);
  SpriteChanged(before);
}

void UIImage::SetOverrideSprite(SpritePtr sprite) {
  SpritePtr before = ShownSprite();
  override_ = std::move(sprite);
  SpriteChanged(before);
}

void UIImage::SetStateSprite(SpritePtr sprite) {
  SpritePtr before = ShownSprite();
  state_ = std::move(sprite);
  SpriteChanged(before);
}

void UIImage::SetFill(Fill fill) {
  fill_ = fill;
  Redraw();
}

void UIImage::SetFillAmount(float amount) {
  amount = std::clamp(amount, 0.0f, 1.0f);
  if (amount == amount_) return;
  amount_ = amount;
  Redraw();
}

void UIImage::SetFillsBackwards(bool backwards) {
  backwards_ = backwards;
  Redraw();
}

void UIImage::SetKeepsAspect(bool keeps) {
  keepsAspect_ = keeps;
  Redraw();
}

void UIImage::SetOverflows(bool overflows) {
  overflows_ = overflows;
  Redraw();
}

void UIImage::SetBorderScale(float scale) {
  borderScale_ = scale;
  Redraw();
}

LayoutSize UIImage::GetLayoutSize(Axis axis) const {
  const SpritePtr& sprite = ShownSprite();
  if (!sprite) return {};
  bool horizontal = axis == Axis::Horizontal;
  const Vector4& b = sprite->borders;
  // A sprite with borders asks only for the room they need, since its middle stretches: 12 and 8
  // at scale 1 make 20. Without borders along this axis it asks for its own size.
  float borders = (horizontal ? b.x + b.z : b.y + b.w) * borderScale_;
  return {0, borders > 0 ? borders : horizontal ? sprite->area.width : sprite->area.height};
}

Rect UIImage::Area() const {
  Rect area = GetRectTransform()->GetRect();
  const SpritePtr& sprite = ShownSprite();
  if (!(keepsAspect_ || overflows_) || !sprite || sprite->area.width <= 0 || sprite->area.height <= 0)
    return area;
  // For a sprite of 20 by 20 in an area of 100 by 50 the ratios are 5 and 2.5. Keeping the aspect
  // gives 50 by 50, overflowing 100 by 100, both centred; overflowing wins when both are set.
  const auto [less, more] = std::minmax({area.width / sprite->area.width, area.height / sprite->area.height});
  const float scale = overflows_ ? more : less;
  Vector2 size = sprite->Size() * scale, corner = area.Center() - size / 2;
  return {corner.x, corner.y, size.x, size.y};
}

void UIImage::BuildQuads(QuadList& quads) {
  const SpritePtr& sprite = ShownSprite();
  Rect area = Area(), uv;
  if (area.width <= 0 || area.height <= 0 || (fill_ != Fill::None && amount_ <= 0)) return;
  Vector4 borders;
  if (sprite && sprite->texture) {
    quads.Use(sprite->texture);
    float width = static_cast<float>(sprite->texture->Width()),
          height = static_cast<float>(sprite->texture->Height());
    uv = {sprite->area.x / width, sprite->area.y / height, sprite->area.width / width,
          sprite->area.height / height};
    borders = sprite->borders;
  }
  // A pie shows the sprite as one stretched picture, without regard to borders. A full one goes on
  // below and is drawn like an image without fill.
  if (fill_ == Fill::Radial && amount_ < 1) return AddPie(quads, area, uv, GetColor(), amount_, backwards_);
  if (borders == Vector4()) {
    quads.Add(area, uv, GetColor());
  } else {
    Cuts x = Cut(area.x, area.width, uv.x, uv.width, borders.x, borders.z, sprite->area.width, borderScale_);
    Cuts y =
        Cut(area.y, area.height, uv.y, uv.height, borders.y, borders.w, sprite->area.height, borderScale_);
    for (int i = 0; i < 9; ++i) {
      int c = i % 3, r = i / 3;
      Rect place{x.place[c], y.place[r], x.place[c + 1] - x.place[c], y.place[r + 1] - y.place[r]};
      Rect part{x.uv[c], y.uv[r], x.uv[c + 1] - x.uv[c], y.uv[r + 1] - y.uv[r]};
      // A border of 0, or a middle squeezed out by the borders, leaves parts without a size.
      if (place.width > 0 && place.height > 0) quads.Add(place, part, GetColor());
    }
  }
  if (fill_ == Fill::None || fill_ == Fill::Radial || amount_ >= 1) return;
  bool vertical = fill_ == Fill::Vertical;
  // The edge is measured from the left or from below: 0.3 filled backwards puts it at 0.7, and
  // what lies beyond it stays.
  float share = backwards_ ? 1 - amount_ : amount_;
  float edge = vertical ? area.y + area.height * share : area.x + area.width * share;
  for (QuadList::Run& run : quads.Runs()) CutOff(run.quads, vertical, backwards_, edge);
}

}  // namespace engine
