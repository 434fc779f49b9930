#pragma once
#include <list>
#include <memory>
#include <mutex>
#include <optional>
#include <semaphore>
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
  ~Documents();

  std::optional<engine::JSONObject> Find(std::string_view kind, std::string_view id);
  engine::JSONObject FindOrAdd(std::string_view kind, std::string_view id);
  void Put(std::string_view kind, std::string_view id, const engine::JSONObject& body);
  void Remove(std::string_view kind, std::string_view id);
  std::vector<std::string> Ids(std::string_view kind, std::string_view after = "");  // as of the last Keep
  // Somebody knows a document that can't be found. Throws Damaged when a copy has it, so that all is mended.
  void Miss(const std::string& kind, const std::string& id) const;

  // True when something differed. A document that can't be stored throws before any is kept.
  bool Keep();
  void Forget();     // since the last Keep
  void ForgetAll();  // also what was kept: the database has lost it
  void Write();      // what was kept: the database commits it then

  struct Entry {
    std::string kind, id;
    std::optional<engine::JSONObject> body;  // nothing when there is no such document
    std::string stored;                      // its text in the database, or on the way there
    bool inUse = false, isUnwritten = false;

    bool Read(std::string_view row);  // false when it is damaged; then `stored` is as it was found
    std::string Key() const { return kind + '/' + id; }
    size_t Size() const { return 3 * sizeof *this + stored.size(); }
  };
  // What there is no room for. To give it back takes a while, for which nobody needs to wait.
  std::list<Entry> DropOldest();

  // Any thread may read a document before its turn comes to work with it, while others are at work. Expect
  // takes it over then, unless it is another by now.
  struct Ahead;
  std::shared_ptr<Ahead> ReadAhead(std::string_view kind, std::string_view id);
  void Expect(Ahead* ahead);

 private:
  struct Reader;

  std::vector<std::string> ReadBeside(const Entry& entry);
  Entry& Load(std::string_view kind, std::string_view id);
  void Add(Entry entry);
  // A damaged document goes on as the latest copy has it.
  std::optional<engine::JSONObject> Mend(const Entry& entry, const std::string& hash) const;
  static std::string TextOf(const Entry& entry);

  Database& database_;
  DataFolder& folder_;
  const size_t mostInMemory_;
  Database::Statement read_, hash_, write_, remove_, list_;
  std::list<Entry> entries_;  // the latest used first
  std::unordered_map<std::string, std::list<Entry>::iterator> places_;
  std::vector<Entry*> inUse_, unwritten_;
  size_t size_ = 0;   // of what entries_ holds, in bytes of text
  std::mutex mutex_;  // for what threads that read ahead need: readers_, and which places_ there are
  std::vector<std::unique_ptr<Reader>> readers_;
  static constexpr int kMostReaders = 32;  // each has three files open
  std::counting_semaphore<kMostReaders> mayRead_{kMostReaders};
};

}  // namespace server
