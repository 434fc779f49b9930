#pragma once
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "hub/UISoundType.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/HudQueues.h"

namespace casmora {

// The card that congratulates the player. The HUD has one for all kinds of good news and one for new ranks.
class FanfareUIScript : public Component {
 public:
  void ShowFanfare(const HudQueues::FanfareData& fanfare);
  void HideFanfare();  // lets the next one come

  void CallContinueCallback();  // bound to the continue button
  void ClearContinue() { continueCallbacks_.clear(); }
  void OnGuildsButtonTapped();  // bound in the template
  void PlaySound_Fanfare_Activated() const { PlayUISound(sound_); }

  Ref<Object> fanfare;  // the card itself, with its animation
  Ref<CMTextUIHelper> titleText, bodyText;
  Ref<Button> continueButton;

  // Good news
  Ref<UIImage> icon;
  Ref<Object> tavikAndOslen, guildsButton;
  Ref<Button> closeButton;

  // A new rank
  Ref<UIImage> currentProgressionIcon, newProgressionIcon;
  Ref<CMTextUIHelper> currentValueText, updatedValueText;

 private:
  void FillNews(const HudQueues::FanfareData& data);
  void FillRank(const HudQueues::FanfareData& data);
  void OnHidden();

  std::vector<HudQueues::Action>
      continueCallbacks_;  // those of fanfares that were closed in another way, too
  UISoundType sound_ = UISoundType::FANFARE_GENERIC_01;
  bool isHiding_ = false;
};

}  // namespace casmora
