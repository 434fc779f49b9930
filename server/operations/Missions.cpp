#include "server/account/Missions.h"

#include "server/operations/Operations.h"

namespace server {
namespace {

// The main missions are the game's to count. Ours are told only to a game that still shows yesterday's: it
// may have moved on meanwhile.
JSONObject UpdateAllMissions(Call& call) {
  JSONObject sent = call.Record("missionProgress"), stored = call.account.Section("missionProgress");
  stored.Set("tier", sent.Text("tier"));
  for (std::string_view list : {"unclaimed", "linearCurrent", "linearDone"}) {
    auto ids = sent.Get<std::vector<std::string>>(list);
    if (list == "unclaimed")
      std::erase_if(ids, [&](const std::string& id) { return IsPaid(call.account, id); });
    stored.Set(list, ids);
  }
  TakeVisits(call, sent.Object("weeklyMissions"));
  JSONObject answer = Success();
  if (sent.Object("dailyMission").Text("deadline") != stored.Object("dailyMission").Text("deadline")) {
    AddMissions(call, answer);
    answer.Set("voteData", call.account.Section("voteData"));
  }
  return answer;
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
