/*
 * Finds operations by path in one table, which the Area constructors fill. It holds views and
 * pointers into the rows it is given, so these must live as long as the table.
 */
#include "server/operations/Operations.h"

#include <unordered_map>

namespace server {
namespace {

using ByPath = std::unordered_map<std::string_view, const Operation*>;

ByPath& All() {
  // Made on first use, so it is ready for an Area in another file, whichever is constructed first.
  static ByPath all;
  return all;
}

}  // namespace

Area::Area(std::span<const Operation> operations) {
  for (const Operation& operation : operations) {
    bool isNew = All().emplace(operation.path, &operation).second;
    if (!isNew) throw std::logic_error(fmt::format("two operations are called {}", operation.path));
  }
}

std::string_view OperationPath(std::string_view path) {
  constexpr std::string_view kScripts = "cloudscript/";
  // The query goes first; otherwise a slash before it would not be at the end.
  path = path.substr(0, path.find('?'));
  while (path.starts_with('/')) path.remove_prefix(1);
  while (path.ends_with('/')) path.remove_suffix(1);
  if (path.starts_with(kScripts)) path.remove_prefix(kScripts.size());
  return path;
}

const Operation* FindOperation(std::string_view path) {
  auto found = All().find(path);
  return found == All().end() ? nullptr : found->second;
}

}  // namespace server
