/*
 * Sends single operations to a server on a controlled clock and checks the answers, the balances
 * and the user data that a fresh login brings. Many tests first use debug operations to set
 * balances, the house level or parts of the account, with the token that With adds. Time moves
 * when a test changes home.now, and several tests turn it back, so that stored moments suddenly
 * lie in the future. Another theme is the repeated request, which must neither charge nor pay
 * twice. Steps within a test build on one another, so their order cannot be changed freely.
 */
#include <gtest/gtest.h>

#include "server/core/Days.h"
#include "tests/server/Meeting.h"

namespace server {
namespace {

JSONObject With(const Home& home, JSONObject members = {}) {
  members.Set("token", home.settings.debugToken);
  return members;
}

// Works on any answer shaped like a login, which includes those of the debug operations.
JSONObject UserData(const JSONObject& login) {
  return login.Object("player").Object("userData");
}

// Gives nothing for an unknown id, rather than an empty object that would read as an entry without
// progress.
std::optional<JSONObject> Entry(const std::vector<JSONObject>& list, const std::string& id) {
  for (const JSONObject& entry : list) {
    if (entry.Text("id") == id) return entry;
  }
  return std::nullopt;
}

// Two contractors bring 1,200 an hour, and at most an hour's worth is kept for the player.
TEST(Operations, ElbowGreaseGrowsWithTime) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  // The number that comes back behaves as the balance after collecting, which stops at 1,500.
  auto collect = [&] {
    return ann.Call("reward/collectCurrency", {{"multiplier", 1}}).Get<int64_t>("currencyChange");
  };
  auto spend = [&](int64_t amount) {
    // The deadline includes the amount, so that each spending is a job of its own and not a
    // repeat.
    JSONObject job = SomeJob(home.now + amount, 1600);
    job.Set("elbowGreaseCost", amount);
    ann.Call("purchaser/initiateRenovation", job);
  };
  EXPECT_EQ(collect(), 1500);
  spend(1400);
  home.now += 600'000;
  EXPECT_EQ(collect(), 1300);  // 200 have grown, and the first time had left most of an hour's over
  home.now += 20 * kHour;
  // The store is full at 1,200 and the balance is 1,300, so 200 move and 1,000 stay behind.
  EXPECT_EQ(collect(), 1500);
  spend(1000);
  home.now += 3'600'000;
  // 500 were left and 1,200 wait: 1,000 fill the balance, and 200 stay in the store until the next
  // spending makes room.
  EXPECT_EQ(collect(), 1500);
  spend(1500);
  EXPECT_EQ(collect(), 200);  // what had not fitted in before
}

TEST(Operations, WhoAsksAgainForHisHouseHasPaidForIt) {
  Home home;
  Player ann = home.NewPlayer();
  const std::string id = ann.Call("purchaser/buyHouse", SomeHouse()).Text("houseUniqueId");
  const int64_t capital = ann.Balance("ch");
  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("houseUniqueId"), id);
  EXPECT_EQ(ann.Balance("ch"), capital);
  JSONObject next = SomeHouse();
  // Another place makes it another house, so this is no repetition, and with the first still
  // unsold it is refused.
  next.Object("houseOwned").Set("y", 14);
  EXPECT_NE(ann.Call("purchaser/buyHouse", next).Text("status"), "_SUCCESS");
}

