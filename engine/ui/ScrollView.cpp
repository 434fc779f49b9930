/*
 * Scrolls content by drag, wheel, momentum and direct calls, and reckons in the view's own space.
 * Along gives view and content as a Span for one axis, the callers work out a way from it, and
 * Move applies that way to the content. During a drag OnDrag places the content while OnLateUpdate
 * measures velocity_ against last_. After the release MoveAlone uses up that speed, swings back
 * from an edge or looks for a row. The same late update then reports the position and sets the
 * mask's fade.
 */
#include "engine/ui/ScrollView.h"

#include "engine/base/Clock.h"
#include "engine/scene/Describe.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Mask.h"

namespace engine {

DESCRIBE(ScrollView) {
  Field("content", &ScrollView::content);
  Field("viewport", &ScrollView::viewport).Optional();
  Field("horizontal", &ScrollView::horizontal);
  Field("vertical", &ScrollView::vertical);
  Field("movement", &ScrollView::movement);
  Field("inertia", &ScrollView::inertia);
  Field("row", &ScrollView::row);
  Field("outer", &ScrollView::outer).Optional();
  Field("onChange", &ScrollView::onChange);
}

namespace {

constexpr Axis kAxes[] = {Axis::Horizontal, Axis::Vertical};
constexpr float kSpeedKept = 0.135f;       // of the speed after a second
constexpr float kSwingBackSeconds = 0.1f;  // about half of the way
constexpr float kSlow = 200;               // units a second: the next row is the last one
constexpr float kWheelStep = 90;           // units a notch
constexpr float kFade = 20;                // units

float Of(Vector2 pair, Axis axis) {
  return axis == Axis::Horizontal ? pair.x : pair.y;
}

// Past the edge the content follows the finger less and less.
float Stretched(float past, float viewSize) {
  // Grows towards the view's size without reaching it: in a view of 300, a pull of 100 shows as
  // about 46 and one of 300 as about 106.
  float share = 1 - 1 / (std::abs(past) * 0.55f / std::max(viewSize, 1.0f) + 1);
  return std::copysign(share * viewSize, past);
}

// A spring that doesn't swing over its target; gives the new distance to it.
float SwingBack(float distance, float& speed, float seconds) {
  float pull = 2 / kSwingBackSeconds, x = pull * seconds;
  // Close to e to the power of -x, and it stays between 0 and 1 however long the frame was.
  float fading = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  float change = (speed + pull * distance) * seconds;
  speed = (speed - pull * change) * fading;
  float after = (distance + change) * fading;
  // Close to the target or beyond it the swing ends at 0 without speed, instead of creeping on or
  // turning round.
  if (std::abs(after) > 0.1f && (after > 0) == (distance > 0)) return after;
  speed = 0;
  return 0;
}

}  // namespace

float ScrollView::Span::WayBack() const {
  // Along makes the content at least as large as the view, so it can be past one edge at most. In
  // a view from 0 to 300, content from 20 to 520 gives -20, and content from -250 to 250 gives 50.
  if (min > viewMin) return viewMin - min;
  return std::max(0.0f, viewMin + viewSize - (min + size));
}

const RectTransform& ScrollView::View() const {
  return viewport ? *viewport : *RectTransform::Of(*this);
}

ScrollView::Span ScrollView::Along(Axis axis) const {
  Rect view = View().GetRect(), inner = content->RectIn(View());
  Span span = {Of(view.Min(), axis), Of(view.Size(), axis), Of(inner.Min(), axis), Of(inner.Size(), axis)};
  // The free room is shared out by the content's pivot. With the pivot at the top, 200 in a view
  // of 300 get 100 more below, so the content rests at the upper edge and nothing counts as
  // hidden.
  if (span.size < span.viewSize) {
    span.min -= (span.viewSize - span.size) * Of(content->Pivot(), axis);
    span.size = span.viewSize;
  }
  return span;
}

float ScrollView::Position(Axis axis) const {
  float whenAllFits = axis == Axis::Vertical ? 1 : 0;
  if (!content) return whenAllFits;
  Span span = Along(axis);
  // Nothing hidden would mean a division by 0.
  return span.Hidden() > 0.01f ? (span.viewMin - span.min) / span.Hidden() : whenAllFits;
}

void ScrollView::SetPosition(Axis axis, float position) {
  if (!content) return;
  Span span = Along(axis);
  Move(axis, span.viewMin - position * span.Hidden() - span.min);
}

void ScrollView::Move(Axis axis, float way) {
  if (way == 0) return;
  Vector3 movement = axis == Axis::Horizontal ? Vector3{way, 0} : Vector3{0, way};
  // Directly under the view the way can be added as it is. Under another parent it is turned into
  // world space first.
  if (content->ParentRect() == &View()) {
    content->SetAnchoredPosition(content->AnchoredPosition() + movement.XY());
  } else {
    content->SetPosition(content->Position() + TransformDirection(View().LocalToWorld(), movement));
  }
}

void ScrollView::ScrollTo(const RectTransform& element) {
  if (!content) return;
  Rect view = View().GetRect(), wanted = element.RectIn(View());
  for (Axis axis : kAxes) {
    if (!Scrolls(axis)) continue;
    // How far the element sticks out at the lower or left end, then at the upper or right one,
    // which wins if both do. In a view from 0 to 300, an element from -40 to 60 moves by 40, one
    // from 280 to 350 by -50.
    float under = Of(view.Min(), axis) - Of(wanted.Min(), axis);
    float over = Of(wanted.Min() + wanted.Size(), axis) - Of(view.Min() + view.Size(), axis);
    Move(axis, over > 0 ? -over : std::max(0.0f, under));
    velocity_[static_cast<int>(axis)] = 0;
  }
}

ScrollView* ScrollView::OuterAlong(Axis axis) const {
  // An outer view that is set is taken whatever its axes are. Its own OnDragBegin passes the drag
  // on if it doesn't scroll this way either.
  if (outer) return outer.Get();
  Object* parent = Owner()->Parent();
  ScrollView* around = parent ? parent->GetInParents<ScrollView>() : nullptr;
  return !around || around->Scrolls(axis) ? around : around->OuterAlong(axis);
}

std::optional<Vector2> ScrollView::PointIn(const PointerEvent& event) const {
  const Canvas* canvas = View().GetCanvas();
  return canvas ? canvas->ScreenToLocal(event.Position(), View()) : std::nullopt;
}

void ScrollView::OnDragBegin(const PointerEvent& event) {
  Vector2 way = event.Position() - event.PressPosition();
  Axis axis = std::abs(way.x) > std::abs(way.y) ? Axis::Horizontal : Axis::Vertical;
  // If no other view is found, the drag stays here and OnDrag moves the axes that do scroll.
  if (ScrollView* other = Scrolls(axis) ? nullptr : OuterAlong(axis)) {
    event.SetDragTarget(other->Owner());
    other->OnDragBegin(event);
    return;
  }
  std::optional<Vector2> point = PointIn(event);
  if (!content || !point) return;
  dragged_ = true;
  grabbed_ = *point;
  StopMovement();
  // last_ starts here too, so that the first speed isn't measured from an older place.
  for (Axis each : kAxes) atGrab_[static_cast<int>(each)] = last_[static_cast<int>(each)] = Along(each).min;
}

void ScrollView::OnDrag(const PointerEvent& event) {
  std::optional<Vector2> point = PointIn(event);
  if (!dragged_ || !content || !point) return;
  for (Axis axis : kAxes) {
    if (!Scrolls(axis)) continue;
    Span span = Along(axis);
    float before = span.min;
    // Reckoned from the grab and not from the last event, so that the stretching doesn't add up.
    // At 100 past the edge of a view of 300, back is -100: that leads to the edge, and Stretched
    // lets the content out again by about 46.
    span.min = atGrab_[static_cast<int>(axis)] + Of(*point - grabbed_, axis);
    float back = movement == Movement::Free ? 0 : span.WayBack();
    span.min += back;
    if (movement == Movement::Elastic) span.min -= Stretched(back, span.viewSize);
    Move(axis, span.min - before);
  }
}

void ScrollView::OnDragEnd(const PointerEvent&) {
  dragged_ = false;
}

void ScrollView::OnPointerWheel(const PointerEvent& event) {
  if (!content) return;
  Axis axis = vertical ? Axis::Vertical : Axis::Horizontal;
  if (!Scrolls(axis)) return;
  StopMovement();
  // A notch covers a whole row where rows are higher than the usual step.
  Move(axis, event.Wheel() * (axis == Axis::Vertical ? -std::max(kWheelStep, row) : kWheelStep));
  if (movement != Movement::Free) Move(axis, Along(axis).WayBack());
}

void ScrollView::OnLateUpdate() {
  float seconds = Clock::UnscaledDelta();
  if (!content || seconds <= 0) return;
  const PointerEvent& pointer = PointerInput::Current();
  if (!dragged_ && pointer.IsPressed() && pointer.DragTarget() == Owner())
    StopMovement();  // held by a finger
  for (Axis axis : kAxes) {
    if (!Scrolls(axis)) continue;
    int i = static_cast<int>(axis);
    if (dragged_) {
      float speed = (Along(axis).min - last_[i]) / seconds;
      // Takes over about a sixth of the new speed at 60 frames a second, so that a single uneven
      // frame doesn't decide the throw.
      velocity_[i] = inertia ? Lerp(velocity_[i], speed, seconds * 10) : 0;
    } else {
      MoveAlone(axis, seconds);
    }
    last_[i] = Along(axis).min;
  }
  TellChange();
  FadeEdges();
}

void ScrollView::FadeEdges() const {
  auto* mask = View().Get<Mask>();
  if (!mask) return;
  auto fade = [this](Axis axis, float hidden, float viewSize) {
    // Grows with what is hidden: 8 units give a fade of 8, and the limit is 20, or a quarter of a
    // view smaller than 80.
    return Scrolls(axis) ? std::clamp(hidden, 0.0f, std::min(kFade, viewSize / 4)) : 0;
  };
  const Span x = Along(Axis::Horizontal), y = Along(Axis::Vertical);
  mask->fade = {.left = fade(Axis::Horizontal, x.viewMin - x.min, x.viewSize),
                .right = fade(Axis::Horizontal, x.min + x.size - x.viewMin - x.viewSize, x.viewSize),
                .bottom = fade(Axis::Vertical, y.viewMin - y.min, y.viewSize),
                .top = fade(Axis::Vertical, y.min + y.size - y.viewMin - y.viewSize, y.viewSize)};
}

void ScrollView::MoveAlone(Axis axis, float seconds) {
  float& speed = velocity_[static_cast<int>(axis)];
  float back = movement == Movement::Free ? 0 : Along(axis).WayBack();
  if (movement == Movement::Elastic && back != 0) {
    // SwingBack wants the distance from the edge, which is the way back with its sign turned. If
    // back is -20 and 15 remain after this frame, the content moves by -5.
    Move(axis, back + SwingBack(-back, speed, seconds));
    return;
  }
  // A power of the time, so that the slowing is the same at any frame rate.
  speed = inertia ? speed * std::pow(kSpeedKept, seconds) : 0;
  const bool findsRow = row > 0 && axis == Axis::Vertical && std::abs(speed) < kSlow;
  if (findsRow || std::abs(speed) < 1) speed = 0;
  Move(axis, findsRow ? WayToRow() * std::min(seconds / kSwingBackSeconds, 1.0f) : speed * seconds);
  if (movement == Movement::Clamped) Move(axis, Along(axis).WayBack());
}

// The end of the content is a place to rest too.
float ScrollView::WayToRow() const {
  const Span span = Along(Axis::Vertical);
  // With rows of 100, 130 hidden above and 150 hidden in all, the nearest row is 30 back and the
  // end 20 further on, so the end is taken.
  const float above = span.min + span.Hidden() - span.viewMin, way = std::round(above / row) * row - above,
              toEnd = span.Hidden() - above;
  const float shorter = std::abs(way) < toEnd ? way : toEnd;
  return std::abs(shorter) > 0.1f ? shorter : 0;
}

void ScrollView::TellChange() {
  Vector2 now = {HorizontalPosition(), VerticalPosition()};
  // The first call just stores the position and raises nothing.
  if (told_ && told_->x == now.x && told_->y == now.y) return;
  bool first = !told_;
  told_ = now;
  if (!first) onChange.Raise(now);
}

void ScrollView::OnDisable() {
  dragged_ = false;
  StopMovement();
}

}  // namespace engine
