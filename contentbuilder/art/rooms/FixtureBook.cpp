// What belongs to a room and is renewed by skills: cabinets, appliances, baths, lamps, fireplaces.
#include <algorithm>
#include <functional>
#include <map>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/signatures/Signatures.h"
#include "engine/base/Strings.h"

namespace content::rooms {
namespace {

// On the wall over a set's pieces.
Shape HungOver(const FurnitureSet& set, const PlanRoom& room, int level, int look) {
  // The order of these cases does not matter, as each asks for another set. Whatever matches none
  // gets an empty shape, which Furniture leaves out.
  if (set.name == "Cabinets") return furniture::WallCabinets(room.width, level, look == 1);
  if (set.name == "Appliances" && room.kind == "KT" && level >= 4) return furniture::Hood();
  if (set.name == "Fireplace") return furniture::Chimney(level);
  if (set.name == "Plumbing") return furniture::BathroomMirror(level);
  return {};
}

// Low walls would show what stands in them.
Shape BeforeWall(const Shape& shape) {
  // Depth shrinks by as much as the shape moves, so its back comes forward and a point at depth 1
  // stays put: 0 becomes 0.09, 0.6 becomes 0.09 + 0.91 * 0.6 = 0.636, and 1 remains 1.
  constexpr float ahead = 0.09f;
  Shape moved;
  moved.Add(shape, engine::Placement({0, 0, ahead}, {}, {1, 1, 1 - ahead}));
  return moved;
}

using Drawing = std::function<Shape(const PlanRoom&, int level, int look)>;

// The keys also decide which sets become furniture at all: AddFurniture skips a set without an
// entry, so the lookup in Draw finds one for every piece. A new kind of fixture starts here.
const std::map<std::string, Drawing>& Drawings() {
  static const std::map<std::string, Drawing> drawings = {
      {"Cabinets", [](const PlanRoom& room, int level,
                      int look) { return furniture::Cabinets(room.width, level, look == 1); }},
      {"Countertops", [](const PlanRoom& room, int, int) { return furniture::Countertop(room.width); }},
      {"Appliances",
       [](const PlanRoom& room, int level, int) {
         return BeforeWall(room.kind == "LD" ? furniture::LaundryAppliances(level)
                                             : furniture::KitchenAppliances(level));
       }},
      {"Plumbing", [](const PlanRoom&, int level, int) { return furniture::Plumbing(level); }},
      {"Fireplace", [](const PlanRoom&, int level, int) { return furniture::Fireplace(level); }},
      {"Lighting", [](const PlanRoom&, int level, int) { return furniture::CeilingLamp(level); }}};
  return drawings;
}

// What has served too long stands askew.
Shape Sagging(const Shape& shape) {
  // The turn is around the origin and not the shape's own middle, so what lies further out rises
  // or sinks more.
  Shape tilted;
  tilted.Add(shape, {}, {0, 0, 1.2f});
  return tilted;
}

// By its last screw.
Shape Dangling(const Shape& shape) {
  constexpr float falls = 9;
  // The corner with the greatest x and y is moved to the origin, the shape is turned there and
  // then put back. That corner thus keeps its place while the rest swings around it. Depth needs
  // no shift, since a turn around z leaves it alone.
  const Vector3 screw = shape.Extent().max;
  Shape tilted;
  tilted.Add(shape.Moved({-screw.x, -screw.y, 0}), {screw.x, screw.y, 0}, {0, 0, falls});
  return tilted;
}

// Room and set are copies, so a recipe can keep a piece after the loops that found it are done.
// Numbers from 1 up run through the looks of a level before they go on to the next level.
struct Piece {
  std::string object;
  PlanRoom room;
  FurnitureSet set;
  int number;  // 0 is run down

