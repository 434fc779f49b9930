#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace server {

// Threads for what waits for the disk.
class Workers {
 public:
  explicit Workers(size_t count);
  ~Workers() { End(); }

  bool Add(std::function<void()> work);  // false after the end
  void End();                            // when all is done

 private:
  void Work();

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<std::function<void()>> waiting_;
  bool isOver_ = false;
  std::vector<std::jthread> threads_;
};

}  // namespace server
