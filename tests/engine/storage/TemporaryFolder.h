/*
 * Points the data folder at a path of its own below the system's temporary folder, named from the
 * process id and a running count, so processes running side by side do not share one.
 */
#pragma once
#include <unistd.h>

#include <filesystem>
#include <string>
#include <vector>

#include "engine/storage/Files.h"

namespace engine {

// An empty data folder for as long as a test runs.
class TemporaryFolder {
 public:
  TemporaryFolder() {
    static int count = 0;
    path = Root() / (std::to_string(getpid()) + "-" + std::to_string(++count));
    Files::SetDataFolder(path);
    chosen_.push_back(path);
  }
  ~TemporaryFolder() {
    std::erase(chosen_, path);
    // Several can be alive at once: the latest one left becomes the data folder again, before this
    // one's files are removed.
    Files::SetDataFolder(chosen_.empty() ? Root() : chosen_.back());
    std::filesystem::remove_all(path);
  }
  TemporaryFolder(const TemporaryFolder&) = delete;
  TemporaryFolder& operator=(const TemporaryFolder&) = delete;

  Files::Path path;

 private:
  static Files::Path Root() { return std::filesystem::temp_directory_path() / "casmora-tests"; }
  static inline std::vector<Files::Path> chosen_;
};

}  // namespace engine
