#pragma once
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "world/IconUIScript.h"

namespace casmora {

// The sign of a landmark: what waits there, or when it will.
class LandmarkLabel : public IconUIScript {
 public:
  void SetSubText(const std::string& text);

  Ref<UIImage> IconImage;
  Ref<CMTextUIHelper> SubText;
};

// The signs of the free gifts, the elbow-grease market and the showcase votes, kept up to date.
class LandmarkSigns : public Component {
 public:
  Ref<LandmarkLabel> HeartLandmarkLabel, RenovationStationLandmarkLabel, VotingBuildingLandmarkLabel;
  SpritePtr MiniGameSprite, TreeSprite, GiftSprite, TimerSprite;

 protected:
  void OnUpdate() override;

 private:
  void Anchor();
  void UpdateHearts();

  bool anchored_ = false;
  float timer_ = 1;
};

}  // namespace casmora
