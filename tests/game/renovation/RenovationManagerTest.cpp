/*
 * Follows jobs from payment to collection, with refusals, replacements, rushes and disagreement
 * with the server on the way. A test takes a Choice from FirstTask, starts it with Begin, moves
 * the clock with Pass and collects by slot number. Experience arrives only on collection, where it
 * raises levels and opens colours and further skills. The last test stands apart: it needs no
 * house and checks which reminders are planned for a list of deadlines.
 */
#include "renovation/RenovationManager.h"

#include "backend/operations/UserData.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/PlayerProgress.h"
#include "renovation/JobReminders.h"
#include "renovation/ProfileManager.h"
#include "renovation/SkillProgress.h"
#include "tests/game/renovation/OwnHouse.h"

namespace casmora {
namespace {

using enum RenovationChecklist::Section;
using RenovationManagerTest = OwnHouseTest;

TEST_F(RenovationManagerTest, JobIsPaidForFinishedAndCollectedOnce) {
  Choice choice = FirstTask(ProblemAreas);
  const int64_t capital = Balances::OwnCapital(), sweat = Balances::Sweat();
  std::vector<RenovationInProgress> shown;
  Jobs().jobShown.Add([&](const RenovationInProgress& job) { shown.push_back(job); });

  ASSERT_TRUE(Begin(choice));
  EXPECT_EQ(Balances::OwnCapital(), capital - choice.cost);
  EXPECT_EQ(Balances::Sweat(), sweat - choice.softCost);
  JobPtr job = Job(0);
  // The choice's seconds go through GetJobDuration because the checklist's stars shorten jobs, so
  // the plain number would not always match the deadline.
  EXPECT_EQ(job->deadline, GameClock::Now() + Jobs().GetJobDuration(choice.seconds));
  EXPECT_FALSE(Jobs().CollectRenovation(0)) << "it still runs";

  // The clock moves by just the time that was left, so reaching the deadline has to be enough. The
  // job is then ready but stays in its slot until it is collected.
  Pass(job->deadline - GameClock::Now());
  EXPECT_FALSE(Jobs().CheckRenovations(House(), 0)) << "it waits for the player";
  EXPECT_TRUE(Jobs().RenovationReadyToCollect());
  // A goal at level 3 gives an amount of missing experience that can be compared before and after
  // the collection.
  const std::string goal = GameUtility::AbilityOf(GameUtility::SkillTrainedBy(choice.ability), 3);
  const int64_t missing = Jobs().GetRequiredExp(goal).missing;
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  EXPECT_FALSE(Jobs().CollectRenovation(0));
  EXPECT_EQ(House()->renosDone, 1);
  ASSERT_FALSE(shown.empty());
  EXPECT_EQ(shown.back().collection, choice.look.collection);
  // A problem area that is still open has a positive z; mending turns it negative and moves the
  // entry to the front.
  EXPECT_LT(House()->problemAreas.front().z, 0) << "mended ones come first";
  EXPECT_GT(House()->predictedGain, 0);
  // The sweat spent on a job comes back as the same amount of experience.
  EXPECT_EQ(Jobs().GetRequiredExp(goal).missing, missing - choice.softCost);
}

TEST_F(RenovationManagerTest, TellsWhyAJobCannotBegin) {
  Choice choice = FirstTask(ExtraJobs);
  // Each balance is put back before the next attempt, so that every refusal has a single cause:
  // first no sweat, then capital that is one short of the price.
  const int64_t sweat = Replace(Currency::Sweat, 0);
  EXPECT_FALSE(Begin(choice));
  Replace(Currency::Sweat, sweat);
  const int64_t capital = Replace(Currency::Capital, choice.cost - 1);
  EXPECT_FALSE(Begin(choice));
  Replace(Currency::Capital, capital);
  const int contractors = PlayerProgress::GetTotalWorkersCount();
  for (int i = 0; i < contractors; ++i) {
    ASSERT_TRUE(Begin(FirstTask(ExtraJobs)));
    // Without this the card just taken would still look open, and FirstTask could offer the same
    // place again.
    Jobs().checklist.Setup(House());
  }
  const int64_t left = Balances::OwnCapital();
  EXPECT_FALSE(Begin(FirstTask(ExtraJobs)));
  // The refusal for want of a contractor has to come before any payment.
  EXPECT_EQ(Balances::OwnCapital(), left);
}

// The player thinks better of it; what is finished already comes into the house first.
TEST_F(RenovationManagerTest, ReplacesExactlyTheChosenJob) {
  ASSERT_TRUE(Begin(FirstTask(ProblemAreas)));
  Jobs().checklist.Setup(House());
  Choice other = FirstTask(ProblemAreas);
  const JobPtr first = Job(0);
  // Naming slot 0 puts the new job in place of the running one. Slot 1 keeps a deadline of 0,
  // which marks it as empty, so no second contractor was used.
  ASSERT_TRUE(Begin(other, 0));
  EXPECT_NE(Job(0), first);
  EXPECT_EQ(Job(1)->deadline, 0u);

  Pass(GameConstants::HourMS);
  Jobs().checklist.Setup(House());
  ASSERT_TRUE(Begin(FirstTask(ExtraJobs), 0));
  // The finished job is collected before its slot is used again. The count is 1 and not 2 because
  // the job replaced earlier, while it still ran, was never done.
  EXPECT_EQ(House()->renosDone, 1);
}

TEST_F(RenovationManagerTest, RushesEndJobsButNeverLoseThem) {
  Choice choice = FirstTask(ProblemAreas);
  // Two hours leave the job running after the ad has taken one minute, 60'000 milliseconds, off
  // its deadline.
  choice.seconds = 7200;
  ASSERT_TRUE(Begin(choice));
  JobPtr job = Job(0);
  const uint64_t before = job->deadline;
  Jobs().tableAdRushRenovation[1] = 60'000;
  Jobs().AdRushRenovation(0, 0);
  EXPECT_EQ(job->deadline, before - 60'000);

  // The remaining time is set by hand so that the price is known: 500'000 milliseconds cost 3
  // hearts, which makes 2 too few.
  job->deadline = GameClock::Now() + 500'000;
  const int64_t hearts = Replace(Currency::Hearts, 2);
  EXPECT_FALSE(Jobs().RushRenovation(0));
  Replace(Currency::Hearts, hearts);
  EXPECT_TRUE(Jobs().RushRenovation(0));
  EXPECT_EQ(Balances::Hearts(), hearts - 3);
  EXPECT_FALSE(Jobs().RushRenovation(0)) << "nothing is left to end";
  // An ad for a job that has already ended must neither revive it nor keep it from being
  // collected.
  Jobs().AdRushRenovation(0, 0);
  EXPECT_TRUE(Jobs().IsFinished(0));
  EXPECT_TRUE(Jobs().CollectRenovation(0));
}

// Whatever the game has missed: what it shows is what will be there after a restart.
TEST_F(RenovationManagerTest, AJobThatTheServerStillWaitsForGoesOn) {
  Choice choice = FirstTask(ProblemAreas);
  choice.seconds = 7200;
  ASSERT_TRUE(Begin(choice));
  const uint64_t end = Job(0)->deadline;
  const std::string goal = GameUtility::AbilityOf(GameUtility::SkillTrainedBy(choice.ability), 3);
  const int64_t missing = Jobs().GetRequiredExp(goal).missing;
  // Only the game's own copy now looks finished, while the server keeps the real end. Collecting
  // therefore succeeds at first, and the server's answer then has to undo all of it: the deadline,
  // the count of finished jobs, the mended area and the experience.
  Job(0)->deadline = 1;
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  ASSERT_TRUE(Until([&] { return Job(0)->deadline == end; }));
  EXPECT_EQ(House()->renosDone, 0);
  EXPECT_GT(House()->problemAreas.front().z, 0);
  EXPECT_EQ(Jobs().GetRequiredExp(goal).missing, missing);
}

TEST_F(RenovationManagerTest, LevelsOpenColoursAndSkills) {
  Choice choice = FirstTask(ProblemAreas);
  const std::string skill = GameUtility::SkillTrainedBy(choice.ability);
  auto& row = The<ProfileManager>().skillTree.at(skill);
  // Level and colour count are copied as plain values because row refers to the live skill tree,
  // which changes when the job is collected.
  const int level = row.skillTreeGlobalInfo.currentLevel;
  const size_t colors = row.skillTreeLevelInfo.at(0).color.size();
  auto required = Jobs().GetRequiredExp(GameUtility::AbilityOf(skill, level + 2));
  EXPECT_GT(required.missing, row.skillTreeGlobalInfo.expToNextLevel);
  EXPECT_EQ(Jobs().GetRequiredExp(GameUtility::AbilityOf(skill, level)).total, 0);

  ASSERT_TRUE(Begin(choice));
  // The job is given exactly the experience missing for two levels, so one collection has to climb
  // both.
  Job(0)->exp = static_cast<int>(required.missing);
  Pass(GameConstants::HourMS);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  const auto& after = The<ProfileManager>().skillTree.at(skill);
  EXPECT_EQ(after.skillTreeGlobalInfo.currentLevel, level + 2);
  EXPECT_EQ(after.skillTreeLevelInfo.at(0).color.size(), colors + 2) << "one for each level";

  ASSERT_TRUE(Begin(FirstTask(ProblemAreas)));
  Job(0)->exp = 10'000'000;
  Pass(GameConstants::HourMS);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  // The second job may train a different skill, in which case this one stays at level + 2. If it
  // trains the same one, the huge amount has to stop at the maximum.
  EXPECT_TRUE(SkillProgress::Of(choice.ability).isMax ||
              SkillProgress::Of(choice.ability).level == level + 2);
}

// All styles train one skill, and it opens the styles that follow them.
TEST_F(RenovationManagerTest, FurnishingOpensLaterStyles) {
  auto& profiles = The<ProfileManager>();
  profiles.profile.featureUnlocks["tier2Skills"] = true;
  ASSERT_TRUE(Begin(FirstTask(Staging)));
  Job(0)->exp = static_cast<int>(Jobs().GetRequiredExp("STG00003").missing);
  // The server counts for itself: there too he has furnished for long.
  const JSONObject level{{"globalInfo", JSONObject{{"currentLevel", 3}}}};
  const JSONObject data{{"profile", JSONObject{{"featureUnlocks", JSONObject{{"tier2Skills", true}}}}},
                        {"skillTree", JSONObject{{"STG00", level}}}};
  bool isKnown = false;
  CloudStorageDataManager::CallDebugFunction("patchAccount", {{"patch", JSONObject{{"userData", data}}}},
                                             [&isKnown] { isKnown = true; });
  // The patch has to arrive before the job is collected, or the server's own count would not yet
  // justify the new styles.
  ASSERT_TRUE(Until([&isKnown] { return isKnown; }));
  Pass(GameConstants::HourMS);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  EXPECT_TRUE(
      Until([&] { return profiles.skillTree.contains("SCL03") && profiles.skillTree.contains("SCO03"); }));
}

TEST(JobRemindersTest, TellOfSomeHalfMostAndAll) {
  using enum NotificationID;
  auto plan = [](int jobs, uint64_t now) {
    std::vector<uint64_t> deadlines;
    // Deadlines are made in falling order, 300, 200, 100 for three jobs, so the plan cannot rely
    // on getting the earliest first.
    for (int i = jobs; i > 0; --i) deadlines.push_back(static_cast<uint64_t>(i) * 100);
    return PlanJobReminders(deadlines, now);
  };
  using Plan = std::vector<JobReminder>;
  EXPECT_EQ(plan(1, 5), (Plan{{RenovationFinishedSingular, 1, 100}}));
  EXPECT_EQ(plan(2, 5), (Plan{{RenovationFinished, 2, 200}}));
  EXPECT_EQ(plan(3, 5), (Plan{{RenovationFinished, 3, 300}, {RenovationFinishedSingular, 1, 100}}));
  // Each reminder is due when the job that completes its number ends: the eighth of eleven ends at
  // 800. The latest comes first in the plan.
  EXPECT_EQ(plan(11, 5), (Plan{{RenovationFinished, 11, 1100},
                               {MostRenovationFinished, 8, 800},
                               {HalfRenovationFinished, 3, 300},
                               {SomeRenovationFinished, 2, 200}}));
  // A deadline equal to the present moment has passed already, so nothing is left to remind of.
  EXPECT_EQ(plan(3, 300), Plan());
}

}  // namespace
}  // namespace casmora
