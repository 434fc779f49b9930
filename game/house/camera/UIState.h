#pragma once

namespace casmora {

// From where the player looks at a house. Rooms are looked at from outside of their walls, but for the last
// two.
enum class UIState {
  Exterior,          // circles the house at its eaves
  Interior,          // circles it high up, without roof and outer walls, one floor
  Room,              // circles one room
  Exterior_Eye,      // circles the house at the height of its middle
  Interior_TopDown,  // floor plan, tilted a little
  Room_Eye,          // level, before one wall of a room
  Room_Inner,        // within a room, looks across it
  Room_Person,       // walks around in a room
};

constexpr bool LooksDownFromCorner(UIState view) {
  return view == UIState::Exterior || view == UIState::Interior || view == UIState::Room;
}

// What can be seen of the house.
enum class HousePart { Outside, Floor, Room };

struct ViewTraits {
  HousePart part;
  float pitch;  // degrees downwards
  float fieldOfView = 20;
  float zoomPixels = 0;  // that fingers part for a unit nearer; none: no zoom
  float panPixels = 0;   // that a finger moves for a unit sideways; none: the ground follows it
};

inline constexpr ViewTraits kViewTraits[] = {
    {HousePart::Outside, 6, 20, 50},  // low, so that doors and windows count for more than the roof
    {HousePart::Floor, 25, 20, 50},
    {HousePart::Room, 20, 26, 50},
    {HousePart::Outside, 0, 20, 15, -60},
    {HousePart::Floor, 42, 17, 50},  // steep enough for all rooms, and furniture still has a front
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
