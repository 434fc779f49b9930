/*
 * Builds the hub, keeps it across scenes and takes it down again, and answers questions about the
 * player's house, city, unlocked features and free contractors. OnCreate hangs the managers on the
 * hub's own object and enters them in running::manager; OnStart then begins the StartUp task, and
 * OnDestroy empties the entries. The answers are worked out at the call from what the managers
 * hold, so they need a running hub; the two numbers given to GameQueries fall back to 0 without
 * one.
 */
#include "hub/ManagerScript.h"

#include "backend/RealtimeDBManager.h"
#include "core/GameQueries.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Account.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AssetManager.h"
#include "hub/Balances.h"
#include "hub/FriendAvatars.h"
#include "hub/LoadingSceneScript.h"
#include "hub/ManagerScriptRunning.h"
#include "hub/NetworkWatchdog.h"
#include "hub/Place.h"
#include "hub/TitleTables.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/HintManager.h"
#include "liveops/NewsFeed.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGameDataStorage.h"
#include "minigames/MiniGamesManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/AchievementManager.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/ProgressionRoad.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "renovation/ReputationManager.h"
#include "selling/AppraiseManager.h"
#include "selling/CMAvatarGenerator.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "showcase/Photoframer.h"
#include "showcase/VotingManager.h"
#include "squads/ChatManager.h"
#include "squads/GuildManager.h"
#include "squads/PlayerStatusManager.h"
#include "squads/SharedHouseManager.h"
#include "store/AdvertisementManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "store/TransactionManager.h"
#include "world/HouseManager.h"
#include "world/QuillonTreeManager.h"

