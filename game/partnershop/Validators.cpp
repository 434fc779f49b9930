/*
 * Checks what is typed into the checkout forms and brings card numbers and expiry dates into their
 * usual shape. IsValid picks a check by the name of the input, and most of these checks match the
 * text against a pattern compiled once, at its first use. Card numbers lose their gaps before they
 * are compared with the brands, while expiry dates are parsed by ReadExpiry and then held against
 * today's date. The formatters don't validate anything: they only move separators.
 */
#include "partnershop/Validators.h"

// Must come before the include: it makes the plain pcre2 names stand for the 8-bit functions,
// which fit char text.
#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

#include <algorithm>
#include <ctime>
#include <memory>

#include "core/Engine.h"
#include "partnershop/Globals.h"

namespace casmora {
namespace {

// Digits and letters of any script count.
class Pattern {
 public:
  explicit Pattern(const char* text) {
    int error = 0;
    size_t place = 0;
    // DOLLAR_ENDONLY keeps $ from matching before a final line break. UCP widens \d and \s but not
    // [0-9], which stays with the ten plain digits.
    code_.reset(pcre2_compile(reinterpret_cast<PCRE2_SPTR>(text), PCRE2_ZERO_TERMINATED,
                              PCRE2_UTF | PCRE2_UCP | PCRE2_DOLLAR_ENDONLY, &error, &place, nullptr));
    // A bad pattern is a mistake in the program and shows up when the pattern is first used.
    if (!code_) throw std::logic_error(fmt::format("{} is no pattern, at {}", text, place));
    pcre2_set_match_limit(limits_.get(), kLimit);
  }

  bool Matches(std::string_view value) const {
    // 0 is a match too: found_ has room for one pair, and pcre2 returns 0 when a pattern with
    // groups needs more. Negative results cover no match, broken UTF-8 and the limit alike. Since
    // found_ is written each time, two threads must not share a Pattern.
    return pcre2_match(code_.get(), reinterpret_cast<PCRE2_SPTR>(value.data()), value.size(), 0, 0,
                       found_.get(), limits_.get()) >= 0;
  }

 private:
  static constexpr uint32_t kLimit = 100'000;  // a text made to take for ever is no valid one

