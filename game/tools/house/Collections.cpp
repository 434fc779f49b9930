// What rooms are furnished with, and what their walls and floors are made of. A set is a place for furniture;
// its collections are what players can choose for it.
#include "tools/DesignerFiles.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

// Only digits at the very end go: "Door02" becomes "Door", but "5x6" becomes "5x". The cast is
// needed because isdigit is undefined for negative chars.
std::string WithoutNumber(std::string name) {
  while (!name.empty() && std::isdigit(static_cast<unsigned char>(name.back()))) name.pop_back();
  return name;
}

// "KT_0_Cabinets_5x6_01" is for "Cabinets", "Front_0_Door02" for "Door", "Collectible_Tree" for itself.
std::string KindOf(const std::string& piece) {
  // The third part names the kind, so "KT_0_Cabinets_5x6_01" gives parts[2], "Cabinets".
  // "Collectible_Tree" has just two parts and is kept whole, with any digits it may end in.
  const std::vector<std::string> parts = Split(piece, "_");
  return parts.size() < 3 ? piece : WithoutNumber(parts[2]);
}

// "Yard_Props" takes what is for "YardPropsDil".
bool IsOfKind(const std::string& set, const std::string& kind) {
  // Case and underscores are dropped, then either name may be the beginning of the other:
  // "yardprops" begins "yardpropsdil". A set without a name is ruled out, as an empty string
  // begins everything.
  const std::string a = ToLower(Replace(set, "_", "")), b = ToLower(Replace(kind, "_", ""));
  return !a.empty() && (a.starts_with(b) || b.starts_with(a));
}

// The name alone is not enough: once one collection has a piece, the set is in use. An "Initial
// Set" without collections counts too, since all_of holds for an empty list.
bool IsPlaceholder(const FurnitureTypeSet& set) {
  return set.setType == "Initial Set" &&
         std::ranges::all_of(set.collections, [](const auto& one) { return one.furnitureIndex.empty(); });
}

// Another house that has the piece tells what else its place can be renovated to.
std::vector<FurnitureCollection> ChoicesWith(const std::string& piece) {
  // The longest list wins, and among equally long ones the first found. A house that can't be read
  // counts as one without rooms. An empty result means that no house has the piece.
  std::vector<FurnitureCollection> most;
  for (const std::string& name : DesignerFiles::Names(DesignerFiles::kTemplates)) {
    const auto house = DesignerFiles::Load<Template>(DesignerFiles::kTemplates, name);
    for (const RoomData& room : house ? house->rooms : std::vector<RoomData>()) {
      for (const FurnitureTypeSet& set : room.props) {
        const auto& choices = set.collections;
        if (choices.size() > most.size() &&
            std::ranges::find(choices, piece, &FurnitureCollection::furnitureIndex) != choices.end())
          most = choices;
      }
    }
  }
  return most;
}

// About its height.
Vector4 HalfTurned(const Vector4& turn) {
  // As a quaternion, this is the half turn put after the given one: no turn, {0, 0, 0, 1}, becomes
  // {0, 1, 0, 0}. Done twice it gives all signs reversed, which is the same turn again.
  return {turn.z, turn.w, 0 - turn.x, 0 - turn.y};
}

// All rooms are searched, since a door hung from either side fills the doorway. Comparing places
// works because HangDoor copies the wall's location into the door's set.
bool HasDoor(const Template& house, const Vector3& doorway) {
  return std::ranges::any_of(house.rooms, [&](const RoomData& room) {
    return std::ranges::any_of(room.props, [&](const FurnitureTypeSet& set) {
      return set.setType == "Door" && set.setLocation == doorway;
    });
  });
}

// Takes −1 for "none" as well, so callers can test a stored index before they use it.
template <typename T>
bool Has(const std::vector<T>& list, int index) {
  return index >= 0 && static_cast<size_t>(index) < list.size();
}

}  // namespace

// ---- Choosing

FurnitureTypeSet& GridSystemScript::SetAt(int room, int set) {
  // A room or set of −1 turns into a huge index when cast, so at() throws instead of reading
  // elsewhere.
  return house_.rooms.at(static_cast<size_t>(room)).props.at(static_cast<size_t>(set));
}

