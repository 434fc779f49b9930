/*
 * Holds documents in memory between the operations and the database. Load fetches an entry and
 * marks it as in use; afterwards Keep turns what was used into text and notes what differs, or
 * Forget goes back to the last kept state. Write brings the noted texts into the database's
 * transaction and leaves the commit to the caller. ReadAhead fetches a document through another
 * connection, and Expect takes it in if it is still current. The index places_ changes under
 * mutex_, but Load and Expect look at it without the lock, so neither may run beside such a
 * change.
 */
#include "server/core/Documents.h"

#include <fmt/format.h>
#include <unistd.h>
#include <stdexcept>
#include <utility>

#include "engine/base/Log.h"
#include "engine/base/Packing.h"
#include "engine/crypto/Hash.h"
#include "engine/json/WrittenText.h"
#include "server/core/DataFolder.h"

namespace server {

using engine::JSONObject;
using engine::JSONValue;

namespace {

constexpr size_t kLargestDocument = 2 << 20;  // a player with a house in each city has a third of it
// Hash and body come as one string because a Statement gives only the first column; Entry::Read
// cuts them apart again.
constexpr std::string_view kRead =
    "SELECT hash || body FROM documents WHERE kind=? AND id=? AND body IS NOT NULL";

// Bytes of text, and about three times that once it is read.
size_t MostInMemory() {
  // With 8 GiB of memory this gives 128 MiB.
  return static_cast<size_t>(sysconf(_SC_PHYS_PAGES)) * static_cast<size_t>(sysconf(_SC_PAGESIZE)) / 64;
}

}  // namespace

// The statement refers to the connection, so it has to stand after it: built later, destroyed
// earlier.
struct Documents::Reader {
  explicit Reader(const DataFolder& folder, int opening)
      : opening(opening), database(folder.File(), Database::Kind::Beside), read(database, kRead) {
    Database::Statement(database, "PRAGMA busy_timeout=0")();  // who can't read ahead reads in his turn
  }

