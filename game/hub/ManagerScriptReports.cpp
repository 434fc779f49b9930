// Balances from the server, and what the hub tells it.
#include "backend/CloudStorageDataManager.h"
#include "hub/ManagerScript.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ProfileManager.h"
#include "showcase/VotingManager.h"
#include "squads/GuildManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

void LogSuccess() {
  log::Info("Operation Success");
}
void LogFailure(const std::string& error) {
  log::Error("Operation failed: {}", error);
}

}  // namespace

int64_t& ManagerScript::CapitalCurrency() {
  bool isSquadHouse = guildManager->isInGuild && visitingSaveState && visitingSaveState->isSharedHouse;
  return isSquadHouse ? guildManager->currentGuild.capital : capitalCurrency;
}

void ManagerScript::RaiseLargestCapital() {
  uint64_t& largest = profileManager->profile.largestCapital;
  largest = std::max(largest, static_cast<uint64_t>(std::max<int64_t>(CapitalCurrency(), 0)));
}

void ManagerScript::SetUserVirtualCurrency(const JSONObject& balances, std::optional<Vector2> point,
                                           bool animate) {
  using Particle = UIParticleManager::PARTICLE_TYPE;
  std::vector<Particle> grown;
  auto take = [&](const char* code, int64_t& balance, Particle particle) {
    if (!balances.Has(code)) return false;
    int64_t before = balance;
    balance = balances.Get<int64_t>(code);
    if (balance > before) grown.push_back(particle);
    return true;
  };
  auto* hud = ManagerUIScript::S();
  if (take("ch", capitalCurrency, Particle::CAPITAL)) {
    if (hud) hud->SetDisplayCapital(CapitalCurrency(), animate);
    RaiseLargestCapital();
  }
  if (take("sw", sweat, Particle::SWEAT) && hud) hud->SetDisplaySweat(sweat, animate);
  if (take("ht", blood, Particle::BLOOD) && hud) hud->SetDisplayBlood(blood, animate);
  if (!point) return;
  for (Particle particle : grown) SpawnCurrencyParticle(particle, *point);
}

void ManagerScript::SpawnCurrencyParticle(UIParticleManager::PARTICLE_TYPE type, Vector2 point) {
  auto* particles = UIParticleManager::S();
  if (!particles) return;
  particles->SpawnParticle(type, point / UIParticleManager::ScaleFactor());
}

void ManagerScript::GetCurrencyFromCloud(std::function<void()> success, std::function<void()> error) {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::GetUserVirtualCurrency(
      [self = Ref(this), success = std::move(success)](const JSONObject& balances) {
        if (!self) return;
        self->SetUserVirtualCurrency(balances);
        if (success) success();
      },
      [error = std::move(error)](const std::string&) {
        if (error) error();
      });
}

void ManagerScript::SaveHouseOfferData(int houseIndex, HouseDataInstance& house) {
  house.needSaveOffersRealTime = false;
  house.needSaveOffers = false;
  if (houseIndex < 0) houseIndex = GetCityId(house);
  CloudStorageDataManager::CM_UpdateOfferAndLegacyOffers(houseIndex, house, LogSuccess, LogFailure);
}

void ManagerScript::CallRefreshOpenHouses() {
  CloudStorageDataManager::RefreshOpenHouse(LogSuccess, LogFailure);
}

void ManagerScript::SaveAchievementsToCloud() {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateUserAchievements(profileManager->profile.achievements, LogSuccess,
                                                     LogFailure);
}

void ManagerScript::SaveMissionProgressToCloud() {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateUserMissionProgress(
      WriteRecord(missionManager->missionProgress),
      [self = Ref(this)](const JSONObject& answer) {
        if (!self) return;
        self->TakeMissionProgress(answer);
        if (answer.Has("voteData")) self->votingManager->SetupVoteData(answer.Object("voteData"));
        LogSuccess();
      },
      LogFailure);
}

void ManagerScript::SaveWatchedVideoProgressToCloud(int videoId) {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateWatchedVideoProgress(videoId, LogSuccess, LogFailure);
}

void ManagerScript::RerollBonusMission(int missionIndex) {
  CloudStorageDataManager::CM_RerollBonusMission(
      missionIndex,
      [self = Ref(this)](const JSONObject& answer) {
        if (self) self->TakeMissionProgress(answer);
        LogSuccess();
      },
      LogFailure);
}

void ManagerScript::TakeMissionProgress(const JSONObject& answer) {
  persistentDailyMissionManager->ParseServerJSON(answer);
  if (!answer.Has("missionProgress")) return;
  auto progress = TryReadRecord<MissionProgress>(answer.Object("missionProgress"), "MissionProgress");
  if (!progress) return;
  missionManager->missionProgress = std::move(*progress);
  missionManager->Setup();
}

}  // namespace casmora
