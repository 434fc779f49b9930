#include "contentbuilder/art/Joinery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/Bathroom.h"
#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Simplify.h"

namespace content {
namespace {

void Books(Shape& shape, const Vector3& at) {
  constexpr std::array<std::string_view, 3> colors = {kTeal, kCream, kCoral};
  for (int i = 0; i < 3; ++i) {
    Lay(shape, colors[size_t(i)], {0.3f - 0.03f * float(i), 0.05f, 0.21f},
        at + Vector3{0, 0.025f + 0.05f * float(i), 0}, {0, float(i * 37 % 30) - 12, 0}, 0.01f);
  }
}

}  // namespace

Shape Smooth(Shape shape) {
  constexpr float round = 56;  // degrees: the bevels of soft boxes melt into their sides, corners too
  SmoothNormals(shape, round);
  for (Part& part : shape.parts)
    if (part.material == kTint) SpreadTexture(part);  // threads and grain go on around edges
  return shape;
}

Shape Glazed(Shape shape) {
  for (Part& part : shape.parts)
    if (part.material == kPlain) part.material = kGlazed;
  return shape;
}

namespace {

bool IsMetal(const Color& color) {
  constexpr std::array<std::string_view, 6> metals = {kBrass,    kGunmetal, "#E8BE58",
                                                      "#C9CED1", "#D2DCE4", "#8E979C"};
  return std::ranges::any_of(metals, [&](std::string_view metal) {
    return PaletteUV(Color::Parse(metal).value()).x == PaletteUV(color).x;
  });
}

// Metal is bright where it looks at a window, and dark beside that.
float Reflection(const Vector3& normal) {
  constexpr float dark = 0.5f, bright = 1.25f;
  const float around = 0.5f + 0.5f * std::cos(2 * std::atan2(normal.x, normal.z) - 0.9f),
              up = std::clamp(0.55f * normal.y + 0.75f * around, 0.f, 1.f);
  return engine::Lerp(dark, bright, up * up * (3 - 2 * up));
}

}  // namespace

Shape Polished(const Shape& shape) {
  Shape polished;
  Part metal{std::string(kGlazed), {}};
  for (const Part& part : shape.parts) {
    if (part.material != kPlain) {
      polished.parts.push_back(part);
      continue;
    }
    Part rest{part.material, {}};
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const bool isMetal = IsMetal(corner->color);
      for (auto at = corner; at != corner + 3; ++at) {
        Vertex own = *at;
        const float light = Reflection(own.normal.Normalized()) * (own.color.r < 0.4f ? 1.5f : 1);
        if (isMetal) own.color = own.color * Color{light, light, light, 1};
        (isMetal ? metal : rest).corners.push_back(own);
      }
    }
    if (!rest.corners.empty()) polished.parts.push_back(std::move(rest));
  }
  if (metal.corners.empty()) return polished;
  auto glazed = std::ranges::find(polished.parts, kGlazed, &Part::material);
  if (glazed == polished.parts.end())
    polished.parts.push_back(std::move(metal));
  else
    glazed->corners.insert(glazed->corners.end(), metal.corners.begin(), metal.corners.end());
  return polished;
}

void Legs(Shape& shape, Craft::Legs legs, float x, float z, float height, float thick) {
  const float half = thick / 2;
  shape.Of(legs == Craft::Legs::Steel ? kGunmetal : kOak);
  if (legs == Craft::Legs::Base) return shape.Box({-x, 0, -z}, {x, height, z});
  for (float side : {-1.f, 1.f}) {
    for (float end : {-1.f, 1.f}) {
      const Vector3 foot{side * x, 0, end * z};
      if (legs == Craft::Legs::Turned) {
        shape.Lathe(foot,
                    std::array<Vector2, 5>{{{half * 0.6f, 0},
                                            {half * 1.2f, height * 0.3f},
                                            {half * 0.7f, height * 0.45f},
                                            {half * 1.25f, height * 0.8f},
                                            {half * 1.25f, height}}},
                    6);
      } else if (legs == Craft::Legs::Splayed) {
        const float lean = std::min(0.35f * height, 0.16f);
        shape.Beam(foot + Vector3{0, 0.1f * thick, 0}, {side * (x - lean), height, end * (z - lean)},
                   thick * 0.7f, thick * 0.7f);
      } else {
        const float slim = legs == Craft::Legs::Steel ? half * 0.5f : half;
        shape.Box(foot - Vector3{slim, 0, slim}, foot + Vector3{slim, height, slim});
      }
    }
    if (legs == Craft::Legs::Steel)
      shape.Box({side * x - half * 0.5f, 0, -z}, {side * x + half * 0.5f, half, z});
  }
}

