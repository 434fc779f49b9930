#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "data/HouseData.h"
#include "data/SkillColor.h"
#include "data/Template.h"
#include "liveops/RenovationAnalytics.h"
#include "renovation/Jobs.h"
#include "renovation/RenovationChecklist.h"
#include "renovation/SkillProgress.h"

namespace casmora {

namespace CloudStorageDataManager {
struct Job;
}

struct Ability;
struct SkillTreeRow;

// The contractors' jobs. Each contractor has a slot in the house, empty or busy with one job. A job is paid
// for when it starts. When its time is over it waits until the player collects it, which changes the house
// and teaches him the skill. All deeds are done here at once and then reported to the server.
class RenovationManager : public Component, public JobEvents {
 public:
  RenovationManager();
  ~RenovationManager() override;

  // ---- Start. The price and the designers' time are the AppraiseManager's. When it can't begin the player
  // is told why: false. With a slot the job in it is replaced, else the first free one is taken.
  bool SetRenovation(const IRenovation& choice, int cost, int softCost, int seconds, int overrideSlot,
                     RenovationAnalytics analytics);
  uint64_t GetJobDuration(int seconds) const;  // in ms, with what speeds up jobs now

  // ---- Collect. False when there is nothing to collect, or when a squad partner has started the job.
  bool CollectRenovation(int slot);
  bool IsFinished(int slot) const;
  // The hub looks after each slot now and then; true when a job was collected.
  bool CheckRenovations(const HousePtr& house, int slot);
  void CancelRenovation(int slot);  // one that can't be shown in its house

  // ---- Finish early. False without enough hearts, which the player has been told.
  using Rush = JobRush;
  bool RushRenovation(int slot, bool fromChecklist = false);
  void AdRushRenovation(int slot, int houseLvl);
  void RavurerRushRenovation(int slot);  // the partner's, then a cooldown

  uint64_t TimeSavedByAdvert(int houseLvl) const;  // in ms

  // ---- Questions about the slots of the present house; -1: none
  static JobPtr FindJob(int slot);  // null when the slot is empty
  int GetEarliestDeadlineWorker() const;
  int GetLatestDeadlineWorker() const;
  int FindFirstContractorIndexHavingJobFinished() const;
  void DoQuickGoToRoomWithPendingFinishedJob() const;
  bool RenovationReadyToCollect() const;
  void SetRenovationReadyToCollect(bool ready);
  void ShowNotEnoughWorkers() const;  // all are busy, or a finished job waits

  // ---- Skills that jobs teach. An ability is a skill with a level, "PAM01003".
  RequiredExp GetRequiredExp(const std::string& ability) const;
  void UnlockNewTree(const std::string& skill, const JSONObject& row);  // a skill that came as a reward
  void ParseTitleDataJSON(const JSONObject& table);
  void UpdateScheduleRenovationNotfication();  // reminders of finished jobs

  RenovationChecklist checklist;
  std::map<int, int> tableAdRushRenovation;  // city, from 1 → milliseconds that an advert saves
  int lastStartedRenovationIndex = -1;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  using SlotAddress = CloudStorageDataManager::Job;
  // What a collected job has brought, for the server.
  struct GainExpData {
    int predictedGain = 0;  // in the price of the house
    std::string updateSkillName;
    std::vector<std::string> unlockedSkillNames;
  };

  static SlotAddress AddressOf(const HouseDataInstance& house, int slot, const RenovationInProgress& job);
  int ChooseSlot(const HousePtr& house, int overrideSlot);
  bool CanPay(int cost, int softCost) const;
  static void Pay(HouseDataInstance& house, int cost, int softCost);

  void Collect(const HousePtr& house, int slot, const Template& layout);
  void ApplyToHouse(HouseDataInstance& house, const RenovationInProgress& job, const Template& layout);
  void ReportCollection(const HousePtr& house, const SlotAddress& slot, const GainExpData& gained,
                        bool inCheckList);
  void TakeCollectionAnswer(const JSONObject& answer, const HousePtr& house);
  void TakeCollectionBack(const JSONObject& answer);

  void TellOfRush(int slot, Rush rush);

  GainExpData GainExp(const RenovationInProgress& job, const std::string& abilityId);
  bool LevelUp(const std::string& skill, SkillTreeRow& row, GainExpData& gained) const;
  void UnlockColors(const std::string& skill, int level, int tier, SkillTreeRow& row) const;
  static void UnlockSkills(const Ability& reached, GainExpData& gained);
  static bool ShowNewTreeFanfare(const std::string& skill);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
