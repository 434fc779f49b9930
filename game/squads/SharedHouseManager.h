#pragma once
#include <map>
#include <string>

#include "data/HouseData.h"

namespace casmora {

// The houses that the player renovates together with a member of his squad.
class SharedHouseManager : public Component {
 public:
  bool IsCurrentlyInSharedHouse() const;

  std::map<std::string, HousePtr> sharedHouses;  // by their own ids
  Event<const HousePtr&> houseUpdated;           // the partner has worked on it
};

}  // namespace casmora
