/*
 * Stores whole files and keeps the one folder that they go into. That folder is a single static
 * value: the first DataFolder call fills it with the default, unless SetDataFolder came earlier.
 * New content goes to a neighbouring file, is flushed and then renamed over the target, and the
 * folder is flushed last. A failed write throws with the code from errno inside, while a failed
 * read gives an empty optional.
 */
#include "engine/storage/Files.h"

#include <errno.h>
#include <fcntl.h>
#include <fnmatch.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>

#include "engine/base/Log.h"

namespace engine::Files {
namespace {

Path& ChosenFolder() {
  static Path folder;
  return folder;
}

Path HomeFolder() {
  auto folder = [](const char* variable) {
    const char* value = std::getenv(variable);
    return value ? Path(value) : Path();
  };
  Path dataHome = folder("XDG_DATA_HOME");
  // An unset variable gives an empty path, which isn't absolute either. With HOME=/home/ann the
  // result is /home/ann/.local/share.
  if (!dataHome.is_absolute()) dataHome = folder("HOME") / ".local/share";
  return dataHome / program_invocation_short_name;
}

// Takes its reason from errno, so it has to follow the failed call before another one can
// overwrite that.
[[noreturn]] void Fail(const char* what, const Path& path) {
  throw std::filesystem::filesystem_error(what, path, std::error_code(errno, std::generic_category()));
}

struct Descriptor {
  int number;
  ~Descriptor() {
    if (number >= 0) close(number);
  }
};

void WriteAll(const Path& file, std::string_view bytes) {
  constexpr mode_t kReadableByAll = 0644;
  Descriptor target{open(file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, kReadableByAll)};
  if (target.number < 0) Fail("can't create", file);
  while (!bytes.empty()) {
    // One call may take only a part of the bytes, so the rest goes round again. An interrupted
    // call has taken nothing and is repeated.
    ssize_t written = write(target.number, bytes.data(), bytes.size());
    if (written < 0 && errno != EINTR) Fail("can't write", file);
    if (written > 0) bytes.remove_prefix(static_cast<size_t>(written));
  }
  // Without this the rename could reach the disk before the content, and a power failure would
  // leave an empty or partial file.
  if (fsync(target.number) != 0) Fail("can't write", file);
}

void SyncFolder(const Path& folder) {
  // The parent of a bare name such as "a.json" is empty and means the current folder. A failure is
  // passed over, since the new content is already in place.
  Descriptor opened{open(folder.empty() ? "." : folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)};
  if (opened.number >= 0) fsync(opened.number);
}

}  // namespace

const Path& DataFolder() {
  if (ChosenFolder().empty()) SetDataFolder(HomeFolder());
  return ChosenFolder();
}

void SetDataFolder(const Path& folder) {
  // Comes first because it may throw: then the folder chosen before stays in force.
  MakePrivate(folder);  // it holds the player's account
  ChosenFolder() = std::filesystem::absolute(folder);
}

std::optional<std::string> Read(const Path& file) {
  Descriptor source{open(file.c_str(), O_RDONLY | O_CLOEXEC)};
  if (source.number < 0 && errno == ENOENT) return std::nullopt;
  std::string content;
  struct stat facts {};
  bool readable = source.number >= 0 && fstat(source.number, &facts) == 0;
  for (size_t size = 0; readable;) {
    // There is always room for at least 4096 more bytes, so a count of 0 can only mean the end. A
    // file of 10000 bytes gets 10001 at first, then 14096 for the read that finds the end.
    content.resize(std::max(size + 4096, static_cast<size_t>(facts.st_size) + 1));
    ssize_t count = read(source.number, content.data() + size, content.size() - size);
    readable = count >= 0 || errno == EINTR;
    size += static_cast<size_t>(std::max<ssize_t>(count, 0));
    if (count != 0) continue;
    content.resize(size);
    return content;
  }
  log::Error("{}: can't be read: {}", file.string(), std::generic_category().message(errno));
  return std::nullopt;
}

void Write(const Path& file, std::string_view bytes) {
  Path beside = file;
  // It must lie in the same folder, as a rename replaces the target in one step only within a file
  // system.
  beside += ".new";
  try {
    WriteAll(beside, bytes);
    if (rename(beside.c_str(), file.c_str()) != 0) Fail("can't replace", file);
  } catch (...) {
    unlink(beside.c_str());
    throw;
  }
  SyncFolder(file.parent_path());
}

void Delete(const Path& file) {
  std::filesystem::remove(file);
}

void CreateFolder(const Path& folder) {
  std::filesystem::create_directories(folder);
}

void MakePrivate(const Path& folder) {
  CreateFolder(folder);
  struct stat facts {};
  // One that belongs to somebody else, or to everybody as /tmp does, stays as it is.
  bool isOurs = stat(folder.c_str(), &facts) == 0 && facts.st_uid == geteuid() && !(facts.st_mode & S_ISVTX);
  if (isOurs && (facts.st_mode & 0077)) chmod(folder.c_str(), S_IRWXU);
}

std::vector<Path> List(const Path& folder, const std::string& pattern) {
  std::vector<Path> files;
  // A missing folder throws here; it doesn't count as an empty one.
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    // With FNM_PERIOD a leading dot must be in the pattern itself, so "*" leaves hidden files out.
    bool fits = fnmatch(pattern.c_str(), entry.path().filename().c_str(), FNM_PERIOD) == 0;
    if (fits && entry.is_regular_file()) files.push_back(entry.path());
  }
  std::ranges::sort(files);
  return files;
}

}  // namespace engine::Files
