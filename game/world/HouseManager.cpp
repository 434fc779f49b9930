/*
 * Runs the housing market: it derives the price and first state of a house for sale from a seed,
 * and takes purchases and listings to the server. Buy and ListHouse change the house at once, send
 * it, and leave the rest to callbacks: CompletePurchase or AnnounceListing on success, a lambda
 * that takes changes back on refusal. Their return value therefore tells only whether a request
 * went out, and the events tell how it ended. The profile's visited seeds, the player's houses and
 * the game's random generator are shared state, and GetPrice reseeds that generator.
 */
#include "world/HouseManager.h"

#include "backend/OperationLog.h"
#include "backend/operations/Offer.h"
#include "backend/operations/Purchaser.h"
#include "backend/operations/UserData.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/PricingTables.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "engine/base/Random.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "liveops/NotificationManager.h"
#include "progression/MissionManager.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "showcase/VotingManager.h"
#include "ui/hud/Hud.h"
#include "world/HouseMarket.h"
#include "world/StartingCondition.h"

namespace casmora {

struct HouseManager::Running {
  bool isBuying = false;  // the server hasn't answered yet
};

HouseManager::HouseManager() : running_(std::make_unique<Running>()) {}
// Defined here, where Running is complete; the header only declares it, and unique_ptr needs the
// whole type to delete it.
HouseManager::~HouseManager() = default;

DESCRIBE(HouseManager) {}

namespace {

constexpr int kSeeds = 10000;
constexpr float kPriceSpread = 0.07f;
// The listing has to last longer than this, because the difference in AnnounceListing is unsigned.
// The usual 4 hours leave 3 hours and 40 minutes until the reminder.
constexpr uint64_t kReminderBeforeListingEnds = 20 * GameConstants::MinuteMS;

// Shorter than usual for a showcase while players compete for clout: then he is reminded earlier, too.
uint64_t ListingDuration(const HouseDataInstance& house) {
  if (!house.isSubmitted) return HouseManager::HOUSE_LIST_EXPIRATION_TIME;
  const auto& event = The<EventManager>().activeEvent;
  const VotingManager& voting = The<VotingManager>();
  // An event that has passed its end counts as none, even while the manager still holds it as
  // active.
  bool isEventOn = event && event->eventDetails.eventEndTime >= GameClock::Now();
  return isEventOn ? voting.cloutEventVotingDuration : voting.normalVotingDuration;
}

}  // namespace

// ---- Houses for sale

Vector4* HouseManager::FindVisitedSeed(int neighborhoodID, int houseID) {
  // The sign of x only marks a picked tree, so abs finds the entry before and after: {3, 2, 4711,
  // 1} and {-3, 2, 4711, 1} are both house 2 of neighbourhood 3. The result points into the
  // profile's list, so it must not be used after something has been added there.
  auto& seeds = PlayerProfile().visitedSeeds;
  auto found = std::ranges::find_if(seeds, [&](const Vector4& seed) {
    return std::abs(static_cast<int>(seed.x)) == neighborhoodID && static_cast<int>(seed.y) == houseID;
  });
  return found == seeds.end() ? nullptr : &*found;
}

int HouseManager::RetrieveHouseSeed(int neighborhoodID, int houseID) const {
  Vector2 place{static_cast<float>(neighborhoodID), static_cast<float>(houseID)};
  // Houses in memory come first, as they carry the seed they were made from; then the profile's
  // list is asked. Only a house that neither knows gets a new seed.
  for (const HousePtr& house : {Place::VisitedHouse(), Place::CurrentCityHouse()}) {
    if (house && house->houseOwned == place) return house->originalSeed;
  }
  if (const Vector4* known = FindVisitedSeed(neighborhoodID, houseID)) return static_cast<int>(known->z);
  int seed = Random::Game().Int(0, kSeeds);
  // Whatever is drawn from this generator next can be repeated from the seed alone.
  Random::Game().Seed(static_cast<uint64_t>(seed));
  return seed;
}

int HouseManager::GetPrice(int neighborhoodID, int houseID) const {
  const auto& neighborhoods = Atlas::Neighborhoods();
  auto neighborhood = neighborhoods.find(neighborhoodID);
  if (neighborhood == neighborhoods.end()) return 0;
  // Seeding right before the draw makes the price a function of the seed: the first number after
  // it is the same every time. A draw in between would change all prices.
  Random::Game().Seed(static_cast<uint64_t>(RetrieveHouseSeed(neighborhoodID, houseID)));
  float difference = Random::Game().Float(-kPriceSpread, kPriceSpread);
  // With a highest price of 100000, a difference of -0.03 gives 97000 and one of 0.05 gives
  // 105000, so the "highest" can be exceeded.
  float price = (1 + difference) * static_cast<float>(neighborhood->second.maxHousePrice);
  return static_cast<int>(RoundHalfEven(price));
}

HousePtr HouseManager::SetupStartingHouseRenovations(int neighborhoodID, int houseID, bool exteriorOnly,
                                                     const std::string& overrideTemplate) const {
  int seed = RetrieveHouseSeed(neighborhoodID, houseID);
  std::string name = overrideTemplate;
  // Only without an override are the neighbourhood and the house looked up, and then both must
  // exist, since at() throws otherwise.
  if (name.empty()) {
    const City& city = Atlas::Cities().at(Atlas::Neighborhoods().at(neighborhoodID).neighborhoodCityName);
    name = city.houses.at(static_cast<size_t>(houseID)).houseTemplateFileName;
  }
  HousePtr house = HouseDataInstance::New();
  house->houseTemplate = name;
  house->houseOwned = Vector2(static_cast<float>(neighborhoodID), static_cast<float>(houseID));
  // Kept with the house, so that RetrieveHouseSeed finds it again once this is the visited or the
  // owned one.
  house->originalSeed = seed;
  auto layout = Catalogue::Load(name);
  // Without a layout the caller still gets a house with its template, place and seed, but without
  // a style or any work to do.
  if (!layout) return house;
  house->style = layout->sytleName;
  StartingCondition(*layout, PlayerProgress::GetProblemAreasScaling(neighborhoodID), *house)
      .Draw(exteriorOnly);
  return house;
}

bool HouseManager::VisitedHouseCollected(int neighborhoodID, int houseID, bool inOverworld) const {
  if (GameUtility::InBuildTool()) return false;
  // Trees on the map of cities share the list with the houses: their city stands in x and -1 in
  // place of a house.
  const Vector4* seed = inOverworld ? FindVisitedSeed(houseID, -1) : FindVisitedSeed(neighborhoodID, houseID);
  // A picked tree has a negative x, so -3 reads as collected and 3 as not.
  if (seed) return seed->x < 1;
  if (inOverworld) {
    // The first question about a city's tree also enters it in the list, so that there is an entry
    // whose sign can be turned later.
    PlayerProfile().visitedSeeds.push_back({static_cast<float>(houseID), -1, 0, 0});
    return false;
  }
  // A house missing from the list counts as collected only if it is the player's own in this city.
  HousePtr own = Place::CurrentCityHouse();
  return own && own->houseOwned == Vector2{static_cast<float>(neighborhoodID), static_cast<float>(houseID)};
}

// ---- Buying

bool HouseManager::Buy(int houseID) {
  HousePtr house = Place::VisitedHouse();
  // One purchase at a time: until the server has answered, a second tap changes nothing.
  if (running_->isBuying || !house) return false;
  Place::CurrentCityHouse();  // makes room for it
  HousePurchase purchase{.house = house};
  purchase.price = debugHouse ? GetPrice(1, 0) : GetPrice(Place::NeighborhoodID(), houseID);
  log::Info("Buying house at price {}", purchase.price);
  if (Balances::Capital() < purchase.price) return false;

  Profile& profile = PlayerProfile();
  // Must be found out before the style is added below; the answer also tells the refusal whether
  // there is a style to take back.
  purchase.gotAchievements =
      std::ranges::find(profile.stylesBought, house->style) == profile.stylesBought.end();
  if (purchase.gotAchievements) profile.stylesBought.push_back(house->style);
  // Set before the call, because the house is sent along with its price. The capital is not
  // touched until the server agrees.
  house->originalPrice = house->investment = purchase.price;
  running_->isBuying = true;
  // The purchase is copied into both callbacks, and its HousePtr keeps the house alive even if the
  // player leaves it meanwhile.
  auto bought = WhileAlive(this, [this, purchase](const JSONObject& answer) {
    CompletePurchase(purchase, answer.Text("houseUniqueId"));
  });
  auto refused = WhileAlive(this, [this, house, purchase] {
    running_->isBuying = false;
    house->originalPrice = house->investment = 0;
    // Removes the style only if this purchase added it; an earlier house of the same style keeps
    // its entry.
    if (purchase.gotAchievements) std::erase(PlayerProfile().stylesBought, house->style);
    purchaseEnded.Raise(purchase);
  });
  CloudStorageDataManager::CM_BuyHouse(purchase.price, Place::CityID(), profile, *house, bought, refused);
  return true;
}

// The player may be elsewhere by now.
void HouseManager::CompletePurchase(HousePurchase purchase, const std::string& uniqueId) {
  const HousePtr& house = purchase.house;
  // Taken from the house itself, as the current place may be in another city.
  const int city = Place::GetCityId(*house);
  running_->isBuying = false;
  purchase.success = true;
  Analytics::LogProductAnalyticsEvent("CM_BuyHouse", "city", std::to_string(city));
  if (!house->isSharedHouse) Balances::Spend(Currency::Capital, purchase.price);  // else the squad tells
  if (auto* notifications = NotificationManager::Instance())
    notifications->Cancel(NotificationID::UserDoesNotBuyHouse);
  house->houseUniqueId = uniqueId;
  if (!house->isSharedHouse) {
    // This is a copy: the change reaches houseData only through SetHouses. The list must already
    // have an entry for the city, or at() throws.
    auto houses = houseData.Houses();
    houses.at(static_cast<size_t>(city)) = house;
    houseData.SetHouses(std::move(houses));
  }
  // Compares the pointers, not the places: only if the player still stands in this very house does
  // the visit become one to his own.
  if (house == Place::VisitedHouse()) {
    owned = true;
    Hud::HideCheckListButton(true, true);
  }
  The<MissionManager>().CheckMissionProgress(MissionManager::Triggers::buyHouse);
  // Raised after the house is stored and owned is set, because listeners such as the visit's panel
  // read both to redraw themselves.
  purchaseEnded.Raise(purchase);
  if (The<MissionManager>().GenerateTutorialMission("TUT00003"))
    The<MissionManager>().SaveMissionProgressToCloud();
}

// ---- On the market

bool HouseManager::ListHouse(int houseIndex, int neighborhoodIndex) {
  HousePtr house = Place::PresentHouse();
  // An x of -1 or less marks a house that belongs to no neighbourhood, so there is nothing to
  // list.
  if (!house || house->houseOwned.x <= -1) {
    log::Error("list house failed");
    return false;
  }
  // Writes who would like the house before offers are made and before it is sent.
  DetermineSaveStateCharacteristics(*house);
  house->isSelling = true;
  ++house->listedTimes;
  house->numOfferAdsWatched = 0;
  house->listExpiration = GameClock::Now() + ListingDuration(*house);
  house->offerSchedule = {.neighborhoodId = neighborhoodIndex, .houseId = houseIndex};
  house->ResetBiddingWarStatus();
  // Comes after the expiration and the fresh schedule, so that the offers are worked out from this
  // listing and not from the one before.
  The<OfferManager>().UpdateOffers(Place::CityID(), *house);
  // The house is reset through the captured pointer, without the manager; only the event needs
  // this, so only that part is wrapped in WhileAlive.
  auto refused = [house, tell = WhileAlive(this, [this] { listingFailed.Raise(); })](const std::string&) {
    log::Error("List house failed");
    house->isSelling = false;
    --house->listedTimes;
    house->offers.clear();
    house->offerSchedule = {};
    tell();
  };
  CloudStorageDataManager::CM_ListHouse(
      Place::CityID(), *house, WhileAlive(this, [this, house] { AnnounceListing(*house); }), refused);
  return true;
}

void HouseManager::AnnounceListing(const HouseDataInstance& house) {
  log::Info("List house Success");
  houseListed.Raise();
  if (auto* notifications = NotificationManager::Instance()) {
    auto city = static_cast<size_t>(Place::CityID());
    std::string name = GameText(Cities::cityNameIds.at(city));
    notifications->ScheduleLocalNotification(NotificationID::ListingPeriodEnding,
                                             ListingDuration(house) - kReminderBeforeListingEnds, {name});
  }
  Raise(Events::HouseListed);
}

// Takes effect at once, without waiting for the server, and returns true in every case. Unlike a
// refused listing, it leaves listedTimes as it is, since the house really was on the market.
bool HouseManager::StopListingHouse(int cityId, HouseDataInstance& house) {
  house.isSelling = false;
  house.offers.clear();
  house.offerSchedule = {};
  house.ResetBiddingWarStatus();
  if (auto* notifications = NotificationManager::Instance())
    notifications->Cancel(NotificationID::ListingPeriodEnding);
  CloudStorageDataManager::CM_StopListingHouse(cityId, house,
                                               WhileAlive(this, [this] { listingStopped.Raise(); }));
  return true;
}

void HouseManager::CallRefreshOpenHouses() {
  CloudStorageDataManager::RefreshOpenHouse(LogSuccess, LogFailure);
}

// Hands out the manager's own data, not a copy: changes made through it count everywhere.
HouseData& PlayerHouses() {
  return The<HouseManager>().houseData;
}
bool IsInOwnHouse() {
  return The<HouseManager>().owned;
}
void SetInOwnHouse(bool isOwn) {
  The<HouseManager>().owned = isOwn;
}
void RefreshOpenHouses() {
  The<HouseManager>().CallRefreshOpenHouses();
}
void StopListingHouse(int cityId, HouseDataInstance& house) {
  The<HouseManager>().StopListingHouse(cityId, house);
}

}  // namespace casmora
