/*
 * Carries requests to their answers: `local:` and `file:` addresses go to a desk that calls a
 * handler or reads a file, the others to curl transfers that are pushed on once a frame. Both ways
 * end in one list of finished answers, which the frame empties, storing each answer in the call's
 * shared state and then running its callback. Sending therefore never calls back at once, even
 * when it fails. The desk may work on a thread of its own, so its queue, its handler and the
 * finished list have locks; the curl handles have none and belong to the thread that runs the
 * frames.
 */
#include "engine/net/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"

namespace engine {
namespace {

// 536,870,912 bytes, checked against what a transfer holds at the moment, including a beginning
// kept from an earlier try.
constexpr size_t kLargestAnswer = 512u << 20;
constexpr long kMostRedirects = 5;
constexpr long kConnectionKept = 15;  // seconds without a request; an older one may be dead

template <auto free>
struct Free {
  template <typename T>
  void operator()(T* object) const {
    free(object);
  }
};
using Easy = std::unique_ptr<CURL, Free<curl_easy_cleanup>>;
using HeaderList = std::unique_ptr<curl_slist, Free<curl_slist_free_all>>;

HttpAnswer Failure(std::string reason) {
  return {.outcome = HttpAnswer::Outcome::NoConnection, .error = std::move(reason)};
}

// Leaves the outcome alone below 400, so a redirect that was not followed is no failure here. 404
// becomes BadStatus with "status 404", unless the answer already carries an error text of its own.
void Judge(HttpAnswer& answer) {
  if (answer.status < 400) return;
  answer.outcome = HttpAnswer::Outcome::BadStatus;
  if (answer.error.empty()) answer.error = fmt::format("status {}", answer.status);
}

HttpAnswer ReadFile(std::string_view address) {
  address.remove_prefix(std::string_view("file:").size());
  if (address.starts_with("//")) address.remove_prefix(2);
  int size = 0;
  std::unique_ptr<char, Free<curl_free>> path(
      curl_easy_unescape(nullptr, std::string(address).c_str(), static_cast<int>(address.size()), &size));
  auto content = Files::Read(std::string(path.get(), static_cast<size_t>(size)));
  if (!content) return Failure(fmt::format("no file {}", address));
  return {.status = 200, .body = *std::move(content)};
}

// The thread that answers `local:` and `file:` beside the frames, or the same work done within a frame.
class Desk {
 public:
  using Finish = std::function<void(HttpAnswer)>;

  // What still waits was meant for the one before: nobody answers it any more.
  void SetHandler(Http::LocalHandler handler) {
    // Replace waits for a handler call that is still running, so the old handler is out of use
    // once this returns. With no handler set, waiting `local:` requests then fail, while `file:`
    // ones are still read. A handler must not come here from within its own call.
    Replace(nullptr);
    AnswerWaiting();
    Replace(std::move(handler));
  }

  void SetBackground(bool background) {
    // A joinable thread is itself the sign that background work is on.
    if (background == thread_.joinable()) return;
    if (background) {
      thread_ = std::jthread([this](std::stop_token stop) { Work(stop); });
    } else {
      // The stop request also wakes a sleeping thread. Joining waits for the job in hand; jobs
      // still queued stay and are answered by the next frame.
      thread_.request_stop();
      thread_.join();
    }
  }

  void Add(HttpRequest request, Finish finish) {
    std::lock_guard lock(jobsInUse_);
    jobs_.emplace_back(std::move(request), std::move(finish));
    added_.notify_one();
  }

  void WorkInFrame() {
    if (!thread_.joinable()) AnswerWaiting();
  }

 private:
  void Replace(Http::LocalHandler handler) {
    std::lock_guard lock(handlerInUse_);
    handler_ = std::move(handler);
  }

  // Requests that come up meanwhile wait for the next frame.
  void AnswerWaiting() {
    std::unique_lock lock(jobsInUse_);
    auto jobs = std::exchange(jobs_, {});
    // Unlocked before answering, because a handler may send another request, and Add takes this
    // lock.
    lock.unlock();
    for (auto& [request, finish] : jobs) finish(Answer(request));
  }

  void Work(std::stop_token stop) {
    std::unique_lock lock(jobsInUse_);
    while (added_.wait(lock, stop, [this] { return !jobs_.empty(); })) {
      // On a stop request the wait still returns true if jobs are queued, so without this check
      // the thread would work off the whole queue before ending.
      if (stop.stop_requested()) return;
      auto [request, finish] = std::move(jobs_.front());
      jobs_.pop_front();
      // Released during the work, so that Add never has to wait for a slow handler or file.
      lock.unlock();
      finish(Answer(request));
      lock.lock();
    }
  }

