// What the player does, sees and chooses.
#include "backend/CloudStorageDataManager.h"
#include "backend/HostedServicesManager.h"
#include "data/Profile.h"
#include "engine/platform/Device.h"
#include "hub/ManagerScript.h"
#include "renovation/ProfileManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;
using TitleData = CloudStorageDataManager::TitleData;

// Hands out the live profile, not a snapshot. The hub and its profileManager must exist, so the
// calls below that use it cannot be made before then.
const Profile& PlayersProfile() {
  return ManagerScript::S()->profileManager->profile;
}

// Keys come with their group: "AppInfo/CurrentVersion".
JSONObject TitleDataRequest(const std::vector<std::string>& keys) {
  // The server wants the bare name: "AppInfo/CurrentVersion" is sent as "CurrentVersion". Each key
  // needs its group, because at(1) takes the part after the slash. An empty list stays empty, and
  // the callers then read everything that comes back.
  std::vector<std::string> names;
  for (const std::string& key : keys) names.push_back(Split(key, "/").at(1));
  return {{"keys", names}, {"abTestingGroup", ABTestingManager::GetValue("abTestingGroup")}};
}

// Brings values of different shapes to text. A list named "Cities" holding 1 and 2 becomes an
// object with the single member "Cities" holding that list. A plain value is returned as its own
// text, and other objects as their JSON.
std::string TitleText(const std::string& name, const JSONObject& data) {
  // Readers look for a list under its own name.
  if (data.IsArray(name)) return JSONObject({{name, data.Get<JSONValue>(name)}}).ToText();
  if (!data.IsObject(name)) return data.Text(name);
  // These two hold one version per platform. With "1.2" for android and "1.3" for another platform
  // the result is just "1.2", ready to compare as a version.
  bool isByPlatform = name == "CurrentAppVersion" || name == "CurrentVersion";
  return isByPlatform ? data.Object(name).Text("android") : data.Object(name).ToText();
}

// With allKeys the names are those found in the data. Otherwise they are the ones the answer lists
// under "key", so the server's list counts here and not the request's.
TitleData ReadTitleData(const JSONObject& answer, bool allKeys) {
  JSONObject data = answer.Object("data");
  TitleData values;
  for (const std::string& name : allKeys ? data.Names() : answer.Get<std::vector<std::string>>("key")) {
    values[name] = TitleText(name, data);
  }
  return values;
}

// Shared by choosing and unlocking parts. Each part is sent under its enumerator's name, so
// renaming an enumerator changes the request. Only the parts passed in are included.
JSONObject AvatarRequest(const CloudStorageDataManager::AvatarParts& parts) {
  JSONObject chosen;
  for (const auto& [part, value] : parts) chosen.Set(EnumName(part), value);
  return {{"avatarImageCustomize", chosen}};
}

}  // namespace

// The empty key list and the true given to ReadTitleData belong together: no names are requested,
// so every name in the data is taken.
void CloudStorageDataManager::GetTitleData(std::function<void(const TitleData&)> success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "userData/getTitleData", TitleDataRequest({}),
      [success](const JSONObject& answer) { success(ReadTitleData(answer, true)); },
      Unreachable(Code::E116, "Get title data", error));
}

// Brings title data and the server's time in one answer. Whether all keys were meant is worked out
// now and kept in the callback, since the caller's list may be gone when the answer arrives.
void CloudStorageDataManager::GetUnpause(const std::vector<std::string>& keys,
                                         std::function<void(const TitleData&, uint64_t)> success,
                                         Error error) {
  ExecuteCloudscript(
      "userData/unpauseGame", TitleDataRequest(keys), {Code::E115},
      [success, all = keys.empty()](const JSONObject& answer) {
        success(ReadTitleData(answer, all), answer.Get<uint64_t>("timeSince1970"));
      },
      error);
}

// For callers that need the clock alone; it reads the same "timeSince1970" field as GetUnpause.
void CloudStorageDataManager::GetCurrentServerTime(std::function<void(uint64_t)> success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "userData/getCurrentServerTime", {},
      [success](const JSONObject& answer) { success(answer.Get<uint64_t>("timeSince1970")); },
      Unreachable(Code::E107, "getCurrentServerTime", error));
}