void Lay(Shape& shape, std::string_view color, const Vector3& size, const Vector3& at, const Vector3& turn,
         float round) {
  Shape box;
  box.Of(color).SoftBox(size * -0.5f, size * 0.5f, round);
  shape.Add(box, engine::Placement(at, engine::Quaternion::FromEuler(turn), Vector3::One()));
}

Shape WithoutBack(const Shape& shape, float least) {
  Shape front;
  for (const Part& part : shape.parts) {
    Part& kept = front.parts.emplace_back(Part{part.material, {}});
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 &a = corner[0].position, &b = corner[1].position, &c = corner[2].position;
      if ((c - a).Cross(b - a).Normalized().z > least)
        kept.corners.insert(kept.corners.end(), corner, corner + 3);
    }
  }
  return front;
}

namespace {

struct Panel {
  float left, right, low, high, face;
};

// Of cane, in two tones that are near each other.
void Weave(Shape& shape, const Panel& p) {
  constexpr float strand = 0.1f;
  const float wide = p.right - p.left, high = p.high - p.low, below = p.face + 0.004f,
              above = p.face + 0.008f;
  FaceToward(
      shape.Of("#F3DDB0"),
      {{p.left, p.low, below}, {p.right, p.low, below}, {p.right, p.high, below}, {p.left, p.high, below}},
      {0, 0, 1});
  const float columns = std::max(1.f, std::round(wide / strand)),
              rows = std::max(1.f, std::round(high / strand)), halfWide = wide / columns / 2,
              halfHigh = high / rows / 2;
  shape.Of("#D9B375");
  for (int column = 0; column < int(columns); ++column)
    for (int row = 0; row < int(rows); ++row) {
      const float x = p.left + halfWide * float(2 * column + 1), y = p.low + halfHigh * float(2 * row + 1);
      FaceToward(shape,
                 {{x - halfWide, y, above},
                  {x, y - halfHigh, above},
                  {x + halfWide, y, above},
                  {x, y + halfHigh, above}},
                 {0, 0, 1});
    }
}

// What is on a door or drawer tells its style from afar.
void Decorate(Shape& shape, const Panel& p, Craft::Front front) {
  const float wide = p.right - p.left, high = p.high - p.low, z = p.face, rim = 0.06f;
  auto Bar = [&](float left, float right, float low, float top, float thick) {
    shape.Box({left, low, z - 0.01f}, {right, top, z + thick});
  };
  if (front == Craft::Front::Framed) {
    Bar(p.left, p.left + rim, p.low, p.high, 0.025f);
    Bar(p.right - rim, p.right, p.low, p.high, 0.025f);
    Bar(p.left, p.right, p.low, p.low + rim, 0.025f);
    Bar(p.left, p.right, p.high - rim, p.high, 0.025f);
  }
  if (front == Craft::Front::Louvres) {
    const int count = std::max(2, int(high / 0.13f));
    for (int i = 0; i < count; ++i) {
      const float low = p.low + 0.04f + (high - 0.08f) * float(i) / float(count);
      Bar(p.left + 0.05f, p.right - 0.05f, low, low + 0.05f, 0.025f);
    }
  }
  if (front == Craft::Front::Grid) {
    const int columns = std::max(2, int(wide / 0.3f)), rows = std::max(1, int(high / 0.4f));
    for (int i = 0; i <= columns; ++i) {
      const float x = p.left + 0.015f + (wide - 0.03f) * float(i) / float(columns);
      Bar(x - 0.015f, x + 0.015f, p.low, p.high, 0.015f);
    }
    for (int i = 0; i <= rows; ++i) {
      const float y = p.low + 0.015f + (high - 0.03f) * float(i) / float(rows);
      Bar(p.left, p.right, y - 0.015f, y + 0.015f, 0.015f);
    }
  }
  if (front == Craft::Front::Cane) Weave(shape, {p.left + rim, p.right - rim, p.low + rim, p.high - rim, z});
  if (front == Craft::Front::Planks) {  // held by a brace
    Bar(p.left, p.right, p.low, p.low + rim, 0.02f);
    Bar(p.left, p.right, p.high - rim, p.high, 0.02f);
    shape.Beam({p.left + 0.04f, p.low + rim, z}, {p.right - 0.04f, p.high - rim, z}, 0.055f, 0.04f);
  }
}

}  // namespace

