#pragma once
#include <cstdint>
#include <string>

#include "engine/ui/Button.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// In the lobby of the partner's shop: a rush that ends a job for nothing can be fetched here, when the pause
// after the last one is over. Whoever visits the partner's pages waits less.
class RavurerLandmarkInteriorLobbyFrontPanelUI : public Component {
 public:
  void ClaimRavurerRush();
  void OnLearnMore();

  Ref<CMTextUIHelper> HeaderText, TimeLeftTitleText, TimeSavedText, VisitSiteText;
  Ref<UIProgressBar> progressBar;
  Ref<Button> ClaimButton, LinkButton;
  Ref<Object> FloatingIconVFX;  // a rush waits

 protected:
  void OnEnable() override { wait_ = 0; }
  void OnUpdate() override;
  void OnApplicationFocus(bool focused) override { isInFront_ = focused; }

 private:
  void Refresh();
  void UpdateRushTimer(uint64_t timeLeft);
  void Say(const char* part, const char* header, const char* details, const char* button = nullptr);
  void TakeDeadline(uint64_t deadline);
  Task RunDown(uint64_t before);

  float wait_ = 0;
  bool claimingRavurerRush_ = false, isInFront_ = true;
  TaskHandle running_;
};

}  // namespace casmora
