#pragma once
#include <cstdint>
#include <limits>

#include "core/Engine.h"

namespace casmora {

// Showcases: what the player submits and votes on.
class VotingManager : public Component {
 public:
  void SetupTitleData(const JSONObject& voteData);
  void SetupVoteData(const JSONObject& voteData);  // the player's

  int currentKeyCount = 0, maxKeyCount = 0;  // for submissions
  int dailyVoteSetsCount = 0, maxDailyVoteSets = 0;
  bool dailyVoteSetRewardCollected = false;
  bool doneGettingVotingData = false;
  bool inVotingState = false;
  // When votes on the player's submissions end; the limits while there are none.
  uint64_t earliestSubmittedHouseTime = std::numeric_limits<uint64_t>::max(), latestSubmittedHouseTime = 0;
  uint64_t normalVotingDuration = 0, cloutEventVotingDuration = 0;  // ms
};

}  // namespace casmora
