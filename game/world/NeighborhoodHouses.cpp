// The houses of a city: which ones are for sale, how they look, and going into one.
#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "hub/Account.h"
#include "hub/AssetManager.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/SceneChange.h"
#include "ui/BackKey.h"
#include "ui/hud/Menus.h"
#include "world/HouseManager.h"
#include "world/LotAppearance.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/OpenHouses.h"

namespace casmora {
namespace {

constexpr Vector3 kSignHeight{0, 0.3f, 0};

// Null for a lot without a tag, which is logged; who calls it has to check.
const Object* PriceTag(const Object& lot) {
  const Object* tag = lot.Child("PriceTag_center");
  if (!tag) log::Error("{} doesn't have PriceTag_center", lot.name);
  return tag;
}

// One that can be bought, or else a home as people build them in that city.
void Exchange(const Object& lot, bool isForSale) {
  // A lot that lacks one of the two stays as it is, so that it can't end up with neither showing.
  Object *house = lot.Child("House"), *home = lot.Child("Home");
  if (!house || !home) return;
  house->SetActive(isForSale);
  home->SetActive(!isForSale);
}

// Only the house, not its garden.
void LightUp(const Object* lot, const Color& color) {
  if (!lot) return;
  for (const RenovationType* piece : lot->GetAllInChildren<RenovationType>())
    SetRim(*piece->Owner(), Pulsing(color));
}

bool IsTreeReady(int neighborhood, int house) {
  return PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         Place::CityID() == PlayerProgress::HouseLvlClamped() &&
         !The<HouseManager>().VisitedHouseCollected(neighborhood, house);
}

}  // namespace

// The index must be one of the city's houses; at() throws for any other.
int NeighborhoodManagerScript::NeighborhoodOf(int house) const {
  return currentCity_.houses.at(static_cast<size_t>(house)).neighborhoodID;
}

// The neighbourhood in x and the lot in y. Without a house in this city both are -1, for which Lot
// gives null, so that callers may pass y on without a check.
Vector2 NeighborhoodManagerScript::OwnPlace() const {
  HousePtr own = Place::CurrentCityHouse();
  return own ? own->houseOwned : Vector2{-1, -1};
}

Object* NeighborhoodManagerScript::Lot(int house) const {
  const Object* lots = map_ ? map_->Child("Lots") : nullptr;
  return lots && house >= 0 && house < lots->ChildCount() ? lots->Child(house) : nullptr;
}

// ---- For sale

bool NeighborhoodManagerScript::RefreshAvailableHouses() {
  // Builds anew all that shows what is for sale: the lists, the seeds, the signs with their beams
  // and the outsides of the houses. Gives false where the map has no lots.
  HousePtr own = Place::CurrentCityHouse();
  if (own && own->houseTemplate.empty()) own->houseOwned.x = -1;  // nobody could enter it
  OpenHouses open(currentCity_, neighborhoodIDs_);
  houseIDs_.clear();
  openHousePositions_.clear();
  const Object* market = Building(LandmarkType::renovationStation);
  if (const Object* anchor = market ? market->Child("Market_Anchor") : nullptr) {
    collectionIcon->SetActive(true);
    collectionIcon->SetObj(anchor->GetTransform());
    // The market's sign has the same drops.
    for (const auto& part : {collectionIcon->elbowGreaseIcon, collectionIcon->iconVFX})
      for (auto* image : part->GetAllInChildren<Graphic>(true)) image->SetEnabled(false);
  }

  // Only houses that can still be seen keep their seeds.
  auto isHere = [&](const Vector4& seed) {
    // The sign of x doesn't matter here: -3 and 3 are the same neighbourhood.
    return std::ranges::find(neighborhoodIDs_, std::abs(static_cast<int>(seed.x))) != neighborhoodIDs_.end();
  };
  auto& seeds = PlayerProfile().visitedSeeds;
  // This city's seeds are copied before they are erased from the profile, and KeepSeed puts back
  // those of the houses shown below. Seeds of other neighbourhoods, and those with -1 in y, stay
  // untouched.
  std::vector<Vector4> earlier;
  std::ranges::copy_if(seeds, std::back_inserter(earlier), isHere);
  std::erase_if(seeds, [&](const Vector4& seed) { return isHere(seed) && seed.y != -1; });

  // All are switched off first and the loop switches on those it needs, so none is left over from
  // a longer list.
  for (const auto& sign : openHouseSigns) sign->SetActive(false);
  for (const auto& beam : openHouseVFX_) beam->SetActive(false);
  ownedHouseIcon->SetActive(false);
  if (!Lot(0)) return false;
  // Counts only the houses for sale, not the player's own. So the sign, the beam and the entry in
  // houseIDs_ with the same index belong to the same house, which ShowTrees relies on.
  size_t sign = 0;
  for (int house = 0; house < static_cast<int>(currentCity_.houses.size()); ++house) {
    if (!Lot(house)) {
      log::Error("Missing House Lot at index {}", house);
      continue;
    }
    Object& lot = *Lot(house);
    // DoGoto reads the number back from the name of the object clicked.
    lot.name = std::to_string(house);
    bool isOwn = OwnPlace().y == static_cast<float>(house);
    const bool isForSale = isOwn || open.Contains(house);
    if (isForSale || !isSetupComplete_) Exchange(lot, isForSale);  // what was sold stays while he looks
    if (!isForSale) continue;
    KeepSeed(house, earlier);
    if (isOwn) {
      ShowOwned(lot);
    } else {
      ShowForSale(house, lot, sign++);
      houseIDs_.push_back(house);
      openHousePositions_.push_back(lot.GetTransform()->Position());
    }
  }
  // Needs the finished houseIDs_ and signs, so it comes after the loop.
  ShowTrees();
  RefreshSoftCurrencyCollectors();
  return open.IsNew();
}

// Puts back the seed that the house had before, so that a refresh doesn't change how it looks, or
// enters a new one. The loop comes here once for each house, which keeps the list free of doubles.
void NeighborhoodManagerScript::KeepSeed(int house, const std::vector<Vector4>& earlier) {
  auto known =
      std::ranges::find_if(earlier, [&](const Vector4& seed) { return seed.y == static_cast<float>(house); });
  int neighborhood = NeighborhoodOf(house);
  PlayerProfile().visitedSeeds.push_back(
      known != earlier.end()
          ? *known
          : Vector4{static_cast<float>(neighborhood), static_cast<float>(house),
                    static_cast<float>(The<HouseManager>().RetrieveHouseSeed(neighborhood, house)), 1});
}

void NeighborhoodManagerScript::ShowForSale(int house, Object& lot, size_t sign) {
  int neighborhood = NeighborhoodOf(house);
  const Object* tag = PriceTag(lot);
  // There may be more houses than signs: with five signs the sixth house has index 5 and gets
  // neither sign nor beam, but still its outside.
  if (tag && sign < openHouseSigns.size()) {
    ForSaleSign& shown = *openHouseSigns[sign];
    shown.SetActive(true);
    shown.SetObj(tag->GetTransform()->Position() + kSignHeight, false);
    auto layout = Catalogue::Load(currentCity_.houses[static_cast<size_t>(house)].houseTemplateFileName);
    if (layout) shown.typeText->SetText(layout->Style());
    if (sign < openHouseVFX_.size()) {
      Vector3 place = tag->GetTransform()->Position();
      openHouseVFX_[sign]->SetActive(true);
      // The beam stands on the ground below the tag, hence the 0.
      openHouseVFX_[sign]->GetTransform()->SetPosition({place.x, 0, place.z});
    }
  }
  // The whole house decides what its outside lacks, so that it looks the same when the player comes closer.
  GenerateLotAppearance(*The<HouseManager>().SetupStartingHouseRenovations(neighborhood, house), lot);
}

// Who owns a house here can buy no other, and looks for his own.
std::vector<Vector3> NeighborhoodManagerScript::PlacesForSale() const {
  // Who has no house here has -1 in y, so Lot gives null and the places for sale follow.
  const Object* own = Lot(static_cast<int>(OwnPlace().y));
  if (const Object* tag = own ? PriceTag(*own) : nullptr) return {tag->GetTransform()->Position()};
  std::vector<Vector3> places;
  // Lot can be dereferenced here because only houses whose lot was found get into houseIDs_.
  for (int house : houseIDs_)
    if (const Object* tag = PriceTag(*Lot(house))) places.push_back(tag->GetTransform()->Position());
  return places;
}

// The sign nearest to the middle of the screen. Who owns a house looks for that one.
void NeighborhoodManagerScript::CallToNextHouse() {
  constexpr float kStays = 0.8f;  // so that two of them don't take turns
  const Camera* camera = Camera::Main();
  if (!camera) return;  // the map lies over the town
  ForSaleSign* next = nullptr;
  float nearest = std::numeric_limits<float>::max();
  for (const auto& sign : openHouseSigns) {
    // With his own house in sight all signs are passed over, next stays null, and below each one
    // is told not to call.
    if (ownedHouseIcon->IsInSight() || !sign->CanGrow()) continue;
    // Measured from the middle of the screen, whose width and height both count as 1.
    const Vector2 seen = camera->WorldToViewport(sign->GetPos()).point - Vector2{0.5f, 0.5f};
    // A sign that is calling at 0.3 counts as 0.24, so another must come nearer than that to take
    // over.
    const float distance = seen.Length() * (sign->IsCalling() ? kStays : 1);
    if (distance >= nearest) continue;
    nearest = distance;
    next = sign.Get();
  }
  for (const auto& sign : openHouseSigns) sign->Call(sign.Get() == next);
  ShineOn(ownedHouseIcon->IsInSight() ? ownedHouseIcon.Get() : next);
}

// The sun breaks through the clouds over its house.
void NeighborhoodManagerScript::ShineOn(const IconUIScript* sign) {
  constexpr float kComes = 1.5f;  // a second
  Ambience* air = Ambience::Current();
  if (!air) return;
  // The light never jumps: while it is meant for another place it fades where it is, moves only
  // once it is out, and grows again from the next frame. From full to out takes two thirds of a
  // second, so a whole change takes about 1.3. Without a sign it fades and stays out.
  const bool isThere = sign && air->spot == sign->GetPos();
  air->spotlight = std::clamp(air->spotlight + (isThere ? kComes : -kComes) * Clock::Delta(), 0.0f, 1.0f);
  if (sign && air->spotlight == 0) air->spot = sign->GetPos();
}

void NeighborhoodManagerScript::ShowTrees() {
  // Houses beyond the last sign have no tree to show.
  for (size_t i = 0; i < std::min(houseIDs_.size(), openHouseSigns.size()); ++i) {
    bool isReady = IsTreeReady(NeighborhoodOf(houseIDs_[i]), houseIDs_[i]);
    openHouseSigns[i]->tree->SetActive(isReady);
  }
}

void NeighborhoodManagerScript::ShowOwned(Object& lot) {
  ownedHouseIcon->SetActive(true);
  ownedHouseIcon->SetObj(PriceTag(lot), kSignHeight);
  // There is a house to dereference: RefreshAvailableHouses only comes here for a lot that matches
  // OwnPlace, and without a house that is -1.
  GenerateLotAppearance(*Place::CurrentCityHouse(), lot);
}

void NeighborhoodManagerScript::RefreshAvailableHousesDelayed() {
  CallLater(0.5f, [this] { RefreshAvailableHouses(); });
}

Task NeighborhoodManagerScript::ShowAvailableHouses() {
  // Runs on until its task is ended. The colour changes with time, so it has to be set each frame.
  // The list is read from the start after each wait, so a refresh in between does no harm.
  for (;;) {
    for (int house : houseIDs_) LightUp(Lot(house), {0, 0.75f, 1});
    co_await NextFrame();
  }
}

Task NeighborhoodManagerScript::ShowOwnedHouses() {
  for (;;) {
    // Asks for the place in each frame; without a house Lot gives null, which LightUp passes over.
    LightUp(Lot(static_cast<int>(OwnPlace().y)), {0.5f, 0.5f, 0.5f});
    co_await NextFrame();
  }
}

bool NeighborhoodManagerScript::ListSelectedHouse() {
  return The<HouseManager>().ListHouse(Place::HouseID(), Place::NeighborhoodID());
}

// ---- Going into one

HousePtr NeighborhoodManagerScript::PreparedHouse() const {
  constexpr const char* kFirstHouse = "wacohouseone";
  // For a player who has flipped one house at most, owns none here and is in a city with an ID
  // below 1. In all other cases, or if the text of that house isn't found, the result is null and
  // UnownedHouse sets up the lot's own house.
  bool isFirst =
      PlayerProfile().numHousesFlipped <= 1 && OwnPlace() == Vector2{-1, -1} && Place::CityID() < 1;
  return isFirst && Assets::FindText(kFirstHouse) ? The<AssetManager>().GetFakeHouse(kFirstHouse) : nullptr;
}

HousePtr NeighborhoodManagerScript::UnownedHouse(int house) {
  int neighborhood = Place::NeighborhoodID();
  Vector2 lot{static_cast<float>(neighborhood), static_cast<float>(house)};
  auto& visited = PlayerProfile().visitedHouses;
  // A visit counts once for each lot, also when the prepared house is shown in its place. The pair
  // is compared, as the house's number alone doesn't tell its neighbourhood.
  if (std::ranges::find(visited, lot) == visited.end()) {
    visited.push_back(lot);
    The<Account>().VisitOpenHouse();
    CloudStorageDataManager::VisitHouse();
  }
  HousePtr prepared = PreparedHouse();
  return prepared ? prepared : The<HouseManager>().SetupStartingHouseRenovations(neighborhood, house);
}

void NeighborhoodManagerScript::DoGoto() {
  // The number is read before Cancel, so that entering no longer depends on what is selected.
  // Nothing clicked, or a name that is no number, ends it here.
  auto house = currentClickedObj_ ? ParseNumber<int>(currentClickedObj_->name) : std::nullopt;
  if (!house) return;
  Cancel();
  EnterHouse(*house);
}

// The house and whether it is owned are set before HouseEntered is raised, so that those who
// listen find them ready. A lot without a tag only goes without the flight; the scene changes all
// the same.
void NeighborhoodManagerScript::EnterHouse(int house) {
  // Both the neighbourhood and the lot have to match.
  bool isOwn = OwnPlace() == Vector2{static_cast<float>(Place::NeighborhoodID()), static_cast<float>(house)};
  HousePtr present = isOwn ? Place::CurrentCityHouse() : UnownedHouse(house);
  Place::EnterHouse(present, house);
  The<HouseManager>().owned = isOwn;
  Raise(Events::HouseEntered);
  // The camera comes down to it while the next scene loads.
  const Object* lot = Lot(house);
  if (const Object* tag = lot ? PriceTag(*lot) : nullptr)
    orbitCamera->FlyCloseTo(tag->GetTransform()->Position(), lot->GetTransform()->Forward());
  BackKey::Queue("GameUIScript_ToggleViewPanel");
  Loading::ChangeScene("House");
}

// Takes lot 0 as the place and the given template as the house. It goes round EnterHouse and
// UnownedHouse, so it adds nothing to the visited houses and raises no HouseEntered.
void NeighborhoodManagerScript::GotoDebug(const std::string& houseTemplate) {
  Place::EnterHouse(
      The<HouseManager>().SetupStartingHouseRenovations(Place::NeighborhoodID(), 0, false, houseTemplate));
  Hud::Cancel();
  The<HouseManager>().owned = false;
  The<HouseManager>().debugHouse = true;
  The<OnScreen>().inMenu = false;
  Loading::ChangeScene("House");
}

}  // namespace casmora
