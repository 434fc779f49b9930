#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

// What a renovatable piece of a house is, set in its content.
class RenovationType : public Component {
 public:
  enum class Size { Small, Medium, Large, XLarge };

  Vector3 roomSetCollection;  // room, set and collection; the house fills it when it places the piece
  int level = 0;
  int firstColor = 0, firstMaterial = 0;  // in which it was built; they show until somebody paints it
  std::string metaID;
  bool piecemeal = false;
  bool isStaging = false;
  bool replaceFirst = false;
  Size size = Size::Small;
  std::string RenoCapabilityString;
  std::string BaseMaterial;
  std::string requiredUnlockedID;

  const std::string& ID() const { return Name(); }
};

// A size's name, in exact letters.
RenovationType::Size ParseRoomSize(const std::string& name);

}  // namespace casmora
