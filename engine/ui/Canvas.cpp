#include "engine/ui/Canvas.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"
#include "engine/ui/CanvasContent.h"
#include "engine/ui/Graphic.h"

namespace engine {

DESCRIBE(Canvas) {
  Field("sortingOrder", &Canvas::sortingOrder);
  Field("overrideSorting", &Canvas::overrideSorting);
  Field("takesInput", &Canvas::takesInput);
  Field("place", &Canvas::GetPlace, &Canvas::SetPlace);
  Field("camera", &Canvas::OwnCamera, &Canvas::SetCamera).Optional();
  Field("distance", &Canvas::Distance, &Canvas::SetDistance);
  Field("referenceResolution", &Canvas::ReferenceResolution, &Canvas::SetReferenceResolution);
}

namespace {

// Turned elements may reach so far out of the screen's plane.
constexpr float kScreenDepth = 100000;

std::vector<Canvas*>& Enabled() {
  static std::vector<Canvas*> enabled;
  return enabled;
}

// Of a canvas, in its own units: the reference, and more on a screen so narrow that things would overlap.
float HeightOn(const Vector2& pixels, const Vector2& reference) {
  return std::max(reference.y, reference.x * pixels.y / pixels.x);
}

}  // namespace

Canvas::Canvas() : content_(std::make_unique<CanvasContent>(*this)) {}
Canvas::~Canvas() = default;

void Canvas::OnEnable() {
  Enabled().push_back(this);
  Fit();
}

void Canvas::OnDisable() {
  std::erase(Enabled(), this);
}

RectTransform* Canvas::GetRectTransform() const {
  return RectTransform::Of(*this);
}

Canvas* Canvas::Above() const {
  for (const Object* object = Owner()->Parent(); object; object = object->Parent()) {
    const RectTransform* rect = RectTransform::Of(object);
    if (rect && rect->GetParts().canvas) return rect->GetParts().canvas;
  }
  return nullptr;
}

Canvas* Canvas::Outermost() const {
  Canvas* above = Above();
  return above ? above->Outermost() : const_cast<Canvas*>(this);
}

int Canvas::EffectiveOrder() const {
  Canvas* above = overrideSorting ? nullptr : Above();
  return above ? above->EffectiveOrder() : sortingOrder;
}

Rect Canvas::GetRect() const {
  return GetRectTransform()->GetRect();
}

// The camera and the size.

void Canvas::SetPlace(Place place) {
  place_ = place;
  Fit();
}

void Canvas::SetCamera(Ref<Camera> camera) {
  camera_ = std::move(camera);
  Fit();
}

void Canvas::SetDistance(float distance) {
  distance_ = distance;
  Fit();
}

void Canvas::SetReferenceResolution(const Vector2& resolution) {
  reference_ = resolution;
  Fit();
}

Camera* Canvas::GetCamera() const {
  const Canvas* outermost = Outermost();
  if (outermost->place_ == Place::Screen) return nullptr;
  return outermost->camera_ ? outermost->camera_.Get() : Camera::Main();
}

float Canvas::ScaleFactor() const {
  const Canvas* outermost = Outermost();
  const Camera* camera = GetCamera();
  Vector2 pixels = camera ? camera->PixelRect().Size() : Graphics::Size();
  return pixels.y / HeightOn(pixels, outermost->reference_);
}

void Canvas::Fit() {
  // A template doesn't know yet what will be above it.
  bool isLive = Owner() && Owner()->GetScene() && Owner()->GetScene()->IsLive();
  if (place_ == Place::World || !isLive || !IsOutermost()) return;
  Vector2 pixels = Graphics::Size();
  Vector3 position = {pixels.x / 2, pixels.y / 2};
  Quaternion rotation;
  float height = pixels.y;  // in the world
  if (place_ == Place::CameraView) {
    const Camera* camera = GetCamera();
    if (!camera) return;
    View view = camera->GetView();
    pixels = view.pixels.Size();
    position = view.position + view.rotation * Vector3::Forward() * distance_;
    rotation = view.rotation;
    height =
        2 * (view.orthographic ? view.orthographicSize : distance_ * std::tan(Radians(view.fieldOfView / 2)));
  }
  RectTransform* rect = GetRectTransform();
  rect->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  rect->SetPivot({0.5f, 0.5f});
  float units = HeightOn(pixels, reference_);
  rect->SetSizeDelta({units * pixels.x / pixels.y, units});
  float scale = height / units;
  Transform* parent = Owner()->Parent() ? Owner()->Parent()->GetTransform() : nullptr;
  Vector3 above = parent ? parent->LossyScale() : Vector3::One();
  Vector3 local = {scale / above.x, scale / above.y, scale / above.z};
  if (!(rect->LocalScale() == local)) rect->SetLocalScale(local);
  if (!(rect->Rotation() == rotation)) rect->SetRotation(rotation);
  if (!(rect->Position() == position)) rect->SetPosition(position);
}

void Canvas::FitAll() {
  for (Canvas* canvas : Enabled()) canvas->Fit();
}

// From pixels to the canvas.

Ray Canvas::RayThrough(Vector2 pixel) const {
  if (const Camera* camera = GetCamera()) return camera->ScreenToRay(pixel);
  return {{pixel.x, pixel.y, -kScreenDepth}, Vector3::Forward()};
}

std::optional<Vector2> Canvas::ScreenToLocal(Vector2 pixel, const RectTransform& element) const {
  return CanvasContent::Meet(RayThrough(pixel), element);
}

std::optional<Vector2> Canvas::ScreenToLocal(Vector2 pixel) const {
  return ScreenToLocal(pixel, *GetRectTransform());
}

std::optional<Vector3> Canvas::ScreenToWorld(Vector2 pixel) const {
  std::optional<Vector2> point = ScreenToLocal(pixel);
  if (!point) return std::nullopt;
  return GetRectTransform()->ToWorld(*point);
}

Graphic* Canvas::GraphicAt(Vector2 pixel) {
  std::vector<Canvas*> shown = Shown();
  for (auto canvas = shown.rbegin(); canvas != shown.rend(); ++canvas) {
    const Camera* camera = (*canvas)->GetCamera();
    if (camera && (camera->target || !camera->PixelRect().Contains(pixel))) continue;
    if (Graphic* graphic = (*canvas)->content_->HitBy((*canvas)->RayThrough(pixel))) return graphic;
  }
  return nullptr;
}

// Order and drawing.

void Canvas::MarkStructure() {
  content_->MarkStructure();
  if (Canvas* above = Above()) above->MarkStructure();
}

bool Canvas::ComesBefore(const Canvas& other) const {
  const Camera *camera = GetCamera(), *otherCamera = other.GetCamera();
  if (!camera != !otherCamera) return camera != nullptr;  // the screen lies over everything
  if (camera && camera->order != otherCamera->order) return camera->order < otherCamera->order;
  if (EffectiveOrder() != other.EffectiveOrder()) return EffectiveOrder() < other.EffectiveOrder();
  // In the order of the tree.
  auto path = [](const Object* object) {
    std::vector<int> path;
    for (; object; object = object->Parent()) path.push_back(object->SiblingIndex());
    std::reverse(path.begin(), path.end());
    return path;
  };
  return path(Owner()) < path(other.Owner());
}

std::vector<Canvas*> Canvas::Shown() {
  std::vector<Canvas*> shown;
  for (Canvas* canvas : Enabled()) {
    Canvas* above = canvas->Above();
    if (above && std::exchange(canvas->orderedBefore_, canvas->overrideSorting) != canvas->overrideSorting) {
      above->MarkStructure();
    }
    if (above && !canvas->overrideSorting) continue;
    while (above && above->IsActiveAndEnabled()) above = above->Above();
    if (above) continue;
    const Camera* camera = canvas->GetCamera();
    bool visible = camera ? camera->IsActiveAndEnabled() : canvas->Outermost()->place_ == Place::Screen;
    if (visible) shown.push_back(canvas);
  }
  std::stable_sort(shown.begin(), shown.end(),
                   [](const Canvas* a, const Canvas* b) { return a->ComesBefore(*b); });
  return shown;
}

const std::vector<QuadBatch>& Canvas::Batches() const {
  return content_->Batches();
}

void Canvas::DrawWith(const Camera& camera, const Matrix& worldToClip) {
  for (Canvas* canvas : Shown()) {
    if (canvas->GetCamera() != &camera) continue;
    DrawQuads(canvas->Batches(), worldToClip * canvas->Outermost()->GetTransform()->LocalToWorld());
  }
}

void Canvas::DrawAll() {
  if (!Graphics::IsOpen()) return;
  Vector2 size = Graphics::Size();
  Matrix screen = glm::ortho(0.0f, size.x, 0.0f, size.y, -kScreenDepth, kScreenDepth);
  for (Canvas* canvas : Shown()) {
    if (canvas->GetCamera()) continue;
    DrawQuads(canvas->Batches(), screen * canvas->Outermost()->GetTransform()->LocalToWorld());
  }
}

struct CanvasHooks {
  FrameHook layout{FrameStep::Layout, Canvas::FitAll};
  FrameHook draw{FrameStep::Draw, Canvas::DrawAll, 100};
  CameraPainter painter{Canvas::DrawWith};
} canvasHooks;

}  // namespace engine
