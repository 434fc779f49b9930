/*
 * Turns a template into the objects and lists of a BuiltHouse, and takes them apart again. Build
 * puts the outside first and the rooms after it in the template's order, so that a room's place in
 * house_.rooms is its number everywhere else. Links and walls look rooms up by that number and
 * therefore come after all rooms. The rooms keep pointers into the template, which stays unchanged
 * and alive as long as they do.
 */
#include "house/HouseBuilder.h"

#include "core/The.h"
#include "data/Template.h"
#include "engine/physics/BoxCollider.h"
#include "house/camera/CameraOrbit.h"
#include "hub/AssetManager.h"

namespace casmora {

namespace {

constexpr Vector3 kOutsideCenter{10, 10, 10};
constexpr Vector4 kUnturned{0, 0, 0, 1};
constexpr float kAboveGround = 0.001f;  // floors must not flicker with what lies below them

Quaternion ToRotation(const Vector4& stored) {
  return Quaternion{stored.x, stored.y, stored.z, stored.w}.Normalized();
}

// A copy of a piece of the content; null, with a word in the log, when there is none.
Object* PlaceCopy(const Object* model, const std::string& name, Object* parent, const Vector3& position,
                  const Vector4& rotation) {
  if (!model) {
    log::Error("The house lacks its piece \"{}\"", name);
    return nullptr;
  }
  Object* piece = Instantiate(*model, parent);
  piece->name = model->name;
  piece->GetTransform()->SetPosition(position);
  piece->GetTransform()->SetRotation(ToRotation(rotation));
  return piece;
}

Object* AddCenter(Object& room, const Vector3& position) {
  Object* center = Object::Create("RoomCenter", &room);
  center->GetTransform()->SetPosition(position);
  return center;
}

// Pieces stay null here until a look is chosen for the set.
std::vector<HouseSet> SetsOf(const RoomData& layout) {
  std::vector<HouseSet> sets;
  for (const FurnitureTypeSet& set : layout.props) sets.push_back({.layout = &set});
  return sets;
}

// Lists of a template that belong together may differ in length.
template <typename T>
T At(const std::vector<T>& list, size_t index, const std::type_identity_t<T>& otherwise) {
  // T is deduced from the list alone, so callers can pass a braced value for the fallback.
  return index < list.size() ? list[index] : otherwise;
}

}  // namespace

Wait HouseBuilder::Pause() const {
  // Reads the flag at each call, so a switch takes effect at the next object. When quick, the
  // condition already holds and there is nothing to wait for.
  return isQuick_ ? Until([] { return true; }) : NextFrame();
}

Task HouseBuilder::TakeDown() {
  std::vector<Ref<Object>> objects;
  for (const HouseRoom& room : house_.rooms) {
    objects.insert(objects.end(), room.tiles.begin(), room.tiles.end());
    for (const HouseSet& set : room.sets) objects.push_back(set.piece);
  }
  for (const Ref<Wall>& wall : house_.walls) objects.push_back(wall->Owner());
  objects.insert(objects.end(), house_.objects.begin(), house_.objects.end());
  // The lists of rooms and walls are emptied before the first pause, so nobody finds half a house.
  // The objects stay listed until all are gone; snow and evening carry over to the next house.
  house_ = {.objects = objects, .isUnderSnow = house_.isUnderSnow, .isEvening = house_.isEvening};
  for (const Ref<Object>& object : objects) {
    // Tiles, pieces and walls come before their parents in the list. What has gone with a parent,
    // and sets without a piece, are null here.
    if (!object) continue;
    Destroy(object.Get());
    co_await Pause();
  }
  house_.objects.clear();
}

Task HouseBuilder::Build(const Template& layout) {
  AddOutside(layout.rooms.at(0));
  // The outside has no entry among the types, so room 3 has type 2.
  for (size_t number = 1; number < layout.rooms.size(); ++number)
    co_await BuildRoom(layout.rooms[number], layout.roomTypes.at(number - 1));
  LinkRooms(layout.roomTypes);
  house_.wallParent = Object::Create("Walls");
  house_.objects.push_back(house_.wallParent);
  for (size_t number = 0; number < layout.wallLocations.size(); ++number) {
    AddWall(layout, number);
    co_await Pause();
  }
}

// Its type stays null, by which other code tells the outside from a room.
void HouseBuilder::AddOutside(const RoomData& layout) {
  Object* outside = Object::Create("EX");
  house_.objects.push_back(outside);
  house_.rooms.push_back({.layout = &layout,
                          .object = outside,
                          .center = AddCenter(*outside, kOutsideCenter),
                          .sets = SetsOf(layout)});
}

Task HouseBuilder::BuildRoom(const RoomData& layout, const Room& type) {
  HouseRoom room{
      .layout = &layout, .type = &type, .object = Object::Create(type.roomName), .sets = SetsOf(layout)};
  // Listed before the first pause, so that TakeDown can find a room whose tiles are still coming.
  house_.objects.push_back(room.object);
  if (!layout.roomTiles.empty()) {
    // The first tile decides for the whole room: at 1.5 times kFloorHeight the floor is 1.
    room.floor = static_cast<int>(std::floor(layout.roomTiles[0].y / kFloorHeight));
    room.isActive = type.isActive;
  }
  house_.topFloor = std::max(house_.topFloor, room.floor);

  Vector3 middle;
  for (size_t i = 0; i < layout.roomTiles.size(); ++i) {
    const std::string name = At(layout.roomTileID, i, {});
    const Vector3 place = layout.roomTiles[i] + Vector3(0, kAboveGround, 0);
    Object* tile = PlaceCopy(The<AssetManager>().GetFloorTiles(name), name, room.object.Get(), place,
                             At(layout.roomTileRotation, i, kUnturned));
    if (!tile) continue;
    if (const auto* box = tile->Get<BoxCollider>()) middle += box->WorldBounds().Center();
    room.tiles.push_back(tile);
    co_await Pause();
  }
  if (!room.tiles.empty()) middle = middle / static_cast<float>(room.tiles.size());
  room.center = AddCenter(*room.object, middle);
  // Added even without any tile, or the numbers of all later rooms would shift.
  house_.rooms.push_back(std::move(room));
}

// Stairs belong to the living room below them.
void HouseBuilder::LinkRooms(const std::vector<Room>& types) {
  for (size_t type = 0; type < types.size(); ++type) {
    for (int whole : types[type].linkedToRoom) {
      // The template counts without the outside, hence the 1: if type 4 is linked to 2, room 3
      // gets 5 in its list.
      if (HouseRoom* room = house_.FindRoom(whole + 1))
        room->linkedRooms.push_back(static_cast<int>(type) + 1);
    }
  }
}

void HouseBuilder::AddWall(const Template& layout, size_t number) {
  const Vector3& stored = layout.wallLocations[number];
  const std::string name = At(layout.wallID, number, {});
  // Wall locations are stored with the height last, unlike those of tiles.
  Object* piece = PlaceCopy(The<AssetManager>().GetWalls(name), name, house_.wallParent.Get(),
                            {stored.x, stored.z, stored.y}, At(layout.wallRotations, number, kUnturned));
  auto* wall = piece ? piece->Get<Wall>() : nullptr;
  if (!wall) return;
  const Vector4 rooms = At(layout.wallConnectedRooms, number, {-1, -1, -1, -1});
  wall->connectedRooms = {static_cast<int>(rooms.x), static_cast<int>(rooms.y), static_cast<int>(rooms.z),
                          static_cast<int>(rooms.w)};
  house_.walls.push_back(wall);
  house_.ShowSeason(*piece);  // behind the windows
  // Taken by reference, because a number without a room is replaced by -1, which means no room on
  // that side.
  for (int& connected : wall->connectedRooms) {
    if (connected < 0) continue;
    HouseRoom* room = house_.FindRoom(connected);
    if (!room) {
      log::Error("Wall {} of {} bounds room {}, which is not there", number, layout.houseName, connected);
      connected = -1;
    } else if (room->walls.empty() || room->walls.back() != wall) {
      // A wall may name the same room twice, as in {2, 2, -1, -1}. As walls are added one by one,
      // looking at the last entry is enough to list it once.
      room->walls.push_back(wall);
    }
  }
}

}  // namespace casmora
