#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

// A sprite, or a plain rectangle without one. Borders of the sprite are not stretched. "Image" in scene data.
class UIImage : public Graphic, public ILayoutSize {
 public:
  const SpritePtr& GetSprite() const { return sprite_; }
  void SetSprite(SpritePtr sprite);
  // Wins while it is set.
  const SpritePtr& OverrideSprite() const { return override_; }
  void SetOverrideSprite(SpritePtr sprite);
  const SpritePtr& ShownSprite() const;

  // Shows a part only: from one side, or as a pie from the top.
  enum class Fill { None, Horizontal, Vertical, Radial };
  Fill GetFill() const { return fill_; }
  void SetFill(Fill fill);
  float FillAmount() const { return amount_; }
  void SetFillAmount(float amount);  // kept in 0..1
  // From the right, from the top, or counter-clockwise.
  bool FillsBackwards() const { return backwards_; }
  void SetFillsBackwards(bool backwards);

  // Fits the whole sprite in without stretching it.
  bool KeepsAspect() const { return keepsAspect_; }
  void SetKeepsAspect(bool keeps);
  // Nor does this, but leaves no gap: what sticks out at two sides is for a mask to cut off.
  bool Overflows() const { return overflows_; }
  void SetOverflows(bool overflows);
  // Units of a border for each of its pixels.
  float BorderScale() const { return borderScale_; }
  void SetBorderScale(float scale);

  LayoutSize GetLayoutSize(Axis axis) const override;

 protected:
  void BuildQuads(QuadList& quads) override;

 private:
  friend class Selectable;
  void SetStateSprite(SpritePtr sprite);  // of a pressed or disabled button, over all others
  void SpriteChanged(const SpritePtr& before);
  Rect Area() const;

  SpritePtr sprite_, override_, state_;
  Fill fill_ = Fill::None;
  float amount_ = 1;
  bool backwards_ = false, keepsAspect_ = false, overflows_ = false;
  float borderScale_ = 1;
};

}  // namespace engine
