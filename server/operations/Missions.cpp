#include "server/account/Missions.h"

#include "server/operations/Operations.h"

namespace server {
namespace {

// The main missions and the weekly set are the game's to count; the daily ones are ours, and are not told
// back: the game may have moved on meanwhile.
JSONObject UpdateAllMissions(Call& call) {
  JSONObject sent = call.Record("missionProgress"), stored = call.account.Section("missionProgress");
  stored.Set("tier", sent.Text("tier"));
  for (std::string_view list : {"unclaimed", "linearCurrent", "linearDone"}) {
    stored.Set(list, sent.Get<std::vector<std::string>>(list));
  }
  JSONObject week = sent.Object("weeklyMissions");
  if (week.IsArray("dailies") && week.Text("deadline") == stored.Object("weeklyMissions").Text("deadline")) {
    stored.Set("weeklyMissions", week);
  }
  return Success();
}

JSONObject RerollBonusMission(Call& call) {
  JSONObject answer = Success();
  RedrawBonusMission(call, call.request.Get<uint32_t>("missionIndex"));
  AddMissions(call, answer);
  return answer;
}

constexpr Operation kRows[] = {
    {"missions/updateAllMissions", Panel::Disconnect, UpdateAllMissions},
    {"missions/rerollBonusMission", Panel::Disconnect, RerollBonusMission},
};

}  // namespace

const Area kMissions(kRows);

}  // namespace server
