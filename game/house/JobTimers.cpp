#include "house/JobTimers.h"

#include "data/HouseData.h"
#include "engine/assets/Assets.h"
#include "engine/ui/CanvasGroup.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/ManagerScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

DESCRIBE(JobTimers) {
  Field("timerRow", &JobTimers::timerRow);
  Field("backgroundClick", &JobTimers::backgroundClick);
  Action("HideRenovationRushUI", &JobTimers::HideRenovationRushUI);
}

namespace {

constexpr const char* kTemplate = "UI/TimerHover";
constexpr float kUnfocused = 0.5f;  // opacity

}  // namespace

void JobTimers::ResetRenovationIcons(bool isStationary) {
  StopTask(reset_);
  reset_ = StartTask(DoResetRenovationIcons(isStationary));
}

Task JobTimers::DoResetRenovationIcons(bool isStationary) {
  for (const Ref<Object>& timer : hoveringTimers_)
    if (timer) timer->SetActive(false);
  HideRenovationRushUI();
  if (!isStationary) co_await Until([] { return !HouseFlights::IsFlying(); });
  GameManagerScript::S()->problemAreas->ResetWarningIcons();
  ShowTimers();
  if (auto slot = std::exchange(showRushOnOpen_, std::nullopt)) ShowRenovationRushUI(*slot);
}

void JobTimers::ShowTimers() {
  const HousePtr house = GameUIScript::S()->currentSaveState;
  if (!house) return;
  for (size_t slot = 0; slot < house->workers.size(); ++slot) {
    if (!IsInView(*house->workers[slot])) continue;
    Object* timer = Timer(slot);
    if (!timer) return;
    timer->SetActive(true);
    if (auto* shown = timer->Get<HudPopup<int>>()) shown->Setup(static_cast<int>(slot));
  }
}

bool JobTimers::IsInView(const RenovationInProgress& job) {
  if (job.deadline == 0) return false;
  const GameUIScript& screen = *GameUIScript::S();
  const UIState view = screen.currentUIState;
  if (job.room == 0) return view == UIState::Exterior || view == UIState::Exterior_Eye;
  return job.room == screen.CurrentRoom() && (view == UIState::Room || view == UIState::Room_Inner);
}

Object* JobTimers::Timer(size_t slot) {
  if (slot >= hoveringTimers_.size()) hoveringTimers_.resize(slot + 1);
  Ref<Object>& timer = hoveringTimers_[slot];
  const Object* model = timer ? nullptr : Assets::FindTemplate(kTemplate);
  if (model) timer = Instantiate(*model, timerRow.Get());
  return timer.Get();
}

// ---- Rush panel

void JobTimers::ShowRenovationRushUI(int slot) {
  if (slot < 0 || static_cast<size_t>(slot) >= hoveringTimers_.size()) return;
  isRushOpen_ = true;
  backgroundClick->SetActive(true);
  Focus(slot);
  rushOpened.Raise(slot);
}

void JobTimers::HideRenovationRushUI() {
  if (!std::exchange(isRushOpen_, false)) return;
  backgroundClick->SetActive(false);
  Focus(std::nullopt);
  rushClosed.Raise();
}

void JobTimers::Focus(std::optional<size_t> only) {
  for (size_t slot = 0; slot < hoveringTimers_.size(); ++slot) {
    auto* group = hoveringTimers_[slot] ? hoveringTimers_[slot]->Get<CanvasGroup>() : nullptr;
    if (group) group->alpha = !only || *only == slot ? 1 : kUnfocused;
  }
}

}  // namespace casmora
