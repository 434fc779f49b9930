/*
 * Reads two tables from the title data, each with a list of values by city, and picks the entry
 * for the player's present city by the number of houses sold. SetupTitleData fills them; until
 * then the getters return their defaults, 1 and false.
 */
#include "renovation/OnboardingRenovationTimerModifier.h"

#include "core/Cities.h"
#include "core/Engine.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleData.h"

namespace casmora::OnboardingRenovationTimerModifier {
namespace {

template <typename T>
using ByCity = std::map<std::string, std::vector<T>>;

ByCity<float> modifierDictionary;
ByCity<bool> overrideTimers;

template <typename T>
ByCity<T> Read(const char* key) {
  ByCity<T> table;
  JSONObject cities = ReadTitleData(key);
  for (const std::string& city : cities.Names()) table[city] = cities.Get<std::vector<T>>(city);
  return table;
}

template <typename T>
T Present(const ByCity<T>& table, T otherwise) {
  auto city = table.find(Cities::cityNameIds.at(static_cast<size_t>(PlayerProgress::HouseLvlClamped())));
  // The check for an empty list also keeps size() - 1 below from wrapping around.
  if (city == table.end() || city->second.empty()) return otherwise;
  // Three entries and five sold houses: min(5, 2) takes the last.
  return city->second[std::min(SoldHouses().size(), city->second.size() - 1)];
}

}  // namespace

void SetupTitleData() {
  modifierDictionary = Read<float>("TimersModifier");
  overrideTimers = Read<bool>("OverrideTimers");
}

float GetMultiplier() {
  return Present(modifierDictionary, 1.0f);
}

bool IsOverrideTimer() {
  return Present(overrideTimers, false);
}

}  // namespace casmora::OnboardingRenovationTimerModifier