// The same request again pays nothing more.
TEST(Operations, EachRewardIsPaidOnce) {
  Home home(true);
  Player ann = home.NewPlayer();
  // What the claims below rest on: a skill at level 2, a flipped house and a waiting announcement.
  JSONObject skill{{"PAM01", JSONObject{{"globalInfo", JSONObject{{"currentLevel", 2}}}}}};
  JSONObject profile{{"numHousesFlipped", 1},
                     {"announcements", std::vector{JSONObject{{"type", "multipleHouses"}}}}};
  JSONObject done{{"profile", profile}, {"skillTree", skill}};
  ann.Call("debug/patchAccount", With(home, {{"patch", JSONObject{{"userData", done}}}}));
  ann.Call("debug/addHouse", With(home));
  ann.Call("debug/renovateHouse", With(home));
  struct Payment {
    const char* path;
    JSONObject request;
    int64_t hearts, capital;
  };
  for (const auto& [path, request, hearts, capital] : std::initializer_list<Payment>{
           {"reward/grantMissionReward", {{"id", "TASK0000"}, {"add", "0"}}, 5, 1000},
           {"reward/grantMissionReward", {{"id", "SK0PAM01U"}}, 5, 500},
           {"reward/grantAchievementReward", {{"id", "HSLD0001u"}}, 5, 0},
           {"reward/multipleHouses", {}, 0, 25'000},
           {"reward/collectLoginBonusReward", {{"type", "newPlayer"}}, 10, 0},
           {"freeGifts/collectDailyGift", {}, 5, 0},
           {"api/verifyiapaward",
            {{"productId", "pinch_of_hearts"}, {"receipt", Receipt("pinch_of_hearts")}},
            80,
            0},
       }) {
    int64_t heartsBefore = ann.Balance("ht"), capitalBefore = ann.Balance("ch");
    // Both rounds are measured against the balances before the first, so the second must add
    // nothing: 5 hearts stay 5 and do not become 10.
    for (int i = 0; i < 2; ++i) {
      ann.Call(path, request);
      EXPECT_EQ(ann.Balance("ht") - heartsBefore, hearts) << path;
      EXPECT_EQ(ann.Balance("ch") - capitalBefore, capital) << path;
    }
  }
  // A list that still shows the reward as waiting doesn't bring it back.
  ann.Call("reward/updateAchievements",
           {{"achievements", std::vector<std::string>{"HSLD0001u", "OPNV0001u"}}});
  // Being paid strips the trailing u. HSLD0001 keeps its paid form although the game has just sent
  // HSLD0001u; OPNV0001u has not been paid and stays as sent.
  EXPECT_EQ(UserData(ann.Login()).Object("profile").Get<std::vector<std::string>>("achievements"),
            (std::vector<std::string>{"HSLD0001", "OPNV0001u"}));
}

TEST(Operations, ShortOfHearts) {
  Home home(true);
  Player ann = home.NewPlayer();
  ann.Call("debug/setBalances", With(home, {{"ht", 9}}));
  // With 9 hearts three purchases are refused, each in its own way: a success with the number of
  // workers unchanged, an empty reward, and a failure.
  JSONObject worker = ann.Call("purchaser/buyWorker");
  EXPECT_EQ(worker.Text("status"), "_SUCCESS");
  EXPECT_EQ(worker.Get<int>("workerNum"), 2);
  JSONObject crate = ann.Call("store/buyItemWithHearts", {{"itemType", "allLootbox"}});
  EXPECT_EQ(crate.Object("returnReward").Count(), 0u);
  EXPECT_EQ(ann.Call("purchaser/buyColorSlot", {{"skillName", "PAM01"}, {"skillLevel", "0"}}).Text("status"),
            "_FAILED");
  EXPECT_EQ(ann.Balance("ht"), 9);
}

TEST(Operations, HeartsBuy) {
  Home home(true);
  Player ann = home.NewPlayer();
  ann.Call("debug/setBalances", With(home, {{"ht", 10'000}, {"sw", 0}}));
  EXPECT_EQ(ann.Call("purchaser/buyWorker").Get<int>("workerNum"), 3);
  // Two workers cost 350 together, out of 10,000.
  EXPECT_EQ(ann.Call("purchaser/buyWorker").Get<int>("heartsBalance"), 9650);
  JSONObject grease = ann.Call("purchaser/buySoftCurrency", {{"amount", "half"}});
  // Half of a full 1,500, for 2 hearts; it can be read off directly because the balance was set to
  // 0.
  EXPECT_EQ(grease.Get<int>("sweat"), 750);
  EXPECT_EQ(grease.Get<int>("hearts"), 9648);
  EXPECT_EQ(ann.Call("purchaser/buyMiniGameTickets", {{"ticketIndex", 1}}).Get<int>("tickets"), 16);

  // Each colour is one that work can have: furniture has them by rooms.
  for (int i = 0; i < 8; ++i) {
    JSONObject crate =
        ann.Call("store/buyItemWithHearts", {{"itemType", "colorLootbox"}}).Object("returnReward");
    std::string skill = crate.Text("skillName"), room = crate.Text("room");
    JSONObject row = crate.Object("updatedSkills").Object(skill), rooms = row.Object("roomInfo");
    EXPECT_NE(skill, "STG00");
    ASSERT_EQ(room.empty(), rooms.Count() == 0) << skill;
    // Levels count from 1 and the list from 0. Where the crate names no room the colours hang on
    // the level, otherwise on the room, and the new one is the last.
    JSONObject colors =
        room.empty() ? row.Objects("levelInfo")[crate.Get<size_t>("level") - 1] : rooms.Object(room);
    EXPECT_EQ(colors.Get<std::vector<int>>("color").back(), crate.Get<int>("colorIndex")) << skill;
  }
  JSONObject windows = ann.Call("store/buyItemWithHearts", {{"itemType", "CAR04"}}).Object("returnReward");
  EXPECT_EQ(windows.Object("skillValue").Objects("levelInfo").size(), 3u);

  JSONObject slot{
      {"skillName", "PAM01"}, {"skillLevel", "0"}, {"slotIndex", 4}, {"color", 1}, {"roomType", ""}};
  // Slot 4 cannot be used until buyColorSlot has added one; the same request then succeeds.
  EXPECT_EQ(ann.Call("purchaser/equipColor", slot).Text("status"), "_FAILED");
  ann.Call("purchaser/buyColorSlot", {{"skillName", "PAM01"}, {"skillLevel", "0"}});
  EXPECT_EQ(ann.Call("purchaser/equipColor", slot).Text("status"), "_SUCCESS");
  for (const auto& [chair, status] : {std::pair{"10001", "_SUCCESS"}, {"10012", "_FAILED"}}) {
    // The rest of the request stays as it succeeded before, so the chair alone decides.
    slot.Set("propId", chair);
    EXPECT_EQ(ann.Call("purchaser/equipColor", slot).Text("status"), status) << "she has one of their styles";
  }
}

TEST(Operations, DailiesCountAndANewDayBegins) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  JSONObject missions = ann.Sell(9000).Object("missionProgress");
  JSONObject dailies = missions.Object("persistentDailyMissions");
  // The sale has fulfilled it, but its 1,000 wait for the claim.
  EXPECT_TRUE(Entry(dailies.Objects("persistentDailies"), "DLY00003")->Get<bool>("unclaimed"));
  EXPECT_EQ(missions.Object("dailyMission").Objects("dailies").size(), 3u);

  int64_t capital = ann.Balance("ch");
  for (int i = 0; i < 2; ++i) ann.Call("reward/grantPersistentDailyMissionReward", {{"id", "DLY00003"}});
  EXPECT_EQ(ann.Balance("ch"), capital + 1000);

  // The game's own save leaves what we count alone.
  ann.Call(
      "missions/updateAllMissions",
      {{"missionProgress", JSONObject{{"tier", "1"}, {"linearDone", std::vector<std::string>{"TASK0000"}}}}});
  JSONObject saved = UserData(ann.Login()).Object("missionProgress");
  EXPECT_EQ(saved.Text("tier"), "1");
  // The save above named no dailies, and leaving them out must not erase what was completed.
  EXPECT_TRUE(Entry(saved.Object("persistentDailyMissions").Objects("persistentDailies"), "DLY00003")
                  ->Get<bool>("completed"));

  home.now = NextMidnight(home.now);
  JSONObject tomorrow = UserData(ann.Login());
  dailies = tomorrow.Object("missionProgress").Object("persistentDailyMissions");
  EXPECT_FALSE(Entry(dailies.Objects("persistentDailies"), "DLY00003")->Get<bool>("completed"));
  // It is exactly midnight, so the new day's end is a full day away.
  EXPECT_EQ(dailies.Get<int64_t>("deadline"), home.now + kDay);
  EXPECT_EQ(tomorrow.Object("profile").Object("loginBonus").Object("newPlayer").Get<int>("unlocked"), 2);
}

TEST(Operations, TheWeeklyBonusBeginsWhenANewcomerHasHisOwn) {
  Home home;
  Player ann = home.NewPlayer();
  constexpr int kDays = 7;
  for (int day = 1; day <= kDays; ++day) {
    // The first day is the one the player was created on, so six steps make seven days.
    if (day > 1) home.now += kDay;
    JSONObject bonus = UserData(ann.Login()).Object("profile").Object("loginBonus");
    EXPECT_EQ(bonus.Object("newPlayer").Get<int>("unlocked"), day);
    EXPECT_EQ(bonus.Object("weekly").Get<int>("unlocked"), 0);
    JSONObject answer = ann.Call("reward/collectLoginBonusReward", {{"type", "newPlayer"}});
    EXPECT_GT(answer.Object("returnReward").Count(), 0u) << day;
    // Collecting the seventh gift is what switches over; the check below then opens the first
    // weekly day without the clock moving.
    EXPECT_EQ(answer.Get<bool>("loginBonusTypeChanged"), day == kDays);
  }
  JSONObject bonus = ann.Call("freeGifts/checkAndUpdateLoginBonus").Object("userDataLoginBonus");
  EXPECT_EQ(bonus.Object("weekly").Get<int>("unlocked"), 1);
}

TEST(Operations, AClockThatRanAheadStopsNothing) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  home.now += 400 * kDay;
  // These calls leave moments behind that lie far in the future once the clock is set right.
  ann.Login();
  ann.Call("purchaser/initiateRenovation", SomeJob(home.now + 30'000, 1600));
  ann.Call("reward/collectCurrency", {{"multiplier", 1}});
  ann.Call("freeGifts/playHouseRush");

  home.now = kNoon + kHour;
  JSONObject data = UserData(ann.Login());
  EXPECT_EQ(data.Object("missionProgress").Object("persistentDailyMissions").Get<int64_t>("deadline"),
            NextMidnight(home.now));
  EXPECT_LE(data.Object("missionProgress").Object("weeklyMissions").Get<int64_t>("deadline"),
            home.now + 7 * kDay);
  EXPECT_LE(data.Object("houseProgressionRoad").Object("generalInfo").Get<int64_t>("startTime"), home.now);
  // Waiting times keep their length: a day until the next play and 30 seconds for the job, counted
  // from the corrected clock.
  EXPECT_EQ(data.Object("profile").Object("houseRush").Get<int64_t>("nextPlayTime"), home.now + kDay);
  JSONObject job = data.Object("houseData").Objects("houses")[0].Objects("workers")[0];
  EXPECT_EQ(job.Get<int64_t>("deadLines"), home.now + 30'000);

  home.now += kDay;
  EXPECT_GT(ann.Call("reward/collectCurrency", {{"multiplier", 1}}).Get<int64_t>("currencyChange"), 0);
  // One day at the start, a second during the jump and a third now; the way back has neither taken
  // nor added one.
  EXPECT_EQ(
      UserData(ann.Login()).Object("profile").Object("loginBonus").Object("newPlayer").Get<int>("unlocked"),
      3);
}

TEST(Operations, BuyersComeSoonAfterAClockThatRanAhead) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  home.now += 2 * kDay;
  constexpr int64_t kHalfAnHour = kHour / 2;
  std::vector<JSONObject> buyers = SomeBuyers();
  buyers[0].Set("offerStartTime", home.now);
  ann.Call("offer/listHouse", {{"houseIndex", "0"},
                               {"offers", buyers},
                               {"offerSchedule", JSONObject{{"offerReleaseTime", home.now + kHalfAnHour}}}});
  // The buyer's start now lies two days ahead, and so would the release of offers. The release
  // moves back with the clock to half an hour from now, and the buyer can still be accepted.
  home.now -= 2 * kDay;
  JSONObject house = UserData(ann.Login()).Object("houseData").Objects("houses")[0];
  EXPECT_EQ(house.Object("offerSchedule").Get<int64_t>("offerReleaseTime"), home.now + kHalfAnHour);
  const JSONObject sale = ann.Call("offer/acceptOffer", {{"houseIndex", "0"}, {"profit", 0}});
  EXPECT_EQ(sale.Text("status"), "_SUCCESS") << "who has come stays";
}

TEST(Operations, SupportReadsFiveLettersADay) {
  Home home;
  Player ann = home.NewPlayer();
  auto write = [&ann] { return ann.Call("support/write", {{"message", "My sofa"}}).Text("status"); };
  home.now += 400 * kDay;  // the clock is ahead
  for (int i = 0; i < 5; ++i) EXPECT_EQ(write(), "_SUCCESS");
  EXPECT_EQ(write(), "_FAILED");
  home.now -= 400 * kDay;
  // The count belongs to a day, even one earlier than the last seen. Letters written while the
  // clock was ahead do not use up the five of this date.
  for (int i = 0; i < 5; ++i) EXPECT_EQ(write(), "_SUCCESS");
  EXPECT_EQ(write(), "_FAILED");
  home.now += kDay;
  EXPECT_EQ(write(), "_SUCCESS");
}

// Its call may come before it hears that the clock was set right.
TEST(Operations, AJobTakesItsTimeAlsoWhenTheGameIsAhead) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  ann.Call("purchaser/initiateRenovation", SomeJob(home.now + 400 * kDay, 1600));
  const JSONObject house = UserData(ann.Login()).Object("houseData").Objects("houses")[0];
  // The 400 days the game asks for are cut to the 30 seconds that the server gives this job.
  EXPECT_EQ(house.Objects("workers")[0].Get<int64_t>("deadLines"), home.now + 30'000);
}

// There a clock begins whose battery was empty, and the game knows no moment before it.
TEST(Operations, NoMomentLiesBefore1970) {
  Meeting meeting;
  // One second after 1970 began; a time reckoned back from here by even a minute would be
  // negative.
  meeting.now = 1000;
  meeting.Restart();
  Member ann = meeting.Come("Ann");
  meeting.Found({&ann});
  const std::string login = ann.Login().ToText();
  // Searches the whole text, guild included, for keys ending in Time with a minus sign before
  // their number.
  EXPECT_EQ(login.find("Time\":-"), login.npos);
}

TEST(Operations, AClockThatJumpsBackPaysNothingAgain) {
  Home home(true);
  Player ann = home.OldPlayer();
  auto collect = [&] {
    int64_t before = ann.Balance("ht") + ann.Balance("ch");
    ann.Call("freeGifts/collectDailyGift");
    ann.Call("freeGifts/collectDailyTickets");
    ann.Call("reward/collectLoginBonusReward", {{"type", "weekly"}});
    // Its z is the current time, so each new moment brings another tree. A refusal is then due to
    // the clock and not to a tree already shaken.
    ann.Call("reward/collectRandomDrop",
             {{"visitedSeeds", std::vector{JSONObject{{"x", -2}, {"y", 14}, {"z", home.now}, {"w", 1}}}}});
    return ann.Balance("ht") + ann.Balance("ch") - before;
  };
  EXPECT_GT(collect(), 0);
  home.now += kDay;
  EXPECT_GT(collect(), 0);
  // The jumps add up: from a day after the first collection to its very moment, then to 3 and to
  // 27 hours before it.
  for (int64_t jump : {kDay, 3 * kHour, kDay}) {
    home.now -= jump;
    EXPECT_EQ(collect(), 0) << jump;
  }
  // This is still three hours before the first collection, yet a day after the last jump, and that
  // is what counts.
  home.now += kDay;
  EXPECT_GT(collect(), 0) << "the next day is a new one";
}

TEST(Operations, MoneyTreesAreShakenOnce) {
  Home home(true);
  Player ann = home.OldPlayer();
  auto seeds = [](int x) {
    return JSONObject{{"visitedSeeds", std::vector{JSONObject{{"x", x}, {"y", 14}, {"z", 9}, {"w", 1}}}}};
  };
  ann.Call("userData/refreshOpenHouses", seeds(2));
  for (int i = 0; i < 2; ++i) {
    ann.Call("reward/collectRandomDrop", seeds(-2));
    EXPECT_EQ(ann.Balance("ch"), 85'500);
    // The game's list names the other tree alone. If it replaced what the server remembers, the
    // second round would pay for -2 again.
    ann.Call("userData/refreshOpenHouses", seeds(2));
  }
}

TEST(Operations, OnlyTheRejectedOfferGoes) {
  Home home;
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  std::vector<JSONObject> offers;
  for (int value : {61'000, 62'000}) {
    offers.push_back({{"offerValue", value}, {"offerStartTime", kNoon}, {"offerEndTime", kNoon + 1000}});
  }
  ann.Call("offer/listHouse", {{"houseIndex", "0"}, {"offers", offers}});
  // Both offers start at the same moment, so the time alone would not tell them apart; the value,
  // sent as text, decides.
  ann.Call("offer/rejectOffer",
           {{"houseIndex", "0"}, {"offerTimeStamp", std::to_string(kNoon)}, {"offerValue", "61000"}});
  auto left = UserData(ann.Login()).Object("houseData").Objects("houses")[0].Objects("offers");
  ASSERT_EQ(left.size(), 1u);
  EXPECT_EQ(left[0].Get<int>("offerValue"), 62'000);
}

// The lesson's game is paid before any is opened, the next one only a day later.
TEST(Operations, HouseRushPaysForEachOpenedGame) {
  Home home(true);
  Player ann = home.NewPlayer();
  // Starting from 0, the balance shows the games paid at 200 each and stays below the 1,500 where
  // it would stop.
  ann.Call("debug/setBalances", With(home, {{"sw", 0}}));
  auto finish = [&] {
    return ann.Call("freeGifts/houseRushMiniGameComplete", {{"houseRushStatus", "3"}})
        .Get<int>("elbowGrease");
  };
  EXPECT_EQ(finish(), 200);
  ann.Call("freeGifts/playHouseRush");
  // Opening the lesson's game adds nothing, since the call before took its pay in advance.
  EXPECT_EQ(finish(), 200);
  ann.Call("freeGifts/houseRushMiniGameAdWatched");
  EXPECT_EQ(finish(), 400) << "the lesson's game played again for an advert";
  home.now += kDay;
  ann.Call("freeGifts/playHouseRush");
  EXPECT_EQ(finish(), 600);
  // One opened game, one payment: a second report on it changes nothing.
  EXPECT_EQ(finish(), 600);
  ann.Call("freeGifts/houseRushMiniGameAdWatched");
  EXPECT_EQ(finish(), 800);

  Player bob = home.NewPlayer();
  bob.Call("debug/setBalances", With(home, {{"sw", 0}}));
  auto play = [&] {
    bob.Call("freeGifts/houseRushMiniGameComplete", {{"houseRushStatus", "2"}});
    return bob.Balance("sw");
  };
  EXPECT_EQ(play(), 200) << "the game ends before it can report the lesson";
  home.now += kDay;
  bob.Call("freeGifts/playHouseRush");
  EXPECT_EQ(play(), 400);
}

TEST(Operations, MiniGamesCostATicketOnceThereAreGifts) {
  Home home(true);
  Player ann = home.NewPlayer();
  ann.Call("purchaser/buyHouse", SomeHouse());
  ann.Call("purchaser/initiateRenovation", SomeJob(kNoon + 30'000, 1500));
  // begins marks the first level of a play, the one a ticket is taken for; later levels pass
  // false.
  auto play = [&](bool begins = true) {
    return ann
        .Call("purchaser/rushRenovationWithMiniGame", {{"houseIndex", "0"},
                                                       {"renovationIndex", "0"},
                                                       {"deadLines", kNoon + 20'000},
                                                       {"useTicket", begins},
                                                       {"miniGameType", "circuit"}})
        .Get<int>("tickets");
  };
  const int tickets = play();
  EXPECT_GT(tickets, 0);
  EXPECT_EQ(play(), tickets) << "free until then";
  ann.Call("debug/unlockFeatures", With(home, {}));
  // The first two plays were free; once the features are unlocked, the third takes a ticket.
  EXPECT_EQ(play(), tickets - 1);
  auto complete = [&](int level) {
    return ann.Call("miniGames/completeMiniGame",
                    {{"miniGameType", "circuit"}, {"score", level}, {"tier", 4}});
  };
  EXPECT_FALSE(complete(10).Has("tickets")) << "she has won no level of the job";
  EXPECT_EQ(play(), tickets - 2);
  // Going on to another level without a ticket shows that one was won, which complete(12) needs to
  // give the ticket back.
  play(false);
  EXPECT_EQ(complete(12).Get<int>("tickets"), tickets - 1) << "a record beyond the last level returns it";
  EXPECT_FALSE(complete(13).Has("tickets")) << "once";
  // Level 99 lies beyond the boards there are and gets the last; its text has one character for
  // each of the r times c cells.
  JSONObject board = ann.Call("miniGames/getCircuitMiniGameBoard", {{"level", 99}});
  EXPECT_EQ(board.Text("board").size(), board.Get<size_t>("r") * board.Get<size_t>("c")) << "the last one";
}

// The record of the game is one tier further as soon as a play begins.
TEST(Operations, AMiniGameThatIsWonEndsTheJob) {
  Home home(true);
  Player ann = home.NewPlayer();
  ann.Call("debug/setHouseLevel", With(home, {{"level", 1}}));
  ann.Call("debug/addHouse", With(home, {{"houseIndex", 1}}));
  JSONObject job = SomeJob(home.now + kHour, 2000);
  job.Set("houseIndex", "1");
  ann.Call("purchaser/initiateRenovation", job);
  // Puts the stored tier at 2 while the calls below play tier 1, so the tier in the request has to
  // decide.
  ann.Call("miniGames/updateMiniGame",
           {{"miniGameType", "circuit"}, {"updateKey", "tier"}, {"updateValue", 2}});
  for (int level = 0; level <= 3; ++level) {
    home.now += 5'000;
    JSONObject answer =
        ann.Call("purchaser/rushRenovationWithMiniGame", {{"houseIndex", "1"},
                                                          {"renovationIndex", "0"},
                                                          {"deadLines", home.now},
                                                          {"useTicket", level == 0 ? "True" : "False"},
                                                          {"miniGameType", "circuit"},
                                                          {"tier", 1}});
    // Levels 0, 1 and 2 answer with a deadline. The fourth call, level 3, finishes the job, and an
    // answer without deadLines says so.
    EXPECT_EQ(answer.Has("deadLines"), level < 3) << "there is work left after level " << level;
  }
}

TEST(Operations, DebugOperationsAnswerAsALogin) {
  Home home(true);
  Player ann{In(*home.backend)};
  // A fixed id, which the login keeps instead of handing out a new one.
  ann.id = "test";
  EXPECT_EQ(ann.Login().Text("username"), "Ann");
  EXPECT_EQ(ann.id, "test");
  // The order matters: removing, loading and resetting come last because they replace what the
  // others work on.
  for (const char* name :
       {"addHouse", "giveCapital", "giveHearts", "giveTickets", "fillElbowGrease", "finishJobs",
        "renovateHouse", "makeOffers", "setHouseLevel", "unlockFeatures", "unlockSkills", "setWorkers",
        "finishSeason", "nextDay", "moveClock", "removeHouse", "loadPlayer", "resetPlayer"}) {
    JSONObject reply = ann.Call(std::string("cloudscript/debug/") + name, With(home));
    EXPECT_TRUE(UserData(reply).Has("profile")) << name;
  }
  JSONObject patch{{"userData", JSONObject{{"profile", JSONObject{{"visited", 12}}}}}};
  EXPECT_EQ(UserData(ann.Call("debug/patchAccount", With(home, {{"patch", patch}})))
                .Object("profile")
                .Get<int>("visited"),
            12);

  // Fails one call and then wears off. The path here carries the cloudscript prefix although the
  // calls below leave it out.
  ann.Call("debug/failNext",
           With(home, {{"path", "cloudscript/store/updateTimeOffers"}, {"status", "_FULL"}}));
  EXPECT_EQ(ann.Call("store/updateTimeOffers").Text("status"), "_FULL");
  EXPECT_EQ(ann.Call("store/updateTimeOffers").Text("status"), "_SUCCESS");
}

TEST(Operations, NewsComeInTheLanguageOfThePlayer) {
  Home home;
  Player ann = home.NewPlayer();
  auto latest = [&](const char* language, int offset) {
    JSONObject page =
        ann.Call("newsFeed/getNewsFeedPosts", {{"language", language}, {"offset", offset}, {"limit", 100}});
    EXPECT_EQ(page.Get<size_t>("availableCount"), page.Objects("posts").size());
    return page.Objects("posts").back();
  };
  // German is asked with an offset of 1, and its last post must still be the English one in
  // another language.
  JSONObject english = latest("english", 0), german = latest("german", 1), other = latest("klingon", 0);
  EXPECT_EQ(english.Text("id"), german.Text("id"));
  EXPECT_NE(english.Object("text").Text("header"), german.Object("text").Text("header"));
  EXPECT_EQ(german.Text("linkUrl"), home.settings.address + "files/german/help.html");
  EXPECT_EQ(other.Object("text").Text("header"), english.Object("text").Text("header"));
}

TEST(Operations, LaterCitiesHaveNewsForThoseWhoHaveJustArrived) {
  Home home(true);
  Player ann = home.NewPlayer();
  auto hears = [&](int level, const std::string& news) {
    // The level is set before the login, as the announcements depend on where the player has
    // arrived.
    ann.Call("debug/setHouseLevel", With(home, {{"level", level}}));
    const JSONObject profile = ann.Login().Object("player").Object("userData").Object("profile");
    return std::ranges::any_of(profile.Objects("announcements"),
                               [&](const JSONObject& one) { return one.Text("type") == news; });
  };
  constexpr int kSeattle = 5, kNewYork = 7, kLondon = 10, kKyoto = 20;
  EXPECT_FALSE(hears(kSeattle - 1, "ravurer"));
  EXPECT_TRUE(hears(kSeattle, "ravurer"));
  EXPECT_TRUE(hears(kNewYork, "wallpaper")) << "he has played Chicago within a day";
  EXPECT_FALSE(hears(kKyoto, "rustic")) << "long ago";
  // An entry with an empty globalInfo is enough to count as having the style.
  const JSONObject craftsman{{"skillTree", JSONObject{{"SAV02", JSONObject{{"globalInfo", JSONObject()}}}}}};
  ann.Call("debug/patchAccount", With(home, {{"patch", JSONObject{{"userData", craftsman}}}}));
  EXPECT_FALSE(hears(kLondon, "craftsman")) << "he has that style";
}

}  // namespace
}  // namespace server
