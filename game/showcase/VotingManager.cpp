#include "showcase/VotingManager.h"

#include "backend/operations/Voting.h"
#include "core/Engine.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "renovation/ReputationManager.h"

namespace casmora {

void VotingManager::SetupTitleData(const JSONObject& voteData) {
  maxKeyCount = voteData.Get<int>("maxSubmissionKeys");
  maxDailyVoteSets = voteData.Get<int>("maxDailyVoteSets");
  normalVotingDuration = voteData.Get<uint64_t>("normalVotingDuration");
  cloutEventVotingDuration = voteData.Get<uint64_t>("cloutEventVotingDuration");
}

void VotingManager::SetupVoteData(const JSONObject& voteData) {
  currentKeyCount = voteData.Get<int>("submissionKeys");
  dailyVoteSetsCount = voteData.Get<int>("dailyVoteSetsCount");
  dailyVoteSetRewardCollected = voteData.Get<bool>("dailyVoteSetsRewardCollected");
  The<ReputationManager>().SetCurrentReputation(voteData.Get<int64_t>("totalReputationPoints"));
  Raise(Events::SubmissionKeysChanged);
}

void VotingManager::GetVotingHouses() {
  doneGettingVotingData = false;
  CloudStorageDataManager::CM_GetVotingHousesPairs(
      WhileAlive(this, [this](const JSONObject& answer) { TakePairs(answer); }));
}

void VotingManager::TakePairs(const JSONObject& answer) {
  doneGettingVotingData = true;
  currentVotingHouseIndex = 0;
  correctVotesInSet = 0;
  votingHouses.clear();
  for (const JSONValue& entries : answer.Get<std::vector<JSONValue>>("housesPairs")) {
    std::vector<VotingHouse> pair;
    for (const JSONValue& entry : entries.Items()) pair.push_back(VotingHouse::Read(entry.As<JSONObject>()));
    bool isWhole = pair.size() >= 2 && std::ranges::all_of(pair, [](const VotingHouse& house) {
                     return house.houseData->houseVotingCameraData.size() == VotingHouse::kViews;
                   });
    if (isWhole) votingHouses.push_back(std::move(pair));
  }
}

const std::vector<VotingHouse>* VotingManager::GetCurrentHousesToVote() const {
  return currentVotingHouseIndex < votingHouses.size() ? &votingHouses[currentVotingHouseIndex] : nullptr;
}

const std::vector<VotingHouse>* VotingManager::GetNextHousesToVote() const {
  return currentVotingHouseIndex + 1 < votingHouses.size() ? &votingHouses[currentVotingHouseIndex + 1]
                                                           : nullptr;
}

void VotingManager::GetSubmittedHouses() {
  CloudStorageDataManager::CM_GetSubmittedHouseData(
      WhileAlive(this, [this](const JSONObject& answer) { TakeSubmittedHouses(answer); }));
}

void VotingManager::TakeSubmittedHouses(const JSONObject& answer) {
  submittedHouseData.clear();
  submittedGuildEventHouseData.reset();
  std::vector<JSONObject> cities = answer.Objects("allCitiesHouses");
  for (size_t city = 0; city < cities.size(); ++city) {
    if (cities[city].Text("houseStatus") == "_NO_HOUSE") continue;
    submittedHouseData[static_cast<int>(city)] = SubmittedHouse::Read(cities[city]);
  }
  if (answer.Has("guildEventSharedHouse")) {
    submittedGuildEventHouseData = SubmittedHouse::Read(answer.Object("guildEventSharedHouse"));
  }
  earliestSubmittedHouseTime = std::numeric_limits<uint64_t>::max();
  latestSubmittedHouseTime = 0;
  for (const auto& [city, house] : submittedHouseData) {
    earliestSubmittedHouseTime = std::min(earliestSubmittedHouseTime, house.votingEndTime);
    latestSubmittedHouseTime = std::max(latestSubmittedHouseTime, house.votingEndTime);
  }
}

}  // namespace casmora
