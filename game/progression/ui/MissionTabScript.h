#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "hub/Balances.h"
#include "ui/Rows.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

enum class MissionStatus { IN_PROGRESS, COMPLETED, COLLECTED, LOCKED };

// A mission of any kind, as the menu shows it.
struct MissionTab {
  struct Reward {
    SpritePtr icon;
    std::string amount;
    std::optional<Currency> currency;  // none for clout
  };

  std::string id;
  SpritePtr icon;
  std::string description, fullDescription;
  int progress = 0, target = 1;
  MissionStatus status = MissionStatus::IN_PROGRESS;
  std::function<std::string()> lockedText;  // asked each second, as it may tell the time left
  std::vector<Reward> rewards;              // two at most
  std::string goText;
  std::function<void()> go, claim, reroll;  // empty: there is no such button
};

void ShowRewards(const std::vector<Ref<Object>>& places, const MissionTab& mission);  // icon and amount
void FlyRewards(const MissionTab& mission, const Component& from);                    // to their counters

class MissionTabScript : public Component {
 public:
  void Setup(const MissionTab& mission);
  void ShowTime();                    // until a locked mission begins
  void Complete();                    // the player has taken the reward
  void Move(std::string_view state);  // of its controller

  Ref<UIImage> techIcon;
  Ref<CMTextUIHelper> description, fullDescription, lockedText, goText;
  Ref<UIProgressBar> progressBar;
  std::vector<Ref<Object>> rewards;  // each with its icon and amount
  Ref<Object> locked, completedCheckmark, ready;
  Ref<Button> collectButton, goButton, rerollButton;
  Ref<CanvasGroup> content;

 private:
  void ShowStatus(MissionStatus status);

  std::function<std::string()> whenOpen_;
};

// One of the goals on the way to the day's last reward.
class MissionTabDotScript : public Component {
 public:
  void Setup(int number, MissionStatus status);

  Ref<Object> InProgress, Completed;
  Ref<CMTextUIHelper> ID;
};

// The reward for a day's missions together.
class MissionTabCompleteAllUIScript : public Component {
 public:
  void Setup(const MissionTab& mission);
  const Component& NextDot() const;

  Rows<MissionTabDotScript> dots;
  Ref<UIImage> HighlightedLine;
  Ref<UIImage> RewardIcon;
  Ref<CMTextUIHelper> RewardAmount;
  Ref<Object> completedCheckmark;
  Ref<Button> CollectButton;
};

}  // namespace casmora
