#include <gtest/gtest.h>

#include "engine/scene/Describe.h"
#include "engine/scene/Event.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

std::vector<std::string> calls;

class Witness : public Component {
 public:
  Ref<Object> friendObject;
  int number = 0;
  Event<int> onKnock;

  void Knock(int value) { calls.push_back(Name() + " knocked " + std::to_string(value)); }

 protected:
  void OnCreate() override { calls.push_back(Name() + " create"); }
  void OnEnable() override { calls.push_back(Name() + " enable"); }
  void OnStart() override { calls.push_back(Name() + " start"); }
  void OnUpdate() override { calls.push_back(Name() + " update"); }
  void OnDisable() override { calls.push_back(Name() + " disable"); }
  void OnDestroy() override { calls.push_back(Name() + " destroy"); }
};

DESCRIBE(Witness) {
  Field("friendObject", &Witness::friendObject);
  Field("number", &Witness::number);
  Field("onKnock", &Witness::onKnock);
  Action("Knock", &Witness::Knock);
}

using Calls = std::vector<std::string>;

Calls Taken() { return std::exchange(calls, {}); }

class LifeTest : public testing::Test {
 protected:
  LifeTest() {
    World::Activate(std::make_unique<Scene>("Test"));
    RunFrame(0.1f);
    calls.clear();
  }
};

TEST_F(LifeTest, CallbacksComeInOrder) {
  Object* parent = Object::Create("parent");
  parent->SetActive(false);
  Object::Create("a", parent)->Add<Witness>();
  Object::Create("b", parent)->Add<Witness>();
  EXPECT_EQ(Taken(), Calls());

  parent->SetActive(true);
  EXPECT_EQ(Taken(), (Calls{"a create", "b create", "a enable", "b enable"}));
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Calls{"a start", "b start", "a update", "b update"}));

  parent->SetActive(false);
  parent->SetActive(true);
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Calls{"a disable", "b disable", "a enable", "b enable", "a update", "b update"}));
}

TEST_F(LifeTest, DestroyedThingsReadAsNullAtOnce) {
  Object* parent = Object::Create("parent");
  Ref<Object> child = Object::Create("a", parent);
  Ref<Witness> witness = child->Add<Witness>();
  Destroy(child.Get());
  EXPECT_EQ(Taken(), (Calls{"a create", "a enable", "a disable", "a destroy"}));
  EXPECT_FALSE(child);
  EXPECT_FALSE(witness);
  EXPECT_EQ(parent->ChildCount(), 0);
  EXPECT_THROW(witness->Knock(1), std::logic_error);
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), Calls());
}

TEST_F(LifeTest, CopiesPointIntoThemselves) {
  Object* outside = Object::Create("outside");
  Object* source = Object::Create("source");
  Object* inner = Object::Create("inner", source);
  Witness* witness = source->Add<Witness>();
  witness->friendObject = inner;
  witness->number = 7;
  witness->onKnock.bindings = {Binding::Parse("inner:Witness.Knock(3)", source)};
  inner->Add<Witness>()->friendObject = outside;
  calls.clear();

  Object* copy = Instantiate(*source);
  EXPECT_EQ(copy->name, "source(Clone)");
  Witness* copied = copy->Get<Witness>();
  EXPECT_EQ(copied->number, 7);
  EXPECT_EQ(copied->friendObject, copy->Child("inner"));
  EXPECT_EQ(copy->Child("inner")->Get<Witness>()->friendObject, outside);
  EXPECT_EQ(Taken(), (Calls{"source(Clone) create", "inner create", "source(Clone) enable", "inner enable"}));

  copy->Child("inner")->name = "renamed";
  witness->onKnock.Raise(1);
  EXPECT_EQ(Taken(), (Calls{"inner knocked 3"}));
}

class Worker : public Component {
 public:
  std::vector<std::string> steps;

  Task Loop(std::string name, int times) {
    for (int i = 0; i < times; ++i) {
      steps.push_back(name + std::to_string(i));
      co_await NextFrame();
    }
  }
  Task StopsEverybody() {
    co_await NextFrame();
    StopAllTasks();
    StartTask(Loop("new", 2));
    steps.push_back("same step");
    co_await NextFrame();
    steps.push_back("never");
  }
  Task Fails() {
    co_await Loop("part", 1);
    throw std::runtime_error("on purpose");
  }
  Task Catches() {
    try {
      co_await Fails();
    } catch (const std::runtime_error&) {
      steps.push_back("caught");
    }
  }
};

DESCRIBE(Worker) {}

TEST_F(LifeTest, TasksRunStopAndFail) {
  Worker* worker = Object::Create("worker")->Add<Worker>();
  auto& steps = worker->steps;
  worker->StartTask(worker->Loop("a", 5));
  EXPECT_EQ(steps, (Calls{"a0"}));  // inside the call
  worker->StartTask(worker->StopsEverybody());
  RunFrame(0.1f);
  EXPECT_EQ(std::exchange(steps, {}), (Calls{"a0", "a1", "new0", "same step"}));
  RunFrame(0.1f);
  RunFrame(0.1f);
  EXPECT_EQ(std::exchange(steps, {}), (Calls{"new1"}));

  worker->StartTask(worker->Catches());
  RunFrame(0.1f);
  EXPECT_EQ(std::exchange(steps, {}), (Calls{"part0", "caught"}));

  TaskHandle task = worker->StartTask(worker->Loop("b", 5));
  worker->SetActive(false);
  EXPECT_FALSE(task.IsRunning());
  worker->SetActive(true);
  RunFrame(0.1f);
  EXPECT_EQ(steps, (Calls{"b0"}));
}

}  // namespace
}  // namespace engine
