#pragma once
#include <cstdint>
#include <deque>
#include <map>
#include <optional>
#include <string>
#include <unordered_map>

#include "server/core/Database.h"

namespace server {

// The latest answers to each device, by the number that its call carries. A call whose answer got lost comes
// again, and nothing must happen twice.
class Answers {
 public:
  explicit Answers(Database& database);
  void Read();  // those of earlier days

  std::optional<std::string> Find(const std::string& device, const std::string& call);
  void Keep(const std::string& device, const std::string& call, const std::string& answer);

 private:
  struct Given {
    std::string call, number;  // where it stands in the database
  };
  void Remember(const std::string& device, Given given);
  void DropOldest(const std::string& device);

  Database& database_;
  Database::Statement read_, write_, written_, drop_;
  // Every call looks here, so that the database needs no index: it would cost more than the answers.
  std::unordered_map<std::string, std::deque<Given>> ofDevice_;  // the oldest first
  std::map<int64_t, std::string> all_;                           // whose each number is
};

}  // namespace server
