/*
 * Moves an image after a point of the house, the broom's or the brush's as sweeps decides, and
 * scales it in and out. The share size_ runs between 0 and 1, and the image is drawn while it is
 * above 0.
 */
#include "houseui/PaintRoller.h"

#include "engine/render/Camera.h"
#include "engine/ui/UIImage.h"
#include "house/HouseScene.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

DESCRIBE(PaintRoller) {
  Field("sweeps", &PaintRoller::sweeps);
}

void PaintRoller::OnUpdate() {
  constexpr float kComesIn = 0.12f, kFollows = 16;  // seconds, and shares of its way a second
  const auto* scene = HouseScene::S();
  const Camera* camera = Camera::Main();
  if (!scene || !camera) return;
  const auto& brush = sweeps ? scene->looks->broom : scene->looks->brush;
  const bool isSeen = brush && !HouseFlights::IsFlying();  // on the way out it would lie over other rooms
  const float before = size_;
  // From nothing to full size takes 0.12 seconds, so a frame of 0.03 seconds adds a quarter.
  size_ = std::clamp(size_ + Clock::Delta() / (isSeen ? kComesIn : -kComesIn), 0.0f, 1.0f);
  Get<UIImage>()->SetEnabled(size_ > 0);
  Transform& place = *GetTransform();
  place.SetLocalScale({sweeps ? -size_ : size_, size_, 1});  // it pushes to the right
  // Without a point the image shrinks where it last was.
  if (!brush) return;
  if (sweeps) {
    constexpr float kSwings = 12, kFast = 20;
    place.SetEuler({0, 0, kSwings * std::sin(kFast * static_cast<float>(Clock::Seconds()))});
  }
  const Vector3 wanted(camera->WorldToScreen(*brush).point, 0);
  // Coming in from nothing, it starts at the point instead of gliding over from its last place.
  // Later a frame of 0.02 seconds covers 0.32 of the remaining way.
  place.SetPosition(before == 0 ? wanted
                                : Lerp(place.Position(), wanted, std::min(kFollows * Clock::Delta(), 1.0f)));
}

}  // namespace casmora
