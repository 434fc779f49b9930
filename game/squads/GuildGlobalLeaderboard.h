#pragma once
#include <vector>

#include "data/Events.h"
#include "squads/GuildData.h"

namespace casmora {

// Its id, name and insignia also stand in the entry's general members.
struct GuildGlobalLeaderboardEntry : LeaderboardEntry {
  GuildData guild;

  template <typename Members>
  void List(Members& members) {
    guild.List(members);
    if constexpr (Members::reads) {
      playerId = guild.guildId;
      username = guild.guildName;
      avatarName = guild.guildInsigniaName;
    }
  }
};

// Squads in their order, best first.
struct GuildGlobalLeaderboard {
  std::vector<GuildGlobalLeaderboardEntry> leaderboard;
  int guildIndex = -1;  // the player's own

  static GuildGlobalLeaderboard Read(const JSONObject& board);  // empty when any entry can't be read
};

}  // namespace casmora
