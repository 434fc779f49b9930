/*
 * Switches between two waits. While delayTime_ is 0 or more, the chosen emitter waits for its
 * start; StartEmitter then sets it to -1, and the turn runs until time_, when Choose draws the
 * next one. The first update with weights chooses at once, because time_ begins at 0.
 */
#include "ui/effects/VFXLoopTimer.h"

#include "engine/animation/Animator.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"

namespace casmora {

DESCRIBE(VFXLoopTimer) {
  Field("disableWhenIdle", &VFXLoopTimer::disableWhenIdle);
  Field("delayInSeconds", &VFXLoopTimer::delayInSeconds);
  Field("timersInSeconds", &VFXLoopTimer::timersInSeconds);
  Field("particleEmitters", &VFXLoopTimer::particleEmitters);
  Field("chances", &VFXLoopTimer::chances);
}

namespace {

float Draw(const std::vector<Vector2>& ranges, size_t index) {
  Vector2 range = ranges.at(index);
  return range.x == range.y ? range.x : Random::Effects().Float(range.x, range.y);
}

}  // namespace

void VFXLoopTimer::OnStart() {
  for (int chance : chances) {
    // Weights 3, 1, 2 give the sums 0, 3, 4 and a total of 6.
    sums_.push_back(totalChance_);
    totalChance_ += chance;
  }
}

void VFXLoopTimer::OnUpdate() {
  if (totalChance_ <= 0) return;
  if (delayTime_ >= 0) {
    delayTimer_ += Clock::Delta();
    if (delayTimer_ > delayTime_) StartEmitter();
  } else {
    timer_ += Clock::Delta();
    if (timer_ >= time_) Choose();
  }
}

ParticleSystem* VFXLoopTimer::Current() const {
  return currentIndex_ < 0 ? nullptr : particleEmitters[static_cast<size_t>(currentIndex_)].Get();
}

void VFXLoopTimer::StartEmitter() {
  if (ParticleSystem* emitter = Current()) {
    emitter->SetActive(true);
    if (auto* animator = emitter->Get<Animator>()) animator->Play(animator->StateName());
    emitter->Stop();
    emitter->Play();
  }
  delayTimer_ = 0;
  delayTime_ = -1;
}

void VFXLoopTimer::Choose() {
  if (ParticleSystem* emitter = Current(); emitter && disableWhenIdle) emitter->SetActive(false);
  int draw = Random::Effects().Int(0, totalChance_);
  // The last sum not above the draw wins: with sums 0, 3, 4, a draw of 3 gives choice 1.
  auto choice = static_cast<size_t>(std::upper_bound(sums_.begin(), sums_.end(), draw) - sums_.begin() - 1);
  // Both lists need a range for every weight, also for turns without an emitter, or at throws.
  time_ = Draw(timersInSeconds, choice);
  delayTime_ = Draw(delayInSeconds, choice);
  currentIndex_ = choice < particleEmitters.size() ? static_cast<int>(choice) : -1;
  timer_ = 0;
}

}  // namespace casmora
