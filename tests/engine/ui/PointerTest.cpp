/*
 * Sends presses, moves and releases at pixels and compares the calls that components receive, in
 * their exact order. Listeners write into one shared list, which shows the order between different
 * objects too. Tests take the list out step by step, so each comparison covers only what happened
 * since the last one. Together they fix what is hit, what turns a press into a click or a drag,
 * and what becomes of a press when its target moves, hides or is covered.
 */
#include "engine/app/Hands.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Mask.h"
#include "engine/ui/ScrollView.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

using Calls = std::vector<std::string>;

// Writes down what it gets.
class Listener : public Component,
                 public IPointerEnter,
                 public IPointerExit,
                 public IPointerDown,
                 public IPointerUp,
                 public IPointerClick {
 public:
  static inline Calls calls;
  // Empties the list while handing it over, so the next check starts from nothing.
  static Calls Taken() { return std::exchange(calls, {}); }

  void OnPointerEnter(const PointerEvent&) override { Note("enter"); }
  void OnPointerExit(const PointerEvent&) override { Note("exit"); }
  void OnPointerDown(const PointerEvent& event) override {
    Note("down");
    kept = event;
  }
  void OnPointerUp(const PointerEvent&) override { Note("up"); }
  void OnPointerClick(const PointerEvent&) override { Note("click"); }

  // Empty until the first press, and replaced by each later one.
  std::optional<PointerEvent> kept;

 protected:
  void Note(const char* what) { calls.push_back(Name() + " " + what); }
};

class DragListener : public Listener, public IDragBegin, public IDrag, public IDragEnd {
 public:
  void OnDragBegin(const PointerEvent&) override { Note("begin"); }
  void OnDrag(const PointerEvent&) override { Note("drag"); }
  // Tells an end that still counts as dragging from one that came without a drag.
  void OnDragEnd(const PointerEvent& event) override { Note(event.IsDragging() ? "end" : "no drag"); }
};

class PointerTest : public UITest {
 protected:
  // The list is static and outlives a test, so what an earlier one left is dropped here.
  PointerTest() { Listener::calls.clear(); }
};

TEST_F(PointerTest, TapsAndDrags) {
  Widget<DragListener>("card", canvas, {0, 0, 200, 200});
  Press({50, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"card enter", "card down"}));
  // 9 pixels are still a tap, while the 20 further down start a drag. Begin and the first drag
  // come with the same move.
  Move({59, 50});  // still a tap
  Release({59, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"card up", "card click"}));

  Press({50, 50});
  Move({70, 50});
  Move({400, 50});
  Move({60, 50});
  Release({60, 50});
  // The drag goes on outside of the card, with exit and enter told before the drag of the same
  // move. After a drag there is no click, although the release is over the card.
  EXPECT_EQ(Listener::Taken(), (Calls{"card down", "card begin", "card drag", "card exit", "card drag",
                                      "card enter", "card drag", "card up", "card end"}));
}

// Whether or not anybody listens to the drag.
TEST_F(PointerTest, ClickNeedsTheSamePlace) {
  Widget<Listener>("a", canvas, {0, 0, 200, 200});
  Widget<Listener>("b", canvas, {200, 0, 200, 200});
  Press({195, 50});
  Release({199, 55});
  EXPECT_EQ(Listener::Taken(), (Calls{"a enter", "a down", "a up", "a click"}));
  Press({195, 50});
  // Only 8 pixels, but the finger is now over b. The release still goes to a, which was pressed,
  // and nobody gets a click.
  Release({203, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"a down", "a exit", "b enter", "a up"}));
  Press({50, 50});
  // Once the finger has gone too far, coming back to the start does not bring the click back.
  Move({90, 50});
  Move({50, 50});
  Release({50, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"b exit", "a enter", "a down", "a up"}));
}

