/*
 * Runs the map of cities: builds the map of a continent, prepares its cities, moves it under the
 * finger and sends the player to a city or house. Each opening goes through Setup, which replaces
 * the map only if the continent changes but prepares the cities anew. If a new city has been
 * reached, a chain of tasks follows: DoMoveStartingMap, DoUnlockCity, FinishUnlock. Meanwhile
 * unlockingCity_ holds back taps on cities, postcards and the way out. Show measures the buttons
 * into controls_, by which HideCoveredLocks then decides.
 */
#include "world/OverworldManagerScript.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/ProgressionTables.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneLoader.h"
#include "engine/ui/Canvas.h"
#include "hub/AssetManager.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "world/OverworldProgressBar.h"

namespace casmora {

DESCRIBE(OverworldManagerScript) {
  Field("UI", &OverworldManagerScript::UI);
  Field("blocker", &OverworldManagerScript::blocker);
  Field("previousMap", &OverworldManagerScript::previousMap);
  Field("nextMap", &OverworldManagerScript::nextMap);
  Field("overworldAdBlimp", &OverworldManagerScript::overworldAdBlimp);
  Action("GoBack", &OverworldManagerScript::GoBack);
  Action("ShowPostcards", &OverworldManagerScript::ShowPostcards);
}

DESCRIBE(WorldMapButtonScript) {
  Field("WorldMapType", &WorldMapButtonScript::WorldMapType);
  Field("reverseDirection", &WorldMapButtonScript::reverseDirection);
  Field("button", &WorldMapButtonScript::button);
}

namespace {

using Sound = UISoundType;
using MapType = OverworldManagerScript::WorldMapType;

constexpr const char* kBack = "OverworldManagerScript_GoBack";
// SetupMap expects a map for each, and the types are numbered from 1 to this.
constexpr int kMaps = 3;
constexpr float kTruckArrives = 0.55f;  // share of its way after which clouds hide it

// Kept in the local preferences. Setup plays the sequence on kReached, and FinishUnlock stores
// kUnlocked so that it isn't played again.
enum NewCityState { kReached = 1, kUnlocked = 2 };

MapType MapOf(int city) {
  // Asia has to be asked first, because its cities would pass the test for Europe as well.
  if (city >= Cities::ASIA_FIRST_CITY_ID) return MapType::AsiaMap;
  return city >= Cities::EUROPE_FIRST_CITY_ID ? MapType::EuropeMap : MapType::WorldMap;
}

std::string NameOf(int city) {
  return GameText(Cities::cityNameIds.at(static_cast<size_t>(city)));
}

// Sales in the newest city open the next one; those behind it wait for that.
void ShowWhatIsMissing(int city) {
  int newest = PlayerProgress::HouseLvlClamped();
  // If the newest city is 3, city 4 names city 3 and what is left to do there, while city 6 names
  // city 4 as the one to open before it.
  bool isNext = city == newest + 1;
  std::string missing = isNext ? GameText("cityLocked_detail", NameOf(newest))
                               : GameText("cityFarAway_detail", NameOf(newest + 1));
  if (isNext) missing += "\n" + OverworldProgressBar::LeftToNextCity(newest);
  Dialogs::CreateGenericDialog(NameOf(city), missing, "", {}, Assets::FindSprite("UI/Sprites/HUD/lock"));
  PlayUISound(Sound::CLICK_LOCKED);
}

}  // namespace

void WorldMapButtonScript::OnCreate() {
  button->onClick.Add(
      [this] {
        PlayUISound(Sound::SELECT_CITY_BUTTON);
        OverworldManagerScript::S()->SwitchMap(WorldMapType, reverseDirection);
      },
      this);
}

// ---- Opening

// The HUD makes it, but hides for the fanfare of a new city while the map stays.
void OverworldManagerScript::OnCreate() {
  // Freed from its parent first, so that it can outlive the scene and the HUD; the listener below
  // removes it once the starting scene is loaded.
  Owner()->SetParent(nullptr);
  World::KeepAcrossScenes(Owner());
  Get<Canvas>()->SetPlace(Canvas::Place::Screen);
  SceneLoader::loaded.Add(
      [this](const std::string& scene) {
        if (scene == Loading::startingScene) Destroy(Owner());
      },
      this);
  BackKey::Add(
      kBack, [this] { GoBack(); }, this);
}

void OverworldManagerScript::OnEnable() {
  if (!GameRuns()) return;
  // Opens at the continent of the city where the player is, whichever was looked at last.
  Setup(MapOf(Place::OpenCity()), false);
  Hud::HideCurrency(false);
}

// Closed in the middle of it, the sequence begins again at the next opening.
void OverworldManagerScript::OnDisable() {
  Hud::HideHouseSelectionButton(false);
  if (!unlockingCity_) return;
  // The stored state remains kReached, and that is what lets Setup start over.
  unlockingCity_ = false;
  blocker->SetActive(false);
  Hud::SetShowingFanfare(false);
}

void OverworldManagerScript::OnUpdate() {
  timer_ += Clock::Delta();
  // Once a second is enough for the cards, and the timer runs only as long as the map is shown.
  if (timer_ < 1) return;
  timer_ = 0;
  for (const auto& [city, card] : houseCards_) card->Refresh();
}

void OverworldManagerScript::Setup(MapType worldMapType, bool reverseDirection) {
  if (worldMapType == MapType::None) {
    // Types count from 1, the remainder from 0. Forward from 3: (3 + 3) % 3 + 1 = 1. Backward from
    // 1: (1 - 2 + 3) % 3 + 1 = 3, where the added kMaps keeps the sum from falling below zero.
    int next = (static_cast<int>(currentWorldMapType_) + (reverseDirection ? -2 : 0) + kMaps) % kMaps + 1;
    worldMapType = static_cast<MapType>(next);
  }
  if (worldMapType != currentWorldMapType_) SetupMap(worldMapType);
  Setup();
}

void OverworldManagerScript::SetupMap(MapType type) {
  currentWorldMapType_ = type;
  // The blimp may hang on a city of the old map and would be destroyed with it, so it is taken
  // back first.
  SetupAdBlimp(nullptr);
  cities_.clear();
  houseCards_.clear();
  if (worldMap_) Destroy(worldMap_->Owner());
  const Object* map = The<AssetManager>().GetWorldMaps(ToLower(std::string(EnumName(type))));
  // Then cities_ stays empty, and the callers have to cope with a continent without cities.
  if (!map) return log::Error("There is no map {}.", EnumName(type));
  worldMap_ = RectTransform::Of(Instantiate(*map, UI->Owner()));
  for (auto* city : worldMap_->Owner()->GetAllInChildren<WorldMapCityUIScript>(true))
    cities_[city->cityIndex] = city;
}

void OverworldManagerScript::Setup() {
  if (worldMap_) worldMap_->SetLocalScale(Vector3::One());  // it came near to a new city
  // Uses the unclamped level: past the last available city there is nothing to unlock, even if the
  // state says that one was reached.
  unlockingCity_ = LocalPrefsUtil::GetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY) == kReached &&
                   PlayerProgress::HouseLvl() <= Cities::HIGHEST_AVAILABLE_CITY_ID;
  blocker->SetActive(unlockingCity_);
  Hud::HideHouseSelectionButton(unlockingCity_);
  unlockingCity_ ? Hud::SetShowingFanfare(true) : Hud::MarkButton(Hud::Button::Cities, false);
  // Other continents show up when their first city does.
  bool hasOtherMaps = PlayerProgress::HouseLvl() >= Cities::EUROPE_FIRST_CITY_ID;
  previousMap->SetActive(hasOtherMaps);
  nextMap->SetActive(hasOtherMaps);

