// What the player does, sees and chooses.
#pragma once
#include "backend/CloudStorageUserAccountInfo.h"
#include "backend/operations/Operation.h"

namespace casmora {

// Declaring it is enough here, since PowerUpMembers only names the type and takes it by reference.
// UserData.cpp includes the full one to read its members.
struct PowerUp;

namespace CloudStorageDataManager {

// ---- The designers' tables, and the server's clock
using TitleData = std::map<std::string, std::string>;  // by key
// The callback gets every table of the answer as text. A list comes inside an object under its own
// name, so a reader has to parse it and then look up that name.
void GetTitleData(std::function<void(const TitleData&)> success, Error error = {});
// After a pause: some keys anew, each with its group, as "AppInfo/CurrentVersion".
void GetUnpause(const std::vector<std::string>& keys,
                std::function<void(const TitleData&, uint64_t time)> success, Error error = {});
// The time is passed on just as the answer's "timeSince1970" has it, without being stored here.
void GetCurrentServerTime(std::function<void(uint64_t time)> success, Error error = {});
// All three members are texts, the version number too.
inline constexpr Operation CM_GetLocalStoreInfo{{"localStoreInfo/latestVersion", Code::E30},
                                                Text("infoType"),
                                                Text("latestVersionNumber"),
                                                Text("language")};

// ---- Name and looks
struct AvatarMembers {
  using Type = std::map<AvatarPart, std::string>;
  // Puts all parts into one object inside the request, "avatarImageCustomize", with the part's
  // name as key. Without parts, that object is empty.
  void Write(JSONObject& request, const Type& parts) const;
};
inline constexpr Operation SetPlayerUsername{{"accountInfo/setPlayerUsername", Code::E101, Panel::None},
                                             Text("username")};
// This and the next two share E102, so the code alone doesn't tell which of them failed.
inline constexpr Operation SetPlayerAvatar{{"accountInfo/setAvatarImage", Code::E102}, Text("avatarImage")};
inline constexpr Operation SetPlayerAvatarCustomize{{"accountInfo/setAvatarImageCustomize", Code::E102},
                                                    AvatarMembers()};
// Sends its parts under the same member name as SetPlayerAvatarCustomize; only the path tells
// unlocking from choosing.
inline constexpr Operation UnlockPlayerAvatarParts{{"accountInfo/setAvatarPartsUnlocked", Code::E102},
                                                   AvatarMembers()};
inline constexpr Operation RequestPlayerAccountDeletion{
    {"accountInfo/submitAccountDeletionRequest", Code::E170, Panel::None}};
// Works for any player whose code the caller has; nothing is taken from the profile here.
inline constexpr Operation CM_GetPlayerStats{{"guild/getPlayerStats", Code::E37, Panel::Error},
                                             Text("playerCode")};

// ---- Lists of the profile, as they are now
void VisitHouse(Success success = {}, Error error = {});
// Sends the available houses and the visited seeds together, so both lists must be current in the
// profile.
void RefreshOpenHouse(Success success = {}, Error error = {});
void VisitNewLandmarks(Success success = {}, Error error = {});
// Sends three lists at once: those of VisitHouse and of RefreshOpenHouse.
void ResetWithRollover(Success success = {}, Error error = {});
// From here on the caller hands over the data itself; the functions above read theirs from the
// profile.
inline constexpr Operation CM_UpdateUserAchievements{{"reward/updateAchievements", Code::E32},
                                                     Field<std::vector<std::string>>("achievements")};
// The progress goes as a ready JSON object, so its shape is a matter between the caller and the
// server.
inline constexpr Operation CM_UpdateUserMissionProgress{{"missions/updateAllMissions", Code::E33},
                                                        Field<JSONObject>("missionProgress")};
inline constexpr Operation CM_RerollBonusMission{{"missions/rerollBonusMission", Code::E179},
                                                 Number("missionIndex")};

// ---- What has been done and seen
void UpdateTutorial(const std::string& tutorialKey, Success success = {}, Error error = {});
inline constexpr Operation HintActivated{
    {"hintsSystem/updateHintState", Code::E129}, Text("type"), Text("id"), Text("state")};
// Shares E22 with CheckActivePowerUps.
inline constexpr Operation GetHintList{{"hints/getHintList", Code::E22}};
inline constexpr Operation CM_UpdateWatchedVideoProgress{{"userData/skillVideos", Code::E128},
                                                         Number("skillVideo")};
inline constexpr Operation CM_CompleteAnnouncement{{"announcements/generalAnnouncement", Code::E110},
                                                   Text("announcement")};
inline constexpr Operation CM_UpdateHouseProgressionAnimation{
    {"userData/updateHouseRoadAnimation", Code::E51}, Text("city")};
// Unlike its neighbours it has no default for success, so a caller must pass one. The request
// carries the version of the running app.
void UpdateHouseProgressionRoadSeason(Success success, Error error = {});

// ---- Mini-games and boosters
inline constexpr Operation CM_UpdateMiniGame{
    {"miniGames/updateMiniGame", Code::E159}, Text("miniGameType"), Text("updateKey"), Number("updateValue")};
// Has the same code as CM_UpdateMiniGame. The reduction is a float, so fractions are possible; the
// members must be passed in this order.
inline constexpr Operation CM_CompleteMiniGame{{"miniGames/completeMiniGame", Code::E159},
                                               Text("miniGameType"),
                                               Field<float>("timerReduction"),
                                               Number("score"),
                                               Number("tier")};
inline constexpr Operation CM_GetCircuitMiniGameBoard{
    {"miniGames/getCircuitMiniGameBoard", Code::E164, Panel::None}, Number("level")};
struct PowerUpMembers {
  using Type = PowerUp;
  // Writes type, id and rarity straight into the request, not into an object of their own as
  // AvatarMembers does.
  void Write(JSONObject& request, const PowerUp& powerUp) const;
};
inline constexpr Operation CheckActivePowerUps{{"powerUps/checkActivePowerUps", Code::E22}};
// Takes a whole PowerUp, but only the three members that PowerUpMembers writes are put into the
// request.
inline constexpr Operation UsePowerUp{{"powerUps/usePowerUp", Code::E23}, PowerUpMembers()};

// ---- Events and boards
inline constexpr Operation CM_JoinEvent{SpecialEvent("joinEvent", Code::E167)};
// SpecialEvent makes the settings of all three event calls; they differ in the name and the code
// given to it.
inline constexpr Operation CM_CheckEvents{SpecialEvent("checkEvents", Code::E109)};
inline constexpr Operation CM_GetMiniEvents{SpecialEvent("getMiniEvents", Code::E66)};
// One board or all of them: both calls fail with E103.
inline constexpr Operation CM_GetGlobalLeaderboard{{"leaderboard/getGlobalLeaderboard", Code::E103}};
inline constexpr Operation CM_GetAllGlobalLeaderboards{{"leaderboard/getAllGlobalLeaderboards", Code::E103}};
// Sets its own panel and Send::Now, where the other calls here leave the sending at its default.
// The caller must supply the Facebook token.
inline constexpr Operation CM_GetFriendsLeaderboard{
    {"friends/syncFriendsLeaderboard", Code::E127, Panel::Disconnect, Send::Now}, Text("facebookToken")};

// ---- The device
inline constexpr Operation CM_UpdatePushRegistrationToken{{"userData/updatePushRegistrationToken", Code::E41},
                                                          Text("registrationToken")};
inline constexpr Operation CM_UpdateCurrentUDID{{"userData/setUDID", Code::E114}};
// A different id counts as a failure: callFailed is raised first, then error runs with "API
// error".
void CM_CheckCurrentUDID(Success success = {}, Error error = {});  // is this still the player's device?

// For those who work on the game: changes the account in a way of the server's debug mode.
void CallDebugFunction(const std::string& function, const JSONObject& members = {}, Success success = {},
                       Error error = {});

}  // namespace CloudStorageDataManager
}  // namespace casmora