// A field in a frame on both ends, painted: a dark groove around a tone that is a little deeper.
void AddEnds(Shape& cupboard, const Vector3& low, const Vector3& high) {
  constexpr float rim = 0.1f, groove = 0.022f;
  for (const float side : {-1.f, 1.f})
    for (const auto& [inset, light, ahead] : {std::tuple{rim, 0.66f, 0.003f}, {rim + groove, 0.9f, 0.006f}}) {
      const float x = (side < 0 ? low.x : high.x) + side * ahead;
      Shape field;
      FaceToward(field.Of(kTint),
                 {{x, low.y + inset, low.z + inset},
                  {x, high.y - inset, low.z + inset},
                  {x, high.y - inset, high.z - inset},
                  {x, low.y + inset, high.z - inset}},
                 {side, 0, 0});
      for (Vertex& corner : field.parts[0].corners) corner.color = Color{light, light, light, 1};
      cupboard.Add(field);
    }
}

// Boards within a frame, where one looks over a low wall.
void AddBack(Shape& cupboard, const Vector3& low, const Vector3& high) {
  constexpr float rim = 0.07f, groove = 0.02f, wide = 0.24f, behind = 0.004f;
  const float left = low.x + rim, right = high.x - rim;
  const int boards = std::max(2, int((right - left) / wide));
  Shape back;
  auto Field = [&](float from, float to, float inset, float light, float out) {
    Shape field;
    const float z = low.z - out;
    FaceToward(field.Of(kTint),
               {{from, low.y + inset, z},
                {to, low.y + inset, z},
                {to, high.y - inset, z},
                {from, high.y - inset, z}},
               {0, 0, -1});
    for (Vertex& corner : field.parts[0].corners) corner.color = Color{light, light, light, 1};
    back.Add(field);
  };
  Field(left, right, rim, 0.6f, behind);
  for (int i = 0; i < boards; ++i) {
    const float from = engine::Lerp(left, right, float(i) / float(boards)),
                to = engine::Lerp(left, right, float(i + 1) / float(boards));
    Field(from + groove / 2, to - groove / 2, rim + groove, i % 2 ? 1.f : 0.92f, 2 * behind);
  }
  cupboard.Add(back);
}

// Wood is deeper near the floor.
void Ground(Shape& cupboard, float height) {
  constexpr float dark = 0.7f;
  for (Part& part : cupboard.parts)
    for (Vertex& corner : part.corners) {
      if (part.material != kTint) break;
      const float light = std::lerp(dark, 1.f, std::clamp(corner.position.y / height, 0.f, 1.f));
      corner.color = corner.color * Color{light, light, light, 1};
    }
}

// It runs along the boards of what is tall.
void TurnGrain(Part& wood) {
  for (Vertex& corner : wood.corners)
    if (std::abs(corner.normal.Normalized().y) < 0.6f) std::swap(corner.uv.x, corner.uv.y);
}

// At both ends of a board one sees its rings, and its edges are worn bright.
void ShowEndGrain(Shape& board) {
  constexpr float fine = 2.5f, dark = 0.8f, bright = 1.2f;
  for (Part& part : board.parts) {
    if (part.material != kTint) continue;
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 side = (corner[2].position - corner[0].position)
                               .Cross(corner[1].position - corner[0].position)
                               .Normalized();
      const bool isEnd = std::abs(side.x) > 0.95f,
                 isEdge = std::max({std::abs(side.x), std::abs(side.y), std::abs(side.z)}) < 0.95f;
      const float light = isEnd ? dark : isEdge ? bright : 1;
      for (auto at = corner; at != corner + 3; ++at) {
        if (isEnd) at->uv = Vector2{at->position.y, at->position.z} * (fine / kTextureSpan);
        at->color = at->color * Color{light, light, light, 1};
      }
    }
  }
}

