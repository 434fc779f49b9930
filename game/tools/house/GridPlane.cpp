#include "tools/house/GridPlane.h"

#include "engine/render/MeshBuilder.h"
#include "engine/render/Renderer.h"
#include "house/camera/CameraOrbit.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

DESCRIBE(GridPlane) {
  Action("ViewHideGrid", &GridPlane::ViewHideGrid);
}

namespace {

constexpr float kAboveFloor = 0.03f, kThick = 0.02f;

MeshPtr Lines(float size) {
  MeshBuilder lines;
  for (float at = 0; at <= size; ++at) {
    const float half = std::fmod(at, 5.0f) == 0 ? 2 * kThick : kThick;
    lines.Face({at - half, 0, 0}, {at - half, 0, size}, {at + half, 0, size}, {at + half, 0, 0});
    lines.Face({0, 0, at - half}, {0, 0, at + half}, {size, 0, at + half}, {size, 0, at - half});
  }
  return lines.Build();
}

}  // namespace

void GridPlane::OnStart() {
  auto* renderer = Owner()->Add<Renderer>();
  renderer->SetMesh(Lines(GridSystemScript::kLotSize));
  renderer->SetMaterial(std::make_shared<Material>(Material::Shader::Unlit));
  renderer->Own().SetColor("_Color", Color{0.35f, 0.5f, 0.6f, 0.35f});
  renderer->castsShadow = false;
  GridSystemScript::S()->changed.Add([this] { Follow(); }, this);
  Follow();
}

void GridPlane::Follow() {
  const float floor = static_cast<float>(GridSystemScript::S()->CurrentFloor()) * kFloorHeight;
  GetTransform()->SetPosition({0, floor + kAboveFloor, 0});
}

void GridPlane::ViewHideGrid() {
  auto* renderer = Get<Renderer>();
  renderer->SetEnabled(!renderer->IsEnabled());
}

}  // namespace casmora
