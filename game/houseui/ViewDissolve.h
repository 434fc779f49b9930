#pragma once
#include "core/Engine.h"
#include "engine/ui/RawImage.h"

namespace casmora {

// Behind the buttons: what was seen last fades away over what the camera flies to. A house doesn't vanish.
class ViewDissolve : public Component {
 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  void Begin();
};

}  // namespace casmora
