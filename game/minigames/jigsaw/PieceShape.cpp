/*
 * Replaces the single quad of a graphic by the outline of a jigsaw piece. Cut stores the sides and
 * asks for a redraw; ModifyQuads then has Outline walk round the piece and either fills it with
 * triangles or, when rim is set, draws a soft band along its edge. Picture coordinates are
 * reckoned point by point, so a knob can show picture from beyond the rectangle.
 */
#include "minigames/jigsaw/PieceShape.h"

#include <cmath>
#include <numbers>

namespace casmora {

DESCRIBE(PieceShape) {
  Field("rim", &PieceShape::rim);
}

namespace {

constexpr float kCorner = 0.035f;  // share of a cell
constexpr float kSoft = 1.5f;      // units at the edge

// Twice the area of the triangle, positive when a, b, c run against the clock.
float Cross(const Vector2& a, const Vector2& b, const Vector2& c) {
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

// Cuts off one corner after the other. The outline runs against the clock.
std::vector<std::array<Vector2, 3>> Triangles(std::vector<Vector2> outline) {
  std::vector<std::array<Vector2, 3>> triangles;
  // Stops after a whole round without a corner to cut, so points that lie on one line can't keep
  // it going for ever.
  for (size_t i = 0, tries = 0; outline.size() > 2 && tries < outline.size(); ++i) {
    const size_t count = outline.size(), at = i % count;
    const Vector2 a = outline[(at + count - 1) % count], b = outline[at], c = outline[(at + 1) % count];
    // A corner may go if it bends outwards and no other point lies in its triangle or on its
    // border. A square gives two triangles.
    bool isFree = Cross(a, b, c) > 0;
    for (size_t other = 2; isFree && other + 1 < count; ++other) {
      const Vector2& p = outline[(at + other) % count];
      isFree = Cross(a, b, p) < 0 || Cross(b, c, p) < 0 || Cross(c, a, p) < 0;
    }
    ++tries;
    if (!isFree) continue;
    triangles.push_back({a, b, c});
    outline.erase(outline.begin() + static_cast<ptrdiff_t>(at));
    tries = 0;
  }
  return triangles;
}

// Beyond the edge lies what is just inside of it, drawn out.
float DrawnOut(float at) {
  constexpr float kShare = 0.62f;
  return at < 0 ? -at * kShare : at > 1 ? 1 - (at - 1) * kShare : at;
}

// The body, then each knob by itself.
std::vector<std::vector<Vector2>> Parts(const std::vector<Vector2>& outline, float half) {
  constexpr float kNear = 0.01f;
  std::vector<std::vector<Vector2>> parts(1);
  bool wasOut = false;
  for (const Vector2& point : outline) {
    const bool isOut = std::max(std::abs(point.x), std::abs(point.y)) > half + kNear;
    if (isOut && !wasOut) parts.push_back({parts[0].back()});
    if (isOut || wasOut) parts.back().push_back(point);
    if (!isOut) parts[0].push_back(point);
    wasOut = isOut;
  }
  return parts;
}

}  // namespace

void PieceShape::Cut(const Sides& sides, float gap) {
  sides_ = sides;
  gap_ = gap;
  if (auto* graphic = Get<Graphic>()) graphic->Redraw();
}

// About the middle, against the clock.
std::vector<Vector2> PieceShape::Outline(const Vector2& size) const {
  constexpr int kKnobSteps = 14;
  constexpr float kQuarter = std::numbers::pi_v<float> / 2;
  const float cell = size.x + gap_, half = size.x / 2, corner = gap_ > 0 ? kCorner * cell : 0;
  const int cornerSteps = gap_ > 0 ? 3 : 0;
  std::vector<Vector2> outline;
  for (int side = 0; side < 4; ++side) {
    const float turn = kQuarter * static_cast<float>(side);
    const Vector2 out{std::cos(turn), std::sin(turn)}, along{-out.y, out.x};
    if (sides_[static_cast<size_t>(side)] != Side::Flat) {
      // Knob and hole share one middle and differ in radius by the gap, which leaves an even slit.
      // With cells of 300 and a gap of 12, the knob has radius 28.5 and the hole 40.5; their
      // middles lie 166.5 and 133.5 from those of their cells, together 300. The arc begins and
      // ends on the straight edge, for which a knob's neck may not exceed its radius: at this gap
      // cells have to be larger than 200.
      const float way = sides_[static_cast<size_t>(side)] == Side::Hole ? -1.0f : 1.0f,
                  radius = kKnob * cell - way * gap_ / 2, neck = kNeck * cell + way * gap_ / 2,
                  most = std::acos(-neck / radius);
      for (int step = 0; step <= kKnobSteps; ++step) {
        const float angle = most * (2 * static_cast<float>(step) / kKnobSteps - 1);
        outline.push_back(along * (radius * std::sin(angle)) +
                          out * (half + way * (neck + radius * std::cos(angle))));
      }
    }
    // Without a gap this is one step with radius 0, the sharp corner itself; the max keeps the
    // division from being by zero.
    for (int step = 0; step <= cornerSteps; ++step) {
      const float angle = kQuarter * static_cast<float>(step) / static_cast<float>(std::max(cornerSteps, 1));
      outline.push_back((out + along) * (half - corner) +
                        (out * std::cos(angle) + along * std::sin(angle)) * corner);
    }
  }
  return outline;
}

void PieceShape::ModifyQuads(std::vector<Quad>& quads) {
  // The piece is built from one rectangle, so anything else is left as it is.
  if (quads.size() != 1) return;
  const QuadCorner from = quads[0].corners[0], to = quads[0].corners[2];
  const Vector2 size = to.position.XY() - from.position.XY(), middle = from.position.XY() + size / 2;
  const std::vector<Vector2> outline = Outline(size);
  quads.clear();
  const Vector2 part = to.uv - from.uv;
  // A knob beside a stranger shows more of its own piece, not a scrap of the one that belongs there.
  auto At = [&](const Vector2& p, float alpha = 1) {
    // Runs from 0 to 1 within the rectangle and beyond that in a knob. A joint keeps the outer
    // value and so continues the picture into the neighbour's cell.
    Vector2 share = {p.x / size.x + 0.5f, p.y / size.y + 0.5f};
    if (sides_[p.x > 0 ? 0 : 2] != Side::Joint) share.x = DrawnOut(share.x);
    if (sides_[p.y > 0 ? 1 : 3] != Side::Joint) share.y = DrawnOut(share.y);
    return QuadCorner{Vector3(middle + p), from.uv + part * share,
                      from.color.WithAlpha(from.color.a * alpha)};
  };
  if (rim <= 0) {
    for (const auto& one : Parts(outline, size.x / 2))
      for (const auto& [a, b, c] : Triangles(one)) quads.push_back({{At(a), At(c), At(b), At(b)}});
    return;
  }
  const size_t count = outline.size();
  auto Outwards = [&](size_t i) {
    const Vector2 way = outline[(i + 1) % count] - outline[(i + count - 1) % count];
    // The way from the point before to the one after, turned a quarter clockwise, looks outwards
    // because the outline runs against the clock. The lower bound avoids a division by zero where
    // both coincide.
    return Vector2{way.y, -way.x} / std::max(way.Length(), 0.01f);
  };
  for (size_t i = 0; i < count; ++i) {
    const size_t next = (i + 1) % count;
    const Vector2 a = outline[i], b = outline[next], outA = Outwards(i), outB = Outwards(next);
    auto Add = [&](float inner, float innerAlpha, float outer, float outerAlpha) {
      quads.push_back({{At(a + outA * inner, innerAlpha), At(b + outB * inner, innerAlpha),
                        At(b + outB * outer, outerAlpha), At(a + outA * outer, outerAlpha)}});
    };
    // Three bands: fading out beyond the edge, full across the rim, and fading in on the inner
    // side. A rim of 4 thus covers 1.5 + 4 + 1.5 = 7 units.
    Add(0, 1, kSoft, 0);
    Add(-rim, 1, 0, 1);
    Add(-rim - kSoft, 0, -rim, 1);
  }
}

}  // namespace casmora
