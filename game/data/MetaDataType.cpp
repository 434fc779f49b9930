/*
 * Checks the colours of a material family against an existing version of it. A colour that stands
 * unchanged at the same group and position passes without being parsed; the first other one that
 * can't be parsed ends the check with a message.
 */
#include "data/MetaDataType.h"

namespace casmora {

std::optional<std::string> MetaDataType::WhyInvalid(const MetaDataType& existing) const {
  for (size_t group = 0; group < colorIDs.size(); ++group) {
    for (size_t i = 0; i < colorIDs[group].size(); ++i) {
      const std::string& color = colorIDs[group][i];
      // Both sizes are tested before the lookup, so added groups or colours count as new. A colour
      // moved to another position does too.
      bool stood = group < existing.colorIDs.size() && i < existing.colorIDs[group].size() &&
                   existing.colorIDs[group][i] == color;
      if (!stood && !Color::Parse(color)) return "Invalid Color ID " + color + " in " + id;
    }
  }
  return std::nullopt;
}

}  // namespace casmora
