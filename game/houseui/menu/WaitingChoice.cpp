#include "houseui/menu/WaitingChoice.h"

#include "core/The.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/ManagerScript.h"
#include "renovation/RenovationManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(WaitingChoice) {}

void WaitingChoice::OnStart() {
  if (!GameRuns()) return;  // designers look at the screen alone
  auto onCollected = [this](const HousePtr&) {
    if (open_) StartTask(WaitForJob());
  };
  The<RenovationManager>().jobsChanged.Add(onCollected, this);
}

void WaitingChoice::Keep(bool leadsBack) {
  room_ = GameUIScript::S()->CurrentRoom();
  leadsBack_ = leadsBack;
  open_ = GameUIScript::S()->WayBack();
}

void WaitingChoice::KeepForMenu() {
  Keep(false);
  StartTask(WaitForMenu());
}

void WaitingChoice::KeepForContractor() {
  Keep(true);
}

Task WaitingChoice::WaitForMenu() {
  co_await NextFrame();  // until it is there
  co_await Until([] { return !The<ManagerScript>().inMenu; });
  WaitForScreen();
}

// The player sees first what it has brought.
Task WaitingChoice::WaitForJob() {
  co_await Until([] { return !The<ManagerScript>().timerAnimating; });
  WaitForScreen();
}

void WaitingChoice::WaitForScreen() {
  ManagerUIScript::S()->EnqueueAction([self = Ref(this)] {
    ManagerUIScript::S()->doingAction = false;
    if (self) self->StartTask(self->ComeBack());
  });
}

Task WaitingChoice::ComeBack() {
  const GameUIScript& screen = *GameUIScript::S();
  const bool isElsewhere = screen.CurrentRoom() != room_;
  if (screen.currentSaveState->isSelling || (isElsewhere && !leadsBack_)) Forget();
  if (!open_) co_return;
  if (isElsewhere) GameManagerScript::S()->flights->EnterRoom(room_);
  co_await Until([] { return !HouseFlights::IsFlying(); });
  if (auto open = std::exchange(open_, nullptr)) open();
}

}  // namespace casmora
