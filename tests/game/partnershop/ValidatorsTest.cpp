/*
 * Tries form input against the partner's rules and formats card numbers and expiry dates. Expiry
 * depends on the current day, so the clock is set before the table runs. The table pairs each
 * accepted value with near misses, which shows where the limits lie: month and year, number of
 * digits, required or optional fields.
 */
#include "partnershop/Validators.h"

#include <gtest/gtest.h>

#include "core/Engine.h"

namespace casmora {
namespace {

TEST(Validators, TakeWhatThePartnerTakes) {
  Clock::SetUtc(1'797'336'000'000);  // a day in the middle of December 2026
  // A card is good through its own month, so 12/26 passes and 11/26 doesn't. The far end is
  // December five years on: 12/31 passes, 01/32 is too late. Card numbers may hold spaces or
  // hyphens, but the count of digits has to suit the brand.
  struct {
    const char *input, *value;
    bool isValid;
  } cases[] = {
      {"expiration", "12/26", true},
      {"expiration", "11/26", false},
      {"expiration", "12/31", true},
      {"expiration", "01/32", false},
      {"expiration", "1/28", false},
      {"expiration", "13/28", false},
      {"expiration", "", false},
      {"pan", "4111 1111 1111 1111", true},
      {"pan", "411111111111111", false},
      {"pan", "3411111111111111", false},
      {"pan", "2221000000000009", true},
      {"cvv", "1234", true},
      {"cvv", "12", false},
      {"cvv", "12a", false},
      {"phone", "", true},
      {"phone", "(254) 555-0100", true},
      {"phone", "555", false},
      {"pan", "4111-1111-1111-1111", true},
      {"email", "ann.o-hara@mail.example.com", true},
      {"email", "ann+home@miller.online", true},
      {"email", "ann@3m.com", true},
      {"email", "ann miller@example.com", false},
      {"email", "ann@example", false},
      {"email", "ann@@example.com", false},
      {"zip", "76701", true},
      {"zip", "76701-1234", true},
      {"zip", "7670", false},
      {"stateOrProvinceCode", "DC", true},
      {"stateOrProvinceCode", "tx", false},
      {"stateOrProvinceCode", "", false},
      {"street1", "\"A\" {1}\\", true},
      {"street1", "", false},
  };
  for (const auto& [input, value, isValid] : cases)
    EXPECT_EQ(Validators::IsValid(input, value), isValid) << input << ": " << value;
  // Without an @ there is nothing to find, and a search that tries each split again could take
  // very long over 5000 letters.
  const std::string endless(5000, 'a');
  EXPECT_FALSE(Validators::IsValid("email", endless)) << "and it comes to an end";
}

TEST(Validators, KnowTheBrandOfACard) {
  for (const auto& [number, brand] : {std::pair{"4111111111111111", "VISA"},
                                      {"5500000000000004", "MASTERCARD"},
                                      {"340000000000009", "AMEX"},
                                      {"6011000000000004", "DISCOVER"},
                                      {"1234567890123456", ""}})
    EXPECT_EQ(Validators::FindType(number), brand);
  // Old separators are dropped first, then the 15 digits are grouped by four from the left, which
  // leaves three at the end.
  EXPECT_EQ(InputFormatter::FormatCreditCard("34 0000-000000009"), "3400 0000 0000 009");
  EXPECT_EQ(InputFormatter::FormatExpiry("0728"), "07/28");
  // Formatting a finished date again changes nothing.
  EXPECT_EQ(InputFormatter::FormatExpiry("07/28"), "07/28");
}

}  // namespace
}  // namespace casmora
