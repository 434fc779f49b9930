#pragma once
#include <array>
#include <optional>

#include "data/HouseData.h"
#include "house/camera/UIState.h"

namespace casmora {

// The pictures by which a showcase shows a house.
enum class HouseCameraType { Exterior, FloorPlan, Room };
inline constexpr std::array kHouseViews = {HouseCameraType::Exterior, HouseCameraType::FloorPlan,
                                           HouseCameraType::Room};

// Where the photographer stood, what he saw from there, and through which lens.
struct HouseCameraData {
  Vector3 position, rotation;  // degrees
  float fieldOfView = 0;
  int floorLevel = 0;    // of a floor plan
  int roomIndex = 0;     // of a room, which count from 1
  std::string roomType;  // its name, as the photographer read it

  template <typename Members>
  void List(Members& members) {
    members("position", position);
    members("rotation", rotation);
    members("fieldOfView", fieldOfView);
    members("floorLevel", floorLevel);
    members("roomIndex", roomIndex);
    members.WhenFilled("roomType", roomType);
  }
};

namespace HouseViews {

// Nothing when the house was never photographed so, or its record can't be read. The numbers may come from
// anybody: they are in sane bounds.
std::optional<HouseCameraData> Find(const HouseDataInstance& house, HouseCameraType view);
void Keep(HouseDataInstance& house, HouseCameraType view, const HouseCameraData& pose);
bool AreComplete(const HouseDataInstance& house);

HouseCameraType OfState(UIState state);    // the picture that would be taken there
UIState StateFor(HouseCameraType view);    // from where it is taken
std::string NameOf(HouseCameraType view);  // for players

}  // namespace HouseViews

}  // namespace casmora
