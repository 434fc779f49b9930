#include "server/core/Documents.h"

#include <fmt/format.h>

#include <stdexcept>
#include <utility>

#include "engine/base/Log.h"
#include "engine/crypto/Hash.h"
#include "server/core/DataFolder.h"

namespace server {

using engine::JSONObject;

namespace {

constexpr size_t kMostInMemory = 64 << 20;    // bytes of text, and some times that once it is read
constexpr size_t kLargestDocument = 2 << 20;  // a player with a house in each city has a third of it

}  // namespace

Documents::Documents(Database& database, DataFolder& folder)
    : database_(database),
      folder_(folder),
      read_(database, "SELECT hash || body FROM documents WHERE kind=? AND id=? AND body IS NOT NULL"),
      write_(database, "INSERT OR REPLACE INTO documents(kind, id, body, hash) VALUES(?, ?, ?, ?)"),
      remove_(database, "INSERT OR REPLACE INTO documents(kind, id) VALUES(?, ?)"),
      list_(database, "SELECT id FROM documents WHERE kind=? AND body IS NOT NULL ORDER BY id") {}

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
  return list_(kind);
}

// What grew too large may still shrink again.
std::string Documents::TextOf(const Entry& entry) {
  std::string text = entry.body ? entry.body->ToText() : std::string();
  if (text.size() > kLargestDocument && text.size() > entry.stored.size()) {
    throw std::length_error(fmt::format("{} {} is too large to be stored", entry.kind, entry.id));
  }
  return text;
}

void Documents::Write(const Entry& entry, const std::string& text) {
  database_.Begin();
  if (entry.body) {
    write_(entry.kind, entry.id, text, engine::ContentHash(text));
  } else {
    remove_(entry.kind, entry.id);
  }
}

bool Documents::Keep() {
  std::vector<std::pair<Entry*, std::string>> changed;
  for (Entry* entry : inUse_) {
    std::string text = TextOf(*entry);
    if (text != entry->stored) changed.emplace_back(entry, std::move(text));
  }
  for (auto& [entry, text] : changed) {
    Write(*entry, text);
    size_ += text.size() - entry->stored.size();
    entry->stored = std::move(text);
  }
  for (Entry* entry : inUse_) entry->inUse = false;
  inUse_.clear();
  DropOldest();
  return !changed.empty();
}

void Documents::Forget() {
  for (Entry* entry : std::exchange(inUse_, {})) {
    size_ -= entry->Size();
    auto place = places_.find(entry->kind + '/' + entry->id);
    entries_.erase(place->second);
    places_.erase(place);
  }
}

void Documents::DropOldest() {
  while (size_ > kMostInMemory) {
    size_ -= entries_.back().Size();
    places_.erase(entries_.back().kind + '/' + entries_.back().id);
    entries_.pop_back();
  }
}

void Documents::ForgetAll() {
  inUse_.clear();
  places_.clear();
  entries_.clear();
  size_ = 0;
}

Documents::Entry& Documents::Load(std::string_view kind, std::string_view id) {
  std::string key = fmt::format("{}/{}", kind, id);
  auto known = places_.find(key);
  if (known != places_.end()) {
    entries_.splice(entries_.begin(), entries_, known->second);
  } else {
    Entry loaded{.kind = std::string(kind), .id = std::string(id)};
    if (std::vector<std::string> found = read_(kind, id); !found.empty()) {
      loaded.stored = found[0].substr(kHashLength);
      std::string hash = found[0].substr(0, kHashLength);
      loaded.body =
          hash == engine::ContentHash(loaded.stored) ? JSONObject::Parse(loaded.stored) : Mend(loaded, hash);
    }
    size_ += loaded.Size();
    entries_.push_front(std::move(loaded));
    places_.emplace(std::move(key), entries_.begin());
  }
  Entry& entry = entries_.front();
  if (!std::exchange(entry.inUse, true)) inUse_.push_back(&entry);
  return entry;
}

// Its hash tells whether something is lost, which an account remembers for its player. Without a copy it
// stays as it is, if it can be read at all.
std::optional<JSONObject> Documents::Mend(const Entry& entry, const std::string& hash) const {
  engine::log::Error("{} {} is damaged", entry.kind, entry.id);
  std::optional<DataFolder::Copy> copy = folder_.FindCopy(entry.kind, entry.id);
  if (!copy) return JSONObject::TryParse(entry.stored);
  JSONObject body = JSONObject::Parse(copy->body);
  if (entry.kind == "account" && copy->hash != hash) body.Object("server").Set("mended", copy->time);
  return body;
}

}  // namespace server
