/*
 * Covers voting on other players' houses and the rewards that it pays. The first test only parses
 * camera poses; the others run in a city with a server, change the account or the pair of houses,
 * and then use the screen or the managers as a player would. As answers come later, results are
 * awaited with Until before they are compared.
 */
#include "backend/operations/UserData.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ReputationManager.h"
#include "showcase/HouseViews.h"
#include "showcase/VotingManager.h"
#include "showcase/ui/VotingSetRewardFanfare.h"
#include "showcase/ui/VotingUIScript.h"
#include "tests/game/world/City.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

TEST(HouseViews, PosesOfOthersAreInSaneBounds) {
  HouseDataInstance house;
  // Each number is brought into its range: x from 1e30 to 1000, the angle from -9000 to -360, the
  // field of view from 1 to 3. The missing z becomes 0. The second pose has no usable position,
  // and the views don't count as complete.
  house.houseVotingCameraData = {
      {"EXTERIOR",
       JSONObject::Parse(R"({"position":{"x":1e30,"y":5},"rotation":{"y":-9000},"fieldOfView":1})")},
      {"room", JSONObject::Parse(R"({"position":"?"})")}};
  const auto pose = HouseViews::Find(house, HouseCameraType::Exterior);
  ASSERT_TRUE(pose);
  EXPECT_EQ(pose->position, Vector3(1000, 5, 0));
  EXPECT_EQ(pose->rotation.y, -360);
  EXPECT_EQ(pose->fieldOfView, 3);
  EXPECT_FALSE(HouseViews::AreComplete(house));
}

class VotingTest : public CityTest {
 protected:
  VotingManager& Votes() { return The<VotingManager>(); }
  VotingUIScript* Screen() { return Hud::GetPopup<VotingUIScript>("UI/Voting"); }
  Button& VoteButton(size_t column) { return *Screen()->columns[column]->VoteButton; }
};

TEST_F(VotingTest, HousesThatTheGameDoesNotKnowCanStillBeVotedOn) {
  SkipGreetings();
  CloudStorageDataManager::CallDebugFunction("unlockFeatures", JSONObject());
  ASSERT_TRUE(Until([this] { return Votes().GetCurrentHousesToVote() != nullptr; }));
  auto& pair = Votes().votingHouses[0];
  // One house gets a collection and the other a template that the game has no content for; the
  // screen must still become ready for a vote.
  for (const RenovationPtr& renovation : pair[0].houseData->renovations) renovation->collection = 990'000;
  pair[1].houseData->houseTemplate = "HouseOfTomorrow";

  Hud::GoToVoteHouse(false);
  ASSERT_TRUE(Until([this] { return Screen()->IsActiveAndEnabled() && VoteButton(0).IsInteractable(); }, 30));
  VoteButton(1).Click();
  VoteButton(0).Click();  // clumsy fingers
  ASSERT_TRUE(Until([this] { return Votes().currentVotingHouseIndex == 1; }));
  // The condition is never true, so this just lets time pass. A second vote from the other button
  // would have moved the index to 2 by then.
  Until([] { return false; }, 3);
  EXPECT_EQ(Votes().currentVotingHouseIndex, 1u);
  // Either house may be the right answer, so 0 and 1 are both fine, but two counted votes are not.
  EXPECT_LE(Votes().correctVotesInSet, 1);

  Screen()->resultContinueButton->Click();
  EXPECT_TRUE(Until([this] { return VoteButton(0).IsInteractable(); }, 30));
}

TEST_F(VotingTest, ANewDayTakesNothingAwayFromWhoLooksAtHisReward) {
  auto* fanfare = Hud::GetPopup<VotingSetRewardFanfare>("UI/VotingSetRewardFanfare");
  const JSONObject grease = JSONObject::Parse(
      R"({"rewardType": "currency", "rewardSubType": "elbowgrease", "userVirtualCurrency": 70})");
  // The amounts in the reward are new totals, not additions, and the larger number wins. With 0
  // paid, sweat goes from 60 to 70 and reputation from 40 to 50; with 30 paid in between, 90 and
  // 70 stay as they are.
  for (const int paid : {0, 30}) {  // at midnight
    Balances::Set(Currency::Sweat, 60 + paid);
    The<ReputationManager>().SetCurrentReputation(40 + paid);
    fanfare->Setup(3, {{"elbowGreaseReward", grease.Clone()}, {"reputationPoints", 50}});
    fanfare->Take();
    EXPECT_EQ(Balances::Sweat(), std::max(70, 60 + paid));
    EXPECT_EQ(The<ReputationManager>().CurrentReputation(), std::max(50, 40 + paid));
  }
}

// In the list of goals too, where the day's votes are paid as at the polling place.
TEST_F(VotingTest, GoalsOfTheDayPayCloutAtOnce) {
  using enum PersistentDailyMission::ID;
  const JSONObject patch = JSONObject::Parse(R"({"userData": {
      "voteData": {"dailyVoteSetsCount": 5, "dailyVoteSetsRewardCollected": false, "totalReputationPoints": 40},
      "missionProgress": {"persistentDailyMissions": {"persistentDailies": [
        {"id": "DLY00004", "unclaimed": true, "rewardType": "reputationPoints", "rewardAmount": 10},
        {"id": "DLY00005", "unclaimed": true, "rewardType": "reputationPoints", "rewardAmount": 20}]}}}})");
  CloudStorageDataManager::CallDebugFunction("patchAccount", {{"patch", patch}});
  The<MissionManager>().missionProgress.dailyMission.deadline = 0;  // then the server tells of today
  The<MissionManager>().SaveMissionProgressToCloud();
  const auto& goals = The<PersistentDailyMissionManager>().persistentDailyMissions;
  ASSERT_TRUE(Until([&] { return goals.contains(DLY00005) && goals.at(DLY00005).unclaimed; }));

  int64_t clout = 40;
  // The first goal brings its own 10 and another 25 for the day's vote sets, so reputation goes
  // from 40 to 75; the second adds 20 and makes it 95.
  for (const auto& [goal, pays] : {std::pair{DLY00004, 10 + 25}, {DLY00005, 20}}) {
    The<MissionManager>().DoClaimPersistentDailyMission(goal);
    clout += pays;
    EXPECT_TRUE(Until([&] { return The<ReputationManager>().CurrentReputation() == clout; }))
        << The<ReputationManager>().CurrentReputation();
    EXPECT_TRUE(goals.at(goal).completed);
  }
  // As if the answer had been lost.
  Votes().dailyVoteSetRewardCollected = false;
  // The server has already paid for the vote sets. Asking again must get an answer and set the
  // flag once more, but leave the reputation at 95.
  bool isAnswered = false;
  Votes().CollectDailyVoteSetReward({}, [&] { isAnswered = true; });
  ASSERT_TRUE(Until([&] { return isAnswered; }));
  EXPECT_TRUE(Votes().dailyVoteSetRewardCollected);
  EXPECT_EQ(The<ReputationManager>().CurrentReputation(), clout);
}

}  // namespace
}  // namespace casmora
