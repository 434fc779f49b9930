// There are no events yet: these answers tell the game so. Where the game
// would read a missing member as 0 or wait for it, it is here; all other calls of these areas need no more
// than a success.
#include "server/operations/QuietAreas.h"

#include "server/account/PowerUps.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject CheckEvents(Call&) {
  return Success({{"specialEvents", NoEvent()}, {"newEvent", false}});
}

JSONObject GetMiniEvents(Call&) {
  return Success({{"miniEvent", JSONObject{{"status", "NO_EVENT"}}}, {"newEvent", false}});
}

JSONObject CollectEventReward(Call& call) {
  return Success({{"specialEvents", NoEvent()},
                  {"userVirtualCurrency", Balances(call.account)},
                  {"items", Items(call.account)},
                  {"numberOfBoosters", 0}});
}

constexpr Operation kRows[] = {
    {"specialEvents/checkEvents", Panel::Disconnect, CheckEvents},
    {"specialEvents/joinEvent", Panel::Disconnect, CheckEvents},
    {"specialEvents/getMiniEvents", Panel::Disconnect, GetMiniEvents},
    {"specialEvents/collectEventReward", Panel::Disconnect, CollectEventReward},
};

}  // namespace

JSONObject NoEvent() {
  return {{"eventDetails", JSONObject{{"status", "NO_EVENT"}}},
          {"playerLeaderboard", std::vector<JSONValue>()}};
}

const Area kQuietAreas(kRows);

}  // namespace server
