#include "server/core/Documents.h"

#include <fmt/format.h>

#include <stdexcept>
#include <utility>

#include "engine/crypto/Hash.h"

namespace server {

using engine::JSONObject;

namespace {

constexpr size_t kMostInMemory = 64 << 20;    // bytes of text, and some times that once it is read
constexpr size_t kLargestDocument = 2 << 20;  // a player with a house in each city has a third of it

}  // namespace

Documents::Documents(Database& database)
    : database_(database),
      read_(database, "SELECT body FROM documents WHERE kind=? AND id=?"),
      write_(database,
             "INSERT INTO documents VALUES(?, ?, ?, ?) "
             "ON CONFLICT DO UPDATE SET body=excluded.body, hash=excluded.hash"),
      remove_(database, "DELETE FROM documents WHERE kind=? AND id=?"),
      list_(database, "SELECT id FROM documents WHERE kind=? ORDER BY id") {}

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
  try {
    database_.Begin();
    if (entry.body) {
      write_(entry.kind, entry.id, text, engine::ContentHash(text));
    } else {
      remove_(entry.kind, entry.id);
    }
  } catch (const Damaged& error) {
    throw CantStore(error.what());  // else half of an operation would stay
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
  if (size_ > kMostInMemory) ForgetAll();
  return !changed.empty();
}

void Documents::Forget() {
  for (Entry* entry : std::exchange(inUse_, {})) {
    size_ -= entry->Size();
    entries_.erase(entry->kind + '/' + entry->id);
  }
}

void Documents::ForgetAll() {
  inUse_.clear();
  entries_.clear();
  size_ = 0;
}

Documents::Entry& Documents::Load(std::string_view kind, std::string_view id) {
  std::unique_ptr<Entry>& entry = entries_[fmt::format("{}/{}", kind, id)];
  if (!entry) {
    auto loaded = std::make_unique<Entry>();
    loaded->kind = kind;
    loaded->id = id;
    std::vector<std::string> found = read_(kind, id);
    if (!found.empty()) {
      loaded->body = JSONObject::Parse(found[0]);
      loaded->stored = std::move(found[0]);
    }
    size_ += loaded->Size();
    entry = std::move(loaded);
  }
  if (!std::exchange(entry->inUse, true)) inUse_.push_back(entry.get());
  return *entry;
}

}  // namespace server
