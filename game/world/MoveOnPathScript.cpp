/*
 * Drives an object in straight lines from point to point of a path, turns it gradually towards
 * where it is going, and begins again with the first point after the last.
 */
#include "world/MoveOnPathScript.h"

#include "engine/render/Renderer.h"

namespace casmora {

DESCRIBE(EditorPathScript) {
  Field("path_objs", &EditorPathScript::path_objs);
}

DESCRIBE(MoveOnPathScript) {
  Field("PathToFollow", &MoveOnPathScript::PathToFollow);
  Field("CurrentWayPointID", &MoveOnPathScript::CurrentWayPointID);
  Field("speed", &MoveOnPathScript::speed);
  Field("rotationSpeed", &MoveOnPathScript::rotationSpeed);
  Field("reachDistance", &MoveOnPathScript::reachDistance);
}

// All shadows of a city are drawn once; one that moves would cost more than the whole rest of the picture.
void MoveOnPathScript::OnCreate() {
  if (auto* renderer = Get<Renderer>()) renderer->castsShadow = false;
}

void MoveOnPathScript::OnUpdate() {
  if (!PathToFollow || PathToFollow->path_objs.empty()) return;
  const auto& points = PathToFollow->path_objs;
  int count = static_cast<int>(points.size());
  // The number is a field of its own and may not fit the path, so it is brought into range before
  // use.
  CurrentWayPointID = std::clamp(CurrentWayPointID, 0, count - 1);
  const Ref<Object>& point = points[static_cast<size_t>(CurrentWayPointID)];
  if (!point) return;

  Transform& place = *GetTransform();
  Vector3 target = point->GetTransform()->Position(), old = place.Position();
  float distance = (target - old).Length(), step = Clock::Delta() * speed;
  // With 0.5 left and a step of 0.8 it lands on the point, not beyond it.
  place.SetPosition(step >= distance ? target : old + (target - old) * (step / distance));
  Vector3 ahead = target - place.Position();
  Quaternion wanted = ahead == Vector3() ? Quaternion() : Quaternion::LookAlong(ahead);
  // Capped at 1, so that a long frame doesn't turn it too far.
  place.SetRotation(Slerp(place.Rotation(), wanted, std::min(Clock::Delta() * rotationSpeed, 1.0f)));
  // From point 4 of five, the remainder leads back to 0.
  if (distance <= reachDistance) CurrentWayPointID = (CurrentWayPointID + 1) % count;
}

}  // namespace casmora
