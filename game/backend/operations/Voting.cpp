/*
 * Sends houses to the showcases and asks for pairs, submitted houses and rewards. The functions
 * add what the caller doesn't pass: the player's level, his city or his guild, read at the moment
 * of the call.
 */
#include "backend/operations/Voting.h"

#include "core/ErrorCode.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Record.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "squads/Squad.h"

namespace casmora::CloudStorageDataManager {
namespace {

// Read anew for each request, so a change of guild counts from the next call on.
const std::string& GuildId() {
  return PlayerSquad().currentGuild.guildId;
}

}  // namespace

void CM_GetVotingHousesPairs(Success success, Error error) {
  Ask({"voting/getHousesPairs", Code::E38}, {{"houseLvl", PlayerProgress::HouseLvl()}}, std::move(success),
      std::move(error));
}

// Here "houseLvl" is the city the player is in, not his level as in CM_GetVotingHousesPairs.
// Shared houses are marked through FlagText, while "isDeveloperHouse" is a plain bool.
void CM_SubmitHouse(const HouseDataInstance& house, int anteValue, const std::string& currentFrame,
                    Success success, Error error) {
  Ask({"voting/submitHouse", Code::E40, Panel::Error},
      {{"houseData", WriteRecord(house)},
       {"houseLvl", Place::CityID()},
       {"anteValue", anteValue},
       {"paysBefore", true},
       {"guildId", GuildId()},
       {"isSharedHouse", FlagText::Of(house.isSharedHouse)},
       {"isDeveloperHouse", submittingDeveloperHouses},
       {"currentFrame", currentFrame}},
      std::move(success), std::move(error));
}

void CM_GetSubmittedHouseData(Success success, Error error) {
  Ask({"voting/getAllCitiesInProgressHouses", Code::E130}, {{"houseLvl", PlayerProgress::HouseLvl()}},
      std::move(success), std::move(error));
}

// The level comes from the caller, so a reward can be asked for a city other than the present one.
void CM_GetSubmissionReward(int houseLvl, bool isSharedHouse, Success success, Error error) {
  Ask({"voting/getSubmissionReward", Code::E131},
      {{"houseLvl", houseLvl}, {"guildId", GuildId()}, {"isSharedHouse", FlagText::Of(isSharedHouse)}},
      std::move(success), std::move(error));
}

}  // namespace casmora::CloudStorageDataManager
