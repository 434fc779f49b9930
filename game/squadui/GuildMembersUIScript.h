#pragma once
#include <string>

#include "squads/PlayerStatusManager.h"
#include "squadui/GuildMemberTabScript.h"
#include "squadui/GuildScreen.h"
#include "squadui/Listening.h"
#include "ui/Rows.h"
#include "ui/UIDialog.h"

namespace casmora {

// Where leaders promote, demote, remove and ban members, or an owner chooses who follows him. What is chosen
// is a player, not a row: rows move while other leaders are at work too.
class GuildMembersUIScript : public GuildScreen {
 public:
  enum class Mode { MANAGE, CHANGE_OWNER };
  enum class GuildMemberAction { MAKE_OWNER, REMOVE, BAN };

  void Setup(Mode mode);
  void SelectGuildMember(const std::string& playerCode);  // nobody without a code

  void OnPromoteButtonTapped();
  void OnDemoteButtonTapped();
  void OnMakeOwnerButtonTapped() { ShowConfirmDialog(GuildMemberAction::MAKE_OWNER); }
  void OnRemoveButtonTapped() { ShowConfirmDialog(GuildMemberAction::REMOVE); }
  void OnBanButtonTapped() { ShowConfirmDialog(GuildMemberAction::BAN); }

  Rows<GuildMemberTabScript> members;
  Ref<CMTextUIHelper> guildMembersTitleText;
  Ref<Button> promoteButton, demoteButton, removeButton, banButton, makeOwnerButton;
  Ref<AvatarSelectButtonUIScript> chosen;  // large, beside the others
  Ref<CMTextUIHelper> chosenName;
  Ref<Object> chooseHint;  // while nobody is selected

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void SetupGuildMembers();
  const GuildMemberData* Selected() const;  // null for nobody, and for the player himself
  void UpdateButtons();
  void ShowConfirmDialog(GuildMemberAction action);
  void DropQuestion();  // its answer would be refused
  void Confirm(GuildMemberAction action, const std::string& playerCode);

  void OnGuildMemberAdded(const GuildMemberData&) { SetupGuildMembers(); }
  void OnGuildMemberChanged(const GuildMemberData& member);
  void OnGuildMemberRemoved(const GuildMemberData& member);
  void OnPlayerOnlineStatusChanged(const PlayerStatus&) { SetupGuildMembers(); }

  Listening listening_;
  Mode mode_ = Mode::MANAGE;
  std::string selected_;  // a player code
  Ref<UIDialog> confirmDialog_;
};

}  // namespace casmora
