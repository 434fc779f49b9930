#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace casmora {

// What the partner's shop takes in its forms.
namespace Validators {

bool IsValid(std::string_view inputName,
             std::string_view value);               // a field of Globals.h, and its trimmed text
std::string FindType(std::string_view cardNumber);  // "VISA"; empty for a number of no known brand

struct Expiry {
  int month = 0, year = 0;  // 7 and 2028
};
std::optional<Expiry> ReadExpiry(std::string_view typed);  // "07/28"

}  // namespace Validators

namespace InputFormatter {

std::string WithoutGaps(std::string_view text);        // neither blanks nor hyphens
std::string FormatCreditCard(std::string_view input);  // in groups of four
std::string FormatExpiry(std::string_view input);      // "0728" becomes "07/28"

}  // namespace InputFormatter

}  // namespace casmora
