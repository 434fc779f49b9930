/*
 * Answers questions about the player's squad: its members, his event group and shared house, its
 * league and what that league gives. The lookups build on one another, from the player to his
 * group to the group's house, and give null where a link is missing. Pointers to members, groups
 * and constants lead into the squad's own tables, so they are good only while the entry stands.
 */
#include "squads/Squad.h"

#include "backend/SignedIn.h"
#include "core/GameClock.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "squads/SharedHouseManager.h"

namespace casmora {
namespace {

Squad::GuildLeague LeagueOf(const std::string& divisionId) {
  // An id that names no league counts as minor3.
  return ParseEnum<Squad::GuildLeague>(divisionId).value_or(Squad::GuildLeague::minor3);
}

}  // namespace

const GuildMemberData* Squad::TryGetMemberData(const std::string& playerCode) const {
  // Present members come first, so someone found in both tables is reported by his present entry.
  // Removed ones can still be looked up.
  for (const auto* members : {&currentGuild.members, &currentGuild.removedMembers}) {
    if (auto member = members->find(playerCode); member != members->end()) return &member->second;
  }
  return nullptr;
}

const GuildMemberData* Squad::Player() const {
  return isInGuild ? TryGetMemberData(PlayerCode()) : nullptr;
}

const GuildEventGroupData* Squad::PlayersEventGroup() const {
  const GuildMemberData* player = Player();
  // Using end() for a missing player lets the one comparison below cover both cases.
  auto group = player ? currentGuild.eventGroups.find(player->groupId) : currentGuild.eventGroups.end();
  return group == currentGuild.eventGroups.end() ? nullptr : &group->second;
}

// ---- Its house

HousePtr Squad::GetSquadHouseDataInstance() const {
  // Once the season is over there is no squad house, even if its data is still held.
  if (currentGuild.currentSeasonEndTime < GameClock::Now()) return nullptr;
  const GuildEventGroupData* group = PlayersEventGroup();
  const auto& houses = The<SharedHouseManager>().sharedHouses;
  auto house = group ? houses.find(group->houseUniqueId) : houses.end();
  return house == houses.end() ? nullptr : house->second;
}

// ---- Seasons

void Squad::MarkSeasonSeen() {
  // ShowSeasonEnd compares this stored time with the season's end and returns when they are equal,
  // so the same end isn't shown again.
  LocalPrefsUtil::SetULong(LocalPrefsType::STATE_GUILD_LEAGUE_SEASON_END_TIME,
                           currentGuild.currentSeasonEndTime);
  isNewSeason = false;
}

Squad::GuildLeague Squad::GetCurrentGuildLeague() const {
  return LeagueOf(currentGuild.currentSeasonDivisionId);
}

Squad::GuildLeague Squad::GetCurrentGuildPreviousSeasonLeague() const {
  return LeagueOf(currentGuild.previousSeasonDivisionId);
}

const GuildDivisionConstants* Squad::GetGuildDivisionConstants(GuildLeague guildLeague) const {
  auto found = guildDivisionConstants.find(guildLeague);
  return found == guildDivisionConstants.end() ? nullptr : &found->second;
}

const GuildDivisionConstants* Squad::GetCurrentGuildDivisionConstants() const {
  return GetGuildDivisionConstants(GetCurrentGuildLeague());
}

Squad::GuildLevelData Squad::GetGuildLevelData(int level) const {
  int last = static_cast<int>(guildLevels.size()) - 1;
  // With ten levels, 12 gives the last one at index 9 and -1 the first. An empty table gives
  // default data, since clamp needs an upper bound that isn't below the lower.
  return last < 0 ? GuildLevelData() : guildLevels[static_cast<size_t>(std::clamp(level, 0, last))];
}

}  // namespace casmora
