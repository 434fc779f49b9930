#pragma once
#include "core/Singleton.h"
#include "world/OverworldProgressBar.h"

namespace casmora {

// Over a neighbourhood: the name of its city, and how far the player is on its road.
class NeighborhoodUIScript : public Singleton<NeighborhoodUIScript> {
 public:
  void UpdateProgressionBar() { HUDProgressBar->SetupOverworldBar(); }

  Ref<OverworldProgressBar> HUDProgressBar;

 protected:
  void OnStart() override;
};

}  // namespace casmora
