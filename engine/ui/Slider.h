#pragma once
#include "engine/scene/Event.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Selectable.h"

namespace engine {

// Follows the finger within its rectangle. Moves the anchors of its fill and its handle.
class Slider : public Selectable, public IDrag {
 public:
  Event<float> onChange;  // only for a real change

  float Value() const { return value_; }
  void SetValue(float value) { Set(value, true); }  // kept in its range
  void SetValueSilently(float value) { Set(value, false); }
  float Share() const;  // 0..1 of the range

  float Min() const { return min_; }
  float Max() const { return max_; }
  void SetMin(float min);
  void SetMax(float max);
  bool WholeNumbers() const { return whole_; }
  void SetWholeNumbers(bool whole);
  bool IsVertical() const { return vertical_; }
  void SetVertical(bool vertical);

  Ref<RectTransform> fill, handle;  // both stretch over the way that the handle has

  void OnPointerDown(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;

 protected:
  void OnEnable() override;

 private:
  void Set(float value, bool raise);
  void Follow(const PointerEvent& event);
  void Show();

  float value_ = 0, min_ = 0, max_ = 1;
  bool whole_ = false, vertical_ = false;
};

}  // namespace engine
