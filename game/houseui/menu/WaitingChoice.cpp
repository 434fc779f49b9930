/*
 * Puts the player's choice in the renovation menu aside and opens it again once the screen is
 * free. Keep stores the room and the callback that leads back; after that either the closing of
 * the HUD's menu or a change in the jobs starts the wait. Both ways end in ComeBack, which does
 * nothing once open_ is empty.
 */
#include "houseui/menu/WaitingChoice.h"

#include "core/OnScreen.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "house/HouseScene.h"
#include "house/camera/HouseFlights.h"
#include "houseui/ShownHouse.h"
#include "renovation/Jobs.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(WaitingChoice) {}

void WaitingChoice::OnStart() {
  if (!GameRuns()) return;  // designers look at the screen alone
  auto onCollected = [this](const HousePtr&) {
    if (open_) StartTask(WaitForJob());
  };
  JobNews().jobsChanged.Add(onCollected, this);
}

void WaitingChoice::Keep(bool leadsBack) {
  room_ = ShownRoom();
  leadsBack_ = leadsBack;
  open_ = SceneScreen::S()->WayBack();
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
  co_await Until([] { return !The<OnScreen>().inMenu; });
  if (InGameTutorialMainManager::IsInLesson())
    co_await ComeBack();  // the hosts talk on about it
  else
    WaitForScreen();
}

// The player sees first what it has brought.
Task WaitingChoice::WaitForJob() {
  co_await Until([] { return !The<OnScreen>().timerAnimating; });
  WaitForScreen();
}

void WaitingChoice::WaitForScreen() {
  // The action may get its turn after this component has gone, so it holds a Ref and tests it. The
  // doing-action flag is cleared either way.
  Hud::EnqueueAction([self = Ref(this)] {
    Hud::SetDoingAction(false);
    if (self) self->StartTask(self->ComeBack());
  });
}

Task WaitingChoice::ComeBack() {
  const bool isElsewhere = ShownRoom() != room_;
  // A choice kept for the menu is dropped if the player has moved to another room; one kept for a
  // contractor takes him back there. A house that is being sold drops both.
  if (ShownHouse()->isSelling || (isElsewhere && !leadsBack_)) Forget();
  if (!open_) co_return;
  if (isElsewhere) HouseScene::S()->flights->EnterRoom(room_);
  co_await Until([] { return !HouseFlights::IsFlying(); });
  // Emptied before the call, so a new choice kept while the menu opens isn't wiped out afterwards.
  if (auto open = std::exchange(open_, nullptr)) open();
}

}  // namespace casmora
