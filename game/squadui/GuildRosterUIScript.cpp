/*
 * Shows the player's own squad: its settings and capital, its members, and the house renovated
 * with a partner in the current season. OnEnable subscribes to the managers' events and then draws
 * everything; afterwards each handler redraws the parts its event touches, and OnUpdate refreshes
 * the countdown. The data stays in the managers and is read afresh, while order_ fixes the places
 * of the members and eventGroupId_ remembers the last group shown. NextStep decides both the label
 * of the event button and what a tap on it does.
 */
#include "squadui/GuildRosterUIScript.h"

#include <algorithm>

#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "data/PlayerFacts.h"
#include "data/Template.h"
#include "engine/ui/Arrival.h"
#include "hub/Atlas.h"
#include "hub/Catalogue.h"
#include "hub/NativeShare.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/Analytics.h"
#include "showcase/Showcase.h"
#include "squads/GuildManager.h"
#include "squads/SharedHouseManager.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildMemberStatsUIScript.h"
#include "squadui/GuildMenuUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

DESCRIBE(GuildRosterUIScript) {
  Field("nameText", &GuildRosterUIScript::nameText);
  Field("insigniaImage", &GuildRosterUIScript::insigniaImage);
  Field("regionImage", &GuildRosterUIScript::regionImage);
  Field("membersText", &GuildRosterUIScript::membersText);
  Field("statusText", &GuildRosterUIScript::statusText);
  Field("capitalDisplay", &GuildRosterUIScript::capitalDisplay);
  Field("capitalInvestButton", &GuildRosterUIScript::capitalInvestButton);
  Field("eventTimerText", &GuildRosterUIScript::eventTimerText);
  Field("eventCityIcon", &GuildRosterUIScript::eventCityIcon);
  Field("eventHouseIcon", &GuildRosterUIScript::eventHouseIcon);
  Field("eventHousePriceParent", &GuildRosterUIScript::eventHousePriceParent);
  Field("eventHousePriceText", &GuildRosterUIScript::eventHousePriceText);
  Field("eventHouseStatusText", &GuildRosterUIScript::eventHouseStatusText);
  Field("eventHouseInfoText", &GuildRosterUIScript::eventHouseInfoText);
  Field("eventHousePlayerAvatar", &GuildRosterUIScript::eventHousePlayerAvatar);
  Field("eventHousePartnerAvatar", &GuildRosterUIScript::eventHousePartnerAvatar);
  Field("eventHouseButton", &GuildRosterUIScript::eventHouseButton);
  Field("eventHouseButtonText", &GuildRosterUIScript::eventHouseButtonText);
  Field("guildMember", &GuildRosterUIScript::guildMembers);
  Field("guildMembersScrollRect", &GuildRosterUIScript::guildMembersScrollRect);
  Field("inviteButton", &GuildRosterUIScript::inviteButton);
  Field("clubhouse", &GuildRosterUIScript::clubhouse);
  Field("seat", &GuildRosterUIScript::seats);
  Action("OnSettingsButtonTapped", &GuildRosterUIScript::OnSettingsButtonTapped);
  Action("OnInvestButtonTapped", &GuildRosterUIScript::OnInvestButtonTapped);
  Action("OnInviteButtonTapped", &GuildRosterUIScript::OnInviteButtonTapped);
  Action("OnEventHouseButtonTapped", &GuildRosterUIScript::OnEventHouseButtonTapped);
}

namespace {

using GuildEvents = Squad::GuildEvents;
using ColorType = CMTextUIHelper::ColorType;

// Used both to test that the popup exists and to open it.
constexpr const char* kInvest = "UI/Menu/Guild/Invest";

GuildManager& Squads() {
  return The<GuildManager>();
}

// A missing picture hides the image, so no old or blank one stays on view.
void ShowPicture(UIImage& image, SpritePtr picture) {
  image.SetActive(picture != nullptr);
  image.SetSprite(std::move(picture));
}

}  // namespace

void GuildRosterUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  auto& squad = Squads().GuildEventSystem;
  listening_.To(squad, GuildEvents::SeasonInfoUpdated, this, &GuildRosterUIScript::OnGuildSeasonInfoUpdated);
  // New demotion info redraws the rows without sorting them, so nobody changes places.
  listening_.To(squad, GuildEvents::DemotionInfoUpdated, this, &GuildRosterUIScript::ShowMembers);
  listening_.To(squad, GuildEvents::SettingsChanged, this, &GuildRosterUIScript::SetupGuildSettings);
  auto& members = Squads().GuildMemberEventSystem;
  listening_.To(members, GuildEvents::MemberAdded, this, &GuildRosterUIScript::OnCurrentGuildMemberAdded);
  listening_.To(members, GuildEvents::MemberChanged, this, &GuildRosterUIScript::OnCurrentGuildMemberChanged);
  // Leaving and being banned look the same in this list.
  for (GuildEvents event : {GuildEvents::MemberRemoved, GuildEvents::MemberBanned})
    listening_.To(members, event, this, &GuildRosterUIScript::OnCurrentGuildMemberRemoved);
  listening_.To(Squads().GuildEventGroupEventSystem, GuildEvents::EventGroupChanged, this,
                &GuildRosterUIScript::OnGuildEventGroupChanged);
  listening_.To(The<SharedHouseManager>().SharedHouseEventSystem,
                SharedHouseManager::SharedHouseEvent::HouseUpdated, this,
                &GuildRosterUIScript::OnSharedHouseUpdated);
  listening_.To(The<PlayerStatusManager>().PlayerStatusEventSystem,
                PlayerStatusManager::StatusEvent::OnlineStatusChanged, this,
                &GuildRosterUIScript::OnPlayerOnlineStatusChanged);
  // Events are not heard while the tab is disabled, so the whole tab is drawn again here.
  Setup();
}

void GuildRosterUIScript::OnDisable() {
  listening_.Stop();
}

void GuildRosterUIScript::Setup() {
  // Without a squad there is nothing valid to draw, and the tab is left as it is.
  if (!Squads().isInGuild) return;
  capitalDisplay->Setup();
  SetupGuildSettings();
  SetupGuildMembers();
  SetupGuildEvent();
  // Already at the limit, so the next update draws the countdown at once and not a second later.
  timer_ = 1;
  guildMembersScrollRect->StopMovement();
  guildMembersScrollRect->SetVerticalPosition(1);
}

void GuildRosterUIScript::OnUpdate() {
  // Adds up frame times and goes on when they reach 1, which spares formatting the text in each
  // frame.
  timer_ += Clock::Delta();
  if (timer_ < 1 || !GameRuns()) return;
  timer_ = 0;
  // Also keeps the unsigned subtraction below from wrapping: an end of 100 with the clock at 130
  // takes this branch.
  if (HasSeasonEnded()) {
    eventTimerText->SetTextAndColor(GameText("guildEventStart_detail"), ColorType::RedText);
  } else {
    const uint64_t left = Squads().currentGuild.currentSeasonEndTime - GameClock::Now();
    eventTimerText->SetTextAndColor(GameUtility::FormatTime(left), ColorType::StandardText);
  }
}

// ---- The squad itself

void GuildRosterUIScript::SetupGuildSettings() {
  const GuildData& guild = Squads().currentGuild;
  nameText->SetText(guild.guildName);
  membersText->SetText(fmt::format("{}/{}", guild.members.size(), guild.MaxMemberCount()));
  statusText->SetText(fmt::format("{} {}", GameText("lvl"), guild.level));
  capitalInvestButton->SetActive(Hud::TemplateExists(kInvest));
  // One investment per season: with a season start of 1000, a last investment at 900 leaves the
  // button on, and one at 1000 or 1200 turns it off.
  capitalInvestButton->SetInteractable(Squads().lastGuildCapitalInvestmentTimestamp <
                                       guild.currentSeasonStartTime);
  insigniaImage->SetSprite(InsigniaOf(guild.guildInsigniaName));
  ShowPicture(*regionImage, FlagOf(guild.region));

  capitalDisplay->SetMax(guild.CapitalThresholdNextLevel());
  capitalDisplay->SetShowMaxText(true);
  // The flag is true when an earlier amount was shown and differs: 500 followed by 650 gives true,
  // 500 followed by 500 gives false. A negative displayedCapital_ means that no amount has been
  // shown, and gives false.
  capitalDisplay->SetCurrency(guild.capital, displayedCapital_ >= 0 && displayedCapital_ != guild.capital);
  // Set after the comparison above, which needs the previous amount.
  displayedCapital_ = guild.capital;
}

