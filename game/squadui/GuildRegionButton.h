#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Shows the flag of a region, or its text without one; a tap lets the player choose another.
class GuildRegionButton : public Component {
 public:
  void UpdateGuildRegion(const std::string& region);
  const std::string& Region() const { return selectedRegion_; }
  void OnRegionButtonTapped();  // bound in the template

  Ref<CMTextUIHelper> regionButtonText;
  Ref<UIImage> regionButtonImage;

 private:
  std::string selectedRegion_;
};

}  // namespace casmora
