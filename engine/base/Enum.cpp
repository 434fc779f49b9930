/*
 * Cuts enumerator names out of the text in which the compiler spells them, and looks names up
 * among them. NamesIn keeps one entry per value, in order, so that an index leads back to its
 * enumerator. The names are views into the given text, which must outlive them.
 */
#include "engine/base/Enum.h"

#include <algorithm>

namespace engine::detail {
namespace {

char Lower(char c) {
  return c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c;
}

// "X::Name", or "(X)1" and "1" when there is no name.
std::string_view NameOf(std::string_view value) {
  if (value[0] == '(' || value[0] == '-' || (value[0] >= '0' && value[0] <= '9')) return {};
  return value.substr(value.rfind(':') + 1);
}

}  // namespace

Names NamesIn(std::string_view spelt) {
  // The list stands in braces or in angle brackets, depending on the compiler.
  spelt.remove_prefix(spelt.find_first_of("{<", spelt.find("values = ")) + 1);
  spelt = spelt.substr(0, spelt.find_last_of("}>"));
  Names names;
  for (size_t end; (end = spelt.find(", ")) != std::string_view::npos; spelt.remove_prefix(end + 2)) {
    names.push_back(NameOf(spelt.substr(0, end)));
  }
  names.push_back(NameOf(spelt));
  return names;
}

bool SameName(std::string_view a, std::string_view b, bool ignoreCase) {
  return a.size() == b.size() && std::ranges::equal(a, b, [ignoreCase](char x, char y) {
           return x == y || (ignoreCase && Lower(x) == Lower(y));
         });
}

std::optional<int> IndexOf(std::string_view name, const Names& names, bool ignoreCase) {
  // An empty name would match the first value that has none.
  for (size_t i = 0; !name.empty() && i < names.size(); ++i) {
    if (SameName(names[i], name, ignoreCase)) return static_cast<int>(i);
  }
  return std::nullopt;
}

}  // namespace engine::detail
