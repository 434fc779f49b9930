// casmora-server: the backend for several players at once, on this machine only.
#include <httplib.h>
#include <signal.h>

#include <charconv>
#include <condition_variable>
#include <cstdio>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/base/Log.h"
#include "server/Backend.h"
#include "server/Realtime.h"

namespace {

using namespace std::chrono_literals;
using Clock = std::chrono::steady_clock;

constexpr auto kPublishAfter = 100ms;  // the caller gets his answer before others hear of it
constexpr auto kStreamPulse = 15s;
constexpr time_t kUnreadSeconds = 45;  // so long a client may leave its stream alone
constexpr size_t kLargestBody = 1 << 20;

struct Options {
  server::Settings settings;
  int port = 8082;
};

// Nothing when the command line is wrong.
std::optional<Options> Read(const std::vector<std::string>& arguments) {
  Options options;
  for (size_t i = 0; i < arguments.size(); ++i) {
    if (arguments[i] == "--debug") {
      options.settings.debug = true;
      continue;
    }
    if (i + 1 == arguments.size()) return std::nullopt;
    const std::string &name = arguments[i], &value = arguments[++i];
    if (name == "--data") {
      options.settings.data = value;
    } else if (name == "--content") {
      options.settings.content = value;
    } else if (name == "--packed") {
      options.settings.packed = value;
    } else if (name != "--port" ||
               std::from_chars(value.data(), value.data() + value.size(), options.port).ec != std::errc()) {
      return std::nullopt;
    }
  }
  if (options.settings.data.empty()) return std::nullopt;
  return options;
}

// Each open connection keeps one thread; they start as they are needed.
class Threads : public httplib::TaskQueue {
 public:
  void enqueue(std::function<void()> task) override {
    std::lock_guard lock(mutex_);
    tasks_.push_back(std::move(task));
    if (tasks_.size() > idle_ && threads_.size() < kMost) threads_.emplace_back([this] { Work(); });
    added_.notify_one();
  }
  void shutdown() override {
    {
      std::lock_guard lock(mutex_);
      isOver_ = true;
    }
    added_.notify_all();
    for (std::thread& thread : threads_) thread.join();
  }

 private:
  static constexpr size_t kMost = 2000;

  void Work() {
    std::unique_lock lock(mutex_);
    while (true) {
      ++idle_;
      added_.wait(lock, [this] { return isOver_ || !tasks_.empty(); });
      --idle_;
      if (tasks_.empty()) return;
      std::function<void()> task = std::move(tasks_.front());
      tasks_.pop_front();
      lock.unlock();
      task();
      lock.lock();
    }
  }

  std::mutex mutex_;
  std::condition_variable added_;
  std::deque<std::function<void()>> tasks_;
  std::vector<std::thread> threads_;
  size_t idle_ = 0;
  bool isOver_ = false;
};

// Tells changes to other players a moment after the answer.
class Publisher {
 public:
  explicit Publisher(server::Realtime& tree)
      : tree_(tree), thread_([this](std::stop_token stop) { Work(stop); }) {}

  void Add(std::vector<server::Change> changes) {
    if (changes.empty()) return;
    std::lock_guard lock(mutex_);
    waiting_.push_back({Clock::now() + kPublishAfter, std::move(changes)});
    added_.notify_one();
  }

 private:
  struct Entry {
    Clock::time_point due;
    std::vector<server::Change> changes;
  };

  void Work(std::stop_token stop) {
    std::unique_lock lock(mutex_);
    while (added_.wait(lock, stop, [this] { return !waiting_.empty(); })) {
      Entry entry = std::move(waiting_.front());
      waiting_.pop_front();
      lock.unlock();
      std::this_thread::sleep_until(entry.due);
      tree_.Publish(entry.changes);
      lock.lock();
    }
  }

