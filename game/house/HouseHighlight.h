#pragma once
#include <optional>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// The blue pulse on what the player's choice is about.
class HouseHighlight : public Component {
 public:
  // Type 1 furniture (with a set), 2 walls, 3 floors. Returns what the camera should look at, or null.
  Object* HighlightCollection(int type, int room, int set);
  void HighlightItem(Object& item);  // one piece of a staging set
  void Beckon(Object& piece);        // it lies in a golden glow, since the player shall tap it
  void HideHighlighted();
  bool IsHighlighting() const { return !highlightedRenderers_.empty(); }
  std::optional<Bounds> Highlighted() const;  // the box around it

 protected:
  void OnUpdate() override;

 private:
  std::vector<Ref<Renderer>> highlightedRenderers_;
  Ref<Renderer> glow_;
};

}  // namespace casmora
