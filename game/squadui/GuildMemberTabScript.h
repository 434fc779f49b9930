#pragma once
#include <vector>

#include "engine/ui/Button.h"
#include "squads/GuildData.h"
#include "ui/menus/LeaderboardTabScript.h"

namespace casmora {

// "MEMBER", "OFFICER" or "LEADER" in the player's language.
std::string TitleOf(GuildMemberData::RoleType role);
ImageColorHelper::ImageColor ColorOf(GuildMemberData::RoleType role);

// With whom the player renovates a house, or will; null for nobody.
const GuildMemberData* EventPartner();

// A member of a squad, of the player's own or of one that he looks at. Of his own it also tells who is
// online, who has a partner, and whose lead is about to end.
class GuildMemberTabScript : public LeaderboardTabScript {
 public:
  void Setup(const GuildMemberData& member);
  void SetSelected(bool selected);
  const GuildMemberData& Member() const { return guildMemberData_; }

  void UpdateOnlineStatus();
  void UpdateEventGroup();
  void UpdateDemotionNotification();

  void OnGuildEventGroupButtonTapped();
  void OnDemotionNotificationTapped();

  void SetRanking(int ranking) override;

  Ref<Button> button;  // the whole row; does nothing until SetTap gives it something to do
  Ref<ImageColorHelper> roleBackground;
  Ref<UIImage> roleSign;  // on his medal
  std::vector<SpritePtr> roleSigns;
  Ref<CMTextUIHelper> statusText;  // null where there is no room for it
  Ref<Object> onlineMark;
  Ref<Object> pairedIndicator;
  Ref<Object> demotionNotification;  // while the owner stays away: another member will soon take his place
  Ref<Button> joinPartnerButton;     // while he waits for a partner and the player has none

 protected:
  void SetupLayout(const LeaderboardEntry& entry) override;

 private:
  bool IsOfOwnSquad() const;
  size_t CountPartners() const;  // who renovate a house with him, and he; 0 if he doesn't
  void ShowButton();

  GuildMemberData guildMemberData_;
};

}  // namespace casmora
