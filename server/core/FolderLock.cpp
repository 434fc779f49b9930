/*
 * Takes an exclusive flock on the file "lock" in a folder and holds it through the open descriptor
 * until the destructor closes it. A newcomer who finds the lock taken appends a byte to the same
 * file, and the holder notices that in WasCalled, which empties the file again.
 */
#include "server/core/FolderLock.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>

#include "server/core/Database.h"

namespace server {
namespace {

// Each leaves a byte in the file, until it is heard.
bool HasCalls(int file) {
  struct stat facts {};
  return fstat(file, &facts) == 0 && facts.st_size > 0;
}

}  // namespace

FolderLock::FolderLock(const std::filesystem::path& folder) {
  std::filesystem::path file = folder / "lock";
  file_ = open(file.c_str(), O_RDWR | O_CREAT | O_APPEND | O_CLOEXEC, 0600);
  if (file_ >= 0 && flock(file_, LOCK_EX | LOCK_NB) == 0 && ftruncate(file_, 0) == 0) return;
  int reason = errno;
  // Looked at before the byte is written below, which would itself count as an unheard call.
  bool isInUse = file_ >= 0 && reason == EWOULDBLOCK, hears = isInUse && !HasCalls(file_);
  if (isInUse && write(file_, "!", 1) < 0) reason = errno;  // then he stays where he is
  if (file_ >= 0) close(file_);
  if (isInUse) throw FolderInUse(fmt::format("{} is in use by another program", folder.string()), hears);
  throw CantStore(fmt::format("{}: {}", file.string(), std::generic_category().message(reason)));
}

FolderLock::~FolderLock() {
  close(file_);
}

bool FolderLock::WasCalled() {
  return HasCalls(file_) && ftruncate(file_, 0) == 0;
}

}  // namespace server
