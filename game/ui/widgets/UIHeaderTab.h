#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// One of the tabs over a panel. The selected one stands in front of its neighbours.
class UIHeaderTab : public Component {
 public:
  void SetSelected(bool selected);

  Ref<engine::Button> Button;
  Ref<CMTextUIHelper> Text;
  Ref<Object> SelectedImage;
  Ref<engine::Canvas> Canvas;
};

}  // namespace casmora
