/*
 * Keeps an event stream open for each player online and spreads the changes that the backend
 * reports. Tell queues a change, and the thread in Work publishes it to the tree once it is due.
 * Wake, given to the backend as callback, resumes a suspended connection, whose Read then takes
 * the events from the tree. The same thread sends the pulses; mutex_ guards the queue and the list
 * of streams.
 */
#include "server/net/Streams.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstring>

#include "engine/base/Log.h"
#include "server/Realtime.h"
#include "server/core/Insist.h"

namespace server {

using namespace std::chrono_literals;
using engine::JSONObject;
using engine::JSONValue;

namespace {

constexpr auto kTellAfter = 100ms;
constexpr auto kPulse = 50ms;            // signs of life, by which alone a lost connection is noticed:
// 300 turns of 50 ms give each stream a pulse about every 15 seconds; the streams at 0, 300 and
// 600 share a turn.
constexpr size_t kTurns = 300;           // each time for another part of the streams
constexpr unsigned kUnreadSeconds = 45;  // so long a client may leave its stream alone
constexpr size_t kBlock = 16 << 10;

std::string Message(const char* event, std::string_view data) {
  return fmt::format("event: {}\ndata: {}\n\n", event, data);
}

}  // namespace

class Streams::Stream {
 public:
  Stream(Backend& backend, Workers& workers, MHD_Connection* connection)
      : backend_(backend), workers_(workers), connection_(connection) {}

  // The callback holds the stream itself, so that a late call never meets a destroyed one. An
  // empty client means that going online was refused.
  bool GoOnline(const std::shared_ptr<Stream>& self, const std::string& playerId, const std::string& udid) {
    client_ = backend_.GoOnline(playerId, udid, [self] { self->Wake(); });
    unsent_ = Message("ready", JSONObject{{"client", client_}}.ToText());
    return !client_.empty();
  }
  // His status goes to the disk, for which no connection may wait.
  void GoOffline() {
    Realtime& tree = backend_.Tree();
    // The job has its own copy of the client, as the stream may be gone by the time it runs.
    auto later = [&] { workers_.Add([&tree, client = client_] { tree.GoOffline(client); }); };
    if (!engine::Guarded("stream", later)) engine::Guarded("stream", [&] { tree.GoOffline(client_); });
  }

  void Pulse() {
    wantsPulse_ = true;
    Wake();
  }

  // Any thread may call, also from within the tree.
  void Wake() {
    // Rest checks and suspends under the same mutex. So a wake comes either before the check, and
    // Rest gives up, or after the suspension, and resumes it once.
    std::lock_guard lock(mutex_);
    isWoken_ = true;
    if (std::exchange(isResting_, false)) MHD_resume_connection(connection_);
  }

  ssize_t Read(char* buffer, size_t most) {
    while (sent_ == unsent_.size()) {
      // Cleared before the tree is asked: an event that comes during Fill sets it again, and Rest
      // then refuses to sleep over it.
      isWoken_ = false;
      if (!backend_.Tree().IsOnline(client_)) return MHD_CONTENT_READER_END_OF_STREAM;
      Fill();
      if (unsent_.empty() && Rest()) return 0;
    }
    // A long text goes out in pieces: of 20000 bytes with room for 16384, the next call sends the
    // other 3616.
    size_t count = std::min(most, unsent_.size() - sent_);
    std::memcpy(buffer, unsent_.data() + sent_, count);
    sent_ += count;
    return static_cast<ssize_t>(count);
  }

 private:
  void Fill() {
    // A line that begins with a colon is a comment, which clients of event streams ignore.
    unsent_ = wantsPulse_.exchange(false) ? ":\n\n" : "";
    sent_ = 0;
    for (const Realtime::Event& event : backend_.Tree().Take(client_)) {
      unsent_ += Message("change",
                         fmt::format(R"({{"id":{},"key":{},"value":{}}})", JSONValue(event.listener).ToText(),
                                     JSONValue(event.key).ToText(), *event.text));
    }
  }

  // False when something has come in the meantime.
  bool Rest() {
    std::lock_guard lock(mutex_);
    if (isWoken_) return false;
    isResting_ = true;
    MHD_suspend_connection(connection_);
    return true;
  }

