/*
 * Runs the timed contests in which up to ten players compare what they earned, either profit or
 * clout. A ladder is a shared document with a copy of the event's dates, a random number and its
 * players; the account keeps the id of its ladder and a list of rewards that wait. Earnings pass
 * through Count to Enter, which settles a ladder that is over, then finds or opens one. Settling
 * ranks the board, stores the reward and lets go of the ladder, so it has to come before the
 * account's ladder is read.
 */
#include "server/account/Ladders.h"

#include <algorithm>
#include <cmath>

#include "server/account/EventCalendar.h"
#include "server/account/PowerUps.h"
#include "server/account/SamplePlayers.h"
#include "server/account/Wallet.h"

namespace server {
namespace {

// kLadder names both the collection of documents and the account's private entry that holds an id
// from it.
constexpr std::string_view kLadder = "ladder", kProfit = "profitLadderEvent", kClout = "cloutLadderEvent";
constexpr size_t kPlaces = 10;

std::optional<JSONObject> OwnLadder(const Call& call) {
  const std::string id = call.account.Private().Text(kLadder);
  return id.empty() ? std::nullopt : call.documents.Find(kLadder, id);
}

// The result is a handle into the ladder, not a copy: Leave, Count and Introduce write to the
// shared document through it.
JSONObject OwnPlace(const Call& call, const JSONObject& ladder) {
  return ladder.Object("players").Object(call.account.Id());
}

// ---- Who is on it

// Somebody made up sells a house, or votes, now and then until the event is over.
int64_t EarnedBySample(const Call& call, const JSONObject& ladder, size_t place) {
  const JSONObject event = ladder.Object("event"),
                   pace = call.content.samplePlayers.Object("ladders").Object(event.Text("type"));
  const auto city = ladder.Get<size_t>("city");
  const double usual = pace.Has("shareOfPrice") ? pace.Get<double>("shareOfPrice") *
                                                      static_cast<double>(call.content.housePrices[city * 3])
                                                : pace.Get<double>("amount");
  Random luck;
  // The seed is the same on each call, so a made-up player keeps his deeds with their times and
  // amounts. One more draw in between, or another order of draws, would change totals that players
  // have already seen.
  luck.Seed(ladder.Get<uint64_t>("luck") + place);
  // Later places tend to be more eager, which spreads the figures. With a share of 0.5, place 9
  // gives 9 / 10 * 1.0 = 0.9, and 20 deeds become 18.
  const double eagerness = static_cast<double>(place) / kPlaces * (0.7 + 0.6 * luck.Share());
  const auto deeds = std::lround(pace.Get<double>("deeds") * eagerness);
  const auto start = event.Get<double>("start"), length = event.Get<double>("end") - start;
  double earned = 0;
  for (int i = 0; i < deeds; ++i) {
    // Both numbers are drawn even for a deed that isn't due yet; skipping them would shift those
    // of the next deeds.
    const double when = start + length * luck.Share(), amount = usual * (0.6 + 0.8 * luck.Share());
    if (when <= static_cast<double>(call.now)) earned += std::round(amount);
  }
  return static_cast<int64_t>(earned);
}

std::vector<JSONObject> Board(const Call& call, const JSONObject& ladder) {
  std::vector<JSONObject> rows;
  const JSONObject players = ladder.Object("players");
  for (const std::string& id : players.Names()) {
    const JSONObject player = players.Object(id);
    rows.push_back({{"playerId", id},
                    {"username", player.Text("username")},
                    {"avatarName", player.Text("avatarName")},
                    {"eventProfit", player.Get<int64_t>("earned")}});
  }
  // The real players are in the list already, so their number is the first free place, and nothing
  // is added once there are ten.
  for (size_t place = rows.size(); place < kPlaces; ++place) {
    JSONObject row = SamplePlayer(call.content, ladder.Get<size_t>("luck") + place);
    row.Set("eventProfit", EarnedBySample(call, ladder, place));
    rows.push_back(row);
  }
  // Highest first. As the sort is stable, a real player stays ahead of a made-up one with the same
  // figure.
  std::ranges::stable_sort(rows, std::greater(),
                           [](const JSONObject& row) { return row.Get<int64_t>("eventProfit"); });
  return rows;
}

// ---- Its end

// As the game's table of rewards shows them.
std::vector<JSONValue> BoostersFor(const Call& call, int rank) {
  const JSONObject rarities = call.content.title.Object("SpecialEvents").Object("powerUpRarities");
  std::vector<JSONValue> boosters;
  for (const std::string& rarity : rarities.Get<std::vector<std::string>>(std::to_string(rank)))
    boosters.emplace_back(DrawPowerUp(call, rarity));
  return boosters;
}

int64_t HeartsFor(const Call& call, const std::string& city, int rank) {
  const JSONObject hearts = call.content.title.Object("SpecialEvents").Object("rewards").Object(city);
  // A rank without a row of its own gets the one named "default".
  const std::string own = std::to_string(rank);
  return hearts.Object(hearts.Has(own) ? own : "default").Get<int64_t>("hearts");
}

// Others still want to see it.
void Leave(const Call& call, const JSONObject& ladder) {
  // He is marked first, so that the check below counts him too. The account's id goes at the very
  // end, because removing the document still reads it.
  OwnPlace(call, ladder).Set("hasLeft", true);
  const JSONObject players = ladder.Object("players");
  const bool isForgotten = std::ranges::all_of(
      players.Names(), [&players](const std::string& id) { return players.Object(id).Get<bool>("hasLeft"); });
  if (isForgotten) call.documents.Remove(kLadder, call.account.Private().Text(kLadder));
  call.account.Private().Remove(kLadder);
}

// When the player's ladder is over, his reward is put aside. Only here does profit join that of his lifetime.
void SettleLadder(const Call& call) {
  const std::optional<JSONObject> ladder = OwnLadder(call);
  // There is no id, or no document belongs to it: what is stored is dropped and nothing is paid.
  if (!ladder) return call.account.Private().Remove(kLadder);
  const JSONObject event = ladder->Object("event"), place = OwnPlace(call, *ladder);
  if (call.now < event.Get<int64_t>("start")) return Leave(call, *ladder);  // the clock was ahead
  if (call.now < event.Get<int64_t>("end")) return;
  // The end has passed, so the deeds of made-up players are all due and this board is final. It is
  // stored with the reward, since Leave may remove the ladder.
  const std::vector<JSONObject> board = Board(call, *ladder);
  const auto own =
      std::ranges::find(board, call.account.Id(), [](const JSONObject& row) { return row.Text("playerId"); });
  const int rank = static_cast<int>(own - board.begin()) + 1;
  // The level that he had on joining decides the reward, even if he has moved on since.
  const std::string city = call.content.cities.at(place.Get<size_t>("houseLvl"));
  const auto earned = place.Get<int64_t>("earned");
  if (event.Text("type") == kProfit) Increase(call.account.Profile(), "overallProfit", earned);
  // Read after the increase. A profit of 1,200 on top of 5,000 gives 6,200 as the new figure and
  // 6,200 - 1,200 = 5,000 as the old one.
  const auto lifetime = call.account.Profile().Get<int64_t>("overallProfit");
  // Boosters are drawn now and kept in the entry, so collecting pays what was announced. New
  // entries go to the end, and CollectLadderReward takes from the front.
  Append(call.account.Private(), "ladderRewards",
         JSONObject{{"status", "READY_TO_COLLECT"},
                    {"eventType", event.Text("type")},
                    {"city", city},
                    {"oldOverallProfit", lifetime - earned},  // the game shows the difference
                    {"newOverallProfit", lifetime},
                    {"playerRank", rank},
                    {"finalLeaderboard", board},
                    {"collectibleReward", JSONObject{{"hearts", HeartsFor(call, city, rank)},
                                                     {"capital", 0},
                                                     {"elbowgrease", 0},
                                                     {"powerUps", BoostersFor(call, rank)}}}});
  Leave(call, *ladder);
}

JSONObject WaitingReward(const Call& call) {
  const std::vector<JSONObject> waiting = call.account.Private().Objects("ladderRewards");
  if (!waiting.empty()) return waiting.front();
  return {{"status", ""}, {"finalLeaderboard", std::vector<JSONValue>()}, {"newOverallProfit", 0}};
}

// ---- Its beginning

// The one that still has a free place. Profit grows with the city, so only players of the same one compete
// for it.
JSONObject OpenLadder(const Call& call, const SpecialEvent& event) {
  // Clout ladders use city 0 whatever the player's level is, so all levels meet there.
  const int city = event.type == kProfit ? call.account.HouseLevel() : 0;
  JSONObject open = call.documents.FindOrAdd("meta", "ladders");
  // The counters below belong to one event; another event id wipes them.
  if (open.Text("event") != event.id) {
    open.Clear();
    open.Set("event", event.id);
  }
  const std::string level = std::to_string(city);
  // Event, city and a counter make the id: "e7-2-0" is followed by "e7-2-1" once ten have joined.
  // Players who left still hold their places, as Leave just marks them.
  auto idOf = [&] { return fmt::format("{}-{}-{}", event.id, city, open.Get<int>(level)); };
  std::string id = idOf();
  const auto latest = call.documents.Find(kLadder, id);
  if (latest && latest->Object("players").Count() >= kPlaces) {
    Increase(open, level);
    id = idOf();
  }
  call.account.Private().Set(kLadder, id);
  JSONObject ladder = call.documents.FindOrAdd(kLadder, id);
  // So it is for a document that was just added. The dates are copied, so settling needs no
  // calendar, and luck is drawn once because the made-up part of the board hangs on it.
  if (!ladder.Has("event")) {
    ladder.Set(
        "event",
        JSONObject{{"id", event.id}, {"type", event.type}, {"start", event.start}, {"end", event.end}});
    ladder.Set("city", city);
    ladder.Set("luck", call.random.Between(0, 1'000'000));
  }
  return ladder;
}

// Nothing while none runs.
std::optional<JSONObject> Enter(const Call& call) {
  // This has to be first: otherwise OwnLadder could return one that is over, and new earnings
  // would be added to it.
  SettleLadder(call);
  const std::optional<SpecialEvent> event = RunningEvent(call, EventKind::Ladder);
  if (!event) return {};
  std::optional<JSONObject> ladder = OwnLadder(call);
  if (ladder) return ladder;
  ladder = OpenLadder(call, *event);
  // houseLvl stays as it is on joining; SettleLadder and CountProfit rely on that.
  ladder->Object("players").Set(call.account.Id(),
                                JSONObject{{"earned", 0}, {"houseLvl", call.account.HouseLevel()}});
  return ladder;
}

void Count(const Call& call, std::string_view type, int64_t earned) {
  const std::optional<SpecialEvent> event = RunningEvent(call, EventKind::Ladder);
  // A loss or a zero neither lowers the figure nor makes anyone join.
  if (!event || event->type != type || earned <= 0) return;
  if (const std::optional<JSONObject> ladder = Enter(call))
    Increase(OwnPlace(call, *ladder), "earned", earned);
}

// Others see him as he is now.
void Introduce(const Call& call, JSONObject place) {
  place.Set("username", call.account.document.Text("username"));
  place.Set("avatarName", call.account.document.Object("accountInfo").Text("avatarName"));
}

}  // namespace

JSONObject LadderNews(const Call& call) {
  // A ladder that has just ended thus shows up in this same answer as a waiting reward.
  SettleLadder(call);
  const std::optional<SpecialEvent> event = NextEvent(call, EventKind::Ladder);
  const std::optional<JSONObject> ladder = OwnLadder(call);
  JSONObject details{{"status", !event                    ? "NO_EVENT"
                                : event->start > call.now ? "WAITING_FOR_EVENT"
                                                          : "ACTIVE_EVENT"},
                     {"leaderboardStatus", ladder ? "PLAYERS_SET" : "NO_PROFIT"},
                     {"houseLvl", call.account.HouseLevel()},
                     {"reward", WaitingReward(call)}};
  if (event) {
    details.Set("specialEventId", event->id);
    details.Set("eventType", event->type);
    details.Set("eventStartTime", std::to_string(event->start));
    details.Set("eventEndTime", std::to_string(event->end));
  }
  std::vector<JSONObject> board;
  if (ladder) {
    const JSONObject place = OwnPlace(call, *ladder);
    // This writes into the ladder, so it precedes the board, which then shows the present name.
    Introduce(call, place);
    details.Set("houseLvl", place.Get<int>("houseLvl"));
    details.Set("eventProfit", place.Get<int64_t>("earned"));
    board = Board(call, *ladder);
  }
  return {{"eventDetails", details}, {"playerLeaderboard", board}};
}

void JoinLadder(const Call& call) {
  Enter(call);
}

void CountProfit(const Call& call, int city, int64_t profit) {
  SettleLadder(call);
  const std::optional<JSONObject> ladder = OwnLadder(call);
  // Houses in cities beyond the level on joining don't count, as rivals on a profit ladder share
  // that level. Someone who joined at 2 and then reaches 3 still earns for cities 0 to 2 alone.
  const int farthest = ladder ? OwnPlace(call, *ladder).Get<int>("houseLvl") : call.account.HouseLevel();
  if (city <= farthest) Count(call, kProfit, profit);
}

void CountClout(const Call& call, int64_t clout) {
  Count(call, kClout, clout);
}

int CollectLadderReward(const Call& call) {
  std::vector<JSONObject> waiting = call.account.Private().Objects("ladderRewards");
  if (waiting.empty()) return 0;
  const JSONObject reward = waiting.front().Object("collectibleReward");
  // The entry leaves the stored list before anything is paid, so a second call can't pay it again.
  waiting.erase(waiting.begin());
  call.account.Private().Set("ladderRewards", waiting);
  Give(call.account, Currency::Hearts, reward.Get<int64_t>("hearts"));
  const std::vector<JSONObject> boosters = reward.Objects("powerUps");
  for (const JSONObject& booster : boosters)
    GainPowerUp(call, booster.Text("powerUpRarity"), booster.Text("powerUpId"));
  return static_cast<int>(boosters.size());
}

void FinishLadders(const Call& call) {
  const std::optional<SpecialEvent> event = RunningEvent(call, EventKind::Ladder);
  if (!event) return;
  for (const std::string& id : call.documents.Ids(kLadder)) {
    const JSONObject own = call.documents.Find(kLadder, id)->Object("event");
    // own is const, but a copy of it refers to the same data, so the new end lands in the
    // document. Made-up deeds are spread between start and end, so they now fall due as well.
    if (own.Text("id") == event->id) JSONObject(own).Set("end", call.now);
  }
}

}  // namespace server
