/*
 * Follows the online status of the squad's members through the realtime database. The squad's
 * events add or drop a handler for a player code; what the handler brings is stored in players and
 * passed on as OnlineStatusChanged. A code is in followed_ as soon as it has a handler, but in
 * players only once a status has arrived. The questions about a player are answered from what is
 * stored, without waiting for the database.
 */
#include "squads/PlayerStatusManager.h"
#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "squads/Squad.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {
namespace {

using GuildEvents = Squad::GuildEvents;

// Handlers are added and removed by this path, so both sides must build it in the same way.
std::string PathOf(const std::string& playerCode) {
  return fmt::format("players/{}/onlineStatus", playerCode);
}

}  // namespace

void PlayerStatusManager::OnEnable() {
  Squad& squads = PlayerSquad();
  auto& members = squads.GuildMemberEventSystem;
  squads.GuildEventSystem.StartListening(GuildEvents::LeavingGuild, this,
                                         &PlayerStatusManager::RemoveAllPlayerStatusListeners);
  members.StartListening(GuildEvents::MemberAdded, this, &PlayerStatusManager::OnGuildMemberAdded);
  members.StartListening(GuildEvents::MemberRemoved, this, &PlayerStatusManager::OnGuildMemberRemoved);
  members.StartListening(GuildEvents::MemberBanned, this, &PlayerStatusManager::OnGuildMemberRemoved);
}

void PlayerStatusManager::OnDisable() {
  // The handlers hold a bare pointer to this object, so they go first, even when the game no
  // longer runs and the squad's event systems are left alone.
  RemoveAllPlayerStatusListeners();
  if (!GameRuns()) return;
  Squad& squads = PlayerSquad();
  auto& members = squads.GuildMemberEventSystem;
  squads.GuildEventSystem.StopListening(GuildEvents::LeavingGuild, this,
                                        &PlayerStatusManager::RemoveAllPlayerStatusListeners);
  members.StopListening(GuildEvents::MemberAdded, this, &PlayerStatusManager::OnGuildMemberAdded);
  members.StopListening(GuildEvents::MemberRemoved, this, &PlayerStatusManager::OnGuildMemberRemoved);
  members.StopListening(GuildEvents::MemberBanned, this, &PlayerStatusManager::OnGuildMemberRemoved);
}

void PlayerStatusManager::OnGuildMemberAdded(const GuildMemberData& member) {
  AddPlayerStatusListener(member.playerCode);
}

void PlayerStatusManager::OnGuildMemberRemoved(const GuildMemberData& member) {
  RemovePlayerStatusListener(member.playerCode);
}

void PlayerStatusManager::AddPlayerStatusListener(const std::string& playerCode) {
  // A second MemberAdded for the same code finds it in the set and adds no second handler. An
  // empty code would lead to a path without a player.
  if (playerCode.empty() || !followed_.insert(playerCode).second) return;
  // The code is captured as a copy, because the caller's string may be gone when a status arrives.
  RealtimeDBManager::AddValueChangedHandler(PathOf(playerCode), [this, playerCode](const JSONObject& status) {
    // News without an object of that name is ignored, and the last known status stands.
    if (status.IsObject("onlineStatus")) SetPlayerStatus(playerCode, status.Object("onlineStatus"));
  });
}

void PlayerStatusManager::SetPlayerStatus(const std::string& playerCode, const JSONObject& playerStatus) {
  auto status = ReadRecord<PlayerStatus>(playerStatus);
  // The record read from the database doesn't list the code, so it is filled in before the status
  // is stored and sent to listeners.
  status.playerCode = playerCode;
  players[playerCode] = status;
  PlayerStatusEventSystem.TriggerEvent(StatusEvent::OnlineStatusChanged, status);
}

void PlayerStatusManager::RemovePlayerStatusListener(const std::string& playerCode) {
  // Only a followed code has handlers to remove; the stored status goes in either case.
  if (followed_.erase(playerCode) > 0) RealtimeDBManager::RemoveAllHandlers(PathOf(playerCode));
  players.erase(playerCode);
}

void PlayerStatusManager::RemoveAllPlayerStatusListeners() {
  // The set still has to name the paths here, so it is cleared after the loop.
  for (const std::string& playerCode : followed_) RealtimeDBManager::RemoveAllHandlers(PathOf(playerCode));
  followed_.clear();
  players.clear();
}

bool PlayerStatusManager::IsOnline(const std::string& playerCode) const {
  const auto status = players.find(playerCode);
  // The player himself counts as online whatever is stored about him. Someone without a stored
  // status counts as offline.
  return playerCode == PlayerCode() || (status != players.end() && status->second.isActive);
}

void PlayerStatusManager::SetPlayerStatusText(const std::string& playerCode, CMTextUIHelper& target) const {
  using enum CMTextUIHelper::ColorType;
  if (IsOnline(playerCode)) return target.SetTextAndColor(GameText("statusOnline_detail"), LightGreenText);
  std::string text = GameText("statusOffline_detail");
  const auto status = players.find(playerCode);
  if (status != players.end() && status->second.lastOnline > 0) {  // he may never have been
    // With the clock at 1000 and a stored time of 1200, 1000 is shown, so that nobody was last
    // online in the future.
    const uint64_t last =
        std::min(status->second.lastOnline, GameClock::Now());  // the server's clock may be ahead
    text = GameText("statusLastOnline_header") + "\n" + GameUtility::FormatTimeRelativeSimple(last);
  }
  target.SetTextAndColor(text, BrownBlackText);
}

}  // namespace casmora
