/*
 * Shows event groups in the squad's chat and the panel over the partners' chat, and lets the
 * player join or leave a group. A chat message carries just the group's id; members, status and
 * profit are read from the current squad, so an old message shows the group as it is now. Setup
 * clears the cell, then ShowPartners and ShowState fill it, the latter using ShowSale or Offer
 * where they apply. Requests go to the squad manager, and a cell or panel that is gone by the time
 * of the answer is left alone.
 */
#include "squadui/GuildChatMessageTabScript_EventGroup.h"

#include <algorithm>

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Atlas.h"
#include "hub/Pictures.h"
#include "liveops/Analytics.h"
#include "showcase/Showcase.h"
#include "squads/GuildManager.h"
#include "squadui/GuildChatUIScript.h"
#include "squadui/GuildMemberTabScript.h"
#include "squadui/GuildMenuUIScript.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildChatMessageTabScript_EventGroup) {
  using Cell = GuildChatMessageTabScript_EventGroup;
  Field("actionButton", &Cell::actionButton);
  Field("actionBackground", &Cell::actionBackground);
  Field("actionFlagImage", &Cell::actionFlagImage);
  Field("actionCenterDescriptionText", &Cell::actionCenterDescriptionText);
  Field("actionCenterDetailText", &Cell::actionCenterDetailText);
  Field("actionProfitParent", &Cell::actionProfitParent);
  Field("actionProfitText", &Cell::actionProfitText);
  Field("actionCollectImage", &Cell::actionCollectImage);
  Field("actionCollectText", &Cell::actionCollectText);
  Field("actionPlayerAvatar", &Cell::actionPlayerAvatar);
  Field("actionPartnerAvatar", &Cell::actionPartnerAvatar);
  Field("eventGroupAvailableSprite", &Cell::eventGroupAvailableSprite);
  Field("eventGroupPairedSprite", &Cell::eventGroupPairedSprite);
  Field("eventGroupHouseSoldSprite", &Cell::eventGroupHouseSoldSprite);
  Action("OnMessageButtonTapped", &Cell::OnMessageButtonTapped);
}

DESCRIBE(GuildChatMessageTabScript_PartnerIntro) {
  Field("partnerName", &GuildChatMessageTabScript_PartnerIntro::partnerName);
  Field("actionPlayerAvatar", &GuildChatMessageTabScript_PartnerIntro::actionPlayerAvatar);
  Field("actionPartnerAvatar", &GuildChatMessageTabScript_PartnerIntro::actionPartnerAvatar);
}

DESCRIBE(GuildChatMessageTabScript_FindPartner) {
  Field("eventIconImage", &GuildChatMessageTabScript_FindPartner::eventIconImage);
  Field("findPartnerButton", &GuildChatMessageTabScript_FindPartner::findPartnerButton);
  Field("LoadingIcon", &GuildChatMessageTabScript_FindPartner::LoadingIcon);
  Action("OnFindPartnerButtonTapped", &GuildChatMessageTabScript_FindPartner::OnFindPartnerButtonTapped);
}

namespace {

using Status = GuildEventGroupData::Status;
using ColorType = CMTextUIHelper::ColorType;

GuildManager& Squads() {
  return The<GuildManager>();
}

bool IsPlayers(const GuildEventGroupData& group) {
  return std::ranges::count(group.groupMembers, PlayerCode()) > 0;
}

// Null when nobody is left in it.
const GuildEventGroupData* GroupOf(const GuildChatMessage& message) {
  // The result points into the squad's own map, so it is for immediate use; whatever waits for an
  // answer keeps the id instead.
  const auto& groups = Squads().currentGuild.eventGroups;
  const auto group = groups.find(message.groupId);
  return group == groups.end() || group->second.groupMembers.empty() ? nullptr : &group->second;
}

const GuildMemberData* MemberOf(const GuildEventGroupData& group, size_t place) {
  // Null has two meanings here: the place is still free, or the squad has no record of who holds
  // it.
  return place < group.groupMembers.size() ? Squads().TryGetMemberData(group.groupMembers[place]) : nullptr;
}

std::string EventCityId() {
  const auto& neighborhoods = Atlas::Neighborhoods();
  const auto neighborhood = neighborhoods.find(Squads().eventHouseNeighborhoodId);
  return neighborhood == neighborhoods.end() ? "" : neighborhood->second.neighborhoodCityNameId;
}

}  // namespace

