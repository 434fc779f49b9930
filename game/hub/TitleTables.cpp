#include "hub/TitleTables.h"

#include "backend/CMServerClient.h"
#include "core/Engine.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "hub/ShopTables.h"
#include "hub/TitleData.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGamesManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/AchievementManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/OnboardingRenovationTimerModifier.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "renovation/ReputationManager.h"
#include "selling/AppraiseManager.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "showcase/VotingManager.h"
#include "squads/GuildManager.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "ui/FallbackFontManager.h"

namespace casmora {

DESCRIBE(TitleTables) {}
DESCRIBE(ShopTables) {}

namespace {

template <typename Row>
std::vector<Row> ReadRows(const JSONObject& table, const std::string& name) {
  std::vector<Row> rows;
  for (const JSONObject& row : table.Objects(name)) rows.push_back(ReadRecord<Row>(row));
  return rows;
}

// Members that are whole numbers.
std::map<std::string, int> ReadNumbers(const JSONObject& table) {
  std::map<std::string, int> numbers;
  for (const std::string& name : table.Names()) {
    if (auto number = ParseNumber<int>(table.Text(name))) numbers[name] = *number;
  }
  return numbers;
}

template <typename T>
T WholeValue(const std::string& text, T otherwise) {
  return ParseNumber<T>(text).value_or(otherwise);
}

void ReadMoneyTrees(const JSONObject& table) {
  if (auto interval = table.Get<uint64_t>("coolDownInterval"))
    The<ServerTime>().rolloverCoolDownInterval = interval;
  The<TitleTables>().quillonTreeRewards = ReadNumbers(table.Object("rewards"));
}

void ReadBundlesPackages(const JSONObject& table) {
  for (const std::string& id : table.Names())
    The<ShopTables>().bundlePackages[id] = ReadRows<RewardTitleData>(table, id);
}

void ReadLevelExp(const JSONObject& table) {
  The<ProfileManager>().tableLevelExp = ReadRows<LevelExpRow>(table, "Tier1And2");
  The<ProfileManager>().tableLevelExpTier3 = ReadRows<LevelExpRow>(table, "Tier3");
  The<ProfileManager>().tableLevelExpStaging = ReadRows<LevelExpRow>(table, "Staging");
}

void ReadProgression(const JSONObject& table) {
  The<ProfileManager>().tableProgression = ReadRows<ProgressionRow>(table, "ProgressionTable");
  if (The<ProfileManager>().tableProgression.empty())
    throw std::invalid_argument("the table ProgressionTable is empty");
  for (const ProgressionRow& row : The<ProfileManager>().tableProgression) {
    The<TitleTables>().reqCMforNeighborhood[row.neighborhood] = row.housesNeeded;
  }
}

void ReadRenovationTimers(const JSONObject& table) {
  for (const auto& row : ReadRows<NeighborhoodLevelRow>(table, "RenovationTimers")) {
    The<AppraiseManager>().tableNeighborhoodLevels[row.level] = row;
  }
}

void ReadNetworkConfig(const JSONObject& table) {
  CMServerClient& client = *CMServerClient::Instance();
  client.networkTimeout = std::max(table.Get<int>("timeout"), 0);
  if (client.networkTimeout > 0) log::Info("Enabling network timeout: {}s", client.networkTimeout);
  client.networkRetries = table.Get<int>("retries");
  client.retryAll = table.Get<bool>("retryAll");
}

void ReadCityUnlock(const JSONObject& table) {
  for (const std::string& tier : table.Names()) {
    The<TitleTables>().cityUnlockProgressionGeneralInfo[tier].rewards =
        ReadRows<ProgressionRoadReward>(table, tier);
  }
}

void ReadSlots(const JSONObject& table) {
  for (int slot = 5; slot <= 8; ++slot)
    The<TitleTables>().swatchSlotCosts[slot] = table.Get<int>("slot_" + std::to_string(slot));
  The<TitleTables>().resetSwatchSlotCost = table.Get<int>("resetColorSlot");
  The<TitleTables>().maxSwatchSlots = table.Get<int>("maxSlots");
  The<TitleTables>().maxRoomSwatchSlots = table.Get<int>("maxRoomSlots");
}

void ReadBlitz(const JSONObject& table) {
  The<TitleTables>().elbowGreaseCostModifier = table.Get<float>("elbowGreaseCostModifier");
  The<TitleTables>().timeCostModifier = table.Get<float>("timeCostModifier");
  The<TitleTables>().heartsCost = table.Get<int>("heartsCost");
}

void ReadWorkers(const JSONObject& table) {
  The<TitleTables>().workerPrice.assign(table.Count(), 0);
  for (size_t i = 0; i < The<TitleTables>().workerPrice.size(); ++i) {
    The<TitleTables>().workerPrice[i] = table.Get<int>("Worker_" + std::to_string(i + 1));
  }
  The<TitleTables>().workerPriceComplete = true;
}

struct TitleTable {
  const char* key;
  void (*read)(const JSONObject&);
  bool isRequired = true;
};

// The game can't go on without a required one. Those that only others read are looked for, too.
const TitleTable kTables[] = {
    {"MoneyTrees", ReadMoneyTrees},
    {"HeartsPackages", [](const auto& table) { The<ShopTables>().heartsPackages = ReadNumbers(table); }},
    {"BundlesPackages", ReadBundlesPackages},
    {"Share", nullptr},
    {"Levelexp", ReadLevelExp},
    {"ProgressionTable", ReadProgression},
    {"Achievements", [](const auto& table) { The<AchievementManager>().InitializeTableAchievement(table); }},
    {"RenovationTimers", ReadRenovationTimers},
    {"NetworkConfig", ReadNetworkConfig, false},
    {"CityUnlockProgression", ReadCityUnlock},
    {"MissionCityMultiplier",
     [](const auto& table) {
       The<MissionManager>().missionCityMultipliers =
           ReadRows<MissionCityMultiplierRow>(table, "MissionCityMultiplier");
     }},
    {"CityUnlockDialog",
     [](const auto& table) {
       for (const Dialog& dialog : ReadRows<Dialog>(table, "CityUnlockDialog")) {
         The<TitleTables>().cityUnlockDialogs.emplace_back(dialog.id, dialog);
       }
     }},
    {"CityOfferIncreaseRateMap",
     [](const auto& table) {
       The<TitleTables>().cityOfferIncreaseRateMap =
           table.template Get<std::vector<float>>("CityOfferIncreaseRateMap");
     }},
    {"StoreData", [](const auto& table) { The<StoreOfferManager>().SetupStoreDataFromTitleData(table); }},
    {"VoteData", [](const auto& table) { The<VotingManager>().SetupTitleData(table); }},
    {"GuildData", [](const auto& table) { The<GuildManager>().SetupTitleData(table); }},
    {"MiniGameData", [](const auto& table) { The<MiniGamesManager>().SetupTitleData(table); }},
    {"AmazonData", [](const auto& table) { The<PrimeManager>().SetupTitleData(table); }},
    {"SlotData", ReadSlots},
    {"ThreeStarBlitzValues", ReadBlitz},
    {"TasteMakerRank", [](const auto& table) { The<ReputationManager>().Initialize(table); }},
    {"FontData",
     [](const auto& table) {
       if (auto* fonts = FallbackFontManager::S()) fonts->SetupTitleData(table);
     }},
    {"PowerUpStats", [](const auto& table) { The<PowerUpManager>().SetupPowerUpStats(table); }},
    {"SpecialEvents", [](const auto& table) { The<EventManager>().SetupTitleData(table); }},
    {"OfferData", [](const auto& table) { The<OfferManager>().SetupTitleData(table); }},
    {"SkillProgressionColorUnlock",
     [](const auto& table) { The<RenovationManager>().ParseTitleDataJSON(table); }},
    {"persistentDailyMissions",
     [](const auto& table) { The<PersistentDailyMissionManager>().ParseTitleDataJSON(table); }},
    {"Workers", ReadWorkers},
    {"TimersModifier", nullptr},
    {"OverrideTimers", nullptr},
    {"CurrentAppVersion", nullptr},
    {"CurrentVersion", nullptr},
    {"AdsRushTime", nullptr},
    {"DailyGifts", nullptr},
    {"ProblemAreasScaling", nullptr},
    {"MainMissions", [](const auto& table) { The<MissionManager>().SetMainTable(table); }},
    {"BonusMissions", [](const auto& table) { The<MissionManager>().SetDailyTable(table); }},
    {"WeeklyMissions", [](const auto& table) { The<MissionManager>().SetWeeklyTable(table); }},
    {"LoginBonus", [](const auto& table) { The<LoginBonusManager>().SetupTitleData(table); }, false},
    {"RavurerData", [](const auto& table) { The<RavurerManager>().SetupTitleData(table); }, false},
};

}  // namespace

JSONObject ReadTitleData(const std::string& key) {
  const auto& titleData = The<TitleTables>().titleData;
  auto entry = titleData.find(key);
  if (entry == titleData.end()) throw std::out_of_range("the server has no table " + key);
  return JSONObject::Parse(entry->second);
}

std::string ReadTitleDataText(const std::string& key) {
  const auto& titleData = The<TitleTables>().titleData;
  auto entry = titleData.find(key);
  return entry == titleData.end() ? "" : entry->second;
}

void TitleTables::Setup() {
  for (const TitleTable& table : kTables) {
    bool isThere = titleData.contains(table.key);
    if (!isThere && table.isRequired)
      throw std::out_of_range(std::string("the server has no table ") + table.key);
    if (isThere && table.read) table.read(ReadTitleData(table.key));
  }
  OnboardingRenovationTimerModifier::SetupTitleData();
  // These are single values.
  instantAds = ToLower(ReadTitleDataText("InstantAds")) == "true";
  if (titleData.contains("MultipleHouseBoost"))
    multipleHouseBoost = WholeValue(titleData["MultipleHouseBoost"], 0.0f);
  if (titleData.contains("WorkerValueChange"))
    workerValueChange = WholeValue(titleData["WorkerValueChange"], 0);
}

std::vector<Dialog> TitleTables::GetDialogs(std::string_view type) const {
  std::vector<Dialog> dialogs;
  for (const auto& [id, dialog] : cityUnlockDialogs) {
    if (id.find(type) != std::string::npos) dialogs.push_back(dialog);
  }
  return dialogs;
}

}  // namespace casmora