  // Comes after unlockingCity_ is set, since SetupCity decides by it whether the newest city stays
  // closed for now.
  for (const auto& [index, city] : cities_) SetupCity(*city);
  const WorldMapCityUIScript* shown = FindCity(Place::OpenCity());
  // Before the fallbacks below, because the blimp belongs to the open city alone and not to
  // whichever happens to be shown.
  SetupAdBlimp(shown);
  // On another continent the newest city is shown instead, and if that isn't there either, the one
  // with the lowest index.
  if (!shown) shown = FindCity(PlayerProgress::HouseLvlClamped());
  if (!shown && !cities_.empty()) shown = cities_.begin()->second.Get();
  if (shown) Show(*shown);
  // Last, when every city is prepared and the map has its starting place.
  if (unlockingCity_) StartTask(DoMoveStartingMap());
}

void OverworldManagerScript::SetupCity(WorldMapCityUIScript& city) {
  int newest = PlayerProgress::HouseLvlClamped();
  city.Initialize();
  city.ShowPlayer(city.cityIndex == Place::OpenCity());
  // Those beyond the newest stay as Initialize has left them.
  if (city.cityIndex > newest) return;
  // Left closed until DoUnlockCity opens it before the player's eyes.
  if (city.cityIndex == newest && unlockingCity_) return city.PrepareToUnlock();
  Open(city);
}

