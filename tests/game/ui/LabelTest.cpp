/*
 * Checks what a label hands to its text component: the words inside a size tag inside a color tag,
 * the outline and shadow that its style switches, and player-made words that must not act as tags.
 * The tests write through the label's setters and read the current text component back.
 */
#include "tests/game/ui/KitTest.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {
namespace {

using Type = CMTextUIHelper::TextType;
using Style = CMTextUIHelper::ColorType;

struct LabelTest : KitTest {
  CMTextUIHelper* label = Object::Create("Label", canvas->Owner())->Add<CMTextUIHelper>();
  const std::string& Shown() { return label->GetCurrentTextComponent()->GetText(); }
};

TEST_F(LabelTest, WritesSizeAndStyleAroundTheWords) {
  label->SetTextAndColor("Hello", Style::WhiteText);
  EXPECT_EQ(Shown(), "<color=#ffffff><size=75>Hello</size></color>");
  EXPECT_EQ(label->GetCurrentTextComponent()->MaxSize(), 75);
  label->SetTextSize(Type::Tiny);  // the first size stays
  EXPECT_EQ(Shown(), "<color=#ffffff><size=75>Hello</size></color>");
  label->BestFitOverRide = true;
  // A custom size that is no number ends as 20, and a style outside the enum gets the color
  // #43352B.
  label->customTextSize = "abc";
  label->SetTextColor(static_cast<Style>(99));
  EXPECT_EQ(Shown(), "<color=#43352B><size=20>Hello</size></color>");
  // This drops the color tag alone; the size tag stays.
  label->ColorOverride = true;
  label->SetText("Bye");
  EXPECT_EQ(Shown(), "<size=20>Bye</size>");
}

TEST_F(LabelTest, SwitchesTheEffectsOfItsStyle) {
  label->SetTextAndColor("500", Style::ButtonText_OutOfCurrency);
  auto* outline = label->Get<ThickOutline>();
  ASSERT_TRUE(outline);
  EXPECT_EQ(outline->Offset(), (Vector2{-3, -3}));
  EXPECT_EQ(outline->GetColor(), *Color::Parse("#323232"));
  EXPECT_TRUE(label->Get<Shadow>()->IsEnabled());
  // The effects are switched off, not removed: the outline fetched above is still read below.
  label->SetTextColor(Style::StandardText);
  EXPECT_FALSE(outline->IsEnabled());
  EXPECT_FALSE(label->Get<Shadow>()->IsEnabled());
}

TEST_F(LabelTest, WordsOfPlayersMakeNoTags) {
  label->SetText(CMTextUIHelper::PlainText("<size=300>Bob</size>"));
  // The search leaves out the opening bracket, since something else may stand in its place. What
  // counts is that the rest is shown as words.
  EXPECT_NE(label->GetCurrentTextComponent()->ShownText().find("size=300>Bob"), std::string::npos);
}

}  // namespace
}  // namespace casmora
