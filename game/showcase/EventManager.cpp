/*
 * Keeps the player's view of the server's events: one ladder, one mini event and the leaderboards.
 * Server answers that carry a ladder go through TakeLadder(), which replaces the record, sets
 * reminders and raises eventsChanged. OnUpdate() asks again when an event's time has run out,
 * unless a question is still open. News is either queued as a screen at once or kept until
 * ShowWaitingNews(), with a badge on the events button meanwhile. Earnings gather in earned_ until
 * ShowEarned() presents them as one sum.
 */
#include "showcase/EventManager.h"

#include <algorithm>

#include "backend/operations/Reward.h"
#include "backend/operations/Social.h"
#include "backend/operations/UserData.h"
#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/PowerUpManager.h"
#include "showcase/EventReminders.h"
#include "showcase/events/EventProfitUIScript.h"
#include "showcase/events/EventRewardUIScript.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudParts.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

using IconType = UINotification::IconType;

constexpr uint64_t kBetweenChecks = 5000;  // ms, when the server's clock is behind

bool IsMenuOpen() {
  return Hud::IsOpen(HudMenu::Event);
}

// An open events menu always turns the badge off, because the player is already looking at what it
// points to.
void Mark(bool show, IconType icon = IconType::Notification) {
  if (auto* badges = Hud::Badges())
    badges->eventsNotification->ToggleNotificationIcon(show && !IsMenuOpen(), icon);
}

// Over the events' own menu, and over no other.
void Queue(Hud::Action action) {
  IsMenuOpen() ? Hud::EnqueuePriorityAction(std::move(action), true) : Hud::EnqueueAction(std::move(action));
}

// Its time has passed, and the server knows what comes next.
bool IsOver(const EventInstance& event) {
  // Both ends are inclusive: an event that ends exactly now is over. Any other status gives false,
  // so it sets off no question.
  const uint64_t now = GameClock::Now();
  return (event.eventStatus == EventManager::WAITING_FOR_EVENT && event.eventStartTime <= now) ||
         (event.eventStatus == EventManager::ACTIVE_EVENT && event.eventEndTime <= now);
}

}  // namespace

// ---- What can be won

void EventManager::SetupTitleData(const JSONObject& specialEvents) {
  powerUpRarities_.clear();
  JSONObject rarities = specialEvents.Object("powerUpRarities");
  for (const std::string& rank : rarities.Names()) {
    // Names that aren't numbers are skipped, as ranks are looked up by number.
    if (auto number = ParseNumber<int>(rank))
      powerUpRarities_[*number] = rarities.Get<std::vector<std::string>>(rank);
  }
  heartsRewards_ = specialEvents.Object("rewards");
}

// Ranks without an entry of their own, and those below 1, get the list of the highest rank in the
// table. With entries for 1, 2 and 3, rank 9 gets that of 3. An empty table gives an empty list,
// which also keeps rbegin() valid.
std::vector<std::string> EventManager::GetPowerUpRarities(int ranking) const {
  if (powerUpRarities_.empty()) return {};
  auto own = ranking < 1 ? powerUpRarities_.end() : powerUpRarities_.find(ranking);
  return own == powerUpRarities_.end() ? powerUpRarities_.rbegin()->second : own->second;
}

// The house level is an index into the city names and must be within them, or at() throws. A rank
// that the city doesn't name takes its "default": with entries "1" and "default", rank 4 gets the
// latter.
int EventManager::GetHeartsRewards(int houseLvl, int ranking) const {
  JSONObject city = heartsRewards_.Object(Cities::cityNameIds.at(static_cast<size_t>(houseLvl)));
  std::string rank = std::to_string(ranking);
  return city.Object(city.Has(rank) ? rank : "default").Get<int>("hearts");
}

EventManager::GiftBox EventManager::GetGiftBoxSprites(int ranking) const {
  // Ranks 1 to 3 have a tier each, 4 to 6 share tier 4, and everything else, 0 and below included,
  // gets tier 5. A picture that isn't loaded comes back as null.
  const int tier = ranking < 1 || ranking > 6 ? 5 : std::min(ranking, 4);
  const auto& pictures = Pictures::Images();
  auto find = [&](const char* part) {
    auto picture = pictures.find(fmt::format("tier{}_{}", tier, part));
    return picture == pictures.end() ? nullptr : picture->second;
  };
  return {find("base"), find("lid")};
}

