#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <string>

namespace server {
struct Settings;
}

namespace casmora {

// The backend that comes with the game: it runs in the same process and answers all `local:` addresses. Its
// accounts lie in the folder; without one they last as long as it does.
class LocalBackend {
 public:
  // Tells the player what happens to his saved game; mostly there is nothing to say.
  using Say = std::function<void(const std::string&)>;
  LocalBackend(const std::filesystem::path& folder, const Say& say);  // throws CantOpen
  // For tours and tests: with debug operations, and the same luck each time.
  LocalBackend(const std::filesystem::path& folder, uint64_t seed);
  LocalBackend(const LocalBackend&) = delete;
  LocalBackend& operator=(const LocalBackend&) = delete;
  ~LocalBackend();

 private:
  void Begin(server::Settings settings, const Say& say);
};

}  // namespace casmora
