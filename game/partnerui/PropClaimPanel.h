#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Tells the player that a piece is his now, and where he finds it.
class PropClaimPanel : public Component {
 public:
  void Show(const std::string& propId);

  Ref<CMTextUIHelper> descriptionText, whereText;
  Ref<UIImage> propIcon, whereIcon;
};

}  // namespace casmora
