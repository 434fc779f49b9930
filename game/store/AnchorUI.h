#pragma once
#include <string>
#include <vector>

#include "store/PropButtonScript.h"
#include "ui/MenuUIScript.h"

namespace casmora {

class AnchorProperties;

// What a tap on a place for decor does, and what the player does with the piece there.
class AnchorUI : public Component {
 public:
  void OnClick();
  void OpenMenu();
  void SpawnProp(const std::string& propId);
  void RemoveProp();

  // Nobody else's garden, and none that buyers are looking at.
  static bool MayChangeGarden();
};

// All that the player could put on a place, in the stead of what is there.
class AnchorMenu : public MenuUIScript {
 public:
  static std::vector<std::string> ChoicesFor(const AnchorProperties& anchor);
  void Setup(AnchorUI& anchor);

  Rows<PropButtonScript> props;
};

}  // namespace casmora
