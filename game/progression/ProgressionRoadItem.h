#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "progression/ProgressionRoad.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// Something that comes with a card's reward.
class ExtraReward : public Component {
 public:
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> amount;
};

// The card of one reward on a road.
class ProgressionRoadItem : public Component {
 public:
  enum class ProgressionRoadItemState { LOCKED, LOCKED_NEXT, UNLOCKED, UNLOCKED_NEXT, COLLECTED };
  enum class ProgressionRoadRewardType { MINOR, MAJOR, CITY };

  void Setup(const ProgressionRoadReward& reward, ProgressionRoadItemState state);
  void SetProgressionRoadItemState(ProgressionRoadItemState state);
  void SetNamedBelow(bool isNamed) { isNamedBelow_ = isNamed; }  // the stop's sign bears its name
  ProgressionRoadItemState State() const { return state_; }
  const ProgressionRoadReward& Reward() const { return reward_; }

  Ref<Button> button;
  Ref<UIImage> rewardIcon, cityPicture, rarityIcon;
  Ref<CMTextUIHelper> rewardText, readyText;  // the latter above its button
  Ref<RectTransform> rewardBox;               // makes room for the button below it
  Ref<Object> cityRibbon, stand;              // below the text of cities, and of all other rewards
  Ref<Object> halo;                           // parts a reward from the trees behind it
  Ref<Object> readySign, nextTag, collectTag, glow, checkMark;
  Rows<ExtraReward> extras;

 private:
  void SetupReward(const ProgressionRoadReward& reward);
  void SetProgressionRoadRewardType(ProgressionRoadRewardType type);

  bool isNamedBelow_ = false;
  ProgressionRoadReward reward_;
  ProgressionRoadRewardType type_ = ProgressionRoadRewardType::MINOR;
  ProgressionRoadItemState state_ = ProgressionRoadItemState::LOCKED;
};

// A stop of the road: its card, a second one for those who get more, and the way that leads here.
class ProgressionRoadStop : public Component {
 public:
  void Setup(const ProgressionRoad& road, int milestone);
  // How far the player is on a winding road, from 0 to 1 of the picture's width.
  static float DrivenShare(const ProgressionRoad& road);
  static constexpr float kHomeTown = 330;  // how wide the town is where a winding road begins

  Ref<ProgressionRoadItem> card, premiumCard;
  Ref<RectTransform> line;        // all of it, to move up and down
  Ref<RectTransform> spot;        // of the sign with the number of sales, where the way ends
  Ref<RectTransform> way, drive;  // as long as each other, from the sign before this one
  Ref<Object> onward;             // behind the last stop
  Ref<UIImage> done;              // of the way
  Ref<RectTransform> level;       // how far the player is, when he is on this way
  Ref<RectTransform> Sign;        // with that number
  Ref<Object> reached;            // makes it golden
  Ref<CMTextUIHelper> requiredSales, rewardName, levelText;

 private:
  void PlaceNextTag(const ProgressionRoad& road, int milestone) const;
  void ShowWay(const ProgressionRoad& road, int milestone);
  void StandOnWinding(const ProgressionRoad& road, int milestone, float share);
};

}  // namespace casmora
