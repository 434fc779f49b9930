/*
 * Puts an icon on the screen where a house is seen and flies it in a straight line to the counter
 * of its type. It removes itself on arrival, and also when the house is out of view or the counter
 * can't be found.
 */
#include "ui/hud/FlyingIconUIScript.h"

#include "engine/render/Camera.h"
#include "ui/UIParticleManager.h"

namespace casmora {

DESCRIBE(FlyingIconUIScript) {
  Field("icon", &FlyingIconUIScript::icon);
  Field("counter", &FlyingIconUIScript::counter);
}

namespace {

constexpr float kNear = 10, kSpeed = 600;  // pixels, and pixels a second

}  // namespace

// A house out of sight has nothing to show.
void FlyingIconUIScript::SetPosition(const Vector3& housePosition) {
  const Camera* camera = Camera::Main();
  Seen seen = camera ? camera->WorldToViewport(housePosition) : Seen();
  bool isVisible = camera && seen.IsInFront() && seen.point.x > 0 && seen.point.x < 1 && seen.point.y > 0 &&
                   seen.point.y < 1;
  if (!isVisible) return Destroy(Owner());
  icon->SetPosition(Vector3(camera->WorldToScreen(housePosition).point, 0));
}

void FlyingIconUIScript::OnUpdate() {
  const RectTransform* target = UIParticleManager::CounterOf(counter);
  if (!target) return Destroy(Owner());
  Vector3 way = target->WorldCenter() - icon->Position();
  // At a canvas scale of 2 and a frame of 1/60 second the step is 600 * 2 / 60 = 20 pixels.
  float step = kSpeed * icon->GetCanvas()->ScaleFactor() * Clock::Delta();
  // Ending within one step keeps the icon from jumping past the counter and back.
  if (way.Length() <= std::max(kNear, step)) return Destroy(Owner());
  icon->SetPosition(icon->Position() + way.Normalized() * step);
}

}  // namespace casmora
