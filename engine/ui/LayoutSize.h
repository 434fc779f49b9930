#pragma once

namespace engine {

enum class Axis { Horizontal, Vertical };

// How much room something wants along one axis, in canvas units.
struct LayoutSize {
  float min = 0;
  float preferred = 0;
  float flexible = 0;  // its share of what is left over
};

// Any component may tell the size that its object wants. After a change it calls RectTransform::MarkLayout.
class ILayoutSize {
 public:
  virtual ~ILayoutSize() = default;
  // The width is final when the height is asked for: RectTransform::Width gives it.
  virtual LayoutSize GetLayoutSize(Axis axis) const = 0;
};

}  // namespace engine
