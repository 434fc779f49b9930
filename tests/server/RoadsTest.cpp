/*
 * Follows players along the roads of rewards that open with sold houses. The first two tests use a
 * changed copy of the content whose cards are known, and the others use the default tables. To
 * reach a certain point quickly, most tests write the counts into the account with
 * debug/patchAccount, which needs a Home in debug mode. They then collect or log in, and compare
 * the balance or account with the one before.
 */
#include <gtest/gtest.h>

#include "engine/storage/Files.h"
#include "server/core/Days.h"
#include "tests/server/Program.h"

namespace server {
namespace {

using engine::JSONObject;

// A road with a card for everything that can be given.
constexpr const char* kCards = R"([
  {"type": "currency", "subType": "hearts", "details": {"amount": 10}},
  {"type": "currency", "subType": "capital", "details": {"amount": 500}},
  {"type": "currency", "subType": "elbowgrease", "details": {"amount": 50}},
  {"type": "feature", "subType": "moneyTrees"},
  {"type": "skill", "subType": "TIL02"},
  {"type": "prop", "subType": "", "details": {"propId": "bench"}},
  {"type": "color", "subType": ""},
  {"type": "lootbox", "subType": "allLootbox"},
  {"type": "ticket", "subType": "ticket", "details": {"amount": 3}},
  {"type": "worker", "subType": "", "details": {"amount": 1}},
  {"type": "booster", "subType": "", "details": {"rarity": "rare"}, "extraRewards": [
    {"type": "currency", "subType": "hearts", "details": {"amount": 5}}]},
  {"type": "city", "subType": "kansas_city"}
])";

// The designers' tables, with that road in the first city, and one premium card behind houses without any.
void WriteContent(const std::filesystem::path& folder) {
  const std::filesystem::path source = Settings().content, tables = folder / "backend" / "title-data.json";
  std::filesystem::create_directories(folder);
  // The lists stay as they are, so a link is enough. The backend folder is copied, since two of
  // its tables are rewritten below and the originals must stay untouched.
  std::filesystem::create_directory_symlink(source / "lists", folder / "lists");
  std::filesystem::copy(source / "backend", folder / "backend", std::filesystem::copy_options::recursive);
  JSONObject data = JSONObject::Parse(*engine::Files::Read(tables));
  // kCards is a bare array, so it is wrapped as {"cards": [...]} to be parsed as an object. The
  // doubled braces in the pattern print as single ones.
  std::vector<JSONObject> cards =
      JSONObject::Parse(fmt::format(R"({{"cards": {}}})", kCards)).Objects("cards");
  for (JSONObject card : cards) card.Set("amountToUnlock", 1);
  data.Object("CityUnlockProgression").Set("waco", cards);
  engine::Files::Write(tables, data.ToText());

  const std::filesystem::path houseRoad = folder / "backend" / "house-road.json";
  data = JSONObject::Parse(*engine::Files::Read(houseRoad));
  // Of the first season only the second reward gets this premium card, worth 7 hearts.
  data.Objects("seasons")[0].Objects("rewards")[1].Set(
      "premiumReward",
      JSONObject{{"type", "currency"}, {"subType", "hearts"}, {"details", JSONObject{{"amount", 7}}}});
  engine::Files::Write(houseRoad, data.ToText());
}

