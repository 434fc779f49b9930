/*
 * Moves the player's main missions on and keeps their progress record in step with the server.
 * Something done in the game reaches CheckMissionProgress, which completes what is reached, draws
 * what follows, and then announces and saves it. Answers come in through TakeProgress, which
 * replaces the record wholly or in part and runs the same check again by way of Setup. The main
 * table has to be filled before that check: an entry without a row is passed over, and an empty
 * pool of skills counts as used up, which would move tierUnlocked on too early.
 */
#include "progression/MissionManager.h"

#include <algorithm>

#include "backend/CallAnswered.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GamePhase.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/SkillTreeRow.h"
#include "engine/base/Random.h"
#include "engine/storage/Preferences.h"
#include "hub/Abilities.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "progression/MissionSteps.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/SkillProgress.h"
#include "showcase/VotingManager.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

using Kind = Mission::Kind;
using Feature = GameConstants::Feature;

constexpr const char *kMultipleHouses = "MULT0001", *kVoting = "VOT10000", *kShowcase = "SUB10000";
constexpr uint64_t kSecond = 1000;

// A row that is not an object or cannot be read is dropped by itself, and the rest of the table
// stays usable.
template <typename Row>
std::map<std::string, Row> ReadTable(const JSONObject& table) {
  std::map<std::string, Row> rows;
  for (const std::string& id : table.Names()) {
    auto row = table.IsObject(id) ? TryReadRecord<Row>(table.Object(id), "mission " + id) : std::nullopt;
    if (!row) continue;
    // The id is the key in the table and not a member that the row reads, so it has to be set
    // here.
    row->id = id;
    rows.emplace(id, std::move(*row));
  }
  return rows;
}

// "CAPI0003" is the third of its chain.
int StepOf(const std::string& id) {
  // A tail that is no number gives 0, so the chain would go on with step 1. An id shorter than
  // four letters would make substr throw; the caller has matched the chain's four letters before.
  return ParseNumber<int>(std::string_view(id).substr(4)).value_or(0);
}

size_t CountOwnedHouses() {
  return static_cast<size_t>(std::ranges::count_if(
      PlayerHouses().Houses(), [](const HousePtr& house) { return !house->IsEmptySlot(); }));
}

// The lesson that each of these missions leads to leaves a mark.
bool IsLessonDone(std::string_view mission) {
  const char* lesson = mission == "TUT00001"   ? "IG_MS_Voting"
                       : mission == "TUT00002" ? "IG_MS_Submission"
                                               : "IG_MS_PersistentDailyMission";
  return Preferences::GetInt(lesson) > 0;
}

// The daily lesson waits for a sale only; the other two also need the voting menu to exist.
bool IsLessonOpen(std::string_view mission) {
  if (mission == "TUT00003") return PlayerProfile().numHousesFlipped > 0;
  if (!Hud::Exists(HudMenu::VotingSubmitted)) return false;
  return mission == "TUT00001" ? PlayerProgress::IsFeatureUnlocked(Feature::pollingPlace)
                               : PlayerProgress::IsShowcaseFeatureUnlocked();
}

// Is a skill of a higher tier in sight? Then tells whether it is still to be learned.
std::optional<bool> LooksForward(const std::string& skill) {
  constexpr float kNearly = 0.5f;  // of the last level that is missing
  const auto& abilities = Abilities();
  auto node = abilities.find(GameUtility::AbilityOf(skill, 0));
  if (node == abilities.end()) return std::nullopt;
  // With three prerequisites, one of them optional, two are needed. One met and one nearly met
  // bring the skill in sight, and since only one is really met the answer is true: still to be
  // learned.
  int needed = static_cast<int>(node->second.prereqsID.size()) - node->second.prereqsOptional;
  int met = 0, nearlyMet = 0;
  for (const std::string& required : node->second.prereqsID) {
    SkillProgress now = SkillProgress::Of(GameUtility::SkillOf(required));
    int missing = GameUtility::LevelOf(required) - now.level;
    // A skill that was never begun counts for nothing, even when the required level is 0.
    if (now.level > 0 && missing <= 0) ++met;
    if (now.level > 0 && missing == 1 && now.Fill() >= kNearly) ++nearlyMet;
  }
  // Empty means not in sight yet. The caller keeps such a skill waiting and asks again at the next
  // check.
  if (needed <= 0 || met + nearlyMet < needed) return std::nullopt;
  return met < needed;
}

}  // namespace

// ---- Tables and progress

