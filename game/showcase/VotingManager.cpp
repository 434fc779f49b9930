/*
 * Holds the state of showcases and exchanges it with the backend. Requests go out through
 * CloudStorageDataManager, and their answers come back in callbacks wrapped in WhileAlive, which
 * change the state before telling the caller. On the voting side, TakePairs fills a set, each
 * answered vote moves the index on, and the end of the set asks for another. On the other side,
 * the player's own houses are kept by city with the shared one apart, and
 * UpdateSubmittedHouseTimes has to follow each change to them, as it derives the end times and
 * reminders.
 */
#include "showcase/VotingManager.h"

#include "backend/operations/Voting.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HousePtr.h"
#include "engine/storage/Preferences.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "liveops/NotificationManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/Rewards.h"
#include "renovation/ReputationManager.h"
#include "showcase/HouseViews.h"
#include "showcase/Photoframer.h"
#include "showcase/Showcase.h"
#include "squads/SharedHouseManager.h"

namespace casmora {

namespace {

// Two days, 172,800,000 ms, counted from the moment a set of pairs arrives.
constexpr uint64_t kUntilVotesAreMissed = 48 * 3'600'000ull;  // ms

// The explainers' lessons are learned once the player has done it.
void MarkLearned(const char* lesson, MissionTrigger trigger) {
  // Set before the missions are checked. For voting, VoteOnHouse also reads this flag to tell the
  // backend whether it is the first time.
  Preferences::SetInt(lesson, 1);
  The<MissionManager>().CheckMissionProgress(MissionTrigger::tutorial);
  The<MissionManager>().CheckMissionProgress(trigger);
}

// Records come from other players, and from servers that may be older.
template <typename House>
std::optional<House> TryRead(const JSONObject& entry) {
  // A record that can't be read costs just itself: the caller gets nothing and goes on with the
  // others.
  try {
    return House::Read(entry);
  } catch (const std::exception& error) {
    log::Error("A house of a showcase can't be read: {}", error.what());
    return {};
  }
}

// Takes a point in time, not a delay: 5000 ms after now is scheduled with 5000. A time that has
// passed, or 0 for none, cancels the reminder. While the feature is locked, it neither schedules
// nor cancels.
void Remind(NotificationID id, uint64_t when) {
  auto* reminders = NotificationManager::Instance();
  if (!reminders || !PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::pollingPlace)) return;
  if (when > GameClock::Now()) {
    reminders->ScheduleLocalNotification(id, when - GameClock::Now());
  } else {
    reminders->Cancel(id);
  }
}

}  // namespace

void VotingManager::OnStart() {
  The<SharedHouseManager>().SharedHouseEventSystem.StartListening(
      SharedHouseManager::SharedHouseEvent::HouseUpdated, this, &VotingManager::OnSharedHouseUpdated);
}

// His partner may have submitted the house.
void VotingManager::OnSharedHouseUpdated(const std::string& houseUniqueId) {
  const auto& houses = The<SharedHouseManager>().sharedHouses;
  const auto house = houses.find(houseUniqueId);
  // Once the shared house is held here, further updates of it are no news, so they don't ask the
  // backend again.
  const bool isNews = house != houses.end() && house->second->isSubmitted && !submittedGuildEventHouseData;
  // Updates can come in quick succession; one request under way is enough for them.
  if (isNews && !isAskingForSubmitted_) GetSubmittedHouses();
}

void VotingManager::SetupTitleData(const JSONObject& voteData) {
  maxKeyCount = voteData.Get<int>("maxSubmissionKeys");
  maxDailyVoteSets = voteData.Get<int>("maxDailyVoteSets");
  initialVoteCount = voteData.Get<int>("initialVoteCount");
  potentialAnteValueMultiplier = voteData.Get<int>("potentialAnteValueMultiplier");
  potentialSubmissionReputationPointsReward =
      voteData.Get<int64_t>("potentialSubmissionReputationPointsReward");
  normalVotingDuration = voteData.Get<uint64_t>("normalVotingDuration");
  cloutEventVotingDuration = voteData.Get<uint64_t>("cloutEventVotingDuration");
  wagers_ = voteData.Object("anteSystem");
}

