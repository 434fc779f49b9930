#pragma once
#include <functional>
#include <utility>

#include "core/Engine.h"
#include "house/BuiltHouse.h"

namespace casmora {

// Which rooms, floors and walls of the house the player sees. Each view calls it on entry; afterwards walls
// that come between the camera and the rooms sink or vanish by themselves.
class HouseVisibility : public Component {
 public:
  void ShowOutside();
  void ShowFloor();         // all its rooms, above the ghosts of the floors below
  void ShowRoom(int room);  // alone; a hallway among the ghosts of its neighbours
  void ShowRoomsAround();   // that room from within, with what can be seen through its doors

  // Who flies into a room sees the others stand around it, until they sink into the ground. Who flies out of
  // it sees them rise again.
  void LetOthersStand(float share);
  bool DoOthersStand() const { return others_ > 0; }

  // For a photo the house stands there as from the street, whatever the player sees of it.
  void LookFromOutside(const std::function<void()>& look);

  // ---- Floors, from 0 on
  int CurrentFloor() const { return currentFloor_; }
  int MaxFloors() const;       // number of the highest one
  void SetFloor(int floor);    // the nearest there is
  void MoveToFloor(int move);  // up or down, and shows it

  bool IsOutside() const { return part_ == Part::Outside; }
  bool IsWithinWalls() const { return part_ == Part::Around; }
  float GardenHeight() const;  // rooms that one looks into from above lie in the garden, upstairs too

  void Refresh();  // pieces have come or gone
  // The player has begun to choose this set's look: it is seen from every side until he changes the view.
  void BringIntoSight(int room, int set);

  // Ghosts take the colour of the sky.
  void CopyBackgroundColorToGhost(const Color& background);

 protected:
  void OnUpdate() override;

 private:
  enum class Part { Outside, Floor, Room, Around };
  enum class Presence { None, Ghost, Full };

  void Show(Part part, int room);
  bool IsInHallway() const;
  Presence PresenceOf(const HouseRoom& room, int number) const;
  Presence PresenceOf(const Wall& wall) const;
  bool LooksDown() const;
  Wall::Height HeightOf(const Wall& wall, Presence presence, const Vector3& eye) const;
  void ShowRoom(const HouseRoom& room, Presence presence) const;
  void ShowPlants() const;
  bool IsChosen(size_t room, size_t set) const;
  void ShowWalls();
  void TurnSun(float seconds);
  void ShowWhatWallsHold(const Vector3& eye) const;
  void ShowWhatHangs(const Vector3& eye) const;
  void ShowStairs() const;
  void ShowLamps(const Vector3& eye) const;

  Part part_ = Part::Outside;
  int room_ = -1;  // the one that the player is in; a hallway is seen with its neighbours
  int currentFloor_ = 0;
  int entered_ = -1;                    // the last one that he was in
  float others_ = 0;                    // how much of the rooms around it stands
  std::pair<int, int> chosen_{-1, -1};  // room and set
  float sunTurn_ = 0;
  Quaternion lastCameraRotation_;
  Vector3 lastEye_;
};

}  // namespace casmora
