#pragma once
#include <filesystem>
#include <string>

namespace casmora {

// The backend that comes with the game: it runs in the same process and answers all `local:` addresses. Its
// accounts lie in the folder; without one they last as long as it does.
class LocalBackend {
 public:
  explicit LocalBackend(const std::filesystem::path& folder, bool debug = false);  // throws CantOpen
  LocalBackend(const LocalBackend&) = delete;
  LocalBackend& operator=(const LocalBackend&) = delete;
  ~LocalBackend();

  std::string notice;  // what has happened to the saved game, for the player; mostly nothing
};

}  // namespace casmora
