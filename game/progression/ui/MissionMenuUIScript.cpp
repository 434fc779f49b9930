#include "progression/ui/MissionMenuUIScript.h"

#include <algorithm>

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "liveops/Analytics.h"
#include "progression/AchievementManager.h"
#include "progression/MissionPlaces.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/ui/MissionTabs.h"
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
  if (deadline_ == 0) return;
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

void MissionMenuUIScript::OnShow() {
  isCollapsed_ = true;
  StopTask(claimed_);
  missionScrollRect->SetVerticalPosition(1);
  SwitchTab(0);
  The<AchievementManager>().CheckAll();
  Missions().MarkSeen();
  if (firstReward_) StartTask(ScrollTo(firstReward_));
  Analytics::SendFactsEvent("missions_menu_open");
}

void MissionMenuUIScript::Setup(const MissionView& view) {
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
  if (!IsActiveAndEnabled() || claimed_.IsRunning()) return;
  bool main = ShowMainMissions(), daily = ShowDailyMissions(), weekly = ShowWeeklyMissions();
  firstReward_ = main ? mainDivider : daily ? dailyDivider : weekly ? weeklyDivider : nullptr;
  achievements->Setup();
  missionsTabNotificationIcon->ToggleNotificationIcon(Missions().RewardWaits());
  achievementsTabNotificationIcon->ToggleNotificationIcon(Hud::Badges()->AchievementsWait());
}

bool MissionMenuUIScript::ShowMainMissions() {
  std::vector<MissionTab> missions;
  for (const Mission& mission : Missions().GetAllUnclaimedMissions())
    missions.push_back(TabOf(mission, true));
  for (const Mission& mission : Missions().GetAllCurrentMission()) missions.push_back(TabOf(mission, false));
  mainDivider->SetActive(!missions.empty());
  mainDivider->Setup(0);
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
  bool paysAll = false;
  completeAll->SetActive(false);
  for (const auto& [id, titleData] : today.persistentDailyMissionsTitleData) {
    if (!HasPlaceFor(id)) continue;
    MissionTab mission = TabOf(id, titleData);
    bool isLocked = mission.status == MissionStatus::LOCKED;
    if (id != ID::DLY99999) {
      missions.push_back(std::move(mission));
    } else if (!isLocked) {
      completeAll->SetActive(true);
      completeAll->Setup(mission);
      paysAll = mission.status == MissionStatus::COMPLETED;
    }
  }
  for (const MissionDaily& daily : Missions().CurrentDailyMissions()) {
    MissionTab mission = TabOf(daily);
    mission.claim = [id = daily.state.id] { Missions().DoClaimDailyMission(id); };
    if (Missions().MayReroll())
      mission.reroll = [id = daily.state.id] { Missions().RerollDailyMissions(id); };
    missions.push_back(std::move(mission));
  }
  std::ranges::stable_sort(missions, {}, Priority);
  bool isAllDone = std::ranges::all_of(missions, [](const MissionTab& mission) {
    return IsOver(mission) || mission.status == MissionStatus::LOCKED;
  });
  dailyDivider->SetActive(!missions.empty());
  dailyDivider->Setup(today.deadline);
  dailyDivider->collapseButton->SetActive(isAllDone);
  if (isAllDone && isCollapsed_) missions.clear();
  Fill(dailyMissions, missions);
  return paysAll || Pays(missions);
}

bool MissionMenuUIScript::ShowWeeklyMissions() {
  std::vector<MissionTab> missions;
  for (const MissionDaily& weekly : Missions().CurrentWeeklyMissions()) {
    missions.push_back(TabOf(weekly));
    missions.back().claim = [id = weekly.state.id] { Missions().DoClaimWeeklyMission(id); };
  }
  if (std::ranges::all_of(missions, IsOver)) missions.clear();
  weeklyDivider->SetActive(!missions.empty());
  weeklyDivider->Setup(Missions().missionProgress.weeklyMission.deadline);
  Fill(weeklyMissions, missions);
  return Pays(missions);
}

void MissionMenuUIScript::ShowMission(MissionTabScript& row, const MissionTab& mission) {
  MissionTab shown = mission;
  shown.claim = [this, &row, mission] { Claim(row, mission); };
  row.Setup(shown);
}

void MissionMenuUIScript::Fill(Rows<MissionTabScript>& rows, const std::vector<MissionTab>& missions) {
  rows.Fill(missions,
            [this](MissionTabScript& row, const MissionTab& mission) { ShowMission(row, mission); });
  rows.Sample()->Owner()->Parent()->SetActive(!missions.empty());
}

// The row stays for a moment, until its reward has flown away.
void MissionMenuUIScript::Claim(MissionTabScript& row, const MissionTab& mission) {
  StopTask(claimed_);
  claimed_ = StartTask(RefreshLater());
  row.Complete(mission);
  mission.claim();
}

Task MissionMenuUIScript::RefreshLater() {
  constexpr float kLook = 1;
  co_await UnscaledSeconds(kLook);
  claimed_ = {};
  Refresh();
}

void MissionMenuUIScript::CollapseExpand() {
  isCollapsed_ = !isCollapsed_;
  Analytics::SendFactsEvent(isCollapsed_ ? "collapse_daily_missions_menu" : "expand_daily_missions_menu");
  Refresh();
}

void MissionMenuUIScript::ShowTimes() {
  if (!IsActiveAndEnabled()) return;
  for (const auto& divider : {dailyDivider, weeklyDivider}) divider->ShowTime();
}

}  // namespace casmora
