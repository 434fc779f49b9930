/*
 * Turns numbers, dates and patterns with places into text. A formatted number first becomes a
 * Decimal, a row of decimal digits with a point position, so that rounding, shifting by a percent
 * and grouping work on characters instead of binary fractions. InForm reads the format and picks a
 * Layout, and Lay writes the digits with the marks held in PlayersMarks, which SetNumberMarks
 * replaces for later calls. Floating-point values without a format, and those that aren't finite,
 * go around this path through GeneralText. FormatText cuts a pattern into plain text and places
 * and hands each place to FormatValue::ToText; FormatDate works apart from all this, on runs of
 * equal letters.
 */
#include "engine/base/Numbers.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <concepts>
#include <limits>

#include "engine/base/NumberMarks.h"

namespace engine {
namespace {

const NumberMarks kDataMarks;
NumberMarks& PlayersMarks() {
  static NumberMarks marks;
  return marks;
}

// Decimal digits, so that halves round as a person would: 0.15 with one decimal is 0.2.
struct Decimal {
  bool negative = false;
  std::string digits;  // no leading zeros; none at all is 0
  int whole = 0;       // how many of them stand before the point; may be negative

  template <std::integral T>
  static Decimal Of(T number) {
    std::string digits = number == 0 ? "" : std::to_string(number);
    // The minus is cut from the text because negating the number would overflow for the lowest
    // int64_t.
    if (number < 0) digits.erase(0, 1);
    int whole = static_cast<int>(digits.size());
    return {number < 0, std::move(digits), whole};
  }
  // Writes the number in scientific form with `precision` digits and takes it apart. 0.15 is
  // stored a little below 0.15, but with 15 digits it reads 1.50000000000000e-01, which gives
  // "150000000000000" and whole 0, so a later Round sees a true 5.
  static Decimal Of(double number, int precision) {
    if (number == 0) return {};
    std::string text = fmt::format("{:.{}e}", std::abs(number), precision - 1);
    size_t exponent = text.find('e');
    std::string digits = text.substr(0, exponent);
    std::erase(digits, '.');
    return {number < 0, std::move(digits), std::stoi(text.substr(exponent + 1)) + 1};
  }

