// Showcases: players photograph their houses, others choose the nicer one.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora {

struct HouseDataInstance;

namespace CloudStorageDataManager {

void CM_GetVotingHousesPairs(Success success, Error error = {});  // for the player's level
inline constexpr Operation CM_VoteOnHousePair{{"voting/voteOnHousePair", Code::E39, Panel::Error},
                                              Text("likeHouse"),
                                              Field<std::vector<std::string>>("housesPair"),
                                              Flag("isInVotingTutorial")};
inline constexpr Operation CM_CollectDailyVoteSetReward{
    {"voting/collectDailyVoteSetsReward", Code::E42, Panel::Error}};
inline bool submittingDeveloperHouses = false;  // houses of the makers, marked so for the server
// From the city that the player is in, with the wager and the photo's frame.
void CM_SubmitHouse(const HouseDataInstance& house, int anteValue, const std::string& currentFrame,
                    Success success, Error error = {});
void CM_GetSubmittedHouseData(Success success, Error error = {});
void CM_GetSubmissionReward(int houseLvl, bool isSharedHouse, Success success, Error error = {});
inline constexpr Operation CM_GetGoldenHouse{{"voting/getGoldenHouse", Code::E132}};
inline constexpr Operation CM_SubmitVotingReport{{"reporting/submitVotingReport", Code::E133},
                                                 Text("houseId"),
                                                 Text("cameraType"),
                                                 Field<JSONObject>("houseData")};

// Votes on single houses; pairs have taken their place.
inline constexpr Operation CM_GetVotingHouses{{"voting/getHouses", Code::E38}};
inline constexpr Operation CM_VoteOnHouse{
    {"voting/voteOnHouse", Code::E39}, Text("houseUniqueId"), Text("like")};

}  // namespace CloudStorageDataManager
}  // namespace casmora
