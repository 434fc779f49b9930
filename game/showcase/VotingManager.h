#pragma once
#include <cstdint>
#include <functional>
#include <limits>
#include <map>
#include <optional>
#include <vector>

#include "showcase/VotingHouse.h"

namespace casmora {

// Showcases: what the player submits and votes on.
class VotingManager : public Component {
 public:
  using Answered = std::function<void(const JSONObject&)>;
  using Done = std::function<void()>;

  void SetupTitleData(const JSONObject& voteData);
  void SetupVoteData(const JSONObject& voteData);  // the player's
  Event<> voteDataChanged;

  // ---- Voting, in sets of pairs
  void GetVotingHouses();  // asks for a new set
  // The pair on the screen; null after the last one.
  const std::vector<VotingHouse>* GetCurrentHousesToVote() const;
  // For one of the current pair. After it the next pair is current, and after the last one a new set is asked
  // for.
  void VoteOnHouse(size_t likedHouse, Answered voted, Done failed);
  void CollectDailyVoteSetReward(std::optional<Vector2> particleSource, Done done);
  std::vector<std::vector<VotingHouse>> votingHouses;  // pairs
  size_t currentVotingHouseIndex = 0;
  int correctVotesInSet = 0;  // that agreed with most others

  // ---- The player's own houses, one a city
  void SubmitHouse(const HousePtr& house, int anteValue, Done submitted, Done failed);
  void GetSubmittedHouses();
  // Of one of the two below.
  void GetSubmissionReward(int city, bool isSharedHouse, Answered collected);
  std::map<int, SubmittedHouse> submittedHouseData;            // by city
  std::optional<SubmittedHouse> submittedGuildEventHouseData;  // that he shares with a partner
  // When votes on them end; the limits while there are none.
  uint64_t earliestSubmittedHouseTime = std::numeric_limits<uint64_t>::max(), latestSubmittedHouseTime = 0;

  int currentKeyCount = 0, maxKeyCount = 0;  // for submissions
  int dailyVoteSetsCount = 0, maxDailyVoteSets = 0;
  bool dailyVoteSetRewardCollected = false;
  bool doneGettingVotingData = false;
  bool inVotingState = false, returnToHouseAfterVoting = false;
  bool inSubmissionState = false;  // the player frames pictures of his house

  // ---- Rules
  std::vector<float> WagersIn(int city) const;  // as shares of the price that the player hopes for
  int initialVoteCount = 0;                     // of each kind, that every house begins with
  int potentialAnteValueMultiplier = 1;
  int64_t potentialSubmissionReputationPointsReward = 0;
  uint64_t normalVotingDuration = 0, cloutEventVotingDuration = 0;  // ms

 protected:
  void OnStart() override;

 private:
  void OnSharedHouseUpdated(const std::string& houseUniqueId);
  void TakePairs(const JSONObject& answer);
  void TakeVote(size_t likedHouse, const JSONObject& answer);
  void TakeSubmittedHouses(const JSONObject& answer);
  void UpdateSubmittedHouseTimes();

  JSONObject wagers_;  // by city
  bool isVoting_ = false;
  bool isAskingForSubmitted_ = false;
};

}  // namespace casmora
