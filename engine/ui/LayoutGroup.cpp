/*
 * Measures and places the children of an object in a row, a column or a grid, one axis at a time.
 * Placed collects the children that take part, GetLayoutSize combines what they want with the
 * padding, and Arrange turns the available room into a position and size for each and hands them
 * to Put. Where a linear layout controls an axis it uses the child's wanted size, elsewhere the
 * size from OwnSize. A grid with neither columns nor rows set derives its rows from its width, so
 * the width has to be settled before the vertical axis.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/scene/Describe.h"
#include "engine/ui/LayoutElement.h"

namespace engine {

DESCRIBE(LayoutGroup) {
  Field("padding", &LayoutGroup::Padding, &LayoutGroup::SetPadding);
  Field("alignment", &LayoutGroup::GetAlignment, &LayoutGroup::SetAlignment);
}

DESCRIBE(LinearLayout) {
  Field("spacing", &LinearLayout::Spacing, &LinearLayout::SetSpacing);
  Field("controlsWidth", &LinearLayout::ControlsWidth, &LinearLayout::SetControlsWidth);
  Field("controlsHeight", &LinearLayout::ControlsHeight, &LinearLayout::SetControlsHeight);
  Field("expandsWidth", &LinearLayout::ExpandsWidth, &LinearLayout::SetExpandsWidth);
  Field("expandsHeight", &LinearLayout::ExpandsHeight, &LinearLayout::SetExpandsHeight);
  Field("reversed", &LinearLayout::IsReversed, &LinearLayout::SetReversed);
}

DESCRIBE(HorizontalLayout) {}
DESCRIBE(VerticalLayout) {}

DESCRIBE(GridLayout) {
  Field("cellSize", &GridLayout::CellSize, &GridLayout::SetCellSize);
  Field("spacing", &GridLayout::Spacing, &GridLayout::SetSpacing);
  Field("columns", &GridLayout::Columns, &GridLayout::SetColumns);
  Field("rows", &GridLayout::Rows, &GridLayout::SetRows);
  Field("byColumns", &GridLayout::IsByColumns, &GridLayout::SetByColumns);
  Field("alignsLastRow", &GridLayout::AlignsLastRow, &GridLayout::SetAlignsLastRow);
}

LayoutGroup::Children LayoutGroup::Placed() const {
  Children placed;
  for (int i = 0; i < Owner()->ChildCount(); ++i) {
    RectTransform* child = RectTransform::Of(Owner()->Child(i));
    // A child without a rectangle or without an arranger takes no part and leaves no gap.
    if (child && child->Arranger()) placed.push_back(child);
  }
  return placed;
}

float LayoutGroup::Around(Axis axis) const {
  return axis == Axis::Horizontal ? padding_.x + padding_.z : padding_.y + padding_.w;
}

float LayoutGroup::Inner(Axis axis) const {
  const RectTransform* rect = RectTransform::Of(*this);
  return (axis == Axis::Horizontal ? rect->Width() : rect->Height()) - Around(axis);
}

float LayoutGroup::AlignmentShare(Axis axis) const {
  int place = static_cast<int>(alignment_);
  // The alignment is read as a 3 x 3 table, row by row: value 5 is column 2 and row 1, which gives
  // 1 horizontally and 0.5 vertically.
  return static_cast<float>(axis == Axis::Horizontal ? place % 3 : place / 3) / 2;
}

bool LayoutGroup::Fills(const RectTransform& child, Axis axis) {
  bool stretched = axis == Axis::Horizontal ? child.anchorMin_.x != child.anchorMax_.x
                                            : child.anchorMin_.y != child.anchorMax_.y;
  return stretched || child.At(axis).fills;
}

float LayoutGroup::OwnSize(const RectTransform& child, Axis axis) {
  const RectTransform::Parts& parts = child.GetParts();
  // The order decides who wins: a fitter, then an aspect that gives this axis, then filling. Only
  // a child with none of these has its sizeDelta_ taken as its size.
  if (parts.fitter && parts.fitter->Along(axis) != SizeFitter::Fit::None)
    return child.WantedSize(axis).preferred;
  if (parts.aspect && parts.aspect->Gives(axis)) return parts.aspect->SizeAlong(axis);
  if (Fills(child, axis)) return child.WantedSize(axis).preferred;
  return axis == Axis::Horizontal ? child.sizeDelta_.x : child.sizeDelta_.y;
}

LayoutSize LinearLayout::SizeOf(const RectTransform& child, Axis axis) const {
  LayoutSize size;
  if (Controls(axis)) {
    size = child.WantedSize(axis);
  } else {
    size.min = size.preferred = OwnSize(child, axis);
  }
  // Expanding gives a child at least one share of the free room; a larger share of its own stays.
  if (Expands(axis)) size.flexible = std::max(size.flexible, 1.0f);
  return size;
}

LayoutSize LinearLayout::GetLayoutSize(Axis axis) const {
  LayoutSize all;
  Children children = Placed();
  for (const RectTransform* child : children) {
    LayoutSize one = SizeOf(*child, axis);
    if (axis == Along()) {
      all.min += one.min;
      all.preferred += one.preferred;
      all.flexible += one.flexible;
    } else {
      all.min = std::max(all.min, one.min);
      all.preferred = std::max(all.preferred, one.preferred);
      all.flexible = std::max(all.flexible, one.flexible);
    }
  }
  float rest = Around(axis);
  // There is one gap fewer than children. Without the check for empty, the unsigned size minus 1
  // would wrap to a huge number.
  if (axis == Along() && !children.empty()) rest += spacing_ * static_cast<float>(children.size() - 1);
  all.min += rest;
  all.preferred += rest;
  return all;
}

void LinearLayout::Arrange(Axis axis, const Children& children) {
  if (axis == Along()) {
    ArrangeAlong(children);
  } else {
    ArrangeAcross(children, axis);
  }
}

void LinearLayout::ArrangeAlong(Children children) {
  if (reversed_) std::reverse(children.begin(), children.end());
  // This measures Placed() again, so the children passed in have to be the same ones for the sums
  // to match.
  LayoutSize wanted = GetLayoutSize(Along());
  // The padding is added back because the wanted sizes include it.
  float inner = Inner(Along()) + Around(Along());
  float left = std::max(0.0f, inner - wanted.preferred);
  // With 300 of room, 200 preferred and 2 shares in total, 100 is left and each share grows by 50.
  float growth = wanted.flexible > 0 ? left / wanted.flexible : 0;
  // How far the children get from min towards preferred: with 150 of room, min 100 and preferred
  // 200 it is 0.5. Below min it stays 0 and the children run past the end. Equal sums give 1,
  // which avoids dividing by zero.
  float generosity = wanted.preferred > wanted.min
                         ? std::clamp((inner - wanted.min) / (wanted.preferred - wanted.min), 0.0f, 1.0f)
                         : 1;
  // Alignment moves the whole row only if no child takes up the free room.
  float place = Before(Along()) + (growth > 0 ? 0 : left * AlignmentShare(Along()));
  for (RectTransform* child : children) {
    LayoutSize one = SizeOf(*child, Along());
    float size = one.min + (one.preferred - one.min) * generosity;
    float slot = size + one.flexible * growth;
    // A controlled child fills its slot. Any other keeps its size and is aligned within the slot.
    if (Controls(Along())) size = slot;
    Put(*child, Along(), place + (slot - size) * AlignmentShare(Along()), size);
    place += slot + spacing_;
  }
}

void LinearLayout::ArrangeAcross(const Children& children, Axis axis) {
  float inner = Inner(axis);
  for (RectTransform* child : children) {
    LayoutSize one = SizeOf(*child, axis);
    bool whole = Controls(axis) ? one.flexible > 0 : Fills(*child, axis);
    // The inner max keeps the limits of the clamp in order when preferred is below min. With min
    // 40 and preferred 60, a room of 100 gives 60 and a room of 30 gives 40.
    float size =
        Controls(axis) ? std::clamp(inner, one.min, std::max(one.min, one.preferred)) : one.preferred;
    if (whole) size = std::max(inner, one.min);
    Put(*child, axis, Before(axis) + (inner - size) * AlignmentShare(axis), size);
  }
}

int GridLayout::Count(Axis axis, int children) const {
  // Rounds up, so that 7 children by 3 make 3 lines.
  auto split = [children](int by) { return (children + by - 1) / by; };
  if (columns_ > 0) return axis == Axis::Horizontal ? columns_ : split(columns_);
  if (rows_ > 0) return axis == Axis::Vertical ? rows_ : split(rows_);
  // A row of n cells has n - 1 gaps; one gap more makes each column cost cell plus gap. With a
  // width of 320, cells of 100 and gaps of 10 that is 330 / 110 = 3. The small addition keeps a
  // rounding error from losing a column that just fits.
  float room = Inner(Axis::Horizontal) + spacing_.x + 0.001f;
  int fitting = std::max(1, static_cast<int>(room / std::max(1.0f, cellSize_.x + spacing_.x)));
  return axis == Axis::Horizontal ? fitting : split(fitting);
}

LayoutSize GridLayout::GetLayoutSize(Axis axis) const {
  int children = static_cast<int>(Placed().size());
  float cell = Of(cellSize_, axis), gap = Of(spacing_, axis);
  auto room = [&](int count) {
    return Around(axis) + std::max(0.0f, (cell + gap) * static_cast<float>(count) - gap);
  };
  // Count would go by the present width here, which is the very thing being asked for. So the
  // minimum is one column and the preferred width comes from the root: 7 children want 3 columns.
  if (axis == Axis::Horizontal && columns_ <= 0 && rows_ <= 0) {
    // As many columns as there is room for; a width of its own would be nearly a square.
    return {room(1), room(static_cast<int>(std::ceil(std::sqrt(static_cast<float>(children)))))};
  }
  return {room(Count(axis, children)), room(Count(axis, children))};
}

void GridLayout::Arrange(Axis axis, const Children& children) {
  int count = static_cast<int>(children.size());
  int columns = Count(Axis::Horizontal, count), rows = Count(Axis::Vertical, count);
  float cell = Of(cellSize_, axis), step = cell + Of(spacing_, axis);
  // Aligned as a block of the cells that are taken.
  int taken = axis == Axis::Horizontal
                  ? (byColumns_ ? (count + rows - 1) / std::max(1, rows) : std::min(columns, count))
                  : (byColumns_ ? std::min(rows, count) : (count + columns - 1) / columns);
  float block = std::max(0.0f, step * static_cast<float>(taken) - Of(spacing_, axis));
  float start = Before(axis) + (Inner(axis) - block) * AlignmentShare(axis);
  const bool isInRows = axis == Axis::Horizontal && !byColumns_;
  // Subtracting 1 before dividing makes a full last row count as full: with 3 columns, 7 children
  // leave 1 in it and 6 leave 3, not 0.
  const int inLastRow = count - (count - 1) / std::max(1, columns) * columns;
  // With 3 columns taken and 1 child in the last row, 2 steps are free, and centring shifts that
  // child by one step.
  const float gapInLastRow =
      isInRows && alignsLastRow_ ? step * static_cast<float>(taken - inLastRow) * AlignmentShare(axis) : 0;
  for (int i = 0; i < count; ++i) {
    // By columns the index runs down a column first: with 2 rows, child 3 lands in column 1, row
    // 1.
    int column = byColumns_ ? i / std::max(1, rows) : i % columns;
    int row = byColumns_ ? i % std::max(1, rows) : i / columns;
    Put(*children[static_cast<size_t>(i)], axis,
        start + step * static_cast<float>(axis == Axis::Horizontal ? column : row) +
            (i >= count - inLastRow ? gapInLastRow : 0),
        cell);
  }
}

}  // namespace engine
