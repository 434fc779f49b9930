/*
 * Plays a small controller on a card and checks poses, events and state changes frame by frame.
 * The fixture reads the controller from JSON and puts a Listener beside the Animator, so that clip
 * events reach Hear and gather in heard, which Taken reads and empties. Time moves only through
 * RunFrame, so poses and events can be worked out from the seconds passed. The last test reads a
 * faulty controller and counts what was reported.
 */
#include "engine/animation/Animator.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include "engine/base/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"

namespace engine {
namespace {

// Stands beside the animator and answers its clip events.
class Listener : public Component {
 public:
  std::vector<std::string> heard;
  std::function<void(std::string)> react;

  void Hear(std::string what) {
    // The event is noted before react runs, so it counts even when react switches the state or
    // destroys the object.
    heard.push_back(what);
    if (react) react(what);
  }
};

DESCRIBE(Listener) {
  Action("Hear", &Listener::Hear);
}

using Heard = std::vector<std::string>;

class AnimatorTest : public testing::Test {
 protected:
  AnimatorTest() {
    // The world outlives a test, so what an earlier one left must go first.
    World::Clear();
    // A track names a child path, a property, its start, its end and its seconds; an empty path
    // means the animator's own object. PopIn lists its events out of order, yet they are heard by
    // time.
    controller = AnimatorController::Read("Test", Json::parse(R"json({
      "default": "Idle",
      "when": { "Filled": "Fill", "!Filled": "Idle", "AnimationID=7": "Sell", "Spin": "Loop" },
      "states": {
        "Idle": {},
        "PopIn": { "next": "Idle", "tracks": [ ["Base", "scale", 0, 2, 0.4], ["Base", "alpha", 1, 0, 0.2] ],
                   "events": [ [0.4, "Hear", "end"], [0, "Hear", "start"], [0.2, "Hear", "middle"] ] },
        "Fill": { "seconds": 2, "next": "Short" },
        "Short": { "seconds": 0.01, "next": "Idle" },
        "Sell": { "events": [ [3, "Hear", "sold"] ] },
        "Loop": { "loop": true, "tracks": [ ["", "turn", 0, 360, 1] ], "events": [ [0.5, "Hear", "half"] ] } }
    })json"),
                                          &mistakes);
    Object* object = Object::Create("card");
    object->Add<RectTransform>();
    base = Object::Create("Base", object);
    base->Add<RectTransform>();
    base->Add<CanvasGroup>();
    listener = object->Add<Listener>();
    animator = object->Add<Animator>();
    animator->SetController(controller);
    RunFrame(0);
  }

  Heard Taken() { return std::exchange(listener->heard, {}); }

