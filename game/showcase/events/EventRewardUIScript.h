#pragma once
#include <vector>

#include "engine/ui/Button.h"
#include "showcase/events/EventLadder.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// One of the things in the gift.
class EventRewardElementUIScript : public Component {
 public:
  void Setup(const SpritePtr& icon, const SpritePtr& glow, Color glowColor);

  Ref<UIImage> icon, glow;
  Ref<CMTextUIHelper> rewardText;  // its amount
};

// The end of a ladder: how the player did, the gift that it brings, what is in it, and what his profit has
// added to that of his lifetime.
class EventRewardUIScript : public MenuUIScript {
 public:
  void Setup(const EventReward& eventReward);

  // Bound in the template
  void AdvanceStage();
  void CollectEventReward();

  Ref<Button> backgroundTap, collectButton, giftButton;
  Ref<Object> rankingPart, rewardPart, profitPart, tapHint, profitIcon, cloutIcon;
  Ref<CMTextUIHelper> titleText, subtitleText, rankText, eventTotalText, rewardsLeftText, earnedText,
      lifetimeText;
  Ref<UIImage> giftBase, giftLid, boxBase, boxLid;
  Ref<CMAnimUIObjectScript> box;
  Ref<AvatarSelectButtonUIScript> playerAvatar;
  Ref<EventLadder> ladder;
  Rows<EventRewardElementUIScript> eventRewardElements;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  struct Prize {
    SpritePtr icon, glow;
    Color glowColor;
    std::string amount, name, description;
  };

  void ListPrizes();
  void ShowStage(int stage);
  void ShowPrizes(size_t from, size_t count);
  void ShowNextPrize();
  Task ShowRank();
  Task ShowProfit();
  Task CountUp();
  void LetAdvance(bool may);

  EventReward eventReward_;
  std::vector<Prize> prizes_;
  size_t currentRewardIndex_ = 0;
  int currentStage_ = 0;
};

}  // namespace casmora
