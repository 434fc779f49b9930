#include "liveops/NotificationTable.h"

#include <array>

namespace casmora {
namespace {

constexpr const char* kJobDone = "Your renovation is complete! Finish your inspection!";
constexpr const char* kComeBack = "Vorrel & Perrix want you! Explore renovations again in Casmora!";

using enum ProfileType;

// In the order of NotificationID.
constexpr std::array<NotificationKind, 52> kKinds = {{
    {Offers, "listingPeriodEndingPush", "The listing of your house ends soon. Have a look at your offers!"},
    {Offers, "highestOfferMadePush", "Somebody made the best offer yet for your house!"},
    {OpenHouses, "newHouseHitsMarketPush", "A new house is on the market. Come and see it!"},
    {Default, "threeDaysInactivePush", "Open houses and renovations are still waiting for you!"},
    {Default, "sevenDaysInactivePush", "Vorrel & Perrix need your help; come flip some houses!"},
    {Default, "twentyEightDaysInactivePush", "Your neighbourhood misses you. New houses are for sale!"},
    {Default, "sixtyDaysInactivePush", "There is a house that only you can save. Come and see!"},
    {Default, "ninetyDaysInactivePush", kComeBack},
    {Default, "oneHundredEightyDaysInactivePush", kComeBack},
    {Default, "userDoesNotBuyHousePush", "Sold! Your next house is waiting for a new owner."},
    {ElbowGrease, "elbowGreaseTimeCapPush", "Your Elbow Grease at the Silos is full and ready to collect!"},
    {ElbowGrease, "maxStoragePush", "Your Elbow Grease storage is full. Time to renovate!"},
    {Default, "dailyGiftsPush", "Today's first free gift is ready!"},
    {Default, "dailyGiftsPush2", "Your second free gift of the day is ready!"},
    {Default, "dailyGiftsPush3", "Your last free gift of the day is ready!"},
    {MiniGame, "miniGamePush", "House Rush is open again. Play for free!"},
    {OpenHouses, "quillonTreePush", "Money trees have grown at the open houses!"},
    {Events, "profitLadderStartPush", "A new event just started!"},
    {Events, "profitLadderPreStartPush", "A new event is going to start in 1 hour!"},
    {Events, "profitLadderPreEndPush", "The event is going to end in 1 hour!"},
    {Events, "profitLadderRewardPush", "You have a reward ready to collect from playing Profit Ladder!"},
    {Events, "profitLadderContinuePush", "Keep up the great work flipping houses for the Profit Ladder!"},
    {Events, "profitLadderJoinPush",
     "Want to join the Profit Ladder event and win rewards? Just flip a house!"},
    {Events, "elbowGreaseEventStart", "DOUBLE GREASE event just started! More renovations await!"},
    {Events, "elbowGreaseEventEnd",
     "Only 2 hours left of the DOUBLE GREASE event. Play to your heart's content!"},
    {Renovations, "renovationFinishesSingularPush", kJobDone},
    {Renovations, "renovationFinishesAllPush",
     "All of your renovations are ready to be collected! Get your contractors started on the next round of "
     "renovations!!"},
    {Renovations, "renovationFinishesPush", kJobDone},
    {Renovations, "renovationFinishesPush", kJobDone},
    {Renovations, "renovationFinishesPush", kJobDone},
    {Renovations, "renovationFinishesPush", kJobDone},
    {Voting, "submitHouse_pushNotification_body", "The votes for your showcase are in!"},
    {Voting, "guildEventShowcaseEndPush", "The showcase of your squad house is over. See how it did!"},
    {Voting, "dailyVotingSetsPush", "New showcases are waiting for your vote!"},
    {Events, "cloutLadderStartPush", "A new Clout Ladder Event has just started! Come on and Showcase!"},
    {Events, "cloutLadderJoinPush",
     "Submit a Showcase to join the Clout Ladder Event now and get your rewards!"},
    {Events, "cloutLadderPreEndPush",
     "Wrap up any last minute Showcases, the Clout Ladder Event is going to end soon!"},
    {Events, "cloutLadderRewardPush", "Collect your Clout Ladder Event rewards now!"},
    {LimitedTimeOffers, "cityLTOPreEndPush", "{0} expires in 4 hours! Don't miss this one-time opportunity!"},
    {LimitedTimeOffers, "seasonalLTOEndingSoonPush", "72 hours before expiration of Seasonal LTO"},
    {LimitedTimeOffers, "seasonalLTOEndingVerySoonPush", "24 hours before expiration of Seasonal LTO"},
    {LimitedTimeOffers, "seasonalLTOPreEndPush", "4 hours before expiration of Seasonal LTO"},
    {SquadLeagues, "guildLeagueEndingPush", "The squad league ends in two days. Push your squad up!"},
    {SquadLeagues, "guildLeagueStartPush", "A new squad league has begun!"},
    {LimitedTimeOffers, "primeDropEndingSoonPush", "A week is left to claim the decor drop!"},
    {LimitedTimeOffers, "primeDropEndingVerySoonPush", "Two days are left to claim the decor drop!"},
    {LimitedTimeOffers, "winterSwatchReminderPush", "A week is left to claim your winter colours!"},
    {LimitedTimeOffers, "winterSwatchFinalReminderPush", "Two days are left to claim your winter colours!"},
    {Offers, "biddingWarReminderPush", "Buyers are fighting over your house. Don't miss it!"},
    {Offers, "biddingWarFinalReminderPush", "The bidding war for your house is about to end!"},
    {Default, "loginBonusReadyPush", "Your next login bonus is ready!"},
    {Renovations, "ravurerRushPush", "Ravurer Rush is now ready to collect in the Ravurer Landmark"},
}};

constexpr std::array<std::string_view, 10> kTitles = {
    "General", "Renovations", "Elbow Grease", "Open Houses",         "Mini Game",
    "Offers",  "Events",      "Voting",       "Limited Time Offers", "Squad Leagues"};

}  // namespace

const NotificationKind& NotificationKind::Of(NotificationID id) {
  return kKinds.at(static_cast<size_t>(id));
}

std::string_view NotificationKind::TitleOf(ProfileType channel) {
  return kTitles.at(static_cast<size_t>(channel));
}

}  // namespace casmora
