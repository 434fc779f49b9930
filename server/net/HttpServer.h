#pragma once
#include <microhttpd.h>

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <optional>
#include <string>
#include <thread>
#include <unordered_map>

#include "server/Backend.h"
#include "server/net/Streams.h"
#include "server/net/Workers.h"

namespace server {

// A port that only this machine can reach.
struct Port {
  explicit Port(int wanted);  // 0 for a free one; throws when it can't be had

  int number = 0, socket = -1;
};

// The way to the backend for several players. Whatever somebody sends, or leaves unread, takes nothing from
// the others: bodies, connections and the time that they may idle are limited.
class HttpServer {
 public:
  HttpServer(Backend& backend, const Port& port,
             std::chrono::seconds longestRequest = std::chrono::seconds(30),
             unsigned mostConnections = 30'000);
  ~HttpServer();  // ends all connections

 private:
  using Clock = std::chrono::steady_clock;
  struct Exchange;
  // Whoever sends a letter now and then is never idle, and would keep his connection for ever.
  struct Line {
    int socket;
    std::optional<Clock::time_point> hearsSince = Clock::now();  // nothing while a request is answered
  };
  struct Share {  // of what is under way
    size_t exchanges = 0, received = 0;
  };

  MHD_Result Receive(MHD_Connection* connection, const char* path, std::string_view method,
                     std::string_view part, Exchange*& exchange);
  bool Admit(const Exchange& exchange);
  void Connect(MHD_Connection* connection, bool isNew);
  void Hear(MHD_Connection* connection, bool begins);
  void Watch(const std::stop_token& stop);
  bool Append(Exchange& exchange, std::string_view part);
  void Answer(Exchange& exchange);
  void End(Exchange* exchange);

  Backend& backend_;
  const std::chrono::seconds longestRequest_;
  const unsigned mostConnections_;
  std::atomic<bool> ends_ = false;
  Workers workers_, askers_;
  Streams streams_;
  std::mutex mutex_;
  std::unordered_map<MHD_Connection*, Line> lines_;
  size_t received_ = 0;                            // bytes of requests that are under way
  std::unordered_map<std::string, Share> shares_;  // by network
  std::condition_variable_any ended_;
  MHD_Daemon* daemon_;
  std::jthread watch_;
};

}  // namespace server
