// Numbers and dates as the player reads them. The device's language never changes them.
#pragma once
#include <charconv>
#include <cmath>
#include <cstdint>
#include <ctime>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

#include "engine/base/Strings.h"

namespace engine {

int64_t RoundHalfEven(double value);  // 0.5 gives 0, 1.5 gives 2

// Rounded down, also below 0: FloorDivide(-1, 3) is -1.
template <typename T>
constexpr T FloorDivide(T a, T b) {
  return a / b - (a % b != 0 && (a < 0) != (b < 0) ? 1 : 0);
}

// All of the text as a number, blanks around it aside: " -12", "2.5". Nothing for any other text.
template <typename T>
std::optional<T> ParseNumber(std::string_view text) {
  text = Trim(text);
  if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
  T number{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (text.empty() || error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if constexpr (std::is_floating_point_v<T>) {
    if (!std::isfinite(number)) return std::nullopt;  // the words "nan" and "inf"
  }
  return number;
}

class FormatError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// What a format can show.
class FormatValue {
 public:
  template <typename T>
  requires std::is_arithmetic_v<T> FormatValue(T value) {
    if constexpr (std::is_same_v<T, bool>) {
      value_ = std::string(value ? "True" : "False");
    } else if constexpr (std::is_floating_point_v<T>) {
      value_ = value;
    } else if constexpr (std::is_unsigned_v<T>) {
      value_ = static_cast<uint64_t>(value);
    } else {
      value_ = static_cast<int64_t>(value);
    }
  }
  FormatValue(std::string text) : value_(std::move(text)) {}
  FormatValue(std::string_view text) : value_(std::string(text)) {}
  FormatValue(const char* text) : value_(std::string(text)) {}

  std::string ToText(std::string_view format) const;

 private:
  std::variant<int64_t, uint64_t, float, double, std::string> value_;
};

// "N0" 12,346 - "N1" 12,345.7 - "F1" 12345.7 - "D3" 007 - "X2" 0F - "P0" 50% - "C2" $12.50 - and patterns of
// 0 and #: "#,###" (0 gives an empty text), "#,##0", "0.#", "0.00", "0.#%" (12.5% for 0.125). Without a
// format a number has as many digits as it needs, a float seven at most. Halves are rounded away from 0.
// Throws FormatError for any other format.
inline std::string FormatNumber(const FormatValue& value, std::string_view format = {}) {
  return value.ToText(format);
}

// "{0} / {1:N0}"; "{{" and "}}" stand for braces. Throws FormatError when a place has no value or is
// malformed, as a translated text may have it.
std::string FormatText(std::string_view pattern, const std::vector<FormatValue>& values);

std::tm UtcTime(int64_t utcMilliseconds);
std::tm LocalTime(int64_t utcMilliseconds);

// "h:mm tt" 3:07 PM - "dddd M/d" Monday 1/31 - "d" 01/31/2024 - "D" Wednesday, 31 January 2024 - and other
// patterns of d M y h H m s tt; a backslash or single quotes keep letters as they are.
std::string FormatDate(const std::tm& time, std::string_view pattern);

}  // namespace engine