Shape DrawCupboard(const Cupboard& c, const Craft& craft) {
  Shape cupboard;
  const float half = c.width / 2, back = -c.depth / 2, front = c.depth / 2 - 0.04f,
              foot = craft.legs == Craft::Legs::Base ? 0.07f : 0.15f, top = c.height - 0.07f;
  Legs(cupboard, craft.legs, half - 0.08f, c.depth / 2 - 0.1f, foot, 0.1f);
  cupboard.Of(kTint).SoftBox({-half, foot, back}, {half, top, front}, 0.03f);
  cupboard.SoftBox({-half - 0.04f, top, back}, {half + 0.04f, c.height, front + 0.06f}, 0.025f);
  cupboard.Of("#7A6450").Box({-half + 0.03f, foot + 0.03f, front - 0.01f},
                             {half - 0.03f, top - 0.01f, front + 0.006f});
  AddEnds(cupboard, {-half, foot, back}, {half, top, front});
  AddBack(cupboard, {-half, foot, back}, {half, top, front});
  const float wide = (c.width - 0.08f) / float(c.columns), high = (top - foot - 0.08f) / float(c.rows);
  const bool isPaper = craft.front == Craft::Front::Grid;
  for (int column = 0; column < c.columns; ++column) {
    for (int row = 0; row < c.rows; ++row) {
      const float left = -half + 0.04f + wide * float(column), low = foot + 0.04f + high * float(row);
      const Panel panel{left + 0.02f, left + wide - 0.02f, low + 0.02f, low + high - 0.02f, front + 0.03f};
      cupboard.Of(isPaper ? kCream : kTint)
          .SoftBox({panel.left, panel.low, front - 0.03f}, {panel.right, panel.high, panel.face}, 0.02f);
      Decorate(cupboard, panel, craft.front);
      if (isPaper) continue;
      const bool door = high > wide;
      const Vector3 handle{!door        ? left + wide / 2
                           : column % 2 ? left + 0.09f
                                        : left + wide - 0.09f,
                           low + high * (door ? 0.55f : 0.5f), panel.face};
      cupboard.Of(kBrass);
      if (craft.front == Craft::Front::Cane) {
        cupboard.Of("#8A5A2E").Ball(handle + Vector3{0, 0, 0.03f}, {0.055f, 0.055f, 0.035f}, 12);
      } else if (craft.modern) {
        const Vector3 half = door ? Vector3{0.02f, 0.1f, 0.04f} : Vector3{0.1f, 0.02f, 0.04f};
        cupboard.Box(handle - half, handle + half);
      } else {
        cupboard.Ball(handle + Vector3{0, 0, 0.03f}, {0.035f, 0.035f, 0.03f}, 6);
      }
    }
  }
  if (craft.legs == Craft::Legs::Steel) {  // in a frame of iron
    constexpr float iron = 0.055f, ahead = 0.014f;
    const float end = front + ahead;
    cupboard.Of(kGunmetal);
    for (const float x : {-half - ahead, half + ahead - iron}) {
      for (const float z : {back, end - iron}) cupboard.Box({x, foot, z}, {x + iron, top, z + iron});
      for (const float y : {foot, top - iron}) cupboard.Box({x, y, back}, {x + iron, y + iron, end});
    }
  }
  Ground(cupboard, c.height);
  cupboard = Smooth(cupboard);
  if (c.height > c.width)
    for (Part& part : cupboard.parts)
      if (part.material == kTint) TurnGrain(part);
  return cupboard;
}

namespace {

// One foot in the middle of a round table.
void Pedestal(Shape& table, Craft::Legs legs, float reach, float height) {
  if (legs == Craft::Legs::Splayed) return Legs(table, legs, reach * 0.62f, reach * 0.62f, height, 0.1f);
  if (legs == Craft::Legs::Base) return table.Of(kOak).Cylinder({}, reach * 0.5f, height, 16);
  table.Of(legs == Craft::Legs::Steel ? kGunmetal : kCream)
      .Lathe({},
             std::array<Vector2, 5>{
                 {{0.34f, 0}, {0.32f, 0.06f}, {0.12f, 0.14f}, {0.09f, height * 0.6f}, {0.2f, height}}},
             14);
}

}  // namespace

