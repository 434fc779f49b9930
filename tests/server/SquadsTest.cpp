/*
 * Plays squads, shared houses and the solo player's company through the calls a game would send,
 * then checks the answers and what is stored. A test sets up a Meeting, a Partners or a Home, and
 * its members send operations with Do, which gives the status text, or with Call, which gives the
 * whole answer. State is read back through the members' own views, the realtime Tree or, once, the
 * database file. Time stands still unless a test moves `now`, in milliseconds, so the place of
 * such a line among the calls decides which deadline or season applies. Steps within a test build
 * on each other and can't be reordered freely.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "engine/base/Math.h"
#include "server/core/Database.h"
#include "server/core/Days.h"
#include "tests/server/Meeting.h"
#include "tests/server/Program.h"

namespace server {
namespace {

// The two general answers of Do. Where a refusal has a more exact status, such as _TAKEN, _FULL or
// _BOUGHT, the tests spell it out, so a plain kRefused there would fail.
constexpr char kDone[] = "_SUCCESS", kRefused[] = "_FAILED";

// ---- Coming and going

TEST(Squads, OnlyWhoMayDoesIt) {
  Meeting meeting;
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob"), eve = meeting.Come("Eve"),
         tom = meeting.Come("Tom");
  meeting.Found({&ann, &bob, &eve});
  // After this the squad has one member of each rank and Tom stays outside, so the table below can
  // tell too low a rank from no membership at all.
  ann.Do("promoteGuildMember", {{"promotedMemberPlayerCode", bob.code}});
  EXPECT_EQ(ann.Role(), "owner");
  EXPECT_EQ(bob.Role(), "inviter");
  EXPECT_EQ(eve.Role(), "member");

  struct Case {
    const Member& who;
    const char* operation;
    JSONObject members;
    const char* why;
  };
  // Bob belongs to a squad, so in his row only this foreign id can be the reason for the refusal.
  const std::string elsewhere = "g0";
  for (const Case& one : std::initializer_list<Case>{
           {tom, "sendChatMessageToGuild", {{"message", "psst"}}, "he is a stranger"},
           {tom, "leaveGuildEventGroup", {}, "he is a stranger"},
           {bob, "sendChatMessageToGuild", {{"message", "psst"}, {"guildId", elsewhere}}, "not his squad"},
           {eve, "kickPlayerFromGuild", {{"kickedMemberPlayerCode", bob.code}}, "she doesn't lead it"},
           {eve, "updateGuildName", {{"guildName", "Eves"}}, "she doesn't lead it"},
           {eve, "promoteGuildMember", {{"promotedMemberPlayerCode", eve.code}}, "not herself either"},
           {bob, "kickPlayerFromGuild", {{"kickedMemberPlayerCode", ann.code}}, "she owns it"},
           {bob, "demoteGuildMember", {{"demotedMemberPlayerCode", ann.code}}, "she owns it"},
           {bob, "setNewGuildOwner", {{"newOwnerPlayerCode", bob.code}}, "it isn't his to give"},
           {bob, "disbandGuild", {}, "it isn't his"},
           {ann, "leaveGuild", {}, "others would be left without an owner"},
           {ann, "createGuild", meeting.Foundation("Another"), "she has one"},
           {tom, "createGuild", meeting.Foundation("El"), "too short"},
           {tom, "createGuild", meeting.Foundation("<b>Elm</b>"), "no markup in names"}}) {
    // The rows share one squad, so a request that is wrongly granted can also spoil the rows after
    // it; look at the first failure first.
    EXPECT_EQ(one.who.Do(one.operation, one.members), kRefused) << one.operation << ": " << one.why;
  }
  // Differs from the squad's name only in upper and lower case, which doesn't make it a new name.
  // The answer isn't kRefused, because another name would help him.
  EXPECT_EQ(tom.Do("createGuild", meeting.Foundation("ELM street")), "_TAKEN") << "he may choose another";

  // Ann was refused when she wanted to leave as owner, so the squad has to be handed over before
  // the next line can succeed.
  EXPECT_EQ(ann.Do("setNewGuildOwner", {{"newOwnerPlayerCode", eve.code}}), kDone);
  EXPECT_EQ(ann.Do("leaveGuild"), kDone);
  EXPECT_EQ(eve.Role(), "owner");
  EXPECT_EQ(eve.Do("kickPlayerFromGuild", {{"kickedMemberPlayerCode", bob.code}, {"ban", true}}), kDone);
  EXPECT_FALSE(bob.HasGuild());
  EXPECT_EQ(bob.Do("leaveGuild"), kDone) << "he is where he wants to be";
  // The ban outlasts the removal: Bob may leave and look elsewhere, but this squad stays closed to
  // him.
  EXPECT_EQ(bob.Do("joinGuild", {{"guildId", eve.Settings().Text("guildId")}}), kRefused);
  // Of three members Ann has left and Bob was thrown out. Eve is alone now, which is why she may
  // leave although she is the owner, and why the squad then ends and frees its name.
  EXPECT_EQ(eve.Settings().Get<int>("membersCount"), 1);
  EXPECT_EQ(eve.Do("leaveGuild"), kDone);
  EXPECT_EQ(tom.Do("createGuild", meeting.Foundation()), kDone) << "the name is free again";
}

TEST(Squads, TheLastPlaceIsTakenOnce) {
  Meeting meeting;
  Member ann = meeting.Come("Ann");
  const std::string id = meeting.Found({&ann});
  std::vector<std::string> answers;
  // There are 20 places and Ann has one, so 19 of the 21 guests get in. The last two are turned
  // away, and the count must stand at 20 rather than 22.
  for (int i = 0; i < 21; ++i) {
    Member guest = meeting.Come("Guest" + std::to_string(i));
    answers.push_back(guest.Do("joinGuild", {{"guildId", id}}));
  }
  EXPECT_EQ(std::ranges::count(answers, kDone), 19);
  EXPECT_EQ(answers.back(), "_FULL");
  EXPECT_EQ(ann.Settings().Get<int>("membersCount"), 20);
}

TEST(Squads, AreFoundByNameRegionAndCode) {
  Meeting meeting;
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob"), tom = meeting.Come("Tom");
  JSONObject hidden = meeting.Foundation("Über Dach");
  hidden.Set("recruitmentType", "inviteOnly");
  ann.Call("guild/createGuild", meeting.Foundation());
  bob.Call("guild/createGuild", hidden);
  // Searches as Tom, who belongs to no squad, and gives the names found. On the way it checks that
  // no member's push token is shown to him.
  auto found = [&](const std::string& keyword) {
    Texts names;
    for (const JSONObject& guild : tom.Call("guild/searchGuilds", {{"keyword", keyword}}).Objects("guilds")) {
      names.push_back(guild.Object("settings").Text("guildName"));
      for (const auto& [code, member] : guild.Object("members").Members())
        EXPECT_EQ(member.As<JSONObject>().Text("pushRegistrationToken"), "");
    }
    return names;
  };
  EXPECT_EQ(found("elm"), Texts{"Elm Street"});
  // Bob's squad is invite-only, so its name doesn't lead to it; its guildCode does, as the search
  // further down shows.
  EXPECT_EQ(found("über"), Texts{});
  // The same request is sent twice. It is refused before Tom has looked the squad up by its code
  // and granted afterwards, so the search between the two must stay there.
  const JSONObject join{{"guildId", bob.Settings().Text("guildId")}};
  EXPECT_EQ(tom.Do("joinGuild", join), kRefused) << "nobody has invited him";
  EXPECT_EQ(found(bob.Settings().Text("guildCode")), Texts{"Über Dach"});
  EXPECT_EQ(tom.Call("guild/getGuilds").Objects("guilds").size(), 1U);
  EXPECT_EQ(tom.Do("joinGuild", join), kDone);
}

// ---- What the others see

TEST(Squads, MembersHearEachOtherAndNobodyElseDoes) {
  Meeting meeting;
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob"), eve = meeting.Come("Eve");
  const std::string id = meeting.Found({&ann, &bob}), members = "guilds/" + id + "/guildData/members",
                    chat = "guilds/" + id + "/messages";
  Realtime& tree = meeting.backend->Tree();
  std::string bobs = meeting.Online(bob), eves = meeting.Online(eve);
  // Eve listens to the same places while she is still a stranger. Her listeners aren't turned down
  // for good: they stay silent and come to life when she joins.
  for (const std::string& client : {bobs, eves}) {
    tree.Listen(client, "came", members, Realtime::Kind::Added);
    tree.Listen(client, "went", members, Realtime::Kind::Removed);
    tree.Listen(client, "chat", chat, Realtime::Kind::Added);
  }
  // Heard hands over what has come since it was last asked and empties the list, so each count
  // below covers only the steps since the previous call for that client.
  EXPECT_EQ(meeting.Heard(bobs).size(), 3U) << "two members, and that he has joined";
  ann.Do("sendChatMessageToGuild", {{"message", "Hi Bob"}});
  EXPECT_EQ(meeting.Heard(bobs).size(), 1U);
  EXPECT_EQ(meeting.Heard(eves), Texts{}) << "she is a stranger";

  eve.Do("joinGuild", {{"guildId", id}});
  // Her listeners catch up with what was already there, 3 + 3 + 1 = 7 pieces of news. Bob has
  // followed all along and gets just the two new ones.
  EXPECT_EQ(meeting.Heard(eves).size(), 3U + 3U + 1U) << "members, what was said, and herself once more";
  EXPECT_EQ(meeting.Heard(bobs).size(), 2U);

  tree.Listen(eves, "changed", members, Realtime::Kind::Changed);
  // Puts Bob into a group, so his entry holds more than bare membership when he is thrown out. The
  // two Heard calls after it discard the news of this step; otherwise it would be counted with the
  // kick.
  bob.Do("joinGuildEventGroup", {{"groupId", ""}});
  meeting.Heard(bobs);
  meeting.Heard(eves);
  ann.Do("kickPlayerFromGuild", {{"kickedMemberPlayerCode", bob.code}, {"ban", true}});
  // Eve may hear that Bob went, but not first that an entry has changed: the removal has to reach
  // her as one step.
  for (const std::string& news : meeting.Heard(eves)) EXPECT_FALSE(news.starts_with("changed")) << news;
  Texts last = meeting.Heard(bobs);
  ASSERT_EQ(last.size(), 1U) << "only that he is out";
  EXPECT_TRUE(last[0].starts_with("went " + bob.code));
  ann.Do("sendChatMessageToGuild", {{"message", "Good that he is gone"}});
  EXPECT_EQ(meeting.Heard(bobs), Texts{});
  // Reading is held to the same rule as listening: for someone who is out, the chat looks as if it
  // weren't there.
  EXPECT_EQ(tree.Read(bob.code, chat), JSONValue());
}

TEST(Squads, WordsArriveAsTheyWereMeant) {
  Meeting meeting;
  Member ann = meeting.Come("Ann");
  const std::string chat = "guilds/" + meeting.Found({&ann}) + "/messages";
  // One letter with 30 combining accents, which would tower over the neighbouring lines of a chat.
  // Four of them are kept.
  std::string pile = "a";
  for (int i = 0; i < 30; ++i) pile += "\u0301";
  struct Case {
    std::string typed, arrives;
  };
  // An empty `arrives` stands for a message that is refused. Markup and emoji pass unchanged, line
  // breaks and tabs become spaces, and direction marks vanish. 500 letters pass whole, but 10'000
  // are refused rather than cut, and so is a text of which nothing visible remains.
  for (const Case& one : std::initializer_list<Case>{{" Hi! ", "Hi!"},
                                                     {"<color=red>5 > 3 & 2", "<color=red>5 > 3 & 2"},
                                                     {"one\ntwo\tthree", "one two three"},
                                                     {"\u202Eback\u202C", "back"},
                                                     {"🏠🎉", "🏠🎉"},
                                                     {pile, "a\u0301\u0301\u0301\u0301"},
                                                     {std::string(500, 'x'), std::string(500, 'x')},
                                                     {std::string(10'000, 'x'), ""},
                                                     {" \n ", ""},
                                                     {"\u200B", ""}}) {
    bool isSent = ann.Do("sendChatMessageToGuild", {{"message", one.typed}}) == kDone;
    JSONObject messages = meeting.backend->Tree().Read(ann.code, chat).As<JSONObject>();
    // The newest message is the last by name. It is looked at only after a success, since after a
    // refusal it would still be the one from an earlier case.
    std::string arrived = isSent ? messages.Object(messages.Names().back()).Text("message") : "";
    EXPECT_EQ(arrived, one.arrives);
  }
  for (int i = 0; i < 300; ++i) {
    meeting.now += 1000;
    ann.Do("sendChatMessageToGuild", {{"message", std::to_string(i)}});
  }
  JSONObject messages = meeting.backend->Tree().Read(ann.code, chat).As<JSONObject>();
  // More than 300 messages were sent, counting those of the table above. The chat keeps 200, and
  // as the last one is "299", it is the oldest that go.
  EXPECT_EQ(messages.Count(), 200U) << "old ones make room";
  EXPECT_EQ(messages.Object(messages.Names().back()).Text("message"), "299");
}

TEST(Squads, WhoBuysElbowGreaseSharesIt) {
  Meeting meeting;
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob");
  const std::string chat = "guilds/" + meeting.Found({&ann, &bob}) + "/messages";
  ann.Call("purchaser/buySoftCurrency", {{"amount", "full"}});
  // Read right after the purchase, so it is the amount that Bob's share is measured by.
  const int64_t bought = ann.Balance("sw");
  JSONObject messages = meeting.backend->Tree().Read(bob.code, chat).As<JSONObject>();
  const std::string id = messages.Names().back();
  // The message lists who may still collect. Ann isn't among them, and therefore her own attempt
  // at the end is refused.
  EXPECT_EQ(messages.Object(id).Object("rewards").Names(), Texts{bob.code});
  // The second request is answered like the first, so a game that missed the answer can ask again,
  // but the balance below shows that the gift is paid once.
  for (int i = 0; i < 2; ++i) EXPECT_EQ(bob.Do("collectRewardMessage", {{"messageId", id}}), kDone);
  EXPECT_EQ(bob.Balance("sw"), bought / 10);
  EXPECT_EQ(ann.Do("collectRewardMessage", {{"messageId", id}}), kRefused);
}

// ---- A house for two

struct Partners : Meeting {
  // The members are declared further down but already exist here, because member initializers run
  // before the constructor's body. Ann and Bob end up as partners in one group, while Eve is in
  // the squad without one.
  Partners() {
    Found({&ann, &bob, &eve});
    Debug(ann, "giveGuildCapital", {{"amount", 200'000}});
    ann.Do("joinGuildEventGroup", {{"groupId", ""}});
    bob.Do("joinGuildEventGroup", {{"groupId", ""}});
  }
  int64_t Capital() { return ann.Settings().Get<int64_t>("capital"); }
  // Takes the last group by name, which after a house is sold or given up is the one begun since.
  // There must be at least one group, as back() on an empty list is undefined, and Ann must still
  // be in the squad.
  JSONObject Group() {
    JSONObject groups = ann.Guild().Object("eventGroups");
    return groups.Object(groups.Names().back());
  }
  // The season is asked first because the event sets the neighborhood and template that the house
  // must have. The amount grows by 6000 with each neighborhood: the first gives 54'000, the third
  // 54'000 + 2 * 6000 = 66'000. The answer is the status, so a test can expect a refusal too.
  std::string Buy(const Member& who) {
    JSONObject event = who.Call("guild/checkAndUpdateGuildSeasonInfo").Object("eventInfo");
    JSONObject house =
        SomeHouse(event.Get<int>("neighborhood"), 54'000 + 6000 * (event.Get<int64_t>("neighborhood") - 1));
    house.Set("template", event.Text("template"));
    house.Set("isSharedHouse", "True");
    house.Set("renovations", Rooms("d0|0", "d0|0"));
    return who.Call("purchaser/buyHouse", house).Text("status");
  }
  static std::vector<JSONObject> Rooms(const std::string& first, const std::string& second) {
    return {{{"r", 1}, {"t", 2}, {"s", 0}, {"c", first}}, {{"r", 2}, {"t", 2}, {"s", 0}, {"c", second}}};
  }
  // Reads the house of the latest group afresh, as Ann sees it. The result is a snapshot, so it
  // has to be fetched again after each call that may change it.
  JSONObject House() {
    return backend->Tree().Read(ann.code, "sharedHouses/" + Group().Text("houseUniqueId")).As<JSONObject>();
  }
  // Turns a call for a player's own house into one for the shared house. The id is looked up at
  // this moment, so a call prepared before the partners begin a new group still names the old
  // house.
  JSONObject Work(JSONObject call) {
    call.Set("isSharedHouse", "True");
    call.Set("houseUniqueId", Group().Text("houseUniqueId"));
    return call;
  }

  // Come belongs to the base, which is complete before these run. They are made in this order, Ann
  // first.
  Member ann = Come("Ann"), bob = Come("Bob"), eve = Come("Eve");
};

// Who says so is in the house of his squad only where houses are dealt with.
TEST(SharedHouse, LendsItsCapitalToNothingElse) {
  Partners partners;
  Member &ann = partners.ann, &eve = partners.eve;
  const int64_t before = partners.Capital(), own = eve.Balance("ch");
  // The flag asks for the shared house where there is none to deal with. It must change nothing:
  // the 20'000 leave Eve's own balance and are added to the capital, instead of being taken from
  // it.
  eve.Do("investVirtualCurrency",
         {{"currencyType", "capital"}, {"amount", 20'000}, {"isSharedHouse", "True"}});
  EXPECT_EQ(partners.Capital(), before + 20'000);
  EXPECT_EQ(eve.Balance("ch"), own - 20'000);
  ASSERT_EQ(partners.Buy(ann), kDone);
  const int64_t price = partners.House().Get<int64_t>("investment"), left = partners.Capital();
  // Here too the flag has no say. Leaving gives the house up, and nine tenths of its price come
  // back: 54'000 for a house of 60'000.
  ann.Do("leaveGuildEventGroup", {{"isSharedHouse", "True"}});
  EXPECT_EQ(partners.Capital(), left + price * 9 / 10);
}

TEST(SharedHouse, IsBoughtRenovatedAndSoldWithTheSquadsCapital) {
  Partners partners;
  Member &ann = partners.ann, &bob = partners.bob;
  const int64_t before = partners.Capital(), own = ann.Balance("ch");
  EXPECT_EQ(partners.Buy(partners.eve), kRefused) << "she has no partner";
  EXPECT_EQ(partners.Buy(ann), kDone);
  EXPECT_EQ(partners.Buy(bob), "_BOUGHT") << "Ann was quicker";
  const int64_t price = partners.House().Get<int64_t>("investment");
  EXPECT_EQ(partners.Capital(), before - price);

  // Both had seen the same free contractor, and at first chose the same wall.
  for (const Member& partner : {ann, bob}) partners.Debug(partner, "fillElbowGrease", {});
  // The second job ends one millisecond after the first. A job is told from others by its deadline
  // among other things, so the two requests can't pass for one sent twice.
  const int64_t end = partners.now + 30'000, elbowGrease = bob.Balance("sw");
  JSONObject job = SomeJob(end + 1, 1600);
  ann.Call("purchaser/initiateRenovation", partners.Work(SomeJob(end, 1600)));
  const JSONObject late = bob.Call("purchaser/initiateRenovation", partners.Work(job));
  // Bob's request for the wall that Ann has taken isn't begun and costs nothing, neither capital
  // nor elbow grease. The answer still carries the capital and his balances, from which his game
  // can correct what it had already deducted.
  EXPECT_FALSE(late.Get<bool>("begun"));
  EXPECT_EQ(late.Get<int64_t>("squadCapital"), before - price - 1600);
  EXPECT_EQ(late.Object("userVirtualCurrency").Get<int64_t>("ch"), bob.Balance("ch"));
  EXPECT_EQ(bob.Balance("sw"), elbowGrease);
  job.Object("renovation").Set("room", "2");
  bob.Call("purchaser/initiateRenovation", partners.Work(job));
  std::vector<JSONObject> jobs = partners.House().Objects("workers");
  // Has to be an ASSERT, because the next lines index both places.
  ASSERT_GE(jobs.size(), 2U);
  EXPECT_EQ(jobs[0].Text("playerCode"), ann.code);
  EXPECT_EQ(jobs[1].Text("playerCode"), bob.code);
  EXPECT_EQ(partners.Capital(), before - price - 3200);

  const int64_t hearts = bob.Balance("ht");
  // Names a job by its owner, its place in the house and its deadline. The calls below also send
  // index 1, which is Bob's own job, yet Ann's at index 0 is finished: the name counts, not the
  // index.
  const std::string annsJob = fmt::format("{}/1/2/0/{}", ann.code, end);
  for (int i = 0; i < 2; ++i)
    bob.Call("purchaser/rushRenovation",
             partners.Work({{"renovationIndex", "1"}, {"job", annsJob}, {"heartsCost", "1"}}));
  EXPECT_EQ(partners.House().Objects("workers")[0].Text("deadLines"), "1") << "he may help her";
  EXPECT_EQ(bob.Balance("ht"), hearts - 1) << "once";
  // One second past the deadline of Bob's own job. A rush that arrives now has nothing left to
  // shorten and must not cost a heart.
  partners.now = partners.House().Objects("workers")[1].Get<int64_t>("deadLines") + 1000;
  bob.Call("purchaser/rushRenovation", partners.Work({{"renovationIndex", "1"}, {"heartsCost", "1"}}));
  EXPECT_EQ(bob.Balance("ht"), hearts - 1) << "that one has just ended by itself";
  partners.now += kHour;
  // Bob reports a result for place 0, where Ann's job is. It must stay in the list until she
  // collects it herself.
  bob.Call("reward/newCollectRenovation", partners.Work(SomeResult(0)));
  EXPECT_EQ(partners.House().Objects("workers")[0].Text("playerCode"), ann.code) << "that one is hers";
  // Neither game has heard yet what the other one has finished.
  JSONObject anns = SomeResult(0), bobs = SomeResult(1);
  // Each report covers both rooms but is up to date only for the sender's own. If the later one
  // simply replaced the house, Ann's finished room would fall back to "d0|0", so the reports have
  // to be merged room by room.
  anns.Set("renovations", Partners::Rooms("101|0", "d0|0"));
  anns.Set("problemAreas", std::vector{engine::Vector4(1, 0, -2, 1)});
  bobs.Set("renovations", Partners::Rooms("d0|0", "101|0"));
  // Bob still sends the old position with z = 2 after Ann has sent -2, and hers has to survive.
  bobs.Set("problemAreas", std::vector{engine::Vector4(1, 0, 2, 1)});
  ann.Call("reward/newCollectRenovation", partners.Work(anns));
  bob.Call("reward/newCollectRenovation", partners.Work(bobs));
  for (const JSONObject& room : partners.House().Objects("renovations")) EXPECT_EQ(room.Text("c"), "101|0");
  EXPECT_EQ(partners.House().Objects("problemAreas")[0].Get<int>("z"), -2) << "Ann has mended it";

  // Covers the price, both jobs and a profit of 1000. With a price of 60'000 the offer is 64'200,
  // and the capital ends at before - 63'200 + 64'200 = before + 1000.
  JSONObject offer{{"offerValue", price + 3200 + 1000}, {"offerStartTime", 1}, {"offerEndTime", end * 2}};
  ann.Call("offer/listHouse", partners.Work({{"houseIndex", "0"}, {"offers", std::vector{offer}}}));
  JSONObject sale = partners.Work({{"houseIndex", "0"}, {"profit", 1000}});
  EXPECT_EQ(bob.Call("offer/acceptOffer", sale).Get<int64_t>("newCapital"), before + 1000);
  // The same sale from the other partner must neither pay twice nor report a profit again.
  EXPECT_FALSE(ann.Call("offer/acceptOffer", sale).Has("profit")) << "sold once";
  EXPECT_EQ(partners.Capital(), before + 1000);
  // Price, jobs and proceeds all went through the capital, so Ann's own money is as it was at the
  // start.
  EXPECT_EQ(ann.Balance("ch"), own);
  EXPECT_EQ(partners.Group().Text("eventStatus"), "_COMPLETED");
  EXPECT_EQ(partners.Group().Get<int64_t>("profit"), 1000);
  EXPECT_EQ(ann.Do("joinGuildEventGroup", {{"groupId", ""}}), kDone) << "she may look for the next partner";
}

// Without a connection Bob's game can't know that Ann has begun a job in the place of his first one.
TEST(SharedHouse, HasAPlaceForEveryJob) {
  Partners partners;
  partners.Buy(partners.ann);
  for (const Member& partner : {partners.ann, partners.bob}) partners.Debug(partner, "fillElbowGrease", {});
  // Adding the room number to the deadline gives the jobs different ends, even though the clock
  // doesn't move between them.
  auto begin = [&](const Member& who, int room, int slot) {
    JSONObject job = SomeJob(partners.now + kHour + room, 1600, slot);
    job.Object("renovation").Set("room", std::to_string(room));
    who.Call("purchaser/initiateRenovation", partners.Work(job));
  };
  begin(partners.ann, 1, 0);
  // Both games send slot 0. Ann's job keeps the place, and Bob's has to be stored at another one
  // instead of replacing hers.
  begin(partners.bob, 2, 0);
  begin(partners.bob, 3, 1);
  // Sends only his own index and no job name. Index 0 is Ann's job in the stored list, but in
  // Bob's game it is room 2, and that is the one he pays for.
  partners.bob.Call("purchaser/rushRenovation",
                    partners.Work({{"renovationIndex", "0"}, {"heartsCost", 99}}));
  Texts rooms, finished;
  for (const JSONObject& job : partners.House().Objects("workers")) {
    rooms.push_back(job.Text("room"));
    if (job.Text("deadLines") == "1") finished.push_back(job.Text("room"));
  }
  // The stored list may have more places than jobs. Should it be shorter, this fills it with empty
  // texts, so the comparison fails plainly.
  rooms.resize(3);
  EXPECT_EQ(rooms, (Texts{"1", "2", "3"}));
  EXPECT_EQ(finished, Texts{"2"}) << "he has paid for his own one";
}

TEST(SharedHouse, TakesNoLongerAfterAClockThatWasAhead) {
  Partners partners;
  Member &ann = partners.ann, &bob = partners.bob;
  partners.Buy(ann);
  partners.Debug(ann, "fillElbowGrease", {});
  partners.now += 2 * kDay;
  ann.Call("purchaser/initiateRenovation", partners.Work(SomeJob(partners.now + 30'000, 1600)));
  auto end = [&] { return partners.House().Objects("workers")[0].Get<int64_t>("deadLines"); };
  EXPECT_EQ(end(), partners.now + 30'000);
  // The clock is set right while the job runs. Its deadline now lies two days and 30 seconds
  // ahead, and must be brought back to the 30 seconds it was meant to take.
  partners.now -= 2 * kDay;
  const int64_t due = partners.now + 30'000;
  // Pointers, because a braced list of members would hold constant copies and Login stores its
  // answer in the member.
  for (Member* partner : {&bob, &ann}) {
    partner->Login();
    EXPECT_EQ(end(), due) << "brought back once, for both";
    // Ann logs in ten seconds after Bob. If her login moved the deadline once more, it would be 10
    // seconds later than `due`.
    partners.now += 10'000;
  }
}

TEST(SharedHouse, StaysWithItsPartnersWhenTheClockIsSetRight) {
  constexpr int64_t kAhead = kNoon + 100 * kDay, kLost = 1000;  // since 1970
  // The first clock was ahead and comes back; the second falls to one second after the start of
  // 1970 and recovers. The house is bought at the first time of each list and must survive every
  // jump with an end that is still to come, but at most 14 days away.
  for (const std::vector<int64_t>& clock : {std::vector{kAhead, kNoon}, {kNoon, kLost, kNoon}}) {
    Partners partners;
    partners.now = clock[0];
    ASSERT_EQ(partners.Buy(partners.ann), kDone);
    for (int64_t now : clock) {
      partners.now = now;
      partners.bob.Call("guild/checkAndUpdateGuildSeasonInfo");
      const auto end = partners.House().Get<int64_t>("sharedHouseExpiration");
      EXPECT_GT(end, now);
      EXPECT_LE(end, now + 14 * kDay);
    }
  }
}

// Each game tells of its new buyer before it has heard of the other one.
TEST(SharedHouse, KeepsEveryBuyerWhoWasPaidFor) {
  using Families = std::vector<int>;
  // Bob's report carries either an earlier time than Ann's, 9 against 10, or a later one, 11. The
  // buyers kept must be the same in both cases.
  for (bool isLate : {false, true}) {
    Partners partners;
    Member &ann = partners.ann, &bob = partners.bob;
    partners.Buy(ann);
    auto offers = [&](const Families& families, int64_t time) {
      std::vector<JSONObject> buyers;
      // The family's number is also its value and start time, so a higher number means a newer and
      // better offer.
      for (int family : families)
        buyers.push_back(
            {{"familyID", family}, {"offerValue", family}, {"offerStartTime", family}, {"offerEndTime", 99}});
      return partners.Work({{"houseIndex", "0"},
                            {"price", "1"},
                            {"offers", buyers},
                            {"listExpiration", partners.now + kHour},
                            {"lastUpdateOfferTimestamp", time}});
    };
    auto tell = [&](const Member& who, const Families& families, int64_t time) {
      who.Call("offer/updateOfferAndLegacyOffers", offers(families, time));
      Families stored;
      for (const JSONObject& buyer : partners.House().Objects("offers"))
        stored.push_back(buyer.Get<int>("familyID"));
      return stored;
    };
    const Families first{7, 6, 5, 4, 3, 2};
    ann.Call("offer/listHouse", offers(first, 0));
    for (const Member& partner : {ann, bob}) partner.Call("offer/rushOfferWithHearts", offers(first, 0));
    tell(ann, {8, 7, 6, 5, 4, 3, 2}, 10);
    // Ann didn't know of 9 nor Bob of 8, so a family missing from one report isn't taken as sent
    // away. Together they are eight, 9 down to 2, and the seven highest stay.
    EXPECT_EQ(tell(bob, {9, 7, 6, 5, 4, 3, 2}, isLate ? 9 : 11), (Families{9, 8, 7, 6, 5, 4, 3}));
    // The stored time must be later than both reports; otherwise the partner whose own time is as
    // late would not see the merged list as new.
    EXPECT_GT(partners.House().Get<int>("lastUpdateOfferTimestamp"), isLate ? 10 : 11) << "news for both";
    tell(ann, {9, 8, 7}, 20);
    tell(bob, {9, 8, 7}, 21);
    // By now both have reported 9, 8 and 7, so leaving out 9 and 8 can only mean that they were
    // sent away. Merging as before would bring them back.
    EXPECT_EQ(tell(ann, {7}, 22), Families{7}) << "both have known those who are gone";

    ann.Call("offer/stopListingHouse", offers({}, 0));
    const int64_t hearts = bob.Balance("ht");
    // The house is no longer listed. The request is still answered with the balances, but no heart
    // is taken.
    EXPECT_TRUE(bob.Call("offer/rushOfferWithHearts", offers(first, 0)).Has("userVirtualCurrency"));
    EXPECT_EQ(bob.Balance("ht"), hearts) << "nobody comes any more";
  }
}

TEST(SharedHouse, BringsBothPartnersAColorInWinter) {
  Partners partners;
  // Moves on to a season in which a sale brings a color. The purchase comes after it, since a
  // house bought earlier would have run out by then.
  partners.now += 42 * kDay;
  ASSERT_EQ(partners.Buy(partners.ann), kDone);
  partners.now += kHour;
  partners.ann.Call("offer/listHouse", partners.Work({{"houseIndex", "0"}, {"offers", SomeBuyers()}}));
  auto sold = partners.bob.Call("offer/acceptOffer", partners.Work({{"houseIndex", "0"}, {"profit", 1}}));
  ASSERT_EQ(sold.Objects("seasonalColors").size(), 1U);
  // Bob gets his color in the answer to the sale, while Ann's waits for her next login. Eve is in
  // the squad but no partner, and gets none.
  ASSERT_EQ(partners.ann.Login().Objects("seasonalColors").size(), 1U) << "who didn't sell it herself";
  EXPECT_TRUE(partners.eve.Login().Objects("seasonalColors").empty());

  const JSONObject color = partners.ann.login.Objects("seasonalColors")[0];
  const JSONObject skills =
      partners.ann.Call("purchaser/collectSeasonalColor", {{"seasonalColor", color}}).Object("updatedSkills");
  // Levels count from one and the list from zero, so level 3 is found at index 2. A level of 0
  // would wrap around to a huge index, which at() turns into an exception.
  const auto level = color.Get<size_t>("level") - 1;
  const JSONObject colors = skills.Object(color.Text("skill")).Objects("levelInfo").at(level);
  EXPECT_EQ(colors.Get<std::vector<int>>("color").back(), color.Get<int>("colorIndex"));
  EXPECT_TRUE(partners.ann.Login().Objects("seasonalColors").empty());
}

TEST(SharedHouse, IsShownByBothPartnersForTheSquadsWager) {
  Partners partners;
  Member &ann = partners.ann, &bob = partners.bob;
  partners.Debug(ann, "unlockFeatures", {});
  partners.Buy(ann);
  // The capital is noted after the purchase and before the wager, so only the wager's outcome can
  // move it below.
  const int64_t capital = partners.Capital(), own = bob.Balance("ch"), wager = 6000;
  JSONObject views;
  for (const char* view : {"exterior", "floorplan", "room"}) views.Set(view, JSONObject{{"fieldOfView", 40}});
  const JSONObject house{{"houseUniqueId", partners.Group().Text("houseUniqueId")}, {"votingCamera", views}};
  const JSONObject submission =
      ann.Call("voting/submitHouse",
               {{"houseData", house}, {"houseLvl", 0}, {"anteValue", wager}, {"isSharedHouse", "True"}});
  ASSERT_EQ(submission.Text("status"), kDone);
  EXPECT_EQ(submission.Get<int>("submissionKeys"), 3) << "the squad needs none";
  EXPECT_TRUE(partners.House().Get<bool>("isSubmitted"));

  auto shown = [](const Member& who) {
    return who.Call("voting/getAllCitiesInProgressHouses").Object("guildEventSharedHouse");
  };
  EXPECT_TRUE(shown(bob).Get<bool>("isGuildEventHouse"));
  EXPECT_EQ(shown(partners.eve).Count(), 0u);
  // Looks for Bob's name in the raw text of the pairs. Eve may vote on the partners' house
  // although she is in their squad, but Bob must not be offered his own.
  auto isOfferedTo = [](const Member& who) {
    return who.Call("voting/getHousesPairs").ToText().find(R"("username":"Bob")") != std::string::npos;
  };
  EXPECT_TRUE(isOfferedTo(partners.eve));
  EXPECT_FALSE(isOfferedTo(bob));

  partners.now += kDay;
  auto collect = [](const Member& who) {
    return who.Call("voting/getSubmissionReward", {{"houseLvl", 0}, {"isSharedHouse", "True"}});
  };
  const JSONObject result = collect(bob);
  // The wager comes back multiplied, so only the difference counts. A multiplier of 1.5 adds 6000
  // * 0.5 = 3000, and one of 0 would cost the whole 6000. The cast cuts off fractions.
  const int64_t after =
      capital + static_cast<int64_t>(wager * (result.Get<double>("anteValueMultiplier") - 1));
  EXPECT_EQ(partners.Capital(), after);
  // Settling the wager and rewarding the players are separate: Ann still gets her reputation after
  // Bob has collected, but the capital is not paid again.
  EXPECT_GT(collect(ann).Get<int64_t>("newReputationPoints"), 0);
  collect(ann);
  EXPECT_EQ(partners.Capital(), after) << "settled once";
  EXPECT_EQ(bob.Balance("ch"), own);
  EXPECT_EQ(shown(ann).Count(), 0u);
}

TEST(SharedHouse, IsGivenUpWhenSomebodyGoesOrTheSeasonEnds) {
  // The house is lost either because the buyer is thrown out or because time runs out. The money
  // and the group's state must be the same in both cases.
  for (bool isLeft : {true, false}) {
    Partners partners;
    const int64_t before = partners.Capital();
    partners.Buy(partners.bob);
    const int64_t price = partners.House().Get<int64_t>("investment");
    if (isLeft) {
      partners.ann.Do("kickPlayerFromGuild", {{"kickedMemberPlayerCode", partners.bob.code}});
    } else {
      partners.now += 100 * kDay;  // nobody was there
    }
    // A house of 60'000 brings back 54'000, so the group's profit is -6000. The product is formed
    // before the division, as in the code it is compared with, because integer division would
    // otherwise round differently.
    EXPECT_EQ(partners.Capital(), before - price + price * 9 / 10);
    EXPECT_EQ(partners.Group().Text("eventStatus"), "_TERMINATED");
    EXPECT_EQ(partners.Group().Get<int64_t>("profit"), price * 9 / 10 - price);
    EXPECT_EQ(partners.ann.Guild().Object("members").Object(partners.ann.code).Text("groupId"), "");
    for (int login = 0; login < 2; ++login) {  // she may have left before she saw it
      JSONObject season = partners.ann.Call("guild/checkAndUpdateGuildSeasonInfo");
      // Only a house that ran out of time is reported as unsold. The report is repeated at the
      // second check, so asking once doesn't use it up.
      EXPECT_EQ(season.Has("unsoldHouse"), !isLeft);
      EXPECT_GT(season.Object("seasonInfo").Object("currentSeason").Get<int64_t>("endTime"), partners.now);
    }
  }
}

// Two strangers who have joined it a moment ago.
TEST(SharedHouse, RuinsNoSquad) {
  Partners partners;
  const int64_t before = partners.Capital();
  // Every round loses a house, in turn by leaving and by a sale that claims a loss of a million.
  // However often they do so, more than nine tenths of the capital must remain: over 180'000 of
  // 200'000.
  for (int round = 0; round < 6; ++round) {
    ASSERT_EQ(partners.Buy(partners.ann), kDone);
    if (round % 2 == 0) {
      partners.bob.Do("leaveGuildEventGroup", {});
    } else {
      partners.bob.Call("offer/listHouse", partners.Work({{"houseIndex", "0"}, {"offers", SomeBuyers()}}));
      partners.bob.Call("offer/acceptOffer", partners.Work({{"houseIndex", "0"}, {"profit", -1'000'000}}));
    }
    partners.now += kHour;
    for (const Member& partner : {partners.ann, partners.bob})
      partner.Do("joinGuildEventGroup", {{"groupId", ""}});
  }
  EXPECT_GT(partners.Capital(), before * 9 / 10);
}

// ---- Time

TEST(Squads, TheBestOfADivisionRise) {
  Meeting meeting;
  std::vector<Member> owners;
  for (int i = 0; i < 6; ++i) {
    owners.push_back(meeting.Come("Owner" + std::to_string(i)));
    // Owner 0 has no points and owner 5 has 500, set before the squads are founded, so the squads'
    // order is known in advance.
    JSONObject clout{{"voteData", JSONObject{{"totalReputationPoints", 100 * i}}}};
    meeting.Debug(owners.back(), "patchAccount", {{"patch", JSONObject{{"userData", clout}}}});
    owners.back().Call("guild/createGuild", meeting.Foundation("Squad " + std::to_string(i)));
  }
  // Long enough to pass the end of the season, after which the divisions are dealt out anew.
  meeting.now += 15 * kDay;
  Texts divisions;
  for (Member& owner : owners) {
    JSONObject season = owner.Guild().Object("seasonInfo");
    divisions.push_back(season.Object("currentSeason").Text("divisionId"));
    EXPECT_EQ(season.Object("previousSeason").Text("divisionId"), "minor3");
  }
  // Of six squads the two best rise and the rest stay. That is also why the board of squad 5 has
  // just two entries, with the best one first.
  EXPECT_EQ(divisions, (Texts{"minor3", "minor3", "minor3", "minor3", "minor2", "minor2"}));
  std::vector<JSONObject> board =
      owners[5].Call("guild/getAllLeaderboards").Object("currentSeason").Objects("leaderboard");
  ASSERT_EQ(board.size(), 2U);
  EXPECT_EQ(board[0].Text("guildName"), "Squad 5");
}

TEST(Squads, GiveAndTakeOnceASeason) {
  Meeting meeting;
  Member ann = meeting.Come("Ann");
  meeting.Found({&ann});
  auto invest = [&](int64_t amount) {
    return ann.Do("investVirtualCurrency", {{"currencyType", "capital"}, {"amount", amount}});
  };
  // The limit is 20'000 for a season. Refused amounts must not count towards it, or the full sum
  // two lines on would fail.
  EXPECT_EQ(invest(20'001), kRefused);
  EXPECT_EQ(invest(-5), kRefused);
  EXPECT_EQ(invest(20'000), kDone);
  EXPECT_EQ(invest(20'000), kRefused);
  EXPECT_EQ(ann.Do("activateGuildBasedWorker"), kDone);
  EXPECT_EQ(ann.Do("activateGuildBasedWorker"), kRefused);
  // Just the one accepted investment has been paid, 500'000 - 20'000; neither the worker nor the
  // refused attempts cost anything.
  EXPECT_EQ(ann.Balance("ch"), 480'000);
  EXPECT_EQ(ann.Settings().Get<int64_t>("capital"), 20'000);
  // In the next season both the investment and its limit start afresh, while the player's
  // statistics go on adding up: 20'000 twice is 40'000.
  meeting.now += 15 * kDay;
  EXPECT_EQ(invest(20'000), kDone);
  EXPECT_EQ(ann.Call("guild/getPlayerStats", {{"playerCode", ann.code}})
                .Object("playerStats")
                .Get<int64_t>("investedCapital"),
            40'000);
}

TEST(Squads, AClockThatWasAheadLengthensNoSeason) {
  Meeting meeting;
  Member ann = meeting.Come("Ann");
  meeting.Found({&ann});
  meeting.now += 100 * kDay;
  // Uses up the worker in a season that lies in the future. Once the clock is right again, that
  // use must not block him in the seasons that really come.
  EXPECT_EQ(ann.Do("activateGuildBasedWorker"), kDone);
  meeting.now -= 100 * kDay;
  const JSONObject season = ann.Guild().Object("seasonInfo").Object("currentSeason");
  // The season dated by the wrong clock would begin long after `now`. It has to be replaced by one
  // that contains the present moment.
  EXPECT_LE(season.Get<int64_t>("startTime"), meeting.now);
  EXPECT_GT(season.Get<int64_t>("endTime"), meeting.now);
  meeting.now += 15 * kDay;
  EXPECT_EQ(ann.Do("activateGuildBasedWorker"), kDone);
}

TEST(Squads, WhatIsSaidAfterAClockThatWasAheadHasItsTime) {
  Meeting meeting;
  Member ann = meeting.Come("Ann");
  const std::string chat = "guilds/" + meeting.Found({&ann}) + "/messages";
  meeting.now += 30 * kDay;
  ann.Do("sendChatMessageToGuild", {{"message", "ahead"}});
  // Leaves the clock one day after the start but 29 days before the first message, which now seems
  // to come from the future.
  meeting.now -= 29 * kDay;
  ann.Do("sendChatMessageToGuild", {{"message", "right"}});
  const JSONObject messages = meeting.backend->Tree().Read(ann.code, chat).As<JSONObject>();
  std::vector<std::string> ids = messages.Names();
  std::ranges::sort(ids);
  Texts said;
  for (const std::string& id : ids) {
    // The early message is brought back to the present, and the new one is sent at the same
    // moment. With equal times only the ids can keep the order, hence the sorting above.
    EXPECT_EQ(messages.Object(id).Get<int64_t>("timestamp"), meeting.now);
    said.push_back(messages.Object(id).Text("message"));
  }
  EXPECT_EQ(said, (Texts{"ahead", "right"}));
}

// An owner who never comes back would keep his squad from everything that only he may do.
TEST(Squads, FindANewOwnerForOneWhoStaysAway) {
  Meeting meeting;
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob"), officer = meeting.Come("Eve");
  meeting.Found({&ann, &bob, &officer});
  ann.Do("promoteGuildMember", {{"promotedMemberPlayerCode", officer.code}});
  meeting.now += 31 * kDay;
  bob.Do("checkAndUpdateGuildSeasonInfo");
  // The first check after a month without the owner only announces the change and sets a term of
  // seven days. Nobody's rank changes yet, so Ann has time to return.
  EXPECT_EQ(bob.Guild().Object("demotionInfo").Get<int64_t>("time"), meeting.now + 7 * kDay);
  EXPECT_EQ(bob.Role(), "member");
  meeting.now += 8 * kDay;
  bob.Do("checkAndUpdateGuildSeasonInfo");
  // Bob gets the squad although Eve ranks above him, because he is the one who has been active.
  // Ann isn't thrown out, but becomes an inviter.
  EXPECT_EQ(bob.Role(), "owner");
  EXPECT_EQ(ann.Role(), "inviter");
  EXPECT_EQ(officer.Role(), "inviter") << "he is away too";
}

TEST(Squads, SurviveARestart) {
  // Declared before the meeting and therefore destroyed after it, so the files are still there
  // while the backend closes.
  Folder folder;
  Meeting meeting(folder.path);
  Member ann = meeting.Come("Ann"), bob = meeting.Come("Bob");
  const std::string id = meeting.Found({&ann, &bob});
  for (int i = 0; i < 12; ++i) bob.Do("sendChatMessageToGuild", {{"message", std::to_string(i)}});
  // Goes through meeting.backend at each call, so it also works with the backend that is there
  // after the restart.
  auto state = [&] { return meeting.backend->Tree().Read(ann.code, "guilds/" + id).ToText(); };
  const JSONValue guild = meeting.backend->Tree().Read(ann.code, "guilds/" + id);
  meeting.Restart();
  // Compares the whole squad, the twelve messages included, not just its settings.
  EXPECT_EQ(meeting.backend->Tree().Read(ann.code, "guilds/" + id), guild);
  bob.Do("sendChatMessageToGuild", {{"message", "after it"}});
  EXPECT_NE(state().find("after it"), std::string::npos);

  ann.Do("disbandGuild");
  Database stored(folder.path / "backend.db", Database::Kind::Beside);
  // Looks into the file itself, since a squad could be gone from the tree and still be stored.
  // Rows whose body is NULL hold no content and don't count. An empty result means that no row was
  // found.
  Database::Statement left(stored,
                           "SELECT kind FROM documents WHERE body IS NOT NULL AND "
                           "(kind LIKE 'squad%' OR kind IN ('chat', 'message'))");
  EXPECT_EQ(left(), Texts()) << "whoever is dissolved leaves nothing";
}

// ---- Alone at home

TEST(Company, GreetsTalksAndFindsTime) {
  Home home;
  // Passes the backend's own changes on to the tree, so what is read from it below is up to date.
  // The lambda refers to `home`, which must not be moved or destroyed while the backend can call
  // it.
  home.backend->TellChanges([&home](const auto& changes) { home.backend->Tree().Publish(changes); });
  Member ann{{In(*home.backend)}};
  ann.Login();
  // Filled in by hand from the login's answer, because the tree needs the code to know who is
  // reading.
  ann.code = ann.login.Object("player").Text("playerCode");
  std::vector<JSONObject> guilds = ann.Call("guild/getGuilds").Objects("guilds");
  ASSERT_GE(guilds.size(), 5U);
  JSONObject search{{"keyword", ""}, {"region", "germany"}};  // as flags are called
  EXPECT_EQ(ann.Call("guild/searchGuilds", search).Objects("guilds").size(), 1U);
  const std::string id = guilds[0].Object("settings").Text("guildId");
  // After 60 days away the company must still look alive: the leader's last visit has to lie
  // within the last day.
  home.now += 60 * kDay;
  ASSERT_EQ(ann.Do("joinGuild", {{"guildId", id}}), kDone);
  const std::string leader = "players/" + ann.Guild().Object("members").Names()[0] + "/onlineStatus";
  const auto status = home.backend->Tree().Read(ann.code, leader).As<JSONObject>();
  EXPECT_GE(status.Get<int64_t>("lastOnline"), home.now - kDay);
  ann.Do("joinGuildEventGroup", {{"groupId", ""}});
  std::string heard;
  // An hour in steps of two seconds, 1800 calls in all. The changes that KeepCompany returns are
  // gathered as text, so it doesn't matter at which step somebody speaks.
  for (int second = 0; second < 3600; second += 2) {
    home.now += 2000;
    for (const Change& change : home.backend->KeepCompany())
      heard += change.path + change.value.ToText() + "\n";
  }
  EXPECT_NE(heard.find("guilds/" + id + "/messages"), std::string::npos);
  JSONObject groups = ann.Guild().Object("eventGroups");
  // The player joined alone, so the second member must have come from the company during that
  // hour.
  EXPECT_EQ(groups.Object(groups.Names()[0]).Get<Texts>("groupMembers").size(), 2U);

  // Twice the time after which a squad of real players begins to replace its owner. The company's
  // leader must not be treated as missing.
  home.now += 60 * kDay;
  ann.Do("checkAndUpdateGuildSeasonInfo");
  EXPECT_FALSE(ann.Guild().Has("demotionInfo")) << "nobody has left while the player was away";
}

}  // namespace
}  // namespace server