  // Turns a pcre2 free function into a deleter without any state.
  template <auto free>
  struct Free {
    void operator()(auto* thing) const { free(thing); }
  };
  std::unique_ptr<pcre2_code, Free<pcre2_code_free>> code_;
  std::unique_ptr<pcre2_match_context, Free<pcre2_match_context_free>> limits_{
      pcre2_match_context_create(nullptr)};
  std::unique_ptr<pcre2_match_data, Free<pcre2_match_data_free>> found_{pcre2_match_data_create(1, nullptr)};
};

struct Brand {
  const char* name;
  Pattern pattern;
};

const std::vector<Brand>& Brands() {
  static const std::vector<Brand> brands = [] {
    std::vector<Brand> list;
    // 13 or 16 digits.
    list.push_back({"VISA", Pattern("^4[0-9]{12}(?:[0-9]{3})?$")});
    // 16 digits that begin with 51 to 55 or with 2221 to 2720; the alternatives spell out that
    // second range piece by piece.
    list.push_back(
        {"MASTERCARD",
         Pattern("^(?:5[1-5][0-9]{2}|222[1-9]|22[3-9][0-9]|2[3-6][0-9]{2}|27[01][0-9]|2720)[0-9]{12}$")});
    // 15 digits that begin with 34 or 37.
    list.push_back({"AMEX", Pattern("^3[47][0-9]{13}$")});
    list.push_back({"DISCOVER", Pattern("^6(?:011|5[0-9]{2})[0-9]{12}$")});
    return list;
  }();
  return brands;
}

// Only the post knows whether there is such an address. This finds what was left out.
bool ValidEmail(std::string_view value) {
  static const Pattern pattern(R"(^[^\s@]+@[^\s@]+\.[^\s@]+$)");
  return pattern.Matches(value);
}

bool ValidZip(std::string_view value) {
  // Takes 12345, 12345-6789 and 12345 6789.
  static const Pattern pattern(R"(^\d{5}(?:[-\s]\d{4})?$)");
  return pattern.Matches(value);
}

bool ValidPhone(std::string_view value) {
  static const Pattern pattern(
      R"(^\s*(?:\+?(\d{1,3}))?[-. (]*(\d{3})[-. )]*(\d{3})[-. ]*(\d{4})(?: *x(\d+))?\s*$)");
  // The phone number may be left out, unlike the other inputs.
  return value.empty() || pattern.Matches(value);
}

bool ValidState(std::string_view value) {
  return std::ranges::find(Globals::StatesAbbrList, value) != Globals::StatesAbbrList.end();
}

bool ValidCreditCard(std::string_view value) {
  // Typed or formatted numbers contain blanks, which the brand patterns don't allow.
  std::string number = InputFormatter::WithoutGaps(value);
  return !Validators::FindType(number).empty();
}

// To the end of its month, and for five years at most.
bool ValidExpiration(std::string_view value) {
  constexpr int kLongest = 5;
  const auto expiry = Validators::ReadExpiry(value);
  if (!expiry) return false;
  const std::time_t now = Clock::UtcMilliseconds() / 1000;
  std::tm today{};
  localtime_r(&now, &today);
  const int years = expiry->year - (today.tm_year + 1900);
  // tm_mon counts from 0 and the card's month from 1, so the current month still passes: in July
  // tm_mon is 6, and 07 is valid while 06 is not. In 2027 a card may run to the end of 2032.
  return years <= kLongest && (years > 0 || (years == 0 && expiry->month > today.tm_mon));
}

bool ValidCVV(std::string_view value) {
  const bool isNumber = std::ranges::all_of(value, [](char c) { return c >= '0' && c <= '9'; });
  // The length also turns away an empty text, which all_of lets through.
  return isNumber && (value.size() == 3 || value.size() == 4);
}

}  // namespace

bool Validators::IsValid(std::string_view inputName, std::string_view value) {
  struct Rule {
    std::string_view input;
    bool (*isValid)(std::string_view);
  };
  static constexpr Rule kRules[] = {{Globals::Input_Credit_Card_CVV, ValidCVV},
                                    {Globals::Input_Credit_Card_Number, ValidCreditCard},
                                    {Globals::Input_Credit_Card_Expiration_Date, ValidExpiration},
                                    {Globals::Input_Phone, ValidPhone},
                                    {Globals::Input_Email, ValidEmail},
                                    {Globals::Input_Zipcode, ValidZip},
                                    {Globals::Input_State, ValidState}};
  const auto* rule = std::ranges::find(kRules, inputName, &Rule::input);
  // An input without a rule of its own just has to be filled in.
  return rule == std::end(kRules) ? !value.empty() : rule->isValid(value);
}

std::string Validators::FindType(std::string_view cardNumber) {
  // Expects a number without gaps. The brands begin with different digits, so their order doesn't
  // matter.
  for (const Brand& brand : Brands())
    if (brand.pattern.Matches(cardNumber)) return brand.name;
  return "";
}

std::optional<Validators::Expiry> Validators::ReadExpiry(std::string_view typed) {
  static const Pattern pattern(R"(^(0[1-9]|1[0-2])\/([0-9]{2})$)");
  if (!pattern.Matches(typed)) return std::nullopt;
  // The pattern guarantees single-byte digits at fixed places: in 07/28 the month starts at 0 and
  // the year at 3, which gives 7 and 2028.
  auto number = [typed](size_t at) { return (typed[at] - '0') * 10 + typed[at + 1] - '0'; };
  return Expiry{number(0), 2000 + number(3)};
}

std::string InputFormatter::WithoutGaps(std::string_view text) {
  std::string kept;
  kept.reserve(text.size());
  std::ranges::copy_if(text, std::back_inserter(kept), [](char c) { return c != ' ' && c != '-'; });
  return kept;
}

std::string InputFormatter::FormatCreditCard(std::string_view input) {
  constexpr size_t kGroup = 4;
  const std::string digits = WithoutGaps(input);
  std::string groups;
  groups.reserve(digits.size() + digits.size() / kGroup);
  for (size_t i = 0; i < digits.size(); ++i) {
    groups += digits[i];
    // The blank follows as soon as a group is full, even at the end: 41111 becomes "4111 1", and
    // 4111 gets a blank behind it.
    if (i % kGroup == kGroup - 1) groups += ' ';
  }
  return groups;
}

std::string InputFormatter::FormatExpiry(std::string_view input) {
  constexpr size_t kMonth = 2, kDigits = 4;
  const std::string date = WithoutGaps(input);
  // Half-typed dates pass through unchanged, as does 07/2, which has four characters but already
  // its slash.
  if (date.size() != kDigits || date.find('/') != std::string::npos) return date;
  return date.substr(0, kMonth) + '/' + date.substr(kMonth);
}

}  // namespace casmora
