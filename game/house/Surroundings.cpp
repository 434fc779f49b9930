#include "house/Surroundings.h"

#include <fmt/format.h>

#include "core/Engine.h"
#include "data/HouseData.h"
#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "house/Disrepair.h"
#include "house/HouseScene.h"
#include "house/HouseVisibility.h"
#include "house/Weather.h"
#include "house/camera/HouseFlights.h"
#include "hub/Atlas.h"
#include "hub/Place.h"
#include "world/HolidayPropSpawner.h"

namespace casmora {

DESCRIBE(Surroundings) {}

namespace {

constexpr Vector3 kHouse{6, 2.5f, 6};  // its middle, roughly: they differ in width
constexpr float kAround = 6;           // half a house, and the thing's own crown or eaves
constexpr float kBelowSight = 6;       // cars before one's feet are in the way too
constexpr float kRisesIn = 0.25f;      // seconds
constexpr float kFartherIn = 0.006f;   // more for each unit away from the house
constexpr float kClimbs = 8;           // units a second
// Lies over all that is around, so that the house stands out: a breath of warm sun before it, and
// the shade of a garden around its rooms, which is that of its evening.
constexpr Color kVeil{0.62f, 0.6f, 0.2f, 0.04f}, kVeilInSnow{0.56f, 0.68f, 0.86f, 0.1f},
    kVeilAtDawn{0.95f, 0.72f, 0.4f, 0.04f}, kAroundRooms{0.05f, 0.4f, 0.1f, 0.29f},
    kAroundRoomsInSnow{0.42f, 0.58f, 0.88f, 0.26f}, kAroundRoomsInEvening{0.16f, 0.32f, 0.46f, 0.4f};
constexpr Color kHaze{0.78f, 0.86f, 0.84f, 0.1f};  // over other homes, which are not what one looks at
constexpr float kFallsIn = 0.2f;                   // seconds
constexpr int kOutlooks = 5, kOrchard = 1, kFields = 3;

// Looks at points along the way, which is enough for things as large as these. Near the eye the picture's
// edge would cut them.
bool IsBetween(const Bounds& thing, const Vector3& eye) {
  constexpr int kSteps = 16;
  for (int step = 1; step <= kSteps; ++step) {
    const float way = static_cast<float>(step) / kSteps, around = kAround * (1 + way);
    const Vector3 at = Lerp(kHouse, eye, way);
    if (std::max(at.y, 0.0f) < thing.max.y && at.x > thing.min.x - around && at.x < thing.max.x + around &&
        at.z > thing.min.z - around && at.z < thing.max.z + around)
      return true;
  }
  return false;
}

// Whoever stands outside before an open wall sees the room as on a stage, with nothing looming behind it.
bool IsBeforeOpenWall(const Transform& camera) {
  constexpr float kOutside = 8, kLevel = 0.25f;
  const Vector3 way = camera.Position() - kHouse;
  return std::hypot(way.x, way.z) > kOutside && std::abs(camera.Forward().y) < kLevel;
}

// Houses beside each other are of different plans, and so are their hours and outlooks.
int PlaceOf(const HousePtr& house) {
  if (!house || house->houseTemplate.empty()) return 0;
  return house->houseTemplate.back() - '0' + std::max(static_cast<int>(house->houseOwned.x), 0);
}

// Snow would lie on an orchard in spots.
char OutlookOf(const HousePtr& house, bool isSnow) {
  const int outlook = PlaceOf(house) % kOutlooks;
  return static_cast<char>('0' + (isSnow && outlook == kOrchard ? kFields : outlook));
}

bool IsGarden(const std::string& thing) {
  constexpr std::string_view kGarden[] = {"Ground", "Garden", "Hills"};
  return std::ranges::any_of(kGarden, [&](std::string_view name) { return thing.starts_with(name); });
}

// "Woods_Outlook02": "02"
std::string OutlooksOf(const std::string& thing) {
  constexpr std::string_view kOutlook = "_Outlook";
  const size_t at = thing.find(kOutlook);
  return at == std::string::npos ? "" : thing.substr(at + kOutlook.size());
}

}  // namespace

size_t Surroundings::Hour() const {
  return static_cast<size_t>(PlaceOf(Place::VisitedHouse()) / 2) % kDayHours;
}

void Surroundings::OnStart() {
  ShowCity(Place::CityName());
}

void Surroundings::ShowCity(const std::string& name, Day day) {
  const auto& cities = Atlas::Cities();
  const auto city = cities.find(name);
  const std::string path = city == cities.end() ? "" : "Prefabs/street_" + city->second.mapID;
  BuiltHouse& house = HouseScene::S()->house;
  const bool isFine = day == Day::Fine, isUnderSnow = !isFine && HolidayPropSpawner::IsUnderSnow(name),
             isEvening = !isFine && Atlas::IsEvening(name),
             isThere = path == model_ && isUnderSnow == house.isUnderSnow && isEvening == house.isEvening;
  const Object* model = isThere || path.empty() ? nullptr : Assets::FindTemplate(path);
  if (!model) return;
  model_ = path;
  if (street_) Destroy(street_.Get());
  things_.clear();
  veil_.a = 0;
  paints_.clear();
  street_ = Instantiate(*model, Owner());
  house.isUnderSnow = isUnderSnow;
  house.isEvening = isEvening;
  if (!sky_) {
    sky_ = Instantiate(*Assets::FindTemplate("art/sky"), Owner());
    for (size_t hour = 0; hour < kDayHours; ++hour)
      hours_.emplace_back(sky_->Child(fmt::format("Hour{}", hour)));
  }
  for (const Ref<Object>& part : {street_, sky_}) house.ShowSeason(*part);
  if (const Object* exterior = house.Exterior()) house.ShowSeason(*exterior);
  for (const Ref<Wall>& wall : house.walls) house.ShowSeason(*wall->Owner());
  for (const HouseRoom& room : house.rooms)
    for (const Ref<Object>& tile : room.tiles)
      if (const Object* path = tile->Child("Floor_Top/Floor_Foundation")) house.ShowSeason(*path);
  for (Object* object : street_->Children()) {
    std::optional<Bounds> bounds;
    std::vector<Ref<Renderer>> shady;
    for (Renderer* part : object->GetAllInChildren<Renderer>(true)) {
      if (!bounds) bounds = part->WorldBounds();
      bounds->Include(part->WorldBounds());
      if (part->castsShadow) shady.emplace_back(part);
      for (size_t i = 0; i < part->Materials().size(); ++i)
        paints_.push_back({part, i, part->GetColor("_Color", i), part->GetColor("_EmissionColor", i),
                           ContainsIgnoringCase(object->name, "neighbour")});
    }
    const bool isBackdrop = object->name.starts_with("Inside");
    if (bounds)
      things_.push_back({.object = object,
                         .bounds = *bounds,
                         .place = object->GetTransform()->LocalPosition(),
                         .isOutside = !isBackdrop,
                         .isInside = isBackdrop || IsGarden(object->name),
                         .outlooks = OutlooksOf(object->name),
                         .shady = std::move(shady)});
  }
}

// As even as if it were painted: a glow, stronger at all edges, would look like mist. Light adds up in
// squares.
void Surroundings::Dim(const Color& veil) {
  veil_ = veil;
  for (const Paint& paint : paints_) {
    const Color over = paint.isFar ? kHaze : veil;
    const float own = std::sqrt(1 - over.a);
    auto under = [&](float glow, float light) {
      return std::sqrt(glow * glow * (1 - over.a) + light * light * over.a);
    };
    const Color &color = paint.color, &glow = paint.glow;
    MaterialProperties& look = paint.part->Own(paint.index);
    look.SetColor("_Color", {color.r * own, color.g * own, color.b * own, color.a});
    look.SetColor("_EmissionColor", {under(glow.r, over.r), under(glow.g, over.g), under(glow.b, over.b), 1});
  }
  for (const Thing& thing : things_) CastShadow(thing);
}

// Over so wide a place, those of furniture would blur. One that moves has to be worked out in each frame.
void Surroundings::CastShadow(const Thing& thing) const {
  const bool isStanding = thing.height == 1;
  for (const Ref<Renderer>& part : thing.shady) part->castsShadow = isStanding && !isAroundRooms_;
}

void Surroundings::OnLateUpdate() {
  MakeRoom(Clock::Delta());
}

void Surroundings::Settle() {
  constexpr float kLong = 10;
  MakeRoom(kLong);
}

// Its sky lies before that of the city's own hour.
void Surroundings::ShowMorning(float share) const {
  auto& morning = *sky_->Child("Morning")->Get<Renderer>();
  morning.Owner()->SetActive(share > 0);
  if (morning.GetColor("_Color").a != share)
    morning.Own().SetColor("_Color", Color::White().WithAlpha(share));
}

void Surroundings::MakeRoom(float seconds) {
  const Camera* camera = Camera::Main();
  if (!camera) return;
  const HouseVisibility& house = *HouseScene::S()->visibility;
  // The street goes with the house's own garden.
  const HouseFlights& flights = *HouseScene::S()->flights;
  const bool isOutside = house.IsOutside() || (flights.MovesHouse() && !flights.ClearsGarden()),
             isSnow = HouseScene::S()->house.isUnderSnow, isEvening = HouseScene::S()->house.isEvening,
             isDreary = Get<Disrepair>()->IsNeglected();
  const Color veil = !isOutside ? (isSnow      ? kAroundRoomsInSnow
                                   : isEvening ? kAroundRoomsInEvening
                                               : kAroundRooms)
                                : (isSnow     ? kVeilInSnow
                                   : isDreary ? kVeilAtDawn
                                              : kVeil);
  isAroundRooms_ = !isOutside;
  if (sky_) sky_->SetActive(!house.IsWithinWalls());
  for (size_t hour = 0; hour < hours_.size(); ++hour) hours_[hour]->SetActive(hour == Hour());
  if (sky_) ShowMorning(std::min(Get<Weather>()->Dawn() / Weather::kForenoon, 1.0f));
  if (!(veil == veil_) && !paints_.empty()) {
    constexpr float kClose = 0.01f;
    const Color next = Lerp(veil_, veil, std::min(seconds / kFallsIn, 1.0f));
    Dim(veil_.a == 0 || std::abs(next.a - veil.a) < kClose ? veil : next);
  }
  Transform& street = *GetTransform();
  const float lift = street.LocalPosition().y, wanted = house.GardenHeight(), climb = kClimbs * seconds;
  if (lift != wanted) street.SetLocalPosition({0, lift + std::clamp(wanted - lift, -climb, climb), 0});
  const Vector3 eye = camera->GetTransform()->Position() - Vector3(0, kBelowSight + lift, 0);
  const bool isStage = !isOutside && IsBeforeOpenWall(*camera->GetTransform());
  const Vector3 behind{3 * kHouse.x - 2 * eye.x, 0, 3 * kHouse.z - 2 * eye.z};
  const char outlook = OutlookOf(Place::VisitedHouse(), isSnow);
  for (Thing& thing : things_) {
    const Vector3 away = thing.bounds.Center() - kHouse;
    const float step = seconds / (kRisesIn + kFartherIn * std::hypot(away.x, away.z));
    const bool isHere = thing.outlooks.empty() || thing.outlooks.find(outlook) != std::string::npos,
               isSeen = isHere && !house.IsWithinWalls() && (isOutside ? thing.isOutside : thing.isInside) &&
                        !IsBetween(thing.bounds, eye) && !(isStage && IsBetween(thing.bounds, behind));
    const float height = std::clamp(thing.height + (isSeen ? step : -step), 0.0f, 1.0f);
    if (height == thing.height) continue;
    thing.height = height;
    CastShadow(thing);
    thing.object->SetActive(height > 0);
    const float sunk =
        (1 - Ease(Easing::Out, height)) * thing.bounds.Size().y;  // made flat it would look like litter
    thing.object->GetTransform()->SetLocalPosition(thing.place - Vector3(0, sunk, 0));
  }
}

}  // namespace casmora
