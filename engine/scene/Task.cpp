/*
 * Runs coroutines as tasks that move on from two frame hooks. A RunningTask holds a stack of
 * coroutines: awaiting a Task pushes it, awaiting a Wait parks the whole stack, and Step resumes
 * the innermost one until it waits or nothing is left. TaskRunner::Start makes the first step at
 * once; later ones come from the Tasks hook when the condition holds, or from the EndOfFrame hook.
 * Handles are weak, so it is the list `tasks` that keeps a task alive between steps.
 */
#include "engine/scene/Task.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/scene/Component.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Object.h"

namespace engine {

// A started task with the tasks that it awaits as its parts; the innermost one runs.
class RunningTask {
 public:
  RunningTask(Component& owner, Task task) : owner_(&owner) { Enter(std::move(task)); }

  bool IsOver() const { return stopped_ || parts_.empty(); }
  bool Belongs(const Component& component) const { return owner_ == &component; }
  bool WaitsForEndOfFrame() const { return wait_ && wait_->endOfFrame_; }
  // Not due in the frame in which the wait began, so a loop over NextFrame goes round once a frame
  // at most.
  bool IsDue() const {
    if (!wait_ || Clock::Frame() <= waitingSince_) return false;
    try {
      return wait_->condition_();
    } catch (...) {
      // Counts as due, so that the coroutine is resumed and Wait::await_resume throws the error
      // inside it.
      wait_->error_ = std::current_exception();
      return true;
    }
  }

  void Enter(Task task) {
    // Must be set before the coroutine first runs, since both await_suspend functions find the
    // stack through the caller's promise.
    task.handle_.promise().running = this;
    parts_.push_back(std::move(task));
  }

  void WaitFor(Wait& wait) {
    wait_ = &wait;
    waitingSince_ = Clock::Frame();
  }

  // A task may stop itself: the step that it is in runs on to its next wait, then its memory goes.
  void Stop() {
    stopped_ = true;
    // A coroutine may be destroyed only while it is suspended; during a step, Step clears the
    // parts after its loop.
    if (!stepping_) Clear();
  }

  void Step() {
    stepping_ = true;
    wait_ = nullptr;
    // The innermost part may change with each round. If A awaits B and B never waits, A pushes B,
    // B runs to its end and is popped, and A goes on, all within one step.
    while (!parts_.empty() && !wait_) {
      Task::Handle innermost = parts_.back().handle_;
      innermost.resume();
      if (innermost.done()) Leave(innermost.promise().error);
    }
    stepping_ = false;
    if (stopped_) Clear();
  }

  std::exception_ptr TakeError() { return std::exchange(error_, nullptr); }

 private:
  // The error comes by value, because the pop destroys the coroutine together with the promise
  // that held it.
  void Leave(std::exception_ptr error) {
    parts_.pop_back();
    if (!parts_.empty()) {
      error_ = error;  // thrown on in the task that awaited it
    } else if (error) {
      Guarded("task", [&] { std::rethrow_exception(error); });
    }
  }

  void Clear() {
    wait_ = nullptr;
    while (!parts_.empty()) parts_.pop_back();  // from the innermost outwards
  }

  const Component* owner_;
  std::vector<Task> parts_;
  Wait* wait_ = nullptr;  // lives in the waiting coroutine
  int64_t waitingSince_ = 0;
  bool stepping_ = false, stopped_ = false;
  std::exception_ptr error_;
};

namespace {

std::vector<std::shared_ptr<RunningTask>> tasks;

// Goes over a copy, since a step may start other tasks and so grow `tasks`. A task that an earlier
// one has stopped is skipped by the IsOver test and erased at the end.
void StepThose(const std::function<bool(const RunningTask&)>& chosen) {
  // New tasks have run their first step already; they wait for a later frame.
  for (const auto& task : std::vector(tasks)) {
    if (!task->IsOver() && chosen(*task)) task->Step();
  }
  std::erase_if(tasks, [](const auto& task) { return task->IsOver(); });
}

const FrameHook dueTasks(FrameStep::Tasks, [] {
  StepThose([](const RunningTask& task) { return !task.WaitsForEndOfFrame() && task.IsDue(); });
});
const FrameHook endOfFrameTasks(FrameStep::EndOfFrame, [] {
  StepThose([](const RunningTask& task) { return task.WaitsForEndOfFrame(); });
});

// The due time is fixed when the Wait is made: 0.5 seconds from 10.0 holds from 10.499999 on, so a
// small rounding error doesn't cost another frame.
Wait AfterTime(double (*clock)(), float seconds) {
  return Wait([clock, due = clock() + seconds] { return clock() >= due - 1e-6; });
}

}  // namespace

void Task::await_suspend(Handle caller) {
  // The move takes only the handle, so `part_` stays behind in this object, where await_resume
  // needs it. The caller is now suspended, and the loop in Step resumes the new part next.
  part_ = caller.promise().running;
  part_->Enter(std::move(*this));
}

void Task::await_resume() {
  if (std::exception_ptr error = part_->TakeError()) std::rethrow_exception(error);
}

void Wait::await_suspend(Task::Handle waiting) {
  waiting.promise().running->WaitFor(*this);
}

Wait NextFrame() {
  Wait wait([] { return true; });
  wait.atLeastOneFrame_ = true;
  return wait;
}

Wait EndOfFrame() {
  Wait wait([] { return true; });
  wait.endOfFrame_ = true;
  return wait;
}

Wait Seconds(float seconds) {
  Wait wait = AfterTime(Clock::Seconds, seconds);
  // Keeps await_ready from testing the condition at once, so even Seconds(0) suspends until a
  // later frame.
  wait.atLeastOneFrame_ = true;
  return wait;
}

Wait UnscaledSeconds(float seconds) {
  Wait wait = AfterTime(Clock::UnscaledSeconds, seconds);
  wait.atLeastOneFrame_ = true;
  return wait;
}

Wait Ended(TaskHandle task) {
  return Wait([task = std::move(task)] { return !task.IsRunning(); });
}

bool TaskHandle::IsRunning() const {
  auto task = task_.lock();
  return task && !task->IsOver();
}

TaskHandle TaskRunner::Start(Component& owner, Task task) {
  // Since a Task begins suspended, nothing of its body has run when it is refused here.
  if (!owner.IsAlive() || !owner.Owner()->IsActiveInHierarchy()) {
    log::Warning("{}: no task starts on an inactive object", owner.Owner()->Path());
    return {};
  }
  auto running = std::make_shared<RunningTask>(owner, std::move(task));
  // Listed before its first step, so that StopAllOf finds it even when called from within that
  // step.
  tasks.push_back(running);
  running->Step();
  return TaskHandle(running);
}

void TaskRunner::Stop(const TaskHandle& handle) {
  if (auto task = handle.task_.lock()) task->Stop();
}

void TaskRunner::StopAllOf(const Component& owner) {
  for (const auto& task : std::vector(tasks)) {
    if (task->Belongs(owner)) task->Stop();
  }
}

}  // namespace engine
