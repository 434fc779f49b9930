#pragma once
#include "progression/AchievementManager.h"
#include "ui/Rows.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

class AchievementButtonScript : public Component {
 public:
  void Setup(const AchievementManager::Goal& goal);

  Ref<UIImage> icon;
  std::vector<Ref<Object>> stars;
  Ref<CMTextUIHelper> achievementName, description, rewardsAmt;
  Ref<UIProgressBar> progressBar;
  Ref<Object> completeBackdrop;
  Ref<Button> claimButton;
};

// What long play has brought so far, and what it will bring.
class AchievementListUIScript : public Component {
 public:
  void Setup();

  Ref<CMTextUIHelper> numCompleted;
  Rows<AchievementButtonScript> achievements;
};

}  // namespace casmora
