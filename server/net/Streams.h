#pragma once
#include <microhttpd.h>

#include <chrono>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "server/Backend.h"
#include "server/net/Workers.h"

namespace server {

// The streams on which players hear of each other. They rest until there is something to tell, and cost no
// thread meanwhile.
class Streams {
 public:
  Streams(Backend& backend, Workers& workers);

  void End();  // all of them

  // Null when another device has logged in. The player is online as long as the connection lasts.
  MHD_Response* Open(MHD_Connection* connection, const std::string& playerId, const std::string& udid);

 private:
  class Stream;
  using Clock = std::chrono::steady_clock;
  struct News {
    Clock::time_point due;
    std::vector<Change> changes;
  };

  void Tell(std::vector<Change> changes);  // soon: whoever made them gets his answer first
  void Work(std::stop_token stop);
  void Pulse();

  Backend& backend_;
  Workers& workers_;
  std::mutex mutex_;
  std::condition_variable_any added_;
  std::deque<News> waiting_;
  std::vector<std::weak_ptr<Stream>> streams_;
  size_t turn_ = 0;
  std::jthread thread_;
};

}  // namespace server
