#include "contentbuilder/Rows.h"

#include <algorithm>
#include <array>

#include "contentbuilder/Files.h"

namespace content {

namespace fs = std::filesystem;

namespace {

constexpr std::array<std::string_view, 3> shapeless = {"landmarks", "prices", "showcases"};
constexpr std::array idMembers = {"item", "skill", "id", "code", "key"};

// Names for players are texts. A city's name stands on its postcard.
void Add(Rows& rows, const std::string& list, Json row) {
  if (!row.is_object()) {
    rows[list] += row.dump();
    return;
  }
  const auto id = std::ranges::find_if(idMembers, [&](const char* member) { return row.contains(member); });
  const std::string name = id == idMembers.end() ? list : list + "/" + row[*id].get<std::string>();
  if (!list.starts_with("cities")) row.erase("name");
  rows[name] += row.dump();
}

}  // namespace

Rows ReadRows(const fs::path& lists) {
  Rows rows;
  for (const auto& entry : fs::recursive_directory_iterator(lists)) {
    const std::string list = entry.path().stem();
    if (!entry.is_regular_file() || std::ranges::find(shapeless, list) != shapeless.end()) continue;
    if (entry.path().extension() != ".json") {
      rows[entry.path().parent_path().stem().string() + "/" + list] = ReadFile(entry.path());
      continue;
    }
    const Json json = ReadJson(entry.path());
    if (json.is_array()) {
      for (const Json& row : json) Add(rows, list, row);
      continue;
    }
    for (const auto& [name, member] : json.items()) {
      const std::string part = list + "/" + name;
      if (!member.is_array()) Add(rows, part, member);
      for (const Json& row : member.is_array() ? member : Json::array()) Add(rows, part, row);
    }
  }
  return rows;
}

}  // namespace content
