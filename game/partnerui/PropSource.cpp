/*
 * Finds out how a piece can be had. SourceOf asks the gift offers, then the active login bonus,
 * then the roads of the cities, and the first match wins, so a piece that is both a gift and on a
 * road counts as a gift. Native is the answer when none of them has it.
 */
#include "partnerui/PropSource.h"

#include <algorithm>

#include "core/Cities.h"
#include "core/GameClock.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "progression/LoginBonusManager.h"
#include "progression/ProgressionRoad.h"
#include "store/AnchoredPropSystem.h"

namespace casmora {
namespace {

// Only the sought id is lowered here, so a reward matches when its own id is in lower case.
template <typename Rewards>
bool HasProp(const Rewards& rewards, const std::string& propId) {
  return std::ranges::any_of(rewards, [&](const auto& reward) { return reward.PropId() == ToLower(propId); });
}

}  // namespace

int FindCityIndexHavingHPRProp(const std::string& propId) {
  for (int city = 0; city < static_cast<int>(Cities::cityNameIds.size()); ++city) {
    // The roads are searched in the order of cityNameIds, so the result is also the index of the
    // city's name.
    const ProgressionRoad road = ProgressionRoad::OfHouses(city);
    if (road.Exists() && HasProp(*road.rewards, propId)) return city;
  }
  return -1;
}

PropSource SourceOf(const std::string& propId) {
  const uint64_t now = GameClock::Now();
  // The start belongs to the offer and the end does not: one from 100 to 200 holds at 100 and is
  // over at 200.
  const bool isGift = std::ranges::any_of(The<AnchoredPropSystem>().giftPropOffers, [&](const auto& gift) {
    return EqualIgnoringCase(gift.propId, propId) && gift.enabled && gift.startTime <= now &&
           now < gift.endTime;
  });
  if (isGift) return PropSource::FreeGift;
  auto& bonus = The<LoginBonusManager>();
  if (HasProp(bonus.GetLoginBonusData(bonus.activeLoginBonusType).rewards, propId))
    return PropSource::LoginBonus;
  return FindCityIndexHavingHPRProp(propId) >= 0 ? PropSource::HPR : PropSource::Native;
}

}  // namespace casmora
