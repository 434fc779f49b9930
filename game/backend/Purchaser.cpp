// What costs the player something: houses, renovations, contractors, colours, props.
#include "backend/CloudStorageDataManager.h"
#include "backend/Requests.h"
#include "core/GameTextManager.h"
#include "data/Profile.h"
#include "hub/ManagerScript.h"
#include "renovation/ProfileManager.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;

// Names a renovation by its place: house 3, renovation 12 become "3" and "12". The unique id and
// the shared flag of the job are not included; SetHouse adds them where they are needed.
JSONObject JobRequest(const CloudStorageDataManager::Job& job) {
  return {{"houseIndex", std::to_string(job.houseIndex)},
          {"renovationIndex", std::to_string(job.renovationIndex)}};
}

// The common part of rushing with an ad, a mini game or a Ravurer. It reads the played time from
// the hub's profile, so the hub must exist, and takes the deadline as it stands in the renovation
// at this moment.
JSONObject RushRequest(const RenovationInProgress& renovation, const CloudStorageDataManager::Job& job) {
  JSONObject request = JobRequest(job);
  request.Set("timePlayed", ManagerScript::S()->profileManager->profile.timePlayed);
  request.Set("deadLines", renovation.deadline);
  return request;
}

// Lets the calls below pass a Job straight on; the qualified name picks the version in casmora
// that takes id and flag.
void SetHouse(JSONObject& request, const CloudStorageDataManager::Job& job) {
  casmora::SetHouse(request, job.houseUniqueId, job.isSharedHouse);
}

}  // namespace

// The house as it was made here is sent in full, seed, problem areas and renovations included,
// together with the player's styles and times. Only the flag tells of sharing; SetHouse is not
// used, so this request sets no unique id itself. A failure also asks for the error panel.
void CloudStorageDataManager::CM_BuyHouse(int housePrice, int houseIndex, const Profile& profile,
                                          const HouseDataInstance& house, Success success, Error error) {
  JSONObject request = {{"housePrice", std::to_string(housePrice)},
                        {"houseIndex", std::to_string(houseIndex)},
                        {"template", house.houseTemplate},
                        {"style", house.style},
                        {"houseOwned", house.houseOwned},
                        {"originalSeed", std::to_string(house.originalSeed)},
                        {"isSharedHouse", FlagText(house.isSharedHouse)},
                        {"problemAreas", house.problemAreas},
                        {"needImprovements", house.needsImprovements},
                        {"renovations", RenovationsOf(house)},
                        {"styles", profile.stylesBought},
                        {"lastLogin", std::to_string(profile.lastLogin)},
                        {"timePlayed", std::to_string(profile.timePlayed)}};
  ExecuteCloudscript("purchaser/buyHouse", request, {Code::E54, Panel::Error}, success, error);
}

// Sends three things in one request: the renovation as a record, what it costs in capital and
// sweat, and how the player came to choose it. The costs go as text, while most of the analytics
// keep their own types.
void CloudStorageDataManager::CM_InitiateRenovation(const RenovationInProgress& renovation, const Job& job,
                                                    int skillLvl, int capitalCost, int sweatCost,
                                                    const RenovationAnalytics& analytics, Success success,
                                                    Error error) {
  JSONObject request = {{"renovation", WriteRecord(renovation)},
                        {"houseIndex", std::to_string(job.houseIndex)},
                        {"renovationIndex", std::to_string(job.renovationIndex)},
                        {"levelOfSkill", std::to_string(skillLvl)},
                        {"capitalCost", std::to_string(capitalCost)},
                        {"elbowGreaseCost", std::to_string(sweatCost)}};
  SetHouse(request, job);
  request.Set("skillId", analytics.skillId);
  request.Set("colorIndex", analytics.selectColorIndex);
  request.Set("inCheckList", analytics.inCheckList);
  request.Set("blitzActive", analytics.blitzActive);
  request.Set("renovationLevel", analytics.renovationLevel);
  request.Set("roomType", analytics.roomType);
  // The time from selecting the renovation to this call: selected at 1030 and sent at 1090 gives
  // 60. Both values must come from the same clock.
  request.Set("timeToRenovate", ManagerScript::S()->currentTime - analytics.selectRenoTime);
  request.Set("colorTaps", analytics.ActualColorSwatchClickCount());
  // Left out when empty, so the server sees the key only if there is something to overwrite.
  if (!analytics.overwrites.empty()) request.Set("overwrites", detail::ToJSON(analytics.overwrites));
  // The only request among these purchases that is sent with RetryOnTimeout.
  ExecuteCloudscript("purchaser/initiateRenovation", request, {Code::E58}, success, error,
                     Send::RetryOnTimeout);
}

