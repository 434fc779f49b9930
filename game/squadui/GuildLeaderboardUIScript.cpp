/*
 * Ranks squads on two boards, by capital and by reputation, and shows the player's division with
 * its benefits and bonus worker. Setup fills the window from what GuildManager holds, and again
 * when the requested boards arrive. SetupLeaderboard gives the list a copy of the chosen board, in
 * which row 0 is a podium for three and later rows hold one squad. OnUpdate pins the player's own
 * squad below the list while its row is out of sight, and renews the times by a timer.
 */
#include "squadui/GuildLeaderboardUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/Pictures.h"
#include "liveops/PowerUpManager.h"
#include "squads/GuildManager.h"
#include "squadui/GuildCard.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildGlobalLeaderboardTabScript) {
  Field("backgroundImage", &GuildGlobalLeaderboardTabScript::backgroundImage);
  Field("insigniaImage", &GuildGlobalLeaderboardTabScript::insigniaImage);
  Field("regionImage", &GuildGlobalLeaderboardTabScript::regionImage);
  Field("nameText", &GuildGlobalLeaderboardTabScript::nameText);
  Field("defaultSprite", &GuildGlobalLeaderboardTabScript::defaultSprite);
  Field("highlightSprite", &GuildGlobalLeaderboardTabScript::highlightSprite);
}

DESCRIBE(SquadBoardRow) {
  Field("podium", &SquadBoardRow::podium);
  Field("first", &SquadBoardRow::first);
  Field("second", &SquadBoardRow::second);
  Field("third", &SquadBoardRow::third);
  Field("other", &SquadBoardRow::other);
}

DESCRIBE(GuildLeaderboardUIScript) {
  Field("leagueCardImage", &GuildLeaderboardUIScript::leagueCardImage);
  Field("nameText", &GuildLeaderboardUIScript::nameText);
  Field("refreshTimerText", &GuildLeaderboardUIScript::refreshTimerText);
  Field("capitalText", &GuildLeaderboardUIScript::capitalText);
  Field("cloutText", &GuildLeaderboardUIScript::cloutText);
  Field("workerAddOneButton", &GuildLeaderboardUIScript::workerAddOneButton);
  Field("workerTimerPanel", &GuildLeaderboardUIScript::workerTimerPanel);
  Field("workerExhaustedPanel", &GuildLeaderboardUIScript::workerExhaustedPanel);
  Field("workerTimerText", &GuildLeaderboardUIScript::workerTimerText);
  Field("workerDescriptionText", &GuildLeaderboardUIScript::workerDescriptionText);
  Field("cloutButton", &GuildLeaderboardUIScript::cloutButton);
  Field("capitalButton", &GuildLeaderboardUIScript::capitalButton);
  Field("board", &GuildLeaderboardUIScript::board);
  Field("loadingIcon", &GuildLeaderboardUIScript::loadingIcon);
  Field("row", &GuildLeaderboardUIScript::rows);
  Field("list", &GuildLeaderboardUIScript::list);
  Field("playerGuildLeaderboardTab", &GuildLeaderboardUIScript::playerGuildLeaderboardTab);
  Field("playerGuildTooltipText", &GuildLeaderboardUIScript::playerGuildTooltipText);
  Field("guildLeagueLegendUI", &GuildLeaderboardUIScript::guildLeagueLegendUI);
  Action("OnToggleLeaderboardTapped", &GuildLeaderboardUIScript::OnToggleLeaderboardTapped);
  Action("OnLegendButtonTapped", &GuildLeaderboardUIScript::OnLegendButtonTapped);
  Action("OnWorkerAddOneButtonTapped", &GuildLeaderboardUIScript::OnWorkerAddOneButtonTapped);
}

