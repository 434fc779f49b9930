#include "squads/GuildData.h"

#include "data/Record.h"

namespace casmora {
namespace {

template <typename Entry>
std::map<std::string, Entry> ReadAll(const JSONObject& entries) {
  std::map<std::string, Entry> all;
  for (const std::string& key : entries.Names()) all[key] = ReadRecord<Entry>(entries.Object(key));
  return all;
}

std::map<std::string, GuildMemberData> ReadMembers(const JSONObject& entries) {
  auto members = ReadAll<GuildMemberData>(entries);
  for (auto& [code, member] : members) member.playerCode = code;
  return members;
}

}  // namespace

GuildData GuildData::Read(const JSONObject& guildData) {
  JSONObject settings = guildData.Object("settings"),
             season = guildData.Object("seasonInfo").Object("currentSeason");
  return {.guildId = settings.Text("guildId"),
          .guildName = settings.Text("guildName"),
          .isDisbanded = settings.Get<bool>("isDisbanded"),
          .level = settings.Get<int>("level"),
          .capital = settings.Get<int64_t>("capital"),
          .members = ReadMembers(guildData.Object("members")),
          .removedMembers = ReadMembers(guildData.Object("removedMembers")),
          .eventGroups = ReadAll<GuildEventGroupData>(guildData.Object("eventGroups")),
          .currentSeasonStartTime = season.Get<uint64_t>("startTime"),
          .currentSeasonEndTime = season.Get<uint64_t>("endTime")};
}

}  // namespace casmora
