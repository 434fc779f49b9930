/*
 * Shows a squad the player may join, with its ranked members, and carries the join through. Setup
 * copies the squad and decides whether the join button works; a tap checks Status on that copy and
 * opens the matching dialog, and a yes there sends the request. If the squad turns out to be full,
 * OnFull brings the stored search result, the search list and this screen up to date, the last by
 * running Setup again.
 */
#include "squadui/GuildPropertiesUIScript.h"

#include <algorithm>
#include <tuple>

#include "backend/SignedIn.h"
#include "core/The.h"
#include "hub/PlayerProgress.h"
#include "renovation/ReputationManager.h"
#include "squads/GuildManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildReportUIScript.h"
#include "squadui/GuildSearchUIScript.h"
#include "ui/ButtonSounds.h"
#include "ui/Dialogs.h"

namespace casmora {

DESCRIBE(GuildPropertiesUIScript) {
  Field("guildCard", &GuildPropertiesUIScript::guildCard);
  Field("member", &GuildPropertiesUIScript::members);
  Field("guildJoinButton", &GuildPropertiesUIScript::guildJoinButton);
  Action("OnJoinButtonTapped", &GuildPropertiesUIScript::OnJoinButtonTapped);
  Action("OnReportButtonTapped", &GuildPropertiesUIScript::OnReportButtonTapped);
}

namespace {

using RecruitmentType = GuildData::RecruitmentType;

// By clout, then by role; whoever stood first stays first.
std::vector<GuildMemberData> Ranked(const GuildData& guild) {
  std::vector<GuildMemberData> members;
  for (const auto& [code, member] : guild.members) members.push_back(member);
  // Sorts downwards on the pair of points and role: (500, role 1), (900, role 0), (500, role 2)
  // become 900, then 500 with role 2, then 500 with role 1. Equal pairs keep the order of the
  // members map.
  std::ranges::stable_sort(members, std::greater(), [](const GuildMemberData& member) {
    return std::tuple(member.reputationPoints, member.role);
  });
  return members;
}

}  // namespace

void GuildPropertiesUIScript::Setup(const GuildData& guildData) {
  // A copy, because later taps still need the squad when the search results have changed.
  guildData_ = guildData;
  guildCard->Show(guildData_);
  // Levels are counted from 1 and squad minimums from 0, so level 6 gives standing 5 and just
  // meets a minimum of 5.
  const int city = PlayerProgress::HouseLvl(),
            standing = The<ReputationManager>().GetCurrentLevel() - 1;  // as squads count, from 0
  const bool isCityReached = city >= guildData_.houseLvlMinimum,
             isStandingReached = standing >= guildData_.tasteMakerRankMinimum;
  using enum CMTextUIHelper::ColorType;
  guildCard->requiredCityText->SetTextColor(isCityReached ? StandardText : RedText);
  guildCard->requiredStandingText->SetTextColor(isStandingReached ? StandardText : RedText);
  // Squads that take members by invitation still get a working button; closed ones do not.
  guildJoinButton->SetInteractable(isCityReached && isStandingReached &&
                                   guildData_.recruitmentType != RecruitmentType::closed);
  members.Fill(Ranked(guildData_),
               [](GuildMemberTabScript& row, const GuildMemberData& member) { row.Setup(member); });
}

// ---- Joining

GuildPropertiesUIScript::JoinGuildStatus GuildPropertiesUIScript::Status() const {
  // Being full is tested before being banned, so a banned player sees the full message for a full
  // squad. The answer rests on the copy held here and may be out of date, which is why OnFull
  // exists.
  if (static_cast<int>(guildData_.members.size()) >= guildData_.MaxMemberCount())
    return JoinGuildStatus::FULL;
  const bool isBanned = std::ranges::count(guildData_.banned, PlayerCode()) > 0;
  return isBanned ? JoinGuildStatus::BANNED : JoinGuildStatus::AVAILABLE;
}

void GuildPropertiesUIScript::OnJoinButtonTapped() {
  ShowConfirmDialog(Status());
}

void GuildPropertiesUIScript::ShowConfirmDialog(JoinGuildStatus status) {
  switch (status) {
    case JoinGuildStatus::AVAILABLE:
      // The id is copied into the callback, so a yes joins the squad that was asked about even if
      // the screen shows another by then.
      Dialogs::CreateGenericDialog(GameText("joinGuildConfirm_header"),
                                   GameText("joinGuildConfirm_detail", InLabel(guildData_.guildName)),
                                   GameText("yes"),
                                   WhileAlive(this, [this, id = guildData_.guildId] { JoinGuild(id); }),
                                   InsigniaOf(guildData_.guildInsigniaName));
      break;
    case JoinGuildStatus::FULL:
      Dialogs::CreateGenericDialog(GameText("joinGuildErrorFull_header"),
                                   GameText("joinGuildErrorFull_detail"));
      break;
    case JoinGuildStatus::BANNED:
      Dialogs::CreateGenericDialog(GameText("joinGuildErrorBlacklist_header"),
                                   GameText("joinGuildErrorBlacklist_detail"));
      break;
  }
}

// The menu shows the new squad as soon as the player is in it.
void GuildPropertiesUIScript::JoinGuild(const std::string& guildId) {
  guildJoinButton->SetInteractable(false);
  // Passed in two places below, while OnFull enables the button itself, so whichever of these
  // callbacks comes ends the block on further taps.
  const auto release = WhileAlive(this, [this] { guildJoinButton->SetInteractable(true); });
  The<GuildManager>().JoinGuild(
      guildId, release, WhileAlive(this, [this](const JSONObject& answer) { OnFull(answer); }), release);
}

// It filled up after it was found. Everybody shows it as it is now.
void GuildPropertiesUIScript::OnFull(const JSONObject& answer) {
  ShowConfirmDialog(JoinGuildStatus::FULL);
  // Must come before Setup below, which may turn the button off again for the fresh data.
  guildJoinButton->SetInteractable(true);
  const auto guild = answer.Has("guildData") ? GuildData::Read(answer.Object("guildData")) : std::nullopt;
  // Without readable squad data in the answer the dialog is all that happens.
  if (!guild) return;
  // A reference, so the entry is replaced in the manager's own list before the search screen
  // redraws from it.
  auto& found = The<GuildManager>().searchGuildResult;
  const auto known = std::ranges::find(found, guild->guildId, &GuildData::guildId);
  if (known != found.end()) *known = *guild;
  GuildMenuUIScript::S()->guildSearchUI->UpdateGuilds();
  // The player may have opened another squad while waiting; that one is left as it is.
  if (guildData_.guildId == guild->guildId) Setup(*guild);
}

void GuildPropertiesUIScript::OnReportButtonTapped() {
  PlaySound_Select();
  GuildReportUIScript::Open(guildData_);
}

}  // namespace casmora
