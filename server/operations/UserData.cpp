/*
 * Answers the game's questions about title data, time and device, and stores what it reports of
 * the player's progress. The handlers that store copy lists, flags or numbers from the request
 * into the account; visits to houses and landmarks are first held against the time he had or the
 * content tables. GetTitleData serves two paths and also builds the answer of UnpauseGame.
 * Requests that name an unknown lesson or city change nothing and still succeed.
 */
#include <array>
#include <numeric>

#include "engine/base/Math.h"
#include "server/account/Accounts.h"
#include "server/account/Missions.h"
#include "server/account/Pace.h"
#include "server/account/Wallet.h"
#include "server/core/Days.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

using engine::Vector2;
using engine::Vector4;

// A title value with this text is a placeholder: TitleData puts in what fits the time of the call.
constexpr std::string_view kByDate = "by date";

// The keys that the request names, or all.
JSONObject TitleData(const Call& call, const std::vector<std::string>& keys) {
  JSONObject data;
  for (const auto& [name, value] : call.content.title.Members()) {
    if (keys.empty() || std::ranges::count(keys, name)) data.Set(name, value);
  }
  if (data.Has("LoginBonus")) data.Set("LoginBonus", LoginBonusTable(call));
  if (data.Has("RavurerData") && !call.settings.hasTrialShop) {  // then nobody can sign in with the partner
    // Cloned before IAMEnabled is set, because the nested object comes from call.content.title,
    // and a change in place could reach it there.
    data.Set("RavurerData", data.Object("RavurerData").Clone());
    data.Object("RavurerData").Set("IAMEnabled", JSONObject{{"Android", false}});
  }
  if (data.Text("Holiday") == kByDate) data.Set("Holiday", HolidayOn(call.now));
  if (data.Text("Season") == kByDate) data.Set("Season", SeasonOn(call.now));
  return data;
}

JSONObject GetTitleData(Call& call) {
  auto keys = call.request.Get<std::vector<std::string>>("keys");
  JSONObject answer = Success({{"data", TitleData(call, keys)}});
  if (!keys.empty()) answer.Set("key", keys);
  return answer;
}

JSONObject UnpauseGame(Call& call) {
  JSONObject answer = GetTitleData(call);
  answer.Set("timeSince1970", call.now);
  return answer;
}

JSONObject GetCurrentServerTime(Call& call) {
  return Success({{"timeSince1970", call.now}});
}

// The same name serves for the request and the profile. The sent list replaces the stored one as a
// whole, so whatever the game leaves out is gone.
template <typename Entry>
void StoreList(const Call& call, std::string_view name) {
  call.account.Profile().Set(name, call.request.Get<std::vector<Entry>>(name));
}

JSONObject ResetWithRollOver(Call& call) {
  StoreList<Vector2>(call, "visitedHouses");
  StoreList<Vector2>(call, "availableHouses");
  StoreList<Vector4>(call, "visitedSeeds");
  JSONObject profile = call.account.Profile();
  profile.Set("lastOpenHouseRefresh", call.now);
  profile.Set("numTotalAdsWatched", 0);
  return Success();
}

// A money tree that was shaken has a negative x, and stays so.
JSONObject RefreshOpenHouses(Call& call) {
  StoreList<Vector2>(call, "availableHouses");
  // Must be read before the sent list overwrites visitedSeeds below, or the shaken trees would be
  // forgotten.
  auto before = call.account.Profile().Get<std::vector<Vector4>>("visitedSeeds");
  auto seeds = call.request.Get<std::vector<Vector4>>("visitedSeeds");
  for (Vector4& seed : seeds) {
    Vector4 shaken{-seed.x, seed.y, seed.z, seed.w};
    // All four numbers must match: with (-3, 1, 0, 2) stored, a sent (3, 1, 0, 2) turns into the
    // stored one, while (3, 1, 0, 5) stays as sent.
    if (seed.x > 0 && std::ranges::count(before, shaken)) seed = shaken;
  }
  call.account.Profile().Set("visitedSeeds", seeds);
  return Success();
}

JSONObject VisitOpenHouse(Call& call) {
  JSONObject profile = call.account.Profile();
  // The sizes before and after storing give the new visits: 2 houses, then 5, add 3 to "visited",
  // if there was time for them.
  size_t before = profile.Get<std::vector<Vector2>>("visitedHouses").size();
  StoreList<Vector2>(call, "visitedHouses");
  size_t after = profile.Get<std::vector<Vector2>>("visitedHouses").size();
  // The sizes are compared first, since both are unsigned and a shorter list would give a huge
  // difference. The list is stored even if HadTimeFor refuses; only the count is not raised.
  if (after > before && HadTimeFor(call, Pastime::LookAround, static_cast<int64_t>(after - before)))
    Increase(profile, "visited", static_cast<int64_t>(after - before));
  return Success();
}

