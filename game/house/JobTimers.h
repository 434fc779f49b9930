#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "renovation/ui/TimeHoverUIScript.h"

namespace casmora {

// The timers of jobs float over the room in which the player is; one for each contractor's slot.
class JobTimers : public Component {
 public:
  // Shows those of the present view and room, as soon as the camera stands still; stationary: at once.
  void ResetRenovationIcons(bool isStationary);

  void Tap(int slot);  // as if the player had tapped its timer: a finished job is collected

  // ---- How to end a job early. The other timers step back meanwhile.
  void ShowRenovationRushUI(int slot);
  void HideRenovationRushUI();
  void ShowRushOnOpen(int slot) { showRushOnOpen_ = slot; }  // with the next timers that are shown
  void KeepRushFor(const HouseDataInstance& news);           // which is about to be shown
  Event<int> rushOpened;
  Event<> rushClosed;

  Ref<Object> timerRow;         // on the screen
  Ref<Object> backgroundClick;  // a tap beside the open rush panel closes it

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  Task DoResetRenovationIcons(bool isStationary);
  void OnJobsChanged(const HousePtr& house);
  static void CancelImpossibleJobs();
  void HideTimers();
  void ShowTimers();
  TimeHoverUIScript& Timer(size_t slot);  // made at its first use
  void ShowContractors() const;

  std::vector<Ref<TimeHoverUIScript>> hoveringTimers_;  // by slot
  int room_ = 0;                                        // whose timers are shown
  std::vector<int> busyRooms_;
  std::optional<int> showRushOnOpen_;
  TaskHandle reset_;
  std::optional<int> rushedSlot_;  // while its panel is open
};

}  // namespace casmora
