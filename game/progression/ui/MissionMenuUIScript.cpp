/*
 * Draws the menu of missions and achievements and plays what follows when a reward is taken.
 * Refresh runs on changes of either manager, turns the missions into MissionTab values and fills
 * the main, daily and weekly blocks, noting in firstReward_ where a reward waits. A tap on a
 * collect button goes through Claim, which shows the triumph and starts CloseUp. While that task
 * runs, claimed_ holds Refresh back, so the row stays under the player's eyes; at its end CloseUp
 * clears the handle, refreshes and lets the rows move up. Once a second only the texts of the
 * times are renewed.
 */
#include "progression/ui/MissionMenuUIScript.h"

#include <algorithm>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/base/Curve.h"
#include "engine/ui/LayoutGroup.h"
#include "liveops/Analytics.h"
#include "progression/AchievementManager.h"
#include "progression/MissionPlaces.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/ui/MissionTabs.h"
#include "ui/AnimationUtils.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudBadges.h"
#include "ui/hud/HudParts.h"

namespace casmora {

DESCRIBE(MissionDividerScript) {
  Field("timer", &MissionDividerScript::timer);
  Field("collapseButton", &MissionDividerScript::collapseButton);
}

DESCRIBE(MissionMenuUIScript) {
  Field("missionsWindow", &MissionMenuUIScript::missionsWindow);
  Field("achievementsWindow", &MissionMenuUIScript::achievementsWindow);
  Field("missionsTab", &MissionMenuUIScript::missionsTab);
  Field("achievementsTab", &MissionMenuUIScript::achievementsTab);
  Field("missionsTabNotificationIcon", &MissionMenuUIScript::missionsTabNotificationIcon);
  Field("achievementsTabNotificationIcon", &MissionMenuUIScript::achievementsTabNotificationIcon);
  Field("missionScrollRect", &MissionMenuUIScript::missionScrollRect);
  Field("mainDivider", &MissionMenuUIScript::mainDivider);
  Field("dailyDivider", &MissionMenuUIScript::dailyDivider);
  Field("weeklyDivider", &MissionMenuUIScript::weeklyDivider);
  Field("firstMission", &MissionMenuUIScript::firstMission);
  Field("mainMission", &MissionMenuUIScript::mainMissions);
  Field("dailyMission", &MissionMenuUIScript::dailyMissions);
  Field("weeklyMission", &MissionMenuUIScript::weeklyMissions);
  Field("completeAll", &MissionMenuUIScript::completeAll);
  Field("achievements", &MissionMenuUIScript::achievements);
  Field("triumph", &MissionMenuUIScript::triumph);
  Action("SwitchTab", &MissionMenuUIScript::SwitchTab);
  Action("CollapseExpand", &MissionMenuUIScript::CollapseExpand);
}

namespace {

using ID = PersistentDailyMission::ID;

MissionManager& Missions() {
  return The<MissionManager>();
}

// What can be taken comes first, what is done last.
int Priority(const MissionTab& mission) {
  // Indexed by MissionStatus, so it must follow the order of that enum: COMPLETED sorts as 0,
  // IN_PROGRESS as 1, COLLECTED as 2 and LOCKED as 3.
  static constexpr int kOrder[] = {1, 0, 2, 3};  // by status
  return kOrder[static_cast<size_t>(mission.status)];
}

bool Pays(const std::vector<MissionTab>& missions) {
  return std::ranges::count(missions, MissionStatus::COMPLETED, &MissionTab::status) > 0;
}

bool IsOver(const MissionTab& mission) {
  return mission.status == MissionStatus::COLLECTED;
}

}  // namespace

// ---- The blocks' heads

void MissionDividerScript::Setup(uint64_t deadline) {
  deadline_ = deadline;
  timer->SetActive(deadline > 0);
  ShowTime();
}

void MissionDividerScript::ShowTime() {
  // Blocks without an end have their timer hidden by Setup, and there is nothing to count.
  if (deadline_ == 0) return;
  // The times are unsigned: without the comparison a deadline just passed would wrap round to a
  // huge time left. So it stays at zero until a new deadline is set.
  uint64_t now = GameClock::Now(), left = deadline_ > now ? deadline_ - now : 0;
  std::string time =
      left < GameConstants::DayMS ? GameUtility::FormatTimeWithSeconds(left) : GameUtility::FormatTime(left);
  timer->SetText(fmt::format("{} <color=#BD3D0CFF>{}</color>", GameText("endsIn"), time));
}

// ---- The menu

void MissionMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  if (!GameRuns()) return;  // drawn by itself
  Missions().changed.Add([this] { Refresh(); }, this);
  The<AchievementManager>().changed.Add([this] { Refresh(); }, this);
  Hud::EachSecond([this] { ShowTimes(); }, this);
}