void MissionManager::SetMainTable(const JSONObject& table) {
  tableMission_ = ReadTable<MissionRow>(table);
  // The constructor of Mission dereferences KindOf without asking, so a row of no known kind must
  // not stay in the table.
  std::erase_if(tableMission_, [](const auto& row) { return !Mission::KindOf(row.first); });
}

void MissionManager::SetDailyTable(const JSONObject& table) {
  tableDailyMission_ = ReadTable<DailyMissionRow>(table);
}

void MissionManager::SetWeeklyTable(const JSONObject& table) {
  tableWeeklyMission_ = ReadTable<DailyMissionRow>(table);
  // Gathered from the whole weekly table, not from the set that the player has drawn.
  activeMissionLandmarks.clear();
  for (const auto& [id, row] : tableWeeklyMission_) {
    if (std::string landmark(MissionDaily::LandmarkOf(id)); !landmark.empty())
      activeMissionLandmarks.insert(landmark);
  }
}

void MissionManager::Setup() {
  for (const std::string& entry : missionProgress.currentLinearTypes) {
    if (!FindMission(entry)) log::Warning("Couldn't find mission with ID {}", entry);
  }
  // The server's clock decides, and ours may be ahead of it.
  endOfDay_ = missionProgress.dailyMission.deadline + kSecond;
  // Without a trigger only those missions can finish that look at a state, such as capital, houses
  // owned or lessons done. The check announces nothing when no mission has moved, although the
  // record may just have been replaced, hence the call after it.
  CheckMissionProgress(Triggers::undefined);
  AnnounceChange();
}

void MissionManager::OnCreate() {
  callAnswered.Add([this](const JSONObject& answer) { TakeMissionProgress(answer); }, this);
}

// While the server has not heard of our last steps, its lists are older than ours.
void MissionManager::TakeProgress(const JSONObject& progress) {
  auto news = progress.Has("linearCurrent") ? TryReadRecord<MissionProgress>(progress, "MissionProgress")
                                            : std::nullopt;
  // An answer without the main lists, or with a record that cannot be read, leaves everything as
  // it was. The deadlines have to be compared before the new record is moved in, or the old one
  // would be lost.
  if (!news) return;
  // What was earned and not collected has been paid at the day's end.
  if (news->dailyMission.deadline > missionProgress.dailyMission.deadline) Balances::Refresh();
  // The sets of the day and the week are taken over in both cases. The main lists and tierUnlocked
  // stay ours as long as a change is unconfirmed, otherwise a finished mission could come back as
  // a running one.
  if (changesUnderWay > 0) {
    missionProgress.dailyMission = std::move(news->dailyMission);
    missionProgress.weeklyMission = std::move(news->weeklyMission);
  } else {
    missionProgress = std::move(*news);
  }
  Setup();
}

void MissionManager::OnUpdate() {
  constexpr uint64_t kBetweenTries = GameConstants::MinuteMS;
  if (!The<GamePhase>().setupComplete || GameClock::Now() < endOfDay_) return;
  // Moved on before the request goes out; otherwise each update after the deadline would send
  // another one while the answer is under way.
  endOfDay_ = GameClock::Now() + kBetweenTries;
  SaveMissionProgressToCloud();  // whoever still has yesterday's sets gets the new ones
}

std::optional<Mission> MissionManager::FindMission(const std::string& entry) const {
  auto row = tableMission_.find(entry.substr(0, Mission::kIdLength));
  if (row == tableMission_.end()) return std::nullopt;
  // Behind the eight characters of the id a skill mission carries a U or an R. The length is asked
  // first, so that an id which itself ends in U is not taken for a marked one.
  return Mission(row->second, entry.size() > Mission::kIdLength && entry.back() == 'U');
}

std::vector<Mission> MissionManager::FindAll(const std::vector<std::string>& entries) const {
  std::vector<Mission> missions;
  for (const std::string& entry : entries) {
    if (auto mission = FindMission(entry)) missions.push_back(std::move(*mission));
  }
  // Sorts by the order of the menu; missions of the same kind keep the order in which they stand
  // in the record.
  std::ranges::stable_sort(missions, {}, &Mission::kind);
  return missions;
}

std::vector<Mission> MissionManager::GetAllCurrentMission() const {
  return FindAll(missionProgress.currentLinearTypes);
}

std::vector<Mission> MissionManager::GetAllUnclaimedMissions() const {
  return FindAll(missionProgress.unclaimed);
}