void OverworldManagerScript::Open(WorldMapCityUIScript& city) {
  city.SetUnlocked(true);
  SetupHouseCard(city);
  if (auto* bar = city.progress ? city.progress->Get<OverworldProgressBar>() : nullptr)
    bar->SetupNeighborhoodBar(city.cityIndex);
}

void OverworldManagerScript::SetupHouseCard(WorldMapCityUIScript& city) {
  const Object* card = Assets::Resources().FindTemplate("UI/HouseCard");
  if (!city.houseCardAnchor || !card) return;
  // Creates an empty entry for a city without a card. The card is made once and afterwards only
  // set up again, until SetupMap clears them all.
  Ref<HouseCardUIScript>& shown = houseCards_[city.cityIndex];
  if (!shown) shown = Instantiate(*card, city.houseCardAnchor->Owner())->Get<HouseCardUIScript>();
  shown->Setup(city.cityIndex);
}

void OverworldManagerScript::SetupAllProgressBars() {
  for (const auto& [index, city] : cities_) {
    auto* bar = city->progress ? city->progress->Get<OverworldProgressBar>() : nullptr;
    // Cities not yet reached have no progress to show.
    if (bar && index <= PlayerProgress::HouseLvl()) bar->SetupNeighborhoodBar(index);
  }
}

WorldMapCityUIScript* OverworldManagerScript::FindCity(int cityId) const {
  auto city = cities_.find(cityId);
  return city == cities_.end() ? nullptr : city->second.Get();
}

// ---- Moving the map

// Far enough that no city has to stay below the balances or the buttons: around the map is more sea.
void OverworldManagerScript::PanCamera_Overworld(Vector2 movement) {
  // The locks are judged by where they lie on the screen, so they come after the move.
  MoveMap(movement);
  HideCoveredLocks();
}

void OverworldManagerScript::MoveMap(Vector2 movement) {
  constexpr float kLeft = 180, kRight = 120, kTop = 200, kBottom = 60;
  if (!worldMap_) return;
  // Half of what the map has more than the screen, which is how far it can go from the middle to
  // either side.
  Vector2 free = (worldMap_->GetRect().Size() - UI->GetRect().Size()) * 0.5f;
  Vector2 place = worldMap_->AnchoredPosition() + movement;
  auto keep = [](float at, float room, float before, float behind) {
    // With a map 2000 wider than the screen, x runs from -1000 - 120 to 1000 + 180. A map that
    // isn't larger than the screen stays in the middle.
    return room > 0 ? std::clamp(at, -room - behind, room + before) : 0;
  };
  worldMap_->SetAnchoredPosition(
      {keep(place.x, free.x, kLeft, kRight), keep(place.y, free.y, kBottom, kTop)});
}

// The movement that would bring the city to the middle of the screen, before MoveMap limits it.
Vector2 OverworldManagerScript::MoveTo(const WorldMapCityUIScript& city) const {
  Vector3 middle = UI->ToLocal(city.GetTransform()->Position());
  return UI->GetRect().Center() - middle.XY();
}