// Starts from JobRequest and not from RushRequest, because the played time is not sent here;
// level, cost and the events of the renovation are sent instead.
void CloudStorageDataManager::CM_RushRenovation(const RenovationInProgress& renovation, const Job& job,
                                                int skillLvl, const std::string& skillId, int heartCost,
                                                Success success, Error error) {
  JSONObject request = JobRequest(job);
  request.Set("levelOfSkill", std::to_string(skillLvl));
  request.Set("skillId", skillId);
  request.Set("heartsCost", std::to_string(heartCost));
  SetHouse(request, job);
  request.Set("deadLines", renovation.deadline);
  request.Set("hadEvents", renovation.hadEvent);
  ExecuteCloudscript("purchaser/rushRenovation", request, {Code::E57}, success, error);
}

// An ad costs no hearts, so neither a cost nor a skill level is sent.
void CloudStorageDataManager::CM_RushRenovationWithAd(const RenovationInProgress& renovation, const Job& job,
                                                      const std::string& skillId, Success success,
                                                      Error error) {
  JSONObject request = RushRequest(renovation, job);
  request.Set("skillId", skillId);
  SetHouse(request, job);
  ExecuteCloudscript("purchaser/rushRenovationWithAd", request, {Code::E24}, success, error);
}

// Both ticket flags go to the server as they are given; nothing here checks one against the other
// or counts tickets.
void CloudStorageDataManager::CM_RushRenovationWithMiniGame(const RenovationInProgress& renovation,
                                                            const Job& job, const std::string& skillId,
                                                            const std::string& miniGameType, bool useTicket,
                                                            bool infiniteTickets, Success success,
                                                            Error error) {
  JSONObject request = RushRequest(renovation, job);
  request.Set("skillId", skillId);
  request.Set("miniGameType", miniGameType);
  request.Set("useTicket", FlagText(useTicket));
  request.Set("infiniteTickets", FlagText(infiniteTickets));
  SetHouse(request, job);
  // If a ticket is at stake, a failure brings up the disconnect panel. Without one the panel is
  // None, and the caller learns of it through error. infiniteTickets has no influence on this
  // choice.
  Failure failure{Code::E160, useTicket ? Panel::Disconnect : Panel::None};
  ExecuteCloudscript("purchaser/rushRenovationWithMiniGame", request, failure, success, error);
}

// The server gets both deadlines: with 5000 before and 3200 now, deadLines is 3200 and
// oldDeadlines 5000. The caller must therefore note the old value before changing the renovation,
// since RushRequest reads the present one.
void CloudStorageDataManager::CM_RushRenovationWithRavurer(const RenovationInProgress& renovation,
                                                           const Job& job, const std::string& skillId,
                                                           uint64_t oldDeadline, Success success,
                                                           Error error) {
  JSONObject request = RushRequest(renovation, job);
  request.Set("skillId", skillId);
  request.Set("oldDeadlines", oldDeadline);
  SetHouse(request, job);
  ExecuteCloudscript("purchaser/rushRenovationWithRavurer", request, {Code::E56}, success, error);
}

// The request is empty, so which rush is claimed is left to the server.
void CloudStorageDataManager::CM_ClaimRavurerRush(Success success, Error error) {
  ExecuteCloudscript("purchaser/claimRavurerRush", {}, {Code::E180}, success, error);
}

// Empty as well: neither a renovation nor a price is named.
void CloudStorageDataManager::CM_AccelerateRavurerRush(Success success, Error error) {
  ExecuteCloudscript("purchaser/accelerateRavurerRush", {}, {Code::E181}, success, error);
}

