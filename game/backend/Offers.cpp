// The life of a listed house.
#include "backend/CloudStorageDataManager.h"
#include "backend/Requests.h"
#include "hub/ManagerScript.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;

// The qualified name reaches the version with three arguments in casmora instead of this overload.
void SetHouse(JSONObject& request, const HouseDataInstance& house) {
  casmora::SetHouse(request, house.houseUniqueId, house.isSharedHouse);
}

// The part that listing, rushing with an ad and updating have in common. The index travels as
// text, 7 as "7". Which house it is gets added by each caller through SetHouse.
JSONObject OffersRequest(int houseIndex, const HouseDataInstance& house) {
  return {{"houseIndex", std::to_string(houseIndex)},
          {"offers", OffersOf(house)},
          {"offerSchedule", WriteRecord(house.offerSchedule)}};
}

}  // namespace

// Offers and schedule are sent along with the terms of the listing, so they must already be filled
// in the house when this is called.
void CloudStorageDataManager::CM_ListHouse(int houseIndex, const HouseDataInstance& house, Success success,
                                           Error error) {
  JSONObject request = OffersRequest(houseIndex, house);
  request.Set("budget", FormatNumber(house.averageBudget));
  request.Set("staging", house.stagingStyle);
  request.Set("family", std::to_string(house.familyStyle));
  request.Set("listExpiration", house.listExpiration);
  SetHouse(request, house);
  ExecuteCloudscript("offer/listHouse", request, {Code::E48}, success, error);
}

// Sends no offers, only the index and the identity of the house.
void CloudStorageDataManager::CM_StopListingHouse(int houseIndex, const HouseDataInstance& house,
                                                  Success success, Error error) {
  JSONObject request = {{"houseIndex", std::to_string(houseIndex)}};
  SetHouse(request, house);
  ExecuteCloudscript("offer/stopListingHouse", request, {Code::E70}, success, error);
}

// The house is the hub's present one, while index and city follow the parameter, so houseIndex has
// to be that of the present house. The hub and a present house must exist.
void CloudStorageDataManager::CM_AcceptOffer(int houseIndex, int64_t profit, bool targetReached, int numStars,
                                             Success success, Error error) {
  ManagerScript& hub = *ManagerScript::S();
  // The city lookup with at() throws for an index outside the table; a negative one becomes a huge
  // size_t and throws too. Nothing has been sent by then.
  JSONObject request = {{"profit", profit},
                        {"houseIndex", std::to_string(houseIndex)},
                        {"targetPriceReached", FlagText(targetReached)},
                        {"stars", std::to_string(numStars)},
                        {"city", ManagerScript::cityNameIds.at(static_cast<size_t>(houseIndex))},
                        {"versionNumber", hub.houseProgressionRoadUserGeneralInfo.versionNumber}};
  SetHouse(request, *hub.PresentHouse());
  ExecuteCloudscript("offer/acceptOffer", request, {Code::E50}, success, error);
}

// Takes no index: both the index and the house come from the hub, so this works only for the house
// that is present. The offer itself is named by its start time and value.
void CloudStorageDataManager::CM_RejectOffer(uint64_t offerStartTime, int offerValue, Success success,
                                             Error error) {
  ManagerScript& hub = *ManagerScript::S();
  JSONObject request = {{"houseIndex", std::to_string(hub.currentCityID)},
                        {"offerTimeStamp", std::to_string(offerStartTime)},
                        {"offerValue", std::to_string(offerValue)}};
  SetHouse(request, *hub.PresentHouse());
  ExecuteCloudscript("offer/rejectOffer", request, {Code::E52}, success, error);
}

// The same fields as OffersRequest, with the price in hearts added as text.
void CloudStorageDataManager::CM_BuyInstantOffer(int price, int houseIndex, const HouseDataInstance& house,
                                                 Success success, Error error) {
  JSONObject request = {{"price", std::to_string(price)},
                        {"houseIndex", std::to_string(houseIndex)},
                        {"offers", OffersOf(house)},
                        {"offerSchedule", WriteRecord(house.offerSchedule)}};
  SetHouse(request, house);
  ExecuteCloudscript("offer/rushOfferWithHearts", request, {Code::E53}, success, error);
}

// Differs from the purchase with hearts in that no price is sent.
void CloudStorageDataManager::CM_RushOfferWithAds(int houseIndex, const HouseDataInstance& house,
                                                  Success success, Error error) {
  JSONObject request = OffersRequest(houseIndex, house);
  SetHouse(request, house);
  ExecuteCloudscript("offer/rushOfferWithAds", request, {Code::E55}, success, error);
}

void CloudStorageDataManager::CM_UpdateOfferAndLegacyOffers(int houseIndex, HouseDataInstance& house,
                                                            Success success, Error error) {
  // Stamped before the request is built, so house and server get the same time. The house keeps
  // the new stamp even if the call fails, which is why it is passed without const.
  house.lastUpdateOfferTimestamp = ManagerScript::S()->currentTime;
  JSONObject request = OffersRequest(houseIndex, house);
  // Sent as an empty object each time, whatever the house holds.
  request.Set("legacyOfferRecorders", JSONObject());
  SetHouse(request, house);
  // The status goes as the number behind the enum, the time below it as text.
  request.Set("biddingWarStatus", static_cast<int>(house.biddingWarCurrentStatus));
  request.Set("biddingWarTime", std::to_string(house.biddingWarTime));
  request.Set("lastUpdateOfferTimestamp", house.lastUpdateOfferTimestamp);
  ExecuteCloudscript("offer/updateOfferAndLegacyOffers", request, {Code::E47}, success, error);
}

// Concerns a city and not a single house, so neither index nor house identity is sent, and the
// count stays a number.
void CloudStorageDataManager::CM_UpdateBiddingWarViews(int numBiddingWarViews, const std::string& city,
                                                       Success success, Error error) {
  ExecuteCloudscript("offer/updateBiddingWarViews",
                     {{"numBiddingWarViews", numBiddingWarViews}, {"city", city}}, {Code::E173}, success,
                     error);
}

}  // namespace casmora