  bool IsWorn() const { return number == 0; }
  bool Is(std::string_view name) const { return set.name == name; }
};

// Kept apart because Furniture hangs the second on a hook of its own, while both count for the
// box.
struct Drawn {
  Shape standing, hung;
};

// What is worn stands askew, and some of it works no more.
Drawn Draw(const Piece& piece, int level, int look) {
  // Level 0 asks for the drawing of a thing out of use. What hangs above it is still drawn at the
  // real level, which is 1 for a worn piece.
  const bool isOut =
      piece.IsWorn() && (piece.Is("Fireplace") || piece.Is("Lighting") || piece.Is("Plumbing"));
  Shape standing = Drawings().at(piece.set.name)(piece.room, isOut ? 0 : level, look),
        hung = HungOver(piece.set, piece.room, level, look);
  if (piece.Is("Appliances")) {
    // Measured before the shade is added, which would otherwise count as part of the appliances.
    // The factor of 0 for y brings the middle down to the floor.
    const Bounds extent = standing.Extent();
    FootShade(standing, extent.Center() * Vector3{1, 0, 1}, extent.Size().x, extent.Size().z);
  }
  // A worn lamp is not tilted, so the glow that AddGlow hangs straight below it still fits.
  if (!piece.IsWorn() || piece.Is("Lighting")) return {standing, hung};
  hung = Sagging(hung);
  // Worn wall cabinets are turned twice, by 1.2 and then by 9, so they hang at 10.2 while the
  // cabinets below stand at 1.2.
  return {Sagging(standing), piece.Is("Cabinets") && !hung.Empty() ? Dangling(hung) : hung};
}

Prefab IslandShade() {
  // The mesh of the shade is one unit wide and deep, so the scale is its size: 0.9 + 0.8 = 1.7
  // deep, which is 0.4 more on either side than 0.9.
  constexpr float around = 0.8f, overRugs = 0.034f;
  return ShadeBelow({0, overRugs, furniture::kIslandZ}, furniture::kIslandWidth + around, 0.9f + around);
}

// Of the lamp over it.
Shape LightOnIsland() {
  // The light ends 0.05 before the sides of the island, so that it does not float beyond them, and
  // lies 0.008 above the top so that the two surfaces do not coincide.
  constexpr float half = furniture::kIslandWidth / 2 - 0.05f, deep = 0.44f, above = 0.008f, soft = 0.5f;
  Shape light;
  FloorPicture(light.Of(furniture::kRoomLamplight), {-half, furniture::kIslandZ - deep},
               {half, furniture::kIslandZ + deep}, furniture::kCounterHeight + above);
  // The shape has just one part so far, the picture added above.
  for (Vertex& corner : light.parts[0].corners) corner.color.a = soft;
  return light;
}

// The light of a bare bulb, which is seen from all sides.
void AddGlow(Prefab& lamp) {
  // Four upright pictures, a quarter turn apart, cross in the middle of the bulb. Each replaces
  // the pale material from LampGlow with the amber one.
  constexpr float wide = 1.1f, high = -0.85f;
  for (float turn : {45.f, 135.f, 225.f, 315.f})  // they lie over each other
    lamp.Add(LampGlow({0, high, 0}, {wide, wide}, turn)).materials = {"art/lamplight"};
}

// On the floor before the fire, and on the wall around it.
Shape FireGlow() {
  constexpr float wall = 0.13f, overRugs = 0.045f, half = 2, behind = -0.9f, far = 2.9f, high = 2.7f;
  Shape glow;
  // The floor picture must come first: the loop below rewrites the picture coordinates of all
  // corners there are, and those of the wall should stay whole.
  FloorPicture(glow.Of(furniture::kRoomLamplight), {-half, wall}, {half, far}, overRugs);
  for (Vertex& corner : glow.parts[0].corners)
    corner.uv.y = (corner.position.z - behind) / (far - behind);  // the wall cuts it
  // Reaching from -1.1 to 2.7, the picture has its bright middle at a height of 0.8. It joins the
  // same part as the floor's, so the loop below tints both.
  constexpr float wide = 2.5f, low = -1.1f;
  FrontPicture(glow, {-wide, low}, {wide, high}, wall);
  for (Vertex& corner : glow.parts[0].corners) corner.color = {1, 0.95f, 0.8f, 1};
  return glow;
}

// Nobody lights a fire before the first work is done.
void AddHearth(Prefab& fireplace, int level) {
  Prefab fire{.name = "Fire", .layer = "Furniture", .shape = furniture::Flames(level), .castsShadow = false};
  // The glow is a child of the fire and not of the fireplace, so that both can be switched
  // together.
  fire.Add({.name = "Glow", .layer = "Furniture", .shape = FireGlow(), .castsShadow = false});
  fireplace.Add(std::move(fire));
  // Whoever furnishes the room puts something on the shelf.
  fireplace.Add({.name = signatures::SignaturePlace{.kind = "Mantel"}.AnyName(),
                 .layer = "Furniture",
                 .at = {0, furniture::kMantelHeight, 0}});
  // At this level the mantel gets no nest. Everything that all levels share must be added before
  // this line.
  if (level == 3) return;
  Prefab nest = Thing("nest", {-0.76f, furniture::kMantelHeight, 0.36f}, 90);
  nest.name = "Nest";
  nest.layer = "Furniture";
  // It starts hidden, so something has to switch it on before it is seen.
  nest.active = false;
  fireplace.Add(std::move(nest));
}

// Shines while somebody may tap the worktops.
void AddWorktopGlow(Prefab& worktops, const Piece& piece) {
  // Draw tilts worn worktops, so their glow and edges need the same tilt or they would cut through
  // the top.
  auto Fitting = [&](const Shape& light) { return piece.IsWorn() ? Sagging(light) : light; };
  Prefab glow{.name = "Glow",
              .layer = "Furniture",
              .active = false,
              .shape = Fitting(furniture::CountertopGlow(piece.room.width)),
              .castsShadow = false};
  glow.Add({.name = "Edges",
            .layer = "Furniture",
            .shape = Fitting(furniture::CountertopEdges(piece.room.width)),
            .castsShadow = false});
  worktops.Add(std::move(glow));
}

// Runs after the surfaces have been added, because it goes through the children that are there by
// then.
void AddLight(Prefab& furniture, const Piece& piece, int level) {
  if (piece.Is("Lighting")) {
    if (piece.IsWorn()) AddGlow(furniture);
    // Covers the lamp's own parts as well as the glows added just before, so neither throws a
    // shadow on the room.
    for (Prefab& part : furniture.children) part.castsShadow = false;
  }
  if (piece.Is("Cabinets")) {
    furniture.Add(IslandShade());
    furniture.Add({.name = "WorktopShade",
                   .layer = "Furniture",
                   .shape = furniture::ShadeBelowWorktops(piece.room.width, level),
                   .castsShadow = false});
  }
  if (piece.Is("Countertops")) AddWorktopGlow(furniture, piece);
  // This light is flat and lies close above a level top, so it would not fit a worn one, which is
  // tilted.
  if (piece.Is("Countertops") && !piece.IsWorn())
    furniture.Add(
        {.name = "Lamplight", .layer = "Furniture", .shape = LightOnIsland(), .castsShadow = false});
  if (piece.Is("Fireplace")) AddHearth(furniture, level);
}

Prefab Furniture(const Lists& lists, const Piece& piece) {
  // The number holds both level and look. With two looks, number 1 is level 1 look 0, number 2 is
  // level 1 look 1, and number 5 gives first = 4, so level 3 look 0. A worn piece counts as number
  // 1. The skill needs at least one look, for its count is a divisor.
  const Skill& skill = lists.SkillWithId(piece.set.skill);
  const int looks = int(skill.looks.size()), first = std::max(1, piece.number) - 1, level = first / looks + 1,
            look = first % looks;
  // Worn pieces and fireplaces stay dull. The flag must steer both the polished shape and the
  // glazed material below, which belong together.
  const bool isWorn = piece.IsWorn(), isGlazed = !isWorn && !piece.Is("Fireplace");
  const auto [standing, hung] = Draw(piece, level, look);
  Shape all = standing;
  all.Add(hung);

  Prefab furniture{.name = piece.object, .tag = "Furniture", .layer = "Furniture"};
  // What stands before the first underscore is joined with the set's name in small letters: KT and
  // Cabinets give ktcabinets. A name without an underscore is taken whole.
  const std::string key = piece.object.substr(0, piece.object.find('_')) + piece.set.name;
  furniture.components.push_back(Renovation(lists, engine::ToLower(key)));
  furniture.components.push_back({{"type", "RenovationMaterialRoot"}});
  furniture.AddBox(all.Extent());
  // Used for standing and hung parts alike, so both wear the same look. The tinted part takes the
  // skill's material, with the worn one and surface 0 for number 0.
  auto AddParts = [&](Prefab& parent, const Shape& parts) {
    const std::string tint(kTint);
    AddSurfaces(parent, isGlazed ? furniture::Polished(parts) : parts,
                {{tint, isWorn ? skill.WornMaterial(1) : skill.Material(level, 0, look)},
                 {std::string(kPlain), std::string(isGlazed ? kGlazed : kPlain)}},
                {{tint, skill.Surface(isWorn ? 0 : level, look)}});
  };
  AddParts(furniture, standing);
  if (!hung.Empty()) {  // the game shows it only together with the wall beside its place
    // The hook lies at half the storey's height and at the back of what hangs. The shape is moved
    // back by the hook and each child is placed on it, so nothing shifts in the room, but the
    // child's own position now tells where it hangs.
    const Vector3 hook{0, storeyHeight / 2, hung.Extent().min.z};
    // Only a basket for the children that AddParts makes. They are moved to the furniture one by
    // one, and the basket is dropped.
    Prefab parts{.layer = furniture.layer};
    AddParts(parts, hung.Moved(-hook));
    for (Prefab& part : parts.children) {
      part.at = hook;
      furniture.Add(std::move(part));
    }
  }
  AddLight(furniture, piece, level);
  // Taken from the shapes alone, so glows, shades and what stands on the mantel do not enlarge it.
  Bounds anchor = all.Extent();
  if (piece.Is("Countertops"))  // the island's alone: the middle of all hangs between them
    anchor = {{-furniture::kIslandWidth / 2, furniture::kCounterHeight - 0.05f, furniture::kIslandBack},
              {furniture::kIslandWidth / 2, furniture::kCounterHeight, furniture::kIslandFront}};
  furniture.AddAnchor("Anchor", anchor);
  return furniture;
}

// Rooms of several plans may name the same object. The first one found decides its room and set,
// and with them its width.
void AddFurniture(const Lists& lists, Recipes& recipes) {
  std::map<std::string, Piece> pieces;
  for (const Plan& plan : lists.plans) {
    for (const PlanRoom& room : plan.rooms) {
      for (const FurnitureSet& set : lists.Room(room.kind).sets) {
        if (!Drawings().contains(set.name)) continue;
        for (const Collection& collection : Collections(lists, room, set)) {
          // The last two characters must be digits: a name that ends in 03 gives 3, and 00 gives
          // the worn piece. Anything else makes stoi throw.
          int number = std::stoi(collection.object.substr(collection.object.size() - 2));
          pieces.emplace(collection.object, Piece{collection.object, room, set, number});
        }
      }
    }
  }
  for (const auto& [object, piece] : pieces) {
    recipes.push_back({.name = "furniture-interior/" + object,
                       .settings = piece.set.name == "Lighting" ? "lamps 2"
                                   : piece.Is("Countertops")    ? "outline 3"
                                   : piece.Is("Plumbing")       ? "mirror 2"
                                   : piece.Is("Cabinets")       ? "fronts 3"
                                   : piece.Is("Appliances")     ? "brass 1"
                                                                : "",
                       .rows = {"plans", "rooms", "skills"},
                       .make = [&lists, piece = piece](const Made&) {
                         // The piece is a copy, since the map is gone when this runs, but the
                         // lists are a reference and must still be there.
                         return WritePrefab(Furniture(lists, piece), "furniture-interior");
                       }});
  }
}

// Stands wherever the game finds no object of a name: a box that nobody has unpacked yet.
void AddDefault(Recipes& recipes) {
  recipes.push_back({.name = "furniture-interior/default", .make = [](const Made&) {
                       Prefab box{.name = "default", .tag = "Furniture", .layer = "Furniture"};
                       box.shape.Of("#D9B27C").SoftBox({-0.35f, 0, -0.3f}, {0.35f, 0.5f, 0.3f}, 0.02f);
                       // A strip across the middle that is slightly larger than the box, by 0.01
                       // at the sides and 0.005 on top, so that it shows on the surface.
                       box.shape.Of("#EAD2A6").Box({-0.36f, 0.2f, -0.05f}, {0.36f, 0.505f, 0.05f});
                       box.components.push_back({{"type", "RenovationType"}});
                       // Needs the finished shape, so it comes after both boxes are drawn.
                       box.AddBox(box.shape.Extent());
                       return WritePrefab(box, "furniture-interior");
                     }});
}

const RecipeBook fixtures{AddFurniture};
// A book of its own, as this recipe needs no lists.
const RecipeBook fallback{AddDefault};

}  // namespace
}  // namespace content::rooms
