/*
 * Holds the game's time in one shared state without a lock. The seconds and the frame count move
 * only in Advance, once with the time scale and once without. The UTC time is the device's until
 * SetUtc, then it moves with the frames too.
 */
#include "engine/base/Clock.h"

#include <chrono>
#include <optional>

namespace engine::Clock {
namespace {

struct State {
  float delta = 0, scale = 1;
  double scaled = 0, unscaled = 0;
  int64_t frame = 0;
  std::optional<double> steppedUtc;
} state;

}  // namespace

void Advance(float seconds) {
  state.delta = seconds;
  // Uses the scale of this moment. A later SetScale changes Delta() for this frame, but not what
  // is added here.
  state.scaled += static_cast<double>(seconds) * state.scale;
  state.unscaled += seconds;
  ++state.frame;
  // A double, as frames need not be whole milliseconds: 1/60 second adds 16.67.
  if (state.steppedUtc) *state.steppedUtc += seconds * 1000.0;
}

float Delta() {
  return state.delta * state.scale;
}
float UnscaledDelta() {
  return state.delta;
}
double Seconds() {
  return state.scaled;
}
double UnscaledSeconds() {
  return state.unscaled;
}
int64_t Frame() {
  return state.frame;
}
float Scale() {
  return state.scale;
}
void SetScale(float scale) {
  state.scale = scale;
}

int64_t UtcMilliseconds() {
  if (state.steppedUtc) return static_cast<int64_t>(*state.steppedUtc);
  auto now = std::chrono::system_clock::now().time_since_epoch();
  return std::chrono::duration_cast<std::chrono::milliseconds>(now).count();
}

std::tm LocalTime() {
  std::time_t seconds = UtcMilliseconds() / 1000;
  std::tm local{};
  localtime_r(&seconds, &local);
  return local;
}

void SetUtc(int64_t milliseconds) {
  state.steppedUtc = static_cast<double>(milliseconds);
}

}  // namespace engine::Clock
