#include "house/Wall.h"

#include "engine/scene/Layers.h"
#include "house/camera/CameraOrbit.h"

namespace casmora {

DESCRIBE(Wall) {
  Field("wallpaper", &Wall::wallpaper);
  Field("wallpaperHalf", &Wall::wallpaperHalf);
}

void Wall::Show(Height height, bool isGhost) {
  height_ = height;
  isGhost_ = isGhost;
  const bool isOnGround = Floor() == 0;
  for (const char* group : {"", "ghost/"}) {
    const bool isShown = isGhost == (*group != 0);
    Child(std::string(group) + "Full")->SetActive(isShown && height == Height::Full);
    Child(std::string(group) + "Half")->SetActive(isShown && height == Height::Half);
    Child(std::string(group) + "extension")->SetActive(isShown && isOnGround && height != Height::None);
  }
  Child("ghost")->SetActive(isGhost);
  Owner()->layer = Layers::Number(height == Height::Full && !isGhost ? "Wall" : "HiddenWall");
}

int Wall::Floor() const {
  return static_cast<int>(std::round(GetTransform()->Position().y / kFloorHeight));
}

bool Wall::Touches(int room) const {
  return std::ranges::find(connectedRooms, room) != connectedRooms.end();
}

int Wall::GetRoomFromWallSide(const Vector3& point) const {
  const Transform& place = *GetTransform();
  return connectedRooms[(point - place.Position()).Dot(place.Forward()) > 0 ? 0 : 2];
}

void Wall::ShowDirt(int room, bool show) {
  for (size_t face = 0; face < connectedRooms.size(); ++face) {
    if (connectedRooms[face] != room) continue;
    for (const auto* faces : {&wallpaper, &wallpaperHalf})
      if (Object* dirt = faces->at(face)->Child("Wall_Dirt")) dirt->SetActive(show);
  }
}

}  // namespace casmora
