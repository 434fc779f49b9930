#pragma once
#include "house/camera/CameraOrbit.h"
#include "house/camera/UIState.h"

namespace casmora {

// The room that parts of a house take up.
struct HouseBoxes {
  Bounds house;  // without the roof
  Bounds walls;  // of all rooms, without bays and gables
  Bounds roof, foundation;
  bool isCondo = false;  // at eye level its roof garden is above the screen
};

// A wall that one sees from its side only hides the room.
bool LooksAlong(const Vector3& eye, const Vector3& middleOfWall, const Vector3& itsFront);

// How much higher than the middle of the screen something stands, and farther to the right, as shares of its
// height, and how much farther away than its orbit the camera is.
struct Framing {
  float lift = 0, farther = 0, aside = 0;
};

// Where the camera stands in each view, so that the house, or a room, fills the screen.
class HouseOrbits {
 public:
  void FitHouse(const HouseBoxes& boxes, float aspect);
  void FitRoom(const Bounds& ground, int floor, float aspect);  // its width and depth; it fills the floor

  // The bearing matters before a room's walls, of which each has a distance of its own.
  CameraOrbit Get(UIState view, int floor, float bearing) const;
  Framing Frame(UIState view, float bearing, float aspect) const;  // between balances and buttons

 private:
  std::vector<Vector3> OutlineFrom(UIState view, const Vector3& eye) const;
  CameraOrbit RoomEye(float bearing) const;
  CameraOrbit RoomInner() const;
  CameraOrbit RoomPerson() const;

  CameraOrbit exterior_, interior_, exteriorEye_, plan_, room_;
  Bounds roomBox_, floorBox_, houseBox_;
  float roomFront_ = 0, roomSide_ = 0;  // distance from its middle, along z and x
};

}  // namespace casmora
