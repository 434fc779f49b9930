/*
 * Moves an object along a cubic Hermite curve: Follow stores the path and sets the start, then
 * OnUpdate turns the time passed into a share from 0 to 1 for Place.
 */
#include "world/SplineFollower.h"

namespace casmora {

DESCRIBE(SplineFollower) {}

void SplineFollower::Follow(std::vector<Vector3> points, std::vector<Quaternion> turns, float seconds) {
  if (points.empty()) return;
  points_ = std::move(points);
  turns_ = std::move(turns);
  seconds_ = seconds;
  passed_ = 0;
  // Without a duration the object jumps to the end, as OnUpdate would do nothing.
  Place(seconds > 0 ? 0 : 1);
}

void SplineFollower::OnUpdate() {
  if (!IsUnderWay()) return;
  passed_ = std::min(passed_ + Clock::Delta(), seconds_);
  Place(passed_ / seconds_);
}

// Between two points the curve leaves and arrives in the direction of their neighbours.
void SplineFollower::Place(float share) {
  auto last = static_cast<int>(points_.size()) - 1;
  float way = share * static_cast<float>(last);
  // The end still belongs to the last stretch: with 5 points and a share of 1, from is 3 and t is
  // 1. A single point gives 0 for both.
  int from = std::clamp(static_cast<int>(way), 0, std::max(last - 1, 0));
  float t = way - static_cast<float>(from), t2 = t * t, t3 = t2 * t;
  auto at = [&](int i) { return points_[static_cast<size_t>(std::clamp(i, 0, last))]; };
  Vector3 leaving = (at(from + 1) - at(from - 1)) * 0.5f, arriving = (at(from + 2) - at(from)) * 0.5f;
  GetTransform()->SetPosition(at(from) * (2 * t3 - 3 * t2 + 1) + leaving * (t3 - 2 * t2 + t) +
                              at(from + 1) * (3 * t2 - 2 * t3) + arriving * (t3 - t2));
  if (turns_.empty()) return;
  auto turn = [&](int i) { return turns_[std::min(static_cast<size_t>(i), turns_.size() - 1)]; };
  GetTransform()->SetRotation(Slerp(turn(from), turn(from + 1), t));
}

}  // namespace casmora
