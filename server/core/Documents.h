#pragma once
#include <list>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/json/JSONObject.h"
#include "server/core/Database.h"

namespace server {

class DataFolder;

// The stored documents. An operation changes what it found in place; Keep writes what differs, Forget undoes
// it.
class Documents {
 public:
  Documents(Database& database, DataFolder& folder);
  Documents(const Documents&) = delete;

  std::optional<engine::JSONObject> Find(std::string_view kind, std::string_view id);
  engine::JSONObject FindOrAdd(std::string_view kind, std::string_view id);
  void Put(std::string_view kind, std::string_view id, const engine::JSONObject& body);
  void Remove(std::string_view kind, std::string_view id);
  std::vector<std::string> Ids(std::string_view kind);  // as of the last Keep

  // True when something differed. A document that can't be stored throws before any is written.
  bool Keep();
  void Forget();     // since the last Keep
  void ForgetAll();  // also what was kept: the database has lost it

 private:
  struct Entry {
    std::string kind, id;
    std::optional<engine::JSONObject> body;  // nothing when there is no such document
    std::string stored;                      // the text in the database
    bool inUse = false;

    size_t Size() const { return kind.size() + 2 * id.size() + stored.size(); }
  };

  Entry& Load(std::string_view kind, std::string_view id);
  // A damaged document goes on as the latest copy has it.
  std::optional<engine::JSONObject> Mend(const Entry& entry, const std::string& hash) const;
  void DropOldest();
  static std::string TextOf(const Entry& entry);
  void Write(const Entry& entry, const std::string& text);

  Database& database_;
  DataFolder& folder_;
  Database::Statement read_, write_, remove_, list_;
  std::list<Entry> entries_;  // the latest used first
  std::unordered_map<std::string, std::list<Entry>::iterator> places_;
  std::vector<Entry*> inUse_;
  size_t size_ = 0;  // of what entries_ holds, in bytes of text
};

}  // namespace server
