// The designers' tables that come with the login, and questions about them.
#include <limits>

#include "backend/CMServerClient.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "hub/AssetManager.h"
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
#include "tools/FileManager.h"
#include "ui/FallbackFontManager.h"
#include "world/HouseManager.h"

namespace casmora {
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
  if (auto interval = table.Get<uint64_t>("coolDownInterval")) hub.rolloverCoolDownInterval = interval;
  hub.quillonTreeRewards = ReadNumbers(table.Object("rewards"));
}

void ReadBundlesPackages(ManagerScript& hub, const JSONObject& table) {
  for (const std::string& id : table.Names()) hub.bundlePackages[id] = ReadRows<RewardTitleData>(table, id);
}

void ReadShare(ManagerScript& hub, const JSONObject& table) {
  for (const char* name : {"subject", "title", "link"}) hub.SharingData[name] = table.Text(name);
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
    hub.reqCMforNeighborhood[row.neighborhood] = row.housesNeeded;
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
    hub.cityUnlockProgressionGeneralInfo[tier].rewards = ReadRows<ProgressionRoadReward>(table, tier);
  }
}

void ReadSlots(ManagerScript& hub, const JSONObject& table) {
  for (int slot = 5; slot <= 8; ++slot)
    hub.swatchSlotCosts[slot] = table.Get<int>("slot_" + std::to_string(slot));
  hub.resetSwatchSlotCost = table.Get<int>("resetColorSlot");
  hub.maxSwatchSlots = table.Get<int>("maxSlots");
  hub.maxRoomSwatchSlots = table.Get<int>("maxRoomSlots");
}

void ReadBlitz(ManagerScript& hub, const JSONObject& table) {
  hub.elbowGreaseCostModifier = table.Get<float>("elbowGreaseCostModifier");
  hub.timeCostModifier = table.Get<float>("timeCostModifier");
  hub.heartsCost = table.Get<int>("heartsCost");
}

void ReadWorkers(ManagerScript& hub, const JSONObject& table) {
  hub.workerPrice.assign(table.Count(), 0);
  for (size_t i = 0; i < hub.workerPrice.size(); ++i) {
    hub.workerPrice[i] = table.Get<int>("Worker_" + std::to_string(i + 1));
  }
  hub.workerPriceComplete = true;
}

struct TitleTable {
  const char* key;
  void (*read)(ManagerScript&, const JSONObject&);
  bool isRequired = true;
};

// The game can't go on without a required one. Those that only others read are looked for, too.
const TitleTable kTables[] = {
    {"MoneyTrees", ReadMoneyTrees},
    {"HeartsPackages", [](auto& hub, const auto& table) { hub.heartsPackages = ReadNumbers(table); }},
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
         hub.cityUnlockDialogs.emplace_back(dialog.id, dialog);
       }
     }},
    {"CityOfferIncreaseRateMap",
     [](auto& hub, const auto& table) {
       hub.cityOfferIncreaseRateMap = table.template Get<std::vector<float>>("CityOfferIncreaseRateMap");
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
    {"MainMissions", nullptr},
    {"BonusMissions", nullptr},
    {"WeeklyMissions", nullptr},
    {"LoginBonus", [](auto& hub, const auto& table) { hub.loginBonusManager->SetupTitleData(table); }, false},
    {"RavurerData", [](auto& hub, const auto& table) { hub.ravurerManager->SetupTitleData(table); }, false},
};

}  // namespace

JSONObject ManagerScript::ReadTitleData(const std::string& key) const {
  auto entry = titleData.find(key);
  if (entry == titleData.end()) throw std::out_of_range("the server has no table " + key);
  return JSONObject::Parse(entry->second);
}

std::string ManagerScript::ReadTitleDataText(const std::string& key) const {
  auto entry = titleData.find(key);
  return entry == titleData.end() ? "" : entry->second;
}

void ManagerScript::SetupTitleData() {
  for (const TitleTable& table : kTables) {
    bool isThere = titleData.contains(table.key);
    if (!isThere && table.isRequired)
      throw std::out_of_range(std::string("the server has no table ") + table.key);
    if (isThere && table.read) table.read(*this, ReadTitleData(table.key));
  }
  OnboardingRenovationTimerModifier::SetupTitleData();
  // These are single values.
  instantAds = ToLower(ReadTitleDataText("InstantAds")) == "true";
  if (titleData.contains("MultipleHouseBoost"))
    multipleHouseBoost = WholeValue(titleData["MultipleHouseBoost"], 0.0f);
  if (titleData.contains("WorkerValueChange"))
    workerValueChange = WholeValue(titleData["WorkerValueChange"], 0);
}

std::vector<Dialog> ManagerScript::GetDialogs(std::string_view type) const {
  std::vector<Dialog> dialogs;
  for (const auto& [id, dialog] : cityUnlockDialogs) {
    if (id.find(type) != std::string::npos) dialogs.push_back(dialog);
  }
  return dialogs;
}

const std::vector<LevelExpRow>& ManagerScript::TableLevelExpOf(const Ability& ability) const {
  if (GameUtility::IsStaging(ability.id)) return profileManager->tableLevelExpStaging;
  return ability.tier == 3 ? profileManager->tableLevelExpTier3 : profileManager->tableLevelExp;
}

