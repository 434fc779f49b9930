#pragma once
#include <memory>

#include "core/Singleton.h"
#include "data/Template.h"

namespace casmora {

// The house that the player walks through; there is none outside of the scene "House".
class GameManagerScript : public Singleton<GameManagerScript> {
 public:
  std::shared_ptr<const Template> currentTemplate;
};

}  // namespace casmora
