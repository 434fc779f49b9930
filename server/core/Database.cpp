#include "server/core/Database.h"

#include <fmt/format.h>
#include <chrono>
#include <cstdlib>
#include <memory>
#include <new>
#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Packing.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Hash.h"
#include "server/core/LooseRows.h"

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
      return true;
    default:
      return false;
  }
}

void Check(sqlite3* database, int code) {
  if (code == SQLITE_OK || code == SQLITE_ROW || code == SQLITE_DONE) return;
  const int detail = database ? sqlite3_extended_errcode(database) : code;
  const bool isShort = detail == SQLITE_IOERR_NOMEM || detail == SQLITE_IOERR_SHMMAP;
  if (isShort || (code & 0xff) == SQLITE_NOMEM) throw ShortOfMemory();
  const char* file = database ? sqlite3_db_filename(database, "main") : "";
  std::string reason = fmt::format("{}: {}", file && *file ? file : "database", sqlite3_errmsg(database));
  if (IsClosedToUs(code)) throw CantStore(reason);
  throw Damaged(reason);
}

// Makes a function on texts known to queries.
template <std::string (*function)(std::string_view)>
void Teach(sqlite3* database, const char* name) {
  auto call = [](sqlite3_context* context, int, sqlite3_value** values) {
    const auto* text = static_cast<const char*>(sqlite3_value_blob(values[0]));
    try {
      std::string result = function({text ? text : "", static_cast<size_t>(sqlite3_value_bytes(values[0]))});
      sqlite3_result_text64(context, result.data(), result.size(), SQLITE_TRANSIENT, SQLITE_UTF8);
    } catch (const std::bad_alloc&) {
      sqlite3_result_error_nomem(context);  // no damage
    } catch (const std::exception& error) {
      sqlite3_result_error(context, error.what(), -1);
    }
  };
  Check(database, sqlite3_create_function(database, name, 1, SQLITE_UTF8 | SQLITE_DETERMINISTIC, nullptr,
                                          call, nullptr, nullptr));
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

void Database::Statement::BindNothing(int position) {
  Check(owner_.database_, sqlite3_bind_null(statement_, position));
}

void Database::Statement::ForEachRow(const std::function<void(std::string)>& then) {
  const std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> reset(statement_, sqlite3_reset);
  int code;
  while ((code = sqlite3_step(statement_)) == SQLITE_ROW) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_, 0));
    if (!text && sqlite3_errcode(owner_.database_) == SQLITE_NOMEM) Check(owner_.database_, SQLITE_NOMEM);
    then({text ? text : "", static_cast<size_t>(sqlite3_column_bytes(statement_, 0))});
  }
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
  Connect(file, kind);
  if (kind == Kind::Beside) return;
  try {
    Run("PRAGMA journal_mode=WAL");
    Run("PRAGMA synchronous=FULL");
    Run(fmt::format("PRAGMA journal_size_limit={}", kLongestLog * 4096).c_str());
    Prepare(kind);
  } catch (const CantStore&) {
    std::error_code none;
    if (std::filesystem::file_size(file, none) == 0 || none) throw;
    Connect(file, kind);
    Run("PRAGMA locking_mode=EXCLUSIVE");
    Run("PRAGMA synchronous=FULL");
    if (Ask(kHasNumbers) != "1") throw;
    isFull_ = true;
  }
}

void Database::Close() {
  mover_ = {};
  while (sqlite3_stmt* statement = database_ ? sqlite3_next_stmt(database_, nullptr) : nullptr)
    sqlite3_finalize(statement);
  sqlite3_close(std::exchange(database_, nullptr));
  ++opening_;
  isOpen_ = isFull_ = false;
  log_ = 0;
  longestLog_ = kLongestLog;
  isMoved_ = false;
}

