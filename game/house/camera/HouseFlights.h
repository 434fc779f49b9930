#pragma once
#include <functional>
#include <optional>

#include "house/camera/HouseCamera.h"
#include "house/camera/HouseLid.h"

namespace casmora {

// Takes the camera from each view of the house to each other one. What can be seen changes as the flight
// begins; whoever asks during a flight gets his as soon as it is over.
class HouseFlights : public Component {
 public:
  void GoTo(UIState view);                // a view of a room shows the one that the player is in
  void EnterRoom(int room);               // from everywhere; room 0 is the outside
  bool EnterRoomAt(Vector2 screenPoint);  // false when there is none
  int RoomAt(Vector2 screenPoint) const;  // of the floor that is shown; 0 when there is none
  void ShowFloor();                       // the floor has changed
  void BeginOutside();                    // without a flight: a house has been built

  static bool IsFlying();
  UIState View() const { return view_; }  // also while the camera is on its way there
  int Room() const { return room_; }      // −1: none, 0: outside, from 1 on the template's rooms

  bool MovesHouse() const { return lid_.IsHeld(); }  // off its rooms, or back onto them
  // What stands around open rooms may come.
  bool ClearsGarden() const { return lid_.ClearsGarden() && !isLowered_; }

  bool SeesInto(int room) const;  // what hovers there can be shown

  Event<> leaving;  // the last frame before other parts of the house are shown
  Event<> changed;  // view, room or floor; the camera sets off
  Event<> arrived;

  Ref<HouseCamera> houseCamera;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  void Change(UIState view, std::optional<float> wantedBearing = {});
  void ShowPart(HousePart part);
  static void ShowLights(HousePart part);
  void Fly(UIState from, UIState view, std::optional<float> wantedBearing);
  void Settle();
  float SettlingView() const;  // in degrees
  void MoveRooms(float share) const;
  void MoveHouse(float share);
  void EndLowering();
  void Arrive();
  static bool MayEnter(int room);  // from the floor that is shown
  static int RoomBeside(const Vector3& point);

  // What fills the screen: a point, and how much around it.
  struct Sight {
    Vector3 middle;
    float size;
  };
  Sight SightFrom(const Vector3& position, const Quaternion& rotation, float fieldOfView) const;

  UIState view_ = UIState::Exterior;
  int room_ = 0;
  std::function<void()> next_;
  Sight from_{}, to_{};
  HouseLid lid_;
  bool isLowered_ = false;   // the house, onto its rooms; else it is lifted
  bool liftsOff_ = false;    // in this flight
  bool othersRise_ = false;  // the rooms around the one that he leaves; else they sink
  float setsOff_ = 1, stepsBack_ = 0;
  float turned_ = 0;   // degrees that the camera was turned without the player's doing; undone on the way out
  float settles_ = 0;  // seconds left, after it has arrived
  bool climbsOut_ = false;  // of a room in which the player stood
  Vector3 target_, targetTurn_;
  Vector3 fromTurn_, turn_;  // degrees; the way between both
  float fromField_ = 0;
};

}  // namespace casmora
