#include "tools/SnapshotCamera.h"

#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"

namespace casmora {

DESCRIBE(SnapshotCamera) {}

namespace {

constexpr Vector3 kStudio{0, -300, 0};
const Vector3 kFrom{-0.55f, 0.6f, -0.75f};  // seen a little from above

Bounds ExtentOf(const Object& piece) {
  const std::vector<Drawable*> parts = piece.GetAllInChildren<Drawable>();
  Bounds all = parts.empty() ? Bounds() : parts[0]->WorldBounds();
  for (const Drawable* part : parts) all.Include(part->WorldBounds());
  return all;
}

}  // namespace

Image SnapshotCamera::TakePrefabSnapshot(const Object& model, int size) {
  Object* piece = Instantiate(model);
  piece->GetTransform()->SetPosition(kStudio);
  const Bounds extent = ExtentOf(*piece);
  const float radius = std::max(extent.Size().Length() / 2, 0.1f);
  Camera& camera = *Get<Camera>();
  camera.orthographic = true;
  camera.orthographicSize = radius * 0.85f;
  camera.farPlane = radius * 6;
  camera.GetTransform()->SetPosition(extent.Center() + kFrom.Normalized() * (radius * 3));
  camera.GetTransform()->LookAt(extent.Center());
  Image picture = camera.TakePicture(size, size);
  Destroy(piece);
  return picture;
}

}  // namespace casmora
