/*
 * Turns a floor plan into the shapes of a house's exterior and divides the ground around it.
 * DrawExterior gathers what the plan implies in one House, then hands that to one step after
 * another, and they add to the shapes in its out member. The style's own draw function runs among
 * them, right after the shell. Houses seen from afar leave early, and near ones go on to details
 * and end with a tint on their sides. The small helpers for strips of shadow and seasonal plants
 * serve such steps.
 */
#include "contentbuilder/art/houses/Exteriors.h"

#include <algorithm>

#include "contentbuilder/art/houses/Decor.h"
#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/houses/Weathering.h"
#include "contentbuilder/art/land/Plants.h"

namespace content::houses {
namespace {

constexpr float kSkin = 0.15f;  // the shell lies so far outside of the walls' middle

// The sun stands before the house. Its side lies in warm shade, but keeps its paint.
void ShadeSide(Shape& shape, float strength) {
  constexpr Color front{1, 0.985f, 0.94f, 1}, side{1.1f, 1.16f, 1.03f, 1}, onPlain{0.98f, 0.98f, 0.98f, 1};
  for (Part& part : shape.parts) {
    const bool isPlain = part.material == kPlain;
    if (!isPlain && part.material.find('/') != std::string::npos) continue;  // light and painted shadows
    for (Vertex& corner : part.corners) {
      // Faces toward +x or -z count as turned away, those toward -x, +z or straight up do not. At
      // strength 0.5 a normal of {0.7, 0, 0.7} gives 0.35. The tint multiplies the colours, so a
      // second pass over the same shape would tint it twice.
      const float away = strength * std::clamp(std::max(corner.normal.x, -corner.normal.z), 0.f, 1.f);
      corner.color =
          corner.color * engine::Lerp(isPlain ? Color::White() : front, isPlain ? onPlain : side, away);
    }
  }
}

}  // namespace

// Members start in the order in which the class declares them, whatever the order here. The door
// needs pieces, the height needs style and the area needs width, so those must be declared first.
House::House(const Plan& plan, bool isFar)
    : plan(plan),
      style(StyleOf(plan)),
      isFar(isFar),
      lot(plan),
      pieces(Walls(plan)),
      door(FrontDoor(pieces).position),
      width(float(plan.Width())),
      height(float(plan.Floors()) * storeyHeight + (style.hasHighEaves ? 0.4f : 0)),
      area{-kSkin, -kSkin, width + kSkin, houseDepth + kSkin} {}

bool House::IsForDecor(const Vector3& foot) const {
  // Height counts in this distance. A foot given at 0 instead of kLawn is 0.5 off, which shrinks
  // the circle to about 1.62.
  constexpr float around = 1.7f;
  return std::ranges::any_of(DecorAnchors(plan),
                             [&](const Prefab& place) { return (place.at - foot).Length() < around; });
}

std::array<Vector3, 4> CornersOf(const Area& a, float height) {
  return {{{a.left, height, a.front},
           {a.right, height, a.front},
           {a.right, height, a.back},
           {a.left, height, a.back}}};
}

void SoftStrip(Shape& shade, const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d,
               float dark) {
  constexpr std::string_view shadow = "art/soft_shadow";
  if (shade.Empty()) shade.parts.push_back({std::string(shadow), {}});
  // The strip is dark along a-b and fades out toward d-c, so the corners must go around it in
  // order. Darkness is where the shadow picture is read: with 0.6 at a and b and 0 at c and d, the
  // middle reads at 0.3. Corners go into the first part, so a shape that is not empty must begin
  // with the shadow's material.
  const Vector3 up = (d - a).Cross(c - a).Normalized();
  for (const auto& [at, way] : {std::pair{a, dark}, {b, dark}, {c, 0.f}, {a, dark}, {c, 0.f}, {d, 0.f}})
    shade.parts[0].corners.push_back({at, up, {way, 0.5f}, Color::White()});
}

Shape Only(std::string_view season, Shape shape) {
  // Must come before the new name is given, as afterwards no part is plain any more. For the same
  // reason a shape that already has its season would lose its parts here.
  std::erase_if(shape.parts, [](const Part& part) { return part.material != kPlain; });  // painted shadows
  for (Part& part : shape.parts) part.material = season;
  return shape;
}

Shape FlowerBed(unsigned seed, float width, float depth) {
  // Both beds share seed and size, so that one takes the other's place when the season turns.
  Shape bed = Only(kInSummer, land::Flowers(seed, width, depth));
  bed.Add(Only(kInWinter, land::WinterBed(seed, width, depth)));
  return bed;
}

Lot::Lot(const Plan& plan) {
  const float width = float(plan.Width()), door = FrontDoor(Walls(plan)).position.x;
  left = width / 2 - kLotHalfWidth;
  right = width / 2 + kLotHalfWidth;
  path = {door - 0.8f, door + 0.8f};
  // The driveway keeps its 2.9 even on a narrow lot, and is pushed back toward the house instead.
  // For a width of 16 the lot ends at 21, so it starts at 17.9 at the latest and ends at 20.8.
  drive.left = std::min(right - 3.1f, width + kSkin + StyleOf(plan).besideDrive);
  drive.right = drive.left + 2.9f;
}

Exterior DrawExterior(const Plan& plan, bool far) {
  House house(plan, far);
  AddShell(house);
  house.style.draw(house);
  AddPlinth(house);
  AddWindows(house);
  AddDoorFrame(house);
  AddGround(house);
  AddYard(house);
  AddWornYard(house);
  if (far) {
    AddGardenFromAfar(house);
    LightRidge(house);
    // A member is not moved out by a plain return, and all the shapes would be copied.
    return std::move(house.out);
  }
  ShadeWalls(house);
  LineValleys(house);
  ShadeRoof(house);
  AddRoofWindows(house);
  AddIcicles(house);
  SoilFeet(house.out.oldPorch);
  AddNeglect(house);
  AddCare(house);
  Exterior& out = house.out;
  // Comes last, so that it also reaches what the steps before have added to these shapes.
  for (Shape* shape : {&out.walls, &out.siding, &out.windows, &out.pillars, &out.porch, &out.oldPorch,
                       &out.wornWalls, &out.wornSiding})
    ShadeSide(*shape, house.style.sideShade);
  return std::move(out);
}

}  // namespace content::houses