const FurnitureTypeSet& GridSystemScript::GetSet(int room, int set) const {
  return house_.rooms.at(static_cast<size_t>(room)).props.at(static_cast<size_t>(set));
}

// Whatever isn't walls is taken as floor here, so callers deal with furniture before they come to
// this.
std::vector<StructureCollection>& GridSystemScript::Structures() {
  RoomData& room = house_.rooms.at(static_cast<size_t>(room_));
  return type_ == RenovatedElement::Walls ? room.wallCollection : room.floorCollection;
}

// A reference, so that ChooseCollection can write through it. It needs a chosen room, and for
// furniture a chosen set; with −1 it throws.
int& GridSystemScript::ShownCollection() {
  Shown& shown = shown_.at(static_cast<size_t>(room_));
  if (type_ == RenovatedElement::Furniture) return shown.sets.at(static_cast<size_t>(set_));
  return type_ == RenovatedElement::Walls ? shown.walls : shown.floors;
}

bool GridSystemScript::HasCollections() const {
  return room_ >= 0 && (type_ != RenovatedElement::Furniture || set_ >= 0);
}

// The remembered number may be beyond the list: walls start at 0 even if the room has no wall
// collection, and the answer is −1 then. The cast only shares the accessor; nothing is written.
int GridSystemScript::CurrentCollection() const {
  if (!HasCollections()) return -1;
  const int shown = const_cast<GridSystemScript*>(this)->ShownCollection();
  return Has(CollectionNames(), shown) ? shown : -1;
}

// Sets are numbered within their room, so the former number would mean another set here, or none.
void GridSystemScript::ChooseCollectionRoom(int room) {
  room_ = room;
  set_ = -1;
  ShowFloorOf(room);
  changed.Raise();
}

void GridSystemScript::ChooseCollectionType(RenovatedElement type) {
  type_ = type;
  changed.Raise();
}

// The number counts in the current room, which has to be chosen before. The type follows, as only
// furniture has sets.
void GridSystemScript::ChooseSet(int set) {
  set_ = set;
  type_ = RenovatedElement::Furniture;
  changed.Raise();
}

// The number isn't checked here; −1 shows none. HasCollections() must hold, or ShownCollection
// throws.
void GridSystemScript::ChooseCollection(int collection) {
  ShownCollection() = collection;
  Changed();
}

// In the order of the collections, so a position in this list can be given to ChooseCollection.
std::vector<std::string> GridSystemScript::CollectionNames() const {
  std::vector<std::string> names;
  if (!HasCollections()) return names;
  if (type_ == RenovatedElement::Furniture) {
    for (const FurnitureCollection& one : GetSet(room_, set_).collections)
      names.push_back(one.collectionName);
  } else {
    for (const StructureCollection& one : const_cast<GridSystemScript*>(this)->Structures())
      names.push_back(one.collectionName);
  }
  return names;
}

// ---- Sets

void GridSystemScript::NewSetFurniture(const std::string& type) {
  if (room_ < 0) return void(Refuse("Choose a room first"));
  auto& sets = house_.rooms.at(static_cast<size_t>(room_)).props;
  // It starts with one collection that has no piece yet, so there is something to select and fill.
  sets.push_back({.setType = type, .collections = {{.collectionName = "Initial Collection"}}});
  // shown_ has one number for each set, in the same order. Whoever adds or removes a set must do
  // it in both.
  shown_[static_cast<size_t>(room_)].sets.push_back(0);
  set_ = static_cast<int>(sets.size()) - 1;
  Changed();
}

// SetFor goes by this name, so a new one also changes which pieces end up in the set.
void GridSystemScript::RenameSet(const std::string& type) {
  SetAt(room_, set_).setType = type;
  Changed();
}

void GridSystemScript::DeleteSet() {
  // What is in hand may refer to a set by its number, and the numbers after the deleted one are
  // about to move: without set 2, the former set 3 is set 2.
  Cancel();
  auto& sets = house_.rooms.at(static_cast<size_t>(room_)).props;
  auto& shown = shown_.at(static_cast<size_t>(room_)).sets;
  sets.erase(sets.begin() + set_);
  shown.erase(shown.begin() + set_);
  set_ = -1;
  Changed();
}