// A little below the middle, so that the landmarks of those behind it are seen whole; or as near to that as
// the fewest signs lie below a button or the balances.
void OverworldManagerScript::Show(const WorldMapCityUIScript& city) {
  constexpr float kBelowMiddle = 0.215f;  // of the screen's height
  constexpr int kFarthest = 8;            // the city stays well within the screen
  constexpr float kBelowSign = 90;
  // The price of a place that cuts off the city itself. No more signs than this can be covered, so
  // it weighs at least as much as all of them together.
  const auto everySign = std::ssize(cities_);
  // On a screen 1080 high a step is 40, so eight of them reach 320 to each side.
  const float step = UI->GetRect().Size().y / 27;
  std::vector<Vector2> ways;
  for (int x = -kFarthest; x <= kFarthest; ++x)
    for (int y = -kFarthest; y <= kFarthest; ++y)
      ways.push_back(Vector2(static_cast<float>(x), static_cast<float>(y)) * step);
  // The nearest come first, since min_element returns the first of equal places. So the map goes
  // no farther off than needed.
  std::ranges::stable_sort(ways, std::less(), &Vector2::Length);

  std::vector<Rect> signs;
  for (const auto& [index, other] : cities_)
    if (other->cityName && other->cityName->IsActiveAndEnabled()) signs.push_back(other->SignIn(*UI));
  // Measured anew here and kept, because HideCoveredLocks uses the same list at every later pan.
  controls_ = ControlsOverMap();
  // A point 90 below the sign stands for the lower end of the city.
  const Vector2 foot = city.SignIn(*UI).Min() - Vector2(0, kBelowSign);
  const Vector2 before = worldMap_->AnchoredPosition(),
                middle = MoveTo(city) - Vector2(0, kBelowMiddle * UI->GetRect().Size().y);
  // MoveMap adds to the present place, so each try has to start from the same one.
  auto go = [&](const Vector2& way) {
    worldMap_->SetAnchoredPosition(before);
    MoveMap(middle + way);
  };
  go(*std::ranges::min_element(ways, std::less(), [&](const Vector2& way) {
    go(way);
    // The real movement, which the edge of the map may have cut short. The signs were measured
    // once and are shifted by it instead of being measured for every try.
    const Vector2 moved = worldMap_->AnchoredPosition() - before;
    const bool isWhole = UI->GetRect().Contains(foot + moved);
    // Among 12 cities, a place that cuts off the city and covers 2 signs costs 14; one that shows
    // it whole and covers 3 costs 3 and wins.
    return (isWhole ? 0 : everySign) + std::ranges::count_if(signs, [&](Rect sign) {
             sign.x += moved.x, sign.y += moved.y;
             return std::ranges::any_of(controls_,
                                        [&](const Rect& control) { return control.Overlaps(sign); });
           });
  }));
  HideCoveredLocks();
}

// At the edge of a button or of the screen one would see only a sliver of a lock.
void OverworldManagerScript::HideCoveredLocks() const {
  for (const auto& [index, city] : cities_) {
    if (!city->sign) continue;
    const Rect lock = RectTransform::Of(*city->sign)->RectIn(*UI);
    // A lock is shown if both opposite corners are on the screen and no control touches it.
    const bool isShown =
        UI->GetRect().Contains(lock.Min()) && UI->GetRect().Contains({lock.Right(), lock.Top()}) &&
        std::ranges::none_of(controls_, [&](const Rect& control) { return control.Overlaps(lock); });
    // Made transparent instead of inactive, so that it can still be measured at the next pan.
    city->sign->alpha = isShown ? 1 : 0;
  }
}

std::vector<Rect> OverworldManagerScript::ControlsOverMap() const {
  std::vector<Rect> controls;
  // Buttons that lie on the map itself are left out below, as they move along with it and cover
  // nothing.
  for (const Object* screen : {Owner(), Hud::Root()}) {
    if (!screen) continue;
    for (const Selectable* control : screen->GetAllInChildren<Selectable>())
      if (!control->Owner()->IsBelow(*worldMap_->Owner()))
        controls.push_back(RectTransform::Of(*control)->RectIn(*UI));
  }
  // What takes all taps meanwhile can't be seen.
  std::erase_if(controls, [this](const Rect& control) { return control.width >= UI->Width(); });
  return controls;
}