void CloudStorageDataManager::UpdateTutorial(const std::string& tutorialKey, Success success, Error error) {
  JSONObject request = {{"tutorial", tutorialKey}};
  // This tutorial alone sends a value, the number of houses flipped at the moment of the call. The
  // profile is therefore needed only for this key.
  if (tutorialKey == "stagingMixMatchTutorial") request.Set("value", PlayersProfile().numHousesFlipped);
  ExecuteCloudscript("userData/updateTutorial", request, {Code::E106}, success, error);
}

// Shares E159 with CM_CompleteMiniGame, so the code alone does not tell which of the two failed.
void CloudStorageDataManager::CM_UpdateMiniGame(const std::string& miniGameType, const std::string& updateKey,
                                                int updateValue, Success success, Error error) {
  ExecuteCloudscript("miniGames/updateMiniGame",
                     {{"miniGameType", miniGameType}, {"updateKey", updateKey}, {"updateValue", updateValue}},
                     {Code::E159}, success, error);
}

// Ends a game with its result in one request. Score, tier and timer reduction are passed on as
// given; nothing is checked or limited on the device.
void CloudStorageDataManager::CM_CompleteMiniGame(const std::string& miniGameType, float timerReduction,
                                                  int score, int tier, Success success, Error error) {
  ExecuteCloudscript(
      "miniGames/completeMiniGame",
      {{"miniGameType", miniGameType}, {"timerReduction", timerReduction}, {"score", score}, {"tier", tier}},
      {Code::E159}, success, error);
}

void CloudStorageDataManager::CM_GetCircuitMiniGameBoard(int level, Success success, Error error) {
  ExecuteCloudscript("miniGames/getCircuitMiniGameBoard", {{"level", level}}, {Code::E164}, success, error);
}

// The counterpart of CM_CheckCurrentUDID, which compares what the server holds with this device.
// No id is put into the request here.
void CloudStorageDataManager::CM_UpdateCurrentUDID(Success success, Error error) {
  ExecuteCloudscript("userData/setUDID", {}, {Code::E114}, success, error);
}

// The server only reports the id it holds; the comparison happens here. The same id gives success,
// "No UDID" gives E112, any other id E111, and an unreachable server E113.
void CloudStorageDataManager::CM_CheckCurrentUDID(Success success, Error error) {
  Call(
      CMServerCallType::ExecuteCloudscript, "userData/checkUDID", {},
      [success, error](const JSONObject& answer) {
        std::string udid = answer.Text("udid");
        if (udid == Device::Id()) return success(answer);
        // The failure is reported with a message made here, so the server's answer, including the
        // other id, does not reach the handler.
        Disconnect(udid == "No UDID" ? Code::E112 : Code::E111, "Check device", {{"message", "API error"}},
                   error);
      },
      Unreachable(Code::E113, "Check device", error));
}

void CloudStorageDataManager::CM_GetGlobalLeaderboard(Success success, Error error) {
  ExecuteCloudscript("leaderboard/getGlobalLeaderboard", {}, {Code::E103}, success, error);
}

// Fails with the same E103 as the single leaderboard above.
void CloudStorageDataManager::CM_GetAllGlobalLeaderboards(Success success, Error error) {
  ExecuteCloudscript("leaderboard/getAllGlobalLeaderboards", {}, {Code::E103}, success, error);
}

// The Facebook token comes from the caller and is not looked up here. Like the game texts, this
// call is marked Send::Now.
void CloudStorageDataManager::CM_GetFriendsLeaderboard(const std::string& facebookToken, Success success,
                                                       Error error) {
  ExecuteCloudscript("friends/syncFriendsLeaderboard", {{"facebookToken", facebookToken}}, {Code::E127},
                     success, error, Send::Now);
}

void CloudStorageDataManager::CM_CompleteAnnouncement(const std::string& announcement, Success success,
                                                      Error error) {
  ExecuteCloudscript("announcements/generalAnnouncement", {{"announcement", announcement}}, {Code::E110},
                     success, error);
}

void CloudStorageDataManager::CM_UpdateHouseProgressionAnimation(const std::string& cityNameId,
                                                                 Success success, Error error) {
  ExecuteCloudscript("userData/updateHouseRoadAnimation", {{"city", cityNameId}}, {Code::E51}, success,
                     error);
}

// Takes no callbacks, so the caller never learns whether the token arrived and has to send it
// again if that matters.
void CloudStorageDataManager::CM_UpdatePushRegistrationToken(const std::string& registrationToken) {
  ExecuteCloudscript("userData/updatePushRegistrationToken", {{"registrationToken", registrationToken}},
                     {Code::E41});
}

