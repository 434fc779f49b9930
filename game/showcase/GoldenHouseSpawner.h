#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// Puts one house more into a city: the golden one, on a lot of its own behind the 24 others.
class GoldenHouseSpawner : public Component {
 public:
  void SpawnHouse(const std::string& houseNumber);  // "06" for the template House06

  Ref<Object> LotsGroup;

 protected:
  void OnCreate() override;

 private:
  bool Show(const std::string& houseTemplate);  // false when there is no such house
};

}  // namespace casmora