Shape Table(float width, float depth, float height, const Craft& craft) {
  Shape table;
  if (craft.modern) {
    table.Of(kTint).Lathe({0, height - 0.08f, 0},
                          std::array<Vector2, 5>{{{0, 0},
                                                  {width / 2 - 0.03f, 0},
                                                  {width / 2, 0.03f},
                                                  {width / 2, 0.06f},
                                                  {width / 2 - 0.03f, 0.08f}}},
                          24);
    table.Lathe({0, height, 0}, std::array<Vector2, 2>{{{width / 2 - 0.03f, 0}, {0, 0}}}, 24);
    Pedestal(table, craft.legs, width / 2, height - 0.08f);
    return table;
  }
  Legs(table, craft.legs, width / 2 - 0.14f, depth / 2 - 0.14f, height - 0.06f, 0.13f);
  table.Of(kOak).Box({-width / 2 + 0.12f, height - 0.18f, -depth / 2 + 0.12f},
                     {width / 2 - 0.12f, height - 0.06f, depth / 2 - 0.12f});
  table.Of(kTint).SoftBox({-width / 2, height - 0.1f, -depth / 2}, {width / 2, height, depth / 2}, 0.022f);
  table = Smooth(table);
  ShowEndGrain(table);
  return table;
}

Shape CoffeeTable(const Craft& craft) {
  constexpr float height = 0.46f;
  Shape table = Table(craft.modern ? 1.1f : 1.4f, craft.modern ? 1.1f : 0.85f, height, craft);
  if (!craft.modern) table.Of(kOak).SoftBox({-0.6f, 0.14f, -0.32f}, {0.6f, 0.19f, 0.32f}, 0.015f);
  Books(table, {-0.3f, height, 0.05f});
  Shape vase;
  vase.Of("#FFFDF8").Lathe({0.32f, height, -0.08f},
                           std::array<Vector2, 4>{{{0.06f, 0}, {0.1f, 0.1f}, {0.05f, 0.22f}, {0.07f, 0.25f}}},
                           14);
  table.Add(Glazed(vase));
  for (int i = 0; i < 5; ++i) {
    const float angle = float(i) * 1.257f, out = i ? 0.09f : 0;
    table.Of("#6FA04C").Ball({0.32f + out * std::cos(angle), height + 0.33f, -0.08f + out * std::sin(angle)},
                             {0.08f, 0.07f, 0.08f}, 5);
    table.Of(i % 2 ? kCoral : kYellow)
        .Ball({0.32f + out * 1.1f * std::cos(angle), height + 0.42f, -0.08f + out * 1.1f * std::sin(angle)},
              {0.05f, 0.045f, 0.05f}, 5);
  }
  return table;
}

Shape Chair(const Craft& craft) {
  constexpr float half = 0.27f, seat = 0.5f;
  const bool isPadded = craft.seat == Craft::Seat::Rolled;  // its back too, within an oval of wood
  const float posts = craft.modern ? 0.9f : isPadded ? 0.8f : 1.08f;
  Shape chair;
  Legs(chair, craft.legs == Craft::Legs::Base ? Craft::Legs::Post : craft.legs, half - 0.03f, half - 0.03f,
       seat - 0.06f, 0.08f);
  chair.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
  for (float x : {-half + 0.04f, half - 0.04f})
    chair.Box({x - 0.035f, seat - 0.06f, -half}, {x + 0.035f, posts, -half + 0.07f});
  chair.SoftBox({-half, seat - 0.08f, -half}, {half, seat - 0.02f, half}, 0.02f);
  chair.Of(kTint).SoftBox({-half + 0.02f, seat - 0.03f, -half + 0.05f},
                          {half - 0.02f, seat + 0.06f, half + 0.01f}, 0.03f);
  if (craft.modern) {
    chair.SoftBox({-half, seat + 0.08f, -half - 0.02f}, {half, 1.02f, -half + 0.08f}, 0.035f);
  } else if (isPadded) {
    constexpr float middle = 0.9f, behind = -half + 0.03f;
    chair.Of(kOak).Ball({0, middle, behind}, {0.28f, 0.3f, 0.045f}, 24);
    chair.Of(kTint).Ball({0, middle, behind}, {0.22f, 0.24f, 0.075f}, 24);
  } else {
    chair.Of(kOak).SoftBox({-half, 0.96f, -half - 0.01f}, {half, 1.1f, -half + 0.07f}, 0.025f);
    for (float x : {-0.11f, 0.f, 0.11f})
      chair.Box({x - 0.025f, seat, -half + 0.01f}, {x + 0.025f, 0.98f, -half + 0.05f});
  }
  return Smooth(chair);
}

