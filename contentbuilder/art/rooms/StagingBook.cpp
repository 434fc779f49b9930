// Staging: the items in every style, and the sets that furnish whole rooms with them.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <set>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Items.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Lamps.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/rooms/StagingLayout.h"
#include "contentbuilder/art/rooms/Trimmings.h"
#include "contentbuilder/art/shapes/Models.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "engine/base/Strings.h"

namespace content::rooms {
namespace {

// Builds furniture prefabs and meshes in every style, then whole rooms made from them. An item
// yields one prefab per style plus its meshes, which the prefabs refer to by name alone, so both
// sides take names from the same helper. Room sets are laid out as if the outer wall lay at
// negative z; the result is turned by 180 degrees for front rooms while it is put together.
// Nothing is drawn when recipes are registered: their callbacks do it later and hold references
// into the lists, which must outlive them.
const std::string kBundle = "furniture-staging";

// Any material besides the three named ones ends in "_fixed", so two such parts of one shape would
// share a name. ItemObject refers to meshes by this name and MakeItem writes them under it; a new
// suffix has to be made here to reach both.
std::string MeshName(const Item& item, const Style& style, std::string_view material) {
  return furniture::ShapeName(item, style) + (material == kTint                 ? ""
                                              : material == kGlazed             ? "_glazed"
                                              : material == furniture::kShining ? "_shining"
                                                                                : "_fixed");
}

// Rugs lie, pictures hang, and lamps stand on something.
bool HasFoot(const Item& item, const Shape& shape) {
  // What is 0.12 high or lower gets no shade, since hardly anything would stand out above it.
  constexpr float flat = 0.12f;
  return !item.IsDecor() && item.place != "hung" && item.place != "counter" && shape.Extent().max.y > flat;
}

// Only where it stands: the leaves of a plant reach far beyond its pot.
Prefab ShadeOf(const Shape& thing) {
  // The margin is for both sides together: a foot 0.5 wide gets a shade of 0.76, which is 0.13
  // more at each side. The shape must have a corner at 0.2 or lower, because foot is read without
  // a check after the loop.
  constexpr float around = 0.26f, overRugs = 0.034f, low = 0.2f;
  std::optional<Bounds> foot;
  for (const Part& part : thing.parts)
    for (const Vertex& corner : part.corners) {
      if (corner.position.y > low) continue;
      if (!foot) foot = Bounds{corner.position, corner.position};
      foot->Include(corner.position);
    }
  const Vector3 size = foot->Size(), middle = foot->Center();
  return ShadeBelow({middle.x, overRugs, middle.z}, size.x + around, size.z + around);
}

// On the wall behind it, and on the floor below one that stands there.
void AddGlow(Prefab& lamp, const Bounds& extent) {
  // The pool lies at 0.037, just above the shade at 0.034 from ShadeOf, so the two are not in one
  // plane. Height alone decides about it: a lamp 0.5 high lights just the wall, one of 1 or more
  // the floor too.
  constexpr float shade = 0.2f, pool = 2.1f, overRugs = 0.037f, tall = 1;
  lamp.Add(LampGlow({0, extent.max.y - shade, 0}, {2.3f, 2.2f}));
  if (extent.max.y >= tall) lamp.Add(LampGlow({0, overRugs, 0}, {pool, pool}, 0, -90));
}

// What nobody colours has those of the style.
Prefab InAccents(Prefab object, const Style& style) {
  // Materials are matched to parts by position, one for each in the same order, so the object has
  // to come in with its list of materials still empty.
  for (const Part& part : object.shape.parts)
    object.materials.push_back(part.material == kPlain    ? style.Accents()
                               : part.material == kGlazed ? style.GlazedAccents()
                                                          : part.material);
  return object;
}

// The item itself shows the colour; what has its own hangs below it.
Prefab ItemObject(const Item& item, const Style& style) {
  const Shape& shape = furniture::ItemShape(item, style);
  Prefab object{.name = item.ObjectName(style), .tag = "Furniture", .layer = "Furniture"};
  object.components.push_back({{"type", "RenovationType"},
                               {"isStaging", true},
                               {"size", "Medium"},
                               {"RenoCapabilityString", "Staging"}});
  const std::string product = item.ProductId(style);
  // An item without a product in this style goes without these properties altogether, rather than
  // with an empty ProductId.
  if (!product.empty()) {
    object.components.push_back(
        {{"type", "RavurerPropProperties"}, {"ID", item.PropId(style)}, {"ProductId", product}});
  }
  // The box goes around the whole shape, not just the coloured part, as the parts hung below get
  // none here.
  object.AddBox(shape.Extent());
  // Without a tinted part the root keeps no mesh and no material, and all that one sees comes from
  // its children.
  if (shape.Find(kTint)) {
    object.mesh = MeshName(item, style, kTint);
    object.materials = {style.Material(item.palette, 0)};
  }
  // Children are made just for materials that the shape has, because MakeItem writes meshes for
  // existing parts and any other name would lead nowhere.
  for (const auto& [name, material, look] :
       {std::tuple{"Fixed", kPlain, style.Accents()},
        {"Glazed", kGlazed, style.GlazedAccents()},
        {"Shining", furniture::kShining, std::string(furniture::kShining)}})
    if (shape.Find(material))
      object.Add(
          {.name = name, .layer = "Furniture", .mesh = MeshName(item, style, material), .materials = {look}});
  if (HasFoot(item, shape)) object.Add(ShadeOf(shape));
  if (item.name == "Rug" || item.name == "Runner" || item.name == "Bath Mat")
    object.Add({.name = "Pile", .layer = "Furniture", .shape = furniture::Pile(shape), .castsShadow = false});
  if (item.name.ends_with("Lamp")) AddGlow(object, shape.Extent());
  if (item.Base() == "LR_TV")
    object.Add({.name = "Picture",
                .layer = "Furniture",
                .shape = furniture::TelevisionPicture(shape.Extent()),
                .materials = {"art/television"},
                .castsShadow = false});
  if (item.Base() == "DR_Table") {
    // A long table along x gets a centrepiece of half its length: 2 by 1 gives 1. One that is
    // square or deeper than wide gets less: 1 by 1 gives 0.42.
    const Vector3 size = shape.Extent().Size();
    object.Add(InAccents(
        {.name = "Laid",
         .layer = "Furniture",
         .at = {0, shape.Extent().max.y, 0},
         .shape = furniture::Polished(furniture::Centrepiece(size.x > size.z ? size.x / 2 : size.x * 0.42f))},
        style));
  }
  return object;
}

MadeFiles MakeItem(const Lists& lists, const Item& item) {
  MadeFiles files;
  std::set<std::string> known;
  for (const Style& style : lists.styles) {
    for (auto& file : WritePrefab(ItemObject(item, style), kBundle)) files.push_back(std::move(file));
    // Styles may share a shape. The prefab above is written for each of them, as its name and
    // colours depend on the style, but the meshes just for the first style with that shape name.
    if (!known.insert(furniture::ShapeName(item, style)).second) continue;
    for (const Part& part : furniture::ItemShape(item, style).parts) {
      Shape alone;
      alone.parts.push_back(part);
      files.push_back(WriteMesh(alone, kBundle, MeshName(item, style, part.material)));
    }
  }
  return files;
}

Prefab SignatureObject(std::string_view kind, const Style& style) {
  // Both shapes are declared here; patches starts out empty and is filled below if the drawing has
  // any.
  Shape shape = furniture::Polished(signatures::DrawSignature(kind, style.skill)), patches;
  // The dark patches below all furniture are one mesh, which is drawn at once.
  if (const Part* part = shape.Find("art/soft_shadow")) patches.parts.push_back(*part);
  std::erase_if(shape.parts, [](const Part& part) { return part.material == "art/soft_shadow"; });
  // A pet's head would darken its white chest.
  Prefab object = InAccents({.name = signatures::SignaturePlace{.kind = kind}.ObjectName(style),
                             .layer = "Furniture",
                             .shape = shape,
                             .castsShadow = !patches.Empty() && kind != "Friend"},
                            style);
  // Six corners in a row make one patch, so 12 give two shades, from corners 0 to 5 and 6 to 11.
  // The number of corners must be a multiple of six, or the last slice would reach past the end.
  constexpr size_t corners = 6;
  for (size_t i = 0; !patches.Empty() && i < patches.parts[0].corners.size(); i += corners) {
    Shape one;
    const auto first = patches.parts[0].corners.begin() + std::ptrdiff_t(i);
    one.parts.push_back({std::string(kPlain), {first, first + corners}});
    const Vector3 size = one.Extent().Size();
    object.Add(ShadeBelow(one.Extent().Center(), size.x, size.z));
  }
  return object;
}

Prefab HallObject(const Lists& lists, const signatures::HallPiece& piece, const Style& style) {
  auto Model = [&](std::string_view base) {
    // The base must be among the items, as the result of the search is used unchecked.
    const Item& item = *std::ranges::find(lists.items, base, &Item::Base);
    Prefab model = ItemObject(item, style);
    // Here the item is just a part of the hall piece, so it must not count as furniture that can
    // be staged by itself.
    model.tag.clear(), model.components.clear();
    return std::pair(std::move(model), furniture::ItemShape(item, style).Extent().max.y);
  };
  Prefab object{.name = signatures::SignaturePlace{.kind = piece.kind}.ObjectName(style),
                .layer = "Furniture"};
  auto [model, high] = Model(piece.item);
  model.scale = Vector3::One() * piece.size;
  object.Add(std::move(model));
  if (piece.on.empty()) return object;
  Prefab thing = Model(piece.on).first;
  // The height is that of the unscaled item, so it grows with the piece: 0.8 at size 1.5 puts the
  // thing at 1.2. The thing itself keeps its own size.
  thing.at.y = high * piece.size;
  object.Add(std::move(thing));
  return object;
}

Prefab BareRoom(const std::string& name) {
  Prefab bare{.name = name, .tag = "Furniture", .layer = "Furniture"};
  // The order of these components matters: AddItems writes the list of pieces into the second one,
  // the material root.
  bare.components.push_back({{"type", "RenovationType"},
                             {"isStaging", true},
                             {"piecemeal", true},
                             {"size", "Medium"},
                             {"RenoCapabilityString", "Staging"}});
  bare.components.push_back({{"type", "RenovationMaterialRoot"}});
  return bare;
}

// Stands among a set's items, but belongs to none: so it is neither counted nor coloured.
Prefab& AddFixed(Prefab& set, const std::string& name, const Shape& shape, float turn,
                 const Vector3& at = {}) {
  // Shapes come in the coordinates of the unturned room. Taking the hook off the shape and putting
  // it, turned, into the position moves only the pivot. With a turn of 180 and a hook at x = 2, a
  // corner at x = 2 becomes 0 in the shape and ends at -2, just where turning the whole room would
  // put it.
  return set.Add({.name = name,
                  .layer = "Furniture",
                  .at = engine::Quaternion::FromEuler({0, turn, 0}) * at,
                  .turn = turn,
                  .shape = shape.Moved(-at)});
}
// The game shows it only together with the wall beside its hook, which may be out of the way.
void AddToWall(Prefab& set, const std::string& name, const Shape& shape, float turn, const Vector3& hook) {
  if (!shape.Empty()) AddFixed(set, name, shape, turn, hook).castsShadow = false;
}

// Where there is room for him.
void AddContractor(Prefab& set, const std::optional<Vector3>& place, float turn) {
  if (place) set.Add(Contractor(engine::Quaternion::FromEuler({0, turn, 0}) * *place, turn + 20));
}

// Nothing to stage with, just what the last owners left, and then the tools of those who work there.
Prefab RunDownRoom(const Lists& lists, const std::string& name, const PlanRoom& room) {
  const furniture::RoomShell shell = furniture::ShellOf(lists, room);
  const OldRoom old = Leftovers(shell);
  const float turn = room.front ? 180 : 0;
  // Hooks lie halfway up the walls: one in the middle of the outer wall, one where it meets the
  // side wall that is seen. The hook for hung things below is in the middle of that side wall.
  const Vector3 outer{0, storeyHeight / 2, -shell.deep},
      corner{shell.seen * shell.half, storeyHeight / 2, -shell.deep};
  Prefab bare = BareRoom(name);
  AddToWall(bare, "OldWalls", old.walls, turn, outer);
  AddToWall(bare, "OldCorner", old.corner, turn, corner);
  AddToWall(bare, "OldHung", old.hung, turn, {corner.x, corner.y, 0});
  AddToWall(bare, "OldWallLight", old.wallLight, turn, outer);
  AddToWall(bare, "OldCornerLight", old.cornerLight, turn, corner);
  AddFixed(bare, "OldFloor", old.floor, turn);
  if (!old.light.Empty()) AddFixed(bare, "OldLight", old.light, turn);
  // Stored inactive, so it stays hidden until something switches it on.
  AddFixed(bare, "Work", WorkInProgress(shell), turn).active = false;
  AddContractor(bare, old.freePlace, turn);
  return bare;
}

// The items field is the key with which ItemsOf picks the furniture, and also the start of the
// item rows that the recipe names.
struct SetOrder {
  std::string name, items;
  PlanRoom room;
};

// The pieces of a set, with what stands on them.
void AddItems(Prefab& set, const std::vector<Placed>& placed, const Style& style, float turn) {
  const engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
  Json pieces = Json::array();
  std::map<int, size_t> pieceOf;
  std::map<std::string, int> count;
  for (int i = 0; i < int(placed.size()); ++i) {
    const auto& [item, at, ownTurn, belongsTo] = placed[size_t(i)];
    Prefab object = ItemObject(*item, style);
    object.at = around * at;
    // Keeps sums below a full turn: 270 + 180 becomes 90. A negative sum stays negative.
    object.turn = std::fmod(ownTurn + turn, 360.f);
    // Objects of one name keep it, and just the path tells them apart: the second gets "#2". The
    // path must be made before the object is moved into the set.
    const int number = ++count[object.name];
    const std::string path = number == 1 ? object.name : fmt::format("{}#{}", object.name, number);
    set.Add(std::move(object));
    if (belongsTo >= 0) {
      // What belongs to a piece must come after it in the list, or its index is not yet known and
      // at() throws. Furnish keeps to this, as it puts things only on what is already placed.
      pieces[pieceOf.at(belongsTo)]["decorItems"].push_back(path);
    } else {
      pieceOf[i] = pieces.size();
      pieces.push_back({{"baseItem", path}, {"decorItems", Json::array()}});
    }
  }
  set.components[1]["stagingItems"] = pieces;
}

void AddTrimmings(Prefab& set, const furniture::RoomShell& shell, const Decorated& rest, float turn) {
  constexpr float high = storeyHeight / 2;  // of hooks
  const float seen = shell.seen * shell.half;
  if (!rest.things.Empty()) AddFixed(set, "Fixed", rest.things, turn);
  if (!rest.light.Empty()) AddFixed(set, "Light", rest.light, turn);
  if (!rest.hung.Empty()) AddFixed(set, "Hung", rest.hung, turn, {seen, high, 0});
  if (!rest.opposite.Empty()) AddFixed(set, "Opposite", rest.opposite, turn, {-seen, high, 0});
  // The lights of the walls are drawn around the origin, so they are first moved to their wall;
  // AddFixed then takes the hook off again. Things hung and the sunny light are already in room
  // coordinates.
  AddToWall(set, "OuterLight", rest.outerLight.Moved({0, 0, -shell.deep}), turn, {0, high, -shell.deep});
  AddToWall(set, "SeenLight", rest.seenLight.Moved({seen, 0, 0}, furniture::TurnAt(shell.seen)), turn,
            {seen, high, 0});
  AddToWall(set, "OppositeLight", rest.oppositeLight.Moved({-seen, 0, 0}, furniture::TurnAt(-shell.seen)),
            turn, {-seen, high, 0});
  // Checked here although AddToWall does so too, because the hook is taken from the middle of the
  // light, which an empty shape does not have.
  if (!rest.sunnyLight.Empty())
    AddToWall(set, "SunnyLight", rest.sunnyLight, turn, {rest.sunnyLight.Extent().Center().x, high, 0});
  const engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
  // These carry just a name, a place and a scale, without any shape. Adding 360 before the
  // remainder turns -90 into 270.
  for (const signatures::SignaturePlace& place : rest.signatures)
    set.Add({.name = place.AnyName(),
             .layer = "Furniture",
             .at = around * place.at,
             .turn = std::fmod(place.turn + turn + 360, 360.f),
             .scale = place.scale});
  AddContractor(set, rest.freePlace, turn);
}

// The set is one object for all styles; its items are those of the first one, and the game puts others in
// their place.
Prefab SetObject(const Lists& lists, const SetOrder& order) {
  const Style& style = lists.styles.front();
  const furniture::RoomShell shell = furniture::ShellOf(lists, order.room);
  // Furniture comes first, since the trimmings are fitted around what has been placed.
  const std::vector<Placed> placed = Furnish(lists.ItemsOf(order.items), shell, style);
  const float x = float(order.room.width) / 2, z = roomDepth / 2, turn = order.room.front ? 180 : 0;
  Prefab set = BareRoom(order.name);
  AddItems(set, placed, style, turn);
  AddTrimmings(set, shell, Trimmings(shell, order.items, placed, style), turn);
  // The box stays 0.15 inside the room at all four sides, so a room 4 wide has one from -1.85 to
  // 1.85; the anchor covers the full floor.
  set.AddBox({{-x + 0.15f, 0, -z + 0.15f}, {x - 0.15f, 2, z - 0.15f}});
  set.AddAnchor("Anchor", {{-x, 0, -z}, {x, 2.4f, z}});
  return set;
}

void AddItemObjects(const Lists& lists, Recipes& recipes) {
  // An item depends on its own entry alone, and at() throws if there is none. Sets and hall pieces
  // use several items and so take the whole block as their settings.
  const Json book = RecipeFile("models").at("items");
  for (const Item& item : lists.items)
    recipes.push_back({.name = kBundle + "/" + item.Base(),
                       .settings = book.at(item.Base()).dump(),
                       .rows = {"items/" + item.Base(), "styles"},
                       .make = [&lists, &item](const Made&) { return MakeItem(lists, item); }});
}

void AddSignatures(const Lists& lists, Recipes& recipes) {
  const std::string models = RecipeFile("models").at("items").dump();
  for (const Style& style : lists.styles) {
    for (std::string_view kind : signatures::kSignatures)
      recipes.push_back({.name = kBundle + "/" + signatures::SignaturePlace{.kind = kind}.ObjectName(style),
                         .rows = {"styles/" + style.skill},
                         .make = [&style, kind](const Made&) {
                           return WritePrefab(SignatureObject(kind, style), kBundle);
                         }});
    // The piece is copied into the callback, while lists and style are held by reference into data
    // that must still be there when it runs.
    for (const signatures::HallPiece& piece : signatures::kHallPieces)
      recipes.push_back(
          {.name = kBundle + "/" + signatures::SignaturePlace{.kind = piece.kind}.ObjectName(style),
           .settings = models,
           .rows = {"items", "styles/" + style.skill},
           .make = [&, piece](const Made&) {
             return WritePrefab(HallObject(lists, piece, style), kBundle);
           }});
  }
}

// Each room has a bare one for the start, and one for each way in which it can be furnished.
void AddSets(const Lists& lists, Recipes& recipes) {
  const std::string models = RecipeFile("models").at("items").dump();
  // Name and room are copied into the callback, as the name passed in is a temporary that is gone
  // long before it runs.
  auto AddBare = [&](const std::string& name, const PlanRoom& room) {
    recipes.push_back(
        {.name = kBundle + "/" + name, .rows = {"plans", "rooms"}, .make = [=, &lists](const Made&) {
           return WritePrefab(RunDownRoom(lists, name, room), kBundle);
         }});
  };
  auto AddFurnished = [&](const SetOrder& order) {
    recipes.push_back(
        {.name = kBundle + "/" + order.name,
         .settings = models,
         .rows = {"items/" + order.items + "_", "plans", "rooms", "styles/" + lists.styles.front().skill},
         .make = [=, &lists](const Made&) { return WritePrefab(SetObject(lists, order), kBundle); }});
  };
  // Rooms in several plans can lead to the same names. The first one met decides the size and
  // windows for all, and later ones are skipped, so the order of plans matters.
  std::set<std::string> known;
  for (const Plan& plan : lists.plans)
    for (const PlanRoom& room : plan.rooms) {
      const RoomKind& kind = lists.Room(room.kind);
      for (const FurnitureSet& set : kind.sets) {
        if (!set.skill.empty()) continue;
        // There must be at least one collection, and its object has to end in two digits: they are
        // cut off, and "00" for the bare room and "01" for the furnished one take their place.
        std::string start = Collections(lists, room, set).front().object;
        start.resize(start.size() - 2);  // without the number
        if (!known.insert(start).second) continue;
        AddBare(start + "00", room);
        AddFurnished({start + "01", kind.items, room});
        // A swap is a second way to furnish the same room, from other items. Its name puts the id
        // in front and ends without a number.
        if (!kind.swap.id.empty()) AddFurnished({kind.swap.id + "_" + start, kind.swap.items, room});
      }
    }
}

const RecipeBook items{AddItemObjects}, signatures{AddSignatures}, sets{AddSets};

}  // namespace
}  // namespace content::rooms