  server::Realtime& tree_;
  std::mutex mutex_;
  std::condition_variable_any added_;
  std::deque<Entry> waiting_;
  std::jthread thread_;
};

bool Send(httplib::DataSink& sink, std::string_view event, const engine::JSONObject& data) {
  std::string text = fmt::format("event: {}\ndata: {}\n\n", event, data.ToText());
  return sink.write(text.data(), text.size());
}

// A client's event stream; when it ends, the player is offline.
void Stream(server::Backend& backend, const httplib::Request& request, httplib::Response& response) {
  std::string client = backend.GoOnline(request.get_param_value("playerId"), request.get_param_value("udid"));
  if (client.empty()) {
    response.status = 403;
    return;
  }
  auto isNew = std::make_shared<bool>(true);
  response.set_chunked_content_provider(
      "text/event-stream",
      [&backend, client, isNew](size_t, httplib::DataSink& sink) {
        if (std::exchange(*isNew, false)) return Send(sink, "ready", {{"client", client}});
        auto events = backend.Tree().Wait(client, kStreamPulse);
        if (!events) return false;
        if (events->empty()) return sink.write(":\n\n", 3);
        return std::ranges::all_of(*events, [&sink](const server::Realtime::Event& event) {
          return Send(sink, "change", {{"id", event.listener}, {"key", event.key}, {"value", event.value}});
        });
      },
      [&backend, client](bool) { backend.Tree().GoOffline(client); });
}

// Binds the port, 0 for a free one, and returns it; nothing when it is taken. Connections take over what is
// set here.
std::optional<int> Bind(httplib::Server& http, int port) {
  http.new_task_queue = [] { return new Threads; };
  http.set_keep_alive_max_count(1);  // the library would watch each idle connection a hundred times a second
  http.set_tcp_nodelay(true);
  http.set_write_timeout(kUnreadSeconds);
  http.set_payload_max_length(kLargestBody);
  socket_t socket = INVALID_SOCKET;
  http.set_socket_options([&socket](socket_t made) {
    int yes = 1;  // the port of a server that has just ended is free again
    setsockopt(made, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    socket = made;
  });
  if (port == 0) {
    port = http.bind_to_any_port("127.0.0.1");
  } else if (!http.bind_to_port("127.0.0.1", port)) {
    return std::nullopt;
  }
  listen(socket, SOMAXCONN);  // the library lets five callers wait; all players may come at once
  return port;
}

void Serve(httplib::Server& http, server::Backend& backend, Publisher& publisher) {
  http.Get("/realtime/stream", [&backend](const httplib::Request& request, httplib::Response& response) {
    Stream(backend, request, response);
  });
  auto handle = [&](const httplib::Request& request, httplib::Response& response) {
    server::Result result =
        backend.Handle({request.path.substr(1),
                        server::Headers(request.headers.begin(), request.headers.end()), request.body});
    response.status = result.answer.http;
    response.set_content(std::move(result.answer.body), result.answer.contentType);
    publisher.Add(std::move(result.changes));
  };
  http.Get(".*", handle);
  http.Post(".*", handle);
}

int Run(Options options) {
  // Blocked in all threads, so that the waiting one alone is told to end.
  sigset_t ends;
  sigemptyset(&ends);
  sigaddset(&ends, SIGTERM);
  sigaddset(&ends, SIGINT);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);

  options.settings.ReadKeys();
  httplib::Server http;
  std::optional<int> port = Bind(http, options.port);
  if (!port) {
    engine::log::Error("port {} is taken", options.port);
    return 1;
  }
  options.settings.address = fmt::format("http://127.0.0.1:{}/", *port);
  server::Backend backend(options.settings);
  Publisher publisher(backend.Tree());
  Serve(http, backend, publisher);

  std::thread waiting([&http, &backend, ends] {
    int signal = 0;
    sigwait(&ends, &signal);
    while (!http.is_running()) std::this_thread::yield();
    http.stop();
    backend.Tree().Close();
  });
  std::printf("ready %s\n", options.settings.address.c_str());
  std::fflush(stdout);
  http.listen_after_bind();
  waiting.join();
  return 0;
}

}  // namespace

int main(int argc, char** argv) {
  std::optional<Options> options = Read({argv + 1, argv + argc});
  if (!options) {
    std::fprintf(stderr,
                 "casmora-server --data DIR [--port N] [--debug] [--content DIR] [--packed DIR]\n"
                 "Port 0 takes a free one.\n");
    return 2;
  }
  try {
    return Run(*std::move(options));
  } catch (const std::exception& error) {
    engine::log::Error("{}", error.what());
    return 1;
  }
}
