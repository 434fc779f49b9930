/*
 * Keeps the player's skills, staging props, sales and house level, and derives from them the
 * contractors and the elbow grease rates. Login data and server answers go through SetSkill and
 * SetStagingProp, which store a row and then tell the listeners. SetLevel works out the level from
 * the sales, then adds contractors and sets the yield by the matching progression row. The
 * functions at the end give other code direct references to this shared state.
 */
#include "renovation/ProfileManager.h"

#include <cmath>

#include "core/Engine.h"
#include "core/GamePhase.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/ProgressionTables.h"
#include "data/SkillColor.h"
#include "engine/base/Numbers.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Abilities.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "progression/AchievementManager.h"
#include "renovation/SkillProgress.h"
#include "ui/hud/Hud.h"
#include "world/HouseMarket.h"

namespace casmora {
namespace {

constexpr std::array<std::string_view, 3> kTier2Staging = {"SCL03", "SCO03", "SNE02"};
constexpr std::array<std::string_view, 3> kTier3Staging = {"SCL04", "SCO04", "SNE03"};
constexpr std::array<const char*, 7> kCityAchievements = {"CITY0", "CITY1", "CITY2", "CITY3",
                                                          "CITY4", "CITY5", "CITY6"};
constexpr float kSecondsAnHour = 3600;
constexpr int kNeighborhoodsACity = 3;

bool Contains(const auto& list, const auto& value) {
  return std::ranges::find(list, value) != list.end();
}

// Each contractor doubles what the market yields, up to a number; from there on it grows slowly.
float CollectionMultiplier(int workers, int valueChange) {
  // With valueChange 4, one to three contractors give 1, 2 and 4; the fourth makes it 4 * 1.15 =
  // 4.6 and the fifth 5.29.
  if (workers < valueChange) return std::pow(2.0f, static_cast<float>(workers - 1));
  return std::pow(2.0f, static_cast<float>(valueChange - 2)) *
         std::pow(1.15f, static_cast<float>(workers - valueChange + 1));
}

}  // namespace

struct ProfileManager::Running {
  int highestSkillTierUnlocked = 0;
};

ProfileManager::ProfileManager() : running_(std::make_unique<Running>()) {}
// Defined here, where Running is complete, as the unique_ptr needs that to delete it.
ProfileManager::~ProfileManager() = default;

bool ProfileManager::SetupSkillTree(const JSONObject& section) {
  // A row that can't be read ends the loop below; those read before it stay in the tree, and their
  // events have been sent.
  skillTree.clear();
  unlockedRoomTypes.clear();
  try {
    for (const std::string& name : section.Names())
      SetSkill(name, ReadRecord<SkillTreeRow>(section.Object(name)));
  } catch (const std::exception& error) {
    log::Error("Skill tree retrieved was corrupted!\n{}", error.what());
    return false;
  }
  return true;
}

bool ProfileManager::SetupStagingProps(const JSONObject& section) {
  stagingProps.clear();
  try {
    for (const std::string& name : section.Names()) {
      SetStagingProp(name, ReadRecord<SkillTreeLevelInfoItem>(section.Object(name)));
    }
  } catch (const std::exception& error) {
    log::Error("Staging props retrieved was corrupted!\n{}", error.what());
    return false;
  }
  return true;
}

void ProfileManager::SetSkill(const std::string& key, const SkillTreeRow& row) {
  CheckAndUpdateHighestSkillTierUnlocked(key);
  for (const auto& [room, info] : row.skillTreeRoomInfo) unlockedRoomTypes.insert(room);
  skillTree[key] = row;
  // Sent after the row is stored, so that a listener who looks it up finds the new one.
  SkillTreeEventSystem.TriggerEvent(ProfileEvent::SkillUpdated, key);
}

void ProfileManager::SetStagingProp(const std::string& key, const SkillTreeLevelInfoItem& prop) {
  // Ids are kept in lower case, so look-ups in stagingProps must use that too.
  std::string id = ToLower(key);
  stagingProps[id] = prop;
  SkillTreeEventSystem.TriggerEvent(ProfileEvent::StagingPropUpdated, id);
}

bool ProfileManager::UpdateSkills(const JSONObject& answer, int newColorIndex) {
  bool hasSkills = answer.Has("updatedSkills"), hasProps = answer.Has("updatedStagingProps");
  if (hasSkills) {
    JSONObject skills = answer.Object("updatedSkills");
    for (const std::string& name : skills.Names())
      SetSkill(name, ReadRecord<SkillTreeRow>(skills.Object(name)));
  }
  if (hasProps) {
    JSONObject props = answer.Object("updatedStagingProps");
    for (const std::string& name : props.Names()) {
      auto prop = ReadRecord<SkillTreeLevelInfoItem>(props.Object(name));
      SetStagingProp(name, prop);
      // The colour goes only to a prop whose row lists it as new; one answer may bring several
      // such props.
      if (newColorIndex < 0 || !Contains(prop.newColors, newColorIndex)) continue;
      auto color = std::make_shared<SkillColor>(SkillColor::OfItem(name, newColorIndex));
      The<Account>().newSkillColors.AddNewSkillColor(color);
    }
  }
  return hasSkills || hasProps;
}

int ProfileManager::CheckAndUpdateHighestSkillTierUnlocked(const std::string& skill) {
  // Tier 3 is taken as the top, so nothing is compared. What is returned is the tier of this
  // skill, which may be lower than the highest so far.
  if (Contains(kTier3Staging, skill)) return running_->highestSkillTierUnlocked = 3;
  int tier = 1;
  if (Contains(kTier2Staging, skill)) {
    tier = 2;
  } else {
    const auto& abilities = Abilities();
    // The ability named after the skill plus 001 tells the tier; without one it stays 1.
    auto ability = abilities.find(skill + "001");
    if (ability != abilities.end()) tier = ability->second.tier;
  }
  running_->highestSkillTierUnlocked = std::max(running_->highestSkillTierUnlocked, tier);
  return tier;
}

int ProfileManager::HighestSkillTierUnlocked() const {
  return running_->highestSkillTierUnlocked;
}

void ProfileManager::UpdateHighestSkillTierUnlocked() {
  for (const auto& [skill, row] : skillTree) {
    if (CheckAndUpdateHighestSkillTierUnlocked(skill) == 3) return;
  }
}

void ProfileManager::SetLevel() {
  if (tableProgression.empty()) return;
  // The level must be settled before the progression row is looked up below. While the game is
  // starting, the sales are left alone.
  if (!The<GamePhase>().starting) DeriveLevelFromSales();
  for (const char* city : kCityAchievements) The<AchievementManager>().CheckAchievements(city);

  const ProgressionRow& row = PlayerProgress::CurrentProgressionRow();
  int workers = PlayerProgress::GetTotalWorkersCount();
  AddContractors(workers, row);
  SetElbowGrease(workers, row);
}

void ProfileManager::OpenNextCity() {
  // With no sales left, DeriveLevelFromSales finds no level and keeps the one raised here.
  soldList.clear();
  ++profile.houseLvl;
  auto houses = PlayerHouses().Houses();
  if (static_cast<int>(houses.size()) <= profile.houseLvl) houses.push_back(HouseDataInstance::New());
  PlayerHouses().SetHouses(std::move(houses));
  SetLevel();
  // Comes after SetLevel, which sets the new maximum that is filled up to here.
  Balances::Set(Currency::Sweat, Balances::MaxSweat());
}

// The latest sale tells the city; what was sold in earlier ones no longer counts.
void ProfileManager::DeriveLevelFromSales() {
  int latest = 0;
  for (const Vector2& sale : soldList) latest = std::max(latest, static_cast<int>(sale.x));
  // Neighbourhoods count from 1, three to a city: a latest sale in 5 gives FloorDivide(4, 3) = 1,
  // and sales in 1 to 3 are removed. No sales give -1, which leaves the house level unchanged.
  int level = FloorDivide(latest - 1, kNeighborhoodsACity);
  auto removed = std::erase_if(soldList, [&](const Vector2& sale) {
    return sale.x <= static_cast<float>(level * kNeighborhoodsACity);
  });
  if (removed > 0) log::Warning("Sold list contains old data, removed {} elements", removed);
  if (level >= 0) profile.houseLvl = level;
}

void ProfileManager::AddContractors(int workers, const ProgressionRow& row) {
  // Contractors are added but never taken away, even when the row asks for fewer.
  if (workers >= row.workers) return;
  if (HousePtr house = Place::PresentHouse()) {
    for (int i = workers; i < row.workers; ++i)
      house->workers.push_back(std::make_shared<RenovationInProgress>());
  }
  Hud::UpdateDisplayWorkers();
  if (SceneLoader::ActiveScene() == "Neighborhood") RefreshOpenHouses();
}

void ProfileManager::SetElbowGrease(int workers, const ProgressionRow& row) {
  // The row's cap is an hour's yield at a multiplier of 1; here it is brought down to one refresh
  // period.
  The<ElbowGreaseMarket>().collectionRate =
      CollectionMultiplier(workers, The<TitleTables>().workerValueChange) * static_cast<float>(row.cap) /
      kSecondsAnHour * ElbowGreaseMarket::REFRESH_COLLECTION_TIME_10S;
  The<ElbowGreaseMarket>().collectionCap = row.cap;
  The<ElbowGreaseMarket>().currencySoftCap = static_cast<int>(
      RoundHalfEven(The<ElbowGreaseMarket>().collectionRate * kSecondsAnHour * row.collectionTime));
  Balances::SetMaxSweat(row.storageMax);
}

Profile& PlayerProfile() {
  return The<ProfileManager>().profile;
}
std::map<std::string, SkillTreeRow>& PlayerSkills() {
  return The<ProfileManager>().skillTree;
}
std::map<std::string, SkillTreeLevelInfoItem>& PlayerStagingProps() {
  return The<ProfileManager>().stagingProps;
}
std::vector<Vector2>& SoldHouses() {
  return The<ProfileManager>().soldList;
}
const std::vector<LevelExpRow>& StagingLevels() {
  return The<ProfileManager>().tableLevelExpStaging;
}

}  // namespace casmora