// Tries the first set of that kind, then a placeholder, which is renamed, and then adds a set.
// Outside, placeholders stay as they are, because "Initial Set" is one of the names expected
// there.
int GridSystemScript::SetFor(int room, const std::string& piece) {
  auto& sets = house_.rooms.at(static_cast<size_t>(room)).props;
  const std::string kind = KindOf(piece);
  for (size_t set = 0; set < sets.size(); ++set)
    if (IsOfKind(sets[set].setType, kind)) return static_cast<int>(set);
  for (size_t set = 0; room > 0 && set < sets.size(); ++set) {
    if (!IsPlaceholder(sets[set])) continue;
    sets[set].setType = kind;
    return static_cast<int>(set);
  }
  // Unlike a set from NewSetFurniture it has no collection, so nothing is shown in it until the
  // caller adds one.
  sets.push_back({.setType = kind});
  shown_.at(static_cast<size_t>(room)).sets.push_back(0);
  return static_cast<int>(sets.size()) - 1;
}

// ---- Collections

bool GridSystemScript::NewCollection(const std::string& name) {
  if (!HasCollections()) return Refuse("Choose a room and a set first");
  if (type_ == RenovatedElement::Furniture) {
    SetAt(room_, set_).collections.push_back({.collectionName = name});
  } else {
    Structures().push_back({.collectionName = name});
  }
  // The new one is last, so with three collections now it is number 2. Choosing it also builds the
  // scene.
  ChooseCollection(static_cast<int>(CollectionNames().size()) - 1);
  return true;
}

void GridSystemScript::RenameCollection(const std::string& name) {
  // One must be selected: −1 would make at() throw.
  const auto index = static_cast<size_t>(CurrentCollection());
  if (type_ == RenovatedElement::Furniture) {
    SetAt(room_, set_).collections.at(index).collectionName = name;
  } else {
    Structures().at(index).collectionName = name;
  }
  changed.Raise();
}

void GridSystemScript::DeleteCollection() {
  const int index = CurrentCollection();
  if (index < 0) return void(Refuse("No collection selected!"));
  size_t left = 0;
  // Generic because furniture and structures are lists of different types. It notes how many are
  // left, for choosing afterwards.
  auto erase = [&](auto& list) {
    if (Has(list, index)) list.erase(list.begin() + index);
    left = list.size();
  };
  type_ == RenovatedElement::Furniture ? erase(SetAt(room_, set_).collections) : erase(Structures());
  // The first of the remaining ones is shown, whichever was deleted, or none when the list is
  // empty now.
  ChooseCollection(left == 0 ? -1 : 0);
}

// Replaces all collections of the set, its own included, by the longest list that has the shown
// piece. It doesn't build the scene or raise changed; that is up to the caller.
bool GridSystemScript::RebuildCollections(int room, int number) {
  FurnitureTypeSet& set = SetAt(room, number);
  int& shown = shown_.at(static_cast<size_t>(room)).sets.at(static_cast<size_t>(number));
  if (!Has(set.collections, shown)) return false;
  const std::string piece = set.collections[static_cast<size_t>(shown)].furnitureIndex;
  if (piece.empty()) return false;  // every emptied set of other houses would have it
  std::vector<FurnitureCollection> choices = ChoicesWith(piece);
  if (choices.empty()) return false;
  const auto own = std::ranges::find(choices, piece, &FurnitureCollection::furnitureIndex);
  // The same piece stays in view: if it is third in the new list, 2 is shown. This has to be
  // worked out before the list is moved away.
  shown = static_cast<int>(own - choices.begin());
  set.collections = std::move(choices);
  return true;
}

bool GridSystemScript::HangDoor(FurnitureTypeSet& door, int room) const {
  const auto number = static_cast<float>(room);
  for (size_t wall = 0; wall < house_.wallID.size(); ++wall) {
    const Vector3& place = house_.wallLocations[wall];
    const Vector4 &sides = house_.wallConnectedRooms[wall], &turn = house_.wallRotations[wall];
    // Only x and z count, the two faces of the wall; y and w are its ends. Room numbers are stored
    // as floats, and such small whole ones compare exactly.
    if ((sides.x != number && sides.z != number) ||
        house_.wallID[wall].find("DoorWall") == std::string::npos || HasDoor(house_, place))
      continue;
    door.setLocation = place;
    // The wall's own turn suits the room on its z side. For the room on the x side the door is
    // turned round.
    door.setRotation = sides.z == number ? turn : HalfTurned(turn);
    return true;
  }
  return false;
}

