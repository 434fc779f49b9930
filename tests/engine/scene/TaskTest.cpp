/*
 * Runs coroutines as tasks of a component and checks in which frame each piece of them is carried
 * out. StartTask runs a task up to its first wait, and RunFrame takes it from there to the next.
 * The worker's coroutines write their progress into a list that belongs to the test, and Taken
 * empties it between checks. Delayed calls write there too, but obey other rules than tasks when
 * the object is switched off.
 */
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

class Worker : public Component {
 public:
  // Not owned. It must be set before a task starts and the list must last as long as anything may
  // still write to it.
  std::vector<std::string>* steps = nullptr;

  // Parameters are taken by value because the coroutine keeps them across its waits, when a
  // caller's temporaries are long gone.
  Task Loop(std::string name, int times) {
    for (int i = 0; i < times; ++i) {
      steps->push_back(name + std::to_string(i));
      co_await NextFrame();
    }
  }
  // The action runs inside a resumed step. It may destroy this worker, and steps is still read
  // afterwards, so the component's memory has to last until the step ends.
  Task Then(std::function<void()> action) {
    co_await NextFrame();
    action();
    steps->push_back("same step");
    co_await NextFrame();
    steps->push_back("never");
  }
  Task Note(Wait wait, std::string what) {
    co_await wait;
    steps->push_back(what);
  }
  // Waits for another task first, so the error comes a frame later and must travel up to whoever
  // awaits this one.
  Task Fails() {
    co_await Loop("part", 1);
    throw std::runtime_error("on purpose");
  }
  Task Catches() {
    try {
      co_await Fails();
    } catch (const std::runtime_error&) {
      steps->push_back("caught");
    }
  }
};

DESCRIBE(Worker) {}

using Steps = std::vector<std::string>;

class TaskTest : public testing::Test {
 protected:
  TaskTest() {
    World::Clear();
    worker = Object::Create("worker")->Add<Worker>();
    worker->steps = &steps;
  }
  // A repeating call may still be waiting and writes into steps, so the world is emptied before
  // the members go.
  ~TaskTest() override { World::Clear(); }
  Steps Taken() { return std::exchange(steps, {}); }

  Steps steps;
  Ref<Worker> worker;
};

TEST_F(TaskTest, RunsAtOnceToItsFirstWait) {
  TaskHandle task = worker->StartTask(worker->Loop("a", 2));
  EXPECT_EQ(Taken(), (Steps{"a0"}));
  worker->SetEnabled(false);  // does not stop it
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Steps{"a1"}));
  RunFrame(0.1f);
  EXPECT_FALSE(task.IsRunning());

  worker->StartTask(worker->Catches());
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Steps{"part0", "caught"}));
}

// Once other is destroyed, the condition throws on the null Ref. That ends the task without its
// note, and RunFrame itself goes on.
TEST_F(TaskTest, EndsWithWhatItsConditionThrows) {
  Ref<Worker> other = Object::Create("other")->Add<Worker>();
  TaskHandle task = worker->StartTask(worker->Note(Until([other] { return !other->IsEnabled(); }), "never"));
  RunFrame(0);
  EXPECT_TRUE(task.IsRunning());
  Destroy(other->Owner());
  RunFrame(0);
  EXPECT_FALSE(task.IsRunning());
  EXPECT_EQ(Taken(), Steps());
}

// The step that a task is in runs on to its next wait, whatever it does to itself.
TEST_F(TaskTest, MayStopItself) {
  struct Case {
    const char* name;
    std::function<void(Worker&)> action;
    Steps later;
  } cases[] = {
      {"stops all, starts anew",
       [](Worker& one) {
         one.StopAllTasks();
         one.StartTask(one.Loop("new", 2));
       },
       {"new0", "same step", "new1"}},
      {"switches its object off", [](Worker& one) { one.SetActive(false); }, {"same step"}},
      {"off and on", [](Worker& one) { one.SetActive(false), one.SetActive(true); }, {"same step"}},
      {"destroys its object", [](Worker& one) { Destroy(one.Owner()); }, {"same step"}},
  };
  for (const Case& each : cases) {
    Steps steps;
    Worker& one = *Object::Create("worker")->Add<Worker>();
    one.steps = &steps;
    TaskHandle task = one.StartTask(one.Then([&] { each.action(one); }));
    for (int frame = 0; frame < 3; ++frame) RunFrame(0);
    EXPECT_FALSE(task.IsRunning()) << each.name;
    EXPECT_EQ(steps, each.later) << each.name;
  }
}

// At half scale each frame adds 0.1 seconds of game time and 0.2 of real time. So 0.25 real
// seconds are over in the second frame, and 0.25 game seconds in the third. A wait of 0 still
// takes a frame, but a condition that is already true takes none.
TEST_F(TaskTest, WaitsEndInTheirFrame) {
  bool open = false;
  double scale = Clock::Scale();
  worker->StartTask(worker->Note(Seconds(0.25f), "game time"));
  worker->StartTask(worker->Note(UnscaledSeconds(0.25f), "real time"));
  worker->StartTask(worker->Note(Seconds(0), "one frame"));
  worker->StartTask(worker->Note(EndOfFrame(), "end of frame"));
  worker->StartTask(worker->Note(Until([&] { return open; }), "open"));
  worker->StartTask(worker->Note(Until([] { return true; }), "at once"));
  EXPECT_EQ(Taken(), (Steps{"at once"}));
  Clock::SetScale(0.5f);
  RunFrame(0.2f);
  EXPECT_EQ(Taken(), (Steps{"one frame", "end of frame"}));
  open = true;
  RunFrame(0.2f);
  EXPECT_EQ(Taken(), (Steps{"real time", "open"}));
  RunFrame(0.2f);
  EXPECT_EQ(Taken(), (Steps{"game time"}));
  Clock::SetScale(static_cast<float>(scale));
}

TEST_F(TaskTest, DelayedCallsOutliveDeactivation) {
  worker->CallLater(0.3f, [&] { steps.push_back("late"); });
  worker->CallLater(0.2f, [&] { steps.push_back("early"); });
  int cancelled = worker->CallLater(0.1f, [&] { steps.push_back("never"); });
  worker->CallLater(
      0.5f, [&] { steps.push_back("again"); }, 0.5f);
  worker->CancelCall(cancelled);
  worker->StopAllTasks();
  worker->SetActive(false);
  // Both are due within this frame, and the earlier one goes first although it was added later.
  RunFrame(0.4f);
  EXPECT_EQ(Taken(), (Steps{"early", "late"}));
  RunFrame(0.1f);
  // The repeating call is due at 0.5 and again at 1.0 seconds.
  RunFrame(0.5f);
  EXPECT_EQ(Taken(), (Steps{"again", "again"}));
  // An inactive object refuses tasks, and not even the part before the first wait runs.
  EXPECT_FALSE(worker->StartTask(worker->Loop("refused", 1)).IsRunning());
  EXPECT_EQ(Taken(), Steps());
}

}  // namespace
}  // namespace engine
