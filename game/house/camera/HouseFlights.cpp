#include "house/camera/HouseFlights.h"

#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "engine/base/Curve.h"
#include "engine/render/Camera.h"
#include "engine/scene/Layers.h"
#include "house/Disrepair.h"
#include "house/GameManagerScript.h"
#include "house/HouseVisibility.h"
#include "house/RenovationLooks.h"
#include "showcase/Showcase.h"
#include "world/CameraManagerScript.h"

namespace casmora {

DESCRIBE(HouseFlights) {
  Field("houseCamera", &HouseFlights::houseCamera);
}

namespace {

constexpr float kPickLength = 1000;
constexpr float kComesFrom = 1.6f;  // times as far away as the first view
// Who turns right round takes longer, and so does who sees the house lift off.
constexpr float kFlight = 0.9f, kTurningRound = 0.35f, kLiftsOff = 0.3f;  // seconds
// On the way it sees so much more that the house, which turns and tips over, stays between the buttons.
constexpr float kStepsBack = 0.35f;
constexpr float kSetsOff = 1.2f;  // 1 would be as gently as it arrives
constexpr float kWaitsForHouse = 1.1f;
constexpr float kWider = 1.07f, kSettles = 1.1f;  // over open rooms; it comes closer while they are furnished
// Shares of the flight into a room: the other rooms sink once one is near.
constexpr float kLidIsOff = 0.9f, kIsNear = 0.42f, kIsAlone = 0.8f;
// Of the flight out: first they are all there again, then the house is.
constexpr float kLeast = 0.001f, kAllStand = 0.3f, kLidComes = 0.15f, kLidIsOn = 0.7f;
constexpr float kLidIsOnUpstairs = 0.52f;  // the lawn has to sink yet, from below those rooms

GameManagerScript& Scene() {
  return *GameManagerScript::S();
}

Bounds GroundOf(const HouseRoom& room) {
  Bounds ground = room.tiles.front()->Get<BoxCollider>()->WorldBounds();
  for (const Ref<Object>& tile : room.tiles) ground.Include(tile->Get<BoxCollider>()->WorldBounds());
  return ground;
}

// To which its floor, or this side of its wall, belongs.
int RoomOf(const RayHit& hit) {
  if (const auto* wall = hit.HitObject()->Get<Wall>()) return wall->GetRoomFromWallSide(hit.point);
  const auto& rooms = Scene().house.rooms;
  auto found = std::ranges::find_if(rooms, [&](const HouseRoom& room) {
    return std::ranges::find(room.tiles, hit.HitObject()) != room.tiles.end();
  });
  return found == rooms.end() ? 0 : static_cast<int>(found - rooms.begin());
}

// Who stands a little more on the bath's side would look over the wall that it is at, and along a fireplace.
bool IsBathOrFireAt(const HouseRoom& room, float bearing) {
  const Vector3 away(std::cos(Radians(bearing)), 0, std::sin(Radians(bearing)));
  return std::ranges::any_of(room.sets, [&](const HouseSet& set) {
    return set.piece &&
           (ContainsIgnoringCase(set.pieceName, "Plumbing") ||
            ContainsIgnoringCase(set.pieceName, "Fireplace")) &&
           (set.piece->GetTransform()->Position() - GroundOf(room).Center()).Dot(away) > 0;
  });
}

// They lie along the wall behind, with the hall before them.
bool HasStairsDown(const HouseRoom& room) {
  return std::ranges::any_of(room.tiles, [](const Ref<Object>& tile) { return tile->Child("Well"); });
}

// Narrow rooms are seen across, so that they fill the screen like others.
float AsideOf(const HouseRoom& room, float front) {
  constexpr float kUsual = 7, kAcross = 83, kNarrow = 0.6f;
  const Vector3 size = GroundOf(room).Size();
  const float ratio = static_cast<int>(front) % 180 == 0 ? size.z / size.x : size.x / size.z;
  return ratio < kNarrow ? kAcross : kUsual;
}

// Beds and sofas are seen from the front: the name of the room's staging set tells from which side. Stairs go
// up along the wall behind, into its corner.
std::optional<float> EntryBearing(const HouseRoom& room) {
  constexpr float kBeforeStairs = 0.4f;
  for (const Ref<Object>& tile : room.tiles) {
    const Transform& place = *tile->GetTransform();
    if (tile->Child("Stairs")) return GetCameraAngle(-place.Right() - place.Forward() * kBeforeStairs);
  }
  constexpr std::pair<std::string_view, float> kSides[] = {{"South", 270}, {"West", 180}, {"North", 90}};
  for (const HouseSet& set : room.sets) {
    const auto& collections = set.layout->collections;
    if (collections.empty() || !ContainsIgnoringCase(collections[0].furnitureIndex, "Staging")) continue;
    float front = 0;
    for (const auto& [side, bearing] : kSides)
      if (ContainsIgnoringCase(collections[0].furnitureIndex, side)) front = bearing;
    const float aside = AsideOf(room, front);
    const bool isOtherSide = IsBathOrFireAt(room, front + 90) || HasStairsDown(room);
    return Wrapped(front + (isOtherSide ? -aside : aside));
  }
  return std::nullopt;
}

// The shorter way round.
float TurnBetween(float from, float to) {
  return Wrapped(to - from + 180) - 180;
}

// The floor plan fits the screen only with its longer side along it.
float AlongScreen(const Bounds& area, float bearing) {
  const float first = area.Size().x < area.Size().z ? 0.0f : 90.0f;
  return std::abs(TurnBetween(bearing, first)) <= 90 ? first : first + 180;
}

// Who goes down to the street stands before the house, at the corner that is nearest.
float BeforeTheHouse(float bearing) {
  constexpr float kStreet = 90, kAside = 38;
  const float away = TurnBetween(kStreet, bearing);
  return std::abs(away) <= kAside ? bearing : Wrapped(kStreet + (away < 0 ? -kAside : kAside));
}

bool StandsInside(UIState view) {
  return view == UIState::Room_Inner || view == UIState::Room_Person;
}

// Out of a room that fills the screen the view goes over the house's nearest corner.
bool TurnsToCorner(UIState from, UIState view) {
  return (from == UIState::Room_Eye || from == UIState::Room_Person) && LooksDownFromCorner(view);
}

}  // namespace

void HouseFlights::OnCreate() {
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StartListening(Events::CameraAutoMoveComplete, this, &HouseFlights::Arrive);
}

// The player comes down from the town. Who votes sees pictures only, and at once.
void HouseFlights::OnStart() {
  if (!GameManagerScript::S() || !Scene().IsDoneLoading() || IsVotingOnHouses()) return;
  Transform& place = *houseCamera->GetTransform();
  target_ = place.Position();
  targetTurn_ = fromTurn_ = place.Euler();
  turn_ = {};
  fromField_ = MAIN_CAMERA_FOV;
  from_ = to_ = SightFrom(target_, place.Rotation(), MAIN_CAMERA_FOV);
  from_.size *= kComesFrom;
  CameraManagerScript::S()->CameraAutoFlyToPoint(target_, 0, 0, 0);
  changed.Raise();
}

// What the player looks at glides into what he wants to see, so that neither ever leaves the screen. The
// camera sets off gently, and arrives more gently still.
void HouseFlights::OnUpdate() {
  auto* flights = CameraManagerScript::S();
  if (!flights) return;
  flights->UpdateCamera();
  if (!flights->IsAutoMove()) return Settle();
  const float left = 1 - flights->Progress();
  const float way = Ease(Easing::InOut, 1 - std::pow(left, setsOff_));
  auto& camera = *houseCamera->Get<Camera>();
  camera.fieldOfView = Lerp(fromField_, TraitsOf(view_).fieldOfView, way);
  const float back = 1 + stepsBack_ * std::sin(Radians(180 * way)) * std::min(std::abs(turn_.x) / 45, 1.0f),
              size =
                  back * from_.size * std::pow(to_.size / from_.size, way);  // as much nearer in each moment
  const float distance = size / std::tan(Radians(camera.fieldOfView / 2));
  Transform& place = *houseCamera->GetTransform();
  // It turns more evenly than it comes near, so that nobody gets dizzy.
  place.SetEuler(fromTurn_ + turn_ * Vector3(way, (way + 1 - left) / 2, way));
  Vector3 position = Lerp(from_.middle, to_.middle, way) - place.Forward() * distance;
  if (climbsOut_) position.y = place.Position().y;  // evenly from the start, over the walls
  place.SetPosition(position);
  if (liftsOff_) camera.fieldOfView *= Lerp(1, kWider, way);
  MoveRooms(1 - left);
  MoveHouse(1 - left);
}

// Unless a framed picture or the next house has chosen its own view meanwhile.
void HouseFlights::Settle() {
  constexpr float kSame = 0.001f;  // degrees
  if (settles_ <= 0) return;
  float& fieldOfView = houseCamera->Get<Camera>()->fieldOfView;
  const bool isOwn = std::abs(fieldOfView - SettlingView()) < kSame;
  settles_ = isOwn ? std::max(settles_ - Clock::Delta(), 0.0f) : 0;
  if (isOwn) fieldOfView = SettlingView();
}

float HouseFlights::SettlingView() const {
  return TraitsOf(view_).fieldOfView * Lerp(1, kWider, Ease(Easing::InOut, settles_ / kSettles));
}

void HouseFlights::MoveRooms(float share) const {
  HouseVisibility& visibility = *Scene().visibility;
  if (!visibility.DoOthersStand()) return;
  visibility.LetOthersStand(othersRise_ ? std::clamp(share / kAllStand, kLeast, 1.0f)
                                        : std::clamp((kIsAlone - share) / (kIsAlone - kIsNear), 0.0f, 1.0f));
}

void HouseFlights::MoveHouse(float share) {
  if (!lid_.IsHeld()) return;
  if (!isLowered_) return lid_.Lift(share / kLidIsOff);
  const bool isUpstairs = Scene().visibility->CurrentFloor() > Scene().currentTemplate->entranceFloor;
  const float isOn = isUpstairs ? kLidIsOnUpstairs : kLidIsOn;
  if (share >= isOn) return EndLowering();
  lid_.Lift(std::clamp((isOn - share) / (isOn - kLidComes), 0.0f, 1 - kLeast));
}

void HouseFlights::EndLowering() {
  if (!std::exchange(isLowered_, false)) return;
  lid_.Lift(1);
  Scene().visibility->LetOthersStand(0);
  Scene().visibility->SetFloor(Scene().currentTemplate->entranceFloor);
  Scene().visibility->ShowOutside();
  ShowLights(HousePart::Outside);
}

HouseFlights::Sight HouseFlights::SightFrom(const Vector3& position, const Quaternion& rotation,
                                            float fieldOfView) const {
  constexpr float kBeforeEyes = 0.5f;  // who looks around in a room turns on the spot
  const float distance = std::max(houseCamera->Distance(), kBeforeEyes);
  return {position + rotation * Vector3::Forward() * distance, distance * std::tan(Radians(fieldOfView / 2))};
}

bool HouseFlights::IsFlying() {
  const auto* flights = CameraManagerScript::S();
  return flights && flights->IsAutoMove();
}

bool HouseFlights::SeesInto(int room) const {
  if (room == 0) return view_ == UIState::Exterior || view_ == UIState::Exterior_Eye;
  return room == room_ && (view_ == UIState::Room || view_ == UIState::Room_Inner);
}

void HouseFlights::GoTo(UIState view) {
  if (IsFlying()) {
    next_ = [this, view] { GoTo(view); };
  } else if (StandsInside(view_) && TraitsOf(view).part == HousePart::Outside) {
    next_ = [this, view] { GoTo(view); };
    Change(UIState::Interior);  // the shell is hollow
  } else if (view != view_ && (TraitsOf(view).part != HousePart::Room || room_ > 0)) {
    Change(view);
  }
}

void HouseFlights::EnterRoom(int room) {
  if (room == 0) return GoTo(UIState::Exterior);
  if (IsFlying()) {
    next_ = [this, room] { EnterRoom(room); };
    return;
  }
  const HouseRoom* entered = Scene().house.FindRoom(room);
  if (!entered || entered->tiles.empty()) return log::Error("Room {} has no floor to stand on.", room);
  Scene().visibility->SetFloor(entered->floor);
  houseCamera->FitRoom(GroundOf(*entered), entered->floor);
  const bool comesIn = std::exchange(room_, room) != room;
  if (TraitsOf(view_).part == HousePart::Room) ShowPart(HousePart::Room);
  if (comesIn) Scene().visibility->LetOthersStand(1);
  Change(UIState::Room, EntryBearing(*entered));
}

int HouseFlights::RoomAt(Vector2 screenPoint) const {
  // On the floor plan one looks past all walls.
  bool isPlan = view_ == UIState::Interior_TopDown;
  uint32_t layers = isPlan ? Layers::Mask({"Floor"}) : Layers::Mask({"Floor", "Wall"});
  auto hit = Physics::Raycast(houseCamera->Get<Camera>()->ScreenToRay(screenPoint), kPickLength, layers);
  int room = hit ? RoomOf(*hit) : 0;
  if (room > 0 && !MayEnter(room)) room = RoomBeside(hit->point);
  return std::max(room, 0);
}

bool HouseFlights::EnterRoomAt(Vector2 screenPoint) {
  const int room = RoomAt(screenPoint);
  if (room > 0) EnterRoom(room);
  return room > 0;
}

bool HouseFlights::MayEnter(int room) {
  const HouseRoom* found = Scene().house.FindRoom(room);
  return found && found->type && found->isActive && !found->tiles.empty() &&
         found->floor == Scene().visibility->CurrentFloor() && found->type->linkedToRoom.empty();
}

// Stairs are often in the middle, and can't be entered. −1: there is no room on this floor.
int HouseFlights::RoomBeside(const Vector3& point) {
  int nearest = -1;
  float least = std::numeric_limits<float>::max();
  for (int room = 1; room < static_cast<int>(Scene().house.rooms.size()); ++room) {
    if (!MayEnter(room)) continue;
    const Bounds ground = GroundOf(*Scene().house.FindRoom(room));
    const float away = std::hypot(point.x - std::clamp(point.x, ground.min.x, ground.max.x),
                                  point.z - std::clamp(point.z, ground.min.z, ground.max.z));
    if (away >= least) continue;
    least = away;
    nearest = room;
  }
  return nearest;
}

void HouseFlights::ShowFloor() {
  if (TraitsOf(view_).part == HousePart::Floor) Change(view_);
}

void HouseFlights::Change(UIState view, std::optional<float> wantedBearing) {
  UIState from = std::exchange(view_, view);
  HousePart part = TraitsOf(view).part;
  const bool wasOutside = TraitsOf(from).part == HousePart::Outside;
  HouseVisibility& visibility = *Scene().visibility;
  isLowered_ = !wasOutside && part == HousePart::Outside;
  othersRise_ = TraitsOf(from).part == HousePart::Room && part != HousePart::Room &&
                (isLowered_ || part == HousePart::Floor) && !visibility.IsWithinWalls();
  if (isLowered_) {
    room_ = 0;
  } else {
    if (part != TraitsOf(from).part || from == UIState::Room_Inner) ShowPart(part);
    ShowLights(part);
  }
  if (othersRise_) visibility.LetOthersStand(kLeast);
  if (isLowered_ || (wasOutside && part != HousePart::Outside)) {
    if (auto* disrepair = World::FindFirst<Disrepair>()) disrepair->Settle();
    lid_.Hold(Scene().house, Scene().currentTemplate->entranceFloor);
    if (!isLowered_) Scene().looks->Greet(visibility.CurrentFloor());
  }
  Fly(from, view, wantedBearing);
  changed.Raise();
}

// The one that stood there before may have been left in any view.
void HouseFlights::BeginOutside() {
  if (auto* flights = CameraManagerScript::S()) flights->BreakOff();
  next_ = {};
  isLowered_ = othersRise_ = false;
  turned_ = 0;
  lid_.Lift(1);
  Scene().visibility->LetOthersStand(0);
  view_ = UIState::Exterior;
  ShowPart(HousePart::Outside);
  ShowLights(HousePart::Outside);
  houseCamera->InitCamera();
  changed.Raise();
}

void HouseFlights::ShowLights(HousePart part) {
  Scene().interiorLights->SetActive(part != HousePart::Outside);
  Scene().exteriorLights->SetActive(part == HousePart::Outside);
}

void HouseFlights::ShowPart(HousePart part) {
  HouseVisibility& visibility = *Scene().visibility;
  if (!visibility.IsOutside() && !othersRise_) leaving.Raise();  // house and rooms move themselves
  if (part == HousePart::Outside) {
    room_ = 0;
    visibility.SetFloor(Scene().currentTemplate->entranceFloor);
    visibility.ShowOutside();
  } else if (part == HousePart::Floor) {
    room_ = -1;
    visibility.ShowFloor();
  } else {
    visibility.ShowRoom(room_);
  }
}

void HouseFlights::Fly(UIState from, UIState view, std::optional<float> wantedBearing) {
  const Transform& place = *houseCamera->GetTransform();
  CameraOrbit orbit = houseCamera->OrbitOf(view, TraitsOf(view).part == HousePart::Outside
                                                     ? Scene().currentTemplate->entranceFloor
                                                     : Scene().visibility->CurrentFloor());
  const float before = houseCamera->Bearing();
  float bearing = wantedBearing.value_or(before);
  if (view == UIState::Interior_TopDown) bearing = AlongScreen(orbit.area, before);
  if (view == UIState::Exterior_Eye) bearing = BeforeTheHouse(before);
  if (wantedBearing || view == UIState::Interior_TopDown || view == UIState::Exterior_Eye) {
    turned_ += TurnBetween(before, bearing);
  } else if (TraitsOf(view).part != HousePart::Room) {
    bearing = Wrapped(before - std::exchange(turned_, 0.0f));
  }
  if (!wantedBearing && TurnsToCorner(from, view)) bearing = orbit.CornerNear(bearing);
  if (view == UIState::Room_Eye) bearing = Wrapped(90 * std::round(bearing / 90));
  const ViewTraits& traits = TraitsOf(view);
  auto& camera = *houseCamera->Get<Camera>();
  from_ = SightFrom(place.Position(), place.Rotation(), camera.fieldOfView);
  target_ = houseCamera->Enter(view, orbit, bearing);
  targetTurn_ = {traits.pitch, 270 - bearing, 0};
  to_ = SightFrom(target_, Quaternion::FromEuler(targetTurn_), traits.fieldOfView);
  climbsOut_ = view == UIState::Interior && StandsInside(from);

  camera.nearPlane = 1;
  fromField_ = camera.fieldOfView;
  fromTurn_ = place.Euler();
  turn_ = {TurnBetween(fromTurn_.x, targetTurn_.x), TurnBetween(fromTurn_.y, targetTurn_.y), 0};
  auto& flights = *CameraManagerScript::S();
  liftsOff_ = lid_.IsHeld() && !isLowered_;  // the house makes room itself
  settles_ = 0;
  setsOff_ = liftsOff_ ? kWaitsForHouse : kSetsOff;
  stepsBack_ = liftsOff_ ? 0 : kStepsBack;
  flights.autoMoveTime = kFlight + kTurningRound * std::abs(turn_.y) / 180 + (liftsOff_ ? kLiftsOff : 0);
  flights.CameraAutoFlyToPoint(target_, turn_.y, turn_.x, traits.fieldOfView - fromField_);
}

// Small errors of the way must not add up.
void HouseFlights::Arrive() {
  UIState view = view_;
  settles_ = std::exchange(liftsOff_, false) ? kSettles : 0;
  EndLowering();
  lid_.Lift(1);
  Scene().visibility->LetOthersStand(0);
  auto& camera = *houseCamera->Get<Camera>();
  camera.fieldOfView = SettlingView();
  houseCamera->GetTransform()->SetPosition(target_);
  houseCamera->GetTransform()->SetEuler(targetTurn_);
  camera.nearPlane = NearPlaneOf(view);
  if (view == UIState::Room_Inner) Scene().visibility->ShowRoomsAround();
  if (view == UIState::Exterior) houseCamera->TakePhoto();
  arrived.Raise();
  if (auto next = std::exchange(next_, {})) next();
}

}  // namespace casmora
