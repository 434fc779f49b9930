/*
 * Lists the squad's members and sends the chosen action on one of them to GuildManager. The
 * selection is kept as a player code, and each tap or squad event refills all rows and then sets
 * the buttons from the record behind that code. Promoting and demoting are sent at once, while
 * removing, banning and handing over the squad pass through a question first. Setup has to give
 * the mode, since it decides which buttons can appear.
 */
#include "squadui/GuildMembersUIScript.h"

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/UISoundType.h"
#include "squads/GuildManager.h"
#include "squadui/GuildCard.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(GuildMembersUIScript) {
  Field("member", &GuildMembersUIScript::members);
  Field("guildMembersTitleText", &GuildMembersUIScript::guildMembersTitleText);
  Field("promoteButton", &GuildMembersUIScript::promoteButton);
  Field("demoteButton", &GuildMembersUIScript::demoteButton);
  Field("removeButton", &GuildMembersUIScript::removeButton);
  Field("banButton", &GuildMembersUIScript::banButton);
  Field("makeOwnerButton", &GuildMembersUIScript::makeOwnerButton);
  Field("chosen", &GuildMembersUIScript::chosen);
  Field("chosenName", &GuildMembersUIScript::chosenName);
  Field("chooseHint", &GuildMembersUIScript::chooseHint);
  Action("OnPromoteButtonTapped", &GuildMembersUIScript::OnPromoteButtonTapped);
  Action("OnDemoteButtonTapped", &GuildMembersUIScript::OnDemoteButtonTapped);
  Action("OnMakeOwnerButtonTapped", &GuildMembersUIScript::OnMakeOwnerButtonTapped);
  Action("OnRemoveButtonTapped", &GuildMembersUIScript::OnRemoveButtonTapped);
  Action("OnBanButtonTapped", &GuildMembersUIScript::OnBanButtonTapped);
}

namespace {

using GuildEvents = Squad::GuildEvents;
using RoleType = GuildMemberData::RoleType;

GuildManager& Squads() {
  return The<GuildManager>();
}

bool IsPlayer(const std::string& playerCode) {
  return playerCode == PlayerCode();
}

// Keys of the texts in a confirmation; the body's text is given the member's name.
struct Question {
  const char *title, *body;
};
// The action's number is the index, so these rows and the enumerators must keep the same order.
constexpr Question kQuestions[] = {
    // by GuildMemberAction
    {"guildTransferOwnership_header", "guildTransferOwnership_detail"},
    {"guildMemberRemove_header", "guildMemberRemove_detail"},
    {"guildMemberBan_header", "guildMemberBan_detail"},
};

}  // namespace

void GuildMembersUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  auto& events = Squads().GuildMemberEventSystem;
  listening_.To(events, GuildEvents::MemberAdded, this, &GuildMembersUIScript::OnGuildMemberAdded);
  listening_.To(events, GuildEvents::MemberChanged, this, &GuildMembersUIScript::OnGuildMemberChanged);
  listening_.To(events, GuildEvents::MemberRemoved, this, &GuildMembersUIScript::OnGuildMemberRemoved);
  // A ban is handled just like a removal: for this list both mean that the member is gone.
  listening_.To(events, GuildEvents::MemberBanned, this, &GuildMembersUIScript::OnGuildMemberRemoved);
  listening_.To(The<PlayerStatusManager>().PlayerStatusEventSystem,
                PlayerStatusManager::StatusEvent::OnlineStatusChanged, this,
                &GuildMembersUIScript::OnPlayerOnlineStatusChanged);
}

void GuildMembersUIScript::OnDisable() {
  // Ends all that OnEnable started, so enabling the screen again doesn't leave it listening twice.
  listening_.Stop();
}

void GuildMembersUIScript::Setup(Mode mode) {
  // Set before the selection below, which runs UpdateButtons, and that reads the mode. Promote and
  // demote are left to it, as they also depend on who is selected.
  mode_ = mode;
  const bool manages = mode == Mode::MANAGE;
  guildMembersTitleText->SetText(manages ? GameText("guildMembers_header")
                                         : GameText("guildNewOwner_header"));
  for (auto* button : {&removeButton, &banButton}) (*button)->SetActive(manages);
  makeOwnerButton->SetActive(!manages);
  SelectGuildMember("");
}

void GuildMembersUIScript::SetupGuildMembers() {
  members.Fill(Squads().currentGuild.members, [this](GuildMemberTabScript& row, const auto& entry) {
    const auto& [code, member] = entry;
    row.Setup(member);
    // Comes after Setup so that the gold isn't painted over. Nothing here calls
    // SetSelected(false); the other rows rely on Setup for their ordinary colour.
    if (code == selected_) row.SetSelected(true);
    row.Owner()->name = member.username;
    // The tap keeps its own copy of the code, since the squad's entry may be gone by the time the
    // row is tapped.
    SetTap(*row.button, [this, code] {
      PlayUISound(UISoundType::SELECT_ALT);
      SelectGuildMember(code);
    });
  });
  UpdateButtons();
}