  // Turns exceptions into failed answers; one that escaped on the desk's thread would end the
  // program. Files are read without the handler's lock, which is held for the whole handler call.
  HttpAnswer Answer(const HttpRequest& request) {
    try {
      if (request.address.starts_with("file:")) return ReadFile(request.address);
      std::lock_guard lock(handlerInUse_);
      if (!handler_) return Failure("nobody answers " + request.address);
      HttpAnswer answer = handler_(request);
      Judge(answer);
      return answer;
    } catch (const std::exception& error) {
      log::Error("{}: {}", request.address, error.what());
      return Failure(error.what());
    }
  }

  std::mutex handlerInUse_, jobsInUse_;
  Http::LocalHandler handler_;
  std::deque<std::pair<HttpRequest, Finish>> jobs_;
  std::condition_variable_any added_;
  std::jthread thread_;
};

}  // namespace

// Shared by the caller's HttpCall and by the lists here, so a request runs on when the caller
// drops its call. The desk's thread only passes the pointer along; RunFrame fills in the answer.
struct HttpCall::State {
  HttpRequest request;
  Http::Then then;
  // During a transfer its body collects the incoming bytes; EndTransfer moves them out.
  HttpAnswer answer = {};
  bool done = false, cancelled = false;
  int64_t received = 0, moved = 0;  // moved: in both directions
  int64_t before = 0;               // bytes that a broken answer had brought
  double expected = 0;              // bytes
  // Starts at creation, so a server that never responds counts as silent from the sending on.
  std::chrono::steady_clock::time_point lastMoved = std::chrono::steady_clock::now();

  // Null for desk requests and again after Stop.
  Easy easy = {};
  HeaderList headers = {};
  char error[CURL_ERROR_SIZE] = "";
};

class HttpClient {
 public:
  using StatePtr = std::shared_ptr<HttpCall::State>;

  static HttpClient& Get() {
    static HttpClient client;
    return client;
  }

  // The desk's thread calls Finish, and `finished_` is destroyed before `desk`, so the thread has
  // to end first.
  ~HttpClient() { desk.SetBackground(false); }

  Desk desk;

  HttpCall Send(HttpRequest request, Http::Then then) {
    auto state = std::make_shared<HttpCall::State>(std::move(request), std::move(then));
    const std::string& address = state->request.address;
    if (address.starts_with("local:") || address.starts_with("file:")) {
      desk.Add(state->request, [this, state](HttpAnswer answer) { Finish(state, std::move(answer)); });
    } else if (!Start(state)) {
      Finish(state, Failure("bad request to " + address));
    }
    return HttpCall(std::move(state));
  }

  // The call is done at once and its callback is dropped uncalled. The desk may still deliver an
  // answer later; RunFrame skips it by the `cancelled` mark. On a call that is already done this
  // does nothing.
  void Cancel(HttpCall::State& state) {
    if (state.done) return;
    state.done = state.cancelled = true;
    state.answer = Failure("cancelled");
    state.then = nullptr;
    Stop(state);
  }

  void RunFrame() {
    // Desk and transfers come first, so what they finish now is delivered in this same frame.
    desk.WorkInFrame();
    RunTransfers();
    std::unique_lock lock(finishedInUse_);
    auto finished = std::exchange(finished_, {});
    // Callbacks may send requests, and a bad one calls Finish straight away, which takes this
    // lock.
    lock.unlock();
    for (auto& [state, answer] : finished) {
      // Checked just before each delivery, as an earlier callback in this loop may have cancelled
      // the call.
      if (state->cancelled) continue;
      // Desk answers were never counted on the way. For transfers the count may exceed the body,
      // since TakeReceived may have removed parts.
      state->received = std::max(state->received, static_cast<int64_t>(answer.body.size()));
      state->answer = std::move(answer);
      state->done = true;
      // Taken out of the state, so that a callback holding its own HttpCall does not keep that
      // state alive for ever.
      auto then = std::exchange(state->then, nullptr);
      if (then) Guarded(state->request.address, [&] { then(state->answer); });
    }
  }

 private:
  HttpClient() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi_.reset(curl_multi_init());
  }

  void Finish(const StatePtr& state, HttpAnswer answer) {
    std::lock_guard lock(finishedInUse_);
    finished_.emplace_back(state, std::move(answer));
  }

  // A server that sends everything again begins anew.
  static void GoOn(HttpCall::State& state) {
    // HTTP's Partial Content. With 1000 bytes begun, the body starts with those and `received` and
    // `before` become 1000; new bytes are appended behind them.
    constexpr int kOnlyTheRest = 206;
    if (StatusOf(state.easy.get()) != kOnlyTheRest) return;
    state.answer.body = std::move(state.request.begun);
    state.before = state.received = static_cast<int64_t>(state.answer.body.size());
  }

