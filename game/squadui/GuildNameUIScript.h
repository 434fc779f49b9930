#pragma once
#include <functional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "squads/GuildData.h"
#include "squadui/GuildScreen.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The name of a squad, new or changed. The server says whether it may be used.
class GuildNameUIScript : public GuildScreen {
 public:
  using GuildNameConfirmCallback = std::function<void(const std::string& guildName)>;

  void Setup(const GuildData& guildData, GuildNameConfirmCallback confirm, Callback back = {});
  void AskForAnother();  // this one is taken

  // Bound in the template
  void OnInputFieldEdit();
  void OnInputFieldEndEdit();
  void OnConfirmButtonTapped();

  Ref<InputField> guildNameInputField;
  Ref<CMTextUIHelper> guildNameWarningText;
  Ref<Button> guildNameConfirmButton;

 private:
  void SetWarningText(bool warning);
  void OnRefused();

  GuildNameConfirmCallback confirm_;
};

}  // namespace casmora
