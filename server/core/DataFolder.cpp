#include "server/core/DataFolder.h"

#include <fcntl.h>
#include <fmt/chrono.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <functional>

#include "engine/base/Log.h"
#include "engine/storage/Files.h"
#include "server/core/Days.h"

namespace server {

namespace fs = std::filesystem;
using namespace std::chrono;

namespace {

constexpr size_t kMostCopies = 3;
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

int64_t Written(const fs::path& file) {
  auto time = file_clock::to_sys(fs::last_write_time(file));
  return duration_cast<milliseconds>(time.time_since_epoch()).count();
}

}  // namespace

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

std::unique_ptr<Database> DataFolder::Open() {
  if (folder_.empty()) return std::make_unique<Database>(file_);
  MakePrivateFile(file_);
  std::vector<fs::path> copies = Copies();
  try {
    return std::make_unique<Database>(file_,
                                      copies.empty() ? Database::Kind::MayBeNew : Database::Kind::HasContent);
  } catch (const Damaged& error) {
    engine::log::Error("{} is damaged: {}", file_.string(), error.what());
  }
  SetAside();
  for (const fs::path& copy : copies) {
    try {
      fs::copy_file(copy, file_, fs::copy_options::overwrite_existing);
      auto database = std::make_unique<Database>(file_, Database::Kind::HasContent);
      mended_->copy = Written(copy);
      engine::log::Warning("{} takes its place", copy.string());
      return database;
    } catch (const Damaged& error) {
      engine::log::Error("{} is damaged too: {}", copy.string(), error.what());
      RemoveDatabase(file_);
    }
  }
  MakePrivateFile(file_);
  return std::make_unique<Database>(file_);
}

// With the changes that wait beside it, for whoever wants to save more of it.
void DataFolder::SetAside() {
  auto now = duration_cast<milliseconds>(system_clock::now().time_since_epoch());
  fs::path aside = folder_ / fmt::format("damaged-{}.db", now.count());
  fs::rename(file_, aside);
  std::error_code none;
  fs::rename(file_.string() + "-wal", aside.string() + "-wal", none);
  RemoveDatabase(file_);
  engine::log::Warning("{} is kept as {}", file_.string(), aside.string());
  mended_ = {aside, std::nullopt};
}

std::vector<fs::path> DataFolder::Copies() const {
  std::vector<fs::path> copies = engine::Files::List(folder_, "backend-*.db");
  std::ranges::sort(copies, std::greater());
  return copies;
}

void DataFolder::KeepCopy(int64_t now) {
  if (folder_.empty() || copiedHour_ == now / kHour) return;
  copiedHour_ = now / kHour;
  copying_ = std::jthread([this, now] { engine::Guarded("copy of the database", [&] { Copy(now); }); });
}

void DataFolder::Copy(int64_t now) const {
  fs::path copy = folder_ / fmt::format("backend-{:%F}.db", sys_time<seconds>(days(now / kDay)));
  fs::path fresh = copy.string() + ".new";
  fs::remove(fresh);
  MakePrivateFile(fresh);
  try {
    Database::Copy(file_, fresh);
    fs::rename(fresh, copy);
  } catch (...) {
    fs::remove(fresh);
    throw;
  }
  // One from a later day is a wrong clock's, and would pass for the newest until then.
  std::vector<fs::path> copies = Copies();
  for (size_t i = 0; i < copies.size(); ++i) {
    if (i >= kMostCopies || copies[i] > copy) fs::remove(copies[i]);
  }
}

}  // namespace server
