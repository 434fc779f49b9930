// What a finished job does to its house, and what the player gets for it.
#include <algorithm>

#include "backend/operations/Purchaser.h"
#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/SkillColor.h"
#include "data/Template.h"
#include "hub/Catalogue.h"
#include "hub/ChangedAccount.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "progression/MissionManager.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "store/StoreOfferManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

// What the house keeps of a place. Every wall, floor and set has such a record from the start.
Renovation& RecordAt(HouseDataInstance& house, const RenovationInProgress& job) {
  // The reference is to the record itself, which a shared pointer owns, so it stays valid when the
  // list of renovations grows. A record added here gets no look yet; ApplyToHouse fills it in.
  auto record =
      std::ranges::find_if(house.renovations, [&](const RenovationPtr& one) { return one->IsAt(job); });
  if (record != house.renovations.end()) return **record;
  log::Warning(
      "A worker is on missing renovation in Room: {} Type: {} Set: {}. Adding to renovations array...",
      job.room, job.type, job.set);
  auto added = std::make_shared<Renovation>();
  added->room = job.room;
  added->type = job.type;
  added->set = job.set;
  return *house.renovations.emplace_back(added);
}

// Rooms that always look like this one.
std::vector<int> MirrorsOf(const Template& layout, int room) {
  std::vector<int> mirrors;
  for (size_t type = 0; type < layout.roomTypes.size(); ++type) {
    const std::vector<int>& linked = layout.roomTypes[type].linkedToRoom;
    // linkedToRoom counts rooms from 0, the jobs count from 1. For room 3, a sixth room type whose
    // list holds 2 gives mirror 6. The outside, room 0, has no mirrors.
    if (room > 0 && std::ranges::find(linked, room - 1) != linked.end())
      mirrors.push_back(static_cast<int>(type) + 1);
  }
  return mirrors;
}

// A skill high enough mends the problem here. Mended ones stay in the list, first and with their type
// negated.
bool MendProblemArea(std::vector<Vector4>& areas, const RenovationInProgress& job, int level) {
  // An area holds room, set, type and needed level in x, y, z and w. Mended ones have a negative
  // type, so they never match a job again.
  auto area = std::ranges::find_if(areas, [&](const Vector4& one) {
    return static_cast<int>(one.x) == job.room && static_cast<int>(one.y) == job.set &&
           static_cast<int>(one.z) == job.type && static_cast<int>(one.w) <= level;
  });
  if (area == areas.end()) return false;
  // Negated before the rotation, after which the iterator points to another area. The rotation
  // brings this one to the front and keeps the order of the rest: A, B, C with C mended becomes C,
  // A, B.
  area->z = -area->z;
  std::rotate(areas.begin(), area, area + 1);
  return true;
}

bool NeedsImprovement(const HouseDataInstance& house, const RenovationInProgress& job) {
  return std::ranges::any_of(house.needsImprovements, [&](const Vector4& one) {
    // The sign of the type is ignored and no level is asked, unlike for problem areas.
    return static_cast<int>(one.x) == job.room && static_cast<int>(one.y) == job.set &&
           std::abs(static_cast<int>(one.z)) == job.type;
  });
}

}  // namespace

bool RenovationManager::IsFinished(int slot) const {
  constexpr uint64_t kHeldUp = 1;
  JobPtr job = FindJob(slot);
  // A job with mark 1 doesn't count as finished, even when its time is over.
  return job && job->deadline <= GameClock::Now() && job->hadEvent != kHeldUp;
}

bool RenovationManager::CollectRenovation(int slot) {
  HousePtr house = Place::PresentHouse();
  JobPtr job = FindJob(slot);
  // IsFinished has to come first: it is false for an empty slot, where job is null. In a shared
  // house a partner's job is left to the partner.
  if (!IsFinished(slot) || (house->isSharedHouse && !job->IsOwnedByPlayer())) return false;
  job->isRushed = false;
  // Clearing the mark is what lets CheckRenovations go on to collect. If the layout can't be
  // loaded then, the mark stays 0 and a later look at the slot collects the job without asking the
  // player again.
  job->hadEvent = 0;
  return CheckRenovations(house, slot);
}

// The hub's regular look and the player's collecting both come through here. A finished job whose
// mark isn't 0 is only announced, at each look, and stays in its slot. The house must not be null.
bool RenovationManager::CheckRenovations(const HousePtr& house, int slot) {
  if (slot < 0 || slot >= static_cast<int>(house->workers.size())) return false;
  const RenovationInProgress& job = *house->workers[static_cast<size_t>(slot)];
  if (job.deadline == 0 || GameClock::Now() < job.deadline) return false;
  if (job.IsOwnedByPlayer()) SetRenovationReadyToCollect(true);
  Raise(Events::RenovationReadyToCollect);
  if (job.hadEvent != 0) return false;  // it waits for the player
  auto layout = Catalogue::Load(house->houseTemplate, true);
  if (!layout) return false;  // the job stays until the house can be shown again
  Collect(house, slot, *layout);
  return true;
}