void GuildRosterUIScript::OnGuildSeasonInfoUpdated() {
  SetupGuildSettings();
  SetupGuildEvent();
}

void GuildRosterUIScript::OnSettingsButtonTapped() {
  PlaySound_Select();
  GuildMenuUIScript& menu = *GuildMenuUIScript::S();
  // Comes first, since hiding the sub menus afterwards would hide the settings too.
  menu.HideAllSubMenus();
  menu.guildSettingsUI.SetActive(true);
}

void GuildRosterUIScript::OnInvestButtonTapped() {
  PlaySound_Select();
  Hud::ShowPopup(kInvest);
}

void GuildRosterUIScript::OnInviteButtonTapped() {
  Analytics::LogDesignEvent("social:inviteFriendsGuild:tapped");
  Analytics::SendFactsEvent("invite_friends_guild");
  SetupNativeShare(GameText("share_casmora_guild_code", Squads().currentGuild.guildCode));
}

// ---- Its members. They keep their places until somebody goes or the tab is opened again.

void GuildRosterUIScript::SetupGuildMembers() {
  // Pointers into the members map, used just within this method; what outlives it are the player
  // codes copied into order_.
  std::vector<const GuildMemberData*> sorted;
  for (const auto& [code, member] : Squads().currentGuild.members) sorted.push_back(&member);
  std::ranges::stable_sort(sorted, [](const GuildMemberData* a, const GuildMemberData* b) {
    // Higher points come first, and equal points are settled by the higher role value.
    return std::pair(a->reputationPoints, a->role) > std::pair(b->reputationPoints, b->role);
  });
  order_.clear();
  for (const GuildMemberData* member : sorted) order_.push_back(member->playerCode);
  ShowMembers();
}

// Draws the members in the order of order_ without changing it. Handlers that must not move
// anybody call this; those that may sort again call SetupGuildMembers, which ends here.
void GuildRosterUIScript::ShowMembers() {
  std::vector<GuildMemberData> members;
  for (const std::string& code : order_) {
    const auto member = Squads().currentGuild.members.find(code);
    // A code whose member has gone is passed over, so order_ may hold stale entries for a while.
    if (member != Squads().currentGuild.members.end()) members.push_back(member->second);
  }
  // Chairs are used as long as everybody has one. With 4 seats, 3 members sit in the clubhouse
  // without the invite button, 4 sit there with it, and 5 move to the scrolling list, also with
  // it.
  const bool isSmall = members.size() <= seats.size();
  clubhouse->SetActive(isSmall);
  guildMembersScrollRect->SetActive(!isSmall);
  inviteButton->SetActive(members.size() >= seats.size());  // or else free chairs invite
  auto show = [this](GuildMemberTabScript& row, const GuildMemberData& member) {
    row.Setup(member);
    row.Owner()->name = member.username;
    // Remembers the code and not the member, so a tap shows the member's data as they are then.
    SetTap(*row.button, [this, code = member.playerCode] { ShowPlayerStats(code); });
  };
  if (!isSmall) return guildMembers.Fill(members, show);
  for (size_t i = 0; i < seats.size(); ++i) {
    // Seats beyond the last member are hidden.
    seats[i]->SetActive(i < members.size());
    if (i < members.size()) show(*seats[i], members[i]);
  }
}

void GuildRosterUIScript::ShowPlayerStats(const std::string& playerCode) {
  const auto& members = Squads().currentGuild.members;
  const auto member = members.find(playerCode);
  // The member may have left between the drawing of the row and the tap.
  if (member == members.end()) return;
  PlaySound_Select();
  GuildMenuUIScript& menu = *GuildMenuUIScript::S();
  menu.guildMemberStatsUI.SetActive(true);
  menu.guildMemberStatsUI->Setup(member->second);
}

void GuildRosterUIScript::OnCurrentGuildMemberAdded(const GuildMemberData& member) {
  // A newcomer goes to the end so that the others keep their places, and a code already listed is
  // not added twice.
  if (std::ranges::count(order_, member.playerCode) == 0) order_.push_back(member.playerCode);
  ShowMembers();
  // The member count in the header has changed as well.
  SetupGuildSettings();
}

