#pragma once
#include <functional>
#include <map>

#include "engine/ui/RawImage.h"
#include "engine/ui/UIImage.h"
#include "showcase/HouseViews.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// A picture in the player's frame, or what is missing there.
class PreviewSnapshot : public Component {
 public:
  Ref<RawImage> SnapshotImage;
  Ref<UIImage> PhotoFrame;
  Ref<CMTextUIHelper> DescriptionText;
  Ref<Button> SnapshotButton, RetakeButton;  // both lead to where it is taken
};

// The pictures that the player has taken so far, as others will see them.
class PreviewUI : public MenuUIScript {
 public:
  void SetupContent(const std::map<HouseCameraType, TexturePtr>& snapshots,
                    std::function<void(HouseCameraType)> go);

  Rows<PreviewSnapshot> snapshots;
};

}  // namespace casmora
