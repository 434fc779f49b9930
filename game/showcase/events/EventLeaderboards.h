#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "showcase/EventManager.h"
#include "ui/Rows.h"
#include "ui/menus/LeaderboardTabScript.h"

namespace casmora {

// Two boards in one place, the profit and the clout of lifetimes, and the buttons between them.
class LeaderboardUIScript : public Component {
 public:
  void Setup(EventType leaderboardType);
  void OnToggleLeaderboardTapped();  // bound in the template

  Ref<Object> profitTitle, cloutTitle;
  Ref<Button> profitToggle, cloutToggle;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  virtual void Fill() = 0;  // as soon as the boards are there

  EventType currentLeaderboardType = EventType::cloutLadderEvent;

 private:
  Task FillWhenReady();
  TaskHandle waiting_;
};

// All players. Whoever isn't among the best stands below them without a rank.
class GlobalLeaderboardUIScript : public LeaderboardUIScript {
 public:
  Ref<RectTransform> list;
  Ref<Object> waitingForEvent;
  Ref<LeaderboardTabScript> ownTab;
  Rows<LeaderboardTabScript> leaderboardTabs;

 protected:
  void Fill() override;

 private:
  LeaderboardEntry OwnEntry() const;
};

class FriendLeaderboardTabUIScript : public LeaderboardTabScript {
 public:
  void SetFriend(const FriendLeaderboardEntry& entry, EventType type, int ranking);

  Ref<CMTextUIHelper> CityText;
};

// The player's friends, once he has signed in with his social account.
class FriendLeaderboardUIScript : public LeaderboardUIScript {
 public:
  void ConnectToFacebook();  // both bound in the template
  void InviteFriends();

  Ref<Object> connected, notConnected;
  Ref<ScrollView> scroll;
  Rows<FriendLeaderboardTabUIScript> friendLeaderboardTabs;

 protected:
  void Fill() override;

 private:
  Task ScrollTo(int row);
};

}  // namespace casmora
