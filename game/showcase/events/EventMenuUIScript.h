#pragma once
#include <array>
#include <string>
#include <vector>

#include "showcase/events/EventLadder.h"
#include "showcase/events/EventLeaderboards.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/widgets/UIHeaderTab.h"

namespace casmora {

// A thing that a rank wins, and how often.
class EventRewardItem : public Component {
 public:
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> label;
};

// What one rank wins.
class EventRewardTabScript : public Component {
 public:
  void Setup(int ranking, const std::vector<std::string>& rarities, int hearts);

  Ref<UIImage> rankImage, giftBase, giftLid;
  Ref<CMTextUIHelper> rankText, boostersTitle;
  Rows<EventRewardItem> items;

 private:
  SpritePtr defaultRankSprite_;
};

// The ladder that runs, or what comes next; and the boards of all players and of friends.
class EventMenuUIScript : public HudMenuScript {
 public:
  static constexpr int kEvent = 0, kAllPlayers = 1, kFriends = 2;  // its tabs

  EventMenuUIScript() : HudMenuScript(FLAG_UI_EVENT) {}

  void Setup();
  // Bound in the template
  void SwitchTab(int tabNumber);
  void ToggleEventRewards(bool show);
  void ToggleEventRules(bool show);
  void OnJoinEventButtonTapped();

  std::vector<Ref<Object>> tabWindows;
  std::vector<Ref<UIHeaderTab>> headerTabs;

  // The event
  Ref<Object> profitIcon, cloutIcon, ladderPart, joinPart, waitingPart, lockedPart, miniEvent, rulesPart,
      rewardsPart, rewardsButton, rulesButton;
  Ref<CMTextUIHelper> infoTitle, timer, miniEventTimer, rewardsTitle, rewardsCity;
  std::vector<Ref<CMTextUIHelper>> joinTexts, rulesTexts;
  std::vector<Ref<UIImage>> winners;  // their trophies
  Ref<Button> joinButton;
  Ref<EventLadder> ladder;
  Rows<EventRewardTabScript> eventRewardTabs;

  // The player, over the boards
  Ref<Object> profile;
  Ref<AvatarSelectButtonUIScript> playerAvatar;
  Ref<CMTextUIHelper> playerName, lifetimeProfit, clout;
  Ref<GlobalLeaderboardUIScript> globalLeaderboard;
  Ref<FriendLeaderboardUIScript> friendLeaderboard;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void SetupEventMenu();
  void SetupProfile();
  void SetupTexts(bool isClout);
  void SetupRewards();
  void GoBack();
  void UpdateEventTimer();
  void ShowPart(const Object* part);

  Ref<Object> part_;  // of the event that fits; rules and rewards lie over it
};

}  // namespace casmora
