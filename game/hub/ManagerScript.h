#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "backend/CloudStorageUserAccountInfo.h"
#include "core/Engine.h"
#include "core/GameConstants.h"
#include "data/HouseData.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/ProgressionTables.h"
#include "data/RoadProgress.h"
#include "data/SkillColor.h"
#include "data/Template.h"
#include "engine/render/Material.h"
#include "minigames/MiniGameDataStorage.h"
#include "selling/CMAvatarGenerator.h"
#include "showcase/Photoframer.h"
#include "ui/UIParticleManager.h"

namespace casmora {

class AchievementManager;
class AdvertisementManager;
class AnchoredPropSystem;
class AppraiseManager;
class AssetManager;
class ChatManager;
struct MetaDataType;
class EventManager;
class FriendAvatars;
class GiftManager;
class GuildManager;
class HintManager;
class HouseManager;
class LoginBonusManager;
class MiniGamesManager;
class MissionManager;
class NetworkWatchdog;
class NewsFeed;
class OfferManager;
class PersistentDailyMissionManager;
class PlayerStatusManager;
class PowerUpManager;
class PrimeManager;
class ProfileManager;
class QuillonTreeManager;
class RavurerManager;
class RenovationManager;
class ReputationManager;
class SharedHouseManager;
class StoreOfferManager;
class TransactionManager;
class VotingManager;

// The running game: its clock, the player's money, where he is, the designers' tables, and the managers of
// all areas. It begins with the scene "MainMenu" and ends with a restart.
class ManagerScript : public Component {
 public:
  enum class GameState { game, loading };

  static ManagerScript* S();

  static constexpr int HIGHEST_AVAILABLE_CITY_ID = 21;
  static constexpr int EUROPE_FIRST_CITY_ID = 10;
  static constexpr int ASIA_FIRST_CITY_ID = 20;
  static constexpr int NUM_FRIEND_HOUSES_IN_NEIGHBORHOOD = 9;
  static constexpr int REFRESH_COLLECTION_TIME_10S = 1;
  static constexpr uint64_t LIST_HOUSE_STARTING_OFFER_TIME = 0;  // until the first offers for a listed house
  static constexpr int PROBLEM_AREA_PERCENT_PENALTY = 5;         // of a house's value, for each
  static constexpr int NEEDS_IMPROVEMENT_PERCENT_PENALTY = 1, STAR_PERCENT_BONUS = 1;
  static constexpr size_t kCities = 22;
  static const std::array<std::string, kCities> cityNameIds;  // by level
  static const std::array<std::string, kCities> cityNamesShort;

  static const std::string& CurrentAppVersion();
  static std::string BundleVersion();  // without the build
  static std::string BuildNumber();

  // ---- The player's money. In a shared squad house the capital is the squad's.
  int64_t& CapitalCurrency();
  int64_t capitalCurrency = 0;
  int64_t sweat = 0, maxSweat = 0;  // elbow grease
  int64_t blood = 0;                // hearts

  // New balances from the server: "ch", "sw" and "ht". What grew flies from the point to its counter.
  void SetUserVirtualCurrency(const JSONObject& balances, std::optional<Vector2> point = {},
                              bool animate = true);
  void RaiseLargestCapital();
  static void SpawnCurrencyParticle(UIParticleManager::PARTICLE_TYPE type, Vector2 point);
  void GetCurrencyFromCloud(std::function<void()> success = {}, std::function<void()> error = {});

  // ---- Elbow grease grows on its market until it is collected.
  float Rate() const;  // grown since the last collection
  float RatePerHour() const { return collectionRate * static_cast<float>(GameConstants::HourS); }
  void CollectSoftCurrency();
  float currentCollection = 0;
  float collectionRate = 0;  // a second
  int collectionCap = 0;
  int currencySoftCap = 0;  // the most that one collection gives
  int currencyHardCap = 0;  // the most that the player can hold
  uint64_t refreshCollection = 0, lastCollection = 0, lastCollectionSurplus = 0;
  float renovationHandicap = 1;

  // ---- Time, in milliseconds of the server's clock.
  void GetCurrentServerTime();
  void GetCurrentServerTimeCallback(uint64_t time);
  uint64_t NextRollover(uint64_t after) const;
  uint64_t currentTime = 0;
  uint64_t timeNextRollover = 0, lastOpenHouseRefresh = 0;
  uint64_t rolloverCoolDownInterval = 6 * GameConstants::HourMS;

  Event<> collectionChanged;  // the market has grown, or was emptied
  Event<> rolledOver;         // a new day for open houses and money trees

