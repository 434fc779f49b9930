/*
 * Takes objects and their components through creation, switching, moving, copying and destruction,
 * and compares the exact order of callbacks with an expected list. A Witness adds its object's
 * name and the callback to one static list, and Taken hands that list over and empties it, so a
 * check covers only what came since the last one. Through the static react hook a test can act
 * from inside a callback. Creation, switching and destruction call back at once, while start and
 * update wait for RunFrame. World, list and hook outlive a test, so the fixture resets them.
 */
#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "tests/engine/scene/Witness.h"

namespace engine {
namespace {

class LifeTest : public testing::Test {
 protected:
  // The list is cleared last, so that nothing noted while the world empties counts for the new
  // test.
  LifeTest() {
    World::Clear();
    Witness::react = nullptr;
    Witness::calls.clear();
  }
  // Reactions often capture locals of the test by reference. They must be gone before the next
  // fixture clears the world, which may still call witnesses.
  ~LifeTest() override { Witness::react = nullptr; }

  static Calls Taken() { return Witness::Taken(); }
  // Below active parents, Add brings create and enable before it returns. Tests that don't care
  // about these call Taken after their setup.
  static Witness* Create(const char* name, Object* parent = nullptr) {
    return Object::Create(name, parent)->Add<Witness>();
  }
};

// Below an inactive parent not even create comes. Switching the parent on first creates all, then
// enables all. Start comes once, in the next frame and before the first update; switching off and
// on again doesn't repeat it.
TEST_F(LifeTest, CallbacksComeInOrder) {
  Object* parent = Object::Create("parent");
  parent->SetActive(false);
  Create("a", parent);
  Create("b", parent);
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

// Start needs a frame in which the component is enabled, so the first RunFrame brings nothing.
// Switching the object off and on is silent too, because the component's own switch is still off.
TEST_F(LifeTest, OnlyTheComponentIsSwitchedOff) {
  Witness* witness = Create("a");
  witness->SetEnabled(false);
  RunFrame(0.1f);
  witness->SetActive(false);
  witness->SetActive(true);
  witness->SetEnabled(true);
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Calls{"a create", "a enable", "a disable", "a enable", "a start", "a update"}));
}

// Destroy runs disable and destroy before it returns, and from then on both Refs read as null and
// the parent has no child. Using such a Ref throws instead of touching the dead component.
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

// A panel that closes throws away what it has made: that is told too.
TEST_F(LifeTest, WhatIsDestroyedWhileItsParentGoesIsSwitchedOffFirst) {
  Object* parent = Object::Create("parent");
  Create("a", parent);
  const Ref<Object> b = Create("b", parent)->Owner();
  Taken();
  // The witness notes its call before it reacts, so "a disable" stands ahead of what happens to b
  // inside it. Being already gone, b isn't told a second time when the parent's switching goes on.
  Witness::react = [&](const Witness& one, std::string_view call) {
    if (one.Name() == "a" && call == "disable") Destroy(b.Get());
  };
  parent->SetActive(false);
  EXPECT_EQ(Taken(), (Calls{"a disable", "b disable", "b destroy"}));
}

TEST_F(LifeTest, DestroyedComponentsLeaveTheirObject) {
  Witness* witness = Create("a");
  Object* object = witness->Owner();
  Destroy(witness);
  EXPECT_EQ(object->Get<Witness>(), nullptr);
  RunFrame(0.1f);
  // What remains is the transform, which belongs to its object for good: destroying it alone
  // throws.
  EXPECT_EQ(object->Components().size(), 1u);
  EXPECT_THROW(Destroy(static_cast<Component*>(object->GetTransform())), std::logic_error);
}

// Whatever callback destroys the object, nothing more of it runs, and its neighbours don't notice.
TEST_F(LifeTest, ObjectsMayDestroyThemselvesInAnyCallback) {
  struct Case {
    std::string in;
    Calls expected;
  } cases[] = {
      {"create", {"a create"}},
      {"enable", {"a create", "a enable", "a disable", "a destroy"}},
      {"start", {"a create", "a enable", "a start", "a disable", "a destroy"}},
      {"update", {"a create", "a enable", "a start", "a update", "a disable", "a destroy"}},
      {"disable", {"a create", "a enable", "a start", "a update", "a disable", "a destroy"}},
  };
  for (const Case& each : cases) {
    Witness::react = [&each](Witness& witness, std::string_view call) {
      if (call == each.in && witness.Name() == "a") Destroy(witness.Owner());
    };
    Object* parent = Object::Create("parent");
    parent->SetActive(false);
    Create("a", parent);
    Create("b", parent);
    parent->SetActive(true);
    RunFrame(0.1f);
    // Gives the "disable" case its callback. In the other cases a is gone by now and only b hears
    // it.
    parent->SetActive(false);
    Calls calls = Taken();
    std::erase_if(calls, [](const std::string& call) { return call[0] != 'a'; });
    EXPECT_EQ(calls, each.expected) << each.in;
    // Only b is left, whichever callback destroyed a.
    EXPECT_EQ(parent->ChildCount(), 1) << each.in;
    Destroy(parent);
    Taken();
  }
}

// Switching a off calls its disable, which switches it on again before b below it has been told.
// So b hears nothing and stays active.
TEST_F(LifeTest, CallbacksMaySwitchTheirObjectBack) {
  Witness::react = [](Witness& witness, std::string_view call) {
    if (call == "disable") witness.SetActive(true);
  };
  Witness* a = Create("a");
  Create("b", a->Owner());
  Taken();
  a->SetActive(false);
  EXPECT_TRUE(a->IsActiveAndEnabled());
  EXPECT_TRUE(a->Child("b")->Get<Witness>()->IsActiveAndEnabled());
  EXPECT_EQ(Taken(), (Calls{"a disable", "a enable"}));
}

// The error is thrown after the call was noted, so the list still shows it. A start that throws
// counts as done: update follows in the same frame, and start isn't tried again.
TEST_F(LifeTest, ErrorsEndOnlyTheirCallback) {
  Witness::react = [](Witness& witness, std::string_view call) {
    if (witness.Name() == "a" && call != "destroy") throw std::runtime_error("on purpose");
  };
  Create("a");
  Create("b");
  RunFrame(0.1f);
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Calls{"a create", "a enable", "b create", "b enable", "a start", "b start", "a update",
                            "b update", "a update", "b update"}));
}