TEST(Roads, GiveEverythingOnceAndForGood) {
  Folder folder;
  WriteContent(folder.path / "content");
  // Built in place behind a pointer, so that it can be torn down and started again on the same
  // data.
  auto home = std::make_unique<Home>(false, folder.path / "data", folder.path / "content");
  Player ann = home->NewPlayer();
  // A picture of what the player owns: his data as text and three balances. The session id and the
  // road's own counts are taken out, so that a change in the text comes from a reward and not from
  // logging in or counting the card.
  auto account = [&ann] {
    JSONObject data = ann.Login().Object("player").Object("userData");
    data.Object("profile").Remove("uniqueSessionId");
    data.Remove("cityUnlockProgression");
    return data.ToText() + std::to_string(ann.Balance("ht")) + " " + std::to_string(ann.Balance("ch")) + " " +
           std::to_string(ann.Balance("sw"));
  };
  auto collect = [&ann] {
    return ann.Call("reward/collectCityUnlockProgression", {{"city", "waco"}}).Object("returnReward");
  };
  ann.Call("purchaser/buyHouse", SomeHouse());
  EXPECT_EQ(collect().Count(), 0u) << "nothing is sold yet";
  // The house was bought above, and this one sale is enough to open all twelve cards.
  ann.Sell(1000);

  // One entry for each card, in the order of kCards. The empty one stands for the lootbox, whose
  // reward type isn't compared.
  for (const char* type : {"currency", "currency", "currency", "feature", "skill", "prop", "color", "",
                           "ticket", "worker", "booster", "city"}) {
    const std::string before = account();
    const JSONObject reward = collect();
    EXPECT_TRUE(!*type || reward.Text("rewardType") == type) << reward.ToText();
    // A right answer isn't enough: the account itself has to have changed.
    EXPECT_NE(account(), before) << reward.ToText();
  }
  const std::string all = account();
  // The thirteenth call finds no card left, gives no reward and leaves the account alone.
  EXPECT_EQ(collect().Count(), 0u);
  EXPECT_EQ(account(), all);

  const std::string id = ann.id, token = ann.token;
  // The old backend has to be gone before another opens the same folder. A plain assignment would
  // build the new one first.
  home.reset();
  home = std::make_unique<Home>(false, folder.path / "data", folder.path / "content");
  // The old transport points to the backend that is gone, so Ann gets a new one. She takes along
  // only her id and token, and account() logs her in with them.
  ann = {In(*home->backend), "dev-1", id, token};
  EXPECT_EQ(account(), all);
}

TEST(Roads, PremiumCardsDontWaitForHousesWithout) {
  Folder folder;
  WriteContent(folder.path / "content");
  Home home(true, folder.path / "data", folder.path / "content");
  Player ann = home.NewPlayer();
  // Two milestones are reached and none is noted as collected.
  const JSONObject counts{{"soldHouseCount", 4}, {"milestonesUnlocked", 2}};
  JSONObject road;
  // The name stands twice in the path: the inner houseProgressionRoad holds the cities, and the
  // patch puts it into the outer one.
  road.Object("houseProgressionRoad").Object("waco").Set("basicInfo", counts);
  ann.Call("debug/patchAccount",
           {{"token", home.settings.debugToken},
            {"patch", JSONObject{{"userData", JSONObject{{"houseProgressionRoad", road}}}}}});
  const int64_t hearts = ann.Balance("ht");
  // Two calls for two open milestones, of which only the second has a premium card from
  // WriteContent. Together they must bring 7 hearts, neither none nor 14.
  for (int i = 0; i < 2; ++i)
    ann.Call("reward/collectHouseProgressionRoadReward", {{"city", "waco"}, {"isPremium", true}});
  EXPECT_EQ(ann.Balance("ht"), hearts + 7);
}

TEST(Roads, NobodyMissesAFeatureThatHasMovedBehindHim) {
  Home home(true);
  Player ann = home.NewPlayer();
  JSONObject data;
  data.Object("cityUnlockProgression")
      .Object("waco")
      .Set("basicInfo",
           JSONObject{{"soldHouseCount", 2}, {"milestonesUnlocked", 3}, {"milestonesCollected", 3}});
  // The version only has to differ from the present one, to mark an account that began with
  // another order of cards.
  const JSONObject patch{{"userData", data}, {"server", JSONObject{{"startVersion", "an older one"}}}};
  ann.Call("debug/patchAccount", {{"token", home.settings.debugToken}, {"patch", patch}});
  // Nothing is collected here: all three milestones count as collected, and the login alone has to
  // bring the missing feature.
  const JSONObject features =
      ann.Login().Object("player").Object("userData").Object("profile").Object("featureUnlocks");
  EXPECT_TRUE(features.Get<bool>("moneyTrees"));
  // Only what lies behind him is made up for, so a feature further on stays closed.
  EXPECT_FALSE(features.Get<bool>("dailyGifts"));
}

