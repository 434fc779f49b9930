#pragma once
#include <sqlite3.h>

#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace server {

// Nothing can be written: the disk is full, or the folder is closed to us.
class CantStore : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};
// A file holds something else than what was written to it.
class Damaged : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// The file behind all that is stored. Many operations share one transaction; nothing of it is safe before
// Commit.
class Database {
 public:
  // An empty path keeps everything in memory. Throws Damaged unless all that it holds is sound, and CantStore
  // when it can't grow.
  enum class Kind { MayBeNew, HasContent };
  explicit Database(const std::filesystem::path& file, Kind kind = Kind::MayBeNew);

  void Begin();  // unless a transaction is open
  void Commit();
  void RollBack();

  // What this file holds at the moment, in a file of its own. Operations go on meanwhile.
  static void Copy(const std::filesystem::path& from, const std::filesystem::path& to);

  // A command that is used again and again: each call fills in its texts and gives the first column of the
  // result.
  class Statement {
   public:
    Statement(const Database& database, std::string_view sql);
    template <typename... Texts>
    std::vector<std::string> operator()(const Texts&... texts) {
      int position = 0;
      (Bind(++position, texts), ...);
      return Rows();
    }

   private:
    void Bind(int position, std::string_view text);
    std::vector<std::string> Rows();

    sqlite3* database_;
    std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> statement_;
  };

 private:
  void Prepare(Kind kind);
  void CheckContent();
  void Run(const char* sql);
  std::string Ask(std::string_view question);

  std::unique_ptr<sqlite3, int (*)(sqlite3*)> database_;
  bool isOpen_ = false;  // a transaction waits for its commit
};

}  // namespace server
