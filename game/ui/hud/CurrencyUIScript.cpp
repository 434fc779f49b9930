/*
 * Keeps the balances at the top of the screen in step with the player and his squad. Setup fills
 * the displays, and afterwards events for reputation, showcase keys, squad settings and loaded
 * scenes refresh their parts, while callers push other amounts through the setters. UpdateCapital
 * decides which of the two capital displays is active, and SetCapital reads that choice back from
 * the display. UpdateCapitalProgression turns the largest capital into a rank and may queue a
 * fanfare for it.
 */
#include "ui/hud/CurrencyUIScript.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "data/ProgressionTables.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Balances.h"
#include "hub/ContentTables.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "renovation/ReputationManager.h"
#include "showcase/VotingManager.h"
#include "squads/Squad.h"
#include "ui/hud/ScreenQueue.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(CurrencyUIScript) {
  Field("mainCurrencyPanel", &CurrencyUIScript::mainCurrencyPanel);
  Field("capitalDisplay", &CurrencyUIScript::capitalDisplay);
  Field("guildCapitalDisplay", &CurrencyUIScript::guildCapitalDisplay);
  Field("elbowGreaseDisplay", &CurrencyUIScript::elbowGreaseDisplay);
  Field("heartsDisplay", &CurrencyUIScript::heartsDisplay);
  Field("reputationDisplay", &CurrencyUIScript::reputationDisplay);
  Field("workersDisplay", &CurrencyUIScript::workersDisplay);
  Field("keyPanel", &CurrencyUIScript::keyPanel);
  Field("KeyText", &CurrencyUIScript::KeyText);
  Field("capitalProgressionIcon", &CurrencyUIScript::capitalProgressionIcon);
  Field("capitalProgressionIcons", &CurrencyUIScript::capitalProgressionIcons);
}

void CurrencyUIScript::OnCreate() {
  // The player's capital may give way to the squad's in another scene, so the display is chosen
  // anew after each load.
  SceneLoader::loaded.Add([this](const std::string&) { UpdateCapital(); }, this);
  auto* bus = GlobalEventSystem::Instance();
  if (!bus) return;
  bus->EventSystem.StartListening(Events::GameInitialized, this, &CurrencyUIScript::OnGameInitialized);
  bus->EventSystem.StartListening(Events::ReputationChanged, this, &CurrencyUIScript::OnReputationChanged);
  bus->EventSystem.StartListening(Events::SubmissionKeysChanged, this,
                                  &CurrencyUIScript::OnSubmissionKeysChanged);
}

void CurrencyUIScript::OnDestroy() {
  auto* bus = GlobalEventSystem::Instance();
  if (!bus) return;
  bus->EventSystem.StopListening(Events::GameInitialized, this, &CurrencyUIScript::OnGameInitialized);
  bus->EventSystem.StopListening(Events::ReputationChanged, this, &CurrencyUIScript::OnReputationChanged);
  bus->EventSystem.StopListening(Events::SubmissionKeysChanged, this,
                                 &CurrencyUIScript::OnSubmissionKeysChanged);
}

// The squad's events are joined only here, once the game is initialized, and not in OnCreate with
// the others.
void CurrencyUIScript::OnGameInitialized() {
  PlayerSquad().GuildEventSystem.StartListening(Squad::GuildEvents::SettingsChanged, this,
                                                &CurrencyUIScript::OnGuildSettingsChanged);
}

void CurrencyUIScript::Setup() {
  ToggleMainPanel(true);
  for (const auto& display : {capitalDisplay, guildCapitalDisplay, elbowGreaseDisplay, heartsDisplay})
    display->Setup();
  for (const auto& display : {capitalDisplay, guildCapitalDisplay})
    display->SetInteractable(false);  // not for sale
  workersDisplay->UpdateWorkers();
  // Stores the rank quietly, so that later calls have one to compare with and don't announce what
  // he had already.
  UpdateCapitalProgression(false);
  OnReputationChanged();
  OnSubmissionKeysChanged();
}

// From the rank that the player has to the next one; at the highest one the bar is full.
void CurrencyUIScript::OnReputationChanged() {
  if (!GameRuns()) return;
  const ReputationManager& reputation = The<ReputationManager>();
  bool isAtTop = reputation.IsMaxLevel();
  // With targets at 100 and 250 and a reputation of 130, the bar runs from 100 to 250 and stands
  // at 130. At the top there is no next target, so the bar runs from 0 to the reputation itself.
  reputationDisplay->SetMin(isAtTop ? 0 : reputation.GetHighestReachedTargetPoint());
  reputationDisplay->SetMax(isAtTop ? reputation.CurrentReputation()
                                    : reputation.GetLowestUnreachedTargetPoint());
  reputationDisplay->SetCurrency(reputation.CurrentReputation(), true);
  // Levels count from 1 here and icons from 0. A level of 0 would still get the first icon, as
  // RankIcon clamps.
  reputationDisplay->CurrencyImage->SetSprite(RankIcon(reputation.GetCurrentLevel() - 1));
}