void RenovationManager::Collect(const HousePtr& house, int slot, const Template& layout) {
  // From here on the slot is free, whatever happens: nothing is collected twice.
  const JobPtr job =
      std::exchange(house->workers[static_cast<size_t>(slot)], std::make_shared<RenovationInProgress>());
  GainExpData gained;
  bool inCheckList = false;
  // A job without a proper address changes nothing in the house and teaches nothing, but it is
  // still reported, with empty gains, and its slot is free.
  if (job->neighborhood < 0 || job->house < 0) {
    log::Warning("Bad renovation in slot {}, cancelling...", slot);
  } else {
    Renovation& record = RecordAt(*house, *job);
    // Remembered now, because ApplyToHouse sets the flag and overwrites the old look. The gain is
    // reckoned before that too, against the old look if there was one.
    const bool wasRenovated = record.renovated;
    const int gain = The<AppraiseManager>().GetPredictedGain(*job, layout, wasRenovated ? &record : nullptr);
    house->predictedGain += gain;
    ApplyToHouse(*house, *job, layout);
    auto info = GameUtility::RetrieveCollectionInfo(*job, layout);
    const std::string ability = info ? info->abilityID : "";
    gained = GainExp(*job, ability);
    gained.predictedGain = gain;
    ++house->renosDone;
    house->renovated = true;
    // The level is that of the job's own ability, not one that GainExp may just have reached.
    inCheckList = MendProblemArea(house->problemAreas, *job, GameUtility::LevelOf(ability));
    // Work done over again counts for the checklist only if it mends a problem area. A first
    // renovation also counts for a needed improvement or for staging.
    if (!wasRenovated) inCheckList |= NeedsImprovement(*house, *job) || GameUtility::IsStaging(ability);
    The<AppraiseManager>().AppraiseSaveState(*house);
  }
  ReportCollection(house, AddressOf(*house, slot, *job), gained, inCheckList);
  Hud::UpdateDisplayWorkers();
  // The checklist is rebuilt before jobsChanged is raised, so that listeners find the new state in
  // it.
  checklist.Setup(house);
  jobsChanged.Raise(house);
  UpdateScheduleRenovationNotfication();
}

void RenovationManager::ApplyToHouse(HouseDataInstance& house, const RenovationInProgress& job,
                                     const Template& layout) {
  auto apply = [&](Renovation& record) {
    record.collection = job.collection;
    record.overwrites = job.overwrites;
    record.renovated = true;
    // Listeners get a copy of the job with the record's room, so each mirror is shown in its own
    // place and the job stays as it was.
    RenovationInProgress look = job;
    look.room = record.room;
    jobShown.Raise(look);
  };
  // Mirrors get the look only where they already have a record; none is added for them. The room
  // type and the mark of recent work, set further down, go only to the room where the job was
  // done.
  for (int room : MirrorsOf(layout, job.room)) {
    RenovationInProgress there = job;
    there.room = room;
    for (const RenovationPtr& record : house.renovations) {
      if (record->IsAt(there)) apply(*record);
    }
  }
  Renovation& record = RecordAt(house, job);
  record.roomType = job.roomType;
  record.recentlyRenovated = true;
  apply(record);
}

void RenovationManager::ReportCollection(const HousePtr& house, const SlotAddress& slot,
                                         const GainExpData& gained, bool inCheckList) {
  CloudStorageDataManager::CM_CollectRenovation(
      slot, gained.predictedGain, gained.updateSkillName, gained.unlockedSkillNames, inCheckList,
      WhileAlive(this, [this, house](const JSONObject& answer) { TakeCollectionAnswer(answer, house); }));
}

// The server still waits for the end of the job: it goes on.
void RenovationManager::TakeCollectionBack(const JSONObject& answer) {
  // If the answer brings a changed account that isn't taken over, nothing is redrawn. Otherwise
  // the present house is asked for anew, after the account has been dealt with.
  if (answer.Has("player") && !takeChangedAccount(answer)) return;
  checklist.Setup(Place::PresentHouse());
  jobsChanged.Raise(Place::PresentHouse());
  Hud::UpdateDisplayWorkers();
  UpdateScheduleRenovationNotfication();
}

void RenovationManager::TakeCollectionAnswer(const JSONObject& answer, const HousePtr& house) {
  // An answer without "collected" counts as a success.
  if (answer.Has("collected") && !answer.Get<bool>("collected")) return TakeCollectionBack(answer);
  JSONObject skills = answer.Object("unlockedSkills");
  for (const std::string& skill : skills.Names()) {
    auto mark = std::make_shared<SkillColor>();
    mark->skillName = skill;
    NewSkillColors().AddNewSkillColor(mark);
    The<ProfileManager>().SetSkill(skill, ReadRecord<SkillTreeRow>(skills.Object(skill)));
  }
  // Only after the loop, when the profile has all the new skills.
  if (skills.Count() > 0) The<MissionManager>().Setup();  // some ask for these skills
  // The tutorial mission is generated only if the answer has mission progress, and saved only if
  // generating it succeeded.
  if (answer.Has("missionProgress") && The<MissionManager>().GenerateTutorialMission("TUT00002")) {
    The<MissionManager>().SaveMissionProgressToCloud();
    Hud::EnqueuePriorityAction([] { Hud::ShowMissionWorkerReminder(false, false, false); });
  }
  if (answer.Has("store")) The<StoreOfferManager>().SetupStoreData(answer.Object("store"));
  if (answer.Has("newAddedTimeOffers")) {
    The<StoreOfferManager>().SetNewAddedTimeOffers(
        ReadRecord<NewAddedTimeOffers>(answer.Object("newAddedTimeOffers")));
  }
  // Raised after skills, missions and store have been updated, so listeners see the result of the
  // whole answer. A collection that was taken back doesn't raise it.
  Raise(Events::RenovationCollected);
  // Collect has already counted this job in renosDone, so 2 means the second one.
  if (PlayerProfile().numHousesFlipped == 1 && house->renosDone == 2)
    Analytics::SendAttributionEvent("house1_job2_collect", {});
}

}  // namespace casmora
