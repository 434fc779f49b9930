/*
 * Components that sit beside a RectTransform and influence its size: one overrides wishes, one
 * follows the content, one keeps a proportion. Their setters go through functions that compare
 * first, so an equal value starts no new layout. Values per axis lie in arrays indexed by Axis,
 * the horizontal one first.
 */
#pragma once
#include "engine/scene/Component.h"
#include "engine/ui/RectTransform.h"

namespace engine {

// Overrides what its object wants from a layout group. Below 0: not overridden.
class LayoutElement : public Component {
 public:
  bool IgnoresLayout() const { return ignores_; }  // the group leaves it where it is
  void SetIgnoresLayout(bool ignores);

  float MinWidth() const { return wanted_[0].min; }
  float MinHeight() const { return wanted_[1].min; }
  float PreferredWidth() const { return wanted_[0].preferred; }
  float PreferredHeight() const { return wanted_[1].preferred; }
  float FlexibleWidth() const { return wanted_[0].flexible; }
  float FlexibleHeight() const { return wanted_[1].flexible; }
  void SetMinWidth(float width) { Change(wanted_[0].min, width); }
  void SetMinHeight(float height) { Change(wanted_[1].min, height); }
  void SetPreferredWidth(float width) { Change(wanted_[0].preferred, width); }
  void SetPreferredHeight(float height) { Change(wanted_[1].preferred, height); }
  void SetFlexibleWidth(float share) { Change(wanted_[0].flexible, share); }
  void SetFlexibleHeight(float share) { Change(wanted_[1].flexible, share); }

  LayoutSize Over(const LayoutSize& wanted, Axis axis) const;

 private:
  // The reference has to point into wanted_, so that one function can serve all six setters.
  void Change(float& value, float to);

  bool ignores_ = false;
  // The order in each entry is min, preferred, flexible. At -1 throughout, Over returns what it
  // was given.
  LayoutSize wanted_[2] = {{-1, -1, -1}, {-1, -1, -1}};
};

// Makes its rectangle as large as its content wants it.
class SizeFitter : public Component {
 public:
  enum class Fit { None, Min, Preferred };

  Fit Horizontal() const { return fits_[0]; }
  Fit Vertical() const { return fits_[1]; }
  void SetHorizontal(Fit fit) { Change(0, fit); }
  void SetVertical(Fit fit) { Change(1, fit); }
  Fit Along(Axis axis) const { return fits_[static_cast<int>(axis)]; }

 private:
  void Change(int axis, Fit fit);

  Fit fits_[2] = {Fit::None, Fit::None};
};

// Keeps the proportions of its rectangle.
class AspectFitter : public Component {
 public:
  enum class Mode { WidthGivesHeight, HeightGivesWidth, FitInParent, CoverParent };

  Mode GetMode() const { return mode_; }
  float Ratio() const { return ratio_; }  // width / height
  void SetMode(Mode mode);
  void SetRatio(float ratio);

  // Whether the size along the axis is derived. The modes that go by the parent derive both axes,
  // the other two only one.
  bool Gives(Axis axis) const;
  // Ask Gives first: in the two modes that derive one side, this returns that side whatever axis
  // is passed. Without a parent the other modes give 0.
  float SizeAlong(Axis axis) const;

 private:
  Mode mode_ = Mode::FitInParent;
  float ratio_ = 1;
};

}  // namespace engine
