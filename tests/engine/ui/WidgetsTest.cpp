/*
 * Taps, drags and sets widgets, and checks what they show and what their listeners are told. Most
 * tests collect the calls in a list and compare it as a whole, so a call too many fails as surely
 * as one missing. TapCounter stands in for scene scripts: its described actions are reached by
 * name through bindings, while other listeners are added from code.
 */
#include "engine/scene/Describe.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/EventTrigger.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/ToggleGroup.h"
#include "tests/engine/ui/UITest.h"

namespace engine {

// Called from bindings as scene data has them.
class TapCounter : public Component {
 public:
  int taps = 0;
  Vector2 last;
  void Count() { ++taps; }
  void Remember(const PointerEvent& event) { last = event.Position(); }
};

// The names given here are the ones that the binding strings use after the dot.
DESCRIBE(TapCounter) {
  Action("Count", &TapCounter::Count);
  Action("Remember", &TapCounter::Remember);
}

namespace {

class WidgetsTest : public UITest {
 protected:
  static Toggle* AddToggle(const Component* parent, Rect place, ToggleGroup* group = nullptr) {
    auto* toggle = Widget<Toggle>("toggle", parent, place);
    toggle->SetGroup(group);
    return toggle;
  }
};

TEST_F(WidgetsTest, ButtonsAndTheirListeners) {
  auto* button = Widget<Button>("button", canvas, {0, 0, 100, 100});
  auto* counter = canvas->Owner()->Add<TapCounter>();
  // The search starts at the button's object, but the counter sits on the canvas object above it.
  button->onClick.bindings.push_back(Binding::Parse("TapCounter.Count", button->Owner()));
  int added = 0;
  button->onClick.Add([&] { ++added; });
  Tap({50, 50});
  EXPECT_EQ(added, 1);
  EXPECT_EQ(counter->taps, 1);
  button->onClick.RemoveAll();  // what the scene has bound stays
  Tap({50, 50});
  EXPECT_EQ(added, 1);
  EXPECT_EQ(counter->taps, 2);
}

TEST_F(WidgetsTest, SwitchedOffButtonsSwallowTapsButCodeCanClick) {
  auto* behind = Widget<Button>("behind", canvas, {0, 0, 100, 100});
  // Made after the other one, so it lies on top and gets the taps.
  auto* button = Widget<Button>("button", canvas, {0, 0, 100, 100});
  int clicks = 0, behindClicks = 0;
  button->onClick.Add([&] { ++clicks; });
  behind->onClick.Add([&] { ++behindClicks; });
  button->SetInteractable(false);
  Tap({50, 50});
  button->SetInteractable(true);
  auto* group = canvas->Owner()->Add<CanvasGroup>();
  // The button itself is on again now; the group above switches off both buttons.
  group->interactable = false;
  Tap({50, 50});
  EXPECT_EQ(clicks, 0);
  EXPECT_EQ(behindClicks, 0);
  button->SetActive(false);
  // Click does not ask whether the button is active or its group interactable.
  button->Click();
  EXPECT_EQ(clicks, 1);
}

TEST_F(WidgetsTest, LooksAreATintOverTheColour) {
  auto* button = Widget<Button>("button", canvas, {0, 0, 100, 100});
  button->Get<UIImage>()->SetColor({0.5f, 1, 1, 1});
  auto drawn = [&] { return canvas->Batches().at(0).quads.at(0).corners[0].color; };
  Color normal = drawn();
  Press({50, 50});
  EXPECT_LT(drawn().g, normal.g);
  // The tint changes what is drawn, not the colour stored in the image, so nothing has to be
  // restored on release.
  EXPECT_EQ(button->Get<UIImage>()->GetColor(), normal);
  Release({50, 50});
  EXPECT_EQ(drawn(), normal);
  button->SetInteractable(false);
  EXPECT_EQ(drawn(), normal * button->Looks().disabled);
}

TEST_F(WidgetsTest, TogglesTellOnlyRealChanges) {
  Toggle* toggle = AddToggle(canvas, {0, 0, 100, 100});
  RectTransform* mark = Box("mark", toggle, {0, 0, 50, 50});
  toggle->SetMark(mark->Owner());
  EXPECT_FALSE(mark->Owner()->IsActiveSelf());
  std::vector<bool> told;
  toggle->onChange.Add([&](bool on) {
    // The state is already the new one when listeners hear of it.
    EXPECT_EQ(toggle->IsOn(), on);
    told.push_back(on);
  });
  toggle->SetOn(true);
  toggle->SetOn(true);
  EXPECT_TRUE(mark->Owner()->IsActiveSelf());
  toggle->SetOnSilently(false);
  Tap({50, 50});
  // The first true is from SetOn, whose repetition says nothing. The silent change does switch the
  // toggle off, or the tap would have reported false instead of the second true.
  EXPECT_EQ(told, (std::vector<bool>{true, true}));
}

TEST_F(WidgetsTest, OneToggleOfAGroup) {
  auto* group = canvas->Owner()->Add<ToggleGroup>();
  Toggle* a = AddToggle(canvas, {0, 0, 100, 100}, group);
  Toggle* b = AddToggle(canvas, {100, 0, 100, 100}, group);
  a->SetOn(true);
  bool anyOnWhenTold = false;
  // When the first toggle hears that it is off, the second must already be on, so that listeners
  // do not see a group with none on.
  a->onChange.Add([&](bool) { anyOnWhenTold = group->AnyOn(); });
  Tap({150, 50});
  EXPECT_EQ(group->On(), b);
  EXPECT_FALSE(a->IsOn());
  EXPECT_TRUE(anyOnWhenTold);
  Tap({150, 50});  // one stays on
  EXPECT_TRUE(b->IsOn());
  group->allowsAllOff = true;
  Tap({150, 50});
  EXPECT_FALSE(group->AnyOn());
}

TEST_F(WidgetsTest, SlidersFollowTheFinger) {
  auto* slider = Widget<Slider>("slider", canvas, {100, 0, 200, 50});
  slider->fill = Box("fill", slider, {0, 0, 0, 0});
  std::vector<float> told;
  slider->onChange.Add([&](float value) { told.push_back(value); });
  slider->SetMax(10);
  slider->SetWholeNumbers(true);
  slider->SetValue(3);
  slider->SetValue(3);
  slider->SetValueSilently(1);
  Press({201, 25});
  Move({280, 400});
  Move({900, 25});
  // The slider is 200 wide for 10 steps, so a step is 20 pixels: (201 - 100) / 20 = 5.05 gives 5,
  // and 280 gives 9. The drag goes on above the slider, and 900 is held at the maximum. Setting 3
  // again and the silent 1 add nothing.
  EXPECT_EQ(told, (std::vector<float>{3, 5, 9, 10}));
  EXPECT_FLOAT_EQ(slider->fill->Width(), 200);
}

TEST_F(WidgetsTest, DropDownsChooseOne) {
  auto* choice = Widget<DropDown>("choice", canvas, {0, 0, 200, 50});
  RectTransform* list = Box("list", choice, {0, 50, 200, 100});
  list->SetActive(false);
  Widget<Button>("Item", list, {0, 0, 200, 50});
  choice->list = list->Owner();
  choice->SetOptions({"All", "Paris", "Tokyo"});
  std::vector<int> told;
  int closed = 0;
  choice->onChange.Add([&](int value) { told.push_back(value); });
  choice->onClose.Add([&] { ++closed; });

  Tap({50, 25});
  ASSERT_TRUE(choice->IsOpen());
  Tap({1000, 800});  // beside it
  EXPECT_FALSE(choice->IsOpen());
  Tap({50, 25});
  // Tokyo has index 2, the first value told. Choosing a row also closes the list, the second close
  // after the tap beside it.
  Tap({50, 75});  // all rows lie on each other here: the last one
  EXPECT_EQ(closed, 2);
  EXPECT_EQ(choice->CaptionText(), "Tokyo");
  choice->SetValue(-1);
  EXPECT_EQ(choice->CaptionText(), "");
  choice->SetValueSilently(1);
  choice->SetOptions({"All"});
  // Value 1 has no option left in the shorter list, so it falls back to 0, and listeners are not
  // told.
  EXPECT_EQ(choice->Value(), 0);
  EXPECT_EQ(told, (std::vector<int>{2, -1}));
}

// A trigger that hears only clicks leaves everything else to the objects above.
TEST_F(WidgetsTest, TriggersPassOnWhatNobodyHears) {
  auto* outer = Widget<EventTrigger>("outer", canvas, {0, 0, 100, 100});
  auto* inner = Widget<EventTrigger>("inner", outer, {0, 0, 100, 100});
  auto* counter = canvas->Owner()->Add<TapCounter>();
  // A binding is enough for a trigger to count as hearing clicks. It has none for the press, which
  // therefore goes up to the outer trigger.
  inner->onClick.bindings.push_back(Binding::Parse("TapCounter.Remember", inner->Owner()));
  bool down = false;
  outer->onDown.Add([&](const PointerEvent&) { down = true; });
  Tap({30, 40});
  EXPECT_TRUE(down);
  EXPECT_EQ(counter->last, (Vector2{30, 40}));
}

}  // namespace
}  // namespace engine
