/*
 * Turns reports of pointer moves, presses, releases and wheel turns into calls on components.
 * Reports wait in the queue of one of two PointerState objects until the Input step of the frame,
 * where Process handles them in order. The object under the pixel is sought in the UI first and
 * then in the world, and the search climbs from it to the nearest ancestor that handles the kind
 * of event. Between reports a PointerState remembers who was entered, pressed and dragged, so that
 * later reports can find them again.
 */
#include "engine/ui/Pointer.h"

#include "engine/base/Log.h"
#include "engine/input/Gestures.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Frame.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventTrigger.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/SecondFinger.h"
#include "engine/ui/Selectable.h"

namespace engine {

// Copies of an event share one of these, so a kept copy shows later changes until Release gives
// the PointerState a new one.
struct PointerEvent::Data {
  Vector2 pressPosition, position, movement;
  float wheel = 0;
  bool isPressed = false, isDragging = false, isCancelled = false;
  Ref<Object> pressed, dragTarget;
};

PointerEvent::PointerEvent() : data_(std::make_shared<Data>()) {}
Vector2 PointerEvent::PressPosition() const {
  return data_->pressPosition;
}
Vector2 PointerEvent::Position() const {
  return data_->position;
}
Vector2 PointerEvent::Movement() const {
  return data_->movement;
}
float PointerEvent::Wheel() const {
  return data_->wheel;
}
bool PointerEvent::IsPressed() const {
  return data_->isPressed;
}
bool PointerEvent::IsDragging() const {
  return data_->isDragging;
}
bool PointerEvent::IsCancelled() const {
  return data_->isCancelled;
}
// Looked up anew at each call, so the answer can change within one event when a handler moves or
// hides something.
Object* PointerEvent::Under() const {
  return PointerInput::ObjectAt(data_->position);
}
Object* PointerEvent::Pressed() const {
  return data_->pressed.Get();
}
Object* PointerEvent::DragTarget() const {
  return data_->dragTarget.Get();
}
// Const because handlers get a const event; the target is written to the shared data, where the
// next drag message reads it.
void PointerEvent::SetDragTarget(Object* target) const {
  data_->dragTarget = target;
}

namespace {

template <typename Handler>
using Call = void (Handler::*)(const PointerEvent&);

template <typename Handler>
Handler* AsHandler(Component& component) {
  // A disabled component counts as no handler, so the search goes on to its ancestors. An
  // EventTrigger counts only for the kinds that it hears.
  if (!component.IsAlive() || !component.IsActiveAndEnabled()) return nullptr;
  auto* handler = dynamic_cast<Handler*>(&component);
  auto* trigger = handler ? dynamic_cast<EventTrigger*>(&component) : nullptr;
  return trigger && !trigger->Hears(typeid(Handler)) ? nullptr : handler;
}

template <typename Handler>
bool Handles(const Object& object) {
  for (const auto& component : object.Components()) {
    if (AsHandler<Handler>(*component)) return true;
  }
  return false;
}

// Starts with the object itself. With several kinds, handling one of them is enough; null when
// nobody up to the root does.
template <typename... Handlers>
Object* FindHandler(Object* from) {
  while (from && !(Handles<Handlers>(*from) || ...)) from = from->Parent();
  return from;
}

template <typename Handler>
void Send(Object* target, Call<Handler> call, const PointerEvent& event) {
  if (!target) return;
  // A toggle has flipped before a component beside it reads its state.
  std::vector<Ref<Component>> widgets, others;
  for (const auto& component : target->Components()) {
    if (!AsHandler<Handler>(*component)) continue;
    (dynamic_cast<Selectable*>(component.get()) ? widgets : others).push_back(component.get());
  }
  // The list is complete before the first call, because a handler may add or remove components.
  // Each one is tested again below, so one that an earlier handler disabled gets nothing.
  widgets.insert(widgets.end(), others.begin(), others.end());
  for (const Ref<Component>& component : widgets) {
    if (!component) continue;
    if (auto* handler = AsHandler<Handler>(*component)) {
      Guarded(target->name, [&] { (handler->*call)(event); });
    }
  }
}

struct Report {
  enum class Kind { Move, Press, Release, Wheel, Cancel } kind;
  Vector2 pixel;
  float notches = 0;
};

}  // namespace

// One pointer: the mouse, or a finger.
class PointerState {
 public:
  explicit PointerState(bool onlyClicks) : onlyClicks_(onlyClicks) {}

  void Add(const Report& report) { reports_.push_back(report); }
  const PointerEvent& Event() const { return event_; }

