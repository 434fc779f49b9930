/*
 * Works out what a mission is, how the progress record names it, which text it shows and what it
 * pays. Main missions draw all this from their row and the unlocked mark; those of the day and the
 * week join their row with the server's state. Rewards also need the city multipliers held by
 * MissionManager, and while that list is empty they are the plain amounts of the row.
 */
#include "progression/Missions.h"

#include <cmath>

#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "progression/MissionManager.h"

namespace casmora {
namespace {

constexpr auto kMissions = GameTexts::GameTextType::missions;

}  // namespace

int DailyMissionRow::MinQuantity() const {
  auto lowest = quantityRange.empty() ? std::nullopt : ParseNumber<int>(quantityRange[0]);
  // Never below 1, because CalculateReward divides by it.
  return std::max(1, lowest.value_or(1));
}

std::optional<Mission::Kind> Mission::KindOf(std::string_view id) {
  constexpr std::string_view kKinds[] = {"SK0", "SK1", "SK2", "CAP", "TAS", "MUL", "TUT", "VOT", "SUB"};
  auto found = std::ranges::find(kKinds, id.substr(0, 3));
  if (found == std::end(kKinds) || id.size() < kIdLength) return std::nullopt;
  // The position in kKinds is the value of Kind, so both must keep the same order: CAP stands at
  // 3, as Capital does.
  return static_cast<Kind>(found - kKinds);
}

std::string Mission::Entry() const {
  if (!IsOfSkill()) return row.id;
  // FindMission reads this letter back.
  return row.id + (unlocked ? 'U' : 'R');
}

// What a skill mission asks for stands on both sides of a line: to learn it, and to use it.
std::string Mission::Text(std::string_view part) const {
  std::string key = fmt::format("{}{}", row.id, part);
  std::vector<std::string> texts = Split(GameTexts::GetTextStatic(key, "", kMissions), "|");
  // The part before the line is for learning, the one behind it for using. Missions that are not
  // of a skill take the first part; a text without the wanted part gives a warning and an empty
  // string.
  size_t wanted = IsOfSkill() && !unlocked ? 1 : 0;
  if (wanted < texts.size()) return texts[wanted];
  log::Warning("Missing Descriptions in Mission {}", row.id);
  return "";
}

std::string_view MissionDaily::LandmarkOf(std::string_view id) {
  constexpr std::pair<std::string_view, std::string_view> kLandmarks[] = {
      {"HEB", "HEB"}, {"WAL", "Ravurer"}, {"SAM", "Sams_Club"}};
  for (const auto& [kind, landmark] : kLandmarks) {
    if (id.starts_with(kind)) return landmark;
  }
  return "";
}

std::string MissionDaily::Description() const {
  std::string text = GameTexts::GetTextStatic(row.id + "_description", "", kMissions, state.target);
  const auto& cities = Cities::cityNameIds;
  // Without a city, or with one beyond the list, the text stands alone.
  if (state.citySelect < 0 || static_cast<size_t>(state.citySelect) >= cities.size()) return text;
  auto city = static_cast<size_t>(state.citySelect);
  return GameText("missionInCity", text, GameText(cities[city]));
}

std::string MissionDaily::FullDescription() const {
  const int left = state.target - state.progress;
  // Once the target is reached, nothing is left to name and the whole target is shown.
  return GameTexts::GetTextStatic(row.id + "_full_description", "", kMissions, left > 0 ? left : state.target);
}

int MissionDaily::CalculateReward(bool hearts) const {
  const auto& cities = The<MissionManager>().missionCityMultipliers;
  auto reward = static_cast<float>(hearts ? row.hearts : row.capital);
  if (IsVisit() || cities.empty()) return static_cast<int>(reward);
  if (row.id.starts_with("RTH")) reward *= hearts ? row.multiplier : cities[0].quantityMultiplier;
  if (!row.id.starts_with("CAP")) {
    int least = row.MinQuantity();
    // Grows with the target: at a least of 2, a target of 6 gives (6 - 2) / 2 + 1 = 3 times the
    // amount.
    reward *= static_cast<float>(state.target - least) / static_cast<float>(least) + 1;
  }
  if (state.citySelect >= 0) {
    // Cities beyond the table are paid like its last row.
    auto city = std::min(static_cast<size_t>(state.citySelect), cities.size() - 1);
    reward *= cities[city].cityBasedMultiplier;
  }
  // Rounded up once, at the end: 5 hearts times 3 in a city with 1.5 make 22.5, paid as 23.
  return static_cast<int>(std::ceil(reward));
}

}  // namespace casmora
