#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "data/HousePtr.h"
#include "engine/ui/ScrollView.h"
#include "squads/PlayerStatusManager.h"
#include "squadui/GuildMemberTabScript.h"
#include "squadui/Listening.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/widgets/CurrencyDisplay.h"

namespace casmora {

struct Template;

// The player's squad: what it is, who belongs to it, and the house that he renovates with one of them in this
// season.
class GuildRosterUIScript : public Component {
 public:
  void Setup();
  void SetupGuildSettings();
  void ShowPlayerStats(const std::string& playerCode);

  void OnSettingsButtonTapped();
  void OnInvestButtonTapped();
  void OnInviteButtonTapped();
  void OnEventHouseButtonTapped();

  std::string eventCityId;  // where the season's house stands; empty when that isn't known

  Ref<CMRichTextUIHelper> nameText;
  Ref<UIImage> insigniaImage, regionImage;
  Ref<CMTextUIHelper> membersText, statusText;  // the latter has its level
  Ref<CurrencyDisplay> capitalDisplay;
  Ref<Button> capitalInvestButton;

  Ref<CMTextUIHelper> eventTimerText;
  Ref<UIImage> eventCityIcon, eventHouseIcon;
  Ref<Object> eventHousePriceParent;
  Ref<CMTextUIHelper> eventHousePriceText, eventHouseStatusText;
  Ref<CMRichTextUIHelper> eventHouseInfoText;
  Ref<AvatarSelectButtonUIScript> eventHousePlayerAvatar, eventHousePartnerAvatar;
  Ref<Button> eventHouseButton;
  Ref<CMTextUIHelper> eventHouseButtonText;

  Rows<GuildMemberTabScript> guildMembers;
  Ref<ScrollView> guildMembersScrollRect;
  Ref<Object> inviteButton;
  Ref<Object> clubhouse;  // in place of the list, while all members have a seat there
  std::vector<Ref<GuildMemberTabScript>> seats;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnUpdate() override;

 private:
  void SetupGuildMembers();  // the best first
  void ShowMembers();        // in the order that they have

  // What he can do about the season's house now.
  enum class EventStep { FindPartner, LeavePartnership, PreviewHouse, EnterHouse, ShowcaseStatus };
  EventStep NextStep() const;
  HousePtr SharedHouse() const;  // null before they have bought it
  bool HasSeasonEnded() const;
  void SetupGuildEvent();
  void ShowPartner();
  void ShowEventHouse(const std::string& style, int neighborhoodId);
  void SetNoEventHouse();
  void UpdateEventButton();

  void OnGuildSeasonInfoUpdated();
  void OnCurrentGuildMemberAdded(const GuildMemberData& member);
  void OnCurrentGuildMemberChanged(const GuildMemberData& member);
  void OnCurrentGuildMemberRemoved(const GuildMemberData& member);
  void OnGuildEventGroupChanged(const GuildEventGroupData& group);
  void OnSharedHouseUpdated(const std::string& house);
  void OnPlayerOnlineStatusChanged(const PlayerStatus& status);

  Listening listening_;
  std::vector<std::string> order_;  // player codes
  int64_t displayedCapital_ = -1;
  std::string eventGroupId_;
  EventStep eventStep_ = EventStep::FindPartner;  // on its button
  std::string eventHouseTemplateName_;
  std::shared_ptr<const Template> eventHouseTemplate_;  // of that name
  float timer_ = 1;                                     // since the clock was shown, in seconds
};

}  // namespace casmora
