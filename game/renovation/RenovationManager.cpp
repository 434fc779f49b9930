/*
 * Starts the contractors' jobs and answers questions about their slots. SetRenovation checks the
 * money, finds a slot, fills it, pays and then reports to the server, whose answer may correct the
 * deadline or undo the job through TakeBack. A slot always holds a job object, and a deadline of 0
 * means that it is empty. The questions go through FindJob or FindSlot and look at the present
 * house, while the reminders cover all the player's houses. The free functions at the end hand
 * their calls to the one manager.
 */
#include "renovation/RenovationManagerRunning.h"

#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameEvents.h"
#include "core/GameQueries.h"
#include "core/GlobalEventSystem.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Template.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "liveops/Boosters.h"
#include "renovation/JobReminders.h"
#include "renovation/OnboardingRenovationTimerModifier.h"
#include "renovation/RenovationInfo.h"
#include "renovation/ui/BlitzActivationUI.h"
#include "squads/Squad.h"
#include "store/StoreOfferManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/Trips.h"

namespace casmora {

// Constructor and destructor are defined here because the header only declares Running, and a
// unique_ptr needs the complete type to delete it.
RenovationManager::RenovationManager() : running_(std::make_unique<Running>()) {}
RenovationManager::~RenovationManager() = default;

DESCRIBE(RenovationManager) {}

namespace {

// Whoever hears of a start may not start another job meanwhile.
struct Busy {
  bool& flag;
  // The destructor clears the flag on every way out of SetRenovation, also when no slot is found.
  // A flag left set would refuse all later starts.
  explicit Busy(bool& one) : flag(one) { flag = true; }
  ~Busy() { flag = false; }
};

// The player has less than he thought, or his partner was quicker: there is no such job.
void TakeBack(const HousePtr& house, const JobPtr& job, int cost, const JSONObject& answer) {
  // The job is looked for by its pointer and not by its slot, so another job that has taken the
  // slot by the time of the answer stays. An empty job takes its place and not null, since loops
  // over the workers read the deadline without a test.
  std::ranges::replace(house->workers, job, std::make_shared<RenovationInProgress>());
  // Only the investment is reckoned back here. The balances are taken from the answer as the
  // server has them.
  house->investment -= cost;
  if (answer.Has("squadCapital")) PlayerSquad().currentGuild.capital = answer.Get<int64_t>("squadCapital");
  Balances::Take(answer.Object("userVirtualCurrency"));
  The<RenovationManager>().checklist.Setup(house);
  The<RenovationManager>().jobsChanged.Raise(house);
  Hud::UpdateDisplayWorkers();
}

// Marks a job that runs normally.
uint64_t EventMark(uint64_t milliseconds) {
  constexpr float MID_RENOVATION_EVENT_TIME = 0.1f;
  constexpr uint64_t kFirstMark = 2;
  auto time = std::ceil((1 - MID_RENOVATION_EVENT_TIME) * static_cast<float>(milliseconds));
  // Nine tenths of the time, rounded up, plus 2: a job of 60000 ms gets 54002. The 2 keeps even
  // the shortest job away from 0 and 1, which have their own meaning when a job is collected: 0
  // lets it be collected, 1 holds it up.
  return static_cast<uint64_t>(time) + kFirstMark;
}

// Of all running and finished jobs in the present house.
template <typename IsBetter>
int FindSlot(IsBetter isBetter) {
  // The test gets each busy job together with the best so far, which is null until one has been
  // found. Without a present house the loop doesn't run and the answer is -1.
  HousePtr house = Place::PresentHouse();
  int found = -1;
  for (size_t slot = 0; house && slot < house->workers.size(); ++slot) {
    const RenovationInProgress& job = *house->workers[slot];
    const RenovationInProgress* best = found < 0 ? nullptr : house->workers[static_cast<size_t>(found)].get();
    if (job.deadline != 0 && isBetter(job, best)) found = static_cast<int>(slot);
  }
  return found;
}

}  // namespace

void RenovationManager::OnCreate() {
  if (auto* bus = GlobalEventSystem::Instance()) {
    // The reminders are reckoned from GameClock::Now(), so they are set anew whenever the server's
    // time comes in.
    bus->EventSystem.StartListening(Events::GetCurrentServerTime, this,
                                    &RenovationManager::UpdateScheduleRenovationNotfication);
  }
  checklist.changed.Add(
      [this] {
        // Blitz needs three stars, so the offer depends on the checklist having counted them
        // before it raises this event.
        if (checklist.IsBlitzActive()) BlitzActivationUI::Offer(Place::PresentHouse());
      },
      this);
}

void RenovationManager::OnDestroy() {
  if (auto* bus = GlobalEventSystem::Instance()) {
    bus->EventSystem.StopListening(Events::GetCurrentServerTime, this,
                                   &RenovationManager::UpdateScheduleRenovationNotfication);
  }
}

// ---- Start

bool RenovationManager::SetRenovation(const IRenovation& choice, int cost, int softCost, int seconds,
                                      int overrideSlot, RenovationAnalytics analytics) {
  if (running_->isStarting) {
    log::Error("Attempting to start a renovation before the last one is done processing!");
    return false;
  }
  // Type 0 can't be let in: a mended problem area is marked by negating its type, which would
  // leave 0 as it is.
  if (choice.type == 0) {
    log::Error("Trying to set renovation to a renovation with type none");
    return false;
  }
  HousePtr house = Place::PresentHouse();
  // Money is checked before the slot is chosen, because choosing may already collect a finished
  // job. A player who can't pay keeps that job waiting.
  if (!house || !CanPay(cost, softCost)) return false;
  Busy busy{running_->isStarting};
  const int slot = ChooseSlot(house, overrideSlot);
  if (slot < 0) {
    ShowNotEnoughWorkers();
    return false;
  }

  auto job = std::make_shared<RenovationInProgress>();
  // Copies only the part that describes the place and its new look; the fields that belong to a
  // running job are set below.
  static_cast<IRenovation&>(*job) = choice;
  job->neighborhood = static_cast<int>(house->houseOwned.x);
  job->house = static_cast<int>(house->houseOwned.y);
  job->multiplier = BoosterMultiplier("renovationPowerUps");
  job->playerCode = GameQueries::Get().playerCode();
  // The deadline has all the speed-ups in it, but renovationTime below keeps the plain length, and
  // the event mark is reckoned from that.
  job->deadline = job->originalDeadline = GameClock::Now() + GetJobDuration(seconds);
  job->renovationTime = static_cast<uint64_t>(seconds) * 1000;
  job->hadEvent = EventMark(job->renovationTime);
  job->exp = softCost;
  // The slot is filled before Pay, which refreshes the display of workers.
  house->workers[static_cast<size_t>(slot)] = job;
  lastStartedRenovationIndex = slot;
  Pay(*house, cost, softCost);

  auto layout = Catalogue::Load(house->houseTemplate);
  // The layout serves only to tell the server the ability's level. If it can't be loaded the job
  // starts all the same, with level 0.
  auto info = layout ? GameUtility::RetrieveCollectionInfo(*job, *layout) : std::nullopt;
  analytics.blitzActive = checklist.IsBlitzActive();
  CloudStorageDataManager::CM_InitiateRenovation(
      *job, AddressOf(*house, slot, *job), info ? GameUtility::LevelOf(info->abilityID) : 0, cost, softCost,
      analytics, [job, house, cost](const JSONObject& answer) {
        // An answer without "begun" counts as a yes. The lambda holds shared pointers to job and
        // house, so both are still there when it comes, even if the player has left the house.
        if (answer.Has("begun") && !answer.Get<bool>("begun")) return TakeBack(house, job, cost, answer);
        // A deadline of 1 marks a job that was rushed before the answer came. The server's
        // deadline would make it run again.
        const bool wasRushed = job->deadline == 1;
        if (answer.Has("deadLines") && !wasRushed) job->deadline = answer.Get<uint64_t>("deadLines");
        if (answer.Has("newLimitedTimeOffers"))
          The<StoreOfferManager>().AddLimitedTimeOffers(answer.Objects("newLimitedTimeOffers"));
      });

  SceneScreen::ReturnToIdle();
  UpdateScheduleRenovationNotfication();
  // The busy flag is still set while listeners hear of this, so a start from within one of them is
  // refused.
  jobStarted.Raise(slot);
  Raise(Events::RenovationStarted);
  return true;
}

// Having exactly the price is enough. Only the first shortage is shown, and for sweat the dialog
// gets the missing part: with 20 of 30 it is told 10.
bool RenovationManager::CanPay(int cost, int softCost) const {
  if (Balances::Capital() < cost) {
    Dialogs::ShowDialog(DialogType::Capital);
    return false;
  }
  if (Balances::Sweat() < softCost) {
    Dialogs::ShowDialogAbout(DialogType::Sweat, softCost - Balances::Sweat());
    return false;
  }
  return true;
}

// A finished job is collected before another one takes its place: it was paid for.
int RenovationManager::ChooseSlot(const HousePtr& house, int overrideSlot) {
  if (IsFinished(overrideSlot)) CollectRenovation(overrideSlot);
  // Counted after collecting, which may just have freed a worker. With none available even a slot
  // that was asked for is refused.
  if (PlayerProgress::GetAvailableWorkersCount() <= 0) return -1;
  const auto& slots = house->workers;
  // A slot out of range, such as -1, falls through to the search for the first empty one.
  if (overrideSlot >= 0 && overrideSlot < static_cast<int>(slots.size())) return overrideSlot;
  auto free = std::ranges::find_if(slots, [](const JobPtr& job) { return job->deadline == 0; });
  return free == slots.end() ? -1 : static_cast<int>(free - slots.begin());
}

// Relies on CanPay having been asked. Only capital counts as investment in the house, and TakeBack
// subtracts the same sum.
void RenovationManager::Pay(HouseDataInstance& house, int cost, int softCost) {
  house.investment += cost;
  Balances::Spend(Currency::Capital, cost);
  Balances::Spend(Currency::Sweat, softCost);
  Hud::UpdateDisplayWorkers();
}

// Each step rounds up to whole milliseconds. 60 seconds with a booster of 2, no onboarding change
// and a blitz modifier of 0.5 make 60000, 30000, 30000 and 15000. The booster divides, so it must
// not be 0.
uint64_t RenovationManager::GetJobDuration(int seconds) const {
  float time = static_cast<float>(seconds) * 1000;
  time = std::ceil(time / BoosterMultiplier("renovationPowerUps"));
  time = std::ceil(time * OnboardingRenovationTimerModifier::GetMultiplier());
  if (checklist.IsBlitzActive()) time = std::ceil(time * The<TitleTables>().timeCostModifier);
  return static_cast<uint64_t>(time);
}

// Empties the slot without giving money back or telling the server.
void RenovationManager::CancelRenovation(int slot) {
  log::Error("Cancelling invalid renovation {}", slot);
  HousePtr house = Place::PresentHouse();
  if (!house || slot < 0 || slot >= static_cast<int>(house->workers.size())) return;
  house->workers[static_cast<size_t>(slot)] = std::make_shared<RenovationInProgress>();
  jobsChanged.Raise(house);
}

// ---- Questions

RenovationManager::SlotAddress RenovationManager::AddressOf(const HouseDataInstance& house, int slot,
                                                            const RenovationInProgress& job) {
  int city = Place::GetCityId(house);
  return {city < 0 ? Place::CityID() : city, slot, house.houseUniqueId, house.isSharedHouse,
          CloudStorageDataManager::NameOfJob(job)};
}

// No house, a slot out of range and an empty slot all give null, so callers may pass the -1 of the
// searches below. Finished jobs are still found until they are collected.
JobPtr RenovationManager::FindJob(int slot) {
  HousePtr house = Place::PresentHouse();
  bool isThere = house && slot >= 0 && slot < static_cast<int>(house->workers.size());
  JobPtr job = isThere ? house->workers[static_cast<size_t>(slot)] : nullptr;
  return job && job->deadline != 0 ? job : nullptr;
}

int RenovationManager::GetEarliestDeadlineWorker() const {
  // The comparison is strict, so of equal deadlines the lowest slot wins. A rushed job with
  // deadline 1 comes before the others.
  return FindSlot([](const auto& job, const auto* best) { return !best || job.deadline < best->deadline; });
}

int RenovationManager::GetLatestDeadlineWorker() const {
  return FindSlot([](const auto& job, const auto* best) { return !best || job.deadline > best->deadline; });
}

int RenovationManager::FindFirstContractorIndexHavingJobFinished() const {
  // Takes the first finished job by slot, not the one that ended first.
  return FindSlot(
      [](const auto& job, const auto* best) { return !best && job.deadline <= GameClock::Now(); });
}

void RenovationManager::DoQuickGoToRoomWithPendingFinishedJob() const {
  JobPtr job = FindJob(FindFirstContractorIndexHavingJobFinished());
  if (job) Hud::QuickGotoRoom(job->neighborhood, job->house, job->room, -1);
}

bool RenovationManager::RenovationReadyToCollect() const {
  return running_->readyToCollect;
}

void RenovationManager::SetRenovationReadyToCollect(bool ready) {
  // CheckRenovations calls this at each look at a finished job; listeners should hear only of a
  // change.
  if (ready == running_->readyToCollect) return;
  running_->readyToCollect = ready;
  OnRenovationReadyToCollectChanged.Raise(ready);
}

void RenovationManager::ShowNotEnoughWorkers() const {
  bool isOneFinished = FindFirstContractorIndexHavingJobFinished() >= 0;
  using enum DialogType;
  Dialogs::ShowDialog(isOneFinished ? WorkersCollect : Workers);
  Hud::PlayNoWorkers();
  Hud::UpdateDisplayWorkers();
}

void RenovationManager::UpdateScheduleRenovationNotfication() {
  std::vector<uint64_t> deadlines;
  // The whole list is built anew each time, so it has to be called after any change of a deadline
  // or slot. Deadlines that have passed are handed over too, with the present time to compare them
  // with.
  for (const HousePtr& house : PlayerHouses().Houses()) {
    for (const JobPtr& job : house->workers) {
      if (job->deadline != 0) deadlines.push_back(job->deadline);
    }
  }
  ScheduleJobReminders(std::move(deadlines), GameClock::Now());
}

RenovationChecklist& Checklist() {
  return The<RenovationManager>().checklist;
}

// Gives the manager as its JobEvents part, so listeners can subscribe without knowing the whole
// class.
JobEvents& JobNews() {
  return The<RenovationManager>();
}
JobPtr FindJob(int slot) {
  return RenovationManager::FindJob(slot);
}
int FirstJobToEnd() {
  return The<RenovationManager>().GetEarliestDeadlineWorker();
}
int LastJobToEnd() {
  return The<RenovationManager>().GetLatestDeadlineWorker();
}
int FirstFinishedJob() {
  return The<RenovationManager>().FindFirstContractorIndexHavingJobFinished();
}
void GoToFinishedJob() {
  The<RenovationManager>().DoQuickGoToRoomWithPendingFinishedJob();
}
void UpdateJobReminders() {
  The<RenovationManager>().UpdateScheduleRenovationNotfication();
}

}  // namespace casmora
