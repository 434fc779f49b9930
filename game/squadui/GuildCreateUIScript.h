#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "squads/GuildData.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildScreen.h"

namespace casmora {

// A new squad in four steps: its name, its insignia, its rules, and the hearts that it costs. Each step can
// lead back to the one before, and keeps what was chosen.
class GuildCreateUIScript : public GuildScreen {
 public:
  void OnGuildFinalizeConfirmButtonTapped();  // bound in the template

  Ref<Object> guildFinalizeParent;
  Ref<GuildCard> guildCard;
  Ref<Button> guildFinalizeConfirmButton;
  Ref<CMTextUIHelper> guildFinalizeCostText;

 protected:
  void OnShow() override;
  void GoBack() override { SetupGuildSettingsUI(); }

 private:
  void SetupGuildNameUI();
  void SetupGuildInsigniaUI();
  void SetupGuildSettingsUI();
  void SetupGuildFinalizeUI();
  void AskForName(void (GuildCreateUIScript::*next)(), Callback back = {});
  void OnNameTaken();

  GuildData guildData_;
};

}  // namespace casmora
