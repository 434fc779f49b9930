#pragma once
#include <filesystem>
#include <stdexcept>
#include <string>

namespace server {

class FolderInUse : public std::runtime_error {
 public:
  FolderInUse(const std::string& message, bool hears) : std::runtime_error(message), hears(hears) {}

  bool hears;  // whoever is there has heard all earlier calls; one that is ending doesn't
};

// One program at a time works in a folder. The lock ends with it, however it ends.
class FolderLock {
 public:
  explicit FolderLock(const std::filesystem::path& folder);  // throws FolderInUse, and calls whoever is there
  FolderLock(const FolderLock&) = delete;
  ~FolderLock();

  bool WasCalled();  // since the last look

 private:
  int file_;
};

}  // namespace server
