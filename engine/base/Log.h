// The game's log. Lines reach the terminal, and whoever listens: tests, the debug panel.
#pragma once
#include <fmt/format.h>

#include <functional>
#include <new>
#include <string>
#include <string_view>

namespace engine {

enum class LogLevel { Debug, Info, Warning, Error };

struct LogLine {
  LogLevel level;
  std::string text;
};

namespace log {

void Write(LogLevel level, std::string text);
void SetLevel(LogLevel lowest);  // of what the terminal shows; listeners hear everything

// A listener may log itself; it does not hear its own lines. The number ends the listening.
int Listen(std::function<void(const LogLine&)> listener);
void StopListening(int id);

template <typename... Args>
void Debug(fmt::format_string<Args...> format, Args&&... args) {
  Write(LogLevel::Debug, fmt::format(format, std::forward<Args>(args)...));
}
template <typename... Args>
void Info(fmt::format_string<Args...> format, Args&&... args) {
  Write(LogLevel::Info, fmt::format(format, std::forward<Args>(args)...));
}
template <typename... Args>
void Warning(fmt::format_string<Args...> format, Args&&... args) {
  Write(LogLevel::Warning, fmt::format(format, std::forward<Args>(args)...));
}
template <typename... Args>
void Error(fmt::format_string<Args...> format, Args&&... args) {
  Write(LogLevel::Error, fmt::format(format, std::forward<Args>(args)...));
}

}  // namespace log

// Runs what may fail by itself; what it throws is logged with the place and goes no further. False then.
template <typename Call>
bool Guarded(std::string_view place, Call&& call) {
  try {
    call();
    return true;
  } catch (const std::exception& error) {
    try {
      log::Error("{}: {}", place, error.what());
    } catch (const std::bad_alloc&) {
      // there is too little memory even to say so
    }
    return false;
  }
}

}  // namespace engine
