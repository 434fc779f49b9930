#include "progression/PersistentDailyMissionManager.h"

namespace casmora {

void PersistentDailyMissionManager::ParseServerJSON(const JSONObject& answer) {
  if (!answer.IsObject("missionProgress")) return;
  JSONObject progress = answer.Object("missionProgress");
  if (!progress.IsObject("persistentDailyMissions")) return;
  JSONObject today = progress.Object("persistentDailyMissions");
  deadline = today.Get<uint64_t>("deadline");
  streak = today.Get<int>("streak");
  if (!today.Has("persistentDailies")) return;
  persistentDailyMissions.clear();
  for (const JSONObject& item : today.Objects("persistentDailies")) {
    auto mission = ReadRecord<PersistentDailyMission>(item);
    persistentDailyMissions[mission.id] = mission;
  }
}

}  // namespace casmora
