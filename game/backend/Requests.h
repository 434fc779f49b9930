// Forms in which the server wants some values.
#pragma once
#include <string>
#include <vector>

#include "data/HouseData.h"

namespace casmora {

inline const char* FlagText(bool flag) {
  return flag ? "True" : "False";
}

inline JSONValue OffersOf(const HouseDataInstance& house) {
  std::vector<JSONValue> offers;
  for (const OfferPtr& offer : house.offers) offers.emplace_back(WriteRecord(*offer));
  return offers;
}

inline JSONValue RenovationsOf(const HouseDataInstance& house) {
  return detail::ToJSON(house.renovations);
}

// Which house is meant: one that two players share has an id of its own.
inline void SetHouse(JSONObject& request, const std::string& houseUniqueId, bool isSharedHouse) {
  request.Set("houseUniqueId", houseUniqueId);
  request.Set("isSharedHouse", FlagText(isSharedHouse));
}

}  // namespace casmora
