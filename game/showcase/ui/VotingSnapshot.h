#pragma once
#include <functional>

#include "engine/ui/Button.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UIImage.h"
#include "showcase/HouseViews.h"
#include "showcase/VotingHouse.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// One picture of a house on which the player votes, in the frame of its owner.
class VotingSnapshot : public Component {
 public:
  void Setup(const VotingHouse& house, HouseCameraType view);
  void SetSnapshotTexture(const TexturePtr& picture, bool isBeingTaken);

  HouseCameraType View() const { return view_; }

  void OnReportButtonTapped();  // bound in the template

  Ref<Button> button;  // shows this view of both houses
  Ref<RawImage> SnapshotImage;
  Ref<UIImage> PhotoFrame;
  Ref<CMTextUIHelper> ViewText;
  Ref<Object> LoadingIcon;

 private:
  void Report() const;

  HousePtr house_;
  HouseCameraType view_ = HouseCameraType::Exterior;
};

}  // namespace casmora
