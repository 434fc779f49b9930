/*
 * Watches a shared house from two sides and leads the player out when it ends. A check each second
 * compares the clock with seasonEnd_, shows the time when little is left, and ends the visit at
 * zero. Changes of the squad's groups arrive in OnGuildEventGroupChanged, which tells a sale, an
 * ended event and a partner's departure apart. Both sides share seasonEnd_: a group that ends
 * close to it pulls it forward, so that the check agrees. Listening starts after loading and stops
 * in OnDestroy.
 */
#include "houseui/SharedHouseUIScript.h"

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/assets/Assets.h"
#include "houseui/HouseFanfares.h"
#include "houseui/HouseScreen.h"
#include "houseui/HouseViewControls.h"
#include "hub/PlayerRecords.h"
#include "renovation/RenovationChecklist.h"
#include "showcase/Showcase.h"
#include "squads/GuildManager.h"
#include "ui/Dialogs.h"
#include "ui/UIDialog.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(SharedHouseUIScript) {
  Field("sharedHouseTimer", &SharedHouseUIScript::sharedHouseTimer);
  Field("timeText", &SharedHouseUIScript::timeText);
}

namespace {

// In milliseconds; the timer appears when less than two days are left.
constexpr uint64_t kSoon = 2 * GameConstants::DayMS;

GuildManager& Squads() {
  return The<GuildManager>();
}

// Nobody can go on here.
void SendBack(const char* title, const char* body) {
  Dialogs::CreateGenericDialog(
      GameText(title), GameText(body), "", [] { HouseScreen::S()->controls->Back(); },
      Assets::FindSprite("UI/Sprites/Voting/emoji_sad"), true, false);
}

}  // namespace

void SharedHouseUIScript::OnStart() {
  sharedHouseTimer->SetActive(false);
  if (!GameRuns()) return;
  const HousePtr& house = HouseScreen::S()->currentSaveState;
  // An expiration of 0 means that the house has no date of its own; then the squad's season
  // counts.
  seasonEnd_ = house && house->sharedHouseExpiration != 0 ? house->sharedHouseExpiration
                                                          : Squads().currentGuild.currentSeasonEndTime;
  Hud::EachSecond([this] { OnSecond(); }, this);
  StartTask(FollowPartner());
}

// He may have left while the player was in a mini-game, or on his way here.
Task SharedHouseUIScript::FollowPartner() {
  co_await Until([] { return !Hud::LoadingScene(); });
  Squads().GuildEventGroupEventSystem.StartListening(Squad::GuildEvents::EventGroupChanged, this,
                                                     &SharedHouseUIScript::OnGuildEventGroupChanged);
  // For changes from before the listening began, the present groups run through the same handler
  // once.
  for (const auto& [id, group] : Squads().currentGuild.eventGroups) OnGuildEventGroupChanged(group);
}

void SharedHouseUIScript::OnDestroy() {
  if (!GameRuns()) return;
  Squads().GuildEventGroupEventSystem.StopListening(Squad::GuildEvents::EventGroupChanged, this,
                                                    &SharedHouseUIScript::OnGuildEventGroupChanged);
}

void SharedHouseUIScript::OnSecond() {
  const HousePtr& house = HouseScreen::S()->currentSaveState;
  bool isShared = house && house->isSharedHouse && !IsSubmittingHouse();
  const uint64_t now = GameClock::Now();
  // The times are unsigned: without the comparison a past end would wrap to a huge number. Being
  // out of the squad also gives 0, which ends the visit.
  const uint64_t left = Squads().isInGuild && seasonEnd_ > now ? seasonEnd_ - now : 0;
  sharedHouseTimer->SetActive(isShared && left < kSoon);
  timeText->SetText(GameUtility::FormatTime(left));
  if (isShared && left == 0) EndVisit();
}

// The season is over, or he has left the squad. Back may close something else first; the next second asks
// again.
void SharedHouseUIScript::EndVisit() {
  if (Hud::LoadingScene()) return;
  // Copied before Back leaves the house, as the dialog needs it afterwards.
  const std::string id = HouseScreen::S()->currentSaveState->houseUniqueId;
  HouseScreen::S()->controls->Back();
  Squads().SetupUnsoldHouseDialog(id);
}

// Who has accepted the offer celebrates already, and the house isn't his any more.
void SharedHouseUIScript::ShowPartnersSale(const HousePtr& house, int64_t profit) {
  if (!IsInOwnHouse()) return;
  // Cleared before the celebration, so that a repeated update of the completed group stops at the
  // check above.
  SetInOwnHouse(false);
  HouseScreen& screen = *HouseScreen::S();
  screen.Cancel();
  if (house->offers.empty()) return screen.fanfares->Show(HouseFanfare::HouseSoldWithoutBiddingWar);
  SoldHouse sale{house, house->offers.front(), Checklist().Stars()};
  // The group's profit is put in, and the price follows from it: 200000 invested and a profit of
  // -15000 give 185000.
  sale.profit = static_cast<int>(profit);
  sale.price = house->investment + sale.profit;
  screen.fanfares->ShowSale(sale);
}

void SharedHouseUIScript::OnGuildEventGroupChanged(const GuildEventGroupData& group) {
  using Status = GuildEventGroupData::Status;
  const HousePtr house = HouseScreen::S()->currentSaveState;
  // Houses for sale have no id, nor has a group that has no house yet.
  const bool isPlayers = std::ranges::count(group.groupMembers, PlayerCode()) > 0;
  // Equal ids alone aren't enough, since two empty ones are equal too.
  if (!house || !house->isSharedHouse || !isPlayers || group.houseUniqueId != house->houseUniqueId) return;
  if (group.eventStatus == Status::_COMPLETED) {
    ShowPartnersSale(house, group.profit);
  } else if (group.eventStatus == Status::_TERMINATED) {
    const uint64_t now = GameClock::Now();
    // A group terminated 20 seconds before the season's end, or after it, falls under the season;
    // five minutes before, it means that somebody left.
    if (now + GameConstants::MinuteMS > seasonEnd_) {  // nobody has left: the server's clock is ahead
      // With the end no later than now, OnSecond finds 0 left and tries again should EndVisit
      // return early.
      seasonEnd_ = Squads().currentGuild.currentSeasonEndTime = std::min(seasonEnd_, now);
      return EndVisit();
    }
    SendBack("guildEventHouseNotSold_header",
             group.removedBy.empty()           ? "guildEventPartnerLeftHouseNotSold_body"
             : group.removedBy == PlayerCode() ? "guildEventPartnerRemoved_body"
                                               : "guildEventPartnerGoneHouseNotSold_body");
  } else if (group.groupMembers.size() <= 1) {
    // Neither completed nor terminated, but the player is alone in the group.
    SendBack("guildEventPartnerLeft_header",
             group.removedBy.empty() ? "guildEventPartnerLeft_body" : "guildEventPartnerGone_body");
  }
}

}  // namespace casmora
