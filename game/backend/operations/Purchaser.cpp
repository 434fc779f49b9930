/*
 * Gathers requests whose members come from several objects, or whose answers need handling of
 * their own, and hands each to Ask with its path, error code and callbacks. JobMembers and
 * DeadlineMembers write the parts that many requests share, and the Operations of the header use
 * them too, so a job has the same form in both. The callbacks keep copies of what they need,
 * because the arguments of the call may be gone when the answer comes.
 */
#include "backend/operations/Purchaser.h"

#include "backend/operations/Requests.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameClock.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "hub/Balances.h"
#include "hub/PlayerRecords.h"
#include "liveops/RenovationAnalytics.h"

namespace casmora::CloudStorageDataManager {

// The indexes go out as decimal text and the flag as a word: house 3, renovation 12 in a shared
// house gives "3", "12" and "True".
void JobMembers::Write(JSONObject& request, const Job& job) const {
  NumberText("houseIndex").Write(request, job.houseIndex);
  NumberText("renovationIndex").Write(request, job.renovationIndex);
  request.Set("houseUniqueId", job.houseUniqueId);
  FlagText("isSharedHouse").Write(request, job.isSharedHouse);
  // A Job built without a name sends no "job" member at all, rather than an empty one.
  if (!job.name.empty()) request.Set("job", job.name);
}

// The server builds the same text, so the order of the five parts and the slashes must not change.
// It uses originalDeadline, not the deadline that DeadlineMembers sends, so a changed deadline
// does not change the name.
std::string NameOfJob(const RenovationInProgress& job) {
  return fmt::format("{}/{}/{}/{}/{}", job.playerCode, job.room, job.type, job.set, job.originalDeadline);
}

// The time played is read from the player's profile at the moment of writing, not from the
// renovation. It keeps its own type here, while CM_BuyHouse sends it as text.
void DeadlineMembers::Write(JSONObject& request, const RenovationInProgress& renovation) const {
  request.Set("timePlayed", PlayerProfile().timePlayed);
  request.Set("deadLines", renovation.deadline);
}

void CM_BuyHouse(int housePrice, int houseIndex, const Profile& profile, const HouseDataInstance& house,
                 Success success, Error error) {
  // Members wrapped in to_string reach the server as text, and the others keep the type of their
  // field. The two forms are not interchangeable in JSON: 250 and "250" are different values.
  JSONObject request = {{"housePrice", std::to_string(housePrice)},
                        {"houseIndex", std::to_string(houseIndex)},
                        {"template", house.houseTemplate},
                        {"style", house.style},
                        {"houseOwned", house.houseOwned},
                        {"originalSeed", std::to_string(house.originalSeed)},
                        {"isSharedHouse", FlagText::Of(house.isSharedHouse)},
                        {"problemAreas", house.problemAreas},
                        {"needImprovements", house.needsImprovements},
                        {"renovations", WriteRecords(house.renovations)},
                        {"styles", profile.stylesBought},
                        {"lastLogin", std::to_string(profile.lastLogin)},
                        {"timePlayed", std::to_string(profile.timePlayed)}};
  // Holds its own copy of error, since Ask receives the same callback for ordinary failures. The
  // status "_BOUGHT" therefore ends in the caller's error with this fixed reason, and success does
  // not run.
  auto leaveToPartner = [error] {  // the squad brings the house
    if (error) error("the partner was quicker");
  };
  Ask({"purchaser/buyHouse", Code::E54, Panel::Error}, request, std::move(success), error,
      {{"_BOUGHT", leaveToPartner}});
}

void CM_InitiateRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                           int capitalCost, int sweatCost, const RenovationAnalytics& analytics,
                           Success success, Error error) {
  // timeToRenovate is a difference, not a moment: a choice begun at 1000 and confirmed at 1450
  // sends 450, in the clock's own unit.
  JSONObject request = {{"renovation", WriteRecord(renovation)},
                        {"levelOfSkill", std::to_string(skillLvl)},
                        {"capitalCost", std::to_string(capitalCost)},
                        {"elbowGreaseCost", std::to_string(sweatCost)},
                        {"skillId", analytics.skillId},
                        {"colorIndex", analytics.selectColorIndex},
                        {"inCheckList", analytics.inCheckList},
                        {"blitzActive", analytics.blitzActive},
                        {"renovationLevel", analytics.renovationLevel},
                        {"roomType", analytics.roomType},
                        {"timeToRenovate", GameClock::Now() - analytics.selectRenoTime},
                        {"colorTaps", analytics.ActualColorSwatchClickCount()}};
  JobMembers().Write(request, job);
  // The overwrites are gathered in an object of their own, which is attached only when it holds
  // something.
  JSONObject overwrites;
  for (const auto& [name, value] : analytics.overwrites) overwrites.Set(name, value);
  if (overwrites.Count() > 0) request.Set("overwrites", overwrites);
  // The panel is the default one, and is spelled out only because send comes after it in Terms.
  Ask({"purchaser/initiateRenovation", Code::E58, Panel::Disconnect, Send::AgainWhenNoAnswer}, request,
      std::move(success), std::move(error));
}