// As many as stand in the cities that are open to the player.
JSONObject VisitNewLandmark(Call& call) {
  auto visited = call.request.Get<std::vector<std::string>>("landmarksVisited");
  auto inCities = call.content.rewards.Get<std::vector<size_t>>("landmarks");
  // With 3, 4 and 5 landmarks and a house level of 1, two cities are open and 7 landmarks can be
  // visited. The minimum keeps resize from adding empty cities when the level exceeds the table.
  inCities.resize(std::min(inCities.size(), static_cast<size_t>(call.account.HouseLevel()) + 1));
  size_t there = std::accumulate(inCities.begin(), inCities.end(), size_t{0});
  // A longer list than that is dropped, and the stored one stays.
  if (visited.size() <= there) call.account.Profile().Set("landmarksVisited", visited);
  JSONObject answer = Success();
  if (CountDeed(call, Deed::Landmark)) AddMissions(call, answer);
  return answer;
}

JSONObject UpdateTutorial(Call& call) {
  constexpr std::array<std::string_view, 8> kLessons{"dedicatedTutorial",
                                                     "submissionTutorial",
                                                     "biddingWarTutorial",
                                                     "stagingMixMatchLevelUpTutorial",
                                                     "stagingRoomSwapTutorial",
                                                     "houseProgressionRoadTutorial",
                                                     "houseProgressionRoadLegacyTutorial",
                                                     "votingTutorial"};
  std::string lesson = call.request.Text("tutorial");
  JSONObject profile = call.account.Profile();
  // The request names the profile member that is set, so only known names get through: this one is
  // stored as doneTutorial, the mix and match lesson keeps a number, and those of kLessons become
  // true.
  if (lesson == "inGameTutorial") {
    profile.Set("doneTutorial", true);
  } else if (lesson == "stagingMixMatchTutorial") {
    profile.Set(lesson, call.request.Get<int>("value"));
  } else if (std::ranges::count(kLessons, lesson)) {
    profile.Set(lesson, true);
  }
  return Success();
}

JSONObject SkillVideos(Call& call) {
  AddOnce(call.account.Profile(), "videoUnlocks", call.request.Get<int>("skillVideo"));
  return Success();
}

JSONObject UpdateHouseRoadAnimation(Call& call) {
  std::string city = call.request.Text("city");
  if (std::ranges::count(call.content.cities, city))
    call.account.Profile().Object("houseRoadAnimation").Set(city, true);
  return Success();
}

JSONObject UpdatePushToken(Call& call) {
  constexpr size_t kLongest = 1000;  // whoever has a squad tells it to the others
  const std::string token = call.request.Text("registrationToken");
  Require(token.size() <= kLongest, "no phone has such a token");
  call.account.document.Set("pushToken", token);
  return Success();
}

JSONObject CustomerSupportGift(Call& call) {
  JSONObject gift = call.account.Profile().Object("customerSupport");
  for (const JSONObject& reward : gift.Objects("reward")) {
    bool isElbowGrease = reward.Text("type") == "elbowGrease";  // spelt so in these gifts alone
    auto currency = isElbowGrease ? Currency::ElbowGrease : FindCurrency(reward.Text("type"));
    if (currency) Give(call.account, *currency, reward.Get<int64_t>("amount"));
  }
  // Emptied after the loop, so that the same request sent again finds no reward to give. Rewards
  // of a type that FindCurrency doesn't know go with it, ungiven.
  gift.Clear();
  return Success({{"userVirtualCurrency", Balances(call.account)}});
}

// Is the player still on this device? Which other one he plays on is nobody's business: it would open the
// account.
JSONObject CheckDevice(Call& call) {
  if (!FindAccount(call.documents, call.request.Text("playerId"))) return Success({{"udid", "No UDID"}});
  // Anyone may ask, so the call can come without an account id; that counts as another device.
  // Otherwise the caller gets back the udid that he sent himself, not a stored one.
  bool isPresent = !call.account.Id().empty();
  return Success({{"udid", isPresent ? call.request.Text("udid") : "another device"}});
}

// Only a login brings the player to another device, so whoever may ask is on it already.
JSONObject SetDevice(Call&) {
  return Success();
}

constexpr Operation kRows[] = {
    {"userData/getTitleData", Panel::Disconnect, GetTitleData, Caller::Anyone},
    {"api/returntitledata", Panel::Disconnect, GetTitleData, Caller::Anyone},
    {"userData/unpauseGame", Panel::Disconnect, UnpauseGame, Caller::Anyone},
    {"userData/getCurrentServerTime", Panel::Disconnect, GetCurrentServerTime, Caller::Anyone},
    {"userData/resetWithRollOver", Panel::Disconnect, ResetWithRollOver},
    {"userData/refreshOpenHouses", Panel::Disconnect, RefreshOpenHouses},
    {"userData/visitOpenHouse", Panel::Disconnect, VisitOpenHouse},
    {"userData/visitNewLandmark", Panel::Disconnect, VisitNewLandmark},
    {"userData/updateTutorial", Panel::Disconnect, UpdateTutorial},
    {"userData/skillVideos", Panel::Disconnect, SkillVideos},
    {"userData/updateHouseRoadAnimation", Panel::Disconnect, UpdateHouseRoadAnimation},
    {"userData/updatePushRegistrationToken", Panel::Disconnect, UpdatePushToken},
    {"userData/customerSupportGift", Panel::Disconnect, CustomerSupportGift},
    {"userData/checkUDID", Panel::Disconnect, CheckDevice, Caller::Anyone},
    {"userData/setUDID", Panel::Disconnect, SetDevice},
};

}  // namespace

const Area kUserData(kRows);

}  // namespace server
