/*
 * Checks number and date formats, the rounding helpers and the seeded random numbers. Tables of
 * cases hold a value, its format and the text expected. The marks for groups, decimals, money and
 * percent are global, so the test that changes them sets them back. Random is checked both for the
 * fixed results of a seed and for an even spread.
 */
#include "engine/base/Numbers.h"

#include <gtest/gtest.h>

#include "engine/base/NumberMarks.h"
#include "engine/base/Random.h"

namespace engine {
namespace {

TEST(Numbers, FormatsAsThePlayerReadsThem) {
  struct Case {
    FormatValue value;
    std::string_view format, text;
  };
  // Formats round a half up, as 2.5 gives 3, and a result of zero loses its minus, as -0.3 gives
  // 0. Under 0.# thousands stay ungrouped, so 999.999f gives 1000, and under #,### zero gives an
  // empty text.
  const Case cases[] = {
      {1234567, "N0", "1,234,567"},
      {-999, "N0", "-999"},
      {100, "N0", "100"},
      {-0.3, "N0", "0"},
      {2.5, "N0", "3"},
      {1234.56f, "N1", "1,234.6"},
      {999.95f, "N1", "1,000.0"},
      {16777217, "N0", "16,777,217"},
      {16777216.f, "N0", "16,777,216"},
      {0, "#,###", ""},
      {0.4f, "#,###", ""},
      {-1234, "#,###", "-1,234"},
      {0, "#,##0", "0"},
      {1.234f, "0.#", "1.2"},
      {999.999f, "0.#", "1000"},
      {0.15f, "0.#", "0.2"},
      {0.04, "0.#", "0"},
      {0.5f, "0.00", "0.50"},
      {7, "D3", "007"},
      {-1, "D3", "-001"},
      {0, "D2", "00"},
      {15, "X2", "0F"},
      {0.5f, "P0", "50%"},
      {0.07f, "P0", "7%"},
      {0, "P0", "0%"},
      {0.05f, "0.#%", "5%"},
      {0.125f, "0.#%", "12.5%"},
      {1234.5f, "C2", "$1,234.50"},
      {-3, "C2", "-$3.00"},
      {12345.67, "F1", "12345.7"},
      {100.f / 3, "", "33.33333"},
      {5.f, "", "5"},
      {std::numeric_limits<int64_t>::min(), "", "-9223372036854775808"},
      {std::numeric_limits<uint64_t>::max(), "N0", "18,446,744,073,709,551,615"},
      {NAN, "N0", "NaN"},
      {"Ann", "N0", "Ann"},
  };
  for (const Case& c : cases) EXPECT_EQ(FormatNumber(c.value, c.format), c.text) << c.format;
  for (const char* format : {"Q0", "N-1", "N9999999", "0x0"}) {
    EXPECT_THROW(FormatNumber(1, format), FormatError) << format;
  }
}

// What the game stores or sends has no format, or one for ids.
TEST(Numbers, FollowTheLanguageButNotInData) {
  SetNumberMarks({.group = ".", .decimal = ",", .money = "{0} $", .percent = "{0} %"});
  EXPECT_EQ(FormatNumber(-1234567.5, "N1"), "-1.234.567,5");
  EXPECT_EQ(FormatNumber(-1234.5, "C2"), "-1.234,50 $");
  EXPECT_EQ(FormatNumber(-0.125, "P1"), "-12,5 %");
  EXPECT_EQ(FormatText("{0:#,##0} {1:0.#}", {65412, 1.5}), "65.412 1,5");
  EXPECT_EQ(FormatText("{0} {1} {2:D3}", {65412, 1.5, 7}), "65412 1.5 007");
  // The default marks return, or later tests would read commas for points.
  SetNumberMarks({});
  EXPECT_EQ(FormatNumber(1234.5, "C2"), "$1,234.50");
}

TEST(Numbers, PlaceholdersFailCatchably) {
  EXPECT_EQ(FormatText("{0} of {1:N0} {{x}} {0}", {"Ann", 1500}), "Ann of 1,500 {x} Ann");
  for (const char* bad : {"{1}", "{", "}", "{x}", "{-1}", "{0:Q}", "{0"}) {
    EXPECT_THROW(FormatText(bad, {1}), FormatError) << bad;
  }
}

TEST(Numbers, RoundsHalvesToEvenAndDividesDown) {
  // Unlike in the formats, halves go to the even neighbour, and what does not fit an int64_t stops
  // at its limit.
  const std::pair<double, int64_t> cases[] = {{0.5, 0}, {1.5, 2}, {-2.5, -2}, {2.51, 3}, {1e300, INT64_MAX}};
  for (auto [value, rounded] : cases) EXPECT_EQ(RoundHalfEven(value), rounded);
  // Plain division would give 0 here, as it cuts toward zero.
  EXPECT_EQ(FloorDivide(-1, 3), -1);
  EXPECT_EQ(FloorDivide(-3, 3), -1);
  EXPECT_EQ(FloorDivide(5, 3), 1);
}

TEST(Numbers, Dates) {
  const std::tm time = UtcTime(1706713629000);  // Wednesday, 31 January 2024, 15:07:09
  EXPECT_EQ(FormatDate(time, "h:mm tt"), "3:07 PM");
  EXPECT_EQ(FormatDate(time, "dddd M/d"), "Wednesday 1/31");
  EXPECT_EQ(FormatDate(time, "d"), "01/31/2024");
  EXPECT_EQ(FormatDate(time, "D"), "Wednesday, 31 January 2024");
  EXPECT_EQ(FormatDate(time, "MM/dd/yyyy\\THH:mm:ss\\Z"), "01/31/2024T15:07:09Z");
  // Midnight is shown as 12 by h, and quoted letters are copied.
  EXPECT_EQ(FormatDate(UtcTime(0), "h 'hours' yy"), "12 hours 70");
}

TEST(Random, OneSeedGivesOneHouseOnEveryMachine) {
  Random random(42);
  EXPECT_EQ(random.Int(0, 1000000), 741564);
  EXPECT_FLOAT_EQ(random.Float(-1, 1), -0.68017924f);
  EXPECT_EQ(random.Int(5, 5), 5);
  // An empty or reversed range gives its first number.
  EXPECT_EQ(random.Int(5, -5), 5);
}

TEST(Random, ReachesAllOfItsRange) {
  Random random(7);
  int counts[6] = {};
  float sum = 0;
  for (int i = 0; i < 60000; ++i) {
    // The upper end is left out, so -3 to 2 fill the six counters.
    ++counts[random.Int(-3, 3) + 3];
    sum += random.Float();
  }
  for (int count : counts) EXPECT_NEAR(count, 10000, 400);
  EXPECT_NEAR(sum / 60000, 0.5f, 0.01f);
  // The span does not fit an int; the call must cope with it, whatever it returns.
  random.Int(INT_MIN, INT_MAX);
  // Seeds of neighbouring houses must not give neighbouring prices.
  float difference = 0;
  for (uint64_t seed = 0; seed < 1000; ++seed) {
    // Two independent numbers between 0 and 1 lie a third apart on average.
    difference += std::abs(Random(seed).Float() - Random(seed + 1).Float());
  }
  EXPECT_NEAR(difference / 1000, 1 / 3.f, 0.03f);
}

}  // namespace
}  // namespace engine
