/*
 * Puts one chosen look on a house that has been built. Dress finds the name behind the look's
 * numbers and hands it to PaintWalls, PaintFloor or Furnish. These set materials and pieces and
 * then bring in line what depends on them: dirt, leftovers, the signature things of a style,
 * woodwork, stairs and the shaded walls that belong to furniture. A room's number is worked out
 * from its address in house_.rooms, so the methods must be given rooms from that list and not
 * copies. The looks stored in rooms and sets are read here but not written.
 */
#include "house/HouseDresser.h"

#include "data/MetaData.h"
#include "engine/render/Material.h"
#include "house/Disrepair.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "world/HolidayPropSpawner.h"

namespace casmora {

namespace {

constexpr int kHolidayColor = 7;  // the yard is decorated for the season

// Below the set of an unfurnished room.
constexpr const char* kLeftovers[] = {"OldWalls", "OldCorner",    "OldHung",        "OldFloor",
                                      "OldLight", "OldWallLight", "OldCornerLight", "Nest"};

// The outside has no walls and floors to choose.
template <typename Collection>
const std::string* NameIn(const std::vector<Collection>& collections, std::string Collection::*name,
                          int index) {
  // An empty name means that there is nothing to choose, which is valid; null means that the index
  // is wrong. Dress treats just the latter as a failure.
  static const std::string kNothing;
  if (collections.empty()) return &kNothing;
  const bool exists = index >= 0 && static_cast<size_t>(index) < collections.size();
  return exists ? &(collections[static_cast<size_t>(index)].*name) : nullptr;
}

// Of the piece or structure that the look stands for; null when the place has no such collection.
const std::string* NameOf(const HouseRoom& room, RenovatedElement element, int set, int collection) {
  switch (element) {
    case RenovatedElement::Walls:
      return NameIn(room.layout->wallCollection, &StructureCollection::structureIndex, collection);
    case RenovatedElement::Floors:
      return NameIn(room.layout->floorCollection, &StructureCollection::structureIndex, collection);
    case RenovatedElement::Furniture:
      // Dress uses the same set number without another check once a name has been found.
      if (set < 0 || static_cast<size_t>(set) >= room.sets.size()) return nullptr;
      return NameIn(room.sets[static_cast<size_t>(set)].layout->collections,
                    &FurnitureCollection::furnitureIndex, collection);
  }
  return nullptr;
}

// The cat or dog that comes with its style.
Object* PetIn(const HouseRoom& room) {
  for (const HouseSet& set : room.sets) {
    if (!set.piece) continue;
    for (Object* thing : set.piece->Children())
      if (thing->name.starts_with("SignatureFriend") && thing->IsActiveSelf()) return thing;
  }
  return nullptr;
}

const std::string* MaterialIn(const std::vector<std::vector<std::string>>& materials, const Look& look) {
  // A negative number turns into a huge one here and fails the comparison of sizes, so it gives
  // null as well.
  const auto material = static_cast<size_t>(look.material), color = static_cast<size_t>(look.color);
  return material < materials.size() && color < materials[material].size() ? &materials[material][color]
                                                                           : nullptr;
}

// Of a wall or a floor; null when the tables don't have it.
MaterialPtr FindMaterial(const std::string& structure, int number, const Look& look) {
  const MetaDataRow* row = Catalogue::GetMetaData(structure);
  int skipped = 0;
  const MetaDataType* type =
      row ? Catalogue::GetMetaDataType(row->metaTypeID, number, row->size, skipped) : nullptr;
  const std::string* name = type ? MaterialIn(type->materialIDs, look) : nullptr;
  // Each step passes null on, so the one message below covers a missing row, type, name or
  // material.
  MaterialPtr material = name ? Catalogue::GetMaterials(*name, look.dilapidated) : nullptr;
  if (!material) log::Error("Missing swappable texture for {}: {}, {}", structure, look.material, look.color);
  return material;
}

const RenovationType& KindOf(const Object& piece) {
  // Stands in for pieces without a RenovationType, so that callers can read its fields without
  // asking for null.
  static const RenovationType kPlain;
  const auto* kind = piece.Get<RenovationType>();
  return kind ? *kind : kPlain;
}

// Where daylight fades on walls they are deeper in their own colour: blue and green ones far more than
// yellow, which would soon be brown.
Color ShadeOf(const Color& paint) {
  constexpr float kDeep = 0.75f, kGolden = 0.92f, kRich = 1.25f, kLeast = 0.4f;
  // Divided by the strongest part, so the paint's hue counts and not its brightness; 0.1 keeps
  // black from dividing by zero. Where red is the strongest part, or equal to it, the milder depth
  // applies. (0.5, 0.5, 1) becomes about (0.32, 0.32, 0.75), and (1, 0.9, 0.5) about (0.92, 0.81,
  // 0.39).
  const float light = std::max({paint.r, paint.g, paint.b, 0.1f}), depth = paint.r < light ? kDeep : kGolden;
  auto part = [&](float own) { return depth * std::pow(std::max(own / light, kLeast), kRich); };
  return {part(paint.r), part(paint.g), part(paint.b), 1};
}

void ShadeWalls(const HouseRoom& room, const Color& paint) {
  std::vector<const Object*> furniture;
  for (const HouseSet& set : room.sets) furniture.push_back(set.piece.Get());
  for (const Ref<Object>& tile : room.tiles) furniture.push_back(tile->Child("Stairs/Furniture"));
  // Sets without a piece and tiles without stairs are null in this list and are passed over.
  for (const Object* piece : furniture)
    for (const char* name : {"OuterLight", "SeenLight", "OppositeLight"})
      if (Object* wall = piece ? piece->Child(name) : nullptr)
        wall->Get<Renderer>()->Own().SetColor("_Color", ShadeOf(paint));
}

// Whoever furnishes a room has washed its walls, even if they still wait for paint.
void ShowDirt(const HouseRoom& room, int number, bool isRunDown) {
  for (const Ref<Wall>& wall : room.walls) wall->ShowDirt(number, isRunDown && !room.IsFurnished());
}

}  // namespace

bool HouseDresser::Dress(int number, RenovatedElement element, int set, const Look& look) {
  HouseRoom* room = house_.FindRoom(number);
  const std::string* name = room ? NameOf(*room, element, set, look.collection) : nullptr;
  // A look may name a collection that the template no longer has. The house stays as it was, and
  // the caller learns of it by false.
  if (!name) {
    log::Error("Attempted to load a look that no longer exists! Type: {} Room: {} Set: {} Collection: {}",
               static_cast<int>(element), number, set, look.collection);
    return false;
  }
  if (element == RenovatedElement::Furniture) {
    // An empty name goes to Furnish too, where it clears the set. For walls and floors it changes
    // nothing and still counts as done.
    Furnish(*room, room->sets[static_cast<size_t>(set)], *name, look);
  } else if (!name->empty()) {
    element == RenovatedElement::Walls ? PaintWalls(number, *name, look) : PaintFloor(*room, *name, look);
  }
  return true;
}

MaterialPtr HouseDresser::AsLeft(MaterialPtr paint, const Look& look) {
  if (!paint || !look.untouched) return paint;
  // Searched for until it is found, and then kept.
  if (!disrepair_) disrepair_ = World::FindFirst<Disrepair>();
  return disrepair_ ? disrepair_->Faded(paint) : paint;
}

void HouseDresser::PaintWalls(int room, const std::string& structure, const Look& look) {
  const MaterialPtr material = FindMaterial(structure, look.collection, look);
  // Without a material the walls keep their old paint, and their dirt isn't touched either.
  if (!material) return;
  for (const Ref<Renderer>& face : house_.SurfacesOf(room, RenovatedElement::Walls))
    face->SetMaterial(material);
  const HouseRoom& painted = *house_.FindRoom(room);
  ShadeWalls(painted, material->GetColor("_Color"));
  // The new look stands for the walls and the stored one for the floor, so the result doesn't
  // depend on whether the room already remembers the new look.
  ShowNeglect(painted, look, painted.floorLook);
}

void HouseDresser::PaintFloor(HouseRoom& room, const std::string& structure, const Look& look) {
  const MaterialPtr material = AsLeft(FindMaterial(structure, 0, look), look);
  if (!material) return;
  for (const Ref<Object>& tile : room.tiles) {
    // The first child of a tile carries its surface.
    tile->Child(0)->Get<Renderer>()->SetMaterial(material);
    // The runner and the furniture on the stairs show only on a floor that is neither run-down nor
    // untouched.
    for (const char* part : {"Stairs/Steps/Runner", "Stairs/Furniture"})
      if (Object* things = tile->Child(part)) things->SetActive(!look.dilapidated && !look.untouched);
  }
  ShowNeglect(room, room.wallLook, look);
}

// Lists those that are switched on, so a room that somebody has begun to work in gives an empty
// list.
std::vector<Ref<Object>> HouseDresser::LeftoversIn(const HouseRoom& room) {
  std::vector<Ref<Object>> leftovers;
  for (const HouseSet& set : room.sets)
    for (const char* name : kLeftovers)
      if (Object* things = set.piece ? set.piece->Child(name) : nullptr; things && things->IsActiveSelf())
        leftovers.emplace_back(things);
  return leftovers;
}

// Until somebody begins to work in a room, its walls are as tired as all that lies there.
void HouseDresser::ShowNeglect(const HouseRoom& room, const Look& walls, const Look& floor) {
  // One touched surface is enough to end the neglect. With run-down but touched walls the dirt may
  // stay, while the leftovers go.
  const bool isUntouched = walls.untouched && floor.untouched;
  ShowDirt(room, static_cast<int>(&room - house_.rooms.data()), walls.dilapidated || isUntouched);
  ShowLeftovers(room, isUntouched);
}

// What former owners left there stands in the unfurnished room's set. Whoever begins to work clears it away
// and brings his own things. He lights no fire among them.
void HouseDresser::ShowLeftovers(const HouseRoom& room, bool show) {
  // A set with a child "Work" marks the room as unfurnished. The fire therefore burns only when
  // the leftovers are gone and no such set is there.
  const bool isBare = std::ranges::any_of(
      room.sets, [](const HouseSet& set) { return set.piece && set.piece->Child("Work"); });
  for (const HouseSet& set : room.sets) {
    if (!set.piece) continue;
    for (const char* name : kLeftovers)
      if (Object* things = set.piece->Child(name)) things->SetActive(show);
    if (Object* things = set.piece->Child("Work")) things->SetActive(!show);
    if (Object* fire = set.piece->Child("Fire")) fire->SetActive(!show && !isBare);
  }
}

// ---- Furniture

void HouseDresser::Furnish(HouseRoom& room, HouseSet& set, const std::string& name, const Look& look) {
  const bool isStaging = name.find("Staging") != std::string::npos;
  // A staging name isn't yet the name of a piece: the look's room type helps to find it.
  Place(room, set, isStaging ? StagingSet::PieceName(name, look.roomType) : name, look.collection);
  // After Place, because a new piece brings its own leftovers, tools and fire, which have to be
  // switched to the state of the room.
  ShowNeglect(room, room.wallLook, room.floorLook);
  // Null when the name is blank or the catalogue has no such model.
  if (!set.piece) return;
  // A staging look is handed over as it is being tried; for other furniture the look stored with
  // the staging set applies.
  ShowStyle(room, isStaging ? &look : nullptr);
  if (!room.type && set.IsDoor())  // its inner side belongs to the room behind it
    for (const HouseRoom& inner : house_.rooms) ShowStyle(inner, nullptr);
  auto* root = set.piece->Get<RenovationMaterialRoot>();
  if (isStaging && root) {
    StagingSet::ReplacePieces(*root, look, pieceReplaced);
    StagingSet::ShowPieces(*root, look);
    return StagingSet::Paint(*root, look);
  }
  // For a piecemeal piece the material number is a level that says how many of its parts are
  // there. Paint then no longer reads it as a material.
  if (KindOf(*set.piece).piecemeal) ShowLevels(*set.piece, look.material);
  if (root) Paint(*set.piece, look);
  // Only pieces outside lend their surface to the outer walls, which are those of room 0.
  if (const Object* facade = set.piece->Child("PAM01_Surface"); facade && !room.type)
    for (const Ref<Renderer>& face : house_.SurfacesOf(0, RenovatedElement::Walls))
      face->SetMaterial(facade->Get<Renderer>()->GetMaterial());  // what is seen of it around open rooms
  if (Object* marks = set.piece->Child("Neglect/Worn")) marks->SetActive(look.untouched);
  if (ContainsIgnoringCase(name, "yardprops")) ShowHolidayProps(*set.piece, look.color == kHolidayColor);
}

// Of what nobody chooses by itself. Some of it stands on other furniture, which may be newer than the style.
void HouseDresser::ShowStyle(const HouseRoom& room, const Look* tried) {
  // The first staging set speaks for the style of the room; without one there is nothing to match.
  auto staging = std::ranges::find_if(
      room.sets, [](const HouseSet& set) { return set.pieceName.find("Staging") != std::string::npos; });
  if (staging == room.sets.end()) return;
  const Look& look = tried ? *tried : staging->look;
  for (const HouseSet& set : room.sets)
    if (set.piece) StagingSet::ShowSignatures(*set.piece, look);
  // Shown unless another room already has an active one of the same name.
  if (Object* pet = PetIn(room))  // which can't be in two rooms at once
    pet->SetActive(std::ranges::none_of(house_.rooms, [&](const HouseRoom& other) {
      const Object* its = &other == &room ? nullptr : PetIn(other);
      return its && its->name == pet->name;
    }));
  if (staging->pieceName.starts_with("LR")) DressStairs(look);
  // The number is written with two digits: collection 3 asks for "woodwork_03".
  const MaterialPtr paint = Catalogue::GetMaterials(fmt::format("woodwork_{:02}", look.collection), false);
  const auto number = static_cast<int>(&room - house_.rooms.data());
  const std::vector<Ref<Renderer>> walls = house_.SurfacesOf(number, RenovatedElement::Walls);
  // Furniture may bring pieces of wall of its own. A new piece has to take on the shade of the
  // paint that is already there, which is read from the first surface.
  if (!walls.empty() && walls[0]->GetMaterial())
    ShadeWalls(room, walls[0]->GetMaterial()->GetColor("_Color"));
  for (const Ref<Wall>& wall : room.walls) {
    wall->PaintWoodwork(number, paint);
    // A door hangs in a set of the outside, but its inner side is painted like the woodwork of the
    // room. It is matched with its wall by position, so both must stand at the same point. Furnish
    // calls ShowStyle for all rooms after a door has changed, so that the new one is painted too.
    for (const HouseSet& door : house_.rooms[0].sets) {
      Object* inside = door.piece ? door.piece->Child("Inside") : nullptr;
      if (inside && door.piece->GetTransform()->Position() == wall->GetTransform()->Position())
        inside->Get<Renderer>()->SetMaterial(paint);
    }
  }
}

// Whoever comes in sees at once how the living room beside them is furnished.
void HouseDresser::DressStairs(const Look& look) {
  const MaterialPtr accents = Catalogue::GetMaterials(fmt::format("accents_{:02}", look.collection), false),
                    paint = Catalogue::GetMaterials(fmt::format("woodwork_{:02}", look.collection), false);
  Look shown = look;
  // Raises the signature things alone: for collection 0 those of collection 1 are shown, while the
  // materials are still looked up as 00.
  shown.collection = std::max(look.collection, 1);  // one sits down there before that room is furnished
  for (const HouseRoom& room : house_.rooms)
    for (const Ref<Object>& tile : room.tiles) {
      Object* furniture = tile->Child("Stairs/Furniture");
      if (!furniture) continue;
      StagingSet::ShowSignatures(*furniture, shown);
      // A tile that has "Stairs/Furniture" must have all the parts named here and below, each with
      // a renderer, as they are used without a check.
      for (const char* part : {"Steps/Boards", "Steps/Banister"})
        if (paint) tile->Child("Stairs")->Child(part)->Get<Renderer>()->SetMaterial(paint);
      for (const char* part : {"Steps/Runner", "Furniture/Things", "Furniture/Hung", "Furniture/Above"})
        if (accents) tile->Child("Stairs")->Child(part)->Get<Renderer>()->SetMaterial(accents);
    }
}

void HouseDresser::Place(HouseRoom& room, HouseSet& set, const std::string& name, int collection) {
  // The same piece stays where it is, so a change of colour costs no new object; the caller
  // repaints it.
  if (set.pieceName == name) return;
  // Stored even if the model turns out to be missing, so the same name isn't searched for and
  // logged again.
  set.pieceName = name;
  if (set.piece) Destroy(set.piece.Get());
  set.piece = nullptr;
  // A blank name leaves the set empty on purpose and without a message.
  if (Trim(name).empty()) return;
  const Object* model = Catalogue::FindFurniture(name);
  const auto number = static_cast<int>(&room - house_.rooms.data()),
             index = static_cast<int>(&set - room.sets.data());
  if (!model)
    return log::Error("Object with FurnitureIndex {} not found in Room: {}, Set: {}", name, number, index);

  // It comes to life at the top of the scene: below a room that nobody sees it would not.
  Object* piece = Instantiate(*model);
  // The front door is seen from inside too.
  const bool isFrontDoor = !room.type && KindOf(*model).requiredUnlockedID.starts_with("CAR03");
  piece->SetParent(isFrontDoor ? house_.wallParent.Get() : room.object.Get(), Keep::LocalPlace);
  piece->name = model->name;
  // The template stores the height last, the engine wants it in the middle.
  const auto& [x, z, height] = set.layout->setLocation;
  const Vector4& turn = set.layout->setRotation;
  piece->GetTransform()->SetPosition({x, height, z});
  piece->GetTransform()->SetRotation(Quaternion{turn.x, turn.y, turn.z, turn.w}.Normalized());
  // Tells the piece where it belongs, as room, set and collection, so that it can be traced back
  // to its look.
  if (auto* kind = piece->Get<RenovationType>())
    kind->roomSetCollection =
        Vector3(static_cast<float>(number), static_cast<float>(index), static_cast<float>(collection));
  if (auto* root = piece->Get<RenovationMaterialRoot>(); root && room.type)
    StagingSet::RemoveRestricted(*root, room.type->roomType);
  if (!room.type) house_.ShowSeason(*piece);
  set.piece = piece;
}

void HouseDresser::Paint(Object& piece, const Look& look) {
  const RenovationType& kind = KindOf(piece);
  Look shown = look;
  // The order of these three lines matters: a piecemeal piece falls back to material 0, and an
  // untouched one with 0 then takes the first material of its kind.
  if (kind.piecemeal && !kind.replaceFirst) shown.material = 0;  // it has chosen the pieces instead
  if (look.untouched && look.color == 0) shown.color = kind.firstColor;
  if (look.untouched && look.material == 0) shown.material = kind.firstMaterial;
  const auto paint = [&](Object& part) {
    auto* renderer = part.Get<Renderer>();
    const MetaDataPropRow* row = renderer ? Catalogue::GetMetaDataProp(part.name) : nullptr;
    const std::string* found = row ? MaterialIn(row->renovationMaterialIDs, shown) : nullptr;
    // A part without a renderer, a row or a fitting entry keeps the material that it came with.
    if (!found) return;
    std::string name = *found;
    // Run-down cabinets look alike whatever their doors: "CAR02L1_cabAAc0".
    constexpr size_t kDoorLetters = 11;
    // Cuts the two letters of the door after the first 11: "CAR02L1_cabAAc0" becomes
    // "CAR02L1_cabc0". The length is checked so that something is left behind them.
    if (look.dilapidated && kind.requiredUnlockedID.starts_with("CAR02") && name.size() > kDoorLetters + 2)
      name.erase(kDoorLetters, 2);
    if (MaterialPtr material = Catalogue::GetMaterials(name, look.dilapidated))
      renderer->SetMaterial(AsLeft(material, look));
  };
  // Reaches the piece, its parts and their details; what lies deeper keeps its material.
  paint(piece);
  for (Object* part : piece.Children()) {
    paint(*part);
    for (Object* detail : part->Children()) paint(*detail);
  }
}

void HouseDresser::ShowLevels(const Object& piece, int level) {
  const auto* root = piece.Get<RenovationMaterialRoot>();
  if (!root) return;
  // Levels add up: at level 1 the parts of lists 0 and 1 are on and those of list 2 are off. Parts
  // with the tag "SpecialStructure" are on at any level.
  for (size_t needed = 0; needed < root->stagingIDs.size(); ++needed) {
    for (const StagingID& part : root->stagingIDs[needed].idList) {
      if (part.enableStaging)
        part.enableStaging->SetActive(level >= static_cast<int>(needed) ||
                                      part.enableStaging->tag == "SpecialStructure");
    }
  }
}

void HouseDresser::ShowHolidayProps(Object& yard, bool show) {
  // The namespace is spelled out because Place is also a method of this class and would be found
  // first.
  const std::vector<Object*> props =
      show ? HolidayPropSpawner::CheckAndSpawnHolidayProps(casmora::Place::TemplateName(), yard)
           : std::vector<Object*>();
  // When props are wanted but none came, the earlier ones stay. When they aren't wanted, the empty
  // list goes on to remove them.
  if (show && props.empty()) return;
  for (const Ref<Object>& old : holidayProps_)
    if (old) Destroy(old.Get());
  holidayProps_.assign(props.begin(), props.end());
}

}  // namespace casmora
