#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Material.h"

namespace casmora {

// Recolours a mesh of the content: a mask tells where, look-up textures tell with what.
class Lut_Selector : public Component {
 public:
  void SetSelected(int index);

  TexturePtr lutMask;
  std::vector<TexturePtr> lutTextures;
  int selected = 1;  // of them, from 1

 protected:
  void OnCreate() override;
};

}  // namespace casmora
