#include "world/HousePortrait.h"

#include "engine/physics/BoxCollider.h"
#include "engine/render/Light.h"

namespace casmora {
namespace {

constexpr int kWidth = 896, kHeight = 578;
constexpr float kPitch = 17, kFieldOfView = 26, kRoom = 1.0f;  // the corners of its box are empty
constexpr float kSunHeight = 40, kSunFromLeft = 30;            // no front lies in the shade
constexpr float kAboveTheMiddle = 0.035f;  // of the picture's height: its price may lie over the lower edge

// How far away all corners of the box are in the picture.
float DistanceTo(const Bounds& box, const Quaternion& look) {
  const float tangent = std::tan(Radians(kFieldOfView / 2)), aspect = static_cast<float>(kWidth) / kHeight;
  const Vector3 half = box.Size() * 0.5f;
  float distance = 0;
  for (int corner = 0; corner < 8; ++corner) {
    const Vector3 sign{corner & 1 ? 1.f : -1.f, corner & 2 ? 1.f : -1.f, corner & 4 ? 1.f : -1.f};
    const Vector3 seen = look.Inverse() * (half * sign);
    const float spread = std::max(std::abs(seen.y), std::abs(seen.x) / aspect) * kRoom;
    distance = std::max(distance, spread / tangent - seen.z);
  }
  return distance;
}

}  // namespace

SpritePtr TakePortrait(Camera& camera, const Bounds& house, float bearing) {
  Transform& eye = *camera.GetTransform();
  const Vector3 position = eye.Position();
  const Quaternion rotation = eye.Rotation(), look = Quaternion::FromEuler({kPitch, bearing, 0});
  const float fieldOfView = std::exchange(camera.fieldOfView, kFieldOfView);
  const float distance = DistanceTo(house, look), height = 2 * distance * std::tan(Radians(kFieldOfView / 2));
  eye.SetPosition(house.Center() - look * Vector3(0, kAboveTheMiddle * height, distance));
  eye.SetRotation(look);
  Ambience* air = Ambience::Current();
  const float cloud = air ? std::exchange(air->cloud, 0.0f) : 0;
  DirectionalLight* sun = DirectionalLight::Current();
  const Quaternion sunlight = sun ? sun->GetTransform()->Rotation() : Quaternion();
  if (sun) sun->GetTransform()->SetRotation(Quaternion::FromEuler({kSunHeight, bearing + kSunFromLeft, 0}));
  auto photo = std::make_shared<Sprite>(
      Sprite{.texture = std::make_shared<Texture>(camera.TakePicture(kWidth, kHeight)),
             .area = {0, 0, kWidth, kHeight}});
  if (sun) sun->GetTransform()->SetRotation(sunlight);
  if (air) air->cloud = cloud;
  camera.fieldOfView = fieldOfView;
  eye.SetPosition(position);
  eye.SetRotation(rotation);
  return photo;
}

Bounds HouseOn(const Object& lot) {
  std::optional<Bounds> all;
  for (const BoxCollider* box : lot.GetAllInChildren<BoxCollider>()) {
    if (!all) all = box->WorldBounds();
    all->Include(box->WorldBounds());
  }
  return all.value_or(Bounds{lot.GetTransform()->Position(), lot.GetTransform()->Position()});
}

}  // namespace casmora