void CurrencyUIScript::OnSubmissionKeysChanged() {
  const VotingManager& voting = The<VotingManager>();
  keyPanel->SetActive(PlayerProgress::IsShowcaseFeatureUnlocked());
  KeyText->SetText(fmt::format("{}/{}", voting.currentKeyCount, voting.maxKeyCount));
}

SpritePtr CurrencyUIScript::RankIcon(int rank) const {
  // Without this check the last index would be -1, and clamp needs its lower bound not above the
  // upper one.
  if (capitalProgressionIcons.empty()) return nullptr;
  int last = static_cast<int>(capitalProgressionIcons.size()) - 1;
  // With 5 icons, rank 7 gives the one at index 4 and rank -1 the one at index 0.
  return capitalProgressionIcons[static_cast<size_t>(std::clamp(rank, 0, last))];
}

SpritePtr CurrencyUIScript::RankIcon(std::string_view name) const {
  // Empty entries are passed over before their name is read.
  auto icon = std::ranges::find_if(capitalProgressionIcons,
                                   [name](const SpritePtr& one) { return one && one->name == name; });
  return icon == capitalProgressionIcons.end() ? nullptr : *icon;
}

void CurrencyUIScript::UpdateCapital() {
  if (!GameRuns()) return;
  bool isSquads = Balances::PaysFromSquad();
  capitalDisplay->SetActive(!isSquads);
  guildCapitalDisplay->SetActive(isSquads);
  // What a sale has brought is counted in town. A new HUD knows no balance yet.
  const bool isCountedLater =
      NeighborhoodManagerScript::PostSaleUpdateRequired() && capitalDisplay->GetCurrencyDisplayed() > 0;
  if (!isCountedLater) SetCapital(Balances::Capital(), false);
}

void CurrencyUIScript::SetSweat(int64_t amount, bool animate) {
  // The limit comes from the current progression row each time, so one given through SetSoftMax
  // holds only until the next call.
  elbowGreaseDisplay->SetMax(PlayerProgress::CurrentProgressionRow().storageMax);
  elbowGreaseDisplay->SetCurrency(amount, animate, "Collect");
}

void CurrencyUIScript::SetCapital(int64_t amount, bool animate) {
  // Goes by the display that is active and not by who pays now, so the amount lands where the
  // player sees it. UpdateCapital must have made the choice before.
  bool isSquads = guildCapitalDisplay->Owner()->IsActiveSelf();
  if (isSquads) {
    const Squad& guilds = PlayerSquad();
    guildCapitalDisplay->SetMax(guilds.currentGuild.CapitalThresholdNextLevel());
  }
  const auto& display = isSquads ? guildCapitalDisplay : capitalDisplay;
  display->SetCurrency(amount, animate, "CollectCapital");
}

void CurrencyUIScript::UpdateCapitalProgression(bool showFanfare) {
  const std::vector<uint64_t>& thresholds = The<ContentTables>().capitalProgressThresholdList;
  if (thresholds.empty()) return;
  // The rank is the index of the first threshold above the largest capital, so the list must be in
  // ascending order. With 100, 500 and 2000, a capital of 99 gives rank 0, and both 500 and 600
  // give rank 2. At 5000 there is none above, and the index is held at the last one, 2.
  auto next = std::ranges::upper_bound(thresholds, PlayerProfile().largestCapital);
  int rank = static_cast<int>(std::min(next, std::prev(thresholds.end())) - thresholds.begin());
  // Stored before the returns below, so a rank that was passed without a fanfare isn't announced
  // by a later call.
  int before = std::exchange(capitalRank_, rank);
  capitalProgressionIcon->SetSprite(RankIcon(rank));
  if (!showFanfare || rank == 0 || rank == before) return;
  auto threshold = [&](int ofRank) { return static_cast<int64_t>(thresholds[static_cast<size_t>(ofRank)]); };
  // The rank comes from the largest capital ever, but the fanfare also needs the present balance
  // to be above the threshold just passed. With the thresholds above, rank 2 is announced only
  // with more than 500.
  if (Balances::Capital() <= threshold(rank - 1)) return;
  // Rank 2 looks for "CAPI0001". From rank 11 on the two forms differ: first "CAPI00010", then
  // "CAPI0010".
  auto row = capitalProgressionTable.find("CAPI000" + std::to_string(rank - 1));
  if (row == capitalProgressionTable.end())  // the goals themselves are numbered with four digits
    row = capitalProgressionTable.find(fmt::format("CAPI{:04}", rank - 1));
  if (row == capitalProgressionTable.end()) return;
  // The card gets thresholds and not balances. Rank 1 has no earlier one, as its index would be
  // -1, so its old value is 0.
  Hud::ShowCapitalProgressionFanfare(before, rank, rank > 2 ? threshold(rank - 2) : 0, threshold(rank - 1),
                                     row->second.description);
}

void CurrencyUIScript::OnGuildSettingsChanged() {
  bool isShown = guildCapitalDisplay->Owner()->IsActiveSelf() && Balances::PaysFromSquad();
  // Settings can change without the capital changing, and then there is nothing to count up.
  if (isShown && guildCapitalDisplay->GetCurrencyDisplayed() != PlayerSquad().currentGuild.capital) {
    SetCapital(Balances::Capital(), true);
  }
}

}  // namespace casmora
