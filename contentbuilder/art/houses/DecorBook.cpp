// Decor as the game has it: its models and pictures, and the places where players may put it up.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/houses/Decor.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/things/Things.h"

namespace content::houses {
namespace {

constexpr std::string_view kBundle = "anchoredpropsystem", kArt = "resources/art";

// The box is larger than what is seen: it reaches 0.15 further on all four sides, and its top lies
// at 0.6 or higher. A piece 0.4 wide and 0.3 tall gets a box 0.7 wide that ends at 0.6. The bottom
// stays where the shape has it, and the shape itself does not change.
Prefab Piece(const std::string& id, const Shape& shape) {
  constexpr float room = 0.15f, low = 0.6f;  // fingers are thick, and the garden around is tapped too
  Prefab piece{.name = "aps_prop_" + id, .tag = "AnchoredPropSystem", .layer = "Furniture", .shape = shape};
  piece.components.push_back({{"type", "PropProperties"}, {"ID", id}});
  Bounds extent = shape.Extent();
  extent.min = extent.min - Vector3{room, 0, room};
  extent.max = extent.max + Vector3{room, 0, room};
  extent.max.y = std::max(extent.max.y, low);
  piece.AddBox(extent);
  return piece;
}

// A golden ring that glows, above driveways and most of what grows on a wild lawn.
constexpr std::string_view kGlow = "art/pride";
Shape DropArea() {
  constexpr float low = 0.16f, high = 0.3f, glow = 2.3f;
  Shape area;
  // A small rectangle is turned around the upright axis. Its first point comes again at the end,
  // or the ring would stay open on its inner side.
  area.Of("#FFD84A").Lathe(
      {}, std::array<Vector2, 5>{{{1.3f, low}, {1.44f, low}, {1.44f, high}, {1.3f, high}, {1.3f, low}}}, 28);
  LayOnGround(area, kGlow, {0, low, 0}, glow, glow);
  return area;
}

Prefab Anchor(const std::string& id, const Vector3& at, float turn) {
  Prefab anchor{.name = "Anchor_" + id, .at = at, .turn = turn};
  anchor.components = {{{"type", "AnchorProperties"}, {"ID", id}}, {{"type", "AnchorUI"}}};
  anchor.Add("PropParent");
  anchor.Add(
      {.name = "Preview",
       .components = {{{"type", "Animator"}, {"controller", "UI/House/DecorAnchor"}, {"unscaled", true}}}});
  // AddDecor has a recipe for the mesh of this name. The ring comes first in DropArea and the glow
  // second, and the two materials follow that order.
  Prefab area = Thing("drop_area", {});
  area.name = "Area";
  area.materials = {std::string(furniture::kShining), std::string(kGlow)};
  area.tag = "AnchoredPropSystem";
  area.layer = "Furniture";
  area.active = area.castsShadow = false;
  // Reaches as far to each side as the hole of the ring, whose inner radius is 1.3 too.
  area.AddBox({{-1.3f, 0, -1.3f}, {1.3f, 0.5f, 1.3f}});
  anchor.Add(std::move(area));
  anchor.Add({.name = "SpawnVFX",
              .at = {0, 0.3f, 0},
              .components = {{{"type", "ParticleSystem"},
                              {"playsAtOnce", false},
                              {"duration", 0.3},
                              {"bursts", {{{"min", 16}, {"max", 20}}}},
                              {"shape", "Sphere"},
                              {"shapeSize", {1.4, 0.4, 1.4}},
                              {"life", {{"min", 0.4}, {"max", 0.9}}},
                              {"speed", {{"min", 0.5}, {"max", 1.6}}},
                              {"drag", 2},
                              {"size", {{"min", 0.14}, {"max", 0.34}}},
                              {"startColors", {"#FFFFFF", "#FFF1DA", "#FFE08A"}},
                              {"sizeOverLife", {{0, 0.5}, {0.3, 1}, {1, 0}}}}}});
  return anchor;
}

// The ring is made once, and each piece of decor adds two recipes, for its model and for its
// picture. They hold copies of the id, the picture's name and the function that draws, because
// they outlive the turn of the loop that made them.
void AddDecor(Recipes& recipes) {
  recipes.push_back({.name = "resources/art/drop_area", .make = [](const Made&) {
                       return MadeFiles{WriteMesh(DropArea(), kArt, "drop_area")};
                     }});
  for (const auto& [id, draw] : GardenDecor()) {
    recipes.push_back(
        {.name = fmt::format("{}/aps_prop_{}", kBundle, id), .make = [id = id, draw = draw](const Made&) {
           return WritePrefab(Piece(id, draw().Mesh()), kBundle);
         }});
    const std::string picture = fmt::format("techtreeicons/{}_icon.png", id);
    recipes.push_back({.name = picture, .standsAlone = true, .make = [=, draw = draw](const Made&) {
                         return MadeFiles{{picture, engine::EncodePng(draw().Photograph())}};
                       }});
  }
}

const RecipeBook decor{AddDecor};

}  // namespace

std::vector<Prefab> DecorAnchors(const Plan& plan) {
  constexpr float wide = 2.9f;  // of one place
  const Lot lot(plan);
  std::vector<Prefab> anchors;
  const float lawn = lot.path.right + 1.6f, drive = lot.drive.left;
  // As many places as fit between path and driveway, but one even if there is too little room. A
  // gap of 7 gives int(7 / 2.9) = 2, and their middles lie 1.75 and 5.25 into it. Numbers count
  // from the path, so lawn1 is always the nearest to it.
  const int count = std::clamp(int((drive - lawn) / wide), 1, 3);
  for (int i = 0; i < count; ++i)
    anchors.push_back(Anchor(fmt::format("lawn{}", i + 1),
                             {lawn + (drive - lawn) * (float(i) + 0.5f) / float(count), kLawn, 15}, 0));
  // Lot leaves at least 0.2 beside the driveway. The side row needs more than 2.32, so some houses
  // have no side ids at all, while lawn1, back1 and back2 exist for each plan.
  if (lot.right - lot.drive.right > wide * 0.8f)
    for (int i = 0; i < 3; ++i)
      anchors.push_back(Anchor(fmt::format("side{}", i + 1),
                               {(lot.right + lot.drive.right) / 2, kLawn, 13.8f - 4 * float(i)}, 0));
  for (int i = 0; i < 2; ++i)
    anchors.push_back(Anchor(fmt::format("back{}", i + 1),
                             {float(plan.Width()) * (0.3f + 0.45f * float(i)), kLawn, -3.2f}, 180));
  return anchors;
}

}  // namespace content::houses
