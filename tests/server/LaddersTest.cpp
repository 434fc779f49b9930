/*
 * Plays through the weekly ladders and the mini events on a server whose clock the tests move by
 * hand. Players are made with their device's name as username, so that boards can be read by name,
 * and debug calls give them houses, balances and events without the play that leads there. A sale
 * goes through Sell(), which also moves the clock, while Check() and Reward() ask how the event
 * stands at that time. The order of sales, clock changes and questions therefore decides which
 * week's ladder a profit counts for and whether its reward is ready.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "server/core/Days.h"
#include "tests/server/Player.h"

namespace server {
namespace {

// The clock stands at a Wednesday's noon: the week's profit ladder ends at midnight.
struct Ladders : testing::Test {
  // Without hasEvents the player stays as the game starts him, with the events still locked.
  Player NewPlayer(const std::string& udid, bool hasEvents = true) {
    Player player = home.NewPlayer(udid);
    player.Call("accountInfo/setPlayerUsername", {{"username", udid}});
    if (hasEvents) Debug(player, "unlockFeatures");
    return player;
  }
  // The ASSERT ends this method alone; the test goes on after a refused call, with the failure
  // noted.
  void Debug(const Player& player, const std::string& name, JSONObject members = {}) const {
    members.Set("token", home.settings.debugToken);
    ASSERT_EQ(player.Call("debug/" + name, members).Text("status"), "_SUCCESS");
  }
  // Each sale needs a house, so one is added and renovated first. Half an hour passes every time:
  // from noon, 24 sales would reach midnight and the end of the ladder.
  JSONObject Sell(const Player& player, int64_t profit) {
    home.now += kHour / 2;
    Debug(player, "addHouse", {{"houseIndex", 0}});
    Debug(player, "renovateHouse");
    return player.Sell(profit).Object("specialEvents");
  }
  static JSONObject Check(const Player& player) {
    return player.Call("specialEvents/checkEvents").Object("specialEvents");
  }
  static JSONObject Reward(const Player& player) {
    return Check(player).Object("eventDetails").Object("reward");
  }
  // Keeps the order of the rows, so the first name is the one at the top of the board.
  static std::vector<std::string> Names(const std::vector<JSONObject>& board) {
    std::vector<std::string> names;
    for (const JSONObject& row : board) names.push_back(row.Text("username"));
    return names;
  }

  Home home{true};
};

TEST_F(Ladders, ASalePutsThePlayerAmongTen) {
  Player ann = NewPlayer("ann"), bea = NewPlayer("bea"), newcomer = NewPlayer("newcomer", false);
  EXPECT_EQ(Check(ann).Object("eventDetails").Text("leaderboardStatus"), "NO_PROFIT");
  Sell(ann, 3000);
  // Bea sells after Ann, so the board in her answer can have both of them. Two players have sold,
  // and yet it must have ten rows.
  const JSONObject ladder = Sell(bea, 900'000);
  EXPECT_EQ(Sell(newcomer, 3000).Object("eventDetails").Text("status"), "NO_EVENT");

  const std::vector<JSONObject> board = ladder.Objects("playerLeaderboard");
  const std::vector<std::string> names = Names(board);
  ASSERT_EQ(board.size(), 10u);
  EXPECT_EQ(names.front(), "bea");
  EXPECT_EQ(std::ranges::count(names, "ann"), 1);
  EXPECT_TRUE(std::ranges::is_sorted(board, std::greater(),
                                     [](const JSONObject& row) { return row.Get<int64_t>("eventProfit"); }));
  // A loss takes nothing away.
  const auto earned = Check(ann).Object("eventDetails").Get<int64_t>("eventProfit");
  EXPECT_EQ(earned, 3000);
  // The sum stays at 3000 and does not sink to 1000.
  EXPECT_EQ(Sell(ann, -2000).Object("eventDetails").Get<int64_t>("eventProfit"), earned);
}

TEST_F(Ladders, AClockThatWasAheadKeepsNobodyFromTheNextOne) {
  Player ann = NewPlayer("ann");
  // Four whole weeks ahead, so it is Wednesday there too, but the sale counts for a ladder that
  // lies in the future once the clock is put right.
  home.now += 28 * kDay;
  Sell(ann, 3000);
  home.now -= 28 * kDay;
  // 4000 and not 7000: the profit from the wrong week neither counts here nor blocks the sale.
  EXPECT_EQ(Sell(ann, 4000).Object("eventDetails").Get<int64_t>("eventProfit"), 4000);
  // Thursday, shortly after noon: the ladder has ended at midnight and must pay.
  home.now += kDay;
  EXPECT_EQ(Reward(ann).Text("status"), "READY_TO_COLLECT");
}

TEST_F(Ladders, WhoWasAwayAtTheEndIsPaidOnce) {
  Player ann = NewPlayer("ann"), bea = NewPlayer("bea");
  Sell(ann, 900'000);
  Sell(bea, 4000);
  const auto earned = Check(ann).Object("eventDetails").Get<int64_t>("eventProfit");
  // Almost three weeks, so other ladders have come and gone before either of them looks again.
  home.now += 20 * kDay;

  const JSONObject reward = Reward(ann), prize = reward.Object("collectibleReward");
  EXPECT_EQ(reward.Text("status"), "READY_TO_COLLECT");
  EXPECT_EQ(reward.Get<int>("playerRank"), 1);
  EXPECT_EQ(reward.Get<int64_t>("newOverallProfit"), earned);
  // Both are shown the same final board, whoever asks first.
  EXPECT_EQ(Names(reward.Objects("finalLeaderboard")), Names(Reward(bea).Objects("finalLeaderboard")));

  const int64_t hearts = ann.Balance("ht");
  const JSONObject first = ann.Call("specialEvents/collectEventReward"),
                   second = ann.Call("specialEvents/collectEventReward");
  // Read after both calls, so a second payment would show as twice the hearts.
  EXPECT_EQ(ann.Balance("ht"), hearts + prize.Get<int64_t>("hearts"));
  EXPECT_EQ(first.Get<int>("numberOfBoosters"), static_cast<int>(prize.Objects("powerUps").size()));
  EXPECT_EQ(second.Get<int>("numberOfBoosters"), 0);
  EXPECT_NE(Reward(ann).Text("status"), "READY_TO_COLLECT");
  EXPECT_EQ(ann.Login().Object("player").Object("userData").Object("profile").Get<int64_t>("overallProfit"),
            earned);
}

TEST_F(Ladders, AllCloutOfVotesCounts) {
  Player ann = NewPlayer("ann");
  Debug(ann, "startEvent", {{"eventType", "cloutLadderEvent"}});
  JSONObject answer;
  for (const JSONValue& entries :
       ann.Call("voting/getHousesPairs", {{"houseLvl", 0}}).Get<std::vector<JSONValue>>("housesPairs")) {
    std::vector<std::string> pair;
    for (const JSONValue& entry : entries.Items())
      pair.push_back(entry.As<JSONObject>().Object("houseData").Text("houseUniqueId"));
    // Votes for the first house of each pair. The answer is overwritten each time, so after the
    // loop it is the one to the last vote, which completes the set and has its reward.
    answer = ann.Call("voting/voteOnHousePair", {{"likeHouse", pair[0]}, {"housesPair", pair}});
  }
  ASSERT_TRUE(answer.Has("voteSetReward"));
  EXPECT_EQ(answer.Object("specialEvents").Object("eventDetails").Get<int64_t>("eventProfit"),
            answer.Object("voteSetReward").Get<int64_t>("reputationPoints"));
}

TEST_F(Ladders, EachWeekHasTheSameEvents) {
  Player ann = NewPlayer("ann");
  const int64_t monday = NextMonday(home.now);
  struct Case {
    int64_t hours;  // after Monday
    const char *ladder, *status, *miniStatus;
  };
  // Counted from Monday's midnight: -30 is Saturday at 18:00, -12 Sunday noon, 71 Wednesday at
  // 23:00 and 72 the moment Thursday begins. The ladder changes exactly there, between the last
  // two cases.
  for (const Case& one : {Case{-30, "cloutLadderEvent", "ACTIVE_EVENT", "WAITING_FOR_EVENT"},
                          Case{-12, "profitLadderEvent", "WAITING_FOR_EVENT", "ACTIVE_EVENT"},
                          Case{0, "profitLadderEvent", "ACTIVE_EVENT", "NO_EVENT"},
                          Case{71, "profitLadderEvent", "ACTIVE_EVENT", "NO_EVENT"},
                          Case{72, "cloutLadderEvent", "ACTIVE_EVENT", "NO_EVENT"}}) {
    SCOPED_TRACE(one.hours);
    home.now = monday + one.hours * kHour;
    const JSONObject event = Check(ann).Object("eventDetails");
    EXPECT_EQ(event.Text("status"), one.status);
    EXPECT_EQ(event.Text("eventType"), one.ladder);
    const JSONObject mini = ann.Call("specialEvents/getMiniEvents");
    EXPECT_EQ(mini.Object("miniEvent").Text("status"), one.miniStatus);
    const bool isRunning = mini.Object("miniEvent").Text("status") == std::string("ACTIVE_EVENT");
    // A running mini event is new on the first look and no longer on the second, so the order of
    // these two calls matters.
    EXPECT_EQ(mini.Get<bool>("newEvent"), isRunning);
    EXPECT_FALSE(ann.Call("specialEvents/getMiniEvents").Get<bool>("newEvent"));
  }
}

TEST_F(Ladders, AMiniEventDoublesElbowGrease) {
  Player ann = NewPlayer("ann");
  // Collects what is there, empties the balance so that nothing is cut off for lack of room, and
  // returns what a quarter of an hour brings.
  auto collect = [&] {
    ann.Call("reward/collectCurrency");
    Debug(ann, "setBalances", {{"sw", 0}});
    home.now += kHour / 4;  // there is room for twice as much
    return ann.Call("reward/collectCurrency").Get<int64_t>("currencyChange");
  };
  collect();  // what the first one has left over is gone
  const int64_t usual = collect();
  Debug(ann, "startEvent", {{"eventType", "elbowGreaseEvent"}});
  // Rounding may differ by up to 2: if 50 is usual, 98 to 102 will do.
  EXPECT_NEAR(static_cast<double>(collect()), 2.0 * static_cast<double>(usual), 2);
  // An hour brings four times the usual, doubled by the event, which is more than there is room
  // for. The clock then stands still while the balance is emptied eight times; if the rest were
  // doubled at every collection, it would not run out.
  home.now += kHour;
  int64_t left = 0;
  for (int i = 0; i < 8; ++i) {
    Debug(ann, "setBalances", {{"sw", 0}});
    left = ann.Call("reward/collectCurrency").Get<int64_t>("currencyChange");
  }
  EXPECT_EQ(left, 0) << "what had no room is doubled once";
  Debug(ann, "finishEvent");
  EXPECT_NEAR(static_cast<double>(collect()), static_cast<double>(usual), 2);
}

TEST_F(Ladders, AllPlayersStandOnTheBoards) {
  Player ann = NewPlayer("ann");
  Debug(ann, "patchAccount",
        {{"patch",
          JSONObject{{"userData", JSONObject{{"profile", JSONObject{{"overallProfit", 900'000'000}}}}}}}});
  ann.Call("leaderboard/getAllGlobalLeaderboards");
  Player bea = NewPlayer("bea");
  const JSONObject boards = bea.Call("leaderboard/getAllGlobalLeaderboards");
  const std::vector<std::string> names =
      Names(boards.Object("profitLadderEvent").Objects("globalLeaderboard"));
  EXPECT_EQ(names.front(), "ann");
  EXPECT_EQ(std::ranges::count(names, "bea"), 0);  // she has earned nothing yet
  // Two players were made here, so more than ten rows show that the board is filled up with
  // others.
  EXPECT_GT(boards.Object("cloutLadderEvent").Objects("globalLeaderboard").size(), 10u);
}

}  // namespace
}  // namespace server
