/*
 * Cuts a wall down or raises it, and finds its faces by room. Show sets the height wanted,
 * OnUpdate moves share_ towards it frame by frame, and ShowParts turns both into visible objects.
 * Dirt and woodwork go through PartsTowards, which relies on connectedRooms, wallpaper and
 * wallpaperHalf having the same order.
 */
#include "house/Wall.h"

#include "engine/scene/Layers.h"
#include "house/camera/HouseOrbits.h"

namespace casmora {

DESCRIBE(Wall) {
  Field("wallpaper", &Wall::wallpaper);
  Field("wallpaperHalf", &Wall::wallpaperHalf);
}

namespace {

constexpr float kRaisesIn = 0.25f;  // seconds

// Of the whole height.
float ShareOf(Wall::Height height) {
  constexpr float kShares[] = {1, 0.2f, 0};
  return kShares[static_cast<int>(height)];
}

}  // namespace

void Wall::Show(Height height, bool isGhost) {
  const bool wasSeen = IsActiveAndEnabled() && !isGhost && !isGhost_;
  height_ = height;
  isGhost_ = isGhost;
  // Nobody sees a hidden wall or a ghost move, so the share jumps to its end.
  if (!wasSeen) share_ = ShareOf(height);
  Owner()->layer = Layers::Number(height == Height::Full && !isGhost ? "Wall" : "HiddenWall");
  ShowParts();
}

void Wall::OnUpdate() {
  const float wanted = ShareOf(height_), step = Clock::Delta() / kRaisesIn;
  if (share_ == wanted) return;
  // Stops exactly at the wanted share, so the comparisons by equality hold. From full to half, 0.8
  // of the height, takes 0.2 seconds.
  share_ = share_ < wanted ? std::min(share_ + step, wanted) : std::max(share_ - step, wanted);
  ShowParts();
}

// A low wall has a top of its own. On its way there the high one shrinks.
void Wall::ShowParts() {
  const bool isMoving = share_ != ShareOf(height_);
  for (const char* group : {"", "ghost/"}) {
    const bool isShown = isGhost_ == (*group != 0);
    Object& full = *Child(std::string(group) + "Full");
    // Half comes only once the move is over; until then Full stands in, scaled. At None neither is
    // left.
    full.SetActive(isShown && (isMoving || height_ == Height::Full));
    full.GetTransform()->SetLocalScale({1, share_, 1});
    Child(std::string(group) + "Half")->SetActive(isShown && !isMoving && height_ == Height::Half);
  }
  Child("ghost")->SetActive(isGhost_);
}

int Wall::Floor() const {
  return static_cast<int>(std::round(GetTransform()->Position().y / kFloorHeight));
}

bool Wall::Touches(int room) const {
  return std::ranges::find(connectedRooms, room) != connectedRooms.end();
}

bool Wall::IsBetweenRooms() const {
  return connectedRooms[0] > 0 && connectedRooms[2] > 0;
}

int Wall::GetRoomFromWallSide(const Vector3& point) const {
  const Transform& place = *GetTransform();
  // A point exactly in the wall's plane counts as behind.
  return connectedRooms[(point - place.Position()).Dot(place.Forward()) > 0 ? 0 : 2];
}

bool Wall::IsSeenAlong(const Vector3& eye) const {
  const Transform& place = *GetTransform();
  return LooksAlong(eye, place.Position() + Vector3(0, kFloorHeight / 2, 0), place.Forward());
}

// A room on several faces gets the parts of each. Faces without such a child are skipped, but a
// list too short for a matching face makes at() throw.
std::vector<Object*> Wall::PartsTowards(int room, const char* name) const {
  std::vector<Object*> parts;
  for (size_t face = 0; face < connectedRooms.size(); ++face) {
    if (connectedRooms[face] != room) continue;
    for (const auto* faces : {&wallpaper, &wallpaperHalf})
      if (Object* part = faces->at(face)->Child(name)) parts.push_back(part);
  }
  return parts;
}

void Wall::ShowDirt(int room, bool show) {
  for (Object* dirt : PartsTowards(room, "Wall_Dirt")) dirt->SetActive(show);
}

void Wall::PaintWoodwork(int room, const MaterialPtr& material) {
  for (Object* wood : PartsTowards(room, "Woodwork")) wood->Get<Renderer>()->SetMaterial(material);
}

}  // namespace casmora
