#pragma once
#include <optional>
#include <string>

#include "server/core/Database.h"

namespace server {

// The latest answers to each device, by the number that its call carries. A call whose answer got lost comes
// again, and nothing must happen twice.
class Answers {
 public:
  explicit Answers(Database& database);

  std::optional<std::string> Find(const std::string& device, const std::string& call);
  void Keep(const std::string& device, const std::string& call, const std::string& answer);

 private:
  Database::Statement read_, write_, dropOld_, dropOldest_;
};

}  // namespace server
