#include "server/net/Workers.h"

#include "engine/base/Log.h"

namespace server {

Workers::Workers(size_t count) {
  while (threads_.size() < count) threads_.emplace_back([this] { Work(); });
}

bool Workers::Add(std::function<void()> work) {
  std::lock_guard lock(mutex_);
  if (isOver_) return false;
  waiting_.push_back(std::move(work));
  changed_.notify_one();
  return true;
}

void Workers::End() {
  {
    std::lock_guard lock(mutex_);
    isOver_ = true;
  }
  changed_.notify_all();
  threads_.clear();
}

void Workers::Work() {
  std::unique_lock lock(mutex_);
  while (true) {
    changed_.wait(lock, [this] { return isOver_ || !waiting_.empty(); });
    if (waiting_.empty()) return;
    std::function<void()> work = std::move(waiting_.front());
    waiting_.pop_front();
    lock.unlock();
    engine::Guarded("server", work);
    lock.lock();
  }
}

}  // namespace server
