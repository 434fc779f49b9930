// Names of enumerators, as written in the code: EnumName(Keep::WorldPlace) is "WorldPlace".
#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

// Enumerators outside of this range have no name; an enumeration with larger numbers specialises it.
template <typename E>
struct EnumRange {
  static constexpr int first = -1, last = 127;
};

namespace detail {

template <typename E, E value>
constexpr std::string_view EnumeratorName() {
  // "... [with E = X; E value = X::Name; ...]" or "... [E = X, value = X::Name]"; a number when there is no
  // name
  std::string_view text = __PRETTY_FUNCTION__;
  text.remove_prefix(text.find("value = ") + 8);
  text = text.substr(0, text.find_first_of(";]"));
  if (text.empty() || text[0] == '(' || text[0] == '-' || (text[0] >= '0' && text[0] <= '9')) return {};
  return text.substr(text.rfind(':') + 1);
}

template <typename E, int... offsets>
constexpr auto EnumeratorNames(std::integer_sequence<int, offsets...>) {
  return std::array<std::string_view, sizeof...(offsets)>{
      EnumeratorName<E, static_cast<E>(EnumRange<E>::first + offsets)>()...};
}

template <typename E>
inline constexpr auto enumeratorNames =
    EnumeratorNames<E>(std::make_integer_sequence<int, EnumRange<E>::last - EnumRange<E>::first + 1>());

constexpr char Lower(char c) {
  return c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c;
}

constexpr bool SameName(std::string_view a, std::string_view b, bool ignoreCase) {
  if (!ignoreCase) return a == b;
  if (a.size() != b.size()) return false;
  for (size_t i = 0; i < a.size(); ++i) {
    if (Lower(a[i]) != Lower(b[i])) return false;
  }
  return true;
}

}  // namespace detail

template <typename E>
requires std::is_enum_v<E>
constexpr std::string_view EnumName(E value) {
  int64_t index = static_cast<int64_t>(value) - EnumRange<E>::first;
  const auto& names = detail::enumeratorNames<E>;
  return index >= 0 && index < static_cast<int64_t>(names.size()) ? names[static_cast<size_t>(index)]
                                                                  : std::string_view();
}

template <typename E>
requires std::is_enum_v<E>
constexpr std::optional<E> ParseEnum(std::string_view name, bool ignoreCase = false) {
  const auto& names = detail::enumeratorNames<E>;
  for (size_t i = 0; i < names.size(); ++i) {
    if (!name.empty() && detail::SameName(names[i], name, ignoreCase)) {
      return static_cast<E>(EnumRange<E>::first + static_cast<int>(i));
    }
  }
  return std::nullopt;
}

}  // namespace engine
