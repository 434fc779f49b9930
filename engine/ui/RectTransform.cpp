/*
 * Works out the size and place of a rectangle from its anchors, pivot, position and size delta,
 * one axis at a time and only when read. Size brings the parent up to date first, lets the
 * parent's layout group arrange its children, and then FindSize applies a fitter or an aspect. The
 * results stay in a Side for each axis, whose flags tell what is still valid. Setters and tree
 * changes clear these flags through Outdate, here and in the children that relied on them, and the
 * next read computes them again.
 */
#include "engine/ui/RectTransform.h"

#include "engine/scene/Describe.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasContent.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Mask.h"

namespace engine {

DESCRIBE(RectTransform) {
  Field("anchorMin", &RectTransform::AnchorMin, &RectTransform::SetAnchorMin);
  Field("anchorMax", &RectTransform::AnchorMax, &RectTransform::SetAnchorMax);
  Field("pivot", &RectTransform::Pivot, &RectTransform::SetPivot);
  Field("anchoredPosition", &RectTransform::AnchoredPosition3D, &RectTransform::SetAnchoredPosition3D);
  Field("sizeDelta", &RectTransform::SizeDelta, &RectTransform::SetSizeDelta);
}

namespace {

float& Along(Vector2& pair, Axis axis) {
  return axis == Axis::Horizontal ? pair.x : pair.y;
}
float Along(const Vector2& pair, Axis axis) {
  return axis == Axis::Horizontal ? pair.x : pair.y;
}

constexpr Axis kAxes[] = {Axis::Horizontal, Axis::Vertical};

bool Same(const Vector2& a, const Vector2& b) {
  return a.x == b.x && a.y == b.y;
}

}  // namespace

RectTransform* RectTransform::Of(const Object* object) {
  Transform* place = object ? object->GetTransform() : nullptr;
  // The type must match exactly; a plain Transform gives null.
  return place && typeid(*place) == typeid(RectTransform) ? static_cast<RectTransform*>(place) : nullptr;
}

RectTransform* RectTransform::Of(const Component& component) {
  // May change the object: a component whose owner has no RectTransform gets one added.
  if (RectTransform* rect = Of(component.Owner())) return rect;
  return component.Owner()->Add<RectTransform>();
}

RectTransform* RectTransform::ParentRect() const {
  return Owner() ? Of(Owner()->Parent()) : nullptr;
}

Canvas* RectTransform::GetCanvas() const {
  for (const Object* object = Owner(); object; object = object->Parent()) {
    const RectTransform* rect = Of(object);
    if (rect && rect->GetParts().canvas) return rect->parts_.canvas;
  }
  return nullptr;
}

const RectTransform::Parts& RectTransform::GetParts() const {
  // Kept until OnStructureChanged clears known.
  if (parts_.known || !Owner()) return parts_;
  parts_ = {};
  parts_.known = true;
  for (const auto& component : Owner()->Components()) {
    if (!component->IsAlive() || component.get() == this) continue;
    // Puts the component into the slot if that is free and the type fits, and tells whether it is
    // the one there. The first of a type wins.
    auto take = [&]<typename T>(T*& slot) {
      if (!slot) slot = dynamic_cast<T*>(component.get());
      return slot == component.get();
    };
    // A canvas counts even when disabled, the other parts only when enabled.
    if (take(parts_.canvas) || !component->IsEnabled()) continue;
    // Collected apart from the slots, because a layout group is both a size source and a part.
    if (auto* size = dynamic_cast<const ILayoutSize*>(component.get())) parts_.sizes.push_back(size);
    take(parts_.graphic) || take(parts_.layout) || take(parts_.mask) || take(parts_.group) ||
        take(parts_.element) || take(parts_.fitter) || take(parts_.aspect);
  }
  return parts_;
}

Vector2 RectTransform::AnchorMin() const {
  Update();
  return anchorMin_;
}

Vector2 RectTransform::AnchorMax() const {
  Update();
  return anchorMax_;
}

Vector3 RectTransform::AnchoredPosition3D() const {
  Update();
  return anchoredPosition_;
}

Vector2 RectTransform::SizeDelta() const {
  Update();
  return sizeDelta_;
}

void RectTransform::SetAnchors(const Vector2& min, const Vector2& max) {
  if (Same(min, anchorMin_) && Same(max, anchorMax_)) return;
  anchorMin_ = min;
  anchorMax_ = max;
  // fills notes that Place has replaced stretched anchors. Anchors set here take the place of
  // those, so the note no longer holds.
  for (Axis axis : kAxes) At(axis).fills = false;
  Resized();
}

void RectTransform::SetPivot(const Vector2& pivot) {
  if (Same(pivot, pivot_)) return;
  pivot_ = pivot;
  Resized();
}

void RectTransform::SetAnchoredPosition(const Vector2& position) {
  SetAnchoredPosition3D({position, anchoredPosition_.z});
}

void RectTransform::SetAnchoredPosition3D(const Vector3& position) {
  // A new place leaves the sizes valid and doesn't make the parent's group arrange again.
  if (Same(position.XY(), anchoredPosition_.XY()) && position.z == anchoredPosition_.z) return;
  anchoredPosition_ = position;
  Moved();
}

void RectTransform::SetSizeDelta(const Vector2& size) {
  if (Same(size, sizeDelta_)) return;
  sizeDelta_ = size;
  Resized();
}

Vector2 RectTransform::OffsetMin() const {
  return AnchoredPosition() - SizeDelta() * pivot_;
}

Vector2 RectTransform::OffsetMax() const {
  return AnchoredPosition() + SizeDelta() * (Vector2{1, 1} - pivot_);
}

void RectTransform::SetOffsetMin(const Vector2& offset) {
  // Moves one edge and keeps the opposite one. With pivot 0.5, position 20 and size delta 100 the
  // offsets are -30 and 70; setting the lower one to -40 gives growth 10, position 15 and delta
  // 110, so the upper one stays 70.
  Vector2 growth = OffsetMin() - offset;
  SetAnchoredPosition(AnchoredPosition() - growth * (Vector2{1, 1} - pivot_));
  SetSizeDelta(sizeDelta_ + growth);
}

void RectTransform::SetOffsetMax(const Vector2& offset) {
  Vector2 growth = offset - OffsetMax();
  SetAnchoredPosition(AnchoredPosition() + growth * pivot_);
  SetSizeDelta(sizeDelta_ + growth);
}

Rect RectTransform::GetRect() const {
  Vector2 size = {Width(), Height()};
  return {-pivot_.x * size.x, -pivot_.y * size.y, size.x, size.y};
}

void RectTransform::SetWidth(float width) {
  // Changes the delta by the difference, which also works with stretched anchors: a parent of 300
  // and a delta of -20 give 280, and a width of 200 then needs -100. SizeDelta() is evaluated
  // first and brings sizeDelta_.y up to date.
  SetSizeDelta({SizeDelta().x + width - Width(), sizeDelta_.y});
}

void RectTransform::SetHeight(float height) {
  SetSizeDelta({SizeDelta().x, sizeDelta_.y + height - Height()});
}

Rect RectTransform::RectIn(const Transform& space) const {
  Rect rect = GetRect();
  Matrix matrix = &space == this ? Matrix(1) : space.WorldToLocal() * LocalToWorld();
  Bounds bounds;
  // All four corners are needed, since a rotation can make any of them the outermost.
  bounds.min = bounds.max = TransformPoint(matrix, {rect.x, rect.y});
  for (Vector2 corner : {Vector2{rect.Right(), rect.y}, {rect.x, rect.Top()}, {rect.Right(), rect.Top()}}) {
    bounds.Include(TransformPoint(matrix, corner));
  }
  return {bounds.min.x, bounds.min.y, bounds.Size().x, bounds.Size().y};
}

Vector3 RectTransform::WorldCenter() const {
  return ToWorld(GetRect().Center());
}

Vector2 RectTransform::AnchorPoint() const {
  const RectTransform* parent = ParentRect();
  if (!parent) return {};
  Rect area = parent->GetRect();
  // With anchors 0 and 0.5, pivot 0.5 and a parent from -150 to 150 this is -150 + 300 * 0.25 =
  // -75. Without a parent it is zero.
  return area.Min() + area.Size() * (anchorMin_ + (anchorMax_ - anchorMin_) * pivot_);
}

Vector3 RectTransform::ComputedPosition() const {
  Update();
  return anchoredPosition_ + AnchorPoint();
}

void RectTransform::SetLocalPosition(const Vector3& position) {
  // A pending layout has to run first, or it would later replace the anchors and the position set
  // here.
  Update();
  SetAnchoredPosition3D(position - AnchorPoint());
}

// Layout. Nothing is done before somebody reads a size or place: then whatever it depends on comes first.
// Widths never wait for heights, except where a component keeps proportions.

void RectTransform::Update() const {
  Size(Axis::Horizontal);
  Size(Axis::Vertical);
}

float RectTransform::Size(Axis axis) const {
  Side& side = At(axis);
  // A read that comes back while this size is being found gets the last known one instead of
  // recursing without end.
  if (side.sized || side.busy || !Owner()) return side.size;
  side.busy = true;
  if (const RectTransform* parent = ParentRect()) {
    parent->Size(axis);
    // Tells the parent that a child relies on its size; OutdateChildren visits the children only
    // then.
    parent->At(axis).childSized = true;
    // Must come before FindSize, which reads the anchors and size delta that Place writes.
    if (Arranger()) parent->Arrange(axis);
  }
  side.size = FindSize(axis);
  side.sized = true;
  side.busy = false;
  return side.size;
}

float RectTransform::FindSize(Axis axis) const {
  const Parts& parts = GetParts();
  if (parts.canvas) parts.canvas->Fit();
  const RectTransform* parent = ParentRect();
  float span = parent ? parent->At(axis).size * (Along(anchorMax_, axis) - Along(anchorMin_, axis)) : 0;
  float size = span + Along(sizeDelta_, axis);
  // A fitter goes before an aspect. Without either, the anchors and the delta decide.
  SizeFitter::Fit fit = parts.fitter ? parts.fitter->Along(axis) : SizeFitter::Fit::None;
  if (fit != SizeFitter::Fit::None) {
    LayoutSize wanted = WantedSize(axis);
    size = fit == SizeFitter::Fit::Min ? wanted.min : wanted.preferred;
  } else if (parts.aspect && parts.aspect->Gives(axis)) {
    size = parts.aspect->SizeAlong(axis);
  } else {
    return size;
  }
  // Written back so that span plus delta stays the size: a span of 200 and a wanted 260 leave a
  // delta of 60.
  Along(const_cast<RectTransform*>(this)->sizeDelta_, axis) = size - span;
  return size;
}

LayoutSize RectTransform::WantedSize(Axis axis) const {
  Side& side = At(axis);
  if (side.measured) return side.wanted;
  side.wanted = {};
  for (const ILayoutSize* one : GetParts().sizes) {
    // The largest wish wins for each value. The element may then override it, and preferred is
    // raised to min: 120 and 80 become 120 and 120.
    LayoutSize size = one->GetLayoutSize(axis);
    side.wanted.min = std::max(side.wanted.min, size.min);
    side.wanted.preferred = std::max(side.wanted.preferred, size.preferred);
    side.wanted.flexible = std::max(side.wanted.flexible, size.flexible);
  }
  if (parts_.element) side.wanted = parts_.element->Over(side.wanted, axis);
  side.wanted.preferred = std::max(side.wanted.min, side.wanted.preferred);
  side.measured = true;
  return side.wanted;
}

LayoutGroup* RectTransform::Arranger() const {
  const RectTransform* parent = ParentRect();
  // An inactive child, or one whose element ignores the layout, keeps its own place.
  if (!parent || !parent->GetParts().layout || !Owner()->IsActiveSelf()) return nullptr;
  const LayoutElement* element = GetParts().element;
  return element && element->IgnoresLayout() ? nullptr : parent->parts_.layout;
}

void RectTransform::Arrange(Axis axis) const {
  Side& side = At(axis);
  if (side.arranged) return;
  // Set before the call, because the group reads sizes of children, and these come back here
  // through Size.
  side.arranged = true;
  parts_.layout->Arrange(axis, parts_.layout->Placed());
}

void RectTransform::Place(Axis axis, float fromStart, float size) {
  bool horizontal = axis == Axis::Horizontal;
  float pivot = Along(pivot_, axis), anchor = horizontal ? 0 : 1;
  // Vertical places count down from the upper edge: fromStart 10, size 40 and pivot 0.5 give -30.
  float position = horizontal ? fromStart + pivot * size : -fromStart - (1 - pivot) * size;
  // Noted before the anchors are made equal, and kept by later layouts, which find them equal
  // already.
  At(axis).fills |= Along(anchorMin_, axis) != Along(anchorMax_, axis);
  Along(anchorMin_, axis) = Along(anchorMax_, axis) = anchor;
  Along(sizeDelta_, axis) = size;
  (horizontal ? anchoredPosition_.x : anchoredPosition_.y) = position;
  // Not Resized, which would make the parent outdate the layout that it is just doing.
  Outdate(axis);
  Moved();
}

void RectTransform::Outdate(Axis axis) const {
  Side& side = At(axis);
  // Already outdated, so there is nothing to pass on. This also ends the mutual calls between
  // width and height below.
  if (!side.sized) return;
  side.sized = false;
  Moved();
  OutdateChildren(axis);
  if (axis == Axis::Horizontal) {  // texts get higher when they get narrower
    At(Axis::Vertical).measured = false;
    Outdate(Axis::Vertical);
  } else if (parts_.aspect && parts_.aspect->Gives(Axis::Horizontal)) {
    // Here the width follows from the height, so it goes too.
    Outdate(Axis::Horizontal);
  }
}

void RectTransform::OutdateChildren(Axis axis) const {
  At(axis).arranged = false;
  if (!std::exchange(At(axis).childSized, false)) return;
  for (int i = 0; i < Owner()->ChildCount(); ++i) {
    if (RectTransform* child = Of(Owner()->Child(i))) child->Outdate(axis);
  }
}

void RectTransform::Resized() {
  for (Axis axis : kAxes) Outdate(axis);
  Moved();
  // A new size or pivot shifts the neighbours in a group, so the whole group is arranged again.
  if (Arranger()) ParentRect()->RebuildNow();
}

void RectTransform::MarkLayout() {
  if (!Owner()) return;
  for (Axis axis : kAxes) {
    At(axis).measured = false;
    // Other wishes change its own size only through a fitter or an aspect. GetParts comes first,
    // so that parts_ is current for the second test.
    if (GetParts().fitter || parts_.aspect) Outdate(axis);
  }
  // Climbs through nested groups, since RebuildNow calls MarkLayout on the parent.
  if (Arranger()) ParentRect()->RebuildNow();
}

void RectTransform::RebuildNow() {
  // Only clears flags; the arranging itself waits for the next read.
  for (Axis axis : kAxes) OutdateChildren(axis);
  MarkLayout();
}

void RectTransform::OnParentChanged() {
  CanvasContent::NoteTreeChange();
  for (Axis axis : kAxes) Outdate(axis);
}

void RectTransform::OnStructureChanged() {
  // Forgotten before RebuildNow, which looks the parts up again and must find the new ones.
  parts_.known = false;
  CanvasContent::NoteTreeChange();
  RebuildNow();
  if (Canvas* canvas = GetCanvas()) canvas->MarkStructure();
}

}  // namespace engine
