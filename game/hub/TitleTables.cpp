#include "hub/TitleTables.h"

#include "backend/CMServerClient.h"
#include "hub/ManagerScript.h"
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
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(TitleTables) {}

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

void ReadMoneyTrees(ManagerScript& hub, const JSONObject& table) {
  if (auto interval = table.Get<uint64_t>("coolDownInterval"))
    hub.tables->rolloverCoolDownInterval = interval;
  hub.tables->quillonTreeRewards = ReadNumbers(table.Object("rewards"));
}

void ReadBundlesPackages(ManagerScript& hub, const JSONObject& table) {
  for (const std::string& id : table.Names())
    hub.tables->bundlePackages[id] = ReadRows<RewardTitleData>(table, id);
}

void ReadShare(ManagerScript& hub, const JSONObject& table) {
  for (const char* name : {"subject", "title", "link"}) hub.tables->SharingData[name] = table.Text(name);
}

void ReadLevelExp(ManagerScript& hub, const JSONObject& table) {
  hub.profileManager->tableLevelExp = ReadRows<LevelExpRow>(table, "Tier1And2");
  hub.profileManager->tableLevelExpTier3 = ReadRows<LevelExpRow>(table, "Tier3");
  hub.profileManager->tableLevelExpStaging = ReadRows<LevelExpRow>(table, "Staging");
}

void ReadProgression(ManagerScript& hub, const JSONObject& table) {
  hub.profileManager->tableProgression = ReadRows<ProgressionRow>(table, "ProgressionTable");
  if (hub.profileManager->tableProgression.empty())
    throw std::invalid_argument("the table ProgressionTable is empty");
  for (const ProgressionRow& row : hub.profileManager->tableProgression) {
    hub.tables->reqCMforNeighborhood[row.neighborhood] = row.housesNeeded;
  }
}

void ReadRenovationTimers(ManagerScript& hub, const JSONObject& table) {
  for (const auto& row : ReadRows<NeighborhoodLevelRow>(table, "RenovationTimers")) {
    hub.appraiseManager->tableNeighborhoodLevels[row.level] = row;
  }
}

void ReadNetworkConfig(ManagerScript&, const JSONObject& table) {
  CMServerClient& client = *CMServerClient::Instance();
  client.networkTimeout = std::max(table.Get<int>("timeout"), 0);
  if (client.networkTimeout > 0) log::Info("Enabling network timeout: {}s", client.networkTimeout);
  client.networkRetries = table.Get<int>("retries");
  client.retryAll = table.Get<bool>("retryAll");
}

void ReadCityUnlock(ManagerScript& hub, const JSONObject& table) {
  for (const std::string& tier : table.Names()) {
    hub.tables->cityUnlockProgressionGeneralInfo[tier].rewards = ReadRows<ProgressionRoadReward>(table, tier);
  }
}

void ReadSlots(ManagerScript& hub, const JSONObject& table) {
  for (int slot = 5; slot <= 8; ++slot)
    hub.tables->swatchSlotCosts[slot] = table.Get<int>("slot_" + std::to_string(slot));
  hub.tables->resetSwatchSlotCost = table.Get<int>("resetColorSlot");
  hub.tables->maxSwatchSlots = table.Get<int>("maxSlots");
  hub.tables->maxRoomSwatchSlots = table.Get<int>("maxRoomSlots");
}

void ReadBlitz(ManagerScript& hub, const JSONObject& table) {
  hub.tables->elbowGreaseCostModifier = table.Get<float>("elbowGreaseCostModifier");
  hub.tables->timeCostModifier = table.Get<float>("timeCostModifier");
  hub.tables->heartsCost = table.Get<int>("heartsCost");
}

void ReadWorkers(ManagerScript& hub, const JSONObject& table) {
  hub.tables->workerPrice.assign(table.Count(), 0);
  for (size_t i = 0; i < hub.tables->workerPrice.size(); ++i) {
    hub.tables->workerPrice[i] = table.Get<int>("Worker_" + std::to_string(i + 1));
  }
  hub.tables->workerPriceComplete = true;
}

struct TitleTable {
  const char* key;
  void (*read)(ManagerScript&, const JSONObject&);
  bool isRequired = true;
};

