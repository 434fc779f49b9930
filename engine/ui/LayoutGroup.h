#pragma once
#include <vector>

#include "engine/scene/Component.h"
#include "engine/ui/RectTransform.h"

namespace engine {

enum class Alignment { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

// Places the children of its rectangle. Inactive ones take no room. Placed children are anchored to the upper
// left corner; one that code moves stays there until the next layout.
class LayoutGroup : public Component, public ILayoutSize {
 public:
  const Vector4& Padding() const { return padding_; }  // left, bottom, right, top
  void SetPadding(const Vector4& padding) { Change(padding_, padding); }
  Alignment GetAlignment() const { return alignment_; }
  void SetAlignment(Alignment alignment) { Change(alignment_, alignment); }

 protected:
  using Children = std::vector<RectTransform*>;

  friend class RectTransform;
  virtual void Arrange(Axis axis, const Children& children) = 0;

  Children Placed() const;       // the children that take part
  float Inner(Axis axis) const;  // the size without the padding
  float Before(Axis axis) const { return axis == Axis::Horizontal ? padding_.x : padding_.w; }
  float Around(Axis axis) const;          // both paddings
  float AlignmentShare(Axis axis) const;  // 0 at the left or upper end, 1 at the other
  static void Put(RectTransform& child, Axis axis, float fromStart, float size) {
    child.Place(axis, fromStart, size);
  }
  static float OwnSize(const RectTransform& child, Axis axis);  // that it has without the group
  static bool Fills(const RectTransform& child, Axis axis);     // is stretched over the group

  template <typename T>
  void Change(T& setting, const T& value) {
    if (setting == value) return;
    setting = value;
    RectTransform::Of(*this)->RebuildNow();
  }

 private:
  Vector4 padding_;
  Alignment alignment_ = Alignment::TopLeft;
};

// A row or a column. Children keep their own sizes unless the group controls them.
class LinearLayout : public LayoutGroup {
 public:
  float Spacing() const { return spacing_; }
  void SetSpacing(float spacing) { Change(spacing_, spacing); }
  // Gives children the width or height that they want, and what is left over to flexible ones.
  bool ControlsWidth() const { return controls_[0]; }
  bool ControlsHeight() const { return controls_[1]; }
  void SetControlsWidth(bool controls) { Change(controls_[0], controls); }
  void SetControlsHeight(bool controls) { Change(controls_[1], controls); }
  // Spreads the children evenly over what is left.
  bool ExpandsWidth() const { return expands_[0]; }
  bool ExpandsHeight() const { return expands_[1]; }
  void SetExpandsWidth(bool expands) { Change(expands_[0], expands); }
  void SetExpandsHeight(bool expands) { Change(expands_[1], expands); }
  bool IsReversed() const { return reversed_; }
  void SetReversed(bool reversed) { Change(reversed_, reversed); }

  LayoutSize GetLayoutSize(Axis axis) const override;

 protected:
  virtual Axis Along() const = 0;
  void Arrange(Axis axis, const Children& children) override;

 private:
  LayoutSize SizeOf(const RectTransform& child, Axis axis) const;
  void ArrangeAlong(Children children);
  void ArrangeAcross(const Children& children, Axis axis);
  bool Controls(Axis axis) const { return controls_[static_cast<int>(axis)]; }
  bool Expands(Axis axis) const { return expands_[static_cast<int>(axis)]; }

  float spacing_ = 0;
  bool controls_[2] = {false, false};
  bool expands_[2] = {false, false};
  bool reversed_ = false;
};

class HorizontalLayout : public LinearLayout {
 protected:
  Axis Along() const override { return Axis::Horizontal; }
};

class VerticalLayout : public LinearLayout {
 protected:
  Axis Along() const override { return Axis::Vertical; }
};

// Cells of one size, row by row from the upper left.
class GridLayout : public LayoutGroup {
 public:
  Vector2 CellSize() const { return cellSize_; }
  void SetCellSize(const Vector2& size) { Change(cellSize_, size); }
  Vector2 Spacing() const { return spacing_; }
  void SetSpacing(const Vector2& spacing) { Change(spacing_, spacing); }
  // One of them fixed; with 0 and 0 as many columns as fit.
  int Columns() const { return columns_; }
  int Rows() const { return rows_; }
  void SetColumns(int columns) { Change(columns_, columns); }
  void SetRows(int rows) { Change(rows_, rows); }
  // Fills column by column.
  bool IsByColumns() const { return byColumns_; }
  void SetByColumns(bool byColumns) { Change(byColumns_, byColumns); }
  // A last row that isn't full is aligned by itself.
  bool AlignsLastRow() const { return alignsLastRow_; }
  void SetAlignsLastRow(bool aligns) { Change(alignsLastRow_, aligns); }

  LayoutSize GetLayoutSize(Axis axis) const override;

 protected:
  void Arrange(Axis axis, const Children& children) override;

 private:
  int Count(Axis axis, int children) const;  // columns or rows
  static float Of(const Vector2& pair, Axis axis) { return axis == Axis::Horizontal ? pair.x : pair.y; }

  Vector2 cellSize_{100, 100}, spacing_;
  int columns_ = 0, rows_ = 0;
  bool byColumns_ = false, alignsLastRow_ = false;
};

}  // namespace engine
