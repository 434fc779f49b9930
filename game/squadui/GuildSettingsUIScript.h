#pragma once
#include "engine/ui/InputField.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildMembersUIScript.h"
#include "squadui/GuildScreen.h"

namespace casmora {

// The player's own squad: how others see it, its code for friends, and the way out. Whoever leads it also
// changes it here.
class GuildSettingsUIScript : public GuildScreen {
 public:
  enum class GuildAction { LEAVE, DISBAND };

  void Setup();

  // Bound in the template
  void OnGuildCodeTapped();
  void OnChangeNameButtonTapped();
  void OnChangeInsigniaButtonTapped();
  void OnRecruitmentSettingsButtonTapped();
  void OnManageMembersButtonTapped() { OpenMembers(GuildMembersUIScript::Mode::MANAGE); }
  void OnChangeOwnerButtonTapped() { OpenMembers(GuildMembersUIScript::Mode::CHANGE_OWNER); }
  void OnLeaveGuildButtonTapped();
  void OnDisbandGuildButtonTapped();
  void OnGuildDescriptionEdit();
  void OnGuildDescriptionSubmit();
  void OnGuildDescriptionEndEdit();

  Ref<GuildCard> guildCard;
  Ref<InputField> descriptionInputField;
  Ref<Object> leaderSettingsParent, ownerSettingsParent, memberPicture;
  Ref<CMTextUIHelper> guildCodeText;

 protected:
  void OnShow() override { Setup(); }
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnMemberChanged(const GuildMemberData&) { Setup(); }
  static void OpenMembers(GuildMembersUIScript::Mode mode);
  void ShowConfirmDialog(GuildAction action);

  bool isSendingDescription_ = false;
};

}  // namespace casmora
