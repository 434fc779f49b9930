/*
 * Holds news in the order it came and hands one piece at a time to the HUD's queue of actions,
 * with isQueued keeping a second step from being queued meanwhile.
 */
#include "ui/hud/HudNews.h"

#include <deque>
#include <utility>

#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

std::deque<HudNews::Action> waiting;
bool oneMayCome = false, isQueued = false;

bool IsDue() {
  return oneMayCome && !waiting.empty();
}

void ShowNext() {
  isQueued = false;
  // Asked again because HoldBack or Forget may have come since it was queued.
  if (!IsDue()) return void(ManagerUIScript::S()->doingAction = false);
  const HudNews::Action news = std::move(waiting.front());
  waiting.pop_front();
  news();
}

}  // namespace

void HudNews::Enqueue(Action news) {
  waiting.push_back(std::move(news));
}

void HudNews::OnArrival() {
  oneMayCome = true;
}

void HudNews::HoldBack() {
  oneMayCome = false;
}

void HudNews::Forget() {
  waiting.clear();
  oneMayCome = isQueued = false;
}

void HudNews::Queue() {
  if (isQueued || !IsDue()) return;
  isQueued = true;
  ManagerUIScript::S()->EnqueueAction(ShowNext);
}

}  // namespace casmora
