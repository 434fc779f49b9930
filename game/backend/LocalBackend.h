#pragma once
#include <cstdint>
#include <filesystem>
#include <string>

namespace server {
struct Settings;
}

namespace casmora {

// The backend that comes with the game: it runs in the same process and answers all `local:` addresses. Its
// accounts lie in the folder; without one they last as long as it does.
class LocalBackend {
 public:
  explicit LocalBackend(const std::filesystem::path& folder);  // throws CantOpen
  // For tours and tests: with debug operations, and the same luck each time.
  LocalBackend(const std::filesystem::path& folder, uint64_t seed);
  LocalBackend(const LocalBackend&) = delete;
  LocalBackend& operator=(const LocalBackend&) = delete;
  ~LocalBackend();

  std::string notice;  // what has happened to the saved game, for the player; mostly nothing

 private:
  void Begin(server::Settings settings);
};

}  // namespace casmora
