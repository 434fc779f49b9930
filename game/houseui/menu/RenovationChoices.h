#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/HousePtr.h"
#include "data/PricingTables.h"
#include "data/Renovation.h"

namespace casmora {

struct MetaDataRow;
struct MetaDataType;
struct Template;

// A look that the player can give to a place of his house, and what it takes.
struct RenovationChoice {
  enum class Lock {
    None,
    Level,  // the skill has to grow first
    Skill,  // the player doesn't have it
    Busy,   // a contractor gives the place another look
  };

  IRenovation look;  // in its first colour
  std::string abilityID;
  RCToBCRow row;
  const MetaDataType* type = nullptr;
  size_t material = 0;     // in the type's lists
  bool hasChoice = false;  // a style that comes in several materials
  int cost = 0, softCost = 0, seconds = 0;
  Lock lock = Lock::None;

  std::string Name() const;
  int Style() const;
  int ColorCount() const;
};

// What can be done with one place: a wall, a floor or a furniture set.
class RenovationChoices {
 public:
  RenovationChoices(const IRenovation& place, const HouseDataInstance& house, const Template& layout)
      : place_(place), house_(house), layout_(layout) {}

  std::vector<RenovationChoice> Styles() const;
  std::vector<RenovationChoice> Materials(int style) const;
  // The pieces of a staging set in one style: those that stand there already, or as many as the player's
  // skill lets him place.
  std::optional<RenovationChoice> Staging(int style) const;
  int RunningSlot() const;  // of the contractor who works there; −1: none

 private:
  size_t StyleCount() const;
  bool IsRunDown(size_t style) const;
  RenovatedElement Element() const { return place_.Element(); }
  void SetPrice(RenovationChoice& choice, const MetaDataRow& piece) const;
  RenovationChoice::Lock LockOf(const RenovationChoice& choice) const;

  IRenovation place_;
  const HouseDataInstance& house_;
  const Template& layout_;
};

}  // namespace casmora
