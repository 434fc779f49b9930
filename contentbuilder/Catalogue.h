// Looks things up in the finished tables by the game's own rules.
#pragma once
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>

#include "contentbuilder/Documents.h"

namespace content {

class Catalogue {
 public:
  explicit Catalogue(const Documents& documents);  // which must outlive it

  // The row of an object's name: "EX_0_Wall_H01_01" leads to "exwall". Nothing when there is none.
  const Json* Object(std::string_view name) const;

  // The family row of an object row for a collection's number, or for one of the next two numbers.
  const Json* Family(const Json& object, int collection) const;

  std::optional<int> Price(std::string_view capability, std::string_view material) const;
  const Json* Ability(std::string_view id) const;
  const Json* Surface(std::string_view object) const;
  const Json& Rows(const std::string& table) const;  // none for a table that is not there

  static std::vector<std::string> List(const Json& row, const char* cell);                 // "a,b"
  static std::vector<std::vector<std::string>> Groups(const Json& row, const char* cell);  // "a,b|c"

 private:
  const Documents& documents_;
  std::map<std::string, const Json*, std::less<>> objects_, families_, surfaces_;
  std::map<std::string, Json, std::less<>> abilities_;
  std::map<std::pair<std::string, std::string>, int> prices_;
};

}  // namespace content