  std::vector<std::string> mistakes;
  AnimatorControllerPtr controller;
  Ref<Object> base;
  Ref<Listener> listener;
  Ref<Animator> animator;
};

TEST_F(AnimatorTest, PlayTakesEffectInsideTheCall) {
  EXPECT_TRUE(mistakes.empty());
  EXPECT_TRUE(animator->IsIn("Idle"));
  base->GetTransform()->SetLocalScale(Vector3::One());
  EXPECT_TRUE(animator->Play("PopIn"));
  EXPECT_TRUE(animator->IsIn("PopIn"));
  EXPECT_EQ(animator->NormalizedTime(), 0);
  EXPECT_FLOAT_EQ(animator->StateLength(), 0.4f);
  EXPECT_EQ(base->GetTransform()->LocalScale(), Vector3());
  // Play sets the first pose at once, but the event at 0 waits for the next frame, even one of no
  // length.
  EXPECT_EQ(Taken(), Heard());
  RunFrame(0);
  EXPECT_EQ(Taken(), (Heard{"start"}));
  RunFrame(0.1f);
  // A quarter of the 0.4 seconds leads from 0 to 2 as far as 0.5, and half of the alpha track's
  // 0.2 seconds leads from 1 to 0.5.
  EXPECT_EQ(base->GetTransform()->LocalScale(), Vector3(0.5f, 0.5f, 0.5f));
  EXPECT_FLOAT_EQ(base->Get<CanvasGroup>()->alpha, 0.5f);

  EXPECT_FALSE(animator->Play("Nowhere"));
  EXPECT_TRUE(animator->IsIn("PopIn"));
}

TEST_F(AnimatorTest, LongFramesMissNoEventAndNoState) {
  animator->Play("PopIn");
  RunFrame(0);
  RunFrame(5);
  EXPECT_EQ(Taken(), (Heard{"start", "middle", "end"}));
  EXPECT_TRUE(animator->IsIn("Idle"));
  EXPECT_EQ(base->GetTransform()->LocalScale(), Vector3(2, 2, 2));  // the last pose stays
  base->GetTransform()->SetLocalScale(Vector3::One());
  RunFrame(5);
  EXPECT_EQ(base->GetTransform()->LocalScale(), Vector3::One());  // and now belongs to code
  // Idle counts as one second long, and the 4.6 seconds that PopIn left over did not carry into
  // it.
  EXPECT_FLOAT_EQ(animator->NormalizedTime(), 5);

  animator->Play("Fill");
  RunFrame(0);
  std::vector<std::string> seen;
  // A frame ends at most one state: Short lasts 0.01 seconds and is still seen after a frame of
  // 10.
  for (int i = 0; i < 3; ++i) {
    RunFrame(10);
    seen.push_back(animator->StateName());
  }
  EXPECT_EQ(seen, (std::vector<std::string>{"Short", "Idle", "Idle"}));
}

TEST_F(AnimatorTest, EventsMayChangeWhatPlays) {
  listener->react = [this](const std::string& what) {
    if (what == "middle") animator->Play("Sell");
  };
  animator->Play("PopIn");
  RunFrame(0);
  RunFrame(5);
  EXPECT_TRUE(animator->IsIn("Sell"));
  // The same frame passes 0.4, but PopIn was left at 0.2, so its "end" stays unheard.
  EXPECT_EQ(Taken(), (Heard{"start", "middle"}));

  // The frame of 5 passes "sold" at 3, and the answer to it destroys the card while its animator
  // is still at work; both references then read as empty.
  listener->react = [this](const std::string&) { Destroy(animator->Owner()); };
  RunFrame(5);
  EXPECT_FALSE(animator);
  EXPECT_FALSE(listener);
}

TEST_F(AnimatorTest, JumpsToTheEnd) {
  animator->Play("PopIn", 1);
  EXPECT_EQ(base->GetTransform()->LocalScale(), Vector3(2, 2, 2));
  RunFrame(0.1f);
  // A start at 1 skips the events before the end, but the one at exactly 0.4 still comes.
  EXPECT_EQ(Taken(), (Heard{"end"}));
}

TEST_F(AnimatorTest, SwitchingOnStartsTheDefaultState) {
  animator->Play("Sell");
  animator->SetActive(false);
  EXPECT_EQ(animator->StateName(), "");
  EXPECT_FALSE(animator->Play("Sell"));
  animator->SetActive(true);
  EXPECT_TRUE(animator->IsIn("Idle"));
  animator->Play("Sell");
  // Unlike SetActive, SetEnabled keeps the state, and the second spent switched off does not
  // count.
  animator->SetEnabled(false);
  RunFrame(1);
  animator->SetEnabled(true);
  EXPECT_TRUE(animator->IsIn("Sell"));
  EXPECT_EQ(animator->NormalizedTime(), 0);
}

TEST_F(AnimatorTest, ValuesBeginStates) {
  animator->SetTrigger("Spin");
  EXPECT_TRUE(animator->IsIn("Loop"));
  animator->SetBool("Filled", true);
  EXPECT_TRUE(animator->IsIn("Fill"));
  animator->SetInt("AnimationID", 6);
  EXPECT_TRUE(animator->IsIn("Fill"));
  animator->SetInt("AnimationID", 7);
  EXPECT_TRUE(animator->IsIn("Sell"));
  animator->SetBool("Filled", true);  // as it was
  EXPECT_TRUE(animator->IsIn("Sell"));
  animator->SetBool("Filled", false);
  EXPECT_TRUE(animator->IsIn("Idle"));
  animator->SetTrigger("Unknown");
  EXPECT_TRUE(animator->IsIn("Idle"));
}

TEST_F(AnimatorTest, AddedEventsCountOnce) {
  for (int i = 0; i < 2; ++i) animator->AddEvent("Idle", {0, "Hear", {"added"}});
  animator->AddEvent("PopIn", {0, "Hear", {"start"}});  // it has that one
  animator->Play("Idle");
  RunFrame(0.1f);
  RunFrame(0.1f);
  animator->Play("PopIn");
  RunFrame(0.1f);
  EXPECT_EQ(Taken(), (Heard{"added", "start"}));
}

TEST_F(AnimatorTest, LoopsAndClocks) {
  animator->Play("Loop");
  animator->speed = 2;
  RunFrame(0);
  // Four quarters of a second at double speed are two rounds, and normalized time counts on past 1
  // instead of wrapping.
  for (int i = 0; i < 4; ++i) RunFrame(0.25f);
  EXPECT_EQ(Taken(), (Heard{"half", "half"}));
  EXPECT_NEAR(animator->NormalizedTime(), 2, 1e-3);
  RunFrame(0.125f);
  EXPECT_EQ(animator->GetTransform()->LocalRotation(), Quaternion::FromEuler({0, 0, 90}));

  Clock::SetScale(0);
  RunFrame(1);
  EXPECT_NEAR(animator->NormalizedTime(), 2.25f, 1e-3);
  animator->unscaled = true;
  RunFrame(1);
  EXPECT_NEAR(animator->NormalizedTime(), 4.25f, 1e-3);
  // The scale is global and would stop the clock of later tests.
  Clock::SetScale(1);
}

TEST_F(AnimatorTest, TracksMoveAllKindsOfProperties) {
  auto everything = AnimatorController::Read("All", Json::parse(R"json({ "states": { "All": { "tracks": [
    ["Base", "at", [0, 0], [10, 20], 1], ["Base", "size.y", 0, 50, 1], ["Base", "color", "#000000", "#FF0000", 1],
    ["Base", "fill", [[0, 0], [0.5, 0.8], [1, 0.9]]], ["Base/Inner", "active", true, false, 1, "Step"],
    ["Base", "Image.borderScale", 1, 3, 1, "OutBack"], ["Gone", "alpha", 0, 1, 1] ] } } })json"));
  Object* inner = Object::Create("Inner", base.Get());
  auto* image = base->Add<UIImage>();
  auto* place = base->Get<RectTransform>();
  place->SetSizeDelta({30, 40});
  animator->SetController(everything);
  EXPECT_TRUE(inner->IsActiveSelf());
  RunFrame(0);
  RunFrame(0.5f);
  EXPECT_EQ(place->AnchoredPosition(), (Vector2{5, 10}));
  EXPECT_EQ(place->SizeDelta(), (Vector2{30, 25}));
  EXPECT_EQ(image->GetColor(), (Color{0.5f, 0, 0, 1}));
  EXPECT_FLOAT_EQ(image->FillAmount(), 0.8f);
  // OutBack overshoots its end of 3 on the way.
  EXPECT_GT(image->BorderScale(), 3);
  RunFrame(0.5f);
  EXPECT_FALSE(inner->IsActiveSelf());
}

TEST(AnimatorControllerTest, MistakesAreNamedAndTheRestCounts) {
  std::vector<std::string> mistakes;
  auto controller = AnimatorController::Read(
      "Wrong", Json::parse(R"json({ "default": "Gone", "when": { "x": "Nowhere" }, "states": {
    "A": { "next": "Lost", "speed": 2, "tracks": [ ["Base", "scale", 0, 1], ["Base", "at", [0, 0], 1, 1],
                                                    ["Base", "alpha", 0, 1, 0.5, "Quick"], ["Base", "alpha", 0, 1, 0.5] ] } } })json"),
      &mistakes);
  // Seven faults: the default, the target of x, the next state, the speed, a track without
  // seconds, one whose ends differ in kind and an unknown easing. Only the fourth track stays, and
  // it gives the length of 0.5.
  EXPECT_EQ(mistakes.size(), 7u) << testing::PrintToString(mistakes);
  EXPECT_EQ(controller->Default().tracks.size(), 1u);
  EXPECT_FLOAT_EQ(controller->Default().length, 0.5f);
}

}  // namespace
}  // namespace engine