TEST_F(LifeTest, MovingBelowAnotherParent) {
  Object* parent = Object::Create("parent");
  parent->GetTransform()->SetLocalPosition({10, 0, 0});
  parent->GetTransform()->SetLocalScale({2, 2, 2});
  parent->GetTransform()->SetLocalEuler({0, 90, 0});
  Object* hidden = Object::Create("hidden");
  hidden->SetActive(false);
  Witness* witness = Create("a");
  Transform* place = witness->GetTransform();
  place->SetPosition({1, 2, 3});
  Taken();

  // By default the place in the world is kept and the local one worked out anew. The offset from
  // the parent is (-9, 2, 3); turned back by 90 degrees and halved, it gives a local position of
  // (-1.5, 1, -4.5).
  witness->Owner()->SetParent(parent);
  EXPECT_EQ(place->Position(), Vector3(1, 2, 3));
  EXPECT_EQ(place->LossyScale(), Vector3::One());
  EXPECT_EQ(place->Rotation(), Quaternion());
  Vector3 local = place->LocalPosition();
  // With LocalPlace the local numbers stay and the object jumps: without a parent they are its
  // place in the world.
  witness->Owner()->SetParent(nullptr, Keep::LocalPlace);
  EXPECT_EQ(place->Position(), local);
  EXPECT_EQ(Taken(), Calls());

  // Only a move that changes whether the object is active calls back. The last line would make a
  // ring, as the witness is below parent by then.
  witness->Owner()->SetParent(hidden);
  witness->Owner()->SetParent(parent);
  EXPECT_EQ(Taken(), (Calls{"a disable", "a enable"}));
  EXPECT_THROW(parent->SetParent(witness->Owner()), std::invalid_argument);
}