void CM_RushRenovation(const RenovationInProgress& renovation, const Job& job, int skillLvl,
                       const std::string& skillId, int heartCost, Success success, Error error) {
  // Sends the deadline without the time played, so DeadlineMembers is not used here. The cost goes
  // as text.
  JSONObject request = {{"levelOfSkill", std::to_string(skillLvl)},
                        {"skillId", skillId},
                        {"heartsCost", std::to_string(heartCost)},
                        {"deadLines", renovation.deadline},
                        {"hadEvents", renovation.hadEvent}};
  JobMembers().Write(request, job);
  Ask({"purchaser/rushRenovation", Code::E57}, request, std::move(success), std::move(error));
}

// Only a lost ticket is worth a dialog.
void CM_RushRenovationWithMiniGame(const RenovationInProgress& renovation, const Job& job,
                                   const std::string& skillId, const std::string& miniGameType, int tier,
                                   bool useTicket, bool infiniteTickets, Success success, Error error) {
  JSONObject request = {{"skillId", skillId},
                        {"miniGameType", miniGameType},
                        {"tier", tier},
                        {"useTicket", FlagText::Of(useTicket)},
                        {"infiniteTickets", FlagText::Of(infiniteTickets)}};
  JobMembers().Write(request, job);
  DeadlineMembers().Write(request, renovation);
  Ask({"purchaser/rushRenovationWithMiniGame", Code::E160, useTicket ? Panel::Disconnect : Panel::None},
      request, std::move(success), std::move(error));
}

void CM_PurchaseSoftCurrency(const std::string& amount, Success success, Error error) {
  // The answer carries the new total, not the hearts added: with 500 in hand and 620 in the
  // answer, the balance becomes 620. It is set before success runs, so the caller already finds
  // the new balance.
  auto takeHearts = [success = std::move(success)](const JSONObject& answer) {
    Balances::Set(Currency::Hearts, answer.Get<int64_t>("hearts"));
    success(answer);
  };
  Ask({"purchaser/buySoftCurrency", Code::E65}, {{"amount", amount}}, takeHearts, std::move(error));
}

void CM_ClaimPropItem(const std::string& offerId, const std::string& propId, const std::string& propType,
                      const std::vector<int>& colors, Success success, Error error, Success used,
                      Success noPrime) {
  // Each of the two statuses has its own callback, apart from success and error. Either may be
  // left empty, and calling it then does nothing.
  Ask({.path = "purchaser/claimPropItem", .code = Code::E45, .panel = Panel::Error},
      {{"offerId", offerId}, {"propId", propId}, {"propType", propType}, {"colors", colors}},
      std::move(success), std::move(error), {{"_USED", std::move(used)}, {"_NO_PRIME", std::move(noPrime)}});
}

}  // namespace casmora::CloudStorageDataManager