  int opening;  // of the database that it reads
  Database database;
  Database::Statement read;
};

// The hash is that of the packed body as it was read. Expect empties it, so an entry is taken over
// once at most.
struct Documents::Ahead {
  Entry entry;
  std::string hash;
};

Documents::Documents(Database& database, DataFolder& folder)
    : database_(database),
      folder_(folder),
      mostInMemory_(MostInMemory()),
      read_(database, kRead),
      hash_(database, "SELECT hash FROM documents WHERE kind=? AND id=? AND body IS NOT NULL"),
      write_(database,
             "INSERT OR REPLACE INTO documents(kind, id, body, hash) VALUES(?, ?, CAST(? AS BLOB), ?)"),
      remove_(database, "INSERT OR REPLACE INTO documents(kind, id) VALUES(?, ?)"),
      list_(database, "SELECT id FROM documents WHERE kind=? AND id>? AND body IS NOT NULL ORDER BY id") {}

// Stands here because Reader is incomplete outside this file, and destroying the readers needs all
// of it.
Documents::~Documents() = default;

// The hash covers the packed bytes, so it is compared before unpacking. On false, stored still
// holds those packed bytes, and Mend counts on that.
bool Documents::Entry::Read(std::string_view row) {
  stored = row.substr(kHashLength);
  if (row.substr(0, kHashLength) != engine::ContentHash(stored)) return false;
  stored = engine::Unpack(stored);
  body = engine::ReadWhenNeeded(stored);
  return true;
}

std::optional<JSONObject> Documents::Find(std::string_view kind, std::string_view id) {
  return Load(kind, id).body;
}

JSONObject Documents::FindOrAdd(std::string_view kind, std::string_view id) {
  Entry& entry = Load(kind, id);
  if (!entry.body) entry.body.emplace();
  return *entry.body;
}

// Loads the old document even though it is replaced: Keep needs its stored text to see whether
// anything differs.
void Documents::Put(std::string_view kind, std::string_view id, const JSONObject& body) {
  Load(kind, id).body = body;
}

void Documents::Remove(std::string_view kind, std::string_view id) {
  Load(kind, id).body.reset();
}

// The query sees only rows, so what Keep has noted must be written first. The id given as the
// start isn't among the results.
std::vector<std::string> Documents::Ids(std::string_view kind, std::string_view after) {
  Write();
  return list_(kind, after);
}

void Documents::Miss(const std::string& kind, const std::string& id) const {
  if (folder_.FindCopy(kind, id)) throw Damaged(fmt::format("{} {} is lost", kind, id));
}

// What grew too large may still shrink again.
std::string Documents::TextOf(const Entry& entry) {
  std::string text = entry.body ? entry.body->ToText() : std::string();
  // A document stored with 3 MB may be kept with 2.5 MB, but not with 3.1 MB.
  if (text.size() > kLargestDocument && text.size() > entry.stored.size()) {
    throw std::length_error(fmt::format("{} {} is too large to be stored", entry.kind, entry.id));
  }
  return text;
}

// All texts are made before any entry changes: when one is too large, the exception leaves
// everything as it was, and Forget can still follow.
bool Documents::Keep() {
  std::vector<std::pair<Entry*, std::string>> changed;
  for (Entry* entry : inUse_) {
    std::string text = TextOf(*entry);
    if (text != entry->stored) changed.emplace_back(entry, std::move(text));
  }
  unwritten_.reserve(unwritten_.size() + changed.size());  // from here on nothing can fail
  for (auto& [entry, text] : changed) {
    // A shrinking text makes the difference wrap around, yet the sum is right: from 100 bytes to
    // 40, size_ falls by 60.
    size_ += text.size() - entry->stored.size();
    entry->stored = std::move(text);
    if (!std::exchange(entry->isUnwritten, true)) unwritten_.push_back(entry);
  }
  for (Entry* entry : inUse_) entry->inUse = false;
  inUse_.clear();
  return !changed.empty();
}

// What fails halfway begins anew with the next one.
void Documents::Write() {
  if (unwritten_.empty()) return;
  database_.Begin();
  for (const Entry* entry : unwritten_) {
    if (entry->stored.empty()) {
      remove_(entry->kind, entry->id);
    } else {
      const std::string packed = engine::Pack(entry->stored);
      write_(entry->kind, entry->id, packed, engine::ContentHash(packed));
    }
  }
  // Only after the last row, so that a failure leaves the whole list for the next try.
  for (Entry* entry : unwritten_) entry->isUnwritten = false;
  unwritten_.clear();
}

// An unwritten entry returns to its last kept text, which the database doesn't have yet. The
// others are dropped and read again when needed.
void Documents::Forget() {
  std::lock_guard lock(mutex_);
  for (Entry* entry : std::exchange(inUse_, {})) {
    entry->inUse = false;
    if (entry->isUnwritten) {
      entry->body.reset();
      if (!entry->stored.empty()) entry->body = engine::ReadWhenNeeded(entry->stored);
    } else {
      size_ -= entry->Size();
      auto place = places_.find(entry->Key());
      entries_.erase(place->second);
      places_.erase(place);
    }
  }
}

// Nothing here asks whether an entry is in use or unwritten, so Keep or Forget, and then Write,
// must come first, or their lists would point to what is gone. The caller gets the dropped
// entries, so they are destroyed after the lock is released.
std::list<Documents::Entry> Documents::DropOldest() {
  std::list<Entry> dropped;
  std::lock_guard lock(mutex_);
  while (size_ > mostInMemory_) {
    places_.erase(entries_.back().Key());
    size_ -= entries_.back().Size();
    dropped.splice(dropped.begin(), entries_, std::prev(entries_.end()));
  }
  return dropped;
}

// The other lists point into entries_, so all are emptied together; changes not yet written are
// lost.
void Documents::ForgetAll() {
  std::lock_guard lock(mutex_);
  inUse_.clear();
  unwritten_.clear();
  places_.clear();
  entries_.clear();
  size_ = 0;
}

// A document that doesn't exist gets an entry without a body too, which saves asking again.
// Splicing moves no entry in memory, so pointers to it stay valid.
Documents::Entry& Documents::Load(std::string_view kind, std::string_view id) {
  Entry loaded{.kind = std::string(kind), .id = std::string(id)};
  auto known = places_.find(loaded.Key());
  if (known != places_.end()) {
    entries_.splice(entries_.begin(), entries_, known->second);
  } else {
    std::vector<std::string> found = read_(kind, id);
    if (!found.empty() && !loaded.Read(found[0])) loaded.body = Mend(loaded, found[0].substr(0, kHashLength));
    Add(std::move(loaded));
  }
  Entry& entry = entries_.front();
  if (!entry.inUse) inUse_.push_back(&entry);
  entry.inUse = true;
  return entry;
}

// The index comes first, as it is the last step that can fail. The key must be new: emplace would
// leave an old one in place.
void Documents::Add(Entry entry) {
  std::list<Entry> added;
  added.push_back(std::move(entry));
  std::lock_guard lock(mutex_);
  places_.emplace(added.front().Key(), added.begin());
  size_ += added.front().Size();
  entries_.splice(entries_.begin(), added);
}

// Null only means that Load has to read it itself. In memory there is no file that a second
// connection could open.
std::shared_ptr<Documents::Ahead> Documents::ReadAhead(std::string_view kind, std::string_view id) {
  if (folder_.File().empty()) return nullptr;
  Entry entry{.kind = std::string(kind), .id = std::string(id)};
  {
    std::lock_guard lock(mutex_);
    if (places_.contains(entry.Key())) return nullptr;
  }
  try {
    const std::vector<std::string> found = ReadBeside(entry);
    if (found.empty() || !entry.Read(found[0])) return nullptr;
    for (const auto& [name, value] : entry.body->Members()) {  // which hardly any operation leaves untouched
      if (value.GetKind() == JSONValue::Kind::Object) value.As<JSONObject>().Count();
    }
    return std::make_shared<Ahead>(Ahead{std::move(entry), found[0].substr(0, kHashLength)});
  } catch (const std::exception&) {
    return nullptr;  // whoever needs it will see why
  }
}

std::vector<std::string> Documents::ReadBeside(const Entry& entry) {
  mayRead_.acquire();
  // A shared_ptr calls its deleter even for null, so the place is given back on exceptions too.
  const std::shared_ptr<void> leave(nullptr, [this](void*) { mayRead_.release(); });
  std::unique_ptr<Reader> reader;
  {
    std::lock_guard lock(mutex_);
    if (!readers_.empty()) {
      reader = std::move(readers_.back());
      readers_.pop_back();
    }
  }
  // Asked before connecting: if the database is opened anew meanwhile, the reader bears the old
  // number and is replaced next time.
  const int opening = database_.Opening();
  if (!reader || reader->opening != opening) reader = std::make_unique<Reader>(folder_, opening);
  std::vector<std::string> found = reader->read(entry.kind, entry.id);
  std::lock_guard lock(mutex_);
  readers_.push_back(std::move(reader));
  return found;
}

// The document may have changed since it was read, so its present hash is compared, which is
// cheaper than reading the body again.
void Documents::Expect(Ahead* ahead) {
  if (!ahead || ahead->hash.empty() || places_.contains(ahead->entry.Key())) return;
  const std::vector<std::string> hash = hash_(ahead->entry.kind, ahead->entry.id);
  if (!hash.empty() && hash[0] == std::exchange(ahead->hash, {})) Add(std::move(ahead->entry));
}

// Its hash tells whether something is lost, which an account remembers for its player. Without a copy it
// stays as it is, if it can be read at all.
std::optional<JSONObject> Documents::Mend(const Entry& entry, const std::string& hash) const {
  engine::log::Error("{} is damaged", entry.Key());
  std::optional<DataFolder::Copy> copy = folder_.FindCopy(entry.kind, entry.id);
  if (!copy) {
    try {
      return JSONObject::Parse(engine::Unpack(entry.stored));
    } catch (const std::bad_alloc&) {
      // Too little memory is no damage and must not be reported as such below.
      throw;
    } catch (const std::exception& error) {
      // To go on without it would remove it, also from a copy that only now can't be read.
      throw Damaged(fmt::format("{} can't be read: {}", entry.Key(), error.what()));
    }
  }
  JSONObject body = JSONObject::Parse(engine::Unpack(copy->body));
  if (entry.kind == "account" && copy->hash != hash) body.Object("server").Set("mended", copy->time);
  return body;
}

}  // namespace server
