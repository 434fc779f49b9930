#pragma once
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <span>
#include <utility>
#include <vector>

#include "server/core/Documents.h"

namespace server {

// Does pieces of work one after the other, for any number of threads, and returns when theirs is on the disk.
// The first to come works for all who wait meanwhile, so that one write to the disk serves them together.
class GroupCommit {
 public:
  // `mend` is called when the database turns out to be damaged. All that was under way is then done again.
  GroupCommit(Database& database, Documents& documents, std::function<void()> mend)
      : database_(database), documents_(documents), mend_(std::move(mend)) {}

  // False when it could not be stored; then nothing of it remains, nor when it throws std::bad_alloc. Work
  // that fails by itself undoes what it did: whatever it throws is taken for a fault of the disk. All that
  // wait with it are then done again one by one, so that on a full disk only those fail who need room. `then`
  // is called when it could be stored: one after the other, in the order of the work.
  bool Run(std::function<void()> work, std::function<void()> then = {});

 private:
  enum class State : int { Waiting, Leading, Stored, Lost, Short };
  struct Job {
    std::function<void()> work, then;
    std::atomic<State> state = State::Waiting;
    State result = State::Lost;
  };
  using Jobs = std::vector<std::shared_ptr<Job>>;  // a job may outlive the call that brought it by a moment
  using Part = std::span<const std::shared_ptr<Job>>;

  void Lead();
  State Store(Part jobs, bool isMended = false);
  void Undo(const std::exception& reason);
  static void Tell(Job& job, State state);

  Database& database_;
  Documents& documents_;
  std::function<void()> mend_;
  std::mutex mutex_;
  Jobs waiting_;
  bool isLed_ = false;
};

}  // namespace server
