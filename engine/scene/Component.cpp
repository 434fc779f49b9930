#include "engine/scene/Component.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace engine {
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

void RunDelayedCalls() {
  std::erase_if(delayedCalls, [](const DelayedCall& call) { return !call.owner; });
  std::vector<int> due;
  for (const DelayedCall& call : delayedCalls) {
    if (Clock::Seconds() >= call.due - 1e-6) due.push_back(call.id);
  }
  for (int id : due) {
    auto call = std::find_if(delayedCalls.begin(), delayedCalls.end(),
                             [id](const DelayedCall& one) { return one.id == id; });
    if (call == delayedCalls.end() || !call->owner) continue;  // an earlier one cancelled it
    auto action = call->action;
    if (call->every > 0) {
      call->due += call->every;
    } else {
      delayedCalls.erase(call);
    }
    Guarded("delayed call", action);
  }
}

const FrameHook delayedCallHook(FrameStep::Tasks, RunDelayedCalls, 1);

}  // namespace

Transform* Component::GetTransform() const { return owner_->GetTransform(); }
const std::string& Component::Name() const { return owner_->name; }
void Component::SetActive(bool active) { owner_->SetActive(active); }
Object* Component::Child(std::string_view path) const { return owner_->Child(path); }

void Component::SetEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  if (!owner_ || !owner_->IsActiveInHierarchy()) return;
  if (enabled) {
    BecomeCreated();
    BecomeRunning();
  } else {
    StopRunning();
  }
}

TaskHandle Component::StartTask(Task task) { return TaskRunner::Start(*this, std::move(task)); }
void Component::StopTask(const TaskHandle& task) { TaskRunner::Stop(task); }
void Component::StopAllTasks() { TaskRunner::StopAllOf(*this); }

int Component::CallLater(float seconds, std::function<void()> action, float every) {
  delayedCalls.push_back({++lastCall, this, Clock::Seconds() + seconds, every, std::move(action)});
  return lastCall;
}

void Component::CancelCall(int id) {
  std::erase_if(delayedCalls, [&](const DelayedCall& call) { return call.id == id && call.owner == this; });
}

void Component::CancelCalls() {
  std::erase_if(delayedCalls, [&](const DelayedCall& call) { return call.owner == this; });
}

void Component::OnUpdate() { updates_ = false; }
void Component::OnLateUpdate() { updatesLate_ = false; }
void Component::OnFixedUpdate() { updatesFixed_ = false; }

void Component::BecomeCreated() {
  if (created_ || !owner_->IsActiveInHierarchy()) return;
  created_ = true;
  Guarded(owner_->name, [&] { OnCreate(); });
}

void Component::BecomeRunning() {
  if (running_ || !enabled_ || !created_ || !IsAlive() || !owner_->IsActiveInHierarchy()) return;
  running_ = true;
  World::List(this);
  Guarded(owner_->name, [&] { OnEnable(); });
}

void Component::StopRunning() {
  if (!running_) return;
  running_ = false;
  Guarded(owner_->name, [&] { OnDisable(); });
}

void Component::BeDestroyed() {
  StopRunning();
  StopAllTasks();
  if (created_) Guarded(owner_->name, [&] { OnDestroy(); });
}

}  // namespace engine
