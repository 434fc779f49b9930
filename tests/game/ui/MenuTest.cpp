/*
 * Drives panels through their shows and hides and checks what that does around them: callbacks,
 * presses, veiled parts, the camera's blur and the back key. Panels made by AddPanel write letters
 * into one string, so a single comparison proves which callbacks ran and in what order. Time
 * passes only when a test runs frames, which lets it step in while an animation is under way. Two
 * tests use the plain KitTest and go through the template files themselves.
 */
#include "engine/app/Hands.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneFile.h"
#include "engine/ui/Button.h"
#include "tests/game/ui/KitTest.h"
#include "ui/MenuUIScript.h"
#include "ui/effects/Veil.h"

namespace casmora {
namespace {

class MenuTest : public KitTest {
 protected:
  MenuUIScript* AddPanel() {
    auto* menu = Show<MenuUIScript>("UI/Kit/Panel");
    menu->menuAnimUIObject = menu->Get<CMAnimUIObjectScript>();
    // Switched off before the listeners are added, so nothing that happens here can leave a letter
    // in calls. Capitals come from these lasting listeners, small letters and digits from what a
    // test adds.
    menu->SetActive(false);
    menu->AddShowListener([this] { calls += "S"; });
    menu->AddHideListener([this] { calls += "H"; });
    return menu;
  }
  // The callback keeps the pointer and not a copy of the text, so pass literals or something else
  // that outlives it.
  MenuUIScript::Callback Note(const char* letter) {
    return [this, letter] { calls += letter; };
  }

