/*
 * Ties the names used in a piece's content to the members of RenovationType, and turns a room
 * size's name into its enumerator.
 */
#include "data/RenovationType.h"

namespace casmora {

DESCRIBE(RenovationType) {
  // The text is what content refers to, so it has to stay when a member is renamed.
  Field("roomSetCollection", &RenovationType::roomSetCollection);
  Field("level", &RenovationType::level);
  Field("firstColor", &RenovationType::firstColor);
  Field("firstMaterial", &RenovationType::firstMaterial);
  Field("metaID", &RenovationType::metaID);
  Field("piecemeal", &RenovationType::piecemeal);
  Field("isStaging", &RenovationType::isStaging);
  Field("replaceFirst", &RenovationType::replaceFirst);
  Field("size", &RenovationType::size);
  Field("RenoCapabilityString", &RenovationType::RenoCapabilityString);
  Field("BaseMaterial", &RenovationType::BaseMaterial);
  Field("requiredUnlockedID", &RenovationType::requiredUnlockedID);
}

RenovationType::Size ParseRoomSize(const std::string& name) {
  if (auto size = ParseEnum<RenovationType::Size>(name)) return *size;
  // An unknown name such as "Huge" throws instead of passing for Small, the default.
  throw std::invalid_argument("no room size: " + name);
}

}  // namespace casmora
