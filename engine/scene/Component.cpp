/*
 * Takes a component through its life and keeps the calls it asked for later. BecomeCreated has to
 * come before BecomeRunning, and StopRunning before EndLife. Each step checks the state and
 * changes it before calling the On... function, so that function may itself enable, disable or
 * destroy the component. Delayed calls of all components share one list, which a frame hook works
 * through.
 */
#include "engine/scene/Component.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {

DESCRIBE(Component) {
  type_->create = nullptr;
  Field("enabled", &Component::IsEnabled, &Component::SetEnabled);
}

namespace {

struct DelayedCall {
  int id;
  Ref<Component> owner;
  double due;
  float every;
  std::function<void()> action;
};

std::vector<DelayedCall> delayedCalls;
int lastCall = 0;

// Collects the numbers of the due calls first, because an action may add or cancel calls and so
// move the list. A call added meanwhile waits for the next pass, even with a delay of 0.
void RunDelayedCalls() {
  std::erase_if(delayedCalls, [](const DelayedCall& call) { return !call.owner; });
  std::vector<std::pair<double, int>> due;  // by time, then in the order of asking
  for (const DelayedCall& call : delayedCalls) {
    // The small tolerance lets a call run now when rounding has put its time just after the
    // present.
    if (Clock::Seconds() >= call.due - 1e-6) due.emplace_back(call.due, call.id);
  }
  std::sort(due.begin(), due.end());
  for (auto [time, id] : due) {
    auto call = std::find_if(delayedCalls.begin(), delayedCalls.end(),
                             [id = id](const DelayedCall& one) { return one.id == id; });
    if (call == delayedCalls.end() || !call->owner) continue;  // an earlier one cancelled it
    // A copy, since the erase below, or the action itself, may destroy the stored function.
    auto action = call->action;
    if (call->every > 0) {
      // Counted from the planned time, so the rhythm doesn't drift. It runs once per pass: due at
      // 1.0 every 0.5, with the clock at 2.2, it is next due at 1.5 and catches up in the
      // following passes.
      call->due += call->every;
    } else {
      delayedCalls.erase(call);
    }
    Guarded("delayed call", action);
  }
}

const FrameHook delayedCallHook(FrameStep::Tasks, RunDelayedCalls, 1);

}  // namespace

Component::~Component() {
  CountActive(false);
  if (listed_) World::Unlist(this);
}

// Counts for the type and its described bases, so a base's number includes derived components. The
// flag keeps one component from counting twice.
void Component::CountActive(bool active) {
  if (countedActive_ == active) return;
  countedActive_ = active;
  int change = active ? 1 : -1;
  if (active) TypeInfo::Of(*this);  // at the end of its life it has no type any more
  type_->active += change;
  for (const TypeInfo* base : type_->bases) base->active += change;
}

Transform* Component::GetTransform() const {
  return owner_->GetTransform();
}
const std::string& Component::Name() const {
  return owner_->name;
}
void Component::SetActive(bool active) {
  owner_->SetActive(active);
}
Object* Component::Child(std::string_view path) const {
  return owner_->Child(path);
}

void Component::SetEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  // Without an owner only the flag is stored; BecomeRunning reads it later.
  if (!owner_) return;
  GetTransform()->OnStructureChanged();
  if (!owner_->IsActiveInHierarchy()) return;
  if (enabled) {
    BecomeCreated();
    BecomeRunning();
  } else {
    StopRunning();
  }
}

TaskHandle Component::StartTask(Task task) {
  // Set before the start, because the task runs at once and may already call StopAllTasks.
  hasTasks_ = true;
  return TaskRunner::Start(*this, std::move(task));
}
void Component::StopTask(const TaskHandle& task) {
  TaskRunner::Stop(task);
}
void Component::StopAllTasks() {
  if (std::exchange(hasTasks_, false)) TaskRunner::StopAllOf(*this);
}

int Component::CallLater(float seconds, std::function<void()> action, float every) {
  delayedCalls.push_back({++lastCall, this, Clock::Seconds() + seconds, every, std::move(action)});
  return lastCall;
}

void Component::CancelCall(int id) {
  // The owner is compared too, so a component can't cancel another's call by its number.
  std::erase_if(delayedCalls, [&](const DelayedCall& call) { return call.id == id && call.owner == this; });
}

void Component::CancelCalls() {
  std::erase_if(delayedCalls, [&](const DelayedCall& call) { return call.owner == this; });
}

// An override must not call this version, or it switches off its own updates.
void Component::OnUpdate() {
  updates_ = false;
}
void Component::OnLateUpdate() {
  updatesLate_ = false;
}
void Component::OnFixedUpdate() {
  updatesFixed_ = false;
}

void Component::BecomeCreated() {
  if (life_ != Life::New || !owner_->IsActiveInHierarchy()) return;
  life_ = Life::Creating;
  Guarded(owner_->name, [&] { OnCreate(); });
  // If OnCreate ended the component, the life is Ended by now and must stay so.
  if (life_ == Life::Creating) life_ = Life::Created;
}

void Component::BecomeRunning() {
  if (running_ || !enabled_ || life_ != Life::Created || !IsAlive() || !owner_->IsActiveInHierarchy()) return;
  // Set before OnEnable, so that disabling from within it finds a running component and calls
  // OnDisable.
  running_ = true;
  World::List(this);
  Guarded(owner_->name, [&] { OnEnable(); });
}

void Component::StopRunning() {
  if (!running_) return;
  running_ = false;
  Guarded(owner_->name, [&] { OnDisable(); });
}

// Doesn't call OnDisable. A life still at Creating gets no OnDestroy, and a second call does
// nothing.
void Component::EndLife() {
  bool created = std::exchange(life_, Life::Ended) == Life::Created;
  if (created) Guarded(owner_->name, [&] { OnDestroy(); });
}

}  // namespace engine
