#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HousePtr.h"

namespace casmora {

// What the hub remembers of the player's place. Everybody else asks Place.h.
class Whereabouts : public Component {
 public:
  int cityID = -1, neighborhoodID = -1, houseID = -1;
  std::string cityName, neighborhoodName, templateName;
  HousePtr visitedHouse;

 protected:
  void OnCreate() override;

 private:
  void KeepVisiting(const std::vector<HousePtr>& houses);
};

}  // namespace casmora
