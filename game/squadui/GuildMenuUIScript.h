#pragma once
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "squadui/GuildWindow.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/hud/HudPopup.h"
#include "ui/widgets/UIHeaderTab.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

class GuildChatUIScript;
class GuildCreateUIScript;
class GuildInsigniaUIScript;
class GuildLeaderboardUIScript;
class GuildMemberStatsUIScript;
class GuildMembersUIScript;
class GuildNameUIScript;
class GuildPropertiesUIScript;
class GuildRecruitmentSettingsUIScript;
class GuildRegionUIScript;
class GuildRosterUIScript;
class GuildSearchUIScript;
class GuildSettingsUIScript;

// The home of all that squads have on screen. Members get three tabs, and screens that open over them; others
// learn what squads are good for, and find or found one.
class GuildMenuUIScript : public HudMenuScript, public HudPopup<SquadTab> {
 public:
  enum GUILD_WINDOW_TAB { CHAT, ROSTER, RANKING, NONE };  // numbers as in SquadTab

  GuildMenuUIScript() : HudMenuScript(FLAG_UI_GUILD) {}
  static GuildMenuUIScript* S();  // null when the HUD has none

  using HudMenuScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;
  void Setup(const SquadTab& tab) override;
  void Setup();  // for the squad that the player has now, or for none

  void SwitchTab(int tabNumber);
  void HideAllSubMenus();

  // What the player has on the screen is read. Its badges count the rest.
  void MarkMessagesRead();
  void ToggleGuildChatNotification();
  static std::string GuildChatUnreadMessageNotificationText(int count);

  void ToggleGuildLeagueEndFanfare(bool show);

  // Bound in the template
  void OnSearchButtonTapped();
  void OnCreateButtonTapped();

  // What a new squad costs. Without a price nobody can found one.
  static void ShowPrice(Button& button, CMTextUIHelper& text);

  int SelectedTab = NONE;

  // Behind the tabs. The chat's window has the badges guildChatSquadNotificationIcon and
  // guildChatPartnerNotificationIcon somewhere.
  GuildWindow<GuildChatUIScript> guildChatUI{*this, "Chat"};
  GuildWindow<GuildRosterUIScript> guildRosterUI{*this, "Roster"};
  GuildWindow<GuildLeaderboardUIScript> guildLeaderboardUI{*this, "Ranking"};
  // Over everything
  GuildWindow<GuildMembersUIScript> guildMembersUI{*this, "Members"};
  GuildWindow<GuildMemberStatsUIScript> guildMemberStatsUI{*this, "MemberStats"};
  GuildWindow<GuildSettingsUIScript> guildSettingsUI{*this, "Settings"};
  GuildWindow<GuildSearchUIScript> guildSearchUI{*this, "Search"};
  GuildWindow<GuildPropertiesUIScript> guildPropertiesUI{*this, "Properties"};
  GuildWindow<GuildCreateUIScript> guildCreateUI{*this, "Create"};
  GuildWindow<GuildNameUIScript> guildNameUI{*this, "Name"};
  GuildWindow<GuildInsigniaUIScript> guildInsigniaUI{*this, "Insignia"};
  GuildWindow<GuildRecruitmentSettingsUIScript> guildRecruitmentSettingsUI{*this, "Recruitment"};
  GuildWindow<GuildRegionUIScript> guildRegionUI{*this, "Region"};

  Ref<Object> inGuildParent, windows;  // the tabs with what lies behind them
  Ref<Object> screens;
  std::vector<Ref<UIHeaderTab>> tabs;
  Ref<UINotification> guildChatTabNotificationIcon;

  Ref<Object> noGuildParent, noGuildCreateLocked;
  Ref<CMTextUIHelper> noGuildActionsCapitalBonusText, noGuildActionsCloutBonusText,
      noGuildActionsWorkerBonusText, noGuildActionsCostText;
  Ref<Button> noGuildCreateButton;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  void OnShow() override { Setup(); }

 private:
  friend class GuildWindowObject;

  const GuildWindowObject& WindowOf(int tabNumber) const;
  Object& PlaceOf(const GuildWindowObject& window) const;
  void HideScreens();
  void OnGuildSettingsChanged();
  void SetupInGuild();
  void SetupNoGuild();
  void ShowBenefits();
  void ShowCount(UINotification* badge, int count, int& shown);

  int unreadMessageCountTotal_ = 0, unreadGuildChatMessageCount_ = 0, unreadChatChannelMessageCount_ = 0;
};

}  // namespace casmora
