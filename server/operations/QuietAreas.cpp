// Squads, events and the partner shop are closed: these answers tell the game so. Where the game
// would read a missing member as 0 or wait for it, it is here; all other calls of these areas need no more
// than a success.
#include "server/operations/QuietAreas.h"

#include "server/account/PowerUps.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

template <const char* refusal>
JSONObject Closed(Call&) {
  throw Refused(refusal);
}

constexpr char kNoSquads[] = "squads are closed";
constexpr char kNoPartnerShop[] = "the partner shop is closed";

template <const char* list>
JSONObject Nothing(Call&) {
  return Success({{list, std::vector<JSONValue>()}});
}

constexpr char kGuilds[] = "guilds";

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
    {"guild/getGuilds", Panel::None, Nothing<kGuilds>},
    {"guild/searchGuilds", Panel::None, Nothing<kGuilds>},
    {"guild/validateGuildName", Panel::None, Closed<kNoSquads>},
    {"guild/createGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/joinGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/leaveGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/disbandGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/kickPlayerFromGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/promoteGuildMember", Panel::Error, Closed<kNoSquads>},
    {"guild/demoteGuildMember", Panel::Error, Closed<kNoSquads>},
    {"guild/setNewGuildOwner", Panel::Error, Closed<kNoSquads>},
    {"guild/updateGuildName", Panel::Error, Closed<kNoSquads>},
    {"guild/updateGuildInsignia", Panel::Error, Closed<kNoSquads>},
    {"guild/updateGuildDescription", Panel::Error, Closed<kNoSquads>},
    {"guild/updateGuildSettings", Panel::Error, Closed<kNoSquads>},
    {"guild/sendChatMessageToGuild", Panel::Error, Closed<kNoSquads>},
    {"guild/sendDirectMessage", Panel::Error, Closed<kNoSquads>},
    {"guild/collectRewardMessage", Panel::Error, Closed<kNoSquads>},
    {"guild/investVirtualCurrency", Panel::Error, Closed<kNoSquads>},
    {"guild/activateGuildBasedWorker", Panel::Error, Closed<kNoSquads>},
    {"guild/joinGuildEventGroup", Panel::Error, Closed<kNoSquads>},
    {"guild/leaveGuildEventGroup", Panel::Error, Closed<kNoSquads>},
    {"guild/getPlayerStats", Panel::Error, Closed<kNoSquads>},
    {"ravurer/getProducts", Panel::None, Closed<kNoPartnerShop>},
    {"ravurer/prepareOrder", Panel::Error, Closed<kNoPartnerShop>},
    {"ravurer/placeOrder", Panel::Error, Closed<kNoPartnerShop>},
    {"ravurer/unlinkAccount", Panel::Error, Closed<kNoPartnerShop>},
};

}  // namespace

JSONObject NoEvent() {
  return {{"eventDetails", JSONObject{{"status", "NO_EVENT"}}},
          {"playerLeaderboard", std::vector<JSONValue>()}};
}

const Area kQuietAreas(kRows);

}  // namespace server
