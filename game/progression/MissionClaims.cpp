// What missions pay. The server has the last word on it.
#include <algorithm>

#include "backend/OperationLog.h"
#include "backend/operations/Account.h"
#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Balances.h"
#include "liveops/Analytics.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ReputationManager.h"
#include "showcase/VotingManager.h"

namespace casmora {
namespace {

constexpr int kRerollsADay = 3;

}  // namespace

void MissionManager::ClaimMission(const std::string& entry) {
  auto mission = FindMission(entry);
  // The entry leaves the list before the server is asked, so a second claim finds nothing to erase
  // and ends here. An unknown mission returns before the list is touched.
  if (!mission || std::erase(missionProgress.unclaimed, entry) == 0) return;
  ++changesUnderWay;
  CloudStorageDataManager::CM_GrantMissionReward(entry, CountLevelsCovered(*mission),
                                                 WhileAlive(this, [this] { --changesUnderWay; }),
                                                 WhileAlive(this, [this, entry](const std::string& why) {
                                                   log::Error("Failed to complete mission: {}", why);
                                                   --changesUnderWay;
                                                   // A refused claim can be made again, but it comes
                                                   // back at the end of the list and not in its old
                                                   // place.
                                                   missionProgress.unclaimed.push_back(entry);
                                                   AnnounceChange();
                                                 }));
  // Listeners hear of the claim at once, without waiting for the answer. A refusal announces a
  // second change.
  AnnounceChange();
}

// How many steps of the capital chain behind this one the player's money reaches already; −1 when it doesn't
// reach this one any more.
int MissionManager::CountLevelsCovered(const Mission& mission) const {
  if (mission.kind != Mission::Kind::Capital) return 0;
  // It starts at −1 because this mission itself is the first step counted. With thresholds of 100,
  // 500 and 1000 and a capital of 600 the count goes to 0, then 1, and stops at 1000. With 50 it
  // stays −1. The rows must follow one another by rising threshold, as the first one out of reach
  // or unreadable ends the walk.
  int covered = -1;
  for (auto step = tableMission_.find(mission.row.id);
       step != tableMission_.end() && step->first.starts_with("CAPI"); ++step) {
    auto threshold = ParseNumber<int64_t>(step->second.threshold);
    if (!threshold || Balances::OwnCapital() < *threshold) break;
    ++covered;
  }
  return covered;
}

void MissionManager::ClaimFromSet(DailyMission MissionProgress::*set, const std::string& id) {
  // One function marks and unmarks. mark(true) takes an entry that waits for its claim and
  // completes it, mark(false) finds it claimed and puts it back. The entry is sought by id each
  // time, because the list may have changed by the time the answer comes. False means that nothing
  // matched.
  auto mark = [this, set, id](bool isPaid) {
    for (DailyMissionProgress& entry : (missionProgress.*set).dailyMissionProgress) {
      if (entry.id != id || entry.unclaimed != isPaid) continue;
      entry.unclaimed = !isPaid;
      entry.completed = isPaid;
      return true;
    }
    return false;
  };
  // An unknown id or a mission already claimed sends no request.
  if (!mark(true)) return;
  auto refused = WhileAlive(this, [this, mark](const std::string&) {
    log::Error("Failed to complete mission");
    mark(false);
    AnnounceChange();
  });
  // The member pointer also tells which request to send: whatever isn't the daily set goes out as
  // weekly.
  if (set == &MissionProgress::dailyMission) {
    CloudStorageDataManager::CM_GrantDailyMissionReward(id, {}, refused);
  } else {
    CloudStorageDataManager::CM_GrantWeeklyMissionReward(id, {}, refused);
  }
  AnnounceChange();
}

void MissionManager::DoClaimDailyMission(const std::string& id) {
  ClaimFromSet(&MissionProgress::dailyMission, id);
}

void MissionManager::DoClaimWeeklyMission(const std::string& id) {
  ClaimFromSet(&MissionProgress::weeklyMission, id);
}

void MissionManager::DoClaimPersistentDailyMission(PersistentDailyMission::ID id) {
  auto& missions = The<PersistentDailyMissionManager>().persistentDailyMissions;
  auto mission = missions.find(id);
  if (mission == missions.end() || !mission->second.unclaimed) return;
  mission->second.unclaimed = false;
  mission->second.completed = true;
  auto refused = WhileAlive(this, [this, id](const std::string&) {
    log::Error("Failed to complete mission");
    // Looked up again by id, since the iterator from above may no longer be valid when the answer
    // arrives.
    PersistentDailyMission& open = The<PersistentDailyMissionManager>().persistentDailyMissions[id];
    open.unclaimed = true;
    open.completed = false;
    AnnounceChange();
  });
  VotingManager& votes = The<VotingManager>();
  if (id == PersistentDailyMission::ID::DLY00004 && !votes.dailyVoteSetRewardCollected) {
    // The polling place pays it, with its own reward for the day.
    votes.CollectDailyVoteSetReward({}, [&votes, refused] {
      // This callback brings no error, so the flag tells the outcome: if it is still unset, the
      // claim is taken back. The empty text does no harm, because refused ignores its argument.
      if (!votes.dailyVoteSetRewardCollected) refused("");
    });
  } else {
    auto takeClout = [](const JSONObject& answer) {
      if (answer.Has("reputationPoints"))
        The<ReputationManager>().ChangeReputation(answer.Get<int64_t>("reputationPoints"));
    };
    // The name of the enumerator is what the server receives, so renaming one changes the request.
    CloudStorageDataManager::CM_GrantPersistentDailyMissionReward(std::string(EnumName(id)), takeClout,
                                                                  refused);
  }
  AnnounceChange();
}

void MissionManager::RerollDailyMissions(const std::string& id) {
  const auto& entries = missionProgress.dailyMission.dailyMissionProgress;
  // The request wants a position and not an id: a mission in third place is sent as 2. An unknown
  // id, used-up rerolls or a reroll still under way leave everything as it is.
  auto entry = std::ranges::find(entries, id, &DailyMissionProgress::id);
  if (entry != entries.end() && MayReroll() && !isRerolling_)
    RerollBonusMission(static_cast<int>(entry - entries.begin()));
}

bool MissionManager::MayReroll() const {
  // Counts of 0, 1 and 2 still allow a reroll, 3 doesn't.
  return missionProgress.dailyMission.rerollCount < kRerollsADay;
}

void MissionManager::SaveMissionProgressToCloud() {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  ++changesUnderWay;
  CloudStorageDataManager::CM_UpdateUserMissionProgress(
      WriteRecord(missionProgress),
      [self = Ref(this)](const JSONObject& answer) {
        if (!self) return;
        // Success and failure both take back the one added before the request, or the count would
        // stay up.
        --self->changesUnderWay;
        self->TakeMissionProgress(answer);  // once more, now with the main missions
        if (answer.Has("voteData")) The<VotingManager>().SetupVoteData(answer.Object("voteData"));
        LogSuccess();
      },
      [self = Ref(this)](const std::string& error) {
        if (self) --self->changesUnderWay;
        LogFailure(error);
      });
}

void MissionManager::RerollBonusMission(int missionIndex) {
  // It blocks further rerolls until the answer, and so both callbacks have to clear it. The index
  // isn't checked here and must belong to an existing mission.
  isRerolling_ = true;
  CloudStorageDataManager::CM_RerollBonusMission(
      missionIndex,
      [self = Ref(this),
       id = missionProgress.dailyMission.dailyMissionProgress[missionIndex].id](const JSONObject&) {
        // The id was copied before the request, so the reroll is reported under the old mission,
        // even if the manager is gone by now.
        Analytics::LogProductAnalyticsEvent("mission_reroll", "ID", id);
        Analytics::LogDesignEvent("missions:reroll:" + id);
        Analytics::SendFactsEvent("mission_reroll", id);
        if (self) self->isRerolling_ = false;
        LogSuccess();
      },
      [self = Ref(this)](const std::string& error) {
        if (self) self->isRerolling_ = false;
        LogFailure(error);
      });
}

void MissionManager::TakeMissionProgress(const JSONObject& answer) {
  // The persistent missions are read from the whole answer, even when it has no missionProgress.
  The<PersistentDailyMissionManager>().ParseServerJSON(answer);
  if (answer.IsObject("missionProgress")) TakeProgress(answer.Object("missionProgress"));
}

}  // namespace casmora
