// The roofs of houses that players buy, large and small.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"

namespace content::houses {
namespace {

// The lines where a smaller roof meets the front slope of the main one.
struct Valleys {
  Valleys(const Roof& main, const Roof& roof) : main(main), middle(roof.area.MiddleX()) {
    const float end = main.area.front + main.overhang;
    last = std::min(roof.area.Width() / 2 + roof.overhang, (roof.Ridge() - HeightAt(end)) / roof.Slope());
    top = ZAt(roof.Ridge()), foot = ZAt(roof.Ridge() - roof.Slope() * last);
  }
  float HeightAt(float z) const { return main.Ridge() - main.Slope() * (z - main.area.MiddleZ()); }
  float ZAt(float height) const { return main.area.MiddleZ() + (main.Ridge() - height) / main.Slope(); }
  Vector3 OnMain(float away, float z, float lift) const { return {middle + away, HeightAt(z) + lift, z}; }

  const Roof& main;
  float middle, last, top, foot;  // how far they go to both sides, and where they begin and end
};

// Boards lie there, on both slopes, so that rows of shingles end at a clean line.
void LineValley(Shape& roofing, const Roof& main, const Roof& roof) {
  constexpr float wide = 0.2f, lift = 0.225f;
  const Valleys at(main, roof);
  const float slope = roof.Slope(), turn = at.ZAt(roof.Ridge() - slope * wide);
  auto OnSmaller = [&](float away, float z) {
    return Vector3{at.middle + away, roof.Ridge() - slope * std::abs(away) + lift, z};
  };
  Shape boards;
  boards.Of(kRoof);
  for (float side : {-1.f, 1.f}) {
    if (main.isHipped && at.middle + side * at.last > main.area.right) continue;  // it ends at a hip
    FaceToward(boards,
               {at.OnMain(side * at.last, at.foot, lift), at.OnMain(side * (at.last + wide), at.foot, lift),
                at.OnMain(side * wide, at.top, lift), at.OnMain(0, at.top, lift)},
               Vector3::Up());
    FaceToward(boards,
               {OnSmaller(side * at.last, at.foot), OnSmaller(side * (at.last - wide), at.foot),
                OnSmaller(0, turn), OnSmaller(0, at.top)},
               Vector3::Up());
  }
  Calm(boards.parts[0].corners);
  roofing.Add(boards);
}

// Halves what is long, so that light can change within a surface. Neighbours halve a common edge alike.
void Divide(std::vector<Vertex>& all, const std::array<Vertex, 3>& face, float longest) {
  auto Length = [&](size_t edge) { return (face[(edge + 1) % 3].position - face[edge].position).Length(); };
  size_t edge = Length(0) > Length(1) ? 0 : 1;
  if (Length(2) > Length(edge)) edge = 2;
  if (Length(edge) <= longest) {
    all.insert(all.end(), face.begin(), face.end());
    return;
  }
  const Vertex &a = face[edge], &b = face[(edge + 1) % 3], &c = face[(edge + 2) % 3],
               middle{(a.position + b.position) * 0.5f, (a.normal + b.normal).Normalized(),
                      (a.uv + b.uv) * 0.5f, engine::Lerp(a.color, b.color, 0.5f)};
  Divide(all, {a, middle, c}, longest);
  Divide(all, {middle, b, c}, longest);
}

void AddGabled(House& house, const Roof& roof) {
  GableRoof(house.out.roofing, roof.gable == kWall ? house.out.walls : house.out.siding, roof);
}

}  // namespace

bool IsNarrow(const Vertex* face) {
  constexpr float narrow = 0.3f;
  const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position;
  return (b - a).Cross(c - a).Length() <
         narrow * std::max({(b - a).Length(), (c - b).Length(), (a - c).Length()});
}

void AddMainRoof(House& house, Roof roof) {
  roof.area = house.area, roof.eave = house.height, roof.isThick = !house.isFar;
  if (roof.isHipped)
    HipRoof(house.out.roofing, roof);
  else
    AddGabled(house, roof);
  if (roof.alongX && !roof.isHipped)  // in the walls at its ends
    for (const auto& [x, turn] : {std::pair{roof.area.left, 270.f}, {roof.area.right, 90.f}})
      AddWindow(house, kGableWindow, {x, roof.eave + 0.55f, roof.area.MiddleZ()}, turn);
  house.roof = roof;
}

float AddGable(House& house, Roof roof) {
  constexpr float high = 0.12f, deep = 0.1f;
  roof.isThick = !house.isFar;
  if (roof.eave == 0) roof.eave = house.roof->Edge() + roof.Slope() * roof.overhang;
  AddGabled(house, roof);
  house.smallRoofs.push_back(roof);
  const Area& a = roof.area;
  if (!house.isFar)  // a board between gable and wall
    house.out.siding.Of(kTrim).SoftBox({a.left, roof.eave - high, a.front - deep},
                                       {a.right, roof.eave + high, a.front + deep}, 0.03f);
  return roof.eave;
}

// A little house on the roof; its ridge runs back until the roof swallows it. Towns are seen from behind,
// too, where a high one would hover over the ridge.
void AddDormer(House& house, const Vector3& foot, float width) {
  const Roof& main = *house.roof;
  const float rise = width * (house.isFar ? 0.34f : 0.42f), hangs = house.isFar ? 0.08f : 0.2f,
              wall = house.isFar ? 0.8f : std::min(1.15f, main.Ridge() - foot.y - rise - 0.1f),
              back = foot.z - (wall + rise) / main.Slope() - 0.3f, left = foot.x - width / 2,
              right = foot.x + width / 2, top = foot.y + wall;
  Shape& s = house.out.siding;
  s.Of(kSiding).Quad({left, foot.y, foot.z}, {left, top, foot.z}, {right, top, foot.z},
                     {right, foot.y, foot.z});
  for (float x : {left, right})
    FaceToward(s, {{x, foot.y, foot.z}, {x, top, foot.z}, {x, top, back}, {x, foot.y, back}},
               {x - foot.x, 0, 0});
  AddGable(house, {.area = {left, back, right, foot.z},
                   .eave = top,
                   .rise = rise,
                   .alongX = false,
                   .overhang = hangs,
                   .gableOverhang = hangs});
  const float sill = house.isFar ? 0.15f : 0.26f;  // snow covers it
  AddWindow(house, {width * 0.58f, wall - sill - 0.1f, sill, 2}, foot);
}

void LineValleys(House& house) {
  if (!house.roof || !house.roof->alongX) return;
  for (const Roof& roof : house.smallRoofs)
    if (!roof.alongX && roof.Ridge() > house.roof->eave) LineValley(house.out.roofing, *house.roof, roof);
}

void LightRidge(House& house) {
  if (!house.roof || !house.roof->alongX) return;
  constexpr float wide = 0.24f, falls = 0.15f;
  const Roof& roof = *house.roof;
  const float half = roof.HalfLength() + (roof.isHipped ? -roof.HalfSpan() : 0.3f),
              left = roof.area.MiddleX() - half, right = roof.area.MiddleX() + half, z = roof.area.MiddleZ(),
              y = roof.Ridge() + 0.27f;
  house.out.roofing.Of(kTrim);
  for (float side : {-1.f, 1.f})
    FaceToward(house.out.roofing,
               {{left, y, z},
                {right, y, z},
                {right, y - falls, z + side * wide},
                {left, y - falls, z + side * wide}},
               {0, 1, side});
}

// Each slope has one tone, a little warmer towards its eaves, and the sun lies on ridges and edges. Slopes
// towards the sides are warmer too, since the light of the sky would turn them blue.
void ShadeRoof(House& house) {
  constexpr float longest = 2.3f;
  std::vector<Part>& parts = house.out.roofing.parts;
  const auto roof = std::ranges::find(parts, kRoof, &Part::material);
  const Bounds extent = house.out.roofing.Extent();
  const Color warm{0.98f, 0.84f, 0.66f, 1};
  std::vector<Vertex> all;
  for (size_t i = 0; i + 2 < roof->corners.size(); i += 3) {
    const Vertex* face = &roof->corners[i];
    const size_t first = all.size();
    const bool isEdge = IsNarrow(face);
    Divide(all, {face[0], face[1], face[2]}, longest);
    for (size_t k = first; k < all.size(); ++k) {
      const float up = (all[k].position.y - extent.min.y) / extent.Size().y,
                  sun = isEdge ? 1 : 0.88f + 0.1f * up - 0.6f * std::abs(face->normal.x);
      all[k].color = engine::Lerp(warm, Color::White(), sun);
    }
  }
  roof->corners = std::move(all);
  // Boards below them are as flexible: old roofs sag.
  for (Part& part : parts) {
    if (part.material != kPlain) continue;
    std::vector<Vertex> boards;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3)
      Divide(boards, {part.corners[i], part.corners[i + 1], part.corners[i + 2]}, 2 * longest);
    part.corners = std::move(boards);
  }
}

}  // namespace content::houses