void OverworldManagerScript::SetupAdBlimp(const WorldMapCityUIScript* city) {
  bool hasPlace = city && city->blimpAnchor;
  overworldAdBlimp->SetActive(hasPlace);
  if (hasPlace) city->Owner()->SetAsLastSibling();  // it flies above the shade of others
  // Without a city it returns to this object, where it outlives a change of maps.
  overworldAdBlimp->Owner()->SetParent(hasPlace ? city->blimpAnchor->Owner() : Owner(), Keep::LocalPlace);
}

void OverworldManagerScript::SwitchMap(MapType worldMapType, bool reverseDirection) {
  // Further taps during the second of waiting would start the task again and skip maps.
  if (switching_) return;
  // Players who have reached Europe change at once; for others the loading screen comes in
  // between.
  if (PlayerProgress::HouseLvl() >= Cities::EUROPE_FIRST_CITY_ID)
    return Setup(worldMapType, reverseDirection);
  StartTask(DoSwitchMap(worldMapType, reverseDirection));
}

Task OverworldManagerScript::DoSwitchMap(MapType worldMapType, bool reverseDirection) {
  switching_ = true;
  Loading::HideInGameLoadingScreen(false);
  co_await Seconds(1);
  switching_ = false;
  Setup(worldMapType, reverseDirection);
  Loading::HideInGameLoadingScreen(true);
}

// ---- Travelling

void OverworldManagerScript::TapCity(int cityId) {
  if (unlockingCity_) return;
  // With a row for city 4, city 3 can be entered, while a tap on 4 tells what is missing.
  bool isOpen = cityId < PlayerProgress::CurrentProgressionRow().neighborhood;
  isOpen ? GoToNeighborhood(cityId) : ShowWhatIsMissing(cityId);
}

void OverworldManagerScript::GoToNeighborhood(int cityId) {
  PlayUISound(Sound::SELECT_CITY_BUTTON);
  // The city has to match as well as the scene, or a tap on another city would merely close the
  // map.
  bool isThere = SceneLoader::ActiveScene() == "Neighborhood" && cityId == Place::CityID();
  if (isThere) return GoBack();
  Hud::GotoNeighborhood(cityId, false);
}

void OverworldManagerScript::GoToHouse(int neighborhoodId, int houseId, int cityId) {
  bool isThere = SceneLoader::ActiveScene() == "House" && Place::NeighborhoodID() == neighborhoodId &&
                 Place::HouseID() == houseId && Place::CityID() == cityId;
  if (isThere) return GoBack();
  Hud::QuickGoto(neighborhoodId, houseId, cityId);
}

void OverworldManagerScript::GoBack() {
  if (unlockingCity_) return BackKey::Queue(kBack);  // the key waits as well
  Hud::ToggleOverworld(false);
}

void OverworldManagerScript::ShowPostcards() {
  if (!unlockingCity_) Hud::ShowPopup("UI/CitySelect");
}

// ---- A new city

Task OverworldManagerScript::MoveMapTo(Ref<WorldMapCityUIScript> city, float seconds, float nearness) {
  // Each frame covers a share of the way that is left: 10% at 50 frames a second. The limit of 1
  // keeps a slow frame from overshooting.
  constexpr float kPace = 5;
  if (!worldMap_) co_return;
  const float before = worldMap_->LocalScale().x;
  // The city is asked for in each frame, since its map may be destroyed during the wait. A city
  // that isn't on this map ends the movement at once.
  for (float t = 0; t < seconds && city; t += Clock::Delta()) {
    worldMap_->SetLocalScale(Vector3::One() * Lerp(before, nearness, Ease(Easing::InOut, t / seconds)));
    PanCamera_Overworld(MoveTo(*city) * std::min(kPace * Clock::Delta(), 1.0f));
    co_await NextFrame();
  }
}

