/*
 * Declares the reminders, the channels that they belong to, and the record that joins a reminder
 * with its channel and text. Code that has an ID asks NotificationKind::Of for the record, and can
 * pass its channel on to TitleOf. The numbers of both enums serve as table indexes, so their order
 * is part of the contract.
 */
#pragma once
#include <string_view>

#include "core/Engine.h"

namespace casmora {

// Kinds of reminders on the device. One of each can wait at a time.
// clang-format off
enum class NotificationID {
  // A new value needs a row at the same place in the table: QuillonTree is 16 and takes the row
  // with index 16.
  ListingPeriodEnding, HighestOfferMade, NewHouseHitsMarket, ThreeDaysInactive, SevenDaysInactive,
  TwentyEightDaysInactive, SixtyDaysInactive, NinetyDaysInactivePush, OneHundredEightyDaysInactive,
  UserDoesNotBuyHouse, ElbowGreaseTimeCap, ElbowGreaseMaxStorage, DailyGifts, DailyGifts2, DailyGifts3, MiniGame,
  QuillonTree, EventStarted, EventAboutToStart, EventAboutToEnd, CollectReward, KeepPlaying, JoinEvent,
  ElbowGreaseEventStart, ElbowGreaseEventEnd, RenovationFinishedSingular, RenovationFinished, SomeRenovationFinished,
  HalfRenovationFinished, MostRenovationFinished, RenovationFinishedReminder, SubmitHouse, SubmitGuildEventHouse,
  DailyVotingSets, CloutEventStarted, JoinCloutEvent, CloutEventAboutToEnd, CollectCloutEventReward, CityLTOPreEnd,
  SeasonalLTOEndingSoon, SeasonalLTOEndingVerySoon, SeasonalLTOPreEnd, GuildLeagueEnding, GuildLeagueStart,
  PrimeDropEndingSoon, PrimeDropEndingVerySoon, WinterSwatchReminder, WinterSwatchFinalReminder, BiddingWarReminder,
  BiddingWarFinalReminder, LoginBonusReminder, RavurerRushCooldown,
};
// clang-format on

// Channels that the player can switch off one by one.
enum class ProfileType {
  // Comes first, so a value-initialised channel is this one.
  Default,
  Renovations,
  ElbowGrease,
  OpenHouses,
  MiniGame,
  Offers,
  Events,
  Voting,
  LimitedTimeOffers,
  SquadLeagues,
};

struct NotificationKind {
  ProfileType channel;
  // Key of a text, not the text itself. Several IDs may share one, as SomeRenovationFinished and
  // HalfRenovationFinished do.
  const char* textKey;

  static const NotificationKind& Of(NotificationID id);
  static std::string_view TitleOf(ProfileType channel);
};

}  // namespace casmora