// Sends the whole list of visited houses, not just the latest one. The caller must add the new
// house to the profile first, or the server will not hear of it.
void CloudStorageDataManager::VisitHouse(Success success, Error error) {
  ExecuteCloudscript("userData/visitOpenHouse", {{"visitedHouses", PlayersProfile().visitedHouses}},
                     {Code::E84}, success, error);
}

// The available houses and the visited seeds go together, both as they stand in the profile at the
// time of the call.
void CloudStorageDataManager::RefreshOpenHouse(Success success, Error error) {
  const Profile& profile = PlayersProfile();
  ExecuteCloudscript("userData/refreshOpenHouses",
                     {{"availableHouses", profile.availableHouses}, {"visitedSeeds", profile.visitedSeeds}},
                     {Code::E85}, success, error);
}

// Works like VisitHouse: the profile's list must already contain the new landmark.
void CloudStorageDataManager::VisitNewLandmarks(Success success, Error error) {
  ExecuteCloudscript("userData/visitNewLandmark", {{"landmarksVisited", PlayersProfile().landmarksVisited}},
                     {Code::E86}, success, error);
}

// Sends in one request the three lists that VisitHouse and RefreshOpenHouse send separately. The
// device's own lists are not emptied here; that is left to the caller.
void CloudStorageDataManager::ResetWithRollover(Success success, Error error) {
  const Profile& profile = PlayersProfile();
  ExecuteCloudscript("userData/resetWithRollOver",
                     {{"visitedHouses", profile.visitedHouses},
                      {"availableHouses", profile.availableHouses},
                      {"visitedSeeds", profile.visitedSeeds}},
                     {Code::E87}, success, error);
}

// Names Panel::None along with its code, while calls that give only a code take the default panel.
void CloudStorageDataManager::SetPlayerUsername(const std::string& username, Success success, Error error) {
  ExecuteCloudscript("accountInfo/setPlayerUsername", {{"username", username}}, {Code::E101, Panel::None},
                     success, error);
}

// Only files the request. Nothing on the device is cleared and the player is not signed out here,
// so success does not mean that the account is gone.
void CloudStorageDataManager::RequestPlayerAccountDeletion(Success success, Error error) {
  ExecuteCloudscript("accountInfo/submitAccountDeletionRequest", {}, {Code::E170, Panel::None}, success,
                     error);
}

// For an avatar that is a single image; one put together from parts goes through
// SetPlayerAvatarCustomize. These two and the unlocking of parts all fail with E102.
void CloudStorageDataManager::SetPlayerAvatar(const std::string& avatarImage, Success success, Error error) {
  ExecuteCloudscript("accountInfo/setAvatarImage", {{"avatarImage", avatarImage}}, {Code::E102}, success,
                     error);
}

void CloudStorageDataManager::SetPlayerAvatarCustomize(const AvatarParts& parts, Success success,
                                                       Error error) {
  ExecuteCloudscript("accountInfo/setAvatarImageCustomize", AvatarRequest(parts), {Code::E102}, success,
                     error);
}

// The body looks exactly like that of SetPlayerAvatarCustomize, even to the member name
// "avatarImageCustomize". Only the endpoint says that the parts are unlocked and not worn.
void CloudStorageDataManager::UnlockPlayerAvatarParts(const AvatarParts& parts, Success success,
                                                      Error error) {
  ExecuteCloudscript("accountInfo/setAvatarPartsUnlocked", AvatarRequest(parts), {Code::E102}, success,
                     error);
}

void CloudStorageDataManager::CheckActivePowerUps(Success success, Error error) {
  ExecuteCloudscript("powerUps/checkActivePowerUps", {}, {Code::E22}, success, error);
}

// Type, id and rarity are sent together to name the power-up. It is not removed from any list
// here, so the caller has to act on the answer.
void CloudStorageDataManager::UsePowerUp(const PowerUp& powerUp, Success success, Error error) {
  ExecuteCloudscript("powerUps/usePowerUp",
                     {{"powerUpType", powerUp.powerUpType},
                      {"powerUpId", powerUp.powerUpId},
                      {"powerUpRarity", powerUp.powerUpRarity}},
                     {Code::E23}, success, error);
}

// The names shift on the way: the category is sent as "type" and the type as "id". Category "hub"
// with type "paint" goes out as type "hub", id "paint".
void CloudStorageDataManager::HintActivated(const std::string& category, const std::string& type,
                                            const std::string& state, Success success, Error error) {
  ExecuteCloudscript("hintsSystem/updateHintState", {{"type", category}, {"id", type}, {"state", state}},
                     {Code::E129}, success, error);
}