void GuildMembersUIScript::SelectGuildMember(const std::string& playerCode) {
  // A tap on the player's own row clears the selection, so none of the buttons can be turned on
  // himself.
  selected_ = IsPlayer(playerCode) ? "" : playerCode;
  SetupGuildMembers();
}

// Also null once the selected member has left the squad. The pointer leads into the squad's own
// map, so use it at once and don't keep it past a change of members.
const GuildMemberData* GuildMembersUIScript::Selected() const {
  const auto& all = Squads().currentGuild.members;
  const auto member = all.find(selected_);
  return member == all.end() ? nullptr : &member->second;
}

// Promote and demote share one place. With a plain member selected, promote is shown and usable;
// with an inviter, demote takes its place; with the owner or nobody, promote is shown but off.
// When a new owner is being chosen, neither appears.
void GuildMembersUIScript::UpdateButtons() {
  const GuildMemberData* member = Selected();
  const bool mayFall = member && member->role == RoleType::inviter;
  promoteButton->SetActive(mode_ == Mode::MANAGE && !mayFall);
  promoteButton->SetInteractable(member && member->role == RoleType::member);
  demoteButton->SetActive(mode_ == Mode::MANAGE && mayFall);
  demoteButton->SetInteractable(mayFall);
  // The owner can't be removed or banned, nor be made owner again.
  for (auto* button : {&removeButton, &banButton, &makeOwnerButton})
    (*button)->SetInteractable(member && member->role != RoleType::owner);
  chosen->SetAvatar(member ? member->avatarName : "");
  chosenName->SetText(member ? InLabel(member->username) : "");
  chooseHint->SetActive(!member);
}

// The row and the buttons change when the squad's record does.
void GuildMembersUIScript::OnPromoteButtonTapped() {
  PlayUISound(UISoundType::SELECT_ALT);
  promoteButton->SetInteractable(false);
  // The last callback doesn't simply switch the button on again: the selection may have changed
  // during the request, so the state is worked out anew.
  Squads().PromoteGuildMember(selected_, {}, WhileAlive(this, [this] { UpdateButtons(); }));
}

void GuildMembersUIScript::OnDemoteButtonTapped() {
  PlayUISound(UISoundType::SELECT_ALT);
  demoteButton->SetInteractable(false);
  Squads().DemoteGuildMember(selected_, {}, WhileAlive(this, [this] { UpdateButtons(); }));
}

void GuildMembersUIScript::ShowConfirmDialog(GuildMemberAction action) {
  const GuildMemberData* member = Selected();
  if (!member) return;
  PlayUISound(UISoundType::SELECT_ALT);
  const Question& question = kQuestions[static_cast<size_t>(action)];
  confirmDialog_ = Dialogs::CreateGenericDialog(
      GameText(question.title), GameText(question.body, InLabel(member->username)), GameText("yes"),
      WhileAlive(this, [this, action, code = selected_] { Confirm(action, code); }));
}

// Each action hands over the same callback, which closes this screen. Removing and banning are one
// request that differs only in its flag.
void GuildMembersUIScript::Confirm(GuildMemberAction action, const std::string& playerCode) {
  auto leave = WhileAlive(this, [this] { ShowHide(false); });
  if (action == GuildMemberAction::MAKE_OWNER) return Squads().SetNewGuildOwner(playerCode, leave);
  Squads().KickPlayerFromGuild(playerCode, action == GuildMemberAction::BAN, leave);
}

void GuildMembersUIScript::DropQuestion() {
  // A dialog that is already on its way out is left alone, so it isn't closed twice.
  if (confirmDialog_ && !confirmDialog_->IsLeaving()) confirmDialog_->ShowHide(false);
}

// Who no longer leads has no business here.
void GuildMembersUIScript::OnGuildMemberChanged(const GuildMemberData& member) {
  // Only a fall to plain member closes the screen; a player who has become an inviter stays, and
  // the list is refilled.
  if (IsPlayer(member.playerCode) && member.role == RoleType::member) {
    DropQuestion();
    return ShowHide(false);
  }
  SetupGuildMembers();
}

void GuildMembersUIScript::OnGuildMemberRemoved(const GuildMemberData& member) {
  if (member.playerCode == selected_) {
    // Cleared before the list is refilled, so that the buttons are set for nobody. The question
    // goes too, as it was about the member who left.
    selected_.clear();
    DropQuestion();
  }
  SetupGuildMembers();
}

}  // namespace casmora
