#pragma once

namespace casmora {

// From where the player looks at a house. Rooms are looked at from outside of their walls, but for the last
// two.
enum class UIState {
  Exterior,          // circles the house high up
  Interior,          // the same without roof and outer walls, one floor
  Room,              // circles one room
  Exterior_Eye,      // circles the house at the height of its middle
  Interior_TopDown,  // floor plan
  Room_Eye,          // level, before one wall of a room
  Room_Inner,        // within a room, looks across it
  Room_Person,       // walks around in a room
};

// What can be seen of the house.
enum class HousePart { Outside, Floor, Room };

struct ViewTraits {
  HousePart part;
  float pitch;  // degrees downwards
  float fieldOfView = 20;
  float zoomPixels = 0;  // that fingers part for a unit nearer; none: no zoom
  float panPixels = 0;   // that a finger moves for a unit sideways; none: the ground follows it
  // Below are buttons, above the balances: how much higher than the middle of the screen the house stands, as
  // a share of its height, and how much farther away than would fill the screen.
  float lift = 0, farther = 0;
};

inline constexpr ViewTraits kViewTraits[] = {
    {HousePart::Outside, 25, 20, 25, 0, 0.045f, 0.04f},
    {HousePart::Floor, 25, 20, 50},  // framed as each house needs it
    {HousePart::Room, 25, 20, 50},   // each room is framed by itself
    {HousePart::Outside, 0, 20, 15, -60},
    {HousePart::Floor, 90, 17, 50, 0, 0.015f, 0.25f},  // near enough to see into the house as into a box
    {HousePart::Room, 0, 20, 50, -20},
    {HousePart::Room, 0, 70, 500, -500},
    {HousePart::Room, 0, 70, 0, -80},
};

constexpr const ViewTraits& TraitsOf(UIState view) {
  return kViewTraits[static_cast<int>(view)];
}

// What is nearer isn't drawn. From far above, rugs need the precision.
constexpr float NearPlaneOf(UIState view) {
  return view == UIState::Room_Inner ? 0.1f : view == UIState::Interior_TopDown ? 20 : 1;
}

}  // namespace casmora