namespace {

using GuildLeague = Squad::GuildLeague;
using ColorType = CMTextUIHelper::ColorType;

constexpr int kOnPodium = 3;

GuildManager& Squads() {
  return The<GuildManager>();
}

Color ColorOf(GuildLeague league) {
  switch (GuildLeagueLegendTabScript::BaseOf(league)) {
    case GuildLeague::champions:
      return *Color::Parse("#B25DC2");
    case GuildLeague::allStar:
      return *Color::Parse("#81B7EA");
    case GuildLeague::major:
      return *Color::Parse("#AADE6E");
    default:
      return *Color::Parse("#C3DAEB");
  }
}

std::string SquadBenefit(std::string_view category) {
  const auto& benefits = The<PowerUpManager>().squadBenefits;
  const auto benefit = benefits.find(category);
  return benefit == benefits.end() ? "~" : "+" + FormatNumber(benefit->second, "0.#%");
}

// May be null, and may also be a worker whose time has run out, so callers look at the time left
// as well.
const PowerUp* SquadWorker() {
  return The<PowerUpManager>().FindActive("workerPowerUps");
}

bool IsInSight(const RecyclingList& list, int row) {
  const Object* view = list.ViewOf(row);
  // The list may have no view for a row that is scrolled away, and that counts as out of sight.
  if (!view) return false;
  const RectTransform& window = *RectTransform::Of(list)->ParentRect();
  return window.GetRect().Contains(RectTransform::Of(view)->RectIn(window).Center());
}

// The player's squad stands below the list while its own place there is out of sight. The list has that room
// otherwise.
void Pin(Component& own, const RecyclingList& list, bool isPinned) {
  // Called at every update, so the layout is touched just when the state changes.
  if (own.Owner()->IsActiveSelf() == isPinned) return;
  own.SetActive(isPinned);
  const RectTransform& row = *RectTransform::Of(own);
  RectTransform& board = *RectTransform::Of(list)->ParentRect()->ParentRect();
  // With the own row from 20 to 108 above the bottom and a spacing of 8, the board ends at 116
  // while the row is pinned and at 20 otherwise.
  board.SetOffsetMin({board.OffsetMin().x, isPinned ? row.OffsetMax().y + list.spacing : row.OffsetMin().y});
}

}  // namespace

// ---- One squad

void GuildGlobalLeaderboardTabScript::Setup(const GuildGlobalLeaderboardEntry& entry, EventType eventType,
                                            int ranking) {
  // Set first, because SetRanking reads it and may be called from the base's Setup.
  board_ = eventType;
  LeaderboardTabScript::Setup(entry, eventType, ranking);
  SetPoints(eventType == EventType::profitLadderEvent ? entry.guild.capital
                                                      : entry.guild.totalReputationPoints);
}

void GuildGlobalLeaderboardTabScript::SetupLayout(const LeaderboardEntry& entry) {
  const GuildData& own = Squads().currentGuild;
  // On these boards playerId carries a squad's id. For the player's own squad the current data
  // replaces the board's, so a new name or insignia shows without fetching the board again.
  const bool isOwn = entry.playerId == own.guildId;
  const GuildData& guild = isOwn ? own : static_cast<const GuildGlobalLeaderboardEntry&>(entry).guild;
  backgroundColor->SetImageColor(ImageColorHelper::ImageColor::COLOR_F5F5F5);
  backgroundImage->SetSprite(isOwn ? highlightSprite : defaultSprite);
  nameText->SetText(guild.guildName);
  insigniaImage->SetSprite(InsigniaOf(guild.guildInsigniaName));
  const SpritePtr flag = FlagOf(guild.region);
  regionImage->SetActive(flag != nullptr);
  regionImage->SetSprite(flag);
}

GuildLeague GuildGlobalLeaderboardTabScript::GetRankingEquivalentLeague(int ranking) {
  // Places 1 to 3 count as champions, 4 to 10 as allStar and 11 to 50 as major. A squad without a
  // place arrives as -1 and falls to minor with the rest.
  if (ranking < 1 || ranking > 50) return GuildLeague::minor;
  return ranking <= 3 ? GuildLeague::champions : ranking <= 10 ? GuildLeague::allStar : GuildLeague::major;
}

// Behind the medals, all squads of a division are of one colour.
void GuildGlobalLeaderboardTabScript::SetRanking(int ranking) {
  LeaderboardTabScript::SetRanking(ranking);
  if (ranking >= 1 && ranking <= kOnPodium) return;
  // On the capital board the colour follows the place; on the other one it is that of the player's
  // current division, whatever the place.
  rankingImage->SetColor(ColorOf(board_ == EventType::profitLadderEvent ? GetRankingEquivalentLeague(ranking)
                                                                        : Squads().GetCurrentGuildLeague()));
}

// ---- A row of the board

int SquadBoardRow::RowOf(int place) {
  // Places count from 0. Places 0 to 2 share row 0, place 3 is in row 1 and place 10 in row 8; -1,
  // for no place, stays -1.
  return place < kOnPodium ? std::min(place, 0) : place - kOnPodium + 1;
}

int SquadBoardRow::Count(const GuildGlobalLeaderboard& board) {
  // The row of the last squad, plus one: five squads end at place 4 in row 2, which makes 3 rows,
  // and an empty board gives -1 + 1 = 0.
  return RowOf(static_cast<int>(board.leaderboard.size()) - 1) + 1;
}

