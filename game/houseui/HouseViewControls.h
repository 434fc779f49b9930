#pragma once
#include "core/Engine.h"
#include "engine/ui/Button.h"

namespace casmora {

// The buttons that lead through the views and floors of a house and out of it. What they show follows from
// the view, the floor and the house; while the camera flies they rest.
class HouseViewControls : public Component {
 public:
  void ToggleViewPanel();                // a step outwards, in the end to the neighbourhood
  void CameraStateHorizontalTransfer();  // to eye level, to the floor plan, into the room, and back
  void CameraStateVerticalTransfer();    // into the house
  void MoveToFloor(int move);
  void Back();  // leaves the house

  void Refresh();  // after a change of view, floor or house

  Ref<Button> viewButton, viewChangeButton, insideButton, moveUpFloor, moveDownFloor;
  Ref<Object> viewInteriorButton, viewExteriorButton, viewNeighborhoodButton;  // faces of the first button
  Ref<Object> moveFloorFrame;

 protected:
  void OnEnable() override;

 private:
  static bool MayMove();
  void ConfirmBack();
  void OnBackKey();
};

}  // namespace casmora
