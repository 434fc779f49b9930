/*
 * Turns numbers, durations and moments into texts in the player's language, reads and rewrites the
 * collection part of furniture names, recognises scenes and draws random numbers with a given sum.
 * All durations run through the table of units: LargestUnit finds where to start and Count gives
 * the share of each unit from there on. Nothing is stored here; the present time comes from
 * GameQueries and the wording from GameText.
 */
#include "core/GameUtility.h"

#include <array>
#include <cmath>
#include <ctime>

#include "core/GameConstants.h"
#include "core/GameQueries.h"
#include "core/GameText.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/scene/SceneLoader.h"

namespace casmora::GameUtility {
namespace {

using GameConstants::DayMS;
using GameConstants::HourMS;
using GameConstants::MinuteMS;

constexpr std::string_view kToolScenes[] = {"BuildTool", "NeighborhoodTool", "TableTool", "OfferSimulator"};
constexpr std::array<std::string_view, 6> kMiniGameScenes = {"PaintMixing",  "Carpentry",   "Concentration",
                                                             "JigsawPuzzle", "Landscaping", "Circuit"};

// `most` is the modulus in Count, and days have the largest possible one so that they don't wrap.
// The short text is put right behind the number, while the long text takes the number as its
// argument.
struct Unit {
  uint64_t ms;
  uint64_t most;  // of the next larger unit
  const char* shortText;
  const char* longText;
};

// From days to seconds.
constexpr std::array<Unit, 4> kUnits = {{
    {DayMS, UINT64_MAX, "days", "daysLong"},
    {HourMS, 24, "hours", "hoursLong"},
    {MinuteMS, 60, "minutes", "minutesLong"},
    {1000, 60, "seconds", "secondsLong"},
}};

// What is left for this unit after the larger ones, rounded down. 93,780,000 ms hold 26 whole
// hours, and 26 % 24 leaves 2 beside the 1 day; the 1563 minutes leave 3.
uint64_t Count(uint64_t ms, const Unit& unit) {
  return ms / unit.ms % unit.most;
}

// The largest unit of which there is one; seconds at least.
size_t LargestUnit(uint64_t ms) {
  // Stops at the last unit even if its count is 0, so a duration of 0 still yields a text.
  size_t unit = 0;
  while (unit + 1 < kUnits.size() && Count(ms, kUnits[unit]) == 0) ++unit;
  return unit;
}

// Takes up to `most` neighbouring units and keeps zeros: exactly two days with `most` at 2 give 2
// days and 0 hours.
std::string ShortUnits(uint64_t ms, size_t most) {
  std::vector<std::string> parts;
  for (size_t i = LargestUnit(ms); i < kUnits.size() && parts.size() < most; ++i) {
    parts.push_back(std::to_string(Count(ms, kUnits[i])) + GameText(kUnits[i].shortText));
  }
  return Join(parts, " ");
}

// The pattern is a text too, so each language can order day, month and year in its own way.
std::string Day(uint64_t moment) {
  return FormatDate(engine::LocalTime(static_cast<int64_t>(moment)), GameText("date_format"));
}

std::string TimeOfDay(uint64_t moment) {
  return FormatDate(engine::LocalTime(static_cast<int64_t>(moment)), GameText("time_format"));
}

// "_A_001": the collection that a piece of furniture belongs to.
std::string ReplaceCollectionParts(std::string_view name, std::string_view replacement) {
  constexpr size_t kLength = 6;
  // Accepts an underscore, a letter, digit or underscore, another underscore and three digits.
  // Near the end of a name substr returns less than six characters, which the size check turns
  // down.
  auto isPart = [](std::string_view text) {
    return text.size() == kLength && text[0] == '_' &&
           (std::isalnum(static_cast<unsigned char>(text[1])) || text[1] == '_') && text[2] == '_' &&
           text.find_first_not_of("0123456789", 3) == std::string_view::npos;
  };
  std::string result;
  // Copies one character at a time and jumps over a whole part when it meets one, so every
  // occurrence is replaced: "Chair_A_001_Blue" with an empty replacement becomes "Chair_Blue".
  for (size_t at = 0; at < name.size();) {
    bool found = isPart(name.substr(at, kLength));
    result += found ? replacement : name.substr(at, 1);
    at += found ? kLength : 1;
  }
  return result;
}

}  // namespace

// Compares the absolute value, so -1200 is shortened like 1200. The range is chosen before
// rounding.
std::string FormatNumber(float value) {
  if (std::abs(value) >= 1000000) return engine::FormatNumber(value / 1000000, "0.#") + "M";
  if (std::abs(value) >= 1000) return engine::FormatNumber(value / 1000, "0.#") + "K";
  return engine::FormatNumber(value, "0.#");
}

std::string FormatTime(uint64_t ms) {
  return ShortUnits(ms, 2);
}

std::string FormatTimeBriefly(uint64_t ms) {
  // Leaves out the second unit when it is 0, so 30 minutes stay alone. For seconds `next` is held
  // at the last unit, and the loop in ShortUnits ends there anyway.
  const size_t largest = LargestUnit(ms), next = std::min(largest + 1, kUnits.size() - 1);
  return ShortUnits(ms, Count(ms, kUnits[next]) == 0 ? 1 : 2);
}

std::string FormatTimeWithSeconds(uint64_t ms) {
  return ShortUnits(ms, kUnits.size());
}

std::string FormatTimeLong(uint64_t ms) {
  size_t largest = LargestUnit(ms);
  std::vector<std::string> parts;
  for (size_t i = largest; i < std::min(largest + 2, kUnits.size()); ++i) {
    uint64_t count = Count(ms, kUnits[i]);
    // Only a second unit of 0 is dropped. The first one stays, or 0 ms would give an empty text.
    if (count == 0 && i > largest) continue;
    parts.push_back(GameText(kUnits[i].longText, count));
  }
  return Join(parts, " ");
}

std::string FormatTimeRelativeSimple(uint64_t moment, bool showPreciseTodayTime) {
  uint64_t now = GameQueries::Get().currentTime();
  // Future moments are dealt with first, because the unsigned `now - moment` would wrap for them.
  if (moment > now) {
    return moment - now < DayMS ? TimeOfDay(moment) : Day(moment) + "  " + TimeOfDay(moment);
  }
  uint64_t ago = now - moment;
  if (ago >= 2 * DayMS) {
    return GameText("statusDaysAgo_detail", ago / DayMS);
  }
  // Counts 24 to 48 hours back and not by calendar day.
  if (ago >= DayMS) return GameText("statusYesterday_detail");
  if (showPreciseTodayTime) return TimeOfDay(moment);
  // The order of these checks sets the ranges: the text for hours gets 2 to 12, and the one for
  // minutes 2 to 59, since anything under two minutes is "just now".
  if (ago >= 13 * HourMS) return GameText("statusToday_detail");
  if (ago >= HourMS && ago < 2 * HourMS) return GameText("statusHourAgo_detail");
  if (ago >= HourMS) {
    return GameText("statusHoursAgo_detail", ago / HourMS);
  }
  if (ago < 2 * MinuteMS) return GameText("statusJustNow_detail");
  return GameText("statusMinsAgo_detail", ago / MinuteMS);
}

bool InBuildTool() {
  return std::ranges::find(kToolScenes, SceneLoader::ActiveScene()) != std::end(kToolScenes);
}

bool IsMiniGameScene(std::string_view sceneName) {
  return std::ranges::find(kMiniGameScenes, sceneName) != kMiniGameScenes.end();
}

bool IsRavurerInteriorScene(std::string_view sceneName) {
  return sceneName == "RavurerLandmarkInterior";
}

// Two decimal digits each for color and material, the rest for the collection: 20304 gives
// collection 2, material 3, color 4.
CollectionParts ExtractCollectionMaterialColor(int packed) {
  return {packed / 10000, packed % 10000 / 100, packed % 100};
}

// "Sofa_A_001" and "Sofa_B_002" both give "sofa", so variants of one piece share a name.
std::string GetFurnitureBaseName(std::string_view name) {
  return ToLower(ReplaceCollectionParts(name, ""));
}

// 64 comes just before 'A', so collection 3 gives "_C_003"; only 1 to 26 give letters. A name
// without a collection part comes back unchanged.
std::string GetCollectionFurnitureName(std::string_view name, int collection) {
  return ReplaceCollectionParts(name,
                                fmt::format("_{}_{:03}", static_cast<char>(64 + collection), collection));
}

std::vector<int> PickNumbersThatAddUp(int count, int total, int lowerBound, int upperBound) {
  // Sums from count * lowerBound to count * upperBound can be reached. A count of 0 with a total
  // of 0 passes and gives an empty list.
  if (count * upperBound < total || total < count * lowerBound || upperBound < lowerBound) {
    throw std::invalid_argument("Not possible to pick valid numbers.");
  }
  Random random;
  std::vector<int> numbers;
  for (int i = 0, left = total; i < count; ++i) {
    int others = count - 1 - i;
    // Each draw leaves a rest that the others can still make up. For 3 numbers from 1 to 5 with a
    // total of 10, the first may be 1 to 5; after a 1, the second must be 4 or 5; after a 4, the
    // last is 5.
    int lowest = std::max(lowerBound, left - others * upperBound);
    int highest = std::min(upperBound, left - others * lowerBound);
    numbers.push_back(random.Int(lowest, highest + 1));
    left -= numbers.back();
  }
  // The range of a number depends on those drawn before it, so without shuffling its position
  // would tell something about its size.
  random.Shuffle(numbers);
  return numbers;
}

}  // namespace casmora::GameUtility
