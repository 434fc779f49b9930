#pragma once
#include "data/HouseData.h"
#include "selling/BuyerWeights.h"
#include "selling/HouseCondition.h"

namespace casmora {

// Draws buyers for one house, as it is now, and what each of them gives for it.
class OfferMaker {
 public:
  explicit OfferMaker(HouseDataInstance& house);

  OfferPtr MakeOffer(uint64_t startTime, uint64_t endTime) const;
  static void DetermineCharacteristics(Offer& offer, const BuyerWeights& buyers);  // who it is

 private:
  int GetOfferValue(Offer& offer) const;
  int DrawFamily() const;
  std::string DrawFaces(int people) const;

  const HouseDataInstance& house_;
  HouseCondition condition_;
  BuyerWeights buyers_;
  int stars_ = 0;
};

}  // namespace casmora
