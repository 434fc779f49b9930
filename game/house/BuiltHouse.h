#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/Template.h"
#include "house/Wall.h"

namespace casmora {

// How a surface or a set looks: one of the collections of its place, one of its materials and a colour. For a
// staging set the material is the level.
struct Look {
  int collection = 0, material = 0, color = 0;
  bool dilapidated = false;
  bool untouched = false;  // the player hasn't worked there yet
  Overwrites overwrites;   // single pieces of a staging set
  std::string roomType;    // as which the room was staged, when not as its own
};

bool IsGardenPiece(std::string_view name);  // of the outside: around the house

// A place for furniture in a room. Outside the sets are shell, roof, siding, yard ...
struct HouseSet {
  const FurnitureTypeSet* layout;
  Look look;              // that counts; a preview doesn't change it
  std::string pieceName;  // of what stands there now
  Ref<Object> piece;      // null: nothing stands there

  bool IsDoor() const;
  bool IsLamp() const;       // below the ceiling
  bool IsFireplace() const;  // goes with its wall
  bool IsGarden() const;     // outside, around the house
};

// A room, or the outside of the house.
struct HouseRoom {
  const RoomData* layout;
  const Room* type = nullptr;  // null outside
  Ref<Object> object;          // of the room's name, "EX" outside; all that stands in it is below
  Ref<Object> center;          // "RoomCenter"
  int floor = 0;
  bool isActive = true;  // false: this house has it only on paper
  std::vector<Ref<Object>> tiles;
  std::vector<HouseSet> sets;
  std::vector<Ref<Wall>> walls;  // that bound it
  std::vector<int> linkedRooms;  // that are a part of it: walls and floors go together
  Look wallLook{.untouched = true}, floorLook{.untouched = true};  // that count

  bool IsHallway() const;
  bool IsFurnished() const;  // with more than former owners left there
  bool IsGhost() const;      // shown as a shadow only
  bool IsStairway() const;   // seen from the floor above
};

// The house as it stands in the scene. Rooms are numbered as everywhere: 0 is the outside, from 1 on the
// rooms of the template.
struct BuiltHouse {
  std::vector<HouseRoom> rooms;
  std::vector<Ref<Wall>> walls;
  Ref<Object> wallParent;
  std::vector<Ref<Object>> objects;  // all that is to be taken down, also what a stopped build has left
  int topFloor = 0;
  bool isUnderSnow = false, isEvening = false;  // lamps are lit in both

  HouseRoom* FindRoom(int room);  // null when there is none
  HouseSet* FindSet(int room, int set);
  Object* FindPiece(int room, int set);  // null also when nothing stands there
  // How the place looks without previews; null when there is no such place.
  Look* FindLook(int room, RenovatedElement element, int set = -1);
  void ShowSeason(const Object& thing) const;  // and the hour
  Object* Exterior() { return rooms.empty() ? nullptr : rooms[0].object.Get(); }

  // What a renovation there changes: the set's piece, or the faces of walls or floors towards the room.
  std::vector<Ref<Renderer>> SurfacesOf(int room, RenovatedElement element, int set = -1);
};

}  // namespace casmora