// The city's number is its place in cityNameIds, and the name found there is the key of the
// wagers. A number outside the list gives no wagers.
std::vector<float> VotingManager::WagersIn(int city) const {
  const auto& cities = Cities::cityNameIds;
  const bool isKnown = city >= 0 && static_cast<size_t>(city) < cities.size();
  return isKnown ? wagers_.Get<std::vector<float>>(cities[static_cast<size_t>(city)]) : std::vector<float>();
}

void VotingManager::SetupVoteData(const JSONObject& voteData) {
  currentKeyCount = voteData.Get<int>("submissionKeys");
  dailyVoteSetsCount = voteData.Get<int>("dailyVoteSetsCount");
  dailyVoteSetRewardCollected = voteData.Get<bool>("dailyVoteSetsRewardCollected");
  The<ReputationManager>().SetCurrentReputation(voteData.Get<int64_t>("totalReputationPoints"));
  // Both events come after all the fields, so that listeners read the new values.
  Raise(Events::SubmissionKeysChanged);
  voteDataChanged.Raise();
}

// ---- Voting

void VotingManager::GetVotingHouses() {
  // Stays false until TakePairs has the answer, which tells waiting from a set that came back
  // empty.
  doneGettingVotingData = false;
  CloudStorageDataManager::CM_GetVotingHousesPairs(
      WhileAlive(this, [this](const JSONObject& answer) { TakePairs(answer); }));
}

// Replaces the whole set, so pointers from GetCurrentHousesToVote don't outlive this call. The
// index and the count of correct votes start again with it.
void VotingManager::TakePairs(const JSONObject& answer) {
  doneGettingVotingData = true;
  currentVotingHouseIndex = 0;
  correctVotesInSet = 0;
  votingHouses.clear();
  for (const JSONValue& entries : answer.Get<std::vector<JSONValue>>("housesPairs")) {
    std::vector<VotingHouse> pair;
    for (const JSONValue& entry : entries.Items()) {
      auto house = TryRead<VotingHouse>(entry.As<JSONObject>());
      // A house needs all three poses, since VotingPictures later uses each without checking that
      // it was found.
      if (house && HouseViews::AreComplete(*house->houseData)) pair.push_back(std::move(*house));
    }
    // When one house was dropped, the other has no rival and the pair goes too. TakeVote relies on
    // pairs of two.
    if (pair.size() == 2) votingHouses.push_back(std::move(pair));
  }
  Remind(NotificationID::DailyVotingSets, GameClock::Now() + kUntilVotesAreMissed);
  voteDataChanged.Raise();
}

// Points into votingHouses: use it at once and don't keep it across an answer.
const std::vector<VotingHouse>* VotingManager::GetCurrentHousesToVote() const {
  return currentVotingHouseIndex < votingHouses.size() ? &votingHouses[currentVotingHouseIndex] : nullptr;
}

void VotingManager::VoteOnHouse(size_t likedHouse, Answered voted, Done failed) {
  const auto* pair = GetCurrentHousesToVote();
  // The index moves on with the answer, so a second tap before it would vote on the same pair
  // again; isVoting_ stops that.
  if (isVoting_ || !pair || likedHouse >= pair->size()) return;
  isVoting_ = true;
  std::vector<std::string> houses;
  // The ids are sent in the order of the pair, which likedHouse indexes.
  for (const VotingHouse& house : *pair) houses.push_back(house.houseData->houseUniqueId);
  const bool isFirstTime = Preferences::GetInt("IG_MS_Voting") == 0;
  CloudStorageDataManager::CM_VoteOnHousePair(
      houses[likedHouse], houses, isFirstTime,
      WhileAlive(this,
                 [this, likedHouse, voted = std::move(voted)](const JSONObject& answer) {
                   // TakeVote goes first, so the caller's callback already finds the next pair
                   // current and may vote again.
                   TakeVote(likedHouse, answer);
                   voted(answer);
                   // With three pairs, the vote on index 2 moves it to 3, no pair is left, and a
                   // new set is asked for.
                   if (!GetCurrentHousesToVote()) GetVotingHouses();
                 }),
      WhileAlive(this, [this, failed = std::move(failed)] {
        // The index stays, so the player can vote on the same pair again.
        isVoting_ = false;
        failed();
      }));
}

