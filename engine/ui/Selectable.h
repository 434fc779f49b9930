#pragma once
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "engine/ui/Pointer.h"

namespace engine {

class Graphic;

// What can be pressed, with its looks. The looks are tints on top of the graphic's own colour.
class Selectable : public Component, public IPointerDown, public IPointerUp {
 public:
  // Off: shows it, does nothing, and still swallows the tap.
  bool IsInteractable() const { return interactable_; }
  void SetInteractable(bool interactable);
  bool CanInteract() const;  // also by all groups around it

  Graphic* TargetGraphic() const;  // shows the state; that of its own object unless another one is set
  void SetTargetGraphic(Ref<Graphic> graphic);

  struct Looks {
    Color normal{1, 1, 1, 1}, pressed{0.78f, 0.78f, 0.78f, 1}, disabled{0.6f, 0.6f, 0.6f, 0.7f};
    SpritePtr pressedSprite, disabledSprite;  // null: the same as always
  };
  const Looks& GetLooks() const { return looks_; }
  void SetLooks(const Looks& looks);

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
  Looks looks_;
};

}  // namespace engine
