#pragma once
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "progression/Missions.h"
#include "progression/PersistentDailyMission.h"

namespace casmora {

// The missions of the player. The main ones follow each other in chains: tasks after the first sale, skills
// in three tiers, and ever more capital; the game counts them, and the progress record names them. The sets
// of the day and of the week are drawn and counted by the server.
class MissionManager : public Component {
 public:
  using Triggers = MissionTrigger;

  void SetMainTable(const JSONObject& table);
  void SetDailyTable(const JSONObject& table);
  void SetWeeklyTable(const JSONObject& table);
  void Setup();                                        // after the start: what is due by now
  void TakeProgress(const JSONObject& progress);       // that an answer has brought
  void TakeMissionProgress(const JSONObject& answer);  // of an answer that may bring some
  void SaveMissionProgressToCloud();

  void CheckMissionProgress(Triggers trigger, const std::string& skill = "", int64_t progress = 0);
  void CheckWeeklyMissionProgress(std::string_view landmark);

  // True when the mission is new; the caller saves it.
  bool GenerateTutorialMission(const std::string& id);
  bool GenerateLinearProgressMission(std::string_view type);  // "capital", "task" or "multipleHouse"

  std::vector<Mission> GetAllCurrentMission() const;
  std::vector<Mission> GetAllUnclaimedMissions() const;
  std::vector<MissionDaily> CurrentDailyMissions() const;
  std::vector<MissionDaily> CurrentWeeklyMissions() const;

  // Each is marked at once and comes back when the server refuses it.
  void ClaimMission(const std::string& entry);
  void DoClaimDailyMission(const std::string& id);
  void DoClaimWeeklyMission(const std::string& id);
  void DoClaimPersistentDailyMission(PersistentDailyMission::ID id);

  // Another one in its place, a few times a day.
  void RerollDailyMissions(const std::string& id);
  bool MayReroll() const;
  void RerollBonusMission(int missionIndex);

  bool RewardWaits() const;
  void AnnounceChange();  // to the menu and to the HUD's mark
  void MarkSeen();        // the player has looked at them
  Event<> changed;

  MissionProgress missionProgress;
  int changesUnderWay = 0;  // of the main missions, that the server has not confirmed
  std::vector<MissionCityMultiplierRow> missionCityMultipliers;
  std::set<std::string> activeMissionLandmarks;  // which a mission sends the player to

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  using DailyTable = std::map<std::string, DailyMissionRow>;

  std::optional<Mission> FindMission(const std::string& entry) const;
  std::vector<Mission> FindAll(const std::vector<std::string>& entries) const;
  bool Has(Mission::Kind kind) const;
  bool IsKnown(const std::string& id) const;  // has the player had it already?
  bool Add(const std::string& id, bool unlocked = false);
  bool Advance(Triggers trigger, const std::string& skill = "", int64_t progress = 0);
  bool IsComplete(const Mission& mission, Triggers trigger, const std::string& skill, int64_t progress);
  void Complete(const Mission& mission);

  bool GenerateMissions();
  bool GenerateTier1SkillMission();
  bool GenerateTier2SkillMissions();
  std::vector<std::string> Pool(std::string_view tier) const;  // that the player has not had yet

  static std::vector<MissionDaily> Join(const DailyMission& set, const DailyTable& table);
  void ClaimFromSet(DailyMission MissionProgress::*set, const std::string& id);
  int CountLevelsCovered(const Mission& mission) const;

  std::map<std::string, MissionRow> tableMission_;
  DailyTable tableDailyMission_, tableWeeklyMission_;
  bool isRerolling_ = false;
  std::optional<int> votesBefore_;  // sets that were done today when the voting mission began
  bool hasNews_ = false;            // that the player has not looked at
  uint64_t endOfDay_ = 0;           // when the server is asked for new sets
};

}  // namespace casmora