void VotingManager::TakeVote(size_t likedHouse, const JSONObject& answer) {
  isVoting_ = false;
  ++currentVotingHouseIndex;
  const auto likes = answer.Get<std::vector<int>>("housesLikesCount");
  // 1 - likedHouse is the other of the two. With likes of 4 and 9, a vote for house 1 is correct
  // and one for house 0 isn't; at 7 and 7 either is. An answer without exactly two counts leaves
  // the tally as it was.
  if (likes.size() == 2 && likes.at(likedHouse) >= likes.at(1 - likedHouse)) ++correctVotesInSet;
  dailyVoteSetsCount = answer.Get<int>("dailyVoteSetsCount");
  The<Photoframer>().Initialize(answer);
  // The lesson is learned with the vote whose answer brings a set reward, not with the first vote.
  if (answer.Has("voteSetReward")) MarkLearned("IG_MS_Voting", MissionTrigger::voting);
}

// Both callbacks get a copy of done, so the caller goes on after a failure too; the reward is
// booked on success alone.
void VotingManager::CollectDailyVoteSetReward(std::optional<Vector2> particleSource, Done done) {
  CloudStorageDataManager::CM_CollectDailyVoteSetReward(
      WhileAlive(this,
                 [this, particleSource, done](const JSONObject& answer) {
                   dailyVoteSetRewardCollected = true;
                   JSONObject reward = answer.Object("dailyVoteSetsReward");
                   CollectReward(reward.Object("elbowGreaseReward"), particleSource);
                   The<ReputationManager>().ChangeReputation(reward.Get<int64_t>("reputationPoints"));
                   auto& dailies = The<PersistentDailyMissionManager>().persistentDailyMissions;
                   // Marks the daily mission as finished and already claimed in the local copy, if
                   // the player has it, and then announces the change.
                   if (auto mission = dailies.find(PersistentDailyMission::ID::DLY00004);
                       mission != dailies.end()) {
                     mission->second.completed = true;
                     mission->second.unclaimed = false;
                     The<MissionManager>().AnnounceChange();
                   }
                   done();
                 }),
      WhileAlive(this, done));
}

// ---- The player's own houses

void VotingManager::SubmitHouse(const HousePtr& house, int anteValue, Done submitted, Done failed) {
  // Taken now and not in the answer, as the player may be in another city by then.
  const int city = Place::CityID();
  CloudStorageDataManager::CM_SubmitHouse(
      *house, anteValue, The<Photoframer>().currentFrame,
      WhileAlive(this,
                 [this, house, city, submitted = std::move(submitted)](const JSONObject& answer) {
                   // The callback shares ownership of the house, so it still exists here, and
                   // others who hold it see the mark.
                   house->isSubmitted = true;
                   if (answer.Has("submissionKeys")) currentKeyCount = answer.Get<int>("submissionKeys");
                   // When the record can't be read, the house isn't listed and no capital is spent
                   // here, but the submission still counts and the caller is told so.
                   if (auto record = TryRead<SubmittedHouse>(answer.Object("houseData"))) {
                     if (house->isSharedHouse) {
                       submittedGuildEventHouseData = std::move(record);
                     } else {
                       // The wager leaves the balance for a house of the player's own, not for a
                       // shared one. It has to be read before the record is moved away.
                       Balances::Spend(Currency::Capital, record->anteValue);
                       submittedHouseData[city] = std::move(*record);
                     }
                   }
                   UpdateSubmittedHouseTimes();
                   Raise(Events::SubmissionKeysChanged);
                   MarkLearned("IG_MS_Submission", MissionTrigger::showcase);
                   submitted();
                 }),
      WhileAlive(this, std::move(failed)));
}

