#include "house/HouseVisibility.h"

#include <tuple>

#include "engine/render/Camera.h"
#include "house/GameManagerScript.h"
#include "house/camera/HouseFlights.h"

namespace casmora {

DESCRIBE(HouseVisibility) {}

namespace {

constexpr float kTurnBeforeCutaway = 20;  // degrees
constexpr float kStepBeforeCutaway = 2;

BuiltHouse& TheHouse() {
  return HouseScene::S()->house;
}

// A ghost has neither stairs nor the shade of walls.
void ShowTile(const Object& tile, bool isGhost, bool isOnLawn) {
  for (Object* part : tile.Children()) {
    part->SetActive(isGhost == (part->name == "ghost"));
    if (Object* foundation = part->Child("Floor_Foundation")) foundation->SetActive(isOnLawn);
  }
}

bool HasTableBelowLamp(const HouseRoom& room) {
  auto isTable = [](const Object* thing) {
    return thing->IsActiveSelf() && thing->name.starts_with("DR_Table_");
  };
  return std::ranges::any_of(room.sets, [&](const HouseSet& set) {
    const bool isIsland = set.pieceName.find("_Countertops_") != std::string::npos;
    return set.piece && (isIsland || std::ranges::any_of(set.piece->Children(), isTable));
  });
}

}  // namespace

// ---- What is seen

void HouseVisibility::ShowOutside() {
  Show(Part::Outside, 0);
}

void HouseVisibility::ShowFloor() {
  Show(Part::Floor, -1);
}

void HouseVisibility::ShowRoom(int room) {
  Show(Part::Room, room);
}

void HouseVisibility::ShowRoomsAround() {
  Show(Part::Around, room_);
}

void HouseVisibility::Show(Part part, int room) {
  part_ = part;
  room_ = room;
  if (room > 0) entered_ = room;
  chosen_ = {-1, -1};
  Refresh();
  constexpr float kLong = 10;
  TurnSun(kLong);
}

void HouseVisibility::LetOthersStand(float share) {
  constexpr float kDepth = 1, kWallsFirst = 0.5f, kFlat = 0.01f;
  if (share == others_) return;
  const bool isNew = (share > 0) != (others_ > 0);
  others_ = share;
  // Walls go first, with all that stands between them, and floors are thin.
  const float gone = share > 0 ? 1 - share : 0, sunk = std::max(gone - kWallsFirst, 0.0f) / (1 - kWallsFirst),
              high = std::max(1 - gone / kWallsFirst, kFlat);
  for (size_t i = 1; i < TheHouse().rooms.size(); ++i) {
    const HouseRoom& room = TheHouse().rooms[i];
    const bool isOther = static_cast<int>(i) != entered_;
    const float floor = kFloorHeight * static_cast<float>(room.floor);
    Transform& place = *room.object->GetTransform();
    place.SetLocalScale({1, isOther ? high : 1, 1});
    place.SetLocalPosition({0, isOther ? floor * (1 - high) - sunk * kDepth : 0, 0});
  }
  if (isNew) Refresh();
}

void HouseVisibility::LookFromOutside(const std::function<void()>& look) {
  if (IsOutside()) return look();
  const auto seen = std::tuple(part_, room_, chosen_);
  ShowOutside();
  look();
  std::tie(part_, room_, chosen_) = seen;
  Refresh();
}

void HouseVisibility::Refresh() {
  BuiltHouse& house = TheHouse();
  if (Object* outside = house.Exterior()) outside->SetActive(part_ == Part::Outside);
  for (size_t i = 1; i < house.rooms.size(); ++i)
    ShowRoom(house.rooms[i], PresenceOf(house.rooms[i], static_cast<int>(i)));
  ShowPlants();
  ShowWalls();
}

void HouseVisibility::BringIntoSight(int room, int set) {
  chosen_ = {room, set};
  ShowWalls();
}

bool HouseVisibility::IsChosen(size_t room, size_t set) const {
  return chosen_ == std::pair(static_cast<int>(room), static_cast<int>(set));
}

// The player is in a hallway, whose neighbours show as ghosts.
bool HouseVisibility::IsInHallway() const {
  const HouseRoom* room = part_ == Part::Room ? TheHouse().FindRoom(room_) : nullptr;
  return room && room->IsHallway();
}

float HouseVisibility::GardenHeight() const {
  const bool isOpened = part_ == Part::Room || part_ == Part::Floor;
  return isOpened ? kFloorHeight * static_cast<float>(currentFloor_) : 0;
}

HouseVisibility::Presence HouseVisibility::PresenceOf(const HouseRoom& room, int number) const {
  if (part_ == Part::Outside || !room.isActive || room.floor > currentFloor_) return Presence::None;
  const bool isAlone = part_ == Part::Room && !IsInHallway() && others_ == 0;
  if (room.floor < currentFloor_) return room.IsStairway() && !isAlone ? Presence::Full : Presence::None;
  if (part_ == Part::Room && number != room_ && others_ == 0)
    return isAlone ? Presence::None : Presence::Ghost;
  return room.IsGhost() ? Presence::Ghost : Presence::Full;
}

HouseVisibility::Presence HouseVisibility::PresenceOf(const Wall& wall) const {
  if (part_ == Part::Outside || wall.Floor() > currentFloor_) return Presence::None;
  if (part_ == Part::Room && wall.Touches(room_)) return Presence::Full;
  if (part_ == Part::Room && others_ == 0) return IsInHallway() ? Presence::Ghost : Presence::None;
  auto isAt = [&wall](bool (HouseRoom::*kind)() const) {
    return std::ranges::any_of(wall.connectedRooms, [kind](int number) {
      const HouseRoom* room = TheHouse().FindRoom(number);
      return room && (room->*kind)();
    });
  };
  // Who stands upstairs sees the foot of the stairs.
  const bool isBelow = wall.Floor() < currentFloor_,
             isSeen = part_ == Part::Around && isAt(&HouseRoom::IsStairway);
  return isAt(&HouseRoom::IsGhost) || (isBelow && !isSeen) ? Presence::Ghost : Presence::Full;
}

void HouseVisibility::ShowRoom(const HouseRoom& room, Presence presence) const {
  room.object->SetActive(presence != Presence::None);
  const bool isGhost = presence == Presence::Ghost, isHere = isGhost || room.floor == currentFloor_,
             isOnLawn = kFloorHeight * static_cast<float>(room.floor) == GardenHeight();
  for (const Ref<Object>& tile : room.tiles) ShowTile(*tile, isGhost, isHere && isOnLawn);
  for (const HouseSet& set : room.sets)
    if (set.piece) set.piece->SetActive(presence == Presence::Full);
}

// Those along a room's path grow only outside the house, or they would stand in its stairwell.
void HouseVisibility::ShowPlants() const {
  std::vector<Bounds> floors;
  if (part_ == Part::Floor)
    for (const HouseRoom& room : TheHouse().rooms)
      for (const Ref<Object>& tile : room.tiles)
        if (room.isActive && room.floor == currentFloor_)
          floors.push_back(tile->Child("Floor_Top")->Get<Renderer>()->WorldBounds());
  for (const HouseRoom& room : TheHouse().rooms)
    for (const Ref<Object>& tile : room.tiles) {
      const Object* plants = tile->Child("Floor_Top/Floor_Foundation/Plants");
      if (!plants) continue;
      for (Object* row : plants->Children()) {
        const Vector3 middle = row->Get<Renderer>()->WorldBounds().Center();
        row->SetActive(std::ranges::none_of(floors, [&](const Bounds& floor) {
          return middle.x > floor.min.x && middle.x < floor.max.x && middle.z > floor.min.z &&
                 middle.z < floor.max.z;
        }));
      }
    }
}

// ---- Floors

int HouseVisibility::MaxFloors() const {
  return TheHouse().topFloor;
}

void HouseVisibility::SetFloor(int floor) {
  currentFloor_ = std::clamp(floor, 0, MaxFloors());
}

void HouseVisibility::MoveToFloor(int move) {
  SetFloor(currentFloor_ + move);
  Refresh();
}

// ---- Walls in the way

void HouseVisibility::OnUpdate() {
  const Camera* camera = Camera::Main();
  if (!camera || part_ == Part::Outside) return;
  const Transform& place = *camera->GetTransform();
  if (HouseFlights::IsFlying() || AngleBetween(lastCameraRotation_, place.Rotation()) > kTurnBeforeCutaway ||
      (place.Position() - lastEye_).Length() > kStepBeforeCutaway)
    ShowWalls();
  TurnSun(Clock::Delta());
}

// It stands behind whoever looks into a room, so that the wall before him is lit, and of those beside it the
// one that he sees more of. Along a wall its light would be ragged. Who only looks around doesn't move it.
void HouseVisibility::TurnSun(float seconds) {
  constexpr float kAside = 38, kStays = 65, kSpeed = 220;  // degrees, and a second
  const Camera* camera = Camera::Main();
  if (!camera || part_ == Part::Outside) return;
  const float look = camera->GetTransform()->Euler().y;
  const bool isNew = HouseFlights::IsFlying() || seconds > 1,
             isBehind = std::abs(std::remainder(sunTurn_ - look, 360.0f)) < kStays;
  if (isNew || (part_ != Part::Around && !isBehind)) {
    constexpr float kSurely = 2;  // more than it trembles
    const float wall = 90 * std::round((look - kSurely) / 90);
    sunTurn_ = wall + (look - wall > kSurely ? kAside : -kAside);
  }
  Transform& sun = *GameManagerScript::S()->interiorLights->Child("Lamp")->GetTransform();
  const Vector3 turn = sun.LocalEuler();
  const float away = std::remainder(sunTurn_ - turn.y, 360.0f), most = kSpeed * seconds;
  if (std::abs(away) > 0.1f) sun.SetLocalEuler({turn.x, turn.y + std::clamp(away, -most, most), 0});
}

void HouseVisibility::ShowWalls() {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  lastCameraRotation_ = camera->GetTransform()->Rotation();
  const Vector3 eye = lastEye_ = camera->GetTransform()->Position();
  for (const Ref<Wall>& wall : TheHouse().walls) {
    const Presence presence = PresenceOf(*wall);
    wall->SetActive(presence != Presence::None);
    if (presence == Presence::None) continue;
    wall->Show(HeightOf(*wall, presence, eye), presence == Presence::Ghost);
    // Nobody steps out of a kitchen onto the lawn.
    if (Object* door = wall->Child("Full/ClosedDoor")) door->SetActive(part_ == Part::Room);
  }
  // On a plan nothing throws its shadow over a wall.
  const Object& lights = *GameManagerScript::S()->interiorLights;
  lights.Child("Lamp")->SetActive(!LooksDown());
  lights.Child("Noon")->SetActive(LooksDown());
  ShowWhatWallsHold(eye);
  ShowWhatHangs(eye);
  ShowStairs();
  ShowLamps(eye);
}

// As on a plan. Walls around the house lean outwards then and show their papers; those between rooms are low.
bool HouseVisibility::LooksDown() const {
  constexpr float kSteep = 0.85f;
  return (lastCameraRotation_ * Vector3::Forward()).y < -kSteep;
}

Wall::Height HouseVisibility::HeightOf(const Wall& wall, Presence presence, const Vector3& eye) const {
  if (presence == Presence::Ghost) return Wall::Height::Half;
  const int side = wall.GetRoomFromWallSide(eye);
  const bool isOther = (part_ == Part::Room || others_ > 0) && !wall.Touches(entered_);
  if (isOther && others_ < 1) return Wall::Height::None;
  if (part_ == Part::Room && !isOther)
    return side == room_ && !wall.IsSeenAlong(eye) ? Wall::Height::Full : Wall::Height::None;
  const bool isInTheWay = side == 0 || wall.IsBetweenRooms();
  return part_ != Part::Around && isInTheWay ? Wall::Height::Half : Wall::Height::Full;
}

// Doors and fireplaces vanish with their wall. Both rooms may have a door in the same doorway: the camera
// sees the one of its side; the front door has no other.
void HouseVisibility::ShowWhatWallsHold(const Vector3& eye) const {
  const BuiltHouse& house = TheHouse();
  for (size_t number = 0; number < house.rooms.size(); ++number) {
    const HouseRoom& room = house.rooms[number];
    for (size_t index = 0; index < room.sets.size(); ++index) {
      const HouseSet& set = room.sets[index];
      if (!set.IsDoor() && !set.IsFireplace()) continue;
      if (!set.piece || (set.IsFireplace() && !room.object->IsActiveSelf())) continue;
      const Vector3 place = set.piece->GetTransform()->Position();
      auto isHere = [&](const Ref<Wall>& wall) { return wall->GetTransform()->Position() == place; };
      auto found = std::ranges::find_if(room.walls, isHere);
      if (found == room.walls.end()) continue;
      const Wall& wall = **found;
      const bool isStanding = wall.Owner()->IsActiveSelf() && !wall.IsGhost() &&
                              (wall.GetHeight() == Wall::Height::Full ||
                               (set.IsFireplace() && (wall.IsBetweenRooms() || LooksDown())));
      const bool isOwnSide = wall.GetRoomFromWallSide(eye) == static_cast<int>(number),
                 isFrontDoor = number == 0;
      set.piece->SetActive(isFrontDoor ? part_ == Part::Outside || isStanding
                                       : IsChosen(number, index) || (isOwnSide && isStanding));
    }
  }
}

// Pictures, cabinets and cobwebs would stay in the air above a wall that is cut down. In a corner they hang
// on two. Of wardrobes and shelves before such a wall one would see nothing but backs.
void HouseVisibility::ShowWhatHangs(const Vector3& eye) const {
  constexpr float kHigh = 1.2f, kNear = 0.25f, kBefore = 1.1f;
  const BuiltHouse& house = TheHouse();
  for (int number = 1; number < static_cast<int>(house.rooms.size()); ++number) {
    const HouseRoom& room = house.rooms[static_cast<size_t>(number)];
    std::vector<const Object*> furniture;
    for (const HouseSet& set : room.sets) furniture.push_back(set.piece.Get());
    for (const Ref<Object>& tile : room.tiles) furniture.push_back(tile->Child("Stairs/Furniture"));
    for (const Object* piece : furniture) {
      if (!piece || !piece->IsActiveSelf()) continue;
      for (Object* thing : piece->Children()) {
        const Vector3 place = thing->GetTransform()->Position();
        const float high = kFloorHeight * static_cast<float>(room.floor) + kHigh;
        const std::vector<Renderer*> parts = thing->GetAllInChildren<Renderer>(true);
        auto isTall = [high](const Renderer* part) { return part->WorldBounds().max.y > high; };
        const bool hangs = place.y >= high, isLow = !hangs && std::ranges::none_of(parts, isTall);
        auto leavesIt = [&](const Ref<Wall>& wall) {
          const Transform& middle = *wall->GetTransform();
          const float away = std::abs((place - middle.Position()).Dot(middle.Forward()));
          return away > (hangs ? kNear : kBefore) || (wall->GetRoomFromWallSide(eye) == number &&
                                                      (!hangs || wall->GetHeight() == Wall::Height::Full));
        };
        // Furniture that was in the air a moment ago may stand below the edge now.
        const bool isSeen =
            isLow || (!hangs && part_ != Part::Floor) || std::ranges::all_of(room.walls, leavesIt);
        for (Renderer* renderer : parts) renderer->SetEnabled(isSeen);
      }
    }
  }
}

// Where walls between rooms are low, so are they: they would hide the rooms behind them, and lean over the
// wall on a plan. From upstairs one sees the flight in the opening there.
void HouseVisibility::ShowStairs() const {
  constexpr float kFlat = 0.2f;
  for (const HouseRoom& room : TheHouse().rooms) {
    const bool isFlat = part_ == Part::Floor && room.floor == currentFloor_;
    for (const Ref<Object>& tile : room.tiles) {
      Object* steps = tile->Child("Stairs/Steps");
      if (!steps) continue;
      steps->SetActive(room.floor == currentFloor_);
      steps->GetTransform()->SetLocalScale({1, isFlat ? kFlat : 1, 1});
      steps->Child("Cupboard")->SetActive(!isFlat);
      if (const Object* furniture = tile->Child("Stairs/Furniture"))
        for (Object* things : furniture->Children())
          if (things->name == "Above" || things->name.starts_with("SignatureBelow"))
            things->SetActive(!isFlat);
    }
  }
}

// From above there is no ceiling. A lamp would hang in the air and hide what stands below it, so only one
// that is being chosen is there, and the one over a table while one stands in that room.
void HouseVisibility::ShowLamps(const Vector3& eye) const {
  if (part_ == Part::Outside) return;
  const bool isBelowCeiling = eye.y < kFloorHeight * static_cast<float>(currentFloor_ + 1);
  const BuiltHouse& house = TheHouse();
  for (int number = 1; number < static_cast<int>(house.rooms.size()); ++number) {
    const HouseRoom& room = house.rooms[static_cast<size_t>(number)];
    for (size_t set = 0; set < room.sets.size(); ++set) {
      const HouseSet& lamp = room.sets[set];
      if (!lamp.piece || !lamp.IsLamp()) continue;
      const bool isChosen = IsChosen(static_cast<size_t>(number), set);
      lamp.piece->SetActive(PresenceOf(room, number) == Presence::Full &&
                            (isBelowCeiling || isChosen || (part_ == Part::Room && HasTableBelowLamp(room))));
    }
  }
}

void HouseVisibility::CopyBackgroundColorToGhost(const Color& background) {
  const BuiltHouse& house = TheHouse();
  if (house.walls.empty()) return;
  const auto* ghost = house.walls[0]->Child("ghost")->GetInChildren<Renderer>(true);
  if (MaterialPtr material = ghost ? ghost->GetMaterial() : nullptr) material->SetColor("_Color", background);
}

}  // namespace casmora