void Database::Connect(const std::filesystem::path& file, Kind kind) {
  // To count all memory that it uses, for which nobody asks, it would let its threads wait for each other.
  [[maybe_unused]] static const int uncounted = sqlite3_config(SQLITE_CONFIG_MEMSTATUS, 0);
  if (database_) Close();
  ++opening_;
  const bool isBeside = kind == Kind::Beside;
  Check(database_, sqlite3_open_v2(file.empty() ? ":memory:" : file.c_str(), &database_,
                                   SQLITE_OPEN_READWRITE | (isBeside ? 0 : SQLITE_OPEN_CREATE), nullptr));
  sqlite3_busy_timeout(database_, kPatience);
  sqlite3_db_config(database_, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, isBeside, nullptr);  // the log isn't its own
  sqlite3_wal_hook(database_, NoteLog, this);
  Teach<engine::ContentHash>(database_, "content_hash");
  Teach<engine::Pack>(database_, "packed");
  Teach<engine::Unpack>(database_, "unpacked");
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
  Run("CREATE TABLE IF NOT EXISTS given(number INTEGER PRIMARY KEY, device TEXT, call TEXT, body TEXT)");
  if (Ask("SELECT count(*) FROM sqlite_master WHERE name='answers'") == "1") {  // as they stood before
    Run("BEGIN IMMEDIATE; INSERT INTO given(device, call, body) "
        "SELECT device, call, body FROM answers ORDER BY rowid; DROP TABLE answers; COMMIT");
  }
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
  return std::atoll(Ask("SELECT number FROM documents WHERE body IS NULL OR hash = content_hash(body) "
                        "ORDER BY number DESC LIMIT 1")
                        .c_str());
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

// About a megabyte at a time, and then a rest as long: players wait for the same disk. What changes meanwhile
// stands at the end by then, and has its turn once more.
bool Database::TakeChanges(const std::filesystem::path& from, int64_t after, const std::stop_token& stop) {
  using Clock = std::chrono::steady_clock;
  Source source(*this, from);
  Statement find(*this,
                 "SELECT max(number) FROM (SELECT number FROM source.documents "
                 "WHERE number > CAST(? AS INTEGER) ORDER BY number LIMIT 250)");
  Statement take(*this,
                 "INSERT OR REPLACE INTO documents SELECT number, kind, id, body, hash FROM source.documents "
                 "WHERE number > CAST(? AS INTEGER) AND number <= CAST(? AS INTEGER) "
                 "AND (body IS NULL OR hash = content_hash(body))");
  auto next = [&find](int64_t number) { return std::atoll(find(std::to_string(number))[0].c_str()); };
  const int64_t last = std::atoll(Ask("SELECT max(number) FROM source.documents").c_str());
  for (int64_t until = next(after); until > 0; until = next(after)) {
    const Clock::time_point start = Clock::now();
    take(std::to_string(after), std::to_string(until));
    Run("PRAGMA main.wal_checkpoint");
    after = until;
    if (after >= last) continue;
    if (stop.stop_requested()) return false;
    std::this_thread::sleep_for(Clock::now() - start);
  }
  return true;
}

// The command's "{}" stands for the documents there. Where a broken page hides others behind it, each is read
// by itself.
template <typename... Texts>
void Database::TakeDocuments(const std::filesystem::path& from, std::string_view command,
                             const Texts&... texts) {
  auto take = [&](const char* documents) {
    Statement(*this, engine::Replace(command, "{}", documents))(texts...);
  };
  try {
    Source source(*this, from);
    return take("source.documents");
  } catch (const Damaged& error) {
    engine::log::Warning("page by page: {}", error.what());
  }
  Run("CREATE TEMP TABLE loose(number INTEGER PRIMARY KEY, kind TEXT, id TEXT, body TEXT, hash TEXT)");
  Begin();
  try {
    Statement add(*this, "INSERT OR REPLACE INTO loose VALUES(CAST(? AS INTEGER), ?, ?, CAST(? AS BLOB), ?)");
    ForEachLooseRow(from, 5, [&add](const LooseRow& row) { add(row[0], row[1], row[2], row[3], row[4]); });
    take("loose");
  } catch (...) {
    RollBack();
    Run("DROP TABLE loose");
    throw;
  }
  Commit();
  Run("DROP TABLE loose");
}

// Their numbers go on from there: by them the copies know what they have.
void Database::TakeMissing(const std::filesystem::path& from, int64_t time, int64_t last) {
  TakeDocuments(from,
                "INSERT OR REPLACE INTO documents SELECT CAST(?1 AS INTEGER) + number, kind, id, text, "
                "content_hash(text) FROM (SELECT number, kind, id, CASE kind WHEN 'account' "
                "THEN json_set(unpacked(body), '$.server.mended', CAST(?2 AS INTEGER)) ELSE body END AS text "
                "FROM {} AS theirs WHERE kind IS NOT NULL AND id IS NOT NULL "
                "AND NOT EXISTS (SELECT 1 FROM main.documents AS ours WHERE ours.kind = theirs.kind "
                "AND ours.id = theirs.id "
                "AND ours.number - iif(ours.number > CAST(?1 AS INTEGER), ?1, 0) >= theirs.number) "
                "AND (body IS NULL OR hash = content_hash(body))) ORDER BY number",
                std::to_string(last), std::to_string(time));
}

void Database::Salvage(const std::filesystem::path& damaged) {
  TakeDocuments(damaged,
                "INSERT OR REPLACE INTO documents SELECT number, kind, id, body, hash FROM {} "
                "WHERE kind IS NOT NULL AND id IS NOT NULL AND (body IS NULL OR hash = content_hash(body)) "
                "ORDER BY number");
  try {
    Source source(*this, damaged);
    Run("INSERT INTO main.given SELECT number, device, call, body FROM source.given");
  } catch (const Damaged&) {
    Begin();
    Statement add(*this, "INSERT OR IGNORE INTO given VALUES(CAST(? AS INTEGER), ?, ?, CAST(? AS BLOB))");
    ForEachLooseRow(damaged, 4, [&add](const LooseRow& row) { add(row[0], row[1], row[2], row[3]); });
    Commit();
  }
}

void Database::Begin() {
  if (!std::exchange(isOpen_, true)) Run("BEGIN IMMEDIATE");
}

void Database::Commit() {
  if (!isOpen_) return;
  Run("COMMIT");
  isOpen_ = false;
  engine::Guarded("database", [this] {  // it is stored, whatever follows
    if (isFull_) Open(std::filesystem::path(sqlite3_db_filename(database_, "main")));  // there is room again
    KeepLogShort();
  });
}

int Database::NoteLog(void* self, sqlite3*, const char*, int pages) {
  auto& database = *static_cast<Database*>(self);
  if (pages < database.log_) database.longestLog_ = kLongestLog;
  database.log_ = pages;
  return SQLITE_OK;
}

void Database::MoveLog() {
  mover_ = {};
  if (database_) sqlite3_wal_checkpoint_v2(database_, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
}

// Another thread moves the long log into the file, so that no call has to wait for it. The little that has
// come meanwhile follows here: once nothing is left, the log begins anew, and its file gets short again.
// Somebody who reads prevents that for the moment.
void Database::KeepLogShort() {
  if (log_ < longestLog_) return;
  if (isMoved_.exchange(false)) {
    MoveLog();
    longestLog_ = log_ + kNextTry;
  } else if (!mover_.joinable()) {
    mover_ = std::jthread([this, file = std::string(sqlite3_db_filename(database_, "main"))] {
      engine::Guarded("database", [&] {
        Database beside(file, Kind::Beside);
        beside.LastChange();  // only who has read knows of the log
        beside.MoveLog();
      });
      isMoved_ = true;
    });
  }
}

void Database::RollBack() {
  isOpen_ = false;
  if (database_ && !sqlite3_get_autocommit(database_)) Run("ROLLBACK");
}

void Database::Run(const char* sql) {
  Check(database_, sqlite3_exec(database_, sql, nullptr, nullptr, nullptr));
}

std::string Database::Ask(std::string_view question) {
  std::vector<std::string> rows = Statement(*this, question)();
  return rows.empty() ? std::string() : rows[0];
}

}  // namespace server