// The order counts. A claim left over from the last time would make Refresh return at once, so it
// is stopped before the managers are asked to check and mark, which may bring a Refresh.
// firstReward_ is read after them for the same reason.
void MissionMenuUIScript::OnShow() {
  isCollapsed_ = true;
  StopTask(claimed_);
  for (const auto* rows : {&mainMissions, &dailyMissions})  // some may still have been on their way
    RectTransform::Of(rows->Sample()->Owner()->Parent())->RebuildNow();
  missionScrollRect->SetVerticalPosition(1);
  SwitchTab(0);
  The<AchievementManager>().CheckAll();
  Missions().MarkSeen();
  if (firstReward_) StartTask(ScrollTo(firstReward_));
  Analytics::SendFactsEvent("missions_menu_open");
}

void MissionMenuUIScript::Setup(const MissionView& view) {
  // OnShow may have started a scroll of its own to a waiting reward; this one is asked for by
  // whoever opened the menu.
  if (view.showsDailies) StartTask(ScrollTo(dailyDivider));
}

// As soon as the list has its height.
Task MissionMenuUIScript::ScrollTo(Ref<MissionDividerScript> block) {
  co_await NextFrame();
  missionScrollRect->SetVerticalPosition(0);
  block->GetTransform()->SetLocalScale(Vector3::One());  // it still grows, and would be cut off
  missionScrollRect->ScrollTo(*RectTransform::Of(*block));
}

void MissionMenuUIScript::SwitchTab(int tabNumber) {
  bool showsMissions = tabNumber == 0;
  missionsWindow->SetActive(showsMissions);
  achievementsWindow->SetActive(!showsMissions);
  missionsTab->SetSelected(showsMissions);
  achievementsTab->SetSelected(!showsMissions);
}

void MissionMenuUIScript::Refresh() {
  // Changes that come while the menu is hidden or a claim is being shown are dropped, not queued.
  // CloseUp calls this again when it is through, and reads the managers afresh.
  if (!IsActiveAndEnabled() || claimed_.IsRunning()) return;
  // Called one by one and not joined with ||, since each of them also draws its block and a true
  // from the first would leave the others undrawn.
  bool main = ShowMainMissions(), daily = ShowDailyMissions(), weekly = ShowWeeklyMissions();
  firstReward_ = main ? mainDivider : daily ? dailyDivider : weekly ? weeklyDivider : nullptr;
  achievements->Setup();
  missionsTabNotificationIcon->ToggleNotificationIcon(Missions().RewardWaits());
  achievementsTabNotificationIcon->ToggleNotificationIcon(Hud::Badges()->AchievementsWait());
}

bool MissionMenuUIScript::ShowMainMissions() {
  std::vector<MissionTab> missions;
  // Unclaimed missions go in before the current ones, so a reward that waits lands in
  // firstMission, the row on top.
  for (const Mission& mission : Missions().GetAllUnclaimedMissions())
    missions.push_back(TabOf(mission, true));
  for (const Mission& mission : Missions().GetAllCurrentMission()) missions.push_back(TabOf(mission, false));
  mainDivider->SetActive(!missions.empty());
  mainDivider->Setup(0);
  // Asked before the first mission is taken out of the list. With a single completed mission the
  // list is empty afterwards, and the answer would be false.
  const bool pays = Pays(missions);
  firstMission->SetActive(!missions.empty());
  if (!missions.empty()) {
    ShowMission(*firstMission, missions.front());
    missions.erase(missions.begin());
  }
  Fill(mainMissions, missions);
  return pays;
}

