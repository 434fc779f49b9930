#include "server/core/Database.h"

#include <fmt/format.h>

#include <utility>

#include "engine/crypto/Hash.h"

namespace server {
namespace {

constexpr int kPatience = 5000;  // ms, for somebody who looks at the file meanwhile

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
  const char* file = sqlite3_db_filename(database, "main");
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

Database::Statement::Statement(const Database& database, std::string_view sql)
    : database_(database.database_.get()), statement_(nullptr, sqlite3_finalize) {
  sqlite3_stmt* statement = nullptr;
  Check(database_, sqlite3_prepare_v3(database_, sql.data(), static_cast<int>(sql.size()),
                                      SQLITE_PREPARE_PERSISTENT, &statement, nullptr));
  statement_.reset(statement);
}

// The text must live until Rows returns.
void Database::Statement::Bind(int position, std::string_view text) {
  Check(database_, sqlite3_bind_text64(statement_.get(), position, text.data(), text.size(), SQLITE_STATIC,
                                       SQLITE_UTF8));
}

std::vector<std::string> Database::Statement::Rows() {
  std::vector<std::string> rows;
  int code;
  while ((code = sqlite3_step(statement_.get())) == SQLITE_ROW) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_.get(), 0));
    rows.emplace_back(text ? text : "", static_cast<size_t>(sqlite3_column_bytes(statement_.get(), 0)));
  }
  sqlite3_reset(statement_.get());
  Check(database_, code);
  return rows;
}

Database::Database(const std::filesystem::path& file, Kind kind) : database_(nullptr, sqlite3_close) {
  sqlite3* database = nullptr;
  int code = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &database);
  database_.reset(database);
  Check(database, code);
  sqlite3_busy_timeout(database, kPatience);
  Check(database, sqlite3_create_function(database, "content_hash", 1, SQLITE_UTF8 | SQLITE_DETERMINISTIC,
                                          nullptr, HashForQueries, nullptr, nullptr));
  Run("PRAGMA journal_mode=WAL");
  Run("PRAGMA synchronous=FULL");
  Prepare(kind);
  CheckContent();
}

void Database::Prepare(Kind kind) {
  bool isNew = Ask("SELECT count(*) FROM sqlite_master WHERE name='documents'") == "0";
  if (isNew && kind == Kind::HasContent) throw Damaged("all that was stored is gone");
  Run("CREATE TABLE IF NOT EXISTS documents(kind TEXT, id TEXT, body TEXT, hash TEXT, PRIMARY KEY(kind, "
      "id))");
  if (Ask("SELECT count(*) FROM pragma_table_info('documents') WHERE name='hash'") == "0") {
    Run("ALTER TABLE documents ADD COLUMN hash TEXT");
  }
  Run("CREATE TABLE IF NOT EXISTS answers(device TEXT, call TEXT, body TEXT, PRIMARY KEY(device, call))");
  Run("PRAGMA user_version=1");  // written each time: a disk that is full shows it here
}

// The database itself notices only what makes a page unreadable, and no changed letter in a document.
void Database::CheckContent() {
  std::string fault = Ask("PRAGMA integrity_check(1)");
  if (fault != "ok") throw Damaged(fault);
  std::string broken = Ask(
      "SELECT kind || ' ' || id FROM documents "
      "WHERE CASE WHEN hash IS NULL THEN NOT json_valid(body) ELSE hash <> content_hash(body) END LIMIT 1");
  if (!broken.empty()) throw Damaged(broken + " is damaged");
}

void Database::Copy(const std::filesystem::path& from, const std::filesystem::path& to) {
  sqlite3* opened = nullptr;
  int code = sqlite3_open_v2(from.c_str(), &opened, SQLITE_OPEN_READWRITE, nullptr);
  std::unique_ptr<sqlite3, int (*)(sqlite3*)> database(opened, sqlite3_close);
  Check(opened, code);
  sqlite3_busy_timeout(opened, kPatience);
  std::unique_ptr<char, void (*)(void*)> sql(sqlite3_mprintf("VACUUM INTO %Q", to.c_str()), sqlite3_free);
  Check(opened, sqlite3_exec(opened, sql.get(), nullptr, nullptr, nullptr));
}

void Database::Begin() {
  if (!std::exchange(isOpen_, true)) Run("BEGIN IMMEDIATE");
}

void Database::Commit() {
  if (isOpen_) Run("COMMIT");
  isOpen_ = false;
}

void Database::RollBack() {
  if (isOpen_ && !sqlite3_get_autocommit(database_.get())) Run("ROLLBACK");
  isOpen_ = false;
}

void Database::Run(const char* sql) {
  Check(database_.get(), sqlite3_exec(database_.get(), sql, nullptr, nullptr, nullptr));
}

std::string Database::Ask(std::string_view question) {
  std::vector<std::string> rows = Statement(*this, question)();
  return rows.empty() ? std::string() : rows[0];
}

}  // namespace server
