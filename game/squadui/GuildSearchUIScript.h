#pragma once
#include "engine/ui/InputField.h"
#include "engine/ui/UIImage.h"
#include "squads/GuildData.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// One squad among those that were found, and what it asks of whoever wants to join.
class GuildSearchTabScript : public Component {
 public:
  void Setup(const GuildData& guildData);

  Ref<CMRichTextUIHelper> nameText, descriptionText;
  Ref<CMTextUIHelper> membersText, statusText, requiredCityText, requiredStandingText;
  Ref<UIImage> insigniaImage, regionImage;
};

// Squads for a player without one: first some that suit him, then those whose name or code he types.
class GuildSearchUIScript : public MenuUIScript {
 public:
  void UpdateGuilds();
  void OnSearchButtonTapped();

  Rows<GuildSearchTabScript> guilds;
  Ref<InputField> guildSearchInputField;
  Ref<Button> guildSearchButton;
  Ref<CMTextUIHelper> guildSearchNoResultsText;

 protected:
  void OnShow() override;
};

}  // namespace casmora
