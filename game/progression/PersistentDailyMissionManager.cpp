/*
 * Reads the daily goals from two JSON sources and answers questions about them. The title data
 * gives amounts and quantities for a goal, while the server's answer gives the deadline, the
 * streak and the player's own missions. Both end in public maps keyed by ID. Lookups by streak,
 * house level or city go through AtOrLast, so short tables serve high levels too. Names that are
 * no known ID are skipped in both sources.
 */
#include "progression/PersistentDailyMissionManager.h"

#include <algorithm>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "hub/PlayerProgress.h"
#include "progression/MissionManager.h"

namespace casmora {
namespace {

using Feature = GameConstants::Feature;
using TitleData = PersistentDailyMissionTitleData;

// Place 7 in a list of three gives the third entry, and place -1 the first. An empty list gives
// T(), so an empty row inside a nested table ends as 0.
template <typename T>
T AtOrLast(const std::vector<T>& list, int place) {
  if (list.empty()) return T();
  return list[std::min(static_cast<size_t>(std::max(place, 0)), list.size() - 1)];
}

// A table has one number, or a list when it is scaled.
std::vector<int> Numbers(const JSONValue& value) {
  if (value.GetKind() != JSONValue::Kind::Array) return {value.As<int>()};
  return value.As<std::vector<int>>();
}

}  // namespace

TitleData::Reward::Reward(const JSONObject& row) {
  type = ParseEnum<PersistentDailyMission::RewardType>(row.Text("type")).value_or(type);
  auto amount = row.Get<JSONValue>("amount");
  // An amount that isn't scaled becomes a table of one by one, so Amount needs no case of its own
  // for it.
  if (!row.Get<bool>("scaled")) {
    amounts = {{amount.As<int>()}};
    return;
  }
  for (const JSONValue& byLevel : amount.Items()) amounts.push_back(Numbers(byLevel));
}

// With amounts {{5, 10}, {20}}, streak 4 picks the last row and house level 1 its last entry: 20.
int TitleData::Reward::Amount(int streak, int houseLevel) const {
  return AtOrLast(AtOrLast(amounts, streak), houseLevel);
}

TitleData::PersistentDailyMissionTitleData(const JSONObject& row)
    : reward(row.Object("reward")),
      quantities(Numbers(row.Object("requirement").Get<JSONValue>("quantity"))) {
  if (row.Has("secondaryReward")) secondaryReward.emplace(row.Object("secondaryReward"));
}

int TitleData::Quantity(int city) const {
  return AtOrLast(quantities, city);
}

void PersistentDailyMissionManager::ParseTitleDataJSON(const JSONObject& catalogue) {
  persistentDailyMissionsTitleData.clear();
  for (const std::string& name : catalogue.Names()) {
    auto id = ParseEnum<ID>(name);
    // The try is inside the loop, so a malformed entry is logged and left out while the others
    // still load.
    try {
      if (id) persistentDailyMissionsTitleData.emplace(*id, TitleData(catalogue.Object(name)));
    } catch (const JSONError& mistake) {
      log::Error("Daily mission {}: {}", name, mistake.what());
    }
  }
}

void PersistentDailyMissionManager::ParseServerJSON(const JSONObject& answer) {
  if (!answer.IsObject("missionProgress")) return;
  JSONObject progress = answer.Object("missionProgress");
  if (!progress.IsObject("persistentDailyMissions")) return;
  JSONObject today = progress.Object("persistentDailyMissions");
  deadline = today.Get<uint64_t>("deadline");
  streak = today.Get<int>("streak");
  // The list is replaced as a whole, but only when the answer brings one. Deadline and streak are
  // taken even without it.
  if (today.Has("persistentDailies")) {
    persistentDailyMissions.clear();
    for (const JSONObject& item : today.Objects("persistentDailies")) {
      // Checked before the record is read, since a mission's id starts as DLY00001 and that is a
      // real key.
      if (!ParseEnum<ID>(item.Text("id"))) continue;
      auto mission = ReadRecord<PersistentDailyMission>(item);
      persistentDailyMissions[mission.id] = mission;
    }
  }
  if (GameRuns()) The<MissionManager>().AnnounceChange();
}

bool PersistentDailyMissionManager::IsLinkedFeatureUnlocked(ID id) {
  static const std::map<ID, Feature> kLinkedFeatures = {{ID::DLY00001, Feature::renovationStation},
                                                        {ID::DLY00004, Feature::pollingPlace},
                                                        {ID::DLY00006, Feature::dailyGifts},
                                                        {ID::DLY00010, Feature::dailyGifts},
                                                        {ID::DLY00011, Feature::dailyGifts}};
  // This one has a check of its own and no entry in the table. An ID that is in neither place
  // depends on no feature and counts as unlocked.
  if (id == ID::DLY00005) return PlayerProgress::IsShowcaseFeatureUnlocked();
  auto feature = kLinkedFeatures.find(id);
  return feature == kLinkedFeatures.end() || PlayerProgress::IsFeatureUnlocked(feature->second);
}

}  // namespace casmora
