/*
 * Draws two aids over the house that is being edited: the grid of cells, and arrows above windows
 * and doors. The grid's mesh is built once and then only moved to the current floor, while the
 * arrows are built anew whenever the house or the choice in it changes. Both learn of that through
 * the changed event of GridSystemScript, which must exist before they start. Switching either one
 * on or off raises the same event.
 */
#include "tools/house/GridPlane.h"

#include "engine/render/MeshBuilder.h"
#include "engine/render/Renderer.h"
#include "house/camera/CameraOrbit.h"
#include "tools/house/GridSystemScript.h"

namespace casmora {

DESCRIBE(GridPlane) {
  Action("ViewHideGrid", &GridPlane::ViewHideGrid);
}

DESCRIBE(OpeningPointers) {
  Action("Toggle", &OpeningPointers::Toggle);
}

namespace {

// The gap keeps the lines from lying in the same plane as the floor. kThick is half a line's
// width, so lines are 0.04 wide.
constexpr float kAboveFloor = 0.03f, kThick = 0.02f;

MeshPtr Lines(float size) {
  MeshBuilder lines;
  // Both ends are included, so a size of 100 gives 101 lines each way.
  for (float at = 0; at <= size; ++at) {
    // Each fifth line is twice as wide, for counting.
    const float half = std::fmod(at, 5.0f) == 0 ? 2 * kThick : kThick;
    lines.Face({at - half, 0, 0}, {at - half, 0, size}, {at + half, 0, size}, {at + half, 0, 0});
    lines.Face({0, 0, at - half}, {0, 0, at + half}, {size, 0, at + half}, {size, 0, at - half});
  }
  return lines.Build();
}

constexpr Color kWindow{0.1f, 0.45f, 1, 1}, kDoor{1, 0.45f, 0.05f, 1};

void PointAt(MeshBuilder& arrows, const std::vector<Vector3>& places, const Color& color) {
  // A full storey and a little more above the opening's place, so walls don't hide the arrows.
  constexpr float kLength = 0.9f, kWidth = 0.3f, kAbove = kFloorHeight + 0.1f;
  arrows.Tint(color);
  for (const Vector3& place : places) arrows.Cylinder(place + Vector3::Up() * kAbove, 0, kWidth, kLength);
}

}  // namespace

void GridPlane::OnStart() {
  auto* renderer = Owner()->Add<Renderer>();
  renderer->SetMesh(Lines(GridSystemScript::kLotSize));
  renderer->SetMaterial(std::make_shared<Material>(Material::Shader::Unlit));
  renderer->Own().SetColor("_Color", Color{0.35f, 0.5f, 0.6f, 0.35f});
  renderer->castsShadow = false;
  GridSystemScript::S()->changed.Add([this] { Follow(); }, this);
  // The event may have been raised before this was listening, so the height is set once right
  // away.
  Follow();
}

void GridPlane::Follow() {
  const float floor = static_cast<float>(GridSystemScript::S()->CurrentFloor()) * kFloorHeight;
  GetTransform()->SetPosition({0, floor + kAboveFloor, 0});
}

void GridPlane::ViewHideGrid() {
  auto* renderer = Get<Renderer>();
  renderer->SetEnabled(!renderer->IsEnabled());
  GridSystemScript::S()->changed.Raise();
}

void OpeningPointers::OnStart() {
  auto* renderer = Owner()->Add<Renderer>();
  renderer->SetMaterial(std::make_shared<Material>(Material::Shader::Unlit));
  renderer->castsShadow = false;
  renderer->SetEnabled(false);
  GridSystemScript::S()->changed.Add([this] { Point(); }, this);
}

void OpeningPointers::Toggle() {
  auto* renderer = Get<Renderer>();
  renderer->SetEnabled(!renderer->IsEnabled());
  GridSystemScript::S()->changed.Raise();  // it points then
}

void OpeningPointers::Point() {
  auto* renderer = Get<Renderer>();
  // Nothing is built while the arrows are off; Toggle raises the event after switching on, which
  // leads back here.
  if (!renderer->IsEnabled()) return;
  const GridSystemScript& core = *GridSystemScript::S();
  const auto& rooms = core.House().rooms;
  MeshBuilder arrows;
  for (size_t room = 1; room < rooms.size(); ++room) {
    // With no room chosen, or the outside, no room is left out for this reason.
    const bool isOther = core.CurrentRoom() > 0 && core.CurrentRoom() != static_cast<int>(room);
    if (isOther || core.Built().rooms.at(room).floor != core.CurrentFloor()) continue;
    PointAt(arrows, rooms[room].windowLocations, kWindow);
    PointAt(arrows, rooms[room].doorLocations, kDoor);
  }
  // Set even when there are no arrows, so the previous ones disappear.
  renderer->SetMesh(arrows.Build());
}

}  // namespace casmora