// StoreFileLocally fetches its documents through this, with an enumerator's name as infoType. The
// language is sent as given, not in lower case as for game texts and news.
void CloudStorageDataManager::CM_GetLocalStoreInfo(const std::string& infoType,
                                                   const std::string& latestVersionNumber,
                                                   const std::string& language, Success success,
                                                   Error error) {
  ExecuteCloudscript(
      "localStoreInfo/latestVersion",
      {{"infoType", infoType}, {"latestVersionNumber", latestVersionNumber}, {"language", language}},
      {Code::E30}, success, error);
}

void CloudStorageDataManager::UpdateHouseProgressionRoadSeason(Success success, Error error) {
  ExecuteCloudscript("progressionRoad/updateHouseProgressionRoadSeason",
                     {{"lastAppVersion", ManagerScript::CurrentAppVersion()}}, {Code::E34}, success, error);
}

void CloudStorageDataManager::CM_GetPlayerStats(const std::string& playerCode, Success success, Error error) {
  ExecuteCloudscript("guild/getPlayerStats", {{"playerCode", playerCode}}, {Code::E37, Panel::Error}, success,
                     error);
}

// Remembers no position. With a limit of 10 the caller asks for offsets 0, 10, 20 and so on.
void CloudStorageDataManager::CM_GetNewsFeedPosts(const std::string& language, int offset, int limit,
                                                  Success success, Error error) {
  ExecuteCloudscript("newsFeed/getNewsFeedPosts",
                     {{"language", ToLower(language)}, {"offset", offset}, {"limit", limit}},
                     {Code::E169, Panel::Error}, success, error);
}

void CloudStorageDataManager::CM_UpdateUserAchievements(const std::vector<std::string>& achievements,
                                                        Success success, Error error) {
  ExecuteCloudscript("reward/updateAchievements", {{"achievements", achievements}}, {Code::E32}, success,
                     error);
}

void CloudStorageDataManager::CM_UpdateWatchedVideoProgress(int videoID, Success success, Error error) {
  ExecuteCloudscript("userData/skillVideos", {{"skillVideo", videoID}}, {Code::E128}, success, error);
}

// Takes the progress of all missions as one ready object and passes it on unread, so its shape is
// a matter between the caller and the server.
void CloudStorageDataManager::CM_UpdateUserMissionProgress(const JSONObject& missionProgress, Success success,
                                                           Error error) {
  ExecuteCloudscript("missions/updateAllMissions", {{"missionProgress", missionProgress}}, {Code::E33},
                     success, error);
}

// The index is sent unchecked, so it must match the order of missions that the server knows.
void CloudStorageDataManager::CM_RerollBonusMission(int missionIndex, Success success, Error error) {
  ExecuteCloudscript("missions/rerollBonusMission", {{"missionIndex", missionIndex}}, {Code::E179}, success,
                     error);
}

// This and the two calls below share one helper and differ in the event function's name and the
// error code.
void CloudStorageDataManager::CM_JoinEvent(Success success, Error error) {
  SpecialEvent("joinEvent", Code::E167, success, error);
}

void CloudStorageDataManager::CM_CheckEvents(Success success, Error error) {
  SpecialEvent("checkEvents", Code::E109, success, error);
}

void CloudStorageDataManager::CM_GetMiniEvents(Success success, Error error) {
  SpecialEvent("getMiniEvents", Code::E66, success, error);
}

void CloudStorageDataManager::CallDebugFunction(const std::string& function, const JSONObject& members,
                                                Success success, Error error) {
  // The token and the house index are added to a copy, so they do not turn up in the object the
  // caller still holds.
  JSONObject request = members.Clone();
  request.Set("token", GameConstants::Setting("DEBUG_TOKEN"));
  const ManagerScript* hub = ManagerScript::S();
  // Removing a house needs to know which one, and the hub's current city supplies it as text: city
  // 7 gives "7". Without a hub the request goes out with no index.
  if (function == "removeHouse" && hub) request.Set("houseIndex", std::to_string(hub->currentCityID));
  // The name completes the endpoint: "removeHouse" calls "debug/removeHouse".
  ExecuteCloudscript("debug/" + function, request, {Code::E60, Panel::None}, success, error);
}

}  // namespace casmora
