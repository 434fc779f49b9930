#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Texture.h"

namespace casmora {

// The squads' building in every city. It grows with the player's squad and shows its insignia.
class GuildLandmarkScript : public Component {
 public:
  void Setup();
  Object* SetLandmarkLevel(int level);  // the building that it shows; null below the first threshold
  void SetGuildInsigniaVFX(const SpritePtr& insignia);  // on what flies about, for members only

  std::vector<Ref<Object>> levelBuildings;
  std::vector<int> levelThresholds;  // the squad level at which each of them appears, rising

 protected:
  void OnCreate() override;
};

}  // namespace casmora
