/*
 * Builds the requests that take a house from its listing through its offers to a sale or a
 * refusal. HouseMembers writes which listing is meant, and OffersMembers adds the offers and their
 * schedule on top of it. Each function puts its own fields beside these and passes the request to
 * Ask. Accepting and rejecting send HouseMembers alone, without the list of offers.
 */
#include "backend/operations/Offer.h"

#include "backend/operations/Requests.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameClock.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "hub/Account.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"

namespace casmora::CloudStorageDataManager {

// Every request in this file passes through here, so a field added here reaches all of them.
void HouseMembers::Write(JSONObject& request, const HouseDataInstance& house) const {
  request.Set("houseUniqueId", house.houseUniqueId);
  request.Set("isSharedHouse", FlagText::Of(house.isSharedHouse));
  request.Set("listExpiration", house.listExpiration);  // tells one listing from the next
}

void OffersMembers::Write(JSONObject& request, const HouseDataInstance& house) const {
  request.Set("offers", WriteRecords(house.offers));
  request.Set("offerSchedule", WriteRecord(house.offerSchedule));
  HouseMembers().Write(request, house);
}

void CM_ListHouse(int houseIndex, const HouseDataInstance& house, Success success, Error error) {
  JSONObject request = {{"houseIndex", std::to_string(houseIndex)},
                        {"budget", FormatNumber(house.averageBudget)},
                        {"staging", house.stagingStyle},
                        {"family", std::to_string(house.familyStyle)}};
  OffersMembers().Write(request, house);
  Ask({"offer/listHouse", Code::E48}, request, std::move(success), std::move(error));
}

void CM_UpdateOfferAndLegacyOffers(int houseIndex, HouseDataInstance& house, Success success, Error error) {
  // Stamped before the request is written, so the house and the request carry the same time. The
  // stamp stays on the house even when the call fails.
  house.lastUpdateOfferTimestamp = GameClock::Now();
  JSONObject request = {{"houseIndex", std::to_string(houseIndex)},
                        {"legacyOfferRecorders", JSONObject()},
                        {"biddingWarStatus", static_cast<int>(house.biddingWarCurrentStatus)},
                        {"biddingWarTime", std::to_string(house.biddingWarTime)},
                        {"lastUpdateOfferTimestamp", house.lastUpdateOfferTimestamp}};
  OffersMembers().Write(request, house);
  Ask({"offer/updateOfferAndLegacyOffers", Code::E47}, request, std::move(success), std::move(error));
}

void CM_AcceptOffer(int houseIndex, int64_t profit, bool targetReached, int numStars, Success success,
                    Error error) {
  // One index picks both the city name and the player's own house: 2 means the third of each. A
  // negative index becomes a huge size_t, so at() throws before anything is sent.
  auto city = static_cast<size_t>(houseIndex);
  JSONObject request = {{"profit", profit},
                        {"houseIndex", std::to_string(houseIndex)},
                        {"targetPriceReached", FlagText::Of(targetReached)},
                        {"stars", std::to_string(numStars)},
                        {"city", Cities::cityNameIds.at(city)},
                        {"versionNumber", The<Account>().houseProgressionRoadUserGeneralInfo.versionNumber}};
  const auto& ownHouses = PlayerHouses().Houses();
  // A house being visited goes before the player's own one, while the city and the index in the
  // request still come from houseIndex.
  HousePtr house = Place::VisitedHouse() ? Place::VisitedHouse() : ownHouses.at(city);
  HouseMembers().Write(request, *house);
  Ask({"offer/acceptOffer", Code::E50}, request, std::move(success), std::move(error));
}

void CM_RejectOffer(uint64_t offerStartTime, int offerValue, Success success, Error error) {
  // The index comes from where the player is, not from the caller, and must belong to the same
  // house as PresentHouse below. The player therefore has to be in a house when this is called.
  JSONObject request = {{"houseIndex", std::to_string(Place::CityID())},
                        {"offerTimeStamp", std::to_string(offerStartTime)},
                        {"offerValue", std::to_string(offerValue)}};
  HouseMembers().Write(request, *Place::PresentHouse());
  Ask({"offer/rejectOffer", Code::E52}, request, std::move(success), std::move(error));
}

}  // namespace casmora::CloudStorageDataManager
