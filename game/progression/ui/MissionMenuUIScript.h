#pragma once
#include <vector>

#include "engine/ui/ScrollView.h"
#include "progression/ui/AchievementListUIScript.h"
#include "progression/ui/MissionTabScript.h"
#include "progression/ui/MissionTriumph.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"
#include "ui/widgets/UIHeaderTab.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

struct MissionView {
  bool showsDailies = false;  // opens the list there
};

// The head of a block of missions, with the time that is left for them.
class MissionDividerScript : public Component {
 public:
  void Setup(uint64_t deadline);  // 0: they stay
  void ShowTime();

  Ref<CMTextUIHelper> timer;
  Ref<Button> collapseButton;

 private:
  uint64_t deadline_ = 0;
};

// All goals of the player with what they pay, and his achievements.
class MissionMenuUIScript : public HudMenuScript, public HudPopup<MissionView> {
 public:
  MissionMenuUIScript() : HudMenuScript(FLAG_UI_MISSION) {}
  void Setup(const MissionView& view) override;

  // Bound in the template
  void SwitchTab(int tabNumber);
  void CollapseExpand();

  Ref<Object> missionsWindow, achievementsWindow;
  Ref<UIHeaderTab> missionsTab, achievementsTab;
  Ref<UINotification> missionsTabNotificationIcon, achievementsTabNotificationIcon;
  Ref<ScrollView> missionScrollRect;
  Ref<MissionDividerScript> mainDivider, dailyDivider, weeklyDivider;
  Ref<MissionTabScript> firstMission;  // stands over the others
  Rows<MissionTabScript> mainMissions, dailyMissions, weeklyMissions;
  Ref<MissionTabCompleteAllUIScript> completeAll;
  Ref<AchievementListUIScript> achievements;
  Ref<MissionTriumph> triumph;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void Refresh();
  // True when a reward waits there.
  bool ShowMainMissions();
  bool ShowDailyMissions();
  bool ShowDailyGift();
  bool ShowWeeklyMissions();
  void ShowMission(MissionTabScript& row, const MissionTab& mission);
  void Fill(Rows<MissionTabScript>& rows, const std::vector<MissionTab>& missions);
  void Claim(MissionTabScript& row, const MissionTab& mission);
  void ShowTimes();
  Task CloseUp(Ref<MissionTabScript> done);
  void MoveUp(const MissionTabScript& first, const std::string& done);
  Task ScrollTo(Ref<MissionDividerScript> block);

  Ref<MissionDividerScript> firstReward_;  // the block in which one waits
  bool isCollapsed_ = false;               // all of the day is done, and its rows are away
  TaskHandle claimed_;                     // the player still looks at what he has got
};

}  // namespace casmora
