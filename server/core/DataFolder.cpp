#include "server/core/DataFolder.h"

#include <fcntl.h>
#include <fmt/chrono.h>
#include <unistd.h>
#include <algorithm>
#include <chrono>
#include <fstream>
#include <functional>

#include "engine/base/Log.h"
#include "engine/storage/Files.h"
#include "server/core/Days.h"

namespace server {

namespace fs = std::filesystem;
using namespace std::chrono;

namespace {

constexpr size_t kMostCopies = 3;
constexpr char kFormerCopies[] = "backend-*.db";  // each of them had everything
constexpr char kRebuilt[] = "backend.new";        // until it takes the place of the damaged one
constexpr char kDamaged[] = "damaged-*.db";
constexpr auto kOwnerOnly = fs::perms::owner_read | fs::perms::owner_write;

// The database gives the rights of its own file to those that it makes beside it.
void MakePrivateFile(const fs::path& file) {
  int made = open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (made < 0) throw CantStore(fmt::format("{}: {}", file.string(), std::generic_category().message(errno)));
  close(made);
}

// With what the database keeps beside it: old changes must not get into another file.
void RemoveDatabase(const fs::path& file) {
  for (const char* part : {"", "-wal", "-shm"}) fs::remove(file.string() + part);
}

// Of the last changes, which nobody has brought into the file since the power failed.
bool HasLog(const fs::path& file) {
  const fs::path log = file.string() + "-wal";
  return fs::exists(log) && !fs::is_empty(log);
}

// The log holds pages, each behind its number and, where a change ends, that of all pages of the file. What
// an older log has left behind them has another mark. https://sqlite.org/fileformat2.html#the_write_ahead_log
uintmax_t SizeByLog(const fs::path& file) {
  constexpr int kPage = 4096;
  std::string head(32, '\0'), frame(24, '\0');
  std::ifstream log(file.string() + "-wal", std::ios::binary);
  log.read(head.data(), 32);
  uintmax_t pages = 0;
  while (log.read(frame.data(), 24) && frame.compare(8, 8, head, 16, 8) == 0) {
    uintmax_t all = 0;
    for (char byte : frame.substr(4, 4)) all = all << 8 | static_cast<uint8_t>(byte);
    if (all > 0) pages = all;
    log.seekg(kPage, std::ios::cur);
  }
  return pages * kPage;
}

// The database takes its log for damaged beside a file that has become short.
void Lengthen(const fs::path& file) {
  const uintmax_t size = SizeByLog(file);
  std::error_code error;
  if (fs::file_size(file) < size) fs::resize_file(file, size, error);
  if (error) throw CantStore(fmt::format("{}: {}", file.string(), error.message()));
}

// Every database of ours begins alike, so that nothing is lost with these letters.
void RestoreHead(const fs::path& file) {
  constexpr std::string_view kHead("SQLite format 3\0\x10\0\x02\x02\0\x40\x20\x20", 24);
  if (fs::file_size(file) < 4096) return;
  std::fstream(file, std::ios::in | std::ios::out | std::ios::binary) << kHead;
}

// What closes it brings its last changes into it, unless the disk is full.
void ExpectWhole(const fs::path& file) {
  if (fs::exists(file.string() + "-wal")) throw CantStore(file.string() + " could not be finished");
}

// A damaged file gives nothing more. Any other fault ends the work: it would go on with less than there is.
void TakeSound(const fs::path& file, const std::function<void()>& take) {
  try {
    take();
  } catch (const Damaged& error) {
    engine::log::Error("{}: {}", file.string(), error.what());
  }
}

int64_t Written(const fs::path& file) {
  auto time = file_clock::to_sys(fs::last_write_time(file));
  return duration_cast<milliseconds>(time.time_since_epoch()).count();
}

}  // namespace

// Whoever comes with an invented id is looked for in all of them: to open them each time would take longer
// than all other work.
struct DataFolder::OpenCopy {
  explicit OpenCopy(const fs::path& file)
      : file(file),
        database(file, Database::Kind::HasContent),
        find(database,
             "SELECT hash || body FROM documents WHERE kind=? AND id=? AND body IS NOT NULL AND "
             "hash=content_hash(body)") {}

