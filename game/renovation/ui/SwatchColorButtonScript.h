#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "renovation/SwatchSlots.h"

namespace casmora {

// A colour that can go into a slot. Locked ones are shown, those in a slot already are not.
class SwatchColorButtonScript : public Component {
 public:
  // A season's colours are free for everybody.
  void Setup(const SwatchSlots& place, int colorIndex, const std::string& season = "");
  int ColorIndex() const { return colorIndex_; }

  Ref<Button> button;
  Ref<UIImage> background, SeasonIcon;
  Ref<Object> lockImage, newText, selection;

 private:
  int colorIndex_ = -1;
};

}  // namespace casmora
