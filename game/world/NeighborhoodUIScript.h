#pragma once
#include "core/Singleton.h"
#include "ui/Rows.h"
#include "world/OverworldProgressBar.h"

namespace casmora {

// Over a neighbourhood: the name of its city, and how far the player is on its road.
class NeighborhoodUIScript : public Singleton<NeighborhoodUIScript> {
 public:
  void UpdateProgressionBar();

  Ref<OverworldProgressBar> HUDProgressBar;
  Ref<Object> houses;  // to sell until the next city opens
  Rows<UIImage> house;
  Color faded;  // of those that the player has still to sell

 protected:
  void OnStart() override;

 private:
  void ShowHouses();
};

}  // namespace casmora
