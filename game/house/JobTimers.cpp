/*
 * Keeps the floating job timers, the rush panel and the visible contractors in step with the shown
 * house. Started jobs, changed jobs and changed flights all lead to ResetRenovationIcons, which
 * first cancels jobs whose piece is gone and then runs one task: hide, wait for the camera if need
 * be, show again. The rush panel hangs on that task through showRushOnOpen_, a request that waits
 * for the next timers, while rushedSlot_ says whose panel is open now. Contractors go their own
 * way: each frame compares the rooms at work with those of the frame before.
 */
#include "house/JobTimers.h"

#include "backend/operations/Purchaser.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "house/HouseScene.h"
#include "house/ProblemAreas.h"
#include "house/camera/HouseFlights.h"
#include "houseui/PlayerInterfaceScript.h"
#include "houseui/ShownHouse.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "minigames/MiniGamesManager.h"
#include "progression/GiftManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_CollectRenovation.h"
#include "tutorial/ingame/IG_MS_Contractors.h"
#include "tutorial/ingame/IG_MS_NewMiniGame.h"
#include "tutorial/ingame/IG_MS_PushNotifications.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"

namespace casmora {

DESCRIBE(JobTimers) {
  Field("timerRow", &JobTimers::timerRow);
  Field("backgroundClick", &JobTimers::backgroundClick);
  Action("HideRenovationRushUI", &JobTimers::HideRenovationRushUI);
}

namespace {

constexpr const char* kTemplate = "UI/TimerHover";
constexpr float kUnfocused = 0.5f;  // opacity

HouseFlights& Flights() {
  return *HouseScene::S()->flights;
}

MiniGameType GameFor(int slot) {
  const JobPtr job = RenovationManager::FindJob(slot);
  const auto info =
      job ? GameUtility::RetrieveCollectionInfo(*job, *HouseScene::S()->currentTemplate) : std::nullopt;
  const std::string skill = info ? GameUtility::SkillOf(info->abilityID) : "";
  return MiniGamesManager::HasGameFor(skill) ? MiniGamesManager::GetMiniGameTypeFromSkillId(skill)
                                             : MiniGameType::none;
}

// Tickets count when they are unlimited, in the balance, or still waiting to be collected today.
bool MayPlay() {
  return PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::dailyGifts) &&
         (The<MiniGamesManager>().HasInfiniteTickets() || Balances::Tickets() > 0 ||
          !The<GiftManager>().dailyTicketsCollected);
}

// Beginners learn how their contractors work, others what makes them faster.
void TeachAboutJobs(int slot) {
  auto* lessons = InGameTutorialMainManager::S();
  if (!lessons) return;
  The<MiniGamesManager>().LastMiniGameType = GameFor(slot);
  // The new job already occupies its contractor here: with three in total and two available, 2 + 1
  // == 3, so it is the only one.
  const bool isOnlyJob =
      PlayerProgress::GetAvailableWorkersCount() + 1 == PlayerProgress::GetTotalWorkersCount();
  if (PlayerProfile().numHousesFlipped >= 3 && MayPlay()) {
    lessons->RunInGameTutorialMilestone<IG_MS_NewMiniGame>(false);
  } else if (isOnlyJob) {
    lessons->RunInGameTutorialMilestone<IG_MS_Contractors>(false);
  } else {
    lessons->RunInGameTutorialMilestone<IG_MS_CollectRenovation>(false);
  }
  using Question = IG_MS_PushNotifications;
  // In milliseconds, like the clock. A job that ends in 90 seconds asks nothing, one that ends in
  // five minutes does, unless the player is new.
  constexpr uint64_t kWorthAReminder = 2 * GameConstants::MinuteMS;
  const uint64_t end = ShownHouse()->workers.at(static_cast<size_t>(slot))->deadline;
  if (!InGameTutorialMainManager::IsPlayerNew() && end > GameClock::Now() + kWorthAReminder)
    Question::Ask(Question::DialogueType::Renovation, "renovation");
}

}  // namespace

