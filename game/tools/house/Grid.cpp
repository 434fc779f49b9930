// Where things stand on the lot, and what is found there.
#include "engine/physics/BoxCollider.h"
#include "house/FloorTypeID.h"
#include "house/camera/CameraOrbit.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

Vector3 ToScene(const Vector3& stored) {
  return {stored.x, stored.z, stored.y};
}

// Rounds down, also below zero: −0.5 is in cell −1, where a plain cast would give 0.
int Cell(float place) {
  return static_cast<int>(std::floor(place));
}

}  // namespace

// The template doesn't know its objects, so they are matched by place. Null when the scene has no
// wall there.
Wall* GridSystemScript::WallObject(size_t index) const {
  const Vector3 place = ToScene(house_.wallLocations.at(index));
  for (const Ref<Wall>& wall : built_.walls)
    if (wall->GetTransform()->Position() == place) return wall.Get();
  return nullptr;
}

// Tile places are stored as the scene has them, so unlike those of walls they aren't swapped. Only
// x and z are compared, with a little tolerance; height doesn't matter.
Object* GridSystemScript::TileObject(int room, size_t tile) const {
  const Vector3 place = house_.rooms.at(static_cast<size_t>(room)).roomTiles.at(tile);
  for (const Ref<Object>& object : built_.rooms.at(static_cast<size_t>(room)).tiles) {
    const Vector3 away = object->GetTransform()->Position() - place;
    if (std::abs(away.x) + std::abs(away.z) < 0.01f) return object.Get();
  }
  return nullptr;
}

// A hit that belongs to nothing editable is passed over, and the next one along the ray is tried.
std::optional<GridSystemScript::Found> GridSystemScript::FindAt(const Ray& ray) const {
  for (const RayHit& hit : Physics::RaycastAll(ray))
    if (auto found = Identify(hit)) return found;
  return std::nullopt;
}

std::optional<GridSystemScript::Found> GridSystemScript::Identify(const RayHit& hit) const {
  const Object& object = *hit.HitObject();
  if (const auto* wall = object.GetInParents<Wall>()) {
    for (size_t i = 0; i < house_.wallLocations.size(); ++i) {
      if (WallObject(i) != wall) continue;
      // The normal is brought into the wall's own axes, so the side is the same however the wall
      // is turned. Along z it is side 0 or 2, along x side 1 or 3: {0, 0, −1} gives 2.
      const Vector3 way = wall->GetTransform()->Rotation().Inverse() * hit.normal;
      const size_t side = std::abs(way.z) > 0.5f ? (way.z > 0 ? 0 : 2) : (way.x > 0 ? 1 : 3);
      return Found{.wall = i, .side = side};
    }
  }
  for (size_t room = 0; room < built_.rooms.size(); ++room) {
    const int number = static_cast<int>(room);
    for (size_t tile = 0; tile < house_.rooms[room].roomTiles.size(); ++tile) {
      const Object* floor = TileObject(number, tile);
      if (floor && object.IsBelow(*floor)) return Found{.room = number, .tile = tile};
    }
    for (size_t set = 0; set < built_.rooms[room].sets.size(); ++set) {
      const Object* piece = built_.rooms[room].sets[set].piece.Get();
      if (!piece || !object.IsBelow(*piece)) continue;
      // The box around many single pieces lies over the floor between them.
      const bool isAround = &object == piece && built_.rooms[room].sets[set].layout->setType == "Staging";
      // A hit on that box counts as nothing, so FindAt goes on to what is behind it; a hit on one
      // of the pieces inside gives the set.
      return isAround ? std::nullopt : std::optional(Found{.room = number, .set = static_cast<int>(set)});
    }
  }
  return std::nullopt;
}

// The location is a stored one, with the height last, so x and y make the cell. Height isn't
// compared: sets on other floors are found too, unless they are hidden.
std::vector<std::pair<int, int>> GridSystemScript::SetsInCell(const Vector3& location) const {
  std::vector<std::pair<int, int>> sets;
  for (size_t room = 0; room < built_.rooms.size(); ++room) {
    for (size_t set = 0; set < built_.rooms[room].sets.size(); ++set) {
      const HouseSet& one = built_.rooms[room].sets[set];
      const Vector3& place = one.layout->setLocation;
      if (one.piece && one.piece->IsActiveInHierarchy() && Cell(place.x) == Cell(location.x) &&
          Cell(place.y) == Cell(location.y))
        sets.emplace_back(room, set);
    }
  }
  return sets;
}

// A tile counts if the point is less than one unit above or below its top, which keeps the storeys
// apart. Points exactly on a tile's edge are not in it. Where no room has the point it is 0, the
// outside.
int GridSystemScript::RoomAt(const Vector3& point) const {
  for (size_t room = 1; room < built_.rooms.size(); ++room) {
    for (const Ref<Object>& tile : built_.rooms[room].tiles) {
      const Bounds area = tile->Get<BoxCollider>()->WorldBounds();
      if (std::abs(point.y - area.max.y) < 1 && point.x > area.min.x && point.x < area.max.x &&
          point.z > area.min.z && point.z < area.max.z)
        return static_cast<int>(room);
    }
  }
  return 0;
}

// Walls and floors end where cells do, whatever their length; furniture may also stand in a cell's middle.
Vector3 GridSystemScript::Snapped(const Vector3& point) const {
  // Free placing is for furniture only; walls and tiles snap in any case.
  if (!snapsToGrid && hand_.mode == EditMode::placing) return point;
  const auto* box = hand_.object ? hand_.object->Get<BoxCollider>() : nullptr;
  auto snap = [&](float place, float length) {
    // To the nearest half: 3.3 becomes 3.5.
    if (hand_.mode == EditMode::placing) return std::round(place * 2) / 2;
    // An even length is centred on a grid line and an odd one in the middle of a cell. At 4.2 a
    // length of 4 goes to 4 and covers 2 to 6, while a length of 3 goes to 4.5 and covers 3 to 6.
    // A thin wall rounds to length 0 and so lies on the line.
    const float middle = std::lround(length) % 2 == 0 ? 0 : 0.5f;
    return std::round(place - middle) + middle;
  };
  const Vector3 size = box ? box->WorldBounds().Size() : Vector3();
  return {snap(point.x, size.x), point.y, snap(point.z, size.z)};
}

void GridSystemScript::ListOpenings() {
  for (size_t room = 1; room < house_.rooms.size(); ++room) {
    RoomData& data = house_.rooms[room];
    // Both lists are made from the walls alone, so they are emptied first and this can be repeated
    // after each change.
    data.windowLocations.clear();
    data.doorLocations.clear();
    for (size_t wall = 0; wall < house_.wallID.size(); ++wall) {
      const Vector4& sides = house_.wallConnectedRooms[wall];
      const auto number = static_cast<float>(room);
      // Any of the four sides will do, so a wall between two rooms is listed in both.
      if (sides.x != number && sides.y != number && sides.z != number && sides.w != number) continue;
      // Turned into the scene's axes, in which the tiles are stored as well; Furnish compares the
      // two.
      const Vector3 place = ToScene(house_.wallLocations[wall]);
      if (house_.wallID[wall].find("WindowWall") != std::string::npos) data.windowLocations.push_back(place);
      if (house_.wallID[wall].find("DoorWall") != std::string::npos) data.doorLocations.push_back(place);
    }
  }
}

}  // namespace casmora
