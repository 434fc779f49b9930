#include "house/Surroundings.h"

#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"

namespace casmora {

DESCRIBE(Surroundings) {}

namespace {

constexpr Vector3 kHouse{6, 2.5f, 6};  // its middle, roughly: they differ in width
constexpr float kAround = 6;           // half a house, and the thing's own crown or eaves

// Looks at points along the way, which is enough for things as large as these.
bool IsBetween(const Bounds& thing, const Vector3& eye) {
  constexpr int kSteps = 16;
  for (int step = 1; step <= kSteps; ++step) {
    const Vector3 at = Lerp(kHouse, eye, static_cast<float>(step) / kSteps);
    if (at.y < thing.max.y && at.x > thing.min.x - kAround && at.x < thing.max.x + kAround &&
        at.z > thing.min.z - kAround && at.z < thing.max.z + kAround)
      return true;
  }
  return false;
}

}  // namespace

void Surroundings::OnStart() {
  const ManagerScript& hub = *ManagerScript::S();
  const auto& cities = hub.assetManager->cities;
  const auto city = cities.find(hub.place->CityName());
  const Object* model =
      city == cities.end() ? nullptr : Assets::FindTemplate("Prefabs/street_" + city->second.mapID);
  if (!model) return;
  for (Object* object : Instantiate(*model, Owner())->Children()) {
    std::optional<Bounds> bounds;
    for (const Renderer* part : object->GetAllInChildren<Renderer>(true)) {
      if (!bounds) bounds = part->WorldBounds();
      bounds->Include(part->WorldBounds());
    }
    if (bounds) things_.push_back({object, *bounds});
  }
}

void Surroundings::OnLateUpdate() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  const Vector3 eye = camera->GetTransform()->Position();
  for (const Thing& thing : things_) thing.object->SetActive(!IsBetween(thing.bounds, eye));
}

}  // namespace casmora
