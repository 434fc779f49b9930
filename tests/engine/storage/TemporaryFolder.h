#pragma once
#include <unistd.h>

#include <filesystem>

#include "engine/storage/Files.h"

namespace engine {

// An empty data folder for as long as a test runs.
class TemporaryFolder {
 public:
  TemporaryFolder() : previous_(Files::DataFolder()) {
    static int count = 0;
    path = std::filesystem::temp_directory_path() /
           ("casmora-test-" + std::to_string(getpid()) + "-" + std::to_string(++count));
    Files::SetDataFolder(path);
  }
  ~TemporaryFolder() {
    Files::SetDataFolder(previous_);
    std::filesystem::remove_all(path);
  }

  Files::Path path;

 private:
  Files::Path previous_;
};

}  // namespace engine
