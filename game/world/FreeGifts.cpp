/*
 * Builds a snapshot of five gifts from the clock, the profile and the managers. Each gift gets the
 * same three answers: whether it is unlocked, whether it is ready, and the text for its button.
 * Nothing is kept between calls, so a caller that wants current times asks for a new snapshot.
 */
#include "world/FreeGifts.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/Profile.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/houserush/HouseRushTable.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"

namespace casmora {
namespace {

using Feature = GameConstants::Feature;

constexpr int kNeighborhoodsInCity = 3, kTreesInCity = 3;

// The times are unsigned, so a plain subtraction would wrap round to a huge wait once the moment
// has passed.
uint64_t Until(uint64_t time) {
  uint64_t now = GameClock::Now();
  return time > now ? time - now : 0;
}

// Neighborhoods count from 1, three to a city: 1 to 3 give city 0, and 4 gives city 1. Rounding
// down keeps 0 out of the first city, as it gives -1.
int CityOf(float neighborhood) {
  return FloorDivide(static_cast<int>(neighborhood) - 1, kNeighborhoodsInCity);
}

}  // namespace

int FreeGifts::HighestCity() {
  return std::min(PlayerProgress::HouseLvlClamped(), static_cast<int>(Atlas::Cities().size()) - 1);
}

FreeGifts FreeGifts::Now() {
  const Profile& profile = PlayerProfile();
  const GiftManager& gifts = The<GiftManager>();
  FreeGifts now;
  now.dailyGift.isUnlocked = true;  // the first lessons open one
  now.dailyGift.isReady = gifts.IsGiftReady(GameClock::Now());
  // After the last gift of the day no further one is due, so the wait runs to the end of the gift
  // day instead.
  const bool isLastTaken = gifts.CollectedToday() == static_cast<int>(gifts.currentDailyGifts.size());
  now.untilNextGift = Until(isLastTaken ? gifts.dailyGiftEndTime : gifts.nextGiftTime);
  now.dailyGift.text =
      now.dailyGift.isReady ? GameText("collect") : GameUtility::FormatTime(now.untilNextGift);

  int city = HighestCity();
  for (const Vector4& seed : profile.visitedSeeds) {
    // The sign is dropped here but not in the next line. With x at -4 city 1 becomes known, yet
    // CityOf(-4) is -2, so no tree is listed for it.
    now.isTreeCityKnown |= CityOf(std::abs(seed.x)) == city;
    if (CityOf(seed.x) == city && seed.w > 0 && seed.y >= 0) now.uncollectedTrees.push_back(seed);
  }
  now.trees.isUnlocked = PlayerProgress::IsFeatureUnlocked(Feature::moneyTrees);
  // A city not seen yet counts as ready, and its text then assumes all three trees.
  now.trees.isReady = now.trees.isUnlocked && (!now.uncollectedTrees.empty() || !now.isTreeCityKnown);
  size_t count = now.isTreeCityKnown ? now.uncollectedTrees.size() : kTreesInCity;
  now.trees.text = now.trees.isReady ? fmt::format("{} {}", count, GameText("watchAdCounter"))
                                     : GameUtility::FormatTime(Until(GameClock::NextRollover()));

  now.miniGame.isUnlocked =
      PlayerProgress::IsFeatureUnlocked(Feature::houseRush) && SceneLoader::Exists("HouseRush");
  now.miniGame.isReady =
      now.miniGame.isUnlocked && (Until(profile.houseRushNextPlayTime) == 0 || HouseRushTable::Waiting());
  now.miniGame.text = now.miniGame.isReady ? GameText("playNowButton")
                                           : GameUtility::FormatTime(Until(profile.houseRushNextPlayTime));

  const MiniGamesManager& games = The<MiniGamesManager>();
  now.tickets.isUnlocked = PlayerProgress::IsFeatureUnlocked(Feature::dailyGifts);
  now.tickets.isReady = now.tickets.isUnlocked && !gifts.dailyTicketsCollected &&
                        Balances::Tickets() < games.MaxDailyTicketCount();
  now.tickets.text = gifts.dailyTicketsCollected ? GameUtility::FormatTime(Until(gifts.dailyGiftEndTime))
                                                 : GameText("collect");

  LoginBonusManager& bonus = The<LoginBonusManager>();
  auto programme = bonus.activeLoginBonusType;
  now.loginBonus.isUnlocked = programme != LoginBonusManager::LoginBonusType::none;
  int collected = bonus.GetCollectedCount(programme);
  now.loginBonus.isReady = collected < bonus.GetUnlockedCount(programme);
  const auto& rewards = bonus.GetLoginBonusData(programme).rewards;
  auto day = static_cast<size_t>(collected);
  // Stays empty once every reward is collected. The choice of the end time below and the menu's
  // finished text both depend on that.
  if (day < rewards.size()) now.nextLoginBonus = rewards[day];
  // After its last day the next week counts.
  uint64_t next = now.nextLoginBonus
                      ? gifts.dailyGiftEndTime
                      : bonus.GetLoginBonusData(LoginBonusManager::LoginBonusType::weekly).endTime;
  now.loginBonus.text = now.loginBonus.isReady ? GameText("collect") : GameUtility::FormatTime(Until(next));
  return now;
}

}  // namespace casmora
