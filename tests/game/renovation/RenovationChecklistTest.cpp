/*
 * Checks that the checklist follows the state of the player's house. Cards go from incomplete to
 * renovating to complete, finished sections add up to stars, and the stars in turn shorten jobs
 * and make rushing cheaper. Most tests change the house data directly and then call Setup, since
 * the list does not notice such changes by itself. Collecting a job is different: the list is read
 * straight afterwards and must already be up to date.
 */
#include "renovation/RenovationChecklist.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "progression/MissionManager.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "tests/game/renovation/OwnHouse.h"

namespace casmora {
namespace {

using enum RenovationChecklist::Section;
using Priority = ChecklistCard::Priority;

class RenovationChecklistTest : public OwnHouseTest {
 protected:
  RenovationChecklist& List() { return Jobs().checklist; }
  // The reference points into the section's own cards, so it is looked up afresh after each Setup
  // instead of being kept. A missing card throws, which fails the test at once.
  const ChecklistCard& CardOf(RenovationChecklist::Section section, const IRenovation& place) {
    for (const ChecklistCard& card : List().sections[section].cards) {
      if (card.IsAt(place)) return card;
    }
    throw std::out_of_range("there is no such card");
  }
};

TEST_F(RenovationChecklistTest, CardsFollowTheWork) {
  Choice choice = FirstTask(ProblemAreas);
  EXPECT_EQ(CardOf(ProblemAreas, choice.look).priority, Priority::Incomplete);
  EXPECT_TRUE(List().CheckGetStars(choice.look));
  ASSERT_NE(List().FindUnrenovatedProblemArea(), nullptr);

  ASSERT_TRUE(Begin(choice));
  List().Setup(House());
  EXPECT_EQ(CardOf(ProblemAreas, choice.look).priority, Priority::Renovating);
  EXPECT_EQ(CardOf(ProblemAreas, choice.look).slot, 0);
  EXPECT_EQ(List().sections[ProblemAreas].numPending, 1);

  Pass(GameConstants::HourMS);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  const ChecklistCategory& problems = List().sections[ProblemAreas];
  EXPECT_TRUE(problems.cards.front().IsAt(choice.look)) << "what is new comes first";
  EXPECT_TRUE(problems.cards.front().complete);
  EXPECT_GT(problems.predictedGain, 0);
  ASSERT_EQ(problems.recentlyDone.size(), 1u);
  List().ForgetRecentlyDone(ProblemAreas, problems.recentlyDone[0]);
  EXPECT_FALSE(CardOf(ProblemAreas, choice.look).isShown);
  // Building the list again must not bring back a card that was hidden by ForgetRecentlyDone.
  List().Setup(House());
  EXPECT_FALSE(CardOf(ProblemAreas, choice.look).isShown);
}

// Each of the first three parts of the list gives a star, and a house with all of them works faster.
TEST_F(RenovationChecklistTest, StarsComeWithFinishedParts) {
  EXPECT_EQ(List().Stars(), 0);
  // Both figures are taken while there are no stars; later they only have to be smaller, so the
  // size of the bonus is left open.
  const int before = Prices().GetRenoHearts(GameClock::Now() + GameConstants::HourMS, 1);
  const uint64_t duration = Jobs().GetJobDuration(100);
  House()->problemAreas.clear();
  List().Setup(House());
  EXPECT_EQ(List().Stars(), 1) << "nothing to do is done";
  // Clearing the problem areas gave the first star; marking every renovation as done finishes two
  // more sections at once, hence the step from 1 to 3.
  for (const RenovationPtr& one : House()->renovations) one->renovated = true;
  List().Setup(House());
  EXPECT_EQ(List().Stars(), 3);
  EXPECT_LT(Prices().GetRenoHearts(GameClock::Now() + GameConstants::HourMS, 1), before);
  EXPECT_LT(Jobs().GetJobDuration(100), duration);

  List().Setup(std::make_shared<HouseDataInstance>());
  EXPECT_EQ(List().Stars(), 0) << "not the player's";
}

TEST_F(RenovationChecklistTest, OnlyOwnHousesCompleteMissions) {
  auto& goals = The<MissionManager>().missionProgress.currentLinearTypes;
  goals = {"TASK0001"};  // no problems left
  House()->problemAreas.clear();
  // The copy has the same contents but is another object, so the list has to tell the player's
  // house by identity and leave the mission alone.
  List().Setup(std::make_shared<HouseDataInstance>(*House()));
  EXPECT_EQ(std::ranges::count(goals, "TASK0001"), 1);
  List().Setup(House());
  EXPECT_EQ(std::ranges::count(goals, "TASK0001"), 0);
}

// Nobody could ever mend what the layout no longer has, and buyers would go on complaining.
TEST_F(RenovationChecklistTest, ForgetsPlacesThatAreGone) {
  size_t problems = House()->problemAreas.size();
  House()->problemAreas.push_back({99, 0, 1, 0});
  // Setup is expected to remove the entry from the house itself and not merely to leave out its
  // card, which is why the house's own count is compared.
  List().Setup(House());
  EXPECT_EQ(House()->problemAreas.size(), problems);
}

}  // namespace
}  // namespace casmora
