/*
 * Keeps keys, mouse buttons, pointer and wheel steady for the length of a frame. The Feed
 * functions only store what comes in; BeginFrame, run by the frame hook, turns it into the state
 * that the questions read. Keys and buttons share one array of switches, the buttons behind the
 * keys.
 */
#include "engine/input/Keys.h"

#include <array>
#include <vector>

#include "engine/scene/Frame.h"

namespace engine::Keys {
namespace {

struct Switch {
  bool down = false, wentDown = false, wentUp = false;
};

struct Report {
  size_t index;
  bool down;
};

// Relies on X being the last of Key; a key added behind it would share its switch with a mouse
// button.
constexpr size_t kKeys = static_cast<size_t>(Key::X) + 1;
constexpr size_t kSwitches = kKeys + 3;

std::array<Switch, kSwitches> switches;
std::vector<Report> reports;
Vector2 pointer, nextPointer, movement;
float wheel = 0, nextWheel = 0;

size_t Index(Key key) {
  return static_cast<size_t>(key);
}
size_t Index(MouseButton button) {
  return kKeys + static_cast<size_t>(button);
}

void BeginFrame() {
  for (Switch& one : switches) one.wentDown = one.wentUp = false;
  // A press and release within one frame shows both edges.
  for (const Report& report : reports) {
    Switch& one = switches[report.index];
    // Only a change makes an edge, so a key that repeats while held doesn't go down again.
    if (one.down == report.down) continue;
    one.down = report.down;
    (report.down ? one.wentDown : one.wentUp) = true;
  }
  reports.clear();
  movement = nextPointer - pointer;
  pointer = nextPointer;
  // Takes the sum of all FeedWheel calls since the last frame and starts the next sum at zero.
  wheel = std::exchange(nextWheel, 0.0f);
}

const FrameHook hook(FrameStep::Input, BeginFrame, -100);

// Both directions at once cancel out to 0.
float Pair(bool negative, bool positive) {
  return static_cast<float>(positive) - static_cast<float>(negative);
}

}  // namespace

bool IsDown(Key key) {
  return switches[Index(key)].down;
}
bool WentDown(Key key) {
  return switches[Index(key)].wentDown;
}
bool WentUp(Key key) {
  return switches[Index(key)].wentUp;
}
bool IsDown(MouseButton button) {
  return switches[Index(button)].down;
}
bool WentDown(MouseButton button) {
  return switches[Index(button)].wentDown;
}
bool WentUp(MouseButton button) {
  return switches[Index(button)].wentUp;
}
bool AnyTouch() {
  return IsDown(MouseButton::Left);
}
Vector2 Pointer() {
  return pointer;
}
Vector2 PointerMovement() {
  return movement;
}
float Wheel() {
  return wheel;
}

float Axis(std::string_view name) {
  if (name == "Horizontal")
    return Pair(IsDown(Key::Left) || IsDown(Key::A), IsDown(Key::Right) || IsDown(Key::D));
  if (name == "Vertical") return Pair(IsDown(Key::Down) || IsDown(Key::S), IsDown(Key::Up) || IsDown(Key::W));
  if (name == "Cancel") return IsDown(Key::Back) ? 1.0f : 0.0f;
  if (name == "Mouse ScrollWheel") return wheel * 0.1f;
  return 0;
}

void Feed(Key key, bool down) {
  reports.push_back({Index(key), down});
}
void Feed(MouseButton button, bool down) {
  reports.push_back({Index(button), down});
}
void FeedPointer(Vector2 position) {
  nextPointer = position;
}
void FeedWheel(float notches) {
  nextWheel += notches;
}

// Goes through the queue like other input: at the next frame held keys get their wentUp, and those
// already up are passed over.
void ReleaseAll() {
  for (size_t i = 0; i < kSwitches; ++i) reports.push_back({i, false});
}

}  // namespace engine::Keys
