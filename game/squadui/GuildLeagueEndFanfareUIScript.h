#pragma once
#include <vector>

#include "engine/animation/Animator.h"
#include "engine/ui/UIImage.h"
#include "squads/Squad.h"
#include "squadui/GuildLeaderboardUIScript.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// How a season has ended for the squad: first its clout and its old division, then the new one. Each half
// waits for a tap. Its clips call it back.
class GuildLeagueEndFanfareUIScript : public MenuUIScript {
 public:
  using GuildLeague = Squad::GuildLeague;

  void Setup(GuildLeague oldLeague, GuildLeague newLeague);
  void ShowStage(int stage);
  void OnContinueButtonTapped() { ShowStage(currentStage_ + 1); }
  void OnAnimationCardChange();
  void OnAnimationEnd();

  Ref<Animator> animator;
  Ref<Object> backgroundTap;
  Ref<CMTextUIHelper> resultText;
  Ref<GuildLeagueLegendTabScript> card, extraCard;  // the latter keeps showing the old division
  Ref<GuildGlobalLeaderboardTabScript> guildLeaderboardTab;
  std::vector<Ref<UIImage>> members;  // on the balcony; those in the middle hold the banner

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  void UpdateGuildInfo();
  void ShowMembers();

  int currentStage_ = 0;
  GuildLeague oldLeague_ = GuildLeague::minor3, newLeague_ = GuildLeague::minor3;
};

}  // namespace casmora
