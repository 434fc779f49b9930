#include "server/core/GroupCommit.h"

#include <utility>

#include "engine/base/Log.h"

namespace server {

bool GroupCommit::Run(std::function<void()> work, std::function<void()> then) {
  auto job = std::make_shared<Job>(std::move(work), std::move(then));
  {
    std::lock_guard lock(mutex_);
    waiting_.push_back(job);
    if (!std::exchange(isLed_, true)) job->state = State::Leading;
  }
  job->state.wait(State::Waiting);
  if (job->state == State::Leading) Lead();
  return job->state == State::Stored;
}

void GroupCommit::Lead() {
  Jobs jobs;
  {
    std::lock_guard lock(mutex_);
    jobs = std::exchange(waiting_, {});
  }
  State result = Store(jobs) ? State::Stored : State::Lost;
  const auto dropped = documents_.DropOldest();  // given back when nobody waits for it any more
  for (const std::shared_ptr<Job>& job : jobs) {
    if (result == State::Stored && job->then) engine::Guarded("stored work", job->then);
  }

  // Whoever has come meanwhile leads the next round.
  std::shared_ptr<Job> next;
  {
    std::lock_guard lock(mutex_);
    isLed_ = !waiting_.empty();
    if (isLed_) next = waiting_.front();
  }
  if (next) Tell(*next, State::Leading);
  for (const std::shared_ptr<Job>& job : jobs) Tell(*job, result);
}

void GroupCommit::Tell(Job& job, State state) {
  job.state = state;
  job.state.notify_one();
}

bool GroupCommit::Store(const Jobs& jobs, bool isMended) {
  try {
    for (const std::shared_ptr<Job>& job : jobs) {
      job->work();
      documents_.Keep();
    }
    documents_.Write();
    database_.Commit();
    return true;
  } catch (const Damaged& error) {
    Undo(error);
    if (isMended) return false;
    engine::Guarded("database", mend_);
    return Store(jobs, true);
  } catch (const std::exception& error) {
    Undo(error);
    return false;
  }
}

void GroupCommit::Undo(const std::exception& reason) {
  engine::log::Error("nothing can be stored: {}", reason.what());
  documents_.ForgetAll();
  engine::Guarded("database", [this] { database_.RollBack(); });
}

}  // namespace server
