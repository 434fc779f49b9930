// The houses that players buy, as one sees them in town.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/towns/Parts.h"

namespace content::towns {
namespace {

// Makes the simplified houses seen from afar, both the files for one plan and the prefabs that put
// them together. MakeFarHouse draws the exterior, splits it by material and writes a mesh for each
// piece, one for the plain rest and one for snow. AddFarHouse and WholeHouse only refer to those
// meshes, by names that FarMesh gives both sides, so a plan's files have to be made for its house
// to show. Both sides walk the same table of pieces. Skylights and the place of the price tag are
// worked out from the triangles of the roof.
struct FarPiece {
  std::string_view name, object, skill;
  Shape houses::Exterior::*shape;
};
// The skill does double duty: it chooses the surface and is also the material by which OnlyOf
// picks the piece out of its shape.
constexpr std::array<FarPiece, 5> kFarPieces = {
    {{"Wall", "exwall", kWall, &houses::Exterior::walls},
     {"Roofing", "exroofing", kRoof, &houses::Exterior::roofing},
     {"Siding", "exsiding", kSiding, &houses::Exterior::siding},
     {"Windows", "exwindows", kFrame, &houses::Exterior::windows},
     {"Driveway", "exdriveway", kPaving, &houses::Exterior::driveway}}};

// Houses of the same plan come in several colours along a street.
std::string FarLook(const std::string& style, const Plan& plan, std::string_view skill, int look) {
  // Plan 3 with look 1 and five wall colours gives (6 + 3) % 5 = 4; with three roof colours, (3 +
  // 1) % 3 = 1. Neither list may be empty, as the remainder would divide by zero.
  const land::BuildingStyle& colors = land::StyleNamed(style);
  if (skill == kWall)
    return FarMaterial(style, skill, size_t(plan.number * 2 + look * 3) % colors.walls.size());
  if (skill == kRoof) return FarMaterial(style, skill, size_t(plan.number + look) % colors.roofs.size());
  return FarMaterial(style, skill);
}

std::string FarMesh(const Plan& plan, std::string_view piece) {
  return fmt::format("far_{}_{}", plan.Code(), piece);
}

Prefab FarObject(const Lists& lists, const Plan& plan, const FarPiece& piece,
                 const std::string& style = kUsualStyle, int look = 0) {
  Prefab object{.name = fmt::format("EX_0_{}_{}_01_LOD", piece.name, plan.Code()), .layer = "Furniture"};
  // Renovation has to stay first, because the next lines write the first colour and material into
  // component 0.
  object.components = {Renovation(lists, piece.object), Json{{"type", "RenovationMaterialRoot"}}};
  object.components[0]["firstColor"] = houses::FirstColor(plan, piece.skill);
  object.components[0]["firstMaterial"] = houses::FirstMaterial(plan, piece.skill);
  object.Add({.name = lists.SkillWithId(piece.skill).Surface(),
              .layer = "Furniture",
              .mesh = "art/" + FarMesh(plan, piece.name),
              .materials = {FarLook(style, plan, piece.skill, look)}});
  return object;
}

Shape OnlyOf(std::string_view material, const Shape& shape) {
  Shape only;
  // A shape without that material gives an empty one, so callers that read parts[0] need to know
  // it is there.
  if (const Part* part = shape.Find(material)) only.parts.push_back(*part);
  return only;
}

// Whether part of the roof, such as a dormer, stands out there.
bool IsBuiltOver(const Shape& roof, const Vector3& at, const Vector3& up) {
  // Looks for corners in an upright cylinder on the slope, 3.2 in radius and from 0.2 to 3 above
  // it. The lower limit leaves out the corners of the slope itself, whose height is about 0.
  constexpr float around = 3.2f, above = 0.2f;
  return std::ranges::any_of(roof.parts, [&](const Part& part) {
    return std::ranges::any_of(part.corners, [&](const Vertex& corner) {
      const Vector3 away = corner.position - at;
      const float height = away.Dot(up);
      return height > above && height < 3 && (away - up * height).Length() < around;
    });
  });
}

struct Slope {
  Vector3 middle, up;
  // The length of a cross product, so twice the area of the triangle. 0 means that no slope was
  // found.
  float size = 0;
};

// That looks to this side. Of two as large it is the lower one, since snow lies on the other.
Slope LargestSlope(const Part& roof, float side) {
  Slope largest;
  for (size_t i = 0; i + 2 < roof.corners.size(); i += 3) {
    const Vector3 &a = roof.corners[i].position, &b = roof.corners[i + 1].position,
                  &c = roof.corners[i + 2].position;
    const Vector3 across = (c - a).Cross(b - a), normal = across.Normalized();
    const float size = across.Length();
    // Sizes within one percent count as equal, and then the lower triangle wins. This also settles
    // the choice between the two halves of a rectangular slope.
    const bool isHigher = (a + b + c).y / 3 >= largest.middle.y;
    // Also passes over what is steeper than 60 degrees, what is nearly level, and what does not
    // look toward +x or +z for side 1, or the opposite way for side -1.
    if (size < largest.size * 0.99f || (size < largest.size * 1.01f && isHigher) || normal.y < 0.5f ||
        normal.y > 0.99f || (normal.x + normal.z) * side < 0.1f)
      continue;
    largest = {(a + b + c) / 3, normal, size};
  }
  return largest;
}

// Windows in the two largest slopes.
void AddSkylights(Shape& fixed, const Shape& roofing) {
  constexpr float least = 20, leastIfFlat = 45;
  const Part* roof = roofing.Find(kRoof);
  if (!roof) return;
  // A copy, so that the test below sees the house without the panes added in this loop.
  const Shape body = fixed;
  for (float side : {-1.f, 1.f}) {
    const auto [middle, up, size] = LargestSlope(*roof, side);
    // As size is twice the area, a slope needs a triangle of more than 10, or of more than 22.5 if
    // it is flatter than about 14 degrees. This also drops the empty result.
    if (size <= (up.y > 0.97f ? leastIfFlat : least)) continue;
    // One runs level across the slope and the other up it. LargestSlope lets no level roof
    // through, for which the cross product would vanish.
    const Vector3 along = up.Cross(Vector3::Up()).Normalized(), rise = along.Cross(up);
    for (float away : {-1.f, 1.f}) {
      const Vector3 at = middle + along * away;
      if (IsBuiltOver(roofing, at, up) || IsBuiltOver(body, at, up)) continue;
      auto Pane = [&](float x, float y, float lift, std::string_view color) {
        fixed.Of(color);
        FaceToward(fixed,
                   {at + up * lift - along * x - rise * y, at + up * lift + along * x - rise * y,
                    at + up * lift + along * x + rise * y, at + up * lift - along * x + rise * y},
                   up);
      };
      Pane(0.62f, 0.82f, 0.07f, kTrim);
      // Smaller than the trim and 0.03 above it, so the trim shows as a frame. This glass tone is
      // one of those that LightLamps lights.
      Pane(0.48f, 0.68f, 0.1f, GlassTones().high);
    }
  }
}

}  // namespace

std::string FarMaterial(std::string_view style, std::string_view skill, size_t color) {
  return fmt::format("art/far_{}_{}_{}", style, skill, color);
}

void AddFarHouse(Prefab& house, const Lists& lists, const Plan& plan, const std::string& style, int look) {
  for (const FarPiece& piece : kFarPieces) house.Add(FarObject(lists, plan, piece, style, look));
  house.Add({.name = "Fixed", .mesh = "art/" + FarMesh(plan, "Fixed"), .materials = {std::string(kPlain)}});
}

std::optional<Vector3> RidgeOf(const Plan& plan) {
  const Shape roof = OnlyOf(kRoof, houses::DrawExterior(plan, true).roofing);  // without its chimneys
  // Corners within 0.05 of the highest count as the ridge. The roof needs at least one corner, or
  // there would be no bounds to measure below.
  const float top = roof.Extent().max.y - 0.05f;
  std::optional<Bounds> ridge;
  for (const Vertex& corner : roof.parts[0].corners) {
    if (corner.position.y <= top) continue;
    if (!ridge) ridge = {corner.position, corner.position};
    ridge->Include(corner.position);
  }
  // A ridge 6 long gives its centre, while the tip of a spire has almost no extent and gives
  // nothing.
  const bool isWide = ridge->Size().x + ridge->Size().z > 1.5f;
  return isWide ? std::optional(ridge->Center()) : std::nullopt;
}

// Where its sign hangs: close above the highest ridge, whatever towers stand beside it.
Prefab PriceTag(const Plan& plan) {
  constexpr float ridge = 1.8f, below = 0.2f;  // the sign itself hangs higher
  float top = 0;
  const Shape roofing = houses::DrawExterior(plan, true).roofing;
  const std::vector<Vertex>& corners = roofing.Find(kRoof)->corners;
  for (size_t i = 0; i < corners.size(); ++i) {
    // Corners come in threes, so the last of a triangle leads back to its first: 5 goes to 3, not
    // to 6.
    const size_t next = i % 3 == 2 ? i - 2 : i + 1;
    const Vector3 &from = corners[i].position, along = corners[next].position - from;
    // Only edges that are nearly level and longer than 1.8 raise the tag, so the point of a tower
    // does not.
    if (std::abs(along.y) < 0.05f && along.Length() > ridge) top = std::max(top, from.y);
  }
  return {.name = "PriceTag_center", .at = {float(plan.Width()) / 2, top - below, houseDepth / 2}};
}

Prefab WholeHouse(const Lists& lists, const Plan& plan) {
  Prefab house{.name = plan.File() + "_LOD_v01", .tag = "Structure"};
  house.AddBox({{-1, houses::kLawn, -1},
                {float(plan.Width()) + 1, storeyHeight * float(plan.Floors()) + 3, houseDepth + 1}});
  house.Add(PriceTag(plan));
  AddFarHouse(house, lists, plan);
  return house;
}

MadeFiles MakeFarHouse(const Lists& lists, const Plan& plan) {
  const houses::Exterior house = houses::DrawExterior(plan, true);
  Shape fixed;
  // Gathers the plain parts of all six shapes, pillars too, which have no piece of their own. It
  // has to be complete before the skylights, which must not collide with any of it.
  for (Shape houses::Exterior::*shape :
       {&houses::Exterior::walls, &houses::Exterior::roofing, &houses::Exterior::siding,
        &houses::Exterior::windows, &houses::Exterior::driveway, &houses::Exterior::pillars})
    fixed.Add(OnlyOf(kPlain, house.*shape));
  AddSkylights(fixed, house.roofing);
  scenery::OpenBelow(fixed);
  MadeFiles files{
      WriteMesh(fixed, kArt, FarMesh(plan, "Fixed")),
      WriteMesh(SnowOn(OnlyOf(kRoof, house.roofing), kSnowFromAfar), kArt, "snow_" + plan.Code())};
  for (const FarPiece& piece : kFarPieces) {
    files.push_back(WriteMesh(OnlyOf(piece.skill, house.*piece.shape), kArt, FarMesh(plan, piece.name)));
    for (auto& file : WritePrefab(FarObject(lists, plan, piece), "furniture-exterior"))
      files.push_back(std::move(file));
  }
  return files;
}

}  // namespace content::towns