// Keeps the server's order and leaves out entries that the table has no row for, so those are
// neither shown nor counted as waiting rewards.
std::vector<MissionDaily> MissionManager::Join(const DailyMission& set, const DailyTable& table) {
  std::vector<MissionDaily> missions;
  for (const DailyMissionProgress& entry : set.dailyMissionProgress) {
    if (auto row = table.find(entry.id); row != table.end()) missions.push_back({row->second, entry});
  }
  return missions;
}

std::vector<MissionDaily> MissionManager::CurrentDailyMissions() const {
  return Join(missionProgress.dailyMission, tableDailyMission_);
}

std::vector<MissionDaily> MissionManager::CurrentWeeklyMissions() const {
  return Join(missionProgress.weeklyMission, tableWeeklyMission_);
}

bool MissionManager::Has(Kind kind) const {
  return std::ranges::any_of(missionProgress.currentLinearTypes,
                             [kind](const std::string& entry) { return Mission::KindOf(entry) == kind; });
}

bool MissionManager::IsKnown(const std::string& id) const {
  // Compares the beginning only, because running and unclaimed entries may carry a U or R while
  // finished ones are bare ids. Of a chain just the last finished step is found here, not those
  // before it.
  auto isIt = [&id](const std::string& entry) { return entry.starts_with(id); };
  return std::ranges::any_of(missionProgress.currentLinearTypes, isIt) ||
         std::ranges::any_of(missionProgress.finishedLinearTypes, isIt) ||
         std::ranges::any_of(missionProgress.unclaimed, isIt);
}

// ---- What happens in the game

void MissionManager::CheckMissionProgress(Triggers trigger, const std::string& skill, int64_t progress) {
  if (!Advance(trigger, skill, progress)) return;
  // The repeats carry no trigger, so one sale cannot finish a task and also the task that follows
  // it. Capital steps look at the balance, and several may fall in one call. The loop ends because
  // each pass that reports a change has used up a mission or moved a tier on.
  while (Advance(Triggers::undefined)) {  // what comes next may be reached already
  }
  AnnounceChange();
  SaveMissionProgressToCloud();
}

bool MissionManager::Advance(Triggers trigger, const std::string& skill, int64_t progress) {
  bool isChanged = false;
  // These are copies, so Complete may erase from the record's list while the loop runs.
  for (const Mission& mission : GetAllCurrentMission()) {
    if (!IsComplete(mission, trigger, skill, progress)) continue;
    Complete(mission);
    isChanged = true;
  }
  // GenerateMissions stands first so that it runs even when a mission was completed; the other way
  // round, its successor would not be drawn in this pass.
  return GenerateMissions() || isChanged;
}

// The skill is the ability that a job has trained, and behind a comma the one that it needed.
bool MissionManager::IsComplete(const Mission& mission, Triggers trigger, const std::string& skill,
                                int64_t progress) {
  const VotingManager& voting = The<VotingManager>();
  auto isUsed = [&] {
    auto isIt = [&](const std::string& ability) { return GameUtility::SkillOf(ability) == mission.Skill(); };
    return trigger == Triggers::renovation && std::ranges::any_of(Split(skill, ","), isIt);
  };
  switch (mission.kind) {
    case Kind::Tier1Skill:
      // A mission to learn the skill needs more than a use: no experience may be missing, or the
      // trained ability, the first eight characters, must be above level 1. One that asks for use
      // is done with the first fitting job.
      return isUsed() && (!mission.unlocked || progress <= 0 || GameUtility::LevelOf(skill.substr(0, 8)) > 1);
    case Kind::Tier2Skill:
    case Kind::Tier3Skill:
      // Learning is read from the player's skills and needs no trigger, so it is also noticed at
      // the start. Using it needs the renovation itself.
      return mission.unlocked ? PlayerSkills().contains(mission.Skill()) : isUsed();
    case Kind::Capital:
      // A threshold that is no number becomes the largest value, so a faulty row does not pay out
      // at once.
      return Balances::OwnCapital() >=
             ParseNumber<int64_t>(mission.row.threshold).value_or(std::numeric_limits<int64_t>::max());
    case Kind::Task:
      // A row without an action holds undefined too and would otherwise match on every check that
      // has no trigger.
      return trigger != Triggers::undefined && trigger == mission.row.actionTrigger;
    case Kind::MultipleHouses:
      return CountOwnedHouses() > 1;
    case Kind::Tutorial:
      return IsLessonDone(mission.row.id);
    case Kind::Voting:
      // The first check takes the count as it stands, and the minimum follows it down when it
      // starts afresh. With 3 sets at first, the fourth completes the mission; if the count falls
      // to 0 before that, the next one does.
      votesBefore_ = std::min(votesBefore_.value_or(voting.dailyVoteSetsCount), voting.dailyVoteSetsCount);
      return voting.dailyVoteSetsCount > *votesBefore_;
    case Kind::Showcase:
      return voting.submittedHouseData.contains(0);
  }
  return false;
}