// ---- What runs

bool EventManager::IsRunning(EventType type) const {
  auto runs = [type](const EventInstance& event) {
    return event.eventStatus == ACTIVE_EVENT && event.eventType == type;
  };
  return (activeEvent && runs(activeEvent->eventDetails)) || (activeMiniEvent && runs(*activeMiniEvent));
}

float EventManager::GreaseFactor() const {
  // An effect below 1 is raised to 1, so the event can't make the player collect less: 0.5 gives
  // 1, while 2 stays 2.
  return IsRunning(EventType::elbowGreaseEvent) ? std::max(activeMiniEvent->eventEffect, 1.0F) : 1;
}

bool EventManager::IsRewardReady() const {
  return activeEvent && activeEvent->eventDetails.reward.status == REWARD_READY;
}

void EventManager::OnUpdate() {
  const uint64_t now = GameClock::Now();
  if (!doneCheckingEvent || now < nextCheck_) return;
  const bool isLadderOver = activeEvent && IsOver(activeEvent->eventDetails);
  if (!isLadderOver && !(activeMiniEvent && IsOver(*activeMiniEvent))) return;
  // If the server's clock is behind, its answer may still hold the old event. Without this pause
  // the same question would go out again on the next update after each answer.
  nextCheck_ = now + kBetweenChecks;
  // CheckEvents() asks for the mini event as well, so when both are over one call is enough.
  isLadderOver ? CheckEvents(false) : GetMiniEvents(false);
}

// What the player hasn't seen yet of a ladder that is over comes with its reward.
void EventManager::TakeLadder(const JSONObject& answer) {
  // Copied before the record is replaced. If the ladder is gone or has another id, the unseen
  // earnings belonged to the old one and are dropped; the same ladder with new numbers keeps them.
  const std::string before = activeEvent ? activeEvent->eventDetails.specialEventId : "";
  activeEvent = TryReadRecord<LadderEventInstance>(answer.Object("specialEvents"), "LadderEventInstance");
  if (!activeEvent || activeEvent->eventDetails.specialEventId != before) earned_ = 0;
  if (activeEvent) RemindOfLadder(*activeEvent);
  eventsChanged.Raise();
}

void EventManager::ShowIcon() const {
  auto* badges = Hud::Badges();
  if (!badges) return;
  const bool hasLadder = activeEvent && activeEvent->eventDetails.eventStatus == ACTIVE_EVENT,
             hasMiniEvent = activeMiniEvent && activeMiniEvent->eventStatus == ACTIVE_EVENT;
  // One icon serves both: a running mini event sets its look, even when a ladder runs too.
  badges->ToggleEventIcon(hasLadder || hasMiniEvent, hasMiniEvent ? activeMiniEvent->eventType
                                                     : hasLadder  ? activeEvent->eventDetails.eventType
                                                                  : EventType());
}

void EventManager::CheckEvents(bool forceShowImmediately) {
  doneCheckingEvent = false;
  CloudStorageDataManager::CM_CheckEvents(
      WhileAlive(this, [this, forceShowImmediately](const JSONObject& answer) {
        doneCheckingEvent = true;
        TakeLadder(answer);
        // This sets doneCheckingEvent back to false, so OnUpdate() stays quiet until the second
        // answer is in as well.
        GetMiniEvents(forceShowImmediately);
        if (!activeEvent) return;
        const LadderEventInstance::Details& event = activeEvent->eventDetails;
        // Zero means that the answer brings no new total, and the profile keeps its own.
        if (event.reward.newOverallProfit != 0) PlayerProfile().overallProfit = event.reward.newOverallProfit;
        if (IsRewardReady()) TellOfReward(forceShowImmediately);
        if (answer.Get<bool>("newEvent")) {
          TellOfStart(event.eventType, forceShowImmediately);
          Raise(Events::NewEvent);
        }
      }));
}

