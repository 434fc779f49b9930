#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "data/HouseData.h"
#include "data/Template.h"
#include "selling/Prices.h"

namespace casmora {

struct MetaDataRow;
struct MetaDataType;

// What a buyer sees of a house: what is new in it, and what is still wrong.
struct HouseCondition {
  struct Item {
    const Renovation* renovation;
    MaterialChoice choice;
    const MetaDataRow* metadata;
    const MetaDataType* type;
  };

  std::shared_ptr<const Template> layout;  // null when the game no longer has it
  std::vector<Item> items;                 // the renovated ones
  int problemAreas = 0, openImprovements = 0;

  static HouseCondition Of(const HouseDataInstance& house);
  // A piece as buyers see it; nothing in rooms that mirror another one, whose pieces count there.
  static std::optional<Item> Describe(const Renovation& renovation, const Template& layout);

  // What is wrong lowers a price, stars raise it.
  int64_t Adjust(int64_t price, int stars) const;
  int PenaltyPercent() const;  // for what is wrong
};

}  // namespace casmora
