/*
 * Gathers the four weight lists of a neighbourhood by following the list names in its Atlas entry
 * into ContentTables, and can turn such a list into fractions. An unknown neighbourhood gives four
 * empty lists.
 */
#include "selling/BuyerWeights.h"

#include <numeric>

#include "core/The.h"
#include "hub/Atlas.h"
#include "hub/ContentTables.h"

namespace casmora {

BuyerWeights BuyerWeights::Of(int neighborhoodId) {
  auto found = Atlas::Neighborhoods().find(neighborhoodId);
  if (found == Atlas::Neighborhoods().end()) return {};
  // Looks up the group, then the name in it. A gap at either step gives an empty list, so the
  // other characteristics keep theirs.
  auto read = [&](const char* group, const std::string& name) -> std::vector<int> {
    auto lists = The<ContentTables>().neighborMap.find(group);
    if (lists == The<ContentTables>().neighborMap.end()) return {};
    auto list = lists->second.find(name);
    return list == lists->second.end() ? std::vector<int>() : list->second;
  };
  const Neighborhood& neighborhood = found->second;
  // Filled by position: the order must stay that of the members in BuyerWeights.
  return {read("charFamilySize", neighborhood.charFamilySizeStr), read("charJob", neighborhood.charJobStr),
          read("charLifestyle", neighborhood.charLifestyleStr),
          read("charAesthetics", neighborhood.charAestheticsStr)};
}

std::vector<float> BuyerWeights::Shares(const std::vector<int>& weights) {
  std::vector<float> shares(weights.begin(), weights.end());
  float sum = std::accumulate(shares.begin(), shares.end(), 0.0f);
  // Weights {1, 3} become 0.25 and 0.75. A sum of 0 would mean dividing by zero, so such a list
  // comes back as it was.
  if (sum > 0) {
    for (float& share : shares) share /= sum;
  }
  return shares;
}

}  // namespace casmora