void JobTimers::OnCreate() {
  if (!GameRuns()) return;
  RenovationManager& jobs = The<RenovationManager>();
  jobs.jobStarted.Add(
      [this](int slot) {
        // The request is stored first, so that the reset finds it and opens the panel once the new
        // timer is on the screen.
        ShowRushOnOpen(slot);
        ResetRenovationIcons(false);
        TeachAboutJobs(slot);
      },
      this);
  jobs.jobsChanged.Add([this](const HousePtr& house) { OnJobsChanged(house); }, this);
}

void JobTimers::OnStart() {
  if (GameRuns()) Flights().changed.Add([this] { ResetRenovationIcons(false); }, this);
}

// Whoever is at work in a room can be seen there until he is done.
void JobTimers::OnUpdate() {
  const HousePtr house = ShownHouse();
  std::vector<int> busy;
  // A free slot has deadline 0 and a finished job one that has passed, so neither counts, even
  // while the finished one waits to be collected.
  if (house)
    for (const JobPtr& job : house->workers)
      if (job->deadline > GameClock::Now()) busy.push_back(job->room);
  // Without this the sets of all rooms would be walked through in every frame.
  if (busy == busyRooms_) return;
  busyRooms_ = std::move(busy);
  ShowContractors();
}

void JobTimers::ShowContractors() const {
  const auto& rooms = HouseScene::S()->house.rooms;
  for (size_t room = 0; room < rooms.size(); ++room) {
    const bool isBusy = std::ranges::find(busyRooms_, static_cast<int>(room)) != busyRooms_.end();
    // Every set of the room that has such a child takes part, not just the one that is worked on.
    for (const HouseSet& set : rooms[room].sets)
      if (Object* contractor = set.piece ? set.piece->Child("Contractor") : nullptr)
        contractor->SetActive(isBusy);
  }
}

void JobTimers::OnJobsChanged(const HousePtr& house) {
  if (house != ShownHouse()) return;
  // A finger that stays on the collected timer doesn't lead into the house.
  PlayerInterfaceScript::S()->SuspendViewSwitching();
  // The areas must be up to date before the reset, whose task picks from them the surfaces that
  // glow.
  HouseScene::S()->problemAreas->UpdateProblemAreas(*house);
  ResetRenovationIcons(true);
}

// The house may have lost what somebody works on.
void JobTimers::CancelImpossibleJobs() {
  const HousePtr house = ShownHouse();
  const Template& layout = *HouseScene::S()->currentTemplate;
  for (size_t slot = 0; house && slot < house->workers.size(); ++slot) {
    const RenovationInProgress& job = *house->workers[slot];
    // Deadline 0 marks a free slot, which has nothing to cancel. A running or finished job goes
    // when the layout no longer has its piece.
    if (job.deadline > 0 && layout.PieceOf(job).empty())
      The<RenovationManager>().CancelRenovation(static_cast<int>(slot));
  }
}

void JobTimers::ResetRenovationIcons(bool isStationary) {
  CancelImpossibleJobs();
  // An earlier task may still be waiting for a flight to end. Stopped here, it can't show its
  // timers on top of those of the new one.
  StopTask(reset_);
  reset_ = StartTask(DoResetRenovationIcons(isStationary));
}

Task JobTimers::DoResetRenovationIcons(bool isStationary) {
  HideTimers();
  // A panel that is to open again at once stays open, so it moves to its new slot without
  // rushClosed being raised. With no request pending, or with a flight to wait for, it closes.
  const bool keepsRush = isStationary && showRushOnOpen_;
  if (!keepsRush) HideRenovationRushUI();
  if (!isStationary) co_await Until([] { return !HouseFlights::IsFlying(); });
  HouseScene::S()->problemAreas->ResetWarningIcons();
  ShowTimers();
  // The request is cleared before the call, not after it: if the slot's timer isn't shown,
  // ShowRenovationRushUI stores the request anew, and it must last until the next reset.
  if (auto slot = std::exchange(showRushOnOpen_, std::nullopt)) ShowRenovationRushUI(*slot);
}