// Places are taken over relative to the floor, turned so that windows meet windows. What has a place there
// already keeps its number. A door stays where it is: the other room's doorways are elsewhere.
void GridSystemScript::Furnish(int room, const Template& other, int otherRoom) {
  Cancel();
  const RoomData& source = other.rooms.at(static_cast<size_t>(otherRoom));
  RoomData& target = house_.rooms.at(static_cast<size_t>(room));
  // The first tile of each room is the point that all places are measured from.
  if (target.roomTiles.empty() || source.roomTiles.empty()) return void(Refuse("Room has no floors!"));
  auto stored = [](const Vector3& place) { return Vector3{place.x, place.z, place.y}; };
  // Sums how far the windows lie from the first tile along z, so the sign tells the side they are
  // on. With +6 in one room and −4 in the other the product is negative, and the furniture is
  // turned. A room without windows gives 0 and nothing turns.
  auto outwards = [](const RoomData& data) {
    float way = 0;
    for (const Vector3& window : data.windowLocations) way += window.z - data.roomTiles[0].z;
    return way;
  };
  const bool isTurned = outwards(source) * outwards(target) < 0;
  std::vector<int>& shown = shown_.at(static_cast<size_t>(room)).sets;
  std::set<size_t> taken;
  // The first place that fits and isn't taken yet, or the number of sets when there is none.
  // Without taken, two sets of the same type would both land in one place, and the second would
  // replace the first.
  auto find = [&](auto fits) {
    size_t place = 0;
    while (place < target.props.size() && (taken.contains(place) || !fits(target.props[place]))) ++place;
    return place;
  };
  for (FurnitureTypeSet set : source.props) {
    size_t place = find([&](const FurnitureTypeSet& own) { return own.setType == set.setType; });
    if (set.setType == "Door") {
      // A door the room already had is kept, and the other room's is skipped, as it is when no
      // doorway is free.
      if (place < target.props.size() || !HangDoor(set, room)) continue;
    } else {
      Vector3 way = set.setLocation - stored(source.roomTiles[0]);
      if (isTurned) {
        // Stored places have the height last, so a half turn reverses the first two: {2, 3, 1}
        // becomes {−2, −3, 1}.
        way = {0 - way.x, 0 - way.y, way.z};
        set.setRotation = HalfTurned(set.setRotation);
      }
      set.setLocation = stored(target.roomTiles[0]) + way;
    }
    // No set of that type: a placeholder is used up first. If there is none either, place is still
    // the old size, which is the index of the set added next.
    if (place == target.props.size()) place = find(IsPlaceholder);
    if (place == target.props.size()) target.props.emplace_back();
    taken.insert(place);
    target.props[place] = std::move(set);
  }
  // Shows the second collection where there is one, else the only one, and −1 for a set without
  // any. This also applies to sets that were left alone.
  shown.assign(target.props.size(), 1);
  for (size_t set = 0; set < shown.size(); ++set)
    shown[set] = std::min(1, static_cast<int>(target.props[set].collections.size()) - 1);
  room_ = room;
  set_ = -1;
  Changed();
}

// ---- Walls and floors

void GridSystemScript::AssignWallSide(size_t wall, size_t side, int room) {
  Vector4& sides = house_.wallConnectedRooms.at(wall);
  // Sides are numbered 0 to 3 in this order, as Identify reports them.
  float* const each[] = {&sides.x, &sides.y, &sides.z, &sides.w};
  *each[side] = static_cast<float>(room);
  // A room's windows and doors are found through the sides of the walls, so they are listed anew
  // before the scene is built.
  ListOpenings();
  Changed();
}

bool GridSystemScript::SwapMaterials(const std::string& structure) {
  // The outside, room 0, is refused as well.
  if (room_ < 1 || type_ == RenovatedElement::Furniture)
    return Refuse("Choose a room's walls or floor first");
  const int index = CurrentCollection();
  if (!Has(Structures(), index)) return Refuse("No collection selected!");
  Structures()[static_cast<size_t>(index)].structureIndex = structure;
  Changed();
  return true;
}

}  // namespace casmora
