/*
 * Plays the end of a season for the squad as a run of stages. OnShow reads the previous and the
 * current division and hands them to Setup, which fills the tab, both cards and the members'
 * pictures before ShowStage(0) starts the first clip. ShowStage switches backgroundTap off,
 * OnAnimationEnd switches it on again, and OnContinueButtonTapped asks for the next stage.
 * OnAnimationCardChange puts the new division on the card along the way.
 */
#include "squadui/GuildLeagueEndFanfareUIScript.h"

#include <algorithm>
#include <functional>
#include <string>

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(GuildLeagueEndFanfareUIScript) {
  Field("animator", &GuildLeagueEndFanfareUIScript::animator);
  Field("backgroundTap", &GuildLeagueEndFanfareUIScript::backgroundTap);
  Field("resultText", &GuildLeagueEndFanfareUIScript::resultText);
  Field("card", &GuildLeagueEndFanfareUIScript::card);
  Field("extraCard", &GuildLeagueEndFanfareUIScript::extraCard);
  Field("guildLeaderboardTab", &GuildLeagueEndFanfareUIScript::guildLeaderboardTab);
  Field("member", &GuildLeagueEndFanfareUIScript::members);
  Action("OnContinueButtonTapped", &GuildLeagueEndFanfareUIScript::OnContinueButtonTapped);
  Action("OnAnimationCardChange", &GuildLeagueEndFanfareUIScript::OnAnimationCardChange);
  Action("OnAnimationEnd", &GuildLeagueEndFanfareUIScript::OnAnimationEnd);
}

void GuildLeagueEndFanfareUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  BlockBackButton();
  AddHideListener([this] { Destroy(Owner()); });  // the next season gets a new one
}

void GuildLeagueEndFanfareUIScript::OnShow() {
  if (!GameRuns()) return;  // drawn by itself
  const Squad& squads = PlayerSquad();
  Setup(squads.GetCurrentGuildPreviousSeasonLeague(), squads.GetCurrentGuildLeague());
}

void GuildLeagueEndFanfareUIScript::Setup(GuildLeague oldLeague, GuildLeague newLeague) {
  oldLeague_ = oldLeague;
  newLeague_ = newLeague;
  PlayerSquad().MarkSeasonSeen();
  UpdateGuildInfo();
  // Comes after UpdateGuildInfo, which fills the same tab, so that last season's total is what
  // gets written last.
  guildLeaderboardTab->SetPoints(PlayerSquad().currentGuild.previousSeasonTotalReputationPoints);
  card->Setup(oldLeague);
  extraCard->Setup(oldLeague);
  ShowMembers();
  ShowStage(0);
}

// The best of them take the places in the middle. Friends help a small squad.
void GuildLeagueEndFanfareUIScript::ShowMembers() {
  // The best member goes to members[1], the next to 2, then 0 and 3. The loop below relies on
  // there being four pictures.
  constexpr size_t kPlaces[] = {1, 2, 0, 3};
  std::vector<const GuildMemberData*> best;
  for (const auto& [code, member] : PlayerSquad().currentGuild.members) best.push_back(&member);
  std::ranges::stable_sort(best, std::greater(), &GuildMemberData::reputationPoints);
  std::vector<std::string> faces;
  for (const GuildMemberData* member : best) faces.push_back(member->avatarName);
  // A name already present is not added twice, yet all four are in the list afterwards, so
  // faces[i] exists for four places even in an empty squad. A lone member with "female_7" gives
  // female_7, male_4, male_3, female_2.
  for (const char* face : {"male_4", "female_7", "male_3", "female_2"})
    if (std::ranges::find(faces, face) == faces.end()) faces.push_back(face);
  for (size_t i = 0; i < members.size(); ++i) {
    // The plain picture alone decides. If it is missing, both the plain and the glad one use the
    // question mark, so the two still match.
    const bool isKnown = Pictures::GetLargeImages("bearer_" + faces[i]) != nullptr;
    const std::string face = isKnown ? faces[i] : "avatar_question";
    UIImage& member = *members[kPlaces[i]];
    member.SetSprite(Pictures::GetLargeImages("bearer_" + face));
    member.Owner()->Child("Glad")->Get<UIImage>()->SetSprite(Pictures::GetLargeImages("bearer_glad_" + face));
  }
}

void GuildLeagueEndFanfareUIScript::UpdateGuildInfo() {
  GuildGlobalLeaderboardEntry own;
  own.guild = PlayerSquad().currentGuild;
  own.playerId = own.guild.guildId;
  guildLeaderboardTab->Setup(own, EventType::cloutLadderEvent, 1);
}

void GuildLeagueEndFanfareUIScript::ShowStage(int stage) {
  struct Result {
    const char *text, *clip;
    UISoundType sound;
  };
  using Sound = UISoundType;
  static constexpr Result kUp{"guildLeagueEndStatusPromotion_detail", "Promotion", Sound::FANFARE_GENERIC_02},
      kDown{"guildLeagueEndStatusRelegation_detail", "Demotion", Sound::WINDOW_POPUP_MEDIUM},
      kSame{"guildLeagueEndStatusNoChange_detail", "NoChange", Sound::WINDOW_POPUP_MEDIUM};

  currentStage_ = stage;
  backgroundTap->SetActive(false);
  if (stage == 0) {
    PlayUISound(Sound::FANFARE_GENERIC_01);
    animator->Play("Start");
  } else if (stage == 1) {
    // Relies on the enum listing the divisions from the lowest to the highest: major3 after minor1
    // is then a promotion, and equal values give kSame.
    const Result& result = newLeague_ > oldLeague_ ? kUp : newLeague_ < oldLeague_ ? kDown : kSame;
    resultText->SetText(GameText(result.text));
    PlayUISound(result.sound);
    animator->Play(result.clip);
  } else {
    animator->Play("End");  // which hides it
  }
}

void GuildLeagueEndFanfareUIScript::OnAnimationCardChange() {
  if (!GameRuns()) return;
  // Fills the tab afresh without another SetPoints, so last season's total is not put back here.
  UpdateGuildInfo();
  card->Setup(newLeague_);
}

// The clips of stages 0 and 1 must lead here. Otherwise the tap stays off, and with the back
// button blocked the player cannot go on.
void GuildLeagueEndFanfareUIScript::OnAnimationEnd() {
  backgroundTap->SetActive(true);
}

}  // namespace casmora
