// What the hub tells the server.
#include "backend/operations/Account.h"
#include "backend/operations/Offer.h"
#include "backend/operations/UserData.h"
#include "core/The.h"
#include "hub/ManagerScript.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ProfileManager.h"
#include "showcase/VotingManager.h"

namespace casmora {
namespace {

void LogSuccess() {
  log::Info("Operation Success");
}
void LogFailure(const std::string& error) {
  log::Error("Operation failed: {}", error);
}

}  // namespace

void ManagerScript::SaveHouseOfferData(int houseIndex, HouseDataInstance& house) {
  // The flags drop before the request goes out, so a change that raises one again while the answer
  // is pending still counts for the next save.
  house.needSaveOffersRealTime = false;
  house.needSaveOffers = false;
  // A negative index means the caller leaves the city open; it is then worked out from the house's
  // own record.
  if (houseIndex < 0) houseIndex = GetCityId(house);
  CloudStorageDataManager::CM_UpdateOfferAndLegacyOffers(houseIndex, house, LogSuccess, LogFailure);
}

void ManagerScript::CallRefreshOpenHouses() {
  CloudStorageDataManager::RefreshOpenHouse(LogSuccess, LogFailure);
}

void ManagerScript::SaveAchievementsToCloud() {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateUserAchievements(The<ProfileManager>().profile.achievements, LogSuccess,
                                                     LogFailure);
}

void ManagerScript::SaveMissionProgressToCloud() {
  // Leaving here, before the count below goes up, keeps it balanced: without a request there is no
  // answer to lower it again.
  if (!CloudStorageDataManager::serverLoggedIn) return;
  // Goes up once for each request and down once in either answer. Two overlapping saves make 2,
  // and the first answer leaves 1, so the count tells that another is still pending.
  ++The<MissionManager>().changesUnderWay;
  CloudStorageDataManager::CM_UpdateUserMissionProgress(
      WriteRecord(The<MissionManager>().missionProgress),
      [self = Ref(this)](const JSONObject& answer) {
        // The hub may be gone when the answer arrives; then neither the count nor the progress is
        // touched.
        if (!self) return;
        --The<MissionManager>().changesUnderWay;
        self->TakeMissionProgress(answer);
        if (answer.Has("voteData")) The<VotingManager>().SetupVoteData(answer.Object("voteData"));
        LogSuccess();
      },
      [self = Ref(this)](const std::string& error) {
        if (self) --The<MissionManager>().changesUnderWay;
        LogFailure(error);
      });
}

void ManagerScript::SaveWatchedVideoProgressToCloud(int videoId) {
  if (!CloudStorageDataManager::serverLoggedIn) return;
  CloudStorageDataManager::CM_UpdateWatchedVideoProgress(videoId, LogSuccess, LogFailure);
}

void ManagerScript::RerollBonusMission(int missionIndex) {
  CloudStorageDataManager::CM_RerollBonusMission(
      missionIndex,
      [self = Ref(this)](const JSONObject& answer) {
        // The answer to a reroll is taken in just like that to a save, but it isn't counted in
        // changesUnderWay.
        if (self) self->TakeMissionProgress(answer);
        LogSuccess();
      },
      LogFailure);
}

void ManagerScript::TakeMissionProgress(const JSONObject& answer) {
  // The daily missions read the whole answer, the mission manager only the object nested in it.
  // Without that object its present progress stays.
  The<PersistentDailyMissionManager>().ParseServerJSON(answer);
  if (answer.IsObject("missionProgress"))
    The<MissionManager>().TakeProgress(answer.Object("missionProgress"));
}

}  // namespace casmora