bool MissionMenuUIScript::ShowDailyMissions() {
  const PersistentDailyMissionManager& today = The<PersistentDailyMissionManager>();
  std::vector<MissionTab> missions;
  const bool paysAll = ShowDailyGift();
  // DLY99999 stands for the day's missions together and is drawn by ShowDailyGift, so it must not
  // appear as a row too.
  for (const auto& [id, titleData] : today.persistentDailyMissionsTitleData)
    if (id != ID::DLY99999 && HasPlaceFor(id)) missions.push_back(TabOf(id, titleData));
  for (const MissionDaily& daily : Missions().CurrentDailyMissions()) {
    MissionTab mission = TabOf(daily);
    // TabOf leaves the claim empty for a MissionDaily, since the same type serves day and week and
    // the two are claimed by different calls.
    mission.claim = [id = daily.state.id] { Missions().DoClaimDailyMission(id); };
    if (Missions().MayReroll())
      mission.reroll = [id = daily.state.id] { Missions().RerollDailyMissions(id); };
    missions.push_back(std::move(mission));
  }
  // Stable, so missions of equal status keep the order they were gathered in and do not swap
  // places from one Refresh to the next.
  std::ranges::stable_sort(missions, {}, Priority);
  // Locked missions cannot be done today and so do not keep the block open. With two collected and
  // one locked this is true, and the button to collapse appears.
  bool isAllDone = std::ranges::all_of(missions, [](const MissionTab& mission) {
    return IsOver(mission) || mission.status == MissionStatus::LOCKED;
  });
  dailyDivider->SetActive(!missions.empty());
  dailyDivider->Setup(today.deadline);
  dailyDivider->collapseButton->SetActive(isAllDone);
  // isCollapsed_ alone hides nothing: as long as one mission is open or waits to be claimed, the
  // rows stay. The divider was switched before the list is emptied, so the head remains to expand
  // it again.
  if (isAllDone && isCollapsed_) missions.clear();
  Fill(dailyMissions, missions);
  return paysAll || Pays(missions);
}

// For all of them together.
bool MissionMenuUIScript::ShowDailyGift() {
  const auto& all = The<PersistentDailyMissionManager>().persistentDailyMissionsTitleData;
  auto gift = all.find(ID::DLY99999);
  std::optional<MissionTab> mission;
  if (gift != all.end()) mission = TabOf(gift->first, gift->second);
  // A gift that is missing and one that is still locked look the same: the whole strip is away.
  // CloseUp also calls this by itself, to light a dot before the rows are redrawn.
  const bool isThere = mission && mission->status != MissionStatus::LOCKED;
  completeAll->SetActive(isThere);
  if (isThere) completeAll->Setup(*mission);
  return isThere && mission->status == MissionStatus::COMPLETED;
}

bool MissionMenuUIScript::ShowWeeklyMissions() {
  std::vector<MissionTab> missions;
  for (const MissionDaily& weekly : Missions().CurrentWeeklyMissions()) {
    missions.push_back(TabOf(weekly));
    missions.back().claim = [id = weekly.state.id] { Missions().DoClaimWeeklyMission(id); };
  }
  // Collected missions keep their rows until the last one is collected, then the block goes as a
  // whole. With two of three collected, three rows are still shown.
  if (std::ranges::all_of(missions, IsOver)) missions.clear();
  weeklyDivider->SetActive(!missions.empty());
  weeklyDivider->Setup(Missions().missionProgress.weeklyMission.deadline);
  Fill(weeklyMissions, missions);
  return Pays(missions);
}

void MissionMenuUIScript::ShowMission(MissionTabScript& row, const MissionTab& mission) {
  MissionTab shown = mission;
  // The row gets a copy whose claim leads to Claim, while the captured mission keeps the original
  // one for the triumph. The row is held by reference and must outlive its button's tap.
  shown.claim = [this, &row, mission] { Claim(row, mission); };
  row.Setup(shown);
}

void MissionMenuUIScript::Fill(Rows<MissionTabScript>& rows, const std::vector<MissionTab>& missions) {
  rows.Fill(missions,
            [this](MissionTabScript& row, const MissionTab& mission) { ShowMission(row, mission); });
  // The rows' common parent is switched off as well, so an empty block does not keep a container
  // in the list.
  rows.Sample()->Owner()->Parent()->SetActive(!missions.empty());
}

