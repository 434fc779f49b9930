#pragma once
#include <atomic>
#include <cstdint>
#include <filesystem>
#include <memory>
#include <mutex>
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
  ~DataFolder();

  // A damaged database is set aside. All that is sound in it goes on, and the copies fill the gaps; whoever
  // lost something by it has the time of his copy in his account, as "mended". Without room for all of that
  // it stays as it is, and CantStore is thrown.
  std::unique_ptr<Database> Open();
  const std::filesystem::path& File() const { return file_; }  // empty when all is in memory
  void Mend(Database& database);
  struct Mended {
    std::filesystem::path damaged;  // where it lies now
    bool isEmpty = false;           // nothing could be saved: everything begins anew
  };
  const std::optional<Mended>& WasMended() const { return mended_; }
  bool IsFull() const { return isFull_; }  // the disk was, at the start: players can look around

  // What has changed since the last time goes to the copies, at each start and every ten minutes. The work
  // goes on meanwhile. Throws Damaged when the last time has shown that the database is.
  void KeepCopy(int64_t now);
  struct Copy {
    std::string hash, body;
    int64_t time;  // when it was made
  };
  std::optional<Copy> FindCopy(const std::string& kind, const std::string& id);  // the latest that is sound
  bool WasCalled() { return lock_ && lock_->WasCalled(); }  // another program would like to work here

 private:
  std::vector<std::filesystem::path> Copies() const;  // newest first
  int64_t LastCopied() const;
  std::vector<std::filesystem::path> Remains() const;  // copies and damaged files
  Database::Kind Expected() const;
  std::filesystem::path SetAside() const;  // gives its new place
  void SetLogAside(const std::filesystem::path& aside) const;
  void Rebuild();
  void TakeRebuilt() const;
  void AddToCopies(int64_t now, const std::stop_token& stop);
  void Replace(const std::filesystem::path& copy, const std::filesystem::path& by);
  void MakeFirstCopy(const std::filesystem::path& today, const std::stop_token& stop);

  std::filesystem::path folder_, file_;
  std::optional<FolderLock> lock_;
  std::optional<Mended> mended_;
  int64_t copied_ = -1;
  bool isFull_ = false;
  struct OpenCopy;
  std::mutex mutex_;                                   // for those that FindCopy keeps open
  std::vector<std::unique_ptr<OpenCopy>> openCopies_;  // newest first
  std::atomic<bool> isCopying_ = false;                // the first one may take longer than the pause
  std::atomic<bool> isDamaged_ = false;                // as was seen while copying
  std::jthread copying_;
};

}  // namespace server
