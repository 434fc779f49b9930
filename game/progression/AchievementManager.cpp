#include "progression/AchievementManager.h"

#include <functional>
#include <optional>

#include "core/GameTextManager.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "hub/PlayerRecords.h"
#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

constexpr size_t kHead = 5;  // type and tier
constexpr size_t kType = 4;

// What the types count. Others earn nothing.
std::optional<uint64_t> CounterOf(std::string_view type) {
  const ManagerScript& hub = *ManagerScript::S();
  const Profile& profile = PlayerProfile();
  if (type == "OPNV") return profile.openHousesVisited;
  if (type == "HSLD") return profile.numHousesFlipped;
  if (type == "LANV") return profile.landmarksVisited.size();
  if (type == "COLL") return profile.lifeTimeSoft;
  if (type == "CITY" && hub.HouseLvl() < static_cast<int>(hub.assetManager->cities.size()))
    return hub.NeighborhoodLvl();
  return std::nullopt;
}

}  // namespace

void AchievementManager::InitializeTableAchievement(const JSONObject& table) {
  for (const std::string& id : table.Names()) {
    auto achievement = ReadRecord<Achievement>(table.Object(id));
    achievement.id = id;
    tableAchievement[id] = achievement;
  }
}

bool AchievementManager::CheckAchievements(const std::string& type, bool showPopup) {
  auto* hud = ManagerUIScript::S();
  if (!hud || !hud->isProfileLoaded) return false;
  const Achievement* next = NextOf(type);
  auto counter = CounterOf(std::string_view(type).substr(0, kType));
  if (!next || !counter || *counter < static_cast<uint64_t>(next->amount)) return false;

  if (showPopup) {
    hud->ShowFanfare(Assets::FindSprite("UI/Sprites/Store Icons/icon_heartDirty"), next->Name(),
                     GameTextManager::GetTextStatic("achievementRewardedHeader", "Achievement Rewarded!"));
  }
  achievements().push_back(next->id + kUnclaimed);
  hud->HideAchievementNotification(false);
  ManagerScript::S()->SaveAchievementsToCloud();
  return true;
}

std::vector<std::string>& AchievementManager::achievements() const {
  return PlayerProfile().achievements;
}

bool AchievementManager::HasUnclaimed() const {
  return std::ranges::any_of(achievements(), [](const std::string& id) { return id.ends_with(kUnclaimed); });
}

const Achievement* AchievementManager::NextOf(const std::string& type) const {
  int level = 1;
  for (const std::string& earned : achievements()) {
    if (earned.find(type) != std::string::npos && earned.size() > kHead) {
      level = ParseNumber<int>(std::string_view(earned).substr(kHead, 3)).value_or(0) + 1;
    }
  }
  auto next = tableAchievement.find(fmt::format("{}{:03}", type, level));
  return next == tableAchievement.end() ? nullptr : &next->second;
}

}  // namespace casmora
