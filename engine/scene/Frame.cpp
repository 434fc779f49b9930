/*
 * Keeps one sorted list of hooks for each step and runs the lists in a fixed order. FrameHook
 * constructors fill the lists. RunFrame advances the clock before the first hook, then runs the
 * fixed step as often as the elapsed time demands, which can be not at all.
 */
#include "engine/scene/Frame.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {
namespace {

struct Hook {
  int order;
  std::function<void()> run;
};

using Steps = std::array<std::vector<Hook>, static_cast<size_t>(FrameStep::Free) + 1>;

// A local static is made at its first use, so static hooks in other files can register in whatever
// order those files are initialized.
Steps& AllSteps() {
  static Steps steps;
  return steps;
}

void Run(FrameStep step) {
  for (const Hook& hook : AllSteps()[static_cast<size_t>(step)]) Guarded("frame", hook.run);
}

// After a long pause the world goes on from where it was instead of catching up.
constexpr int kMostFixedSteps = 10;

// The remainder is carried over to the next frame: 0.05 s owed runs two steps and keeps about
// 0.01.
void RunFixedSteps() {
  static double owed = 0;
  owed = std::min(owed + Clock::Delta(), static_cast<double>(kFixedStep) * kMostFixedSteps);
  for (; owed >= kFixedStep; owed -= kFixedStep) Run(FrameStep::Fixed);
}

}  // namespace

FrameHook::FrameHook(FrameStep step, std::function<void()> run, int order) {
  auto& hooks = AllSteps()[static_cast<size_t>(step)];
  auto place = std::upper_bound(hooks.begin(), hooks.end(), order,
                                [](int value, const Hook& hook) { return value < hook.order; });
  hooks.insert(place, {order, std::move(run)});
}

void RunFrame(float seconds, bool draw) {
  Clock::Advance(seconds);
  Run(FrameStep::Input);
  Run(FrameStep::Network);
  RunFixedSteps();
  for (FrameStep step : {FrameStep::Update, FrameStep::Tasks, FrameStep::Animation, FrameStep::LateUpdate,
                         FrameStep::Layout}) {
    Run(step);
  }
  if (draw) Run(FrameStep::Draw);
  Run(FrameStep::EndOfFrame);
  Run(FrameStep::Free);
}

}  // namespace engine
