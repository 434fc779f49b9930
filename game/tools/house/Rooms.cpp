// The rooms of the edited house, and which parts of it are seen.
#include "core/The.h"
#include "house/HouseBuilder.h"
#include "house/HouseDresser.h"
#include "house/camera/CameraOrbit.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

namespace {

constexpr int kFullStaging = 8;  // of its levels

// The entries for doors and windows have an empty piece. The one set in props is needed by
// AddRoom, which shows set 0 of a new room from the start.
RoomData NewRoom(int typeIndex) {
  constexpr const char* kName = "Initial collection";
  return {
      .roomTypeIndex = typeIndex,
      .wallCollection = {{kName, "IN_0_Paint01"}, {kName, "IN_0_Wallpaper01"}, {kName, "IN_0_Paneling01"}},
      .doorCollection = {{kName, ""}},
      .props = {{.setType = "Initial Set", .collections = {{.collectionName = "Initial Collection"}}}},
      .floorCollection = {{kName, "IN_0_Flooring01"}},
      .windowCollection = {{kName, ""}}};
}

}  // namespace

DESCRIBE(GridSystemScript) {
  Action("ToggleLowerFloors", &GridSystemScript::ToggleLowerFloors);
  Action("ShowAllRooms", &GridSystemScript::ShowAllRooms);
  Action("ViewHideRoof", &GridSystemScript::ViewHideRoof);
  Action("ViewHideExterior", &GridSystemScript::ViewHideExterior);
  Action("ToggleHighContrastFloor", &GridSystemScript::ToggleHighContrastFloor);
}

// Returns false so that a method can report the reason and give up in one statement.
bool GridSystemScript::Refuse(const std::string& reason) {
  refused.Raise(reason);
  return false;
}

// Room numbers count the outside as 0. It is part of rooms and shown_ but has no entry in
// roomTypes, so room 1 is roomTypes[0].
std::string GridSystemScript::RoomName(int room) const {
  return room == 0 ? "Exterior" : house_.roomTypes.at(static_cast<size_t>(room) - 1).roomName;
}

// ---- The scene

void GridSystemScript::Changed() {
  // The scene is finished before listeners hear of the change, so they can look at the new
  // objects.
  if (GameRuns()) StartTask(Build());  // ends within the call
  changed.Raise();
}

// Makes the whole scene anew from house_. Rooms have to stand before they are dressed, the bright
// paint must come after the dressing that sets the floors, and ShowParts goes last because the new
// objects don't know yet what is hidden.
Task GridSystemScript::Build() {
  HouseBuilder builder(built_, isQuick_);
  co_await builder.TakeDown();
  co_await builder.Build(house_);
  for (size_t room = 0; room < built_.rooms.size(); ++room) Dress(static_cast<int>(room));
  if (view_.brightFloors) PaintFloors();
  ShowParts();
}

void GridSystemScript::Dress(int room) {
  HouseDresser dresser(built_);
  dresser.pieceReplaced = [](Object*, Object*) {};
  const Shown& shown = shown_.at(static_cast<size_t>(room));
  for (size_t set = 0; set < shown.sets.size(); ++set) {
    // A negative number means that no collection is chosen for this set, so it isn't dressed.
    if (shown.sets[set] < 0) continue;
    const int number = static_cast<int>(set);
    const std::string& type = SetAt(room, number).setType;
    dresser.Dress(room, RenovatedElement::Furniture, number,
                  {.collection = shown.sets[set], .material = type == "Staging" ? kFullStaging : 0});
  }
  // The outside has furniture sets only; its walls and floors are not dressed.
  if (room == 0) return;
  dresser.Dress(room, RenovatedElement::Walls, -1, {.collection = shown.walls});
  dresser.Dress(room, RenovatedElement::Floors, -1, {.collection = shown.floors});
}

void GridSystemScript::PaintFloors() {
  // One material is shared by the tiles of all rooms.
  const auto paint = std::make_shared<Material>(Material::Shader::Unlit);
  paint->SetColor("_Color", {1, 0.2f, 0.65f, 1});
  for (size_t room = 1; room < built_.rooms.size(); ++room)
    for (const Ref<Renderer>& tile : SurfacesOf(static_cast<int>(room), RenovatedElement::Floors))
      tile->SetMaterials({paint});
}

void GridSystemScript::ShowParts() {
  if (built_.rooms.empty()) return;
  // On floor 1 with lower floors on, floors 0 and 1 are seen; what is above the current floor is
  // not.
  auto isFloorSeen = [&](int floor) { return floor == floor_ || (floor < floor_ && view_.lowerFloors); };
  for (size_t room = 1; room < built_.rooms.size(); ++room) {
    const bool isSeen =
        isFloorSeen(built_.rooms[room].floor) && !hiddenRooms_.contains(static_cast<int>(room));
    built_.rooms[room].object->SetActive(isSeen);
  }
  for (const Ref<Wall>& wall : built_.walls) {
    auto isSeen = [&](int room) { return room > 0 && !hiddenRooms_.contains(room); };
    // A wall between rooms 2 and 3 stays while one of them is seen and goes when both are hidden.
    // A wall that bounds no room depends on its floor alone, or it could not be seen at all.
    const bool boundsRoom = std::ranges::any_of(wall->connectedRooms, [](int room) { return room > 0; });
    wall->SetActive(isFloorSeen(wall->Floor()) &&
                    (!boundsRoom || std::ranges::any_of(wall->connectedRooms, isSeen)));
  }
  for (const HouseSet& set : built_.rooms[0].sets) {
    const std::string& type = set.layout->setType;
    if (!set.piece) continue;
    // The ground stays in view whatever the switches say. Roofing follows the roof switch,
    // everything else outside the exterior switch.
    set.piece->SetActive(type == "Ground" || (type == "Roofing" ? view_.roof : view_.exterior));
    if (Object* roofShade = set.piece->Child("Shade")) roofShade->SetActive(view_.roof);
  }
}