TEST_F(PointerTest, TheEventIsLive) {
  auto* tile = Widget<Listener>("tile", canvas, {0, 0, 200, 200});
  Press({50, 50});
  Move({80, 90});
  ASSERT_TRUE(tile->kept);
  // A copy is needed, because the second press below overwrites the one in the listener. The copy
  // still follows its own press: it is no longer pressed and stays at the last position, untouched
  // by the new press at (10, 10).
  PointerEvent kept = *tile->kept;
  EXPECT_EQ(kept.Position() - kept.PressPosition(), (Vector2{30, 40}));
  EXPECT_EQ(kept.Movement(), (Vector2{30, 40}));
  EXPECT_EQ(kept.Under(), tile->Owner());
  Frames(1);
  // Movement covers the latest frame only, so a finger at rest has none.
  EXPECT_EQ(kept.Movement(), (Vector2{0, 0}));
  Release({80, 90});
  Press({10, 10});
  EXPECT_FALSE(kept.IsPressed());
  EXPECT_EQ(kept.Position(), (Vector2{80, 90}));
}

TEST_F(PointerTest, ADragCanBeHandedOn) {
  auto* first = Widget<DragListener>("first", canvas, {0, 0, 100, 100});
  auto* second = Widget<DragListener>("second", canvas, {100, 0, 100, 100});
  Press({50, 50});
  Move({80, 50});
  Listener::Taken();
  // Only the drag changes hands. The second object gets the remaining drags and the end, but no
  // begin, and the release still goes to the one that was pressed.
  first->kept->SetDragTarget(second->Owner());
  Move({85, 50});
  Release({85, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"second drag", "first up", "second end"}));
}

TEST_F(PointerTest, TheFrontMostTakesIt) {
  auto* back = Widget<Listener>("back", canvas, {0, 0, 200, 200});
  auto* front = Widget<Listener>("front", canvas, {0, 0, 200, 200});
  auto* high = Object::Create("High")->Add<Canvas>();
  high->sortingOrder = 1;
  auto* top = Widget<Listener>("top", high, {0, 0, 100, 100});
  auto at = [](Vector2 pixel) {
    Object* object = PointerInput::ObjectAt(pixel);
    return object ? object->name : "";
  };
  EXPECT_EQ(at({50, 50}), "top");
  EXPECT_EQ(at({150, 50}), "front");
  EXPECT_EQ(at({250, 50}), "");

  // From here on the things in front are taken out one after the other, each in a different way,
  // until not even the back is left to hit.
  front->Get<UIImage>()->raycastTarget = false;
  EXPECT_EQ(at({150, 50}), "back");
  high->SetEnabled(false);  // code below it goes on
  EXPECT_EQ(at({50, 50}), "back");
  EXPECT_TRUE(top->IsActiveAndEnabled());
  high->SetEnabled(true);
  high->takesInput = false;
  EXPECT_EQ(at({50, 50}), "back");
  back->Owner()->Add<CanvasGroup>()->blocksInput = false;
  EXPECT_FALSE(PointerInput::IsOverUI({50, 50}));
}

TEST_F(PointerTest, WorldObjectsComeAfterTheUI) {
  auto* camera = Object::Create("Camera")->Add<Camera>();
  camera->GetTransform()->SetPosition({0, 0, -10});
  Object* plant = Object::Create("plant");
  // The collider sits on the child and the listener on its parent, so the search for a receiver
  // has to climb from the object that was hit.
  plant->Add<DragListener>();
  Object::Create("leaf", plant)->Add<BoxCollider>();
  Press({960, 540});
  Move({980, 540});
  Release({980, 540});
  EXPECT_EQ(Listener::Taken(),
            (Calls{"plant enter", "plant down", "plant begin", "plant drag", "plant up", "plant end"}));
  // A world object receives calls without counting as UI.
  EXPECT_FALSE(PointerInput::IsOverUI({960, 540}));
  Widget<Listener>("cover", canvas, {0, 0, 1920, 1080});
  Tap({960, 540});
  EXPECT_EQ(Listener::Taken(), (Calls{"plant exit", "cover enter", "cover down", "cover up", "cover click"}));
}

TEST_F(PointerTest, NestedCanvasWithAnOrderOfItsOwn) {
  RectTransform* tab = Box("tab", canvas, {0, 0, 100, 100});
  auto* nested = tab->Owner()->Add<Canvas>();
  Widget<Listener>("icon", tab, {0, 0, 100, 100});
  Widget<Listener>("cover", canvas, {0, 0, 100, 100});
  auto front = [] { return PointerInput::ObjectAt({50, 50})->name; };
  EXPECT_EQ(front(), "cover");
  // An order alone changes nothing: a nested canvas keeps its place among its siblings, below the
  // later cover, until it overrides the sorting.
  nested->sortingOrder = 3;
  EXPECT_EQ(front(), "cover");
  nested->overrideSorting = true;
  EXPECT_EQ(front(), "icon");
  nested->overrideSorting = false;
  EXPECT_EQ(front(), "cover");
}

