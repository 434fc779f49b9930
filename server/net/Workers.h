#pragma once
#include <condition_variable>
#include <functional>
#include <list>
#include <mutex>
#include <string>
#include <thread>
#include <unordered_map>
#include <vector>

namespace server {

// Threads for what waits: for the disk, or for somebody else's server.
class Workers {
 public:
  explicit Workers(size_t count);
  ~Workers() { End(); }

  // False after the end. Of the work in one line a tenth of the threads does some at a time: the rest waits
  // and holds up no other.
  bool Add(std::function<void()> work, const std::string& line = {});
  void End();  // when all is done

 private:
  struct Job {
    std::function<void()> work;
    std::string line;
  };
  struct Line {
    size_t underWay = 0;
    std::list<Job> waiting;
  };

  void Work();
  void GoOn(const std::string& line) noexcept;

  const size_t mostOfLine_;
  std::mutex mutex_;
  std::condition_variable changed_;
  std::list<Job> waiting_;
  std::unordered_map<std::string, Line> lines_;
  bool isOver_ = false;
  std::vector<std::jthread> threads_;
};

}  // namespace server
