// Showcases, and real products from the partner's shop.
#include "backend/CloudStorageDataManager.h"
#include "backend/Requests.h"
#include "hub/ManagerScript.h"
#include "squads/GuildManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;

// Needs the hub and its guildManager. The guild is looked up at each call, so a change of squad
// shows in the next request.
const std::string& GuildId() {
  return ManagerScript::S()->guildManager->currentGuild.guildId;
}

}  // namespace

// The player does not choose the level: it is taken from the hub when the pairs are requested.
void CloudStorageDataManager::CM_GetVotingHousesPairs(Success success, Error error) {
  ExecuteCloudscript("voting/getHousesPairs", {{"houseLvl", ManagerScript::S()->HouseLvl()}}, {Code::E38},
                     success, error);
}

// The whole pair is sent with the liked house, so the request also shows what that house was
// compared with. The tutorial flag lets the server tell practice votes from others.
void CloudStorageDataManager::CM_VoteOnHousePair(const std::string& likeHouse,
                                                 const std::vector<std::string>& housesPair, bool inTutorial,
                                                 Success success, Error error) {
  ExecuteCloudscript(
      "voting/voteOnHousePair",
      {{"likeHouse", likeHouse}, {"housesPair", housesPair}, {"isInVotingTutorial", inTutorial}},
      {Code::E39, Panel::Error}, success, error);
}

// Sends no fields, so the server alone decides whether a set is complete and what it earns.
void CloudStorageDataManager::CM_CollectDailyVoteSetReward(Success success, Error error) {
  ExecuteCloudscript("voting/collectDailyVoteSetsReward", {}, {Code::E42, Panel::Error}, success, error);
}

// City and guild are read from the hub now, not from the house. The caller must therefore submit
// while the hub still stands in the city the house belongs to. The shared flag is sent through
// FlagText, the developer flag as a plain false.
void CloudStorageDataManager::CM_SubmitHouse(const HouseDataInstance& house, int anteValue,
                                             const std::string& frame, Success success, Error error) {
  ExecuteCloudscript("voting/submitHouse",
                     {{"houseData", WriteRecord(house)},
                      {"houseLvl", ManagerScript::S()->currentCityID},
                      {"anteValue", anteValue},
                      {"guildId", GuildId()},
                      {"isSharedHouse", FlagText(house.isSharedHouse)},
                      {"isDeveloperHouse", false},
                      {"currentFrame", frame}},
                     {Code::E40, Panel::Error}, success, error);
}

// Asks with the level from the hub, as CM_GetVotingHousesPairs does.
void CloudStorageDataManager::CM_GetSubmittedHouseData(Success success, Error error) {
  ExecuteCloudscript("voting/getAllCitiesInProgressHouses", {{"houseLvl", ManagerScript::S()->HouseLvl()}},
                     {Code::E130}, success, error);
}

// Here the caller gives the level, so a reward can be collected for a city other than the current
// one. The guild is still the one the player is in now, not the one at the time of submission.
void CloudStorageDataManager::CM_GetSubmissionReward(int houseLvl, bool isSharedHouse, Success success,
                                                     Error error) {
  ExecuteCloudscript(
      "voting/getSubmissionReward",
      {{"houseLvl", houseLvl}, {"guildId", GuildId()}, {"isSharedHouse", FlagText(isSharedHouse)}},
      {Code::E131}, success, error);
}

void CloudStorageDataManager::CM_GetGoldenHouse(Success success, Error error) {
  ExecuteCloudscript("voting/getGoldenHouse", {}, {Code::E132}, success, error);
}

// The house arrives as finished JSON and is passed on unchanged, whereas CM_SubmitHouse writes it
// from a HouseDataInstance.
void CloudStorageDataManager::CM_SubmitVotingReport(const std::string& houseId, const std::string& cameraType,
                                                    const JSONObject& house, Success success, Error error) {
  ExecuteCloudscript("reporting/submitVotingReport",
                     {{"houseId", houseId}, {"cameraType", cameraType}, {"houseData", house}}, {Code::E133},
                     success, error);
}

// The product ids are one text, not a list, and go out as the caller joined them. isSandbox is not
// remembered between shop calls, so one order needs the same value each time.
void CloudStorageDataManager::CM_RavurerGetProducts(bool isSandbox, const std::string& productIds,
                                                    Success success, Error error) {
  ExecuteCloudscript("ravurer/getProducts", {{"isSandbox", isSandbox}, {"productIds", productIds}},
                     {Code::E176, Panel::None}, success, error);
}

// Carries the shipping data only; payment follows in CM_RavurerPlaceOrder. Nothing here ties the
// two together, so keeping them in order is the caller's task.
void CloudStorageDataManager::CM_RavurerPrepareOrder(bool isSandbox, const JSONObject& shippingData,
                                                     Success success, Error error) {
  ExecuteCloudscript("ravurer/prepareOrder", {{"isSandbox", isSandbox}, {"shippingData", shippingData}},
                     {Code::E177, Panel::Error}, success, error);
}

// The transaction id comes from the caller and is not created here. Prop id, type, tag and colors
// together describe the item, and the colors are sent in the order given.
void CloudStorageDataManager::CM_RavurerPlaceOrder(bool isSandbox, const JSONObject& paymentData,
                                                   const std::string& transactionId,
                                                   const std::string& propId, const std::string& propType,
                                                   const std::string& propTag, const std::vector<int>& colors,
                                                   Success success, Error error) {
  ExecuteCloudscript("ravurer/placeOrder",
                     {{"isSandbox", isSandbox},
                      {"transactionId", transactionId},
                      {"paymentData", paymentData},
                      {"propId", propId},
                      {"propType", propType},
                      {"propTag", propTag},
                      {"colors", colors}},
                     {Code::E178, Panel::Error}, success, error);
}

// Changes nothing on the device; any stored sign of the link is for the success callback to clear.
void CloudStorageDataManager::CM_RavurerUnlinkAccount(Success success, Error error) {
  ExecuteCloudscript("ravurer/unlinkAccount", {}, {Code::E182, Panel::Error}, success, error);
}

}  // namespace casmora
