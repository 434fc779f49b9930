/*
 * Turns a board's JSON into the list of squads, in the order given, and finds the player's own
 * place in it.
 */
#include "squads/GuildGlobalLeaderboard.h"
#include "core/Engine.h"
#include "core/The.h"
#include "squads/Squad.h"

namespace casmora {

GuildGlobalLeaderboard GuildGlobalLeaderboard::Read(const JSONObject& board) {
  try {
    GuildGlobalLeaderboard read;
    for (const JSONObject& entry : board.Objects("leaderboard"))
      read.leaderboard.push_back(ReadRecord<GuildGlobalLeaderboardEntry>(entry));
    // Reading an entry has copied its guildId into playerId, so the squad's id finds its row; if
    // it isn't listed, guildIndex stays -1.
    auto own =
        std::ranges::find(read.leaderboard, PlayerSquad().currentGuild.guildId, &LeaderboardEntry::playerId);
    if (own != read.leaderboard.end()) read.guildIndex = static_cast<int>(own - read.leaderboard.begin());
    return read;
  } catch (const std::exception& error) {
    log::Error("Caught exception constructing LeaderboardEntry from JSON: {}", error.what());
    return {};
  }
}

}  // namespace casmora
