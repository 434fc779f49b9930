/*
 * Drives labels, their effects and input fields as a player would, then reads back the quads that
 * the canvas would draw or the text that a field holds. The fixture starts a new scene with one
 * canvas, and widgets are made below it. Typing and key presses go in through TextInput and are
 * followed by a frame, so a check after them sees the settled state. Callbacks are collected in
 * lists, since their order matters as much as their number.
 */
#include <gtest/gtest.h>

#include "engine/scene/Frame.h"
#include "engine/scene/SceneFile.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextEffects.h"
#include "engine/ui/UIImage.h"

namespace engine {
namespace {

class TextTest : public testing::Test {
 protected:
  TextTest() {
    World::Activate(std::make_unique<Scene>("Test"));
    canvas = Object::Create("Canvas");
    canvas->Add<RectTransform>();
    canvas->Add<Canvas>();
  }

  template <typename T>
  T* Make(Object* parent = nullptr) {
    Object* object = Object::Create("Widget", parent ? parent : canvas);
    object->Add<RectTransform>()->SetSizeDelta({600, 80});
    return object->Add<T>();
  }

  // The label is a child of the picture, and both exist before the field joins the picture's
  // object.
  InputField* MakeField() {
    auto* image = Make<UIImage>();
    Make<Text>(image->Owner());
    return image->Owner()->Add<InputField>();
  }

  size_t CountQuads() {
    size_t count = 0;
    for (const QuadBatch& batch : canvas->Get<Canvas>()->Batches()) count += batch.quads.size();
    return count;
  }

  static void Type(std::string_view text) {
    TextInput::Type(text);
    RunFrame(0.02f);
  }
  // The key counts as down while the frame runs, so that a listener called in it can ask
  // Keys::WentDown. The second frame lets the release pass before the next press.
  static void Press(Key key, bool shift = false, bool control = false) {
    Keys::Feed(key, true);
    TextInput::Press(key, shift, control);
    RunFrame(0.02f);
    Keys::Feed(key, false);
    RunFrame(0.02f);
  }

  Object* canvas;
};

// Seven characters remain once the tags are gone, and the blank among them draws nothing, hence 6
// quads. The limit counts characters, not quads: the first 4 are C, a, the blank and the opening
// quote, which give 3.
TEST_F(TextTest, ShowsItsFirstCharacters) {
  auto* text = Make<Text>();
  text->SetText("<b>Ca “fé”</b>");
  EXPECT_EQ(text->CharacterCount(), 7);
  EXPECT_EQ(text->ShownText(), "Ca “fé”");
  EXPECT_EQ(CountQuads(), 6u);  // a blank has none
  text->SetVisibleCharacters(4);
  EXPECT_EQ(CountQuads(), 3u);
  text->SetVisibleCharacters(Text::kAllCharacters);
  EXPECT_EQ(CountQuads(), 6u);
}

TEST_F(TextTest, EffectsLieBehindAndCanBeSwitched) {
  auto* text = Make<Text>();
  text->SetText("SELL");
  auto* outline = text->Owner()->Add<ThickOutline>();
  auto* shadow = text->Owner()->Add<Shadow>();
  outline->SetColor({1, 0, 0, 1});
  // Batches are drawn in order, so the shadow comes first, the outline over it and the four
  // letters last, although the outline was added before the shadow.
  const auto& batches = canvas->Get<Canvas>()->Batches();
  ASSERT_EQ(batches.size(), 3u);
  EXPECT_EQ(batches[0].quads[0].corners[0].color, shadow->GetColor());
  EXPECT_EQ(batches[1].quads[0].corners[0].color, outline->GetColor());
  EXPECT_EQ(batches[2].quads.size(), 4u);
  shadow->SetEnabled(false);
  outline->SetEnabled(false);
  EXPECT_EQ(CountQuads(), 4u);
}

TEST_F(TextTest, ATagsColorWinsAndFadesWithTheLabel) {
  auto* text = Make<Text>();
  text->SetText("<color=#FF0000>a</color>b");
  text->SetColor({0, 0, 1, 0.5f});
  // The tag replaces red, green and blue but not the fading: its full alpha is multiplied by the
  // label's 0.5.
  const auto& quads = canvas->Get<Canvas>()->Batches().at(0).quads;
  EXPECT_EQ(quads.at(0).corners[0].color, (Color{1, 0, 0, 0.5f}));
  EXPECT_EQ(quads.at(1).corners[0].color, (Color{0, 0, 1, 0.5f}));
}

TEST_F(TextTest, AFieldOfATemplateKnowsItsLabels) {
  std::vector<FileMistake> mistakes;
  auto source = ReadTemplate("Name", R"({
    "name": "Name", "rect": {}, "components": [ { "type": "InputField", "text": "Ann", "placeholder": "Hint" } ],
    "children": [
      { "name": "Hint", "rect": {}, "components": [ { "type": "Text", "text": "Your name", "fontSize": 30 } ] },
      { "name": "Written", "rect": {}, "components": [ { "type": "Text", "alignment": "MiddleLeft" } ] } ] })",
                             &mistakes);
  ASSERT_TRUE(source && mistakes.empty());
  // The template names only its placeholder; the other label, Written, receives the text. The hint
  // is enabled just while the field is empty.
  auto* field = Instantiate(*source, canvas)->Get<InputField>();
  auto* hint = field->Child("Hint")->Get<Text>();
  EXPECT_EQ(field->Child("Written")->Get<Text>()->GetText(), "Ann");
  EXPECT_EQ(hint->GetText(), "Your name");
  EXPECT_FALSE(hint->IsEnabled());
  field->SetText("");
  EXPECT_TRUE(hint->IsEnabled());
}

