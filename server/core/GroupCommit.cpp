/*
 * Threads queue their work in Run; one of them leads and takes the whole queue through Store,
 * while the others sleep on the state of their own job. Lead then runs the follow-up work, passes
 * the lead to the first job that has come meanwhile, and wakes the owners of its own round with
 * their results.
 */
#include "server/core/GroupCommit.h"

#include <utility>

#include "engine/base/Log.h"

namespace server {

bool GroupCommit::Run(std::function<void()> work, std::function<void()> then) {
  auto job = std::make_shared<Job>(std::move(work), std::move(then));
  {
    std::lock_guard lock(mutex_);
    waiting_.push_back(job);
    // Under the same lock as the push: a job either finds a leader who will look at the queue
    // again, or leads itself.
    if (!std::exchange(isLed_, true)) job->state = State::Leading;
  }
  job->state.wait(State::Waiting);
  if (job->state == State::Leading) Lead();
  if (job->state == State::Short) throw std::bad_alloc();
  return job->state == State::Stored;
}

void GroupCommit::Lead() {
  Jobs jobs;
  {
    std::lock_guard lock(mutex_);
    jobs = std::exchange(waiting_, {});
  }
  const State together = Store(jobs);
  // Only a Lost round is split. A Short one ends for all of its jobs in std::bad_alloc.
  const bool isEachAlone = together == State::Lost && jobs.size() > 1;
  for (const std::shared_ptr<Job>& job : jobs) {
    job->result = isEachAlone ? Store(Part(&job, 1), true) : together;  // to mend it once is enough
  }
  std::list<Documents::Entry> dropped;  // given back when nobody waits for it any more
  engine::Guarded("memory", [&] { dropped = documents_.DropOldest(); });
  for (const std::shared_ptr<Job>& job : jobs) {
    if (job->result == State::Stored && job->then) engine::Guarded("stored work", job->then);
  }

  // Whoever has come meanwhile leads the next round.
  std::shared_ptr<Job> next;
  {
    std::lock_guard lock(mutex_);
    isLed_ = !waiting_.empty();
    if (isLed_) next = waiting_.front();
  }
  if (next) Tell(*next, State::Leading);
  // The leader's own job is among these, so that Run finds its outcome in `state` as well. Until
  // here it is kept in `result`, since a change of `state` wakes the owner.
  for (const std::shared_ptr<Job>& job : jobs) Tell(*job, job->result);
}

void GroupCommit::Tell(Job& job, State state) {
  job.state = state;
  job.state.notify_one();
}

GroupCommit::State GroupCommit::Store(Part jobs, bool isMended) {
  try {
    database_.RollBack();  // what could not be undone the last time, for want of memory
    for (const std::shared_ptr<Job>& job : jobs) {
      job->work();
      documents_.Keep();
    }
    documents_.Write();
    database_.Commit();
    return State::Stored;
  } catch (const Damaged& error) {
    Undo(error);
    if (isMended) return State::Lost;
    engine::Guarded("database", mend_);
    return Store(jobs, true);
  } catch (const std::exception& error) {
    Undo(error);
    return dynamic_cast<const std::bad_alloc*>(&error) ? State::Short : State::Lost;
  }
}

void GroupCommit::Undo(const std::exception& reason) {
  documents_.ForgetAll();
  engine::Guarded("database", [this] { database_.RollBack(); });
  engine::Guarded("database", [&reason] { engine::log::Error("nothing can be stored: {}", reason.what()); });
}

}  // namespace server