namespace casmora {
namespace {

// The folds go from left to right, and AddTo enters one manager before it adds the next. A later
// manager can thus find an earlier one while it is being added, but not the other way round.
template <typename... All>
struct ManagerList {
  static void AddTo(Object& hub) { ((running::manager<All> = hub.Add<All>()), ...); }
  static void Forget() { ((running::manager<All> = nullptr), ...); }
};

// They live and end with the hub, and wake in this order.
using Managers =
    ManagerList<Balances, Place, Account, TitleTables, TransactionManager, AssetManager, ProfileManager,
                HouseManager, RenovationManager, MissionManager, PersistentDailyMissionManager,
                AchievementManager, AppraiseManager, OfferManager, GiftManager, LoginBonusManager,
                EventManager, VotingManager, ReputationManager, GuildManager, PlayerStatusManager,
                SharedHouseManager, ChatManager, PrimeManager, AnchoredPropSystem, StoreOfferManager,
                RavurerManager, MiniGamesManager, PowerUpManager, AdvertisementManager, HintManager, NewsFeed,
                FriendAvatars, NetworkWatchdog, QuillonTreeManager>;
using OwnManagers = ManagerList<ManagerScript, CMAvatarGenerator, Photoframer, MiniGameDataStorage>;

}  // namespace

// The index is the city id: 10 is london, as EUROPE_FIRST_CITY_ID says, and 20 is kyoto, as
// ASIA_FIRST_CITY_ID says. A new city goes to the same place in both arrays; an entry too few
// would compile and leave an empty name at the end.
const std::array<std::string, ManagerScript::kCities> ManagerScript::cityNameIds = {
    "waco",    "kansas_city", "phoenix",     "salt_lake_city", "san_diego", "seattle",
    "chicago", "new_york",    "new_orleans", "miami",          "london",    "dublin",
    "lisbon",  "valencia",    "marseille",   "hamburg",        "oslo",      "budapest",
    "athens",  "naples",      "kyoto",       "sapporo"};
const std::array<std::string, ManagerScript::kCities> ManagerScript::cityNamesShort = {
    "WACO",    "KANSAS CITY", "PHOENIX",     "SALT LAKE CITY", "SAN DIEGO", "SEATTLE",
    "CHICAGO", "NEW YORK",    "NEW ORLEANS", "MIAMI",          "LONDON",    "DUBLIN",
    "LISBON",  "VALENCIA",    "MARSEILLE",   "HAMBURG",        "OSLO",      "BUDAPEST",
    "ATHENS",  "NAPLES",      "KYOTO",       "SAPPORO"};

DESCRIBE(ManagerScript) {}

// These two stand here because the header merely declares Running, and unique_ptr can't delete an
// incomplete type.
ManagerScript::ManagerScript() : running_(std::make_unique<Running>()) {}
ManagerScript::~ManagerScript() = default;

const std::string& ManagerScript::CurrentAppVersion() {
  return Device::Facts().version;
}

std::string ManagerScript::BundleVersion() {
  const std::string& version = CurrentAppVersion();
  return version.substr(0, version.rfind('.'));
}

// "4.12.310" gives "310" here and "4.12" in BundleVersion. Without a dot both give the whole text,
// here because npos + 1 wraps to 0.
std::string ManagerScript::BuildNumber() {
  const std::string& version = CurrentAppVersion();
  return version.substr(version.rfind('.') + 1);
}

// A second hub sets the clock of the first, wakes it and removes its own object. It returns before
// it touches running::manager, and by that OnDestroy tells the two apart.
void ManagerScript::OnCreate() {
  if (GameRuns()) {
    The<ManagerScript>().currentTime = static_cast<uint64_t>(Clock::UtcMilliseconds());
    The<ManagerScript>().SetActive(true);  // the first lessons have brought it along, asleep
    return Destroy(Owner());
  }
  running::game = true;
  running::manager<ManagerScript> = this;
  // Parts of Running, not components of the object, so they are entered by hand and OwnManagers
  // serves for Forget alone. They stand before AddTo, as a manager may ask for them while it is
  // being added.
  running::manager<CMAvatarGenerator> = &running_->avatarGenerator;
  running::manager<Photoframer> = &running_->photoframer;
  running::manager<MiniGameDataStorage> = &running_->miniGameData;
  World::KeepAcrossScenes(Owner());
  currentTime = static_cast<uint64_t>(Clock::UtcMilliseconds());
  Managers::AddTo(*Owner());
  AnswerQueries();
}

// The lambdas look the hub up when called and capture nothing, since they stay installed after it
// has gone.
void ManagerScript::AnswerQueries() {
  GameQueries& queries = GameQueries::Get();
  queries.totalWorkersCount = [] { return GameRuns() ? The<ManagerScript>().GetTotalWorkersCount() : 0; };
  queries.currentTime = [] { return GameRuns() ? The<ManagerScript>().currentTime : 0; };
  queries.inGame = GameRuns;
}

void ManagerScript::OnStart() {
  StartTask(StartUp());
}

void ManagerScript::OnApplicationQuit() {
  if (starting) AnalyticsManager::PlayerClosedApp();
}

void ManagerScript::OnDestroy() {
  if (running::manager<ManagerScript> != this) return;  // it was a second one, and the first plays on
  if (auto* loader = AssetBundleLoader::S()) loader->UnloadAll();
  RealtimeDBManager::GoOffline();
  Managers::Forget();
  OwnManagers::Forget();
  running::game = false;
}

// ---- Houses and scenes

void ManagerScript::ChangeScene(const std::string& scene, std::function<void()> callback) {
  auto type = LoadingScreenType::Clouds;
  // The target is asked first, so the way from one mini-game to another shows CarnivalIn.
  if (GameUtility::IsMiniGameScene(scene)) {
    type = LoadingScreenType::CarnivalIn;
  } else if (GameUtility::IsMiniGameScene(SceneLoader::ActiveScene())) {
    type = LoadingScreenType::CarnivalOut;
  }
  LoadingSceneScript::S()->LoadScene(scene, type, std::move(callback));
}

HousePtr ManagerScript::CurrentCityHouse() {
  if (The<Place>().CityID() < 0) return nullptr;
  auto houses = The<HouseManager>().houseData.Houses();
  size_t city = static_cast<size_t>(The<Place>().CityID());
  // With 2 records and city 3, two empty ones are added so that index 3 exists. The list here is a
  // copy, and without SetHouses the new records would be lost.
  if (city >= houses.size()) {
    while (city >= houses.size()) houses.push_back(std::make_shared<HouseDataInstance>());
    The<HouseManager>().houseData.SetHouses(houses);
  }
  return houses[city];
}

HousePtr ManagerScript::PresentHouse() {
  return The<Place>().VisitedHouse() ? The<Place>().VisitedHouse() : CurrentCityHouse();
}

// Neighborhood levels count from 1 and cities from 0, so level 11 is city 10.
int ManagerScript::GetCityId(const HouseDataInstance& house) const {
  auto neighborhood = The<AssetManager>().neighborhoods.find(static_cast<int>(house.houseOwned.x));
  return neighborhood == The<AssetManager>().neighborhoods.end() ? -1 : neighborhood->second.level - 1;
}

// Place and house level must both reach the city: in city 12 with house level 9, min(12, 9) = 9 is
// below 10, and CurrentlyInEurope is false.
bool ManagerScript::CurrentCityReaches(int city) const {
  return std::min(The<Place>().CityID(), HouseLvlClamped()) >= city;
}

// ---- How far the player is

int ManagerScript::HouseLvl() const {
  return The<ProfileManager>().profile.houseLvl;
}

// A level past the end of the table gets the last row. An empty table has none to give: size() - 1
// wraps to a huge number, and at() throws.
const ProgressionRow& ManagerScript::CurrentProgressionRow() const {
  const auto& rows = The<ProfileManager>().tableProgression;
  return rows.at(std::min(static_cast<size_t>(std::max(HouseLvlClamped(), 0)), rows.size() - 1));
}

// Unlocks are kept under the name of the enumerator, and a name the profile doesn't hold counts as
// locked.
bool ManagerScript::IsFeatureUnlocked(GameConstants::Feature feature) const {
  const auto& unlocks = The<ProfileManager>().profile.featureUnlocks;
  auto found = unlocks.find(std::string(EnumName(feature)));
  return found != unlocks.end() && found->second;
}

bool ManagerScript::IsShowcaseFeatureUnlocked() const {
  return IsFeatureUnlocked(GameConstants::Feature::tier2Skills) &&
         The<ProfileManager>().HighestSkillTierUnlocked() > 1;
}

bool ManagerScript::IsFeatureReadyToCollect(GameConstants::Feature feature) const {
  return IsCityReadyToCollect(EnumName(feature));
}

bool ManagerScript::IsCityReadyToCollect(std::string_view cityId) const {
  return ProgressionRoad::CanBeCollected(cityId);
}

bool ManagerScript::IsPropOwned(const std::string& propId) const {
  return The<AnchoredPropSystem>().IsPropOwned(propId) || The<ProfileManager>().stagingProps.contains(propId);
}

// A squad lends its members one contractor more.
int ManagerScript::GetTotalWorkersCount() {
  // Both are needed, so leaving the squad ends the loan even while the power-up lasts.
  bool isLent =
      The<GuildManager>().isInGuild && The<PowerUpManager>().IsPowerUpActive("time_based_guild_worker");
  HouseData& houses = The<HouseManager>().houseData;
  int count = houses.NumberOfWorkers() + (isLent ? 1 : 0);
  houses.SyncNumberOfWorkers(count);
  return count;
}

// A job with a deadline keeps a contractor busy; in a shared house the jobs of other members don't
// count. When a lent contractor goes while 4 jobs run, 3 - 4 would be -1, and the result is held
// at 0.
int ManagerScript::GetAvailableWorkersCount() {
  HousePtr house = PresentHouse();
  if (!house) return GetTotalWorkersCount();
  auto busy = std::ranges::count_if(house->workers, [&](const JobPtr& job) {
    return job->deadline != 0 && (!house->isSharedHouse || job->IsOwnedByPlayer());
  });
  return std::max(GetTotalWorkersCount() - static_cast<int>(busy), 0);
}

void ManagerScript::SetupNativeShare(const std::string& bodyText) const {
  const auto& sharing = The<TitleTables>().SharingData;
  Outside::Ask(Service::Share, {{"text", bodyText + " " + sharing.at("link")},
                                {"title", sharing.at("title")},
                                {"subject", sharing.at("subject")}});
}

}  // namespace casmora
