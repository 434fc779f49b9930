#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// One picture for on, one for off, and maybe a check mark that replaces both. They are its first three
// children.
class ImageToggle : public Component {
 public:
  void ToggleImage(bool isOn);
  void SetCheckMarkOn(bool isOn);

 private:
  void ShowChild(int index, bool show);

  bool showCheckmark_ = false;
};

}  // namespace casmora
