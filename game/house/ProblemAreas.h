#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/HouseData.h"
#include "engine/render/Renderer.h"

namespace casmora {

// What is broken in the house. In the room on the screen it pulses red, as long as the player isn't busy with
// something else.
class ProblemAreas : public Component {
 public:
  struct Area {
    int room, set, type;  // 1 furniture, 2 walls, 3 floors
    bool isOpen;
    std::string skill;  // "PAM01"
  };
  const std::vector<Area>& All() const { return areas_; }

  static void ShowCare(bool isNeglected, bool isSquads);
  void UpdateProblemAreas(const HouseDataInstance& record);
  void ResetWarningIcons();  // the view, the room or a look has changed

 protected:
  void OnUpdate() override;

 private:
  void Glow(const Color& color) const;

  std::vector<Area> areas_;
  std::vector<Ref<Renderer>> glowing_;
  bool isGlowing_ = false;
  double glowsSince_ = 0;
};

}  // namespace casmora