// What a job has brought is told to the end, unless the player leaves.
void JobTimers::HideTimers() {
  // room_ is still the room of the last ShowTimers, while Flights() already answers for the
  // present view.
  const bool isLeft = !Flights().SeesInto(room_);
  for (const Ref<TimeHoverUIScript>& timer : hoveringTimers_)
    if (timer && (isLeft || !timer->IsCollecting())) timer->SetActive(false);
}

void JobTimers::ShowTimers() {
  const HousePtr house = ShownHouse();
  room_ = Flights().Room();
  if (!house) return;
  for (size_t slot = 0; slot < house->workers.size(); ++slot) {
    const RenovationInProgress& job = *house->workers[slot];
    // A finished job passes, since its deadline is over but not 0; its timer is what the player
    // taps to collect.
    if (job.deadline == 0 || !Flights().SeesInto(job.room)) continue;
    TimeHoverUIScript& timer = Timer(slot);
    timer.Setup(static_cast<int>(slot));
    timer.SetActive(true);
    if (job.IsOwnedByPlayer()) BoostActiveAnimationUIScript::ShowAt(*timer.timer, "renovationPowerUps");
  }
}

TimeHoverUIScript& JobTimers::Timer(size_t slot) {
  // Slots may come in any order: if slot 2 is first, the list grows to three and 0 and 1 stay
  // empty. That is why loops over it test each entry.
  if (slot >= hoveringTimers_.size()) hoveringTimers_.resize(slot + 1);
  Ref<TimeHoverUIScript>& timer = hoveringTimers_[slot];
  if (!timer) timer = Instantiate(*Assets::FindTemplate(kTemplate), timerRow.Get())->Get<TimeHoverUIScript>();
  return *timer;
}

void JobTimers::Tap(int slot) {
  Timer(static_cast<size_t>(slot)).OnTapped();
}

// ---- Rush panel

void JobTimers::ShowRenovationRushUI(int slot) {
  if (slot < 0) return;
  const auto place = static_cast<size_t>(slot);
  // The slot may lie beyond the list, have no timer yet, or have one that is hidden. Timer() isn't
  // used here, as it would make one.
  const bool isShown = place < hoveringTimers_.size() && hoveringTimers_[place] &&
                       hoveringTimers_[place]->IsActiveAndEnabled();
  if (!isShown) return ShowRushOnOpen(slot);  // the player is on his way to its room
  rushedSlot_ = slot;
  backgroundClick->SetActive(true);
  for (const Ref<TimeHoverUIScript>& timer : hoveringTimers_)
    if (timer) timer->Unfocus(timer->Slot() == slot ? 0 : kUnfocused);  // the panel shows its time
  rushOpened.Raise(slot);
}

// A partner's work may have moved the job to another slot.
void JobTimers::KeepRushFor(const HouseDataInstance& news) {
  // rushedSlot_ counts in the old order of slots, so the job is looked up before the news replaces
  // it, then found again by name. If slot 2 was open and the job now comes first, the request is
  // for 0. If it is gone, no request is made and the next reset closes the panel.
  const JobPtr job = rushedSlot_ ? RenovationManager::FindJob(*rushedSlot_) : nullptr;
  if (!job) return;
  auto name = [](const JobPtr& one) { return CloudStorageDataManager::NameOfJob(*one); };
  auto same = std::ranges::find(news.workers, name(job), name);
  if (same != news.workers.end()) ShowRushOnOpen(static_cast<int>(same - news.workers.begin()));
}

void JobTimers::HideRenovationRushUI() {
  // Only an open panel gets past this, so repeated calls do no harm and rushClosed is raised once
  // for each closing.
  if (!std::exchange(rushedSlot_, std::nullopt)) return;
  backgroundClick->SetActive(false);
  for (const Ref<TimeHoverUIScript>& timer : hoveringTimers_)
    if (timer) timer->Focus();
  rushClosed.Raise();
}

}  // namespace casmora
