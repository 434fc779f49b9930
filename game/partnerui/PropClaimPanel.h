#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "partnerui/PropSource.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Tells the player that a piece is his now and where he finds it, or how he gets it.
class PropClaimPanel : public Component {
 public:
  void Show(const std::string& propId, PropSource source);
  const char* Header() const;  // the key of its title

  Ref<CMTextUIHelper> descriptionText, whereText, nextText;
  Ref<UIImage> propIcon, whereIcon, nextIcon;
  Ref<Object> next, confetti;

 private:
  bool isHis_ = false;
};

}  // namespace casmora
