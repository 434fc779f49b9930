#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "data/HousePtr.h"
#include "engine/render/Material.h"

namespace casmora {

struct Ability;
struct CloudStorageUserAccountInfo;
struct LevelExpRow;
struct MetaDataRow;
struct MetaDataType;
struct ProblemAreasScalingRow;
struct ProgressionRow;
struct Template;

// The running game: its clock and the managers of all areas. It begins with the scene "MainMenu" and ends
// with a restart. Most of the game includes this header, so what belongs to an area stays in its manager.
class ManagerScript : public Component {
 public:
  enum class GameState { game, loading };

  ManagerScript();
  ~ManagerScript() override;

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

  // ---- Elbow grease grows on its market until it is collected.
  float Rate() const;  // grown since the last collection
  float RatePerHour() const { return collectionRate * static_cast<float>(GameConstants::HourS); }
  void CollectSoftCurrency();
  float currentCollection = 0;
  float collectionRate = 0;  // a second
  int collectionCap = 0;
  int currencySoftCap = 0;  // the most that one collection gives
  uint64_t refreshCollection = 0, lastCollection = 0, lastCollectionSurplus = 0;
  float renovationHandicap = 1;

  // ---- Time, in milliseconds of the server's clock.
  void GetCurrentServerTime();
  void GetCurrentServerTimeCallback(uint64_t time);
  uint64_t NextRollover(uint64_t after) const;
  uint64_t currentTime = 0;
  uint64_t timeNextRollover = 0, lastOpenHouseRefresh = 0;

  Event<> collectionChanged;  // the market has grown, or was emptied
  Event<> rolledOver;         // a new day for open houses and money trees

  // ---- Houses and scenes. Where the player is, `place` tells.
  void ChangeScene(const std::string& scene, std::function<void()> callback = {});  // behind a loading screen
  HousePtr CurrentCityHouse();  // his house in this city; an empty record when he has none
  HousePtr PresentHouse();      // the one he visits, or else that
  int GetCityId(const HouseDataInstance& house) const;  // -1 for one that stands nowhere
  bool CurrentlyInEurope() const { return CurrentCityReaches(EUROPE_FIRST_CITY_ID); }
  bool CurrentlyInAsia() const { return CurrentCityReaches(ASIA_FIRST_CITY_ID); }
  GameState gameState = GameState::loading;
  bool starting = false;  // the game is on
  bool inMenu = false;
  bool timerAnimating = false;  // jobs must not change while their timer is being shown
  // The contractors are being looked after; a sale waits for the end of it.
  bool ServerOutOfDate() const;
  bool setupComplete = false;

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

  // ---- What the tables say of this player.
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

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnApplicationPause(bool paused) override;
  void OnApplicationQuit() override;
  void OnDestroy() override;

 private:
  void AnswerQueries();

  // The start
  Task StartUp();
  Task BecomeReady();  // throws when the game can't be played with what the server sent
  void SetupAccountInfo(const CloudStorageUserAccountInfo& account);
  void ShowSeasonalColors(const std::vector<JSONObject>& colors);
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

  struct Running;  // what only the hub's own files know
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
