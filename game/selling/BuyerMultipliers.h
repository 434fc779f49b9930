// Why buyers give what they give.
#pragma once
#include <string>

#include "data/PricingTables.h"

namespace casmora {

// What each class of buyers gives for a renovation; null where the designers have said nothing.
namespace BuyerMultipliers {

const Multipliers* OfBudget(const std::string& capability, const std::string& abilityID);
const Multipliers* OfFamily(RenovationType::Size size);
const Multipliers* OfStyle(const std::string& capability, const std::string& abilityID);

}  // namespace BuyerMultipliers

// For developers who watch how offers come about: each renovation that a buyer looks at, and then his offer.
struct Appraisal {
  float budget, staging, family;
  int cost;
};
inline Event<const Appraisal&>& Appraised() {
  static Event<const Appraisal&> event;
  return event;
}
inline Event<>& OfferValued() {
  static Event<> event;
  return event;
}

}  // namespace casmora
