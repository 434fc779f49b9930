/*
 * Checks how records are read from JSON and written back, through ReadRecord and WriteRecord or
 * through the Parse functions of whole documents. Some tests send a record both ways and compare
 * the text. Others give missing, odd or old values and settle which of them fall back to a default
 * and which make the reading fail. One holds the server's checks against the game's reader, so
 * that the two can't drift apart unnoticed.
 */
#include <gtest/gtest.h>

#include "data/City.h"
#include "data/Events.h"
#include "data/HouseData.h"
#include "data/Lists.h"
#include "data/MetaData.h"
#include "data/MissionProgress.h"
#include "data/PricingTables.h"
#include "data/Profile.h"
#include "data/ProgressionTables.h"
#include "data/RoadProgress.h"
#include "data/SkillColor.h"
#include "data/SkillTreeRow.h"
#include "data/Template.h"
#include "server/account/Houses.h"

namespace casmora {
namespace {

JSONObject Parse(const std::string& text) {
  return JSONObject::Parse(text);
}

// Reads a record and writes it again: what the server sent comes back member for member.
template <typename T>
void ExpectSame(const std::string& text) {
  // As text is compared, the order of members and the form of each value count too: "5" in place
  // of 5 fails. The expected text must therefore be written without blanks, just as ToText gives
  // it.
  EXPECT_EQ(WriteRecord(ReadRecord<T>(Parse(text))).ToText(), text);
}

TEST(RecordsTest, ComeBackMemberForMember) {
  ExpectSame<Renovation>(R"({"r":1,"t":2,"s":0,"c":"d12|7"})");
  ExpectSame<Renovation>(R"({"r":1,"t":1,"s":3,"c":"20305|0","o":{"14|0":"14002|3"},"rt":"kitchen"})");
  // This record carries numbers and truth values as strings, "1.5" or "False", where Offer below
  // has them plain. Each record has to keep its own form.
  ExpectSame<RenovationInProgress>(
      R"({"neighborhood":"1","house":"13","room":"1","type":"2","set":"0","multiplier":"1.5","collection":"101",)"
      R"("overwrites":{},"roomType":"","numRenoAdsWatched":"0","deadLines":"1700000030000",)"
      R"("originalDeadline":"1700000030000","isRushed":"False","renovationTime":"30000","hadEvents":"27002",)"
      R"("exp":"360","playerCode":"ANN42XYZ"})");
  ExpectSame<Offer>(
      R"({"offerValue":83600,"familyID":12,"offerStartTime":1700000000000,"offerEndTime":1700000120000,)"
      R"("familySizeCharacteristics":1,"jobCharacteristics":2,"lifestyle1Characteristics":0,)"
      R"("lifestyle2Characteristics":3,"aestheticsCharacteristics":2,"score":[1,0.5],"offerBonus":0,)"
      R"("currentOfferState":0,"isReviewed":false,"iconCode":"","biddingWarStatus":0,"preBiddingWarIncCount":0})");
  // A slot without a house, marked by -1 for both coordinates, writes nothing else.
  ExpectSame<HouseDataInstance>(R"({"houseOwned":{"x":-1,"y":-1}})");
  ExpectSame<MissionProgress>(
      R"({"tier":"2","unclaimed":["TASK0000"],"linearCurrent":[],"linearDone":[],"dailyMission":{"deadline":"5",)"
      R"("rerollCount":1,"dailies":[{"id":"FLP00001","unclaimed":"True","completed":"False","citySelect":"-1",)"
      R"("target":"2","progress":"1","skill":""}]},"weeklyMissions":{"deadline":"0","rerollCount":0,"dailies":[]}})");
  ExpectSame<SkillTreeRow>(
      R"({"globalInfo":{"currentLevel":1,"expToNextLevel":500,"unlocked":true},"levelInfo":[{"color":[0,1],)"
      R"("newColors":[],"equipped":[{"color":0,"changeForFree":true}],"unlockedSlots":4,"seasonalColors":{}}],)"
      R"("roomInfo":{}})");
  ExpectSame<MetaDataPropRow>(
      R"({"ID":"bed","PropID":"1001","RenovationMaterialIDs":"a,b|c","ColorIDs":"","GroupIDs":"seat"})");
  ExpectSame<ProblemAreasScalingRow>(R"({"N":1,"T":"PAM01,TIL01","M":4,"I":3,"C":0.5,"P":"1.2,0.8"})");
  ExpectSame<ListVector2>(R"({"vector2List":[{"x":1,"y":2}]})");
  ExpectSame<City>(
      R"({"mapID":"waco","name":"Waco","level":1,"allowSnow":false,"isEvening":true,)"
      R"("neighborhoods":["waco_1"],"houses":[{"houseTemplateFileName":"House01","neighborhoodID":1}]})");
}

TEST(RecordsTest, AnOwnedHouseKeepsAllOfItself) {
  HouseDataInstance house;
  house.houseOwned = {1, 13};
  house.originalSeed = 4711;
  house.workers = {std::make_shared<RenovationInProgress>()};
  house.renovations.push_back(std::make_shared<Renovation>());
  house.renovations[0]->collection = 12;
  house.biddingWarCurrentStatus = HouseDataInstance::HouseBiddingWarStatus::AtWar;
  house.biddingWarTime = 99;
  JSONObject written = WriteRecord(house);
  // A time that nobody has set is still written, as the string 0.
  EXPECT_EQ(written.Text("lastOfferGenerateTimeString"), "0");
  EXPECT_EQ(WriteRecord(ReadRecord<HouseDataInstance>(written)).ToText(), written.ToText());
  // The time of a bidding war counts only together with its status. With the status gone, the
  // stored 99 comes back as 0 and the house is in PreWar again.
  written.Remove("biddingWarStatus");
  auto without = ReadRecord<HouseDataInstance>(written);
  EXPECT_EQ(without.biddingWarTime, 0u);
  EXPECT_EQ(without.biddingWarCurrentStatus, HouseDataInstance::HouseBiddingWarStatus::PreWar);
}

// What one partner sends stands in the other's game too.
TEST(RecordsTest, TheServerSharesNoHouseThatTheGameCantRead) {
  HouseDataInstance house;
  house.houseOwned = {1, 13};
  house.renovations = {std::make_shared<Renovation>()};
  house.workers = {std::make_shared<RenovationInProgress>()};
  house.offers = {std::make_shared<Offer>()};
  const JSONObject sent = WriteRecord(house);
  // Plays the server's part. It works on a copy, so that nothing these functions do to the
  // document stays for the next round, and a throw from one of them means that the house isn't
  // shared.
  auto isShared = [&sent] {
    try {
      const JSONObject copy = sent.Clone();
      server::Renovations(copy);
      server::Offers(copy);
      server::RequireReadable(copy);
      return true;
    } catch (const std::exception&) {
      return false;
    }
  };
  EXPECT_TRUE(isShared());
  // Each of these is changed member by member, while both checks below start from sent. The test
  // tells something only as long as a change to record shows in sent.
  for (JSONObject record : {sent.Object("offerSchedule"), sent.Objects("renovations")[0],
                            sent.Objects("workers")[0], sent.Objects("offers")[0]}) {
    for (const std::string& name : record.Names()) {
      const auto good = record.Get<JSONValue>(name);
      // Nothing, an empty string, a word, a number after a blank, a negative one, one beyond 64
      // bits, and an object where a plain value is expected.
      for (const char* wrong : {"null", "\"\"", "\"word\"", "\" 5\"", "-1", "1e30", "{\"a\":[1]}"}) {
        record.Set(name, JSONValue::Parse(wrong));
        const bool isRead = TryReadRecord<HouseDataInstance>(sent.Clone()).has_value();
        // Fails only if the server shares what the game can't read. The server may well refuse
        // more than the game would.
        EXPECT_TRUE(isRead || !isShared()) << name << ": " << wrong;
      }
      // Put back before the next name, so that just one member is wrong at a time.
      record.Set(name, good);
    }
  }
}

TEST(RecordsTest, HousesReadWholeOrNotAtAll) {
  auto houses = HouseData::Parse(R"({"houses":[{"houseOwned":{"x":-1,"y":-1}}],"numberOfWorkers":"2"})");
  ASSERT_TRUE(houses);
  // The house itself lists no workers; Parse gives it as many places as numberOfWorkers says, even
  // when that is a string.
  EXPECT_EQ(houses->Houses()[0]->workers.size(), 2u);
  EXPECT_TRUE(houses->Houses()[0]->IsEmptySlot());
  // One renovation or offer that can't be read is enough to lose the whole document, so the caller
  // gets no list with gaps.
  EXPECT_FALSE(HouseData::Parse(R"({"houses":[{"houseOwned":{"x":1,"y":2},"renovations":[{"c":"d"}]}]})"));
  EXPECT_FALSE(HouseData::Parse(R"({"houses":[{"houseOwned":{"x":1,"y":2},"offers":[{"offerValue":5}]}]})"));
  EXPECT_FALSE(HouseData::Parse("no JSON"));
}

TEST(RecordsTest, OddValues) {
  struct Case {
    const char* collections;
    bool renovated;
    int now, before;
  };
  // A d in front means not yet renovated, while another letter, as in x12, is skipped. The number
  // before the bar is the present collection and the one behind it the original: "x12|7" gives 12
  // and 7. Without a bar the original is 0.
  for (const Case& c : {Case{"x12|7", true, 12, 7}, Case{"12", true, 12, 0}, Case{"d0|0", false, 0, 0}}) {
    JSONObject object;
    object.Set("c", c.collections);
    auto renovation = ReadRecord<Renovation>(object);
    EXPECT_EQ(renovation.renovated, c.renovated) << c.collections;
    EXPECT_EQ(renovation.collection, c.now) << c.collections;
    EXPECT_EQ(renovation.originalCollection, c.before) << c.collections;
  }
  // "soon" is no number, so the deadline is taken from originalDeadline; the x before the 5 is
  // skipped.
  auto job = ReadRecord<RenovationInProgress>(
      Parse(R"({"deadLines":"soon","originalDeadline":5000,"collection":"x5"})"));
  EXPECT_EQ(job.deadline, 5000u);
  EXPECT_EQ(job.collection, 5);

  // The key joins size, class and furniture: X-Large loses its hyphen and BDR_Bed becomes lower
  // case. The unreadable number in CC doesn't make the row fail.
  EXPECT_EQ(ReadRecord<RCToBCRow>(Parse(R"({"S":"X-Large","RC":"Staging","M":"BDR_Bed","CC":"much"})")).Key(),
            "XLargeStagingbdr_bed");
  EXPECT_THROW(ReadRecord<RCToBCRow>(Parse(R"({"S":"Tiny"})")), std::exception);
  // Members such as J0 and J1 are gathered under their own names, and their numbers may be plain
  // or strings.
  EXPECT_EQ(ReadRecord<AppraiseBudgetMultiplierRow>(Parse(R"({"RC":"Tier1","L":2,"J0":1.5,"J1":"1.2"})"))
                .multipliers,
            (Multipliers{{"J0", 1.5f}, {"J1", 1.2f}}));
  // The 5 stands inside basicInfo and isn't taken from there, so the field stays 0.
  EXPECT_EQ(ReadRecord<CityUnlockProgressionUserTierInfo>(
                Parse(R"({"basicInfo":{"soldHouseCount":3,"premiumMilestonesCollected":5}})"))
                .premiumMilestonesCollected,
            0);
  // The amount is found within details. A premium reward that names only its type has the amount
  // 1, and an empty one counts as no reward.
  auto road = ReadRecord<ProgressionRoadReward>(Parse(
      R"({"type":"currency","details":{"amount":5},"amountToUnlock":2,"premiumReward":{"type":"prop"}})"));
  EXPECT_EQ(road.amount, 5);
  ASSERT_TRUE(road.premiumReward);
  EXPECT_EQ(road.premiumReward->amount, 1);
  EXPECT_FALSE(ReadRecord<ProgressionRoadReward>(Parse(R"({"premiumReward":{}})")).premiumReward);
}

TEST(RecordsTest, ProfileDefaultsAndOldForms) {
  // A missing member doesn't always mean false: these two are true unless the document says
  // otherwise.
  Profile empty = *Profile::Parse("{}");
  EXPECT_TRUE(empty.houseProgressionRoadTutorial);
  EXPECT_TRUE(empty.ravurerRushAvailable) << "without a deadline it is there";
  // Older forms still read: true becomes the count 1. Names of announcements must match in case,
  // so London gives none. A reward with a bad amount is dropped without losing the profile.
  Profile old = *Profile::Parse(
      R"({"stagingMixMatchTutorial":true,"ravurerRushDeadline":9,"customerSupport":{"reward":[{"amount":"much"}]},)"
      R"("announcements":[{"type":"london","completed":true},{"type":"London"}],"featureUnlocks":{"moneyTrees":true}})");
  EXPECT_EQ(old.stagingMixMatchTutorial, 1);
  EXPECT_FALSE(old.ravurerRushAvailable);
  EXPECT_TRUE(old.customerSupportGift.rewards.empty());
  EXPECT_EQ(old.announcements[0].type, Announcement::Type::london);
  EXPECT_EQ(old.announcements[1].type, Announcement::Type::none);
  EXPECT_TRUE(old.featureUnlocks.at("moneyTrees"));
  // A bad house level, unlike a bad reward, makes the whole profile unreadable.
  EXPECT_FALSE(Profile::Parse(R"({"houseLvl":"high"})"));
}

TEST(RecordsTest, NewColoursAreThoseThatThePlayerStillHas) {
  std::map<std::string, SkillTreeRow> skills;
  skills["PAM01"].skillTreeLevelInfo.resize(2);
  // The list counts from 0 and SkillColor counts levels from 1, so this is colour 3 at level 2. Of
  // the three entries below only (2, 3) stays: colour 4 isn't owned at level 2, and there is no
  // level 3.
  skills["PAM01"].skillTreeLevelInfo[1].color = {3};
  NewSkillColorData::Owned owned{skills, {}};
  auto entry = [](int level, int color) {
    return WriteRecord(SkillColor::OfLevel("PAM01", level, color)).ToText();
  };
  std::string stored = "{\"newSkillColors\":[" + entry(2, 3) + "," + entry(2, 4) + "," + entry(3, 3) + "]}";
  auto colors = NewSkillColorData::Parse(stored, owned);
  ASSERT_EQ(colors.NewSkillColors().size(), 1u);
  EXPECT_EQ(colors.NewSkillColors()[0]->ToString(), "PAM01002003");
  // Without values the skill is empty and both numbers are -1, each written with three digits
  // after the sign.
  EXPECT_EQ(SkillColor().ToString(), "-001-001");
}

TEST(RecordsTest, BoardsKnowThePlayer) {
  // The boards look for this player while they are read, so the id has to be known before.
  GameQueries::Get().playerId = [] { return std::string("P2"); };
  auto friends = ReadRecord<FriendLeaderboard>(
      Parse(R"({"friends":[{"playerId":"P1","overallClout":5},{"playerId":"P2","overallClout":9},)"
            R"({"playerId":"P3","overallClout":9}]})"));
  // No profits are given, so all three are equal and P2 stays second, at index 1. By clout P2 and
  // P3 both have 9 and P2 comes first, as in the list, at index 0.
  EXPECT_EQ(friends.profitLeaderboardPlayerIndex, 1);
  EXPECT_EQ(friends.cloutLeaderboardPlayerIndex, 0);
  auto reward = ReadRecord<EventReward>(
      Parse(R"({"collectibleReward":{"hearts":"5","capital":"0","elbowgrease":"0","powerUps":[{},{}]}})"));
  EXPECT_EQ(reward.collectibleReward.numRewards, 5);
  GameQueries::Get() = GameQueries();
}

}  // namespace
}  // namespace casmora
