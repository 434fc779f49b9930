// The game's clock and what it drives: elbow grease, contractors' slots, offers, and the change of days.
#include "backend/RealtimeDBManager.h"
#include "backend/operations/Account.h"
#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/GameTextManager.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/ManagerScriptRunning.h"
#include "hub/TitleTables.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/NotificationManager.h"
#include "liveops/PowerUpManager.h"
#include "progression/GiftManager.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "squads/GuildManager.h"
#include "store/StoreOfferManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"
#include "world/QuillonTreeManager.h"

namespace casmora {
namespace {

constexpr float kSlotCheckPause = 2;      // seconds between two looks at the contractors
constexpr int64_t kLongestFrame = 5'000;  // ms: a device that stood still for longer was asleep
constexpr uint64_t kGrowthStep = ManagerScript::REFRESH_COLLECTION_TIME_10S * 10000;

}  // namespace

// WasAsleep stands first in the condition because it also notes the device's time. Behind starting
// it would miss the frames before the game is on, and a later reading could pass for a sleep.
void ManagerScript::OnUpdate() {
  if (WasAsleep() && starting) ComeBack();
  if (!starting) return;
  AdvanceClock();
  running_->slotCheckPause -= Clock::UnscaledDelta();
  running_->secondTimer += Clock::UnscaledDelta();
  if (running_->secondTimer < 1) return;
  running_->secondTimer = 0;
  Tick();
}

// In whole milliseconds; what is left of a frame counts with the next.
void ManagerScript::AdvanceClock() {
  // A frame of 16.6 ms adds 16 and keeps 0.6; the next makes 17.2, adds 17 and keeps 0.2. Dropping
  // the fraction would lose 36 ms in 60 such frames.
  running_->frameMilliseconds += Clock::UnscaledDelta() * 1000.0;
  auto milliseconds = static_cast<uint64_t>(running_->frameMilliseconds);
  running_->frameMilliseconds -= static_cast<double>(milliseconds);
  currentTime += milliseconds;
  The<ProfileManager>().profile.timePlayed += milliseconds;
}

// A computer that sleeps tells nobody, and the frame after it is as short as any other.
bool ManagerScript::WasAsleep() {
  // The exchange stores the new reading and returns the old one, where 0 means there was none. A
  // gap of exactly 5,000 ms is no sleep yet.
  int64_t now = Clock::UtcMilliseconds(), before = std::exchange(running_->deviceTime, now);
  return before != 0 && now - before > kLongestFrame;
}

void ManagerScript::Tick() {
  // The flag keeps later ticks from asking again while the answer is under way;
  // GetCurrentServerTimeCallback does the rollover and clears it.
  if (!running_->rollingOver && timeNextRollover < currentTime) {
    running_->rollingOver = true;
    GetCurrentServerTime();
  }
  The<PowerUpManager>().CheckPowerUpExpiry();
  The<StoreOfferManager>().CheckLimitedTimeOfferExpiry();
  The<QuillonTreeManager>().QuillonTreeCheck();
  UpdateOffers();
  // Expiry checks and offers go on during the animation; the look at the contractors and the
  // market's growth wait for its end.
  if (timerAnimating) return;
  HousePtr house = PresentHouse();
  // One pass at a time, and the next at least 2 seconds after the last one ended, as
  // RenovationsCheck sets the pause in its final step.
  if (house && !running_->slotCheck.IsRunning() && running_->slotCheckPause <= 0)
    running_->slotCheck = StartTask(RenovationsCheck(house));
  GrowCollection();
}

// The pointer is taken by value, so the record lives through the pass even if the player moves on
// meanwhile. A slot with work ends the frame, and the size is read anew each round because jobs
// may change in between.
Task ManagerScript::RenovationsCheck(HousePtr house) {
  The<RenovationManager>().SetRenovationReadyToCollect(false);
  for (size_t slot = 0; slot < house->workers.size(); ++slot) {
    bool wasWork = The<RenovationManager>().CheckRenovations(house, static_cast<int>(slot));
    if (wasWork) co_await NextFrame();
  }
  running_->slotCheckPause = kSlotCheckPause;
}

bool ManagerScript::ServerOutOfDate() const {
  return running_->slotCheck.IsRunning();
}

void ManagerScript::UpdateOffers() {
  const std::vector<HousePtr> houses = The<HouseManager>().houseData.Houses();
  for (size_t city = 0; city < houses.size(); ++city) {
    if (!houses[city]->IsEmptySlot()) UpdateOffersOf(static_cast<int>(city), *houses[city]);
  }
  HousePtr shared = The<GuildManager>().GetSquadHouseDataInstance();
  // The squad's house is handled apart from the list, so its city comes from its neighborhood.
  if (shared) UpdateOffersOf(GetCityId(*shared), *shared);
}

void ManagerScript::UpdateOffersOf(int city, HouseDataInstance& house) {
  The<OfferManager>().UpdateOffers(city, house);
  if (house.needSaveOffersRealTime) SaveHouseOfferData(city, house);
}

// ---- Elbow grease

void ManagerScript::GrowCollection() {
  if (currentTime < refreshCollection) return;
  currentCollection = std::min(currentCollection + collectionRate, static_cast<float>(collectionCap));
  // Counted from now and not from when the step was due, so missed steps are not made up.
  refreshCollection = currentTime + kGrowthStep;
  collectionChanged.Raise();
}

float ManagerScript::Rate() const {
  // Whole seconds: 6,900 ms count as 6, and a rate of 0.5 with a surplus of 20 gives 3 + 20 = 23.
  // The comparison guards the unsigned subtraction, which would wrap to a huge number if
  // lastCollection lay ahead.
  uint64_t seconds = currentTime > lastCollection ? (currentTime - lastCollection) / 1000 : 0;
  double grown = static_cast<double>(collectionRate) * static_cast<double>(seconds);
  return static_cast<float>(RoundHalfEven(std::max(grown, 0.0))) + static_cast<float>(lastCollectionSurplus);
}

void ManagerScript::CollectSoftCurrency() {
  float collectionBefore = currentCollection;
  // Rate() reads lastCollection and the surplus, so it must run before both are set anew below.
  // The first limit keeps the float within what int64_t can hold, as converting a larger one is
  // undefined.
  int64_t amount =
      std::min(static_cast<int64_t>(std::min(Rate(), 2147483648.0f)), static_cast<int64_t>(currencySoftCap));
  // What doesn't fit is kept: 900 and 300 more with room for 1,000 make a total of 1,000 and a
  // surplus of 200, which Rate() adds next time.
  int64_t total = std::min(The<Balances>().Sweat() + amount, The<Balances>().MaxSweat());
  lastCollectionSurplus = static_cast<uint64_t>(The<Balances>().Sweat() + amount - total);
  if (lastCollection == 0) total = The<Balances>().MaxSweat();  // the first one fills the storage
  The<Balances>().Set(Currency::Sweat, total, Balances::Counter::Later);
  The<Account>().AddLifeTimeSoft(amount);
  currentCollection = 0;
  lastCollection = currentTime;
  refreshCollection = currentTime + kGrowthStep;
  log::Info("Collecting {} sweat from quillon market for a total of {}", amount, total);
  collectionChanged.Raise();
  // Balance and market have changed by now, before the server is asked. Its own total replaces the
  // local one in TakeCollected.
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_CollectCurrency(
      [self = Ref(this)](int64_t total) {
        if (self) self->TakeCollected(total);
      },
      [self = Ref(this), collectionBefore](const std::string&) {
        // The answer may come after the hub has gone. The old collection had to be captured, as
        // the field was emptied before the request.
        if (!self) return;
        log::Error("Collection Failed");
        self->currentCollection = collectionBefore;
        self->refreshCollection = 0;  // grows again at once
        self->collectionChanged.Raise();
      });
}

void ManagerScript::TakeCollected(int64_t total) {
  if (total < 0) return;
  // Must precede Set, which replaces the balance it compares with: 1,000 here and 940 from the
  // server take 60 off the lifetime sum.
  if (total != The<Balances>().Sweat()) The<Account>().AddLifeTimeSoft(total - The<Balances>().Sweat());
  The<Balances>().Set(Currency::Sweat, total, Balances::Counter::Later);
  log::Info("Actual amount of sweat collected from quillon market from server is {}", total);
  Raise(Events::SweatCollected);
}

// ---- The server's time

void ManagerScript::GetCurrentServerTime() {
  CloudStorageDataManager::GetCurrentServerTime(
      [self = Ref(this)](uint64_t time) {
        if (self) self->GetCurrentServerTimeCallback(time);
      },
      [](const std::string& error) {
        log::Error("Get time failed:{}", error);
        if (auto* hud = ManagerUIScript::S()) hud->isTimeLoaded = true;
      });
}

void ManagerScript::GetCurrentServerTimeCallback(uint64_t time) {
  currentTime = time;
  // After a clock that ran ahead, what has been may lie before us.
  lastCollection = std::min(lastCollection, time);
  // A time left far ahead would hold GrowCollection still until the clock caught up; now it is one
  // step away at most.
  refreshCollection = std::min(refreshCollection, time + kGrowthStep);
  // This also catches a rollover missed between two sessions, since LoadProfileSection takes
  // timeNextRollover from the last saved refresh.
  if (timeNextRollover != NextRollover(time)) RollOver(time);
  if (auto* hud = ManagerUIScript::S()) hud->isTimeLoaded = true;
  running_->rollingOver = false;
  ScheduleTimingNotifications();
  Raise(Events::GetCurrentServerTime);
}

// The first multiple of the interval after the given time: with an interval of 100, 250 gives 300,
// and 300 gives 400. The interval must be loaded before, as 0 would divide by zero.
uint64_t ManagerScript::NextRollover(uint64_t after) const {
  return The<TitleTables>().rolloverCoolDownInterval *
         (after / The<TitleTables>().rolloverCoolDownInterval + 1);
}

void ManagerScript::RollOver(uint64_t time) {
  if (starting)
    The<StoreOfferManager>().UpdateTimeOffersFromServer();  // the login has just brought the first ones
  lastOpenHouseRefresh = time;
  timeNextRollover = NextRollover(time);
  log::Info("Rolling over at time {} so next roll over time is {}", time, timeNextRollover);
  Profile& profile = The<ProfileManager>().profile;
  // Emptied before rolledOver is raised, so its listeners find the lists of the new period.
  profile.visitedHouses.clear();
  profile.visitedSeeds.clear();
  profile.availableHouses.clear();
  profile.numTotalAdsWatched = 0;
  The<GiftManager>().GetDailyGifts();
  rolledOver.Raise();
  CloudStorageDataManager::ResetWithRollover();
}

void ManagerScript::ScheduleTimingNotifications() {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  // The difference is unsigned, so timeNextRollover must lie after currentTime, as it does once
  // GetCurrentServerTimeCallback has set both.
  notifications->ScheduleLocalNotification(NotificationID::QuillonTree, timeNextRollover - currentTime);
  notifications->ScheduleLocalIdleNotifications();
  notifications->ScheduleNextRavurerRushNotification();
}

// ---- Pause and return

void ManagerScript::OnApplicationPause(bool paused) {
  if (!starting) return;
  if (paused) {
    AnalyticsManager::PlayerPausedApp();
    RealtimeDBManager::GoOffline();
  } else {
    ComeBack();
  }
}

// The server tells how late it is, and whether this game may still be played.
void ManagerScript::ComeBack() {
  // Noted here too, or the next WasAsleep would see the same gap and come back a second time.
  running_->deviceTime = Clock::UtcMilliseconds();
  if (auto* hud = ManagerUIScript::S()) hud->StartPauseLoading();
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  CloudStorageDataManager::GetUnpause(
      {"AppInfo/CurrentAppVersion", "AppInfo/CurrentVersion", "AdsRushTime/AdsRushTime",
       "Maintenance/Maintenance"},
      [self = Ref(this)](const std::map<std::string, std::string>& values, uint64_t time) {
        if (self) self->TakeUnpause(values, time);
      });
}

void ManagerScript::TakeUnpause(const std::map<std::string, std::string>& values, uint64_t time) {
  GetCurrentServerTimeCallback(time);
  AnalyticsManager::PlayerReturn();
  for (const auto& [key, value] : values) The<TitleTables>().titleData[key] = value;
  if (IsAppOutdated()) return StopWithUpdateDialog();
  std::string maintenance = The<TitleTables>().ReadTitleDataText("Maintenance");
  // An empty text means no maintenance, and play goes on with a look at the events. Otherwise the
  // hub's tasks are stopped behind the dialog, a running slot check among them.
  if (maintenance.empty()) return The<EventManager>().CheckEvents(false);
  log::Info("Server is undergoing planned maintenance");
  DialogManager::S()->ShowDialog(DialogUIScript::DialogType::Maintenance, maintenance,
                                 DialogManager::GuidePanelAdditionalAction::restart);
  StopAllTasks();
}

}  // namespace casmora
