// The designers' tables for squads.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

// From this capital on the player may give one of these shares of it.
struct GuildCapitalInvestmentPercentageData {
  int64_t capitalThreshold = 0;
  std::vector<float> amounts;

  template <typename Members>
  void List(Members& members) {
    members("capitalThreshold", capitalThreshold);
    members("amounts", amounts);
  }
};

// What a player of one house level may give to his squad each season.
struct GuildCapitalInvestmentData {
  int64_t maxCap = 0;
  std::vector<GuildCapitalInvestmentPercentageData> maxPercentage;  // thresholds rise

  template <typename Members>
  void List(Members& members) {
    members("maxCap", maxCap);
    members("maxPercentage", maxPercentage);
  }
};

// What a division of the league gives to the members of its squads.
struct GuildDivisionConstants {
  std::string divisionId;
  uint32_t bucketSize = 0, numberOfBuckets = 0;
  int promotionThreshold = 0, relegationThreshold = 0;
  uint64_t guildBasedWorkerDuration = 0;                         // of the lent contractor
  float guildBasedCloutPowerUp = 0, guildBasedOfferPowerUp = 0;  // shares on top

  template <typename Members>
  void List(Members& members) {
    members("divisionId", divisionId);
    members.AsText("bucketSize", bucketSize);
    members.AsText("numberOfBuckets", numberOfBuckets);
    members.AsText("promotionThreshold", promotionThreshold);
    members.AsText("relegationThreshold", relegationThreshold);
    members.AsText("guildBasedWorkerDuration", guildBasedWorkerDuration);
    members.AsText("guildBasedCloutPowerUp", guildBasedCloutPowerUp);
    members.AsText("guildBasedOfferPowerUp", guildBasedOfferPowerUp);
  }
};

}  // namespace casmora
