/*
 * Feeds made-up finger events into Fingers, runs frames by hand and checks which events a
 * GestureListener fires. The fixture appends the name of each gesture to one string in the order
 * of arrival and keeps the latest Gesture for its numbers. Heard hands that string over and
 * empties it, so an expectation covers only what came since the one before.
 */
#include "engine/input/Gestures.h"

#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/scene/World.h"

namespace engine {
namespace {

class GesturesTest : public testing::Test {
 protected:
  GesturesTest() {
    World::Activate(std::make_unique<Scene>("Gestures"));
    listener = Object::Create("listener")->Add<GestureListener>();
    using Channel = Event<const Gesture&> GestureListener::*;
    // The events are reached through member pointers, so one loop can subscribe to them. An event
    // missing from this list would fire without any test noticing it.
    for (auto [name, channel] : std::initializer_list<std::pair<const char*, Channel>>{
             {"start", &GestureListener::onTouchStart},
             {"tap", &GestureListener::onTap},
             {"double", &GestureListener::onDoubleTap},
             {"long", &GestureListener::onLongTap},
             {"drag", &GestureListener::onDrag},
             {"dragEnd", &GestureListener::onDragEnd},
             {"two", &GestureListener::onTwoFingerStart},
             {"twoEnd", &GestureListener::onTwoFingerEnd},
             {"pinch", &GestureListener::onPinch},
             {"pinchEnd", &GestureListener::onPinchEnd},
             {"twist", &GestureListener::onTwist},
             {"twistEnd", &GestureListener::onTwistEnd},
             {"twoDrag", &GestureListener::onTwoFingerDrag}}) {
      (listener->*channel).Add([this, name = std::string(name)](const Gesture& gesture) {
        heard += (heard.empty() ? "" : " ") + name;
        last = gesture;
      });
    }
    RunFrame(1);
  }

  std::string Heard() { return std::exchange(heard, {}); }

  GestureListener* listener;
  std::string heard;
  Gesture last;
};

TEST_F(GesturesTest, OneFinger) {
  Fingers::Down(0, {100, 100});
  RunFrame(0.05f);
  Fingers::Up(0);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "start tap");
  // Down and up before a single frame still make a touch. It follows the first tap at the same
  // place, so "double" comes in place of a second "tap".
  Fingers::Down(0, {100, 100});
  Fingers::Up(0);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "start double");

  Fingers::Down(0, {100, 100});
  RunFrame(0.05f);
  // The finger has now rested for 0.55 seconds. Once the long tap is told, lifting the finger
  // brings no tap.
  RunFrame(0.5f);
  Fingers::Up(0);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "start long");

  Fingers::Down(0, {100, 100});
  RunFrame(0.05f);
  // The first drag carries the whole way from 100 to 130, the next one only the step from 130 to
  // 135: movement counts from the last report, not from the start.
  Fingers::Move(0, {130, 100});
  RunFrame(0.05f);
  EXPECT_EQ(last.movement, Vector2(30, 0));
  Fingers::Move(0, {135, 100});
  RunFrame(0.05f);
  EXPECT_EQ(last.movement, Vector2(5, 0));
  Fingers::Up(0);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "start drag drag dragEnd");
}

TEST_F(GesturesTest, ASecondTapIsLostOnNobody) {
  auto tap = [](Vector2 pixel) {
    Fingers::Down(0, pixel);
    Fingers::Up(0);
    RunFrame(0.05f);
  };
  tap({100, 100});
  tap({900, 500});
  EXPECT_EQ(Heard(), "start tap start tap") << "two places, two taps";

  int taps = 0;
  // This listener handles onTap alone, so the second tap reaches it as another tap, while the
  // fixture's listener, which also hears double taps, gets "double". Ten pixels apart still count
  // as one place.
  auto* single = Object::Create("single")->Add<GestureListener>();
  single->onTap.Add([&](const Gesture&) { ++taps; });
  RunFrame(1);
  tap({100, 100});
  tap({110, 100});
  EXPECT_EQ(Heard(), "start tap start double");
  EXPECT_EQ(taps, 2);
}

TEST_F(GesturesTest, TwoFingersAndTheirStandIns) {
  Fingers::Down(0, {100, 100});
  Fingers::Down(1, {200, 100});
  RunFrame(0.05f);
  // The distance between the fingers grows from 100 to 120 pixels, which makes a pinch of 20.
  Fingers::Move(0, {90, 100});
  Fingers::Move(1, {210, 100});
  RunFrame(0.05f);
  EXPECT_NEAR(last.pinch, 20, 0.01);
  Fingers::Up(1);
  Fingers::Up(0);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "start two pinch pinchEnd twoEnd") << "the last finger neither taps nor drags";

  // One turn of the wheel plays a whole two-finger pinch, from "two" to "twoEnd", within a single
  // frame and without "start".
  Fingers::Wheel({5, 5}, 1);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "two pinch pinchEnd twoEnd");
  Fingers::SetEnabled(false);
  Fingers::Wheel({5, 5}, 1);
  RunFrame(0.05f);
  EXPECT_EQ(Heard(), "");
  // The switch belongs to no object of this test and would otherwise stay off for the tests after
  // it.
  Fingers::SetEnabled(true);
}

}  // namespace
}  // namespace engine
