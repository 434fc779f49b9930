#pragma once
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointer.h"

namespace engine {

class Graphic;

// Tints on top of the graphic's own colour, and pictures in place of its own.
struct SelectableLooks {
  Color normal{1, 1, 1, 1}, pressed{0.78f, 0.78f, 0.78f, 1}, disabled{0.6f, 0.6f, 0.6f, 0.7f};
  SpritePtr pressedSprite, disabledSprite;  // null: the same as always
};

// What can be pressed.
class Selectable : public Component, public IPointerDown, public IPointerUp {
 public:
  // Off: shows it, does nothing, and still swallows the tap.
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  bool CanInteract() const;  // also by all groups around it

  Ref<Graphic> TargetGraphic() const;  // shows the state: that of its own object unless another one is set
  void SetTargetGraphic(Ref<Graphic> graphic);

  const SelectableLooks& Looks() const { return looks_; }
  void SetLooks(const SelectableLooks& looks);

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;

 protected:
  // Who overrides these calls them too.
  void OnEnable() override { ShowState(); }
  void OnDisable() override;
  bool IsPressed() const { return pressed_; }

 private:
  void ShowState();

  bool interactable_ = true, pressed_ = false;
  Ref<Graphic> target_;
  SelectableLooks looks_;
};

}  // namespace engine
