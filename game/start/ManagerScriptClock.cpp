// The game's clock and what it drives: elbow grease, contractors' slots, offers, and the change of days.
#include "backend/LoginManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/operations/Account.h"
#include "backend/operations/Reward.h"
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/OnScreen.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "hub/Account.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleData.h"
#include "hub/TitleTables.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/NotificationManager.h"
#include "liveops/PowerUpManager.h"
#include "liveops/ReminderReports.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"
#include "renovation/RenovationManager.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "squads/SharedHouseManager.h"
#include "squads/Squad.h"
#include "start/ManagerScript.h"
#include "start/ManagerScriptRunning.h"
#include "store/StoreOfferManager.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "world/QuillonTreeManager.h"

namespace casmora {
namespace {

constexpr float kSlotCheckPause = 2;      // seconds between two looks at the contractors
constexpr int64_t kLongestFrame = 5'000;  // ms: a device that stood still for longer was asleep
constexpr uint64_t kSetBack = 5 * GameConstants::MinuteMS;  // no clock goes wrong by so much on its own

}  // namespace

void ManagerScript::OnUpdate() {
  if (WasAsleep() && The<GamePhase>().starting) ComeBack();
  if (!The<GamePhase>().starting) return;
  AdvanceClock();
  running_->slotCheckPause -= Clock::UnscaledDelta();
  running_->secondTimer += Clock::UnscaledDelta();
  if (running_->secondTimer < 1) return;
  running_->secondTimer = 0;
  Tick();
}

// In whole milliseconds; what is left of a frame counts with the next.
void ManagerScript::AdvanceClock() {
  running_->frameMilliseconds += Clock::UnscaledDelta() * 1000.0;
  auto milliseconds = static_cast<uint64_t>(running_->frameMilliseconds);
  running_->frameMilliseconds -= static_cast<double>(milliseconds);
  The<ServerTime>().currentTime += milliseconds;
  PlayerProfile().timePlayed += milliseconds;
}

// A computer that sleeps tells nobody, and the frame after it is as short as any other. Nor does anybody tell
// that the clock was set.
bool ManagerScript::WasAsleep() {
  int64_t now = Clock::UtcMilliseconds(), before = std::exchange(running_->deviceTime, now);
  return before != 0 && std::abs(now - before) > kLongestFrame;
}

void ManagerScript::Tick() {
  if (!running_->rollingOver && GameClock::NextRollover() < GameClock::Now()) {
    running_->rollingOver = true;
    GetCurrentServerTime();
  }
  The<PowerUpManager>().CheckPowerUpExpiry();
  The<StoreOfferManager>().CheckLimitedTimeOfferExpiry();
  The<QuillonTreeManager>().QuillonTreeCheck();
  UpdateOffers();
  if (The<OnScreen>().timerAnimating) return;
  HousePtr house = Place::PresentHouse();
  if (house && !The<GamePhase>().slotCheck.IsRunning() && running_->slotCheckPause <= 0)
    The<GamePhase>().slotCheck = StartTask(RenovationsCheck(house));
  The<ElbowGreaseMarket>().Grow();
}

Task ManagerScript::RenovationsCheck(HousePtr house) {
  The<RenovationManager>().SetRenovationReadyToCollect(false);
  for (size_t slot = 0; slot < house->workers.size(); ++slot) {
    bool wasWork = The<RenovationManager>().CheckRenovations(house, static_cast<int>(slot));
    if (wasWork) co_await NextFrame();
  }
  running_->slotCheckPause = kSlotCheckPause;
}

void ManagerScript::UpdateOffers() {
  const std::vector<HousePtr> houses = PlayerHouses().Houses();
  for (size_t city = 0; city < houses.size(); ++city) {
    if (!houses[city]->IsEmptySlot()) UpdateOffersOf(static_cast<int>(city), *houses[city]);
  }
  HousePtr shared = PlayerSquad().GetSquadHouseDataInstance();
  if (shared && The<SharedHouseManager>().IsUpToDate(shared->houseUniqueId))  // else it may be sold by now
    UpdateOffersOf(Place::GetCityId(*shared), *shared);
}

void ManagerScript::UpdateOffersOf(int city, HouseDataInstance& house) {
  The<OfferManager>().UpdateOffers(city, house);
  if (house.needSaveOffersRealTime) The<OfferManager>().SaveHouseOfferData(city, house);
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
  The<ServerTime>().currentTime = time;
  The<ElbowGreaseMarket>().CorrectTo(time);
  if (The<GamePhase>().starting) UpdateOffers();  // news of the own houses come before those of the store
  if (GameClock::NextRollover() != The<ServerTime>().RolloverAfter(time)) RollOver(time);
  if (auto* hud = ManagerUIScript::S()) hud->isTimeLoaded = true;
  running_->rollingOver = false;
  ScheduleTimingNotifications();
  Raise(Events::GetCurrentServerTime);
}

void ManagerScript::RollOver(uint64_t time) {
  if (The<GamePhase>().starting) {  // the login has just brought the first ones
    The<StoreOfferManager>().UpdateTimeOffersFromServer();
    The<LoginBonusManager>().CheckAndUpdateLoginBonus();
  }
  The<ServerTime>().lastOpenHouseRefresh = time;
  The<ServerTime>().timeNextRollover = The<ServerTime>().RolloverAfter(time);
  log::Info("Rolling over at time {} so next roll over time is {}", time, GameClock::NextRollover());
  Profile& profile = PlayerProfile();
  profile.visitedHouses.clear();
  profile.visitedSeeds.clear();
  profile.availableHouses.clear();
  profile.numTotalAdsWatched = 0;
  The<GiftManager>().GetDailyGifts();
  The<ServerTime>().rolledOver.Raise();
  CloudStorageDataManager::ResetWithRollover();
}

void ManagerScript::ScheduleTimingNotifications() {
  auto* notifications = NotificationManager::Instance();
  if (!notifications) return;
  notifications->ScheduleLocalNotification(NotificationID::QuillonTree,
                                           GameClock::NextRollover() - GameClock::Now());
  notifications->ScheduleLocalIdleNotifications();
  notifications->ScheduleNextRavurerRushNotification();
}

// ---- Pause and return

void ManagerScript::OnApplicationPause(bool paused) {
  if (!The<GamePhase>().starting) return;
  if (paused) {
    ReminderReports::ReportNew();
    AnalyticsManager::PlayerPausedApp();
    RealtimeDBManager::GoOffline();
  } else {
    ComeBack();
  }
}

// The server tells how late it is, how towns look now, and whether this game may still be played.
void ManagerScript::ComeBack() {
  running_->deviceTime = Clock::UtcMilliseconds();
  if (auto* hud = ManagerUIScript::S()) hud->StartPauseLoading();
  RealtimeDBManager::GoOffline();  // a connection may die in its sleep without a sign
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  CloudStorageDataManager::GetUnpause(
      {"AppInfo/CurrentAppVersion", "AppInfo/CurrentVersion", "AdsRushTime/AdsRushTime",
       "Maintenance/Maintenance", "Season/Season", "Holiday/Holiday"},
      [self = Ref(this)](const std::map<std::string, std::string>& values, uint64_t time) {
        if (self) self->TakeUnpause(values, time);
      });
}

void ManagerScript::TakeUnpause(const std::map<std::string, std::string>& values, uint64_t time) {
  // Jobs and gifts would be hours away. The login brings them back.
  if (time + kSetBack < GameClock::Now()) return LoginManager::S()->RestartGame();
  GetCurrentServerTimeCallback(time);
  AnalyticsManager::PlayerReturn();
  for (const auto& [key, value] : values) The<TitleTables>().titleData[key] = value;
  if (IsAppOutdated()) return StopWithUpdateDialog();
  std::string maintenance = ReadTitleDataText("Maintenance");
  if (maintenance.empty()) return The<EventManager>().CheckEvents(false);
  log::Info("Server is undergoing planned maintenance");
  Dialogs::ShowDialog(DialogType::Maintenance, maintenance, GuidePanelAdditionalAction::restart);
  StopAllTasks();
}

}  // namespace casmora
