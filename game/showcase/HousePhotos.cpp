/*
 * Sets the house scene up for a picture and takes it with the game's own house camera. Show()
 * comes first: it places the camera, picks the lights and what is visible, and brings walls and
 * street to rest. PrepareShadows(), Take() and Snap() then work on the camera as Show() left it.
 */
#include "showcase/HousePhotos.h"

#include "engine/render/Camera.h"
#include "engine/render/Photo.h"
#include "house/GameManagerScript.h"
#include "house/HouseVisibility.h"
#include "house/Surroundings.h"
#include "house/camera/HouseCamera.h"
#include "showcase/HouseViews.h"

namespace casmora::HousePhotos {

namespace {

GameManagerScript& Scene() {
  return *GameManagerScript::S();
}

// The house may have been planned anew since.
int RoomOf(const HouseCameraData& pose) {
  // A stored pose may name a room that is gone or has lost its tiles. Then the first room with a
  // floor stands in, and 0 means that there is none, for which ShowRoom() shows the whole floor.
  auto hasFloor = [](const HouseRoom* room) { return room && !room->tiles.empty(); };
  BuiltHouse& house = Scene().house;
  if (hasFloor(house.FindRoom(pose.roomIndex))) return pose.roomIndex;
  for (int room = 1; room < static_cast<int>(house.rooms.size()); ++room)
    if (hasFloor(house.FindRoom(room))) return room;
  return 0;
}

void ShowRoom(int room) {
  HouseVisibility& visibility = *Scene().visibility;
  if (room == 0) return visibility.ShowFloor();
  visibility.SetFloor(Scene().house.FindRoom(room)->floor);
  visibility.ShowRoom(room);
  visibility.ShowRoomsAround();
}

// They would rise and sink slowly, as the player sees them do. Hidden ones don't.
void SettleWalls() {
  for (const Ref<Wall>& wall : Scene().house.walls) {
    Object& object = *wall->Owner();
    // Hidden walls are passed over, as the last step would otherwise switch them on.
    if (!object.IsActiveSelf()) continue;
    object.SetActive(false);
    // Height and ghost state are the wall's own, given to it again while it is inactive, so
    // nothing moves slowly.
    wall->Show(wall->GetHeight(), wall->IsGhost());
    object.SetActive(true);
  }
}

}  // namespace

void Show(HouseCameraType view, const HouseCameraData& pose) {
  Camera& camera = *Scene().houseCamera->Get<Camera>();
  camera.GetTransform()->SetPosition(pose.position);
  camera.GetTransform()->SetEuler(pose.rotation);
  camera.fieldOfView = pose.fieldOfView;
  camera.nearPlane = NearPlaneOf(HouseViews::StateFor(view));
  Scene().houseCamera->Focus(UIState::Exterior);

  // What stands in the way sinks, so the camera comes first.
  HouseVisibility& visibility = *Scene().visibility;
  // The floor plan counts as inside and gets the interior lights.
  const bool isOutside = view == HouseCameraType::Exterior;
  Scene().exteriorLights->SetActive(isOutside);
  Scene().interiorLights->SetActive(!isOutside);
  if (isOutside) {
    visibility.SetFloor(Scene().currentTemplate->entranceFloor);
    visibility.ShowOutside();
  } else if (view == HouseCameraType::FloorPlan) {
    visibility.SetFloor(pose.floorLevel);
    visibility.ShowFloor();
  } else {
    ShowRoom(RoomOf(pose));
  }
  // Has to follow the choice of floor and room, which decides how high the walls stand.
  SettleWalls();
  if (auto* street = World::FindFirst<Surroundings>()) street->Settle();
}

void PrepareShadows() {
  // The qualifier is needed to mean the engine's function and not this one of the same name.
  engine::PrepareShadows(*Scene().houseCamera->Get<Camera>());
}

// Gives a strip of the full picture, so a large photo can be taken in parts. All layers are drawn
// and the blur is off for the strip only; both are put back because the player looks through the
// same camera.
Image Take(int top, int rows) {
  Camera& camera = *Scene().houseCamera->Get<Camera>();
  const auto layers = std::exchange(camera.layers, ~0u);
  const auto blur = std::exchange(camera.blur, 0.0f);
  Image picture = TakeRows(camera, kWidth, kHeight, top, rows);
  camera.layers = layers;
  camera.blur = blur;
  return picture;
}

// Unlike Take(), this leaves layers and blur as they are.
TexturePtr Snap() {
  return SnapPhoto(*Scene().houseCamera->Get<Camera>());
}

}  // namespace casmora::HousePhotos
