/*
 * Keeps the list of enabled cameras and paints them in the draw step. OnEnable and OnDisable
 * change the list, Enabled gives it in drawing order and Main searches it. A camera's canvas is
 * its target or else the screen; GetView turns the viewport into pixels of that canvas, and
 * DrawnView widens the result when fillsSides is set.
 */
#include "engine/render/Camera.h"

#include <algorithm>
#include <cmath>

#include "engine/assets/Assets.h"
#include "engine/render/DrawList.h"
#include "engine/render/Graphics.h"
#include "engine/render/Photo.h"
#include "engine/render/gl/ScenePainter.h"
#include "engine/render/gl/Session.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"

namespace engine {
namespace {

std::vector<Camera*>& EnabledCameras() {
  // Never deleted, so a camera disabled while the program ends still finds the list.
  static auto* cameras = new std::vector<Camera*>();
  return *cameras;
}

// Of the screen or target: the part of the viewport that lies on it, in whole pixels.
Rect VisiblePart(const Rect& viewport, float width, float height) {
  // Edges are rounded, not sizes, so neighbours meet without a gap: at a width of 101 the halves
  // are 0 to 51 and 51 to 101. A viewport that lies outside still gets one pixel, not a size of
  // zero.
  float left = std::round(std::clamp(viewport.x, 0.0f, 1.0f) * width);
  float bottom = std::round(std::clamp(viewport.y, 0.0f, 1.0f) * height);
  float right = std::round(std::clamp(viewport.Right(), 0.0f, 1.0f) * width);
  float top = std::round(std::clamp(viewport.Top(), 0.0f, 1.0f) * height);
  return {left, bottom, std::max(right - left, 1.0f), std::max(top - bottom, 1.0f)};
}

void DrawCameras() {
  if (!Graphics::IsOpen()) return;
  DrawList::Refresh();
  std::vector<const Texture*> begun;
  for (Camera* camera : Camera::Enabled()) {
    const Texture* target = camera->target ? camera->target.get() : gl::ScreenPicture().get();
    // True for the first camera on each target in this frame. With two on the screen and then one
    // on a texture it is true, false, true.
    bool first = std::find(begun.begin(), begun.end(), target) == begun.end();
    begun.push_back(target);
    gl::ScenePainter::Paint(*camera, camera->DrawnView(), *target, first);
  }
}

const FrameHook drawHook(FrameStep::Draw, DrawCameras);

}  // namespace

DESCRIBE(Camera) {
  Field("fieldOfView", &Camera::fieldOfView);
  Field("orthographic", &Camera::orthographic);
  Field("orthographicSize", &Camera::orthographicSize);
  Field("nearPlane", &Camera::nearPlane);
  Field("farPlane", &Camera::farPlane);
  Field("background", &Camera::background);
  Field("clears", &Camera::clears);
  Field("viewport", &Camera::viewport);
  Field("fillsSides", &Camera::fillsSides);
  Field("layers", &Camera::layers);
  Field("order", &Camera::order);
  Field("isMain", &Camera::isMain);
  Field("antialiased", &Camera::antialiased);
  Field("blur", &Camera::blur);
  Field("vignette", &Camera::vignette);
  Field("creases", &Camera::creases);
  Field("focus", &Camera::focus);
  Field("sharp", &Camera::sharp);
  Field("target", &Camera::target);
}

Camera* Camera::Main() {
  // Goes by the order of enabling, not by the order field: of several main cameras the one enabled
  // first wins.
  auto main = std::find_if(EnabledCameras().begin(), EnabledCameras().end(),
                           [](const Camera* camera) { return camera->isMain; });
  return main == EnabledCameras().end() ? nullptr : *main;
}

std::vector<Camera*> Camera::Enabled() {
  // Sorts a copy, because Main relies on the order of enabling. Cameras of equal order keep that
  // order here too.
  auto cameras = EnabledCameras();
  std::stable_sort(cameras.begin(), cameras.end(),
                   [](const Camera* a, const Camera* b) { return a->order < b->order; });
  return cameras;
}

void Camera::OnEnable() {
  EnabledCameras().push_back(this);
}
void Camera::OnDisable() {
  std::erase(EnabledCameras(), this);
}

Vector2 Camera::CanvasSize() const {
  if (!target) return Graphics::Size();
  return {static_cast<float>(target->Width()), static_cast<float>(target->Height())};
}

View Camera::DrawnView() const {
  return fillsSides ? GetView().Widened(CanvasSize().x) : GetView();
}

View Camera::GetView() const {
  Vector2 size = CanvasSize();
  return {GetTransform()->Position(),
          GetTransform()->Rotation(),
          fieldOfView,
          orthographic,
          orthographicSize,
          nearPlane,
          farPlane,
          VisiblePart(viewport, size.x, size.y)};
}

Image Camera::TakePicture(int width, int height) {
  // TakeRows gets the camera itself, so the blur is 0 until the rows are taken and then comes
  // back.
  const float softness = std::exchange(blur, 0.0f);
  Image picture = TakeRows(*this, width, height, 0, height);
  blur = softness;
  return picture;
}

CameraPainter::CameraPainter(std::function<void(const Camera&, const Matrix&)> paint) {
  gl::ScenePainter::AddPainter(std::move(paint));
}

}  // namespace engine
