/*
 * Describes the offers that buyers make for a house and when the next ones are released. Offers
 * are shared through OfferPtr, so a change made through one pointer is seen by all holders.
 * Reading an offer throws when one of its two times is missing, while writing has no such check.
 */
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// A buyer's offer for a listed house.
struct Offer {
  // The enumerators count from 0 in the order given, so Single is 0 and ExtendedFamily is 4. The
  // offer keeps its characteristics as plain ints, so a new enumerator in the middle would change
  // what later numbers stand for.
  enum class FamilySizeCharacteristic { Single, Couple, SmallFamily, LargeFamily, ExtendedFamily };
  enum class JobCharacteristic { VeryLow, Low, Medium, High, VeryHigh };  // the budget
  enum class AestheticsCharacteristic {
    Classic,
    AmericanVintage,
    Contemporary,
    European,
    EastAsianEssential
  };

  int offerValue = 0;
  int familyID = 0;
  uint64_t offerStartTime = 0, offerEndTime = 0;
  int familySizeCharacteristics = 0;
  int jobCharacteristics = 0;
  int lifestyle1Characteristics = 0;
  int lifestyle2Characteristics = 0;
  int aestheticsCharacteristics = 0;
  std::vector<float> score;
  int offerBonus = 0;
  int currentOfferState = 0;
  bool isReviewed = false;
  std::string iconCode;
  int biddingWarStatus = 0;
  int preBiddingWarIncCount = 0;

  // Somebody who came while the clock was ahead has been there for long.
  bool HasComeWithin(uint64_t milliseconds, uint64_t now) const {
    // The window is open at both ends: with now at 5000 and 1000 milliseconds, starts from 4001 to
    // 5999 count, while 4000 and 6000 do not. Both tests add instead of subtracting, since now -
    // milliseconds would wrap round to a huge unsigned number when now is the smaller one.
    return offerStartTime + milliseconds > now && offerStartTime < now + milliseconds;
  }

  template <typename Members>
  void List(Members& members) {
    members("offerValue", offerValue);
    members("familyID", familyID);
    Time(members, "offerStartTime", offerStartTime);
    Time(members, "offerEndTime", offerEndTime);
    members("familySizeCharacteristics", familySizeCharacteristics);
    members("jobCharacteristics", jobCharacteristics);
    members("lifestyle1Characteristics", lifestyle1Characteristics);
    members("lifestyle2Characteristics", lifestyle2Characteristics);
    members("aestheticsCharacteristics", aestheticsCharacteristics);
    members("score", score);
    members("offerBonus", offerBonus);
    members("currentOfferState", currentOfferState);
    members("isReviewed", isReviewed);
    members("iconCode", iconCode);
    members("biddingWarStatus", biddingWarStatus);
    members("preBiddingWarIncCount", preBiddingWarIncCount);
  }

 private:
  // An offer without its times can't be shown or ended.
  template <typename Members>
  static void Time(Members& members, const char* name, uint64_t& time) {
    if constexpr (Members::reads) {
      // The text is tested, not the number, because a missing time could not be told from a time
      // of 0 afterwards. A stored "0" passes.
      if (members.object.Text(name).empty())
        throw std::invalid_argument(std::string("an offer without ") + name);
    }
    members(name, time);
  }
};

using OfferPtr = std::shared_ptr<Offer>;

// When the offers of one house come.
struct OfferSchedule {
  // Both ids are -1 until a house is set, the same mark that an empty slot has in houseOwned.
  int neighborhoodId = -1;
  int houseId = -1;
  uint64_t offerReleaseTime = 0;

  template <typename Members>
  void List(Members& members) {
    members("neighborhoodId", neighborhoodId);
    members("houseId", houseId);
    members("offerReleaseTime", offerReleaseTime);
  }
};

}  // namespace casmora
