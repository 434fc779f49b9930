#pragma once
#include <vector>

#include "progression/LoginBonusManager.h"
#include "progression/LoginBonusRewardTabScript.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// The days of the login bonus that runs now, and what each brings.
class LoginBonusMenuUIScript : public HudMenuScript, public HudPopup<LoginBonusView> {
 public:
  LoginBonusMenuUIScript() : HudMenuScript(FLAG_UI_FREEGIFTS) {}
  void Setup(const LoginBonusView& view) override { confettiVfx->SetActive(view.showConfetti); }

  void OnCollectButtonTapped();                        // bound in the template
  void OnCollectButtonTapped(int collectRewardIndex);  // a day was tapped

  Ref<Object> days;  // with a tab for each
  Ref<CMTextUIHelper> descriptionText, endTimeText;
  Ref<Object> endTime, confettiVfx;
  Ref<Button> collectButton;
  Ref<CMTextUIHelper> collectLabel;
  Ref<Object> doneForToday;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowDays();
  void RefreshCollectState();
  void ShowTaken(const JSONObject& reward);
  void ShowLockedDay(int day);
  bool LeadsToMissions() const;
  static bool AreAllDailyMissionsClaimed();
  void GoToMissions();
  static void OnClosed();
  void UpdateTimers();
  uint64_t TimeLeft() const;  // 0 for a bonus without an end

  std::vector<LoginBonusRewardTabScript*> loginBonusRewardTabs_;
  LoginBonusManager::LoginBonusType currentLoginBonusType_ = LoginBonusManager::LoginBonusType::none;
};

}  // namespace casmora
