/*
 * Checks the sums a guild may invest, the names and ranks of leagues, and the building shown for a
 * landmark's level, each against small tables of cases. The first two call static functions and
 * need no scene; the landmark switches real objects on and off and so runs in the UI fixture.
 */
#include "squads/GuildLandmarkScript.h"
#include "squads/Squad.h"
#include "squadui/GuildInvestUIScript.h"
#include "squadui/GuildLeaderboardUIScript.h"
#include "tests/engine/ui/UITest.h"

namespace casmora {
namespace {

using GuildLeague = Squad::GuildLeague;

TEST(GuildInvest, OffersWhatSuitsThePlayersCapital) {
  const GuildCapitalInvestmentData table{200'000, {{1000, {0.1f}}, {500'000, {0.1f, 0.25f, 0.5f}}}};
  // At 500'000 the shares 0.1, 0.25 and 0.5 give 50'000, 125'000 and 250'000, and the last is cut
  // to the limit of 200'000. At 1'000'000 two shares are cut to the same limit, which is offered
  // once. 499'999 gives 49'999, rounded down. The last capital does not fit into 32 bits.
  const struct {
    int64_t capital;
    std::vector<int64_t> amounts;
  } cases[] = {{999, {}},
               {1000, {100}},
               {499'999, {49'999}},
               {500'000, {50'000, 125'000, 200'000}},
               {1'000'000, {100'000, 200'000}},
               {90'000'000'000, {200'000}}};
  for (const auto& [capital, amounts] : cases)
    EXPECT_EQ(GuildInvestUIScript::AmountsFor(table, capital), amounts) << capital;
}

TEST(GuildLeagues, AreCalledAndColouredByTheirRank) {
  EXPECT_EQ(GuildLeagueLegendTabScript::GetLeagueSplitText(GuildLeague::allStar1).numeral, "I");
  EXPECT_EQ(GuildLeagueLegendTabScript::GetLeagueSplitText(GuildLeague::champions).numeral, "");
  EXPECT_EQ(GuildLeagueLegendTabScript::BaseOf(GuildLeague::major2), GuildLeague::major);
  // Gives the place of the blank nearest the middle, or -1 without one. In "A B C" the blanks at 1
  // and 3 are equally far from the middle letter, and the later one is taken.
  for (const auto& [text, blank] : {std::pair("CHAMPIONS", -1), {"MAJOR LEAGUE", 5}, {"A B C", 3}})
    EXPECT_EQ(GuildLeagueLegendTabScript::GetMiddleSpaceIndex(text), blank) << text;
  // 3, 10 and 50 are the last ranks of their leagues. A rank of -1 lands in the lowest league,
  // just like 51.
  for (const auto& [rank, league] : {std::pair(-1, GuildLeague::minor),
                                     {1, GuildLeague::champions},
                                     {3, GuildLeague::champions},
                                     {10, GuildLeague::allStar},
                                     {50, GuildLeague::major},
                                     {51, GuildLeague::minor}})
    EXPECT_EQ(GuildGlobalLeaderboardTabScript::GetRankingEquivalentLeague(rank), league) << rank;
}

class GuildLandmarkTest : public UITest {};

TEST_F(GuildLandmarkTest, GrowsWithTheSquad) {
  auto* script = Object::Create("Landmark")->Add<GuildLandmarkScript>();
  Object *small = Object::Create("Small"), *large = Object::Create("Large"),
         *hidden = Object::Create("Hidden");
  script->levelBuildings = {small, large, hidden};
  // There are three buildings but two thresholds, so the third is not shown at any level here.
  // Level 2 keeps the small one, because the large one needs 3.
  script->levelThresholds = {1, 3};
  const std::pair<int, Object*> cases[] = {{0, nullptr}, {1, small}, {2, small}, {3, large}, {9, large}};
  for (const auto& [level, shown] : cases) {
    // Below the first threshold the answer is null and no building is active. As the levels rise
    // on the same script, the building shown before has to be switched off.
    EXPECT_EQ(script->SetLandmarkLevel(level), shown) << level;
    for (Object* building : {small, large, hidden})
      EXPECT_EQ(building->IsActiveSelf(), building == shown) << level;
  }
}

}  // namespace
}  // namespace casmora
