// Doors of all levels, between rooms and to the street.
#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::rooms {
namespace {

// Builds the prefab of a door from its level: a flat leaf, the panels that a table gives for this
// level, and handles on both sides. The leaf stands on y = 0 with its middle at x = 0, and z runs
// through it, with the inside of the house at negative z. A front door is then split by the
// direction of its faces, so that its inner side can have another colour than the street side.
// Door joins these shapes with the skill's materials, a box and an anchor.
struct Panel {
  float left, right, low, high;
  bool isGlass = false;
};

// The level must be from 1 to 6, as it picks the panels at level - 1. The material is only a name
// here, which Door later maps to a real one.
Shape DoorLeaf(int level, std::string_view material) {
  static const std::array<std::vector<Panel>, 6> kPanels = {{
      {{-0.36f, 0.36f, 0.25f, 1.0f}, {-0.36f, 0.36f, 1.15f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.9f}, {0.05f, 0.36f, 0.2f, 1.9f}},
      {{-0.36f, -0.05f, 0.2f, 1.25f}, {0.05f, 0.36f, 0.2f, 1.25f}, {-0.36f, 0.36f, 1.45f, 1.9f, true}},
      {{-0.36f, 0.36f, 0.2f, 1.9f, true}},
      {{-0.36f, -0.05f, 0.2f, 0.75f},
       {0.05f, 0.36f, 0.2f, 0.75f},
       {-0.36f, -0.05f, 0.87f, 1.5f},
       {0.05f, 0.36f, 0.87f, 1.5f},
       {-0.36f, -0.05f, 1.62f, 1.92f},
       {0.05f, 0.36f, 1.62f, 1.92f}},
      {{-0.36f, 0.36f, 0.2f, 0.7f},
       {-0.36f, -0.13f, 0.85f, 1.9f, true},
       {-0.1f, 0.1f, 0.85f, 1.9f, true},
       {0.13f, 0.36f, 0.85f, 1.9f, true}},
  }};
  Shape door;
  // The leaf is 0.01 smaller than the doorway on each side, which leaves a narrow gap around it.
  constexpr float half = kDoorWidth / 2 - 0.01f, thick = 0.03f;
  door.Of(material).Box({-half, 0.01f, -thick}, {half, kDoorHeight - 0.01f, thick});
  for (const Panel& p : kPanels[size_t(level - 1)]) {
    // Panels go right through the leaf and stand out on both sides, glass by 0.004 and others by
    // 0.018. Were they flush, their faces would coincide with those of the leaf.
    if (p.isGlass)
      door.Of("#A9D0DC").Box({p.left, p.low, -thick - 0.004f}, {p.right, p.high, thick + 0.004f});
    else
      door.Of(material).SoftBox({p.left, p.low, -thick - 0.018f}, {p.right, p.high, thick + 0.018f}, 0.03f);
  }
  door.Of(level < 5 ? "#B9BEC2" : "#D9AE55");
  for (float side : {-1.f, 1.f}) {
    door.Ball({-half + 0.1f, 1.02f, side * 0.085f}, {0.04f, 0.04f, 0.03f}, 8);
    // The plate's lower corner must come first, so the z values swap with the side: 0.03 to 0.05
    // in front, -0.05 to -0.03 behind.
    door.Box({-half + 0.07f, 0.92f, side > 0 ? thick : -thick - 0.02f},
             {-half + 0.13f, 1.12f, side > 0 ? thick + 0.02f : -thick});
  }
  return door;
}

struct FrontDoorLeaf {
  Shape outside, inside;
};

// Whatever its colour outside, in the house it is painted like the frames of doors and windows.
FrontDoorLeaf SplitLeaf(const Shape& leaf, std::string_view material) {
  FrontDoorLeaf door;
  for (const Part& part : leaf.parts) {
    Shape outer;
    // This reference stays valid because nothing else is appended to outer.
    Part& kept = outer.parts.emplace_back(Part{part.material, {}});
    Part inner{std::string(kPlain), {}};
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      // The first corner decides for its whole triangle, so none is torn apart. Glass and handles
      // have other materials and stay with the outside, even where they face the room.
      const bool isInside = part.material == material && part.corners[i].normal.z < -0.3f;
      for (size_t k = i; k < i + 3; ++k) {
        Vertex corner = part.corners[k];
        if (isInside) corner.color = Color::Parse(kTrim).value();
        (isInside ? inner : kept).corners.push_back(corner);
      }
    }
    door.outside.Add(outer);
    if (!inner.corners.empty()) door.inside.parts.push_back(std::move(inner));
  }
  return door;
}

}  // namespace

Prefab Door(const Lists& lists, const std::string& name, std::string_view object, int level) {
  const bool isFront = object == "frontdoor";
  const Skill& skill = lists.SkillWithId("CAR03");
  Prefab door{.name = name, .tag = "Furniture", .layer = "Furniture"};
  door.components.push_back(Renovation(lists, object));
  // This changes the component added last, so it has to come before the next one is added.
  if (isFront) door.components.back()["firstColor"] = kCoralDoor;
  door.components.push_back({{"type", "RenovationMaterialRoot"}});
  const float ahead = isFront ? 1.9f : 0.08f;  // it lies deeper than bays and towers beside it
  door.AddBox({{-kDoorWidth / 2, 0, -0.08f}, {kDoorWidth / 2, kDoorHeight, ahead}});
  const Shape leaf = DoorLeaf(level, skill.id);
  const FrontDoorLeaf split = SplitLeaf(leaf, skill.id);
  // An indoor door keeps its whole leaf in the skill's material. For a front door the inner faces
  // are left out here and follow as a child, or they would be drawn twice.
  AddSurfaces(door, isFront ? split.outside : leaf, {{skill.id, skill.Material(level, 0)}},
              {{skill.id, skill.Surface(level)}});
  if (isFront) door.Add({.name = "Inside", .layer = "Furniture", .shape = split.inside});
  door.AddAnchor("Anchor", {{-0.5f, 0.5f, -0.2f}, {0.5f, 1.8f, 0.2f}});
  return door;
}

}  // namespace content::rooms
