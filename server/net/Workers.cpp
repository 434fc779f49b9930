/*
 * Runs jobs on a fixed number of threads. Add queues a job for all threads, or within its line
 * when that has its full share under way, and GoOn moves the line's next job up when one is done.
 * mutex_ guards the queues and counts.
 */
#include "server/net/Workers.h"

#include "engine/base/Log.h"

namespace server {

// Rounded up: 5 threads allow 1 job of a line, 25 allow 3.
Workers::Workers(size_t count) : mostOfLine_((count + 9) / 10) {
  while (threads_.size() < count) threads_.emplace_back([this] { Work(); });
}

bool Workers::Add(std::function<void()> work, const std::string& line) {
  // Allocated here, the node is only relinked later, so GoOn needs no memory.
  std::list<Job> job;
  job.push_back({std::move(work), line});
  std::lock_guard lock(mutex_);
  if (isOver_) return false;
  if (!line.empty()) {
    Line& his = lines_[line];
    if (his.underWay == mostOfLine_) {
      his.waiting.splice(his.waiting.end(), job);
      return true;
    }
    ++his.underWay;
  }
  waiting_.splice(waiting_.end(), job);
  changed_.notify_one();
  return true;
}

void Workers::End() {
  {
    std::lock_guard lock(mutex_);
    isOver_ = true;
  }
  changed_.notify_all();
  // Joins the threads, which leave only when waiting_ is empty.
  threads_.clear();
}

void Workers::Work() {
  std::unique_lock lock(mutex_);
  while (true) {
    changed_.wait(lock, [this] { return isOver_ || !waiting_.empty(); });
    if (waiting_.empty()) return;
    const Job job = std::move(waiting_.front());
    waiting_.pop_front();
    lock.unlock();
    engine::Guarded("server", job.work);
    lock.lock();
    if (!job.line.empty()) GoOn(job.line);
  }
}

// The next one in the line has its turn behind those of the others.
void Workers::GoOn(const std::string& name) noexcept {
  auto line = lines_.find(name);
  std::list<Job>& waiting = line->second.waiting;
  if (!waiting.empty()) {
    waiting_.splice(waiting_.end(), waiting, waiting.begin());
  } else if (--line->second.underWay == 0) {
    lines_.erase(line);
  }
}

}  // namespace server
