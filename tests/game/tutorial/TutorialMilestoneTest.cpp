/*
 * Checks that a tutorial step which can't be fulfilled doesn't hold the player forever. LostLesson
 * makes one chosen act its first step and counts how often the base class calls BringIntoView.
 */
#include "tutorial/TutorialMilestone.h"

#include "tests/game/ui/KitTest.h"

namespace casmora {

// Its first step asks for something, the second one is the end.
class LostLesson : public TutorialMilestone {
 public:
  // The values index the array in Steps, so both must keep the same order: BehindPane is 2 and
  // picks Block().
  enum class Asks { ForHiddenButton, ForHiddenThing, BehindPane, ForPatience };

  void Begin(Asks asked) {
    // Set before Init and IncreaseStep, so that Steps can't answer with the case before.
    asked_ = asked;
    Init();
    IncreaseStep();
  }
  TutorialUIScript& Overlay() const override { return *overlay; }

  Ref<TutorialUIScript> overlay;
  int timesSearched = 0;

 protected:
  Script Steps() override {
    const Act acts[] = {PointAt("Nowhere"), HandOnly("Nowhere"), Block(), WaitUntil([] { return false; })};
    return {{acts[static_cast<size_t>(asked_)]}, {}};
  }
  void BringIntoView() override { ++timesSearched; }

 private:
  Asks asked_ = Asks::BehindPane;
};
DESCRIBE(LostLesson) {}

namespace {

class TutorialMilestoneTest : public KitTest {};

TEST_F(TutorialMilestoneTest, NobodyIsLeftBehind) {
  using enum LostLesson::Asks;
  auto* overlay = Show<TutorialUIScript>("UI/Tutorial/Overlay");
  overlay->Show(true);
  auto* lesson = Object::Create("Lesson")->Add<LostLesson>();
  lesson->overlay = overlay;
  for (auto asked : {ForHiddenButton, ForHiddenThing, BehindPane}) {
    lesson->Begin(asked);
    // Begin may search too; only searches made while waiting count. One must come by 9, and the
    // end between 9 and 11.
    lesson->timesSearched = 0;
    Pass(9);
    EXPECT_FALSE(lesson->IsFinished()) << static_cast<int>(asked);
    EXPECT_EQ(lesson->timesSearched, 1);
    Pass(2);
    EXPECT_TRUE(lesson->IsFinished()) << static_cast<int>(asked);
  }
  lesson->Begin(ForPatience);
  Pass(60);
  EXPECT_FALSE(lesson->IsFinished()) << "the player is free meanwhile";
}

}  // namespace
}  // namespace casmora
