#pragma once
#include <filesystem>

namespace casmora {

// The backend that comes with the game: it runs in the same process and answers all `local:` addresses. Its
// accounts lie in the folder; without one they last as long as it does.
class LocalBackend {
 public:
  explicit LocalBackend(const std::filesystem::path& folder, bool debug = false);
  LocalBackend(const LocalBackend&) = delete;
  LocalBackend& operator=(const LocalBackend&) = delete;
  ~LocalBackend();
};

}  // namespace casmora
