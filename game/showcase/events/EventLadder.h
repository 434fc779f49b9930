#pragma once
#include <vector>

#include "engine/ui/ScrollView.h"
#include "showcase/EventManager.h"
#include "ui/Rows.h"
#include "ui/menus/LeaderboardTabScript.h"

namespace casmora {

// A player on an event's ladder, with the gift that waits at his rank.
class EventLeaderboardTabScript : public LeaderboardTabScript {
 public:
  void SetRanking(int ranking) override;

  Ref<UIImage> giftBase, giftLid;
};

// The ladder itself, best first. It opens where the player stands.
class EventLadder : public Component {
 public:
  void Show(const std::vector<EventLeaderboardEntry>& players, EventType type, int playerIndex);

  Ref<ScrollView> scroll;
  Rows<EventLeaderboardTabScript> eventLeaderboardTabs;

 protected:
  void OnEnable() override { StartTask(ScrollToPlayer()); }

 private:
  Task ScrollToPlayer();

  size_t playerRow_ = 0;
};

// One of the best, from head to foot, with the cup for his place in his hands.
class EventWinner : public Component {
 public:
  void Show(const std::string& avatarName, size_t place);  // from 1 on

  Ref<UIImage> figure, cup;
};

// The best three on their stage.
class EventWinners : public Component {
 public:
  void Show(const std::vector<EventLeaderboardEntry>& players);

  std::vector<Ref<EventWinner>> winners;
};

// Shows the gift of a rank; what lies below stays when the pictures are missing.
void ShowGift(int ranking, UIImage& base, UIImage& lid);

}  // namespace casmora
