/*
 * Shows one squad member in two steps. Setup fills in what the caller already knows and asks the
 * cloud storage for the rest; ShowPlayerStats then adds city, standing and figures, and replaces
 * the name and avatar with those from the answer. While the screen is enabled, a change to the
 * same member runs Setup again, which starts a new request and makes earlier ones count for
 * nothing.
 */
#include "squadui/GuildMemberStatsUIScript.h"

#include <algorithm>

#include "backend/CloudStorageDataManager.h"
#include "core/Cities.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "renovation/ReputationManager.h"
#include "squads/PlayerStatusManager.h"
#include "squads/Squad.h"
#include "squadui/GuildMemberTabScript.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(GuildMemberStatsUIScript) {
  Field("avatarImage", &GuildMemberStatsUIScript::avatarImage);
  Field("usernameText", &GuildMemberStatsUIScript::usernameText);
  Field("roleText", &GuildMemberStatsUIScript::roleText);
  Field("statusText", &GuildMemberStatsUIScript::statusText);
  Field("playerStatsParent", &GuildMemberStatsUIScript::playerStatsParent);
  Field("loadingIcon", &GuildMemberStatsUIScript::loadingIcon);
  Field("cityText", &GuildMemberStatsUIScript::cityText);
  Field("standingText", &GuildMemberStatsUIScript::standingText);
  Field("standingImage", &GuildMemberStatsUIScript::standingImage);
  Field("cloutText", &GuildMemberStatsUIScript::cloutText);
  Field("capitalText", &GuildMemberStatsUIScript::capitalText);
  Field("cloutRow", &GuildMemberStatsUIScript::cloutRow);
  Field("capitalRow", &GuildMemberStatsUIScript::capitalRow);
}

namespace {

using GuildEvents = Squad::GuildEvents;

void ShowFigure(Object& row, CMTextUIHelper& label, const JSONObject& stats, std::string_view name) {
  // The row depends on the field being there, not on its value: a clout of 0 is shown, a missing
  // one hides the row.
  row.SetActive(stats.Has(name));
  label.SetText(FormatNumber(stats.Get<int64_t>(name), "N0"));
}

}  // namespace

void GuildMemberStatsUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  listening_.To(PlayerSquad().GuildMemberEventSystem, GuildEvents::MemberChanged, this,
                &GuildMemberStatsUIScript::OnGuildMemberChanged);
}

void GuildMemberStatsUIScript::OnDisable() {
  listening_.Stop();
}

void GuildMemberStatsUIScript::Setup(const GuildMemberData& member) {
  playerCode_ = member.playerCode;
  usernameText->SetText(member.username);
  roleText->SetText(TitleOf(member.role));
  avatarImage->SetAvatar(member.avatarName);
  The<PlayerStatusManager>().SetPlayerStatusText(playerCode_, *statusText);
  // Hides the figures of the member shown before until the new answer is in.
  playerStatsParent->SetActive(false);
  loadingIcon->SetActive(true);
  // Each Setup takes the next number and its callbacks keep a copy. If member A got 1 and B then
  // got 2, A's late answer compares 1 with 2 and is dropped, so it cannot appear under B's name.
  auto isLatest = [this, request = ++request_] { return request == request_; };
  CloudStorageDataManager::CM_GetPlayerStats(playerCode_,
                                             WhileAlive(this,
                                                        [this, isLatest](const JSONObject& answer) {
                                                          if (isLatest())
                                                            ShowPlayerStats(answer.Object("playerStats"));
                                                        }),
                                             WhileAlive(this, [this, isLatest] {
                                               // Ends the waiting without showing figures; the
                                               // name, role and avatar from Setup stay. The check
                                               // keeps an outdated request from hiding the icon
                                               // while a newer one is still under way.
                                               if (isLatest()) loadingIcon->SetActive(false);
                                             }));
}

void GuildMemberStatsUIScript::ShowPlayerStats(const JSONObject& stats) {
  loadingIcon->SetActive(false);
  playerStatsParent->SetActive(true);
  usernameText->SetText(stats.Text("username"));
  avatarImage->SetAvatar(stats.Text("avatarName"));
  // The number is used as an index, so it is kept within the cities this build has: a member who
  // is further on shows the highest of them.
  const int city = std::clamp(stats.Get<int>("houseLvl"), 0, Cities::HIGHEST_AVAILABLE_CITY_ID);
  cityText->SetText(GameText(Cities::cityNameIds[static_cast<size_t>(city)]));
  const auto& ranks = ReputationManager::RankTextIDs;
  const int level =
      The<ReputationManager>().GetLevelFromReputation(stats.Get<int64_t>("voteDataTotalReputationPoints"));
  // Levels count from 1 and ranks from 0, so level 1 gives rank 0. Level 0 also ends at 0, and a
  // level beyond the table gets the last rank. The table must not be empty, as the upper bound
  // would fall below the lower.
  const int rank = std::clamp(level - 1, 0, static_cast<int>(ranks.size()) - 1);
  standingText->SetText(GameText(ranks[static_cast<size_t>(rank)]));
  standingImage->SetSprite(Hud::RankIcon(rank));
  ShowFigure(*cloutRow, *cloutText, stats, "reputationPoints");
  ShowFigure(*capitalRow, *capitalText, stats, "investedCapital");
}

void GuildMemberStatsUIScript::OnGuildMemberChanged(const GuildMemberData& member) {
  // The event tells of other members too, so the code is compared first. Setup then hides the
  // figures and fetches them again.
  if (member.playerCode == playerCode_) Setup(member);
}

}  // namespace casmora
