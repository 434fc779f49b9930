/*
 * Plays the paint mixing game inside a real renovation job and follows what it does to tickets and
 * to the job's deadline. The fixture prepares an account with five tickets and starts one job; its
 * Play method then goes through the scene from loading to leaving. One test compares tickets after
 * two equal runs, the other reports results directly while the server is told to fail.
 */
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/The.h"
#include "hub/Balances.h"
#include "hub/SceneChange.h"
#include "minigames/MiniGameDataStorage.h"
#include "minigames/MiniGamesManager.h"
#include "minigames/frame/MiniGameRoundOverRoundController.h"
#include "minigames/paintmixing/PaintMixingController.h"
#include "renovation/RenovationManager.h"
#include "tests/game/renovation/OwnHouse.h"

namespace casmora {
namespace {

using GameState = PaintMixingController::GameState;

// A game with one level, which is won at once, and all that may come after it.
class TicketTest : public OwnHouseTest {
 protected:
  void SetUp() override {
    OwnHouseTest::SetUp();
    const JSONObject unlocked{{"profile", JSONObject{{"featureUnlocks", JSONObject{{"dailyGifts", true}}}}},
                              {"miniGameData", JSONObject{{"tickets", 5}}}};
    ASSERT_TRUE(Ask(CloudStorageDataManager::CallDebugFunction, "patchAccount",
                    JSONObject{{"patch", JSONObject{{"userData", unlocked}}}}));
    // One entry means one level that shortens the job, so whatever is won after it can only count
    // as a record.
    Games().TitleDataTimerReductions[MiniGameType::paintMixing].resize(1);
    Games().MiniGames[MiniGameType::paintMixing].tutorial = 4;
    Choice choice = FirstTask(RenovationChecklist::Section::ProblemAreas);
    choice.seconds = 7200;
    ASSERT_TRUE(Begin(choice));
    The<MiniGameDataStorage>() = {.houseData = House(), .renovationIndex = 0, .renovationSkillId = "PAI01"};
  }
  MiniGamesManager& Games() { return The<MiniGamesManager>(); }
  int64_t Tickets() { return Balances::Tickets(); }

  // Wins so many levels and loses the next one; then he leaves.
  void Play(int levels) {
    // An earlier run has finished the job, so each run first gives it two hours again.
    Job(0)->deadline = GameClock::Now() + 7'200'000;
    Loading::ChangeScene("PaintMixing");
    ASSERT_TRUE(Until([] { return World::FindFirst<PaintMixingController>(); }));
    const Ref<PaintMixingController> game = World::FindFirst<PaintMixingController>();
    // Needs at least one level to win, since the job is expected to be finished after the first
    // guess. With 2, guesses 1 and 2 are right and the third is one colour off, modulo 4.
    for (int level = 1; level <= levels + 1; ++level) {
      ASSERT_TRUE(Until([&] { return game->CurrentGameState() == GameState::Guessing; }, 90)) << level;
      game->MakeGuess((game->CorrectColorIndex() + (level > levels ? 1 : 0)) % 4);
      // The job is done after this level, so the end screen comes up in between and play goes on
      // only by the continue button.
      if (level == 1) {
        ASSERT_TRUE(Until([&] { return game->RoundOverRoundController->IsShowingEnd(); }, 30));
        EXPECT_TRUE(Jobs().IsFinished(0));
        game->OnContinueButtonTapped();
      }
    }
    ASSERT_TRUE(Until([&] { return game->RoundOverRoundController->IsShowingEnd(); }, 30));
    // A condition that is never met just lets the game run for half a second.
    Until([] { return false; }, 0.5f);
    game->OnExitButtonTapped();
    // The reference turns empty once the scene and its controller are gone.
    ASSERT_TRUE(Until([&] { return !game; }, 20));
  }
};

TEST_F(TicketTest, ComesBackForARecordBeyondTheLastLevelAndOnlyForThat) {
  // Both runs win two levels. The first sets the record and keeps all 5 tickets; the second only
  // equals it and costs one.
  Play(2);
  EXPECT_EQ(Tickets(), 5) << "a record";
  Play(2);
  EXPECT_EQ(Tickets(), 4) << "the same again";
}

// The server refuses the last report, and hears of the won level all the same.
TEST_F(TicketTest, AJobThatWasWonStaysDone) {
  Games().ReduceRenovationDeadline(House(), 0, "PAI01", MiniGameType::paintMixing, 0, true);
  // Has to be set before the report that it is meant to hit.
  Ask(CloudStorageDataManager::CallDebugFunction, "failNext",
      JSONObject{{"path", "purchaser/rushRenovationWithMiniGame"}});
  Job(0)->deadline = GameClock::Now();
  Games().ReduceRenovationDeadline(House(), 0, "PAI01", MiniGameType::paintMixing, 0, false);
  // Gives the report time to be sent and refused before the job is collected.
  Until([] { return false; }, 0.5f);
  ASSERT_TRUE(Jobs().CollectRenovation(0));
  Until([] { return false; }, 0.5f);
  EXPECT_EQ(House()->renosDone, 1);
}

}  // namespace
}  // namespace casmora
