#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// What a tap on a place for decor does, and what the player does with the piece there.
class AnchorUI : public Component {
 public:
  void OnClick();
  void SpawnProp(const std::string& propId);
  void RemoveProp();
};

}  // namespace casmora