TEST_F(TextTest, ListenersOfAFieldMayWriteIt) {
  InputField* field = MakeField();
  std::vector<std::string> heard;
  // The listener writes capitals back whenever it is called, so writing a text that is already
  // there must not call it again from within, or it would never end. The silent write adds no
  // entry.
  field->onChange.Add([&](std::string text) {
    heard.push_back(text);
    for (char& c : text) c = static_cast<char>(std::toupper(c));
    field->SetText(text);
  });
  field->SetText("tx");
  field->SetText("TX");
  field->SetTextSilently("ca");
  EXPECT_EQ(heard, (std::vector<std::string>{"tx", "TX"}));

  // Here each answer is longer than the last and the text never settles, so the field itself has
  // to stop the chain.
  field->onChange.Add([&](std::string text) { field->SetText(text + "!"); });
  field->SetText("endless");  // must return
}

TEST_F(TextTest, OneFieldHasTheKeyboardUntilItsEditEnds) {
  InputField *first = MakeField(), *second = MakeField();
  std::vector<std::string> heard;
  first->onSubmit.Add([&](std::string text) { heard.push_back("submit " + text); });
  first->onEndEdit.Add(
      [&](std::string text) { heard.push_back((Keys::WentDown(Key::Return) ? "Return " : "end ") + text); });

  // Without a focused field, typing is refused.
  EXPECT_FALSE(TextInput::Type("lost"));
  RunFrame(0.02f);
  first->Focus();
  Type("one");
  Press(Key::Return);
  first->Focus();
  second->Focus();
  Type("two");
  first->Focus();
  first->SetActive(false);
  EXPECT_EQ(TextInput::Focused(), nullptr);
  // Return submits first and then ends the edit, with the key still seen as down. The other two
  // ends come from the second field taking the focus and from the first one being switched off;
  // neither submits.
  EXPECT_EQ(heard, (std::vector<std::string>{"submit one", "Return one", "end one", "end one"}));
  EXPECT_EQ(second->GetText(), "two");
}

TEST_F(TextTest, ATapGivesTheKeyboardAndATapElsewhereTakesIt) {
  InputField* field = MakeField();
  RunFrame(0.02f);
  Vector2 inside = field->GetTransform()->Position().XY();
  auto tap = [](Vector2 pixel) {
    PointerInput::Press(pixel);
    PointerInput::Release(pixel);
    RunFrame(0.02f);
  };
  tap(inside);
  EXPECT_TRUE(field->IsFocused());
  // 200 is more than the 80 that Make gives as height, so this tap misses the field.
  tap(inside + Vector2{0, 200});
  EXPECT_FALSE(field->IsFocused());
}

TEST_F(TextTest, KeysEditTheText) {
  InputField* field = MakeField();
  // The family is three people held together by zero width joiners, five code points in all.
  // Removing one code point would leave a broken picture behind.
  field->SetText("Ann 👩‍👩‍👧");
  field->Focus();
  Press(Key::Backspace);  // a family is one picture
  EXPECT_EQ(field->GetText(), "Ann ");
  // Delete has nothing to remove behind the last character. Home and a shifted Right then select
  // the A, which the typed E replaces; the line break is dropped.
  Press(Key::Delete);
  Press(Key::Home);
  Press(Key::Right, true);
  EXPECT_EQ(TextInput::Copy(), "A");
  Type("E\n");
  EXPECT_EQ(field->GetText(), "Enn ");
  Press(Key::A, false, true);
  EXPECT_EQ(TextInput::Cut(), "Enn ");
  EXPECT_EQ(field->GetText(), "");

  // The x is no part of a number and is skipped. After -12.5 the second point is refused, and the
  // five characters are used up, so 6 and 7 find no room.
  field->content = InputField::Content::Decimal;
  field->characterLimit = 5;
  Type("-1x2.5.67");
  EXPECT_EQ(field->GetText(), "-12.5");
  field->readOnly = true;
  Press(Key::Backspace);
  Type("1");
  EXPECT_EQ(field->GetText(), "-12.5");
}

}  // namespace
}  // namespace engine
