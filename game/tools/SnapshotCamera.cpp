/*
 * Photographs copies of models with the camera on the same object. Each method puts a copy into a
 * studio far from the scene, fits the camera to its bounds, takes the picture and destroys the
 * copy. Icons take two shots: the first measures what can be seen, and the second is scaled by it.
 */
#include "tools/SnapshotCamera.h"

#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"

namespace casmora {

DESCRIBE(SnapshotCamera) {}

namespace {

constexpr Vector3 kStudio{0, -300, 0};
const Vector3 kFrom{-0.55f, 0.6f, -0.75f};  // seen a little from above

Bounds ExtentOf(const Object& piece) {
  const std::vector<Drawable*> parts = piece.GetAllInChildren<Drawable>();
  // Starts from the first part, since an empty box would draw the origin into the bounds.
  Bounds all = parts.empty() ? Bounds() : parts[0]->WorldBounds();
  for (const Drawable* part : parts) all.Include(part->WorldBounds());
  return all;
}

// Of what is not clear; its width is 0 when nothing is.
Rect SeenPart(const Image& picture) {
  // The limits start inside out, so the first visible pixel sets all four; right stays -1 if there
  // is none.
  int left = picture.width, right = -1, top = picture.height, bottom = -1;
  for (int y = 0; y < picture.height; ++y) {
    for (int x = 0; x < picture.width; ++x) {
      if (picture.At(x, y)[3] == 0) continue;
      left = std::min(left, x), right = std::max(right, x);
      top = std::min(top, y), bottom = std::max(bottom, y);
    }
  }
  if (right < 0) return {};
  return {0, 0, static_cast<float>(right - left + 1), static_cast<float>(bottom - top + 1)};
}

// Flat things are seen from above, deep ones from their long side, all others a little from the side.
void Pose(Object& piece, const SnapshotCamera::Framing& framing) {
  // Shares of the width. A piece 2 wide and 0.1 high is flat, as 0.1 is below 0.2. Flatness is
  // tested first, so a flat piece is never treated as thin or deep.
  constexpr float kFlat = 0.1f, kThin = 0.2f, kDeep = 1;
  Transform& place = *piece.GetTransform();
  float turn = 15 + framing.turn, tilt = -5 + framing.tilt;
  if (const auto* box = piece.Get<BoxCollider>()) {
    const Vector3& size = box->size;
    if (size.y < size.x * kFlat) {
      place.RotateAround(ExtentOf(piece).Center(), place.Right(), 90);
      turn = 0, tilt = framing.tilt;
    } else if (size.z < size.x * kThin) {
      tilt = framing.tilt;
    } else if (!framing.keepsSide && size.z > size.x * kDeep) {
      place.RotateAround(ExtentOf(piece).Center(), place.Up(), -90);
      tilt -= 15;
    }
  }
  // The centre is measured anew for each turn, because turning changes the bounds.
  place.RotateAround(ExtentOf(piece).Center(), Vector3::Up(), turn);
  place.RotateAround(ExtentOf(piece).Center(), Vector3::Right(), tilt);
}

}  // namespace

Image SnapshotCamera::TakePrefabSnapshot(const Object& model, int size) {
  Object* piece = Instantiate(model);
  piece->GetTransform()->SetPosition(kStudio);
  const Bounds extent = ExtentOf(*piece);
  // Half the diagonal, so that the size holds from any side; the minimum keeps the view from
  // shrinking to nothing.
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

TexturePtr SnapshotCamera::PictureOf(const Object& model) {
  constexpr int kSize = 128;
  // The name alone is the key: models of the same name share one picture.
  TexturePtr& picture = pictures_[model.name];
  if (!picture) picture = std::make_shared<Texture>(TakePrefabSnapshot(model, kSize));
  return picture;
}

Image SnapshotCamera::FocusAndTakeSnapshot(const Object& model, int size, const Framing& framing) {
  Object* piece = Instantiate(model);
  piece->SetActive(true);
  piece->GetTransform()->SetPosition(kStudio);
  piece->GetTransform()->SetEuler({0, 180, 0});
  Pose(*piece, framing);
  const Bounds extent = ExtentOf(*piece);
  const Vector3 sizes = extent.Size();
  const float largest = std::max({sizes.x, sizes.y, sizes.z, 0.01f});
  Camera& camera = *Get<Camera>();
  camera.orthographic = true;
  camera.orthographicSize = 1.5f * largest;
  camera.farPlane = largest * 4 + 2;
  camera.GetTransform()->SetRotation({});
  camera.GetTransform()->SetPosition({extent.Center().x, extent.Center().y, extent.min.z - largest - 1});
  const Rect seen = SeenPart(camera.TakePicture(size, size));
  // Seen at 60 by 30 with height 48 and a maximum width of 80, it would become 96 wide, so it gets
  // 80 and the view shrinks to 0.75.
  const float width = std::min(seen.width * static_cast<float>(framing.height) / std::max(seen.height, 1.0f),
                               static_cast<float>(framing.maxWidth));
  if (seen.width > 0) camera.orthographicSize *= seen.width / width;
  Image picture = camera.TakePicture(size, size);
  Destroy(piece);
  // Thrown only after the copy is destroyed, so none stays behind in the studio.
  if (seen.width == 0) throw std::runtime_error("nothing of it can be seen");
  return picture;
}

}  // namespace casmora