  Backend& backend_;
  Workers& workers_;
  MHD_Connection* connection_;
  std::string client_, unsent_;
  size_t sent_ = 0;
  std::mutex mutex_;
  bool isResting_ = false;
  std::atomic<bool> isWoken_ = false, wantsPulse_ = false;
};

// thread_ is the last member, so it starts when the others exist and is joined before they go.
Streams::Streams(Backend& backend, Workers& workers)
    : backend_(backend), workers_(workers), thread_([this](std::stop_token stop) { Work(stop); }) {
  backend_.TellChanges([this](std::vector<Change> changes) { Tell(std::move(changes)); });
}

void Streams::End() {
  backend_.Tree().Close();
}

MHD_Response* Streams::Open(MHD_Connection* connection, const std::string& playerId,
                            const std::string& udid) {
  using Held = std::shared_ptr<Stream>;
  auto end = [](void* held) {
    std::unique_ptr<Held> ended(static_cast<Held*>(held));
    (*ended)->GoOffline();
  };
  // Until the response owns it, held takes the client offline on each early way out, by the same
  // function that the response calls at its end.
  std::unique_ptr<Held, void (*)(void*)> held(
      new Held(std::make_shared<Stream>(backend_, workers_, connection)), end);
  {
    std::lock_guard lock(mutex_);
    streams_.push_back(*held);
  }
  if (!(*held)->GoOnline(*held, playerId, udid)) return nullptr;
  auto read = [](void* held, uint64_t, char* buffer, size_t most) {
    ssize_t count = MHD_CONTENT_READER_END_WITH_ERROR;
    // No exception may pass through the C code of microhttpd; a failed Read ends the stream with
    // an error.
    engine::Guarded("stream", [&] { count = (*static_cast<Held*>(held))->Read(buffer, most); });
    return count;
  };
  MHD_set_connection_option(connection, MHD_CONNECTION_OPTION_TIMEOUT, kUnreadSeconds);
  MHD_Response* response = MHD_create_response_from_callback(MHD_SIZE_UNKNOWN, kBlock, read, held.get(), end);
  if (!response) throw std::bad_alloc();
  held.release();
  MHD_add_response_header(response, "Content-Type", "text/event-stream");
  MHD_add_response_header(response, "Connection", "close");
  return response;
}

void Streams::Tell(std::vector<Change> changes) {
  if (changes.empty()) return;
  Insist([&] {
    std::lock_guard lock(mutex_);
    waiting_.emplace_back().changes = std::move(changes);
    // The delay is the same for all, so the front of the queue is due first.
    waiting_.back().due = Clock::now() + kTellAfter;
  });
  added_.notify_one();
}

void Streams::Work(std::stop_token stop) {
  Clock::time_point pulse = Clock::now() + kPulse;
  std::unique_lock lock(mutex_);
  while (!stop.stop_requested()) {
    if (Clock::now() >= pulse) {
      pulse += kPulse;
      Pulse();
    }
    if (waiting_.empty()) {
      added_.wait_until(lock, stop, pulse, [this] { return !waiting_.empty(); });
      continue;
    }
    if (Clock::time_point due = waiting_.front().due; Clock::now() < due) {
      added_.wait_until(lock, stop, std::min(pulse, due), [] { return false; });
      continue;
    }
    News news = std::move(waiting_.front());
    waiting_.pop_front();
    // Publishing may take long, and Tell and Open need the mutex meanwhile.
    lock.unlock();
    engine::Guarded("news", [&] { Insist([&] { backend_.Tree().Publish(news.changes); }); });
    lock.lock();
  }
}

// The caller holds mutex_. Removing a stream moves those behind it: one that goes from 300 to 299
// waits nearly 30 seconds for its pulse, still less than kUnreadSeconds.
void Streams::Pulse() {
  turn_ = (turn_ + 1) % kTurns;
  if (turn_ == 0)
    std::erase_if(streams_, [](const std::weak_ptr<Stream>& stream) { return stream.expired(); });
  for (size_t i = turn_; i < streams_.size(); i += kTurns) {
    if (std::shared_ptr<Stream> stream = streams_[i].lock()) stream->Pulse();
  }
}

}  // namespace server