// A shared house is named by its unique id alone. No house index is sent, unlike in the requests
// that are built from a Job.
void CloudStorageDataManager::CM_NotifySharedHousePartner(const std::string& houseUniqueId,
                                                          int renovationIndex, const std::string& channelId,
                                                          Success success, Error error) {
  ExecuteCloudscript("purchaser/notifySharedHousePartner",
                     {{"houseUniqueId", houseUniqueId},
                      {"renovationIndex", std::to_string(renovationIndex)},
                      {"channelId", channelId}},
                     {Code::E165}, success, error);
}

// Names the house in the same way as the notice to the partner, by unique id and renovation index.
void CloudStorageDataManager::CM_CancelSharedHouseRenovation(const std::string& houseUniqueId,
                                                             int renovationIndex, Success success,
                                                             Error error) {
  ExecuteCloudscript("purchaser/cancelSharedHouseRenovation",
                     {{"houseUniqueId", houseUniqueId}, {"renovationIndex", std::to_string(renovationIndex)}},
                     {Code::E166}, success, error);
}

// Sends neither a price nor a number of workers.
void CloudStorageDataManager::CM_BuyWorker(Success success, Error error) {
  ExecuteCloudscript("purchaser/buyWorker", {}, {Code::E67}, success, error);
}

// Only the type is sent, so the caller cannot state a price here. The operation lies under store
// and not under purchaser.
void CloudStorageDataManager::CM_BuyItemWithHearts(const std::string& itemType, Success success,
                                                   Error error) {
  ExecuteCloudscript("store/buyItemWithHearts", {{"itemType", itemType}}, {Code::E35}, success, error);
}

// The index stays a number here, while house and renovation indices in the other requests are
// turned into text.
void CloudStorageDataManager::CM_BuyMiniGameTickets(int ticketIndex, Success success, Error error) {
  ExecuteCloudscript("purchaser/buyMiniGameTickets", {{"ticketIndex", ticketIndex}}, {Code::E161}, success,
                     error);
}

void CloudStorageDataManager::CM_UpdateTimeOffers(Success success, Error error) {
  ExecuteCloudscript("store/updateTimeOffers", {}, {Code::E36}, success, error);
}

// The amount is passed on as the text it came in, without being parsed or checked here.
void CloudStorageDataManager::CM_PurchaseSoftCurrency(const std::string& amount, Success success,
                                                      Error error) {
  ExecuteCloudscript(
      "purchaser/buySoftCurrency", {{"amount", amount}}, {Code::E65},
      [success](const JSONObject& answer) {
        // The answer carries the whole new balance, so it replaces the old one: 40 with an answer
        // of 90 becomes 90, not 130. It is set before success runs, so that the callback already
        // sees the new value. The hub must still exist when the answer arrives, and success must
        // hold a function.
        ManagerScript::S()->blood = answer.Get<int64_t>("hearts");
        success(answer);
      },
      error);
}

void CloudStorageDataManager::CM_PurchasePlayHouseRush(int houseIndex, int renovationIndex, int cost,
                                                       Success success, Error error) {
  // JobRequest reads only the two indices, so the empty id and the false flag never reach the
  // server.
  JSONObject request = JobRequest({houseIndex, renovationIndex, "", false});
  request.Set("heartsCost", cost);
  ExecuteCloudscript("purchaser/playHouseRush", request, {Code::E125}, success, error);
}

void CloudStorageDataManager::CM_BuyColorSlot(const std::string& skillName, int skillLevel,
                                              const std::string& propId, Success success, Error error) {
  JSONObject request = {{"skillName", skillName}, {"skillLevel", std::to_string(skillLevel)}};
  // The key is missing altogether for a slot that belongs to no prop, instead of being sent empty.
  if (!propId.empty()) request.Set("propId", propId);
  ExecuteCloudscript("purchaser/buyColorSlot", request, {Code::E120, Panel::Error}, success, error);
}