// ---- Partners, as the squad's chat tells of them

float GuildChatMessageTabScript_EventGroup::HeightOf(const GuildChatMessage& message) {
  return GroupOf(message) ? GuildChatMessageTabBase::HeightOf(message) : 0;
}

void GuildChatMessageTabScript_EventGroup::Setup(const GuildChatMessage& message) {
  GuildChatMessageTabBase::Setup(message);
  const GuildEventGroupData* group = GroupOf(message);
  // The cell keeps its former content, which does no harm because HeightOf gives such a message no
  // room.
  if (!group) return;
  // All optional parts go off before ShowState, which just turns on what its case needs. In the
  // other order this would undo its work, and without it a reused cell would keep the flag or
  // button of its last message.
  actionProfitParent->SetActive(false);
  actionFlagImage->SetActive(false);
  actionCollectImage->SetActive(false);
  actionButton->SetInteractable(false);
  ShowPartners(*group);
  ShowState(*group);
}

void GuildChatMessageTabScript_EventGroup::ShowPartners(const GuildEventGroupData& group) {
  const GuildMemberData *first = MemberOf(group, 0), *second = MemberOf(group, 1);
  std::string names = first ? first->username : "";
  // Two members read like "Ann + Bo", while one who still searches stands alone as "Ann".
  if (second) names += " + " + second->username;
  actionCenterDescriptionText->SetText(names);
  actionPlayerAvatar->SetAvatar(first ? first->avatarName : "");
  actionPartnerAvatar->SetAvatar(second ? second->avatarName : "");
}

// The order of the cases matters. Too few members comes first, so a lone player is shown as
// searching even after the time is over; then an expired group shows its result, whatever its
// status; the status itself decides just for a pair whose time still runs.
void GuildChatMessageTabScript_EventGroup::ShowState(const GuildEventGroupData& group) {
  auto show = [this](const SpritePtr& background, const char* key) {
    actionBackground->SetSprite(background);
    actionCenterDetailText->SetText(GameText(key));
  };
  constexpr const char* kLeave = "guildEventChatInitial_button";
  if (group.groupMembers.size() < 2) {
    show(eventGroupAvailableSprite, "guildEventChatLFP_detail");
    // A shared house in the showcase or a group of his own keeps the player from joining another.
    // It doesn't keep him from leaving the group shown here, which is why that case is decided
    // without it.
    const bool isBusy = IsSharedHouseInShowcase() || Squads().PlayersEventGroup();
    if (IsPlayers(group)) return Offer(kLeave);
    if (!isBusy) Offer("guildEventChatLFP_button");
  } else if (!group.IsNotExpired()) {
    ShowSale(group.profit);
  } else if (group.eventStatus == Status::_ACTIVE) {
    // Nothing is offered for an active pair, so the button stays off as Setup left it, for the
    // partners too.
    show(eventGroupPairedSprite, "guildEventChatFinalPair_detail");
  } else {
    show(eventGroupPairedSprite, "guildEventChatInitial_detail");
    // Until the pair becomes active either partner may still leave; other members see the same
    // text without a button.
    if (IsPlayers(group)) Offer(kLeave);
  }
}

void GuildChatMessageTabScript_EventGroup::ShowSale(int64_t profit) {
  actionBackground->SetSprite(eventGroupHouseSoldSprite);
  actionFlagImage->SetActive(true);
  actionProfitParent->SetActive(true);
  // A negative profit stands for a house that wasn't sold, and zero counts as sold: -500 gives the
  // unsold text and the blood colour, 0 the sold text in white. The number is shown in both cases.
  actionCenterDetailText->SetText(profit < 0 ? GameText("guildEventChatHouseNotSold_detail")
                                             : GameText("guildEventChatFinalPairFlip_detail"));
  actionProfitText->SetTextAndColor(GameUtility::FormatNumber(static_cast<float>(profit)),
                                    profit < 0 ? ColorType::Blood_InIcon : ColorType::WhiteText);
}

