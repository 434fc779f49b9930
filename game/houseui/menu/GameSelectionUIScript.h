#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"

namespace casmora {

// The menu beside a house, in which the player chooses what to do with the room.
class GameSelectionUIScript : public Component {
 public:
  enum class ConstructionState { Current, Construction, Staging, Prop };
  // What to open at once; −1: the player chooses.
  struct Direct {
    int collection = -1, material = -1, color = -1, workingRenovationID = -1;
  };

  static bool Exists();  // there is something to choose from

  // The house screen has switched the menu on before.
  void DoSetupTechSelection(ConstructionState state, const std::string& filterSkill = "");
  void SetupRenovation(int room, const Direct& direct, int type);  // 1 furniture, 2 walls, 3 floors
  // Leaves the menu, or the colours of a card first; then it tells nobody.
  void Close(std::function<void()> closed);

  void UpdateSkillNotifications();  // the room or the player's skills have changed
  bool IsAnimating() const { return false; }
};

}  // namespace casmora
