/*
 * Picks actions by chance, does them through Hands and drives the game itself, frame by frame, in
 * Play. All chance comes from random_, so an added or moved draw changes what a seed plays. Every
 * action but Type calls Forget first, which lets beforeNext judge the earlier presses and then
 * drops them; those that press a place then call Remember before the finger comes down, and Note
 * puts the control into the diary. Meanwhile Play calls Look, which keeps the times that Remember
 * reads.
 */
#include "engine/app/ClumsyPlayer.h"

#include "engine/app/Hands.h"
#include "engine/app/Tour.h"
#include "engine/base/Clock.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Selectable.h"

namespace engine {
namespace {

constexpr float kFrame = 1.0f / 60, kLongFrame = 0.25f;
constexpr double kGlance = 0.1;  // seconds from one look at the screen to the next
constexpr size_t kDiary = 16;

// The topmost object may be a text or picture inside a control, so the search goes up through its
// parents.
Selectable* ControlAt(Vector2 pixel) {
  Object* object = PointerInput::ObjectAt(pixel);
  return object ? object->GetInParents<Selectable>() : nullptr;
}

}  // namespace

// The share is a weight against the sum of all shares, so a new habit needs no change to the
// others.
struct ClumsyPlayer::Habit {
  int share;
  void (ClumsyPlayer::*act)();
};

const std::vector<ClumsyPlayer::Habit>& ClumsyPlayer::Habits() {
  static const std::vector<Habit> habits = {
      {45, &ClumsyPlayer::Tap},   {20, &ClumsyPlayer::TapTwice}, {10, &ClumsyPlayer::UseBothThumbs},
      {10, &ClumsyPlayer::Drag},  {5, &ClumsyPlayer::Pinch},     {8, &ClumsyPlayer::PressBack},
      {2, &ClumsyPlayer::GoAway},
  };
  return habits;
}

void ClumsyPlayer::Act() {
  // Typing comes on top of the action drawn below, not in its place.
  if (TextInput::Focused()) Type();
  int all = 0;
  for (const Habit& habit : Habits()) all += habit.share;
  // The upper bound is excluded, so the walk below ends within the list. A draw of 70 loses 45 and
  // then 20, and the 5 left is below 10: both thumbs.
  int drawn = random_.Int(0, all);
  auto habit = Habits().begin();
  while (drawn >= habit->share) drawn -= (habit++)->share;
  (this->*habit->act)();
  constexpr float kReacts = 0.1f;  // the game, before he does the next thing
  Play(random_.Float() < 0.7f ? random_.Float(kReacts, 0.4f) : random_.Float(0.4f, 2), kFrame);
}

void ClumsyPlayer::TurnBack() {
  random_.Float() < 0.5f ? PressBack() : Tap();
  Play(1, kFrame);
}

void ClumsyPlayer::GoAway() {
  Forget();
  Note("waits");
  // Long frames keep the wait cheap: two minutes take 480 of them.
  Play(random_.Float(5, 120), kLongFrame);
}

// ---- What he does

void ClumsyPlayer::Tap() {
  const Vector2 pixel = ChoosePlace();
  Forget();
  // Before the press, which may change the screen or remove the control.
  Remember(pixel);
  Note("taps");
  Hands::Press(MouseButton::Left, pixel);
  // With a draw of zero no frame runs, and press and release fall into the same one.
  Play(random_.Float(0, 0.12f), kFrame);
  Hands::Release(MouseButton::Left, pixel);
  Play(kFrame, kFrame);
}

void ClumsyPlayer::TapTwice() {
  const Vector2 pixel = ChoosePlace();
  // The place is chosen once, so the second tap hits whatever the first one brought there.
  // Afterwards only the second is remembered.
  for (int tap = 0; tap < 2; ++tap) {
    Forget();
    Remember(pixel);
    Note(tap == 0 ? "taps" : "taps again");
    Hands::Press(MouseButton::Left, pixel);
    Play(random_.Float(0, 0.08f), kFrame);
    Hands::Release(MouseButton::Left, pixel);
    Play(random_.Float(kFrame, 0.2f), kFrame);
  }
}

void ClumsyPlayer::UseBothThumbs() {
  const Vector2 places[] = {ChoosePlace(), ChoosePlace()};
  Forget();
  for (int thumb = 0; thumb < 2; ++thumb) {
    Remember(places[thumb]);
    Note("puts a thumb");
    Hands::Touch(thumb, places[thumb]);
    Play(random_.Float(0, 0.05f), kFrame);
  }
  // Either 0 or 1, so 1 - first is the other thumb. Half the time both lift without a frame
  // between.
  const int first = random_.Int(0, 2);
  Hands::Lift(first);
  if (random_.Float() < 0.5f) Play(random_.Float(0, 0.1f), kFrame);
  Hands::Lift(1 - first);
  Play(kFrame, kFrame);
}

void ClumsyPlayer::Drag() {
  constexpr int kSteps = 8;
  const Vector2 from = ChoosePlace(),
                to = Graphics::Size() * Vector2{random_.Float(0.05f, 0.95f), random_.Float(0.05f, 0.95f)};
  Forget();
  Remember(from);
  Note("drags");
  Hands::Press(MouseButton::Left, from);
  // The last step is 8 / 8, so the drag ends exactly where the button is released.
  for (int step = 1; step <= kSteps; ++step) {
    Hands::Move(from + (to - from) * (static_cast<float>(step) / kSteps));
    Play(kFrame, kFrame);
  }
  Hands::Release(MouseButton::Left, to);
  Play(kFrame, kFrame);
}

void ClumsyPlayer::Pinch() {
  constexpr int kSteps = 8;
  const Vector2 middle = ChoosePlace();
  const float from = random_.Float(40, 200), to = random_.Float(40, 200);
  Forget();
  // Fingers that hardly move press what they lie on.
  for (float side : {-from, from}) Remember(middle + Vector2{side, 0});
  Note("pinches");
  // Starts at 0 because the first Touch is what puts the fingers down. The reach may grow or
  // shrink, as both ends are drawn alike.
  for (int step = 0; step <= kSteps; ++step) {
    const Vector2 reach{Lerp(from, to, static_cast<float>(step) / kSteps), 0};
    Hands::Touch(0, middle - reach);
    Hands::Touch(1, middle + reach);
    Play(kFrame, kFrame);
  }
  Hands::Lift(0);
  Hands::Lift(1);
  Play(kFrame, kFrame);
}

void ClumsyPlayer::PressBack() {
  Forget();
  for (int times = random_.Float() < 0.3f ? 3 : 1; times > 0; --times) {
    Note("goes back");
    Hands::KeyDown(Key::Back);
    Play(kFrame, kFrame);
    Hands::KeyUp(Key::Back);
    Play(random_.Float(0, 0.15f), kFrame);
  }
}

void ClumsyPlayer::Type() {
  // Without Forget the last press is still there, so the note names the control pressed before
  // typing.
  Note("types");
  Hands::Type("Ann" + std::to_string(random_.Int(0, 100)));
  Play(0.1f, kFrame);
}

// ---- What he sees

Vector2 ClumsyPlayer::ChoosePlace() {
  // One time in four, or when there are no controls, any point of the screen will do.
  const std::vector<Target> controls = VisibleControls();
  if (controls.empty() || random_.Float() < 0.25f)
    return Graphics::Size() * Vector2{random_.Float(), random_.Float()};
  return controls[static_cast<size_t>(random_.Int(0, static_cast<int>(controls.size())))].pixel;
}

void ClumsyPlayer::Look() {
  lookedAt_ = Clock::UnscaledSeconds();
  std::map<int, double> seen;
  // The map is built anew, so a control that left the screen drops out and starts from zero when
  // it returns.
  for (const Target& control : VisibleControls()) {
    auto before = seenSince_.find(control.object->Id());
    seen.emplace(control.object->Id(), before == seenSince_.end() ? lookedAt_ : before->second);
  }
  seenSince_ = std::move(seen);
}

void ClumsyPlayer::Forget() {
  // Called before the clearing, so that it can still read Presses.
  if (beforeNext) beforeNext();
  presses_.clear();
}

void ClumsyPlayer::Remember(Vector2 pixel) {
  const Selectable* control = ControlAt(pixel);
  // A miss adds an empty entry, which keeps one for each finger.
  if (!control) return void(presses_.emplace_back());
  auto since = seenSince_.find(control->Owner()->Id());
  // A control that came after the last look isn't in the map yet and counts as seen for no time.
  presses_.push_back({.control = control->Owner()->Path(),
                      .seenFor = since == seenSince_.end() ? 0 : Clock::UnscaledSeconds() - since->second,
                      .read = VisibleTexts()});
}

void ClumsyPlayer::Play(float seconds, float frame) {
  // Runs whole frames until the time is reached: none for zero seconds, one for kFrame in steps of
  // kFrame.
  for (float time = 0; time < seconds; time += frame) {
    RunFrame(frame);
    if (Clock::UnscaledSeconds() - lookedAt_ >= kGlance) Look();
  }
}

// ---- What he tells

void ClumsyPlayer::Note(std::string what) {
  if (!presses_.empty() && !presses_.back().control.empty()) what += " on " + presses_.back().control;
  diary_.push_back(fmt::format("{:8.2f} {}", Clock::UnscaledSeconds(), what));
  if (diary_.size() > kDiary) diary_.pop_front();
}

std::string ClumsyPlayer::Diary() const {
  std::string all;
  for (const std::string& line : diary_) all += line + "\n";
  return all;
}

}  // namespace engine