void MissionMenuUIScript::Claim(MissionTabScript& row, const MissionTab& mission) {
  StopTask(claimed_);
  // Started before the triumph is shown, which works because CloseUp waits a frame before it first
  // looks at it. From here on Refresh is held back, so changes cannot redraw the row during the
  // show.
  claimed_ = StartTask(CloseUp(Ref(&row)));
  const bool isDaily = row.Owner()->Parent() == dailyMissions.Sample()->Owner()->Parent();
  std::optional<Vector3> gift;
  // Only missions of the day count towards the gift. Without a visible strip the place stays
  // empty, and the triumph is told of no gift.
  if (isDaily && completeAll->Owner()->IsActiveSelf())
    gift = completeAll->NextDot().GetTransform()->Position();
  triumph->Show(mission, row.techIcon->GetTransform()->Position(), gift);
  row.Complete();
}

// The row stays until its medal has come to the gift. Those of the week keep their places.
Task MissionMenuUIScript::CloseUp(Ref<MissionTabScript> done) {
  constexpr float kLook = 0.3f, kFolds = 0.18f;
  // Copied now, as Refresh may give this row to another mission; comparing the names afterwards
  // tells whether it did.
  const std::string id = done->Name();
  const bool stays = done->Owner()->Parent() == weeklyMissions.Sample()->Owner()->Parent();
  // Waits at least one frame, so the triumph has been shown before it is asked whether it is still
  // active.
  do co_await NextFrame();
  while (triumph->IsActiveAndEnabled());
  // Called directly because Refresh would return at once while this task runs.
  ShowDailyGift();
  co_await UnscaledSeconds(kLook);
  if (!stays) done->Move("Leave");
  co_await UnscaledSeconds(kFolds);
  // Must come before Refresh, which would otherwise see this very task running and draw nothing.
  claimed_ = {};
  Refresh();
  // The row still bears the same mission, as one of the week does, so nothing has moved up into
  // its place.
  if (done->Name() == id) co_return;
  if (done == firstMission) {
    done->Move("Come");
  } else {
    MoveUp(*done, id);
    done->Move("StepForward");
  }
}

// The rows from this one on, as far as the one that is done stood before them.
void MissionMenuUIScript::MoveUp(const MissionTabScript& first, const std::string& done) {
  constexpr float kMoves = 0.25f;
  const Object& list = *first.Owner()->Parent();
  std::vector<std::pair<Ref<RectTransform>, Vector2>> rows;
  // Only rows that took over a place move. If A of A, B, C is claimed and sorted last, the list is
  // now B, C, A: B and C slide, and the walk stops at A. If the done one has left the list, it
  // runs to the end.
  for (int i = first.Owner()->SiblingIndex(); i < list.ChildCount() && list.Child(i)->name != done; ++i) {
    auto* row = RectTransform::Of(list.Child(i));
    rows.emplace_back(row, row->AnchoredPosition());
  }
  const auto* grid = list.Get<GridLayout>();
  const float height = grid->CellSize().y + grid->Spacing().y;
  // The share runs from 1 to 0, so the rows begin one cell and its spacing away from their new
  // places and end exactly on them. The places were noted beforehand, so the steps do not add up.
  // A row that is gone by then is skipped.
  StartTask(AnimationUtils::LerpFloatWithAction(
      [rows, height](float share) {
        for (const auto& [row, place] : rows)
          if (row) row->SetAnchoredPosition(place - Vector2{0, height * Ease(Easing::In, share)});
      },
      1, 0, kMoves));
}

void MissionMenuUIScript::CollapseExpand() {
  isCollapsed_ = !isCollapsed_;
  Analytics::SendFactsEvent(isCollapsed_ ? "collapse_daily_missions_menu" : "expand_daily_missions_menu");
  Refresh();
}

void MissionMenuUIScript::ShowTimes() {
  if (!IsActiveAndEnabled()) return;
  for (const auto& divider : {dailyDivider, weeklyDivider}) divider->ShowTime();
  // Of the three kinds only the missions of the day have a locked text with a countdown; that of
  // the main ones does not change, and those of the week have none.
  for (size_t i = 0; i < dailyMissions.size(); ++i) dailyMissions[i]->ShowTime();
}

}  // namespace casmora