  static int StatusOf(CURL* easy) {
    // Curl writes a long here. It stays 0 until a response has come.
    long status = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
    return static_cast<int>(status);
  }

  static size_t Receive(char* bytes, size_t, size_t count, void* context) {
    auto& state = *static_cast<HttpCall::State*>(context);
    // Only the first bytes find the count at 0; by then the status is known.
    if (state.received == 0) GoOn(state);
    if (state.answer.body.size() + count > kLargestAnswer) return 0;  // ends the transfer with an error
    state.answer.body.append(bytes, count);
    state.received += static_cast<int64_t>(count);
    return count;
  }

  // Prepares the handle and queues it; bytes move in RunTransfers. On false nothing has been added
  // to `multi_` or `transfers_`.
  bool Start(const StatePtr& state) {
    const HttpRequest& request = state->request;
    state->easy.reset(curl_easy_init());
    CURL* easy = state->easy.get();
    for (const auto& [name, value] : request.headers) {
      // Curl takes "Name;" as a header with an empty value, whereas "Name:" would remove the
      // header.
      std::string line = value.empty() ? name + ";" : name + ": " + value;
      // A line break inside would begin another header.
      if (line.find_first_of("\r\n") != std::string::npos) return false;
      // Append returns the head of the same list, so ownership is released first; a plain reset
      // would free the list in use.
      state->headers.reset(curl_slist_append(state->headers.release(), line.c_str()));
    }
    // Waiting for the server's leave before a large body only costs time.
    state->headers.reset(curl_slist_append(state->headers.release(), "Expect:"));
    curl_easy_setopt(easy, CURLOPT_URL, request.address.c_str());
    curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
    // A redirect must not lead to the other protocols that curl knows, such as `file:`.
    curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    // Headers carry keys, which must not follow to another place.
    curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, request.headers.empty() ? 1L : 0L);
    curl_easy_setopt(easy, CURLOPT_MAXREDIRS, kMostRedirects);
    if (request.begun.empty()) {
      curl_easy_setopt(easy, CURLOPT_ACCEPT_ENCODING, "");
    } else {  // not packed for the way: the beginning isn't either
      // 1000 bytes in hand give "1000-", everything from byte 1000 on.
      curl_easy_setopt(easy, CURLOPT_RANGE, fmt::format("{}-", request.begun.size()).c_str());
    }
    curl_easy_setopt(easy, CURLOPT_MAXAGE_CONN, kConnectionKept);
    // Curl must not use signals for time-outs in a program with threads.
    curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
    // For the whole transfer: 2.5 becomes 2500 ms, and 0 means no limit to curl. Silence is
    // watched separately in RunTransfers.
    curl_easy_setopt(easy, CURLOPT_TIMEOUT_MS, static_cast<long>(request.timeLimit * 1000));
    curl_easy_setopt(easy, CURLOPT_HTTPHEADER, state->headers.get());
    curl_easy_setopt(easy, CURLOPT_ERRORBUFFER, state->error);
    curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, &HttpClient::Receive);
    curl_easy_setopt(easy, CURLOPT_WRITEDATA, state.get());
    if (request.method != "GET") {
      curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
      // Curl keeps only the pointer, so the body in the state must stay unchanged until Stop. The
      // size set before lets it contain zero bytes.
      curl_easy_setopt(easy, CURLOPT_POSTFIELDS, request.body.c_str());
    }
    if (request.method != "GET" && request.method != "POST") {
      // Post fields make the request a POST; this replaces just the word, for instance with PUT.
      curl_easy_setopt(easy, CURLOPT_CUSTOMREQUEST, request.method.c_str());
    }
    curl_multi_add_handle(multi_.get(), easy);
    transfers_.push_back(state);
    return true;
  }

  void Stop(HttpCall::State& state) {
    if (!state.easy) return;
    // A handle must leave the multi handle before it is freed. The erase below may drop a
    // reference to the state, so the caller must hold one.
    curl_multi_remove_handle(multi_.get(), state.easy.get());
    state.easy.reset();
    std::erase_if(transfers_, [&state](const StatePtr& transfer) { return transfer.get() == &state; });
  }

  void RunTransfers() {
    if (transfers_.empty()) return;
    int running = 0;
    curl_multi_perform(multi_.get(), &running);
    for (const StatePtr& state : transfers_) {
      curl_off_t expected = 0, sent = 0;
      curl_easy_getinfo(state->easy.get(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &expected);
      curl_easy_getinfo(state->easy.get(), CURLINFO_SIZE_UPLOAD_T, &sent);
      // An unknown length arrives as -1 and gives 0. When continuing, the server names only the
      // rest: 500 more after 1000 make 1500.
      state->expected = expected > 0 ? static_cast<double>(expected + state->before) : 0;
      const int64_t moved = sent + state->received;
      if (std::exchange(state->moved, moved) != moved) state->lastMoved = std::chrono::steady_clock::now();
    }
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi_.get(), &left)) {
      if (message->msg == CURLMSG_DONE) EndTransfer(message->easy_handle, message->data.result);
    }
    // A copy, because EndTransfer erases from `transfers_`. Bytes that waited during a long frame
    // have been counted above, so such a frame alone does not look like silence.
    for (const StatePtr& state : std::vector(transfers_)) {
      const std::chrono::duration<float> silence = std::chrono::steady_clock::now() - state->lastMoved;
      if (silence.count() > state->request.longestSilence)
        EndTransfer(state->easy.get(), CURLE_OPERATION_TIMEDOUT);
    }
  }

  void EndTransfer(CURL* easy, CURLcode result) {
    auto found = std::ranges::find(transfers_, easy, [](const StatePtr& state) { return state->easy.get(); });
    // Copied, as Stop erases the element that `found` points to.
    StatePtr state = *found;
    HttpAnswer answer;
    if (result == CURLE_OK) {
      const char* type = nullptr;
      curl_easy_getinfo(easy, CURLINFO_CONTENT_TYPE, &type);
      answer.status = StatusOf(easy);
      // The text belongs to the handle, so it is copied before Stop frees that.
      answer.contentType = type ? type : "";
      answer.body = std::move(state->answer.body);
      Judge(answer);
    } else {
      // The buffer is more exact but can be empty, as when the silence check ends the transfer.
      answer = Failure(state->error[0] ? state->error : curl_easy_strerror(result));
      // Keeps the part received for a later continuation. From 300 on, the body is a redirect or
      // error page and not the content.
      if (StatusOf(easy) < 300) answer.begun = std::move(state->answer.body);
    }
    Stop(*state);
    Finish(state, std::move(answer));
  }

  std::unique_ptr<CURLM, Free<curl_multi_cleanup>> multi_;
  std::vector<StatePtr> transfers_;
  std::mutex finishedInUse_;
  std::vector<std::pair<StatePtr, HttpAnswer>> finished_;
};