// From the city where the player is to the new one, while the truck sets out.
Task OverworldManagerScript::DoMoveStartingMap() {
  int newest = PlayerProgress::HouseLvl();
  Ref<WorldMapCityUIScript> present(FindCity(Place::OpenCity())), next(FindCity(newest)),
      last(FindCity(newest - 1));
  constexpr float kLooksAround = 0.35f, kSetsOff = 0.25f, kFollows = 1, kNear = 1.3f;
  co_await MoveMapTo(present, kLooksAround, 1);
  controls_ = ControlsOverMap();  // the menu that led here is gone by now
  // Equal when the player already is in the new city, or when neither is on this map; then there
  // is no way to show.
  if (present != next) {
    if (last && last->truckAnimation) last->truckAnimation->SetActive(true);
    co_await Seconds(kSetsOff);
    co_await MoveMapTo(next, kFollows, kNear);
  }
  StartTask(DoUnlockCity());
}

Task OverworldManagerScript::DoUnlockCity() {
  int newest = PlayerProgress::HouseLvl();
  Analytics::LogProductAnalyticsEvent("CM_UnlockCity", "city", std::to_string(newest));
  Ref<WorldMapCityUIScript> city(FindCity(newest)), last(FindCity(newest - 1));
  constexpr float kOpens = 0.5f;
  // Runs from 0 to 1 in half a second. The parts of a city are optional, so each is checked.
  for (float t = 0; city && t < 1; t += Clock::Delta() / kOpens) {
    if (city->cityName) {
      city->cityName->alpha = t;
      city->cityName->GetTransform()->SetLocalScale(Vector3::One() * Ease(Easing::OutBack, t));
    }
    if (city->sign) {
      // The lock swells while it fades: halfway it is 1.25 times as large and already gone, as 1 -
      // 2 * 0.5 is 0.
      city->sign->GetTransform()->SetLocalScale(Vector3::One() * (1 + t * t));
      city->sign->alpha = std::max(1 - 2 * t, 0.0f);
    }
    if (city->locked) {
      for (UIImage* image : city->locked->GetAllInChildren<UIImage>()) image->SetAlpha(1 - t);
    }
    co_await NextFrame();
  }
  if (city) {
    // The loop ends before it draws t = 1, so the exact size is set here.
    if (city->cityName) city->cityName->GetTransform()->SetLocalScale(Vector3::One());
    Open(*city);
  }
  if (last && last->truckAnimation) {
    Ref<Animator> truck(last->truckAnimation->GetInChildren<Animator>(true));
    std::function<bool()> isNearlyThere = [truck] {
      // A truck that is gone or switched off counts as arrived; its animation wouldn't go on, and
      // the wait would have no end.
      return !truck || !truck->IsActiveAndEnabled() || truck->NormalizedTime() >= kTruckArrives;
    };
    co_await Until(isNearlyThere);
  }
  // The new city lies on another continent. Its state is still kReached, so Setup starts the
  // sequence there, and this time the city is found.
  if (!city && newest >= Cities::EUROPE_FIRST_CITY_ID) {
    Setup(MapOf(newest), false);  // where the sequence goes on
    co_return;
  }
  FinishUnlock();
}

void OverworldManagerScript::FinishUnlock() {
  // Stored before the fanfare, so that leaving the map now doesn't bring the sequence back.
  LocalPrefsUtil::SetInt(LocalPrefsType::STATE_ENTERED_NEW_CITY, kUnlocked);
  blocker->SetActive(false);
  unlockingCity_ = false;
  int newest = PlayerProgress::HouseLvl();
  const Object* fanfare = The<AssetManager>().GetCityFanfares(newest);
  if (fanfare && Hud::Exists()) {
    Instantiate(*fanfare, UI->GetCanvas()->Owner());  // takes the player there when it is tapped away
  } else {
    log::Error("Couldn't find city fanfare for {}", newest);
    // With no fanfare to follow, the state that Setup has set in the HUD must be ended here.
    Hud::SetShowingFanfare(false);
  }
  Hud::MarkButton(Hud::Button::Cities, false);
  Hud::HideCheckListButton(false, true);
  // Raised last, so that listeners find the city open and unlockingCity_ cleared.
  Raise(Events::NewCityEntered);
}

}  // namespace casmora
