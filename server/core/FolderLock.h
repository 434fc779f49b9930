#pragma once
#include <sys/types.h>

#include <filesystem>
#include <stdexcept>

namespace server {

class FolderInUse : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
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
  off_t calls_ = 0;  // each left a byte in the file
};

}  // namespace server
