/*
 * Fills one row of a member list from a copy of a member's record, and keeps the parts that change
 * while the row is on screen up to date. Setup stores the copy first, and the other methods take
 * the role and player code from it. What may have changed since, such as house groups, membership
 * and the time of demotion, is looked up in GuildManager at each update. The join button and the
 * demotion notice are decided together in ShowButton, which both of their update methods end in.
 */
#include "squadui/GuildMemberTabScript.h"

#include "backend/SignedIn.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/PlayerFacts.h"
#include "engine/assets/Assets.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "showcase/Showcase.h"
#include "squads/GuildManager.h"
#include "squads/PlayerStatusManager.h"
#include "squadui/GuildCard.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(GuildMemberTabScript) {
  Field("button", &GuildMemberTabScript::button);
  Field("roleBackground", &GuildMemberTabScript::roleBackground);
  Field("roleSign", &GuildMemberTabScript::roleSign);
  Field("roleSigns", &GuildMemberTabScript::roleSigns);
  Field("statusText", &GuildMemberTabScript::statusText).Optional();
  Field("onlineMark", &GuildMemberTabScript::onlineMark);
  Field("pairedIndicator", &GuildMemberTabScript::pairedIndicator);
  Field("demotionNotification", &GuildMemberTabScript::demotionNotification);
  Field("joinPartnerButton", &GuildMemberTabScript::joinPartnerButton);
  Action("OnGuildEventGroupButtonTapped", &GuildMemberTabScript::OnGuildEventGroupButtonTapped);
  Action("OnDemotionNotificationTapped", &GuildMemberTabScript::OnDemotionNotificationTapped);
}

namespace {

using enum ImageColorHelper::ImageColor;

GuildManager& Squads() {
  return The<GuildManager>();
}

}  // namespace

// The text's key is built from the enumerator's own name, so renaming a role also asks for a text
// under another key.
std::string TitleOf(GuildMemberData::RoleType role) {
  return GameText(fmt::format("guildTitle{}_header", ToTitle(EnumName(role))));
}

// The role's number is the index, so the colours stand in the order of the enumerators, and a new
// role needs an entry here.
ImageColorHelper::ImageColor ColorOf(GuildMemberData::RoleType role) {
  static constexpr ImageColorHelper::ImageColor kColors[] = {CITY_PROGRESS_BACKGROUND, COLOR_SECONDARY,
                                                             COLOR_CA595D};
  return kColors[static_cast<size_t>(role)];
}

// Takes the first code in the player's group that isn't his own. Null comes back without a group,
// while he is alone in it, and when the squad has no record for the code found.
const GuildMemberData* EventPartner() {
  const GuildEventGroupData* group = Squads().PlayersEventGroup();
  if (!group) return nullptr;
  auto isPartner = [](const std::string& code) { return code != PlayerCode(); };
  const auto partner = std::ranges::find_if(group->groupMembers, isPartner);
  return partner == group->groupMembers.end() ? nullptr : Squads().TryGetMemberData(*partner);
}

void GuildMemberTabScript::Setup(const GuildMemberData& member) {
  // Stored before all else: SetRanking ignores its argument and reads the role from here, and the
  // updates below read the player code.
  guildMemberData_ = member;
  LeaderboardTabScript::Setup({member.playerCode, member.username, member.avatarName},
                              EventType::cloutLadderEvent, 0);
  SetPoints(member.reputationPoints);
  UpdateOnlineStatus();
  // A tap switches the button off, and a join that succeeds leaves it so. A row that is set up
  // again has to start with a usable one.
  joinPartnerButton->SetInteractable(true);
  UpdateEventGroup();
  UpdateDemotionNotification();
}

// The player's own row takes name and avatar from his local facts and not from the entry, so it
// shows what he is called now even if the squad's record differs.
void GuildMemberTabScript::SetupLayout(const LeaderboardEntry& entry) {
  const PlayerFacts& player = ThisPlayer();
  const bool isPlayer = entry.playerId == PlayerCode();
  const std::string& name = isPlayer ? player.userName : entry.username;
  usernameText->SetText(InLabel(name));
  playerAvatar->SetAvatar(isPlayer ? player.avatarName : entry.avatarName);
  backgroundColor->SetImageColor(isPlayer ? COLOR_COLLECT : COLOR_F5F5F5);
}

