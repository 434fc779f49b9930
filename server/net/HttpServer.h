#pragma once
#include <microhttpd.h>

#include <atomic>
#include <string>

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
  HttpServer(Backend& backend, const Port& port);
  ~HttpServer();  // ends all connections

 private:
  struct Exchange;

  MHD_Result Receive(MHD_Connection* connection, const char* path, std::string_view method,
                     std::string_view part, Exchange*& exchange);
  bool Append(Exchange& exchange, std::string_view part);
  void Answer(Exchange& exchange);
  void End(Exchange* exchange);

  Backend& backend_;
  std::atomic<size_t> received_ = 0;  // bytes of requests that are under way
  Workers workers_;
  Streams streams_;
  MHD_Daemon* daemon_;
};

}  // namespace server
