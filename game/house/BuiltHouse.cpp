/*
 * Answers questions about the house in the scene: which room, set, piece or look an index means,
 * what kind of thing a set or room is, and which renderers a renovation touches. The lookups build
 * on each other, from room to set to piece, and a missing step gives null instead of failing.
 * Kinds are mostly read from parts of names, so renaming pieces or rooms changes the answers.
 */
#include "house/BuiltHouse.h"

#include "data/RenovationType.h"
#include "world/HolidayPropSpawner.h"

namespace casmora {

namespace {

// Heeds upper and lower case. Without a type, as outside, the answer is no.
bool NameHas(const Room* type, std::string_view word) {
  return type && type->roomName.find(word) != std::string::npos;
}

// Null for a negative index or one past the end. The pointer leads into the vector itself, so it
// is lost once the vector grows or is refilled.
template <typename T>
T* At(std::vector<T>& list, int index) {
  return index >= 0 && static_cast<size_t>(index) < list.size() ? &list[static_cast<size_t>(index)] : nullptr;
}

}  // namespace

bool HouseSet::IsDoor() const {
  const auto* kind = piece ? piece->Get<RenovationType>() : nullptr;
  return kind && kind->requiredUnlockedID.starts_with("CAR03");
}

bool HouseSet::IsLamp() const {
  return pieceName.find("_Lighting_") != std::string::npos;
}

bool HouseSet::IsFireplace() const {
  return pieceName.find("_Fireplace_") != std::string::npos;
}

bool IsGardenPiece(std::string_view name) {
  // The last two have no closing underscore, so they also fit longer words such as "_Trees".
  constexpr std::string_view kGarden[] = {"_Ground_", "_Driveway_", "_YardProps", "_Tree"};
  return std::ranges::any_of(
      kGarden, [&](std::string_view part) { return name.find(part) != std::string_view::npos; });
}

bool HouseSet::IsGarden() const {
  return IsGardenPiece(pieceName);
}

bool HouseRoom::IsHallway() const {
  return type && ContainsIgnoringCase(type->roomName, "hallway");
}

// One set is enough: a standing staging piece that has no child "Work".
bool HouseRoom::IsFurnished() const {
  return std::ranges::any_of(sets, [](const HouseSet& set) {
    return set.piece && set.pieceName.find("Staging") != std::string::npos && !set.piece->Child("Work");
  });
}

bool HouseRoom::IsGhost() const {
  return NameHas(type, "GHOST");
}

bool HouseRoom::IsStairway() const {
  return NameHas(type, "_ST_");
}

HouseRoom* BuiltHouse::FindRoom(int room) {
  return At(rooms, room);
}

HouseSet* BuiltHouse::FindSet(int room, int set) {
  HouseRoom* found = FindRoom(room);
  return found ? At(found->sets, set) : nullptr;
}

Object* BuiltHouse::FindPiece(int room, int set) {
  const HouseSet* found = FindSet(room, set);
  return found ? found->piece.Get() : nullptr;
}

// The set matters for furniture only; its default of -1 finds no furniture and gives null.
Look* BuiltHouse::FindLook(int room, RenovatedElement element, int set) {
  HouseRoom* found = FindRoom(room);
  if (!found) return nullptr;
  if (element == RenovatedElement::Walls) return &found->wallLook;
  if (element == RenovatedElement::Floors) return &found->floorLook;
  HouseSet* furniture = At(found->sets, set);
  return furniture ? &furniture->look : nullptr;
}

void BuiltHouse::ShowSeason(const Object& thing) const {
  HolidayPropSpawner::SetSnow(thing, isUnderSnow);
  HolidayPropSpawner::LightLamps(thing, isUnderSnow || isEvening);
}

std::vector<Ref<Renderer>> BuiltHouse::SurfacesOf(int room, RenovatedElement element, int set) {
  std::vector<Ref<Renderer>> surfaces;
  const HouseRoom* found = FindRoom(room);
  if (!found) return surfaces;
  if (element == RenovatedElement::Furniture) {
    if (const Object* piece = FindPiece(room, set))
      for (Renderer* renderer : piece->GetAllInChildren<Renderer>()) surfaces.push_back(renderer);
  } else if (element == RenovatedElement::Floors) {
    // The renderer sits on the first child of the tile, not on the tile itself.
    for (const Ref<Object>& tile : found->tiles) surfaces.push_back(tile->Child(0)->Get<Renderer>());
  } else {
    for (const Ref<Wall>& wall : found->walls)
      for (size_t face = 0; face < wall->connectedRooms.size(); ++face) {
        // Faces, rooms and wallpapers share one index: if connectedRooms holds 2 and 5, room 5
        // gets both wallpapers at 1, and room 2 those at 0.
        if (wall->connectedRooms[face] != room) continue;
        surfaces.push_back(wall->wallpaper.at(face));
        surfaces.push_back(wall->wallpaperHalf.at(face));
      }
  }
  return surfaces;
}

}  // namespace casmora
