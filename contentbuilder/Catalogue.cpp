/*
 * Builds indexes over the finished tables once, in the constructor, and answers lookups from them.
 * Objects, families and surfaces are pointers to rows inside the documents, so these must neither
 * go away nor change while the catalogue is in use. Abilities are parsed from text and owned here,
 * and prices are copied. A lookup without a result gives null, an empty optional or an empty list.
 */
#include "contentbuilder/Catalogue.h"

#include <fmt/format.h>
#include <cctype>

#include "engine/base/Strings.h"

namespace content {

using engine::ToLower;

namespace {

std::string WithoutLastDigits(std::string text) {
  while (!text.empty() && std::isdigit(static_cast<unsigned char>(text.back()))) text.pop_back();
  return text;
}

const Json* Find(const auto& map, std::string_view key) {
  auto found = map.find(key);
  return found == map.end() ? nullptr : found->second;
}

}  // namespace

Catalogue::Catalogue(const Documents& documents) : documents_(documents) {
  // Keys are in lower case, as Object() and Surface() search that way. Of two rows with the same
  // key, emplace keeps the first.
  for (const Json& row : Rows("MetaDataTable")) objects_.emplace(ToLower(row.value("ID", "")), &row);
  for (const Json& row : Rows("MetaDataTypeTable")) families_.emplace(row.value("ID", ""), &row);
  for (const Json& row : Rows("MetaDataPropTable")) surfaces_.emplace(ToLower(row.value("ID", "")), &row);
  for (const Json& row : Rows("RCtoBCTable"))
    prices_.emplace(std::pair(row.value("RC", ""), row.value("M", "")), row.value("CC", 0));
  if (auto tree = documents.find("spreadsheets/techTree.json"); tree != documents.end())
    for (const std::string text : tree->second.at("jsonList")) {
      // Each entry of the list is itself a JSON text, so it needs a second parsing.
      Json ability = Json::parse(text);
      std::string id = ability.value("id", "");
      abilities_.emplace(std::move(id), std::move(ability));
    }
}

const Json* Catalogue::Object(std::string_view name) const {
  const std::vector<std::string> parts = engine::Split(name, "_");
  if (parts.size() < 3) return nullptr;
  // "EX_0_Wall_H01_01" has a digit in second place, so "ex0wall" is tried and then "exwall". For
  // "A_B_C_D1" the second part is passed over: "acd", then "ad".
  const bool skipsOne = parts.size() >= 4 && !std::isdigit(static_cast<unsigned char>(parts[1][0]));
  const size_t middle = skipsOne ? 2 : 1;
  const std::string first = ToLower(parts[0]);
  const std::string last = ToLower(WithoutLastDigits(parts[middle + 1]));
  const Json* row = Find(objects_, first + ToLower(parts[middle]) + last);
  return row ? row : Find(objects_, first + last);
}

const Json* Catalogue::Family(const Json& object, int collection) const {
  const std::string type = object.value("MetaTypeID", "");
  // For collection 4 the endings _04, _05 and _06 are tried in this order, and the first row found
  // wins.
  for (int skipped = 0; skipped < 3; ++skipped)
    if (const Json* row = Find(families_, fmt::format("{}_{:02}", type, collection + skipped))) return row;
  return nullptr;
}

std::optional<int> Catalogue::Price(std::string_view capability, std::string_view material) const {
  auto found = prices_.find(std::pair(std::string(capability), std::string(material)));
  return found == prices_.end() ? std::nullopt : std::optional(found->second);
}

const Json* Catalogue::Ability(std::string_view id) const {
  auto found = abilities_.find(id);
  return found == abilities_.end() ? nullptr : &found->second;
}

const Json* Catalogue::Surface(std::string_view object) const {
  return Find(surfaces_, ToLower(object));
}

const Json& Catalogue::Rows(const std::string& table) const {
  // Static, so that the returned reference stays valid after the call.
  static const Json none = Json::array();
  auto document = documents_.find("spreadsheets/" + table + ".json");
  if (document == documents_.end() || !document->second.contains(table)) return none;
  return document->second[table];
}

std::vector<std::string> Catalogue::List(const Json& row, const char* cell) {
  return engine::Split(row.value(cell, ""), ",");
}

std::vector<std::vector<std::string>> Catalogue::Groups(const Json& row, const char* cell) {
  std::vector<std::vector<std::string>> groups;
  for (const std::string& group : engine::Split(row.value(cell, ""), "|"))
    groups.push_back(engine::Split(group, ","));
  return groups;
}

}  // namespace content
