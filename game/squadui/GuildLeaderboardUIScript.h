#pragma once
#include "engine/ui/RecyclingList.h"
#include "squads/GuildGlobalLeaderboard.h"
#include "squads/Squad.h"
#include "squadui/GuildLeagueLegendUIScript.h"
#include "squadui/Listening.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/hud/WorkersDisplay.h"
#include "ui/menus/LeaderboardTabScript.h"

namespace casmora {

// A squad on one of the boards. The player's own shows what it is called now.
class GuildGlobalLeaderboardTabScript : public LeaderboardTabScript {
 public:
  void Setup(const GuildGlobalLeaderboardEntry& entry, EventType eventType, int ranking);
  void SetRanking(int ranking) override;

  static Squad::GuildLeague GetRankingEquivalentLeague(int ranking);  // by capital

  Ref<UIImage> backgroundImage, insigniaImage, regionImage;
  Ref<CMRichTextUIHelper> nameText;
  SpritePtr defaultSprite, highlightSprite;

 protected:
  void SetupLayout(const LeaderboardEntry& entry) override;

 private:
  EventType board_ = EventType::cloutLadderEvent;
};

// The first three stand together on the podium, which is the first row; each other squad has one of its own.
class SquadBoardRow : public Component {
 public:
  void Show(const GuildGlobalLeaderboard& board, EventType eventType, int row);

  static int RowOf(int place);  // counted from 0
  static int Count(const GuildGlobalLeaderboard& board);
  static float HeightOf(int row);

  Ref<Object> podium;
  Ref<GuildGlobalLeaderboardTabScript> first, second, third, other;
};

// The squad's division, what that gives to the player, and how the squad stands: among those of its division
// by clout, among all by capital.
class GuildLeaderboardUIScript : public Component {
 public:
  void Setup();
  void OnToggleLeaderboardTapped();
  void OnLegendButtonTapped();
  void OnWorkerAddOneButtonTapped();

  Ref<UIImage> leagueCardImage;
  Ref<CMTextUIHelper> nameText, refreshTimerText, capitalText, cloutText;
  Ref<Button> workerAddOneButton;
  Ref<Object> workerTimerPanel, workerExhaustedPanel;
  Ref<CMTextUIHelper> workerTimerText, workerDescriptionText;

  Ref<Button> cloutButton, capitalButton;
  Ref<Object> board;  // all that makes room for the legend
  Ref<Object> loadingIcon;
  Rows<SquadBoardRow> rows;
  Ref<RecyclingList> list;
  Ref<GuildGlobalLeaderboardTabScript> playerGuildLeaderboardTab;
  Ref<CMTextUIHelper> playerGuildTooltipText;
  Ref<GuildLeagueLegendUIScript> guildLeagueLegendUI;

 protected:
  void OnEnable() override;
  void OnDisable() override { listening_.Stop(); }
  void OnUpdate() override;

 private:
  using BonusWorkerState = WorkersDisplay::BonusWorkerState;

  const GuildGlobalLeaderboard& Board() const;
  void ShowLegend(bool show);
  void SetupLeaderboard();
  void SetupGuildSettings();  // the squad may have another name now
  void SetupGuildLeague();
  BonusWorkerState FindBonusWorkerState() const;
  void SetBonusWorkerState(BonusWorkerState state);
  void ShowTimes();

  Listening listening_;
  EventType currentLeaderboardType_ = EventType::cloutLadderEvent;  // or profit, for capital
  BonusWorkerState bonusWorkerState_ = BonusWorkerState::Available;
  float timer_ = 1;  // since the times were shown, in seconds
};

}  // namespace casmora