void VotingManager::GetSubmittedHouses() {
  // Makes OnSharedHouseUpdated hold back until the answer or the failure clears it.
  isAskingForSubmitted_ = true;
  CloudStorageDataManager::CM_GetSubmittedHouseData(
      WhileAlive(this, [this](const JSONObject& answer) { TakeSubmittedHouses(answer); }),
      WhileAlive(this, [this] { isAskingForSubmitted_ = false; }));
}

void VotingManager::TakeSubmittedHouses(const JSONObject& answer) {
  isAskingForSubmitted_ = false;
  // The answer is the whole truth: what it doesn't list is gone, including the shared house.
  submittedHouseData.clear();
  submittedGuildEventHouseData.reset();
  std::vector<JSONObject> cities = answer.Objects("allCitiesHouses");
  for (size_t city = 0; city < cities.size(); ++city) {
    // The place in the list is the city's number, so a city without a house is skipped but still
    // counted: a house in the third entry gets key 2.
    if (cities[city].Text("houseStatus") == "_NO_HOUSE") continue;
    if (auto house = TryRead<SubmittedHouse>(cities[city]))
      submittedHouseData[static_cast<int>(city)] = std::move(*house);
  }
  if (answer.Has("guildEventSharedHouse"))
    submittedGuildEventHouseData = TryRead<SubmittedHouse>(answer.Object("guildEventSharedHouse"));
  UpdateSubmittedHouseTimes();
}

void VotingManager::GetSubmissionReward(int city, bool isSharedHouse, Answered collected) {
  SubmittedHouse* house = nullptr;
  if (isSharedHouse && submittedGuildEventHouseData) house = &*submittedGuildEventHouseData;
  if (!isSharedHouse && submittedHouseData.contains(city)) house = &submittedHouseData.at(city);
  // std::exchange sets the mark and returns the old one, so a second call for the same house ends
  // here and the reward is asked for once.
  if (!house || std::exchange(house->isBeingCollected, true)) return;
  CloudStorageDataManager::CM_GetSubmissionReward(
      city, isSharedHouse,
      WhileAlive(this,
                 [this, city, isSharedHouse, collected = std::move(collected)](const JSONObject& answer) {
                   // The record is looked up afresh rather than through the pointer above, as
                   // TakeSubmittedHouses may have replaced it while the request was under way.
                   if (isSharedHouse)
                     submittedGuildEventHouseData.reset();
                   else
                     submittedHouseData.erase(city);
                   UpdateSubmittedHouseTimes();
                   collected(answer);
                   Raise(Events::SubmissionRewardCollected);
                 }));
}

// Covers the houses by city; the shared one affects just its own reminder. With now at 100 and
// ends at 80, 150 and 200, the earliest is 80, the latest 200, and the reminder is for 150, the
// next still to come.
void VotingManager::UpdateSubmittedHouseTimes() {
  earliestSubmittedHouseTime = std::numeric_limits<uint64_t>::max();
  latestSubmittedHouseTime = 0;
  uint64_t nextResult = 0;
  for (const auto& [city, house] : submittedHouseData) {
    earliestSubmittedHouseTime = std::min(earliestSubmittedHouseTime, house.votingEndTime);
    latestSubmittedHouseTime = std::max(latestSubmittedHouseTime, house.votingEndTime);
    if (house.votingEndTime > GameClock::Now() && (nextResult == 0 || house.votingEndTime < nextResult))
      nextResult = house.votingEndTime;
  }
  // Still 0 when no vote is running, which cancels the reminder.
  Remind(NotificationID::SubmitHouse, nextResult);
  Remind(NotificationID::SubmitGuildEventHouse,
         submittedGuildEventHouseData ? submittedGuildEventHouseData->votingEndTime : 0);
}

bool IsVotingOnHouses() {
  return The<VotingManager>().inVotingState;
}
bool IsSubmittingHouse() {
  return The<VotingManager>().inSubmissionState;
}
// Holds past the end of the voting too, until the reward is collected or a new answer comes
// without the house.
bool IsSharedHouseInShowcase() {
  return The<VotingManager>().submittedGuildEventHouseData.has_value();
}

}  // namespace casmora
