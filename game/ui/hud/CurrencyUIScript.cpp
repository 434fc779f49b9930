#include "ui/hud/CurrencyUIScript.h"

#include "core/GlobalEventSystem.h"
#include "engine/scene/SceneLoader.h"
#include "hub/ManagerScript.h"
#include "renovation/ProfileManager.h"
#include "renovation/ReputationManager.h"
#include "showcase/VotingManager.h"
#include "squads/GuildManager.h"

namespace casmora {

DESCRIBE(ElbowGreaseDisplay) {}

DESCRIBE(ReputationDisplay) {
  Field("KeyText", &ReputationDisplay::KeyText).Optional();
}

DESCRIBE(CurrencyUIScript) {
  Field("mainCurrencyPanel", &CurrencyUIScript::mainCurrencyPanel);
  Field("capitalDisplay", &CurrencyUIScript::capitalDisplay);
  Field("guildCapitalDisplay", &CurrencyUIScript::guildCapitalDisplay);
  Field("elbowGreaseDisplay", &CurrencyUIScript::elbowGreaseDisplay);
  Field("heartsDisplay", &CurrencyUIScript::heartsDisplay);
  Field("reputationDisplay", &CurrencyUIScript::reputationDisplay);
  Field("workersDisplay", &CurrencyUIScript::workersDisplay);
  Field("capitalProgressionIcons", &CurrencyUIScript::capitalProgressionIcons);
}

void ElbowGreaseDisplay::SetCurrency(int64_t amount, bool animate, const std::string& animationClipName) {
  SetMax(ManagerScript::S()->CurrentProgressionRow().storageMax);
  CurrencyDisplay::SetCurrency(amount, animate, animationClipName.empty() ? "Collect" : animationClipName);
}

void ReputationDisplay::SetCurrency(int64_t amount, bool animate, const std::string& animationClipName) {
  const ReputationManager& reputation = *ManagerScript::S()->reputationManager;
  bool isAtTop = reputation.IsMaxLevel();  // then the bar is full
  SetMin(isAtTop ? 0 : reputation.GetHighestReachedTargetPoint());
  SetMax(isAtTop ? reputation.CurrentReputation() : reputation.GetLowestUnreachedTargetPoint());
  CurrencyDisplay::SetCurrency(amount, animate, animationClipName);
}

void ReputationDisplay::OnEnable() {
  GlobalEventSystem::Instance()->EventSystem.StartListening(Events::SubmissionKeysChanged, this,
                                                            &ReputationDisplay::ShowKeys);
  ShowKeys();
}

void ReputationDisplay::OnDisable() {
  CurrencyDisplay::OnDisable();
  auto* bus = GlobalEventSystem::Instance();
  if (bus) bus->EventSystem.StopListening(Events::SubmissionKeysChanged, this, &ReputationDisplay::ShowKeys);
}

void ReputationDisplay::ShowKeys() {
  const ManagerScript* hub = ManagerScript::S();
  if (!KeyText || !hub || !hub->votingManager) return;
  KeyText->SetText(
      fmt::format("{}/{}", hub->votingManager->currentKeyCount, hub->votingManager->maxKeyCount));
}

void CurrencyUIScript::OnCreate() {
  auto& events = GlobalEventSystem::Instance()->EventSystem;
  events.StartListening(Events::GameInitialized, this, &CurrencyUIScript::OnGameInitialized);
  events.StartListening(Events::ReputationChanged, this, &CurrencyUIScript::OnReputationChanged);
  SceneLoader::loaded.Add([this](const std::string&) { UpdateCapital(); }, this);
}

void CurrencyUIScript::OnDestroy() {
  auto* bus = GlobalEventSystem::Instance();
  if (!bus) return;
  bus->EventSystem.StopListening(Events::GameInitialized, this, &CurrencyUIScript::OnGameInitialized);
  bus->EventSystem.StopListening(Events::ReputationChanged, this, &CurrencyUIScript::OnReputationChanged);
}

void CurrencyUIScript::OnGameInitialized() {
  ManagerScript::S()->guildManager->GuildEventSystem.StartListening(
      GuildManager::GuildEvents::SettingsChanged, this, &CurrencyUIScript::OnGuildSettingsChanged);
}

void CurrencyUIScript::Setup() {
  ToggleMainPanel(true);
  for (const auto& display : {capitalDisplay, guildCapitalDisplay, elbowGreaseDisplay, heartsDisplay})
    display->Setup();
  workersDisplay->UpdateWorkers();
  OnReputationChanged();
}

void CurrencyUIScript::OnReputationChanged() {
  const ManagerScript* hub = ManagerScript::S();
  if (!hub || !hub->reputationManager) return;
  reputationDisplay->SetCurrency(hub->reputationManager->CurrentReputation(), true, "");
  reputationDisplay->CurrencyImage->SetSprite(RankIcon(hub->reputationManager->GetCurrentLevel() - 1));
}

SpritePtr CurrencyUIScript::RankIcon(int rank) const {
  if (capitalProgressionIcons.empty()) return nullptr;
  int last = static_cast<int>(capitalProgressionIcons.size()) - 1;
  return capitalProgressionIcons[static_cast<size_t>(std::clamp(rank, 0, last))];
}

bool CurrencyUIScript::IsInSharedHouse() {
  const ManagerScript& hub = *ManagerScript::S();
  return hub.guildManager->isInGuild && SceneLoader::ActiveScene() == "House" && hub.visitingSaveState &&
         hub.visitingSaveState->isSharedHouse;
}

void CurrencyUIScript::UpdateCapital() {
  ManagerScript* hub = ManagerScript::S();
  if (!hub || !hub->guildManager) return;
  bool isSquads = IsInSharedHouse();
  capitalDisplay->SetActive(!isSquads);
  guildCapitalDisplay->SetActive(isSquads);
  SetCapital(hub->CapitalCurrency(), false);
}

void CurrencyUIScript::SetCapital(int64_t amount, bool animate) {
  const auto& display = guildCapitalDisplay->IsActiveAndEnabled() ? guildCapitalDisplay : capitalDisplay;
  display->SetCurrency(amount, animate, "CollectCapital");
}

void CurrencyUIScript::OnGuildSettingsChanged() {
  ManagerScript& hub = *ManagerScript::S();
  bool isShown = guildCapitalDisplay->IsActiveAndEnabled() && IsInSharedHouse();
  if (isShown && guildCapitalDisplay->GetCurrencyDisplayed() != hub.guildManager->currentGuild.capital) {
    SetCapital(hub.CapitalCurrency(), true);
  }
}

void CurrencyUIScript::SetSoftMax(int amount) {
  elbowGreaseDisplay->SetMax(amount);
}

}  // namespace casmora