namespace {
// Before the realtime events of the same step.
const FrameHook answers(
    FrameStep::Network, [] { HttpClient::Get().RunFrame(); }, -100);
}  // namespace

bool HttpCall::IsDone() const {
  // An empty call counts as done, so waiting for it ends.
  return !state_ || state_->done;
}

Wait HttpCall::Done() const {
  // The copy keeps the state alive while somebody waits.
  return Until([call = *this] { return call.IsDone(); });
}

const HttpAnswer& HttpCall::Answer() const {
  static const HttpAnswer none = Failure("no request");
  // Given out until the call is done. It never changes, so ask again instead of keeping the
  // reference.
  static const HttpAnswer notYet;
  if (!state_) return none;
  return state_->done ? state_->answer : notYet;
}

void HttpCall::Cancel() {
  if (state_) HttpClient::Get().Cancel(*state_);
}

int64_t HttpCall::BytesReceived() const {
  return state_ ? state_->received : 0;
}

// -1 means unknown: no request, no bytes yet or no stated length. Any ended call gives 1, failed
// ones too. 750 of 1500 bytes give 0.5; the cap is needed because a packed answer states its
// packed length while unpacked bytes are counted.
float HttpCall::Progress() const {
  if (!state_) return -1;
  if (state_->done) return 1;
  if (state_->received == 0 || state_->expected <= 0) return -1;
  return std::min(1.f, static_cast<float>(static_cast<double>(state_->received) / state_->expected));
}

// Lets a caller use the bytes as they come. What is taken is missing from the final answer's body,
// though BytesReceived still counts it.
std::string HttpCall::TakeReceived() {
  return state_ ? std::exchange(state_->answer.body, {}) : std::string();
}

HttpCall Http::Send(HttpRequest request, Then then) {
  return HttpClient::Get().Send(std::move(request), std::move(then));
}

HttpCall Http::Get(std::string address, Then then) {
  return Send({.address = std::move(address)}, std::move(then));
}

void Http::SetLocalHandler(LocalHandler handler) {
  HttpClient::Get().desk.SetHandler(std::move(handler));
}

// When on, the local handler runs on the desk's thread, beside the frames; callbacks still run
// within the frame.
void Http::AnswerInBackground(bool background) {
  HttpClient::Get().desk.SetBackground(background);
}

}  // namespace engine
