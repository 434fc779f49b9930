/*
 * Sends each line to stderr and then to the listeners. Write calls them one after another while it
 * holds the mutex, which also guards the list and the numbers, so other threads wait meanwhile.
 * The terminal gets a copy from ForTerminal, filtered by level; listeners get the text as it was.
 */
#include "engine/base/Log.h"

#include <spdlog/sinks/stdout_color_sinks.h>
#include <spdlog/spdlog.h>

#include <algorithm>
#include <mutex>
#include <utility>
#include <vector>

namespace engine::log {
namespace {

struct Listener {
  int id;
  std::function<void(const LogLine&)> call;
  bool running = false;
};

// Recursive, since a listener may call Write, Listen or StopListening from within its call.
std::recursive_mutex mutex;
std::vector<std::shared_ptr<Listener>> listeners;
int lastId = 0;

spdlog::level::level_enum Native(LogLevel level) {
  switch (level) {
    case LogLevel::Debug:
      return spdlog::level::debug;
    case LogLevel::Info:
      return spdlog::level::info;
    case LogLevel::Warning:
      return spdlog::level::warn;
    case LogLevel::Error:
      return spdlog::level::err;
  }
  return spdlog::level::off;
}

spdlog::logger& Terminal() {
  static const std::shared_ptr<spdlog::logger> logger = [] {
    auto made = spdlog::stderr_color_mt("casmora");
    made->set_pattern("%H:%M:%S.%e %^%L%$ %v");
    return made;
  }();
  return *logger;
}

// A line may quote what somebody has sent: nothing in it can pass for a line of its own or move the cursor.
std::string ForTerminal(std::string_view text) {
  std::string shown;
  for (char c : text) {
    if (c == '\n') {
      shown += "\n    ";
    } else {
      // An escape character shows as '?', while bytes from 128 up pass, so that UTF-8 stays whole.
      shown += static_cast<unsigned char>(c) < ' ' && c != '\t' ? '?' : c;
    }
  }
  return shown;
}

}  // namespace

void Write(LogLevel level, std::string text) {
  Terminal().log(Native(level), ForTerminal(text));
  std::lock_guard lock(mutex);
  LogLine line{level, std::move(text)};
  // Goes over a copy, as a call may change the list. The copy also keeps alive a listener that
  // ends itself; one removed meanwhile still hears this line.
  for (const auto& listener : std::vector(listeners)) {
    if (listener->running) continue;
    listener->running = true;
    listener->call(line);
    listener->running = false;
  }
}

void SetLevel(LogLevel lowest) {
  Terminal().set_level(Native(lowest));
}

int Listen(std::function<void(const LogLine&)> call) {
  std::lock_guard lock(mutex);
  listeners.push_back(std::make_shared<Listener>(Listener{++lastId, std::move(call)}));
  return lastId;
}

void StopListening(int id) {
  std::lock_guard lock(mutex);
  std::erase_if(listeners, [id](const auto& listener) { return listener->id == id; });
}

}  // namespace engine::log
