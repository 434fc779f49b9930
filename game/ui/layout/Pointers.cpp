/*
 * Ties interface elements to the world: markers over objects, things that turn to the camera, a
 * camera's picture and reports of what is in view. Each marker works out its screen position and
 * its distance on update, and UIPointerManager reads those distances to put the markers in order.
 * The other components work on their own.
 */
#include "ui/layout/Pointers.h"

#include "core/GameClock.h"
#include "core/The.h"
#include "engine/physics/Physics.h"
#include "engine/scene/World.h"
#include "liveops/InterfaceAnalytics.h"

namespace casmora {

DESCRIBE(PositionToTarget) {
  Field("target", &PositionToTarget::target);
  Field("parent", &PositionToTarget::parent).Optional();
}
DESCRIBE(UIPointerManager) {
  Field("uiPointers", &UIPointerManager::uiPointers).Optional();
  Field("visible", &UIPointerManager::visible);
  Action("TogglePointers", &UIPointerManager::TogglePointers);
}
DESCRIBE(AlwaysFaceCamera) {}
DESCRIBE(UIAnimation) {
  Field("animationCamera", &UIAnimation::animationCamera).Optional();
  Field("animationRawImage", &UIAnimation::animationRawImage).Optional();
}
DESCRIBE(VisibilityTracker) {
  Field("id", &VisibilityTracker::id);
}

void PositionToTarget::OnCreate() {
  graphic_ = Get<Graphic>();
}

void PositionToTarget::OnStart() {
  if (parent || !target || !target->Parent()) return;
  parent = target->Parent()->GetInChildren<Renderer>();
}

void PositionToTarget::OnUpdate() {
  const Camera* camera = Camera::Main();
  if (!target || !parent || !camera || !graphic_) return;
  Vector3 place = target->GetTransform()->Position();
  GetTransform()->SetPosition(camera->WorldToScreen(place).point);
  // Set before IsInSight, which compares it with the greatest distance; the manager sorts by it as
  // well.
  depth_ = (place - camera->GetTransform()->Position()).Length();
  // Only the graphic is switched off, so this component goes on updating and can show the marker
  // again.
  graphic_->SetEnabled(IsInSight(*camera));
}

bool PositionToTarget::IsInSight(const Camera& camera) const {
  if (!parent->IsVisible() || depth_ >= maxDistance) return false;
  Vector3 place = target->GetTransform()->Position();
  // The ray starts at the target and runs towards the camera; a hit means that something covers
  // the target.
  return !Physics::Raycast({place, camera.GetTransform()->Position() - place}, maxDistance);
}

void UIPointerManager::OnCreate() {
  // While one manager is registered, a later one destroys itself and leaves the first in place.
  if (instance_) return Destroy(this);
  instance_ = this;
}

void UIPointerManager::OnUpdate() {
  if (!visible) return;
  // Empty references must go first, because the sorting below reads the depth through each of
  // them.
  Refresh();
  // Farthest first, as later siblings are drawn on top: depths of 12 and 5 get the indices 0 and
  // 1.
  std::sort(uiPointers.begin(), uiPointers.end(),
            [](const auto& a, const auto& b) { return a->Depth() > b->Depth(); });
  for (size_t i = 0; i < uiPointers.size(); ++i) uiPointers[i]->Owner()->SetSiblingIndex(static_cast<int>(i));
}

void UIPointerManager::Refresh() {
  std::erase_if(uiPointers, [](const Ref<PositionToTarget>& pointer) { return !pointer; });
}

void UIPointerManager::TogglePointers() {
  visible = !visible;
  Refresh();
  for (const auto& pointer : uiPointers) pointer->SetActive(visible);
}

void AlwaysFaceCamera::OnUpdate() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  const Transform& eye = *camera->GetTransform();
  Transform& own = *GetTransform();
  // An orthographic camera sees along parallel lines, so the object faces against the view
  // direction; otherwise it faces the camera's position.
  own.LookAt(camera->orthographic ? own.Position() - eye.Forward() : eye.Position());
}

void UIAnimation::OnEnable() {
  if (!animationCamera) animationCamera = GetInChildren<Camera>();
  if (!animationRawImage) animationRawImage = GetInChildren<RawImage>(true);
  if (!animationCamera || !animationRawImage) return;
  // Each time it is enabled a new texture is made in the camera's pixel size, which the camera
  // draws into and the image shows.
  Rect pixels = animationCamera->PixelRect();
  animationCamera->target =
      std::make_shared<Texture>(static_cast<int>(pixels.width), static_cast<int>(pixels.height));
  animationRawImage->SetTexture(animationCamera->target);
  animationRawImage->SetActive(true);
}

void UIAnimation::OnDisable() {
  if (!animationCamera || !animationRawImage) return;
  // Camera and image both let go of the texture, so that neither keeps it in memory while the
  // picture is hidden.
  animationCamera->target = nullptr;
  animationRawImage->SetTexture(nullptr);
  animationRawImage->SetActive(false);
}

void VisibilityTracker::OnUpdate() {
  const auto* drawable = Get<Drawable>();
  // Goes on only when visibility differs from the stored state, so each change is handled once.
  if (!drawable || !GameRuns() || id.empty() || drawable->IsVisible() == inView_) return;
  inView_ = !inView_;
  if (inView_) {
    InterfaceAnalytics::RegisterMovedIntoView(id);
  } else if (GameClock::Now() > lastBecameVisible_) {
    // The time stored at the last change is when it came into view: in at 100 and out at 130
    // reports 30.
    InterfaceAnalytics::RegisterMovedOutOfView(id, std::to_string(GameClock::Now() - lastBecameVisible_));
  }
  lastBecameVisible_ = GameClock::Now();
}

}  // namespace casmora
