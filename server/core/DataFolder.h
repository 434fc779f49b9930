#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "server/core/Database.h"
#include "server/core/FolderLock.h"

namespace server {

// Where the accounts lie: one backend at a time works there, other users of the machine can't look in, and
// the last days' copies of the database lie beside it. An empty path keeps everything in memory.
class DataFolder {
 public:
  explicit DataFolder(std::filesystem::path folder);  // throws FolderInUse or CantStore

  // A damaged database is set aside, and the newest good copy takes its place.
  std::unique_ptr<Database> Open();
  struct Mended {
    std::filesystem::path damaged;  // where it lies now
    std::optional<int64_t> copy;    // when the copy was made that goes on; without one everything begins anew
  };
  const std::optional<Mended>& WasMended() const { return mended_; }

  // Makes the day's copy, and makes it anew at each start and each hour. The work goes on meanwhile.
  void KeepCopy(int64_t now);
  bool WasCalled() { return lock_ && lock_->WasCalled(); }  // another program would like to work here

 private:
  std::vector<std::filesystem::path> Copies() const;  // newest first
  void SetAside();
  void Copy(int64_t now) const;

  std::filesystem::path folder_, file_;
  std::optional<FolderLock> lock_;
  std::optional<Mended> mended_;
  int64_t copiedHour_ = -1;
  std::jthread copying_;
};

}  // namespace server
