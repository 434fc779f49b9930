#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HouseData.h"
#include "ui/hud/SceneScreen.h"

namespace casmora {

class GameSelectionUIScript;
class HouseFanfares;
class HouseSale;
class HouseViewControls;
class RenovationRushUIScript;
class StagingDetailsUIScript;
class ViewportShift;
class WaitingChoice;

// The screen over a house. It knows where in the house the player is. Its parts look after the camera's
// buttons, the sale and the fanfares.
struct HouseScreen : SceneScreen {
  static HouseScreen* S();  // null outside of houses

  // ---- Where the player is. Room −1: none, 0: outside, from 1 on the template's rooms.
  int CurrentRoom() const;
  std::string GetCurrentRoomName() const;  // "EX" outside
  bool CurrentRoomHasStaging() const;
  // The first five letters of the abilities that work on this room, if they contain the filter.
  std::vector<std::string> GetCurrentRoomConstructionSkills(const std::string& filterSkill = "") const;
  int currentSetType = 0;       // furniture set in the room
  std::string currentRoomType;  // that the player has picked for the room instead of its own
  std::string currentProp;      // decor that is being placed
  HousePtr currentSaveState;    // the house on the screen

  Event<> cancelled;  // panels over the house close: there is one at a time
  bool GameSelectionUIActive() const;

  Ref<HouseViewControls> controls;
  Ref<ViewportShift> viewport;
  Ref<HouseSale> sale;
  Ref<HouseFanfares> fanfares;
  Ref<GameSelectionUIScript> gameSelectionUIScript;
  Ref<WaitingChoice> waitingChoice;
  Ref<RenovationRushUIScript> renoRushUI;
  Ref<StagingDetailsUIScript> stagingDetails;
};

}  // namespace casmora
