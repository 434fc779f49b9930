#pragma once
#include "data/Events.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

// A row of any leaderboard: rank, face, name and points.
class LeaderboardTabScript : public Component {
 public:
  void Setup(const LeaderboardEntry& entry, EventType eventType, int ranking);
  void SetPoints(int64_t points);
  virtual void SetRanking(int ranking);

  Ref<ImageColorHelper> backgroundColor;
  Ref<UIImage> rankingImage;
  Ref<AvatarSelectButtonUIScript> playerAvatar;
  Ref<CMTextUIHelper> rankingText, usernameText, pointsText;
  Ref<Object> profitIcon, cloutIcon;

 protected:
  virtual void SetupLayout(const LeaderboardEntry& entry);

  bool isExtraEntry = false;

 private:
  SpritePtr defaultRankingSprite_;
};

// A medal for the first three; all others have the plain picture, and the next three a warmer colour.
void ShowRank(int ranking, UIImage& image, const SpritePtr& plain);

}  // namespace casmora