// Puts a colour into one slot of a skill, for a given room type. Level and slot go as the choice
// holds them, whereas buying a slot sends the level as text. As there, propId is added only if the
// choice has one.
void CloudStorageDataManager::CM_EquipColor(const ColorChoice& choice, const std::string& roomType,
                                            Success success, Error error) {
  JSONObject request = {{"skillName", choice.skillName},
                        {"skillLevel", choice.skillLevel},
                        {"slotIndex", choice.slotIndex},
                        {"color", choice.color},
                        {"roomType", roomType}};
  if (!choice.propId.empty()) request.Set("propId", choice.propId);
  ExecuteCloudscript("purchaser/equipColor", request, {Code::E121, Panel::Error}, success, error);
}

// The same choice, paid for with hearts: no room type is sent, and no cost either. It has its own
// error code, so the panel can tell the two apart.
void CloudStorageDataManager::CM_EquipColorWithHearts(const ColorChoice& choice, Success success,
                                                      Error error) {
  JSONObject request = {{"skillName", choice.skillName},
                        {"skillLevel", choice.skillLevel},
                        {"slotIndex", choice.slotIndex},
                        {"color", choice.color}};
  if (!choice.propId.empty()) request.Set("propId", choice.propId);
  ExecuteCloudscript("purchaser/equipColorWithHearts", request, {Code::E122, Panel::Error}, success, error);
}

// Of the job only the house part matters; its renovation index is not sent. The anchor says where
// in the house the prop goes.
void CloudStorageDataManager::CM_SetAnchoredProp(const Job& house, const std::string& anchorId,
                                                 const std::string& propId, Success success, Error error) {
  JSONObject request = {
      {"houseIndex", std::to_string(house.houseIndex)}, {"anchorId", anchorId}, {"propId", propId}};
  SetHouse(request, house);
  ExecuteCloudscript("purchaser/setAnchoredProp", request, {Code::E43}, success, error);
}

// The anchor is enough to find what is to be removed, so no prop id is sent.
void CloudStorageDataManager::CM_RemoveAnchoredProp(const Job& house, const std::string& anchorId,
                                                    Success success, Error error) {
  JSONObject request = {{"houseIndex", std::to_string(house.houseIndex)}, {"anchorId", anchorId}};
  SetHouse(request, house);
  ExecuteCloudscript("purchaser/removeAnchoredProp", request, {Code::E44}, success, error);
}

// A drop can be used up, or need a membership: neither is a failure.
void CloudStorageDataManager::CM_ClaimPropItem(const std::string& offerId, const std::string& propId,
                                               const std::string& propType, const std::vector<int>& colors,
                                               Success success, Error error, Success used, Success noPrime) {
  // Shared by a call that fails and an answer with an unknown status, so both end in the same way.
  // The player sees the description of E45; the actual reason goes to the log and to the caller.
  auto fail = [error](const std::string& reason) {
    // An answer can come when there is no dialog manager; the log and the callback still get the
    // failure then.
    if (auto* dialogs = DialogManager::S())
      dialogs->ShowDialog(Panel::Error, GameConstants::ToDescription(Code::E45));
    log::Error("purchaser/claimPropItem failed: {}", reason);
    // Only error may be left empty. The other three callbacks are called without a test and must
    // be set.
    if (error) error(reason);
  };
  // Uses Call directly, because the answer's status has to be sorted here before it counts as
  // success or failure. The callbacks are copied into the handler, as the answer may come after
  // this function has returned.
  Call(
      CMServerCallType::ExecuteCloudscript, "purchaser/claimPropItem",
      {{"offerId", offerId}, {"propId", propId}, {"propType", propType}, {"colors", colors}},
      [=](const JSONObject& answer) {
        std::string status = answer.Text("status");
        if (status == "_SUCCESS") return success(answer);
        if (status == "_USED") return used(answer);
        if (status == "_NO_PRIME") return noPrime(answer);
        // Reached by every other status, a missing one included, with the message from the answer
        // as the reason. "_USED" and "_NO_PRIME" have returned above and show no error panel.
        fail(answer.Text("message"));
      },
      fail);
}

// The colour is passed on whole under a single key; its contents are not looked at here.
void CloudStorageDataManager::CM_CollectSeasonalColor(const JSONObject& seasonalColor, Success success,
                                                      Error error) {
  ExecuteCloudscript("purchaser/collectSeasonalColor", {{"seasonalColor", seasonalColor}}, {Code::E123},
                     success, error);
}

}  // namespace casmora