  std::string calls;
};

TEST_F(KitTest, TemplatesHoldWhatTheyNeed) {
  std::vector<FileMistake> mistakes;
  for (const std::string& file : Assets::Resources().Files()) {
    if (!file.starts_with("ui/kit/") || !file.ends_with(".tpl")) continue;
    // The template itself is not needed. Mistakes of all files are gathered first and then
    // reported one by one, so one bad file does not hide the next.
    ReadTemplate(file, *Assets::Resources().Read(file), &mistakes);
  }
  for (const FileMistake& mistake : mistakes) ADD_FAILURE() << mistake.Text();
}

// Designers look at a template without the game: its scripts must do without their managers. They find all
// parts that it names.
TEST_F(KitTest, EachTemplateCanBeDrawnAlone) {
  int count = 0;
  // A missing part shows up as a line in the log, and this listener turns such a line into a
  // failure. It has to be stopped again below, or it would go on listening in later tests.
  const int listening = log::Listen([](const LogLine& line) {
    if (line.text.find(": no object ") != std::string::npos) ADD_FAILURE() << line.text;
  });
  for (const std::string& file : Assets::Resources().Files()) {
    if (!file.starts_with("ui/") || !file.ends_with(".tpl")) continue;
    // Cutting four characters removes ".tpl". The Ref tells afterwards whether the object still
    // exists, since a script may have destroyed it during the frames.
    Ref<Object> shown = Instantiate(*Assets::FindTemplate(file.substr(0, file.size() - 4)), canvas->Owner());
    shown->SetActive(true);
    Pass(0.1f);
    if (shown) Destroy(shown.Get());
    ++count;
  }
  log::StopListening(listening);
  // Without this, a filter that matches nothing would let the test pass with no template drawn.
  EXPECT_GT(count, 150);
}

TEST_F(MenuTest, EachShowAndHideCompletesOnce) {
  MenuUIScript* menu = AddPanel();
  menu->ShowHide(true, Note("a"));
  EXPECT_EQ(calls, "");  // still on its way
  EXPECT_TRUE(MenuUIScript::OpenMenuExists());
  Pass(1);
  EXPECT_EQ(calls, "Sa");
  menu->ShowHide(false, Note("b"));
  menu->ShowHide(false, Note("c"));  // an impatient second tap
  // A tap animation in the middle of hiding must neither stop the hide nor complete it a second
  // time.
  menu->menuAnimUIObject->PlayTappedAnimation();
  Pass(4);
  // Two hides give one H, yet both of their callbacks run, in the order of the calls.
  EXPECT_EQ(calls, "SaHbc");
  EXPECT_FALSE(menu->Owner()->IsActiveSelf());
  EXPECT_FALSE(MenuUIScript::OpenMenuExists());
}

TEST_F(MenuTest, HidingDropsAShowThatIsOnItsWay) {
  MenuUIScript* menu = AddPanel();
  menu->ShowHide(true, Note("a"));
  Pass(0.1f);
  menu->ShowHide(false, Note("b"));
  Pass(4);
  // Neither S nor a: the dropped show tells nobody that it was completed.
  EXPECT_EQ(calls, "Hb");
}

// The second of two quick taps was meant for what the panel covers, and two thumbs choose one thing.
TEST_F(MenuTest, APanelTakesNoPressesWhileItComesOrGoes) {
  MenuUIScript* menu = AddPanel();
  std::vector<Vector2> places;
  for (const char* name : {"1", "2"}) {
    auto* button = Instantiate(*Assets::FindTemplate("UI/Kit/Button"), menu->Owner())->Get<Button>();
    // The list of places is still empty for the first button, which goes to 160; the second goes
    // to -160.
    RectTransform::Of(*button)->SetAnchoredPosition({0, places.empty() ? 160.0f : -160.0f});
    button->onClick.Add([this, menu, name] {
      calls += name;
      menu->ShowHide(false);
    });
    places.push_back(RectTransform::Of(*button)->WorldCenter().XY());
  }
  menu->ShowHide(true);
  Pass(0.2f);
  // The finger goes down at 0.2 seconds, while the panel is still coming. Lifting it over the same
  // button later must not make a click of it.
  Press(places[0]);
  Pass(1);  // it rests now, but the finger came too early
  Release(places[0]);
  EXPECT_EQ(calls, "S");
  // Both touches are set before a frame runs, so the two presses arrive together. The click of
  // button 1 starts to hide the panel, and button 2 must then stay silent.
  for (int thumb : {0, 1}) Hands::Touch(thumb, places[static_cast<size_t>(thumb)]);
  Frames(2);
  for (int thumb : {0, 1}) Hands::Lift(thumb);
  Pass(1);
  EXPECT_EQ(calls, "S1H");
}

// The last of many cards is still rising while the golden button hops, and may be that button.
TEST_F(MenuTest, ABuiltPanelHasAllItsPartsInTheirPlaces) {
  MenuUIScript* menu = AddPanel();
  std::vector<RectTransform*> cards;
  for (int i = 0; i < 9; ++i) {
    Object* card = Instantiate(*Assets::FindTemplate("UI/Kit/Button"), menu->Owner()->Child("Panel"));
    cards.push_back(RectTransform::Of(card));
    cards.back()->SetAnchoredPosition({0, 300 - 70.0f * static_cast<float>(i)});
  }
  // The last card, at 300 - 70 * 8 = -260, gets the golden picture.
  auto* golden = dynamic_cast<UIImage*>(cards.back()->Get<Button>()->TargetGraphic().Get());
  golden->SetSprite(Assets::FindSprite("UI/Sprites/UI/button_gold"));
  menu->ShowHide(true);
  for (int frame = 0; frame < 60; ++frame) RunFrame(1.0f / 60, true);
  // Each card must be back at the very place it was given before the show, with no rest of the
  // animation left in it.
  for (size_t i = 0; i < cards.size(); ++i)
    EXPECT_EQ(cards[i]->AnchoredPosition(), Vector2(0, 300 - 70.0f * static_cast<float>(i)));
}

TEST_F(MenuTest, WhatAPanelVeilsComesBackHoweverItGoes) {
  auto* buttons = Box("Buttons", canvas, {20, 20, 100, 100})->Owner()->Add<BehindVeil>();
  const auto* group = buttons->Get<CanvasGroup>();
  // Only the first way goes through ShowHide. The other two skip it, so the veil has to lift
  // without a hide being asked for.
  const std::function<void(MenuUIScript&)> ways[] = {
      [](MenuUIScript& menu) { menu.ShowHide(false); },
      [](MenuUIScript& menu) { menu.SetActive(false); },
      [](MenuUIScript& menu) { Destroy(menu.Owner()); },
  };
  for (const auto& leave : ways) {
    // A new popup for each round, because the last way destroys its own.
    auto* menu = Show<MenuUIScript>("UI/Kit/Popup");
    menu->ShowHide(true);
    Pass(1);
    EXPECT_EQ(group->alpha, 0);
    EXPECT_FALSE(group->blocksInput);
    leave(*menu);
    Pass(1);
    EXPECT_EQ(group->alpha, 1);
    EXPECT_TRUE(group->blocksInput && group->interactable);
  }
}

TEST_F(MenuTest, WhatLeavesForAMomentCanBeTappedAndComesBackAtATouch) {
  auto* buttons = Box("Buttons", canvas, {20, 20, 100, 100})->Owner()->Add<BehindVeil>();
  auto* needed = Box("Needed", canvas, {20, 220, 100, 100})->Owner()->Add<BehindVeil>();
  const auto* group = buttons->Get<CanvasGroup>();
  for (bool isTouched : {false, true}) {
    Stage::Clear(2, needed->Owner());
    Pass(1);
    EXPECT_EQ(group->alpha, 0);
    // Unlike behind a panel, the faded group still takes input.
    EXPECT_TRUE(group->blocksInput && group->interactable);
    EXPECT_EQ(needed->Get<CanvasGroup>()->alpha, 1);
    if (isTouched) Press({300, 300}), Release({300, 300});
    // Untouched, the look comes after 1 + 1.5 = 2.5 seconds, past the 2 given to Clear. After a
    // touch it comes at about 1.5, so the touch must have brought the group back.
    Pass(isTouched ? 0.5f : 1.5f);
    EXPECT_EQ(group->alpha, 1);
  }
}

TEST_F(MenuTest, WhoeverSpeaksBehindAClosingPanelSpeaksOfASharpScene) {
  auto* camera = Object::Create("Camera")->Add<Camera>();
  camera->isMain = true;
  auto* talk = Instantiate(*Assets::FindTemplate("UI/Tutorial/Dialogue"), canvas->Owner());
  auto* menu = Show<MenuUIScript>("UI/Kit/Popup");
  menu->ShowHide(true);
  Pass(1);
  EXPECT_EQ(camera->blur, 1);
  // The dialogue is up before the popup starts to close, so one takes over from the other without
  // a gap.
  talk->Child("mainPanel")->SetActive(true);
  menu->ShowHide(false);
  Pass(1);
  // The veil stays while the dialogue is shown, but the blur goes with the popup.
  EXPECT_TRUE(Veil::IsUp());
  EXPECT_EQ(camera->blur, 0);
}

TEST_F(MenuTest, TheBackKeyBelongsToTheScreenOnTop) {
  auto open = [this](const char* name) {
    back->AddBackButton(name, Note(name)), back->QueueBackButton(name);
  };
  open("A");
  open("B");
  // A name that is already queued is not queued twice.
  back->QueueBackButton("B");
  back->DequeueBackButton("A");  // is not on top
  EXPECT_EQ(back->CurrentBackButtonQueue, (std::vector<std::string>{"A", "B"}));
  back->Back();
  EXPECT_EQ(calls, "B");

  open("OfferUIScript_CloseAllOffers");  // closes all that was opened below it, too
  back->Back();
  EXPECT_TRUE(back->CurrentBackButtonQueue.empty());

  MenuUIScript* menu = AddPanel();
  menu->BlockBackButton();
  back->Back();
  // The blocking panel stands in the queue under its object ID, and pressing back leaves it there.
  EXPECT_EQ(back->CurrentBackButtonQueue, std::vector{menu->ObjectId()});

  // A screen that is gone, or was closed below another one, must not swallow the key.
  open("C");
  MenuUIScript* closed = AddPanel();
  // Both panels come after C: this one is switched off without a hide, and the other is destroyed
  // right after its show began.
  closed->AddBackButton(Note("x"), true);
  closed->SetActive(false);
  menu->ShowHide(true);
  Destroy(menu->Owner());
  calls.clear();
  // Fed in as a key rather than by calling Back, so the way from the input to the manager is
  // tested as well.
  Keys::Feed(Key::Back, true);
  Frames(2);
  Keys::Feed(Key::Back, false);
  EXPECT_EQ(calls, "C");
}

}  // namespace
}  // namespace casmora