// The key changes the label alone. OnMessageButtonTapped decides for itself between leaving and
// joining, so a new kind of offer needs a case there as well.
void GuildChatMessageTabScript_EventGroup::Offer(const char* key) {
  actionButton->SetInteractable(true);
  actionCollectImage->SetActive(true);
  actionCollectText->SetText(GameText(key));
}

// Whatever comes of it arrives with the squad's groups.
void GuildChatMessageTabScript_EventGroup::OnMessageButtonTapped() {
  const std::string id = Message().groupId;
  // Looked up again, since the group may have changed or emptied after the cell was drawn.
  const GuildEventGroupData* group = GroupOf(Message());
  if (!group) return;
  PlaySound_Select();
  actionButton->SetInteractable(false);
  auto failed = WhileAlive(this, [this, id] {
    // Setup runs again and works out the button from the group's present state, which may no
    // longer allow what was tapped.
    if (Message().groupId == id) Refresh();  // else it shows another one by now
  });
  // Leaving names no group, because it concerns the one the player is in; joining names the one in
  // the message. The empty callback is for success.
  IsPlayers(*group) ? Squads().LeaveEventGroup({}, failed) : Squads().JoinEventGroup(id, {}, failed);
}

// ---- Over the partners' chat

void GuildChatMessageTabScript_PartnerIntro::SetLayout() {
  if (!GameRuns()) return;
  // Either may be null: the avatars are then empty, and without a partner the header is that of
  // the search.
  const GuildMemberData *player = Squads().Player(), *partner = EventPartner();
  actionPlayerAvatar->SetAvatar(player ? player->avatarName : "");
  actionPartnerAvatar->SetAvatar(partner ? partner->avatarName : "");
  partnerName->SetText(partner ? GameText("guildEventChat_eventGroupIntro_header", partner->username)
                               : GameText("guildEventChat_eventGroupLFP_header"));
}

// ---- Before he has a partner

void GuildChatMessageTabScript_FindPartner::SetLayout() {
  if (!GameRuns()) return;
  // Remembered for OnUpdate, which compares it with the season's city. It must be set here, or the
  // panel would be laid out anew at every update.
  currentEventCityId_ = EventCityId();
  const SpritePtr poster = Pictures::GetLargeImages(currentEventCityId_ + "_poster");
  // A city without a poster hides the image, so that the last season's picture doesn't remain.
  eventIconImage->SetActive(poster != nullptr);
  eventIconImage->SetSprite(poster);
}

void GuildChatMessageTabScript_FindPartner::OnUpdate() {
  if (GameRuns() && EventCityId() != currentEventCityId_) SetLayout();  // another season
}

void GuildChatMessageTabScript_FindPartner::OnFindPartnerButtonTapped() {
  PlaySound_Select();
  const bool isSeasonOver = Squads().currentGuild.currentSeasonEndTime < GameClock::Now();
  // There is nothing to search for after the season's end, or for a player without a record in the
  // squad. The tap then has no effect beyond its sound.
  if (isSeasonOver || !Squads().Player()) return;
  // It captures nothing of the panel and finds the menu at the time of the call, so it works at
  // once as well as after an answer.
  auto showSquadChat = [] { GuildMenuUIScript::S()->guildChatUI->Setup(GuildChatUIScript::ChatType::Guild); };
  // He is in a group already, perhaps still alone in it. No request is needed; the squad's chat is
  // where its message stands.
  if (Squads().PlayersEventGroup()) return showSquadChat();
  Analytics::SendFactsEvent("partner_chat_looking_for_partner");
  // Icon and button change together, so the button can't be tapped while a request is under way.
  // It uses the panel, hence the WhileAlive around both callbacks below.
  auto wait = [this](bool isWaiting) {
    LoadingIcon->SetActive(isWaiting);
    findPartnerButton->SetInteractable(!isWaiting);
  };
  wait(true);
  // No group is named here, unlike in the chat cell, which passes the id of the one that was
  // tapped. On success the waiting state ends before the chat changes, so the panel isn't left
  // with a dead button; on failure the player stays here and can try again.
  Squads().JoinEventGroup("",
                          WhileAlive(this,
                                     [wait, showSquadChat] {
                                       wait(false);
                                       showSquadChat();
                                     }),
                          WhileAlive(this, [wait] { wait(false); }));
}

}  // namespace casmora
