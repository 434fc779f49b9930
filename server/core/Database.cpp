#include "server/core/Database.h"

#include <fmt/format.h>

#include <cstdlib>
#include <set>
#include <utility>

#include "engine/base/Log.h"
#include "engine/crypto/Hash.h"

namespace server {
namespace {

constexpr int kPatience = 5000;  // ms, for somebody who looks at the file meanwhile

constexpr char kNewTable[] =
    "CREATE TABLE documents(number INTEGER PRIMARY KEY, kind TEXT, id TEXT, body TEXT, hash TEXT, "
    "UNIQUE(kind, id))";
constexpr char kHasNumbers[] = "SELECT count(*) FROM pragma_table_info('documents') WHERE name='number'";

bool IsClosedToUs(int code) {
  switch (code & 0xff) {
    case SQLITE_FULL:
    case SQLITE_IOERR:
    case SQLITE_READONLY:
    case SQLITE_CANTOPEN:
    case SQLITE_PERM:
    case SQLITE_AUTH:
    case SQLITE_BUSY:
    case SQLITE_LOCKED:
    case SQLITE_NOMEM:
      return true;
    default:
      return false;
  }
}

void Check(sqlite3* database, int code) {
  if (code == SQLITE_OK || code == SQLITE_ROW || code == SQLITE_DONE) return;
  const char* file = database ? sqlite3_db_filename(database, "main") : "";
  std::string reason = fmt::format("{}: {}", file && *file ? file : "database", sqlite3_errmsg(database));
  if (IsClosedToUs(code)) throw CantStore(reason);
  throw Damaged(reason);
}

void HashForQueries(sqlite3_context* context, int, sqlite3_value** values) {
  const auto* text = reinterpret_cast<const char*>(sqlite3_value_text(values[0]));
  std::string hash =
      engine::ContentHash({text ? text : "", static_cast<size_t>(sqlite3_value_bytes(values[0]))});
  sqlite3_result_text64(context, hash.data(), hash.size(), SQLITE_TRANSIENT, SQLITE_UTF8);
}

}  // namespace

Database::Statement::~Statement() {
  if (opening_ == owner_.opening_) sqlite3_finalize(statement_);
}

void Database::Statement::Prepare() {
  if (opening_ == owner_.opening_) return;
  Check(owner_.database_, sqlite3_prepare_v3(owner_.database_, sql_.data(), static_cast<int>(sql_.size()),
                                             SQLITE_PREPARE_PERSISTENT, &statement_, nullptr));
  opening_ = owner_.opening_;
}

// The text must live until the rows are read.
void Database::Statement::Bind(int position, std::string_view text) {
  Check(owner_.database_,
        sqlite3_bind_text64(statement_, position, text.data(), text.size(), SQLITE_STATIC, SQLITE_UTF8));
}

void Database::Statement::ForEachRow(const std::function<void(std::string)>& then) {
  int code;
  while ((code = sqlite3_step(statement_)) == SQLITE_ROW) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_, 0));
    then({text ? text : "", static_cast<size_t>(sqlite3_column_bytes(statement_, 0))});
  }
  sqlite3_reset(statement_);
  Check(owner_.database_, code);
}

// A full disk has no room for what several programs would share while they work on a file. One alone can do
// without, and read on.
void Database::Open(const std::filesystem::path& file, Kind kind) {
  try {
    OpenOrRead(file, kind);
  } catch (...) {
    Close();
    throw;
  }
}

void Database::OpenOrRead(const std::filesystem::path& file, Kind kind) {
  Connect(file);
  try {
    Run("PRAGMA journal_mode=WAL");
    Run("PRAGMA synchronous=FULL");
    Prepare(kind);
  } catch (const CantStore&) {
    std::error_code none;
    if (std::filesystem::file_size(file, none) == 0 || none) throw;
    Connect(file);
    Run("PRAGMA locking_mode=EXCLUSIVE");
    Run("PRAGMA synchronous=FULL");
    if (Ask(kHasNumbers) != "1") throw;
    isFull_ = true;
  }
}

void Database::Close() {
  while (sqlite3_stmt* statement = sqlite3_next_stmt(database_, nullptr)) sqlite3_finalize(statement);
  sqlite3_close(std::exchange(database_, nullptr));
  ++opening_;
  isOpen_ = isFull_ = false;
}

void Database::Connect(const std::filesystem::path& file) {
  if (database_) Close();
  ++opening_;
  int code = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &database_);
  Check(database_, code);
  sqlite3_busy_timeout(database_, kPatience);
  Check(database_, sqlite3_create_function(database_, "content_hash", 1, SQLITE_UTF8 | SQLITE_DETERMINISTIC,
                                           nullptr, HashForQueries, nullptr, nullptr));
}

