/*
 * Draws one scene or template alone into an image of the given size. A scene is loaded as it
 * stands; a template is copied into a fresh scene, under a canvas if it has a RectTransform,
 * otherwise before a camera that is placed to fit its bounds. Either way the world runs on in
 * fixed frames until things have settled, and only then are the pixels read. It works on the
 * program's one world and one graphics target, not on a pair of its own.
 */
#include "engine/app/Preview.h"

#include <algorithm>
#include <stdexcept>

#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/scene/Frame.h"
#include "engine/scene/SceneLoader.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"

namespace engine {
namespace {

constexpr float kSettleSeconds = 1.5f;

Camera* AddCamera(const Color& background) {
  Camera* camera = Object::Create("Preview Camera")->Add<Camera>();
  camera->isMain = true;
  camera->background = background;
  return camera;
}

void ShowOnCanvas(const Object& source) {
  AddCamera({0.55f, 0.66f, 0.70f, 1});
  Object* canvas = Object::Create("Preview Canvas");
  canvas->Add<RectTransform>();
  canvas->Add<Canvas>();
  Instantiate(source, canvas)->SetActive(true);
}

// From above the right shoulder, so that all of it is in view.
void ShowInWorld(const Object& source) {
  Object* shown = Instantiate(source);
  shown->SetActive(true);
  Camera* camera = AddCamera({0.749f, 0.890f, 0.949f, 1});
  camera->fieldOfView = 30;
  auto drawables = shown->GetAllInChildren<Drawable>();
  // Nothing to measure, so the camera stays as it was made.
  if (drawables.empty()) return;
  Bounds bounds = drawables[0]->WorldBounds();
  for (Drawable* drawable : drawables) bounds.Include(drawable->WorldBounds());
  // Twice the diagonal of the box: one of 2 is seen from 4 away, with the planes at 0.04 and 16.
  // The floor of 0.1 keeps distance and planes above zero for a thing without size.
  float distance = std::max(bounds.Size().Length(), 0.1f) / 0.5f;
  camera->farPlane = distance * 4;
  camera->nearPlane = distance / 100;
  camera->GetTransform()->SetPosition(bounds.Center() + Vector3(0.55f, 0.5f, 0.8f).Normalized() * distance);
  camera->GetTransform()->LookAt(bounds.Center());
}

}  // namespace

Image DrawPreview(const std::string& name, int width, int height) {
  Graphics::Resize(width, height);
  if (SceneLoader::Exists(name)) {
    SceneLoader::Load(name);
  } else if (Object* source = Assets::FindTemplate(name)) {
    World::Activate(std::make_unique<Scene>("Preview"));
    source->Get<RectTransform>() ? ShowOnCanvas(*source) : ShowInWorld(*source);
  } else {
    throw std::runtime_error("There is no scene or template \"" + name + "\".");
  }
  constexpr float kFrame = 1.0f / 60;
  for (float time = 0; time < kSettleSeconds; time += kFrame) RunFrame(kFrame);
  RunFrame(kFrame, true);
  return Graphics::Read();
}

}  // namespace engine