  // Keeps `decimals` places after the point. 0.15 with one decimal keeps one digit, sees the 5
  // behind it and turns "1" into "2".
  void Round(int decimals) {
    int kept = whole + decimals;
    if (kept >= static_cast<int>(digits.size())) return;
    // With `kept` at 0 the first digit still decides, so 0.6 can become 1. Below 0 there is at
    // least one zero before the first digit, and the number rounds to nothing.
    bool up = kept >= 0 && digits[static_cast<size_t>(kept)] >= '5';
    digits.resize(static_cast<size_t>(std::max(kept, 0)));
    if (!up) return;
    // Nines at the end carry over and are dropped, as At reads zeros there. If nothing but nines
    // is left, the number grows by a place: 9.96 with one decimal keeps "99" and becomes "1" with
    // whole 2, which is 10.0. No digits left counts as that case too.
    size_t last = digits.find_last_not_of('9');
    if (last == std::string::npos) {
      digits = "1";
      ++whole;
    } else {
      ++digits[last];
      digits.resize(last + 1);
    }
  }
  char At(int place) const {  // 0 is the first place after the point, -1 the ones
    // Places outside the stored digits read as 0 on both sides: 0.05 has whole -1, so place 0
    // falls on index -1 and place 1 on the 5.
    int index = whole + place;
    return index >= 0 && index < static_cast<int>(digits.size()) ? digits[static_cast<size_t>(index)] : '0';
  }
};

struct Layout {
  int leastWhole = 1;  // digits before the point
  int leastDecimals = 0, mostDecimals = 0;
  bool grouped = false;
};

// The marks' default is taken anew at each call, so a change through SetNumberMarks shows at once.
// `number` is a copy that may be rounded here.
std::string Lay(Decimal number, const Layout& layout, const NumberMarks& marks = PlayersMarks()) {
  number.Round(layout.mostDecimals);
  // Tested after rounding, so that -0.4 without decimals gives "0" and not "-0". A zero has only
  // the digits that the layout demands, which is none for "#,###".
  bool isZero = number.digits.find_first_not_of('0') == std::string::npos;
  std::string text = number.negative && !isZero ? "-" : "";
  for (int left = std::max(isZero ? 0 : number.whole, layout.leastWhole); left > 0; --left) {
    text += number.At(-left);
    // `left` counts the digits still to write, this one included. In 12345 the 2 is written at
    // left 4, and 4 % 3 is 1, so the mark follows it; the last digit gets none.
    if (layout.grouped && left > 1 && left % 3 == 1) text += marks.group;
  }
  int decimals = layout.mostDecimals;
  while (decimals > layout.leastDecimals && number.At(decimals - 1) == '0') --decimals;
  for (int place = 0; place < decimals; ++place) {
    if (place == 0) text += marks.decimal;
    text += number.At(place);
  }
  return text;
}

[[noreturn]] void RefuseFormat(std::string_view format) {
  throw FormatError(fmt::format("no number format \"{}\"", format));
}

// Only the number of signs counts, not where a comma stands: "#,##0.0#" gives one digit at least
// before the point, one to two after it, and groups. A second point, a comma after the point or
// any other character is refused.
Layout ParsePattern(std::string_view pattern) {
  Layout layout{.leastWhole = 0};
  bool afterPoint = false;
  for (char c : pattern) {
    if (c == '.' && !afterPoint) {
      afterPoint = true;
    } else if (c == ',' && !afterPoint) {
      layout.grouped = true;
    } else if (c == '0' || c == '#') {
      if (afterPoint) ++layout.mostDecimals;
      if (c == '0') ++(afterPoint ? layout.leastDecimals : layout.leastWhole);
    } else {
      RefuseFormat(pattern);
    }
  }
  return layout;
}

// The 2 of "N2".
int DigitsOf(std::string_view format, int otherwise) {
  constexpr int kMost = 30;
  if (format.size() == 1) return otherwise;
  auto digits = ParseNumber<int>(format.substr(1));
  if (!digits || *digits < 0 || *digits > kMost) RefuseFormat(format);
  return *digits;
}

// Folds the letter to a capital, so "n2" works like "N2"; an empty format gives a blank.
char Kind(std::string_view format) {
  char first = format.empty() ? ' ' : format[0];
  return first >= 'a' && first <= 'z' ? static_cast<char>(first - 'a' + 'A') : first;
}

std::string InForm(Decimal number, std::string_view format) {
  auto grouped = [&number](int digits) { return Lay(number, {1, digits, digits, true}); };
  auto percent = [&number](const Layout& layout) {
    // Moving the point by two places multiplies by 100 without any arithmetic error: 0.125 is
    // "125" with whole 0, then whole 2, which is 12.5. It has to happen before Lay rounds.
    number.whole += 2;
    return Replace(PlayersMarks().percent, "{0}", Lay(number, layout));
  };
  switch (Kind(format)) {
    // With an empty format only integers get here. ToText sends floating-point values to
    // GeneralText, since this layout has no decimals and would round them.
    case ' ':
      return Lay(number, {}, kDataMarks);
    case 'D':
      return Lay(number, {.leastWhole = std::max(DigitsOf(format, 1), 1)});
    case 'F':
      return Lay(number, {1, DigitsOf(format, 2), DigitsOf(format, 2), false});
    case 'N':
      return grouped(DigitsOf(format, 2));
    case 'P':
      return percent({1, DigitsOf(format, 2), DigitsOf(format, 2), true});
    case 'C': {
      // The minus is taken off and put before the whole money text, so it stands outside whatever
      // the mark sets around the number.
      const std::string text = grouped(DigitsOf(format, 2));
      const size_t sign = text.starts_with('-') ? 1 : 0;
      return text.substr(0, sign) + Replace(PlayersMarks().money, "{0}", text.substr(sign));
    }
    // Any other format is read as a pattern, so an unknown letter ends in ParsePattern's
    // FormatError, as does "X" for a float or double.
    default:
      if (format.ends_with('%')) return percent(ParsePattern(format.substr(0, format.size() - 1)));
      return Lay(number, ParsePattern(format));
  }
}

std::string GeneralText(double number, int precision) {
  if (std::isnan(number)) return "NaN";
  if (std::isinf(number)) return number > 0 ? "Infinity" : "-Infinity";
  // Comparing with 0 also catches negative zero, which would otherwise keep its minus.
  return fmt::format("{:.{}G}", number == 0 ? 0 : number, precision);
}

// Digits that mean something. A large float keeps the ones before its point.
int Precision(double) {
  return 15;
}
int Precision(float value) {
  // Seven digits would spoil the ones before the point in a large float: 12345678 would be laid
  // out as 12345680. From a million on it is therefore read with 15.
  return std::abs(value) < 1e6f ? 7 : Precision(static_cast<double>(value));
}

constexpr std::array<std::string_view, 7> kWeekdays = {"Sunday",   "Monday", "Tuesday", "Wednesday",
                                                       "Thursday", "Friday", "Saturday"};
constexpr std::array<std::string_view, 12> kMonths = {"January",   "February", "March",    "April",
                                                      "May",       "June",     "July",     "August",
                                                      "September", "October",  "November", "December"};

std::string Padded(int number, size_t length) {
  // Pads to two digits at most, however long the run of letters is.
  return fmt::format("{:0{}}", number, std::min<size_t>(length, 2));
}

// One run of equal letters in a date pattern.
std::string DatePart(const std::tm& time, char letter, size_t length) {
  // Three letters give the short name, four or more the full one: "ddd" is Mon, "dddd" Monday.
  auto name = [length](std::string_view full) { return std::string(length == 3 ? full.substr(0, 3) : full); };
  // Midnight and noon both show as 12, not 0.
  int hour12 = time.tm_hour % 12 == 0 ? 12 : time.tm_hour % 12;
  switch (letter) {
    case 'd':
      return length > 2 ? name(kWeekdays.at(static_cast<size_t>(time.tm_wday)))
                        : Padded(time.tm_mday, length);
    case 'M':
      return length > 2 ? name(kMonths.at(static_cast<size_t>(time.tm_mon)))
                        : Padded(time.tm_mon + 1, length);
    case 'y':
      // tm_year counts from 1900: 124 gives 2024 for "yyyy", and 124 % 100 gives 24 for "yy".
      return length > 2 ? fmt::format("{:04}", time.tm_year + 1900) : Padded(time.tm_year % 100, length);
    case 'h':
      return Padded(hour12, length);
    case 'H':
      return Padded(time.tm_hour, length);
    case 'm':
      return Padded(time.tm_min, length);
    case 's':
      return Padded(time.tm_sec, length);
    case 't':
      return std::string(time.tm_hour < 12 ? "AM" : "PM").substr(0, length);
    // Everything else, such as colons, slashes and blanks, stands for itself.
    default:
      return std::string(length, letter);
  }
}

}  // namespace

void SetNumberMarks(NumberMarks marks) {
  PlayersMarks() = std::move(marks);
}

int64_t RoundHalfEven(double value) {
  // 2^63 is the first double too large for int64_t, whose greatest value has no exact double;
  // hence >= above. -2^63 itself still fits; hence only < below. The cast is undefined outside
  // these bounds, so they are tested before it.
  constexpr double kLimit = 0x1p63;
  double rounded = std::nearbyint(value);
  if (std::isnan(rounded)) return 0;
  if (rounded >= kLimit) return std::numeric_limits<int64_t>::max();
  return rounded < -kLimit ? std::numeric_limits<int64_t>::min() : static_cast<int64_t>(rounded);
}

// Text ignores the format. Integers go through Decimal except for "X", which is written straight
// as hexadecimal.
std::string FormatValue::ToText(std::string_view format) const {
  auto show = [format]<typename T>(const T& value) -> std::string {
    if constexpr (std::same_as<T, std::string>) {
      return value;
    } else if constexpr (std::integral<T>) {
      if (Kind(format) == 'X') return fmt::format("{:0{}X}", value, DigitsOf(format, 1));
      return InForm(Decimal::Of(value), format);
    } else {
      // Infinity and NaN must not reach Decimal::Of, which looks for an exponent that their text
      // lacks. Precision(T()) asks for the type's usual digits, 7 for a float of any size.
      if (format.empty() || !std::isfinite(value)) return GeneralText(value, Precision(T()));
      return InForm(Decimal::Of(value, Precision(value)), format);
    }
  };
  return std::visit(show, value_);
}

std::string FormatText(std::string_view pattern, const std::vector<FormatValue>& values) {
  std::string text;
  for (size_t at = 0; at < pattern.size(); ++at) {
    char c = pattern[at];
    if (c != '{' && c != '}') {
      text += c;
      continue;
    }
    // A doubled brace is taken before a place is looked for, so "{{{0}}}" with 5 gives "{5}".
    if (at + 1 < pattern.size() && pattern[at + 1] == c) {
      text += c;
      ++at;
      continue;
    }
    size_t end = pattern.find('}', at);
    if (c == '}' || end == std::string_view::npos) {
      throw FormatError(fmt::format("a brace without its partner in \"{}\"", pattern));
    }
    // For "{1:N0}" this is "1:N0": index 1, format "N0". Without a colon, `colon` is the length of
    // the place and the format is empty.
    std::string_view place = pattern.substr(at + 1, end - at - 1);
    size_t colon = std::min(place.find(':'), place.size());
    auto index = ParseNumber<size_t>(place.substr(0, colon));
    if (!index || *index >= values.size()) {
      throw FormatError(fmt::format("no value for {{{}}} in \"{}\"", place, pattern));
    }
    // The value's text goes straight to the result and isn't scanned again, so braces inside it
    // stay as they are.
    text += values[*index].ToText(place.substr(std::min(colon + 1, place.size())));
    at = end;
  }
  return text;
}

std::tm UtcTime(int64_t utcMilliseconds) {
  // Rounding down matters before 1970: -1 ms belongs to second -1, 23:59:59, while plain division
  // would give second 0.
  std::time_t seconds = FloorDivide<int64_t>(utcMilliseconds, 1000);
  std::tm time{};
  gmtime_r(&seconds, &time);
  return time;
}

std::tm LocalTime(int64_t utcMilliseconds) {
  std::time_t seconds = FloorDivide<int64_t>(utcMilliseconds, 1000);
  std::tm time{};
  localtime_r(&seconds, &time);
  return time;
}

std::string FormatDate(const std::tm& time, std::string_view pattern) {
  // These two are short forms only when they are the whole pattern; within a longer one, d is the
  // day of the month.
  if (pattern == "d") pattern = "MM/dd/yyyy";
  if (pattern == "D") pattern = "dddd, dd MMMM yyyy";
  std::string text;
  bool quoted = false;
  for (size_t at = 0; at < pattern.size();) {
    char c = pattern[at];
    // Quotes switch literal text on and off and aren't written. An unclosed one keeps the rest of
    // the pattern literal.
    if (c == '\'') {
      quoted = !quoted;
      // Within quotes a backslash is an ordinary character. Outside, it is skipped and the next
      // character is written as it is, even a quote; one at the very end is written itself.
      ++at;
    } else if (quoted || (c == '\\' && at + 1 < pattern.size())) {
      at += quoted ? 0 : 1;
      text += pattern[at++];
    } else {
      size_t end = std::min(pattern.find_first_not_of(c, at), pattern.size());
      text += DatePart(time, c, end - at);
      at = end;
    }
  }
  return text;
}

}  // namespace engine