// A document that was removed stays as one without a body: so the copies hear of it.
void Database::Prepare(Kind kind) {
  bool isNew = Ask("SELECT count(*) FROM sqlite_master WHERE name='documents'") == "0";
  if (isNew && kind == Kind::HasContent) throw Damaged("all that was stored is gone");
  if (isNew) {
    Run(kNewTable);
  } else if (Ask(kHasNumbers) != "1") {
    NumberDocuments();
  }
  Run("CREATE INDEX IF NOT EXISTS online ON documents(id) "
      "WHERE kind='presence' AND instr(body, '\"isActive\":true')");
  Run("CREATE TABLE IF NOT EXISTS answers(device TEXT, call TEXT, body TEXT, PRIMARY KEY(device, call))");
}

// As they were stored before they had numbers, and still earlier without hashes.
void Database::NumberDocuments() {
  bool hasHash = Ask("SELECT count(*) FROM pragma_table_info('documents') WHERE name='hash'") == "1";
  Run("BEGIN IMMEDIATE");
  Run("ALTER TABLE documents RENAME TO unnumbered");
  Run(kNewTable);
  Run(fmt::format("INSERT INTO documents(kind, id, body, hash) "
                  "SELECT kind, id, body, {} FROM unnumbered ORDER BY rowid",
                  hasHash ? "coalesce(hash, content_hash(body))" : "content_hash(body)")
          .c_str());
  Run("DROP TABLE unnumbered");
  Run("COMMIT");
}

int64_t Database::LastChange() {
  return std::atoll(Ask("SELECT max(number) FROM documents").c_str());
}

// Another file, for as long as something is taken from it.
class Database::Source {
 public:
  Source(Database& to, const std::filesystem::path& file) : to_(to) {
    Statement(to, "ATTACH ? AS source")(file.string());
  }
  ~Source() {
    engine::Guarded("database", [this] { to_.Run("DETACH source"); });
  }

 private:
  Database& to_;
};

void Database::Copy(const std::filesystem::path& from, const std::filesystem::path& to) {
  Database source(from);
  Statement(source, "VACUUM INTO ?")(to.string());
}

void Database::TakeChanges(const std::filesystem::path& from, int64_t after) {
  Source source(*this, from);
  Statement(*this,
            "INSERT OR REPLACE INTO documents SELECT number, kind, id, body, hash FROM source.documents "
            "WHERE number > CAST(? AS INTEGER) AND (body IS NULL OR hash = content_hash(body))")(
      std::to_string(after));
}

void Database::TakeMissing(const std::filesystem::path& from, int64_t time) {
  Source source(*this, from);
  Statement(*this,
            "INSERT OR IGNORE INTO documents(kind, id, body, hash) "
            "SELECT kind, id, text, content_hash(text) FROM (SELECT kind, id, CASE kind WHEN 'account' "
            "THEN json_set(body, '$.server.mended', CAST(? AS INTEGER)) ELSE body END AS text "
            "FROM source.documents WHERE body IS NULL OR hash = content_hash(body))")(std::to_string(time));
}

// One broken page hides others behind it; what doesn't show from one end does from the other, or in the
// index.
void Database::Salvage(const std::filesystem::path& damaged) {
  Source source(*this, damaged);
  std::set<std::string> numbers;
  for (const char* order : {"number", "number DESC", "kind, id", "kind DESC, id DESC"}) {
    try {
      Statement all(*this, fmt::format("SELECT number FROM source.documents ORDER BY {}", order));
      all.ForEach([&numbers](std::string number) { numbers.insert(std::move(number)); });
    } catch (const Damaged&) {
      // the others may lead further
    }
  }
  Statement take(*this,
                 "INSERT OR REPLACE INTO documents SELECT number, kind, id, body, hash FROM source.documents "
                 "WHERE number = CAST(? AS INTEGER) AND (body IS NULL OR hash = content_hash(body))");
  Begin();
  for (const std::string& number : numbers) {
    try {
      take(number);
    } catch (const Damaged&) {
      // this one is lost
    }
  }
  Commit();
}

void Database::Begin() {
  if (!std::exchange(isOpen_, true)) Run("BEGIN IMMEDIATE");
}

void Database::Commit() {
  if (isOpen_) Run("COMMIT");
  isOpen_ = false;
}

void Database::RollBack() {
  if (isOpen_ && !sqlite3_get_autocommit(database_)) Run("ROLLBACK");
  isOpen_ = false;
}

void Database::Run(const char* sql) {
  Check(database_, sqlite3_exec(database_, sql, nullptr, nullptr, nullptr));
}

std::string Database::Ask(std::string_view question) {
  std::vector<std::string> rows = Statement(*this, question)();
  return rows.empty() ? std::string() : rows[0];
}

}  // namespace server
