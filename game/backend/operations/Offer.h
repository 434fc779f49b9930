// The life of a listed house.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora {

// A declaration is enough here, as the house is only passed by reference; Offer.cpp includes the
// full type.
struct HouseDataInstance;

namespace CloudStorageDataManager {

// Stands in an Operation's list like a single field, but writes several fields from one house.
struct HouseMembers {
  using Type = HouseDataInstance;
  void Write(JSONObject& request, const HouseDataInstance& house) const;
};
struct OffersMembers {  // of a house, and which one it is
  using Type = HouseDataInstance;
  void Write(JSONObject& request, const HouseDataInstance& house) const;
};

void CM_ListHouse(int houseIndex, const HouseDataInstance& house, Success success = {}, Error error = {});
// Sends only which listing ends, without its offers.
inline constexpr Operation CM_StopListingHouse{
    {"offer/stopListingHouse", Code::E70}, NumberText("houseIndex"), HouseMembers()};
// The house is not const because the call stamps it with the time of the update.
void CM_UpdateOfferAndLegacyOffers(int houseIndex, HouseDataInstance& house, Success success = {},
                                   Error error = {});
// The price is listed before the house index, and both are NumberText, so a swap is easy to miss.
inline constexpr Operation CM_BuyInstantOffer{
    {"offer/rushOfferWithHearts", Code::E53}, NumberText("price"), NumberText("houseIndex"), OffersMembers()};
inline constexpr Operation CM_RushOfferWithAds{
    {"offer/rushOfferWithAds", Code::E55}, NumberText("houseIndex"), OffersMembers()};
// These two are about the house that the player is in.
void CM_AcceptOffer(int houseIndex, int64_t profit, bool targetReached, int numStars, Success success,
                    Error error = {});
void CM_RejectOffer(uint64_t offerStartTime, int offerValue, Success success = {}, Error error = {});
// Names the city instead of writing HouseMembers.
inline constexpr Operation CM_UpdateBiddingWarViews{
    {"offer/updateBiddingWarViews", Code::E173}, Number("numBiddingWarViews"), Text("city")};

}  // namespace CloudStorageDataManager
}  // namespace casmora
