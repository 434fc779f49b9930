#pragma once
#include <cstdint>
#include <limits>
#include <map>
#include <optional>
#include <vector>

#include "showcase/VotingHouse.h"

namespace casmora {

// Showcases: what the player submits and votes on.
class VotingManager : public Component {
 public:
  void SetupTitleData(const JSONObject& voteData);
  void SetupVoteData(const JSONObject& voteData);  // the player's
  void GetVotingHouses();                          // asks for pairs to choose from
  void GetSubmittedHouses();

  // The pair on the screen; null after the last one.
  const std::vector<VotingHouse>* GetCurrentHousesToVote() const;
  const std::vector<VotingHouse>* GetNextHousesToVote() const;
  std::vector<std::vector<VotingHouse>> votingHouses;  // pairs
  size_t currentVotingHouseIndex = 0;
  int correctVotesInSet = 0;

  int currentKeyCount = 0, maxKeyCount = 0;  // for submissions
  int dailyVoteSetsCount = 0, maxDailyVoteSets = 0;
  bool dailyVoteSetRewardCollected = false;
  bool doneGettingVotingData = false;
  bool inVotingState = false, returnToHouseAfterVoting = false;
  bool inSubmissionState = false;  // the player frames pictures of his house

  std::map<int, SubmittedHouse> submittedHouseData;  // the player's own, by city
  std::optional<SubmittedHouse> submittedGuildEventHouseData;
  // When votes on the player's submissions end; the limits while there are none.
  uint64_t earliestSubmittedHouseTime = std::numeric_limits<uint64_t>::max(), latestSubmittedHouseTime = 0;
  uint64_t normalVotingDuration = 0, cloutEventVotingDuration = 0;  // ms

 private:
  void TakePairs(const JSONObject& answer);
  void TakeSubmittedHouses(const JSONObject& answer);
};

}  // namespace casmora
