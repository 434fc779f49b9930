#pragma once
#include <string>
#include <vector>

#include "data/HouseData.h"
#include "data/ProgressionTables.h"
#include "data/Template.h"

namespace casmora {

// A skill, or a category of skills, that can work on a place of a room.
struct RoomAbility {
  enum class State { Open, Running, Done };

  const Ability* ability;
  IRenovation place;
  int style = -1;  // that the skill gives to the place; −1: the player chooses
  bool isOwned = false;
  State state = State::Open;
  int slot = -1;  // of the contractor who works there

  bool IsCategory() const { return ability->id == ability->categoryID; }
};

// What the player can begin with in a room: problem areas first, then needed improvements. Skills that he
// doesn't have come last. The filter is a category's letters: "PAM" for all that covers walls.
std::vector<RoomAbility> FindRoomAbilities(const HouseDataInstance& house, const Template& layout, int room,
                                           const std::string& filter = "");
// The styles in which a room can be furnished, as its own kind or as another one; none for a room without a
// staging set.
std::vector<RoomAbility> FindStagingStyles(const HouseDataInstance& house, const Template& layout, int room,
                                           const std::string& roomType = "");

}  // namespace casmora
