#pragma once
#include <sqlite3.h>
#include <atomic>
#include <concepts>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <new>
#include <optional>
#include <stdexcept>
#include <stop_token>
#include <string>
#include <string_view>
#include <thread>
#include <utility>
#include <vector>

namespace server {

// Nothing can be written: the disk is full, or the folder is closed to us.
class CantStore : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};
// There was too little memory for the database. What waited for its commit may be gone with it.
class ShortOfMemory : public std::bad_alloc {};
// A file holds something else than what was written to it.
class Damaged : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// The file behind all that is stored. Many operations share one transaction; nothing of it is safe before
// Commit. Each change of a document gets the next number, so the latest stand together at the end.
class Database {
 public:
  // An empty path keeps everything in memory. Throws Damaged when the file is none of ours, and CantStore for
  // a new one that can't grow; an old one can still be read then. What each document holds is checked when it
  // is read. Beside is another way to a file that is open already: it sees what is committed.
  enum class Kind { MayBeNew, HasContent, Beside };
  explicit Database(const std::filesystem::path& file, Kind kind = Kind::MayBeNew) { Open(file, kind); }
  Database(const Database&) = delete;
  ~Database() { Close(); }
  void Open(const std::filesystem::path& file, Kind kind = Kind::MayBeNew);
  void Close();
  void MoveLog();  // brings the last changes into the file itself, as far as nobody reads it without them

  void Begin();  // unless a transaction is open
  void Commit();
  void RollBack();
  bool IsFull() const { return isFull_; }   // as it was opened
  int Opening() const { return opening_; }  // another number after each Open; any thread may ask

  int64_t LastChange();  // the last one that is sound
  // Takes over what another file of this kind holds and is sound: the changes after this one, whose numbers
  // stay. Operations go on there meanwhile. False when it was stopped; what it has by then stays.
  bool TakeChanges(const std::filesystem::path& from, int64_t after, const std::stop_token& stop);
  // All that is missing here or older; accounts are marked with the time of that file. Several may follow
  // each other, in any order: `last` is the last change before the first of them.
  void TakeMissing(const std::filesystem::path& from, int64_t time, int64_t last);
  void Salvage(const std::filesystem::path& damaged);  // whatever can still be read

  // A command that is used again and again: each call fills in its texts and gives the first column of the
  // result. It works on when the database has been closed and opened again.
  class Statement {
   public:
    Statement(const Database& database, std::string_view sql) : owner_(database), sql_(sql) {}
    Statement(const Statement&) = delete;
    ~Statement();
    template <typename... Texts>
    std::vector<std::string> operator()(const Texts&... texts) {
      std::vector<std::string> rows;
      Prepare();
      int position = 0;
      (Bind(++position, texts), ...);
      ForEachRow([&rows](std::string row) { rows.push_back(std::move(row)); });
      return rows;
    }
    // Without texts; what came before a damaged place has been told.
    void ForEach(const std::function<void(std::string)>& then) {
      Prepare();
      ForEachRow(then);
    }

   private:
    void Prepare();
    void Bind(int position, std::string_view text);
    template <std::same_as<std::optional<std::string>> Text>
    void Bind(int position, const Text& text) {
      text ? Bind(position, std::string_view(*text)) : BindNothing(position);
    }
    void BindNothing(int position);
    void ForEachRow(const std::function<void(std::string)>& then);

    const Database& owner_;
    std::string sql_;
    int opening_ = 0;  // of the database, for which it is prepared
    sqlite3_stmt* statement_ = nullptr;
  };

 private:
  class Source;
  template <typename... Texts>
  void TakeDocuments(const std::filesystem::path& from, std::string_view command, const Texts&... texts);
  void OpenOrRead(const std::filesystem::path& file, Kind kind);
  void Connect(const std::filesystem::path& file, Kind kind);
  void Prepare(Kind kind);
  void NumberDocuments();
  void Run(const char* sql);
  std::string Ask(std::string_view question);
  void KeepLogShort();

  sqlite3* database_ = nullptr;
  std::atomic<int> opening_ = 0;  // counts them
  bool isOpen_ = false;           // a transaction waits for its commit
  bool isFull_ = false;

  // What is committed waits in a log beside the file until it is brought into it.
  static int NoteLog(void* self, sqlite3* database, const char* name, int pages);
  static constexpr int kLongestLog = 8000, kNextTry = 1000;  // in pages of 4 KB
  int log_ = 0, longestLog_ = kLongestLog;
  std::jthread mover_;
  std::atomic<bool> isMoved_ = false;  // the log, by that thread
};

// Before each stored text stands the hash by which its damage is noticed.
constexpr size_t kHashLength = 32;

}  // namespace server
