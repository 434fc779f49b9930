// casmora-server: the backend for several players at once. It listens to this machine only; others come
// through a web server that encrypts.
#include <fmt/format.h>
#include <malloc.h>
#include <signal.h>

#include <charconv>
#include <cstdio>
#include <optional>

#include "engine/base/Log.h"
#include "server/Backend.h"
#include "server/net/HttpServer.h"

namespace {

struct Options {
  server::Settings settings;
  int port = 8082;
};

// Nothing when the command line is wrong.
std::optional<Options> Read(const std::vector<std::string>& arguments) {
  Options options;
  options.settings.address.clear();
  for (size_t i = 0; i < arguments.size(); ++i) {
    if (arguments[i] == "--debug") {
      options.settings.debug = true;
      continue;
    }
    if (i + 1 == arguments.size()) return std::nullopt;
    const std::string &name = arguments[i], &value = arguments[++i];
    if (name == "--data") {
      options.settings.data = value;
    } else if (name == "--address") {
      options.settings.address = value;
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

// Accounts come and go all the time, on many threads. To fetch the memory for them from the system, and to
// give it back, would take longer than all the work on them.
void KeepMemory() {
  constexpr int kAtOnce = 64 << 20;
  mallopt(M_TOP_PAD, kAtOnce);
  mallopt(M_TRIM_THRESHOLD, 4 * kAtOnce);
  mallopt(M_MMAP_THRESHOLD, kAtOnce / 2);
  mallopt(M_ARENA_MAX, 8);
}

void Run(Options options) {
  KeepMemory();
  // Blocked in all threads, so that this one alone is told to end.
  sigset_t ends;
  sigemptyset(&ends);
  sigaddset(&ends, SIGTERM);
  sigaddset(&ends, SIGINT);
  pthread_sigmask(SIG_BLOCK, &ends, nullptr);
  signal(SIGPIPE, SIG_IGN);  // callers may leave before they have their answer

  options.settings.ReadKeys();
  server::Port port(options.port);
  const std::string here = fmt::format("http://127.0.0.1:{}/", port.number);
  if (options.settings.address.empty()) options.settings.address = here;
  server::Backend backend(options.settings);
  server::HttpServer http(backend, port);
  std::printf("ready %s\n", here.c_str());
  std::fflush(stdout);
  int received = 0;
  sigwait(&ends, &received);
}

}  // namespace

int main(int argc, char** argv) {
  std::optional<Options> options = Read({argv + 1, argv + argc});
  if (!options) {
    std::fprintf(
        stderr,
        "casmora-server --data DIR [--port N] [--address URL] [--debug] [--content DIR] [--packed DIR]\n"
        "Port 0 takes a free one. Players who come from elsewhere reach it at the address, with \"/\" at "
        "its end.\n"
        "--content is the project's folder content, --packed its build/content. Without them it looks where\n"
        "it was built.\n");
    return 2;
  }
  try {
    Run(*std::move(options));
    return 0;
  } catch (const std::exception& error) {
    engine::log::Error("{}", error.what());
    return 1;
  }
}