// The game can't go on without a required one. Those that only others read are looked for, too.
const TitleTable kTables[] = {
    {"MoneyTrees", ReadMoneyTrees},
    {"HeartsPackages", [](auto& hub, const auto& table) { hub.tables->heartsPackages = ReadNumbers(table); }},
    {"BundlesPackages", ReadBundlesPackages},
    {"Share", ReadShare},
    {"Levelexp", ReadLevelExp},
    {"ProgressionTable", ReadProgression},
    {"Achievements",
     [](auto& hub, const auto& table) { hub.achievementManager->InitializeTableAchievement(table); }},
    {"RenovationTimers", ReadRenovationTimers},
    {"NetworkConfig", ReadNetworkConfig, false},
    {"CityUnlockProgression", ReadCityUnlock},
    {"MissionCityMultiplier",
     [](auto& hub, const auto& table) {
       hub.missionManager->missionCityMultipliers =
           ReadRows<MissionCityMultiplierRow>(table, "MissionCityMultiplier");
     }},
    {"CityUnlockDialog",
     [](auto& hub, const auto& table) {
       for (const Dialog& dialog : ReadRows<Dialog>(table, "CityUnlockDialog")) {
         hub.tables->cityUnlockDialogs.emplace_back(dialog.id, dialog);
       }
     }},
    {"CityOfferIncreaseRateMap",
     [](auto& hub, const auto& table) {
       hub.tables->cityOfferIncreaseRateMap =
           table.template Get<std::vector<float>>("CityOfferIncreaseRateMap");
     }},
    {"StoreData",
     [](auto& hub, const auto& table) { hub.storeOfferManager->SetupStoreDataFromTitleData(table); }},
    {"VoteData", [](auto& hub, const auto& table) { hub.votingManager->SetupTitleData(table); }},
    {"GuildData", [](auto& hub, const auto& table) { hub.guildManager->SetupTitleData(table); }},
    {"MiniGameData", [](auto& hub, const auto& table) { hub.miniGamesManager->SetupTitleData(table); }},
    {"AmazonData", [](auto& hub, const auto& table) { hub.primeManager->SetupTitleData(table); }},
    {"SlotData", ReadSlots},
    {"ThreeStarBlitzValues", ReadBlitz},
    {"TasteMakerRank", [](auto& hub, const auto& table) { hub.reputationManager->Initialize(table); }},
    {"FontData",
     [](auto&, const auto& table) {
       if (auto* fonts = FallbackFontManager::S()) fonts->SetupTitleData(table);
     }},
    {"PowerUpStats", [](auto& hub, const auto& table) { hub.powerUpManager->SetupPowerUpStats(table); }},
    {"SpecialEvents", [](auto& hub, const auto& table) { hub.eventManager->SetupTitleData(table); }},
    {"OfferData", [](auto& hub, const auto& table) { hub.offerManager->SetupTitleData(table); }},
    {"SkillProgressionColorUnlock",
     [](auto& hub, const auto& table) { hub.renovationManager->ParseTitleDataJSON(table); }},
    {"persistentDailyMissions",
     [](auto& hub, const auto& table) { hub.persistentDailyMissionManager->ParseTitleDataJSON(table); }},
    {"Workers", ReadWorkers},
    {"TimersModifier", nullptr},
    {"OverrideTimers", nullptr},
    {"CurrentAppVersion", nullptr},
    {"CurrentVersion", nullptr},
    {"AdsRushTime", nullptr},
    {"DailyGifts", nullptr},
    {"ProblemAreasScaling", nullptr},
    {"MainMissions", [](auto& hub, const auto& table) { hub.missionManager->SetMainTable(table); }},
    {"BonusMissions", [](auto& hub, const auto& table) { hub.missionManager->SetDailyTable(table); }},
    {"WeeklyMissions", [](auto& hub, const auto& table) { hub.missionManager->SetWeeklyTable(table); }},
    {"LoginBonus", [](auto& hub, const auto& table) { hub.loginBonusManager->SetupTitleData(table); }, false},
    {"RavurerData", [](auto& hub, const auto& table) { hub.ravurerManager->SetupTitleData(table); }, false},
};

}  // namespace

JSONObject TitleTables::ReadTitleData(const std::string& key) const {
  auto entry = titleData.find(key);
  if (entry == titleData.end()) throw std::out_of_range("the server has no table " + key);
  return JSONObject::Parse(entry->second);
}

std::string TitleTables::ReadTitleDataText(const std::string& key) const {
  auto entry = titleData.find(key);
  return entry == titleData.end() ? "" : entry->second;
}

void TitleTables::Setup(ManagerScript& hub) {
  for (const TitleTable& table : kTables) {
    bool isThere = titleData.contains(table.key);
    if (!isThere && table.isRequired)
      throw std::out_of_range(std::string("the server has no table ") + table.key);
    if (isThere && table.read) table.read(hub, ReadTitleData(table.key));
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
