#include "squadui/GuildMemberTabScript.h"

#include "backend/LoginManager.h"
#include "core/GameClock.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "hub/AssetManager.h"
#include "hub/PlayerRecords.h"
#include "squads/GuildManager.h"
#include "squads/PlayerStatusManager.h"
#include "squadui/GuildCard.h"
#include "ui/DialogManager.h"

namespace casmora {

DESCRIBE(GuildMemberTabScript) {
  Field("button", &GuildMemberTabScript::button);
  Field("statusText", &GuildMemberTabScript::statusText);
  Field("pairedIndicator", &GuildMemberTabScript::pairedIndicator);
  Field("demotionNotification", &GuildMemberTabScript::demotionNotification);
  Action("OnDemotionNotificationTapped", &GuildMemberTabScript::OnDemotionNotificationTapped);
}

namespace {

using enum ImageColorHelper::ImageColor;

const GuildManager& Squads() {
  return The<GuildManager>();
}

}  // namespace

std::string TitleOf(GuildMemberData::RoleType role) {
  return GameTextManager::GetTextStatic(fmt::format("guildTitle{}_header", ToTitle(EnumName(role))),
                                        "MEMBER");
}

const GuildMemberData* EventPartner() {
  const GuildEventGroupData* group = Squads().PlayersEventGroup();
  if (!group) return nullptr;
  auto isPartner = [](const std::string& code) { return code != LoginManager::S()->PlayerCode(); };
  const auto partner = std::ranges::find_if(group->groupMembers, isPartner);
  return partner == group->groupMembers.end() ? nullptr : Squads().TryGetMemberData(*partner);
}

void GuildMemberTabScript::Setup(const GuildMemberData& member, int ranking) {
  guildMemberData_ = member;
  LeaderboardTabScript::Setup({member.playerCode, member.username, member.avatarName},
                              EventType::cloutLadderEvent, ranking);
  SetPoints(member.reputationPoints);
  UpdateOnlineStatus();
  UpdateEventGroup();
  UpdateDemotionNotification();
}

void GuildMemberTabScript::SetupLayout(const LeaderboardEntry& entry) {
  const PlayerFacts& player = ThisPlayer();
  const bool isPlayer = entry.playerId == LoginManager::S()->PlayerCode();
  const std::string& name = isPlayer ? player.userName : entry.username;
  usernameText->SetText(InLabel(name));
  playerAvatar->SetAvatar(isPlayer ? player.avatarName : entry.avatarName);
  backgroundColor->SetImageColor(isPlayer ? COLOR_COLLECT : COLOR_F5F5F5);
}

// In place of a position there is what he is in the squad.
void GuildMemberTabScript::SetRanking(int) {
  static constexpr const char* kBadges[] = {"bronze", "silver", "gold"};  // by role
  rankingText->SetText(TitleOf(guildMemberData_.role));
  const auto& pictures = The<AssetManager>().images;
  const auto badge = pictures.find(kBadges[static_cast<size_t>(guildMemberData_.role)]);
  if (badge != pictures.end()) rankingImage->SetSprite(badge->second);
  rankingImage->SetColor(Color::White());
}

void GuildMemberTabScript::SetSelected(bool selected) {
  const bool isPlayer = guildMemberData_.playerCode == LoginManager::S()->PlayerCode();
  backgroundColor->SetImageColor(selected ? COLOR_GOLD : isPlayer ? COLOR_COLLECT : COLOR_F5F5F5);
}

bool GuildMemberTabScript::IsOfOwnSquad() const {
  return Squads().currentGuild.members.contains(guildMemberData_.playerCode);
}

void GuildMemberTabScript::UpdateOnlineStatus() {
  statusText->SetActive(IsOfOwnSquad());
  if (IsOfOwnSquad())
    The<PlayerStatusManager>().SetPlayerStatusText(guildMemberData_.playerCode, *statusText);
}

void GuildMemberTabScript::UpdateEventGroup() {
  const GuildMemberData* member = Squads().TryGetMemberData(guildMemberData_.playerCode);
  const auto& groups = Squads().currentGuild.eventGroups;
  const auto group = member ? groups.find(member->groupId) : groups.end();
  pairedIndicator->SetActive(Squads().Player() && group != groups.end() &&
                             group->second.groupMembers.size() > 1);
}

void GuildMemberTabScript::UpdateDemotionNotification() {
  demotionNotification->SetActive(guildMemberData_.role == GuildMemberData::RoleType::owner &&
                                  IsOfOwnSquad() &&
                                  The<GameClock>().currentTime < Squads().currentGuild.demotionTime);
}

void GuildMemberTabScript::OnDemotionNotificationTapped() {
  DialogManager::S()->CreateGenericDialog(GameText("guildLeaderInactive_header"),
                                          GameText("guildLeaderInactive_body"));
}

}  // namespace casmora
