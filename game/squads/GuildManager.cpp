#include "squads/GuildManager.h"

#include "backend/LoginManager.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "hub/ManagerScript.h"
#include "squads/SharedHouseManager.h"

namespace casmora {

void GuildManager::SetupTitleData(const JSONObject& guildData) {
  guildLevels.clear();
  for (const JSONObject& row : guildData.Objects("guildLevels"))
    guildLevels.push_back(ReadRecord<GuildLevelData>(row));
}

void GuildManager::Initialize(const JSONObject& userData) {
  JSONObject info = userData.Object("guildInfo");
  lastActivatedGuildWorkerTimestamp = info.Get<uint64_t>("lastActivatedGuildWorkerTimestamp");
  lastGuildCapitalInvestmentTimestamp = info.Get<uint64_t>("lastGuildCapitalInvestmentTimestamp");
  currentGuild = GuildData::Read(info.Object("guildData"));
  isInGuild = !currentGuild.guildId.empty() && !currentGuild.isDisbanded;
  GuildEventSystem.TriggerEvent(GuildEvents::SettingsChanged);
}

const GuildMemberData* GuildManager::FindMember(const std::string& playerCode) const {
  for (const auto* members : {&currentGuild.members, &currentGuild.removedMembers}) {
    if (auto member = members->find(playerCode); member != members->end()) return &member->second;
  }
  return nullptr;
}

const GuildEventGroupData* GuildManager::FindEventGroup() const {
  const GuildMemberData* player = FindMember(LoginManager::S()->PlayerCode());
  auto group = player ? currentGuild.eventGroups.find(player->groupId) : currentGuild.eventGroups.end();
  return group == currentGuild.eventGroups.end() ? nullptr : &group->second;
}

HousePtr GuildManager::GetSquadHouseDataInstance() const {
  if (!isInGuild || currentGuild.currentSeasonEndTime < The<ManagerScript>().currentTime) return nullptr;
  const GuildEventGroupData* group = FindEventGroup();
  const auto& houses = The<SharedHouseManager>().sharedHouses;
  auto house = group ? houses.find(group->houseUniqueId) : houses.end();
  return house == houses.end() ? nullptr : house->second;
}

GuildManager::GuildLevelData GuildManager::GetGuildLevelData(int level) const {
  int last = static_cast<int>(guildLevels.size()) - 1;
  return last < 0 ? GuildLevelData() : guildLevels[static_cast<size_t>(std::clamp(level, 0, last))];
}

}  // namespace casmora
