#pragma once
#include <optional>
#include <vector>

#include "data/HouseData.h"

namespace casmora {

// When enough buyers offer at least what a house should bring, they bid against each other until one is left.
// Who bids how much follows from the offers and from the moment when the war broke out: it ends alike whether
// the player watches, hurries or skips it, and whether the game was closed in the middle.
class BiddingWar {
 public:
  using Status = HouseDataInstance::HouseBiddingWarStatus;

  void SetupTitleData(const JSONObject& biddingWarData);

  // ---- Before it
  int GetOfferAboveTargetPriceCondition(int cityId) const;  // so many offers begin one
  int GetNumOfOffersAboveTarget(const HouseDataInstance& house) const;
  float GetCurrentBiddingWarProgress(const HouseDataInstance& house) const;  // up to 1
  // Lets one break out as soon as the last buyer has arrived, and tells whether it did just now.
  bool CheckIfWarConditionMet(HouseDataInstance& house) const;
  uint64_t GetBiddingWarExpireTime(const HouseDataInstance& house) const;  // if the player doesn't come

  // ---- The war
  static bool IsUndecided(const HouseDataInstance& house) {  // nobody can be accepted
    return house.biddingWarCurrentStatus == Status::WillEnterWar ||
           house.biddingWarCurrentStatus == Status::AtWar;
  }
  // Its buyers stay until the house is sold, however long it was to be for sale.
  static bool HasBegun(const HouseDataInstance& house) {
    return IsUndecided(house) || house.biddingWarCurrentStatus == Status::WarEnd;
  }
  void EnterBiddingWar(HouseDataInstance& house) const;
  struct Turn {
    OfferPtr offer;
    bool isBid = false;    // or he gives up and is gone
    int from = 0, to = 0;  // his place among the offers
  };
  std::optional<Turn> BiddingWarProcess(HouseDataInstance& house) const;  // none when one buyer is left
  int GetMaxOffer(const HouseDataInstance& house) const;
  int GetBiddingChance(const HouseDataInstance& house, const Offer& offer) const;  // in percent

  // ---- While the player is away one may be arranged for a later time, to which he is called
  bool AllowBiddingWar() const;
  // After how many milliseconds it begins, or nothing.
  std::optional<uint64_t> ConsiderForcingBiddingWarInFutureTime(HouseDataInstance& house) const;
  uint64_t FinalNoticeAfter() const;  // that one has begun, in milliseconds
  // Ends what nobody came for. True when the time of an arranged war has come: its buyers are still to be
  // made.
  bool InvalidateBiddingWarStateDueToTimeLimit(HouseDataInstance& house) const;
  void ForceOffersToMeetWarCondition(HouseDataInstance& house) const;

 private:
  bool BidOrFold(HouseDataInstance& house, int place) const;
  void LowerOffers(HouseDataInstance& house) const;

  std::vector<int> biddingChances_{35, 45, 50, 65};  // by the number of the buyer's wishes that come true
  std::vector<int> increase_{1, 3};                  // of the highest bid, in percent; the last one excluded
  std::vector<int> bidCount_{3, 10};
  int maxPrice_ = 150;  // in percent of the target
  int starsNeeded_ = 0;
  std::vector<int> offersNeeded_{3, 4, 4, 4, 4, 4, 4, 5, 5, 5, 5, 6};  // by city

  float raiseRange_ = 10, lowerRange_ = 10;  // in percent
  std::vector<int> tooMany_{1, 2};           // offers above the target that fall after a war in vain
  int forceModifier_ = 150;
  std::vector<float> forceMultipliers_{4, 3, 2, 1.5f, 1};  // by city, for the newest
  std::vector<int> earliest_{10, 20, 40, 60, 90, 120}, latest_{20, 40, 60, 90, 120, 180};  // minutes
  int expirationTime_ = 15, finalNotice_ = 5;
};

}  // namespace casmora
