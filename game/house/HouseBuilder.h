#pragma once
#include "core/Engine.h"
#include "house/BuiltHouse.h"

namespace casmora {

// Puts a house together from its template: rooms, floors and walls. Furniture comes with the looks.
class HouseBuilder {
 public:
  // While it is not quick it makes or removes one object a frame. That may change on the way.
  HouseBuilder(BuiltHouse& house, const bool& isQuick) : house_(house), isQuick_(isQuick) {}

  Task TakeDown();                     // the house that stands there
  Task Build(const Template& layout);  // which must outlive the house

 private:
  void AddOutside(const RoomData& layout);
  Task BuildRoom(const RoomData& layout, const Room& type);
  void LinkRooms(const std::vector<Room>& types);
  void AddWall(const Template& layout, size_t number);
  Wait Pause() const;

  BuiltHouse& house_;
  const bool& isQuick_;
};

}  // namespace casmora
