#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/scene/Task.h"

namespace engine {

using HttpHeaders = std::vector<std::pair<std::string, std::string>>;

struct HttpRequest {
  std::string address;  // http:, https:, file:, or local: for the handler in this program
  std::string method = "GET";
  HttpHeaders headers = {};
  std::string body = {};
  float timeLimit = 0;        // seconds; 0 is none
  float longestSilence = 45;  // seconds without a byte either way: a connection can be dead without saying so
  bool takesPlace = false;    // of a file on this machine the answer may tell the place instead of the bytes
  std::string begun = {};     // as a broken answer left it: a server that can do so sends only the rest
};

struct HttpAnswer {
  enum class Outcome { Success, NoConnection, BadStatus };  // BadStatus: 400 and above

  Outcome outcome = Outcome::Success;
  int status = 0;          // 0 when no answer came
  std::string body = {};   // bytes, with those that had come before
  std::string error = {};  // why it failed
  std::string contentType = {};
  std::filesystem::path place = {};  // where the content lies; only for who takes that
  std::string begun = {};            // of a body, when the connection broke

  bool IsSuccess() const { return outcome == Outcome::Success; }
};

// A request on its way. It goes on when nobody holds it.
//
//   HttpCall call = Http::Get(address);
//   co_await call.Done();
//   if (call.Answer().IsSuccess()) ...
class HttpCall {
 public:
  HttpCall() = default;

  bool IsDone() const;
  Wait Done() const;
  const HttpAnswer& Answer() const;  // empty until it is done
  void Cancel();                     // nobody is told of the answer any more

  int64_t BytesReceived() const;
  float Progress() const;      // 0 to 1; -1 before the first byte or when the size is unknown
  std::string TakeReceived();  // of a stream that stays open: what came since the last call

 private:
  friend class HttpClient;
  struct State;
  explicit HttpCall(std::shared_ptr<State> state) : state_(std::move(state)) {}
  std::shared_ptr<State> state_;
};

// No request ever holds up a frame, and any number may be under way. Answers arrive on the main thread, in
// the frame's network step, in the order in which they came in.
namespace Http {

using Then = std::function<void(const HttpAnswer&)>;

HttpCall Send(HttpRequest request, Then then = {});
HttpCall Get(std::string address, Then then = {});

// Answers all `local:` addresses. An empty one ends that; it returns when the running request has ended.
using LocalHandler = std::function<HttpAnswer(const HttpRequest&)>;
void SetLocalHandler(LocalHandler handler);

// A window lets a thread of its own answer `local:` and `file:`, so that no disk slows a frame. Without one
// they are answered in the next frame, which makes every run of a test the same.
void AnswerInBackground(bool background);

}  // namespace Http

}  // namespace engine