void GridSystemScript::MoveToFloor(int floor) {
  floor_ = std::clamp(floor, 0, TEMPLATE_MAX_FLOORS - 1);
  ShowParts();
  changed.Raise();
}

// What is placed there goes to the floor that is seen, and nothing lies over it.
void GridSystemScript::ShowFloorOf(int room) {
  // The floor of a room is known from its tiles; without them the view stays as it is.
  if (room < 1 || built_.rooms.at(static_cast<size_t>(room)).tiles.empty()) return;
  floor_ = built_.rooms[static_cast<size_t>(room)].floor;
  view_.roof = view_.exterior = false;
  ShowParts();
}

void GridSystemScript::ToggleLowerFloors() {
  view_.lowerFloors = !view_.lowerFloors;
  ShowParts();
  changed.Raise();
}

void GridSystemScript::HideRoom(int room) {
  hiddenRooms_.insert(room);
  ShowParts();
}

void GridSystemScript::HideAllRoomsExcept(int room) {
  hiddenRooms_.clear();
  for (size_t other = 1; other < house_.rooms.size(); ++other) hiddenRooms_.insert(static_cast<int>(other));
  // The room is taken out after all were put in. With 0 nothing is taken out, so all rooms inside
  // are hidden.
  hiddenRooms_.erase(room);
  ShowParts();
}

void GridSystemScript::ShowAllRooms() {
  hiddenRooms_.clear();
  ShowParts();
}

void GridSystemScript::ViewHideRoof() {
  view_.roof = !view_.roof;
  ShowParts();
  changed.Raise();
}

void GridSystemScript::ViewHideExterior() {
  view_.exterior = !view_.exterior;
  ShowParts();
  changed.Raise();
}

void GridSystemScript::ToggleHighContrastFloor() {
  view_.brightFloors = !view_.brightFloors;
  Changed();  // the materials come back with the rooms
}

// ---- Rooms

// The game tells rooms apart by their names.
bool GridSystemScript::IsNameFree(const Room& room, int except) {
  if (room.roomName.empty()) return Refuse("A room needs a name");
  // except is a room number, so it is compared with the position plus 1. A room may keep its own
  // name that way, and the -1 from AddRoom excludes none.
  for (size_t i = 0; i < house_.roomTypes.size(); ++i)
    if (static_cast<int>(i) + 1 != except && house_.roomTypes[i].roomName == room.roomName)
      return Refuse("There is a room " + room.roomName + " already");
  return true;
}

bool GridSystemScript::AddRoom(const Room& room) {
  if (!IsNameFree(room, -1)) return false;
  // The size is read before roomTypes grows, so it is the position the new entry will get: with
  // three rooms the index is 3 and the number of the room 4. rooms, roomTypes and shown_ must grow
  // together.
  house_.rooms.push_back(NewRoom(static_cast<int>(house_.roomTypes.size())));
  house_.roomTypes.push_back(room);
  shown_.push_back({.sets = {0}});
  room_ = static_cast<int>(house_.roomTypes.size());
  set_ = -1;
  Changed();
  return true;
}

bool GridSystemScript::ChangeRoom(int number, const Room& room) {
  if (!IsNameFree(room, number)) return false;
  house_.roomTypes.at(static_cast<size_t>(number) - 1) = room;
  Changed();
  return true;
}

void GridSystemScript::RemoveRoom(int number) {
  // What is in hand may refer to a room by number, and the numbers are about to change.
  Cancel();
  // roomTypes has no entry for the outside, so the room is one position earlier there than in the
  // other two lists.
  house_.roomTypes.erase(house_.roomTypes.begin() + number - 1);
  house_.rooms.erase(house_.rooms.begin() + number);
  shown_.erase(shown_.begin() + number);
  for (size_t room = 1; room < house_.rooms.size(); ++room)
    house_.rooms[room].roomTypeIndex = static_cast<int>(room) - 1;
  for (Vector4& sides : house_.wallConnectedRooms) {
    for (float* side : {&sides.x, &sides.y, &sides.z, &sides.w}) {
      // Keeps the old number for both tests. When room 3 goes, a face with 3 gets 0, one with 5
      // gets 4, and -1 and lower numbers stay.
      const int room = static_cast<int>(*side);
      if (room == number) *side = 0;
      if (room > number) *side -= 1;
    }
  }
  for (Room& room : house_.roomTypes) {  // by position
    // Links count from 0: when room 3 goes, links to position 2 are dropped and a link to position
    // 3 becomes 2.
    std::erase(room.linkedToRoom, number - 1);
    for (int& linked : room.linkedToRoom)
      if (linked >= number) --linked;
  }
  // The hidden numbers would now mean other rooms, and so would the chosen room and set.
  hiddenRooms_.clear();
  room_ = set_ = -1;
  Changed();
}

}  // namespace casmora