TEST(Roads, BoughtContractorsStayAnAdvantage) {
  Home home(true);
  Player ann = home.NewPlayer();
  // Three milestones are reached and two collected, so a single card waits.
  const JSONObject counts{{"soldHouseCount", 3}, {"milestonesUnlocked", 3}, {"milestonesCollected", 2}};
  JSONObject data;
  data.Object("cityUnlockProgression").Object("kansas_city").Set("basicInfo", counts);
  data.Object("profile").Set("houseLvl", 1);
  data.Object("houseData").Set("numberOfWorkers", "3");
  ann.Call("debug/patchAccount",
           {{"token", home.settings.debugToken}, {"patch", JSONObject{{"userData", data}}}});
  ann.Call("reward/collectCityUnlockProgression", {{"city", "kansas_city"}});
  // The card adds one worker to the three he has. Setting the number to a fixed one would take
  // away what was bought.
  EXPECT_EQ(ann.Login().Object("player").Object("userData").Object("houseData").Get<int>("numberOfWorkers"),
            4);
}

// Who has furnished much before the new skills open gets the styles that he has earned.
TEST(Roads, OpeningLaterSkillsCountsWhatWasLearnedBefore) {
  Home home(true);
  Player ann = home.NewPlayer();
  JSONObject skills;
  // Level 3 is set before the later skills exist in the account, so unlocking them has to look
  // back at it.
  skills.Object("STG00").Object("globalInfo").Set("currentLevel", 3);
  ann.Call("debug/patchAccount", {{"token", home.settings.debugToken},
                                  {"patch", JSONObject{{"userData", JSONObject{{"skillTree", skills}}}}}});
  ann.Call("debug/unlockFeatures", {{"token", home.settings.debugToken}});
  const JSONObject after = ann.Login().Object("player").Object("userData").Object("skillTree");
  // The level reached opens SCO03 but not yet PAM03, so the unlocking must not simply grant
  // everything.
  EXPECT_TRUE(after.Has("SCO03"));
  EXPECT_FALSE(after.Has("PAM03"));
}

TEST(Roads, SeasonsFollowEachOtherAndPayWhatWaits) {
  Home home(true);
  Player ann = home.NewPlayer();
  // Logs in each time, so it sees the season as the server has it at the present clock.
  auto season = [&ann] {
    return ann.Login()
        .Object("player")
        .Object("userData")
        .Object("houseProgressionRoad")
        .Object("generalInfo");
  };
  const JSONObject first = season();
  EXPECT_GT(first.Get<int64_t>("endTime"), home.now);
  // A day is well within the season, which must neither change nor start anew with a login.
  home.now += kDay;
  EXPECT_EQ(season().ToText(), first.ToText());

  // One milestone is reached and not collected, and this is the reward that waits when the season
  // ends.
  const JSONObject counts{{"soldHouseCount", 3}, {"milestonesUnlocked", 1}};
  JSONObject road;
  road.Object("houseProgressionRoad").Object("waco").Set("basicInfo", counts);
  ann.Call("debug/patchAccount",
           {{"token", home.settings.debugToken},
            {"patch", JSONObject{{"userData", JSONObject{{"houseProgressionRoad", road}}}}}});
  // Read before the clock moves, so that the pay at the season's end can't already be in it.
  const int64_t hearts = ann.Balance("ht");
  // The end doesn't belong to the season: at exactly this millisecond it is already over.
  home.now = first.Get<int64_t>("endTime");
  const JSONObject answer = ann.Call("progressionRoad/updateHouseProgressionRoadSeason");
  EXPECT_TRUE(answer.Get<bool>("isSeasonEnded"));
  EXPECT_EQ(ann.Balance("ht"), hearts + 10) << "the first card was earned";
  EXPECT_NE(season().Text("seasonId"), first.Text("seasonId"));
  // A second call finds the new season running and reports no end.
  EXPECT_FALSE(ann.Call("progressionRoad/updateHouseProgressionRoadSeason").Get<bool>("isSeasonEnded"));
}

}  // namespace
}  // namespace server