Shape Stools(const Craft& craft) {
  Shape stools;
  for (float at : {-0.5f, 0.5f}) {
    Shape stool;
    stool.Of(craft.legs == Craft::Legs::Steel ? kGunmetal : kOak);
    for (int leg = 0; leg < 4; ++leg) {
      const float x = leg & 1 ? 1.f : -1.f, z = leg & 2 ? 1.f : -1.f;
      stool.Beam({x * 0.2f, 0, z * 0.2f}, {x * 0.12f, 0.68f, z * 0.12f}, 0.05f, 0.05f);
    }
    stool.SoftBox({-0.19f, 0.24f, -0.19f}, {0.19f, 0.28f, 0.19f}, 0.01f);
    stool.Of(kTint).Lathe(
        {0, 0.66f, 0},
        std::array<Vector2, 5>{{{0.17f, 0}, {0.22f, 0.03f}, {0.22f, 0.09f}, {0.17f, 0.13f}, {0, 0.14f}}}, 24);
    if (craft.modern)
      stool.SoftBox({-0.2f, 0.86f, 0.14f}, {0.2f, 1.06f, 0.2f}, 0.03f),
          stool.Of(kOak).Box({-0.03f, 0.7f, 0.16f}, {0.03f, 0.9f, 0.19f});
    stools.Add(stool, {at, 0, 0}, craft.modern ? 180 : 0);
  }
  return stools;
}

Shape Dresser(const Craft& craft) {
  constexpr float height = 0.98f;
  Shape dresser = DrawCupboard({1.5f, height, 0.62f, 2, 3}, craft);
  dresser.Add(Glazed(RoundMirror(0.36f)),  // leans at the wall
              engine::Placement({-0.22f, height + 0.44f, -0.26f}, engine::Quaternion::FromEuler({-6, 0, 0}),
                                Vector3::One()));
  Books(dresser, {0.46f, height, 0.02f});
  dresser.Add(PottedPlant(4, 1), {0.5f, height + 0.15f, 0}, 0, 0.32f);
  return dresser;
}

Shape Wardrobe(const Craft& craft) {
  constexpr float height = 2.2f;
  Shape wardrobe = DrawCupboard({1.5f, height, 0.7f, 2, 1}, craft);
  Shape boxes;
  Lay(boxes, kCoral, {0.62f, 0.2f, 0.42f}, {-0.3f, height + 0.1f, 0.02f}, {0, 6, 0}, 0.03f);
  Lay(boxes, kCream, {0.42f, 0.24f, 0.36f}, {0.36f, height + 0.12f, 0.04f}, {0, -9, 0}, 0.03f);
  wardrobe.Add(Smooth(boxes));
  return wardrobe;
}

Shape Television(float width) {
  const float half = width / 2, height = width * 0.58f;
  Shape tv;
  tv.Of(kTint).SoftBox({-0.3f, 0, -0.12f}, {0.3f, 0.04f, 0.12f}, 0.015f);
  tv.Box({-0.06f, 0.03f, -0.05f}, {0.06f, 0.14f, 0});
  tv.SoftBox({-half, 0.1f, -0.05f}, {half, 0.1f + height, 0.04f}, 0.03f);
  // Who looks over a low wall sees its other side.
  tv.SoftBox({-0.6f * half, 0.2f, -0.13f}, {0.6f * half, 0.72f * height, 0}, 0.05f);
  for (int slot = 0; slot < 5; ++slot) {
    const float y = 0.3f + 0.075f * float(slot);
    tv.Of("#4A5560").Box({-0.4f * half, y, -0.134f}, {0.4f * half, y + 0.032f, -0.1f});
  }
  tv.Of("#2B3138").SoftBox({-half + 0.03f, 0.13f, 0}, {half - 0.03f, 0.07f + height, 0.046f}, 0.01f);
  return Smooth(tv);
}

Shape TelevisionPicture(const Bounds& television) {
  constexpr float rim = 0.055f, foot = 0.1f, ahead = 0.049f;
  const float half = television.max.x - rim, low = foot + rim, high = television.max.y - rim;
  Shape picture;
  picture.Of("art/television")
      .PictureQuad({-half, high, ahead}, {half, high, ahead}, {half, low, ahead}, {-half, low, ahead});
  for (Vertex& corner : picture.parts[0].corners)
    corner.uv = {corner.position.x > 0 ? 0.f : 1.f, corner.position.y > (low + high) / 2 ? 1.f : 0.f};
  return picture;
}

