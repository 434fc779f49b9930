// The houses that players buy, as the game takes them apart: one object for each set of the exterior.
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/houses/Decor.h"
#include "contentbuilder/art/houses/Exteriors.h"
#include "contentbuilder/art/houses/Panes.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/shapes/Snow.h"
#include "engine/base/SourceFile.h"

namespace content::houses {
namespace {

using Looks = std::map<std::string, std::string, std::less<>>;

// Turns each house plan into prefab files, and adds one tree that is the same for all. AddHouses
// registers the recipes; when one runs, MakeHouse draws the whole exterior once and cuts it up by
// the table kPieces. Each piece gets its surfaces and tap box from Piece, then its extras from a
// finish function, and is written out. The two yards follow in the same way. Children named
// Neglect, Care, Summer, Snow or Lamplight hold what is shown only at times, and many of them
// start inactive.
constexpr std::string_view kBundle = "furniture-exterior";

// Gives the material that each skill's surfaces start with. FirstMaterial counts from 0 and
// Material from 1, hence the 1 added here and again in PaintedShingles.
Looks FirstLooks(const Lists& lists, const Plan& plan) {
  Looks looks;
  for (std::string_view skill : {kWall, kRoof, kSiding, kFrame, kPaving, kGarden})
    looks[std::string(skill)] =
        lists.SkillWithId(skill).Material(1 + FirstMaterial(plan, skill), FirstColor(plan, skill));
  return looks;
}

// What stands around a house is tapped on the ground: a box as high as the hedges would hide the house.
Bounds FootOf(const Shape& shape) {
  constexpr float height = 0.3f;
  Bounds foot = shape.Extent();
  foot.max.y = std::min(foot.max.y, kLawn + height);
  return foot;
}

Prefab Piece(const Lists& lists, const std::string& name, std::string_view object, const Shape& shape,
             const Looks& looks, std::string_view tag = "Furniture") {
  const bool isRoof = tag == "Roof";
  Prefab piece{.name = name, .tag = std::string(tag), .layer = isRoof ? "Roof" : "Furniture"};
  // This has to stay the first component: MakeHouse writes the first colour and material into
  // components[0].
  piece.components.push_back(Renovation(lists, object));
  const bool isColored =
      std::ranges::any_of(shape.parts, [](const Part& part) { return part.material != kPlain; });
  // A shape made only of kPlain parts has nothing to recolour and goes without this component.
  if (isColored) piece.components.push_back({{"type", "RenovationMaterialRoot"}});
  // Porches and chimneys let taps through to what can be renovated.
  piece.AddBox(object.empty() || object.starts_with("exyard") ? FootOf(shape) : shape.Extent());
  AddSurfaces(piece, shape, looks);
  return piece;
}

// Its cloth is as purple as all that belongs to squads, and shows a house on both sides.
Shape SquadFlag() {
  constexpr float high = 4.6f, wide = 1.9f, deep = 0.03f;
  constexpr std::array<Vector2, 5> house = {
      {{0.6f, 3.65f}, {1.3f, 3.65f}, {1.3f, 4}, {0.95f, 4.3f}, {0.6f, 4}}};
  Shape flag;
  flag.Of("#F6F1E7").Cylinder({}, 0.06f, high, 8);
  flag.Of("#FFCB3D").Ball({0, high + 0.08f, 0}, {0.13f, 0.13f, 0.13f}, 8);
  flag.Of("#9B6BD6").SoftBox({0.06f, 3.4f, -deep}, {wide, 4.5f, deep}, 0.02f);
  // The house is 0.01 thicker than the cloth on either side, so one solid shows on both faces.
  flag.Of("#FFF1DA").Prism(house, -deep - 0.01f, deep + 0.01f);
  return flag;
}

// Comes by on Sundays at noon, and runs away from fingers.
Prefab Hedgehog(const Vector3& at) {
  constexpr int rings = 4, spines = 11;
  Shape shape;
  shape.Of("#8A6548").Ball({0, 0.3f, -0.06f}, {0.36f, 0.32f, 0.42f}, 12);
  for (int ring = 0; ring < rings; ++ring) {
    for (int i = 0; i < spines; ++i) {
      // The spines of a ring spread over half a circle, from one flank over the back to the other,
      // and odd rings are shifted by half a step to fill the gaps. The second angle is measured
      // from the rear: 0.4, 0.85, 1.3 and 1.75, so the last ring lies a little before the middle
      // of the body.
      const float around = std::numbers::pi_v<float> * (float(i) + 0.5f * float(ring % 2)) / (spines - 1),
                  along = 0.4f + 0.45f * float(ring);
      const Vector3 out{std::cos(around) * std::sin(along), std::sin(around) * std::sin(along),
                        -std::cos(along)};
      // Spines start 0.3 from the centre, inside the body, so that none of them floats above it.
      const Vector3 skin = Vector3{0, 0.3f, -0.06f} + out * 0.3f;
      shape.Of(i % 2 ? "#5B4030" : "#6F4F39").Beam(skin, skin + out * 0.2f, 0.05f, 0.05f);
    }
  }
  shape.Of("#F2D3AE").Ball({0, 0.24f, 0.32f}, {0.2f, 0.19f, 0.2f}, 10);
  shape.Of("#F2D3AE").Ball({0, 0.2f, 0.48f}, {0.09f, 0.08f, 0.1f}, 8);
  shape.Of("#3B2A22").Ball({0, 0.23f, 0.58f}, {0.05f, 0.05f, 0.04f}, 8);
  for (const float side : {-1.0f, 1.0f}) {
    shape.Of("#3B2A22").Ball({side * 0.09f, 0.3f, 0.49f}, {0.03f, 0.035f, 0.025f}, 8);
    shape.Of("#D9A98A").Ball({side * 0.16f, 0.42f, 0.28f}, {0.07f, 0.08f, 0.04f}, 8);
  }
  Prefab hedgehog{.name = "Hedgehog",
                  .tag = "Landmark",
                  .layer = "Furniture",
                  .at = at,
                  .turn = 25,
                  .scale = {1.3f, 1.3f, 1.3f},
                  .shape = shape};
  hedgehog.components.push_back({{"type", "EasterEggScript"}});
  hedgehog.AddBox({{-0.6f, 0, -0.6f}, {0.6f, 0.9f, 0.7f}});  // fingers are thick
  return hedgehog;
}

// The game shows them in their season, and in the evening.
void AddSeasons(Prefab& parent, Shape& shape) {
  for (const auto& [season, name] :
       {std::pair{kInSummer, "Summer"}, {kInWinter, "Snow"}, {kInEvening, "Lamplight"}}) {
    // Takes only the first part with this material, so a shape should hold no more than one for
    // each season. Seasons without a part get no child.
    const auto part = std::ranges::find(shape.parts, season, &Part::material);
    if (part == shape.parts.end()) continue;
    const bool isLight = season == kInEvening;
    // The season was only a mark on the part. Once the child carries it by name, the part becomes
    // plain; lamplight keeps its own material.
    if (!isLight) part->material = kPlain;
    Prefab child{.name = name, .layer = parent.layer, .active = season == kInSummer, .castsShadow = !isLight};
    // The part moves out of the caller's shape, so that it isn't drawn a second time with what
    // shows all year. The caller therefore uses the shape only afterwards, as InSeason does.
    child.shape.parts.push_back(std::move(*part));
    shape.parts.erase(part);
    parent.Add(std::move(child));
  }
}

Prefab InSeason(std::string name, Shape shape, bool active = true) {
  Prefab things{.name = std::move(name), .layer = "Furniture", .active = active};
  AddSeasons(things, shape);
  things.shape = std::move(shape);
  return things;
}

// What clings to the house leaves the garden with it.
std::pair<Shape, Shape> OnHouseAndBeside(const Shape& all, const Exterior& house) {
  // What is 1 away from the wall belongs to the garden at a height of 1, but to the house at 3,
  // where the limit is 1.5 instead of 0.35. Anything up to 0.08 above the lawn stays in the
  // garden, even close to the wall.
  constexpr float kClings = 0.35f, kOnLawn = kLawn + 0.08f, kEaves = 2.2f, kOverhang = 1.5f;
  const Bounds walls = house.walls.Extent();
  auto isOnHouse = [&](const Vector3& at) {
    const float around = at.y > kEaves ? kOverhang : kClings;  // gutters hang far out
    return at.y > kOnLawn && at.x > walls.min.x - around && at.x < walls.max.x + around &&
           at.z > walls.min.z - around && at.z < walls.max.z + around;
  };
  std::pair<Shape, Shape> both;
  for (const Part& part : all.parts) {
    Part on{part.material, {}}, beside{part.material, {}};
    // Sorts triangle by triangle, by the middle of each, so one part can end up on both sides.
    // Corners must come in threes. Both halves keep the material, by which InSeason finds the
    // seasons later.
    for (auto corner = part.corners.begin(); corner != part.corners.end(); corner += 3) {
      const Vector3 middle = (corner[0].position + corner[1].position + corner[2].position) / 3;
      std::vector<Vertex>& kept = (isOnHouse(middle) ? on : beside).corners;
      kept.insert(kept.end(), corner, corner + 3);
    }
    if (!on.corners.empty()) both.first.parts.push_back(std::move(on));
    if (!beside.corners.empty()) both.second.parts.push_back(std::move(beside));
  }
  return both;
}

// The game shows what the house has deserved, lamps behind all windows while it is celebrated, and the flag
// where a whole squad works.
void FinishGround(Prefab& ground, const Plan& plan, const Exterior& house) {
  const Lot lot(plan);
  for (Prefab& anchor : DecorAnchors(plan)) ground.Add(std::move(anchor));
  ground.Add({.name = "Shade", .layer = "Furniture", .shape = house.shade, .castsShadow = false});
  const Shape flag = SquadFlag().Moved({lot.path.left - 2.4f, kLawn, kLotFront - 0.5f}, 218);
  for (const auto& [name, shape] : {std::pair{"Neglect", &house.neglect}, {"Care", &house.care}}) {
    auto [onHouse, beside] = OnHouseAndBeside(*shape, house);
    // The planting joins after the sorting, so it stays in the garden even where it touches the
    // house.
    if (shape == &house.care) beside.Add(house.planting);
    // Add returns the child just added, so OnHouse goes inside Neglect or Care and is shown and
    // hidden with it.
    ground.Add(InSeason(name, std::move(beside), false)).Add(InSeason("OnHouse", std::move(onHouse)));
  }
  // Care was added last, and OnHouse last within it, so the lamplight and the welcome go into
  // OnHouse. This depends on the order of the loop above, and has to be done before ground gets
  // further children.
  Prefab& care = ground.children.back();
  care.children.back().Add({.name = "Lamplight",
                            .layer = "Furniture",
                            .active = false,
                            .shape = house.lamplight,
                            .castsShadow = false});
  care.children.back().Add(
      {.name = "Welcome", .layer = "Furniture", .shape = house.welcome, .castsShadow = false});
  // The same light once more, directly under the ground, so that it can be shown while Care is
  // hidden.
  ground.Add({.name = "Lamps",
              .layer = "Furniture",
              .active = false,
              .shape = house.lamplight,
              .castsShadow = false});
  ground.Add(InSeason("SquadFlag", flag, false));
  ground.Add(Hedgehog({lot.path.left - 3.4f, kLawn, kLotFront - 0.9f}));
  ground.Add(Contractor({lot.drive.Middle(), kLawn + 0.05f, 14}, 20));
}

// The game shows it in winter. Around it enough is left to see what the roof is made of.
void AddSnow(Prefab& roofing, const Exterior& house) {
  Shape roof;
  // Only the part made of kRoof carries snow. It is used without a check, so each roofing needs
  // such a part.
  roof.parts.push_back(*house.roofing.Find(kRoof));
  Shape snow = SnowOnRoof(roof);
  snow.Add(house.ice);
  roofing.Add({.name = "Snow",
               .layer = roofing.layer,
               .active = false,
               .shape = std::move(snow),
               .castsShadow = false});
}

// Goes with the old surface, even if the rest of the house still waits.
void AddWear(Prefab& piece, const Shape& wear) {
  if (wear.Empty()) return;
  Prefab neglect{.name = "Neglect", .layer = piece.layer, .active = false};
  // InSeason puts everything on the Furniture layer, which would be wrong for a roof. So the layer
  // of the piece is set again on the worn shape and on its seasonal children, and none of them
  // casts a shadow.
  Prefab& worn = neglect.Add(InSeason("Worn", wear));
  worn.layer = piece.layer;
  worn.castsShadow = false;
  for (Prefab& part : worn.children) part.layer = piece.layer, part.castsShadow = false;
  piece.Add(std::move(neglect));
}

void FinishWalls(Prefab& walls, const Plan& plan, const Exterior& house) {
  const float height = storeyHeight * float(plan.Floors());
  // The house starts at 0 on all three axes, so its far corner is its width, height and depth.
  walls.AddAnchor("House_Anchor", {{}, {float(plan.Width()), height, houseDepth}});
  AddWear(walls, house.wornWalls);
}

void FinishSiding(Prefab& siding, const Plan&, const Exterior& house) {
  AddWear(siding, house.wornSiding);
}

void FinishWindows(Prefab& windows, const Plan&, const Exterior& house) {
  AddWear(windows, house.wornWindows);
}

void FinishRoof(Prefab& roofing, const Plan& plan, const Exterior& house) {
  const float width = float(plan.Width()), height = storeyHeight * float(plan.Floors()),
              rise = plan.style == "condo" ? 4.9f : 3;  // with its tank
  // Down into the ground, so that who stands before the house sees it above the buttons.
  roofing.AddAnchor("Roof_Anchor", {{-1, kLawn - 1, -1}, {width + 1, height + rise, houseDepth + 1}});
  AddSnow(roofing, house);
  AddWear(roofing, house.wornRoof);
}

void FinishPillars(Prefab& pillars, const Plan& plan, const Exterior& house) {
  // Wide enough for the garden to fit onto the screen, and deep enough for it to lie above the buttons.
  constexpr float below = 5.5f;
  const float around = plan.Floors() > 1 ? 8.4f : 7;
  pillars.AddAnchor("Foundation_Anchor", {{-around, kLawn - below, -around},
                                          {float(plan.Width()) + around, 0, houseDepth + around}});
  // Unlike under the ground, Care is active from the start here: the sound porch shows until the
  // game swaps it for the old one.
  pillars.Add(InSeason("Care", house.porch));
  pillars.Add({.name = "Neglect", .layer = pillars.layer, .active = false, .shape = house.oldPorch});
}

// One row for each piece cut from the exterior. The member pointer says which Shape to take; an
// empty skill means no first colour or material, and without a finish function the piece is
// written as Piece made it.
struct PieceKind {
  std::string_view name, object;  // "Wall", "exwall"; without an object it can't be renovated
  Shape Exterior::*shape;
  std::string_view skill = {}, tag = "Furniture";
  void (*finish)(Prefab& piece, const Plan& plan, const Exterior& house) = nullptr;
};
constexpr std::array<PieceKind, 7> kPieces = {
    {{"Wall", "exwall", &Exterior::walls, kWall, "Furniture", FinishWalls},
     {"Roofing", "exroofing", &Exterior::roofing, kRoof, "Roof", FinishRoof},
     {"Siding", "exsiding", &Exterior::siding, kSiding, "Furniture", FinishSiding},
     {"Pillars", "", &Exterior::pillars, "", "Foundation", FinishPillars},
     {"Windows", "exwindows", &Exterior::windows, kFrame, "Furniture", FinishWindows},
     {"Driveway", "exdriveway", &Exterior::driveway, kPaving},
     {"Ground", "", &Exterior::ground, "", "Furniture", FinishGround}}};

// The garden grows with the level: each adds its pieces to those before.
Prefab Yard(const Lists& lists, const std::string& name, const Exterior& house, const Looks& looks) {
  Prefab yard{.name = name, .tag = "Furniture", .layer = "Furniture"};
  Json levels = Json::array();
  Shape all;
  for (size_t level = 0; level < house.yard.size(); ++level) {
    std::string child = fmt::format("Level{}", level + 1);
    Prefab& pieces = yard.Add(child);
    // A copy, since AddSeasons takes parts out of it. The untouched original goes into all, so the
    // tap box also covers what shows only in one season.
    Shape things = house.yard[level];
    AddSeasons(pieces, things);
    AddSurfaces(pieces, things, looks);
    // Entry and child belong together by name: the first entry switches on Level1, the second
    // Level2. Renaming the children means renaming them here.
    levels.push_back({{"idList", {{{"enableStaging", child}}}}});
    all.Add(house.yard[level]);
  }
  yard.Add(InSeason("Neglect", house.oldBorder, false)).Add(InSeason("Worn", house.highGrass));
  yard.Add(InSeason("Care", house.border));  // the first house has no other
  yard.components.push_back(Renovation(lists, "exyardprops"));
  yard.components.push_back({{"type", "RenovationMaterialRoot"}, {"stagingIDs", levels}});
  yard.AddBox(FootOf(all));
  return yard;
}

Prefab WornYard(const Lists& lists, const std::string& name, const Exterior& house, const Looks& looks) {
  Shape things = house.wornYard;
  // The old border is part of the worn yard itself, while under Yard it is a child that starts
  // hidden.
  things.Add(house.oldBorder);
  Prefab yard = Piece(lists, name, "exyardpropsdil", things, looks);
  yard.Add(InSeason("Neglect", house.highGrass, false));
  return yard;
}

// In tones of the paint that the house was built with, which the sun has bleached.
Shape PaintedShingles(const Lists& lists, const Plan& plan, const Shape& worn) {
  constexpr Color cream{1, 0.92f, 0.78f, 1};
  constexpr float bleached = 0.3f;
  constexpr Color shaded = Grey(0.86f);
  const std::string& palette = lists.SkillWithId(kRoof).PaletteOf(1 + FirstMaterial(plan, kRoof));
  // Moves the paint 30 percent towards cream and then darkens it to 86 percent. White comes out as
  // about 0.86, 0.83 and 0.80. The colour has to parse, as the result is used unchecked.
  const Color paint = *Color::Parse(lists.PaletteNamed(palette).colors[size_t(FirstColor(plan, kRoof))]),
              old = engine::Lerp(paint, cream, bleached) * shaded;
  Shape painted;
  for (Part part : worn.parts) {
    if (part.material == kRoof) {
      // The tone is now in the corners, so the part becomes plain and no longer follows the paint
      // that a player picks.
      part.material = kPlain;
      for (Vertex& corner : part.corners) {
        // The corner colours keep their own shading; the product is cut off at 1, and alpha is
        // always 1.
        const Color tone = corner.color * old;
        corner.color = {std::min(tone.r, 1.f), std::min(tone.g, 1.f), std::min(tone.b, 1.f), 1};
      }
    }
    Shape one;
    one.parts.push_back(std::move(part));
    painted.Add(one);
  }
  return painted;
}

MadeFiles MakeHouse(const Lists& lists, const Plan& plan) {
  MadeFiles files;
  auto Write = [&](const Prefab& prefab) {
    for (auto& file : WritePrefab(prefab, kBundle)) files.push_back(std::move(file));
  };
  const Looks looks = FirstLooks(lists, plan);
  Exterior house = DrawExterior(plan);
  // Has to come before the loop, where FinishRoof hangs the worn shingles under the roofing.
  house.wornRoof = PaintedShingles(lists, plan, house.wornRoof);
  for (const PieceKind& kind : kPieces) {
    Prefab piece = Piece(lists, fmt::format("EX_0_{}_{}_01", kind.name, plan.Code()), kind.object,
                         house.*kind.shape, looks, kind.tag);
    if (!kind.skill.empty()) {
      piece.components[0]["firstColor"] = FirstColor(plan, kind.skill);
      piece.components[0]["firstMaterial"] = FirstMaterial(plan, kind.skill);
    }
    if (kind.finish) kind.finish(piece, plan, house);
    Write(piece);
  }
  Write(Yard(lists, fmt::format("EX_0_YardProps_{}_01", plan.Code()), house, looks));
  Write(WornYard(lists, fmt::format("EX_0_YardPropsDil_{}_01", plan.Code()), house, looks));
  return files;
}

// Money grows on it while nobody looks.
Prefab MoneyTree() {
  Prefab tree{.name = "Collectible_Tree", .tag = "SpecialStructure", .layer = "Furniture"};
  Vector3 place{-2.2f, kLawn, houseDepth + 2.6f};  // no part of the house takes its taps there
  Shape shape = land::Tree("oak", 8, 8).Moved({}, 0, 0.62f);
  constexpr std::array leaves = {"#F5B83D", "#FFD15F"};
  for (int i = 0; i < 16; ++i) {
    // Each coin turns by 2.4 radians from the last, about 137.5 degrees, so they don't line up in
    // columns. They climb from 1.9 to 3.55, and their distance from the trunk grows from 0.21 to
    // 1.25 at half height and falls to 0.47 at the top, which follows a round crown.
    float angle = float(i) * 2.4f, height = 1.9f + 0.11f * float(i);
    float away = 1.25f * std::sin(3.1f * (float(i) + 1) / 18);
    shape.Of(leaves[size_t(i % 2)])
        .Ball({std::cos(angle) * away, height, std::sin(angle) * away}, {0.11f, 0.11f, 0.05f}, 6);
  }
  Prefab look{.name = "Collectible_Tree", .layer = "Furniture", .at = place, .shape = shape};
  auto Effect = [](std::string name, Json particles) {
    // Each effect starts inactive. It becomes a child of the tree's look, so its height of 2.4
    // counts from the foot of the tree.
    particles["type"] = "ParticleSystem";
    return Prefab{.name = std::move(name), .at = {0, 2.4f, 0}, .active = false, .components = {particles}};
  };
  look.Add(Effect("FX_Leaf_1", {{"bursts", {{{"time", 0}, {"min", 14}, {"max", 18}}}},
                                {"shape", "Sphere"},
                                {"life", {{"min", 0.8}, {"max", 1.4}}},
                                {"speed", {{"min", 1}, {"max", 2.4}}},
                                {"gravity", 2},
                                {"size", {{"min", 0.12}, {"max", 0.24}}},
                                {"startColors", {"#7FAE4E", "#F5B83D"}}}));
  look.Add(Effect("FX_Tree_BeamGlow_1", {{"loops", true},
                                         {"rate", 8},
                                         {"shape", "Sphere"},
                                         {"shapeSize", {2, 2, 2}},
                                         {"life", {{"min", 0.8}, {"max", 1.6}}},
                                         {"speed", {{"min", 0.1}, {"max", 0.4}}},
                                         {"size", {{"min", 0.15}, {"max", 0.3}}},
                                         {"startColors", {"#FFE08A"}}}));
  Bounds extent = shape.Extent();
  tree.components.push_back({{"type", "RenovationType"}});
  tree.components.push_back({{"type", "QuillonTreeCollectScript"}});
  // The tree itself stays at the origin and only its look is moved to place, so the box has to be
  // moved by the same amount.
  tree.AddBox({extent.min + place, extent.max + place});
  tree.Add(std::move(look));
  return tree;
}

void AddHouses(const Lists& lists, Recipes& recipes) {
  recipes.push_back({.name = fmt::format("{}/Collectible_Tree", kBundle),
                     .make = [](const Made&) { return WritePrefab(MoneyTree(), kBundle); }});
  // The functions keep references to lists and plan and run later, so lists has to outlive the
  // recipes and its plans must not move in memory.
  for (const Plan& plan : lists.plans) {
    recipes.push_back({.name = fmt::format("{}/{}", kBundle, plan.File()),
                       .settings = plan.style,
                       .sources = {engine::SourceFile("content/lists/plans/" + plan.File() + ".txt")},
                       .make = [&lists, &plan](const Made&) { return MakeHouse(lists, plan); }});
  }
}

// Nothing here calls AddHouses directly; it is handed over by this constant when the program
// starts.
const RecipeBook exteriors{AddHouses};

}  // namespace
}  // namespace content::houses
