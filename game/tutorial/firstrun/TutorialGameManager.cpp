#include "tutorial/firstrun/TutorialGameManager.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/base/Enum.h"
#include "engine/storage/Preferences.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/ProblemAreas.h"
#include "house/RenovationLooks.h"
#include "house/camera/HouseFlights.h"
#include "house/camera/HouseGestures.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "selling/CMAvatarGenerator.h"
#include "ui/MenuUIScript.h"

namespace casmora {

DESCRIBE(TutorialGameManager) {
  Field("stage", &TutorialGameManager::stage);
}

namespace {

using Work = TutorialGameManager::Work;

struct Row {
  TutorialHUDManager::Deed deed;
  int seconds;
  const char* icon;
  int look;           // collection × 10000 + material × 100
  const char* skill;  // whose colours it has
  int level, firstColor, colors;
};
constexpr Row kWork[] = {
    {TutorialHUDManager::Deed::Paint, 2, "Things/paint", 100, "PAM01", 2, 1, 5},
    {TutorialHUDManager::Deed::Countertops, 300, "Things/planks", 200, "CAR01", 2, 3, 5},
    {TutorialHUDManager::Deed::Staging, 2, "Misc/icon_staging", 100'800, "SNE02", 1, 0, 2}};
constexpr size_t Index(Work work) {
  return static_cast<size_t>(work);
}

std::string RecordOf(Work work) {
  return fmt::format("FirstHouse{}", EnumName(work));
}

HouseScene& Scene() {
  return *HouseScene::S();
}

}  // namespace

TutorialHUDManager::Deed TutorialGameManager::DeedOf(Work work) {
  return kWork[Index(work)].deed;
}

int TutorialGameManager::SecondsOf(Work work) {
  return kWork[Index(work)].seconds;
}

SpritePtr TutorialGameManager::IconOf(Work work) {
  return Assets::FindSprite(fmt::format("UI/Sprites/{}", kWork[Index(work)].icon));
}

Task TutorialGameManager::BuildHouse() {
  Object::Create("Hub")->Add(*TypeInfo::Find("ManagerScript"))->SetActive(false);  // until the game begins
  const std::vector<BundlePtr> bundles = AssetBundleLoader::S()->AssetBundles();
  for (size_t slot = 0; slot < bundles.size(); ++slot)
    The<AssetManager>().ProcessAssetBundle(bundles[slot], slot);
  The<CMAvatarGenerator>().Setup();
  const auto& towns = Atlas::Neighborhoods();
  record_ = The<AssetManager>().GetFakeHouse("FirstHouse");
  if (!record_ || towns.empty()) co_return;
  Place::TravelTo(0, towns.begin()->second);
  Place::EnterHouse(record_);

  stage->SetActive(true);
  co_await NextFrame();
  if (!Stands()) co_return;
  auto& gestures = *stage->GetInChildren<HouseGestures>();
  gestures.isFree = [] { return !MenuUIScript::OpenMenuExists(); };
  auto enter = [this](const Gesture& gesture) {
    if (!gesture.overUI) Enter(gesture.position);
  };
  gestures.Get<GestureListener>()->onTap.Add(enter, this);
  gestures.Get<GestureListener>()->onLongTap.Add(enter, this);

  ProblemAreas::ShowCare(true, false);
  for (Work work : kAllWork) {
    colors_[Index(work)] = Preferences::GetInt(RecordOf(work));
    if (TutorialHUDManager::S()->IsDone(DeedOf(work))) Finish(work, false);
  }
}

bool TutorialGameManager::Stands() {
  return HouseScene::S() && Scene().IsDoneLoading();
}

void TutorialGameManager::Save() const {
  for (Work work : kAllWork) Preferences::SetInt(RecordOf(work), colors_[Index(work)]);
}

// ---- Work

// The house's own lists say what it lacks.
IRenovation TutorialGameManager::PlaceOf(Work work) const {
  const Vector4& place =
      work == Work::Paint ? record_->problemAreas.at(0) : record_->needsImprovements.at(Index(work) - 1);
  return {
      .room = static_cast<int>(place.x), .type = static_cast<int>(place.z), .set = static_cast<int>(place.y)};
}

IRenovation TutorialGameManager::LookOf(Work work) const {
  IRenovation look = PlaceOf(work);
  const Row& row = kWork[Index(work)];
  look.collection = row.look + row.firstColor + colors_[Index(work)];
  return look;
}

std::vector<Color> TutorialGameManager::ColorsOf(Work work) const {
  const Row& row = kWork[Index(work)];
  std::vector<Color> colors;
  for (int i = 0; i < row.colors; ++i) {
    auto code = Catalogue::GetMetaDataColorHex(row.skill, row.level, row.firstColor + i);
    colors.push_back(Color::Parse(code.value_or("")).value_or(Color{1, 1, 1, 1}));
  }
  return colors;
}

Object* TutorialGameManager::MiddleOf(Work work) const {
  return Scene().house.FindRoom(RoomOf(work))->center.Get();
}

Object* TutorialGameManager::Pulse(Work work) const {
  const IRenovation place = PlaceOf(work);
  return Scene().highlight->HighlightCollection(place.type, place.room, place.set);
}

Object* TutorialGameManager::Beckon(Work work) const {
  Object* place = Pulse(work);
  if (place) Scene().highlight->Beckon(*place->Parent());
  return place;
}

void TutorialGameManager::Preview(Work work, int color) {
  colors_[Index(work)] = color;
  Scene().looks->LoadCollections(LookOf(work), true, false);
}

void TutorialGameManager::HidePreview(Work work) const {
  const IRenovation place = PlaceOf(work);
  Scene().looks->ResetCollection(place.room, place.type, place.set);
}

void TutorialGameManager::Finish(Work work, bool glows) {
  isFinished_[Index(work)] = true;
  Scene().looks->LoadCollections(LookOf(work), false, glows);
  if (work == Work::Paint) ProblemAreas::ShowCare(false, false);
}

// ---- Views

// From where the house looks best, wherever the player has turned it.
void TutorialGameManager::TakePhoto() {
  HouseCamera& camera = *Scene().houseCamera;
  const HouseCamera::Stand stand = camera.WhereItStands();
  const CameraOrbit orbit = camera.OrbitOf(UIState::Exterior, 0);
  camera.GoBackTo({.orbit = orbit, .bearing = orbit.corner, .fieldOfView = stand.fieldOfView});
  camera.TakePhoto();
  camera.GoBackTo(stand);
}

HouseFlights& TutorialGameManager::Flights() const {
  return *Scene().flights;
}

// He is asked to hold a finger on the room, but a tap will do.
void TutorialGameManager::Enter(Vector2 pixel) {
  if (openRoom_ < 0 || HouseFlights::IsFlying() || Flights().RoomAt(pixel) != openRoom_) return;
  Flights().EnterRoom(std::exchange(openRoom_, -1));
}

}  // namespace casmora