Shape DryingRack() {
  Shape rack;
  constexpr float half = 0.6f, high = 1.15f;
  rack.Of(kTint);
  for (float side : {-half, half}) {
    rack.Beam({side, 0, -0.34f}, {side, high, 0.06f}, 0.05f, 0.05f);
    rack.Beam({side, 0, 0.34f}, {side, high, -0.06f}, 0.05f, 0.05f);
  }
  constexpr std::array<std::string_view, 3> colors = {kCream, kCoral, "#8CC7D8"};
  for (int i = 0; i < 3; ++i) {
    const float z = -0.2f + 0.2f * float(i), y = high - 0.12f * float(std::abs(i - 1)),
                x = 0.12f * float(i - 1);
    rack.Of(kTint).Box({-half, y - 0.02f, z - 0.02f}, {half, y + 0.02f, z + 0.02f});
    rack.Of(colors[size_t(i)])
        .SoftBox({x - 0.36f, y - 0.6f, z - 0.035f}, {x + 0.36f, y + 0.035f, z + 0.035f}, 0.02f);
  }
  return Smooth(rack);
}

Shape ClothesRail() {
  Shape rail;
  constexpr float half = 0.65f, high = 1.6f;
  rail.Of(kOak);
  for (float side : {-half, half}) {
    rail.Box({side - 0.03f, 0.04f, -0.03f}, {side + 0.03f, high, 0.03f});
    rail.SoftBox({side - 0.04f, 0, -0.26f}, {side + 0.04f, 0.07f, 0.26f}, 0.02f);
  }
  rail.Box({-half, high - 0.05f, -0.025f}, {half, high, 0.025f});
  rail.SoftBox({-half, 0.16f, -0.2f}, {half, 0.2f, 0.2f}, 0.01f);
  constexpr std::array<std::string_view, 5> colors = {kTint, kCream, kCoral, kTint, "#8CC7D8"};
  for (int i = 0; i < 5; ++i) {
    const float x = -0.44f + 0.22f * float(i), length = 0.7f + 0.12f * float(i * 2 % 3);
    rail.Of(colors[size_t(i)])
        .SoftBox({x - 0.06f, high - 0.12f - length, -0.22f}, {x + 0.06f, high - 0.12f, 0.22f}, 0.035f);
  }
  Lay(rail, kTint, {0.4f, 0.12f, 0.3f}, {-0.3f, 0.26f, 0}, {0, 5, 0}, 0.03f);
  Lay(rail, kCream, {0.36f, 0.12f, 0.28f}, {0.25f, 0.26f, 0}, {0, -7, 0}, 0.03f);
  return Smooth(rail);
}

Shape Basket(bool tall) {
  const float high = tall ? 0.7f : 0.46f, wide = tall ? 0.29f : 0.36f;
  Shape basket;
  basket.Of(kTint).Lathe({},
                         std::array<Vector2, 5>{{{wide * 0.82f, 0},
                                                 {wide, high - 0.08f},
                                                 {wide + 0.04f, high - 0.06f},
                                                 {wide + 0.04f, high},
                                                 {wide - 0.04f, high}}},
                         14);
  basket.Of(kCream).Lathe(
      {0, high * 0.45f, 0},
      std::array<Vector2, 2>{{{wide * 0.92f + 0.01f, 0}, {wide * 0.95f + 0.01f, high * 0.16f}}}, 14);
  basket.Of("#8A6440").Lathe({0, high - 0.05f, 0}, std::array<Vector2, 2>{{{wide, 0}, {0, 0}}}, 14);
  basket.Of(kCream).Ball({-0.08f, high, 0.04f}, {wide * 0.62f, 0.12f, wide * 0.6f}, 7);
  basket.Of(kCoral).Ball({0.12f, high, -0.08f}, {wide * 0.5f, 0.15f, wide * 0.5f}, 7);
  return basket;
}

Shape Towels() {
  Shape towels;
  towels.Of(kOak).SoftBox({-0.42f, 0.3f, 0}, {0.42f, 0.42f, 0.03f}, 0.01f);
  towels.Box({-0.4f, 0.28f, 0.09f}, {0.4f, 0.32f, 0.13f});
  for (float side : {-0.38f, 0.38f}) towels.Box({side - 0.02f, 0.28f, 0}, {side + 0.02f, 0.32f, 0.12f});
  towels.Of(kTint).SoftBox({-0.34f, -0.36f, 0.06f}, {-0.02f, 0.34f, 0.16f}, 0.03f);
  towels.Of(kCream).SoftBox({0.03f, -0.2f, 0.06f}, {0.33f, 0.34f, 0.16f}, 0.03f);
  towels.Of(kCoral).Box({0.028f, -0.08f, 0.058f}, {0.332f, -0.02f, 0.163f});
  return Smooth(towels);
}

