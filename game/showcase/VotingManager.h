#pragma once
#include <cstdint>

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
  uint64_t normalVotingDuration = 0, cloutEventVotingDuration = 0;  // ms
};

}  // namespace casmora