  // ---- Where the player is.
  void ChangeScene(const std::string& scene, std::function<void()> callback = {});  // behind a loading screen
  HousePtr CurrentCityHouse();  // his house in this city; an empty record when he has none
  HousePtr PresentHouse();      // the one he visits, or else that
  int GetCityId(const HouseDataInstance& house) const;  // -1 for one that stands nowhere
  bool CurrentlyInEurope() const { return CurrentCityReaches(EUROPE_FIRST_CITY_ID); }
  bool CurrentlyInAsia() const { return CurrentCityReaches(ASIA_FIRST_CITY_ID); }
  int currentCityID = -1, currentNeighborhoodID = -1, currentHouseID = -1;
  std::string currentCity, currentNeighborhood, currentTemplate;
  HousePtr visitingSaveState;  // in the house and its mini-games
  GameState gameState = GameState::loading;
  bool starting = false;  // the game is on
  bool inMenu = false;
  bool timerAnimating = false;  // jobs must not change while their timer is being shown
  // The contractors are being looked after; a sale waits for the end of it.
  bool ServerOutOfDate() const { return slotCheck_.IsRunning(); }
  bool setupComplete = false, workerPriceComplete = false;

  // ---- How far the player is.
  int HouseLvl() const;
  int HouseLvlClamped() const { return std::min(HouseLvl(), HIGHEST_AVAILABLE_CITY_ID); }
  int NeighborhoodLvl() const { return HouseLvl() + 1; }
  const ProgressionRow& CurrentProgressionRow() const;
  bool IsFeatureUnlocked(GameConstants::Feature feature) const;
  bool IsShowcaseFeatureUnlocked() const;
  bool IsFeatureReadyToCollect(GameConstants::Feature feature) const;
  bool IsCityReadyToCollect(std::string_view cityId) const;
  bool IsPropOwned(const std::string& propId) const;
  int GetTotalWorkersCount();
  int GetAvailableWorkersCount();

  // Counters that achievements watch.
  void SetNumHousesFlipped(int count);
  void AddLifeTimeSoft(int64_t amount);
  void VisitLandmark(const std::string& landmark);
  bool VisitOpenHouse();  // true when that earned an achievement

  // ---- The account.
  std::string userName, avatarName;
  std::map<AvatarPart, std::string> avatarParts;
  std::map<AvatarPart, std::vector<std::string>> avatarPartsUnlocked;
  bool hasRavurerLinked = false, hasRavurerPlus = false, hasAmazonLinked = false, hasPrimeBenefits = false;
  std::string ravurerFirstName, ravurerLastName;
  bool isSeasonEnded = false, deletionRequestSubmitted = false;
  uint64_t swatchSeasonEndTime = 0, swatchSeasonFreeResetEndTime = 0;
  int remainingSwatches = 0, remainingMysterySwatches = 0;
  bool monetizer = false;  // has ever bought something
  float MonetizerTotal = 0, MonetizerLast28Days = 0;
  NewSkillColorData newSkillColors;

  // ---- The designers' tables.
  JSONObject ReadTitleData(const std::string& key) const;       // throws when the server has no such table
  std::string ReadTitleDataText(const std::string& key) const;  // empty when there is none
  std::map<std::string, std::string> titleData;
  std::map<std::string, int> heartsPackages;
  std::map<std::string, std::vector<RewardTitleData>> bundlePackages;
  std::map<std::string, int> quillonTreeRewards;  // capital by city
  std::map<int, int> reqCMforNeighborhood;        // houses to sell by neighbourhood level
  NamedList<Dialog> cityUnlockDialogs;
  std::vector<float> cityOfferIncreaseRateMap;
  std::map<std::string, std::string> SharingData;
  std::map<std::string, std::string> productPriceTable;  // in the player's currency, by product of the store
  std::map<int, int> swatchSlotCosts;
  int resetSwatchSlotCost = 500, maxSwatchSlots = 8, maxRoomSwatchSlots = 7;
  float elbowGreaseCostModifier = 0, timeCostModifier = 0;  // of a three-star house
  int heartsCost = 0;
  bool instantAds = false;
  float multipleHouseBoost = 25000;
  int workerValueChange = 7;
  std::vector<int> workerPrice = {0,    0,    500,  750,  1250,
                                  2000, 3250, 3500, 3750, 4000};  // of the next contractor
  std::map<std::string, HouseProgressionRoadUserTierInfo> houseProgressionRoadUserData;
  std::map<std::string, HouseProgressionRoadGeneralTierInfo> houseProgressionRoadGeneralInfo;
  HouseProgressionRoadUserGeneralInfo houseProgressionRoadUserGeneralInfo;
  std::map<std::string, CityUnlockProgressionUserTierInfo> cityUnlockProgressionUserData;
  std::map<std::string, CityUnlockProgressionGeneralTierInfo> cityUnlockProgressionGeneralInfo;
  std::vector<std::string> featuresReadyToCollect;  // features and cities whose reward waits

  std::vector<Dialog> GetDialogs(std::string_view type) const;
  const std::vector<LevelExpRow>& TableLevelExpOf(const Ability& ability) const;
  std::optional<int> GetNextWorkerPrice() const;  // nothing when there are no more contractors to buy
  int GetCurrentStagingItemCap() const;           // pieces a room, by the player's staging skill
  ProblemAreasScalingRow GetProblemAreasScaling(int neighborhoodId) const;