TEST_F(LifeTest, CopiesPointIntoThemselves) {
  Object* outside = Object::Create("outside");
  Witness* witness = Create("source");
  Object* source = witness->Owner();
  Witness* inner = Create("inner", source);
  witness->friendObject = inner->Owner();
  witness->others = {inner};
  witness->number = 7;
  witness->onKnock.bindings = {Binding::Parse("inner:Witness.Knock(3)", source)};
  inner->friendObject = outside;
  source->GetTransform()->SetLocalEuler({20, 30, 40});
  Taken();

  // References to something inside the copied tree lead to its counterpart in the copy, those to
  // something outside stay as they are. Only the root gets "(Clone)" added to its name.
  Object* copy = Instantiate(*source);
  EXPECT_EQ(copy->name, "source(Clone)");
  EXPECT_EQ(copy->GetTransform()->LocalRotation(), source->GetTransform()->LocalRotation());
  Witness* copied = copy->Get<Witness>();
  Witness* copiedInner = copy->Child("inner")->Get<Witness>();
  EXPECT_EQ(copied->number, 7);
  EXPECT_EQ(copied->friendObject, copiedInner->Owner());
  EXPECT_EQ(copied->others.at(0), copiedInner);
  EXPECT_EQ(copiedInner->friendObject, outside);
  EXPECT_EQ(Taken(), (Calls{"source(Clone) create", "inner create", "source(Clone) enable", "inner enable"}));

  copiedInner->Owner()->name = "copy";
  copied->onKnock.Raise(1);  // its path leads nowhere now, and to the source even less
  // The binding's own argument 3 wins over the raised 1.
  witness->onKnock.Raise(1);
  EXPECT_EQ(Taken(), (Calls{"inner knocked 3"}));
}

TEST_F(LifeTest, FindsWhatIsActiveNow) {
  EXPECT_EQ(World::FindFirst<Witness>(), nullptr);
  Object* parent = Object::Create("parent");
  Witness* a = Create("a", parent);
  Witness* b = Create("b", parent);
  Witness* found = nullptr;
  Witness::react = [&](Witness& witness, std::string_view call) {
    if (call == "create" && witness.Name() == "first") found = World::FindAll<Witness>().back();
  };
  EXPECT_EQ(World::FindFirst<Witness>(), a);
  EXPECT_EQ(World::FindObject("parent/b"), b->Owner());
  a->SetActive(false);
  EXPECT_EQ(World::FindFirst<Witness>(), b);
  // With true, inactive ones are found as well, so a comes first again.
  EXPECT_EQ(World::FindFirst<Witness>(true), a);
  EXPECT_EQ(World::FindObject("a"), nullptr);
  // This takes only the component. The other witness is switched off, so nothing active is left to
  // find.
  Destroy(b);
  EXPECT_EQ(World::FindFirst<Witness>(), nullptr);
  Destroy(parent);
  EXPECT_EQ(World::FindFirst<Witness>(true), nullptr);

  parent = Object::Create("parent");
  parent->SetActive(false);
  Create("first", parent);
  b = Create("second", parent);
  parent->SetActive(true);
  EXPECT_EQ(found, b);  // its own creation was still to come
}

// Raise goes through the listeners that were there when it began: "second" is still heard after
// its removal, and "new" waits for the next Raise. That one adds another "new", which again isn't
// heard yet. A listener added with an owner goes when the owner does.
TEST_F(LifeTest, EventsTakeTheListAsItWas) {
  Event<int> event;
  Calls heard;
  Witness* owner = Create("owner");
  int second = 0;
  event.Add([&](int) {
    heard.push_back("first");
    event.Remove(second);
    event.Add([&](int) { heard.push_back("new"); });
  });
  second = event.Add([&](int) { heard.push_back("second"); });
  event.Add([&](int) { heard.push_back("owned"); }, owner);
  event.Raise(1);
  EXPECT_EQ(std::exchange(heard, {}), (Calls{"first", "second", "owned"}));
  Destroy(owner->Owner());
  event.Raise(1);
  EXPECT_EQ(heard, (Calls{"first", "new"}));
}

TEST_F(LifeTest, BindingsPassTheirArguments) {
  Witness* witness = Create("a");
  Object::Create("b", witness->Owner());
  // Without brackets the raised value is passed on, here 5. Arguments in brackets replace it: @b
  // is an object below, and quotes keep a comma inside one text. Missing arguments become null and
  // empty, hence "nobody" and the trailing space.
  for (const char* text :
       {"Witness.Knock", "Witness.Knock(2)", "Witness.Meet(@b, 'well, friend')", "Witness.Meet()"}) {
    witness->onKnock.bindings.push_back(Binding::Parse(text, witness->Owner()));
  }
  Taken();
  witness->onKnock.Raise(5);
  EXPECT_EQ(Taken(), (Calls{"a knocked 5", "a knocked 2", "a meets b well, friend", "a meets nobody "}));
  // Mistakes show when the text is parsed, not when the event is raised: no component named, no
  // such component, no such action, no closing bracket.
  for (const char* wrong : {"Knock", "Nobody.Knock", "Witness.Sing", "Witness.Knock(1"}) {
    EXPECT_THROW(Binding::Parse(wrong, witness->Owner()), std::invalid_argument) << wrong;
  }
}

}  // namespace
}  // namespace engine
