#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "squads/GuildData.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildMemberTabScript.h"
#include "squadui/GuildScreen.h"
#include "ui/Rows.h"

namespace casmora {

// A squad that the player has found, with its members. He may join it, or report it.
class GuildPropertiesUIScript : public GuildScreen {
 public:
  enum class JoinGuildStatus { AVAILABLE, FULL, BANNED };

  void Setup(const GuildData& guildData);

  // Bound in the template
  void OnJoinButtonTapped();
  void OnReportButtonTapped();

  Ref<GuildCard> guildCard;
  Rows<GuildMemberTabScript> members;
  Ref<Button> guildJoinButton;

 private:
  JoinGuildStatus Status() const;
  void ShowConfirmDialog(JoinGuildStatus status);
  void JoinGuild(const std::string& guildId);
  void OnFull(const JSONObject& answer);

  GuildData guildData_;
};

}  // namespace casmora
