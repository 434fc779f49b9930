#include "server/core/Documents.h"

#include <fmt/format.h>

#include <stdexcept>
#include <utility>

namespace server {

using engine::JSONObject;

namespace {

constexpr size_t kMostEntries = 4000;  // documents held ready in memory

void Check(sqlite3* database, int code) {
  if (code != SQLITE_OK && code != SQLITE_ROW && code != SQLITE_DONE) {
    const char* file = sqlite3_db_filename(database, "main");
    throw std::runtime_error(
        fmt::format("{}: {}", file && *file ? file : "database", sqlite3_errmsg(database)));
  }
}

}  // namespace

// A prepared statement; it is reset when its result has been read.
class Documents::Statement {
 public:
  Statement(sqlite3* database, std::string_view sql) : database_(database) {
    Check(database, sqlite3_prepare_v3(database, sql.data(), static_cast<int>(sql.size()),
                                       SQLITE_PREPARE_PERSISTENT, &statement_, nullptr));
  }
  ~Statement() { sqlite3_finalize(statement_); }
  Statement(const Statement&) = delete;

  // The first column of each row. The texts must live until this returns.
  template <typename... Texts>
  std::vector<std::string> operator()(const Texts&... texts) {
    int position = 0;
    (Check(database_, sqlite3_bind_text64(statement_, ++position, texts.data(), texts.size(), SQLITE_STATIC,
                                          SQLITE_UTF8)),
     ...);
    std::vector<std::string> rows;
    int code;
    while ((code = sqlite3_step(statement_)) == SQLITE_ROW) {
      const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_, 0));
      rows.emplace_back(text, static_cast<size_t>(sqlite3_column_bytes(statement_, 0)));
    }
    sqlite3_reset(statement_);
    Check(database_, code);
    return rows;
  }

 private:
  sqlite3* database_;
  sqlite3_stmt* statement_ = nullptr;
};

Documents::Documents(const std::filesystem::path& file) : database_(nullptr, sqlite3_close) {
  sqlite3* database = nullptr;
  int code = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &database);
  database_.reset(database);
  Check(database, code);
  sqlite3_busy_timeout(database, 5000);
  Run("PRAGMA journal_mode=WAL");
  Run("PRAGMA synchronous=FULL");
  Run("CREATE TABLE IF NOT EXISTS documents(kind TEXT, id TEXT, body TEXT, PRIMARY KEY(kind, id))");
  read_ = std::make_unique<Statement>(database, "SELECT body FROM documents WHERE kind=? AND id=?");
  write_ = std::make_unique<Statement>(
      database, "INSERT INTO documents VALUES(?, ?, ?) ON CONFLICT DO UPDATE SET body=excluded.body");
  remove_ = std::make_unique<Statement>(database, "DELETE FROM documents WHERE kind=? AND id=?");
  list_ = std::make_unique<Statement>(database, "SELECT id FROM documents WHERE kind=? ORDER BY id");
}

Documents::~Documents() = default;

std::optional<JSONObject> Documents::Find(std::string_view kind, std::string_view id) {
  return Load(kind, id).body;
}

JSONObject Documents::FindOrAdd(std::string_view kind, std::string_view id) {
  Entry& entry = Load(kind, id);
  if (!entry.body) entry.body.emplace();
  return *entry.body;
}

void Documents::Put(std::string_view kind, std::string_view id, const JSONObject& body) {
  Load(kind, id).body = body;
}

void Documents::Remove(std::string_view kind, std::string_view id) {
  Load(kind, id).body.reset();
}

std::vector<std::string> Documents::Ids(std::string_view kind) {
  return (*list_)(kind);
}

void Documents::Keep() {
  for (Entry* entry : inUse_) {
    std::string text = entry->body ? entry->body->ToText() : std::string();
    if (text == entry->stored) continue;
    Begin();
    if (entry->body) {
      (*write_)(entry->kind, entry->id, text);
    } else {
      (*remove_)(entry->kind, entry->id);
    }
    entry->stored = std::move(text);
  }
  for (Entry* entry : inUse_) entry->inUse = false;
  inUse_.clear();
  if (entries_.size() > kMostEntries) entries_.clear();
}

void Documents::Forget() {
  for (Entry* entry : std::exchange(inUse_, {})) entries_.erase(entry->kind + '/' + entry->id);
}

void Documents::Commit() {
  if (open_) Run("COMMIT");
  open_ = false;
}

void Documents::RollBack() {
  inUse_.clear();
  entries_.clear();
  if (open_ && !sqlite3_get_autocommit(database_.get())) Run("ROLLBACK");
  open_ = false;
}

Documents::Entry& Documents::Load(std::string_view kind, std::string_view id) {
  std::unique_ptr<Entry>& entry = entries_[fmt::format("{}/{}", kind, id)];
  if (!entry) {
    auto loaded = std::make_unique<Entry>();
    loaded->kind = kind;
    loaded->id = id;
    std::vector<std::string> found = (*read_)(kind, id);
    if (!found.empty()) {
      loaded->body = JSONObject::Parse(found[0]);
      loaded->stored = std::move(found[0]);
    }
    entry = std::move(loaded);
  }
  if (!std::exchange(entry->inUse, true)) inUse_.push_back(entry.get());
  return *entry;
}

void Documents::Run(const char* sql) {
  Check(database_.get(), sqlite3_exec(database_.get(), sql, nullptr, nullptr, nullptr));
}

void Documents::Begin() {
  if (!std::exchange(open_, true)) Run("BEGIN IMMEDIATE");
}

}  // namespace server