void GuildRosterUIScript::OnCurrentGuildMemberChanged(const GuildMemberData& member) {
  if (member.playerCode == PlayerCode()) {
    // Must be worked out before SetupGuildEvent, which overwrites eventGroupId_ by way of
    // ShowPartner; afterwards the two ids would be equal.
    const bool hasNewPartner = member.groupId != eventGroupId_;
    SetupGuildEvent();
    // A change of group sorts the list anew, and SetupGuildMembers draws it too, so ShowMembers is
    // not needed.
    if (hasNewPartner) return SetupGuildMembers();
  }
  ShowMembers();
}

void GuildRosterUIScript::OnCurrentGuildMemberRemoved(const GuildMemberData&) {
  // A gap has to be closed anyway, so this is a moment to sort again.
  SetupGuildMembers();
  SetupGuildSettings();
}

void GuildRosterUIScript::OnPlayerOnlineStatusChanged(const PlayerStatus&) {
  ShowMembers();
}

// ---- The house that the player renovates with one of them

void GuildRosterUIScript::OnGuildEventGroupChanged(const GuildEventGroupData&) {
  SetupGuildEvent();
  ShowMembers();
}

void GuildRosterUIScript::OnSharedHouseUpdated(const std::string&) {
  SetupGuildEvent();
}

bool GuildRosterUIScript::HasSeasonEnded() const {
  // The end time itself counts as ended.
  return Squads().currentGuild.currentSeasonEndTime <= GameClock::Now();
}

// Null when the player has no event group, or when the group's house is not among the shared
// houses.
HousePtr GuildRosterUIScript::SharedHouse() const {
  const GuildEventGroupData* group = Squads().PlayersEventGroup();
  const auto& houses = The<SharedHouseManager>().sharedHouses;
  const auto house = group ? houses.find(group->houseUniqueId) : houses.end();
  return house == houses.end() ? nullptr : house->second;
}

// The tests go from the latest stage to the earliest. A house wins over everything else, then a
// showcase entry, and only without both does the group decide.
GuildRosterUIScript::EventStep GuildRosterUIScript::NextStep() const {
  const GuildEventGroupData* group = Squads().PlayersEventGroup();
  if (SharedHouse()) return EventStep::EnterHouse;
  if (IsSharedHouseInShowcase()) return EventStep::ShowcaseStatus;
  if (!group) return EventStep::FindPartner;
  // A group with one member is still waiting for a partner and can be left; with two the house can
  // be viewed.
  return group->groupMembers.size() < 2 ? EventStep::LeavePartnership : EventStep::PreviewHouse;
}

void GuildRosterUIScript::SetupGuildEvent() {
  // Has to run first: it clears the info text and fills it if there is a partner, and
  // SetNoEventHouse writes its own text just when it finds that empty.
  ShowPartner();
  const HousePtr house = SharedHouse();
  eventHousePriceParent->SetActive(!house);
  eventHouseStatusText->SetActive(house != nullptr);
  house ? ShowEventHouse(house->style, static_cast<int>(house->houseOwned.x)) : SetNoEventHouse();
}

void GuildRosterUIScript::ShowPartner() {
  const GuildMemberData* player = Squads().Player();
  // OnCurrentGuildMemberChanged compares against this to notice a new partnership.
  eventGroupId_ = player ? player->groupId : "";
  eventHousePlayerAvatar->SetAvatar(ThisPlayer().avatarName);
  eventHouseInfoText->SetText("");
  const GuildMemberData* partner = EventPartner();
  eventHousePartnerAvatar->SetAvatar(partner ? partner->avatarName : "");
  if (!partner) return;
  eventHouseInfoText->SetText(GameText("guildEventGroupPartner_detail", partner->username));
}

void GuildRosterUIScript::ShowEventHouse(const std::string& style, int neighborhoodId) {
  const auto neighborhood = Atlas::Neighborhoods().find(neighborhoodId);
  eventCityId =
      neighborhood == Atlas::Neighborhoods().end() ? "" : neighborhood->second.neighborhoodCityNameId;
  // An unknown neighborhood leaves the city id empty, and then no picture is looked up and the
  // icon is hidden.
  ShowPicture(*eventCityIcon, eventCityId.empty() ? nullptr : Pictures::GetLargeImages(eventCityId + "_lto"));
  eventHouseIcon->SetSprite(HouseIcon(style));
  UpdateEventButton();
}