  void Process() {
    Now().movement = {};
    Now().wheel = 0;
    // Who is hidden in mid-press gets no click, even if it is back by the end.
    if (clicked_ && !clicked_->IsActiveInHierarchy()) clicked_ = nullptr;
    // The queue is emptied first: what a handler reports during the loop waits for the next frame
    // and doesn't change the vector being walked.
    for (const Report& report : std::exchange(reports_, {})) Handle(report);
    if (moved_) Follow();
  }

 private:
  using Data = PointerEvent::Data;
  Data& Now() const { return *event_.data_; }

  void Handle(const Report& report) {
    using Kind = Report::Kind;
    // A cancel carries no place, and its zero pixel would count as a movement to the corner.
    if (report.kind != Kind::Cancel) MoveTo(report.pixel);
    if (report.kind == Kind::Move) return;  // the movements of a frame count as one
    // Movement is settled before the press changes. A release beyond the tap distance thus begins
    // the drag first and can't become a click.
    if (moved_) Follow();
    if (report.kind == Kind::Press) Press();
    if (report.kind == Kind::Release) Release(true);
    if (report.kind == Kind::Cancel) Release(false);
    if (report.kind == Kind::Wheel) {
      Now().wheel = report.notches;
      Send(FindHandler<IPointerWheel>(event_.Under()), &IPointerWheel::OnPointerWheel, event_);
    }
  }

  void MoveTo(Vector2 pixel) {
    Vector2 way = pixel - Now().position;
    if (way.x == 0 && way.y == 0) return;
    Now().position = pixel;
    // Adds up over the frame: moves from x 100 to 104 and then to 110 give one OnDrag with a
    // movement of 10.
    Now().movement += way;
    moved_ = true;
  }

  void Follow() {
    moved_ = false;
    Enter(event_.Under());
    if (!Now().isPressed) return;
    if (!Now().isDragging) {
      // Measured straight from the press, and only until the drag begins; after that, movements
      // back inside the distance are sent too. The movement that crosses it sends both OnDragBegin
      // and OnDrag.
      if ((Now().position - Now().pressPosition).Length() <= Fingers::kTapMovement) return;
      BeginDrag();
    }
    Send(event_.DragTarget(), &IDrag::OnDrag, event_);
  }

  void Enter(Object* under) {
    if (onlyClicks_) return;
    // Enter and exit are tracked apart, since an object may handle just one of them. Moving
    // between two children of the same handler finds that handler again and sends nothing.
    Object* entered = FindHandler<IPointerEnter>(under);
    Object* exited = FindHandler<IPointerExit>(under);
    if (exited_ != exited) {
      Object* before = exited_.Get();
      exited_ = exited;
      Send(before, &IPointerExit::OnPointerExit, event_);
    }
    if (entered_ != entered) {
      entered_ = entered;
      Send(entered, &IPointerEnter::OnPointerEnter, event_);
    }
  }

  void Press() {
    // A second press without a release ends the first one as cancelled, so its up and drag end
    // aren't lost.
    if (Now().isPressed) Release(false);
    Now().pressPosition = Now().position;
    Now().isPressed = true;
    Now().isCancelled = false;
    Object* under = event_.Under();
    // What lies below may have changed without a movement, so entering is checked here too.
    Enter(under);
    Now().pressed = under;
    clicked_ = FindHandler<IPointerClick>(under);
    if (clicked_ && !CanvasGroup::AllowsInteraction(*clicked_)) clicked_ = nullptr;
    if (clicked_) grip_ = clicked_->GetTransform()->ToLocal({Now().position.x, Now().position.y, 0});
    if (onlyClicks_) return;
    // One object gets the whole drag, even if it handles only one of the three kinds. Set before
    // OnPointerDown, so that its handler can choose another target.
    Now().dragTarget = FindHandler<IDrag, IDragBegin, IDragEnd>(under);
    released_ = FindHandler<IPointerUp>(under);
    Send(FindHandler<IPointerDown>(under), &IPointerDown::OnPointerDown, event_);
  }

  void BeginDrag() {
    Now().isDragging = true;
    clicked_ = nullptr;
    if (!event_.DragTarget()) return;
    // The drag takes the press away from the object that waits for the up, so that one gets it
    // now. If it is the drag target itself, it waits for the release.
    if (released_ && released_ != event_.DragTarget()) SendUp();
    Send(event_.DragTarget(), &IDragBegin::OnDragBegin, event_);
  }

  // Forgotten before the call, so one press sends at most one up.
  void SendUp() { Send(std::exchange(released_, nullptr).Get(), &IPointerUp::OnPointerUp, event_); }

