#include "houseui/menu/WaitingChoice.h"

#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/ManagerScript.h"
#include "renovation/RenovationManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(WaitingChoice) {}

void WaitingChoice::OnStart() {
  if (!ManagerScript::S()) return;  // designers look at the screen alone
  auto onCollected = [this](const HousePtr&) {
    if (open_) StartTask(WaitForScreen());
  };
  ManagerScript::S()->renovationManager->jobsChanged.Add(onCollected, this);
}

void WaitingChoice::Keep() {
  room_ = GameUIScript::S()->CurrentRoom();
  open_ = GameUIScript::S()->WayBack();
}

// First the player sees all that the job has brought.
Task WaitingChoice::WaitForScreen() {
  co_await Until([] { return !ManagerScript::S()->timerAnimating; });
  ManagerUIScript::S()->EnqueueAction([self = Ref(this)] {
    ManagerUIScript::S()->doingAction = false;
    if (self) self->StartTask(self->ComeBack());
  });
}

Task WaitingChoice::ComeBack() {
  if (!open_) co_return;
  if (GameUIScript::S()->CurrentRoom() != room_) GameManagerScript::S()->flights->EnterRoom(room_);
  co_await Until([] { return !HouseFlights::IsFlying(); });
  if (auto open = std::exchange(open_, nullptr)) open();
}

}  // namespace casmora