void EventManager::GetMiniEvents(bool forceShowImmediately) {
  doneCheckingEvent = false;
  CloudStorageDataManager::CM_GetMiniEvents(
      WhileAlive(this, [this, forceShowImmediately](const JSONObject& answer) {
        doneCheckingEvent = true;
        activeMiniEvent = TryReadRecord<MiniEventInstance>(answer.Object("miniEvent"), "MiniEventInstance");
        if (activeMiniEvent) RemindOfMiniEvent(*activeMiniEvent);
        ShowIcon();
        if (activeMiniEvent && answer.Get<bool>("newEvent")) {
          TellOfStart(activeMiniEvent->eventType, forceShowImmediately);
          Raise(Events::NewMiniEvent);
        }
        eventsChanged.Raise();
      }));
}

void EventManager::JoinEvent(Done joined, Done failed) {
  doneCheckingEvent = false;
  CloudStorageDataManager::CM_JoinEvent(
      WhileAlive(this,
                 [this, joined = std::move(joined)](const JSONObject& answer) {
                   doneCheckingEvent = true;
                   TakeLadder(answer);
                   joined();
                 }),
      [failed = std::move(failed)](const std::string&) { failed(); });
}

void EventManager::CollectEventReward(Done collected) {
  doneCheckingEvent = false;
  CloudStorageDataManager::CM_CollectEventReward(
      WhileAlive(this, [this, collected = std::move(collected)](const JSONObject& answer) {
        doneCheckingEvent = true;
        TakeLadder(answer);
        Balances::Take(answer.Object("userVirtualCurrency"));
        if (answer.Get<int>("numberOfBoosters") > 0) Hud::MarkButton(Hud::Button::Inventory, true);
        The<PowerUpManager>().UpdatePowerUpListsInManager(answer.Object("items"));
        // Taken off before the next reward is looked for, since TellOfReward() may put the badge
        // up again.
        Mark(false);
        if (IsRewardReady()) TellOfReward(true);  // of a ladder that ended later
        collected();
      }));
}

// ---- What is new

void EventManager::TellOfReward(bool forceShowImmediately) {
  isRewardWaiting_ = true;
  // QueueReward() clears the flag set above. Otherwise it stays set, and ShowWaitingNews() queues
  // the reward later.
  if (forceShowImmediately || IsMenuOpen()) QueueReward();
  Mark(true, IconType::Heart);
  GetAllGlobalLeaderboards();
  // The friends' board needs the token of a linked social account; without an account only the
  // global boards are fetched.
  const JSONObject friends = CloudStorageDataManager::SocialAccount();
  if (friends.Count() > 0) GetFriendsLeaderboard(friends.Text("token"));
}

void EventManager::TellOfStart(EventType type, bool forceShowImmediately) {
  if (forceShowImmediately || IsMenuOpen())
    QueueStart(type);
  else
    waitingStarts_.push_back(type);
  Mark(true);
}

void EventManager::ShowWaitingNews() {
  Mark(false);
  if (isRewardWaiting_) QueueReward();
  // The list is emptied before its screens are queued, so opening the events again doesn't repeat
  // them.
  for (EventType type : std::exchange(waitingStarts_, {})) QueueStart(type);
}

void EventManager::QueueReward() {
  isRewardWaiting_ = false;
  // The screen may have to wait its turn, and by then the reward may be collected or the manager
  // gone. So both are checked when the turn comes, and if nothing is left to show, the action
  // reports itself done.
  Queue([self = Ref(this)] {
    auto* fanfare =
        self && self->IsRewardReady() ? Hud::GetPopup<EventRewardUIScript>("UI/EventRewardFanfare") : nullptr;
    if (!fanfare) return Hud::SetDoingAction(false);
    fanfare->Setup(self->activeEvent->eventDetails.reward);
    fanfare->ShowHide(true);
  });
}

void EventManager::QueueStart(EventType type) {
  Queue([type] { Hud::Show(type); });
}

// ---- What the player earns

