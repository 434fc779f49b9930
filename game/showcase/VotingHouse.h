#pragma once
#include <cstdint>
#include <string>

#include "data/HouseData.h"

namespace casmora {

// A house that players vote on, with whom it belongs to. A shared one has two owners.
struct VotingHouse {
  static constexpr size_t kViews = 3;  // pictures that each has to show

  HousePtr houseData;
  int likes = 0, dislikes = 0, total = 0;
  std::string username, avatarName;
  std::string partnerUsername, partnerAvatarName;
  std::string photoFrame;

  static VotingHouse Read(const JSONObject& entry);
};

// One of the player's own houses in a showcase.
struct SubmittedHouse {
  VotingHouse votingHouse;
  float avgScore = 0;
  std::string houseUniqueId, playerId;
  uint64_t timeValid = 0, timestamp = 0;
  uint64_t votingEndTime = 0;
  int anteValue = 0;
  bool isGuildEventHouse = false;
  bool isBeingCollected = false;  // its result is on the way

  static SubmittedHouse Read(const JSONObject& entry);
};

}  // namespace casmora