// The season's house as anybody can buy it with a partner.
void GuildRosterUIScript::SetNoEventHouse() {
  const std::string& name = Squads().eventHouseTemplate;
  // Loads when the season's house has another name or when no template is held, so redraws reuse
  // the loaded one and a load that gave nothing is tried again.
  if (!name.empty() && (!eventHouseTemplate_ || eventHouseTemplateName_ != name)) {
    eventHouseTemplateName_ = name;
    eventHouseTemplate_ = Catalogue::Load(name);
  }
  const auto& neighborhoods = Atlas::Neighborhoods();
  const auto neighborhood = neighborhoods.find(Squads().eventHouseNeighborhoodId);
  // Both the template and the neighborhood are needed, for the style and for the price.
  const bool isKnown = eventHouseTemplate_ && neighborhood != neighborhoods.end();
  ShowEventHouse(isKnown ? eventHouseTemplate_->sytleName : "", isKnown ? neighborhood->first : -1);
  if (!isKnown) {
    eventHousePriceText->SetText("~");
    // Must follow ShowEventHouse, which ends in UpdateEventButton and could turn the button on
    // again.
    return eventHouseButton->SetInteractable(false);
  }
  eventHousePriceText->SetText(
      "~" + GameUtility::FormatNumber(static_cast<float>(neighborhood->second.maxHousePrice)));
  // The line about the partner takes precedence over the type of the house.
  if (eventHouseInfoText->GetText().empty()) {
    eventHouseInfoText->SetText(GameText("houseType_body", eventHouseTemplate_->Style()));
  }
}

void GuildRosterUIScript::UpdateEventButton() {
  // The step's number is the index, so a new EventStep needs its label at the same position.
  static constexpr const char* kLabels[] = {
      // by EventStep
      "guildEventGroupSearch_button",    "guildEventGroupLeave_button", "guildEventGroupPreHouse_button",
      "guildEventGroupPostHouse_button", "showcaseStatus_button",
  };
  const EventStep step = NextStep();
  // Stores the new step and compares the old one in a single move; the arrival is played on a
  // change of step and not on every redraw.
  if (std::exchange(eventStep_, step) != step) Arrival::Of(*eventHouseButton->Owner()).Come();
  eventHouseButtonText->SetText(GameText(kLabels[static_cast<size_t>(NextStep())]));
  // No step can be taken after the season or without a member record of the player.
  eventHouseButton->SetInteractable(!HasSeasonEnded() && Squads().Player());
}

void GuildRosterUIScript::OnEventHouseButtonTapped() {
  PlaySound_Select();
  // Handed to the two requests below to bring the button back if they fail.
  const auto failed = WhileAlive(this, [this] { UpdateEventButton(); });  // else the player's record changes
  // The season may have ended since the button was last drawn, so the conditions are tested again
  // at the tap.
  if (HasSeasonEnded() || !Squads().Player()) return eventHouseButton->SetInteractable(false);
  // Worked out anew and not taken from eventStep_, so the action fits the data of this moment.
  switch (NextStep()) {
    case EventStep::EnterHouse: {
      // Not null here, because NextStep returns EnterHouse just when SharedHouse finds a house.
      const HousePtr house = SharedHouse();
      const HousePtr visited = Place::VisitedHouse();
      // Compares ids and not pointers. A player already in the house merely has the menus closed.
      const bool isThere = visited && visited->houseUniqueId == house->houseUniqueId;
      Hud::Cancel();
      if (!isThere) Hud::GoToHouseData(house, true);
      return;
    }
    case EventStep::ShowcaseStatus:
      Hud::Cancel();
      return Hud::Toggle(HudMenu::VotingSubmitted, true);
    case EventStep::FindPartner:
      Analytics::SendFactsEvent("team_tab_looking_for_partner");
      // Off until the answer, so that one tap makes one request.
      eventHouseButton->SetInteractable(false);
      return Squads().JoinEventGroup("", {}, failed);
    case EventStep::LeavePartnership:
      eventHouseButton->SetInteractable(false);
      return Squads().LeaveEventGroup({}, failed);
    case EventStep::PreviewHouse:
      Hud::Cancel();
      return Hud::GoToGuildEventHouse(Squads().eventHouseTemplate, Squads().eventHouseNeighborhoodId, 0);
  }
}

}  // namespace casmora
