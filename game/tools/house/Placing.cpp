// What the designer has in hand: new pieces, and those that he picks up.
#include "core/The.h"
#include "engine/physics/BoxCollider.h"
#include "house/camera/CameraOrbit.h"
#include "hub/AssetManager.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

constexpr float kHighest = 31;
constexpr Vector4 kUnturned{0, 0, 0, 1};

// Stored turns are rounded to four places, so their length is not quite 1 until they are
// normalized.
Quaternion ToRotation(const Vector4& stored) {
  return Quaternion{stored.x, stored.y, stored.z, stored.w}.Normalized();
}

// As short as the other numbers of the file.
Vector4 ToStored(const Quaternion& turn) {
  // 0.70710678 becomes 0.7071. Adding 0.0f turns a negative zero, which is what -0.00001 rounds
  // to, into a plain 0.
  auto rounded = [](float value) { return std::round(value * 10'000) / 10'000 + 0.0f; };
  return {rounded(turn.x), rounded(turn.y), rounded(turn.z), rounded(turn.w)};
}

}  // namespace

// ---- Into the hand

bool GridSystemScript::Take(Hand hand, const Object* model, const Vector3& location, const Vector4& turn) {
  // The hand holds one thing at a time. Both refusals come before hand_ is touched, so what is in
  // it already stays there.
  if (hand_.mode != EditMode::none) return Refuse("Currently placing an object/marking an area!");
  if (!model) return Refuse("There is no piece " + hand.piece);
  hand_ = std::move(hand);
  hand_.object = Instantiate(*model);
  // Stored locations have the height in z, the scene has it in y. A stored (3, 7, 5) stands at (3,
  // 5, 7) in the scene.
  hand_.object->GetTransform()->SetPosition({location.x, location.z, location.y});
  hand_.object->GetTransform()->SetRotation(ToRotation(turn));
  changed.Raise();
  return true;
}

bool GridSystemScript::Spawn(const std::string& piece) {
  // Without a choice room_ is -1, which becomes 0, the number of the outside.
  room_ = std::max(room_, 0);  // without a room it is for the outside
  if (room_ == 0) view_.exterior = true;
  if (piece.find("Roofing") != std::string::npos) view_.roof = true;
  // All parts of a house's outside have the same origin, and its tree too.
  if (room_ == 0 && (piece.starts_with("EX_") || piece == "Collectible_Tree")) return PutAtOnce(0, piece, {});
  const Object* model = The<AssetManager>().GetFurnitures(piece);
  const auto* box = model ? model->Get<BoxCollider>() : nullptr;
  // A piece whose box ends at or below its origin is made to hang, so it starts one floor height
  // up. With its center at -0.5 and a size of 1 the top is at 0, and it hangs.
  const bool hangs = box && box->center.y + box->size.y / 2 <= 0.01f;
  return Take({.mode = EditMode::placing, .piece = piece, .room = room_, .height = hangs ? kFloorHeight : 0},
              model, {}, kUnturned);
}

bool GridSystemScript::Arrange(const std::string& piece) {
  if (room_ < 1) return Refuse("Choose a room first");
  const std::vector<Vector3>& floor = house_.rooms.at(static_cast<size_t>(room_)).roomTiles;
  if (floor.empty()) return Refuse("Room has no floors!");
  // Tiles are kept with the height in y, unlike furniture, so y and z are swapped for PutAtOnce,
  // which wants the stored order.
  return PutAtOnce(room_, piece, {floor[0].x, floor[0].z, floor[0].y});
}

bool GridSystemScript::PutAtOnce(int room, const std::string& piece, const Vector3& location) {
  if (hand_.mode != EditMode::none) return Refuse("Currently placing an object/marking an area!");
  // PutFurniture reads room, piece and set from the hand, so the hand is filled for the length of
  // that call, without an object. It is emptied whether the piece was put or not.
  hand_ = {.mode = EditMode::placing, .piece = piece, .room = room};
  const bool isPut = PutFurniture(location, kUnturned);
  hand_ = {};
  if (isPut) Changed();
  return isPut;
}

bool GridSystemScript::SpawnWall(const std::string& wall) {
  return Take({.mode = EditMode::walling, .piece = wall}, The<AssetManager>().GetWalls(wall), {}, kUnturned);
}

bool GridSystemScript::AssignRoom(const std::string& tile) {
  if (room_ < 1) return Refuse("Choose a room first");
  return Take({.mode = EditMode::marking, .piece = tile, .room = room_},
              The<AssetManager>().GetFloorTiles(tile), {}, kUnturned);
}