Shape UmbrellaStand() {
  Shape stand;
  stand.Of(kOak).SoftBox({-0.2f, 0, -0.14f}, {0.2f, 0.06f, 0.14f}, 0.02f);
  Legs(stand, Craft::Legs::Post, 0.17f, 0.11f, 0.55f, 0.04f);
  stand.SoftBox({-0.2f, 0.5f, -0.14f}, {0.2f, 0.55f, -0.09f}, 0.01f);
  stand.SoftBox({-0.2f, 0.5f, 0.09f}, {0.2f, 0.55f, 0.14f}, 0.01f);
  constexpr std::array<std::string_view, 2> colors = {kTint, kCoral};
  for (int i = 0; i < 2; ++i) {
    Shape umbrella;
    // Rolled up, its folds held by a ribbon, below a crook of wood.
    constexpr int folds = 6;
    constexpr float wide = 0.062f, pole = 0.74f, bow = 0.06f;
    for (int fold = 0; fold < folds; ++fold) {
      const float angle = 6.2832f * float(fold) / folds;
      const Vector3 out{0.6f * wide * std::cos(angle), 0, 0.6f * wide * std::sin(angle)};
      umbrella.Of(colors[size_t(i)])
          .Lathe(out,
                 std::array<Vector2, 5>{
                     {{0.006f, 0.04f}, {0.028f, 0.3f}, {0.036f, 0.55f}, {0.026f, 0.68f}, {0, 0.7f}}},
                 6);
    }
    umbrella.Of(kCream).Lathe({}, std::array<Vector2, 2>{{{wide + 0.01f, 0.5f}, {wide + 0.01f, 0.54f}}}, 12);
    umbrella.Of(kOak).Cylinder({}, 0.012f, pole + 0.12f, 6);
    auto Crook = [&](int step) {
      const float angle = 3.1416f * float(step) / 5;
      return Vector3{bow - bow * std::cos(angle), pole + 0.12f + bow * std::sin(angle), 0};
    };
    for (int step = 0; step < 5; ++step) umbrella.Beam(Crook(step), Crook(step + 1), 0.03f, 0.03f);
    stand.Add(umbrella, {i ? 0.09f : -0.09f, 0.06f, 0}, i ? 30 : -40);
  }
  return stand;
}

Shape LeafyPlant(float height, std::string_view pot) {
  Shape plant;
  plant.Of(pot).Lathe(
      {}, std::array<Vector2, 4>{{{0.16f, 0}, {0.24f, 0.34f}, {0.27f, 0.34f}, {0.27f, 0.42f}}}, 24);
  plant.Of("#6B4C39").Lathe({0, 0.38f, 0}, std::array<Vector2, 2>{{{0.26f, 0}, {0, 0.02f}}}, 24);
  constexpr std::array<std::string_view, 3> greens = {"#4F9150", "#69AE58", "#86C468"};
  constexpr int leaves = 12;
  // The lowest hang farthest out.
  for (int leaf = 0; leaf < leaves; ++leaf) {
    const float share = float(leaf) / (leaves - 1), angle = 2.4f * float(leaf),
                tall = (height - 0.42f) * (0.34f + 0.62f * share), out = 0.5f - 0.3f * share,
                size = 0.8f + 0.25f * Noise::Random(unsigned(leaf), 6);
    Blade blade;
    constexpr int parts = 8;
    for (int i = 0; i <= parts; ++i) {  // a stalk that bends over, and the leaf from a quarter of it on
      const float t = float(i) / parts, away = 1.3f * std::pow(t, 1.2f), up = 2.75f * t - 1.95f * t * t,
                  open = std::max(t * 1.3f - 0.3f, 0.f);
      blade.spine.push_back({std::cos(angle) * out * away, 0.4f + up * tall, std::sin(angle) * out * away});
      blade.half.push_back(i == parts ? 0
                                      : 0.014f + 0.135f * size * std::sin(3.1416f * std::pow(open, 0.8f)));
    }
    AddBlade(plant, blade, *Color::Parse(greens[size_t(leaf) * 3 / leaves]));
  }
  return plant;
}

}  // namespace content
