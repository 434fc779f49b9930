#pragma once
#include "engine/ui/InputField.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildRegionButton.h"
#include "squadui/GuildScreen.h"
#include "ui/Rows.h"

namespace casmora {

// Squads for a player without one: first some that suit him, then those whose name or code he types.
class GuildSearchUIScript : public GuildScreen {
 public:
  void UpdateGuilds();          // as the squad manager has found them
  void OnSearchButtonTapped();  // bound in the template

  Rows<GuildCard> guilds;
  Ref<InputField> guildSearchInputField;
  Ref<GuildRegionButton> regionButton;
  Ref<Button> guildSearchButton;
  Ref<CMTextUIHelper> guildSearchNoResultsText;

 protected:
  void OnShow() override;

 private:
  void OnFailed();
};

}  // namespace casmora
