/*
 * Moves a carousel by a single offset, which is 0 at the first item and falls by one spacing for
 * each later one, so a negative direction leads to later items. Drag and Release record what the
 * finger does, GoTo picks an item, and Step carries the motion out frame by frame. A drag turns
 * into a snap near the next place, a release glides and then snaps, and Step returns true in the
 * frame in which the carousel comes to rest.
 */
#include "partnerui/CarouselMotion.h"

#include <algorithm>
#include <cmath>

namespace casmora {
namespace {

// Shares of the spacing, and units a second
constexpr float kSnapsBefore = 0.2f, kGoesOnAfter = 0.3f;
// The last two are no speeds: kSnapSlows is the loss of speed per second, kSnapFromDrag a factor
// on the speed of the drag.
constexpr float kSlowestSnap = 5, kFastestSnap = 10, kSnapSlows = 40, kSnapFromDrag = 4;
constexpr float kSlowestFlick = 3, kFastestFlick = 30, kFlickSlows = 30;

}  // namespace

bool CarouselMotion::CanMove(int direction) const {
  return direction > 0 ? offset_ < 0 : offset_ > -Space(static_cast<float>(count_ - 1));
}

int CarouselMotion::Front() const {
  // The inner max keeps the bounds in order for an empty carousel, which gives 0. With a spacing
  // of 10, an offset of -14 gives item 1.
  return std::clamp(static_cast<int>(std::lround(-offset_ / spacing_)), 0, std::max(0, count_ - 1));
}

void CarouselMotion::Stop() {
  phase_ = Phase::Rest;
  direction_ = 0;
}

void CarouselMotion::Move(float way) {
  offset_ = std::clamp(offset_ + way, -Space(static_cast<float>(std::max(0, count_ - 1))), 0.0f);
}

void CarouselMotion::Drag(float way, float seconds) {
  if (way == 0 || seconds <= 0) return;
  if (phase_ != Phase::Drag && phase_ != Phase::Snap) {
    phase_ = Phase::Drag;
    // The target gathers the finger's way from here; Step brings the offset after it.
    target_ = offset_;
  }
  if (phase_ == Phase::Snap) return;  // it runs into its place
  direction_ = way < 0 ? -1 : 1;
  speed_ = way / seconds;
  target_ += way;
}

// Whoever has turned back at last just wants it to stand still.
void CarouselMotion::Release(float way, float seconds) {
  const int direction = way < 0 ? -1 : way > 0 ? 1 : direction_;
  // Turning back counts as speed 0, so the next Step ends the glide at once and snaps.
  const bool isAgainst = direction_ * direction < 0;
  if (seconds <= 0 || direction == 0 || (isAgainst && phase_ != Phase::Drag)) return;
  if (!isAgainst) direction_ = direction;
  const float speed = isAgainst ? 0 : std::min(kFastestFlick, std::abs(way) / seconds);
  // 2 units in half a second glide at 4; 1 unit in the same time is below the slowest flick and
  // becomes 0.
  speed_ = speed < kSlowestFlick ? 0 : speed * static_cast<float>(direction);
  phase_ = Phase::Glide;
}

void CarouselMotion::GoTo(int index) {
  // The index has to be that of an item: Move keeps the offset in range, so a target outside would
  // never be reached.
  target_ = -Space(static_cast<float>(index));
  direction_ = offset_ > target_ ? -1 : 1;
  phase_ = Phase::GoTo;
}

// The place ahead, also for one that stands exactly at a place.
float CarouselMotion::NextSlot(int direction) const {
  const float at = -offset_ / spacing_;
  // From 2.4 it is 3 ahead and 2 back; from exactly 2 it is 3 and 1, where plain rounding would
  // stay at 2.
  const float slot = direction < 0 ? std::floor(at) + 1 : std::ceil(at) - 1;
  return -Space(std::clamp(slot, 0.0f, static_cast<float>(std::max(0, count_ - 1))));
}

// It rather goes on than back.
float CarouselMotion::NearestSlot() const {
  const float at = -offset_ / spacing_, slot = std::floor(at), beyond = at - slot;
  // Towards later items 2.4 already goes on to 3; towards earlier ones 2.6 still goes to 2.
  const bool isLater = beyond > (direction_ < 0 ? kGoesOnAfter : 1 - kGoesOnAfter);
  return -Space(std::min(slot + (isLater ? 1.0f : 0.0f), static_cast<float>(std::max(0, count_ - 1))));
}

void CarouselMotion::SnapTo(float slot, float speed) {
  target_ = slot;
  direction_ = slot > offset_ ? 1 : -1;
  // The sign now lies in direction_ alone, so that Step can slow the speed towards its minimum.
  speed_ = std::abs(speed);
  phase_ = Phase::Snap;
}

bool CarouselMotion::Halt(float slot) {
  offset_ = slot;
  Stop();
  return true;
}

bool CarouselMotion::Step(float seconds) {
  if (phase_ == Phase::Drag) {
    if (!CanMove(direction_)) return Halt(NextSlot(direction_));
    const float slot = NextSlot(direction_), ahead = offset_ + seconds * speed_;
    // Snaps when this frame would end within a fifth of the spacing of the place, or beyond it.
    // The snap then takes its first step below, in the same call.
    if (std::abs(slot - ahead) <= Space(kSnapsBefore) ||
        (slot - ahead) * static_cast<float>(direction_) < 0) {
      SnapTo(slot, speed_ * kSnapFromDrag);
    } else {
      Move(target_ - offset_);
      return false;
    }
  }
  if (phase_ == Phase::Glide) {
    Move(seconds * speed_);
    const float slowed = std::abs(speed_) - kFlickSlows * seconds;
    speed_ = slowed > 0 ? slowed * static_cast<float>(direction_) : 0;
    // A glide ends when its speed is used up or the last item on that side is reached.
    if (speed_ == 0 || !CanMove(direction_)) SnapTo(NearestSlot(), kFastestSnap);
    return false;
  }
  if (phase_ != Phase::Snap && phase_ != Phase::GoTo) return false;
  if (phase_ == Phase::Snap) speed_ = std::max(kSlowestSnap, speed_ - kSnapSlows * seconds);
  const float step = seconds * (phase_ == Phase::Snap ? speed_ : kFastestSnap);
  // Landing exactly on the target keeps a long frame from overshooting it.
  if (std::abs(target_ - offset_) <= step) return Halt(target_);
  Move(step * static_cast<float>(direction_));
  return false;
}

}  // namespace casmora
