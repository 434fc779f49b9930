#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

// Who looks for a house in a neighbourhood: budget, style, family.
struct HouseCharacteristics {
  std::vector<SpritePtr> icons;
  std::vector<std::string> texts;
  bool isAlone = false;  // no family yet
};

}  // namespace casmora