float SquadBoardRow::HeightOf(int row) {
  return row == 0 ? 440 : 88;
}

void SquadBoardRow::Show(const GuildGlobalLeaderboard& board, EventType eventType, int row) {
  const auto ShowSquad = [&](GuildGlobalLeaderboardTabScript& squad, int place) {
    // A board of fewer than three squads leaves places on the podium empty.
    const bool isThere = place < static_cast<int>(board.leaderboard.size());
    squad.SetActive(isThere);
    if (isThere) squad.Setup(board.leaderboard[static_cast<size_t>(place)], eventType, place + 1);
  };
  podium->SetActive(row == 0);
  other->SetActive(row > 0);
  // The reverse of RowOf: row 1 holds place 3, shown as rank 4.
  if (row > 0) return ShowSquad(*other, row + kOnPodium - 1);
  ShowSquad(*first, 0);
  ShowSquad(*second, 1);
  ShowSquad(*third, 2);
}

// ---- The window

void GuildLeaderboardUIScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  listening_.To(Squads().GuildEventSystem, Squad::GuildEvents::SettingsChanged, this,
                &GuildLeaderboardUIScript::SetupGuildSettings);
  Setup();
}

void GuildLeaderboardUIScript::Setup() {
  // The boards may come later, so the lines below show what is already known and the callback goes
  // over it again. It leaves the legend alone, so a player who has opened that meanwhile keeps it.
  Squads().GetAllLeaderboards(WhileAlive(this, [this] {
    SetupGuildLeague();
    SetupLeaderboard();
  }));
  SetupGuildLeague();
  ShowLegend(false);
  SetupLeaderboard();
}

void GuildLeaderboardUIScript::OnUpdate() {
  if (!GameRuns()) return;
  // Checked at every update, since scrolling can bring the own row in or out at any moment; the
  // times below wait for the timer.
  Pin(*playerGuildLeaderboardTab, *list, !IsInSight(*list, SquadBoardRow::RowOf(Board().guildIndex)));
  timer_ += Clock::Delta();
  if (timer_ < 1) return;
  timer_ = 0;
  ShowTimes();
}

void GuildLeaderboardUIScript::ShowTimes() {
  const uint64_t now = GameClock::Now(), end = Squads().currentGuild.currentSeasonEndTime;
  const uint64_t workerTimeLeft = SquadWorker() ? PowerUpManager::TimeLeft(*SquadWorker()) : 0;
  // The state was fixed when the division was last set up, so a worker whose time has run out
  // since is noticed here and becomes Expired.
  const bool isWorkerDone = bonusWorkerState_ == BonusWorkerState::Active && workerTimeLeft == 0;
  if (now >= end || isWorkerDone) SetupGuildLeague();
  // The times are unsigned, so end - now would wrap to a huge number once the season is over.
  if (now < end) {
    refreshTimerText->SetTextAndColor(
        GameText("guildLeagueRefreshesIn_detail", GameUtility::FormatTime(end - now)),
        ColorType::WhiteText);
  } else {
    refreshTimerText->SetTextAndColor(GameText("guildEventStart_detail"), ColorType::RedText);
  }
  workerTimerText->SetText(GameUtility::FormatTime(workerTimeLeft));
}

// ---- The division, and what it gives

void GuildLeaderboardUIScript::SetupGuildLeague() {
  const GuildLeague league = Squads().GetCurrentGuildLeague();
  nameText->SetText(GameText(fmt::format("guildLeague_{}_header", EnumName(league))));
  const SpritePtr card = Pictures::GetLargeImages(fmt::format("card_league_{}", EnumName(league)));
  if (card) leagueCardImage->SetSprite(card);
  capitalText->SetText(SquadBenefit("offerPowerUps"));
  cloutText->SetText(SquadBenefit("cloutPowerUps"));
  SetBonusWorkerState(FindBonusWorkerState());
  // Fills the timer, so that the next update shows the times without waiting another second.
  timer_ = 1;
}

GuildLeaderboardUIScript::BonusWorkerState GuildLeaderboardUIScript::FindBonusWorkerState() const {
  if (SquadWorker() && PowerUpManager::TimeLeft(*SquadWorker()) > 0) return BonusWorkerState::Active;
  // The worker comes once a season: with a season start at 1000, an activation at 900 leaves it
  // available again, while one at 1200 doesn't.
  const bool wasHere =
      Squads().lastActivatedGuildWorkerTimestamp > Squads().currentGuild.currentSeasonStartTime;
  return SquadWorker() || wasHere ? BonusWorkerState::Expired : BonusWorkerState::Available;
}