void EventManager::TakeSale(const JSONObject& answer, int64_t profit, bool isOwnHouse) {
  // Without this part in the answer the known ladder stays as it is, since TakeLadder() would
  // replace it with whatever it read.
  if (!answer.Has("specialEvents")) return;
  TakeLadder(answer);
  if (!IsRunning(EventType::profitLadderEvent)) return;
  const LadderEventInstance::Details& event = activeEvent->eventDetails;
  // Counted after TakeLadder(), which may have set the sum back to zero for a new ladder. Only a
  // profit on the player's own house counts, and only in a city no higher than the ladder's level:
  // on level 2, cities 0 to 2 count and 3 doesn't.
  if (isOwnHouse && profit > 0 && Place::CityID() <= event.houseLvl) {
    earned_ += profit;
    ShowEarned();
  }
  constexpr int kKnowsSelling = 2;
  // The record may be outdated after these sales: the second house sold, or a sale while the
  // ladder still has no profit of the player's. So the server is asked for the events again.
  if (PlayerProfile().numHousesFlipped == kKnowsSelling || event.leaderboardStatus == NO_PROFIT)
    CheckEvents(false);
}

void EventManager::TakeClout(const JSONObject& answer, int64_t clout, bool isWorthShowing) {
  const int before = activeEvent ? activeEvent->playerIndex : -1;
  TakeLadder(answer);
  if (!IsRunning(EventType::cloutLadderEvent) || clout <= 0) return;
  // Clout that isn't worth showing is still counted when it has moved the player to another place;
  // otherwise it is left out of the sum. Nothing is shown from here: the sum waits for a call of
  // ShowEarned().
  if (isWorthShowing || activeEvent->playerIndex != before) earned_ += clout;
  if (activeEvent->eventDetails.leaderboardStatus == NO_PROFIT) CheckEvents(false);
}

void EventManager::ShowEarned() {
  if (earned_ == 0) return;
  Hud::EnqueuePriorityAction(
      [self = Ref(this)] {
        // The first action to run takes the whole sum. If 500 and then 300 are earned before the
        // screen's turn, it shows 800, and the second action finds 0 and ends at once.
        const int64_t earned = self ? std::exchange(self->earned_, 0) : 0;
        auto* fanfare = earned > 0 && self->activeEvent
                            ? Hud::GetPopup<EventProfitUIScript>("UI/EventProfitFanfare")
                            : nullptr;
        if (!fanfare) return Hud::SetDoingAction(false);
        fanfare->Setup(earned);
        fanfare->ShowHide(true);
      },
      true);
}

// ---- Boards

void EventManager::GetAllGlobalLeaderboards() {
  doneGettingLeaderboard = false;
  CloudStorageDataManager::CM_GetAllGlobalLeaderboards(WhileAlive(this, [this](const JSONObject& answer) {
    doneGettingLeaderboard = true;
    for (const std::string& name : answer.Names()) {
      auto type = ParseEnum<EventType>(name);
      // Boards are replaced one by one: a type missing from the answer keeps its old board, and a
      // name that is no known type is skipped.
      if (type) globalLeaderboards[*type] = ReadRecord<GlobalLeaderboard>(answer.Object(name));
    }
    leaderboardsChanged.Raise();
  }));
}

void EventManager::GetFriendsLeaderboard(const std::string& facebookToken) {
  doneGettingLeaderboard = false;
  CloudStorageDataManager::CM_GetFriendsLeaderboard(
      facebookToken, WhileAlive(this, [this](const JSONObject& answer) {
        doneGettingLeaderboard = true;
        friendLeaderboard = TryReadRecord<FriendLeaderboard>(answer, "FriendLeaderboard");
        leaderboardsChanged.Raise();
      }));
}

// A type without a board yet gives an empty one, so callers needn't check. It is a copy, and later
// answers don't change it.
GlobalLeaderboard EventManager::GetGlobalLeaderboard(EventType type) const {
  auto board = globalLeaderboards.find(type);
  return board == globalLeaderboards.end() ? GlobalLeaderboard() : board->second;
}

}  // namespace casmora
