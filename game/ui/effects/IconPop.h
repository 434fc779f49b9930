#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// Begins with the first of its pictures.
class IconPop : public Component {
 public:
  std::vector<SpritePtr> iconSprite;
  int iconNo = 0;  // the one that shows

 protected:
  void OnStart() override;
};

}  // namespace casmora
