/*
 * Collects the multiplier columns of a pricing row and looks up the name of a renovation for
 * players.
 */
#include "data/PricingTables.h"

#include <algorithm>

#include "core/GameText.h"

namespace casmora {

Multipliers ReadMultipliers(const JSONObject& row, std::initializer_list<std::string_view> named) {
  Multipliers multipliers;
  for (const std::string& column : row.Names()) {
    // With "RC" and "L" named, a row of RC, L, J0 and A3 yields J0 and A3.
    if (std::ranges::find(named, column) == named.end()) multipliers[column] = row.Get<float>(column);
  }
  return multipliers;
}

std::string RCToBCRow::Name() const {
  // "Wood Floor" is looked up under the key "WoodFloor".
  return GameTexts::GetTextStatic(Replace(renoName, " ", ""), renoName, GameTexts::GameTextType::renovation);
}

}  // namespace casmora
