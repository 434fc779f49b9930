#pragma once
#include <sqlite3.h>

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/json/JSONObject.h"

namespace server {

// The stored documents. An operation changes what it found in place; Keep writes what differs, Forget undoes
// it. Nothing is safe before Commit, which serves many operations at once.
class Documents {
 public:
  explicit Documents(const std::filesystem::path& file);  // an empty path keeps everything in memory
  ~Documents();
  Documents(const Documents&) = delete;

  std::optional<engine::JSONObject> Find(std::string_view kind, std::string_view id);
  engine::JSONObject FindOrAdd(std::string_view kind, std::string_view id);
  void Put(std::string_view kind, std::string_view id, const engine::JSONObject& body);
  void Remove(std::string_view kind, std::string_view id);
  std::vector<std::string> Ids(std::string_view kind);  // as of the last Keep

  void Keep();
  void Forget();
  void Commit();
  void RollBack();  // everything since the last Commit

 private:
  struct Entry {
    std::string kind, id;
    std::optional<engine::JSONObject> body;  // nothing when there is no such document
    std::string stored;                      // the text in the database
    bool inUse = false;
  };
  class Statement;

  Entry& Load(std::string_view kind, std::string_view id);
  void Run(const char* sql);
  void Begin();

  std::unique_ptr<sqlite3, int (*)(sqlite3*)> database_;
  std::unique_ptr<Statement> read_, write_, remove_, list_;
  std::unordered_map<std::string, std::unique_ptr<Entry>> entries_;
  std::vector<Entry*> inUse_;
  bool open_ = false;  // a transaction waits for its commit
};

}  // namespace server
