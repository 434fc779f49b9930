/*
 * Builds a squad's data from the server's JSON and applies later changes to parts of it. Read
 * creates the whole, using the same update methods that can replace the settings or the season
 * alone. The limits for members and capital aren't stored here but looked up in the squad's level
 * table.
 */
#include "squads/GuildData.h"
#include "backend/SignedIn.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "data/Record.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "renovation/ReputationManager.h"
#include "squads/Squad.h"

namespace casmora {
namespace {

// Each name in the object becomes the key of its record in the map.
template <typename Entry>
std::map<std::string, Entry> ReadAll(const JSONObject& entries) {
  std::map<std::string, Entry> all;
  for (const std::string& key : entries.Names()) all[key] = ReadRecord<Entry>(entries.Object(key));
  return all;
}

std::map<std::string, GuildMemberData> ReadMembers(const JSONObject& entries) {
  auto members = ReadAll<GuildMemberData>(entries);
  // A member's code is the key of his entry, so it is copied into the record after reading.
  for (auto& [code, member] : members) member.playerCode = code;
  return members;
}

const Squad& Squads() {
  return PlayerSquad();
}

}  // namespace

// Describes the player from his local data instead of a squad's entry. Fields not set here keep
// their defaults.
GuildMemberData GuildMemberData::GetFakePlayerMemberData() {
  GuildMemberData player;
  player.playerCode = PlayerCode();
  player.username = ThisPlayer().userName;
  player.avatarName = ThisPlayer().avatarName;
  player.houseLvl = PlayerProgress::HouseLvl();
  player.reputationPoints = The<ReputationManager>().CurrentReputation();
  return player;
}

std::optional<GuildData> GuildData::Read(const JSONObject& guildData) {
  // A failure anywhere gives up the whole squad, so that a caller gets either complete data or
  // nullopt, never a half-filled one.
  try {
    GuildData guild;
    guild.UpdateGuildSettings(guildData.Object("settings"));
    guild.members = ReadMembers(guildData.Object("members"));
    guild.removedMembers = ReadMembers(guildData.Object("removedMembers"));
    guild.eventGroups = ReadAll<GuildEventGroupData>(guildData.Object("eventGroups"));
    guild.banned = guildData.Get<std::vector<std::string>>("banned");
    guild.UpdateSeasonInfo(guildData.Object("seasonInfo"));
    guild.UpdateDemotionInfo(guildData.Object("demotionInfo"));
    return guild;
  } catch (const std::exception& error) {
    log::Error("Caught exception parsing GuildData ({}): {}", guildData.Object("settings").Text("guildId"),
               error.what());
    return std::nullopt;
  }
}

void GuildData::UpdateGuildSettings(const JSONObject& settings) {
  // Assigns only the base part, so members, groups and season remain as they are.
  static_cast<GuildSettings&>(*this) = ReadRecord<GuildSettings>(settings);
}

bool GuildData::ChangeSetting(const std::string& key, const JSONValue& value) {
  if (key == "recruitmentType") {
    // A name that can't be parsed keeps the old type. The result is still true, because the key is
    // known.
    recruitmentType = ParseEnum<RecruitmentType>(value.As<std::string>(), true).value_or(recruitmentType);
    return true;
  }
  // Any other setting is changed by way of JSON: the settings are written out, one key is
  // replaced, and all are read back. A key that isn't among them changes nothing and returns
  // false.
  JSONObject settings = WriteRecord<GuildSettings>(*this);
  if (!settings.Has(key)) return false;
  settings.Set(key, value);
  UpdateGuildSettings(settings);
  return true;
}

void GuildData::UpdateSeasonInfo(const JSONObject& seasonInfo) {
  // Of the previous season only the division and the total points are kept.
  JSONObject current = seasonInfo.Object("currentSeason"), previous = seasonInfo.Object("previousSeason");
  currentSeasonDivisionId = current.Text("divisionId");
  currentSeasonStartTime = current.Get<uint64_t>("startTime");
  currentSeasonEndTime = current.Get<uint64_t>("endTime");
  previousSeasonDivisionId = previous.Text("divisionId");
  previousSeasonTotalReputationPoints = previous.Get<int64_t>("totalReputationPoints");
}

int GuildData::MaxMemberCount() const {
  // The table counts from zero: a squad of level 3 finds its own row at 2, and the next level's at
  // 3, which CapitalThresholdNextLevel reads.
  return Squads().GetGuildLevelData(level - 1).maxMemberCount;
}

int64_t GuildData::CapitalThresholdNextLevel() const {
  return Squads().GetGuildLevelData(level).capitalThreshold;
}

}  // namespace casmora