TEST_F(PointerTest, MasksCutInput) {
  RectTransform* window = Box("window", canvas, {0, 0, 100, 100});
  window->Owner()->Add<Mask>();
  Widget<Listener>("long", window, {0, 0, 500, 50});
  EXPECT_TRUE(PointerInput::IsOverUI({90, 25}));
  // The widget reaches to 500, but beyond the window's 100 it cannot be seen and so must not be
  // hit.
  EXPECT_FALSE(PointerInput::IsOverUI({110, 25}));
}

TEST_F(PointerTest, HiddenInMidPressGetsNoClick) {
  auto* button = Widget<Listener>("button", canvas, {0, 0, 100, 100});
  Press({50, 50});
  // The button is hidden for one frame and back before the release. It hears that the press is
  // over, but being below the finger again does not make it a click.
  button->SetActive(false);
  Frames(1);
  button->SetActive(true);
  Listener::Taken();
  Release({50, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"button up"}));
}

TEST_F(PointerTest, AButtonThatMovesBelowTheFingerIsClicked) {
  auto* button = Widget<Listener>("button", canvas, {0, 0, 100, 100});
  Press({50, 50});
  // The button now lies from 300 to 400, away from the finger. What counts is that the finger
  // itself moved only 2 pixels, unlike a press that slides off its target.
  button->GetTransform()->SetLocalPosition(button->GetTransform()->LocalPosition() + Vector3{300, 0, 0});
  Frames(1);
  Release({52, 50});
  EXPECT_EQ(Listener::Taken().back(), "button click");
}

TEST_F(PointerTest, AViewTakesTheDragFromAButtonInside) {
  auto* view = Widget<ScrollView>("view", canvas, {0, 0, 200, 200});
  // The content is 500 high in a view of 200, so at -300 their top edges meet, and the button at
  // 300 fills the view.
  view->content = Box("content", view, {0, -300, 200, 500});
  Widget<Listener>("button", view->content.Get(), {0, 300, 200, 200});
  Press({50, 50});
  Move({50, 70});
  Move({50, 100});
  Release({50, 100});
  EXPECT_EQ(Listener::Taken(), (Calls{"button enter", "button down", "button up"}));
  // The button does not listen to drags, so the view around it gets them and the content follows
  // the finger upwards.
  EXPECT_GT(view->content->AnchoredPosition().y, -290);
}

TEST_F(PointerTest, TwoThumbsTapInTurn) {
  int taps = 0;
  for (float x : {0.f, 300.f}) {
    Widget<Button>("button", canvas, {x, 0, 200, 200})->onClick.Add([&taps] { ++taps; });
  }
  auto touch = [](int thumb) {
    Hands::Touch(thumb, {50.f + 300 * static_cast<float>(thumb), 50});
    Frames(1);
  };
  auto lift = [](int thumb) {
    Hands::Lift(thumb);
    Frames(1);
  };
  // One thumb is down at each moment while the other is lifted. Three rounds give two taps each,
  // and the last lift makes the seventh.
  touch(0);
  for (int round = 0; round < 3; ++round) {
    touch(1);
    lift(0);
    touch(0);
    lift(1);
  }
  lift(0);
  EXPECT_EQ(taps, 7);
}

TEST_F(PointerTest, APausedAppForgetsThePress) {
  Widget<DragListener>("card", canvas, {0, 0, 200, 200});
  Press({50, 50});
  PointerInput::Cancel();
  Frames(1);
  EXPECT_TRUE(PointerInput::Current().IsCancelled());
  // The press has already ended by then, so this release adds neither a second up nor a click.
  Release({50, 50});
  EXPECT_EQ(Listener::Taken(), (Calls{"card enter", "card down", "card up"}));
}

}  // namespace
}  // namespace engine
