/*
 * Maps a reminder's ID to its channel and the key of its text, and a channel to the title that
 * players read. Both lookups use the enum's number as an index into a constant array, so the rows
 * have to stand in the order of the enums in the header. Nothing here changes at run time, and the
 * results point into storage that lasts as long as the program.
 */
#include "liveops/NotificationTable.h"

#include <array>

namespace casmora {
namespace {

using enum ProfileType;

// In the order of NotificationID.
constexpr std::array<NotificationKind, 52> kKinds = {{
    {Offers, "listingPeriodEndingPush"},
    {Offers, "highestOfferMadePush"},
    {OpenHouses, "newHouseHitsMarketPush"},
    {Default, "threeDaysInactivePush"},
    {Default, "sevenDaysInactivePush"},
    {Default, "twentyEightDaysInactivePush"},
    {Default, "sixtyDaysInactivePush"},
    {Default, "ninetyDaysInactivePush"},
    {Default, "oneHundredEightyDaysInactivePush"},
    {Default, "userDoesNotBuyHousePush"},
    {ElbowGrease, "elbowGreaseTimeCapPush"},
    {ElbowGrease, "maxStoragePush"},
    {Default, "dailyGiftsPush"},
    {Default, "dailyGiftsPush2"},
    {Default, "dailyGiftsPush3"},
    {MiniGame, "miniGamePush"},
    {OpenHouses, "quillonTreePush"},
    {Events, "profitLadderStartPush"},
    {Events, "profitLadderPreStartPush"},
    {Events, "profitLadderPreEndPush"},
    {Events, "profitLadderRewardPush"},
    {Events, "profitLadderContinuePush"},
    {Events, "profitLadderJoinPush"},
    {Events, "elbowGreaseEventStart"},
    {Events, "elbowGreaseEventEnd"},
    {Renovations, "renovationFinishesSingularPush"},
    {Renovations, "renovationFinishesAllPush"},
    {Renovations, "renovationFinishesPush"},
    {Renovations, "renovationFinishesPush"},
    {Renovations, "renovationFinishesPush"},
    {Renovations, "renovationFinishesPush"},
    {Voting, "submitHouse_pushNotification_body"},
    {Voting, "guildEventShowcaseEndPush"},
    {Voting, "dailyVotingSetsPush"},
    {Events, "cloutLadderStartPush"},
    {Events, "cloutLadderJoinPush"},
    {Events, "cloutLadderPreEndPush"},
    {Events, "cloutLadderRewardPush"},
    {LimitedTimeOffers, "cityLTOPreEndPush"},
    {LimitedTimeOffers, "seasonalLTOEndingSoonPush"},
    {LimitedTimeOffers, "seasonalLTOEndingVerySoonPush"},
    {LimitedTimeOffers, "seasonalLTOPreEndPush"},
    {SquadLeagues, "guildLeagueEndingPush"},
    {SquadLeagues, "guildLeagueStartPush"},
    {LimitedTimeOffers, "primeDropEndingSoonPush"},
    {LimitedTimeOffers, "primeDropEndingVerySoonPush"},
    {LimitedTimeOffers, "winterSwatchReminderPush"},
    {LimitedTimeOffers, "winterSwatchFinalReminderPush"},
    {Offers, "biddingWarReminderPush"},
    {Offers, "biddingWarFinalReminderPush"},
    {Default, "loginBonusReadyPush"},
    {Renovations, "ravurerRushPush"},
}};

// In the order of ProfileType: Events is 6 and gives "Events", while Default is 0 and gives
// "General". A new channel needs its title at the same place and a larger size here.
constexpr std::array<std::string_view, 10> kTitles = {
    "General", "Renovations", "Elbow Grease", "Open Houses",         "Mini Game",
    "Offers",  "Events",      "Voting",       "Limited Time Offers", "Squad Leagues"};

}  // namespace

// The reference points into the constant table, so a caller may keep it.
const NotificationKind& NotificationKind::Of(NotificationID id) {
  // A number beyond the table throws std::out_of_range. A table size raised without a new row
  // would still compile, and the last entry would then have the channel Default and a null
  // textKey.
  return kKinds.at(static_cast<size_t>(id));
}

std::string_view NotificationKind::TitleOf(ProfileType channel) {
  // Throws for a channel that has no title, as happens when ProfileType grows and the titles
  // don't.
  return kTitles.at(static_cast<size_t>(channel));
}

}  // namespace casmora
