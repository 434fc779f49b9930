/*
 * Builds the calls that carry the player's own data to the server and turns some of the answers
 * into plain values. Each function fills a JSON request and gives it to Ask along with the
 * callbacks. The title data calls share helpers: one writes the keys and the test group, another
 * turns the answer's "data" into texts by name. The calls about houses and landmarks send the
 * profile's lists as they stand, so the profile has to be up to date before them.
 */
#include "backend/operations/UserData.h"

#include "backend/HostedServicesManager.h"
#include "core/AppVersion.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/PowerUp.h"
#include "data/Profile.h"
#include "engine/platform/Device.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"

namespace casmora::CloudStorageDataManager {
namespace {

const Profile& PlayersProfile() {
  return PlayerProfile();
}

// Keeps the part behind the first slash, so "AppInfo/CurrentVersion" is asked for as
// "CurrentVersion". GetTitleData passes no keys at all, and "keys" is then empty.
JSONObject TitleDataRequest(const std::vector<std::string>& keys) {
  std::vector<std::string> names;
  // A key without a slash has no second part, and at(1) throws.
  for (const std::string& key : keys) names.push_back(Split(key, "/").at(1));
  return {{"keys", names}, {"abTestingGroup", ABTestingManager::GetValue("abTestingGroup")}};
}

// Brings lists, objects and plain values to one form, a text. A list "a" with 1 and 2 in it
// becomes {"a":[1,2]}.
std::string TitleText(const std::string& name, const JSONObject& data) {
  // Readers look for a list under its own name.
  if (data.IsArray(name)) return JSONObject({{name, data.Get<JSONValue>(name)}}).ToText();
  if (!data.IsObject(name)) return data.Text(name);
  // These two hold a version by platform, and only the "android" one is passed on. Other objects
  // are kept whole, as JSON text.
  bool isByPlatform = name == "CurrentAppVersion" || name == "CurrentVersion";
  return isByPlatform ? data.Object(name).Text("android") : data.Object(name).ToText();
}

// The names decide what is read: members of "data" that they leave out are dropped.
TitleData ReadTitleData(const JSONObject& answer, const std::vector<std::string>& names) {
  JSONObject data = answer.Object("data");
  TitleData values;
  for (const std::string& name : names) values[name] = TitleText(name, data);
  return values;
}

uint64_t TimeIn(const JSONObject& answer) {
  return answer.Get<uint64_t>("timeSince1970");
}

}  // namespace

void GetTitleData(std::function<void(const TitleData&)> success, Error error) {
  Ask(
      {.path = "userData/getTitleData", .code = Code::E116, .saysWhy = false, .needs = "data"},
      TitleDataRequest({}),
      [success = std::move(success)](const JSONObject& answer) {
        // The request named no keys, so the names come from the answer itself.
        success(ReadTitleData(answer, answer.Object("data").Names()));
      },
      std::move(error));
}

void GetUnpause(const std::vector<std::string>& keys, std::function<void(const TitleData&, uint64_t)> success,
                Error error) {
  Ask(
      {.path = "userData/unpauseGame", .code = Code::E115, .needs = "timeSince1970"}, TitleDataRequest(keys),
      [success = std::move(success)](const JSONObject& answer) {
        // The answer's "key" list decides what is read here, not the keys that were asked for.
        success(ReadTitleData(answer, answer.Get<std::vector<std::string>>("key")), TimeIn(answer));
      },
      std::move(error));
}

void GetCurrentServerTime(std::function<void(uint64_t)> success, Error error) {
  Ask(
      {.path = "userData/getCurrentServerTime",
       .code = Code::E107,
       .saysWhy = false,
       .needs = "timeSince1970"},
      {}, [success = std::move(success)](const JSONObject& answer) { success(TimeIn(answer)); },
      std::move(error));
}

void AvatarMembers::Write(JSONObject& request, const Type& parts) const {
  JSONObject chosen;
  // The enumerator's name is the member's key, so renaming one changes what the server gets.
  for (const auto& [part, value] : parts) chosen.Set(EnumName(part), value);
  request.Set("avatarImageCustomize", chosen);
}

void PowerUpMembers::Write(JSONObject& request, const PowerUp& powerUp) const {
  request.Set("powerUpType", powerUp.powerUpType);
  request.Set("powerUpId", powerUp.powerUpId);
  request.Set("powerUpRarity", powerUp.powerUpRarity);
}

void VisitHouse(Success success, Error error) {
  Ask({"userData/visitOpenHouse", Code::E84}, {{"visitedHouses", PlayersProfile().visitedHouses}},
      std::move(success), std::move(error));
}

void RefreshOpenHouse(Success success, Error error) {
  const Profile& profile = PlayersProfile();
  Ask({"userData/refreshOpenHouses", Code::E85},
      {{"availableHouses", profile.availableHouses}, {"visitedSeeds", profile.visitedSeeds}},
      std::move(success), std::move(error));
}

void VisitNewLandmarks(Success success, Error error) {
  Ask({"userData/visitNewLandmark", Code::E86}, {{"landmarksVisited", PlayersProfile().landmarksVisited}},
      std::move(success), std::move(error));
}

void ResetWithRollover(Success success, Error error) {
  const Profile& profile = PlayersProfile();
  Ask({"userData/resetWithRollOver", Code::E87},
      {{"visitedHouses", profile.visitedHouses},
       {"availableHouses", profile.availableHouses},
       {"visitedSeeds", profile.visitedSeeds}},
      std::move(success), std::move(error));
}

void UpdateTutorial(const std::string& tutorialKey, Success success, Error error) {
  JSONObject request = {{"tutorial", tutorialKey}};
  // Only this tutorial sends a value along, the number of houses flipped so far.
  if (tutorialKey == "stagingMixMatchTutorial") request.Set("value", PlayersProfile().numHousesFlipped);
  Ask({"userData/updateTutorial", Code::E106}, request, std::move(success), std::move(error));
}

void UpdateHouseProgressionRoadSeason(Success success, Error error) {
  Ask({"progressionRoad/updateHouseProgressionRoadSeason", Code::E34},
      {{"lastAppVersion", AppVersion::CurrentAppVersion()}}, std::move(success), std::move(error));
}

void CM_CheckCurrentUDID(Success success, Error error) {
  // A call can succeed and the check still fail, so the ids are compared before either callback
  // runs. The lambda holds a copy of error because Ask needs it too, for a call that itself fails.
  auto compare = [success = std::move(success), error](const JSONObject& answer) {
    std::string udid = answer.Text("udid");
    if (udid == Device::Id()) return success(answer);
    // The server may answer with the words "No UDID" in place of an id; that gets E112, and an id
    // of another device E111.
    Code code = udid == "No UDID" ? Code::E112 : Code::E111;
    callFailed.Raise({code});
    if (error) error("API error");
  };
  Ask(Plain({"userData/checkUDID", Code::E113}), {}, compare, error);
}

void CallDebugFunction(const std::string& function, const JSONObject& members, Success success, Error error) {
  // The token and the house index go into a copy, so the caller's object stays as it was.
  JSONObject request = members.Clone();
  request.Set("token", GameConstants::Setting("DEBUG_TOKEN"));
  // The index is sent as text: city 3 goes as "3".
  if (function == "removeHouse" && GameRuns()) request.Set("houseIndex", std::to_string(Place::CityID()));
  std::string path = "debug/" + function;
  Ask({path.c_str(), Code::E60, Panel::None}, request, std::move(success), std::move(error));
}

}  // namespace casmora::CloudStorageDataManager