// Takes a copy of a piece that stands in the house and hides the piece itself. The set keeps its
// old place in house_ until Click writes the new one, so Cancel only has to rebuild the scene. The
// hand needs no piece name, as PutFurniture merely moves a set that exists.
void GridSystemScript::SelectProp(int room, int set) {
  Object* piece = built_.FindPiece(room, set);
  if (!piece) return void(Refuse("Nothing is in that slot"));
  const FurnitureTypeSet& place = SetAt(room, set);
  // The hand keeps the height above the floor and PointAt adds the floor again. A piece stored
  // half a unit above the level of floor 1 gets the height 0.5.
  const float floor = static_cast<float>(built_.rooms.at(static_cast<size_t>(room)).floor) * kFloorHeight;
  if (!Take({.mode = EditMode::placing, .room = room, .set = set, .height = place.setLocation.z - floor},
            piece, place.setLocation, place.setRotation))
    return;
  ShowFloorOf(room);
  piece->SetActive(false);
  room_ = room;
  set_ = set;
  // Take has raised this already, but before the room and set were chosen.
  changed.Raise();
}

// The index in the hand marks a wall that exists: PutWall then overwrites its entry instead of
// adding one.
void GridSystemScript::SelectWall(size_t index) {
  Wall* wall = WallObject(index);
  if (wall && Take({.mode = EditMode::walling, .piece = house_.wallID.at(index), .index = index},
                   wall->Owner(), house_.wallLocations[index], house_.wallRotations[index]))
    wall->SetActive(false);
}

void GridSystemScript::SelectTile(int room, size_t tile) {
  Object* object = TileObject(room, tile);
  const RoomData& data = house_.rooms.at(static_cast<size_t>(room));
  // Tiles are stored in the order of the scene. Take swaps y and z itself, so they are swapped
  // here first and come out right.
  const Vector3& place = data.roomTiles.at(tile);
  if (!object ||
      !Take({.mode = EditMode::marking, .piece = data.roomTileID.at(tile), .room = room, .index = tile},
            object, {place.x, place.z, place.y}, data.roomTileRotation.at(tile)))
    return;
  object->SetActive(false);
  ChooseCollectionRoom(room);
}

void GridSystemScript::MoveEverything(bool exterior) {
  Cancel();
  // This mode has no object in hand. PointAt moves the built rooms themselves, and house_ changes
  // only with the click.
  hand_ = {.mode = EditMode::placingEverything, .exterior = exterior};
  changed.Raise();
}

// ---- On its way

void GridSystemScript::PointAt(const std::optional<Vector3>& pointed) {
  if (hand_.mode == EditMode::none) return;
  // No point at all counts as one beside the grid, since -1 fails the test below.
  const Vector3 point = pointed.value_or(Vector3(-1, 0, -1));
  hand_.isOverGrid = point.x >= 0 && point.z >= 0 && point.x < kLotSize && point.z < kLotSize;
  if (!hand_.isOverGrid) return;  // what is in hand waits at the edge
  const float floor = static_cast<float>(floor_) * kFloorHeight;
  if (hand_.mode != EditMode::placingEverything) {
    const Vector3 place = Snapped(point);
    return hand_.object->GetTransform()->SetPosition({place.x, floor + hand_.height, place.z});
  }
  // The first point over the grid is where the move starts. The way is counted from there and
  // rounded to whole units: from x 2.3 to 5.9 is 3.6, so everything stands 4 further. Click reads
  // this way back from the position of the outside or of the wall parent.
  if (!hand_.start) hand_.start = point;
  const Vector3 way{std::round(point.x - hand_.start->x), 0, std::round(point.z - hand_.start->z)};
  for (size_t room = hand_.exterior ? 0 : 1; room < (hand_.exterior ? 1 : built_.rooms.size()); ++room)
    built_.rooms[room].object->GetTransform()->SetPosition(way);
  if (!hand_.exterior) built_.wallParent->GetTransform()->SetPosition(way);
}

void GridSystemScript::Turn() {
  if (hand_.object) hand_.object->GetTransform()->Rotate(Vector3::Up(), 90);
}

void GridSystemScript::ChangeHeight(float by) {
  // Heights are free only while snapping is off. The new height is seen with the next PointAt,
  // which sets the position.
  if (!snapsToGrid) hand_.height = std::clamp(hand_.height + by, 0.0f, kHighest);
}

void GridSystemScript::Cancel() {
  if (hand_.mode == EditMode::none) return;
  if (hand_.object) Destroy(hand_.object.Get());
  hand_ = {};
  // The scene is built again from house_, which brings back an original that was hidden and rooms
  // that were moved along with the pointer.
  Changed();
}

// ---- Out of the hand