  // ---- Content that several tables describe together.
  MaterialPtr GetMaterials(const std::string& name, bool dilapidated = false) const;
  bool FurnitureExists(const std::string& name) const;
  const MetaDataRow* FindMatchingMetaData(const std::string& skillName) const;
  const MetaDataType* GetDefaultCollection(const std::string& requiredAbilityID) const;
  const MetaDataType* GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                           int skillLevel) const;
  std::shared_ptr<const Template> Load(const std::string& templateName,
                                       bool overwriteCurrentTemplate = false);

  // ---- Reports to the server.
  void SaveHouseOfferData(int houseIndex, HouseDataInstance& house);  // -1: by the house's own city
  void CallRefreshOpenHouses();
  void SaveAchievementsToCloud();
  void SaveMissionProgressToCloud();
  void SaveWatchedVideoProgressToCloud(int videoId);
  void RerollBonusMission(int missionIndex);
  void TakeMissionProgress(const JSONObject& answer);  // when the answer brings some
  bool LoadProfile();  // what the login brought; false when it is broken, which the player has been told
  void SetupNativeShare(const std::string& bodyText) const;

  // ---- The managers live and end with the hub.
  TransactionManager* transactionManager = nullptr;
  AssetManager* assetManager = nullptr;
  ProfileManager* profileManager = nullptr;
  HouseManager* houseManager = nullptr;
  RenovationManager* renovationManager = nullptr;
  MissionManager* missionManager = nullptr;
  PersistentDailyMissionManager* persistentDailyMissionManager = nullptr;
  AchievementManager* achievementManager = nullptr;
  AppraiseManager* appraiseManager = nullptr;
  OfferManager* offerManager = nullptr;
  GiftManager* giftManager = nullptr;
  LoginBonusManager* loginBonusManager = nullptr;
  EventManager* eventManager = nullptr;
  VotingManager* votingManager = nullptr;
  ReputationManager* reputationManager = nullptr;
  GuildManager* guildManager = nullptr;
  PlayerStatusManager* playerStatusManager = nullptr;
  SharedHouseManager* sharedHouseManager = nullptr;
  ChatManager* chatManager = nullptr;
  PrimeManager* primeManager = nullptr;
  AnchoredPropSystem* anchoredPropSystem = nullptr;
  StoreOfferManager* storeOfferManager = nullptr;
  RavurerManager* ravurerManager = nullptr;
  MiniGamesManager* miniGamesManager = nullptr;
  PowerUpManager* powerUpManager = nullptr;
  AdvertisementManager* advertisementManager = nullptr;
  HintManager* hintManager = nullptr;
  NewsFeed* newsFeed = nullptr;
  FriendAvatars* friendAvatars = nullptr;
  NetworkWatchdog* networkWatchdog = nullptr;
  QuillonTreeManager* quillonManager = nullptr;
  CMAvatarGenerator avatarGenerator;
  Photoframer photoframer;
  MiniGameDataStorage miniGameData;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnApplicationPause(bool paused) override;
  void OnApplicationQuit() override;
  void OnDestroy() override;

 private:
  void AddManagers();
  void AnswerQueries();

  // The start
  Task StartUp();
  Task BecomeReady();  // throws when the game can't be played with what the server sent
  void SetupAccountInfo(const CloudStorageUserAccountInfo& account);
  void ShowSeasonalColors(const std::vector<JSONObject>& colors);
  void CountPurchases(const CloudStorageUserAccountInfo& account);
  void SetupTitleData();
  void SetupLanguages();
  bool IsAppOutdated() const;
  void ReadAdRushTable();
  void TakeContent();
  void CheckContent() const;
  void StopWithUpdateDialog();
  void StopWithRestartDialog();
  void CheckStartupActions();
  Task GotoCity();

  // Each frame and each second
  void AdvanceClock();
  bool WasAsleep();
  void Tick();
  Task RenovationsCheck(HousePtr house);
  void GrowCollection();
  void UpdateOffers();
  void UpdateOffersOf(int city, HouseDataInstance& house);
  void RollOver(uint64_t time);
  void ScheduleTimingNotifications();

  void ComeBack();
  void TakeUnpause(const std::map<std::string, std::string>& values, uint64_t time);
  void TakeCollected(int64_t total);
  bool CurrentCityReaches(int city) const;

  JSONObject loginUserData_, loginVirtualCurrencyData_;  // until the profile is loaded
  double frameMilliseconds_ = 0;                         // that the clock has not counted yet
  int64_t deviceTime_ = 0;                               // at the last frame
  float secondTimer_ = 0, slotCheckPause_ = 0;
  TaskHandle slotCheck_;
  bool rollingOver_ = false;
};

}  // namespace casmora
