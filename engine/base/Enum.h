// Names of enumerators, as written in the code: EnumName(Keep::WorldPlace) is "WorldPlace".
#pragma once
#include <cstdint>
#include <optional>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

// Enumerators outside of this range have no name; an enumeration with larger numbers specialises it.
template <typename E>
struct EnumRange {
  static constexpr int first = -1, last = 127;
};

namespace detail {

// The compiler spells out all values at once: "... {X::Name, (X)1, ...".
template <typename E, E... values>
const char* SpeltOut() {
  return __PRETTY_FUNCTION__;
}

using Names = std::vector<std::string_view>;  // empty where a value has none
Names NamesIn(std::string_view spelt);
bool SameName(std::string_view a, std::string_view b, bool ignoreCase);
std::optional<int> IndexOf(std::string_view name, const Names& names, bool ignoreCase);

template <typename E, int... offsets>
const Names& EnumeratorNames(std::integer_sequence<int, offsets...>) {
  static const Names names = NamesIn(SpeltOut<E, static_cast<E>(EnumRange<E>::first + offsets)...>());
  return names;
}

template <typename E>
const Names& EnumeratorNames() {
  return EnumeratorNames<E>(std::make_integer_sequence<int, EnumRange<E>::last - EnumRange<E>::first + 1>());
}

}  // namespace detail

template <typename E>
requires std::is_enum_v<E> std::string_view EnumName(E value) {
  int64_t index = static_cast<int64_t>(value) - EnumRange<E>::first;
  const detail::Names& names = detail::EnumeratorNames<E>();
  return index >= 0 && index < static_cast<int64_t>(names.size()) ? names[static_cast<size_t>(index)]
                                                                  : std::string_view();
}

template <typename E>
requires std::is_enum_v<E> std::optional<E> ParseEnum(std::string_view name, bool ignoreCase = false) {
  std::optional<int> index = detail::IndexOf(name, detail::EnumeratorNames<E>(), ignoreCase);
  return index ? std::optional(static_cast<E>(EnumRange<E>::first + *index)) : std::nullopt;
}

}  // namespace engine
