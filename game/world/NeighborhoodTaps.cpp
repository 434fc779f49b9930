// What a tap on the city does: cards of houses, landmarks, the elbow-grease market.
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameText.h"
#include "core/GetProfileCurrency.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "engine/assets/Assets.h"
#include "engine/render/Renderer.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "liveops/InterfaceAnalytics.h"
#include "renovation/RenovationChecklist.h"
#include "store/SponsorshipUIScript.h"
#include "tutorial/ingame/IG_MS_PushNotifications.h"
#include "ui/BackKey.h"
#include "ui/Dialogs.h"
#include "ui/ParticleType.h"
#include "ui/effects/BoostActiveAnimationUIScript.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/CameraManagerScript.h"
#include "world/HolidayPropSpawner.h"
#include "world/HouseManager.h"
#include "world/HousePortrait.h"
#include "world/Landmarks.h"
#include "world/LotAppearance.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/PlaySoundOnTap.h"

namespace casmora {
namespace {

using Feature = GameConstants::Feature;
using Sound = UISoundType;

// Lot 23 ends the last of the three blocks of five that houses for sale are drawn from: 9 + 3 * 5
// - 1.
constexpr int kLastBlockLot = 23;  // lots behind it can always be entered
// A share of the market's cap: with a cap of 100 the glow starts at 50.
constexpr float kFullEnoughToGlow = 0.5f;

// The setting counts in debug builds alone; in others the rules of ShowHouse about closed lots
// hold whatever it says.
bool SelectsAllHouses() {
  return GameConstants::IsDebugBuild() && GetProfileCurrency::selectAllHouses;
}

// Whoever and whatever stands before its garden. All that is low there belongs to the ground.
std::vector<Renderer*> FindBefore(const Object& lot, const Object& city) {
  // Measured in the lot's own space, along its forward axis, so that one pair of limits fits lots
  // that face any way.
  constexpr float kGarden = 16, kLow = -0.2f;  // from there on stand the fences of its neighbours
  constexpr float kBranches = 4;               // may hang over its fence
  const Matrix toLot = lot.GetTransform()->WorldToLocal();
  std::vector<Renderer*> found = city.GetAllInChildren<Renderer>();
  std::erase_if(found, [&](const Renderer* thing) {
    // A tree with its middle at 20 and its nearest branch at 13 is in the way; with a branch at 11
    // it counts as the garden's own, since 11 is less than 16 - 4.
    const Bounds place = Around(thing->WorldBounds(), toLot);
    return !thing->IsActiveAndEnabled() || place.Center().z < kGarden || place.min.z < kGarden - kBranches ||
           place.max.y < kLow;
  });
  return found;
}

// From the street, a little to its side, as those will find it who go there. The city's own model of it is
// for those who look from afar, and the light of the city's lamps would be seen.
SpritePtr PhotoOf(Object& lot, const Template* house, const HouseDataInstance* record, const Object& city) {
  constexpr float kFromSide = 28;
  const Vector3 front = lot.GetTransform()->Forward();
  const Bounds place = HouseOn(lot);
  std::vector<Object*> hidden;
  // Only what is active now goes on the list, so that the end of the method doesn't switch on
  // something that was off before.
  if (Object* lamplight = city.Child("Scenery/Lamplight"); lamplight && lamplight->IsActiveSelf())
    hidden.push_back(lamplight);
  // Without a template no detailed house can be built, so the city's own model stays in the photo.
  for (Object* part : lot.Children())
    if (house && part->IsActiveSelf()) hidden.push_back(part);
  for (Object* part : hidden) part->SetActive(false);
  // Comes after the hiding and lists enabled renderers alone, so that setting them all to enabled
  // afterwards restores just what was there.
  const std::vector<Renderer*> before = FindBefore(lot, city);
  for (Renderer* thing : before) thing->SetEnabled(false);
  Object* whole = house ? BuildHouse(*house, lot, record) : nullptr;
  if (whole) HolidayPropSpawner::SetSnow(*whole, HolidayPropSpawner::IsUnderSnow(Place::CityName()));
  // The angle looks back at the front from outside: a lot facing (1, 0, 0) gives -90, and with the
  // 28 to the side -62. The picture has to be taken before the lines below put the city back.
  SpritePtr photo =
      TakePortrait(*Camera::Main(), place, Degrees(std::atan2(-front.x, -front.z)) + kFromSide, &lot, whole);
  Destroy(whole);
  for (Renderer* thing : before) thing->SetEnabled(true);
  for (Object* part : hidden) part->SetActive(true);
  return photo;
}

// One of the city's own, if possible one that the player doesn't know.
const Object* FindSight(const Object& map) {
  // Null when the map has no such group or nothing in it bears the tag; callers have to expect
  // that.
  const Object *buildings = map.Child("Landmarks"), *sight = nullptr;
  if (!buildings) return nullptr;
  const auto& visited = PlayerProfile().landmarksVisited;
  for (const Object* building : buildings->Children()) {
    if (building->tag != "Landmark") continue;
    // Set before the test, so that a player who has visited them all is still led to one, the last
    // in the group.
    sight = building;
    if (std::ranges::find(visited, building->name) == visited.end()) break;
  }
  return sight;
}

void TellThatItIsClosed(SpritePtr icon) {
  Dialogs::CreateGenericDialog(GameText("buildingClosed_header"), GameText("buildingClosed_body"), "", {},
                               std::move(icon));
}

}  // namespace

// Sorts a tap by the tag of what it hits. The tags exclude one another here, and a sound is played
// only by things with none of the three.
void NeighborhoodManagerScript::Click(const Vector3& pos) {
  const Camera* camera = Camera::Main();
  if (!camera || !isSetupComplete_) return;
  auto hit = Physics::Raycast(camera->ScreenToRay(pos.XY()));
  // Asked before the hit is, so that a tap on nothing closes an open card too. The same tap
  // doesn't open another one.
  if (The<OnScreen>().inMenu) return Cancel();
  if (!hit) return;
  // The model of a house is a child of its lot, and it is the lot that has the tag and the number
  // as its name.
  Object *touched = hit->HitObject(), &object = touched->name == "Home" ? *touched->Parent() : *touched;
  log::Debug("Clicked {}", object.name);
  if (object.tag == "Structure") {
    The<HouseManager>().owned = false;
    // ShowHouse and UpdateHouses read the house from here, so it has to be set first.
    currentClickedObj_ = &object;
    ShowHouse();
  } else if (object.tag == "SpecialStructure") {
    TapSpecialStructure(object);
  } else if (object.tag == "Landmark") {
    TapLandmark(object.name);
  } else if (const auto* sound = object.Get<PlaySoundOnTap>()) {
    sound->PlaySound();
  }
}

// ---- Houses

void NeighborhoodManagerScript::ShowHouse() {
  // Opens the card for the lot in currentClickedObj_, whose name is its index in the city's
  // houses. Ends with the state that makes the next tap or the back key close the card.
  if (postSaleUpdateRequired_ || !currentClickedObj_) return;
  auto house = ParseNumber<int>(currentClickedObj_->name);
  // A name that is no number, or one beyond the list, such as 30 among 30 houses, can't be looked
  // up. It stands for the player's own house if that is in this neighborhood.
  if (!house || *house < 0 || *house >= static_cast<int>(currentCity_.houses.size())) {
    if (OwnPlace().x == static_cast<float>(Place::NeighborhoodID())) OpenOwnCard();
    return;
  }
  HousePtr prepared = PreparedHouse();
  // Has to come before OpenCard, which asks for the price by the current neighborhood.
  Place::SetNeighborhoodID(prepared ? static_cast<int>(prepared->houseOwned.x) : NeighborhoodOf(*house));
  if (OwnPlace().y == static_cast<float>(*house)) {
    OpenOwnCard();
  } else {
    // Lots 0 to 23 react only when they are for sale; from 24 on a card opens even if they aren't
    // on the list.
    bool isOpen = std::ranges::find(houseIDs_, *house) != houseIDs_.end();
    if (!isOpen && *house <= kLastBlockLot && !SelectsAllHouses()) return;
    Raise(Events::OpenHouseSelected);
    OpenCard(*house);
  }
  PlayUISound(Sound::WINDOW_POPUP_SMALL);
  BackKey::Queue(kCancel);
  The<OnScreen>().inMenu = true;
}

// A sign belongs to its house.
void NeighborhoodManagerScript::TapLot(int house) {
  // Follows the rule of Click: while something is open, a tap closes it and does no more.
  if (The<OnScreen>().inMenu) return Cancel();
  currentClickedObj_ = Lot(house);
  ShowHouse();
}

// The signs stand in the order of houseIDs_, so the index of a sign is also that of its house.
void NeighborhoodManagerScript::OnSignTapped(int sign) {
  TapLot(houseIDs_.at(static_cast<size_t>(sign)));
}

// In OwnPlace x is the neighborhood and y the lot, both kept as floats.
void NeighborhoodManagerScript::OnOwnedIconTapped() {
  TapLot(static_cast<int>(OwnPlace().y));
}

// Expects an index within the city's houses, which ShowHouse has checked. If the template can't be
// loaded, the text of the style stays as it was and the photo shows the city's model.
void NeighborhoodManagerScript::OpenCard(int house) {
  const std::string& name = currentCity_.houses[static_cast<size_t>(house)].houseTemplateFileName;
  auto layout = Catalogue::Load(name, true);
  if (layout) openHouseUI->SetTypeText(layout->sytleName);
  openHouseUI->houseIcon->SetSprite(PhotoOf(*Lot(house), layout.get(), nullptr, *map_));
  const HouseManager& market = The<HouseManager>();
  openHouseUI->SetCharacteristics(market.DetermineCharacteristics());
  openHouseUI->SetPrice(market.GetPrice(Place::NeighborhoodID(), house));
  openHouseMenu->ShowHide(true);
}

// Needs a house of the player's in the current city, as its template is read at once.
void NeighborhoodManagerScript::OpenOwnCard() {
  const HousePtr house = Place::CurrentCityHouse();
  auto layout = Catalogue::Load(house->houseTemplate);
  Object& lot = *Lot(static_cast<int>(OwnPlace().y));
  ownedHousePhoto->SetSprite(PhotoOf(lot, layout.get(), house.get(), *map_));
  Checklist().Setup(house);  // for its stars
  // With two stars, Star0/Full and Star1/Full are shown and Star2/Full is hidden. Each is set
  // either way, because the card is used again for other houses.
  for (int star = 0; star < 3; ++star)
    ownedHouseStars->Child(fmt::format("Star{}/Full", star))->SetActive(star < Checklist().Stars());
  ownedHouseUI->ShowHide(true);
}

// The house on an open card may have another price now, or no longer be for sale.
void NeighborhoodManagerScript::UpdateHouses() {
  if (!isSetupComplete_) return;
  RefreshAvailableHouses();
  if (openHouseMenu->IsLeaving()) return;
  // The number is taken before Cancel. The card has to be closed first, since TapLot would merely
  // cancel while a menu is open; it then decides anew what the lot may show.
  const int house = *ParseNumber<int>(currentClickedObj_->name);
  Cancel();
  TapLot(house);
}

// ---- Landmarks

void NeighborhoodManagerScript::TapSpecialStructure(const Object& building) {
  // The place in landmarks_ is the landmark's type, so the list must keep the order of the enum. A
  // building that isn't in it gives the list's size, which has to equal Count for the test below.
  auto landmark = static_cast<LandmarkType>(std::ranges::find(landmarks_, &building, &Ref<Object>::Get) -
                                            landmarks_.begin());
  if (landmark == LandmarkType::renovationStation) return GetSweat();
  if (building.name == "Ravurer") {
    InterfaceAnalytics::RegisterLandmarkTapped(building.name);
    return Hud::PartnerShopExists() ? Hud::GoToRavurerInterior(RavurerInteriorLocation::NONE)
                                    : TellThatItIsClosed(Assets::FindSprite("UI/Sprites/Things/shop"));
  }
  // Of the buildings outside the list only the two sponsors have a panel; a tap on another does
  // nothing.
  if (landmark == LandmarkType::Count) {
    bool isSponsor = building.name == "HEB" || building.name == "Sams_Club";
    return isSponsor ? SetupLandmarkUI(building.name) : void();
  }
  HudMenu menu = Landmarks::MenuOf(landmark);
  if (Hud::Exists(menu)) return Hud::Toggle(menu, true);
  TellThatItIsClosed(Landmarks::IconOf(landmark));
}

// The name is kept until the panel closes, when CountLandmark uses it. Sponsors go straight to
// SetupLandmarkUI and so aren't counted as visits.
void NeighborhoodManagerScript::TapLandmark(const std::string& name) {
  SetupLandmarkUI(name);
  visitedLandmark_ = name;
}

void NeighborhoodManagerScript::SetupLandmarkUI(const std::string& landmarkName) {
  landmarkUI->SetupLandmark(landmarkName);
  HideLandmarkUI(false);
  BackKey::Queue(kCancel);
  InterfaceAnalytics::RegisterLandmarkTapped(landmarkName);
}

// The flag changes at once, but the visit is counted in the callback given to ShowHide.
void NeighborhoodManagerScript::HideLandmarkUI(bool hide) {
  The<OnScreen>().inMenu = !hide;
  if (hide) return landmarkUI->ShowHide(false, [this] { CountLandmark(); });
  PlayUISound(Sound::WINDOW_POPUP_MEDIUM);
  landmarkUI->ShowHide(true);
}

// Once the player has read about it, since an achievement that it earns would lie below its panel.
void NeighborhoodManagerScript::CountLandmark() {
  // Taking the name out empties it, so that closing the panel again can't count the same visit
  // twice.
  std::string name = std::exchange(visitedLandmark_, "");
  if (name.empty()) return;
  const auto& visited = PlayerProfile().landmarksVisited;
  if (std::ranges::find(visited, name) == visited.end()) The<Account>().VisitLandmark(name);
  CloudStorageDataManager::VisitNewLandmarks();
}

// ---- Flights

void NeighborhoodManagerScript::FlyToNextOpenHouse() {
  if (openHousePositions_.empty()) return Hud::ToggleOverworld(false);
  // A tap during a flight is dropped before the index moves on, or a house would be skipped.
  if (CameraManagerScript::S()->IsAutoMove()) return;
  // Goes round: with three houses, 1 leads to 2 and 2 back to 0.
  showOpenHouseIndex_ = (showOpenHouseIndex_ + 1) % static_cast<int>(openHousePositions_.size());
  orbitCamera->FlyToHousePosition(openHousePositions_[static_cast<size_t>(showOpenHouseIndex_)]);
}

// Signs and positions share their index. Before the first flight the index may be below zero, and
// then the first sign is taken.
IconUIScript* NeighborhoodManagerScript::ShownOpenHouse() const {
  return openHousePositions_.empty()
             ? nullptr
             : openHouseSigns.at(static_cast<size_t>(std::max(showOpenHouseIndex_, 0))).Get();
}

void NeighborhoodManagerScript::FlyToHouseLot(int lotIndex) {
  if (const Object* lot = Lot(lotIndex))
    return orbitCamera->FlyToHousePosition(lot->GetTransform()->Position());
  // Whether lot 0 exists tells a wrong index from a city whose lots are missing altogether.
  log::Error("Error flying to lot {}. Parent exists: {}", lotIndex, Lot(0) ? "True" : "False");
  Hud::ToggleOverworld(false);
}

// The type none asks for a sight of the city, preferably one still unvisited.
void NeighborhoodManagerScript::FlyToLandmark(LandmarkType landmark) {
  const Object* building = landmark == LandmarkType::none ? FindSight(*map_) : Building(landmark);
  if (building) return orbitCamera->FlyToHousePosition(building->GetTransform()->Position());
  Hud::ToggleOverworld(false);
}

void NeighborhoodManagerScript::OnFreeGiftsButtonTapped() {
  FlyToLandmark(LandmarkType::heartsLandmark);
  Hud::Toggle(HudMenu::FreeGifts, true);
}

// ---- Elbow grease

bool NeighborhoodManagerScript::IsSoftCurrencyCollectable() const {
  return Balances::Sweat() < Balances::MaxSweat() && !collectionIcon->HideIcon();
}

// Collects if there is something to collect; otherwise it closes what is open and turns to the
// tech tree, or to a message where that menu doesn't exist.
void NeighborhoodManagerScript::GetSweat() {
  if (!PlayerProgress::IsFeatureUnlocked(Feature::renovationStation)) return;
  if (IsSoftCurrencyCollectable()) {
    ForceGetSweat();
    return OfferReminder();
  }
  Cancel();
  if (Hud::Exists(HudMenu::TechTree)) return Hud::Flip(HudMenu::TechTree);
  Dialogs::CreateGenericDialog(GameText("marketFull_header"), GameText("marketFull_body"));
}

void NeighborhoodManagerScript::ForceGetSweat() {
  The<ElbowGreaseMarket>().CollectSoftCurrency();
  collectionIcon->Collect(ParticleType::SWEAT, true);
  // In the place of the icon, which hides itself.
  const RectTransform& icon = *collectionIcon->iconBase;
  if (auto* boost = BoostActiveAnimationUIScript::ShowAt(*collectionIcon->Owner(), "elbowGreasePowerUps")) {
    // Both anchors in the lower left corner make the position absolute: an icon at (10, 20) that
    // measures 80 by 60 puts the animation at (50, 50).
    boost->SetAnchors({0, 0}, {0, 0});
    boost->SetAnchoredPosition(icon.AnchoredPosition() + Vector2{icon.Width(), icon.Height()} / 2);
  }
  // What made the landmark glow has just been collected.
  ShowLandmarkVFX(LandmarkType::renovationStation, false);
}

// The market will be full again, which is worth a reminder.
void NeighborhoodManagerScript::OfferReminder() {
  constexpr float kDropsFly = 2;  // seconds
  using Question = IG_MS_PushNotifications;
  CallLater(kDropsFly, [] { Question::Ask(Question::DialogueType::ElbowGrease, "elbowgrease"); });
}

void NeighborhoodManagerScript::RefreshSoftCurrencyCollectors() {
  collectionIcon->Reset();
  // A cap of zero has to be ruled out, because a rate of 0 would reach half of it and the landmark
  // would glow.
  int cap = The<ElbowGreaseMarket>().currencySoftCap;
  ShowLandmarkVFX(LandmarkType::renovationStation,
                  cap > 0 && The<ElbowGreaseMarket>().Rate() >= kFullEnoughToGlow * static_cast<float>(cap));
}

}  // namespace casmora
