#pragma once
#include <vector>

#include "core/Engine.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// A set of votes is complete: how often the player agreed with most others, and what he gets for it.
class VotingSetRewardFanfare : public MenuUIScript {
 public:
  void Setup(int stars, const JSONObject& reward);
  void Take();                   // the reward, once; when the player leaves before he sees it, too
  void OnCollectButtonTapped();  // bound in the template

  Ref<CMTextUIHelper> StarsText, ElbowGreaseText, ReputationText, KeyText;
  Ref<Object> ElbowGreaseCurrencyParent, ReputationCurrencyParent, KeyCurrencyParent;
  std::vector<Ref<Object>> stars;  // full ones, over empty places

 protected:
  void OnCreate() override;
  void OnShow() override;
  void OnDisable() override;

 private:
  Task LightStars();

  int starCount_ = 0;
  JSONObject reward_;
  bool isTaken_ = true;
};

}  // namespace casmora
