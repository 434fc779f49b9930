#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "data/HouseData.h"

namespace casmora {

// The timers of jobs float over the room in which the player is; one for each contractor's slot. They are
// copies of "UI/TimerHover", whose component is a HudPopup<int> that gets the slot.
class JobTimers : public Component {
 public:
  // Shows those of the present view and room, as soon as the camera stands still; stationary: at once.
  void ResetRenovationIcons(bool isStationary);

  // ---- How to end a job early. The other timers step back meanwhile.
  void ShowRenovationRushUI(int slot);
  void HideRenovationRushUI();
  void ShowRushOnOpen(int slot) { showRushOnOpen_ = slot; }  // with the next timers that are shown
  Event<int> rushOpened;
  Event<> rushClosed;

  Ref<Object> timerRow;         // on the screen
  Ref<Object> backgroundClick;  // a tap beside the open rush panel closes it

 private:
  Task DoResetRenovationIcons(bool isStationary);
  void ShowTimers();
  static bool IsInView(const RenovationInProgress& job);
  Object* Timer(size_t slot);  // made at its first use; null when there is no template
  void Focus(std::optional<size_t> only);

  std::vector<Ref<Object>> hoveringTimers_;  // by slot
  std::optional<int> showRushOnOpen_;
  TaskHandle reset_;
  bool isRushOpen_ = false;
};

}  // namespace casmora
