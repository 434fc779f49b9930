/*
 * Stores the layout wishes of single objects and works out the sizes that follow from them. A
 * setter that finds a real change marks the layout of its own rectangle, except for
 * SetIgnoresLayout, which turns to the parent. Over and SizeAlong only calculate; applying the
 * result is up to whoever asks.
 */
#include "engine/ui/LayoutElement.h"

#include "engine/scene/Describe.h"

namespace engine {

DESCRIBE(LayoutElement) {
  Field("ignoresLayout", &LayoutElement::IgnoresLayout, &LayoutElement::SetIgnoresLayout);
  Field("minWidth", &LayoutElement::MinWidth, &LayoutElement::SetMinWidth);
  Field("minHeight", &LayoutElement::MinHeight, &LayoutElement::SetMinHeight);
  Field("preferredWidth", &LayoutElement::PreferredWidth, &LayoutElement::SetPreferredWidth);
  Field("preferredHeight", &LayoutElement::PreferredHeight, &LayoutElement::SetPreferredHeight);
  Field("flexibleWidth", &LayoutElement::FlexibleWidth, &LayoutElement::SetFlexibleWidth);
  Field("flexibleHeight", &LayoutElement::FlexibleHeight, &LayoutElement::SetFlexibleHeight);
}

DESCRIBE(SizeFitter) {
  Field("horizontal", &SizeFitter::Horizontal, &SizeFitter::SetHorizontal);
  Field("vertical", &SizeFitter::Vertical, &SizeFitter::SetVertical);
}

DESCRIBE(AspectFitter) {
  Field("mode", &AspectFitter::GetMode, &AspectFitter::SetMode);
  Field("ratio", &AspectFitter::Ratio, &AspectFitter::SetRatio);
}

void LayoutElement::SetIgnoresLayout(bool ignores) {
  if (ignores_ == ignores) return;
  ignores_ = ignores;
  // Taking part or not changes where the siblings go, so it is the parent that is rebuilt.
  if (RectTransform* parent = RectTransform::Of(*this)->ParentRect()) parent->RebuildNow();
}

void LayoutElement::Change(float& value, float to) {
  if (value == to) return;
  value = to;
  RectTransform::Of(*this)->MarkLayout();
}

// Each of the three values is replaced on its own. With own values of -1, 80, -1 and wanted 20,
// 50, 0 the result is 20, 80, 0. An own 0 counts as an override.
LayoutSize LayoutElement::Over(const LayoutSize& wanted, Axis axis) const {
  const LayoutSize& own = wanted_[static_cast<int>(axis)];
  return {own.min < 0 ? wanted.min : own.min, own.preferred < 0 ? wanted.preferred : own.preferred,
          own.flexible < 0 ? wanted.flexible : own.flexible};
}

void SizeFitter::Change(int axis, Fit fit) {
  if (fits_[axis] == fit) return;
  fits_[axis] = fit;
  RectTransform::Of(*this)->MarkLayout();
}

void AspectFitter::SetMode(Mode mode) {
  if (mode_ == mode) return;
  mode_ = mode;
  RectTransform::Of(*this)->MarkLayout();
}

void AspectFitter::SetRatio(float ratio) {
  // SizeAlong divides by the ratio, so zero and negative values are refused and the old ratio
  // stays.
  if (ratio_ == ratio || ratio <= 0) return;
  ratio_ = ratio;
  RectTransform::Of(*this)->MarkLayout();
}

bool AspectFitter::Gives(Axis axis) const {
  if (mode_ == Mode::WidthGivesHeight) return axis == Axis::Vertical;
  if (mode_ == Mode::HeightGivesWidth) return axis == Axis::Horizontal;
  return true;
}

float AspectFitter::SizeAlong(Axis axis) const {
  const RectTransform* rect = RectTransform::Of(*this);
  if (mode_ == Mode::WidthGivesHeight) return rect->Width() / ratio_;
  if (mode_ == Mode::HeightGivesWidth) return rect->Height() * ratio_;
  const RectTransform* parent = rect->ParentRect();
  if (!parent) return 0;
  float width = parent->Width(), height = parent->Height();
  bool tooWide = height * ratio_ > width;  // at the parent's full height
  // In a parent of 200 x 100 with ratio 1, the full height gives a width of 100, which is not too
  // wide. FitInParent therefore keeps the height and gives 100 x 100, while CoverParent keeps the
  // width and gives 200 x 200.
  if (tooWide == (mode_ == Mode::FitInParent)) {
    height = width / ratio_;
  } else {
    width = height * ratio_;
  }
  return axis == Axis::Horizontal ? width : height;
}

}  // namespace engine