  // Also when it has moved on below the finger, as menus do while they appear.
  bool IsStillHeld(const Object& object) const {
    if (FindHandler<IPointerClick>(event_.Under()) == &object) return true;
    const auto* canvas = object.GetInParents<Canvas>();
    if (!canvas || canvas->Outermost()->GetPlace() != Canvas::Place::Screen) return false;
    const Vector3 grip = object.GetTransform()->ToWorld(grip_);
    // Follows the pressed point of the object. If a button pressed at (200, 100) slides up by 40
    // under a resting finger, the point to test is (200, 140), and the button must be in front
    // there.
    const Vector2 held = Vector2{grip.x, grip.y} + Now().position - Now().pressPosition;
    return FindHandler<IPointerClick>(PointerInput::ObjectAt(held)) == &object;
  }

  void Release(bool mayClick) {
    if (!Now().isPressed) return;
    // Cleared before the handlers run: they see a press that is over, while IsDragging stays true
    // until OnDragEnd has been sent.
    Now().isPressed = false;
    Now().isCancelled = !mayClick;
    Ref<Object> clicked = std::exchange(clicked_, nullptr);
    // Decided before anything reacts, so that a tap reaches one object even if that one makes room for
    // another.
    bool clicks = mayClick && clicked && clicked->IsActiveInHierarchy() &&
                  CanvasGroup::AllowsInteraction(*clicked) && IsStillHeld(*clicked);
    SendUp();
    if (clicks) Send(clicked.Get(), &IPointerClick::OnPointerClick, event_);
    if (Now().isDragging) Send(event_.DragTarget(), &IDragEnd::OnDragEnd, event_);
    Now().isDragging = false;
    event_ =
        PointerEvent(std::make_shared<Data>(Now()));  // what somebody keeps of this press stays as it ended
  }

  const bool onlyClicks_;
  PointerEvent event_;
  std::vector<Report> reports_;
  bool moved_ = false;
  Ref<Object> entered_, exited_;    // where the pointer is
  Ref<Object> released_, clicked_;  // who waits for the end of the press
  Vector3 grip_;                    // where the one to be clicked was pressed, in its own space
};

namespace {

PointerState& Pointer() {
  static PointerState pointer(false);
  return pointer;
}

PointerState& OtherFinger() {
  static PointerState finger(true);
  return finger;
}

Object* FindInWorld(Vector2 pixel) {
  std::vector<Camera*> cameras = Camera::Enabled();
  // The last camera in the list is asked first, and its hit wins even if another camera has a
  // nearer one. Cameras that draw into a target have no place on the screen and are skipped.
  for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
    if ((*camera)->target || !(*camera)->PixelRect().Contains(pixel)) continue;
    uint32_t layers = Physics::DefaultLayers() & (*camera)->layers;
    auto hit = Physics::Raycast((*camera)->ScreenToRay(pixel), Physics::kEndless, layers);
    if (hit) return hit->HitObject();
  }
  return nullptr;
}

const FrameHook hook(FrameStep::Input, [] {
  // Within a frame, all of the main pointer's reports come before those of the other finger,
  // whatever order they arrived in.
  Pointer().Process();
  OtherFinger().Process();
});

}  // namespace

namespace PointerInput {

void Move(Vector2 pixel) {
  Pointer().Add({Report::Kind::Move, pixel});
}
void Press(Vector2 pixel) {
  Pointer().Add({Report::Kind::Press, pixel});
}
void Release(Vector2 pixel) {
  Pointer().Add({Report::Kind::Release, pixel});
}
void Wheel(Vector2 pixel, float notches) {
  Pointer().Add({Report::Kind::Wheel, pixel, notches});
}
void Cancel() {
  for (PointerState* finger : {&Pointer(), &OtherFinger()}) finger->Add({Report::Kind::Cancel, {}});
}

const PointerEvent& Current() {
  // The reference moves on to the next press when Release exchanges the event; only a copy stays
  // with the old one.
  return Pointer().Event();
}

bool IsOverUI(Vector2 pixel) {
  return Canvas::GraphicAt(pixel) != nullptr;
}

Object* ObjectAt(Vector2 pixel) {
  if (Graphic* graphic = Canvas::GraphicAt(pixel)) return graphic->Owner();
  return FindInWorld(pixel);
}

}  // namespace PointerInput

void SecondFinger::Move(Vector2 pixel) {
  OtherFinger().Add({Report::Kind::Move, pixel});
}
void SecondFinger::Press(Vector2 pixel) {
  OtherFinger().Add({Report::Kind::Press, pixel});
}
void SecondFinger::Release(Vector2 pixel) {
  OtherFinger().Add({Report::Kind::Release, pixel});
}

}  // namespace engine
