/*
 * Fetches the day's gifts from the server and collects them and the free tickets. Each request
 * passes Begin, which raises gettingDailyGifts_, and its answer, good or bad, lowers the flag
 * again; a path that left it up would block the later requests. The answers fill the public
 * fields, by which CollectedToday and IsGiftReady judge, and a collected gift also sets the
 * reminder for the next one.
 */
#include "progression/GiftManager.h"

#include <array>

#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Record.h"
#include "hub/Balances.h"
#include "hub/TitleData.h"
#include "liveops/Analytics.h"
#include "liveops/NotificationManager.h"
#include "minigames/MiniGamesManager.h"
#include "progression/RewardManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

bool GiftManager::Begin() {
  if (gettingDailyGifts_) return false;
  gettingDailyGifts_ = true;
  return true;
}

bool GiftManager::GetDailyGifts() {
  if (!Begin()) return false;
  // Settings that cannot be parsed leave the old interval standing, and the request goes out
  // anyway.
  if (auto settings = JSONObject::TryParse(ReadTitleDataText("DailyGifts"))) {
    coolDownInterval = settings->Get<uint64_t>("coolDownInterval");
  }
  CloudStorageDataManager::CM_GetDailyGifts(
      WhileAlive(this, [this](const JSONObject& answer) { TakeGifts(answer.Object("heartsLandmark")); }),
      WhileAlive(this, [this](const std::string&) { gettingDailyGifts_ = false; }));
  return true;
}

void GiftManager::TakeGifts(const JSONObject& landmark) {
  gettingDailyGifts_ = false;
  gotDailyGifts = true;
  dailyGiftEndTime = landmark.Get<uint64_t>("dailyGiftEndTime");
  nextGiftTime = landmark.Get<uint64_t>("nextGiftTime");
  dailyTicketsCollected = landmark.Get<bool>("dailyTicketsCollected");
  for (const JSONObject& item : landmark.Objects("dailyGiftsList")) {
    auto gift = ReadRecord<DailyGift>(item);
    // Kept by type, so a new answer replaces the earlier gift of that type instead of adding to
    // the count.
    currentDailyGifts[gift.rewardType] = gift;
  }
  if (auto* hud = ManagerUIScript::S()) hud->ResetGiftUI();
}

bool GiftManager::CollectGift(Vector2 from, std::function<void()> answered) {
  if (!Begin()) return false;
  auto take = [this, from, answered](const JSONObject& answer) {
    TakeReward(answer, from);
    if (answered) answered();
  };
  auto fail = [this, answered] {
    // Lowered first, since GetDailyGifts goes through Begin too and would be refused.
    gettingDailyGifts_ = false;
    GetDailyGifts();  // perhaps only the answer was lost
    Balances::Refresh();
    if (answered) answered();
  };
  CloudStorageDataManager::CM_CollectDailyGift(WhileAlive(this, take), WhileAlive(this, fail));
  return true;
}

void GiftManager::TakeReward(const JSONObject& answer, Vector2 from) {
  gettingDailyGifts_ = false;
  nextGiftTime = answer.Get<uint64_t>("nextGiftTime");
  std::string currency = answer.Text("rewardType");
  // This and nextGiftTime must be set before RemindOfNextGift, which counts the gifts and reads
  // the time.
  currentDailyGifts[currency].completed = true;
  if (answer.Has(currency)) RewardManager::CollectCurrency(currency, answer.Get<int64_t>(currency), from);
  Analytics::LogDesignEvent("heartsLandmark:dailygift:tapped");
  RemindOfNextGift();
}

void GiftManager::RemindOfNextGift() const {
  constexpr std::array kReminders = {NotificationID::DailyGifts, NotificationID::DailyGifts2,
                                     NotificationID::DailyGifts3};
  const auto collected = static_cast<size_t>(CollectedToday());
  // After one gift the second reminder is set for nextGiftTime. After the third the day is done,
  // so dailyGiftEndTime counts, and 3 % 3 leads back to the first reminder.
  const uint64_t next = collected < kReminders.size() ? nextGiftTime : dailyGiftEndTime,
                 now = GameClock::Now();
  // The times are unsigned, so with next in the past the difference would wrap to a huge delay.
  if (auto* notifications = NotificationManager::Instance(); notifications && next > now)
    notifications->ScheduleLocalNotification(kReminders[collected % kReminders.size()], next - now);
}

bool GiftManager::CollectDailyTickets(SuccessCallbackJSON success, ErrorCallback error) {
  if (!Begin()) return false;
  CloudStorageDataManager::CM_CollectDailyTickets(
      WhileAlive(this,
                 [this, success = std::move(success)](const JSONObject& answer) {
                   gettingDailyGifts_ = false;
                   dailyTicketsCollected = true;
                   // The number replaces the balance and is not added to it.
                   if (answer.Has("tickets")) Balances::Set(Currency::Tickets, answer.Get<int>("tickets"));
                   if (success) success(answer);
                 }),
      [self = Ref(this), error = std::move(error)](const std::string&) {
        // Only the flag needs the manager; the caller's error runs even when it is gone.
        if (self) self->gettingDailyGifts_ = false;
        if (error) error();
      });
  return true;
}

int GiftManager::CollectedToday() const {
  return static_cast<int>(
      std::ranges::count_if(currentDailyGifts, [](const auto& gift) { return gift.second.completed; }));
}

bool GiftManager::IsGiftReady(uint64_t now) const {
  // Before the first answer nextGiftTime is 0 and would pass as due, so gotDailyGifts is asked as
  // well.
  return gotDailyGifts && nextGiftTime <= now &&
         CollectedToday() < static_cast<int>(currentDailyGifts.size());
}

}  // namespace casmora