bool GridSystemScript::Click() {
  // A copy, because hand_ is emptied below while its mode, room and piece are still needed. The
  // Put methods read hand_ itself, so it must stay filled until they are done.
  const Hand hand = hand_;
  if (hand.mode == EditMode::none) return false;
  if (!hand.isOverGrid) return Refuse("That is beside the grid");
  if (hand.mode == EditMode::placingEverything) {
    const Object& moved = hand.exterior ? *built_.rooms.at(0).object : *built_.wallParent;
    Shift(moved.GetTransform()->Position(), hand.exterior);
  } else {
    const Transform& place = *hand.object->GetTransform();
    const Vector3 at = place.Position(), location{at.x, at.z, at.y};
    const Vector4 turn = ToStored(place.Rotation());
    // When a place is refused the piece stays in hand, and the next click can try another one.
    if (hand.mode == EditMode::placing && !PutFurniture(location, turn)) return false;
    if (hand.mode == EditMode::walling && !PutWall(location, turn)) return false;
    if (hand.mode == EditMode::marking && !PutTile(at, turn)) return false;
    Destroy(hand.object.Get());
  }
  // Has to be empty before SpawnWall or AssignRoom below, as Take refuses while something is in
  // hand.
  hand_ = {};
  Changed();
  if (hand.mode == EditMode::marking) {  // it stands now, and walls beside it belong to its room
    // Only faces that look at the room of this tile are assigned; those of other rooms keep what
    // they have. The second Changed builds the scene with the new faces.
    for (size_t wall = 0; wall < house_.wallID.size(); ++wall) FaceRooms(wall, hand.room);
    ListOpenings();
    Changed();
  }
  const bool isNew = !hand.index && hand.set < 0;
  if (placesMultiple && isNew && hand.mode == EditMode::walling) SpawnWall(hand.piece);
  if (placesMultiple && isNew && hand.mode == EditMode::marking) AssignRoom(hand.piece);
  return true;
}

bool GridSystemScript::PutFurniture(const Vector3& location, const Vector4& turn) {
  std::vector<std::pair<int, int>> others = SetsInCell(location);
  // A set that is moved within its own cell must not count against the limit of that cell.
  std::erase(others, std::pair(hand_.room, hand_.set));
  if (others.size() >= TEMPLATE_MAX_FURNITURE_SLOTS_PER_FLOOR) return Refuse("Grid Space has no more slots");
  const int room = hand_.room, number = hand_.set >= 0 ? hand_.set : SetFor(room, hand_.piece);
  if (hand_.set < 0) {
    // New furniture starts with a single collection, and 0 makes that the one shown. A set that
    // exists keeps its collections and only gets the new place and turn below.
    SetAt(room, number).collections = {{"Starter", hand_.piece}};
    shown_[static_cast<size_t>(room)].sets[static_cast<size_t>(number)] = 0;
    RebuildCollections(room, number);
  }
  FurnitureTypeSet& set = SetAt(room, number);
  set.setLocation = location;
  set.setRotation = turn;
  room_ = room;  // another may have been chosen meanwhile
  set_ = number;
  return true;
}

// What stood in a doorway or hung on the wall goes with it. The house's outside only has its place there.
bool GridSystemScript::PutWall(const Vector3& location, const Vector4& turn) {
  // A new wall has no index, which differs from every number, so it is compared with all walls. A
  // moved one skips itself and may be put back where it was.
  for (size_t wall = 0; wall < house_.wallLocations.size(); ++wall)
    if (wall != hand_.index && house_.wallLocations[wall] == location)
      return Refuse("Space already occupied");
  if (!hand_.index) {
    // The four wall lists belong together by position, so each must grow with the others. The new
    // wall begins without a room on either face, and FaceRooms fills in x and z.
    house_.wallLocations.push_back(location);
    house_.wallRotations.push_back(turn);
    house_.wallConnectedRooms.push_back({0, -1, 0, -1});
    house_.wallID.push_back(hand_.piece);
  } else {
    const Vector3 before = std::exchange(house_.wallLocations.at(*hand_.index), location);
    // The turn from the old rotation to the new one. A wall that goes from 90 to 180 degrees turns
    // the things at its place by 90 more, whatever their own rotation was.
    const Quaternion turned =
        ToRotation(turn) * ToRotation(std::exchange(house_.wallRotations[*hand_.index], turn)).Inverse();
    for (RoomData& room : house_.rooms) {
      for (FurnitureTypeSet& set : room.props) {
        const bool isOutside = &room == house_.rooms.data() && set.setType != "Door";
        // What belongs to a wall is found by having exactly its old location.
        if (isOutside || !(set.setLocation == before) || set.collections.empty()) continue;
        set.setLocation = location;
        set.setRotation = ToStored(turned * ToRotation(set.setRotation));
      }
    }
  }
  FaceRooms(hand_.index.value_or(house_.wallID.size() - 1));
  ListOpenings();
  return true;
}

