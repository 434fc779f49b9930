/*
 * Checks how a reward from the title data is put into words and pictures. One test reads small
 * JSON rewards and compares the three texts made of each; the other walks the rewards of both
 * kinds of roads in the loaded tables.
 */
#include "progression/RewardDescription.h"

#include "core/The.h"
#include "hub/TitleTables.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

using RewardDescriptionTest = CityTest;

TEST_F(RewardDescriptionTest, NamesWhatIsGiven) {
  struct Case {
    const char *reward, *label, *amount, *text;
  };
  // The text repeats the amount for currency and tickets and the label for the rest, even for a
  // booster with amount 3. A rarity takes the place of the amount in capitals, and unknown names
  // still yield a label.
  const Case cases[] = {
      {R"({"type":"currency","subType":"hearts","details":{"amount":1500}})", "Hearts", "1,500", "1,500"},
      {R"({"type":"ticket","details":{"amount":2}})", "QUICK FIX", "2", "2"},
      {R"({"type":"color"})", "SWATCH CRATE", "", "SWATCH CRATE"},
      {R"({"type":"booster","subType":"cloutPowerUps","details":{"rarity":"common"}})", "Spotlight", "COMMON",
       "Spotlight"},
      {R"({"type":"booster","subType":"?","details":{"amount":3}})", "BOOSTER", "3", "BOOSTER"},
      {R"({"type":"prop","details":{"propId":"Unknown"}})", "unknown", "", "unknown"},
  };
  for (const Case& c : cases) {
    RewardText text = GetRewardText(ReadRecord<RewardTitleData>(JSONObject::Parse(c.reward)));
    EXPECT_EQ(text.typeLabel, c.label) << c.reward;
    EXPECT_EQ(text.amountLabel, c.amount) << c.reward;
    EXPECT_EQ(text.text, c.text) << c.reward;
  }
}

TEST_F(RewardDescriptionTest, AllRoadsGiveWhatHasAPictureAndAName) {
  auto check = [](const auto& roads) {
    // An empty table would pass the loops below without checking anything.
    EXPECT_FALSE(roads.empty());
    for (const auto& [city, road] : roads) {
      for (const ProgressionRoadReward& reward : road.rewards) {
        EXPECT_TRUE(GetRewardIcon(reward)) << city << ": " << reward.type << " " << reward.subType;
        // A label equal to the raw subType means that no proper name was found.
        EXPECT_NE(GetRewardText(reward).typeLabel, reward.subType) << city;
      }
    }
  };
  check(The<TitleTables>().houseProgressionRoadGeneralInfo);
  check(The<TitleTables>().cityUnlockProgressionGeneralInfo);
}

}  // namespace
}  // namespace casmora
