#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// A card of the hand with its letter. It rises under the finger and comes along when it is pulled out. A tap
// chooses it, or dropping it into the tub. A finger that slides along the hand lifts one card after the
// other.
class ColorGuessCardScript : public Component,
                             public IPointerDown,
                             public IPointerUp,
                             public IPointerEnter,
                             public IDrag,
                             public IDragEnd {
 public:
  enum class CardState { Idle, Highlighted, PickedUp };
  enum class GuessState { None, Guess, Correct, Wrong };

  void Setup(int index, const Color& color, SpritePtr pattern);
  void SetGuessState(GuessState state);
  void MoveTo(const Vector3& position) { Rest(GetTransform()->ToLocal(position)); }  // in the world
  void ReturnHome() { Rest(home_); }
  const UIImage& Paint() const { return *ColorImage; }

  Event<> chosen;
  Ref<RectTransform> card;  // moves; the object itself is its place in the hand
  Ref<UIImage> ColorImage;
  Ref<Object> CardVFX;
  Ref<Button> letter;
  Ref<UIImage> ButtonBackground;
  Ref<CMTextUIHelper> ButtonText;
  Ref<RectTransform> dropZone;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;
  void OnPointerEnter(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnDragEnd(const PointerEvent& event) override { OnPointerUp(event); }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void Rest(const Vector3& place) { place_ = target_ = place; }
  void Highlight(const PointerEvent& event);
  bool IsPulledOut(const PointerEvent& event) const;
  void PickUp(const PointerEvent& event);

  static inline Ref<ColorGuessCardScript> SelectedCard;  // under the finger
  CardState state_ = CardState::Idle;
  Vector3 home_, place_, target_;  // in the hand, where it lies now, and where it moves to
  Vector2 takenAt_;                // by the finger
  Vector2 lean_;                   // degrees
};

}  // namespace casmora