void MissionManager::Complete(const Mission& mission) {
  log::Info("Finished mission {}", mission.row.id);
  // Erases by the full entry, mark included, so the mission must have the same unlocked value as
  // the one in the list.
  std::erase(missionProgress.currentLinearTypes, mission.Entry());
  missionProgress.unclaimed.push_back(mission.Entry());
  hasNews_ = true;
  // Of a chain only the last step is kept.
  auto& finished = missionProgress.finishedLinearTypes;
  bool isChain = mission.kind == Kind::Capital || mission.kind == Kind::Task;
  auto isStep = [&](const std::string& id) { return isChain && id.starts_with(mission.row.id.substr(0, 4)); };
  auto before = std::ranges::find_if(finished, isStep);
  // CAPI0003 takes the place of CAPI0002, and the next step is counted from it. The other kinds
  // each add their own id, which keeps them from being drawn again.
  before == finished.end() ? finished.push_back(mission.row.id) : void(*before = mission.row.id);
  Analytics::LogDesignEvent("missions:finish:" + mission.row.id);
}

void MissionManager::CheckWeeklyMissionProgress(std::string_view landmark) {
  bool isChanged = false;
  for (DailyMissionProgress& entry : missionProgress.weeklyMission.dailyMissionProgress) {
    if (entry.completed || entry.progress >= entry.target || MissionDaily::LandmarkOf(entry.id) != landmark)
      continue;
    isChanged = true;
    // At a target of 3 the third visit makes the reward claimable. The test above then skips the
    // entry, so later visits neither count beyond the target nor log it twice.
    entry.unclaimed = ++entry.progress >= entry.target;
    if (entry.unclaimed) Analytics::LogDesignEvent("missions:finish:" + entry.id);
  }
  if (!isChanged) return;
  AnnounceChange();
  SaveMissionProgressToCloud();
}

// ---- What comes next

bool MissionManager::Add(const std::string& id, bool unlocked) {
  // An id that the player has had and one that the table lacks both give false. The generators
  // rely on this to report no change, which lets the loop in CheckMissionProgress end.
  auto mission = IsKnown(id) ? std::nullopt : FindMission(id);
  if (!mission) return false;
  mission->unlocked = unlocked;
  missionProgress.currentLinearTypes.push_back(mission->Entry());
  return hasNews_ = true;
}

bool MissionManager::GenerateMissions() {
  // The results are joined with |= and not with ||, so that each generator runs whatever the ones
  // before it did.
  bool isChanged = GenerateTier1SkillMission();
  isChanged |= GenerateTier2SkillMissions();
  for (const char* type : {"capital", "task", "multipleHouse"})
    isChanged |= GenerateLinearProgressMission(type);
  // Who has learned it does it once.
  if (Hud::Exists(HudMenu::VotingSubmitted)) {
    isChanged |= IsLessonDone("TUT00001") && Add(kVoting);
    isChanged |= IsLessonDone("TUT00002") && Add(kShowcase);
  }
  return isChanged;
}

std::vector<std::string> MissionManager::Pool(std::string_view tier) const {
  std::vector<std::string> ids;
  for (const auto& [id, row] : tableMission_) {
    if (id.starts_with(tier) && !IsKnown(id)) ids.push_back(id);
  }
  return ids;
}

bool MissionManager::GenerateTier1SkillMission() {
  // One mission of the first tier runs at a time, and none before tierUnlocked is above 0.
  if (missionProgress.tierUnlocked <= 0 || Has(Kind::Tier1Skill)) return false;
  std::vector<std::string> pool = Pool("SK0");
  if (!pool.empty()) {
    const std::string& id =
        pool[static_cast<size_t>(Random::Shuffles().Int(0, static_cast<int>(pool.size())))];
    // Up to level 1 the mission asks to learn the skill, above that to use it.
    return Add(id, SkillProgress::Of(id.substr(3)).level <= 1);
  }
  if (missionProgress.tierUnlocked > 1) return false;
  // Reached when none of this tier is running and none is left to draw.
  missionProgress.tierUnlocked = 2;
  return hasNews_ = true;
}