void GuildLeaderboardUIScript::SetBonusWorkerState(BonusWorkerState state) {
  bonusWorkerState_ = state;
  workerAddOneButton->SetActive(state == BonusWorkerState::Available);
  workerTimerPanel->SetActive(state == BonusWorkerState::Active);
  workerExhaustedPanel->SetActive(state == BonusWorkerState::Expired);
  const GuildDivisionConstants* division = Squads().GetCurrentGuildDivisionConstants();
  // The duration comes from the division's constants, which can be null; then there is nothing to
  // say unless the worker has expired.
  workerDescriptionText->SetActive(state == BonusWorkerState::Expired || division);
  if (state == BonusWorkerState::Expired) {
    workerDescriptionText->SetText(GameText("guildBenefitsRefreshesIn_detail"));
  } else if (division) {
    workerDescriptionText->SetText(GameText("guildBenefitsBonusFor_detail") + " " +
                                   GameUtility::FormatTimeLong(division->guildBasedWorkerDuration));
  }
}

void GuildLeaderboardUIScript::OnWorkerAddOneButtonTapped() {
  PlaySound_Click();
  workerAddOneButton->SetInteractable(false);
  // Serves success and failure alike, as the state is worked out from the squad's data in both
  // cases.
  auto ready = WhileAlive(this, [this] {
    SetupGuildLeague();
    workerAddOneButton->SetInteractable(true);
  });
  Squads().ActivateGuildBasedWorker(ready, ready);
}

// ---- The boards

const GuildGlobalLeaderboard& GuildLeaderboardUIScript::Board() const {
  return currentLeaderboardType_ == EventType::profitLadderEvent ? Squads().capitalLeaderboard
                                                                 : Squads().globalLeaderboard;
}

void GuildLeaderboardUIScript::SetupLeaderboard() {
  const bool isByCapital = currentLeaderboardType_ == EventType::profitLadderEvent;
  // The button of the board on view is the locked one, so what can be tapped leads to the other
  // board.
  cloutButton->SetInteractable(isByCapital);
  capitalButton->SetInteractable(!isByCapital);
  playerGuildTooltipText->SetText(isByCapital ? GameText("guildLeaderboard_capital_tooltip")
                                              : GameText("guildLeaderboard_clout_tooltip"));
  loadingIcon->SetActive(!Squads().doneGettingLeaderboard && Board().leaderboard.empty());
  // A copy, shared with the function that fills the rows: that may run later, as rows scroll into
  // view, when GuildManager's board may have been replaced.
  const auto shown = std::make_shared<const GuildGlobalLeaderboard>(Board());
  list->rowHeight = SquadBoardRow::HeightOf;
  rows.Fill(static_cast<size_t>(SquadBoardRow::Count(*shown)),
            [shown, type = currentLeaderboardType_](SquadBoardRow& row, size_t index) {
              row.Show(*shown, type, static_cast<int>(index));
            });
  // Scrolls to one row above the own one, so that the squads ahead can be seen, too: place 10 is
  // in row 8 and leads to row 7. A place on the podium and no place at all both lead to 0.
  list->ScrollTo(std::max(SquadBoardRow::RowOf(shown->guildIndex) - 1, 0));
  SetupGuildSettings();
}

void GuildLeaderboardUIScript::SetupGuildSettings() {
  GuildGlobalLeaderboardEntry own;
  own.guild = Squads().currentGuild;
  own.playerId = own.guild.guildId;
  // Until the boards are there, the index isn't used and the own squad is shown with the ranking
  // -1.
  const int place = Squads().doneGettingLeaderboard ? Board().guildIndex : -1;
  playerGuildLeaderboardTab->Setup(own, currentLeaderboardType_, place < 0 ? -1 : place + 1);
  // The own squad's row in the list takes its name and insignia from the current data, too, so it
  // is drawn again.
  list->Refresh();
}

void GuildLeaderboardUIScript::OnToggleLeaderboardTapped() {
  PlaySound_Select();
  currentLeaderboardType_ = currentLeaderboardType_ == EventType::profitLadderEvent
                                ? EventType::cloutLadderEvent
                                : EventType::profitLadderEvent;
  ShowLegend(false);
  SetupLeaderboard();
}

void GuildLeaderboardUIScript::OnLegendButtonTapped() {
  PlaySound_Select();
  // Board and legend exclude each other, so the board's state tells which one comes next.
  ShowLegend(board->IsActiveSelf());
}

void GuildLeaderboardUIScript::ShowLegend(bool show) {
  board->SetActive(!show);
  guildLeagueLegendUI->SetActive(show);
}

}  // namespace casmora
