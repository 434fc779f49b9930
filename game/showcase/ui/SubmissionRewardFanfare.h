#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// How a showcase has done: how many people liked the house, and what became of the wager.
class SubmissionRewardFanfare : public MenuUIScript {
 public:
  void Setup(int anteValue, const JSONObject& result, bool isShared);  // with a partner: the squad has staked

  Ref<CMTextUIHelper> TitleText, MainText, likesText;
  Ref<CMTextUIHelper> CapitalText, CapitalMultiplierText, ReputationText, ReputationMultiplierText;
  Ref<UIImage> FanfareImage, CapitalIcon;
  SpritePtr DefaultFanfareSprite, SadFanfareSprite, CapitalSprite, GuildCapitalSprite;

 protected:
  void OnShow() override;
  void OnDisable() override;

 private:
  void Take();
  Task CountLikes();

  int anteValue_ = 0;
  JSONObject result_;
  bool isTaken_ = true;
};

}  // namespace casmora