std::optional<int> ManagerScript::GetNextWorkerPrice() const {
  auto bought = storeOfferManager->purchasedItems.find("worker");
  if (bought == storeOfferManager->purchasedItems.end() || bought->second < 0) return std::nullopt;
  size_t next = static_cast<size_t>(bought->second);
  return next < workerPrice.size() ? std::optional(workerPrice[next]) : std::nullopt;
}

int ManagerScript::GetCurrentStagingItemCap() const {
  constexpr int kNoCap = std::numeric_limits<int>::max();
  const auto& levels = profileManager->tableLevelExpStaging;
  auto skill = profileManager->skillTree.find("STG00");
  if (skill == profileManager->skillTree.end() || !assetManager->abilities.contains("STG00000"))
    return kNoCap;
  // The last two levels have no cap.
  int level = skill->second.skillTreeGlobalInfo.currentLevel;
  bool isCapped = level >= 0 && level < static_cast<int>(levels.size()) - 2;
  return isCapped ? levels[static_cast<size_t>(level)].itemCap : kNoCap;
}

ProblemAreasScalingRow ManagerScript::GetProblemAreasScaling(int neighborhoodId) const {
  const auto& table = houseManager->tableProblemAreasScaling;
  if (auto row = table.find(neighborhoodId); row != table.end()) return row->second;
  for (auto row = table.rbegin(); row != table.rend() && row->first > 1; ++row) {
    auto neighborhood = assetManager->neighborhoods.find(row->first);
    bool isThisLevel =
        neighborhood != assetManager->neighborhoods.end() && neighborhood->second.level == NeighborhoodLvl();
    if (isThisLevel) return row->second;
  }
  auto first = table.find(1);
  return first == table.end() ? ProblemAreasScalingRow() : first->second;
}

// ---- Content

// A worn surface has materials of its own; without one it shows the usual.
MaterialPtr ManagerScript::GetMaterials(const std::string& name, bool dilapidated) const {
  if (Trim(name).empty()) return nullptr;
  if (dilapidated) {
    std::string base = Replace(name, "_Lut", ""), shorter = base.substr(0, base.size() - 1);
    for (const std::string& worn : {base + "_Dil", shorter + "_Dil", shorter + "a_Dil"}) {
      if (MaterialPtr material = assetManager->GetMaterials(worn)) return material;
    }
  }
  bool isLut = name.find("_Lut") != std::string::npos;
  return isLut ? assetManager->GetLutMaterial(name) : assetManager->GetMaterials(name);
}

// All numbered pieces of a staging set exist when its first does.
bool ManagerScript::FurnitureExists(const std::string& name) const {
  bool isStaging = name.find("Staging") != std::string::npos && name.size() > 2;
  auto number = isStaging ? ParseNumber<int>(std::string_view(name).substr(name.size() - 2)) : std::nullopt;
  if (number.value_or(0) == 0) return assetManager->FurnitureExists(name);
  return assetManager->FurnitureExists(name.substr(0, name.size() - 2) + "01");
}

const MetaDataRow* ManagerScript::FindMatchingMetaData(const std::string& skillName) const {
  constexpr size_t kSkillLength = 5;
  bool isStaging = GameUtility::IsStaging(skillName);
  for (const MetaDataRow& row : assetManager->metaDataTable.rows) {
    const std::string& needed = row.requiredUnlockedID;
    if (isStaging ? row.isStaging
                  : needed.size() >= kSkillLength && needed.substr(0, kSkillLength) == skillName) {
      return &row;
    }
  }
  return nullptr;
}

const MetaDataType* ManagerScript::GetDefaultCollection(const std::string& requiredAbilityID) const {
  for (const MetaDataType& type : assetManager->metaDataTypeTable.rows) {
    bool hasMaterials =
        !type.materialTypes.empty() && !(type.materialTypes.size() == 1 && type.materialTypes[0].empty());
    if (hasMaterials && std::ranges::find(type.requiredIDs, requiredAbilityID) != type.requiredIDs.end())
      return &type;
  }
  return nullptr;
}

const MetaDataType* ManagerScript::GetDefaultCollection(const MetaDataRow& row, const std::string& skillName,
                                                        int skillLevel) const {
  auto find = [&](int collection) {
    int skipped = 0;
    return assetManager->GetMetaDataType(row.metaTypeID, collection, RenovationType::Size::XLarge, skipped);
  };
  const MetaDataType* own = find(GameUtility::GetSkillCollectionNum(skillName, skillLevel));
  return own ? own : find(1);
}

std::shared_ptr<const Template> ManagerScript::Load(const std::string& templateName,
                                                    bool overwriteCurrentTemplate) {
  std::string text = GameUtility::InBuildTool()
                         ? FileManager::ReadJSON(FileManager::SAVE_TEMPLATE_FOLDER_PATH(), templateName)
                         : assetManager->GetTemplateText(templateName).value_or("");
  if (text.empty()) {
    log::Error("There is no house template {}", templateName);
    return nullptr;
  }
  if (overwriteCurrentTemplate) currentTemplate = templateName;
  JSONObject document = JSONObject::Parse(text);
  auto house = TryReadRecord<Template>(document.Object(templateName), "Template");
  return house ? std::make_shared<const Template>(std::move(*house)) : nullptr;
}

}  // namespace casmora
