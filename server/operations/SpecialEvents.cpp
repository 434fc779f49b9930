// Ladders, double elbow grease, and the boards of all players.
#include "server/account/Boards.h"
#include "server/account/EventCalendar.h"
#include "server/account/Ladders.h"
#include "server/account/PowerUps.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject CheckEvents(Call& call) {
  return Success({{"specialEvents", LadderNews(call)}, {"newEvent", TakeNews(call, EventKind::Ladder)}});
}

JSONObject JoinEvent(Call& call) {
  // The news below is read after the joining, so that the answer tells of the ladder as it stands
  // then.
  JoinLadder(call);
  return Success({{"specialEvents", LadderNews(call)}});
}

JSONObject CollectEventReward(Call& call) {
  // Collected before the answer is built: the news, balances and items below are read afterwards,
  // and would otherwise be those from before the reward.
  const int boosters = CollectLadderReward(call);
  return Success({{"specialEvents", LadderNews(call)},
                  {"userVirtualCurrency", Balances(call.account)},
                  {"items", Items(call.account)},
                  {"numberOfBoosters", boosters}});
}

JSONObject GetMiniEvents(Call& call) {
  JSONObject event{{"status", "NO_EVENT"}};
  // Without a next event only the status NO_EVENT goes out. An event that starts at 1000 is
  // WAITING_FOR_EVENT at 999 and ACTIVE_EVENT from 1000 on. Its end isn't compared here; which
  // event comes back is up to NextEvent. The times leave as strings.
  if (const std::optional<SpecialEvent> next = NextEvent(call, EventKind::Mini)) {
    event = {{"specialEventId", next->id},
             {"eventType", next->type},
             {"eventStartTime", std::to_string(next->start)},
             {"eventEndTime", std::to_string(next->end)},
             {"status", next->start > call.now ? "WAITING_FOR_EVENT" : "ACTIVE_EVENT"},
             {"eventEffect", kDoubleGrease}};
  }
  return Success({{"miniEvent", event}, {"newEvent", TakeNews(call, EventKind::Mini)}});
}

JSONObject GetAllGlobalLeaderboards(Call& call) {
  JSONObject answer = Success();
  // The boards become members of the answer itself, whereas the friends' board has a member of its
  // own.
  Merge(answer, GlobalBoards(call));
  return answer;
}

JSONObject SyncFriendsLeaderboard(Call& call) {
  return Success({{"friends", FriendsBoard(call)}});
}

constexpr Operation kRows[] = {
    {"specialEvents/checkEvents", Panel::Disconnect, CheckEvents},
    {"specialEvents/joinEvent", Panel::Disconnect, JoinEvent},
    {"specialEvents/getMiniEvents", Panel::Disconnect, GetMiniEvents},
    {"specialEvents/collectEventReward", Panel::Disconnect, CollectEventReward},
    {"leaderboard/getAllGlobalLeaderboards", Panel::Disconnect, GetAllGlobalLeaderboards},
    {"friends/syncFriendsLeaderboard", Panel::Disconnect, SyncFriendsLeaderboard},
};

}  // namespace

const Area kSpecialEvents(kRows);

}  // namespace server
