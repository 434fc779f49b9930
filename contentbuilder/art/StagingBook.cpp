// Staging: the items in every style, and the sets that furnish whole rooms with them.
#include <fmt/format.h>

#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Furnishings.h"
#include "contentbuilder/art/Items.h"
#include "contentbuilder/art/Joinery.h"
#include "contentbuilder/art/Models.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/RoomDecor.h"
#include "contentbuilder/art/Sources.h"
#include "contentbuilder/art/StagingLayout.h"
#include "contentbuilder/art/Upholstery.h"
#include "engine/base/Strings.h"

namespace content {
namespace {

const std::string kBundle = "furniture-staging";

// Both the prefabs and the mesh files get their names here, so they agree. Every material but
// kTint and kGlazed ends in "_fixed", so a shape may have just one such part, or two meshes would
// share a name.
std::string MeshName(const Item& item, const Style& style, std::string_view material) {
  return ShapeName(item, style) + (material == kTint ? "" : material == kGlazed ? "_glazed" : "_fixed");
}

// Rugs lie, pictures hang, and lamps stand on something.
bool HasFoot(const Item& item, const Shape& shape) {
  // What rises no higher than this counts as lying flat and gets no shade.
  constexpr float flat = 0.12f;
  return !item.IsDecor() && item.place != "hung" && item.place != "counter" && shape.Extent().max.y > flat;
}

// Width and depth go straight into the scale, so they come out right for a mesh that is one unit
// wide and deep.
Prefab Patch(const Vector3& at, float width, float depth) {
  return {.name = "Shade",
          .layer = "Furniture",
          .at = at,
          .scale = {width, 1, depth},
          .mesh = "art/foot_shade",
          .materials = {"art/soft_shadow"},
          .castsShadow = false};
}

// Only where it stands: the leaves of a plant reach far beyond its pot.
Prefab ShadeBelow(const Shape& thing) {
  // The margin is for both sides together: a pot 0.4 wide gets a patch of 0.66, which is 0.13 more
  // at either edge. The shape has to reach the floor, with at least one corner at 0.2 or lower, as
  // the foot is read below without asking whether there is one.
  constexpr float around = 0.26f, overRugs = 0.034f, low = 0.2f;
  std::optional<Bounds> foot;
  for (const Part& part : thing.parts)
    for (const Vertex& corner : part.corners) {
      if (corner.position.y > low) continue;
      if (!foot) foot = Bounds{corner.position, corner.position};
      foot->Include(corner.position);
    }
  const Vector3 size = foot->Size(), middle = foot->Center();
  return Patch({middle.x, overRugs, middle.z}, size.x + around, size.z + around);
}

// On the wall behind it, and on the floor below one that stands there.
void AddGlow(Prefab& lamp, const Bounds& extent) {
  // The pool lies at 0.037, just above the 0.034 of the dark patch from ShadeBelow, so the two
  // never share a plane.
  constexpr float shade = 0.2f, wide = 2.3f, high = 2.2f, pool = 2.1f, overRugs = 0.037f, tall = 1;
  Prefab glow{.name = "Glow",
              .layer = "Furniture",
              .at = {0, extent.max.y - shade, 0},
              .scale = {wide, high, 1},
              .mesh = "art/lamp_glow",
              .materials = {"art/lamplight"},
              .castsShadow = false};
  lamp.Add(glow);
  // A lamp whose top is below 1 gets the glow on the wall and no pool on the floor.
  if (extent.max.y < tall) return;
  // The same object is changed and added a second time; tilted by -90 it lies flat instead of
  // standing.
  glow.at.y = overRugs;
  glow.tilt = -90;
  glow.scale = {pool, pool, 1};
  lamp.Add(glow);
}

// What nobody colours has those of the style.
Prefab InAccents(Prefab object, const Style& style) {
  // One material for each part, in the order of the parts. The list has to be empty before, or the
  // pairs would shift.
  for (const Part& part : object.shape.parts)
    object.materials.push_back(part.material == kPlain    ? style.Accents()
                               : part.material == kGlazed ? style.GlazedAccents()
                                                          : part.material);
  return object;
}

// The item itself shows the colour; what has its own hangs below it.
Prefab ItemObject(const Item& item, const Style& style) {
  const Shape& shape = ItemShape(item, style);
  Prefab object{.name = item.ObjectName(style), .tag = "Furniture", .layer = "Furniture"};
  object.components.push_back({{"type", "RenovationType"},
                               {"isStaging", true},
                               {"size", "Medium"},
                               {"RenoCapabilityString", "Staging"}});
  const std::string product = item.ProductId(style);
  // An item without a product in this style goes without this component.
  if (!product.empty()) {
    object.components.push_back(
        {{"type", "RavurerPropProperties"}, {"ID", item.PropId(style)}, {"ProductId", product}});
  }
  object.AddBox(shape.Extent());
  // A shape with no tinted part leaves the object itself without a mesh; then only its children
  // are seen.
  if (shape.Find(kTint)) {
    object.mesh = MeshName(item, style, kTint);
    object.materials = {style.Material(item.palette, 0)};
  }
  // These children name their meshes but do not carry them. MakeItem writes the files, under names
  // from the same MeshName.
  for (const auto& [name, material, look] :
       {std::tuple{"Fixed", kPlain, style.Accents()}, {"Glazed", kGlazed, style.GlazedAccents()}})
    if (shape.Find(material))
      object.Add(
          {.name = name, .layer = "Furniture", .mesh = MeshName(item, style, material), .materials = {look}});
  if (HasFoot(item, shape)) object.Add(ShadeBelow(shape));
  if (item.name == "Rug" || item.name == "Runner" || item.name == "Bath Mat")
    object.Add({.name = "Pile", .layer = "Furniture", .shape = Pile(shape), .castsShadow = false});
  // The name alone decides about pile and glow, so renaming an item can take them away or add
  // them.
  if (item.name.ends_with("Lamp")) AddGlow(object, shape.Extent());
  if (item.Base() == "LR_TV")
    object.Add({.name = "Picture",
                .layer = "Furniture",
                .shape = TelevisionPicture(shape.Extent()),
                .materials = {"art/television"},
                .castsShadow = false});
  if (item.Base() == "DR_Table") {
    // A table longer in x gets a centrepiece of half that length: 2 gives 1. A square one, or one
    // longer in z, gets 0.42 of x, so 1.2 gives about 0.5.
    const Vector3 size = shape.Extent().Size();
    object.Add(InAccents({.name = "Laid",
                          .layer = "Furniture",
                          .at = {0, shape.Extent().max.y, 0},
                          .shape = Polished(Centrepiece(size.x > size.z ? size.x / 2 : size.x * 0.42f))},
                         style));
  }
  return object;
}

// Each style gets a prefab of its own, but styles whose shape has the same name share the meshes,
// which are written for the first of them. Each part becomes a mesh file by itself, as ItemObject
// refers to them singly.
MadeFiles MakeItem(const Lists& lists, const Item& item) {
  MadeFiles files;
  std::set<std::string> known;
  for (const Style& style : lists.styles) {
    for (auto& file : WritePrefab(ItemObject(item, style), kBundle)) files.push_back(std::move(file));
    if (!known.insert(ShapeName(item, style)).second) continue;
    for (const Part& part : ItemShape(item, style).parts) {
      Shape alone;
      alone.parts.push_back(part);
      files.push_back(WriteMesh(alone, kBundle, MeshName(item, style, part.material)));
    }
  }
  return files;
}

Prefab SignatureObject(std::string_view kind, const Style& style) {
  Shape shape = Polished(DrawSignature(kind, style.skill)), patches;
  // The dark patches below all furniture are one mesh, which is drawn at once.
  if (const Part* part = shape.Find("art/soft_shadow")) patches.parts.push_back(*part);
  // Comes after the copy above, since Find points into this very list and erasing would pull the
  // part from under it.
  std::erase_if(shape.parts, [](const Part& part) { return part.material == "art/soft_shadow"; });
  // A pet's head would darken its white chest.
  Prefab object = InAccents({.name = SignaturePlace{.kind = kind}.ObjectName(style),
                             .layer = "Furniture",
                             .shape = shape,
                             .castsShadow = !patches.Empty() && kind != "Friend"},
                            style);
  // Every six corners in a row are one patch, so 18 corners give three. Their number must be a
  // multiple of six, or the last slice would run past the end. Each is measured and replaced by
  // the common mesh, scaled to its size.
  constexpr size_t corners = 6;
  for (size_t i = 0; !patches.Empty() && i < patches.parts[0].corners.size(); i += corners) {
    Shape one;
    const auto first = patches.parts[0].corners.begin() + std::ptrdiff_t(i);
    one.parts.push_back({std::string(kPlain), {first, first + corners}});
    const Vector3 size = one.Extent().Size();
    object.Add(Patch(one.Extent().Center(), size.x, size.z));
  }
  return object;
}

Prefab HallObject(const Lists& lists, const HallPiece& piece, const Style& style) {
  // Makes an item as in a staged room, then takes away its tag and components, so it no longer
  // passes for staging. Also returns its height before scaling. The base has to be in the list, as
  // the result of the search is used unchecked.
  auto Model = [&](std::string_view base) {
    const Item& item = *std::ranges::find(lists.items, base, &Item::Base);
    Prefab model = ItemObject(item, style);
    model.tag.clear(), model.components.clear();
    return std::pair(std::move(model), ItemShape(item, style).Extent().max.y);
  };
  Prefab object{.name = SignaturePlace{.kind = piece.kind}.ObjectName(style), .layer = "Furniture"};
  auto [model, high] = Model(piece.item);
  model.scale = Vector3::One() * piece.size;
  object.Add(std::move(model));
  if (piece.on.empty()) return object;
  Prefab thing = Model(piece.on).first;
  // The top of the lower piece after scaling: 0.8 high at size 1.25 puts the thing at 1. It hangs
  // from the object and not from the scaled model, so it keeps its own size.
  thing.at.y = high * piece.size;
  object.Add(std::move(thing));
  return object;
}

Prefab BareRoom(const std::string& name) {
  Prefab bare{.name = name, .tag = "Furniture", .layer = "Furniture"};
  bare.components.push_back({{"type", "RenovationType"},
                             {"isStaging", true},
                             {"piecemeal", true},
                             {"size", "Medium"},
                             {"RenoCapabilityString", "Staging"}});
  // Must stay the second component: SetObject writes its list of items into components[1].
  bare.components.push_back({{"type", "RenovationMaterialRoot"}});
  return bare;
}

// Stands among a set's items, but belongs to none: so it is neither counted nor coloured.
void AddFixed(Prefab& set, const std::string& name, const Shape& shape, float turn, const Vector3& at = {}) {
  // The shape comes in the room's unturned coordinates. It is moved back by the same distance that
  // the object is moved out, so it looks unmoved while its origin lies at the given point. With
  // that point at x = 2, a corner at x = 2 goes to 0 in the mesh. The point is turned too, as the
  // object's own turn does not reach its position.
  set.Add({.name = name,
           .layer = "Furniture",
           .at = engine::Quaternion::FromEuler({0, turn, 0}) * at,
           .turn = turn,
           .shape = shape.Moved(-at)});
}

// The game shows what hangs there only together with the walls beside these points.
Vector3 OnSideWall(const RoomShell& shell, float along) {
  // The sign of seen chooses the side; the height is the middle of the storey.
  return {shell.seen * shell.half, storeyHeight / 2, along};
}
Vector3 OnOuterWall(const RoomShell& shell) {
  return {0, storeyHeight / 2, -shell.deep};
}

// Where there is room for him.
void AddContractor(Prefab& set, const std::optional<Vector3>& place, float turn) {
  // The place is in unturned coordinates like the shapes, so it is turned here; he himself is
  // turned 20 degrees further.
  if (place) set.Add(Contractor(engine::Quaternion::FromEuler({0, turn, 0}) * *place, turn + 20));
}

// Nothing to stage with, just what the last owners left, and then the tools of those who work there.
Prefab RunDownRoom(const Lists& lists, const std::string& name, const PlanRoom& room) {
  Prefab bare = BareRoom(name);
  const RoomShell shell = ShellOf(lists, room);
  const OldRoom old = Leftovers(shell);
  // Layouts have the outer wall at negative z. Rooms at the front are turned half round as a
  // whole, so nothing before this needs to know the difference.
  const float turn = room.front ? 180 : 0;
  const Vector3 outer = OnOuterWall(shell), side = OnSideWall(shell, -shell.deep);
  // The tuples hold pointers, which spares copying the shapes.
  for (const auto& [part, shape, at] : {std::tuple{"OldWalls", &old.walls, outer},
                                        {"OldCorner", &old.corner, side},
                                        {"OldWallLight", &old.wallLight, outer},
                                        {"OldCornerLight", &old.cornerLight, side}}) {
    if (shape->Empty()) continue;
    AddFixed(bare, part, *shape, turn, at);
    bare.children.back().castsShadow = false;  // their wall may be out of the way
  }
  AddFixed(bare, "OldFloor", old.floor, turn);
  if (!old.light.Empty()) AddFixed(bare, "OldLight", old.light, turn);
  AddFixed(bare, "Work", WorkInProgress(shell), turn);
  // The work starts switched off. This line has to follow its AddFixed directly, because back()
  // means the last child added, and the contractor below may become the next one.
  bare.children.back().active = false;
  AddContractor(bare, old.freePlace, turn);
  return bare;
}

// Holds its own strings and room, since AddSet copies it into a recipe that runs long after the
// loops that made it.
struct SetOrder {
  std::string name, items;
  PlanRoom room;
};

// The set is one object for all styles; its items are those of the first one, and the game puts others in
// their place.
Prefab SetObject(const Lists& lists, const SetOrder& order) {
  const Style& style = lists.styles.front();
  const RoomShell shell = ShellOf(lists, order.room);
  const std::vector<Placed> placed = Furnish(lists.ItemsOf(order.items), shell, style);
  Prefab set = BareRoom(order.name);
  const float width = float(order.room.width), turn = order.room.front ? 180 : 0;
  const engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
  std::vector<std::string> paths;
  std::map<std::string, int> count;
  for (const Placed& piece : placed) {
    Prefab object = ItemObject(*piece.item, style);
    object.at = around * piece.at;
    // Keeps the angle below a full turn: 270 and 180 make 450, which becomes 90.
    object.turn = std::fmod(piece.turn + turn, 360.f);
    // Siblings with equal names are told apart by number in the paths only: the first is "Chair",
    // the second "Chair#2", while both objects keep the plain name.
    int number = ++count[object.name];
    paths.push_back(number == 1 ? object.name : fmt::format("{}#{}", object.name, number));
    set.Add(std::move(object));
  }
  Json stagingItems = Json::array();
  // Leads from an index in placed to the entry in stagingItems, which differ once decor comes
  // between. With a sofa, a cushion on it and a table, the table is 2 in placed but entry 1. A
  // piece must come after the one it belongs to, or at() throws.
  std::map<int, size_t> entryOf;
  for (size_t i = 0; i < placed.size(); ++i) {
    if (placed[i].belongsTo >= 0) {
      stagingItems[entryOf.at(placed[i].belongsTo)]["decorItems"].push_back(paths[i]);
      continue;
    }
    entryOf[int(i)] = stagingItems.size();
    stagingItems.push_back({{"baseItem", paths[i]}, {"decorItems", Json::array()}});
  }
  set.components[1]["stagingItems"] = stagingItems;
  const Decorated rest = Trimmings(shell, order.items, placed, style);
  if (!rest.things.Empty()) AddFixed(set, "Fixed", rest.things, turn);
  if (!rest.light.Empty()) AddFixed(set, "Light", rest.light, turn);
  if (!rest.hung.Empty()) AddFixed(set, "Hung", rest.hung, turn, OnSideWall(shell, 0));
  if (!rest.opposite.Empty())
    AddFixed(set, "Opposite", rest.opposite, turn, {-shell.seen * shell.half, storeyHeight / 2, 0});
  const float half = shell.half, deep = shell.deep;
  // These lights are drawn as if for a wall at the origin, so they are first moved and turned into
  // the room; AddFixed then puts their origin at half the storey's height. For the side wall the
  // turn is 270 degrees when seen is 1 and 90 when it is -1.
  for (const auto& [name, shape, at, inwards] :
       {std::tuple{"OuterLight", &rest.outerLight, Vector3{0, 0, -deep}, 0.f},
        {"SeenLight", &rest.seenLight, Vector3{shell.seen * half, 0, 0}, 180 + 90 * shell.seen}}) {
    if (shape->Empty()) continue;
    AddFixed(set, name, shape->Moved(at, inwards), turn, at + Vector3{0, storeyHeight / 2, 0});
    set.children.back().castsShadow = false;
  }
  if (!rest.sunnyLight.Empty()) {
    AddFixed(set, "SunnyLight", rest.sunnyLight, turn,
             {rest.sunnyLight.Extent().Center().x, storeyHeight / 2, 0});
    set.children.back().castsShadow = false;
  }
  // Only a named place with no mesh, under a name that takes no style. The added 360 keeps a
  // negative turn positive, since fmod keeps the sign: -90 becomes 270.
  for (const SignaturePlace& place : rest.signatures)
    set.Add({.name = place.AnyName(),
             .layer = "Furniture",
             .at = around * place.at,
             .turn = std::fmod(place.turn + turn + 360, 360.f),
             .scale = place.scale});
  AddContractor(set, rest.freePlace, turn);
  // The box stays 0.15 inside the room on each side, so a width of 4 gives -1.85 to 1.85; the
  // anchor takes the full width and depth.
  set.AddBox(
      {{-width / 2 + 0.15f, 0, -roomDepth / 2 + 0.15f}, {width / 2 - 0.15f, 2, roomDepth / 2 - 0.15f}});
  set.AddAnchor("Anchor", {{-width / 2, 0, -roomDepth / 2}, {width / 2, 2.4f, roomDepth / 2}});
  return set;
}

void AddSet(const Lists& lists, const SetOrder& order, const std::string& models, Recipes& recipes) {
  // The settings are the models of all items, as a set may hold many of them. The function copies
  // the order but only refers to the lists, which must outlive the recipes.
  recipes.push_back(
      {.name = kBundle + "/" + order.name,
       .version = "staging 201",
       .settings = models,
       .rows = {"items/" + order.items + "_", "plans", "rooms", "styles/" + lists.styles.front().skill},
       .make = [order, &lists](const Made&) { return WritePrefab(SetObject(lists, order), kBundle); }});
}

void AddStaging(const Lists& lists, Recipes& recipes) {
  const Json book = RecipeFile("models").at("items");
  for (const Item& item : lists.items) {
    // Takes just this item's entry from the book; an item without one ends in an exception here.
    // The function refers to the item in its list, so that list must not change before the recipes
    // have run.
    recipes.push_back({.name = kBundle + "/" + item.Base(),
                       .version = "item 97",
                       .settings = book.at(item.Base()).dump(),
                       .rows = {"items/" + item.Base(), "styles"},
                       .make = [&lists, &item](const Made&) { return MakeItem(lists, item); }});
  }
  for (const Style& style : lists.styles)
    for (std::string_view kind : kSignatures)
      recipes.push_back({.name = kBundle + "/" + SignaturePlace{.kind = kind}.ObjectName(style),
                         .version = "signature 37",
                         .rows = {"styles/" + style.skill},
                         .make = [&style, kind](const Made&) {
                           return WritePrefab(SignatureObject(kind, style), kBundle);
                         }});
  std::string models = book.dump();
  for (const Style& style : lists.styles)
    for (const HallPiece& piece : kHallPieces)
      recipes.push_back({.name = kBundle + "/" + SignaturePlace{.kind = piece.kind}.ObjectName(style),
                         .version = "hall 1",
                         .settings = models,
                         .rows = {"items", "styles/" + style.skill},
                         .make = [&, piece](const Made&) {
                           return WritePrefab(HallObject(lists, piece, style), kBundle);
                         }});
  // Several plans can have rooms that lead to the same name; the first one met is built, and the
  // later ones are passed over.
  std::set<std::string> known;
  for (const Plan& plan : lists.plans) {
    for (const PlanRoom& room : plan.rooms) {
      const RoomKind& kind = lists.Room(room.kind);
      for (const FurnitureSet& set : kind.sets) {
        if (!set.skill.empty()) continue;
        std::string start = Collections(lists, room, set).front().object;
        // Cuts the two-digit ending off the object's name, so that "00" can stand for the bare
        // room and "01" for the furnished one.
        start.resize(start.size() - 2);
        if (!known.insert(start).second) continue;
        recipes.push_back({.name = kBundle + "/" + start + "00",
                           .version = "bare room 70",
                           .rows = {"plans", "rooms"},
                           .make = [=, &lists](const Made&) {
                             return WritePrefab(RunDownRoom(lists, start + "00", room), kBundle);
                           }});
        AddSet(lists, {start + "01", kind.items, room}, models, recipes);
        // A kind with a swap gets another set for the same room, from the other items and with the
        // swap's id before the name.
        if (!kind.swap.id.empty())
          AddSet(lists, {kind.swap.id + "_" + start, kind.swap.items, room}, models, recipes);
      }
    }
  }
}

const RecipeBook staging{AddStaging};

}  // namespace
}  // namespace content
