/*
 * Opens a popup to report a squad and sends the chosen reason to GuildManager. Open must run
 * first, as it stores the squad's id and fills the reasons that ReportGuild reads.
 */
#include "squadui/GuildReportUIScript.h"

#include "core/The.h"
#include "hub/UISoundType.h"
#include "squads/GuildManager.h"
#include "squadui/GuildCard.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(GuildReportUIScript) {
  Field("reportText", &GuildReportUIScript::reportText);
  Field("reportGuildReasonDropdown", &GuildReportUIScript::reportGuildReasonDropdown);
  Field("reportButton", &GuildReportUIScript::reportButton);
  Action("ReportGuild", &GuildReportUIScript::ReportGuild);
}

namespace {

using Reason = GuildManager::ReportGuildReason;

}  // namespace

void GuildReportUIScript::Open(const GuildData& guildData) {
  auto* report = Hud::GetPopup<GuildReportUIScript>("UI/Menu/Guild/Report");
  report->ShowHide(true);
  report->guildId_ = guildData.guildId;
  report->reportButton->SetInteractable(true);
  report->reportText->SetText(GameText("reportGuild_detail", InLabel(guildData.guildName)));
  std::vector<std::string> reasons;
  // Has to follow the numeric order of the enum, because ReportGuild casts the dropdown position
  // straight back to a Reason.
  for (Reason reason : {Reason::name, Reason::hateSpeech, Reason::exploit})
    reasons.push_back(GameText(fmt::format("reportGuildReason_{}_option", EnumName(reason))));
  report->reportGuildReasonDropdown->SetOptions(reasons);
  report->reportGuildReasonDropdown->SetValue(0);
}

void GuildReportUIScript::ReportGuild() {
  // A second tap while the popup closes sends nothing.
  if (IsLeaving()) return;
  ShowHide(false);
  // The callback captures nothing of the popup, so it can run after the popup is gone.
  The<GuildManager>().ReportGuild(guildId_, static_cast<Reason>(reportGuildReasonDropdown->Value()), [] {
    Dialogs::ShowDialog(DialogType::ReportGuildSuccess);
    PlayUISound(UISoundType::FANFARE_GENERIC_01);
  });
}

}  // namespace casmora
