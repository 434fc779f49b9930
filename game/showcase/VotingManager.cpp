#include "showcase/VotingManager.h"

#include "core/GlobalEventSystem.h"
#include "hub/ManagerScript.h"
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
  ManagerScript::S()->reputationManager->SetCurrentReputation(voteData.Get<int64_t>("totalReputationPoints"));
  Raise(Events::SubmissionKeysChanged);
}

}  // namespace casmora
