#pragma once
#include "core/Engine.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/UIImage.h"
#include "minigames/landscaping/GardenPlot.h"

namespace casmora {

// A place in the garden with what grows there. Tells what the finger does with it: a tap, or a swipe that may
// have begun beside it.
class PlantController : public Component,
                        public IPointerDown,
                        public IPointerUp,
                        public IPointerEnter,
                        public IDrag,
                        public IDragEnd {
 public:
  void Show(const std::optional<GardenPlot::Plant>& plant);  // each frame
  void React(GardenPlot::Change change);

  Event<> tapped, swipedUp;

  Ref<UIImage> PlantParent;  // grows from its foot
  Ref<RectTransform> reach;  // where it takes taps above its place: its head stands before the next row
  Ref<UIImage> FruitObj;
  Ref<Object> Shade;
  Ref<Object> WateringVFX, WaterLoggedVFX;
  Ref<Object> SmokeVFX;
  Ref<Object> thrown;  // flies away: a fruit, or the plant itself
  Ref<UIImage> thrownPicture;

  void OnPointerDown(const PointerEvent&) override;
  void OnPointerUp(const PointerEvent& event) override;
  void OnPointerEnter(const PointerEvent& event) override;
  void OnDrag(const PointerEvent&) override {}
  void OnDragEnd(const PointerEvent& event) override { OnPointerUp(event); }

 private:
  void Throw(SpritePtr picture);
  void SetType(PlantType type);

  static inline Ref<PlantController> SelectedSlot;  // that the present press is about
  std::optional<PlantType> shown_;
  float size_ = 0;  // on its way to that of the plant
};

}  // namespace casmora
