// Work that goes on over several frames, written as one function:
//
//   Task FadeIn(float seconds) {
//     for (float t = 0; t < seconds; t += Clock::Delta()) {
//       group->alpha = t / seconds;
//       co_await NextFrame();
//     }
//     group->alpha = 1;
//   }
//
// A component starts it with StartTask(FadeIn(0.3f)). Arguments go by value, objects as Ref.
#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <vector>

#include "engine/scene/Ref.h"

namespace engine {

class Component;
class RunningTask;

class [[nodiscard]] Task {
 public:
  struct promise_type {
    std::exception_ptr error;
    RunningTask* running = nullptr;

    Task get_return_object() { return Task(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }
  };
  using Handle = std::coroutine_handle<promise_type>;

  Task(Task&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
  Task& operator=(Task&&) = delete;
  ~Task() {
    if (handle_) handle_.destroy();
  }

  // `co_await OtherTask()` runs the other task as a part of this one.
  bool await_ready() const noexcept { return false; }
  void await_suspend(Handle caller);
  void await_resume();

 private:
  friend class RunningTask;
  explicit Task(Handle handle) : handle_(handle) {}
  Handle handle_;
  RunningTask* part_ = nullptr;  // of which it became a part by being awaited
};

// A started task. Empty when it could not start; may be kept after the task's end.
class TaskHandle {
 public:
  TaskHandle() = default;
  bool IsRunning() const;

 private:
  friend class TaskRunner;
  friend class Component;
  explicit TaskHandle(std::weak_ptr<RunningTask> task) : task_(std::move(task)) {}
  std::weak_ptr<RunningTask> task_;
};

// What a task waits for. A condition is tested at once and then once a frame.
class [[nodiscard]] Wait {
 public:
  explicit Wait(std::function<bool()> condition) : condition_(std::move(condition)) {}

  bool await_ready() { return !atLeastOneFrame_ && !endOfFrame_ && condition_(); }
  void await_suspend(Task::Handle waiting);
  void await_resume() const {
    if (error_) std::rethrow_exception(error_);
  }

 private:
  friend class RunningTask;
  friend Wait NextFrame();
  friend Wait EndOfFrame();
  friend Wait Seconds(float);
  friend Wait UnscaledSeconds(float);
  std::function<bool()> condition_;
  std::exception_ptr error_;  // what the condition threw, for the task to end with
  bool atLeastOneFrame_ = false;
  bool endOfFrame_ = false;
};

Wait NextFrame();
Wait EndOfFrame();            // after drawing
Wait Seconds(float seconds);  // of game time, at least one frame
Wait UnscaledSeconds(float seconds);
inline Wait Until(std::function<bool()> condition) {
  return Wait(std::move(condition));
}
Wait Ended(TaskHandle task);

// Runs the tasks of all components.
class TaskRunner {
 public:
  static TaskHandle Start(Component& owner, Task task);
  static void Stop(const TaskHandle& task);
  static void StopAllOf(const Component& owner);
};

}  // namespace engine