// Where there is no floor beside it, a face stays as it is.
void GridSystemScript::FaceRooms(size_t wall, int only) {
  // Looks half a unit to both sides of the wall: the room ahead goes into x, the one behind into
  // z. With only set to 3, a face that looks at room 2 isn't changed; 0 lets each room through.
  const Vector3& stored = house_.wallLocations.at(wall);
  const Vector3 place{stored.x, stored.z, stored.y},
      ahead = ToRotation(house_.wallRotations.at(wall)) * Vector3::Forward() * 0.5f;
  Vector4& sides = house_.wallConnectedRooms.at(wall);
  for (const auto& [side, room] :
       {std::pair(&sides.x, RoomAt(place + ahead)), {&sides.z, RoomAt(place - ahead)}})
    if (room > 0 && (only == 0 || room == only)) *side = static_cast<float>(room);
}

bool GridSystemScript::PutTile(const Vector3& place, const Vector4& turn) {
  RoomData& room = house_.rooms.at(static_cast<size_t>(hand_.room));
  if (hand_.index) {
    room.roomTiles.at(*hand_.index) = place;
    room.roomTileRotation.at(*hand_.index) = turn;
    return true;
  }
  if (std::ranges::find(room.roomTiles, place) != room.roomTiles.end())
    return Refuse("Space already occupied");
  room.roomTiles.push_back(place);
  room.roomTileID.push_back(hand_.piece);
  room.roomTileRotation.push_back(turn);
  return true;
}

void GridSystemScript::Shift(const Vector3& by, bool exterior) {
  // Furniture and walls have the height in z, tiles have it in y, so they need two forms of the
  // same way: (4, 0, 2) for tiles is (4, 2, 0) for the rest.
  const Vector3 stored{by.x, by.z, by.y};
  for (size_t room = exterior ? 0 : 1; room < (exterior ? 1 : house_.rooms.size()); ++room) {
    for (FurnitureTypeSet& set : house_.rooms[room].props) set.setLocation += stored;
    for (Vector3& tile : house_.rooms[room].roomTiles) tile += by;
  }
  if (exterior) return;
  for (Vector3& wall : house_.wallLocations) wall += stored;
  ListOpenings();
}

bool GridSystemScript::MoveInterior(int floors) {
  Cancel();
  // Looks at each wall before anything is moved, so a refusal leaves the house as it was. A wall
  // on floor 0 with a step of -1 gives -1 and is refused.
  for (const Vector3& wall : house_.wallLocations) {
    const float floor = std::round(wall.z / kFloorHeight) + static_cast<float>(floors);
    if (floor < 0 || floor >= TEMPLATE_MAX_FLOORS) return Refuse("There is no floor to move to");
  }
  Shift({0, static_cast<float>(floors) * kFloorHeight, 0}, false);
  Changed();
  return true;
}

// ---- Away

void GridSystemScript::DeleteProp(int room, int set) {
  if (!built_.FindPiece(room, set)) return void(Refuse("Nothing is in that slot"));
  const int shown = shown_.at(static_cast<size_t>(room)).sets.at(static_cast<size_t>(set));
  // Empties only the look that is shown. The set keeps its slot, so the numbers of the sets after
  // it stay valid.
  SetAt(room, set).collections.at(static_cast<size_t>(shown)).furnitureIndex = "";
  Changed();
}

void GridSystemScript::DeleteWall(size_t wall) {
  // The wall must leave all four lists at the same position, or the later walls would get each
  // other's rotations and rooms. Their numbers drop by one.
  auto erase = [wall](auto& list) { list.erase(list.begin() + static_cast<ptrdiff_t>(wall)); };
  erase(house_.wallLocations);
  erase(house_.wallRotations);
  erase(house_.wallConnectedRooms);
  erase(house_.wallID);
  ListOpenings();
  Changed();
}

void GridSystemScript::DeleteTile(int room, size_t tile) {
  RoomData& data = house_.rooms.at(static_cast<size_t>(room));
  // Place, piece and rotation of a tile share one position in three lists, so all three lose it
  // together.
  auto erase = [tile](auto& list) { list.erase(list.begin() + static_cast<ptrdiff_t>(tile)); };
  erase(data.roomTiles);
  erase(data.roomTileID);
  erase(data.roomTileRotation);
  Changed();
}

}  // namespace casmora