  fs::path file;
  Database database;
  Database::Statement find;
};

DataFolder::~DataFolder() = default;

DataFolder::DataFolder(fs::path folder) : folder_(std::move(folder)) {
  if (folder_.empty()) return;
  try {
    engine::Files::MakePrivate(folder_);
  } catch (const fs::filesystem_error& error) {
    throw CantStore(error.what());
  }
  lock_.emplace(folder_);
  file_ = folder_ / "backend.db";
  for (const char* ours : {"backend*", "settings.json"}) {
    for (const fs::path& file : engine::Files::List(folder_, ours)) fs::permissions(file, kOwnerOnly);
  }
}

// A file whose last changes are gone, such as those that waited beside it, looks sound by itself.
std::unique_ptr<Database> DataFolder::Open() {
  if (folder_.empty()) return std::make_unique<Database>(file_);
  TakeRebuilt();
  MakePrivateFile(file_);
  std::unique_ptr<Database> database;
  try {
    if (fs::file_size(file_) == 0 && HasLog(file_)) throw Damaged("only its log is left");
    database = std::make_unique<Database>(file_, Expected());
    if (database->LastChange() < LastCopied())
      throw Damaged(
          "its copies know more. An older file needs backend.db-*, copy-* and damaged-* out of its way");
  } catch (const Damaged& error) {
    engine::log::Error("{} can't go on as it is: {}", file_.string(), error.what());
    database.reset();
    Rebuild();
    database = std::make_unique<Database>(file_);
  }
  isFull_ = database->IsFull();
  return database;
}

Database::Kind DataFolder::Expected() const {
  return Copies().empty() ? Database::Kind::MayBeNew : Database::Kind::HasContent;
}

// The power may have failed when the damaged file was out of the way and the new one not yet in its place.
void DataFolder::TakeRebuilt() const {
  const fs::path rebuilt = folder_ / kRebuilt;
  if (!fs::exists(file_) && fs::exists(rebuilt)) {
    const std::vector<fs::path> damaged = engine::Files::List(folder_, kDamaged);
    if (!damaged.empty()) SetLogAside(damaged.back());
    RemoveDatabase(file_);
    fs::rename(rebuilt, file_);
  }
  RemoveDatabase(rebuilt);
}

void DataFolder::Mend(Database& database) {
  copying_ = {};
  isDamaged_ = false;
  database.MoveLog();  // not done by closing it as long as others read beside it
  database.Close();
  engine::Guarded("damaged database", [this] {
    if (!folder_.empty()) Rebuild();
    copied_ = -1;  // what has just been saved needs a copy soon
  });
  database.Open(file_, folder_.empty() ? Database::Kind::MayBeNew : Expected());
}

void DataFolder::Rebuild() {
  const fs::path fresh = folder_ / kRebuilt;
  RemoveDatabase(fresh);
  MakePrivateFile(fresh);
  MakePrivateFile(file_);  // somebody may have removed it
  Lengthen(file_);
  RestoreHead(file_);
  bool isEmpty = true;
  try {
    {
      Database database(fresh);
      TakeSound(file_, [&] { database.Salvage(file_); });
      const int64_t last = database.LastChange();
      for (const fs::path& file : Remains()) {
        TakeSound(file, [&] { Database(file, Database::Kind::HasContent); });  // old ones get numbers
        TakeSound(file, [&] { database.TakeMissing(file, Written(file), last); });
      }
      isEmpty = database.LastChange() == 0;
    }
    ExpectWhole(fresh);
  } catch (...) {
    RemoveDatabase(fresh);
    throw;
  }
  mended_ = {SetAside(), isEmpty};
  fs::rename(fresh, file_);
}

fs::path DataFolder::SetAside() const {
  auto now = duration_cast<milliseconds>(system_clock::now().time_since_epoch());
  fs::path aside = folder_ / fmt::format("damaged-{}.db", now.count());
  fs::rename(file_, aside);
  SetLogAside(aside);
  RemoveDatabase(file_);
  engine::log::Warning("{} is kept as {}", file_.string(), aside.string());
  return aside;
}

// The changes that wait beside it, for whoever wants to save more of it.
void DataFolder::SetLogAside(const fs::path& aside) const {
  std::error_code none;
  fs::rename(file_.string() + "-wal", aside.string() + "-wal", none);
}

std::vector<fs::path> DataFolder::Copies() const {
  std::vector<fs::path> copies = engine::Files::List(folder_, "copy-*.db");
  if (copies.empty()) copies = engine::Files::List(folder_, kFormerCopies);
  std::ranges::sort(copies, std::greater());
  return copies;
}

int64_t DataFolder::LastCopied() const {
  int64_t last = 0;
  for (const fs::path& copy : Copies()) {
    if (last == 0) engine::Guarded(copy.string(), [&] { last = Database(copy).LastChange(); });
  }
  return last;
}

// Right after an accident the copies don't have yet what was saved from the damaged file.
std::vector<fs::path> DataFolder::Remains() const {
  std::vector<fs::path> files = Copies();
  std::ranges::move(engine::Files::List(folder_, kDamaged), std::back_inserter(files));
  return files;
}

std::optional<DataFolder::Copy> DataFolder::FindCopy(const std::string& kind, const std::string& id) {
  if (folder_.empty()) return std::nullopt;
  std::lock_guard lock(mutex_);
  if (openCopies_.empty()) {
    for (const fs::path& file : Copies())
      engine::Guarded(file.string(), [&] { openCopies_.push_back(std::make_unique<OpenCopy>(file)); });
  }
  for (const auto& copy : openCopies_) {
    std::vector<std::string> rows;
    engine::Guarded(copy->file.string(), [&] { rows = copy->find(kind, id); });
    if (!rows.empty())
      return Copy{rows[0].substr(0, kHashLength), rows[0].substr(kHashLength), Written(copy->file)};
  }
  return std::nullopt;
}

void DataFolder::KeepCopy(int64_t now) {
  constexpr int64_t kPause = kHour / 6;
  if (isDamaged_.exchange(false)) throw Damaged("it has lost what its copies have");
  if (folder_.empty() || copied_ == now / kPause || isCopying_.exchange(true)) return;
  copied_ = now / kPause;
  const bool begins = engine::Guarded("copy of the database", [this, now] {
    copying_ = std::jthread([this, now](const std::stop_token& stop) {
      engine::Guarded("copy of the database", [&] { AddToCopies(now, stop); });
      std::lock_guard lock(mutex_);
      openCopies_.clear();  // there are others now
      isCopying_ = false;
    });
  });
  if (!begins) isCopying_ = false;
}

// The oldest file has everything; each later one what changed until the end of its day. They lie in the order
// of their days: after a clock has gone wrong they begin anew.
void DataFolder::AddToCopies(int64_t now, const std::stop_token& stop) {
  fs::path today = folder_ / fmt::format("copy-{:%F}.db", sys_time<seconds>(days(now / kDay)));
  std::vector<fs::path> copies = Copies();
  if (copies.empty() || copies[0] > today || copies[0].filename().string().starts_with("backend"))
    return MakeFirstCopy(today, stop);
  try {
    int64_t last = 0;
    for (size_t i = 0; i < copies.size() && last == 0; ++i) last = Database(copies[i]).LastChange();
    const bool isOlder = Database(file_, Database::Kind::Beside).LastChange() < last;  // somebody put it back
    if (isOlder) return MakeFirstCopy(today, stop);
    MakePrivateFile(today);
    if (!Database(today).TakeChanges(file_, last, stop)) return;
    if (copies[0] != today) copies.insert(copies.begin(), today);
    for (; copies.size() > kMostCopies; copies.pop_back()) {
      const fs::path &oldest = copies.back(), &next = copies[copies.size() - 2];
      if (!Database(oldest).TakeChanges(next, 0, stop)) return;
      Replace(next, oldest);
    }
  } catch (const Damaged& error) {
    engine::log::Error("the copies are damaged: {}", error.what());
    MakeFirstCopy(today, stop);
  }
}

// Changes that wait beside a file, as long as it is open or after a power cut, would get into the one that
// takes its name.
void DataFolder::Replace(const fs::path& copy, const fs::path& by) {
  std::lock_guard lock(mutex_);
  openCopies_.clear();
  ExpectWhole(by);
  for (const char* part : {"-wal", "-shm"}) fs::remove(copy.string() + part);
  fs::rename(by, copy);
}

// It takes the place of all others, so nothing may be missing that they have.
void DataFolder::MakeFirstCopy(const fs::path& today, const std::stop_token& stop) {
  fs::path fresh = folder_ / "copy.new";
  RemoveDatabase(fresh);
  MakePrivateFile(fresh);
  bool isWhole = false;
  try {
    Database copy(fresh);
    isWhole = copy.TakeChanges(file_, 0, stop);
    const int64_t last = copy.LastChange();
    for (const fs::path& old : Copies()) {
      if (isWhole) TakeSound(old, [&] { copy.TakeMissing(old, Written(old), last); });
    }
    if (copy.LastChange() > last) throw Damaged("the copies have more than " + file_.string());
  } catch (const std::exception& error) {
    isDamaged_ = dynamic_cast<const Damaged*>(&error) != nullptr;
    RemoveDatabase(fresh);
    throw;
  }
  if (!isWhole) return RemoveDatabase(fresh);
  Replace(today, fresh);
  for (const fs::path& old : Copies()) {
    if (old != today) RemoveDatabase(old);
  }
  for (const fs::path& former : engine::Files::List(folder_, kFormerCopies)) RemoveDatabase(former);
}

}  // namespace server