bool MissionManager::GenerateTier2SkillMissions() {
  if (missionProgress.tierUnlocked < 2) return false;
  bool isChanged = false, isWaiting = false;
  for (const std::string& id : Pool("SK1")) {
    std::string skill = id.substr(3);
    if (PlayerSkills().contains(skill)) {
      // Already learned without a mission: noted as finished so that it leaves the pool, but not
      // put among the unclaimed, so there is nothing to collect.
      missionProgress.finishedLinearTypes.push_back(id);
      isChanged = true;
    } else if (auto unlocked = LooksForward(skill)) {
      isChanged |= Add(id, *unlocked);
    } else {
      isWaiting = true;
    }
  }
  // The tier closes when no skill is out of sight and no mission of it runs. One added in the loop
  // above counts as running and holds it open.
  if (!isWaiting && !Has(Kind::Tier2Skill) && missionProgress.tierUnlocked == 2) {
    missionProgress.tierUnlocked = 3;
    isChanged = true;
  }
  return isChanged;
}

bool MissionManager::GenerateLinearProgressMission(std::string_view type) {
  auto next = [this](std::string_view chain, int first) {
    auto isStep = [chain](const std::string& id) { return id.starts_with(chain); };
    const auto& finished = missionProgress.finishedLinearTypes;
    auto last = std::ranges::find_if(finished, isStep);
    // After CAPI0003 this gives CAPI0004; with nothing finished, capital starts at CAPI0001 and
    // tasks at TASK0000. Past the last row Add finds nothing, and the chain ends.
    return fmt::format("{}{:04}", chain, last == finished.end() ? first : StepOf(*last) + 1);
  };
  if (type == "capital") return !Has(Kind::Capital) && Add(next("CAPI", 1));
  if (type == "multipleHouse") return PlayerProgress::HouseLvl() >= 1 && Add(kMultipleHouses);
  if (type != "task" || Has(Kind::Task)) return false;
  // When the tasks are used up, Add fails and control falls through to open the first tier of
  // skills.
  if (PlayerProfile().numHousesFlipped == 1 && Add(next("TASK", 0))) return true;
  // Lets the tier be opened once only. Without it the true below would come back on every pass,
  // and the loop in CheckMissionProgress would not end.
  if (missionProgress.tierUnlocked > 0) return false;
  missionProgress.tierUnlocked = 1;
  GenerateTier1SkillMission();
  return true;
}

bool MissionManager::GenerateTutorialMission(const std::string& id) {
  if (!IsLessonOpen(id) || !Add(id)) return false;
  // A lesson learned earlier goes straight to the unclaimed missions. Add has just found the row,
  // so FindMission cannot come back empty here.
  if (IsLessonDone(id)) Complete(*FindMission(id));
  AnnounceChange();
  return true;
}

// ---- The mark

bool MissionManager::RewardWaits() const {
  auto waits = [](const auto& set) {
    return std::ranges::any_of(set, [](const auto& mission) { return mission.state.unclaimed; });
  };
  const auto& persistent = The<PersistentDailyMissionManager>().persistentDailyMissions;
  return !GetAllUnclaimedMissions().empty() || waits(CurrentDailyMissions()) ||
         waits(CurrentWeeklyMissions()) ||
         std::ranges::any_of(persistent, [](const auto& one) { return one.second.unclaimed; });
}

void MissionManager::AnnounceChange() {
  using Icon = HudBadges::IconType;
  if (auto* badges = Hud::Badges()) {
    // A tutorial mission keeps the mark up even after MarkSeen, until it is completed.
    bool isNew = hasNews_ || Has(Kind::Tutorial), pays = RewardWaits();
    // A waiting reward wins over mere news when both apply, and shows the heart.
    badges->HideMissionNotification(!isNew && !pays, pays ? Icon::Heart : Icon::Notification);
  }
  changed.Raise();
}

void MissionManager::MarkSeen() {
  hasNews_ = false;
  AnnounceChange();
}

// ---- For whoever does something that missions may count

void CheckMissionProgress(MissionTrigger trigger, const std::string& skill, int64_t progress) {
  The<MissionManager>().CheckMissionProgress(trigger, skill, progress);
}
void CheckWeeklyMissionProgress(std::string_view landmark) {
  The<MissionManager>().CheckWeeklyMissionProgress(landmark);
}

}  // namespace casmora