// In place of a position there is what he is in the squad.
void GuildMemberTabScript::SetRanking(int) {
  static constexpr const char* kBadges[] = {"bronze", "silver", "gold"};  // by role
  const auto role = static_cast<size_t>(guildMemberData_.role);
  rankingText->SetText(TitleOf(guildMemberData_.role));
  roleBackground->SetImageColor(ColorOf(guildMemberData_.role));
  // The signs come from the template in the order of the roles; at() throws if there are fewer
  // than the role's number asks for.
  roleSign->SetSprite(roleSigns.at(role));
  const auto& pictures = Pictures::Images();
  const auto badge = pictures.find(kBadges[role]);
  // Without a picture of that name the image keeps the sprite it had.
  if (badge != pictures.end()) rankingImage->SetSprite(badge->second);
  rankingImage->SetColor(Color::White());
}

// Being selected outranks being the player's own row. The two unselected colours repeat those of
// SetupLayout, so change them in both places.
void GuildMemberTabScript::SetSelected(bool selected) {
  const bool isPlayer = guildMemberData_.playerCode == PlayerCode();
  backgroundColor->SetImageColor(selected ? COLOR_GOLD : isPlayer ? COLOR_COLLECT : COLOR_F5F5F5);
}

bool GuildMemberTabScript::IsOfOwnSquad() const {
  return Squads().currentGuild.members.contains(guildMemberData_.playerCode);
}

void GuildMemberTabScript::UpdateOnlineStatus() {
  const auto& statuses = The<PlayerStatusManager>();
  onlineMark->SetActive(IsOfOwnSquad() && statuses.IsOnline(guildMemberData_.playerCode));
  if (!statusText) return;
  statusText->SetActive(IsOfOwnSquad());
  if (IsOfOwnSquad()) statuses.SetPlayerStatusText(guildMemberData_.playerCode, *statusText);
}

// Reads the group from the squad's current record rather than from the row's copy, whose groupId
// may be old. One who waits alone gives 1, a pair gives 2; a member of another squad, or without a
// group, gives 0.
size_t GuildMemberTabScript::CountPartners() const {
  const GuildMemberData* member = Squads().TryGetMemberData(guildMemberData_.playerCode);
  const auto& groups = Squads().currentGuild.eventGroups;
  const auto group = member ? groups.find(member->groupId) : groups.end();
  return Squads().Player() && group != groups.end() ? group->second.groupMembers.size() : 0;
}

void GuildMemberTabScript::UpdateEventGroup() {
  pairedIndicator->SetActive(CountPartners() > 1);
  ShowButton();
}

void GuildMemberTabScript::UpdateDemotionNotification() {
  ShowButton();
}

// There is room for one.
void GuildMemberTabScript::ShowButton() {
  const bool isOwnerMissing = guildMemberData_.role == GuildMemberData::RoleType::owner && IsOfOwnSquad() &&
                              GameClock::Now() < Squads().currentGuild.demotionTime;
  // A player who already has a group, or whose showcase holds a shared house, can't join another.
  const bool isPlayerBusy = Squads().PlayersEventGroup() || IsSharedHouseInShowcase();
  // The notice wins: an owner who waits alone but is about to be demoted shows the notice and no
  // join button, so the two are never active together.
  const bool canJoin = CountPartners() == 1 && !isPlayerBusy && !isOwnerMissing;
  demotionNotification->SetActive(isOwnerMissing);
  joinPartnerButton->SetActive(canJoin);
}

void GuildMemberTabScript::OnGuildEventGroupButtonTapped() {
  PlaySound_Select();
  // Off until the answer comes, so that a second tap can't send a second request. Only the last
  // callback switches it on again.
  joinPartnerButton->SetInteractable(false);
  Squads().JoinEventGroup(guildMemberData_.groupId, WhileAlive(this, [this] { UpdateEventGroup(); }),
                          WhileAlive(this, [this] { joinPartnerButton->SetInteractable(true); }));
}

void GuildMemberTabScript::OnDemotionNotificationTapped() {
  Dialogs::CreateGenericDialog(GameText("guildLeaderInactive_header"), GameText("guildLeaderInactive_body"));
}

}  // namespace casmora
